import QtQuick
import Brindlewick
import "../../../ui"

Page {
    isStartPanel: true

    Column {
        anchors.centerIn: parent
        spacing: Theme.margin

        Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 560; height: 128; source: "logo" }
        Card {
            width: buttons.width + 2 * Theme.margin
            height: buttons.height + 2 * Theme.margin
            radius: Theme.largeRadius

            Column {
                id: buttons
                anchors.centerIn: parent
                width: tiles.width
                spacing: Theme.padding

                Button { id: resume; objectName: "buttonContinue"; width: buttons.width; height: 76; tone: Theme.confirm; textSize: 28; icon: "play_arrow"; text: qsTr("ui/btn_continue") }
                Row {
                    id: games

                    readonly property real each: (buttons.width - 2 * spacing) / 3

                    spacing: Theme.rowSpacing

                    Button { objectName: "buttonNew"; width: games.each; tone: resume.visible ? Theme.sand : Theme.confirm; icon: "add"; text: qsTr("ui/btn_new") }
                    Button { objectName: "buttonSave"; width: games.each; icon: "save"; text: qsTr("ui/btn_save") }
                    Button { objectName: "buttonLoad"; width: games.each; icon: "folder_open"; text: qsTr("ui/btn_load") }
                }
                Divider { width: buttons.width }
                Row {
                    id: tiles
                    spacing: Theme.rowSpacing

                    MenuTile { objectName: "buttonSettings"; icon: "settings"; accent: Theme.groundBottom; text: qsTr("ui/btn_settings") }
                    MenuTile { objectName: "buttonHighscore"; icon: "leaderboard"; accent: Theme.confirm; text: qsTr("ui/btn_highscore") }
                    MenuTile { objectName: "buttonAchievements"; icon: "emoji_events"; accent: Theme.selected; text: qsTr("ui/btn_achievements") }
                    MenuTile { objectName: "buttonHelp"; icon: "menu_book"; accent: Theme.info; text: qsTr("ui/btn_help") }
                    MenuTile { objectName: "buttonCredits"; icon: "favorite"; accent: Theme.danger; text: qsTr("ui/btn_credits") }
                }
            }
        }
    }
    // This edition offers none of these.
    Row {
        objectName: "specialButtons"
        x: Theme.spacing
        y: parent.height - height - Theme.padding
        spacing: Theme.rowSpacing

        Button { objectName: "buttonStream"; visible: false; icon: "videocam" }
        IconButton { objectName: "buttonNewsletter"; visible: false; icon: "mail" }
        IconButton { objectName: "buttonDebug"; visible: false; icon: "bug_report" }
        IconButton {
            objectName: "buttonSocialAuth"
            visible: false
            icon: "account_circle"

            Icon { objectName: "imageOn"; anchors.right: parent.right; name: "check_circle"; size: 20; tint: Theme.confirm }
        }
    }
    Caption { objectName: "textBuildVersion"; anchors.right: parent.right; anchors.bottom: parent.bottom; anchors.margins: Theme.spacing; color: Theme.lightInk }
}
