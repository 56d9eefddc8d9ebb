#pragma once
#include "engine/Sprite.h"
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// Shows a sprite. Pictures that show the same sprite share its texture.
class Picture : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Sprite sprite READ GetSprite WRITE SetSprite NOTIFY spriteChanged)
    Q_PROPERTY(QString source READ Source WRITE SetSource NOTIFY spriteChanged)        // name of a built-in sprite, see Sprites::Get
    Q_PROPERTY(QColor tint READ Tint WRITE SetTint NOTIFY tintChanged)                 // multiplied with the sprite's colours; white changes nothing
    Q_PROPERTY(bool keepAspect READ KeepsAspect WRITE SetKeepAspect NOTIFY shapeChanged)
    Q_PROPERTY(double fillAmount READ FillAmount WRITE SetFillAmount NOTIFY shapeChanged)      // share of the sprite that shows, 0 to 1
    Q_PROPERTY(Fill fill READ GetFill WRITE SetFill NOTIFY shapeChanged)
    Q_PROPERTY(double cutRadius READ CutRadius WRITE SetCutRadius NOTIFY shapeChanged)         // 0 or more: the sprite fills the whole item, with round corners
    Q_PROPERTY(QString awaited MEMBER mAwaited)         // see Image::Await

public:
    enum Fill { LEFT_TO_RIGHT, BOTTOM_TO_TOP, CLOCKWISE };
    Q_ENUM(Fill)

    explicit Picture(QQuickItem* parent = nullptr);

    Sprite GetSprite() const { return mSprite; }
    void SetSprite(const Sprite& sprite);
    QString Source() const { return mSprite.Name(); }
    void SetSource(const QString& name) { SetSprite(Sprites::Get(name)); }
    QColor Tint() const { return mTint; }
    void SetTint(const QColor& tint);
    bool KeepsAspect() const { return mKeepsAspect; }
    void SetKeepAspect(bool keepsAspect) { Reshape(mKeepsAspect, keepsAspect); }
    double FillAmount() const { return mFillAmount; }
    void SetFillAmount(double amount) { Reshape(mFillAmount, std::clamp(amount, 0.0, 1.0)); }
    Fill GetFill() const { return mFill; }
    void SetFill(Fill fill) { Reshape(mFill, fill); }
    double CutRadius() const { return mCutRadius; }
    void SetCutRadius(double radius) { Reshape(mCutRadius, radius); }

signals:
    void spriteChanged();
    void tintChanged();
    void shapeChanged();

protected:
    void geometryChange(const QRectF& geometry, const QRectF& old) override;
    void itemChange(ItemChange change, const ItemChangeData& value) override;
    void updatePolish() override;
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;

private:
    template <class T> void Reshape(T& member, T value)
    {
        if (std::exchange(member, value) == value)
            return;
        polish();
        emit shapeChanged();
    }
    QRectF Place() const;
    double PixelsPerUnit() const;

    Sprite mSprite;
    QString mAwaited;
    QImage mImage;              // the sprite, drawn for the item's present size
    QColor mTint = Qt::white;
    double mFillAmount = 1;
    double mCutRadius = -1;
    Fill mFill = LEFT_TO_RIGHT;
    bool mKeepsAspect = false;
};
