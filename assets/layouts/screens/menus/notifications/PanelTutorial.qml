import QtQuick
import Brindlewick

// A note at the foot of the window, or at its top if it explains the foot. The screen that it explains stays in plain
// view. Over the office, it also keeps clear of the button that finishes a game, of the labs' cards and of the sales.
Item {
    id: overlay

    property bool overOffice: false
    // The screen shows nothing but the game's logo, which is not to be dimmed.
    property bool overLogo: false
    property bool hasLabs: false
    property bool atTop: false
    // Two labs' cards stand side by side.
    readonly property real room: width - (overOffice && hasLabs ? 2 * (Theme.hudColumn - Theme.gap) : 0)

    anchors.fill: parent

    ButtonBase { objectName: "buttonContinue"; anchors.fill: parent; color: overlay.overLogo ? "transparent" : Theme.scrim; opacity: 0.55 }
    // Lies over it while the text is being typed, and hurries that up.
    ButtonBase { objectName: "buttonSkipAnimation"; anchors.fill: parent }
    Box {
        id: note

        objectName: "note"
        x: (overlay.room - width) / 2
        y: overlay.atTop ? Theme.margin : parent.height - height - (overlay.overOffice ? 108 : Theme.margin)
        width: Math.min(920, overlay.room - Theme.margin)
        height: words.height + 2 * Theme.padding
        opacity: overlay.visible ? 1 : 0
        radius: Theme.largeRadius
        color: Theme.card
        borderColor: Theme.selected
        borderWidth: Theme.selectedLine
        shadowColor: Theme.shadow
        shadowDepth: Theme.shadowDepth

        Behavior on opacity { NumberAnimation { duration: Theme.leisurely } }

        Box {
            id: bulb

            x: Theme.padding
            y: Theme.padding
            width: 80
            height: 80
            radius: width / 2
            color: Theme.selectedPale

            Picture { anchors.centerIn: parent; source: "icon_notification_tutorial" }
        }
        Column {
            id: words

            x: bulb.x + bulb.width + Theme.padding
            y: Theme.padding
            width: note.width - x - Theme.margin
            spacing: Theme.gap

            Title { objectName: "textTitle"; width: words.width; size: 26 }
            Label { objectName: "textMessage"; width: words.width; size: Theme.headingSize; leading: Theme.proseLeading }
            Item {
                width: words.width
                height: Theme.padding

                Caption { objectName: "textPage"; height: parent.height; strong: true }
                Row {
                    objectName: "textTapToContinue"
                    anchors.right: parent.right
                    spacing: 4

                    Label { height: Theme.padding; text: qsTr("Tap to continue"); size: 18; strong: true; color: Theme.confirm }
                    Icon { name: "arrow_forward"; size: Theme.padding; tint: Theme.confirm }
                }
            }
        }
    }
}
