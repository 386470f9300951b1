import QtQuick
import ".."
import "../results"

// There is nothing to choose, so it does not answer to the pointer.
ListRow {
    implicitHeight: 108
    enabled: false

    WidgetAchievement { objectName: "widgetAchievement"; anchors.fill: parent }
}
