import QtQuick
import Brindlewick
import ".."

// A booth that can be booked.
ListRow {
    id: row

    Column {
        x: Theme.spacing
        y: Theme.spacing
        width: row.width - 2 * x
        spacing: Theme.gap

        Item {
            width: parent.width
            height: width * picture.height / picture.width

            BoothPicture { id: picture; objectName: "picture"; scale: parent.width / width }
        }
        Heading { objectName: "textName"; width: parent.width; centered: true }
        Caption { objectName: "textDescription"; width: parent.width; centered: true }
    }
    ItemCost { anchors.horizontalCenter: parent.horizontalCenter; y: row.height - height - Theme.spacing; size: Theme.headingSize }
}
