#pragma once
#include "core/BaseController.h"

// Explains why the phone is about to ask whether advertisements may be fitted to the player. Hide doesn't destroy it, so it can be shown again.
class IdfaRequestLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    static IdfaRequestLayout* Create(const View& parent = GetSafeArea());
    void Hide(bool willItBeDestroyed = false) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    ViewList<> particles{this, "particles"};
    Button btnContinue{this, "btnContinue"};
};
