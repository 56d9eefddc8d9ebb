#include "ui/MovingPicture.h"
#include "core/LocalizationManager.h"
#include "engine/Frame.h"
#include "engine/Picture.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "engine/View.h"

namespace {
constexpr double STEPS_A_SECOND = 30;
}

MovingPicture::MovingPicture(QQuickItem* parent) : QQuickItem(parent)
{
    Frame::EachFrame(this, Frame::UPDATE, [this] {
        // Each move makes Qt draw the whole window again. These motions are slow, so all pictures move in the same few frames.
        const int step = int(Frame::Time() * STEPS_A_SECOND);
        if (step != mStep && View(this).IsDrawn()) {
            mStep = step;
            Move();
        }
    });
}

void MovingPicture::SetSprite(const MovingSprite& sprite, double cutRadius)
{
    mCutRadius = cutRadius;
    qDeleteAll(mLayers);
    mLayers.clear();
    mSprite = sprite;
    setImplicitSize(sprite.size.width(), sprite.size.height());
    for (const MovingSprite::Layer& layer : sprite.layers) {
        if (layer.text.isEmpty()) {
            auto* picture = new Picture(this);
            picture->SetSprite(layer.picture);
            mLayers.append(picture);
        } else {
            mLayers.append(Stage::Instantiate("Prefabs/Items/MovingPictureText", this));
            mLayers.last()->setProperty("text", LocalizationManager::GetString(layer.text));
            mLayers.last()->setProperty("color", layer.color);
        }
    }
    Arrange();
}

void MovingPicture::geometryChange(const QRectF& geometry, const QRectF& old)
{
    QQuickItem::geometryChange(geometry, old);
    if (geometry.size() != old.size())
        Arrange();
}

// Gives each layer its size on the screen. Scaling the whole item instead would make pictures flicker and round shapes fray.
void MovingPicture::Arrange()
{
    if (mSprite.IsNull())
        return;
    const bool isCut = mCutRadius >= 0;
    const QSizeF shown = mSprite.size.scaled(size(), isCut ? Qt::KeepAspectRatioByExpanding : Qt::KeepAspectRatio);
    const double scale = shown.width() / mSprite.size.width();
    const QRectF visible({(shown.width() - width()) / 2 / scale, (shown.height() - height()) / 2 / scale}, size() / scale);
    for (int i = 0; i < mLayers.size(); ++i) {
        const MovingSprite::Layer& layer = mSprite.layers[i];
        const bool isGround = isCut && layer.size == mSprite.size;
        mLayers[i]->setSize(isGround ? size() : layer.size * scale);
        mLayers[i]->setVisible(isGround || !isCut || visible.contains(layer.Reach()));
        if (isGround)
            mLayers[i]->setProperty("cutRadius", mCutRadius);
        if (layer.fontSize > 0)
            mLayers[i]->setProperty("fontSize", layer.fontSize * scale);
    }
    mScale = scale;
    Move();
}

void MovingPicture::Move()
{
    const QPointF middle(width() / 2, height() / 2), ownMiddle(mSprite.size.width() / 2, mSprite.size.height() / 2);
    for (int i = 0; i < mLayers.size(); ++i) {
        const MovingSprite::Layer& layer = mSprite.layers[i];
        const MovingSprite::Layer::Pose pose = layer.At(Frame::Time());
        const QPointF place = middle + (layer.place - ownMiddle + pose.offset) * mScale;
        mLayers[i]->setPosition(place - QPointF(mLayers[i]->width(), mLayers[i]->height()) / 2);
        mLayers[i]->setRotation(pose.angle);
        mLayers[i]->setScale(pose.scale);
        mLayers[i]->setOpacity(pose.opacity);
    }
}

QML_CLASS(MovingPicture)
#include "moc_MovingPicture.cpp"
