/*
 * The mud is painted from a fixed outline, less the places a finger has wiped. Those are kept in
 * mWiped, a mask as large as the layer in pixels, which contains() also reads to let taps through.
 * Fill, Stretch and Wipe each work out the area that changes and leave the painting to Draw. Draw
 * also creates the mask on its first run, so Fill has to come before Wipe. The mask doesn't move
 * with the mud: what runs down over a wiped place stays invisible there.
 */
#include "boosters/obstacles/MudLayer.h"
#include "engine/QmlClass.h"
#include <QPainter>
#include <QPainterPath>

namespace {
constexpr double WIDTH = 1056, HEIGHT = 248;                    // size of the mud below, before it runs down
// Above LOWEST_UNCHANGED the outline has only straight upright sides where growth could touch it,
// so nothing there needs repainting. LOWEST lies just below the deepest drip.
constexpr double EDGE = 12, GROWTH_STEP = 2, LOWEST_UNCHANGED = 182, LOWEST = 250;
constexpr QColor FACE(169, 103, 43), RIM(90, 52, 19), LIGHT(216, 149, 90), DARK(138, 79, 30);

// A cubic Bézier piece: two control points, then the end, which is also the start of the next
// piece. The upper edge runs from left to right, the lower one back, so their order matters.
struct Curve { double x1, y1, x2, y2, x, y; };
constexpr QPointF START(22, 110);
constexpr Curve UPPER_EDGE[] = {{22, 90, 24, 74, 30, 62}, {40, 16, 120, 26, 190, 20}, {300, 8, 380, 30, 480, 18}, {600, 4, 700, 26, 800, 16},
    {900, 8, 1010, 14, 1028, 62}, {1033, 76, 1036, 90, 1036, 110}};
constexpr Curve LOWER_EDGE[] = {{1036, 110, 1036, 140, 1036, 184}, {1036, 196, 1022, 200, 1008, 201}, {996, 205, 968, 202, 950, 196}, {934, 192, 930, 206, 928, 224},
    {924, 246, 894, 246, 890, 224}, {888, 200, 872, 194, 840, 198}, {780, 206, 700, 194, 640, 200}, {612, 204, 610, 212, 606, 232}, {600, 252, 570, 250, 566, 230},
    {562, 204, 540, 196, 500, 200}, {420, 208, 330, 192, 262, 200}, {244, 204, 244, 214, 240, 226}, {234, 242, 208, 240, 204, 222}, {200, 202, 180, 198, 140, 202},
    {80, 206, 22, 208, 22, 184}};

struct Spot { double x, y, radius; bool isLight; };
// Spots below the outline wait for the mud: the one at height 360 shows up when the mud has run
// down that far.
constexpr Spot SPOTS[] = {{128, 70, 16, false}, {420, 160, 20, false}, {690, 62, 22, false}, {930, 150, 20, false}, {300, 56, 13, false}, {846, 66, 12, false},
    {86, 92, 15, true}, {560, 54, 17, true}, {770, 140, 26, true}, {980, 74, 17, true}, {640, 158, 12, true}, {880, 104, 9, true},
    {200, 250, 24, true}, {350, 330, 16, false}, {520, 270, 14, true}, {610, 350, 22, false}, {760, 260, 18, false}, {900, 320, 25, true}, {90, 360, 18, false}, {440, 400, 20, true}};
}

void MudLayer::Fill()
{
    Draw({0, 0, width(), height()});
}

void MudLayer::Stretch(double factor)
{
    // Rounded down to steps of 2, so that small changes of the factor cost no repaint: 1.1 gives
    // 24.8 and thus 24.
    const double growth = GROWTH_STEP * std::floor(HEIGHT * (factor - 1) / GROWTH_STEP), former = std::exchange(mGrowth, growth);
    if (growth == former)
        return;
    // Starts where the former lower edge began, so the factor is expected to grow from call to
    // call. From 0 to 24 the area runs from 182 to 288: the lowest point 250, the growth, the rim
    // of 12 and 2 to spare.
    Draw({0, LOWEST_UNCHANGED + former, width(), LOWEST - LOWEST_UNCHANGED + EDGE + growth - former + 2});
}

