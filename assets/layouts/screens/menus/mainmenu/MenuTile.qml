import QtQuick
import Brindlewick

// The way to one page of the main menu.
Tile {
    id: tile

    property alias icon: picture.name
    property alias text: label.text
    property color accent: Theme.info

    implicitWidth: 148
    implicitHeight: 128

    Box {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.spacing
        width: 60
        height: 60
        radius: 30
        color: tile.accent

        Icon { id: picture; anchors.centerIn: parent; size: 34; tint: Theme.inkOn(tile.accent) }
    }
    Heading { id: label; objectName: "text"; x: Theme.gap; y: 84; width: tile.width - 2 * x; height: 30; size: 18; centered: true }
}
