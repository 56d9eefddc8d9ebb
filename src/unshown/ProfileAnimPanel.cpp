#include "unshown/ProfileAnimPanel.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "mainscene/MainPageProfile.h"
#include "unshown/TrophyRoadContentItem.h"
#include <QLineF>

namespace {
constexpr double PROFILE_WAY = -490, BOOSTERS_WAY = -1875, SLIDE_TIME = 0.1;
constexpr double BACK_ALPHA = 0.7, FADE_TIME = 0.4;
constexpr double REST_TIME = 0.75, SPEED = 600, SHRINK_TIME = 0.5;
}

ProfileAnimPanel* ProfileAnimPanel::Create(const View& parent)
{
    return FromTemplate<ProfileAnimPanel>("Prefabs/Panels/ProfileAnimPanel", parent);
}

void ProfileAnimPanel::ProfileAnim(const User& user, const TrophyRoadItemData& item)
{
    static QPointer<ProfileAnimPanel> sPanel;           // destroyed with its scene
    if (!sPanel || sPanel->IsDestroyed())
        sPanel = Create(GetSafeArea());
    View(sPanel).SetAsLastSibling();
    sPanel->SetData(user, item);
    sPanel->Show();
}

void ProfileAnimPanel::OnAwake()
{
    BaseLayout::OnAwake();
    View(this).SetBlockRaycast(false);
    ResetUI();
}

void ProfileAnimPanel::SetData(const User& user, const TrophyRoadItemData& item)
{
    mIsBooster = item.item_type == ItemType::BOOSTER;
    profileContainer->SetData(user);
    mContentItem->SetData(item, true);
}

void ProfileAnimPanel::ResetUI()
{
    for (const QQuickItem* moving : {static_cast<QQuickItem*>(this), profileContainer.Item(), dailyBoostersLayout.Item(), imgOverlay.Item(), trophyContent.Item()})
        Tween::CancelAll(moving);
    profileContainer.SetLocalPositionY(0);
    dailyBoostersLayout.SetLocalPositionY(0);
    imgOverlay.SetAlpha(0);
    trophyContent.SetActive(false);
}

void ProfileAnimPanel::Show(double time)
{
    ResetUI();
    View(this).SetActive(true);
    profileContainer.SetActive(!mIsBooster);
    dailyBoostersLayout.SetActive(mIsBooster);
    Tween::MoveY(profileContainer, PROFILE_WAY, SLIDE_TIME).Ease(QEasingCurve::OutBack);
    Tween::MoveY(dailyBoostersLayout, BOOSTERS_WAY, SLIDE_TIME).Ease(QEasingCurve::OutBack);
    Tween::Alpha(imgOverlay, BACK_ALPHA, time).OnComplete([this] { PlayTrophyItemAnim(); });
}

void ProfileAnimPanel::PlayTrophyItemAnim()
{
    trophyContent.SetLocalPosition({});
    trophyContent.SetScale(1);
    trophyContent.SetActive(true);
    Tween::Delay(this, REST_TIME, [this] { AnimateTrophyContent(); });
}

void ProfileAnimPanel::AnimateTrophyContent()
{
    PlaySound(Audio::POPUP_OPEN);
    const QPointF target = (mIsBooster ? dailyBoostersLayout : View(profileContainer->profilePictureContainer)).WorldPosition();
    const double moveTime = QLineF(trophyContent.WorldPosition(), target).length() / SPEED;
    Tween::MoveWorld(trophyContent, target, moveTime).Ease(QEasingCurve::InOutQuint);
    Tween::Scale(trophyContent, 0, SHRINK_TIME).After(moveTime / 2).OnComplete([this] { Hide(); });
}

void ProfileAnimPanel::Hide(bool)
{
    profileContainer.SetLocalPositionY(0);
    Tween::Alpha(imgOverlay, 0, FADE_TIME).OnComplete([this] { View(this).SetActive(false); });
}

QML_CLASS(ProfileAnimPanel)
#include "moc_ProfileAnimPanel.cpp"
