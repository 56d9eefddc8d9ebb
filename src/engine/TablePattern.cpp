#include "engine/TablePattern.h"
#include <QPainter>

namespace {
constexpr int SQUARE = 216, LINE = 64;

void Paint(QPainter& painter, QSizeF size, const QColor& ground, const QColor& track)
{
    painter.fillRect(QRectF(QPointF(), size), ground);
    painter.setPen(QPen(track, LINE, Qt::SolidLine, Qt::FlatCap));
    const auto ring = [&](int cornerX, int cornerY, int fromDegrees) {      // a quarter, and a little more so that no seam shows
        painter.drawArc(QRectF(cornerX * SQUARE - SQUARE / 2.0, cornerY * SQUARE - SQUARE / 2.0, SQUARE, SQUARE), fromDegrees * 16 - 8, 90 * 16 + 16);
    };
    for (int y = 0; y * SQUARE < size.height(); ++y) {
        for (int x = 0; x * SQUARE < size.width(); ++x) {
            if ((x * x + 3 * y + 2 * x * y + y * y * y) % 5 < 2) {
                ring(x, y, 270);
                ring(x + 1, y + 1, 90);
            } else {
                ring(x + 1, y, 180);
                ring(x, y + 1, 0);
            }
        }
    }
}
}

void TablePattern::SetGround(const QColor& ground)
{
    mGround = ground;
    Repaint();
}

void TablePattern::SetTrack(const QColor& track)
{
    mTrack = track;
    Repaint();
}

void TablePattern::Repaint()
{
    mPainted = {};
    polish();
    emit colorsChanged();
}

void TablePattern::updatePolish()
{
    if (mPainted != size() && !size().isEmpty()) {
        mPainted = size();
        SetSprite(Sprite(size(), [size = size(), ground = mGround, track = mTrack](QPainter& painter) { Paint(painter, size, ground, track); }));
    }
    Picture::updatePolish();
}
