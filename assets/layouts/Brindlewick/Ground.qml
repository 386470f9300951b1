import QtQuick
import Brindlewick

// The dusk behind the world.
Rectangle {
    anchors.fill: parent
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.groundTop }
        GradientStop { position: 1; color: Theme.groundBottom }
    }
}
