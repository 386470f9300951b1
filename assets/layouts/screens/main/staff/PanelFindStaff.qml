import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

ScreenCard {
    headerLocaKey: "Find Staff"
    cardWidth: 920
    cardHeight: 600
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { decisive: true; text: qsTr("Start Looking") }

    ColumnLayout {
        anchors.fill: parent
        spacing: 4

        RowLayout {
            Heading { Layout.fillWidth: true; text: qsTr("Budget") }
            TotalCost { }
        }
        Caption { Layout.fillWidth: true; text: qsTr("A larger budget takes longer, and brings more and better applicants.") }
        Slider { objectName: "sliderBudget"; Layout.fillWidth: true; to: 100 }
        Heading { Layout.fillWidth: true; Layout.topMargin: Theme.spacing; text: qsTr("Test") }
        Caption { Layout.fillWidth: true; text: qsTr("Set a test if you are after a particular skill.") }
        RowLayout {
            Layout.topMargin: Theme.gap
            spacing: Theme.rowSpacing

            HireTestTile { picture: "icon_technology"; finds: qsTr("Strong in technology") }
            HireTestTile { picture: "icon_game_new"; finds: qsTr("All-rounders") }
            HireTestTile { picture: "icon_design"; finds: qsTr("Strong in design") }
        }
    }
}
