#pragma once
#include <QList>
#include <QString>

// The twelve kinds of boosters. Messages carry only the id, which also numbers the booster's picture.
class BoosterType
{
public:
    static const BoosterType NONE, ICE, MUD, DOUBLE_POINT, BOMB, MIRROR, SHAKE, REMOVE_OPTION, WIN_WIN, REMOVE_OBSTACLES,
        SEE_ANSWERS, FLOWER, JOKER;
    static const QList<BoosterType>& All();                     // by id, without NONE

    static BoosterType GetById(int id);                         // NONE for an unknown id
    static QList<BoosterType> GetAllObstacles();
    static QList<BoosterType> GetAllInstants();

    constexpr int GetId() const { return mId; }
    QString GetDescription() const { return mDescription; }     // for analytics
    constexpr bool IsObstacle() const { return mIsObstacle; }   // thrown at others
    constexpr bool IsInstant() const { return mIsInstant; }     // used while a question is open
    constexpr bool IsSelfUse() const { return mIsSelfUse; }
    constexpr bool IsPositive() const { return !mIsObstacle; }
    constexpr bool IsSameKindForCost(const BoosterType& other) const { return mIsInstant == other.mIsInstant && mIsObstacle == other.mIsObstacle; }
    constexpr bool operator==(const BoosterType& other) const { return mId == other.mId; }

private:
    constexpr BoosterType(int id, const char* description, bool isObstacle, bool isInstant, bool isSelfUse)
        : mId(id), mDescription(description), mIsObstacle(isObstacle), mIsInstant(isInstant), mIsSelfUse(isSelfUse)
    {
    }

    int mId;
    const char* mDescription;
    bool mIsObstacle;
    bool mIsInstant;
    bool mIsSelfUse;
};

//                                                                id  description         obstacle instant self use
inline constexpr BoosterType BoosterType::NONE            {        0, "",                 false, false, false};
inline constexpr BoosterType BoosterType::ICE             {        1, "ice",              true,  false, false};
inline constexpr BoosterType BoosterType::MUD             {        2, "mud",              true,  false, false};
inline constexpr BoosterType BoosterType::DOUBLE_POINT    {        3, "double_point",     false, false, true};
inline constexpr BoosterType BoosterType::BOMB            {        4, "bomb",             true,  false, false};
inline constexpr BoosterType BoosterType::MIRROR          {        5, "mirror",           true,  false, false};
inline constexpr BoosterType BoosterType::SHAKE           {        6, "shake",            true,  false, false};
inline constexpr BoosterType BoosterType::REMOVE_OPTION   {        7, "remove option",    false, true,  true};
inline constexpr BoosterType BoosterType::WIN_WIN         {        8, "win_win",          false, false, false};
inline constexpr BoosterType BoosterType::REMOVE_OBSTACLES{        9, "remove obstacles", false, true,  true};
inline constexpr BoosterType BoosterType::SEE_ANSWERS     {       10, "cheat",            false, true,  true};
inline constexpr BoosterType BoosterType::FLOWER          {       11, "flower",           true,  false, false};
inline constexpr BoosterType BoosterType::JOKER           {       12, "joker",            false, true,  true};
// A new booster also needs its place in All(), a count (UsedBoosters.h), texts (LocalizationManager.cpp), a picture (AppContentArt.cpp), a sound
// (BaseUtilityController.cpp), what it does (AnswerObstacles.cpp; if no obstacle, server/Boosters.h), and an entry in the server's
// boosters.json and boosters.tr.json. It also needs a slot, and all slots are taken: in BoosterSlotsLayout.qml and, for an obstacle, in
// VersusUseBoostersPopup.qml; for an instant booster in QuestionBoostersLayout.qml and VersusQuestionBoosterEffectLayout.qml.
