import QtQuick
import Brindlewick

// Dims all that is behind a dialog, and keeps taps from it.
TouchArea {
    anchors.fill: parent
    color: Theme.scrim
}
