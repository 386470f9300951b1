import QtQuick
import Brindlewick

// A gain or a loss that slides up to the stats bar from the left.
Item {
    id: entry

    property bool loss: false
    property real arrival: 0
    property real heightShare: 1

    width: parent ? parent.width : 0
    height: 40 * heightShare

    Box {
        x: entry.width - width - 40 * (1 - entry.arrival)
        width: figures.width + 2 * Theme.rowSpacing
        height: 34
        radius: height / 2
        color: entry.loss ? Theme.dangerPale : Theme.confirmPale
        shadowColor: Theme.shadow
        shadowDepth: 3
        opacity: entry.arrival

        Row {
            id: figures

            anchors.centerIn: parent
            spacing: Theme.gap

            Line {
                objectName: "label"
                width: Math.min(implicitWidth, entry.width - amount.width - 2 * Theme.spacing)
                height: 34
                size: Theme.smallSize
                fontSizeMode: Text.FixedSize
                elide: Text.ElideMiddle
            }
            Line {
                id: amount

                objectName: "amount"
                height: 34
                size: Theme.smallSize + 2
                strong: true
                color: Qt.darker(entry.loss ? Theme.danger : Theme.confirm, 1.1)
            }
        }
    }
}
