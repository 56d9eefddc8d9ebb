/*
 * Checks the layer that turns records into JSON and back, and then the messages, catalogues and
 * parameters built on it. Each record lists its fields once, and that list drives reading, writing
 * and comparing. Network messages and stored data follow different rules: a payload leaves out
 * defaults and a message is read leniently, while a stored record writes its listed fields and
 * refuses a null number. The later tests check that odd input becomes a usable value or an absent
 * one. Some records ask the client for the user, the parameters or the trophy road, and for these
 * a HeldRecords object is made first.
 */
#include "fixture/HeldRecords.h"
#include "protocol/ApiMessages.h"
#include "protocol/BaseWebSocketData.h"
#include "protocol/CatalogueMessages.h"
#include "protocol/EconomyMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/QodMessages.h"
#include "protocol/SessionMessages.h"
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

namespace {
struct Inner
{
    int amount = 0;
    // A record that can contain itself lets the tests nest JSON as deeply as they like.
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
    // The default is not 0, which shows whether a value was left alone or reset.
    int limit = 7;
    QStringList options;
    QList<Inner> list;
    std::optional<Inner> maybe;
    // This field is missing from the list below, so no JSON can change it.
    int secret = 5;
    static const RecordFields& Fields();
};
// The order here is the order in the JSON. Key gives a field another name, and Stored adds the bet
// a second time, as a number, in stored records only.
FIELDS(Everything, name, is_on, count, price, bet, mode, Key("1v1_limit", limit), options, list, maybe, Stored("Bet", bet))

std::shared_ptr<Everything> Read(const char* text)
{
    // The result is null if the text is refused, since the cast passes a null pointer on.
    return As<Everything>(ReadWebSocketData<Everything>(Json::Parse(text)));
}
}

TEST(WireEnum, AnUnknownTextIsTheLowestValueAndIsKept)
{
    EXPECT_EQ(Extension::GetEnum<ModeType>("none"), ModeType::NONE);
    // The lowest value that isn't negative is chosen, here 0, although NONE is -1. "ZINDLE" counts
    // as unknown because this lookup minds the case, unlike the reading of a message's field.
    for (const QString& text : {QString(), QString(""), QString("ZINDLE")})
        EXPECT_EQ(Extension::GetEnum<ModeType>(text), ModeType::TRIVIA_BATTLE) << "a negative value is never the fallback";
    EXPECT_EQ(Extension::GetDescription(SuccessResponseErrorType::NONE), "");
    EXPECT_FALSE(Extension::GetDescription(SuccessResponseErrorType::NONE).isNull());
    // A null text means that the enum has no such value, while a known value may have an empty
    // text.
    EXPECT_TRUE(Extension::GetDescription(CurrencyType(2)).isNull());

    WireEnum<CurrencyType> currency;
    // "Gem" with a capital letter is no known text, so the value falls back to COIN. Assigning a
    // value afterwards replaces the text with the proper "gem".
    currency.text = "Gem";
    EXPECT_EQ(currency, CurrencyType::COIN);
    currency = CurrencyType::GEM;
    EXPECT_EQ(currency.text, "gem");
}

TEST(Record, APayloadLeavesOutNullsAndDefaultsInNestedRecordsToo)
{
    Everything data;
    // A field counts as default when it holds 0, false or null, not when it equals its initial
    // value: the limit of 7 is written. Empty lists are written too.
    EXPECT_EQ(data.ToJson(), R"({"1v1_limit":7,"options":[],"list":[]})");
    data.name = "";
    data.price = 500;
    data.bet = FriendlyBetType::ICE_CREAM;
    // NONE is -1 and therefore not a default, so it is written, while the limit of 0 on the next
    // line disappears.
    data.mode = ModeType::NONE;
    data.limit = 0;
    // A record in a list keeps its place even if it has nothing to say, and then becomes {}.
    data.list = {Inner{}, Inner{3, std::make_shared<Inner>()}};
    data.maybe.emplace();
    EXPECT_EQ(data.ToJson(), R"({"name":"","price":500.0,"bet":"ice_cream","mode":-1,"options":[],"list":[{},{"amount":3,"inner":{}}],"maybe":{}})");
}

