import QtQuick
import Brindlewick
import ".."
import "../../../ui"

Popup {
    // The newsletter service. Without an address nothing is sent.
    property string signUpAddress: ""
    property string newsletterListId: ""

    title: qsTr("Newsletter")

    Explanation { text: qsTr("Hear about updates and new games from Corvantis Games, a few times a year.") }
    TextField {
        objectName: "inputEmail"
        width: parent.width
        inputMethodHints: Qt.ImhEmailCharactersOnly

        TouchArea { objectName: "inputFieldLock"; anchors.fill: parent; radius: Theme.smallRadius; color: Theme.shadow }
    }
    CheckBox {
        // The e-mail policy. Without an address its link leads nowhere.
        property string linkUrl: ""

        objectName: "toggleNewsletterLicense"
        width: parent.width
    }
    Explanation { objectName: "textError"; color: Theme.danger; maximumLineCount: 5; elide: Text.ElideRight }
    Explanation { objectName: "textSuccess"; strong: true; color: Theme.confirm; text: qsTr("Thank you! Please look in your inbox to confirm your address.") }
    ConfirmButton { objectName: "buttonSubscribe"; anchors.horizontalCenter: parent.horizontalCenter; text: qsTr("Subscribe") }
}
