import QtQuick
import Brindlewick

// A line of text in the world, sheared to lie on a wall or a monitor.
WorldPixels {
    id: wall

    // World units.
    property point span
    property real shear: 0
    property bool centered: true
    // Once set, other texts are shown in the size that the present one has shrunk to.
    property bool keepsTextSize: false

    onKeepsTextSizeChanged: {
        line.size = line.fontInfo.pixelSize;
        line.fontSizeMode = Text.FixedSize;
        line.elide = Text.ElideNone;
    }

    Item {
        transform: Matrix4x4 { matrix: Qt.matrix4x4(1, 0, 0, 0, wall.shear, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1) }

        Line {
            id: line
            objectName: "text"
            anchors.centerIn: parent
            width: wall.span.x * 100
            height: wall.span.y * 125
            size: Math.max(1, Math.round(wall.span.y * 85))
            minimumPixelSize: 4
            strong: true
            centered: wall.centered
        }
    }
}
