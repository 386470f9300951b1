import QtQuick
import Brindlewick

// Boxes of each kind on a white sheet.
Box {
    anchors.fill: parent
    color: "white"

    Box { objectName: "card"; x: 100; y: 100; width: 200; height: 100; radius: 40; color: "red"; borderColor: "blue"; borderWidth: 6; shadowColor: "black"; shadowDepth: 10 }
    Box { x: 400; y: 100; width: 100; height: 100; color: "black"; opacity: 0.2 }
    Box { x: 600; y: 100; width: 100; height: 100; radius: 4; color: "lime"; rotation: 45 }
    Item {
        x: 800
        y: 100
        width: 50
        height: 100
        clip: true

        Box { width: 100; height: 100; radius: 10; color: "red" }
    }
    Picture { x: 100; y: 300; width: 100; height: 100; source: "glyph:stop"; tint: "blue"; fill: 0.5 }
    Picture { x: 300; y: 300; width: 100; height: 100; source: "glyph:stop+glyph:check_box_outline_blank"; tint: "red" }
    Box { objectName: "behind"; x: 500; y: 300; width: 100; height: 100; color: "silver" }
    Box { x: 500; y: 350.5; width: 100; height: 2; color: "blue" }
}
