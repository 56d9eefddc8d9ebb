#include "protocol/PlayerStats.h"

FIELDS(Level, level, xp, xp_comp, xp_next,
    Stored("LevelValue", level), Stored("TotalExpCount", xp), Stored("CompletedExp", xp_comp), Stored("TotalExpForNextLevel", xp_next))
FIELDS(CategoryStat, best_trophy, best_win_streak, category_id, total_won, trophy, win_streak)
FIELDS(FavoriteCategory, category_id, correct, total)
