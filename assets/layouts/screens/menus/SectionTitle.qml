import QtQuick
import Brindlewick

// Names the control or the group of settings below it.
Line {
    size: Theme.smallSize
    strong: true
    color: Theme.quietInk
}
