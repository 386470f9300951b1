import QtQuick
import Brindlewick

// A bar that stands on the bottom of its parent. However little it stands for, it can be seen.
Box {
    property real share: 0

    y: parent ? parent.height - height : 0
    height: share > 0 && parent ? Math.max(2, Math.round(parent.height * Math.min(share, 1))) : 0
    radius: Math.min(4, width / 3, height / 2)
    color: Theme.sales
}
