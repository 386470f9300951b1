import QtQuick

PictureRow {
    picture.source: "icon_engine"
}
