#include "match/GameEndMiniProfilePanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/MatchData.h"
#include "ui/AvatarView.h"

void GameEndMiniProfilePanel::SetListeners()
{
    BaseLayout::SetListeners();
    btnLayout.OnClick([this] {
        if (mListener)
            mListener->OnPlayerLayoutClicked(mUid);
    });
    btnSendDuel.OnClick([this] { SendDuel(); });
}

void GameEndMiniProfilePanel::SetData(const Player& player, const DeltaTrophyData& deltaTrophyData, int rank, bool isFriendly)
{
    mUid = player.uid;
    const bool isMine = player.IsMyPlayer();
    View(this).SetProperty("isMine", isMine);
    btnSendDuel.SetActive(!isMine && !AppFriends::Instance()->GetFriendsData().IsThisMyFriend(player.uid));
    lblDuelSent.SetActive(false);
    avatar->SetData(player);
    AppContent::Instance()->SetThisCoverImage(imgCover, player.customization);
    if (const CoverImageData* cover = AppConfig::Instance()->GetCoverData(player.customization.cover_image)) {
        imgCoverBack.SetColorHex(cover->second_color_code);
        avatar->SetRing(Extension::ToColor(cover->color_code));
    }
    txtNickname.SetText(Extension::ToVXUpper(player.nickname));
    txtScore.SetText(QString::number(player.score));
    txtRank.SetText(QString::number(rank));
    txtTrophy.SetText(QString::number(isFriendly ? deltaTrophyData.delta_friendly_bet : player.trophy));
    imgTrophy.SetSprite(isFriendly ? AppContent::GetFriendlyBetSprites().value(int(AppMatches::Instance()->GetFriendlyBetType())) : AppContent::GetCurrencySprites().value(2));
}

void GameEndMiniProfilePanel::SendDuel()
{
    AnalyticsManager::Instance()->LogEvent("game_end_vs_request_button_click");
    SetDuelSent(AppFriends::Instance()->Challenge(mUid));
}

void GameEndMiniProfilePanel::SetDuelSent(bool isSent)
{
    btnSendDuel.SetActive(!isSent);
    lblDuelSent.SetActive(isSent);
}

void GameEndMiniProfilePanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    if (e == AppEvents::CHALLENGES_ENDED_EVENT && lblDuelSent.IsActive())
        SetDuelSent(false);
}

QML_CLASS(GameEndMiniProfilePanel)
#include "moc_GameEndMiniProfilePanel.cpp"
