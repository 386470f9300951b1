import QtQuick
import Brindlewick

// Marks a choice that a contract, a show or an earlier game has made for the player.
Icon {
    property bool shown

    x: parent.width - width - 6
    y: 6
    name: shown ? "lock" : ""
    size: 18
    tint: Theme.quietInk
}
