import QtQuick
import Brindlewick

// Opens the main menu from the top left corner of a screen.
IconButton {
    objectName: "buttonMainMenu"
    x: 14
    y: 14
    icon: "menu"
}
