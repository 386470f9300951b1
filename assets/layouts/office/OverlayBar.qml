import QtQuick
import Brindlewick

// A small bar with a paper rim, so that it reads on any floor.
ProgressBar {
    width: 64
    height: 8

    Box { z: -1; anchors.fill: parent; anchors.margins: -2; radius: height / 2; color: Theme.card; shadowColor: Theme.shadow; shadowDepth: 2 }
}
