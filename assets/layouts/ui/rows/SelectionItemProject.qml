import QtQuick
import Brindlewick
import ".."

// A lab project: its picture, its name and size, and what it is good for.
ListRow {
    id: row

    implicitWidth: 900
    implicitHeight: Math.max(116, name.height + description.height + 2 * Theme.spacing)

    Picture { objectName: "icon"; x: Theme.spacing; anchors.verticalCenter: parent.verticalCenter; width: 84; height: 84 }
    Heading { id: name; objectName: "text"; x: 120; y: Math.round((row.height - height - description.height) / 2) - 2; width: effort.x - x - Theme.gap; height: 32 }
    Line {
        id: effort

        objectName: "textSize"
        x: row.width - width - 44
        y: name.y
        height: name.height
        size: Theme.smallSize
        strong: true
        color: Theme.info
    }
    Caption { id: description; objectName: "textDescription"; x: name.x; y: name.y + name.height; width: row.width - x - 44; size: 18 }
}
