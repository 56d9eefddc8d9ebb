#include "versus/matchup/OpponentProfileVersusLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/Player.h"
#include "ui/AvatarView.h"

namespace {
constexpr double COVER_AFTER = 1, COVER_TIME = 0.5;
}

void OpponentProfileVersusLayout::OnAwake()
{
    BaseLayout::OnAwake();
    mFound.SetActive(false);
}

void OpponentProfileVersusLayout::StartSearchAnimation()
{
    emptyBG.SetScale(1);
    Tween::Scale(emptyBG, 1.1, 1).PingPong();
}

void OpponentProfileVersusLayout::SetPlayer(const Player& player)
{
    Tween::CancelAll(emptyBG.Item());
    emptyCG.SetActive(false);
    mFound.SetActive(true);
    avtProfile->SetData(player);
    txtNickname.SetText(player.nickname);
    AppContent::Instance()->SetThisCoverImage(imgCover, player.customization);
    Tween::CancelAll(coverHolder.Item());
    coverHolder.SetLocalPositionX(-coverHolder.GetWidth());
    Tween::MoveX(coverHolder, 0, COVER_TIME).After(COVER_AFTER).Ease(QEasingCurve::OutBack);
}

QML_CLASS(OpponentProfileVersusLayout)
#include "moc_OpponentProfileVersusLayout.cpp"
