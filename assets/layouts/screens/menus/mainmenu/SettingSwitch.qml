import QtQuick
import Brindlewick

// A setting that is on or off. Its caption ("text") says which.
SettingRow {
    id: row

    valueWidth: caption.width + toggle.width

    Line { id: caption; objectName: "text"; anchors.right: toggle.left; height: row.height; size: Theme.smallSize; color: Theme.quietInk }
    Toggle { id: toggle; x: row.width - width - Theme.spacing; height: row.height; enabled: false; selected: row.selected }
}
