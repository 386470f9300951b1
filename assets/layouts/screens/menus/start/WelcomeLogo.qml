import QtQuick
import Brindlewick

// The game's name, with room below it for the welcome story.
Picture {
    anchors.centerIn: parent
    anchors.verticalCenterOffset: -96
    width: 720
    height: 164
    source: "logo"
}
