import QtQuick
import Brindlewick

// A record of a career, with the game, topic or genre that holds it.
Item {
    id: stat

    implicitWidth: 341
    implicitHeight: 62

    Box {
        objectName: "content"
        anchors.fill: parent
        radius: Theme.smallRadius
        color: Theme.selectedPale

        Row {
            x: Theme.rowSpacing
            y: Theme.gap
            spacing: Theme.gap

            Line { objectName: "textName"; size: Theme.smallSize; color: Theme.quietInk }
            Line { objectName: "textBonus"; size: Theme.smallSize; strong: true; color: Theme.confirm }
        }
        Line { objectName: "textFigure"; x: stat.width - width - Theme.rowSpacing; y: Theme.gap; size: 18; strong: true }
        Line { objectName: "textHolder"; x: Theme.rowSpacing; y: 33; width: stat.width - 2 * x; strong: true }
    }
}
