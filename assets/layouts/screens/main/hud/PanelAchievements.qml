import QtQuick
import Brindlewick

// A new achievement rises in the bottom right corner. Taps pass through it.
Item {
    id: panel

    property real showDuration: 6
    property var positionCurve: [0, 0, 0.07, 1, 0.93, 1, 1, 0]

    anchors.fill: parent

    Box {
        id: card

        property real arrival: 0

        objectName: "card"
        x: panel.width - width - Theme.hudMargin
        y: panel.height - (height + Theme.padding) * arrival
        width: 430
        height: Math.max(108, words.height + 2 * Theme.rowSpacing)
        radius: Theme.radius
        color: Theme.card
        borderColor: Theme.gold
        borderWidth: Theme.selectedLine
        shadowColor: Theme.shadow
        shadowDepth: Theme.shadowDepth

        Picture { objectName: "icon"; x: Theme.spacing; anchors.verticalCenter: parent.verticalCenter; width: 80; height: 80 }
        Column {
            id: words

            x: 108
            anchors.verticalCenter: parent.verticalCenter
            width: card.width - x - Theme.spacing

            Line { width: parent.width; size: Theme.captionSize; strong: true; color: Theme.confirm; text: qsTr("Achievement unlocked") }
            Heading { objectName: "textTitle"; width: parent.width }
            Caption { objectName: "textMessage"; width: parent.width }
        }
    }
}
