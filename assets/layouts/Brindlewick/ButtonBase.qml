import QtQuick
import Brindlewick

// What all buttons share, without a look of its own.
TouchArea {
    // Greyed out, though taps still arrive.
    property bool inactive: false
    property bool selected: false
    // Its colour when nothing is the matter.
    property color tone: Theme.sand
    readonly property bool dimmed: inactive || !interactable
    readonly property bool lit: hovered && !dimmed

    implicitWidth: Theme.touchSize
    implicitHeight: Theme.touchSize
    tappable: true
}
