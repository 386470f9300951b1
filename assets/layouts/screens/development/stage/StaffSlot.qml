import QtQuick
import Brindlewick

// Where a face is dropped to make that person responsible for a focus area.
TouchArea {
    id: slot

    property bool occupied: false
    // A face is on its way, and it is over this slot.
    property bool inviting: false
    property bool highlighted: false

    objectName: "staffSlot"
    width: 112
    height: 92
    radius: Theme.smallRadius
    color: highlighted || !occupied ? Theme.selectedPale : Theme.neutral
    borderColor: Theme.selected
    borderWidth: highlighted ? Theme.selectedLine : inviting || !occupied ? Theme.line : 0
    scale: highlighted ? 1.08 : 1
    draggable: true
    dropTarget: true

    Behavior on scale { NumberAnimation { duration: Theme.quick } }

    Picture { objectName: "face"; anchors.horizontalCenter: parent.horizontalCenter; y: 4; width: height; height: slot.height - 30 }
    Line { objectName: "name"; x: 4; y: slot.height - 24; width: slot.width - 2 * x; size: Theme.captionSize; strong: true; centered: true }
    Icon { anchors.horizontalCenter: parent.horizontalCenter; y: slot.height / 2 - 40; visible: !slot.occupied; name: "person_add"; tint: Theme.quietInk }
    Label { x: 4; y: slot.height / 2 - 5; width: slot.width - 2 * x; height: 44; visible: !slot.occupied; size: Theme.captionSize; centered: true; text: qsTr("Drag someone here") }
}
