import QtQuick
import Brindlewick

// The root of a screen: a card over the dimmed office, with a header, what is put inside it, and a footer if that is
// given something. By default what is inside has 986 x 430 units with a footer, and 986 x 498 without.
Item {
    id: screen

    // The title, in English.
    property string headerLocaKey
    property alias closable: header.closable
    // The card is smaller where the window leaves it no more room.
    property real cardWidth: 1034
    property real cardHeight: 720
    // Stays free above the card, for the stats bar.
    property real topRoom: Theme.statsBarRoom
    property real padding: Theme.padding

    default property alias content: body.data
    // Rows of buttons and figures in the middle and at the ends of the footer. A hint to click belongs at an end, where no
    // button appears under the mouse.
    property alias footer: middle.data
    property alias footerLeft: left.data
    property alias footerRight: right.data
    // Fills the window above the card: for pop-ups and corner buttons.
    property alias overlay: above.data
    readonly property alias card: card
    readonly property bool hasFooter: middle.children.length + left.children.length + right.children.length > 0

    anchors.fill: parent

    Backdrop { objectName: "backdrop" }
    DialogCard {
        id: card

        readonly property real room: screen.height - screen.topRoom - Theme.padding

        objectName: "card"
        x: Math.round((screen.width - width) / 2)
        y: Math.round(Math.max(screen.topRoom, (screen.height - height) / 2))
        width: Math.min(screen.cardWidth, screen.width - 2 * Theme.spacing)
        height: Math.min(screen.cardHeight, room)

        PanelHeader { id: header; width: card.width }
        Item {
            id: body

            anchors.fill: parent
            anchors.margins: screen.padding
            anchors.topMargin: header.height + Theme.spacing
            anchors.bottomMargin: screen.hasFooter ? foot.height : screen.padding
        }
        Item {
            id: foot

            anchors.bottom: parent.bottom
            x: screen.padding
            width: card.width - 2 * x
            height: Theme.buttonHeight + 2 * Theme.spacing

            FooterRow { id: left; anchors.left: parent.left }
            FooterRow { id: right; anchors.right: parent.right }
            FooterRow { id: middle; anchors.horizontalCenter: parent.horizontalCenter }
        }
    }
    Item { id: above; anchors.fill: parent }
}
