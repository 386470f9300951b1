import QtQuick
import Brindlewick

// A setting that has a page of its own. Its caption ("text") may show the value.
SettingRow {
    id: row

    valueWidth: caption.width + arrow.width

    Heading { id: caption; objectName: "text"; anchors.right: arrow.left; height: row.height; size: Theme.textSize }
    Icon { id: arrow; x: row.width - width - Theme.gap; anchors.verticalCenter: parent.verticalCenter; name: "chevron_right" }
}
