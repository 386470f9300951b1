import QtQuick
import Brindlewick

// A label whose text comes from the label tables.
Label {
    property string locaCode: "play"
    property bool fixAlignmentIfRtl: true

    text: "Play"
}
