#pragma once
#include "core/BaseLayout.h"
#include "protocol/Catalogues.h"

class EmojiPanel;

class IQuickChatPanelEvents
{
public:
    virtual ~IQuickChatPanelEvents() = default;
    virtual void OnEmojiClicked(int itemId) = 0;                   // number of the emote in the player's pack, from 1
    virtual void OnStickerClicked(int itemId) = 0;                 // a reaction's id
    virtual void OnQuickMessageClicked(const QuickTextMessage& quickTextMessage) = 0;
    virtual void OnChatPopupCanceled() = 0;                        // the drawer closes: after a message, or by the back key
};

// What a player can say in a match with one tap: phrases, emotes and reactions. It reports the choice to its listener, which
// sends it, and closes. It grows from its transformOrigin.
class QuickChatLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    QuickChatLayout* AddListener(IQuickChatPanelEvents* listener);
    void SetData(const QList<QuickTextMessage>& quickMessages);        // once; later calls change nothing
    void Show(double time = 0.3) override;
    void Hide(bool willItBeDestroyed = false) override;                // the drawer is only hidden: the argument is ignored
    void HideImmediately(bool willItBeDestroyed = false) override;
    bool IsOpen() const { return mIsLayoutOpen; }

protected:
    void SetListeners() override;
    void OnBackPressed() override;

private:
    void AddMessages(const View& prototype, const QList<QuickTextMessage>& messages, const QList<int>& places);
    void CloseSoon();
    void Open(bool isOpen, double time);

    Widget<EmojiPanel> mEmojiPanel{this, "mEmojiPanel"};
    ViewList<Button> mStickerButtons{this, "mStickerButton"};
    View mSmallSendMessageRef{this, "mSmallSendMessageRef"};
    View mBigSendMessageRef{this, "mBigSendMessageRef"};
    View rtGameChatLayout{this, "rtGameChatLayout"};
    IQuickChatPanelEvents* mListener = nullptr;
    bool mIsFilled = false;
    bool mIsLayoutOpen = false;
};
