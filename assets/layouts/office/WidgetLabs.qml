import QtQuick
import Brindlewick

// The labs' cards, each on its own lab's side of the middle.
Item {
    objectName: "labs"
    anchors.horizontalCenter: parent.horizontalCenter
    anchors.bottom: parent.bottom
    anchors.bottomMargin: Theme.spacing
    z: 2

    WidgetLabsButton { objectName: "hwCard"; x: -width - Theme.gap; y: -height; glyph: "memory" }
    WidgetLabsButton { objectName: "rndCard"; x: Theme.gap; y: -height; glyph: "lightbulb_outline" }
}
