#include "match/BoosterChatPanel.h"
#include "app/AnalyticsManager.h"
#include "app/AppMatches.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "match/GameEndPanel.h"
#include "protocol/MatchMessages.h"
#include "protocol/WebSocketDataType.h"
#include "social/chat/ChatInputLayout.h"

void BoosterChatPanel::OnAwake()
{
    BaseController::OnAwake();
    CanvasVisibility(false);        // hidden, but it collects the messages from the match's start
}

void BoosterChatPanel::SetListeners()
{
    BaseController::SetListeners();
    mChatListAdapter.AddListener(this);
    mChatInput->OnSend([this](const QString& text) {
        AnalyticsManager::Instance()->LogEvent("game_booster_chat_send_message");
        SendMatchMessageRequest request;
        request.type = MessageType::TEXT;
        request.text = text;
        SendWebSocketData(request);
        if (isOnlyKeyboard)
            SendEvent(CHAT_PANEL_CLOSED_EVENT);
    });
    mChatInput->OnEmojiClicked([](int number) {
        SendMatchMessageRequest request;
        request.type = MessageType::EMOTE;
        request.msg_id = number;
        SendWebSocketData(request);
    });
    Button(mChatInput.Find("btnOpenCloseEmojiPanel")).SetOnClick([this] {
        if (isOnlyKeyboard)
            OnBackPressed();
        else
            mChatInput->ToggleEmojiPanel();
    });
    WhenClicked(btnCloseChat, [this] { OnBackPressed(); });
    Input::OnKeyboardHeightChanged(this, [this] {
        if (isOnlyKeyboard && !mIsChatDeactivated && Input::KeyboardHeight() < 1)
            SendEvent(CHAT_PANEL_CLOSED_EVENT);
    });
    // The keyboard and the emotes make the list shorter: its last line stays in view.
    connect(mChatListAdapter.List()->Area().Item(), &QQuickItem::heightChanged, this, [this] { mChatListAdapter.MoveToBottom(); });
}

void BoosterChatPanel::Show(double time)
{
    AnalyticsManager::Instance()->PanelOpen("boosterPanel_chat_open");
    BaseController::Show(time);
    btnCloseChat.SetActive(!isOnlyKeyboard);
    background.SetActive(!isOnlyKeyboard);
    if (!isOnlyKeyboard) {
        mChatListAdapter.SetData(mChatDatas);
        mChatListAdapter.MoveToBottom();
    }
    mIsChatDeactivated = false;
    mChatInput->SetInteractable(true);
    mChatInput->SetFocus(true);
}

void BoosterChatPanel::Hide(bool)
{
    AnalyticsManager::Instance()->PanelOpen("boosterPanel_chat_close");
    CloseKeyboard();
    BaseController::Hide(false);
}

void BoosterChatPanel::HideImmediately(bool)
{
    AnalyticsManager::Instance()->LogEvent("boosterPanel_chat_close");
    CloseKeyboard();
    BaseController::HideImmediately(false);
}

void BoosterChatPanel::CloseKeyboard()
{
    mIsChatDeactivated = true;
    mChatInput->SetInteractable(false);
}

void BoosterChatPanel::OnBackPressed()
{
    BaseController::OnBackPressed();
    SendEvent(CHAT_PANEL_CLOSED_EVENT);
}

void BoosterChatPanel::OnPointerDown(QPointF)
{
    if (!isOnlyKeyboard)
        return;
    Input::SpendTouch();
    SendEvent(CHAT_PANEL_CLOSED_EVENT);     // on a desktop no keyboard closes, so the tap itself ends the typing
}

void BoosterChatPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (const auto message = As<PlayerSentMatchMessageResponse>(data))
        HandleMessage(*message);
}

void BoosterChatPanel::HandleMessage(const PlayerSentMatchMessageResponse& message)
{
    const auto match = AppMatches::Instance()->GetMatchData();
    const Player* sender = match ? match->GetPlayer(message.uid) : nullptr;
    ChatData line;
    if (!sender || !line.SetMessage(*sender, message))
        return;
    mChatDatas.append(line);
    if (!isOnlyKeyboard)
        mChatListAdapter.AddItem(line);
}

void BoosterChatPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == GameEndPanel::NEW_GAME_SEARCHING || e == GameEndPanel::GAME_END_PANEL_FRIENDLY_GAME_ENDED || e == GameEndPanel::GAME_END_PANEL_GO_HOME_PAGE)
        ClearHistory();
    if (e == GameEndPanel::NEW_GAME_SEARCHING)
        Hide();
}

void BoosterChatPanel::ClearHistory()
{
    mChatDatas.clear();
    mChatListAdapter.ClearItems();
}

QML_CLASS(BoosterChatPanel)
#include "moc_BoosterChatPanel.cpp"
