import QtQuick
import Brindlewick
import ".."
import "../../../ui"

Item {
    id: menu

    // False when it was opened from the title screen, with no company to look at.
    property bool overOffice: true

    anchors.fill: parent

    NightSky { visible: !menu.overOffice }
    Backdrop { objectName: "backdrop"; visible: menu.overOffice }
    SubPanelMenuContainer { id: firstPage; objectName: "pageMenu" }
    DialogCard {
        id: card
        anchors.centerIn: parent
        width: languages.visible ? 640 : 1074
        height: languages.visible ? 288 : settings.visible ? 536 : 616
        visible: !firstPage.visible

        PanelHeader { width: card.width }
        Item {
            anchors.fill: parent
            anchors.margins: Theme.padding
            anchors.topMargin: Theme.headerHeight + Theme.spacing

            SubPanelSettings { id: settings; objectName: "pageSettings" }
            SubPanelNotificationSettings { objectName: "pageNotificationSettings" }
            SubPanelHighscore { objectName: "pageHighscore" }
            SubPanelMenuHelp { objectName: "pageHelp" }
            SubPanelMenuCredits { objectName: "pageCredits" }
            Page {
                id: languages

                property real itemFadeDelay: 0.1

                objectName: "pageSelectLanguage"
                headerLocaKey: "Language"

                ScrollList { anchors.fill: parent; anchors.leftMargin: gutter; anchors.topMargin: Theme.gap }
            }
            Page {
                property real itemFadeDelay: 0.02

                objectName: "pageAchievements"
                headerLocaKey: "Achievements"

                ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter; lanes: 2 }
            }
        }
    }
    WidgetPopupNewsletter { objectName: "popupNewsletter" }
}
