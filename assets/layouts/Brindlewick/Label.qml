import QtQuick
import Brindlewick

// Text that wraps to its width. Use a `Line` for what must stay on one line.
Text {
    property int size: Theme.textSize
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
    textFormat: styled ? Text.StyledText : Text.PlainText
    horizontalAlignment: centered ? Text.AlignHCenter : Text.AlignLeft
    verticalAlignment: Text.AlignVCenter
    wrapMode: Text.Wrap
}
