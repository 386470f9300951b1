import QtQuick
import QtQuick.Layouts
import Brindlewick

// A question inside a message that is answered with three sliders.
ColumnLayout {
    spacing: Theme.spacing

    Label { objectName: "sliderMessage"; Layout.fillWidth: true; Layout.preferredWidth: 790 }
    FocusSliders { Layout.fillWidth: true; Layout.fillHeight: false; compact: true }
    Button { objectName: "sliderConfirm"; Layout.alignment: Qt.AlignHCenter; minimumWidth: 260; tone: Theme.confirm; text: qsTr("ui/btn_ok") }
}
