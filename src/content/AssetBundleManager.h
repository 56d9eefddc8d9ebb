#pragma once
#include "content/AssetBundleType.h"
#include "content/ContentBundle.h"
#include "core/BaseManager.h"
#include "core/Event.h"
#include "engine/Tween.h"
#include "engine/WebFiles.h"
#include <map>

// The pictures that change with the server's content: seven bundles, each in the player's language and with a version of its
// own. A version is downloaded once and kept on the device; the one before stays in use until it has been replaced, also over
// restarts of the game.
class AssetBundleManager : public QObject, public BaseManager<AssetBundleManager>
{
    Q_OBJECT

public:
    inline static const Event<double, QString> ASSET_BUNDLE_PROGRESS_EVENT;         // from 0 to 1, and the bundle's name
    inline static const Event<int> ASSET_BUNDLE_TYPE_PART_COMPLETE_EVENT;           // how many bundles are up to date
    inline static const Event<bool> ASSET_BUNDLE_FAILED_EVENT;                      // bundles are still missing after every try; true: the server has answered

    AssetBundleManager();

    // Loads all bundles that are missing or of another version than Params names. Tries a few times, then calls the listener or sends
    // ASSET_BUNDLE_FAILED_EVENT.
    void LoadAllAssetBundles();
    bool IsAllBundleLoaded() const { return mLoaded.size() == AssetBundleType::ALL.size(); }
    int GetCurrentCount() const;                // how many bundles are up to date
    double GetProgress() const;                 // of all bundles together, 0 to 1
    void SetListener(std::function<void()> onDownloadComplete) { mOnDownloadComplete = std::move(onDownloadComplete); }    // one listener, called once
    void ReDownloadAssetBundle(const AssetBundleType& type);
    void ClearForReconnection();                // forgets the tries that wait: LoadAllAssetBundles can then start them at once
    void UnloadAndClearAllBundles();
    void ClearAllCaches() { mFiles.Clear(); }

    static int GetBundleVersion(const AssetBundleType& type, const QString& country);
    static QString GetRemotePath(const AssetBundleType& type, const QString& country, int version);

    // ---- Contents. A missing picture is a blank one.
    const ContentBundle& GetBundle(const AssetBundleType& type) const;         // empty while it is not loaded
    Sprite GetAvatarSprite(int id) const { return GetPicture(AssetBundleType::AVATARS, id); }
    Sprite GetCoverSprite(int id) const { return GetPicture(AssetBundleType::COVERS, id); }
    Sprite GetReactionSprite(int id) const { return GetPicture(AssetBundleType::REACTIONS, id); }
    QList<Sprite> GetEmoteSprites(int emotePackId) const;

private:
    struct Load
    {
        QString address;
        bool isOld = false;                     // loads the version stored last, since the current one can't be had
        bool isAnswered = true;
        int tries = 0;
        TweenId pause = 0;
        double progress = 0;
    };
    struct Loaded
    {
        QString address;
        ContentBundle bundle;
    };

    Sprite GetPicture(const AssetBundleType& type, int id) const;
    static QString GetCurrentAddress(const AssetBundleType& type);
    static QString GetStoredAddress(const AssetBundleType& type);
    bool IsCurrent(const AssetBundleType* type) const;
    void LoadAssetBundle(const AssetBundleType& type);
    void Try(const AssetBundleType& type);
    void Read(const AssetBundleType& type, const QString& address, const QByteArray& file, bool isRemote);
    void OnRead(const AssetBundleType& type, std::optional<ContentBundle> bundle, bool isRemote);
    void GiveUp(const AssetBundleType& type);
    void ReplaceOldFile(const AssetBundleType& type);
    void Finish(bool isRemote);

    WebFiles mFiles;
    std::map<const AssetBundleType*, Load> mLoading;
    std::map<const AssetBundleType*, Loaded> mLoaded;
    std::function<void()> mOnDownloadComplete;
    qint64 mDownloadStarted = 0;
    bool mIsAnswered = true;                    // false: a bundle was given up because nobody answered; true again after the failed event
};
