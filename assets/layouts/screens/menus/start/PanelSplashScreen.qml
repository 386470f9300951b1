import QtQuick
import Brindlewick
import ".."
import "../../../ui"

Item {
    id: title

    // Seconds from the player's signing in to the first request to the cloud.
    property real cloudInitDelay: 0
    property real arrival: visible ? 1 : 0

    anchors.fill: parent

    Behavior on arrival { NumberAnimation { duration: 900; easing.type: Easing.OutCubic } }

    NightSky { }
    Item {
        anchors.centerIn: parent
        width: 1270
        height: 640

        Picture { x: 630; y: 124; width: 640; height: 516; source: "title_picture" }
        CurvedText {
            property var companyName: []

            objectName: "textCompanyName"
            x: 670
            y: 48
            width: 560
            visible: !spinner.visible
            letters: companyName.length > 0 ? companyName : Array.from(qsTr("Your Game Studio"))
        }
        Column {
            x: 30
            y: 150 + Math.round(Theme.margin * (1 - title.arrival))
            width: 570
            spacing: Theme.spacing

            Picture { width: parent.width; height: 150; source: "logo" }
            Line {
                width: parent.width
                centered: true
                size: 26
                color: Theme.sand
                text: qsTr("Every great studio starts in a garage.")
            }
        }
        Box {
            id: invitation

            objectName: "invitation"
            x: 315 - width / 2
            y: 424
            width: Math.max(320, prompt.implicitWidth + 3 * Theme.margin)
            height: 72
            radius: height / 2
            color: start.hovered ? Qt.lighter(Theme.selected, 1.08) : Theme.selected
            shadowColor: Qt.darker(Theme.selected, 1.45)
            shadowDepth: Theme.shadowDepth

            SequentialAnimation on scale {
                running: invitation.visible
                loops: Animation.Infinite

                NumberAnimation { from: 1; to: 1.05; duration: 900; easing.type: Easing.InOutSine }
                NumberAnimation { from: 1.05; to: 1; duration: 900; easing.type: Easing.InOutSine }
            }
            Heading { id: prompt; objectName: "textTapToStart"; anchors.centerIn: parent; size: 28 }
        }
        Spinner { id: spinner; objectName: "spinner"; anchors.centerIn: invitation }
    }
    ButtonBase { id: start; objectName: "buttonStart"; anchors.fill: parent }
    MainMenuButton { }
}
