#pragma once
#include "core/BaseController.h"

class HeaderAnimPanel;
struct DeltaCurrencyData;

// The root of a scene. It owns the back key: the top cancelable layout is closed, and without one the scene before starts.
class BaseSceneController : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    void SetListeners() override;
    void OnUpdate() override;
    void OnBackPressed() override;

    void HeaderAnim(const DeltaCurrencyData& dcd);      // plays what the signed-in player has gained, above everything else

private:
    QPointer<HeaderAnimPanel> mHeaderAnimPanel;
};
