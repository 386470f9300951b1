import QtQuick
import Brindlewick

PictureRow {
    picture.source: "icon_engine"
}
