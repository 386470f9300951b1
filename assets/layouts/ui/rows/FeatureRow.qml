import QtQuick
import Brindlewick
import ".."

// A feature of a development stage, and its price unless the game has it already. One that has much room wears the
// picture of its category.
ListRow {
    id: row

    readonly property CategoryGrid category: list ? list.parent as CategoryGrid : null
    readonly property bool tall: height > 120

    radius: Theme.smallRadius
    showsTick: tall

    Column {
        x: Theme.gap + 2
        anchors.verticalCenter: parent.verticalCenter
        width: row.width - 2 * x
        spacing: row.tall ? Theme.gap : 0

        Picture { x: (parent.width - width) / 2; width: Math.min(112, row.height - 104); height: width; visible: row.tall; source: row.category ? row.category.picture : "" }
        Label { objectName: "text"; width: parent.width; size: row.tall ? Theme.textSize : row.height > 80 ? 18 : Theme.smallSize; strong: true; leading: 1.05; centered: row.tall; maximumLineCount: 2; elide: Text.ElideRight }
        IconText { objectName: "costs"; x: row.tall ? (parent.width - width) / 2 : 0; spacing: 4; picture: "icon_cash"; size: row.tall ? Theme.textSize : Theme.smallSize; ink: Theme.quietInk }
    }
    // Beside the price, since a name may need the whole width.
    Icon {
        x: row.width - width - Theme.gap
        y: row.height - height - Theme.gap
        name: row.selected && !row.tall ? "check_circle" : ""
        size: 22
        tint: Theme.confirm
    }
}
