#pragma once
#include "core/Popup.h"

// Cuts a square out of a picture, which the player moves under its frame and makes larger.
class ImageCropper : public Popup<ImageCropper>
{
    Q_OBJECT
    QML_ELEMENT

public:
    using OnCropped = std::function<void(const QImage& square)>;
    static void Open(const QImage& picture, OnCropped onCropped);       // closing the dialog doesn't call `onCropped`

protected:
    void SetListeners() override;

private:
    void Zoom(double factor);
    void Place(double zoom, QPointF middle);    // `middle`: which point of the picture lies in the middle of the frame, from 0 to 1
    QImage Crop() const;

    ScrollView srPicture{this, "srPicture"};
    Image imgPicture{this, "imgPicture"};
    Button btnSmaller{this, "btnSmaller"};
    Button btnLarger{this, "btnLarger"};
    Button btnDone{this, "btnDone"};

    QImage mPicture;
    QSizeF mShown;              // the picture's size on the canvas, at least that of the frame
    double mZoom = 1;
    OnCropped mOnCropped;
};
