import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    id: screen

    property bool showsStaff: false
    property bool showsFeatures: false
    property bool showsLicence: false
    property int categoryCount: 1
    readonly property bool twoColumns: showsStaff || showsFeatures
    // The team then has a row of its own, right across the card.
    readonly property bool full: showsStaff && showsFeatures

    closable: false
    cardWidth: twoColumns ? 1302 : showsLicence ? 1100 : 800
    cardHeight: twoColumns ? 720 : 610
    footer: ConfirmButton { text: qsTr("ui/btn_ok") }
    footerRight: Row {
        visible: screen.showsFeatures
        spacing: Theme.gap

        Picture { width: 29; height: 29; source: "icon_cash" }
        Heading { objectName: "textCost"; height: 29 }
    }
    overlay: [
        MainMenuButton { },
        Box {
            objectName: "draggedFace"
            visible: false
            width: 88
            height: 88
            radius: Theme.radius
            color: Theme.selected
            shadowColor: Theme.shadow
            shadowDepth: Theme.shadowDepth

            Picture { objectName: "face"; anchors.fill: parent; anchors.margins: 4 }
        }
    ]

    Column {
        id: licence

        width: 320
        visible: screen.showsLicence
        spacing: Theme.gap

        Picture { objectName: "licencePoster"; width: licence.width; height: width }
        Heading { objectName: "licenceName"; width: licence.width; height: 40; size: 26; centered: true }
    }
    FocusSliders {
        id: sliders

        x: licence.visible ? licence.width + Theme.padding : 0
        y: screen.full ? staff.height + Theme.rowSpacing : 0
        width: screen.twoColumns ? 544 : parent.width - x
        height: parent.height - y
        showsSlots: screen.showsStaff
        tight: screen.full
    }
    RowGrid {
        id: staff

        readonly property int columns: screen.full ? Math.max(5, children.length) : 3

        objectName: "staffList"
        x: screen.full ? 0 : sliders.width + Theme.spacing
        width: parent.width - x
        visible: screen.showsStaff
        spacing: 6
        cellWidth: Math.floor((width + spacing) / columns - spacing)
        cellHeight: screen.full ? 76 : 108
    }
    Item {
        anchors.fill: parent
        anchors.leftMargin: sliders.width + Theme.spacing
        anchors.topMargin: sliders.y

        CategoryGrids {
            anchors.fill: parent
            visible: screen.showsFeatures
            leastLanes: 1
            columns: Math.min(3, screen.categoryCount)
            itemFadeDelay: 0
        }
    }
}
