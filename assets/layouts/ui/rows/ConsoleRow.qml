import QtQuick
import Brindlewick
import ".."

// One look for a console.
ListRow {
    id: row

    Picture { objectName: "icon"; anchors.fill: parent; anchors.margins: Theme.spacing; anchors.bottomMargin: 52 }
    Heading { objectName: "text"; x: Theme.gap; y: row.height - 48; width: row.width - 2 * x; height: 36; size: 18; centered: true }
}
