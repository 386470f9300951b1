pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick

// The tabs and the strip of categories of a grid screen.
Item {
    id: grids

    property int tabCount: 10
    // How many columns can be seen at once.
    property int columns: 3
    // How many rows stand above each other: as few as show everything, from `leastLanes` to as many as there is room for.
    property int lanes: leastLanes
    property int leastLanes: 3
    property real leastRowHeight: 60
    readonly property real columnHeight: strip.height - strip.gutter
    readonly property int mostLanes: Math.floor((columnHeight - 48) / (leastRowHeight + Theme.gap))
    // There are more categories than columns, so the short ones stand above each other.
    property bool crowded: false
    // Even so there are more columns than can be seen. The next one then peeps out.
    property bool scrolls: false
    // Seconds: a jump across the whole strip, a category's glow, and from one row's appearing to the next.
    property real autoScrollDuration: 0.5
    property real categoryFocusFadeDelay: 1.25
    property real itemFadeDelay: 0.02
    // The share of the strip's width that stays free at the left of a category that was jumped to.
    property real scrollOffsetModifyer: 0.05

    objectName: "categoryGrids"

    Row {
        id: tabs

        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.gap

        Repeater {
            model: grids.tabCount

            TabButton { width: Math.min(120, Math.floor((grids.width + tabs.spacing) / grids.tabCount - tabs.spacing)) }
        }
    }
    ScrollView {
        id: strip

        objectName: "strip"
        anchors.fill: parent
        anchors.topMargin: tabs.height + Theme.rowSpacing
        horizontal: true

        Flow { objectName: "categories"; height: parent.height; flow: Flow.TopToBottom; spacing: Theme.spacing }
        ScrollEdge { view: strip }
        ScrollEdge { view: strip; atEnd: true }
    }
    Template {
        objectName: "categoryGrid"

        CategoryGrid {
            lanes: grids.lanes
            columnWidth: Math.floor((strip.width + Theme.spacing - (grids.scrolls ? Theme.margin : 0)) / grids.columns) - Theme.spacing
            columnHeight: grids.columnHeight
            scrolled: strip.offset
            sharesColumn: grids.crowded
        }
    }
}