TEST(Record, AMessageIsReadLeniently)
{
    // Numbers and texts are converted into each other, and enum names match in any case. "secret"
    // and "limit" are no keys of this record, and "Bet" counts only in stored data, so the bet
    // stays PIZZA.
    const auto data = Read(R"({"name":17,"count":"4","price":"2.5","is_on":"true","bet":"pizza","mode":"ZINDLE","1v1_limit":null,"options":["a",null],
                               "list":[null,{"amount":99999999999}],"maybe":{"amount":2.0,"unknown":[{}]},"secret":1,"Bet":2,"limit":1})");
    ASSERT_TRUE(data);
    EXPECT_EQ(data->name, "17");
    EXPECT_EQ(data->count, 4);
    EXPECT_EQ(data->price, 2.5);
    EXPECT_TRUE(data->is_on);
    EXPECT_EQ(data->bet, FriendlyBetType::PIZZA);
    EXPECT_EQ(data->mode, ModeType::ZINDLE_MODE);
    EXPECT_EQ(data->limit, 7) << "null keeps the value that the record was made with";
    EXPECT_EQ(data->options, (QStringList{"a", {}}));
    EXPECT_EQ(data->list.size(), 2) << "a null keeps its place in the list";
    // A number too large for an int is cut to the largest one instead of wrapping round.
    EXPECT_EQ(data->list[1].amount, INT_MAX);
    EXPECT_EQ(data->maybe->amount, 2);
    EXPECT_EQ(data->secret, 5);
}

