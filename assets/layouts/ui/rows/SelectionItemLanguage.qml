import QtQuick
import Brindlewick
import ".."

ListRow {
    implicitHeight: 72

    Heading { objectName: "text"; anchors.fill: parent; anchors.margins: Theme.spacing; centered: true }
}
