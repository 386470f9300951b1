import QtQuick
import Brindlewick
import "../../ui"

// A small card over a screen, as high as what is put inside it.
Item {
    id: popup

    property alias title: heading.text
    property alias cardWidth: card.width
    default property alias content: column.data

    anchors.fill: parent
    visible: false

    ButtonBase { objectName: "buttonCloseBackground"; anchors.fill: parent; color: Theme.scrim }
    DialogCard {
        id: card
        anchors.centerIn: parent
        width: 680
        height: column.y + column.height + Theme.margin

        Title {
            id: heading
            objectName: "textTitle"
            x: Theme.touchSize + Theme.padding
            width: card.width - 2 * x
            height: Theme.headerHeight
            centered: true
        }
        CloseButton { objectName: "buttonClosePopup"; x: card.width - width - Theme.spacing; y: Theme.gap }
        Divider { y: Theme.headerHeight - height; width: card.width }
        Column {
            id: column
            x: Theme.margin
            y: Theme.headerHeight + Theme.padding
            width: card.width - 2 * x
            spacing: Theme.spacing
        }
    }
}
