#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include <QPointer>
#include <optional>

class ExtraLifeButtonsLayout;
class ExtraLifePopup;
enum class ExtraLifeUseType;

// What the player does after a question of a duel: he goes on, or first takes an extra life. A choice that the server refuses can be
// made again. A choice that is lost with the connection is sent again, if the duel still allows it.
class VersusContinueLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    // Called when the player has no question to answer now.
    void OnLeave(std::function<void()> action) { mOnLeave = std::move(action); }
    void Offer();
    void Reset();                                       // call it for each new question
    bool IsGoingOn() const { return mIsGoingOn; }       // the player has chosen, and waits for the server

protected:
    void SetListeners() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void ShowButtons(bool areExtraLivesOffered);
    void OnContinueClick();
    void Choose(std::optional<ExtraLifeUseType> payment);
    void GoOn();
    void AwaitAnswer();

    View mButtonsContainer{this, "mButtonsContainer"};
    Button btnContinue{this, "btnContinue"};
    Widget<ExtraLifeButtonsLayout> mExtraLifeButtons{this, "mExtraLifeButtons"};

    std::function<void()> mOnLeave;
    std::optional<ExtraLifeUseType> mPayment;           // none: the player declines the extra life
    QPointer<ExtraLifePopup> mExtraLifePopup;
    int mMatchId = 0;
    TweenId mNextStep = 0;
    bool mIsGoingOn = false;
    bool mIsReplyLost = false;
};
