import QtQuick
import QtQuick.Layouts
import Brindlewick
import ".."
import "../../../ui"

ScreenCard {
    id: view

    // Whether it shows the two copies of one game in place of the list.
    property bool comparing: false

    closable: false
    topRoom: Theme.padding
    cardWidth: 1140
    cardHeight: comparing ? 410 : hint.visible ? 664 : 584

    ColumnLayout {
        objectName: "slotList"
        anchors.fill: parent
        spacing: Theme.spacing

        Label {
            id: hint
            objectName: "saveHint"
            Layout.fillWidth: true
            centered: true
            text: qsTr("Every slot is taken. Choose the game that your new company will replace.")
        }
        ScrollList { Layout.fillWidth: true; Layout.fillHeight: true; Layout.leftMargin: Theme.gap; Layout.rightMargin: -Theme.gap; lanes: 2; rowLength: 148 }
    }
    Column {
        objectName: "mismatch"
        anchors.centerIn: parent
        width: parent.width
        spacing: Theme.padding

        Explanation {
            text: qsTr("The copy of this game in the cloud differs from the one on this device.\nChoose the one to keep. The other will be replaced.")
        }
        Grid {
            anchors.horizontalCenter: parent.horizontalCenter
            columns: 2
            columnSpacing: Theme.padding
            rowSpacing: Theme.rowSpacing
            horizontalItemAlignment: Grid.AlignHCenter

            IconText { picture: "glyph:cloud"; strong: true; text: qsTr("In the cloud") }
            IconText { picture: "glyph:computer"; strong: true; text: qsTr("On this device") }
            WidgetSaveSlot { objectName: "slotCloud"; decisive: true }
            WidgetSaveSlot { objectName: "slotLocal"; decisive: true }
        }
    }
    Template {
        objectName: "autosavePlaceholder"

        BlankSlot { objectName: "noAutosave"; icon: "history"; text: qsTr("No autosave yet") }
    }
    Template {
        objectName: "emptySlot"

        BlankSlot {
            objectName: "freeSlot"
            icon: "cloud_download"
            text: qsTr("Free slot")

            IconButton { objectName: "buttonSlotSettings"; x: parent.width - width - 4; y: 4; flat: true; icon: "more_vert" }
        }
    }

    overlay: [
        Popup {
            objectName: "popupSaveSettings"
            cardWidth: 760

            Button { objectName: "buttonShare"; width: parent.width; icon: "cloud_upload"; text: qsTr("Upload") }
            Button { objectName: "buttonGetSharedGame"; width: parent.width; icon: "cloud_download"; text: qsTr("Download") }
            Button { objectName: "buttonDelete"; width: parent.width; tone: Theme.danger; icon: "delete"; text: qsTr("Delete") }
        },
        WidgetPopupShareMenu { objectName: "popupShareMenu" }
    ]
}
