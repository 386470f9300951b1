import QtQuick
import Brindlewick

// A panel whose own "text" lies deeper than those of its controls.
Item {
    property real delay: 0.25
    property var steps: [1, 2.5]

    anchors.fill: parent

    Button { objectName: "button"; text: "Inner" }
    Item {
        objectName: "page"

        Column {
            objectName: "list"
            y: 100

            Label { objectName: "text"; text: "Own"; height: 30 }
            Label { objectName: "hidden"; visible: false }
            Repeater {
                objectName: "repeater"
                model: 2

                Box { objectName: "row"; width: 50; height: 20 }
            }
        }
    }
    Picture { objectName: "backdrop"; anchors.fill: parent }
}
