import QtQuick
import QtQuick.Layouts
import Brindlewick

// Three focus sliders above the bar of their shares. With `showsSlots` each has a place for a member of staff.
ColumnLayout {
    id: step

    property bool compact: false
    property bool showsSlots: false
    readonly property var tones: ["#1a6cb8", "#b4541a", "#7a4bb5"]

    objectName: "developmentStep"
    spacing: Theme.gap

    Repeater {
        model: 3

        FocusSlider {
            required property int index

            Layout.fillWidth: true
            Layout.fillHeight: !step.compact
            tone: step.tones[index]
            compact: step.compact

            StaffSlot { visible: step.showsSlots }
        }
    }
    Caption { objectName: "textTimeAllocation"; Layout.fillWidth: true; Layout.topMargin: Theme.gap; visible: !step.compact; strong: true }
    Item {
        Layout.fillWidth: true
        implicitHeight: step.compact ? 16 : 28

        Repeater {
            model: 3

            ProgressBar {
                required property int index

                objectName: "timeSlot"
                anchors.fill: parent
                radius: Theme.gap
                color: step.tones[2 - index]
                trackColor: "transparent"
            }
        }
    }
}
