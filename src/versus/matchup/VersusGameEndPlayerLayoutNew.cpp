#include "versus/matchup/VersusGameEndPlayerLayoutNew.h"
#include "app/AppContent.h"
#include "app/AppFriends.h"
#include "app/AppVersus.h"
#include "engine/QmlClass.h"
#include "protocol/FriendMessages.h"
#include "social/PlayerProfile.h"
#include "ui/AvatarView.h"

void VersusGameEndPlayerLayoutNew::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnAddFriend, [this] {
        AddFriendRequest request;
        request.uid = mPlayer.uid;
        SendWebSocketData(request);
        btnAddFriend.SetActive(false);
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
    btnAddFriend.SetActive(!player.IsMyPlayer() && AppFriends::Instance()->CanAsk(player.GetFriendData()));
    goWinnerBanner.SetActive(isWinner);
    goResignedBanner.SetActive(!isWinner && versusGameEndType == VersusGameEndType::RESIGN);
    goExpiredBanner.SetActive(!isWinner && versusGameEndType == VersusGameEndType::EXPIRE);
    avUser->SetData(player);
    AppContent::Instance()->SetThisCoverImage(imgCover, player.customization);
    txtNickname.SetText(player.IsMyPlayer() ? GetString(Strings::MULTIPLE_USE_YOU) : player.nickname);
    if (const auto match = AppVersus::Instance()->GetVersusMatchData())
        txtScore.SetText(QString::number(match->GetPlayerScore(player)));
}

QML_CLASS(VersusGameEndPlayerLayoutNew)
#include "moc_VersusGameEndPlayerLayoutNew.cpp"
