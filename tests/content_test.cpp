/*
 * Checks the server's data files against each other and against the limits that bundles have to
 * keep. Read parses a file, Catalogue and Ids take records and ids from it, and Bundle packs a
 * bundle with the server's own PackBundle and keeps the result for later tests. The Expect helpers
 * record a failure together with the place in the data and let the loop go on, so one run lists
 * the faults of many records. No game or server has to run for this.
 */
#include "BundlePacker.h"
#include "ContentPicture.h"
#include "protocol/Params.h"
#include <QCborArray>
#include <QCborMap>
#include <QColor>
#include <QDir>
#include <QFile>
#include <QFont>
#include <QFontMetricsF>
#include <QImage>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <QSet>
#include <gtest/gtest.h>

namespace {
const QStringList BUNDLES{"avatars", "covers", "category_icons", "emotes", "reactions", "offers", "promos"};

// A file that cannot be opened or parsed fails the test but does not stop it: the caller gets a
// null document, in which lookups find nothing.
QJsonDocument Read(const QString& path)
{
    QFile file(SERVER_DATA "/" + path);
    EXPECT_TRUE(file.open(QFile::ReadOnly)) << qPrintable(path);
    QJsonParseError error;
    const QByteArray text = file.readAll();
    const QJsonDocument document = QJsonDocument::fromJson(text, &error);
    EXPECT_FALSE(document.isNull()) << qPrintable(path) << ", line " << text.left(error.offset).count('\n') + 1 << ": " << qPrintable(error.errorString());
    return document;
}

// The file holds its records under its own name: avatars.json has them under the key avatars. A
// missing key gives an empty array.
QJsonArray Catalogue(const QString& name, const QString& ending = ".json")
{
    return Read("catalogues/" + name + ending)[name].toArray();
}

// Equal ids fall together in the set, so ids 1, 2, 2 leave 2 entries for 3 records and fail. A
// record without an id counts as -1 and cannot pass for id 0.
QSet<int> Ids(const QJsonArray& records)
{
    QSet<int> ids;
    for (const QJsonValue record : records)
        ids.insert(record["id"].toInt(-1));
    EXPECT_EQ(ids.size(), records.size());
    return ids;
}

// Packs each type once per country, as the tests ask for the same bundles many times. The
// reference points into a hash that may move its entries when another bundle is added, so a caller
// that goes on to ask for others needs a copy.
const QCborMap& Bundle(const QString& type, const QString& country = "US")
{
    static QHash<QString, QCborMap> bundles;
    QCborMap& bundle = bundles[type + country];
    if (bundle.isEmpty()) {
        const QString source = "bundles/" + type, turkish = source + ".tr.json";
        // A type without a Turkish source is packed from the common one for both countries.
        const bool isTurkish = country == "TR" && QFile::exists(SERVER_DATA "/" + turkish);
        const QByteArray packed = PackBundle(type, Read(isTurkish ? turkish : source + ".json").object(), SERVER_DATA);
        EXPECT_LE(packed.size(), BundleLimit::BYTES);
        bundle = QCborValue::fromCbor(packed).toMap();
    }
    return bundle;
}

void ExpectGain(const QJsonValue& item, const QString& where)
{
    static const QHash<QString, QString> catalogues{{"booster", "boosters"}, {"avatar", "avatars"}, {"emote_pack", "emote_packs"},
                                                    {"cover_image", "cover_images"}, {"reaction", "reactions"}};
    static const QStringList balances{"coin", "gem", "ticket", "energy"};
    const QString type = item["item_type"].toString(), content = item["content_type"].toString();
    // A balance needs an amount above 0, so 50 coins pass and 0 coins do not. Of the items,
    // profile_upload passes without a catalogue; the others must be found by id in theirs, where
    // an absent is_free counts as not free.
    bool isGain = content == "item" ? type == "profile_upload" : balances.contains(content) && item["amount"].toInt() > 0;
    if (content == "item" && catalogues.contains(type))
        for (const QJsonValue known : Catalogue(catalogues[type]))      // no gain: free items, which everybody has, and boosters that are bought during a question
            isGain |= known["id"] == item["item_id"] && !known["is_free"].toBool() && known["type"].toString() != "booster_instant";
    EXPECT_TRUE(isGain) << qPrintable(where);
}

void ExpectAlike(const QJsonArray& records, const QString& where)
{
    // QJsonObject returns its keys sorted, so their order in the file does not matter. Lists with
    // fewer than two records pass, as there is nothing to compare.
    const auto keys = [&](qsizetype record) { return records[record].toObject().keys().join(' ').toStdString(); };
    for (qsizetype i = 1; i < records.size(); ++i)
        EXPECT_EQ(keys(i), keys(0)) << qPrintable(where) << ", record " << i + 1;
}

// A layer must stay inside its view while it moves; only the corners of a turning layer may stick out.
void ExpectLayerFits(const QCborMap& layer, const QCborArray& view, const QString& where)
{
    const QString motion = layer["motion"].toString();
    const double amount = layer["amount"].toDouble();
    for (const int axis : {0, 1}) {
        // Half the size, plus what the motion adds on this axis: slide moves along x, float along
        // y, orbit along both, and pulse scales. A layer of size 20 at 50 that floats by 5 covers
        // 40 to 60 across and 35 to 65 down; with pulse and 0.1 it covers 39 to 61 on both axes.
        double reach = layer["size"][axis].toDouble() / 2;
        if (motion == "pulse")
            reach *= 1 + amount;
        else if (motion == "orbit" || (motion == "slide" && axis == 0) || (motion == "float" && axis == 1))
            reach += amount;
        const double place = layer["place"][axis].toDouble();
        EXPECT_GE(place - reach, 0) << qPrintable(where);
        EXPECT_LE(place + reach, view[axis].toDouble()) << qPrintable(where);
    }
}
}

