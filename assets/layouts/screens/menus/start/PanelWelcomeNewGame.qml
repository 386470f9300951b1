import QtQuick
import Brindlewick

Scrim {
    WelcomeLogo { }
}
