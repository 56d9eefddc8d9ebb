#pragma once
#include "app/AppContent.h"
#include "app/AppSettings.h"
#include "match/QuickChatLayout.h"
#include "protocol/MatchMessages.h"

// The quick chat of a match: the button that opens and closes the drawer, and what goes out from there. The question screen and
// the booster phase have one each. What anybody says is shown on his card when the server tells it, the player's own words too:
//
//     MatchChatLayout::ShowMessage(cards->GetPlayerLayout(message.uid), message);
class MatchChatLayout : public BaseLayout, public IQuickChatPanelEvents
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString analyticsEvent MEMBER mAnalyticsEvent)

public:
    void OnOpenChanged(std::function<void(bool isOpen)> action) { mOnOpenChanged = std::move(action); }
    void Open();
    void Close();
    bool IsOpen() const { return mQuickChatLayout->IsOpen(); }

    // Closes the drawer at the end of a question. If it was open, it comes back when the player has answered the next one.
    void CloseWithPhase();
    void OnAnswered();

    template <class Card>
    static bool ShowMessage(Card* card, const ChatMessageKeys& message);       // false: there is nothing to see, for example because chat is switched off

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnUpdate() override;

private:
    void OnEmojiClicked(int itemId) override;
    void OnStickerClicked(int itemId) override;
    void OnQuickMessageClicked(const QuickTextMessage& quickTextMessage) override;
    void OnChatPopupCanceled() override;
    void Send(MessageType type, int id, const QString& text, const QString& analyticsValue);
    void ShowOpen(bool isOpen);

    Widget<QuickChatLayout> mQuickChatLayout{this, "mQuickChatLayout"};
    Button btnOpenChatPopup{this, "btnOpenChatPopup"};
    Button btnCloseChatPopup{this, "btnCloseChatPopup"};
    std::function<void(bool)> mOnOpenChanged;
    QString mAnalyticsEvent;
    bool mWasQuickChatOpen = false;
};

template <class Card>
bool MatchChatLayout::ShowMessage(Card* card, const ChatMessageKeys& message)
{
    if (!card || (!AppSettings::Instance()->IsChatOn() && !card->GetPlayer()->IsMyPlayer()))
        return false;
    const int pack = card->GetPlayer()->customization.emote_pack;
    if (message.type == MessageType::TEXT) {
        card->ShowMessageBubble(message.text);
    } else if (message.type == MessageType::REACTION) {
        card->ShowSticker(AppContent::Instance()->GetReactionSprite(message.msg_id), 1);
    } else if (message.type == MessageType::EMOTE) {
        const Sprite emote = AppContent::Instance()->GetEmoteSprite(pack, message.msg_id);
        if (emote.IsNull())
            return false;
        pack > 1 ? card->ShowSticker(emote, 0.85) : card->ShowEmoji(emote);
    }
    return true;
}
