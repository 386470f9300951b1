pragma ComponentBehavior: Bound
import QtQuick
import Brindlewick

// Cash, date and fans: a card in the corner or, when `compact`, one slim line above a screen.
Item {
    anchors.fill: parent

    Card {
        id: bar

        property bool compact: false
        property bool inDebt: false
        // There is too little cash for what the player has just tried.
        property bool alarmed: false
        property int weekProgress: 0
        readonly property color cashInk: inDebt || alarmed ? Theme.danger : Theme.confirm

        objectName: "statsBar"
        x: parent.width - width - Theme.hudMargin
        y: compact ? Theme.rowSpacing : Theme.hudMargin
        width: compact ? 3 * Theme.hudCell : Theme.hudColumn
        height: compact ? 48 : Theme.hudHeight

        Item {
            objectName: "cash"
            x: bar.compact ? 2 * Theme.hudCell : Theme.spacing
            y: bar.compact ? 0 : 6
            width: bar.width - x - Theme.spacing
            height: bar.compact ? bar.height : 44

            Picture {
                id: notes

                x: parent.width - width - (bar.compact ? cash.contentWidth + Theme.gap : 0)
                anchors.verticalCenter: parent.verticalCenter
                width: bar.compact ? 28 : 34
                height: width
                source: "icon_cash"
            }
            Title {
                id: cash

                objectName: "textCash"
                x: bar.compact ? notes.width + Theme.gap : 0
                width: parent.width - notes.width - Theme.gap
                height: parent.height
                horizontalAlignment: bar.compact ? Text.AlignRight : Text.AlignLeft
                size: bar.compact ? Theme.headingSize : Theme.titleSize
                color: bar.cashInk
            }
        }
        Line {
            id: date

            objectName: "textDate"
            x: Theme.spacing
            y: bar.compact ? 0 : 49
            width: bar.compact ? Theme.hudCell - Theme.padding : 108
            height: bar.compact ? bar.height : 24
            size: Theme.smallSize + 2
        }
        Row {
            x: date.x
            y: 76
            visible: !bar.compact
            spacing: 4

            Repeater {
                model: 4

                Box {
                    required property int index

                    width: 18
                    height: 5
                    radius: 2.5
                    color: index <= bar.weekProgress ? Theme.selected : Theme.hairline
                }
            }
        }
        Row {
            objectName: "fans"
            x: bar.compact ? Theme.hudCell + Theme.gap : bar.width - width - Theme.spacing
            y: date.y
            spacing: 4

            Icon { anchors.verticalCenter: parent.verticalCenter; name: "favorite"; size: 20; tint: Theme.danger }
            Line { objectName: "textFans"; width: Math.min(implicitWidth, 104); height: date.height; size: date.size }
        }
    }
    Column {
        id: debugBox

        property string figures

        objectName: "debugBox"
        x: parent.width - width - Theme.hudMargin
        y: Theme.statsBarRoom + 64 // below the buttons of the debug overlay
        visible: false
        spacing: Theme.gap

        Chip { text: debugBox.figures }
        Button { objectName: "toggleFans"; textSize: Theme.smallSize; text: "Toggle Fans UI" }
        Button { objectName: "toggleOffset"; textSize: Theme.smallSize; text: "Toggle Position Offset" }
    }
}
