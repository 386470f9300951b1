import QtQuick
import Brindlewick

// One lab's card. It is `large`, with the budget's slider, while the player looks at that lab.
ButtonBase {
    id: card

    property bool large: false
    property bool hasProject: false
    property alias glyph: emblem.name
    readonly property real inset: 12

    visible: false
    width: 244
    height: content.height + 2 * inset - (large ? Theme.gap : 0)
    radius: Theme.radius
    color: lit && !large ? Theme.innerCard : Theme.card
    borderColor: Theme.selected
    borderWidth: large ? Theme.line : 0
    shadowColor: Theme.shadow
    shadowDepth: Theme.shadowDepth

    Column {
        id: content
        x: card.inset
        y: card.height - height - card.inset
        width: card.width - 2 * card.inset

        // The title comes last, since the card grows upwards: it stays under the pointer that has tapped it.
        Slider { id: slider; objectName: "sliderBudget"; width: parent.width; visible: card.large }
        Item {
            width: parent.width
            height: 32
            visible: card.hasProject

            ProgressBar { objectName: "imageProjectProgress"; width: parent.width; height: 24 }
            Line { objectName: "textProjectTitle"; x: 10; width: counter.x - x - Theme.gap; height: 24; size: Theme.captionSize; strong: true }
            Label { id: counter; objectName: "textProjectCounter"; x: parent.width - width - 10; height: 24; size: Theme.captionSize; strong: true }
        }
        Item {
            width: parent.width
            height: 44

            Box {
                width: 44
                height: 44
                radius: Theme.smallRadius
                color: Theme.infoPale

                Icon { id: emblem; anchors.centerIn: parent; visible: !card.hasProject; tint: Theme.info }
                Picture { objectName: "projectIcon"; anchors.fill: parent; anchors.margins: 3; visible: card.hasProject }
            }
            Line { objectName: "textZoneName"; x: 54; width: parent.width - x; height: 24; strong: true }
            Line { id: budget; objectName: "textBudget"; x: 54; y: 24; width: parent.width - x; height: 20; size: Theme.smallSize }
        }
    }
    // Follows the handle, out from under the finger that moves it.
    Box {
        objectName: "budgetHint"
        x: Math.max(0, Math.min(card.width - width, card.inset + slider.inset + slider.travel * slider.share - width / 2))
        y: -height - Theme.gap
        width: hint.implicitWidth + 2 * Theme.spacing
        height: 44
        visible: slider.pressed
        radius: Theme.smallRadius
        color: Theme.confirm
        shadowColor: Theme.shadow
        shadowDepth: 3

        Label { id: hint; objectName: "textBudgetHint"; anchors.centerIn: parent; size: Theme.headingSize; strong: true; color: Theme.lightInk; text: budget.text }
    }
}
