#include "engine/Picture.h"
#include "engine/QmlClass.h"
#include <QHash>
#include <QMutex>
#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGTexture>
#include <memory>

namespace {
using Key = std::pair<QQuickWindow*, qint64>;

// Guards sTextures: the renderer deletes nodes, and with them textures, on its own thread.
QMutex sMutex;
QHash<Key, std::weak_ptr<QSGTexture>> sTextures;

std::shared_ptr<QSGTexture> TextureOf(QQuickWindow* window, const QImage& image)
{
    const Key key(window, image.cacheKey());
    const QMutexLocker lock(&sMutex);
    if (auto texture = sTextures.value(key).lock())
        return texture;
    const std::shared_ptr<QSGTexture> texture(window->createTextureFromImage(image, QQuickWindow::TextureCanUseAtlas), [key](QSGTexture* dead) {
        {
            const QMutexLocker lock(&sMutex);
            if (sTextures.value(key).expired())
                sTextures.remove(key);
        }
        delete dead;
    });
    sTextures[key] = texture;
    return texture;
}

struct PictureNode : QSGNode
{
    explicit PictureNode(QQuickWindow* window) : image(window->createImageNode()) { appendChildNode(image); }

    QSGImageNode* image;
    std::shared_ptr<QSGTexture> texture;
};

QImage ClockwisePart(const QImage& image, double amount)
{
    QImage part(image.size(), QImage::Format_ARGB32_Premultiplied);
    part.fill(Qt::transparent);
    QPainter painter(&part);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(image);
    const QRectF around(part.rect());
    painter.drawPie(around.marginsAdded(QMarginsF(1, 1, 1, 1) * std::max(around.width(), around.height())), 90 * 16, qRound(-360 * 16 * amount));
    return part;
}

// The middle part of a picture, which fills `pixels`, with round corners.
QImage Cut(const QImage& image, QSize pixels, double radius)
{
    QImage part(pixels, QImage::Format_ARGB32_Premultiplied);
    part.fill(Qt::transparent);
    const QSizeF whole = QSizeF(image.size()).scaled(pixels, Qt::KeepAspectRatioByExpanding);
    QBrush brush(image);
    brush.setTransform(QTransform::fromScale(whole.width() / image.width(), whole.height() / image.height())
        * QTransform::fromTranslate((pixels.width() - whole.width()) / 2, (pixels.height() - whole.height()) / 2));
    QPainter painter(&part);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.setPen(Qt::NoPen);
    painter.setBrush(brush);
    painter.drawRoundedRect(part.rect(), radius, radius);
    return part;
}
}

Picture::Picture(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

void Picture::SetSprite(const Sprite& sprite)
{
    mAwaited.clear();
    if (sprite == mSprite)
        return;
    mSprite = sprite;
    setImplicitSize(sprite.Size().width(), sprite.Size().height());
    polish();
    emit spriteChanged();
}

void Picture::SetTint(const QColor& tint)
{
    if (std::exchange(mTint, tint) == tint)
        return;
    polish();
    emit tintChanged();
}

void Picture::geometryChange(const QRectF& geometry, const QRectF& old)
{
    QQuickItem::geometryChange(geometry, old);
    if (geometry.size() != old.size())
        polish();
}

void Picture::itemChange(ItemChange change, const ItemChangeData& value)
{
    if (change == ItemSceneChange && value.window) {
        connect(value.window, &QQuickWindow::widthChanged, this, &QQuickItem::polish, Qt::UniqueConnection);
        connect(value.window, &QQuickWindow::heightChanged, this, &QQuickItem::polish, Qt::UniqueConnection);
        polish();
    } else if (change == ItemDevicePixelRatioHasChanged) {
        polish();
    }
    QQuickItem::itemChange(change, value);
}

QRectF Picture::Place() const
{
    const QRectF whole(0, 0, width(), height());
    if (!mKeepsAspect)
        return whole;
    const QSizeF size = mSprite.Size().scaled(whole.size(), Qt::KeepAspectRatio);
    return {QPointF(width() - size.width(), height() - size.height()) / 2, size};
}

// Counts the scale of the canvas only. If the scale of a popup that opens counted, too, its pictures would be drawn anew in each
// frame.
double Picture::PixelsPerUnit() const
{
    const QQuickItem* outermost = this;
    while (outermost->parentItem() && outermost->parentItem() != window()->contentItem())
        outermost = outermost->parentItem();
    return (outermost == this ? 1 : outermost->scale()) * window()->effectiveDevicePixelRatio();
}

void Picture::updatePolish()
{
    if (!window())
        return;
    const QSizeF size = Place().size() * PixelsPerUnit();
    const QSize pixels(qCeil(size.width() - 0.01), qCeil(size.height() - 0.01));
    mImage = mSprite.Draw(mCutRadius < 0 ? pixels : mSprite.Size().scaled(pixels, Qt::KeepAspectRatioByExpanding).toSize(), mTint);
    if (mCutRadius >= 0 && !mImage.isNull())
        mImage = Cut(mImage, pixels, mCutRadius * PixelsPerUnit());
    if (mFill == CLOCKWISE && mFillAmount < 1 && !mImage.isNull())
        mImage = ClockwisePart(mImage, mFillAmount);
    update();
}

QSGNode* Picture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    auto* node = static_cast<PictureNode*>(old);
    if (mImage.isNull() || mFillAmount <= 0) {
        delete node;
        return nullptr;
    }
    if (!node)
        node = new PictureNode(window());
    node->image->setFiltering(smooth() ? QSGTexture::Linear : QSGTexture::Nearest);

    auto texture = TextureOf(window(), mImage);
    node->image->setTexture(texture.get());
    node->texture = std::move(texture);         // may delete the former texture, which `image` no longer uses
    QRectF place = Place();
    QRectF part(QPointF(), mImage.size());
    if (mFill == LEFT_TO_RIGHT) {
        place.setWidth(place.width() * mFillAmount);
        part.setWidth(part.width() * mFillAmount);
    } else if (mFill == BOTTOM_TO_TOP) {
        place.setTop(place.bottom() - place.height() * mFillAmount);
        part.setTop(part.bottom() - part.height() * mFillAmount);
    }
    node->image->setRect(place);
    node->image->setSourceRect(part);
    return node;
}

QML_CLASS(Picture)
#include "moc_Picture.cpp"
