import QtQuick
import Brindlewick

// A price in cash and research points, for `WidgetItemCost`.
Row {
    id: cost

    property int size: Theme.smallSize + 2
    // Puts "Costs:" before the cash.
    property bool worded: false

    objectName: "widgetCost"
    spacing: Theme.rowSpacing

    IconText {
        property bool worded: cost.worded

        objectName: "costCash"
        spacing: 4
        picture: "icon_cash"
        size: cost.size
        strong: true
    }
    IconText { objectName: "costResearch"; spacing: 4; picture: "icon_research"; size: cost.size; strong: true }
}
