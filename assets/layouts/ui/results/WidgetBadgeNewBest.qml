import QtQuick
import Brindlewick

// A game's points on a disc, which gets a golden ring and a ribbon when they are a record.
Item {
    id: badge

    property color tone: Theme.design
    property bool isNewBest: false
    property real triumph: isNewBest ? 1 : 0

    implicitWidth: 128
    implicitHeight: 128

    Behavior on triumph { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutBack } }

    Box { anchors.fill: parent; visible: badge.isNewBest; scale: 1 + 0.14 * badge.triumph; radius: width / 2; color: Theme.gold }
    Box { anchors.fill: parent; radius: width / 2; color: badge.tone; borderColor: Theme.innerCard; borderWidth: Theme.selectedLine }
    Picture { objectName: "image"; x: (badge.width - width) / 2; y: badge.height * 0.12; width: badge.width * 0.22; height: width; tint: Theme.inkOn(badge.tone) }
    Line {
        objectName: "textValue"
        anchors.fill: parent
        anchors.margins: Theme.spacing
        anchors.topMargin: Theme.margin
        text: "0"
        size: badge.height * 0.34
        strong: true
        centered: true
        color: Theme.inkOn(badge.tone)
    }
    Chip {
        objectName: "newBest"
        anchors.horizontalCenter: parent.horizontalCenter
        y: badge.height - height * 0.7
        visible: badge.isNewBest
        scale: badge.triumph
        text: qsTr("New record!")
        size: Theme.smallSize
        color: Theme.danger
        ink: Theme.lightInk
    }
}
