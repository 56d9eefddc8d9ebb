/*
 * Serves the game's content over HTTP: catalogues, bundles, pictures, pages and texts. Catalogues
 * and bundle sources pass through `Read`, which keeps the parsed files and reads one again when
 * its time of change differs. `Get` adds a version computed from the content, and to the params
 * the versions of the bundles; `File` gives out a bundle only under that same version. The tables
 * at the end tie the names of HTTP calls to these methods.
 */
#include "Catalogues.h"
#include "BundlePacker.h"
#include "ContentPicture.h"
#include "GameServer.h"
#include "Shop.h"
#include <QCryptographicHash>
#include <QDirIterator>
#include <QFile>
#include <QFileInfo>
#include <QJsonDocument>
#include <QRegularExpression>
#include <QtEndian>

namespace server {
namespace {
const char* const BUNDLE_TYPES[] = {"avatars", "covers", "category_icons", "emotes", "reactions", "offers", "promos"};

int Version(const QByteArray& content)
{
    // The first four bytes of the hash, brought into the range 1 to 1,000,000,000, which fits an
    // int and leaves out 0: 2,500,000,000 becomes 500,000,001.
    const QByteArray hash = QCryptographicHash::hash(content, QCryptographicHash::Md5);
    return 1 + qFromLittleEndian<quint32>(hash.constData()) % 1'000'000'000;
}

// NAME.json, or NAME.tr.json where the Turkish content differs.
QString InLanguage(const QString& path, const std::string& country)
{
    return country == "TR" && QFile::exists(path + ".tr.json") ? path + ".tr.json" : path + ".json";
}

QByteArray Content(const QString& path)
{
    QFile file(path);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

void KeepWhole(Json& records, Catalogues::IsWhole* isWhole, const QString& path)
{
    // If `records` is no array, this throws, and `Read` keeps the former content.
    std::erase_if(records.get_ref<Json::array_t&>(), [&](const Json& record) {
        try {
            if (isWhole(record))
                return false;
        } catch (const Json::exception&) {
            // A missing key, at which `isWhole` has thrown: the record is left out, too.
        }
        qWarning("%s: left out, since something is missing or wrong: %s", qPrintable(path), record.dump().substr(0, 100).c_str());
        return true;
    });
}

HttpAnswer Answer(const QByteArray& content, const char* type)
{
    return content.isEmpty() ? HttpAnswer{{}, "text/plain", 404} : HttpAnswer{content, type};
}
}

std::string Country(const std::string& text)
{
    return text.starts_with("TR") || text.starts_with("tr") ? "TR" : "US";
}

// The cache tells apart only path and host, so a path needs the same `key` and `isWhole` each
// time. The reference stays valid while the map grows, but its content changes when an edited file
// is read again.
const Json& Catalogues::Read(const QString& path, const std::string& key, IsWhole* isWhole) const
{
    const std::string host = mServer.Url(); // it changes when the server begins to listen, so it belongs to the key of `mParsed`
    const Json nothing = key.empty() || key == "params" ? Json::object() : Json::array();
    // A new entry has no time, and neither has a file that doesn't exist: they are equal, so
    // `nothing` is returned without a warning.
    Parsed& parsed = mParsed.try_emplace({path, host}, QDateTime(), nothing).first->second;
    const QDateTime changed = QFileInfo(path).lastModified();
    if (parsed.changed == changed)
        return parsed.content;
    // Noted before parsing, so that a faulty file is tried and logged once, not at each request.
    parsed.changed = changed;
    QByteArray text = Content(path);
    text.replace("{HOST}", QByteArray::fromStdString(host));
    try {
        Json content = Json::parse(text.toStdString());
        if (!key.empty())
            content = Json(content.at(key));
        if (isWhole)
            KeepWhole(content, isWhole, path);
        parsed.content = content;
    } catch (const Json::exception& error) {
        qWarning("%s can't be read: %s", qPrintable(path), error.what());
    }
    return parsed.content;
}

const Json& Catalogues::Catalogue(const std::string& name, const std::string& country) const
{
    return Read(InLanguage(mFolder + "/catalogues/" + QString::fromStdString(name), country), name, name == "products" ? IsProduct : nullptr);
}

Json Catalogues::Get(const std::string& name, const std::string& country) const
{
    Json catalogue{{name, Catalogue(name, country)}};
    if (name == "params") {
        Json& params = catalogue["params"];
        Json turkish, english;
        for (const char* type : BUNDLE_TYPES) {
            turkish[type] = BundleVersion(type, "TR");
            english[type] = BundleVersion(type, "US");
        }
        params["bundle_version_tr"] = Json::array({turkish});
        params["bundle_version_us"] = Json::array({english});
        if (!mServer.levers.minVersion.empty())
            params["min_android_version"] = params["min_ios_version"] = mServer.levers.minVersion;
    }
    // Computed after the bundle versions and the lever are in, so that a changed bundle in either
    // language also gives the params a new version.
    catalogue["v"] = Version(QByteArray::fromStdString(catalogue.dump()));
    return catalogue;
}

const Json& Catalogues::Params() const
{
    return Catalogue("params", "US");
}

Json Catalogues::Data(const std::string& name, IsWhole* isWhole) const
{
    return Read(mFolder + '/' + QString::fromStdString(name) + ".json", {}, isWhole);
}

int Catalogues::Param(const char* key) const
{
    return Number(Params(), key);
}

QByteArray Catalogues::BundleSource(const QString& type, const std::string& country) const
{
    // Parsed and written anew, so that spaces and line breaks in the file don't change the
    // version.
    return QByteArray::fromStdString(Read(InLanguage(mFolder + "/bundles/" + type, country), {}, nullptr).dump());
}

// Computed from the bundle's sources: packing the bundle would take too long just for its version.
int Catalogues::BundleVersion(const QString& type, const std::string& country) const
{
    QByteArray sources = BundleSource(type, country);
    QDirIterator pictures(mFolder + "/bundles/svg", QDir::Files);
    // Sorted by path, since QDirIterator promises no order and the version depends on it.
    std::map<QString, QByteArray> used;
    while (pictures.hasNext()) {
        const QString path = pictures.next();
        // In the JSON text a name follows a quote and ends at a space or a quote: cup.svg is used
        // by "cup" and "cup 3", not by "cup_gold".
        const QByteArray name = '"' + pictures.fileInfo().baseName().toUtf8();
        if (sources.contains(name + ' ') || sources.contains(name + '"'))
            used[path] = Content(path);
    }
    // Added only after the search, so that quoted words inside a drawing aren't taken for names of
    // pictures.
    for (const auto& [path, picture] : used)
        sources += picture;
    return Version(sources);
}

HttpAnswer Catalogues::File(const QString& path)
{
    static const QRegularExpression shape("^(bundles/(?<country>TR|US)/android|pictures|pages|translations)/(?<file>[\\w-]+(\\.\\w+)?)$");
    const auto match = shape.match(path);
    const QString file = match.captured("file");
    if (path.startsWith("bundles/") && match.hasMatch())
        return Bundle(match.captured("country"), file);
    if (path.startsWith("pictures/") && match.hasMatch())
        return Answer(mServer.levers.missingPictures ? QByteArray() : DrawPicture(mFolder + '/' + path), "image/png");
    return Answer(match.hasMatch() ? Content(mFolder + '/' + path) : QByteArray(),
                  path.endsWith(".html") ? "text/html; charset=utf-8" : "application/json");
}

HttpAnswer Catalogues::Bundle(const QString& country, const QString& file)
{
    // "category_icons_17" is split at its last underscore into the type "category_icons" and the
    // version 17.
    const QString type = file.section('_', 0, -2);
    // Tested first below, since the type becomes part of a file's path. A version that is no
    // number becomes 0, which `Version` never returns.
    const bool known = std::find(std::begin(BUNDLE_TYPES), std::end(BUNDLE_TYPES), type.toStdString()) != std::end(BUNDLE_TYPES);
    const auto& missing = mServer.levers.missingBundles;
    if (!known || file.section('_', -1).toInt() != BundleVersion(type, country.toStdString())
        || std::find(missing.begin(), missing.end(), type.toStdString()) != missing.end())
        return {{}, "text/plain", 404};
    // The version is part of the key, so changed sources get a new entry. If packing fails, the
    // entry stays empty and the next request tries again.
    QByteArray& bundle = mBundles[country + '/' + file];
    if (bundle.isEmpty())
        bundle = PackBundle(type, QJsonDocument::fromJson(BundleSource(type, country.toStdString())).object(), mFolder);
    return Answer(bundle, "application/octet-stream");
}

namespace {
const char* const CATALOGUES[] = {"params", "categories", "products", "quick_msgs", "boosters", "emote_packs", "reactions",
                                  "cover_images", "leagues", "avatars", "trophy_road"};

// The "v" in the file of the texts. It must only grow, since the client fetches texts only when their version is higher than its own.
int TextVersion(GameServer& server, const char* file)
{
    return Number(server.catalogues->Data(file), "v");
}

Json Versions(GameServer& server, const Json& form)
{
    Json versions{{"boxes", 1}, {"friends", 1},
                  {"localization_us", TextVersion(server, "translations/US")}, {"localization_tr", TextVersion(server, "translations/TR")},
                  {"localization_curses_us", 1}, {"localization_curses_tr", 1}};
    // The same `Get` and country as in `catalogueCalls`, so that the version told here is the one
    // that the catalogue will carry.
    for (const std::string name : CATALOGUES)
        versions[name == "categories" ? "category" : name] = server.catalogues->Get(name, Country(Text(form, "locale")))["v"];
    return versions;
}

Json CheckCountry(GameServer& server, const Json& form)
{
    return {{"country", server.levers.country.empty() ? Country(Text(form, "locale")) : server.levers.country}};
}

Json ServerConfig(GameServer& server, const Json&)
{
    return {{"ip", server.Host()}, {"port", std::to_string(server.Port())}, {"active", true},
            {"maintenance", server.levers.maintenance}, {"ends_at", server.levers.maintenanceEndsAt}};
}
}

const HttpCalls calls{{"config", ServerConfig}, {"country", CheckCountry}, {"versions", Versions}};

const HttpCalls catalogueCalls([] {
    // Each handler owns a copy of `name`, since the loop's string is gone when a request arrives.
    std::vector<HttpCalls::Entry> all;
    for (const std::string name : CATALOGUES)
        all.emplace_back(name, [name](GameServer& server, const Json& form) { return server.catalogues->Get(name, Country(Text(form, "locale"))); });
    return all;
}());
}
