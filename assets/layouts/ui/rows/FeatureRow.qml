import QtQuick
import Brindlewick
import ".."

// A feature of a development stage, and its price unless the game has it already. One that has much room wears the
// picture of its category.
ListRow {
    id: row

    readonly property CategoryGrid category: list ? list.parent as CategoryGrid : null
    readonly property bool tall: height > 120

    implicitWidth: 232
    implicitHeight: 64
    radius: Theme.smallRadius

    Column {
        x: Theme.rowSpacing
        anchors.verticalCenter: parent.verticalCenter
        width: row.width - x - (row.tall ? x : 34)
        spacing: row.tall ? Theme.gap : 0

        Picture { x: (parent.width - width) / 2; width: Math.min(112, row.height - 90); height: width; visible: row.tall; source: row.category ? row.category.picture : "" }
        Heading { objectName: "text"; width: parent.width; size: row.tall ? 24 : 18; centered: row.tall }
        IconText { objectName: "costs"; x: row.tall ? (parent.width - width) / 2 : 0; spacing: 4; picture: "icon_cash"; size: row.tall ? Theme.textSize : Theme.smallSize; ink: Theme.quietInk }
    }
}
