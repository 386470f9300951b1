import QtQuick

// The parent of every panel.
Item {
    objectName: "panels"
    anchors.fill: parent
}
