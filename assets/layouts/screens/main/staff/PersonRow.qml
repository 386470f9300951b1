import QtQuick
import Brindlewick
import "../../../ui"
import "../../../office"

// An applicant or a member of the staff.
ListRow {
    id: row

    // Keeps the place of a fire button free, to line up with the rows that have one.
    property bool leavesButtonRoom

    implicitHeight: 128

    WidgetCharacterStats { objectName: "stats"; anchors.fill: parent; anchors.leftMargin: Theme.spacing; anchors.rightMargin: Theme.padding + (row.leavesButtonRoom ? 128 : 0) }
}
