#include "engine/PaintLayer.h"
#include "engine/CanvasController.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>
#include <memory>

namespace {
constexpr int TILE = 128;       // pixels of a side

struct TileNode : QSGNode
{
    explicit TileNode(QQuickWindow* window) : image(window->createImageNode()) { appendChildNode(image); }

    QSGImageNode* image;
    std::unique_ptr<QSGTexture> texture;
};

// Without a graphics card Qt puts tiles that are added later into their places only if they lie in a transform node.
struct LayerNode : QSGTransformNode
{
    QHash<int, TileNode*> tiles;
};
}

PaintLayer::PaintLayer(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

QPointF PaintLayer::PointAt(QPointF worldPosition) const
{
    return mapFromScene(Stage::Canvas()->ToScene(worldPosition));
}

int PaintLayer::Columns() const
{
    return (mImage.width() + TILE - 1) / TILE;
}

QRect PaintLayer::Tile(int index) const
{
    return QRect(index % Columns() * TILE, index / Columns() * TILE, TILE, TILE) & mImage.rect();
}

void PaintLayer::Paint(const QRectF& area, const std::function<void(QPainter&)>& paint)
{
    if (mImage.isNull()) {
        // Not window(): a layer that was just destroyed has none, and may still be painted before it is deleted.
        const QSizeF size = this->size() * Stage::Window()->effectiveDevicePixelRatio() / Stage::Canvas()->UnitsPerPixel();
        mImage = QImage(qCeil(size.width()), qCeil(size.height()), QImage::Format_ARGB32_Premultiplied);
        mImage.fill(Qt::transparent);
    }
    QPainter painter(&mImage);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.scale(mImage.width() / width(), mImage.height() / height());
    painter.setClipRect(area);
    const QRect pixels = painter.transform().mapRect(area).toAlignedRect() & mImage.rect();
    paint(painter);
    if (pixels.isEmpty())
        return;
    for (int y = pixels.top() / TILE; y <= pixels.bottom() / TILE; ++y) {
        for (int x = pixels.left() / TILE; x <= pixels.right() / TILE; ++x)
            mChanged.insert(y * Columns() + x);
    }
    mPainted += mChanged;
    update();
}

void PaintLayer::geometryChange(const QRectF& geometry, const QRectF& old)
{
    QQuickItem::geometryChange(geometry, old);
    update();       // the painted picture stretches with the item
}

QSGNode* PaintLayer::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    auto* node = static_cast<LayerNode*>(old);
    if (!node) {
        node = new LayerNode;
        mChanged = mPainted;
    }
    for (const int index : std::exchange(mChanged, {})) {
        TileNode*& tile = node->tiles[index];
        if (!tile) {
            tile = new TileNode(window());
            tile->image->setFiltering(QSGTexture::Linear);
            tile->image->setSourceRect({QPointF(), Tile(index).size()});
        }
        std::unique_ptr<QSGTexture> texture(window()->createTextureFromImage(mImage.copy(Tile(index))));
        tile->image->setTexture(texture.get());
        tile->texture = std::move(texture);         // deletes the former texture, which `image` no longer uses
        if (!tile->parent())                        // comes after setTexture: Qt draws a node as soon as it has been added
            node->appendChildNode(tile);
    }
    const QTransform toUnits = QTransform::fromScale(width() / qMax(1, mImage.width()), height() / qMax(1, mImage.height()));
    for (auto tile = node->tiles.cbegin(); tile != node->tiles.cend(); ++tile) {
        const QRectF place = toUnits.mapRect(QRectF(Tile(tile.key())));
        if (place != (*tile)->image->rect())
            (*tile)->image->setRect(place);         // makes Qt draw the tile anew
    }
    return node;
}

QML_CLASS(PaintLayer)
#include "moc_PaintLayer.cpp"
