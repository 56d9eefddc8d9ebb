#pragma once
#include "ui/MenuPopup.h"

class IPrivateChatOptionsEvents
{
public:
    virtual ~IPrivateChatOptionsEvents() = default;
    virtual void OnDeleteChatButtonClicked() = 0;
    virtual void OnBlockButtonClicked() = 0;
    virtual void OnReportButtonClicked() = 0;
    virtual void OnMuteButtonClicked() = 0;
};

// The menu of a chat. In the chat of a duel it only mutes the rival.
class PrivateChatOptionsPopup : public MenuPopup
{
    Q_OBJECT
    QML_ELEMENT

public:
    static PrivateChatOptionsPopup* Create(const View& parent);
    PrivateChatOptionsPopup* SetData(bool isVersusChat, bool isMuted);
    PrivateChatOptionsPopup* AddListener(IPrivateChatOptionsEvents* listener);
    PrivateChatOptionsPopup* SetIsBlocked(bool blocked);

protected:
    void SetListeners() override;

private:
    Button btnDeleteChat{this, "btnDeleteChat"};
    Button btnBlock{this, "btnBlock"};
    Button btnReport{this, "btnReport"};
    Button btnMute{this, "btnMute"};
    IPrivateChatOptionsEvents* mListener = nullptr;
};
