import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

ScreenCard {
    property real itemFadeDelay: 0.02
    property int pageSize: 15

    cardWidth: 1240
    cardHeight: 654
    topRoom: Theme.compactBarRoom
    footer: [ ConfirmButton { } ]

    ScrollView {
        id: list

        objectName: "list"
        anchors.fill: parent
        anchors.bottomMargin: -Theme.gap
        horizontal: true

        RowGrid {
            id: cards

            objectName: "rows"
            height: parent.height
            flow: Flow.TopToBottom
            cellWidth: 330
            cellHeight: height

            WidgetGameHistorySwitchPage { objectName: "pagePrevious"; height: cards.height; icon: "chevron_left" }
            WidgetGameHistorySwitchPage { objectName: "pageNext"; height: cards.height }
        }
        ScrollEdge { view: list }
        ScrollEdge { view: list; atEnd: true }
    }
}
