#pragma once
#include "core/BaseController.h"

// A whole page that slides in from the right, over the one before. A new one is a class and a template in Prefabs/Panels with
// its name, in which a PageHeader gives the back button:
//
//     class SettingsPanel : public Panel<SettingsPanel> { … };
//     SettingsPanel::Create()->SetCancelable(true)->Show();
//
// If it is cancelable, the back key closes it too.
class BasePanel : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    void SetListeners() override;
    virtual void OnBackClick() { Hide(); }

    Button btnBack{this, "btnBack", View::MAY_MISS};
};

template <class T>
class Panel : public BasePanel
{
public:
    static T* Create(const View& parent = GetSafeArea()) { return FromTemplate<T>(QString("Prefabs/Panels/") + T::staticMetaObject.className(), parent); }

    using BasePanel::SetCancelable;
    T* SetCancelable(bool isCancelable) { return SetCancelable<T>(isCancelable, true); }
};
