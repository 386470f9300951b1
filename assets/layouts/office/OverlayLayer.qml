import QtQuick

// Holds what floats over the office, beneath the main screen's menu.
Item {
    objectName: "officeOverlays"
    anchors.fill: parent
    z: -1
    visible: false
}
