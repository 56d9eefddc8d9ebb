#include "engine/TablePattern.h"
#include "engine/QmlClass.h"
#include <QCache>
#include <QHash>
#include <QPainter>

namespace {
constexpr int SQUARE = 216, LINE = 64;

// Paints one square of the pattern, with quarter rings around two opposite corners.
QImage PaintSquare(QSize pixels, bool isFalling, const QColor& ground, const QColor& track)
{
    QImage square(pixels, QImage::Format_ARGB32_Premultiplied);
    square.fill(ground);
    QPainter painter(&square);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(double(pixels.width()) / SQUARE, double(pixels.height()) / SQUARE);
    painter.setPen(QPen(track, LINE));
    for (const int side : {0, 1})
        painter.drawEllipse(QPointF(side * SQUARE, (isFalling ? side : 1 - side) * SQUARE), SQUARE / 2.0, SQUARE / 2.0);
    return square;
}

// Paints the pattern from squares. Most of them are alike, so each kind is painted only once. They lie on whole pixels, so that no seam
// shows.
void Paint(QPainter& painter, QSizeF size, const QColor& ground, const QColor& track)
{
    const double scale = painter.device()->width() / size.width();
    const auto edge = [scale](int index) { return qRound(index * SQUARE * scale); };
    QHash<QString, QImage> squares;
    painter.resetTransform();
    painter.setCompositionMode(QPainter::CompositionMode_Source);
    for (int y = 0; y * SQUARE < size.height(); ++y) {
        for (int x = 0; x * SQUARE < size.width(); ++x) {
            const QSize pixels(edge(x + 1) - edge(x), edge(y + 1) - edge(y));
            const bool isFalling = (x * x + 3 * y + 2 * x * y + y * y * y) % 5 < 2;
            QImage& square = squares[QString("%1 %2 %3").arg(pixels.width()).arg(pixels.height()).arg(isFalling)];
            if (square.isNull())
                square = PaintSquare(pixels, isFalling, ground, track);
            painter.drawImage(edge(x), edge(y), square);
        }
    }
}

// Pages of the same size and colours share one picture.
Sprite GetTable(QSizeF size, const QColor& ground, const QColor& track)
{
    constexpr int MOST = 8;
    static QCache<QString, Sprite> sTables(MOST);
    const QString key = QString("%1 %2 %3 %4").arg(size.width()).arg(size.height()).arg(ground.name(QColor::HexArgb), track.name(QColor::HexArgb));
    if (!sTables.contains(key))
        sTables.insert(key, new Sprite(size, [=](QPainter& painter) { Paint(painter, size, ground, track); }));
    return *sTables.object(key);
}
}

TablePattern::TablePattern(QQuickItem* parent) : Picture(parent)
{
    setSmooth(false);       // the pattern is painted pixel for pixel, and never scaled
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
        SetSprite(GetTable(size(), mGround, mTrack));
    }
    Picture::updatePolish();
}

QML_CLASS(TablePattern)
#include "moc_TablePattern.cpp"
