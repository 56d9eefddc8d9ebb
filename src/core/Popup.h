#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"

// A dialog: a box that grows over the dimmed page and shrinks again when it closes. It opens by itself before its first
// frame, or at once by Show(), and closes for good. A new one is a class and a template in Prefabs/Popups with its name, in
// which a PopupFrame gives the views below:
//
//     class ReportUserPopup : public Popup<ReportUserPopup> { … };
//     ReportUserPopup::Create()->SetCancelable(true)->SetData(uid)->Show();
//
// If it is cancelable, the back key, its close button and a tap beside the box close it.
class BasePopup : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;
    void HideImmediately(bool willItBeDestroyed = true) override;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void PrepareUi() override;
    void OnUpdate() override;
    void OnPointerDown(QPointF worldPosition) override;

    // False until nobody has touched the screen for a second: the player may still be tapping on what the popup has covered. Ask it
    // before a click spends something.
    bool IsRead() const { return mUnreadTime <= 0; }

    virtual void OnPressOutside();      // called for a touch beside the box
    virtual void OnHide() {}            // called once, when the popup begins to close
    virtual void Draw(double shown);    // 0: closed, 1: open

    View rtBasePopupContainer{this, "PopupContainer"};      // the box
    View imgBasePopupBackground{this, "Overlay"};           // the dimmed page
    Button btnBaseClose{this, "btnClose"};

private:
    enum { MADE, OPEN, CLOSING } mState = MADE;
    double mShown = 0;          // the last value that Draw got
    double mUnreadTime = 1;     // seconds until IsRead()
    bool mIsTouched = false;    // by a finger that has come down since the popup opened; another one may have rested on the screen before
    TweenId mAnimation = 0;
};

// A dialog that comes up from the lower edge. Its template has a SheetFrame.
class BaseSheet : public BasePopup
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void Show(double time = 0.5) override;

protected:
    void OnHide() override;
    void Draw(double shown) override;

private:
    void Slide(double hidden);

    View rtBottom{this, "rtBottom"};
    double mHidden = 1;         // 0: in its place, 1: below the edge
    TweenId mSlide = 0;
};

template <class T, class Base = BasePopup>
class Popup : public Base
{
public:
    static T* Create(const View& parent = Base::GetSafeArea()) { return Base::template FromTemplate<T>(QString("Prefabs/Popups/") + T::staticMetaObject.className(), parent); }

    T* SetCancelable(bool isCancelable)
    {
        if (!isCancelable)
            Base::btnBaseClose.SetActive(false);
        return Base::template SetCancelable<T>(isCancelable);
    }
};
