import QtQuick
import Brindlewick

// Lets the content of a scroll view fade into the card at an end beyond which there is more.
Rectangle {
    id: edge

    required property ScrollView view
    property bool atEnd: false
    property color ground: Theme.card
    readonly property real depth: Theme.padding

    parent: view
    x: atEnd && view.horizontal ? view.width - depth : 0
    y: atEnd && !view.horizontal ? view.height - depth : 0
    width: view.horizontal ? depth : view.width - view.gutter
    height: view.horizontal ? view.height - view.gutter : depth
    opacity: Math.min(1, (atEnd ? view.range - view.offset : view.offset) / depth)
    gradient: Gradient {
        orientation: edge.view.horizontal ? Gradient.Horizontal : Gradient.Vertical

        GradientStop { position: 0; color: Qt.alpha(edge.ground, edge.atEnd ? 0 : 1) }
        GradientStop { position: 1; color: Qt.alpha(edge.ground, edge.atEnd ? 1 : 0) }
    }
}
