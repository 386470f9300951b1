pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick

// The tabs and the strip of categories of a grid screen.
Item {
    id: grids

    property int tabCount: 10
    // How many rows stand above each other. With 0 they keep their own height, and as many do as fit.
    property int lanes: 0
    // With 0 each row says.
    property real rowWidth: 0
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

        Row { objectName: "categories"; height: parent.height; spacing: Theme.spacing }
        ScrollEdge { view: strip }
        ScrollEdge { view: strip; atEnd: true }
    }
    Template {
        objectName: "categoryGrid"

        CategoryGrid { height: strip.height - strip.gutter; lanes: grids.lanes; rowWidth: grids.rowWidth; scrolled: strip.offset }
    }
}
