#include "ui/logos/GeneralKnowledgeLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void GeneralKnowledgeLogoLayout::PrepareUi()
{
    CategoryLogoLayout::PrepareUi();
    rtRope.SetRotation(-30);
}

void GeneralKnowledgeLogoLayout::OnStart()
{
    PopIn();
    InvokeRepeating(0, 5, [this] {
        Nod();
        StartRopeAnim();
    });
}

void GeneralKnowledgeLogoLayout::StartRopeAnim()
{
    Tween::Rotate(rtRope, 10, 1).PingPong(2).Ease(QEasingCurve::InOutSine);
    Tween::Rotate(rtRope, 10, 1).After(2.1).Ease(QEasingCurve::InOutQuad);
    Tween::Rotate(rtRope, -5, 1).After(3.15).Ease(QEasingCurve::InOutQuad);
}

QML_CLASS(GeneralKnowledgeLogoLayout)
#include "moc_GeneralKnowledgeLogoLayout.cpp"
