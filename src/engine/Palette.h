#pragma once
#include <QColor>
#include <QObject>
#include <QtQml/qqmlregistration.h>

// Colours that go together. Where code sets a colour while the game runs, these functions find the one that goes with it.
namespace Palette {
QColor On(const QColor& surface);       // of a text on this surface
QColor Under(const QColor& label);      // of the plate under this text
QColor Rim(const QColor& face);         // of a tile's thick lower edge
QColor TextOn(const QColor& face);      // of the text on a tile

QColor Mix(const QColor& from, const QColor& to, double way);
// A colour that changes along a way, evenly from key to key: {{0, red}, {0.5, yellow}, {1, green}}
using Gradient = QList<std::pair<double, QColor>>;
QColor ColorAt(const Gradient& gradient, double place);

// Colours of the leagues: Student, Teacher, Associate Professor, Professor, Scholar, Genius
inline const QList<QColor> LEAGUES{"#74E02C", "#F3972B", "#BFD4EA", "#FFC93C", "#4CB7FC", "#FF8AD8"};
inline const QList<QColor> PODIUM{"#FFC93C", "#BFD4EA", "#F3972B"};
// Rings around the avatars of a match's players. The second colour is always the player's own; the rivals get the others in this order.
inline const QList<QColor> SEATS{"#FF7BAC", "#FFE32A", "#B98CFF", "#FF9F43", "#4CB7FC", "#27ECCE", "#9DFF2A", "#FF8AD8", "#BFD4EA", "#F3972B"};
}

// The same for templates, which call these functions on Theme. `corner` gives a radius that is drawn without faults.
class ColorRules : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<QColor> leagues MEMBER mLeagues CONSTANT)
    Q_PROPERTY(QList<QColor> seats MEMBER mSeats CONSTANT)

public:
    Q_INVOKABLE QColor on(const QColor& surface) const { return Palette::On(surface); }
    Q_INVOKABLE QColor under(const QColor& label) const { return Palette::Under(label); }
    Q_INVOKABLE QColor rim(const QColor& face) const { return Palette::Rim(face); }
    Q_INVOKABLE QColor textOn(const QColor& face) const { return Palette::TextOn(face); }
    Q_INVOKABLE double corner(double radius) const;

private:
    const QList<QColor> mLeagues = Palette::LEAGUES, mSeats = Palette::SEATS;
};
