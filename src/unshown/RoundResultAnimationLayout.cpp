#include "unshown/RoundResultAnimationLayout.h"
#include "app/AppVersus.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double OUTSIDE = 1500;
}

RoundResultAnimationLayout* RoundResultAnimationLayout::Create(const View& parent)
{
    return FromTemplate<RoundResultAnimationLayout>("Prefabs/Items/RoundResultAnimationLayout", parent);
}

void RoundResultAnimationLayout::Show(const QList<int>& score)
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    const auto roundScore = [&match](const VersusBoardPlayer* player) { return player ? player->round_scores.value(match->current_round - 1) : 0; };
    const int mine = roundScore(match->GetMyBoardPlayer()), others = roundScore(match->GetOppBoardPlayer());
    const QString myTotal = QString::number(score.value(int(match->GetMyPlayerSide())));
    const QString othersTotal = QString::number(score.value(int(match->GetOppPlayerSide())));
    if (mine > others) {
        txtDesc.SetText(GetString(Strings::VERSUS_PANEL_ROUND_RESULT_WIN));
        txtScore.SetColoredText(Extension::Colorize(myTotal, QString("9DFF2A")) + " - " + othersTotal);
    } else if (mine < others) {
        txtDesc.SetText(GetString(Strings::VERSUS_PANEL_ROUND_RESULT_LOSE));
        txtScore.SetColoredText(myTotal + " - " + Extension::Colorize(othersTotal, QString("E94573")));
    } else {
        txtDesc.SetText(GetString(Strings::VERSUS_PANEL_ROUND_RESULT_DRAW));
        txtScore.SetText(QString("%1 - %2").arg(mine).arg(others));
    }

    rtContent.SetLocalPositionX(OUTSIDE);
    Tween::Alpha(cgOverlay, 0.5, 1).Ease(QEasingCurve::OutQuart);
    Tween::MoveX(rtContent, 0, 1).Ease(QEasingCurve::OutQuart).OnComplete([this] {
        Tween::Alpha(cgOverlay, 0, 1).After(1.5).Ease(QEasingCurve::InQuart);
        Tween::MoveX(rtContent, -OUTSIDE, 1).After(1.5).Ease(QEasingCurve::InQuart).OnComplete([] { SendEvent(ROUND_RESULT_ANIMATION_COMPLETED_EVENT); });
    });
}

QML_CLASS(RoundResultAnimationLayout)
#include "moc_RoundResultAnimationLayout.cpp"
