#include "match/GameEndPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "app/UnseenGain.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "engagement/ReminderManager.h"
#include "engagement/TutorialPanel.h"
#include "engine/Palette.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/EconomyMessages.h"
#include "protocol/MatchData.h"
#include "ui/AvatarView.h"

namespace {
constexpr double ROLL_TIME = 2, BETWEEN_COINS = 0.1, PULSE = 0.2;
constexpr double FAST = 600, SLOW = 60, SLOW_PART = 10;         // points a second; the last SLOW_PART points count up slowly
constexpr double OFFERED_FOR = 120;
constexpr double HEADER_ANIMATION = 4;                          // seconds in which claimed gains fly into the header
constexpr int POINTS_OF_A_QUESTION = 100;

// A smooth way through all points.
QPointF OnPath(const QList<QPointF>& points, double part)
{
    const double place = qBound(0.0, part, 1.0) * double(points.size() - 1);
    const int i = qMin(int(place), int(points.size()) - 2);
    const double t = place - i;
    const QPointF before = points[qMax(0, i - 1)], from = points[i], to = points[i + 1], after = points[qMin(i + 2, int(points.size()) - 1)];
    return 0.5 * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t + (3 * from - before - 3 * to + after) * t * t * t);
}

QString ToText(int amount)
{
    return "+ " + LocalizationManager::GetCultureInfo().toString(amount);
}
}

GameEndPopup* GameEndPopup::SetData(const MyGameEndData& result, IGameEndPopupHandler* handler)
{
    mGameEndPopupHandler = handler;
    mHandlerGuard = dynamic_cast<QObject*>(handler);
    score = result.myPlayer.score;
    deltaTrophy = result.deltaTrophyData.delta_trophy;
    deltaCoin = result.deltaTrophyData.delta_coin;
    txtTitle.SetText(GetString(Strings::GAME_END_CONGRATULATIONS));
    txtRankTitle.SetText(GetString(Strings::GAME_END_RANK, QString::number(result.rank)));
    txtRank.SetText(QString::number(result.rank));
    imgCrown.SetActive(result.rank == 1);
    rankBadge.SetActive(result.rank != 1);
    if (result.rank > 1 && result.rank <= Palette::PODIUM.size())
        rankBadge.SetColor(Palette::PODIUM[result.rank - 1]);
    avatar->SetData(result.myPlayer);
    txtScore.SetText(QString::number(score));
    txtAnimScore.SetText(QString::number(score));
    txtTrophy.SetText(ToText(deltaTrophy));
    txtCoin.SetText(ToText(deltaCoin));

    const auto& match = AppMatches::Instance()->GetMatchData();
    const int most = POINTS_OF_A_QUESTION * qMax(1, match ? match->totalQuestions : 0);
    scoreSlider.SetProperty("to", most);
    const int steps = int(coinTexts.size());
    for (int i = 0; i < steps; ++i) {
        coinTexts[i].SetText(QString::number(AppConfig::Instance()->GetParams().max_point_bonus_coin * (i + 1) / steps));
        const bool isReached = score * steps >= most * (i + 1);
        coinObjects[i].SetProperty("isReached", isReached);
        coinTexts[i].SetProperty("isReached", isReached);
    }
    return this;
}

void GameEndPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnClaimRewards, [this] { ClaimRewards(); });
    btnRewardMultiplier.OnClick([this] { WatchVideo(); });
}

void GameEndPopup::OnStart()
{
    Popup::OnStart();
    Tween::Rotate(imgRays, -360, 40).Loop();
    RollCoins();
}

// ---- The bar

// The coin with the longest way starts first.
void GameEndPopup::RollCoins()
{
    const int entry = int(coinPath.size() - coinObjects.size());
    const auto rolling = std::make_shared<qsizetype>(coinObjects.size());
    for (int i = 0; i < coinObjects.size(); ++i) {
        const Image coin = coinObjects[i];
        QList<QPointF> way;
        for (int point = 0; point <= i + entry; ++point)
            way.append(coinPath[point].PositionIn(coin.Parent()));
        coin.SetLocalPosition(way.first());
        Tween::Value(coin.Item(), 0, 1, ROLL_TIME).After(double(coinObjects.size() - 1 - i) * BETWEEN_COINS).Ease(QEasingCurve::OutBounce)
            .OnUpdate([coin, way](double part) {
                const QPointF ahead = OnPath(way, part + 0.01) - OnPath(way, part - 0.01);
                coin.SetLocalPosition(OnPath(way, part));
                coin.SetRotation(-qRadiansToDegrees(std::atan2(ahead.y(), ahead.x())));
            })
            .OnComplete([this, coin, rolling] {
                Tween::Scale(coin, 1.1, PULSE).PingPong(2).OnComplete([this, rolling] {
                    if (--*rolling == 0)
                        FillBar();
                });
            });
    }
}

