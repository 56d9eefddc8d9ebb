#pragma once
#include "protocol/Record.h"

// Every question of a match has as many options as the screen has answer buttons. An option is named by its index.
constexpr int OPTION_COUNT = 3;
constexpr int NO_OPTION = -1;
constexpr int CheckOption(int index, int count = OPTION_COUNT) { return index >= 0 && index < count ? index : NO_OPTION; }

enum class QuestionType { IMAGE, TEXT };
WIRE_STRINGS(QuestionType,
    {IMAGE, "image"},
    {TEXT, "text"})

enum class QuestionDifficulty { BEGINNER, EASY, NORMAL, HARD, EXPERT };
WIRE_STRINGS(QuestionDifficulty,
    {BEGINNER, "beginner"},
    {EASY, "easy"},
    {NORMAL, "normal"},
    {HARD, "hard"},
    {EXPERT, "expert"})

struct Question
{
    WireEnum<QuestionDifficulty> difficulty;
    int id = 0;
    QString img_url;                            // for an IMAGE question
    QStringList options = QStringList(OPTION_COUNT);
    QString text;
    WireEnum<QuestionType> type;
    int answer = 0;                             // the right option
    int category = 0;
    int tutorialCorrectIndex = 0;               // the right option of a built-in question
    void Check();
    static const RecordFields& Fields();
};
