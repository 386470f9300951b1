import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

ScreenCard {
    cardWidth: 1180
    topRoom: Theme.compactBarRoom
    footer: [
        ConfirmButton { objectName: "buttonNext"; text: qsTr("Next") },
        ConfirmButton { decisive: true; text: qsTr("Done") }
    ]
    footerRight: TotalCost { }

    Page {
        objectName: "pageMain"
        isStartPanel: true
        headerLocaKey: "Develop Console"

        ColumnLayout {
            id: settings
            width: 360
            spacing: Theme.gap

            Heading { Layout.fillWidth: true; text: qsTr("Name") }
            TextField { objectName: "inputName"; Layout.fillWidth: true }
            Heading { Layout.fillWidth: true; Layout.topMargin: Theme.margin; text: qsTr("Quality Assurance Budget") }
            Slider { objectName: "sliderBudget"; Layout.fillWidth: true }
            Caption { Layout.fillWidth: true; text: qsTr("A well-tested console breaks down less often, and keeps its owners happy.") }
        }
        Heading { id: title; x: looks.x; width: looks.width; text: qsTr("Choose a look") }
        RowGrid {
            id: looks
            objectName: "looks"
            anchors.fill: parent
            anchors.leftMargin: settings.width + Theme.margin
            anchors.topMargin: title.height + Theme.gap
            cellWidth: Math.floor((width - 2 * spacing) / 3)
            cellHeight: Math.floor((height - spacing) / 2)
        }
    }
    Page {
        objectName: "pageFeatures"
        headerLocaKey: "Console Features"

        // All rows at once: they tick themselves from the last choice before this visit's replaces it.
        CategoryGrids { anchors.fill: parent; tabCount: 4; itemFadeDelay: 0 }
    }
}
