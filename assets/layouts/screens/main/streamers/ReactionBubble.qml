import QtQuick

// One reaction, which fades in at the foot of its column and out at the top.
Item {
    // 0 loves it, 1 likes it and 2 does not.
    property int emotion
    // From 0 at the foot to 1 at the top.
    property real climb

    y: (parent.height - height) * (1 - climb)
    width: parent.width
    height: 44
    opacity: Math.min(1, 5 * climb, 5 * (1 - climb))
}
