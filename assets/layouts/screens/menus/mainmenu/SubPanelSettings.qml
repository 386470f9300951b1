import QtQuick
import Brindlewick
import ".."
import "../../../ui"

Page {
    id: page

    readonly property real half: (width - Theme.margin) / 2

    headerLocaKey: "Settings"

    Column {
        spacing: Theme.gap

        SectionTitle { width: page.half; text: qsTr("Game") }
        SettingLink { objectName: "buttonLanguage"; width: page.half; icon: "language"; name: qsTr("Language") }
        SettingLink { objectName: "buttonNotificationSettings"; width: page.half; icon: "notifications"; name: qsTr("Messages") }
        SettingSwitch { objectName: "toggleGameplayHints"; width: page.half; icon: "lightbulb"; name: qsTr("Gameplay hints") }
        SectionTitle { width: page.half; topPadding: Theme.spacing; text: qsTr("Audio") }
        SettingSwitch { objectName: "toggleAudioSoundEffects"; width: page.half; icon: "volume_up"; name: qsTr("Sound effects") }
        SettingSwitch { objectName: "toggleAudioMusic"; width: page.half; icon: "music_note"; name: qsTr("Music") }
        SettingSwitch { objectName: "toggleGameplayRecordingControls"; width: page.half; icon: "videocam"; name: qsTr("Recording controls") }
    }
    Column {
        anchors.right: parent.right
        spacing: Theme.gap

        SectionTitle { width: page.half; text: qsTr("Tutorials") }
        SettingChoice { objectName: "tutorialToggle"; width: page.half }
        SettingChoice { objectName: "tutorialToggle"; width: page.half }
        SettingChoice { objectName: "tutorialToggle"; width: page.half }
        SectionTitle { width: page.half; topPadding: Theme.spacing; text: qsTr("Privacy") }
        Button { objectName: "buttonPrivacy"; width: page.half; textSize: Theme.textSize; icon: inactive ? "check" : "privacy_tip"; text: qsTr("ui/btn_opt_out") }
    }
}
