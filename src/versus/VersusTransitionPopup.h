#pragma once
#include "core/BaseLayout.h"

enum class VersusTransitionPopupType { NONE, TURN_CHANGE, ROUND_WON, ROUND_LOSE };

// The card between two turns of a duel, or between a round and the attack that follows it. It lies on the board, which shows
// and hides it.
class VersusTransitionPopup : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    // Fills the card and opens it. The function is called when either button has closed the card.
    void SetData(VersusTransitionPopupType type, std::function<void()> onBoosterButtonClick);
    void Show(double /*time*/) override {}
    void Hide(bool /*willItBeDestroyed*/) override {}

protected:
    void SetListeners() override;

private:
    void Fill(VersusTransitionPopupType type);
    void OpeningAnim();
    void IdleAnim();
    void ClosingAnim();
    void SetBackgroundScale(double scale);
    void SetButtonScale(double scale);

    View imgOverlay{this, "imgOverlay"};
    View bgWon{this, "bgWon"};
    View bgLose{this, "bgLose"};
    Label txtMain{this, "txtMain"};
    Label txtInfo{this, "txtInfo"};
    Button btnSkip{this, "btnSkip"};
    Button btnUseBoosters{this, "btnUseBoosters"};
    View goParticles{this, "goParticles"};
    ViewList<View> goStripes{this, "goStripes"};
    std::function<void()> mOnBoosterButtonClick;
    bool mIsClosing = false;
};
