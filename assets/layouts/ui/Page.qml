import QtQuick
import Brindlewick

// One page of a screen. It slides in whenever it is shown.
Item {
    id: page

    property bool isStartPanel: false
    // The screen's title while this page is shown, in English.
    property string headerLocaKey
    property real arrival: visible ? 1 : 0

    anchors.fill: parent
    opacity: arrival
    transform: Translate { x: Math.round((page.isStartPanel ? -1 : 1) * Theme.spacing * (1 - page.arrival)) }

    Behavior on arrival { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutCubic } }
}
