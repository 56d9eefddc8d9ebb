#include "match/MatchChatLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void MatchChatLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnOpenChatPopup.OnClick([this] { Open(); });
    btnCloseChatPopup.OnClick([this] { Close(); });
}

void MatchChatLayout::OnStart()
{
    BaseLayout::OnStart();
    QList<QuickTextMessage> phrases = AppConfig::Instance()->GetQuickMessageData().GetBattleQuickTextMessages();
    std::sort(phrases.begin(), phrases.end(), [](const QuickTextMessage& a, const QuickTextMessage& b) { return a.id > b.id; });
    mQuickChatLayout->SetData(phrases);
}

// ---- The drawer

void MatchChatLayout::ShowOpen(bool isOpen)
{
    btnCloseChatPopup.SetActive(isOpen);
    if (mOnOpenChanged)
        mOnOpenChanged(isOpen);
}

void MatchChatLayout::Open()
{
    PlaySound(Audio::BUTTON_CLICK);
    mQuickChatLayout->SetCancelable<QuickChatLayout>(true)->AddListener(this)->Show();
    ShowOpen(true);
}

void MatchChatLayout::Close()
{
    PlaySound(Audio::BUTTON_CLICK);
    mQuickChatLayout->Hide();
    mWasQuickChatOpen = false;
    ShowOpen(false);
}

void MatchChatLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    const QPointF finger = Input::PointerPosition();
    if (IsOpen() && Input::WentPointerDown() && !mQuickChatLayout.Contains(finger) && !View(this).Contains(finger))
        Close();
}

void MatchChatLayout::OnChatPopupCanceled()
{
    ShowOpen(false);
}

void MatchChatLayout::CloseWithPhase()
{
    mWasQuickChatOpen = IsOpen();
    if (!mWasQuickChatOpen)
        return;
    mQuickChatLayout->HideImmediately();
    ShowOpen(false);
}

void MatchChatLayout::OnAnswered()
{
    Tween::Delay(this, 1, [this] {
        if (mWasQuickChatOpen && !IsOpen())
            Open();
    });
}

// ---- Sending

void MatchChatLayout::Send(MessageType type, int id, const QString& text, const QString& analyticsValue)
{
    SendMatchMessageRequest request;
    request.type = type;
    request.msg_id = id;
    request.text = text;
    SendWebSocketData(request);
    AnalyticsManager::Instance()->LogEvent(mAnalyticsEvent, analyticsValue + QString::number(id));
}

void MatchChatLayout::OnEmojiClicked(int itemId)
{
    Send(MessageType::EMOTE, itemId, {}, "emoji_");
}

void MatchChatLayout::OnStickerClicked(int itemId)
{
    Send(MessageType::REACTION, itemId, {}, "sticker_");
}

void MatchChatLayout::OnQuickMessageClicked(const QuickTextMessage& quickTextMessage)
{
    Send(MessageType::TEXT, quickTextMessage.id, quickTextMessage.title, "quick_chat_");
}

QML_CLASS(MatchChatLayout)
#include "moc_MatchChatLayout.cpp"
