#pragma once
#include "core/BaseManager.h"
#include "engine/Views.h"
#include "engine/WebFiles.h"
#include <QCache>
#include <QObject>

// Pictures whose addresses the server sends: players' photos and those of questions. Each is downloaded once, cut into its
// shape once, and kept: the latest in memory, more on the device.
class RemotePictures : public QObject, public BaseManager<RemotePictures>
{
    Q_OBJECT

public:
    enum Shape { PHOTO, QUESTION };                             // a circle; a card with round corners

    RemotePictures();

    static Sprite GetPlaceholder(Shape shape) { return shape == PHOTO ? Sprites::Get("Player") : Sprite(); }
    Sprite Find(const QString& address, Shape shape) const;     // none while it has not arrived

    // Every call ends with one of `onDone`, with no sprite when the picture could not be had.
    void Load(const QString& address, Shape shape, std::function<void(const Sprite&)> onDone);
    // Ends after some time even when pictures are still on their way.
    void LoadAll(const QStringList& addresses, Shape shape, std::function<void(bool areAllThere)> onDone);
    // While it is on its way, or missing, the image holds the shape's placeholder: a figure, or nothing for a question. One that
    // shows something else by the time the picture arrives keeps that.
    void Show(const Image& image, const QString& address, Shape shape, std::function<void(bool isThere)> onDone = {});

private:
    using Shapes = std::array<Sprite, 2>;
    void Read(const QString& address, const QByteArray& file, bool isRemote);

    WebFiles mFiles;
    QCache<QString, Shapes> mPictures;
    QHash<QString, QList<std::function<void()>>> mWaiting;      // for an address
};
