import QtQuick
import Brindlewick

// A product on the market. Opening it pulls a drawer out to the left, with its rank and its buttons.
Item {
    id: sales

    property real lerpSalesTime: 4
    property real openDuration: 0.25
    property real fadeInDuration: 0.4
    property real drawerWidth: 196
    property real closedHeight: 128
    property real openHeight: closedHeight
    property real smallScreenDefaultHeight: 64

    property real arrival: 0
    property real openness: 0
    property bool hardware: false
    property real restHeight: closedHeight
    // How far it has shrunk towards its small height, from 0 to 1.
    readonly property real squeeze: Math.max(0, Math.min(1, (closedHeight - height) / (closedHeight - smallScreenDefaultHeight)))
    // Among very many others it shrinks further: first its edges, and in the end only the title is left.
    readonly property int edge: Math.max(0, Math.min(7, (height - 46) / 2))
    readonly property bool slim: height < 46
    // Goes below the chart, and is this high.
    default property alias extra: foot.data
    property real extraHeight: 0

    objectName: "salesCard"
    width: Theme.hudColumn
    height: Math.round(restHeight + (openHeight - restHeight) * openness)

    Behavior on restHeight { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }

    Card {
        id: card

        // Whether it is open, so that a double click does not close it again.
        property bool selected: false

        objectName: "handle"
        x: sales.width - width + (width + Theme.padding) * (1 - sales.arrival)
        width: sales.width + Math.round(sales.drawerWidth * sales.openness)
        height: sales.height
        tappable: true
        draggable: true
        dragAxes: Qt.Horizontal

        Item {
            width: card.width - sales.width
            height: card.height
            visible: width > 0
            clip: true

            Column {
                x: Theme.rowSpacing
                y: Theme.gap
                width: sales.drawerWidth - x - Theme.gap
                spacing: Theme.rowSpacing
                opacity: sales.openness

                Heading { objectName: "textRank"; width: parent.width; height: text ? 32 : 0; size: Theme.textSize; centered: true; color: Theme.info }
                Button { objectName: "buttonGameReport"; width: parent.width; height: Theme.touchSize; textSize: Theme.smallSize + 2; text: qsTr("Game Report") }
                Button {
                    objectName: "buttonTakeOffMarket"
                    width: parent.width
                    height: Theme.touchSize
                    textSize: Theme.smallSize + 2
                    tone: Theme.danger
                    text: qsTr("Take off market")
                }
            }
        }
        Item {
            id: figures

            x: card.width - sales.width + Theme.spacing
            width: sales.width - 2 * Theme.spacing
            height: card.height

            // The end of a title is what tells a sequel from its forerunner.
            Heading { id: title; objectName: "textTitle"; y: sales.slim ? Math.round((parent.height - height) / 2) : sales.edge; width: parent.width - 22; height: 26; size: Theme.smallSize + 2; elide: Text.ElideMiddle }
            Icon {
                x: parent.width - width + 6
                y: title.y + 1
                name: sales.openness > 0.5 ? "chevron_right" : "chevron_left"
                size: 26
                tint: card.hovered ? Theme.ink : Theme.quietInk
            }
            Line { objectName: "textUnits"; y: sales.edge + 25; visible: !sales.slim; width: parent.width; height: 22; size: Theme.smallSize }
            // On a squeezed card it moves up beside the units.
            WeeklyChart {
                objectName: "salesChart"
                x: Math.round(116 * sales.squeeze)
                y: sales.edge + Math.round(51 - 24 * sales.squeeze)
                visible: !sales.slim
                width: parent.width - x
                height: foot.y - y
                firstColor: sales.hardware ? Theme.technology : Theme.sales
            }
            Item {
                id: foot

                y: parent.height - sales.edge - 5 - height
                width: parent.width
                height: Math.round(sales.extraHeight * (1 - sales.squeeze))
                visible: sales.squeeze < 0.2
            }
        }
    }
}
