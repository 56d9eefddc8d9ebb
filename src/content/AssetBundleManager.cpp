#include "content/AssetBundleManager.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppSettings.h"
#include "core/BaseUtilityController.h"
#include "core/DateUtils.h"
#include "core/L.h"
#include "core/PreferenceHelper.h"
#include "engine/Background.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"
#include <numeric>

namespace {
constexpr int TRIES = 3;
constexpr double FIRST_PAUSE = 1;           // seconds, doubled for each further try
constexpr qint64 DISK_SPACE = 100 * 1024 * 1024;

PreferenceKey VersionsKey(const QString& country)
{
    return country == "US" ? PreferenceKey::BUNDLE_VERSIONS_US : PreferenceKey::BUNDLE_VERSIONS_TR;
}

QMap<QString, int> StoredVersions(const QString& country)
{
    return PreferenceHelper::GetData<QMap<QString, int>>(VersionsKey(country)).value_or(QMap<QString, int>());
}

QString Fill(QString path, const AssetBundleType& type, const QString& country, int version)
{
    if (version == 0)
        return {};
    return path.replace("{VERSION}", QString::number(version)).replace("{PLATFORM}", "android").replace("{COUNTRY}", country).replace("{TYPE}", type.GetName());
}
}

AssetBundleManager::AssetBundleManager() : mFiles("Bundles", ContentBundle::LONGEST_FILE, DISK_SPACE)
{
}

int AssetBundleManager::GetBundleVersion(const AssetBundleType& type, const QString& country)
{
    const Params& params = ClientState::Current().GetParamsData().GetParams();
    for (const QMap<QString, int>& versions : country == "US" ? params.bundle_version_us : params.bundle_version_tr) {
        if (versions.contains(type.GetName()))
            return versions[type.GetName()];
    }
    return 0;
}

QString AssetBundleManager::GetRemotePath(const AssetBundleType& type, const QString& country, int version)
{
    return Fill(ClientState::Current().GetParamsData().GetParams().bundle_url, type, country, version);
}

QString AssetBundleManager::GetCurrentAddress(const AssetBundleType& type)
{
    const QString country = LocalizationManager::GetLanguageCode();
    return GetRemotePath(type, country, GetBundleVersion(type, country));
}

QString AssetBundleManager::GetStoredAddress(const AssetBundleType& type)
{
    const QString country = LocalizationManager::GetLanguageCode();
    return Fill(AppSettings::Instance()->GetLastSavedAssetBundleUrl(), type, country, StoredVersions(country).value(type.GetName()));
}

bool AssetBundleManager::IsCurrent(const AssetBundleType* type) const
{
    const auto loaded = mLoaded.find(type);
    return loaded != mLoaded.end() && loaded->second.address == GetCurrentAddress(*type);
}

int AssetBundleManager::GetCurrentCount() const
{
    return int(std::count_if(AssetBundleType::ALL.begin(), AssetBundleType::ALL.end(), [this](auto* type) { return IsCurrent(type); }));
}

double AssetBundleManager::GetProgress() const
{
    const double arrived = std::accumulate(mLoading.begin(), mLoading.end(), 0.0, [](double sum, const auto& entry) { return sum + entry.second.progress; });
    return (GetCurrentCount() + arrived) / AssetBundleType::ALL.size();
}

// ---- Loading

void AssetBundleManager::LoadAllAssetBundles()
{
    mDownloadStarted = DateUtils::GetUtcNowSec();
    for (const AssetBundleType* type : AssetBundleType::ALL) {
        if (!IsCurrent(type))
            LoadAssetBundle(*type);
    }
    Finish(false);
}

void AssetBundleManager::LoadAssetBundle(const AssetBundleType& type)
{
    if (mLoading.contains(&type))
        return;
    const QString address = GetCurrentAddress(type);
    mLoading[&type] = {address};
    address.isEmpty() ? GiveUp(type) : Try(type);
}

void AssetBundleManager::Try(const AssetBundleType& type)
{
    Load& load = mLoading.at(&type);
    ++load.tries;
    load.pause = 0;
    const QString address = load.address;
    if (const QByteArray kept = mFiles.GetKept(address); !kept.isEmpty()) {
        Read(type, address, kept, false);
        return;
    }
    mFiles.Download(address, [=, this, &type](const QByteArray& file) { Read(type, address, file, true); },
        [this, &type](double progress) {
            if (const auto load = mLoading.find(&type); load != mLoading.end())
                load->second.progress = progress;
            BaseUtilityController::SendEvent(ASSET_BUNDLE_PROGRESS_EVENT, progress, type.GetName());
        });
}

void AssetBundleManager::Read(const AssetBundleType& type, const QString& address, const QByteArray& file, bool isRemote)
{
    RunInBackground(this, [file] { return ContentBundle::Read(file); }, [=, this, &type](std::optional<ContentBundle> bundle) {
        const auto load = mLoading.find(&type);
        if (load == mLoading.end() || load->second.address != address)
            return;                             // the bundles were unloaded meanwhile
        load->second.isAnswered = !file.isNull();
        if (!bundle)
            mFiles.Forget(address);
        else if (isRemote)
            mFiles.Keep(address, file);
        OnRead(type, std::move(bundle), isRemote);
        Finish(isRemote);
    });
}

