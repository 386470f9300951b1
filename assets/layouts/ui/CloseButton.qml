import QtQuick
import Brindlewick

IconButton {
    objectName: "buttonClose"
    icon: "close"
    flat: true
}
