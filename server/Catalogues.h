#pragma once
#include "HttpServer.h"
#include <QDateTime>
#include <QHash>

namespace server {
// The game's content from the data folder. An edited file counts from the next request on. While a file can't be read, its former
// content stays, and records that lack something are left out; the log tells each such fault once. Versions are computed from the
// content that clients get, so that clients download it again whenever it has changed, and only then.
class Catalogues
{
public:
    using IsWhole = bool(const Json& record); // false or an exception: the record lacks something

    Catalogues(GameServer& server, const QString& folder) : mServer(server), mFolder(folder) {}

    // {name: [...], "v": version}; `country` is "TR" or "US".
    Json Get(const std::string& name, const std::string& country) const;
    int Param(const char* key) const;
    const Json& Params() const;
    Json Data(const std::string& name, IsWhole* isWhole = nullptr) const; // the content of NAME.json, which clients never get

    // The bundle, picture, page or text at this HTTP path.
    HttpAnswer File(const QString& path);

private:
    const Json& Catalogue(const std::string& name, const std::string& country) const; // the list `name` of its file; for "params" the object
    const Json& Read(const QString& path, const std::string& key, IsWhole* isWhole) const; // the value of `key`; without a key the whole file
    QByteArray BundleSource(const QString& type, const std::string& country) const;
    int BundleVersion(const QString& type, const std::string& country) const;
    HttpAnswer Bundle(const QString& country, const QString& file);

    struct Parsed
    {
        QDateTime changed;
        Json content;
    };

    GameServer& mServer;
    QString mFolder;
    mutable std::map<std::pair<QString, std::string>, Parsed> mParsed;
    QHash<QString, QByteArray> mBundles;
};

// "TR" for Turkish, "US" for anything else: the client knows only these two.
std::string Country(const std::string& text);
}
