#pragma once
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// Keeps a scene's interface clear of notches and system bars. Each scene has one, with the objectName "SafeArea";
// popups and panels open in it.
class SafeArea : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void componentComplete() override;

private:
    void Apply();
};

// Stretches a background in a safe area back over the unsafe margins.
class IgnoreSafeArea : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double additionalTopPadding MEMBER mAdditionalTopPadding)
    Q_PROPERTY(double additionalBottomPadding MEMBER mAdditionalBottomPadding)
    Q_PROPERTY(bool changeTop MEMBER mChangeTop)
    Q_PROPERTY(bool changeBottom MEMBER mChangeBottom)

protected:
    void componentComplete() override;

private:
    void Stretch();

    double mAdditionalTopPadding = 0, mAdditionalBottomPadding = 0;
    bool mChangeTop = true, mChangeBottom = true;
};

// The part of a page above the keyboard: the whole page while there is no keyboard.
class AboveKeyboard : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void componentComplete() override;

private:
    void Apply();
};
