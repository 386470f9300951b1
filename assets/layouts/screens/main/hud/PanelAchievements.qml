import QtQuick
import Brindlewick

// A new achievement rises in the bottom right corner or, as a `banner`, drops in above a screen or a dialog, clear of
// its buttons. Taps pass through it.
Item {
    id: panel

    property real showDuration: 6
    property var positionCurve: [0, 0, 0.07, 1, 0.93, 1, 1, 0]

    anchors.fill: parent

    Box {
        id: card

        property real arrival: 0
        property bool banner: false
        // The project's card is behind the banner, which then grows to cover all of it.
        property bool hidesProject: false
        // Their cards have the corner itself.
        property bool hasLabs: false

        objectName: "card"
        x: banner ? Theme.touchSize + 2 * Theme.hudMargin : panel.width - width - Theme.hudMargin
        y: banner ? (height + 6) * arrival - height : panel.height - (height + (hasLabs ? 172 : Theme.padding)) * arrival
        // In the corner it keeps off the tag below the founder's chair.
        width: banner ? 610 : 360
        height: banner ? Math.max(hidesProject ? Theme.hudHeight + Theme.rowSpacing : 58, words.height + Theme.gap) : Math.max(108, words.height + 2 * Theme.rowSpacing)
        radius: Theme.radius
        color: Theme.card
        borderColor: Theme.gold
        borderWidth: Theme.selectedLine
        shadowColor: Theme.shadow
        shadowDepth: Theme.shadowDepth

        Picture { id: medal; objectName: "icon"; x: Theme.spacing; anchors.verticalCenter: parent.verticalCenter; width: !card.banner ? 80 : card.hidesProject ? 72 : 46; height: width }
        Column {
            id: words

            x: medal.x + medal.width + Theme.rowSpacing
            anchors.verticalCenter: parent.verticalCenter
            anchors.verticalCenterOffset: 2
            width: card.width - x - Theme.spacing
            spacing: 2

            Grid {
                columns: card.banner ? 2 : 1
                columnSpacing: Theme.rowSpacing
                rowSpacing: 4
                verticalItemAlignment: Grid.AlignVCenter

                Line { size: Theme.captionSize; strong: true; color: Theme.confirm; text: qsTr("Achievement unlocked") }
                Heading { objectName: "textTitle"; width: words.width - x; size: card.banner ? Theme.textSize : Theme.headingSize }
            }
            Caption { objectName: "textMessage"; width: parent.width }
        }
    }
}
