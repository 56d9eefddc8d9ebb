#pragma once
#include "core/BaseUtilityController.h"
#include "engine/Tween.h"

// A piece of the screen that can be shown and hidden, in one of three ways:
// - a popup is a dialog over the dimmed page, see Popup.h;
// - a panel is a whole page that slides in from the right, covers the one before, and slides out again, see Panel.h;
// - a plain layout stands where its template puts it and is only destroyed when asked.
class BaseLayout : public BaseUtilityController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    template <class T>
    static T* CreatePopup(bool isCancelable, const View& parent = GetSafeArea()) { return T::Create(parent)->SetCancelable(isCancelable); }

    // `isCancelable`: the back key closes the layout. Of panels that lie over each other only the top one is drawn, but with `canVisible` false
    // this panel hides none that it covers, and stays drawn under others.
    template <class T>
    T* SetCancelable(bool isCancelable, bool isPanel = false, bool canVisible = true)
    {
        SetKind(isCancelable, isPanel, canVisible);
        return static_cast<T*>(this);
    }

    static BaseLayout* GetTopActivePopup();
    static View GetSafeArea();

    virtual void Show(double time = 0.5);
    virtual void Hide(bool willItBeDestroyed = true);
    virtual void HideImmediately(bool willItBeDestroyed = true);

    void SetActionOnHide(std::function<void()> onHideComplete) { mOnHideComplete = std::move(onHideComplete); }
    void SetVisibility(bool isVisible) { View(this).SetVisibility(isVisible); }
    void CanvasVisibility(bool isVisible) { View(this).SetCanvasVisibility(isVisible); }
    bool IsCancelable() const { return mIsCancelable; }
    QString GetTag() const { return QString::fromLatin1(metaObject()->className()); }

protected:
    void SetListeners() override;
    void OnDestroyed() override;

    // Popups and panels keep every touch from what lies below them. Called for a touch that none of their own views took.
    virtual void OnPointerDown(QPointF /*worldPosition*/) {}
    void KeepTouches();
    void mousePressEvent(QMouseEvent* event) override;
    void touchEvent(QTouchEvent* event) override;
    bool childMouseEventFilter(QQuickItem* child, QEvent* event) override;      // a closing panel keeps every touch to itself

private:
    void SetKind(bool isCancelable, bool isPanel, bool canVisible);
    void LeaveBackKeyList();
    void Cover();
    void Uncover();
    void SlideOut(bool willItBeDestroyed, double time);

    bool mIsCancelable = false;
    bool mIsPanel = false;
    bool mCanVisible = true;
    TweenId mAnimation = 0;     // slides a panel in or out
    std::function<void()> mOnHideComplete;
};