// Breaks the lines between words, as the game's texts do.
int CountLines(const QString& text, int pixels, double width)
{
    QFont font("Quicksand");
    font.setPixelSize(pixels);
    font.setBold(true);
    const QFontMetricsF metrics(font);
    // The height of the wrapped text divided by that of one line, rounded because the two need not
    // divide evenly. The 10000 is just room to grow.
    return qRound(metrics.boundingRect(QRectF(0, 0, width, 10000), Qt::TextWordWrap, text).height() / metrics.height());
}

TEST(Content, QuestionsCanBeAnswered)
{
    const QStringList difficulties{"beginner", "easy", "normal", "hard", "expert"};
    // Answer buttons write each word with a large first character and small others. This finds the words that they would spoil.
    const QRegularExpression lostCapital("\\S\\p{Lu}|[“”\"]");
    // Shared by the files of all categories, so an id may not occur twice even in different
    // categories.
    QSet<int> ids;
    for (const int category : Ids(Catalogue("categories"))) {
        for (const QJsonValue question : Read(QString("questions/%1.json").arg(category)).array()) {
            const int id = question["id"].toInt();
            EXPECT_FALSE(ids.contains(id)) << id;
            ids.insert(id);
            EXPECT_TRUE(difficulties.contains(question["difficulty"].toString())) << id;
            for (const char* language : {"tr", "en"}) {
                const QJsonValue text = question[language];
                const QJsonArray options = text["options"].toArray();
                QSet<QString> different;
                for (const QJsonValue option : options) {
                    // Compared without outer spaces and case, so "Rome" and " rome" count as one
                    // option and leave fewer than 3.
                    different.insert(option.toString().trimmed().toLower());
                    EXPECT_LE(CountLines(option.toString(), 52, 630), 2) << id << ' ' << language;        // on the narrowest phone
                    // "DNA" fails because a capital follows another character, while "New York"
                    // passes.
                    EXPECT_FALSE(option.toString().contains(lostCapital)) << id << ' ' << language;
                }
                EXPECT_TRUE(options.size() == 3 && different.size() == 3 && !different.contains("")) << id << ' ' << language;
                // The check for a number comes first because toInt gives 0 for a missing answer,
                // which would pass for the first option.
                EXPECT_TRUE(text["answer"].isDouble() && text["answer"].toInt() >= 0 && text["answer"].toInt() < 3) << id << ' ' << language;
                const int lines = CountLines(text["q"].toString(), 52, 770);
                EXPECT_TRUE(!text["q"].toString().isEmpty() && lines <= 3) << id << ' ' << language;
            }
            if (question["image"].isUndefined())
                continue;
            // A picture that cannot be drawn or decoded gives a null image of size 0 by 0, so it
            // fails here too.
            const QImage image = QImage::fromData(DrawPicture(SERVER_DATA "/pictures/" + question["image"].toString()));
            EXPECT_EQ(image.size(), QSize(968, 290)) << id;
        }
    }
}

