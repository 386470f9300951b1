import QtQuick
import Brindlewick

// The one main action of a screen.
Button {
    objectName: "buttonConfirm"
    minimumWidth: 260
    tone: Theme.confirm
}
