#pragma once
#include "core/BaseManager.h"
#include "engine/Views.h"
#include "engine/WebFiles.h"
#include <QCache>
#include <QObject>

// Pictures whose addresses the server sends: players' photos and the pictures of questions. Each is downloaded once, cut into
// its shape once, and kept: the latest in memory, more on the device.
class RemotePictures : public QObject, public BaseManager<RemotePictures>
{
    Q_OBJECT

public:
    enum Shape { PHOTO, QUESTION };                             // a circle; a card with round corners

    RemotePictures();

    static Sprite GetPlaceholder(Shape shape) { return shape == PHOTO ? Sprites::Get("Player") : Sprite(); }
    Sprite Find(const QString& address, Shape shape) const;     // empty until the picture has arrived

    // Calls `onDone` once, with an empty sprite when the picture can't be had.
    void Load(const QString& address, Shape shape, std::function<void(const Sprite&)> onDone);
    // Calls `onDone` after a time limit even when some pictures are still missing.
    void LoadAll(const QStringList& addresses, Shape shape, std::function<void(bool areAllThere)> onDone);
    // Until the picture arrives, the image shows the shape's placeholder: a figure for a photo, nothing for a question. An image that
    // has been given another sprite meanwhile keeps that one.
    void Show(const Image& image, const QString& address, Shape shape, std::function<void(bool isThere)> onDone = {});

private:
    using Shapes = std::array<Sprite, 2>;
    void Read(const QString& address, const QByteArray& file, bool isRemote);

    WebFiles mFiles;
    QCache<QString, Shapes> mPictures;
    QHash<QString, QList<std::function<void()>>> mWaiting;      // by address: what to do once its picture is there or has failed
};
