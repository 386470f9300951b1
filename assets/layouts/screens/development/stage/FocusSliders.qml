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

    component Area: FocusSlider {
        Layout.fillWidth: true
        Layout.fillHeight: !step.compact
        compact: step.compact
        tight: step.tight

        StaffSlot { height: step.tight ? 74 : 92; visible: step.showsSlots }
    }

    Area { id: first; plainTone: Theme.focusTones[0] }
    Area { id: second; plainTone: Theme.focusTones[1] }
    Area { id: third; plainTone: Theme.focusTones[2] }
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
                color: [third, second, first][index].tone
                trackColor: "transparent"
            }
        }
    }
}
