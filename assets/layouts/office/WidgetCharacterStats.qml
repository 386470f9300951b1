import QtQuick
import QtQuick.Layouts
import Brindlewick

// A person at a glance, without a ground of its own. It wants a width of 520, and 250 more with salary and fire button.
Item {
    implicitWidth: 560
    implicitHeight: 112

    RowLayout {
        anchors.fill: parent
        spacing: Theme.spacing

        Picture { objectName: "imageFace"; implicitWidth: 96; implicitHeight: 96 }
        ColumnLayout {
            Layout.fillWidth: true
            spacing: Theme.gap

            RowLayout {
                spacing: Theme.gap

                Line { objectName: "NameText"; Layout.fillWidth: true; size: Theme.headingSize; strong: true }
                Line { objectName: "LevelText"; size: Theme.smallSize; strong: true; color: Theme.quietInk }
            }
            RowLayout {
                spacing: Theme.gap

                SkillTile { valueName: "DesignValue"; caption: qsTr("Design"); tone: Theme.design }
                SkillTile { valueName: "TechnologyValue"; caption: qsTr("Technology"); tone: Theme.technology }
                SkillTile { valueName: "SpeedValue"; caption: qsTr("Speed"); tone: Theme.progress }
                SkillTile { valueName: "ResearchValue"; caption: qsTr("Research"); tone: Theme.research }
            }
        }
        Column {
            objectName: "goSalary"
            visible: false
            spacing: 4

            Line { objectName: "textCash"; width: 104; centered: true; size: Theme.headingSize; strong: true }
            Line { objectName: "textPerMonth"; width: 104; centered: true; size: Theme.smallSize; color: Theme.quietInk }
        }
        Button { objectName: "buttonFire"; Layout.preferredWidth: 112; visible: false; tone: Theme.danger; text: qsTr("Fire") }
    }
}
