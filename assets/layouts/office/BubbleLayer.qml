import QtQuick

// Holds the point bubbles.
Item {
    objectName: "bubbles"
    anchors.fill: parent
}
