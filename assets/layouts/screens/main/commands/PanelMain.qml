import QtQuick
import Brindlewick
import "../../../ui"

// Little more than a frame for the office: whatever is not covered here is the office's to be tapped.
Item {
    id: panel

    // Seconds.
    property real timeSavingOnScreen: 1

    anchors.fill: parent

    MainMenuButton { }
    TapHint { objectName: "tapHint" }
    Button {
        id: finish

        // Between the news on the left and the labs' cards on the right.
        objectName: "buttonFinishGame"
        anchors.horizontalCenter: parent.horizontalCenter
        y: panel.height - height - Theme.padding
        height: 68
        minimumWidth: 260
        textSize: Theme.headingSize + 4
        tone: Theme.confirm
        decisive: true
        icon: "flag"
        text: qsTr("Finish")
        onVisibleChanged: if (visible) entrance.restart()

        NumberAnimation on scale { id: entrance; running: false; from: 0.5; to: 1; duration: 2 * Theme.leisurely; easing.type: Easing.OutBack }
    }
    // It may appear under a finger that is meant for the office.
    TouchArea { anchors.fill: finish; visible: finish.visible && entrance.running }
    Row {
        x: panel.width - width - Theme.hudMargin
        y: panel.height - height + 1
        spacing: Theme.spacing
        opacity: 0.8

        IconText { objectName: "saving"; picture: "glyph:save"; size: Theme.smallSize; ink: Theme.lightInk; text: qsTr("Saving...") }
        Line { objectName: "textVersion"; height: 22; size: Theme.captionSize; color: Theme.lightInk }
    }
    Title { objectName: "debugWatermark"; anchors.centerIn: parent; visible: false; opacity: 0.4; color: Theme.lightInk; text: "DEBUG" }
    Label { objectName: "resourceErrors"; x: 100; y: 200; width: 600; visible: false; size: Theme.captionSize; color: Theme.lightInk }
    ContextMenu { }
}
