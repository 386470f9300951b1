import QtQuick
import Brindlewick

// Nothing but a light veil over the blurred garage, where the welcome story is told.
Scrim {
    opacity: 0.5
}
