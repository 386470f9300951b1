import QtQuick
import Brindlewick

// The name of a screen.
Line {
    size: Theme.titleSize
    strong: true
}
