#pragma once
#include "HttpServer.h"
#include <QDateTime>
#include <QHash>

namespace server {
// The game's content, read from the data folder at each request, so that an edited file counts at once. One that can't be read counts
// as it was before, and a record that lacks something is left out; the log names either once. Every version is made from what the
// client would get: whatever changes there causes one new download, and nothing else does.
class Catalogues
{
public:
    using IsWhole = bool(const Json& record); // it may also throw for want of something

    Catalogues(GameServer& server, const QString& folder) : mServer(server), mFolder(folder) {}

    // {name: [...], "v": version}; `country` is "TR" or "US".
    Json Get(const std::string& name, const std::string& country) const;
    int Param(const char* key) const;
    const Json& Params() const;
    Json Data(const std::string& name, IsWhole* isWhole = nullptr) const; // NAME.json, for the server alone

    // Bundles, pictures, pages and texts.
    HttpAnswer File(const QString& path);

private:
    const Json& Catalogue(const std::string& name, const std::string& country) const; // its list, or the parameters
    const Json& Read(const QString& path, const std::string& key, IsWhole* isWhole) const; // all that stands in the file, without a key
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

// "TR" for Turkish, "US" for anything else: the client knows no third.
std::string Country(const std::string& text);
}
