import QtQuick
import Brindlewick
import "../../../ui"

// The licensed shows, beside the card of the one that is selected.
Page {
    property real itemFadeDelay: 0.02

    objectName: "pageLicence"
    headerLocaKey: "Pick License"

    ScrollList { id: shows; width: 520; height: parent.height; rowLength: 128 }
    LicenceCard { anchors.fill: parent; anchors.leftMargin: shows.width + Theme.gap }
}
