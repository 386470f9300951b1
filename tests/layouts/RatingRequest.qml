import QtQuick

Item {
    property string storeAddress: "https://store.example/brindlewick"
}
