import QtQuick
import Brindlewick

// Text that wraps to its width. Use a `Line` for what must stay on one line.
Text {
    property int size: Theme.textSize
    property real leading: Theme.leading
    property bool strong: false
    property bool centered: false
    // Set from C++ while the text holds markup.
    property bool styled: false

    color: Theme.ink
    linkColor: Theme.info
    font.family: Theme.fontFamily
    font.pixelSize: size
    font.weight: strong ? Theme.titleWeight : Theme.textWeight
    font.hintingPreference: Font.PreferNoHinting
    // In whole units, so that what stands below keeps its sharp edges.
    lineHeight: size > 0 ? Math.round(size * leading) / size : 1
    textFormat: styled ? Text.StyledText : Text.PlainText
    horizontalAlignment: centered ? Text.AlignHCenter : Text.AlignLeft
    verticalAlignment: Text.AlignVCenter
    wrapMode: Text.Wrap
}
