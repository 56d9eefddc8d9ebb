#include "engine/Views.h"
#include "engine/Relay.h"
#include "engine/Touchable.h"
#include <QRegularExpression>

void Label::SetText(const QString& text)
{
    Write("textFormat", 0);     // Text.PlainText
    Write("text", text);
}

void Label::SetColoredText(const QString& text)
{
    static const QRegularExpression sOpening("&lt;color=#([0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})&gt;");
    QString styled = text.toHtmlEscaped();
    styled.replace(sOpening, "<font color=\"#\\1\">").replace("&lt;/color&gt;", "</font>").replace('\n', "<br>");
    Write("textFormat", 4);     // Text.StyledText
    Write("text", styled);
}

void Image::SetNativeSize()
{
    const QSizeF size = GetSprite().Size();
    SetWidth(size.width());
    SetHeight(size.height());
}

void Button::SetOnClick(std::function<void()> action)
{
    if (Item())
        Relay::Disconnect(Item(), "clicked()");
    OnClick(std::move(action));
}

void Button::Click()
{
    if (auto* touchable = qobject_cast<Touchable*>(Item()))
        touchable->Click();
}

QQuickItem* InputField::FocusItem() const
{
    auto* inner = Read("input").value<QQuickItem*>();
    return inner ? inner : Item();
}

void InputField::SetFocus(bool isFocused)
{
    if (QQuickItem* item = FocusItem())
        isFocused ? item->forceActiveFocus() : item->setFocus(false);
}

void ScrollView::SetOffset(QPointF offset)
{
    Write("contentX", offset.x());
    Write("contentY", offset.y());
}

double ScrollView::NormalizedPosition() const
{
    const double hidden = Read("contentHeight").toDouble() - GetHeight();
    return hidden > 0 ? 1 - Offset().y() / hidden : 1;
}

void ScrollView::SetNormalizedPosition(double position)
{
    const double hidden = qMax(0.0, Read("contentHeight").toDouble() - GetHeight());
    SetOffset({Offset().x(), (1 - position) * hidden});
}

void ScrollView::Stop()
{
    if (Item())
        QMetaObject::invokeMethod(Item(), "cancelFlick");
}

void ScrollView::OnScrolled(std::function<void()> action)
{
    Connect("contentXChanged()", action);
    Connect("contentYChanged()", std::move(action));
}
