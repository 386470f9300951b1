import QtQuick
import Brindlewick

// What floats over someone in the office. Its origin is a little above their head, and it grows upwards from there.
Item {
    id: overlay

    property real timeMinBetweenTrainingWidgets: 0.33
    property real characterHighlightDelay: 0.35
    property real efficiencyAlpha: 0
    // A newcomer's icon fades as they get up to speed.
    property bool newlyHired: false

    objectName: "characterOverlay"
    z: speech.value > 0 ? 1 : 0

    Clip { id: speech; objectName: "speech"; duration: 2; keys: [0, 0, 0.07, 1.08, 0.12, 1, 0.93, 1, 1, 0] }
    Clip { id: highlight; objectName: "highlight"; duration: 1.2; keys: [0, 0, 0.15, 1, 0.75, 1, 1, 0] }

    Box {
        x: -width / 2
        y: marks.y - height - 12 * Math.abs(Math.sin(highlight.progress * 3 * Math.PI))
        width: 44
        height: 44
        radius: 22
        color: Theme.selected
        borderColor: Theme.card
        borderWidth: 3
        opacity: highlight.value
        visible: highlight.value > 0

        Icon { anchors.centerIn: parent; name: "arrow_downward"; size: 28 }
    }
    Column {
        id: marks
        x: -width / 2
        y: 6 - height
        width: 64
        spacing: 6

        Box {
            x: (parent.width - width) / 2
            width: 36
            height: 36
            radius: 18
            color: Theme.card
            shadowColor: Theme.shadow
            shadowDepth: 3
            visible: icon.source !== ""
            opacity: overlay.newlyHired ? Math.min(1, 2 - 2 * efficiency.fill) : 1

            Picture { id: icon; objectName: "imageState"; anchors.centerIn: parent; width: 26; height: 26 }
        }
        OverlayBar { objectName: "progressBar"; visible: false; color: Theme.research }
        OverlayBar {
            id: efficiency
            objectName: "efficiencyBar"
            visible: overlay.efficiencyAlpha > 0
            opacity: overlay.efficiencyAlpha
            color: Qt.hsva(fill * 0.38, 0.75, 0.82, 1)
        }
    }
    Item {
        objectName: "speechBubble"
        y: marks.y - 14
        scale: speech.value
        visible: speech.value > 0

        Box { x: -8; y: -10; width: 16; height: 16; radius: 3; rotation: 45; color: Theme.card }
        Box {
            x: -width / 2
            y: -height
            width: remark.width + 2 * Theme.spacing
            height: remark.height + Theme.spacing
            radius: Theme.radius
            color: Theme.card

            Label { id: remark; objectName: "textSpeechBubble"; anchors.centerIn: parent; width: Math.min(implicitWidth, 300); size: Theme.smallSize; strong: true; centered: true }
        }
    }
}
