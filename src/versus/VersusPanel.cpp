#include "versus/VersusPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engagement/TutorialPanel.h"
#include "engagement/TutorialPopup.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "mainscene/PageViewLayout.h"
#include "ui/IndicatorLayout.h"
#include "versus/VersusTransitionPopup.h"
#include "versus/attack/VersusUseBoostersPopup.h"
#include "versus/chat/ChatPanel.h"
#include "versus/list/VersusListPopup.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/question/VersusQuestionPanel.h"

namespace {
constexpr double BEFORE_ATTACK = 0.5, BEFORE_HINT = 0.5, BEFORE_POPUP = 0.1;

std::shared_ptr<VersusMatchData> Match()
{
    return AppVersus::Instance()->GetVersusMatchData();
}

bool IsMyMove(const VersusMatchData& match, VersusRoundState state)
{
    return match.IsMyTurn() && match.vs_state == state;
}

// The result of the last finished round, not of current_round: who plays first attacks when the next round has already begun.
VersusTransitionPopupType RoundResult(const VersusMatchData& match)
{
    const bool isWon = match.GetWinnerSideByRound(match.GetLastFinishedRoundIndex()) == match.GetMyPlayerSide();
    return isWon ? VersusTransitionPopupType::ROUND_WON : VersusTransitionPopupType::ROUND_LOSE;
}

bool IsFirst(PreferenceKey key)
{
    if (PreferenceHelper::GetInt(key, 0))
        return false;
    PreferenceHelper::SetInt(key, 1);
    return true;
}

// Whether a question, the chat, a dialog or the card between two turns lies over the button. A hint then waits for its next occasion.
bool IsCovered(const Button& button)
{
    return !Input::IsTouchable(button, button.WorldPosition());
}
}

void VersusPanel::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnBack, [this] { GoHome(); });
    WhenClicked(btnChat, [] {
        AnalyticsManager::Instance()->LogEvent("versus_panel_chat_button_click");
        ChatPanel::Open();
    });
    WhenClicked(btnPlay, [this] {
        animBtnStartHandTutorial.SetActive(false);
        AnalyticsManager::Instance()->LogEvent("versus_panel_play_button_click");
        GoOn();
    });
    WhenClicked(btnMoreGames, [this] {
        animBtnMoreGamesHandTutorial.SetActive(false);
        AnalyticsManager::Instance()->LogEvent("versus_panel_more_games_button_click");
        OpenMoreGames();
    });
}

void VersusPanel::OnStart()
{
    BaseController::OnStart();
    mVersusTransitionPopup.SetActive(false);
    mMainHeaderLayout->ShowMine();
    OnVersusMatchDataChanged();
    Tween::Delay(this, 0.1, [this] { CheckForPlayButtonTutorial(); });
    CheckAndGetQuestion(!VersusOpponentSearchPanel::sInstance.isNull());
}

void VersusPanel::GoHome()
{
    PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::VERSUS;
    StartScene(Scenes::MAIN, true);
}

// ---- What the duel allows now

void VersusPanel::OnVersusMatchDataChanged()
{
    const auto match = Match();
    if (!match)
        return;
    const bool isOther = std::exchange(mMatchId, match->id) != match->id;
    if (isOther)
        mIsAsking = false;
    const bool isTurnOver = !match->IsMyTurn() && !match->IsMatchFinished();
    const bool isCardTrue = mActiveTransitionPopupType == VersusTransitionPopupType::TURN_CHANGE ? isTurnOver
        : IsMyMove(*match, VersusRoundState::ATTACK) && mActiveTransitionPopupType == RoundResult(*match);
    if (isOther || !isCardTrue)
        CloseTransition();
    RefreshLayout();
    Tween::Delay(this, BEFORE_POPUP, [this] { CheckAndShowTutorialPopup(); });
}

void VersusPanel::RefreshLayout()
{
    const auto match = Match();
    btnChat.SetInteractable(match->opponent.has_value());
    const bool canPlay = IsMyMove(*match, VersusRoundState::QUESTION) || IsMyMove(*match, VersusRoundState::EXTRA_LIFE);
    btnPlay.SetActive(canPlay && !mIsAsking);
    btnMoreGames.SetActive(!match->IsMyTurn() || match->IsMatchFinished());
    RefreshUnread();
    Tween::Cancel(mAttackDelay);
    if (IsMyMove(*match, VersusRoundState::ATTACK) && !VersusQuestionPanel::IsOpen())
        mAttackDelay = Tween::Delay(this, BEFORE_ATTACK, [this] {
            if (const auto match = Match(); match && IsMyMove(*match, VersusRoundState::ATTACK) && !VersusQuestionPanel::IsOpen())
                ShowRoundResult();
        });
}

