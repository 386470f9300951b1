import QtQuick
import Brindlewick

// Dims the office behind a screen, and keeps taps from it.
Scrim {
    property real targetAlpha: 1
    property real fadeDuration: 0.2

    color: Theme.officeScrim
}
