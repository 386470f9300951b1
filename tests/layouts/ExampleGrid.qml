import QtQuick
import Brindlewick
import "../../assets/layouts/ui"

ScreenCard {
    headerLocaKey: "Research"
    cardWidth: 1200
    topRoom: Theme.compactBarRoom

    CategoryGrids { anchors.fill: parent; tabCount: 9; lanes: 2; rowWidth: 200 }

    footer: ConfirmButton { text: "Start Research" }
}
