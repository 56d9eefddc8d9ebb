#pragma once
#include "core/Popup.h"

// Cuts a square out of a picture, which the player moves under its frame and makes larger.
class ImageCropper : public Popup<ImageCropper>
{
    Q_OBJECT
    QML_ELEMENT

public:
    using OnCropped = std::function<void(const QImage& square)>;
    static void Open(const QImage& picture, OnCropped onCropped);       // not called when the player closes it

protected:
    void SetListeners() override;

private:
    void Zoom(double factor);
    void Place(double zoom, QPointF middle);    // the middle of the frame, as a part of the picture
    QImage Crop() const;

    ScrollView srPicture{this, "srPicture"};
    Image imgPicture{this, "imgPicture"};
    Button btnSmaller{this, "btnSmaller"};
    Button btnLarger{this, "btnLarger"};
    Button btnDone{this, "btnDone"};

    QImage mPicture;
    QSizeF mShown;              // its size on the canvas; the frame shows a part
    double mZoom = 1;
    OnCropped mOnCropped;
};