void MudLayer::Wipe(QPointF from, QPointF to, double strokeWidth)
{
    if (mWiped.isNull())            // not filled yet
        return;
    const QLineF stroke(PointAt(from), PointAt(to));
    const double reach = strokeWidth / 2 + 1;
    // Reaches EDGE farther down, as the hole in the rim lies that much lower than the stroke.
    const QRectF area = QRectF(stroke.p1(), stroke.p2()).normalized().adjusted(-reach, -reach, reach, reach + EDGE);
    QPainter painter(&mWiped);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(mWiped.width() / width(), mWiped.height() / height());
    painter.setPen(QPen(Qt::black, strokeWidth, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(stroke);
    painter.end();
    // A stroke below the mud is kept in the mask all the same, and shows as a hole once the mud
    // gets there.
    if (const QRectF muddy = area & QRectF(0, 0, width(), LOWEST + EDGE + mGrowth); !muddy.isEmpty())       // the mud hasn't run down to the rest yet
        Draw(muddy);
}

bool MudLayer::contains(const QPointF& point) const
{
    // The point is turned from layer units into mask pixels. Before the first Draw the mask is
    // null, no pixel is valid, and the answer is false.
    const QPoint pixel(int(point.x() * mWiped.width() / width()), int(point.y() * mWiped.height() / height()));
    return mWiped.valid(pixel) && qAlpha(mWiped.pixel(pixel)) > 127;
}

// ---- The picture

QPainterPath MudLayer::Shape() const
{
    QPainterPath path(START);
    for (const Curve& c : UPPER_EDGE)
        path.cubicTo(c.x1, c.y1, c.x2, c.y2, c.x, c.y);
    for (const Curve& c : LOWER_EDGE)
        path.cubicTo(c.x1, c.y1 + mGrowth, c.x2, c.y2 + mGrowth, c.x, c.y + mGrowth);
    path.closeSubpath();
    return path;
}

void MudLayer::DrawMud(QPainter& painter, bool isFace) const
{
    painter.scale(width() / WIDTH, 1);
    if (mIsMirrored) {
        // Flips within the outline's own width: x = 22 lands at 1056 - 22 = 1034.
        painter.translate(WIDTH, 0);
        painter.scale(-1, 1);
    }
    if (!isFace)
        painter.translate(0, EDGE);
    painter.fillPath(Shape(), isFace ? FACE : RIM);
    if (!isFace)
        return;
    // Paints only where the face already is, so spots don't stick out over its edge.
    painter.setCompositionMode(QPainter::CompositionMode_SourceAtop);
    painter.setPen(Qt::NoPen);
    for (const Spot& spot : SPOTS) {
        painter.setBrush(spot.isLight ? LIGHT : DARK);
        painter.drawEllipse(QPointF(spot.x, spot.y), spot.radius * 1.35, spot.radius);
    }
}

// The rim lies under the face and somewhat lower. Both are wiped away alike.
void MudLayer::Draw(const QRectF& area)
{
    Paint(area, [&](QPainter& layer) {
        const QTransform toPixels = layer.transform();
        const QRect pixels = toPixels.mapRect(area).toAlignedRect();
        const int edge = qRound(EDGE * toPixels.m22());
        if (mWiped.isNull()) {
            mWiped = QImage(layer.device()->width(), layer.device()->height(), QImage::Format_ARGB32_Premultiplied);
            mWiped.fill(Qt::transparent);
        }
        const auto draw = [&](bool isFace, bool isWiped) {
            QImage part(pixels.size(), QImage::Format_ARGB32_Premultiplied);
            part.fill(Qt::transparent);
            QPainter painter(&part);
            painter.setRenderHint(QPainter::Antialiasing);
            // Shifted so that the area's corner falls on the part's corner; the rest of the layer
            // isn't drawn.
            painter.setTransform(toPixels * QTransform::fromTranslate(-pixels.x(), -pixels.y()));
            DrawMud(painter, isFace);
            painter.resetTransform();
            painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
            // The rim's hole is cut EDGE lower than the face's. If the face is open from 100 to
            // 150, the rim is open from 112 to 162, and the strip from 100 to 112 shows as the
            // thick edge of the hole. The mask is in pixels already, hence the transform reset
            // before.
            if (isWiped)
                painter.drawImage(-pixels.topLeft() + QPoint(0, isFace ? 0 : edge), mWiped);
            return part;
        };
        layer.resetTransform();
        layer.setClipRect(pixels);
        // Source replaces the old pixels, transparent ones included; with SourceOver the former
        // mud would remain in a new hole.
        layer.setCompositionMode(QPainter::CompositionMode_Source);
        layer.drawImage(pixels, draw(false, true));
        layer.setCompositionMode(QPainter::CompositionMode_SourceOver);
        layer.drawImage(pixels, draw(true, true));
        if (mIsDouble) {
            // Goes beneath what is there, so the unwiped face shows through at half strength in
            // the holes and stays hidden behind opaque mud.
            layer.setCompositionMode(QPainter::CompositionMode_DestinationOver);
            layer.setOpacity(0.5);
            layer.drawImage(pixels, draw(true, false));
        }
    });
}

QML_CLASS(MudLayer)
#include "moc_MudLayer.cpp"
