import QtQuick
import Brindlewick

// A picture ("icon") with a text ("text") at its right. A price that the company cannot pay is `lacking`.
Row {
    property alias picture: picture.source
    property alias text: label.text
    property alias ink: label.color
    property alias size: label.size
    property alias strong: label.strong
    property bool lacking: false

    spacing: Theme.gap

    Picture {
        id: picture

        objectName: "icon"
        anchors.verticalCenter: parent.verticalCenter
        width: Math.round(label.size * 1.3)
        height: width
        tint: source.startsWith("glyph:") ? label.color : "white"
    }
    Line { id: label; objectName: "text"; anchors.verticalCenter: parent.verticalCenter }
    Icon { anchors.verticalCenter: parent.verticalCenter; visible: parent.lacking; name: "block"; size: label.size; tint: label.color }
}
