import QtQuick
import Brindlewick

// Two overlapping sprites under different parents, the first in front.
Item {
    Item {
        x: 1

        Sprite { objectName: "front"; source: "glyph:circle"; pixelsPerUnit: 24; tint: "red"; sortingOrder: 2 }
    }
    Sprite { objectName: "behind"; source: "glyph:circle"; pixelsPerUnit: 24; tint: "blue"; sortingOrder: 1 }
    WorldPixels {
        y: -3

        Title { anchors.centerIn: parent; size: 64; color: Theme.lightInk; text: "Garage" }
    }
}
