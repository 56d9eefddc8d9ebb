#include "progress/BaseTrophyRoadItem.h"
#include "app/App.h"
#include "core/Constants.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "profile/ProfilePanelNew.h"
#include "progress/AvatarDetailPopup.h"
#include "progress/BoosterInfoSinglePopup.h"
#include "progress/ITrophyRoadItemEvent.h"
#include "progress/TrophyRoadLook.h"
#include "ui/Burst.h"

namespace {
constexpr double HEIGHT = 380, ACTIVE_HEIGHT = 450;
constexpr double GLOW_DELAY = 0.2, GLOW_FADE = 0.4, GLOW_STAY = 0.2;

int GetTrophyOf(int id)
{
    for (const TrophyRoadItemData& step : App::Instance()->GetTrophyRoadData().trophy_road) {
        if (step.id == id)
            return step.trophy;
    }
    return 0;
}
}

double BaseTrophyRoadItem::GetHeightOf(const TrophyRoadItemData& step)
{
    return step.Active() ? ACTIVE_HEIGHT : HEIGHT;
}

void BaseTrophyRoadItem::SetListeners()
{
    BaseLayout::SetListeners();
    btnClaim.OnClick([this] { OnClaimClicked(); });
    WhenClicked(btnInfo, [this] { CreatePopup<AvatarDetailPopup>(true)->SetData(App::Instance()->GetAvatarData(mData.item_id))->Show(); });
}

void BaseTrophyRoadItem::SetBaseItemData(const TrophyRoadItemData& data)
{
    mData = data;
    UpdateUI();
}

void BaseTrophyRoadItem::UpdateUI()
{
    const User& me = App::Instance()->GetMyUser();
    const bool isActive = mData.Active(), isClaimed = mData.Claimed(), isEnd = mData.content_type == VXContentType::NONE;
    View(this).SetHeight(GetHeightOf(mData));
    txtTrophy.SetText(QString::number(mData.trophy));
    txtTrophy.Parent().SetActive(!isEnd);
    imgBackground.SetColor(TrophyRoadLook::GetLaneColor(mData.category));
    imgContentBg.SetColor(isActive ? Constants::BASE_YELLOW_COLOR : TrophyRoadLook::GetBoxColor(mData.category));
    txtClaim.SetActive(isActive);
    imgClaimed.SetActive(isClaimed);
    imgLock.SetActive(!isClaimed && !isActive);
    btnInfo.SetActive(mData.item_type == ItemType::AVATAR && (isActive || isClaimed));

    const int from = GetTrophyOf(mData.id - 1);
    const auto fill = [&](int trophies) {
        if (isEnd || trophies <= from)
            return 0.0;
        return trophies >= mData.trophy ? 1.0 : double(trophies - from) / (mData.trophy - from);
    };
    rtBar.SetValue(fill(me.trophyCount));
    rtBestTrophyBar.SetValue(fill(me.bestTrophyCount));

    Tween::CancelAll(imgHighlighter.Item());
    imgHighlighter.SetAlpha(0);
    if (isActive)
        AnimateGlow();
}

void BaseTrophyRoadItem::AnimateGlow()
{
    Tween::Alpha(imgHighlighter, 1, GLOW_FADE).After(GLOW_DELAY);
    Tween::Alpha(imgHighlighter, 0, GLOW_FADE).After(GLOW_DELAY + GLOW_FADE + GLOW_STAY);
}

// ---- A press on the reward

void BaseTrophyRoadItem::OnClaimClicked()
{
    if (mData.Active()) {
        if (mListener && mListener->OnTrophyRoadItemClaimClicked(mData.id, mData.item_type))
            Burst::Play(GetSafeArea(), imgContentBg.WorldPosition());
    } else if (mData.item_type == ItemType::PROFILE_UPLOAD) {
        ProfilePanelNew::OpenPictureUpload();
    } else if (mData.Claimed()) {
        OpenReward();
    }
}

// Opens the page where the player can use the reward. Currencies have none.
void BaseTrophyRoadItem::OpenReward()
{
    if (mData.content_type == VXContentType::GEM || mData.content_type == VXContentType::COIN || mData.content_type == VXContentType::TICKET)
        return;
    const auto openProfile = [](ProfilePanelNew::Page page) { ProfilePanelNew::Open(App::Instance()->GetMyUser(), page); };
    switch (mData.item_type) {
    case ItemType::BOOSTER: return CreatePopup<BoosterInfoSinglePopup>(true)->SetData(mData.item_id)->Show();
    case ItemType::AVATAR: return openProfile(ProfilePanelNew::AVATARS);
    case ItemType::COVER_IMAGE: return openProfile(ProfilePanelNew::COVERS);
    case ItemType::EMOTE_PACK: return openProfile(ProfilePanelNew::EMOTES);
    case ItemType::REACTION: return openProfile(ProfilePanelNew::REACTIONS);
    default: return openProfile(ProfilePanelNew::PROFILE);
    }
}

QML_CLASS(BaseTrophyRoadItem)
#include "moc_BaseTrophyRoadItem.cpp"
