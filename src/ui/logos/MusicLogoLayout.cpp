#include "ui/logos/MusicLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include <cmath>

namespace {
constexpr QPointF HORN(-115, 30);

// A rise that swings a little up and down.
QEasingCurve Float()
{
    QEasingCurve curve;
    curve.setCustomType([](qreal progress) { return progress + 0.3 * std::sin(4 * M_PI * progress); });
    return curve;
}
}

void MusicLogoLayout::PrepareUi()
{
    CategoryLogoLayout::PrepareUi();
    rtNote1.SetScale(0);
    rtNote2.SetScale(0);
}

void MusicLogoLayout::OnStart()
{
    PopIn();
    Nod();
    InvokeRepeating(0, 7, [this] { StartNotesAnim(); });
}

void MusicLogoLayout::StartNotesAnim()
{
    rtNote1.SetRotation(0);
    Tween::Rotate(rtNote1, 23, 3);
    Fly(rtNote1, -325, 0);
    Fly(rtNote2, -242, 1.5);
}

void MusicLogoLayout::Fly(const View& note, double x, double delay)
{
    note.SetScale(0);
    note.SetLocalPosition(HORN);
    note.SetAlpha(1);
    Tween::Scale(note, 1, 0.5).After(delay);
    Tween::MoveX(note, x, 3).After(delay).Ease(QEasingCurve::InOutCubic);
    Tween::MoveY(note, 106, 3).After(delay).Ease(Float());
    Tween::Alpha(note, 0, 5).After(delay);
}

QML_CLASS(MusicLogoLayout)
#include "moc_MusicLogoLayout.cpp"
