import QtQuick
import Brindlewick
import "../../../ui"
import "../cards"

// What happens to the company from moment to moment, laid over the office.
Item {
    id: panel

    property bool hasLabs: false
    // The cards of the labs stand below those of the sales. That of the lab in view is the highest.
    readonly property real labCardsRoom: 196

    anchors.fill: parent

    Item {
        objectName: "content"
        anchors.fill: parent

        // Stands on the first free desk, between the name tag behind it and the head in front of it.
        Item {
            objectName: "vacancy"
            transform: Translate { y: 62 }

            Button {
                objectName: "buttonFillPosition"
                anchors.centerIn: parent
                height: Theme.touchSize
                padding: Theme.spacing
                textSize: Theme.smallSize + 2
                tone: Theme.card
                icon: "person_add"
                text: qsTr("Fill Position")
            }
            Box {
                objectName: "staffSearch"
                anchors.centerIn: parent
                width: 164
                height: 38
                radius: height / 2
                color: Theme.card
                shadowColor: Theme.shadow
                shadowDepth: 3

                ProgressBar { objectName: "bar"; anchors.fill: parent; anchors.margins: 6; text: qsTr("Searching...") }
            }
        }
        Item {
            objectName: "displays"
            anchors.fill: parent

            Row {
                x: Theme.touchSize + 2 * Theme.hudMargin
                y: Theme.statsBarRoom - 2
                spacing: Theme.rowSpacing

                Box {
                    property real durationPulsateHype: 3
                    property var animationHypePulsate: [0, 1, 0.17, 1.2, 0.33, 1, 0.5, 1.2, 0.67, 1, 0.83, 1.2, 1, 1]

                    objectName: "hype"
                    y: 6
                    width: hypeText.width + 2 * Theme.spacing
                    height: 44
                    radius: height / 2
                    color: Theme.gold
                    shadowColor: Theme.shadow
                    shadowDepth: 4

                    IconText { id: hypeText; anchors.centerIn: parent; spacing: 4; picture: "glyph:whatshot"; size: Theme.smallSize + 2; strong: true }
                }
                TrendButton { objectName: "trend" }
            }
            CashLog { objectName: "cashLog"; x: salesCards.x - width - Theme.spacing; y: Theme.hudMargin }
            SalesCards {
                id: salesCards

                objectName: "salesCards"
                x: panel.width - width - Theme.hudMargin
                y: Theme.statsBarRoom + 4
                height: panel.height - y - (panel.hasLabs ? panel.labCardsRoom : 0)
            }
        }
    }
    Label {
        objectName: "debugConsole"
        anchors.fill: parent
        anchors.margins: Theme.statsBarRoom
        size: Theme.captionSize
        color: Theme.lightInk
        verticalAlignment: Text.AlignBottom
    }
}
