import QtQuick
import Brindlewick

// A sheet of paper. It keeps taps from whatever lies beneath it.
TouchArea {
    color: Theme.card
    radius: Theme.radius
    shadowColor: Theme.shadow
    shadowDepth: Theme.shadowDepth
}
