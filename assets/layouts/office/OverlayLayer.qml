import QtQuick

// Holds what floats over the office, beneath the heads-up displays.
Item {
    objectName: "officeOverlays"
    anchors.fill: parent
    z: -1
    visible: false
}
