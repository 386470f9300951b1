import QtQuick
import QtQuick.Layouts
import Brindlewick

// Buttons side by side in a footer, raised a little to make up for their lips.
RowLayout {
    anchors.verticalCenter: parent.verticalCenter
    anchors.verticalCenterOffset: -2
    spacing: Theme.spacing
}