void AssetBundleManager::OnRead(const AssetBundleType& type, std::optional<ContentBundle> bundle, bool isRemote)
{
    Load& load = mLoading.at(&type);
    Tween::Cancel(load.pause);                  // an earlier load of the same file may answer while this one waits for its next try
    if (load.address != (load.isOld ? GetStoredAddress(type) : GetCurrentAddress(type))) {
        mLoading.erase(&type);                  // another language or version is wanted by now
        LoadAssetBundle(type);
    } else if (bundle) {
        mLoaded[&type] = {load.address, std::move(*bundle)};
        if (!load.isOld)
            ReplaceOldFile(type);
        mLoading.erase(&type);
        BaseUtilityController::SendEvent(ASSET_BUNDLE_TYPE_PART_COMPLETE_EVENT, GetCurrentCount());
        if (isRemote)
            AnalyticsManager::Instance()->LogEvent("asset_bundle_part_downloaded", type.GetName());
    } else if (load.tries < TRIES) {
        load.progress = 0;
        load.pause = Tween::Delay(this, FIRST_PAUSE * (1 << (load.tries - 1)), [this, &type] { Try(type); });
    } else {
        GiveUp(type);
    }
}

void AssetBundleManager::GiveUp(const AssetBundleType& type)
{
    Load& load = mLoading.at(&type);
    L::E("Bundle failed: " + load.address, LogEnvType::PROD);
    AppConfig::Instance()->ForgetParamsVersion();           // the parameters may name a wrong version: the next start reads them again
    mIsAnswered &= load.isAnswered;
    const QString stored = load.isOld || mLoaded.contains(&type) ? QString() : GetStoredAddress(type);
    const QByteArray file = mFiles.GetKept(stored);
    if (file.isEmpty()) {
        mLoading.erase(&type);
        return;
    }
    load = {stored, true};
    Read(type, stored, file, false);
}

void AssetBundleManager::ReplaceOldFile(const AssetBundleType& type)
{
    const QString country = LocalizationManager::GetLanguageCode();
    const int version = GetBundleVersion(type, country);
    QMap<QString, int> versions = StoredVersions(country);
    const int old = std::exchange(versions[type.GetName()], version);
    if (old == version)
        return;
    mFiles.Forget(GetRemotePath(type, country, old));
    Extension::SaveData(versions, VersionsKey(country));
}

void AssetBundleManager::Finish(bool isRemote)
{
    if (!IsAllBundleLoaded()) {
        if (mLoading.empty())
            ASSET_BUNDLE_FAILED_EVENT.Send(std::exchange(mIsAnswered, true));
        return;
    }
    if (GetCurrentCount() == int(AssetBundleType::ALL.size()))
        AppSettings::Instance()->SetLastSavedAssetBundleUrl(ClientState::Current().GetParamsData().GetParams().bundle_url);
    const bool isReported = isRemote && mLoading.empty();
    if (isReported)
        AnalyticsManager::Instance()->LogEvent("all_asset_bundles_downloaded", double(DateUtils::GetUtcNowSec() - mDownloadStarted));
    if (const auto onDownloadComplete = std::exchange(mOnDownloadComplete, {}))
        onDownloadComplete();
    if (isReported)
        AnalyticsManager::Instance()->LogEvent("all_asset_bundles_loaded");
}

void AssetBundleManager::ReDownloadAssetBundle(const AssetBundleType& type)
{
    if (mLoading.contains(&type))
        return;
    mFiles.Forget(GetCurrentAddress(type));
    LoadAssetBundle(type);
}

void AssetBundleManager::ClearForReconnection()
{
    std::erase_if(mLoading, [](const auto& entry) {
        Tween::Cancel(entry.second.pause);
        return entry.second.pause != 0;
    });
}

void AssetBundleManager::UnloadAndClearAllBundles()
{
    for (const auto& [type, load] : mLoading)
        Tween::Cancel(load.pause);
    mLoading.clear();
    mLoaded.clear();
}

// ---- Contents

const ContentBundle& AssetBundleManager::GetBundle(const AssetBundleType& type) const
{
    static const ContentBundle sNothing;
    const auto loaded = mLoaded.find(&type);
    return loaded == mLoaded.end() ? sNothing : loaded->second.bundle;
}

Sprite AssetBundleManager::GetPicture(const AssetBundleType& type, int id) const
{
    static const Sprite sBlank = [] {
        QImage image(1, 1, QImage::Format_ARGB32_Premultiplied);
        image.fill(Qt::transparent);
        return Sprite(image);
    }();
    const Sprite picture = GetBundle(type).pictures.value(type.GetItemPathById(id));
    if (!picture.IsNull())
        return picture;
    L::E("Not found in bundle: " + type.GetItemPathById(id), LogEnvType::PROD);
    return sBlank;
}

QList<Sprite> AssetBundleManager::GetEmoteSprites(int emotePackId) const
{
    return GetBundle(AssetBundleType::EMOTE_PACKS).emotePacks.value(qsizetype(emotePackId) - 1);
}

#include "moc_AssetBundleManager.cpp"
