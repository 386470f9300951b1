import QtQuick
import Brindlewick
import ".."
import "../../../ui"

Popup {
    cardWidth: overwrite.visible ? 1120 : 720

    Explanation { objectName: "textDescription" }
    WidgetSaveSlot { objectName: "widgetSaveSlot"; width: parent.width; enabled: false }
    Row {
        id: overwrite
        objectName: "overwriteGroup"
        enabled: false
        spacing: Theme.gap

        WidgetSaveSlot { objectName: "saveSlotExisting" }
        Icon { anchors.verticalCenter: parent.verticalCenter; name: "arrow_forward"; size: 40 }
        WidgetSaveSlot { objectName: "saveSlotNew" }
    }
    Row {
        objectName: "codeGroup"
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.gap

        TextField { id: field; objectName: "inputFieldCode"; width: 360; size: 28; centered: true; placeholder: qsTr("Save-code") }
        InnerCard {
            visible: !field.visible
            width: 360
            height: 80

            Title { objectName: "textCode"; anchors.fill: parent; size: Theme.displaySize; centered: true }
        }
    }
    Caption { objectName: "textCodeCopied"; width: parent.width; centered: true; text: qsTr("The code has been copied to your clipboard.") }
    Spinner { objectName: "processing"; anchors.horizontalCenter: parent.horizontalCenter }
    Explanation { objectName: "textError"; color: Theme.danger; maximumLineCount: 6; elide: Text.ElideRight }
    Explanation {
        objectName: "textModsNotSupported"
        color: Theme.danger
        text: qsTr("This game was played with mods, which are not supported here. It may not work as it should.")
    }
    CheckBox {
        // The policy for shared games. Without an address its link leads nowhere.
        property string linkUrl: ""

        objectName: "toggleConfirmation"
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(implicitWidth, parent.width)
    }
    ConfirmButton { objectName: "buttonOK"; anchors.horizontalCenter: parent.horizontalCenter }
}
