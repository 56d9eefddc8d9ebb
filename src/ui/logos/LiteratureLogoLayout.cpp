#include "ui/logos/LiteratureLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void LiteratureLogoLayout::OnStart()
{
    PopIn();
    InvokeRepeating(0, 5, [this] { StartBooksAnim(); });
}

void LiteratureLogoLayout::StartBooksAnim()
{
    Tween::Rotate(_imgBookYellowRect, 0, 0.5).Ease(QEasingCurve::InQuad);
    Tween::Rotate(_imgBookPinkRect, 0, 0.5).Ease(QEasingCurve::InQuad);
    Tween::Rotate(_imgBookYellowRect, -10, 1).After(0.5).Ease(QEasingCurve::InQuart);
    Tween::Rotate(_imgBookYellowRect, -12, 0.5).After(1.5).Ease(QEasingCurve::InQuad);
    Tween::Rotate(_imgBookPinkRect, -10, 0.5).After(1.5).Ease(QEasingCurve::InQuad);
}

QML_CLASS(LiteratureLogoLayout)
#include "moc_LiteratureLogoLayout.cpp"
