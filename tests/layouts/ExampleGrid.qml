import QtQuick
import Brindlewick
import "../../assets/layouts/ui"

ScreenCard {
    headerLocaKey: "Research"
    cardWidth: 1200
    topRoom: Theme.compactBarRoom

    CategoryGrids { anchors.fill: parent; tabCount: 9; columns: 5 }

    footer: ConfirmButton { text: "Start Research" }
}