void VersusPanel::RefreshUnread()
{
    const VersusListItemData* row = AppVersus::Instance()->GetVersusListItem(mMatchId);
    const int unread = row ? row->unseen_msg : 0;
    unreadBadge.SetActive(unread > 0);
    txtUnread.SetText(QString::number(unread));
}

// The duel goes on by itself when the player comes to it, unless he has chosen it from a list or still learns what to press.
void VersusPanel::CheckAndGetQuestion(bool isOpponentSearchPanelActive)
{
    const bool isFromList = std::exchange(AppVersus::Instance()->isVersusListItemClicked, false);
    const bool isLearning = IsTutorialMatch() && btnPlay.IsActive();
    if (!isOpponentSearchPanelActive && !isFromList && !isLearning)
        GoOn();
}

void VersusPanel::GoOn()
{
    const auto match = Match();
    if (!match || mIsAsking)
        return;
    if (IsMyMove(*match, VersusRoundState::QUESTION)) {
        VersusGetNextQuestionRequest request;
        request.id = match->id;
        SendWebSocketData(request);
    } else if (IsMyMove(*match, VersusRoundState::EXTRA_LIFE)) {
        AppVersus::Instance()->SendUseExtraLifeRequest(match->id, false, ExtraLifeUseType::AD);
    } else {
        return;
    }
    mIsAsking = true;
    btnPlay.SetActive(false);
    Tween::Cancel(mAnswerTimer);
    mAnswerTimer = Tween::Delay(this, IndicatorLayout::PATIENCE, [this] {
        if (mIsAsking && !VersusQuestionPanel::IsOpen())
            App::Instance()->MakeUpForAnswer();
    });
}

// ---- Messages and events

void VersusPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] { OnVersusMatchDataChanged(); });
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.On(e, datas, [this] { RefreshUnread(); });
    VersusQuestionPanel::QUESTION_PANEL_HIDED_EVENT.On(e, datas, [this] { OnQuestionPanelHidden(); });
    VersusOpponentSearchPanel::OPPONENT_SEARCH_PANEL_CLOSED_EVENT.On(e, datas, [this] {
        CheckAndGetQuestion(false);
        Tween::Delay(this, BEFORE_POPUP, [this] { CheckAndShowTutorialPopup(); });
    });
}

void VersusPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    switch (dataType) {
    case WebSocketDataType::VERSUS_ANSWER_NEXT_TURN_RESPONSE:
    case WebSocketDataType::VERSUS_ANSWER_NEXT_STATE_RESPONSE:
    case WebSocketDataType::VERSUS_GET_MATCH_RESPONSE:
        mIsAsking = false;
        if (Match())
            RefreshLayout();
        if (dataType != WebSocketDataType::VERSUS_GET_MATCH_RESPONSE)
            Tween::Delay(this, BEFORE_HINT, [this] { CheckForPlayButtonHardTutorial(); });
        break;
    case WebSocketDataType::VERSUS_ANSWER_NEXT_ROUND_RESPONSE:
        if (const auto reply = As<VersusAnswerNextRoundResponse>(data); reply && reply->match_id == mMatchId)
            Tween::Delay(this, BEFORE_HINT, [this] { CheckForMoreGamesOrChatTutorial(); });
        break;
    default:
        break;
    }
}

// A refusal means that the duel stands elsewhere than this client believes: reads the match again.
void VersusPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    const bool isMine = dataType == WebSocketDataType::VERSUS_GET_NEXT_QUESTION_RESPONSE || dataType == WebSocketDataType::VERSUS_USE_EXTRA_LIFE_RESPONSE;
    const bool isAttack = dataType == WebSocketDataType::VERSUS_ATTACK_ERROR_RESPONSE;      // handled here: VersusUseBoostersPopup may be closed
    if (isAttack || (isMine && !VersusQuestionPanel::IsOpen() && std::exchange(mIsAsking, false)))
        AppVersus::Instance()->SendGetVersusMatchRequest();
}

// ---- From one turn to the next

void VersusPanel::OnQuestionPanelHidden()
{
    const auto match = Match();
    mIsAsking = false;
    if (!match)
        return;
    RefreshLayout();
    if (IsMyMove(*match, VersusRoundState::ATTACK)) {
        Tween::Cancel(mAttackDelay);
        ShowRoundResult();
    } else if (!match->IsMatchFinished() && !match->IsMyTurn()) {
        CreateTransitionPopup(VersusTransitionPopupType::TURN_CHANGE, [this] {
            if (!CheckForMoreGamesOrChatTutorial())
                OpenMoreGames();
        });
    }
}

void VersusPanel::ShowRoundResult()
{
    if (!mVersusUseBoostersPopup)
        CreateTransitionPopup(RoundResult(*Match()), [this] { OpenAttack(); });
}

