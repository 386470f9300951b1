pragma ComponentBehavior: Bound
import QtQuick
import Brindlewick

// A bar chart that shares its width among however many bars it is given.
Item {
    id: chart

    property int count: 1
    property color color: Theme.info
    readonly property real pitch: Math.min(24, width / count)

    implicitWidth: 200
    implicitHeight: 48

    Row { objectName: "bars"; height: chart.height; spacing: chart.pitch / 4 }
    Template { objectName: "bar"; ChartBar { width: chart.pitch * 3 / 4; color: chart.color } }
}