TEST(Content, NothingLacksWhatTheOthersOfItsKindHave)
{
    // Splits at the first dot, so avatars.tr.json gives avatars and .tr.json. In params.json the
    // name leads to an object and not an array, so this loop compares nothing there; its lists
    // follow below.
    for (const QString& file : QDir(SERVER_DATA "/catalogues").entryList(QDir::Files))
        ExpectAlike(Catalogue(file.section('.', 0, 0), file.mid(file.indexOf('.'))), file);
    ExpectAlike(Read("bots.json").array(), "bots.json");

    const QJsonObject params = Read("catalogues/params.json")["params"].toObject();
    const QJsonObject known = QJsonDocument::fromJson(ObjectExtension::VXToJson(Params()).toUtf8()).object();
    // Goes through the names of both sides, so a parameter that only the file or only the Params
    // type knows fails. Equal names do not prove that the values fit, hence the reading below.
    for (const QString& name : params.keys() + known.keys())
        EXPECT_TRUE(params.contains(name) && known.contains(name)) << qPrintable(name);
    EXPECT_TRUE(ObjectExtension::VXFromJson<Params>(QJsonDocument(params).toJson()));
    for (const QString& name : params.keys()) {
        EXPECT_FALSE(params[name].isArray() && params[name].toArray().isEmpty()) << qPrintable(name);
        ExpectAlike(params[name].toArray(), name);
    }
    for (const char* name : {"wheel_params", "qod_rewards", "video_ticket_rewards"})
        for (const QJsonValue reward : params[name].toArray())
            ExpectGain(reward, name);
    for (const QJsonValue chest : Read("chests.json").array())
        for (const QJsonValue reward : chest.toArray())
            ExpectGain(reward, "chests.json");

    const QJsonDocument talk = Read("small_talk.json");
    for (const char* country : {"TR", "US"}) {
        const QJsonArray answers = talk[country]["answers"].toArray();
        EXPECT_FALSE(talk[country]["friend"].toString().isEmpty() || talk[country]["stranger"].toString().isEmpty()) << country;
        EXPECT_FALSE(answers.isEmpty() || answers.contains("")) << country;
    }
}

TEST(Content, NamesOnlyWhatTheCataloguesHold)
{
    for (const char* name : {"categories", "quick_msgs", "boosters", "emote_packs", "reactions", "cover_images", "leagues", "avatars"})
        EXPECT_EQ(Ids(Catalogue(name)), Ids(Catalogue(name, ".tr.json"))) << name;

    const QSet<int> avatars = Ids(Catalogue("avatars")), covers = Ids(Catalogue("cover_images")), leagues = Ids(Catalogue("leagues"));
    EXPECT_TRUE(avatars.contains({0, 1, 2}));
    EXPECT_TRUE(covers.contains({1, 2, 10}));

    // Ids must run 1, 2, 3 without a gap, and trophies must rise from above 0 at each step: 10,
    // 25, 25 fails at the third.
    int step = 0, trophy = 0;
    for (const QJsonValue item : Catalogue("trophy_road")) {
        EXPECT_EQ(item["id"].toInt(), ++step);
        EXPECT_GT(item["trophy"].toInt(), trophy) << step;
        trophy = item["trophy"].toInt();
        EXPECT_TRUE(Ids(Catalogue("categories")).contains(item["category"].toInt())) << step;
        ExpectGain(item, "step " + QString::number(step));
    }

    const QJsonValue english = Read("translations/US.json")["translations"], turkish = Read("translations/TR.json")["translations"];
    for (const QJsonValue product : Catalogue("products")) {
        const QString id = product["product_id"].toString(), name = product["template"].toString(), currency = product["currency"].toString();
        EXPECT_TRUE(!id.isEmpty() && (currency == "coin" || currency == "gem") && product["cost"].toInt() > 0) << qPrintable(id);
        for (const QJsonValue item : product["content"].toArray())
            ExpectGain(item, id);
        for (const QString& key : {product["title"].toString(), product["desc"].toString()})
            EXPECT_TRUE(key.isEmpty() || (english.toObject().contains(key) && turkish.toObject().contains(key))) << qPrintable(key);
        const QString section = product["section"].toString();
        // A promo needs three views and a one_time product one, while other sections need none.
        // The template treasure with the view popup gives treasure_offer_popup, which either
        // bundle may hold.
        for (const QString& view : section == "promo" ? QStringList{"button", "shopitem", "popup"} : section == "one_time" ? QStringList{"shopitem"} : QStringList())
            EXPECT_TRUE(Bundle("offers").contains(name + "_offer_" + view) || Bundle("promos").contains(name + "_offer_" + view)) << qPrintable(id + ' ' + view);
    }

    const QJsonArray bots = Read("bots.json").array();
    EXPECT_GE(bots.size(), 60);
    // A missing field becomes -1 and fails; the usual default of 0 would pass as avatar 0, which
    // exists.
    for (const QJsonValue bot : bots)
        EXPECT_TRUE(avatars.contains(bot["avatar_id"].toInt(-1)) && covers.contains(bot["cover_image"].toInt(-1)) && leagues.contains(bot["league"].toInt(-1)))
            << qPrintable(bot["name"].toString());
}