TEST(Record, AMessageThatDoesNotFitIsRefused)
{
    // The opening and closing halves grow together, so the JSON is well formed and can only be
    // refused for its 40 nested levels.
    std::string deep = R"({"list":[)", end = "]}";
    for (int i = 0; i < 40; ++i) {
        deep += R"({"inner":)";
        end = "}" + end;
    }
    const auto listOf = [](int records) {
        std::string text = R"({"list":[{})";
        // The first record is already in the text, so listOf(3) adds two more and gives three in
        // all.
        while (--records > 0)
            text += ",{}";
        return text + "]}";
    };
    // 10,000 records are accepted and 200,000 below are not, so the limit lies somewhere between.
    EXPECT_TRUE(Read(listOf(10'000).c_str()));
    // Each text breaks one rule: the outermost value must be an object, a field must have a type
    // that converts, and a whole number may be written 2.0 but not 1.5. The million brackets must
    // be refused without using up the stack.
    for (const std::string& text : {std::string("[]"), std::string("3"), std::string("{"), std::string(R"({"name":{}})"), std::string(R"({"count":1.5})"),
                                    std::string(R"({"count":"x"})"), std::string(R"({"price":"nan"})"), std::string(R"({"is_on":"yes"})"), std::string(R"({"list":{}})"),
                                    std::string(R"({"list":[3]})"), std::string(R"({"maybe":{"amount":[]}})"), deep + "{}" + end, listOf(200'000),
                                    std::string(1000000, '[')})
        EXPECT_FALSE(Read(text.c_str())) << text.substr(0, 60);
}

TEST(Record, AStoredRecordKeepsEverythingAndRefusesANullNumber)
{
    Everything data;
    data.bet = FriendlyBetType::COFFEE;
    // A payload would leave this 0 out, and the reader would then keep 7. The stored form writes
    // it, so 0 comes back.
    data.limit = 0;
    const QString text = ObjectExtension::VXToJson(data);
    EXPECT_EQ(text, R"({"name":null,"is_on":false,"count":0,"price":0.0,"bet":"coffee","mode":0,"1v1_limit":0,"options":[],"list":[],"maybe":null,"Bet":2})");
    const auto copy = Json::Read<Everything>(text, JsonSource::STORED);
    ASSERT_TRUE(copy);
    EXPECT_TRUE(ObjectExtension::VXEquals(data, *copy));
    // In a message the same null would keep the default; in stored data it makes the whole record
    // invalid. Null is fine for a text or an optional record, as the next line shows.
    EXPECT_FALSE(Json::Read<Everything>(R"({"count":null})", JsonSource::STORED));
    EXPECT_TRUE(Json::Read<Everything>(R"({"name":null,"maybe":null})", JsonSource::STORED));
}

TEST(Record, ASharedMessageIsOnlyCastToWhatItIs)
{
    const std::shared_ptr<BaseWebSocketData> data = ReadWebSocketData<Everything>(Json::Parse("{}"));
    // The address of the field list identifies the class, so the pointers are compared and not the
    // contents.
    EXPECT_EQ(&data->Class(), &Everything::Fields());
    EXPECT_TRUE(As<Everything>(data));
    EXPECT_FALSE(As<Everything>(std::make_shared<BaseWebSocketData>()));
    EXPECT_FALSE(As<Everything>(nullptr));
    // The raw text can be read as another record, whatever class the message itself has.
    data->raw = R"({"amount":4})";
    EXPECT_EQ(RawAs<Inner>(data)->amount, 4);
}

TEST(Catalogue, AStoredCopyReadsBackAsItWas)
{
    AvatarsData avatars;
    avatars.avatars.resize(1);
    avatars.avatars[0].type = AvatarType::PREMIUM;
    avatars.version = 7;
    const QString text = ObjectExtension::VXToJson(avatars);
    // The type is stored twice, as the text "premium" and as the number 2, and both must read back
    // as the same value.
    EXPECT_EQ(text, R"({"Avatars":[{"id":0,"name":null,"gender":null,"desc":null,"color_code":null,"second_color_code":null,)"
                    R"("is_free":false,"type":"premium","Type":2}],"Version":7})");
    const auto copy = Json::Read<AvatarsData>(text, JsonSource::STORED);
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->version, 7);
    EXPECT_EQ(copy->avatars[0].type, AvatarType::PREMIUM);
}

TEST(Catalogue, PhrasesAndCategoriesAreOfferedInTheirModes)
{
    // Phrase 1 fits both modes, phrase 2 only the battle in spite of its capital letter, and
    // phrase 3 names no mode and is offered in neither.
    const auto phrases = Json::Read<QuickMessageData>(R"({"QuickTextMessages":[{"id":1,"modes":["battle","zindle"]},{"id":2,"modes":["Battle"]},{"id":3}]})", JsonSource::STORED);
    ASSERT_TRUE(phrases);
    EXPECT_EQ(phrases->GetBattleQuickTextMessages().size(), 2);
    EXPECT_EQ(phrases->GetZindleQuickTextMessages().size(), 1);

    // The categories arrive in the wrong order: id 1 has order 3 and id 2 has order 1, so id 2 has
    // to come first.
    const auto response = std::dynamic_pointer_cast<GetCategoriesResponse>(GetCategoriesRequest().ReadResponse(
        R"({"categories":[{"id":1,"order":3},{"id":2,"order":1,"modes":["battle","Zindle"]}],"v":5})"));
    ASSERT_TRUE(response);
    const CategoriesData& catalogue = response->data;
    EXPECT_EQ(catalogue.version, 5);
    ASSERT_EQ(catalogue.categories[0].id, 2) << "sorted by their order";
    EXPECT_TRUE(catalogue.categories[0].IsCategoryAvailableInThisMode(ModeType::TRIVIA_BATTLE));
    // Categories mind the case, unlike phrases: "Zindle" with a capital letter does not open the
    // mode. A category without modes, as on the next line, is not available either.
    EXPECT_FALSE(catalogue.categories[0].IsCategoryAvailableInThisMode(ModeType::ZINDLE_MODE));
    EXPECT_FALSE(catalogue.categories[1].IsCategoryAvailableInThisMode(ModeType::TRIVIA_BATTLE));
}

TEST(ApiMessage, AFormHoldsEveryFieldAsText)
{
    RegisterRequest request;
    request.id = "u1";
    request.name = "Ada";
    QStringList form;
    for (const PostParam& param : request.GetPostParams())
        form.append(param.name + '=' + param.text);
    // Unlike a JSON payload, a form also names its unset fields, with nothing after the equals
    // sign or with 0 for a number.
    EXPECT_EQ(form.join('&'), "id=u1&name=Ada&token=&enc_token=&device_id=&idfa=&country=&locale=&splatform=&spid=&sptoken=&avatar_id=0");
    EXPECT_EQ(request.GetPath(), "register");

    UploadProfileRequest upload;
    upload.profileImage = QImage(8, 8, QImage::Format_RGB32);
    EXPECT_EQ(upload.GetPostParams().size(), 3);
    // JPEG changes the pixels, so only the size of the decoded picture is compared.
    EXPECT_TRUE(QImage::fromData(upload.GetPostParams().last().file, "JPG").size() == QSize(8, 8));
}

TEST(ApiMessage, AnAnswerTellsItsError)
{
    const auto response = RegisterRequest().ReadResponse(R"({"error":"already_have_account","data":{"uid":"u2"}})");
    ASSERT_TRUE(response);
    // The status reports success, yet the answer is an error because its body names one. The data
    // beside the error is still read.
    response->SetStatusCode(200);
    EXPECT_TRUE(response->IsError());
    EXPECT_EQ(response->GetMessage(), SuccessResponseErrorType::ALREADY_HAVE_ACCOUNT);
    EXPECT_EQ(response->GetErrorMessage(), "already_have_account");
    EXPECT_EQ(std::dynamic_pointer_cast<RegisterResponse>(response)->data->uid, "u2");
    EXPECT_FALSE(RegisterRequest().ReadResponse("null"));
}

TEST(Params, WhatDoesNotFitCountsAsAbsent)
{
    // The texts are absent, broken, of the wrong outer type and wrong in one field. In each case
    // the given version 4 is dropped together with the parameters.
    for (const QString& text : {QString(), QString("{"), QString("[]"), QString(R"({"energy_capacity":{}})")}) {
        const ParamsData data(text, 4);
        EXPECT_EQ(data.version, 0) << text.toStdString() << ": version 0 lets the game fetch the parameters again";
        EXPECT_EQ(data.GetParams().energy_capacity, 0);
    }
    const ParamsData stored(R"({"energy_capacity":30})", 4);
    const auto copy = Json::Read<ParamsData>(ObjectExtension::VXToJson(stored), JsonSource::STORED);
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->version, 4);
    EXPECT_EQ(copy->GetParams().energy_capacity, 30);
}

TEST(Params, UnsetNumbersHaveTheirFallbacks)
{
    // The threshold of 0 and the missing rate_us interval get their fallbacks, 3 and 10, while -5
    // is kept.
    const ParamsData data(R"({"show_ads_match_threshold":0,"no_ad_reminder_interval":-5,"gem_coin_conversion_rate":0,"home_mode":"zindle",
        "shop_section_order":["noads","gem","x"],"daily_chest":[100,250,450],"1v1_round_count":3,"v1_limit":9})", 1);
    const Params& params = data.GetParams();
    EXPECT_EQ(params.show_ads_match_threshold, 3);
    EXPECT_EQ(params.rate_us_reminder_interval, 10);
    EXPECT_EQ(params.no_ad_reminder_interval, -5);
    EXPECT_EQ(params.gem_coin_conversion_rate, 0) << "0 is kept: gems can't make up for coins";
    EXPECT_EQ(params.home_mode, ModeType::ZINDLE_MODE);
    // The unknown section "x" is read as GEM and keeps its place in the order.
    EXPECT_EQ(params.shop_section_order[2], ProductSectionType::GEM);
    // The parameters give running totals and the scores are the steps between them: 100, then 250
    // - 100 = 150, then 450 - 250 = 200.
    EXPECT_EQ(params.DailyChestScores(), (QList<int>{100, 150, 200}));
    // The key "1v1_round_count" fills v1_round_count, as a C++ name can't begin with a digit. The
    // key "v1_limit" without the leading 1 fits nothing, so that limit stays 0.
    EXPECT_EQ(params.v1_round_count, 3);
    EXPECT_EQ(params.v1_limit, 0);
}

namespace {
template <class T>
std::shared_ptr<T> ReadAs(const char* text)
{
    // A refused text gives a null pointer, so the tests that use the result directly rely on their
    // JSON being readable.
    return As<T>(ReadWebSocketData<T>(Json::Parse(text)));
}
}

TEST(Booster, PricesFollowTheParametersAndLocksTheTrophyRoad)
{
    HeldRecords state;
    state.params = ParamsData(R"({"1v1_joker_cost":30,"1v1_joker_currency":"x","1v1_instant_costs":[50,100],"1v1_booster_cost_array":[7]})", 1);
    state.trophyRoad.trophy_road.resize(1);
    // Step 5 of the road asks for 300 trophies and gives the mud booster. The user has claimed
    // step 4, so that booster is still locked.
    state.trophyRoad.trophy_road[0] = {5, 300, VXContentType::ITEM, ItemType::BOOSTER, 1, BoosterType::MUD.GetId()};
    state.user.trophyRoadId = 4;

    const auto booster = [](const BoosterType& type) { BoosterData data; data.id = type.GetId(); return data; };
    EXPECT_EQ(booster(BoosterType::JOKER).Costs().size(), 2);
    EXPECT_EQ(booster(BoosterType::JOKER).GetVersusCosts()[1].amount, 30);
    EXPECT_EQ(booster(BoosterType::JOKER).Costs()[0].currency.text, "coin");
    EXPECT_EQ(booster(BoosterType::SEE_ANSWERS).GetVersusCosts().size(), 2);
    // The price of 7 comes from the cost array and holds in a duel only; the same booster has no
    // price outside it.
    EXPECT_EQ(booster(BoosterType::MIRROR).GetVersusCosts()[0].amount, 7);
    EXPECT_TRUE(booster(BoosterType::MIRROR).Costs().isEmpty()) << "without a price it is not sold";
    EXPECT_TRUE(booster(BoosterType::MUD).IsBoosterLocked());
    EXPECT_EQ(booster(BoosterType::MUD).BoosterUnlockTrophy(), 300);
    // No step of the road gives this booster, so there is nothing that could lock it.
    EXPECT_FALSE(booster(BoosterType::ICE).IsBoosterLocked());
    // Claiming step 5 unlocks the booster, without any change to the booster's own data.
    state.user.trophyRoadId = 5;
    EXPECT_FALSE(booster(BoosterType::MUD).IsBoosterLocked());
    EXPECT_EQ(BoosterType::GetById(13), BoosterType::NONE);
    EXPECT_EQ(BoosterType::GetById(12), BoosterType::JOKER);
}

TEST(TrophyRoad, OneStepCanBeClaimed)
{
    HeldRecords state;
    // The last claimed step is 4. A step is active if it is the very next one and its trophies
    // have been reached: step 5 is active at 300 but not at 301, and step 6 is not next.
    state.user.trophyRoadId = 4;
    state.user.bestTrophyCount = 300;
    const auto step = [](int id, int trophy) { TrophyRoadItemData item; item.id = id; item.trophy = trophy; return item; };
    EXPECT_TRUE(step(4, 200).Claimed());
    EXPECT_TRUE(step(5, 300).Active());
    EXPECT_FALSE(step(5, 301).Active());
    EXPECT_FALSE(step(6, 300).Active());
}

TEST(Product, TheIdNamesTheOfferThatHasNoTemplate)
{
    HeldRecords state;
    // The bought id is written partly in capitals, so the comparison below has to ignore the case.
    state.user.one_time_products = {"COM.example.game1.STARTER"};
    const auto products = Json::Read<ProductsData>(R"({"Products":[{"product_id":"com.example.game1.starter"},{"product_id":"x","template":"own"}]})", JsonSource::STORED);
    ASSERT_TRUE(products);
    // Without a template, the part after the last dot of the id is used.
    EXPECT_EQ(products->products[0].templateName, "starter");
    EXPECT_TRUE(products->products[0].IsBoughtBefore());
    EXPECT_EQ(products->products[1].templateName, "own");
    EXPECT_FALSE(products->products[1].IsBoughtBefore());
}

TEST(MatchMessage, MakesTheMatchAndItsPhases)
{
    const auto created = ReadAs<MatchCreatedResponse>(R"({"uid":"m1","players":[{"uid":"u1","effected_boosters":[{"b_id":1,"joker":7},{"b_id":99}]}],"bet":500,"game_status":"booster","status":"inplay",
        "next_question":0,"total_questions":6,"friendly_bet":"pizza","image_urls":["a"]})");
    ASSERT_TRUE(created);
    MatchData match = created->GetMatchData();
    EXPECT_EQ(match.uid, "m1");
    EXPECT_EQ(match.bet, 100) << "a stake that doesn't exist becomes 100";
    EXPECT_EQ(match.gameState, GameState::BOOSTER);
    EXPECT_EQ(match.state, AppState::IN_PLAY);
    EXPECT_EQ(match.friendlyBetType, FriendlyBetType::PIZZA);
    EXPECT_EQ(match.players[0].effected_boosters.size(), 1) << "there is no booster 99";
    EXPECT_EQ(match.players[0].effected_boosters[0].joker, "7") << "a joker comes as a number or as a uid";
    EXPECT_EQ(match.playTime, 1) << "never 0, as timers divide by it";

    HeldRecords state;
    // Nobody is signed in with a uid from this match, so there is no player of one's own yet.
    EXPECT_FALSE(match.GetMyPlayer());
    state.user.uid = "u1";
    // The pointer leads into the match's own list and is valid only as long as that list stays
    // unchanged.
    EXPECT_EQ(match.GetMyPlayer(), &match.players[0]);

    // The start of a game yields a question even if the message has none, while a later state
    // leaves it out.
    EXPECT_TRUE(ReadAs<GameStartedResponse>(R"({"id":"m1"})")->GetGameStateData().question);
    EXPECT_FALSE(ReadAs<NextStateResponse>(R"({"id":"m1"})")->GetGameStateData().question);
    const auto over = ReadAs<GameEndResponse>(R"({"summary":[{"uid":"u2"},{"uid":"u1","score":9}]})");
    EXPECT_EQ(over->GetMySummary()->score, 9);
    state.user.uid = "u3";
    EXPECT_FALSE(over->GetMySummary());
}

