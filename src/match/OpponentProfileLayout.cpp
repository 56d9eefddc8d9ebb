#include "match/OpponentProfileLayout.h"
#include "app/App.h"
#include "app/SampleData.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/Player.h"
#include "ui/AvatarView.h"
#include <QRandomGenerator>
#include <cmath>

namespace {
constexpr double ONE_TURN = 0.7, COVER_TIME = 1, SEARCH_RADIUS = 10;
constexpr int MADE_UP_AVATARS = 5, TROPHY_SPREAD = 100;

int Random(int from, int below)
{
    return QRandomGenerator::global()->bounded(from, below);
}
}

// ---- Searching

void OpponentProfileLayout::StartSearchAnimation()
{
    StopAnimations();
    mIsFound = false;
    mFound.SetActive(false);
    mSearchIcon.SetActive(true);
    imgCover.SetActive(false);          // it still shows the last match's rival
    DrawLots(0);
    RunReel();
    mSearch = Tween::Value(this, 180, -180, 60).Loop().OnUpdate([this](double angle) { imgSearch.SetLocalPosition(SEARCH_RADIUS * QPointF(std::cos(angle), std::sin(angle))); });
}

void OpponentProfileLayout::StopAnimations()
{
    Tween::Cancel(mReel);
    Tween::Cancel(mSearch);
    Tween::CancelAll(coverHolder.Item());
}

void OpponentProfileLayout::RunReel()
{
    DrawLots(1);
    txtTrophy.SetText(QString::number(qMax(0, AppPlayer::Instance()->GetMyUser().trophyCount + Random(-TROPHY_SPREAD, TROPHY_SPREAD))));
    PlaceReel(0);
    mReel = Tween::Value(this, 0, 1, ONE_TURN).OnUpdate([this](double turn) { PlaceReel(turn); }).OnComplete([this] {
        txtOpponentNames.swapItemsAt(0, 1);
        imgAvatars.swapItemsAt(0, 1);
        RunReel();
    });
}

void OpponentProfileLayout::DrawLots(int i)
{
    txtOpponentNames[i].SetText(SampleData::GetDummyName());
    imgAvatars[i]->SetData(Random(1, MADE_UP_AVATARS + 1));
}

void OpponentProfileLayout::PlaceReel(double turn)
{
    for (int i = 0; i < 2; ++i) {
        txtOpponentNames[i].SetLocalPositionY((i - turn) * txtOpponentNames[i].Parent().GetHeight());
        imgAvatars[i].SetLocalPositionY((i - turn) * imgAvatars[i].Parent().GetHeight());
    }
}

// ---- Found

void OpponentProfileLayout::SetPlayer(const Player& player)
{
    StopAnimations();
    mIsFound = true;
    mSearchIcon.SetActive(false);
    mFound.SetActive(true);
    imgCheck.SetActive(!player.IsMyPlayer());
    View(this).SetProperty("isMine", player.IsMyPlayer());
    avtProfile->SetData(player);
    txtNickname.SetText(Extension::ToVXUpper(player.nickname));
    txtTrophy.SetText(QString::number(player.trophy));
    AppContent::Instance()->SetThisCoverImage(imgCover, player.customization);
    if (const CoverImageData* cover = AppConfig::Instance()->GetCoverData(player.customization.cover_image))
        imgNicknameBg.SetColorHex(cover->color_code);
    coverHolder.SetLocalPositionX(-50 - coverHolder.GetWidth());
    Tween::MoveX(coverHolder, 0, COVER_TIME).Ease(QEasingCurve::OutBack);
}

QML_CLASS(OpponentProfileLayout)
#include "moc_OpponentProfileLayout.cpp"
