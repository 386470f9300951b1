import QtQuick
import QtQuick.Layouts
import Brindlewick

// A caption with its figure ("value") at the right.
RowLayout {
    property alias caption: caption.text
    property alias ink: value.color

    spacing: Theme.gap

    Line { id: caption; Layout.fillWidth: true; size: Theme.smallSize; color: Theme.quietInk }
    Label { id: value; objectName: "value"; strong: true }
}
