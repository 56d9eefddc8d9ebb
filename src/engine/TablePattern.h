#pragma once
#include "engine/Picture.h"

// The background of the pages: a table with a winding pattern, painted once for each size.
class TablePattern : public Picture
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor ground READ Ground WRITE SetGround NOTIFY colorsChanged)
    Q_PROPERTY(QColor track READ Track WRITE SetTrack NOTIFY colorsChanged)

public:
    explicit TablePattern(QQuickItem* parent = nullptr);

    QColor Ground() const { return mGround; }
    void SetGround(const QColor& ground);
    QColor Track() const { return mTrack; }
    void SetTrack(const QColor& track);

signals:
    void colorsChanged();

protected:
    void updatePolish() override;

private:
    void Repaint();

    QColor mGround = "#07226B";
    QColor mTrack = "#0A2A7C";
    QSizeF mPainted;
};
