import QtQuick
import Brindlewick
import "../../../ui"

// Tells a new player where the commands are. The very first time, a hand shows it as well. Taps pass through.
Item {
    id: hint

    property bool firstTime: true
    property real beat

    anchors.fill: parent

    NumberAnimation on beat { running: hint.visible && hint.firstTime; from: 0; to: 1; duration: 1500; loops: Animation.Infinite }

    Item {
        x: hint.width / 2 + 30
        y: hint.height / 2 + 170
        visible: hint.firstTime

        Box {
            anchors.centerIn: parent
            width: 30 + 90 * hint.beat
            height: width
            radius: width / 2
            color: Qt.alpha(Theme.lightInk, 0.35)
            borderColor: Theme.lightInk
            borderWidth: Theme.selectedLine
            opacity: 1 - hint.beat
        }
        Picture { x: -24; y: -4 + 14 * Math.sin(Math.PI * hint.beat); width: 68; height: 68; source: "icon_pointing_hand" }
    }
    Box {
        anchors.horizontalCenter: parent.horizontalCenter
        y: hint.height - height - Theme.padding
        width: words.width + 2 * Theme.padding
        height: Theme.touchSize - 4
        radius: height / 2
        color: hint.firstTime ? Theme.gold : Theme.card
        shadowColor: Theme.shadow
        shadowDepth: Theme.shadowDepth

        IconText {
            id: words

            anchors.centerIn: parent
            picture: "glyph:touch_app"
            strong: true
            text: hint.firstTime ? qsTr("Tap anywhere in the room to start your first game") : qsTr("Tap the room to choose what to do next")
        }
    }
}
