import QtQuick
import Brindlewick

// A Material Icons glyph by its name: Icon { name: "lock" }
Picture {
    property string name
    property real size: Theme.iconSize

    implicitWidth: size
    implicitHeight: size
    source: name ? "glyph:" + name : ""
    tint: Theme.ink
}
