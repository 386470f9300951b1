import QtQuick
import Brindlewick

// The labs' cards, in the corner between the sales cards and the button that finishes a game.
Item {
    objectName: "labs"
    x: parent.width - Theme.hudMargin
    y: parent.height - Theme.margin - Theme.gap
    z: 2

    WidgetLabsButton { objectName: "hwCard"; x: (research.visible ? research.x - Theme.gap : 0) - width; y: -height; glyph: "memory" }
    WidgetLabsButton { id: research; objectName: "rndCard"; x: -width; y: -height; glyph: "lightbulb_outline" }
}
