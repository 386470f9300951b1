import QtQuick
import Brindlewick

// A quiet remark.
Label {
    size: Theme.smallSize
    color: Theme.quietInk
}
