import QtQuick
import Brindlewick

// The current trend of the market, with an explanation that a tap brings up.
ButtonBase {
    id: trend

    property real durationDescription: 3

    implicitWidth: pill.width

    Box {
        id: pill

        anchors.verticalCenter: parent.verticalCenter
        width: label.x + label.width + 2 * Theme.gap + arrow.width + 4
        height: 44
        radius: height / 2
        color: trend.lit ? Theme.selectedPale : Theme.card
        shadowColor: Theme.shadow
        shadowDepth: 4

        Picture { objectName: "icon"; x: 10; y: 7; width: 30; height: 30 }
        Box {
            id: audience

            property string letter

            objectName: "audience"
            x: 10
            y: 7
            width: 30
            height: 30
            radius: 15

            Line { anchors.fill: parent; size: Theme.smallSize; strong: true; centered: true; color: Theme.lightInk; text: audience.letter }
        }
        Line { id: label; objectName: "text"; x: 48; width: Math.min(implicitWidth, 300); height: parent.height; size: Theme.smallSize; strong: true }
        Icon { id: arrow; x: label.x + label.width + Theme.gap; y: 10; name: "trending_up"; size: 24; tint: Theme.confirm }
    }
    Box {
        objectName: "description"
        y: trend.height + 4
        width: 320
        height: explanation.height + 2 * Theme.rowSpacing
        radius: Theme.smallRadius
        color: Theme.ink

        Label {
            id: explanation

            anchors.centerIn: parent
            width: parent.width - 2 * Theme.spacing
            size: Theme.smallSize
            color: Theme.lightInk
            text: qsTr("This is what players are keen on right now. Games that follow the trend are received better.")
        }
    }
}
