import QtQuick
import Brindlewick

// Room for one answer of the dialog. Its button appears there once the question has been typed.
Item {
    id: slot

    property bool isOnlyAnswer: false
    readonly property real captionWidth: ruler.advanceWidth + 2 * Theme.margin

    implicitHeight: Math.max(Theme.buttonHeight, button.label.implicitHeight + Theme.spacing)

    TextMetrics { id: ruler; font: button.label.font; text: button.text }
    Button {
        id: button

        objectName: "buttonOption"
        anchors.fill: parent
        decisive: !slot.isOnlyAnswer
        tone: slot.isOnlyAnswer ? Theme.confirm : Theme.sand
        textSize: slot.isOnlyAnswer ? Theme.headingSize : Theme.textSize
        label.leading: 1.1
        label.wrapMode: Text.Wrap
        label.fontSizeMode: Text.FixedSize
        label.elide: Text.ElideNone
    }
}
