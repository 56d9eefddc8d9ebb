#pragma once
#include "engine/Sprite.h"
#include "engine/ViewOwner.h"

// A class for each kind of view. Their items are the controls of assets/Controls.

class Label : public View
{
public:
    Label() = default;
    explicit Label(const View& view) : View(view) {}
    Label(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, Kind()) {}
    static const char* Kind() { return "text"; }

    void SetText(const QString& text) const;        // shows the text as it is, without any formatting
    void SetColoredText(const QString& text) const; // shows the colours of Extension::Colorize; any other tag stays plain text
    QString Text() const { return Read("text").toString(); }
};

class Image : public View
{
public:
    Image() = default;
    explicit Image(const View& view) : View(view) {}
    Image(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, Kind()) {}
    static const char* Kind() { return "sprite"; }

    void SetSprite(const Sprite& sprite) const { Write("sprite", QVariant::fromValue(sprite)); }
    Sprite GetSprite() const { return Read("sprite").value<Sprite>(); }
    void SetFillAmount(double amount) const { Write("fillAmount", amount); }
    // The address of the picture that is being loaded for this image. SetSprite clears it, and the loaded picture is then dropped.
    void Await(const QString& address) const { Write("awaited", address); }
    QString Awaited() const { return Read("awaited").toString(); }
    void SetNativeSize() const;
};

class Button : public View
{
public:
    Button() = default;
    explicit Button(const View& view) : View(view) {}
    Button(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, Kind()) {}
    static const char* Kind() { return "pressed"; }

    void OnClick(std::function<void()> action) const { Connect("clicked()", std::move(action)); }     // adds an action
    void SetOnClick(std::function<void()> action) const;                                        // replaces all other actions
    void OnPressed(std::function<void()> action) const { Connect("pressedDown()", std::move(action)); }
    void Click() const;
    void SetInteractable(bool isInteractable) const { Write("interactable", isInteractable); }
    bool IsInteractable() const { return Read("interactable").toBool(); }
};

class Slider : public View
{
public:
    Slider() = default;
    explicit Slider(const View& view) : View(view) {}
    Slider(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, Kind()) {}
    static const char* Kind() { return "value"; }

    void SetValue(double value) const { Write("value", value); }
    double Value() const { return Read("value").toDouble(); }
    void OnChanged(std::function<void()> action) const { Connect("valueChanged()", std::move(action)); }
};

class InputField : public View
{
public:
    InputField() = default;
    explicit InputField(const View& view) : View(view) {}
    InputField(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, Kind()) {}
    static const char* Kind() { return "placeholder"; }

    void SetText(const QString& text) const { Write("text", text); }
    QString Text() const { return Read("text").toString(); }
    void SetPlaceholder(const QString& text) const { Write("placeholder", text); }
    void Accept(const QString& pattern, int count) const;     // drops characters with which the text wouldn't match `pattern` or would be longer than `count`
    void OnChanged(std::function<void()> action) const;
    void OnSubmit(std::function<void()> action) const { Connect("accepted()", std::move(action)); }      // called at the keyboard's done or next key
    void SetFocus(bool isFocused) const;

private:
    QQuickItem* FocusItem() const;
};

// A view that shows a part of its content, which the finger scrolls. Offsets are 0 at the top or left end and grow towards the other
// end; a speed towards the other end is positive.
class ScrollView : public View
{
public:
    ScrollView() = default;
    explicit ScrollView(const View& view) : View(view) {}
    ScrollView(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need, Kind()) {}
    static const char* Kind() { return "scrollable"; }

    QPointF Offset() const;
    void SetOffset(QPointF offset) const;
    double NormalizedPosition() const;              // 1 at the top, 0 at the bottom
    void SetNormalizedPosition(double position) const;
    void SetHorizontalNormalizedPosition(double position) const;    // 0 at the left end, 1 at the right one
    QPointF Velocity() const { return {Read("horizontalVelocity").toDouble(), Read("verticalVelocity").toDouble()}; }
    bool IsGliding() const { return Read("flicking").toBool(); }    // the content moves on after a swipe; true as soon as the finger is lifted
    // How far code will still scroll the content by SetOffset. That code sets it at each step, so that no button is pressed which only
    // passes under the finger.
    QPointF WayToGo() const { return Read("wayToGo").toPointF(); }
    void SetWayToGo(QPointF way) const { Write("wayToGo", way); }
    void SetVelocity(QPointF velocity) const;       // the content glides on at this speed and comes to rest by itself
    void Stop() const { SetVelocity({}); }
    void SetContentHeight(double height) const { Write("contentHeight", height); }
    void SetContentWidth(double width) const { Write("contentWidth", width); }
    View Content() const { return View(Read("contentItem").value<QQuickItem*>()); }
    void SetScrollable(bool isScrollable) const { Write("scrollable", isScrollable); }
    bool IsDragged() const { return Read("dragging").toBool(); }
    void OnScrolled(std::function<void()> action) const;
    void OnDragBegan(std::function<void()> action) const;
    void OnDragEnded(std::function<void()> action) const; // then Velocity() is that of the finger, and Stop() keeps the content from gliding on

private:
    QSizeF HiddenSize() const;
};

// A view whose item is of class T, for calls such as avatarView->SetData(picture). Where the view is declared, a forward declaration of T
// is enough.
template <class T>
class Widget : public View
{
public:
    Widget() = default;
    explicit Widget(const View& view) : View(view) {}
    Widget(ViewOwner* owner, const char* name, Need need = MUST_EXIST) : View(owner, name, need) {}
    T* Get() const { return qobject_cast<T*>(Item()); }     // null if the view is missing or of another class
    T* operator->() const { return Get(); }
};

// All views of one name, in the order of the template: ViewList<Button> btnStars{this, "btnStar"}.
template <class T = View>
class ViewList : public QList<T>
{
public:
    ViewList(ViewOwner* owner, const char* name)
    {
        owner->mDeclared.append({name, T::Kind(), View::MUST_EXIST, true, [this](QQuickItem* item) { this->append(T(View(item))); }});
    }
};
