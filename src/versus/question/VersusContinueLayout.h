#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include <QPointer>
#include <optional>

class ExtraLifeButtonsLayout;
class ExtraLifePopup;
enum class ExtraLifeUseType;

// What the player does after a question of a duel: he goes on, or first takes an extra life. A choice that the server refuses can be
// made again; one that is lost with the connection is made again for him, as far as the duel still allows it.
class VersusContinueLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnLeave(std::function<void()> action) { mOnLeave = std::move(action); }       // there is nothing more to answer now
    void Offer();
    void Reset();                                       // another question is there
    bool IsGoingOn() const { return mIsGoingOn; }       // he has chosen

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
    std::optional<ExtraLifeUseType> mPayment;           // none: he wants no extra life
    QPointer<ExtraLifePopup> mExtraLifePopup;
    int mMatchId = 0;
    TweenId mNextStep = 0;
    bool mIsGoingOn = false;
    bool mIsReplyLost = false;
};
