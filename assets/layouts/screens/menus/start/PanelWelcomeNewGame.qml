import QtQuick
import "../../../ui"

Backdrop {
    WelcomeLogo { }
}
