import QtQuick
import Brindlewick

// What belongs to someone in the office. Its origin is the top of their head, from where remarks and gains rise. All
// else is on one tag, which points at its owner: from above, or from below their chair while they face away.
Item {
    id: overlay

    property real timeMinBetweenTrainingWidgets: 0.55
    property real characterHighlightDelay: 0.35
    property real efficiencyAlpha: 0
    // A newcomer's icon fades as they get up to speed.
    property bool newlyHired: false
    // From the head down to a tag below the chair; 0 for one above the head.
    property real tagDrop: 0
    // How far a remark has made way for what others show. Its tail stays over the head.
    property real remarkShift: 0
    // From the head to the lower edge of the top bar, which is close above those at the back desks.
    property real ceiling: 0
    readonly property real summit: tag.empty || tagDrop > 0 ? 0 : tag.y

    objectName: "characterOverlay"
    z: speech.value > 0 ? 1 : 0

    Clip { id: speech; objectName: "speech"; duration: 2; keys: [0, 0, 0.07, 1.08, 0.12, 1, 0.93, 1, 1, 0] }
    Clip { id: highlight; objectName: "highlight"; duration: 1.2; keys: [0, 0, 0.15, 1, 0.75, 1, 1, 0] }

    Box {
        x: -width / 2
        y: overlay.summit - height - 6 - 12 * Math.abs(Math.sin(highlight.progress * 3 * Math.PI))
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
    Item {
        id: tag

        readonly property bool empty: marks.width === 0
        readonly property bool onlyEfficiency: !name.visible && !progress.visible && !boost.visible && icon.source === "" && expert.source === ""

        objectName: "tag"
        x: -Math.round(width / 2)
        y: overlay.tagDrop > 0 ? overlay.tagDrop : -height
        width: marks.x + Math.ceil(marks.width) + (boost.visible ? 5 : 12)
        height: marks.height + 6
        opacity: onlyEfficiency ? overlay.efficiencyAlpha : 1

        Box { x: (tag.width - width) / 2; y: overlay.tagDrop > 0 ? -4 : tag.height - 8; width: 12; height: 12; radius: 2; rotation: 45; color: Theme.ink; visible: !tag.empty }
        Box { anchors.fill: parent; radius: Math.min(height / 2, Theme.radius + 4); color: Theme.ink; visible: !tag.empty }
        Row {
            id: marks

            // A disc fits the tag's round end; a name needs more room.
            x: icon.source !== "" ? 5 : 12
            y: 3
            spacing: 6

            Box {
                anchors.verticalCenter: parent.verticalCenter
                width: 32
                height: 32
                radius: 16
                color: Theme.card
                visible: icon.source !== ""
                opacity: overlay.newlyHired ? Math.min(1, 2 - 2 * efficiency.fill) : 1

                Picture { id: icon; objectName: "imageState"; anchors.centerIn: parent; width: 24; height: 24 }
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                spacing: 3

                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: 4

                    Box {
                        width: 22
                        height: 22
                        radius: 11
                        color: Theme.card
                        visible: expert.source !== ""

                        Picture { id: expert; objectName: "iconExpert"; anchors.centerIn: parent; width: 18; height: 18 }
                    }
                    Line { id: name; objectName: "textName"; width: Math.min(implicitWidth, 132); height: 22; visible: text !== ""; size: Theme.smallSize; strong: true; color: Theme.lightInk }
                }
                OverlayBar { id: progress; objectName: "progressBar"; width: Math.max(64, name.width); visible: false; color: Theme.technology }
                OverlayBar {
                    id: efficiency
                    objectName: "efficiencyBar"
                    width: progress.width
                    visible: overlay.efficiencyAlpha > 0
                    opacity: overlay.efficiencyAlpha
                    color: Qt.hsva(fill * 0.38, 0.75, 0.82, 1)
                }
            }
            Item {
                anchors.verticalCenter: parent.verticalCenter
                width: boost.visible ? 40 : 0
                height: 40

                WidgetBoost { id: boost; anchors.centerIn: parent }
            }
        }
    }
    Item { objectName: "gains"; y: Math.max(overlay.summit - 102, overlay.ceiling + 20) }
    Item {
        objectName: "speechBubble"
        y: overlay.summit - 10
        scale: speech.value
        visible: speech.value > 0

        Box { x: -8; y: -10; width: 16; height: 16; radius: 3; rotation: 45; color: Theme.card }
        Box {
            objectName: "remark"
            x: Math.round(overlay.remarkShift - width / 2)
            y: -height
            width: remark.width + 2 * Theme.spacing
            height: remark.height + Theme.spacing
            radius: Theme.radius
            color: Theme.card

            Label { id: remark; objectName: "textSpeechBubble"; anchors.centerIn: parent; width: Math.min(implicitWidth, 196); size: Theme.smallSize; strong: true; centered: true }
        }
    }
}
