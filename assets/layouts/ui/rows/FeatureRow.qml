import QtQuick
import Brindlewick
import ".."

// A feature of a development stage, and its price unless the game has it already.
ListRow {
    id: row

    implicitWidth: 232
    implicitHeight: 64
    radius: Theme.smallRadius

    Column {
        x: Theme.rowSpacing
        anchors.verticalCenter: parent.verticalCenter
        width: row.width - x - 34

        Heading { objectName: "text"; width: parent.width; size: 18 }
        IconText { objectName: "costs"; spacing: 4; picture: "icon_cash"; size: Theme.smallSize; ink: Theme.quietInk }
    }
}
