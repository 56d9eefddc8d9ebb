#include "versus/VersusSceneController.h"
#include "app/App.h"
#include "content/QuestionTextureManager.h"
#include "economy/HeaderAnimPanel.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "profile/ProfilePanelNew.h"
#include "protocol/ProfileMessages.h"
#include "shop/ShopPopup.h"
#include "social/chat/MessagesPageController.h"
#include "social/chat/PrivateChatPanel.h"
#include "versus/VersusPanel.h"
#include "versus/matchup/VersusGameEndPanel.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/question/VersusQuestionPanel.h"

namespace {
constexpr double FOR_PICTURE = 1;               // seconds that a question waits for its picture; a later picture is still shown

// Whether the message ends the question that still waits for its picture: answered on another device, or its time is over.
bool EndsQuestion(WebSocketDataType dataType)
{
    using enum WebSocketDataType;
    return dataType == VERSUS_ANSWER_NEXT_QUESTION_RESPONSE || dataType == VERSUS_ANSWER_NEXT_STATE_RESPONSE || dataType == VERSUS_ANSWER_QUESTION_EXPIRED_RESPONSE;
}
}

void VersusSceneController::OnStart()
{
    BaseSceneController::OnStart();
    Device::SetKeepAwake(true);
    mVersusQuestionPanel->SetCancelable<BaseLayout>(false, true, true);
    mVersusQuestionPanel.SetCanvasVisibility(false);
    mVersusPanel->SetCancelable<BaseLayout>(false, true, true);
    mVersusPanel->Show(0);
    CheckVersusMatchData();
    VersusGameEndPanel::Open(false);
}

void VersusSceneController::OnDestroyed()
{
    BaseSceneController::OnDestroyed();
    Device::SetKeepAwake(false);
}

void VersusSceneController::OnBackPressed()
{
    mVersusPanel->GoHome();
}

void VersusSceneController::CheckVersusMatchData()
{
    const auto match = App::Instance()->GetVersusMatchData();
    if (!match)
        return;
    mMatchId = match->id;
    Tween::Delay(this, 0.5, [] {
        if (VersusOpponentSearchPanel* intro = VersusOpponentSearchPanel::sInstance)
            intro->Hide(true);
    });
}

// ---- Messages and events

void VersusSceneController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseSceneController::OnEventReceive(e, datas);
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] { OnVersusMatchDataChanged(); });
    AppEvents::CHAT_SESSION_MESSAGES_RESPONSE_EVENT.On(e, datas, PrivateChatPanel::OnMessagesArrived);
    MessagesPageController::GET_EXIST_CHAT_SESSION_MESSAGES_EVENT.On(e, datas, PrivateChatPanel::Open);
    if (VersusGameEndPanel::sInstance || ShopPopup::sInstance)
        AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.On(e, datas, HeaderAnimPanel::HeaderAnim);
    else
        AppEvents::VIDEO_PROMO_VIDEO_REWARD_CLAIMED.On(e, datas, HeaderAnimPanel::HeaderAnim);
    AppEvents::ANSWER_MISSING_EVENT.On(e, datas, [] { App::Instance()->SendGetVersusMatchRequest(); });
    // The duel may have ended while the question panel closed.
    VersusQuestionPanel::QUESTION_PANEL_HIDED_EVENT.On(e, datas, [] { VersusGameEndPanel::Open(true); });
}

void VersusSceneController::OnVersusMatchDataChanged()
{
    const int id = App::Instance()->GetVersusMatchData()->id;
    if (id == mMatchId)
        return;
    Tween::Cancel(mQuestionDelay);
    if (mMatchId == 0)
        CheckVersusMatchData();
    mMatchId = id;
    if (VersusGameEndPanel::sInstance)
        VersusGameEndPanel::sInstance->Hide();      // the result of the previous duel
    VersusGameEndPanel::Open(false);
}

void VersusSceneController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseSceneController::OnWebSocketDataReceive(dataType, data);
    if (EndsQuestion(dataType))
        Tween::Cancel(mQuestionDelay);
    if (const auto next = As<VersusGetNextQuestionResponse>(data)) {
        HandleNewQuestion(next->question);
    } else if (const auto extraLife = As<VersusUseExtraLifeResponse>(data)) {
        HandleNewQuestion(extraLife->question);
    } else if (const auto end = As<VersusAnswerGameOverResponse>(data)) {
        HandleAnswerGameOverResponse(*end);
    } else if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE) {        // connected again: the duel may have moved on meanwhile
        App::Instance()->SendGetVersusMatchRequest();
        if (const auto match = App::Instance()->GetVersusMatchData())
            mWasRunning = !match->IsMatchFinished();
        AskAgain();
    } else if (dataType == WebSocketDataType::VERSUS_GET_MATCH_RESPONSE) {
        if (std::exchange(mWasRunning, false) && !VersusQuestionPanel::IsOpen())
            VersusGameEndPanel::Open(true);
    } else if (const auto profile = As<GetProfileResponse>(data); profile && !App::Instance()->IsResumeProfileResponse()) {
        ProfilePanelNew::Open(profile->GetUser());
    }
}

// ---- Questions

void VersusSceneController::HandleNewQuestion(VersusQuestion question)
{
    const auto match = App::Instance()->GetVersusMatchData();
    if (!match)
        return;
    if (const VersusQuestion* last = question.players.isEmpty() ? match->GetMyLastAnsweredQuestion() : nullptr)
        question.players = last->players;
    Tween::Cancel(mQuestionDelay);
    if (question.type != QuestionType::IMAGE)
        return ShowQuestion(question);
    QuestionTextureManager::Instance()->DownloadQuestionTexture(question.img_url);
    mQuestionDelay = Tween::Delay(this, FOR_PICTURE, [this, question] { ShowQuestion(question); });
}

// After a reconnect only the server knows whether the question that waits for its picture is still due. An open question panel asks
// by itself.
void VersusSceneController::AskAgain()
{
    if (!Tween::IsTweening(mQuestionDelay))
        return;
    Tween::Cancel(mQuestionDelay);
    if (VersusQuestionPanel::IsOpen())
        return;
    VersusGetNextQuestionRequest request;
    request.id = mMatchId;
    SendWebSocketData(request);
}

void VersusSceneController::ShowQuestion(const VersusQuestion& question)
{
    const auto match = App::Instance()->GetVersusMatchData();
    if (!match || !match->IsMyTurn() || match->IsMatchFinished())
        return;                                 // the turn has ended while the question waited for its picture
    mVersusQuestionPanel.SetAsLastSibling();
    mVersusQuestionPanel->SetData(question);
    mVersusQuestionPanel->Show();
}

// ---- The end

// The player's own last answer is shown first; the question panel opens the result after that.
void VersusSceneController::HandleAnswerGameOverResponse(const VersusAnswerGameOverResponse& reply)
{
    const auto match = App::Instance()->GetVersusMatchData();
    if (!match || reply.match_id != match->id)
        return;
    const bool isMyAnswer = reply.answer && reply.summary.end_type == VersusGameEndType::NORMAL && match->IsMyTurn();
    if (!isMyAnswer || !VersusQuestionPanel::IsOpen())
        VersusGameEndPanel::Open(true);
}

QML_CLASS(VersusSceneController)
#include "moc_VersusSceneController.cpp"
