#include "core/SafeArea.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "engine/View.h"
#include <cmath>

void SafeArea::componentComplete()
{
    QQuickItem::componentComplete();
    connect(parentItem(), &QQuickItem::widthChanged, this, &SafeArea::Apply);
    connect(parentItem(), &QQuickItem::heightChanged, this, &SafeArea::Apply);
    Apply();
}

void SafeArea::Apply()
{
    const QMarginsF unsafe = Stage::UnsafeMargins();
    setPosition({unsafe.left(), unsafe.top()});
    setSize(parentItem()->size().shrunkBy(unsafe));
}

void IgnoreSafeArea::componentComplete()
{
    QQuickItem::componentComplete();
    QMetaObject::invokeMethod(this, &IgnoreSafeArea::Stretch, Qt::QueuedConnection);       // later, when the items around it have their sizes
}

void IgnoreSafeArea::Stretch()
{
    const QMarginsF unsafe = Stage::UnsafeMargins();
    if (mChangeTop && unsafe.top() > 0)
        View(this).SetTop(-(unsafe.top() + mAdditionalTopPadding));
    if (mChangeBottom && unsafe.bottom() > 0)
        View(this).SetBottom(-(unsafe.bottom() + mAdditionalBottomPadding));
}

void AboveKeyboard::componentComplete()
{
    QQuickItem::componentComplete();
    connect(parentItem(), &QQuickItem::widthChanged, this, &AboveKeyboard::Apply);
    connect(parentItem(), &QQuickItem::heightChanged, this, &AboveKeyboard::Apply);
    Input::OnKeyboardHeightChanged(this, [this] { Apply(); });
    Apply();
}

void AboveKeyboard::Apply()
{
    const double covered = qMax(0.0, std::nearbyint(Input::KeyboardHeight() - Stage::UnsafeMargins().bottom()));
    setSize(parentItem()->size() - QSizeF(0, covered));
}

QML_CLASS(SafeArea)
QML_CLASS(IgnoreSafeArea)
QML_CLASS(AboveKeyboard)
#include "moc_SafeArea.cpp"
