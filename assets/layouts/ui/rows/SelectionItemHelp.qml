import QtQuick
import Brindlewick
import ".."

ListRow {
    id: row

    implicitHeight: 64
    showsTick: false

    Icon { x: Theme.spacing; anchors.verticalCenter: parent.verticalCenter; name: "menu_book"; size: 28; tint: Theme.info }
    Heading { objectName: "textTitle"; x: 60; width: arrow.x - x; height: row.height; size: Theme.textSize }
    Icon { id: arrow; x: row.width - width - Theme.gap; anchors.verticalCenter: parent.verticalCenter; name: "chevron_right"; tint: Theme.quietInk }
}
