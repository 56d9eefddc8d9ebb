#pragma once
#include "engine/Sprite.h"
#include "engine/View.h"

// The kinds of view. Their items are the controls of assets/Controls.

class Label : public View
{
public:
    Label() = default;
    explicit Label(const View& view) : View(view) {}
    Label(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, "text") {}

    void SetText(const QString& text);              // shown as it is
    void SetColoredText(const QString& text);       // reads the tags of Extension::Colorize and no others
    QString Text() const { return Read("text").toString(); }
    double PreferredWidth() const { return Read("implicitWidth").toDouble(); }
    double PreferredHeight() const { return Read("implicitHeight").toDouble(); }
    double WidthOf(const QString& text) const;      // as this label would write it, in one line
};

class Image : public View
{
public:
    Image() = default;
    explicit Image(const View& view) : View(view) {}
    Image(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, "sprite") {}

    void SetSprite(const Sprite& sprite) { Write("sprite", QVariant::fromValue(sprite)); }
    Sprite GetSprite() const { return Read("sprite").value<Sprite>(); }
    void SetFillAmount(double amount) { Write("fillAmount", amount); }
    // The address of a picture that is on its way. Any other sprite in the meantime ends the wait.
    void Await(const QString& address) { Write("awaited", address); }
    QString Awaited() const { return Read("awaited").toString(); }
    void SetNativeSize();
};

class Button : public View
{
public:
    Button() = default;
    explicit Button(const View& view) : View(view) {}
    Button(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, "pressed") {}

    void OnClick(std::function<void()> action) { Connect("clicked()", std::move(action)); }     // one more
    void SetOnClick(std::function<void()> action);                                              // in place of the others
    void OnPressed(std::function<void()> action) { Connect("pressedDown()", std::move(action)); }
    void Click();
    void SetInteractable(bool isInteractable) { Write("interactable", isInteractable); }
    bool IsInteractable() const { return Read("interactable").toBool(); }
};

class Slider : public View
{
public:
    Slider() = default;
    explicit Slider(const View& view) : View(view) {}
    Slider(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, "value") {}

    void SetValue(double value) { Write("value", value); }
    double Value() const { return Read("value").toDouble(); }
    void OnChanged(std::function<void()> action) { Connect("valueChanged()", std::move(action)); }
};

class InputField : public View
{
public:
    InputField() = default;
    explicit InputField(const View& view) : View(view) {}
    InputField(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, "placeholder") {}

    void SetText(const QString& text) { Write("text", text); }
    QString Text() const { return Read("text").toString(); }
    void SetPlaceholder(const QString& text) { Write("placeholder", text); }
    void SetCharacterLimit(int count) { Write("maximumLength", count); }
    void Accept(const QString& pattern, int count);     // a character that doesn't match, or is one too many, is dropped
    void OnChanged(std::function<void()> action);
    void OnSubmit(std::function<void()> action) { Connect("accepted()", std::move(action)); }      // by the keyboard's done or next key
    void OnFocusChanged(std::function<void()> action);
    void SetFocus(bool isFocused);
    bool IsFocused() const { return FocusItem() && FocusItem()->hasActiveFocus(); }

private:
    QQuickItem* FocusItem() const;
};

// Shows a part of its content, which the finger moves. Offsets and speeds count from the start: 0 is the top or the left
// end, and a speed towards the other end is positive.
class ScrollView : public View
{
public:
    ScrollView() = default;
    explicit ScrollView(const View& view) : View(view) {}
    ScrollView(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, "scrollable") {}

    QPointF Offset() const;
    void SetOffset(QPointF offset);
    double NormalizedPosition() const;              // 1 at the top, 0 at the bottom
    void SetNormalizedPosition(double position);
    double HorizontalNormalizedPosition() const;    // 0 at the left end, 1 at the right one
    void SetHorizontalNormalizedPosition(double position);
    QPointF Velocity() const { return {Read("horizontalVelocity").toDouble(), Read("verticalVelocity").toDouble()}; }
    void SetVelocity(QPointF velocity);             // it glides on at this speed and comes to rest by itself
    void Stop() { SetVelocity({}); }
    void SetContentHeight(double height) { Write("contentHeight", height); }
    void SetContentWidth(double width) { Write("contentWidth", width); }
    View Content() const { return View(Read("contentItem").value<QQuickItem*>()); }
    void SetScrollable(bool isScrollable) { Write("scrollable", isScrollable); }
    bool IsDragged() const { return Read("dragging").toBool(); }
    void OnScrolled(std::function<void()> action);
    void OnDragBegan(std::function<void()> action);
    void OnDragEnded(std::function<void()> action); // the speed is that of the finger; Stop() there keeps it from gliding on

private:
    QSizeF HiddenSize() const;
};
