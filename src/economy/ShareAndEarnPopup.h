#pragma once
#include "core/Popup.h"

// Invites the player to share the game, and tells what that earns as long as it earns something.
class ShareAndEarnPopup : public Popup<ShareAndEarnPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    ShareAndEarnPopup* SetData(std::function<void()> onShareButtonClicked);

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    Label txtTitle{this, "txtTitle"};
    View imgCoin{this, "imgCoin"};
    Button btnShare{this, "btnShare"};
    std::function<void()> mShareButtonAction;
};
