import QtQuick
import Brindlewick

// A hairline between sections.
Box {
    implicitWidth: Theme.line
    implicitHeight: Theme.line
    color: Theme.hairline
}
