import QtQuick
import Brindlewick

// A blurred still of the office, behind every panel.
Picture {
    property real fadeDuration: 0.2

    anchors.fill: parent
    z: -1
    visible: false
    opacity: 0
}
