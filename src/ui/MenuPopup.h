#pragma once
#include "core/BaseLayout.h"

// A menu that drops down from a button at the right. While it is open, btnClosePopup covers that button; it closes the menu, as does
// a press beside the menu. The template has a MenuFrame with a MenuEntry for each choice.
class MenuPopup : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;

protected:
    void SetListeners() override;
    void OnUpdate() override;
    void SetChoice(const Button& button, std::function<void()> action);     // a click closes the menu and runs the action

private:
    Button btnClosePopup{this, "btnClosePopup"};
    View cgPopup{this, "cgPopup"};
    View imgMenu{this, "imgMenu"};
    bool mIsWatching = false;
    bool mIsClosing = false;
};
