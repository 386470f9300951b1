import QtQuick
import Brindlewick

// One line for the player to type in.
TouchArea {
    id: field

    property alias placeholder: hint.text
    property alias maximumLength: editor.maximumLength
    property alias inputMethodHints: editor.inputMethodHints
    property int size: Theme.headingSize
    property bool centered: false

    implicitWidth: 320
    implicitHeight: Theme.touchSize
    radius: Theme.smallRadius
    color: interactable ? Theme.innerCard : Theme.disabled
    borderColor: editor.activeFocus ? Theme.selected : hovered && interactable ? Theme.lockedInk : Theme.hairline
    borderWidth: editor.activeFocus ? 3 : Theme.line
    tappable: true
    editsText: true
    onTapped: editor.forceActiveFocus()

    Line {
        id: hint
        anchors.fill: editor
        visible: editor.length === 0 && editor.preeditText === ""
        size: field.size
        centered: field.centered
        color: Theme.quietInk
    }
    TextMetrics { id: fullSize; font: hint.font; text: editor.text }
    TextInput {
        id: editor
        objectName: "editor"
        anchors.fill: parent
        anchors.leftMargin: Theme.spacing
        anchors.rightMargin: pencil.width + Theme.spacing
        clip: true
        // A long text shrinks to fit. If that is not enough, its beginning shows while nobody is typing.
        font.family: hint.font.family
        font.weight: hint.font.weight
        font.hintingPreference: hint.font.hintingPreference
        font.pixelSize: Math.max(Theme.captionSize, Math.floor(field.size * Math.min(1, width / (fullSize.advanceWidth + Theme.gap))))
        autoScroll: activeFocus
        color: Theme.ink
        selectionColor: Theme.selectedPale
        selectedTextColor: Theme.ink
        selectByMouse: true
        // Tab leads from one field to the next, but not out of the blue into one that a dialog may cover.
        activeFocusOnTab: field.interactable && Window.activeFocusItem !== Window.contentItem
        horizontalAlignment: field.centered ? TextInput.AlignHCenter : TextInput.AlignLeft
        verticalAlignment: TextInput.AlignVCenter
        onAccepted: focus = false
    }
    Icon {
        id: pencil
        x: field.width - width - Theme.rowSpacing
        anchors.verticalCenter: parent.verticalCenter
        name: field.interactable && !editor.activeFocus ? "edit" : ""
        size: 22
        tint: Theme.quietInk
    }
}
