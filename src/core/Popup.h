#pragma once
#include "core/BaseController.h"

// A dialog: a box that grows over the dimmed page and shrinks again when it closes. It opens by itself before its first
// frame, or at once by Show(), and closes for good. A new one is a class and a template in Prefabs/Popups with its name, in
// which a PopupFrame gives the views below:
//
//     class ReportUserPopup : public Popup<ReportUserPopup> { … };
//     ReportUserPopup::Create(GetSafeArea())->SetCancelable(true)->SetData(uid)->Show();
//
// If it is cancelable, the back key, its close button and a tap beside the box close it.
class BasePopup : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void PrepareUi() override;
    void OnPointerDown(QPointF worldPosition) override;

    virtual void OnPressOutside();      // beside the box
    virtual void OnHide() {}            // once, when it begins to close

    View rtBasePopupContainer{this, "PopupContainer"};      // the box
    View imgBasePopupBackground{this, "Overlay"};           // the dimmed page
    Button btnBaseClose{this, "btnClose"};

private:
    void Draw(double shown);

    enum { MADE, OPEN, CLOSING } mState = MADE;
    double mShown = 0;          // how far it has opened
    int mAnimation = 0;
};

template <class T>
class Popup : public BasePopup
{
public:
    static T* Create(const View& parent) { return FromTemplate<T>(QString("Prefabs/Popups/") + T::staticMetaObject.className(), parent); }

    T* SetCancelable(bool isCancelable)
    {
        if (!isCancelable)
            btnBaseClose.SetActive(false);
        return BasePopup::SetCancelable<T>(isCancelable);
    }
};
