#pragma once
#include "protocol/Record.h"

struct Level
{
    int level = 0;
    int xp = 0;             // in all
    int xp_comp = 0;        // gained within this level
    int xp_next = 0;        // still missing to the next one
    static const RecordFields& Fields();
};

// A player's record in one question category.
struct CategoryStat
{
    int best_trophy = 0;
    int best_win_streak = 0;
    int category_id = 0;
    int total_won = 0;
    int trophy = 0;
    int win_streak = 0;
    static const RecordFields& Fields();
};

struct FavoriteCategory
{
    int category_id = 0;
    int correct = 0;        // right answers
    int total = 0;          // all answers
    static const RecordFields& Fields();
};

// Categories of the catalogue that are not among the favourites yet, at most `count`, to fill a player's card up.
QList<FavoriteCategory> GetRandomFavoriteCategories(const QList<FavoriteCategory>& favoriteCategories, int count);
