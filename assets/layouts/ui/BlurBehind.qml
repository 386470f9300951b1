import QtQuick
import Brindlewick

// A blurred still of the office, behind every panel.
Picture {
    anchors.fill: parent
    z: -1
    visible: false
}
