import QtQuick
import Brindlewick

// One line of text. When it is too long for its width it shrinks, and at last ends in an ellipsis.
Label {
    leading: 1
    wrapMode: Text.NoWrap
    elide: Text.ElideRight
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Math.max(Theme.captionSize, Math.round(size * 0.7))
}
