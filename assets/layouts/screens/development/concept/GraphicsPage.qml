import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

Page {
    property real itemFadeDelay: 0.02

    objectName: "pageGraphics"
    headerLocaKey: "Pick Graphics"

    ChoiceList { bottomRoom: footer.height + Theme.spacing }
    Row {
        id: footer

        anchors.right: parent.right
        anchors.bottom: parent.bottom
        height: special.height
        spacing: Theme.spacing

        Tile {
            id: special

            objectName: "buttonSpecialItem"
            width: 380
            height: Theme.buttonHeight + Theme.shadowDepth
            showsTick: false

            RowLayout {
                anchors.fill: parent
                anchors.leftMargin: Theme.spacing
                anchors.rightMargin: Theme.spacing
                spacing: Theme.gap

                Icon { name: special.selected ? "check_box" : "check_box_outline_blank"; tint: special.selected ? Theme.confirm : Theme.lockedInk }
                Heading { objectName: "text"; Layout.fillWidth: true; size: Theme.textSize }
                Picture { implicitWidth: 26; implicitHeight: 26; source: "icon_cash" }
                Label { objectName: "textCosts"; color: Theme.quietInk }
            }
        }
        ConfirmButton { decisive: true; text: qsTr("Start Development") }
    }
}