void VersusPanel::OpenAttack()
{
    const auto match = Match();
    if (!mVersusUseBoostersPopup && match && IsMyMove(*match, VersusRoundState::ATTACK))
        mVersusUseBoostersPopup = BaseLayout::CreatePopup<VersusUseBoostersPopup>(false, View(this));
}

void VersusPanel::CreateTransitionPopup(VersusTransitionPopupType type, std::function<void()> onComplete)
{
    if (type == mActiveTransitionPopupType)
        return;
    mActiveTransitionPopupType = type;
    mVersusTransitionPopup.SetActive(true);
    mVersusTransitionPopup->SetData(type, [this, onComplete] {
        if (mActiveTransitionPopupType == VersusTransitionPopupType::NONE)
            return;
        CloseTransition();
        onComplete();
    });
}

void VersusPanel::CloseTransition()
{
    mActiveTransitionPopupType = VersusTransitionPopupType::NONE;
    mVersusTransitionPopup.SetActive(false);
}

// ---- Other duels

void VersusPanel::OpenMoreGames()
{
    if (!mVersusListPopup)
        mVersusListPopup = VersusListPopup::Create(View(this))->SetCancelable(true);
}

// ---- A player's first duels

bool VersusPanel::IsTutorialMatch() const
{
    return App::Instance()->GetMyUser().totalVersusMatch < 2;
}

// Explains how duels go, as soon as nothing covers the board.
void VersusPanel::CheckAndShowTutorialPopup()
{
    const auto match = Match();
    if (!match || match->IsMatchFinished() || IsCovered(btnBack) || !IsTutorialMatch() || TutorialPopup::IsShown(TutorialPopupType::ZindleMatch))
        return;
    CreatePopup<TutorialPopup>(true, View(this))->SetData({TutorialPopupType::ZindleMatch, TutorialPopupType::ZindleGameEnd});
}

void VersusPanel::CheckForPlayButtonTutorial()
{
    if (IsTutorialMatch() && btnPlay.IsActive() && IsFirst(PreferenceKey::VERSUS_PANEL_PLAY_BUTTON_SOFT_TUTORIAL_SHOWN))
        animBtnStartHandTutorial.SetActive(true);
}

// Called when the duel has moved on: it may be the player's turn now.
void VersusPanel::CheckForPlayButtonHardTutorial()
{
    const auto match = Match();
    if (!match || !IsMyMove(*match, VersusRoundState::QUESTION) || !btnPlay.IsActive() || IsCovered(btnPlay) || !IsTutorialMatch())
        return;
    if (IsFirst(PreferenceKey::VERSUS_PANEL_PLAY_BUTTON_TUTORIAL_SHOWN))
        ShowTutorial(TutorialState::VERSUS_PANEL_PLAY_BUTTON, Strings::TUTORIAL_VERSUS_PANEL_PLAY_BUTTON, btnPlay);
}

// Returns whether it shows a hint.
bool VersusPanel::CheckForMoreGamesOrChatTutorial()
{
    const auto match = Match();
    if (!match || match->IsMyTurn() || IsCovered(btnMoreGames))
        return false;
    if (IsTutorialMatch()) {
        if (!IsFirst(PreferenceKey::VERSUS_PANEL_MORE_GAMES_BUTTON_TUTORIAL_SHOWN))
            return false;
        ShowTutorial(TutorialState::VERSUS_PANEL_MORE_GAMES_BUTTON, Strings::TUTORIAL_VERSUS_PANEL_MORE_GAMES_BUTTON, btnMoreGames);
    } else if (IsFirst(PreferenceKey::VERSUS_PANEL_MORE_GAMES_BUTTON_SOFT_TUTORIAL_SHOWN)) {
        animBtnMoreGamesHandTutorial.SetActive(true);
    } else if (match->opponent && IsFirst(PreferenceKey::VERSUS_PANEL_CHAT_BUTTON_TUTORIAL_SHOWN)) {
        ShowTutorial(TutorialState::VERSUS_PANEL_CHAT_BUTTON, Strings::TUTORIAL_VERSUS_PANEL_CHAT_BUTTON, btnChat);
    } else {
        return false;
    }
    return true;
}

void VersusPanel::ShowTutorial(TutorialState state, Strings message, const Button& button)
{
    animBtnStartHandTutorial.SetActive(false);
    TutorialData data;
    data.tutorialState = state;
    data.message = GetString(message);
    data.Light(button);
    data.PointDownAt(button, TutorialHandAnimation::TAP);
    TutorialPanel::Create(View(this))->SetData(data);
}

QML_CLASS(VersusPanel)
#include "moc_VersusPanel.cpp"