TEST(Content, BundlesHoldWhatTheCataloguesName)
{
    for (const QJsonValue avatar : Catalogue("avatars")) {
        const QString id = QString::number(avatar["id"].toInt());
        EXPECT_TRUE(Bundle("avatars")["avatar_" + id].isByteArray()) << qPrintable(id);
        // Compared both ways: a premium avatar needs its moving view, and any other must not have
        // one.
        EXPECT_EQ(Bundle("avatars")["PremiumAvatar_" + id].isMap(), avatar["type"].toString() == "premium") << qPrintable(id);
    }
    for (const QJsonValue cover : Catalogue("cover_images")) {
        const QString id = QString::number(cover["id"].toInt());
        EXPECT_TRUE(Bundle("covers")["cover_" + id].isByteArray()) << qPrintable(id);
        EXPECT_EQ(Bundle("covers")["PremiumCover_" + id].isMap(), cover["cover_type"].toString() == "premium") << qPrintable(id);
    }
    for (const QJsonValue reaction : Catalogue("reactions"))
        EXPECT_TRUE(Bundle("reactions")[QString("sticker_%1").arg(reaction["id"].toInt())].isByteArray());
    // Packs are found by position, with pack 1 at index 0, so the ids have to follow the order in
    // the bundle.
    for (const QJsonValue pack : Catalogue("emote_packs"))
        EXPECT_EQ(Bundle("emotes")["emotePacks"][pack["id"].toInt() - 1].toArray().size(), pack["emotes_count"].toInt());
    for (const QJsonValue category : Catalogue("categories")) {
        EXPECT_TRUE(Bundle("category_icons")["categoryIconSprites"][category["bundle_index"].toInt()].isString());
        EXPECT_TRUE(QColor(Bundle("category_icons")["categoryColors"][category["bundle_index"].toInt()].toString()).isValid());
    }
}

TEST(Content, BundlesKeepTheirPromises)
{
    // The empty name stands for a layer without motion, since an absent value reads as an empty
    // string.
    const QSet<QString> motions{"", "turn", "sway", "float", "slide", "orbit", "pulse", "twinkle"};
    for (const QString& type : BUNDLES) {
        for (const char* country : {"TR", "US"}) {
            const QCborMap bundle = Bundle(type, country);
            EXPECT_TRUE(!bundle.isEmpty() && bundle.size() <= BundleLimit::ENTRIES) << qPrintable(type);
            const auto expectPicture = [&](const QCborValue& name) { EXPECT_TRUE(bundle[name.toString()].isByteArray()) << qPrintable(name.toString()); };
            for (const auto& [key, value] : bundle) {
                const QString name = key.toString();
                if (value.isByteArray()) {
                    // Naming the format makes Qt refuse data of any other kind, even one that it
                    // could read.
                    const QImage picture = QImage::fromData(value.toByteArray(), "PNG");
                    EXPECT_TRUE(!picture.isNull() && std::max(picture.width(), picture.height()) <= BundleLimit::PICTURE_SIDE) << qPrintable(name);
                }
                if (!value.isMap())
                    continue;
                EXPECT_LE(value["layers"].toArray().size(), BundleLimit::LAYERS) << qPrintable(name);
                for (const QCborValue layer : value["layers"].toArray()) {
                    if (layer["text"].isString())
                        EXPECT_TRUE(layer["font"].toInteger() >= 32 && QColor(layer["color"].toString()).isValid()) << qPrintable(name);
                    else
                        expectPicture(layer["picture"]);
                    EXPECT_TRUE(motions.contains(layer["motion"].toString())) << qPrintable(name);
                    // Motion and time come together: a motion needs a time above 0, and a layer
                    // that stands still must have none.
                    EXPECT_EQ(layer["motion"].isString(), layer["time"].toDouble() > 0) << qPrintable(name);
                    ExpectLayerFits(layer.toMap(), value["size"].toArray(), name);
                }
            }
            // Lists that a bundle does not have read as empty, so these loops can run for each
            // type.
            for (const QCborValue icon : bundle["categoryIconSprites"].toArray())
                expectPicture(icon);
            for (const QCborValue pack : bundle["emotePacks"].toArray())
                for (const QCborValue emote : pack.toArray())
                    expectPicture(emote);
        }
    }
}
