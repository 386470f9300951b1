import QtQuick
import Brindlewick

// A container of `ListRow`s that tells them their size; 0 leaves that side to each row.
Flow {
    property real cellWidth: 0
    property real cellHeight: 0

    spacing: Theme.rowSpacing
}
