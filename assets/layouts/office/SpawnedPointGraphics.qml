import QtQuick
import Brindlewick

// One point bubble, about its middle. A fixed bug has a tick where the others have their weight.
Item {
    id: bubble

    property string type
    readonly property var tones: ({ "d": Theme.design, "t": Theme.technology, "e": Theme.technology, "b": Theme.bugs, "br": Theme.bugs })

    objectName: "bubble"

    Box {
        id: dot
        anchors.centerIn: parent
        width: weight.text === "" && bubble.type !== "br" ? 28 : 36
        height: width
        radius: width / 2
        color: bubble.tones[bubble.type] ?? Theme.research
        borderColor: Theme.lightInk
        borderWidth: 3

        Label { id: weight; objectName: "text"; anchors.centerIn: parent; size: Theme.smallSize; strong: true; color: Theme.inkOn(dot.color) }
        Icon { anchors.centerIn: parent; visible: bubble.type === "br"; name: "check"; size: 22; tint: Theme.lightInk }
    }
}
