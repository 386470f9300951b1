import QtQuick
import Brindlewick

// The colours of a kind of message, for its card and its dialog.
QtObject {
    // Info, Illegal, Tutorial, Review, Research, PlatformRelease, NewOffice, RateApp or Slider.
    property int style: 0

    readonly property color accent: [Theme.info, Qt.darker(Theme.design, 1.5), Theme.selected, Theme.gold, Theme.research, Theme.technology, Theme.confirm, Theme.danger, Theme.bugs][style]
    readonly property color pale: Qt.tint(Theme.innerCard, Qt.rgba(accent.r, accent.g, accent.b, accent.hslLightness > 0.55 ? 0.28 : 0.13))
}
