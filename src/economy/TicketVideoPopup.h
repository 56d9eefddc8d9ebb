#pragma once
#include "core/Popup.h"
#include "engagement/QodRewardCardLayout.h"

// A watched video brings tickets: the server draws a card, and the player turns it up. From the end of the video on the tickets
// are the player's, however the popup ends.
class TicketVideoPopup : public Popup<TicketVideoPopup>, public IQodRewardCardHandler
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open() { CreatePopup<TicketVideoPopup>(true)->Show(); }
    static int CountLeft();                     // of today's videos

    void Hide(bool willItBeDestroyed = true) override;
    void OnRewardCardSelected(QodRewardCardLayout* cardLayout) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;
    void OnHide() override;
    void OnDestroyed() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void ShowButton(const Button& button);
    void Enlarge(bool isButton);
    void Watch();
    void OnVideoWatched();
    void OnDrawn(int index);
    void Collect();
    static void Claim();

    ViewList<Widget<QodRewardCardLayout>> mCardSlots{this, "mRewardCard"};
    View cardsContainer{this, "cardsContainer"};
    View buttonsContainer{this, "buttonsContainer"};
    Label txtDesc{this, "txtDesc"};
    Button btnWatch{this, "btnWatch"};
    Button btnClaim{this, "btnClaim"};
    View usageContainer{this, "usageContainer"};
    Label txtUsage{this, "txtUsage"};

    enum { OFFER, DRAWING, PICKING, COLLECTED } mState = OFFER;
    QodRewardCardLayout::Cards mRewardCards;    // the slots in use
    QodRewardCardLayout* mSelectedCard = nullptr;
    int selectedRewardIndex = 0;                // place of the reward that the server has drawn
};
