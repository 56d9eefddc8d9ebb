import QtQuick
import Brainwisp
import "../Items" as Items

SettingsPanel {
    fillsParent: true

    // A row whose visible children share the width evenly
    component EvenRow: Row {
        property int places: Math.max(1, visibleChildren.length)
        readonly property real share: (width + spacing) / places - spacing
        width: parent.width
        spacing: 20
    }
    component Entry: TileButton {
        width: parent.share
        face: Theme.felt
        iconTint: Theme.ice
        leading: true
        label.font.pixelSize: 40
    }

    PageGround {}
    ScrollArea {
        id: srSettings
        objectName: "srSettings"
        anchors.fill: parent
        clip: false
        contentHeight: content.y + content.height + 40

        Column {
            id: content
            x: (srSettings.width - width) / 2
            y: header.openHeight + 36
            width: Math.min(1000, srSettings.width - 2 * Theme.margin)
            spacing: 30

            Tile {
                width: parent.width
                height: switches.height + 30
                radius: 48
                lip: 14

                Column {
                    id: switches
                    y: 8
                    width: parent.width

                    Items.SettingSwitchButtonLayout {
                        objectName: "mMusicSoundSwitchButton"
                        width: parent.width
                        type: SettingSwitchButtonLayout.MUSIC_SOUND
                        icon: "sound"
                        LocalizedText { type: "SETTINGS_PANEL_SWITCH_MUSIC"; target: "title" }
                    }
                    Items.SettingSwitchButtonLayout {
                        objectName: "mSFXSoundSwitchButton"
                        width: parent.width
                        type: SettingSwitchButtonLayout.SFX_SOUND
                        icon: "bell"
                        LocalizedText { type: "SETTINGS_PANEL_SWITCH_SOUND"; target: "title" }
                    }
                    Items.SettingSwitchButtonLayout {
                        objectName: "mVibrationSwitchButton"
                        width: parent.width
                        type: SettingSwitchButtonLayout.VIBRATION
                        icon: "vibrate"
                        LocalizedText { type: "SETTINGS_PANEL_SWITCH_VIBRATION"; target: "title" }
                    }
                    Items.SettingSwitchButtonLayout {
                        objectName: "mChatSwicthButton"
                        width: parent.width
                        type: SettingSwitchButtonLayout.CHAT
                        icon: "chat"
                        LocalizedText { type: "SETTINGS_PANEL_SWITCH_CHAT"; target: "title" }
                    }
                }
            }
            EvenRow {
                id: logins
                places: Math.max(2, visibleChildren.length)

                Items.SocialLoginButton { objectName: "btnLoginWithFacebook"; width: logins.share; title: "Facebook"; sign: "f" }
                Items.SocialLoginButton { objectName: "btnLoginWithGoogle"; width: logins.share; title: "Google"; sign: "G" }
                Items.SocialLoginButton { objectName: "btnLoginWithApple"; width: logins.share; title: "Apple"; sign: "A" }
            }
            EvenRow {
                id: pages

                IconButton { objectName: "btnDiscord"; width: pages.share; icon: "chat" }
                IconButton { objectName: "btnFacebook"; width: pages.share; icon: "social" }
                IconButton { objectName: "btnInstagram"; width: pages.share; icon: "camera" }
                IconButton { objectName: "btnTwitter"; width: pages.share; icon: "send" }
            }
            Column {
                width: parent.width
                spacing: 20

                EvenRow {
                    Entry { objectName: "btnChangeCountry"; icon: "globe"; LocalizedText { type: "SETTINGS_PANEL_CHANGE_COUNTRY" } }
                    Entry { objectName: "btnContactUs"; icon: "mail"; LocalizedText { type: "MAIN_PAGE_CONTACT_US" } }
                }
                EvenRow {
                    Entry { objectName: "btnPrivacyPolicy"; icon: "lock"; LocalizedText { type: "SETTINGS_PANEL_PRIVACY_POLICY" } }
                    Entry { objectName: "btnTermsAndConditions"; icon: "info"; LocalizedText { type: "SETTINGS_PANEL_TERMS_AND_CONDITIONS" } }
                }
                EvenRow {
                    Entry { objectName: "btnLogout"; icon: "logout"; LocalizedText { type: "SETTINGS_PANEL_LOG_OUT" } }
                    Entry { objectName: "btnDeleteAccount"; icon: "trash"; face: Theme.wrong; iconTint: Theme.chalk; LocalizedText { type: "SETTINGS_PANEL_DELETE_ACCOUNT" } }
                }
            }
            PlainText {
                objectName: "txtVersion"
                width: parent.width
                height: 80
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                color: Theme.ice
            }
        }
    }
    SocialLinker { objectName: "mSocialLinker" }
    ShrinkingHeader {
        id: header
        page: srSettings
        LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_SETTINGS"; target: "title" }
    }
}
