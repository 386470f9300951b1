import QtQuick
import Brindlewick

// A skill gain that floats up from a trainee, until it is where its parent is.
Item {
    property real durationBonusCount: 0.5

    objectName: "trainingStat"
    y: 84 * (1 - rise.progress)
    opacity: rise.value

    Clip { id: rise; objectName: "rise"; duration: 1.35; keys: [0, 0, 0.1, 1, 0.8, 1, 1, 0]; cues: ({ "count": 0.15 }) }
    Box {
        anchors.centerIn: parent
        width: row.width + Theme.padding
        height: 32
        radius: height / 2
        color: Theme.card
        shadowColor: Theme.shadow
        shadowDepth: 2

        Row {
            id: row
            anchors.centerIn: parent
            spacing: Theme.gap

            Picture { objectName: "imageTrainingCategory"; width: 24; height: 24 }
            Label { objectName: "textTrainingValue"; height: 24; size: Theme.smallSize; strong: true }
            Label { objectName: "textTrainingBonus"; height: 24; size: Theme.smallSize; strong: true; color: Theme.confirm }
        }
    }
}
