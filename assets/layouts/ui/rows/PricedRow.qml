import QtQuick
import Brindlewick
import ".."

// A catalogue item with its picture and price. What is put in `details` stands below the price.
ListRow {
    id: row

    property alias details: column.data

    implicitWidth: 300
    implicitHeight: 88

    Picture { id: picture; objectName: "icon"; x: Theme.rowSpacing; anchors.verticalCenter: parent.verticalCenter; width: 44; height: 44; grey: row.dimmed }
    Column {
        id: column

        x: picture.x + picture.width + Theme.rowSpacing
        anchors.verticalCenter: parent.verticalCenter
        width: row.width - x - Theme.margin
        spacing: 2

        Label { objectName: "text"; width: parent.width; size: 18; strong: true; leading: 1.1; maximumLineCount: 2; elide: Text.ElideRight; color: row.dimmed ? Theme.quietInk : Theme.ink }
        ItemCost { }
    }
}
