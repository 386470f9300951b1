import QtQuick

// Holds one item that C++ makes copies of: Template { objectName: "row"; Tile { } }
Item {
    default property Component blueprint

    visible: false
}
