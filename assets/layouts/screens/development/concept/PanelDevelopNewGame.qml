import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    id: screen

    // What the tabs take from the pages below them. There are none until the first show is on offer.
    readonly property real tabRoom: topicTab.visible ? tabs.height + 12 : 0

    cardWidth: 1160
    cardHeight: 654
    topRoom: Theme.compactBarRoom

    ConceptPage { }
    TopicPage { anchors.topMargin: screen.tabRoom }
    LicencePage { anchors.topMargin: screen.tabRoom }
    GenrePage { }
    Page {
        property real itemFadeDelay: 0.05

        objectName: "pagePlatform"
        headerLocaKey: "Pick Platform"

        ScrollList {
            property int count

            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, count * (rowLength + spacing) - spacing)
            height: parent.height + gutter
            horizontal: true
            rowLength: count > 3 ? 258 : 328
        }
    }
    Page {
        property real itemFadeDelay: 0.05

        objectName: "pageEngine"
        headerLocaKey: "Pick Engine"

        ChoiceList { }
    }
    GraphicsPage { }

    Row {
        id: tabs

        objectName: "tabsBar"
        anchors.horizontalCenter: parent.horizontalCenter
        visible: false
        spacing: Theme.gap

        TabButton { id: topicTab; width: 280 }
        TabButton { width: 280 }
    }
    Row {
        id: cost

        property bool tooExpensive: false

        objectName: "costValues"
        anchors.bottom: parent.bottom
        anchors.bottomMargin: 12
        spacing: 12

        Picture { width: 44; height: 44; source: "icon_cash" }
        Heading { objectName: "textTotal"; height: 44; size: 28; color: cost.tooExpensive ? Theme.danger : Theme.ink }
    }
}
