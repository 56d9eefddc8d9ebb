#include "versus/matchup/VersusGameEndPlayerLayoutNew.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "social/PlayerProfile.h"
#include "ui/AvatarView.h"

void VersusGameEndPlayerLayoutNew::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnAddFriend, [this] {
        btnAddFriend.SetActive(!AppFriends::Ask(mPlayer.uid));
    });
    btnOppAvatar.OnClick([this] {
        if (mPlayer.IsMyPlayer())
            return;
        PlaySound(Audio::BUTTON_CLICK);
        PlayerProfile::Ask(mPlayer.uid);
    });
}

void VersusGameEndPlayerLayoutNew::SetData(const Player& player, bool isWinner, VersusGameEndType versusGameEndType)
{
    mPlayer = player;
    CheckAddFriendButton();
    goWinnerBanner.SetActive(isWinner);
    goResignedBanner.SetActive(!isWinner && versusGameEndType == VersusGameEndType::RESIGN);
    goExpiredBanner.SetActive(!isWinner && versusGameEndType == VersusGameEndType::EXPIRE);
    avUser->SetData(player);
    AppContent::Instance()->SetThisCoverImage(imgCover, player.customization);
    txtNickname.SetText(player.IsMyPlayer() ? GetString(Strings::MULTIPLE_USE_YOU) : player.nickname);
    if (const auto match = AppVersus::Instance()->GetVersusMatchData())
        txtScore.SetText(QString::number(match->GetPlayerScore(player)));
}

void VersusGameEndPlayerLayoutNew::CheckAddFriendButton()
{
    btnAddFriend.SetActive(!mPlayer.IsMyPlayer() && AppFriends::Instance()->CanAsk(mPlayer.GetFriendData()));
}

void VersusGameEndPlayerLayoutNew::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::ADD_FRIEND_REQUEST)
        CheckAddFriendButton();
}

QML_CLASS(VersusGameEndPlayerLayoutNew)
#include "moc_VersusGameEndPlayerLayoutNew.cpp"
