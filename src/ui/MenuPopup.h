#pragma once
#include "core/BaseLayout.h"

// A menu that drops from a button at the right, in whose place stands one that closes it again. So does a press beside it.
// Its template has a MenuFrame with a MenuEntry for each choice.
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
    void SetChoice(const Button& button, std::function<void()> action);     // which closes the menu

private:
    Button btnClosePopup{this, "btnClosePopup"};
    View cgPopup{this, "cgPopup"};
    View imgMenu{this, "imgMenu"};
    bool mIsWatching = false;
    bool mIsClosing = false;
};