void GameEndPopup::FillBar()
{
    txtAnimScore.SetActive(true);
    Tween::Scale(txtAnimScore, 1.5, 0.4).Ease(QEasingCurve::InQuad).OnComplete([this] {
        Tween::Scale(txtAnimScore, 0, 0.4);
        Tween::MoveWorld(txtAnimScore, scoreSlider.WorldPosition(), 0.4).OnComplete([this] {
            const double slow = qMin(SLOW_PART, double(score)), fast = score - slow;
            const auto bar = scoreSlider.Item();        // the bar owns the tweens: a popup that has tweens ignores the back key
            Tween::Value(bar, 0, fast, fast / FAST).OnUpdate([this](double value) { scoreSlider.SetValue(value); });
            Tween::Value(bar, fast, score, slow / SLOW).After(fast / FAST).OnUpdate([this](double value) { scoreSlider.SetValue(value); })
                .OnComplete([this] { PointAtClaim(); });
        });
    });
}

// ---- A player's first matches

void GameEndPopup::ShowYouAreReadyTutorial()
{
    mIsBeginner = true;
    ShowRewardMultiplier(false);
}

// Called when all points have been counted. What the player has won stays lit.
void GameEndPopup::PointAtClaim()
{
    if (!mIsBeginner || isClaimingRewardAnimation)
        return;
    const QRectF won = coinRewardContainer.Parent().WorldRect() | btnClaimRewards.WorldRect();
    TutorialData data;
    data.tutorialState = TutorialState::GAME_END;
    data.message = GetString(Strings::TUTORIAL_PANEL_GAME_END);
    data.Light(btnClaimRewards);
    data.MaskPosition = {{btnClaimRewards.WorldPosition().x(), won.center().y()}};
    data.ObjectSize = {{data.ObjectSize.first().width(), won.height() + 16}};
    data.PointAt(btnClaimRewards, TutorialHandAnimation::TAP);
    mTutorialPanel = TutorialPanel::Create(View(this))->SetData(data);
    AppSettings::Instance()->SetFreeTutorialState(TutorialState::GAME_END);
}

// ---- More coins for a video

void GameEndPopup::ShowRewardMultiplier(bool show)
{
    const bool isOffered = show && AdManager::Instance()->IsVideoReady();
    View(this).SetProperty("isMultiplierOffered", isOffered);
    if (!isOffered)
        return;
    txtRewardMultiplier.SetText("x " + QString::number(AppConfig::Instance()->GetParams().reward_multiplier_value));
    Tween::Delay(this, OFFERED_FOR, [this] { ShowRewardMultiplier(false); });
}

// The coins of a watched video are claimed even if this popup has closed meanwhile.
void GameEndPopup::WatchVideo()
{
    AnalyticsManager::Instance()->LogEvent("gameEndPopup_rewardMultiplier_button_clicked");
    AdManager::Instance()->ShowVideo("game_end_multiply_reward", [popup = QPointer(this)](AdResult result) {
        if (result != AdResult::WATCHED)
            return;
        if (popup)
            popup->btnRewardMultiplier.SetInteractable(false);
        App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_MULTIPLIED_REWARD_REQUEST);
    });
}

void GameEndPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<ClaimMultipliedRewardResponse>(data); reply && !isClaimingRewardAnimation)
        OnMultiplied(reply->amount);
}

void GameEndPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::CLAIM_MULTIPLIED_REWARD_RESPONSE)
        return;
    ShowRewardMultiplier(false);
    Tween::Delay(this, 0.5, [this] { ClaimRewards(); });
}

void GameEndPopup::OnMultiplied(int amount)
{
    mUnseenCoins = std::make_shared<UnseenGain>(DeltaCurrencyData{.deltaCoin = amount});
    const int before = std::exchange(deltaCoin, deltaCoin + amount);
    btnRewardMultiplier.SetActive(false);
    btnClaimRewards.SetActive(false);
    const QColor color = txtCoin.Color();
    Tween::Scale(coinRewardContainer, 1.5, 0.5);
    Tween::Color(txtCoin, Constants::BASE_GREEN_COLOR, 0.5);
    Tween::Value(this, before, deltaCoin, 1.5).OnUpdate([this](double coins) { txtCoin.SetText(ToText(int(coins))); }).OnComplete([this, color] {
        Tween::Scale(coinRewardContainer, 1, 0.5);
        Tween::Color(txtCoin, color, 0.5).OnComplete([this] { ClaimRewards(); });
    });
}

// ---- The end

void GameEndPopup::ClaimRewards()
{
    if (std::exchange(isClaimingRewardAnimation, true))
        return;
    SendEvent(AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT, {.deltaTrophy = deltaTrophy, .deltaCoin = deltaCoin});
    Hide();
}

void GameEndPopup::OnHide()
{
    Popup::OnHide();
    ReminderManager::Instance()->OnReminderClosed(isClaimingRewardAnimation ? HEADER_ANIMATION + 0.5 : 0);
    if (mHandlerGuard)
        Tween::Delay(mHandlerGuard, isClaimingRewardAnimation ? HEADER_ANIMATION : 0.5, [handler = mGameEndPopupHandler] { handler->OnGameEndPopupClosed(); });
    isClaimingRewardAnimation = true;               // closing: a late tap or answer must not start a claim
    if (mTutorialPanel)
        mTutorialPanel->Hide();
    for (const View& coin : coinObjects)
        Tween::Scale(coin, 0, 0.2);
    for (const View& piece : confettiObject.Children())
        Tween::Scale(piece, 0, 0.2);
}

QML_CLASS(GameEndPopup)
#include "moc_GameEndPopup.cpp"
