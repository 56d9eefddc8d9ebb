#pragma once
#include "protocol/MatchData.h"
#include "protocol/SwipeRecords.h"

// Players, questions and cards that are built into the game, for the moments in which the server has none: the scripted
// first match, the first cards of the swipe deck, the names that rush by while opponents are looked for.
namespace SampleData {
constexpr double SEND_EMOJI_MESSAGE_TIME_THRESHOLD = 1;     // seconds between two emotes or phrases

QString GetDummyName();
QStringList GetCategoryStrings();                           // the names of all categories, in the catalogue's order

const QList<Question>& GetTutorialQuestions();
QList<Player> GetTutorialPlayers();                         // four bots and the signed-in player
QList<PlayerAnswer> GenerateTutorialAnswers(const QList<Player>& players, int correctAnswerId);
QList<DeltaTrophyData> GetTutorialDeltaTrophyData(const QList<Player>& players);

QList<SwipeUser> GetDummySwipeUsers();
}
