import QtQuick
import "../../../ui"

// Every topic, to pick one for a game or one to research.
Page {
    property real itemFadeDelay: 0.02

    objectName: "pageTopic"
    headerLocaKey: "Pick Topic"

    ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter; lanes: Math.floor(width / 196); rowLength: 166 }
}
