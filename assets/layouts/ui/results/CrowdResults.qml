import QtQuick
import Brindlewick
import ".."

// The count of a crowd, and below it what the crowd has done for the company.
Column {
    id: results

    property alias caption: heading.text
    property alias digitCount: counter.digitCount
    property alias digitHeight: counter.digitHeight

    width: counter.width
    spacing: Theme.rowSpacing

    Heading { id: heading; width: results.width; centered: true }
    OldNumberDisplay { id: counter; objectName: "numberDisplay"; digitHeight: 64 }
    Column {
        objectName: "rows"
        spacing: Theme.rowSpacing

        WidgetGameConventionStat { width: results.width; picture: "icon_marketing" }
        WidgetGameConventionStat { width: results.width; picture: "icon_fans" }
        WidgetGameConventionStat { width: results.width; picture: "icon_cash" }
    }
}
