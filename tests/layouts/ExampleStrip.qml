import QtQuick
import Brindlewick
import "../../assets/layouts/ui"

ScreenCard {
    ScrollList { anchors.fill: parent; horizontal: true; lanes: 2; rowLength: 220; emptyText: "Nothing on offer" }
}