TEST(MatchMessage, IndicesFromOutsideNeverLeaveTheirLists)
{
    // Four options are cut to OPTION_COUNT, and an answer of 3 then points past the end, so it
    // becomes NO_OPTION. The same happens to -1 and 99 in the summary.
    const auto next = ReadAs<NextStateResponse>(R"({"question":{"options":["a","b","c","d"],"answer":3},"summary":[{"answer":-1,"c_answer":99}]})");
    EXPECT_EQ(next->question->options.size(), OPTION_COUNT);
    EXPECT_EQ(next->question->answer, NO_OPTION);
    EXPECT_EQ(next->summary[0].answer, NO_OPTION);
    EXPECT_EQ(next->summary[0].c_answer, NO_OPTION);
    // Missing options are filled up to the same count, so code that goes through the options finds
    // each one.
    EXPECT_EQ(ReadAs<NextStateResponse>(R"({"question":{}})")->question->options.size(), OPTION_COUNT);
    EXPECT_EQ(ReadAs<PlayerAnsweredResponse>(R"({"answer":7})")->answer, NO_OPTION);
    EXPECT_EQ(ReadAs<PlayerUsedBoosterResponse>(R"({"b_id":77,"removed_option":5})")->GetBoosterType(), BoosterType::NONE);
    const auto message = ReadAs<PlayerSentMatchMessageResponse>(R"({"type":"emote","text":"hi"})");
    EXPECT_EQ(message->type, MessageType::TEXT) << "emote 0 does not exist";
    // A range needs two numbers, so the missing second one becomes 0.
    EXPECT_EQ(ReadAs<LevelUpResponse>(R"({"reward":{"range":[4]}})")->reward.range, (QList<int>{4, 0}));
    const auto qod = ReadAs<QuestionOfTheDayResponse>(R"({"question":{"options":["a","b","c","d","e"],"answer":4,"difficulty":"x","type":"x"}})");
    // The question of the day is not cut to OPTION_COUNT: it keeps its fifth option, and index 4
    // stays valid.
    EXPECT_EQ(qod->question.answer, 4);
    EXPECT_EQ(qod->GetQodQuestion().difficulty.text, "beginner");
    EXPECT_EQ(qod->GetQodQuestion().type.text, "image");

    HeldRecords state;
    // The indices are checked against these lists: three rewards on the wheel and two for the
    // question of the day.
    state.params = ParamsData(R"({"wheel_params":[{},{},{}],"qod_rewards":[{},{}]})", 1);
    EXPECT_EQ(ReadAs<SpinWheelResponse>(R"({"index":1})")->GetIndex(), 1);
    EXPECT_EQ(ReadAs<SpinWheelResponse>(R"({"index":-1})")->GetIndex(), 0);
    // An index of 7 is pulled back to the last of two rewards, which is 1, and -1 above is raised
    // to 0.
    EXPECT_EQ(ReadAs<QuestionOfTheDayAnswerResponse>(R"({"rewardIndex":7})")->GetRewardIndex(), 1);
    EXPECT_EQ(ReadAs<GetVideoTicketRewardResponse>(R"({"rewardIndex":7})")->GetRewardIndex(), 0) << "without rewards the index is 0";
}

TEST(Payload, LeavesOutWhatTheServerTakesForGranted)
{
    PurchaseRequest purchase;
    purchase.product_id = "p";
    purchase.currency = CurrencyType::COIN;
    purchase.amount = 250;
    // The platform is sent although the test doesn't set it. The amount is a fraction type, so 250
    // is written as 250.0.
    EXPECT_EQ(purchase.ToJson(), R"({"product_id":"p","platform":"android","currency":"coin","amount":250.0})");
    EXPECT_EQ(FindMatchRequest().ToJson(), "{}");
    SendMatchMessageRequest message;
    message.type = MessageType::TEXT;
    message.text = "a\"ş";
    // The quotation mark is escaped, but the Turkish letter goes out as it is.
    EXPECT_EQ(message.ToJson(), R"({"type":"text","text":"a\"ş"})");
    LoginRequest login;
    login.uid = "u1";
    login.platform = PlatformType::ANDROID;
    // Only the two fields that were set are sent; the rest of the login is left out.
    EXPECT_EQ(login.ToJson(), R"({"uid":"u1","platform":"android"})");
}
