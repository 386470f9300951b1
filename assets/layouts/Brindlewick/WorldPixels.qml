import QtQuick

// Lets labels and boxes stand in the world: inside it, a world unit is 100 pixels long.
Item {
    scale: 0.01
}
