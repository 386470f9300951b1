import QtQuick
import Brindlewick
import ".."

// A booth that can be booked.
ListRow {
    id: row

    property int boothId: 1

    Column {
        x: Theme.spacing
        y: Theme.spacing
        width: row.width - 2 * x
        spacing: Theme.gap

        Picture { width: parent.width; height: width * 5 / 8; source: "convention/booth" + row.boothId }
        Heading { objectName: "textName"; width: parent.width; centered: true }
        Caption { objectName: "textDescription"; width: parent.width; centered: true }
    }
    ItemCost { anchors.horizontalCenter: parent.horizontalCenter; y: row.height - height - Theme.spacing; size: Theme.headingSize }
}
