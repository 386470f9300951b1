pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Brindlewick

// Three focus sliders above the bar of their shares. With `showsSlots` each has a place for a member of staff.
ColumnLayout {
    id: step

    property bool compact: false
    property bool showsSlots: false
    property bool tight: false

    objectName: "developmentStep"
    spacing: Theme.gap

    Repeater {
        model: 3

        FocusSlider {
            required property int index

            Layout.fillWidth: true
            Layout.fillHeight: !step.compact
            tone: Theme.focusTones[index]
            compact: step.compact
            tight: step.tight

            StaffSlot { height: step.tight ? 74 : 92; visible: step.showsSlots }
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
                color: Theme.focusTones[2 - index]
                trackColor: "transparent"
            }
        }
    }
}
