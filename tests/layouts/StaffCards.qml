import QtQuick
import Brindlewick
import "../../assets/layouts/office"

// The staff card at its narrowest, without and with its extras.
Card {
    anchors.centerIn: parent
    width: 818
    height: 296
    z: 100

    WidgetCharacterStats { objectName: "applicant"; x: 24; y: 24; width: 520 }
    WidgetCharacterStats { objectName: "employee"; x: 24; y: 160; width: 770 }
}
