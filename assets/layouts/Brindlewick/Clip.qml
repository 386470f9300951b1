import QtQuick

// A short animation for the `Animator` of the item it is declared in. Bind whatever should move to its `value`.
QtObject {
    // Seconds.
    property real duration: 0.3
    // Times from 0 to 1 and values, in turn.
    property var keys: [0, 0, 1, 1]
    property bool linear: false
    property bool loops: false
    // Plays whenever the item is shown.
    property bool autoPlay: false
    // Names, and the progress at which each is announced: ({ "land": 0.4 })
    property var cues: ({})

    property real progress: 0
    property real value: keys[1]
}
