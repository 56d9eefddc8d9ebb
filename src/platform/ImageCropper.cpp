/*
 * Shows a picture under a square frame and cuts out the part that lies in it. Open() and Zoom()
 * both go through Place(), which sets the shown size and the offset, and Crop() turns these back
 * into pixels of the picture.
 */
#include "platform/ImageCropper.h"
#include "engine/QmlClass.h"

namespace {
constexpr double ZOOM_STEP = 1.25, LARGEST_ZOOM = 4;
}

void ImageCropper::Open(const QImage& picture, OnCropped onCropped)
{
    auto* cropper = CreatePopup<ImageCropper>(true);
    cropper->mPicture = picture;
    cropper->mOnCropped = std::move(onCropped);
    cropper->imgPicture.SetSprite(Sprite(picture));
    cropper->Place(1, {0.5, 0.5});
}

void ImageCropper::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnSmaller, [this] { Zoom(1 / ZOOM_STEP); });
    WhenClicked(btnLarger, [this] { Zoom(ZOOM_STEP); });
    WhenClicked(btnDone, [this] {
        mOnCropped(Crop());
        Hide();
    });
}

void ImageCropper::Zoom(double factor)
{
    // The point in the middle of the frame is kept as a share of the shown size, so it stays there
    // at the new zoom unless an edge gets in the way.
    const QPointF middle = srPicture.Offset() + QPointF(srPicture.GetWidth(), srPicture.GetHeight()) / 2;
    Place(std::clamp(mZoom * factor, 1.0, LARGEST_ZOOM), {middle.x() / mShown.width(), middle.y() / mShown.height()});
}

// The picture always fills the whole frame.
void ImageCropper::Place(double zoom, QPointF middle)
{
    const double side = srPicture.GetWidth();
    mZoom = zoom;
    // With a frame of 300 and a picture of 600 x 400, zoom 1 shows it at 450 x 300. The middle
    // {0.5, 0.5} gives the offset 75, 0, and Crop() then cuts 400 x 400 pixels from 100, 0.
    mShown = QSizeF(mPicture.size()).scaled(side * zoom, side * zoom, Qt::KeepAspectRatioByExpanding);
    srPicture.Stop();
    srPicture.SetContentWidth(mShown.width());
    srPicture.SetContentHeight(mShown.height());
    srPicture.SetOffset({std::clamp(middle.x() * mShown.width() - side / 2, 0.0, mShown.width() - side),
        std::clamp(middle.y() * mShown.height() - side / 2, 0.0, mShown.height() - side)});
}

QImage ImageCropper::Crop() const
{
    const double pixels = mPicture.width() / mShown.width(), side = srPicture.GetWidth() * pixels;
    // Rounding may put the square slightly over the picture's edge, where copy() would add empty
    // pixels.
    return mPicture.copy(QRectF(srPicture.Offset() * pixels, QSizeF(side, side)).toRect().intersected(mPicture.rect()));
}

QML_CLASS(ImageCropper)
#include "moc_ImageCropper.cpp"
