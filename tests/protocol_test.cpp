#include "protocol/BaseWebSocketData.h"
#include "protocol/SharedEnums.h"
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

namespace {
struct Inner
{
    int amount = 0;
    std::shared_ptr<Inner> inner;
    static const RecordFields& Fields();
};
FIELDS(Inner, amount, inner)

struct Everything : WebSocketData<Everything>
{
    QString name;
    bool is_on = false;
    int count = 0;
    double price = 0;
    WireEnum<FriendlyBetType> bet;
    ModeType mode = ModeType::TRIVIA_BATTLE;
    int limit = 7;
    QStringList options;
    QList<Inner> list;
    std::optional<Inner> maybe;
    int secret = 5;
    static const RecordFields& Fields();
};
FIELDS(Everything, name, is_on, count, price, bet, mode, Key("1v1_limit", limit), options, list, maybe, Stored("Bet", bet))

std::shared_ptr<Everything> Read(const char* text)
{
    return As<Everything>(ReadWebSocketData<Everything>(Json::Parse(text)));
}
}

TEST(WireEnum, AnUnknownTextIsTheLowestValueAndIsKept)
{
    EXPECT_EQ(Extension::GetEnum<ModeType>("none"), ModeType::NONE);
    for (const QString& text : {QString(), QString(""), QString("ZINDLE")})
        EXPECT_EQ(Extension::GetEnum<ModeType>(text), ModeType::TRIVIA_BATTLE) << "a negative value is never the fallback";
    EXPECT_EQ(Extension::GetDescription(SuccessResponseErrorType::NONE), "");
    EXPECT_FALSE(Extension::GetDescription(SuccessResponseErrorType::NONE).isNull());
    EXPECT_TRUE(Extension::GetDescription(CurrencyType(2)).isNull());

    WireEnum<CurrencyType> currency;
    currency.text = "Gem";
    EXPECT_EQ(currency, CurrencyType::COIN);
    currency = CurrencyType::GEM;
    EXPECT_EQ(currency.text, "gem");
}

TEST(Record, APayloadLeavesOutNullsAndDefaultsInNestedRecordsToo)
{
    Everything data;
    EXPECT_EQ(data.ToJson(), R"({"1v1_limit":7,"options":[],"list":[]})");
    data.name = "";
    data.price = 500;
    data.bet = FriendlyBetType::ICE_CREAM;
    data.mode = ModeType::NONE;
    data.limit = 0;
    data.list = {Inner{}, Inner{3, std::make_shared<Inner>()}};
    data.maybe.emplace();
    EXPECT_EQ(data.ToJson(), R"({"name":"","price":500.0,"bet":"ice_cream","mode":-1,"options":[],"list":[{},{"amount":3,"inner":{}}],"maybe":{}})");
}

TEST(Record, AMessageIsReadLeniently)
{
    const auto data = Read(R"({"name":17,"count":"4","price":2,"bet":"pizza","mode":"ZINDLE","1v1_limit":null,"options":["a",null],
                               "list":[null,{"amount":99999999999}],"maybe":{"amount":2.0,"unknown":[{}]},"secret":1,"Bet":2,"limit":1})");
    ASSERT_TRUE(data);
    EXPECT_EQ(data->name, "17");
    EXPECT_EQ(data->count, 4);
    EXPECT_EQ(data->price, 2);
    EXPECT_EQ(data->bet, FriendlyBetType::PIZZA);
    EXPECT_EQ(data->mode, ModeType::ZINDLE_MODE);
    EXPECT_EQ(data->limit, 7) << "null keeps the value that the record was made with";
    EXPECT_EQ(data->options, (QStringList{"a", {}}));
    EXPECT_EQ(data->list.size(), 2) << "positions stay";
    EXPECT_EQ(data->list[1].amount, INT_MAX);
    EXPECT_EQ(data->maybe->amount, 2);
    EXPECT_EQ(data->secret, 5);
}

TEST(Record, AMessageThatDoesNotFitIsRefused)
{
    std::string deep = R"({"list":[)", end = "]}";
    for (int i = 0; i < 40; ++i) {
        deep += R"({"inner":)";
        end = "}" + end;
    }
    for (const std::string& text : {std::string("[]"), std::string("3"), std::string("{"), std::string(R"({"name":{}})"), std::string(R"({"count":1.5})"),
                                    std::string(R"({"count":"x"})"), std::string(R"({"is_on":"yes"})"), std::string(R"({"list":{}})"),
                                    std::string(R"({"list":[3]})"), std::string(R"({"maybe":{"amount":[]}})"), deep + "{}" + end,
                                    std::string(1000000, '[')})
        EXPECT_FALSE(Read(text.c_str())) << text.substr(0, 60);
}

TEST(Record, AStoredRecordKeepsEverythingAndRefusesANullNumber)
{
    Everything data;
    data.bet = FriendlyBetType::COFFEE;
    data.limit = 0;
    const QString text = ObjectExtension::VXToJson(data);
    EXPECT_EQ(text, R"({"name":null,"is_on":false,"count":0,"price":0.0,"bet":"coffee","mode":0,"1v1_limit":0,"options":[],"list":[],"maybe":null,"Bet":2})");
    const auto copy = Json::Read<Everything>(text, JsonSource::STORED);
    ASSERT_TRUE(copy);
    EXPECT_TRUE(ObjectExtension::VXEquals(data, *copy));
    EXPECT_FALSE(Json::Read<Everything>(R"({"count":null})", JsonSource::STORED));
    EXPECT_TRUE(Json::Read<Everything>(R"({"name":null,"maybe":null})", JsonSource::STORED));
}

TEST(Record, ASharedMessageIsOnlyCastToWhatItIs)
{
    const std::shared_ptr<BaseWebSocketData> data = ReadWebSocketData<Everything>(Json::Parse("{}"));
    EXPECT_EQ(&data->Class(), &Everything::Fields());
    EXPECT_TRUE(As<Everything>(data));
    EXPECT_FALSE(As<Everything>(std::make_shared<BaseWebSocketData>()));
    EXPECT_FALSE(As<Everything>(nullptr));
    data->raw = R"({"amount":4})";
    EXPECT_EQ(RawAs<Inner>(data)->amount, 4);
}
