import QtQuick
import Brainwisp
import "../Prefabs/Items" as Items
import "../Prefabs/Pages" as Pages

MainSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea {
        objectName: "SafeArea"

        PageViewLayout {
            objectName: "mMainPageViewLayout"
            fillsParent: true

            // The pages from left to right, each in a frame of the screen's size
            ScrollArea {
                objectName: "srPageView"
                anchors { fill: parent; bottomMargin: toolbar.height }
                flickableDirection: Flickable.HorizontalFlick
                clip: false

                // Takes a touchpad's sideways scrolling, which would stop the view between two pages
                WheelHandler { orientation: Qt.Horizontal; acceptedDevices: PointerDevice.AllDevices }

                Item { Pages.ShopPageController { objectName: "mShopPage" } }
                Item { Pages.VersusPageController {} }
                Item { Pages.MainPageController { objectName: "mMainPage" } }
                Item { Pages.SocialPageController {} }
                Item { Pages.EventsPageController {} }
            }
            Items.BottomToolbarLayout {
                id: toolbar
                objectName: "BottomToolbarContainer"
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            }
        }
    }
}
