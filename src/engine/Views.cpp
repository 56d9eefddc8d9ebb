#include "engine/Views.h"
#include "engine/Input.h"
#include "engine/Relay.h"
#include "engine/Touchable.h"
#include <QRegularExpression>

void Label::SetText(const QString& text) const
{
    Write("textFormat", 0);     // Text.PlainText
    Write("text", text);
}

void Label::SetColoredText(const QString& text) const
{
    static const QRegularExpression sOpening("&lt;color=#([0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})&gt;");
    QString styled = text.toHtmlEscaped();
    styled.replace(sOpening, "<font color=\"#\\1\">").replace("&lt;/color&gt;", "</font>").replace('\n', "<br>");
    Write("textFormat", 4);     // Text.StyledText
    Write("text", styled);
}

void Image::SetNativeSize() const
{
    const QSizeF size = GetSprite().Size();
    SetWidth(size.width());
    SetHeight(size.height());
}

void Button::SetOnClick(std::function<void()> action) const
{
    if (Item())
        Relay::Disconnect(Item(), "clicked()");
    OnClick(std::move(action));
}

void Button::Click() const
{
    if (auto* touchable = qobject_cast<Touchable*>(Item()))
        touchable->Click();
}

QQuickItem* InputField::FocusItem() const
{
    auto* inner = Read("input").value<QQuickItem*>();
    return inner ? inner : Item();
}

// Listens to the inner item: the template's own `text` is an alias, whose changes only QML notices.
void InputField::OnChanged(std::function<void()> action) const
{
    if (QQuickItem* item = FocusItem())
        Relay::Connect(item, "textChanged()", Context(), std::move(action));
}

void InputField::Accept(const QString& pattern, int count) const
{
    OnChanged([field = *this, accepted = QRegularExpression(pattern), count] {
        QString text;
        for (const QChar& character : field.Text()) {
            if (text.size() < count && accepted.match(text + character).hasMatch())
                text.append(character);
        }
        const auto dropped = field.Text().size() - text.size();
        if (dropped == 0)
            return;
        const int cursor = field.FocusItem()->property("cursorPosition").toInt();
        field.SetText(text);
        field.FocusItem()->setProperty("cursorPosition", qMax(0, cursor - int(dropped)));
    });
}

void InputField::SetFocus(bool isFocused) const
{
    if (QQuickItem* item = FocusItem())
        isFocused ? item->forceActiveFocus() : item->setFocus(false);
}

QPointF ScrollView::Offset() const
{
    return {Read("contentX").toDouble() + Read("leftMargin").toDouble(), Read("contentY").toDouble() + Read("topMargin").toDouble()};
}

void ScrollView::SetOffset(QPointF offset) const
{
    Write("contentX", offset.x() - Read("leftMargin").toDouble());
    Write("contentY", offset.y() - Read("topMargin").toDouble());
}

QSizeF ScrollView::HiddenSize() const
{
    const auto span = [this](const char* before, const char* content, const char* after) {
        return Read(before).toDouble() + Read(content).toDouble() + Read(after).toDouble();
    };
    return {qMax(0.0, span("leftMargin", "contentWidth", "rightMargin") - GetWidth()),
        qMax(0.0, span("topMargin", "contentHeight", "bottomMargin") - GetHeight())};
}

double ScrollView::NormalizedPosition() const
{
    const double hidden = HiddenSize().height();
    return hidden > 0 ? 1 - Offset().y() / hidden : 1;
}

void ScrollView::SetNormalizedPosition(double position) const
{
    SetOffset({Offset().x(), (1 - position) * HiddenSize().height()});
}

void ScrollView::SetHorizontalNormalizedPosition(double position) const
{
    SetOffset({position * HiddenSize().width(), Offset().y()});
}

void ScrollView::SetVelocity(QPointF velocity) const
{
    if (!Item())
        return;
    if (velocity.isNull())
        QMetaObject::invokeMethod(Item(), "cancelFlick");
    else
        QMetaObject::invokeMethod(Item(), "flick", Q_ARG(double, -velocity.x()), Q_ARG(double, -velocity.y()));
}

void ScrollView::OnScrolled(std::function<void()> action) const
{
    Connect("contentXChanged()", action);
    Connect("contentYChanged()", std::move(action));
}

void ScrollView::OnDragBegan(std::function<void()> action) const
{
    Connect("draggingChanged()", [view = *this, action = std::move(action)] {
        if (view.IsDragged())
            action();
    });
}

void ScrollView::OnDragEnded(std::function<void()> action) const
{
    const auto tell = [view = *this, action = std::move(action), isWaiting = std::make_shared<bool>(false)] {
        if (view.IsDragged() || std::exchange(*isWaiting, true))
            return;
        // The item begins to glide only after these signals, and the action comes after that.
        QMetaObject::invokeMethod(view.Item(), [action, isWaiting] {
            *isWaiting = false;
            action();
        }, Qt::QueuedConnection);
    };
    Connect("draggingChanged()", tell);
    // A swipe that comes in a single move drags nothing: the item only glides off when the finger is lifted.
    Connect("flickStarted()", [tell] {
        if (Input::WentPointerUp())     // a wheel or SetVelocity() also sends flickStarted
            tell();
    });
}
