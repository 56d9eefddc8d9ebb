#pragma once
#include "core/Popup.h"
#include "platform/AdService.h"

// The desktop's stand-in for an advertisement. Whoever tests the game decides how it ends.
class AdCard : public Popup<AdCard>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open(AdType type, const QString& tag, std::function<void(AdResult)> onEnded);

protected:
    void SetListeners() override;
    void OnHide() override { End(AdResult::CLOSED_EARLY); }
    void OnDestroyed() override;

private:
    void End(AdResult result);          // tells the result once; later calls do nothing

    Label txtTag{this, "txtTag"};
    Button btnWatched{this, "btnWatched"};
    Button btnClosed{this, "btnClosed"};
    Button btnFailed{this, "btnFailed"};
    std::function<void(AdResult)> mOnEnded;
};
