import QtQuick
import Brindlewick

// A slim bar on a person's dark tag.
ProgressBar {
    width: 64
    height: 7
    trackColor: Theme.quietInk
}
