import QtQuick
import QtQuick.Layouts
import Brindlewick

// An entry or an input of the cheat menu: its caption, then whatever is put inside.
RowLayout {
    id: row

    property string caption
    property color primary: Theme.sand
    property color secondary: Theme.ink

    width: parent.width
    spacing: Theme.spacing

    Label { Layout.maximumWidth: 400; visible: row.caption !== ""; text: row.caption }
}
