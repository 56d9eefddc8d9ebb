/*
 * Lists the fields of the level and category records, and draws random catalogue categories that a
 * player has not marked as favourites.
 */
#include "protocol/PlayerStats.h"
#include "core/Extension.h"
#include "protocol/Catalogues.h"
#include "protocol/ClientState.h"
#include <algorithm>

// Each member is listed twice, under its own name and under a Stored name.
FIELDS(Level, level, xp, xp_comp, xp_next,
    Stored("LevelValue", level), Stored("TotalExpCount", xp), Stored("CompletedExp", xp_comp), Stored("TotalExpForNextLevel", xp_next))
FIELDS(CategoryStat, best_trophy, best_win_streak, category_id, total_won, trophy, win_streak)
FIELDS(FavoriteCategory, category_id, correct, total)

QList<FavoriteCategory> GetRandomFavoriteCategories(const QList<FavoriteCategory>& favoriteCategories, int count)
{
    QList<FavoriteCategory> candidates;
    for (const Category& category : ClientState::Current().GetCategoriesData().categories) {
        const bool isFavorite = std::any_of(favoriteCategories.begin(), favoriteCategories.end(),
            [&](const FavoriteCategory& favorite) { return favorite.category_id == category.id; });
        // Ids up to 1 are left out. The total of 1 makes correct / total come out as 0, not a
        // division by zero.
        if (category.id > 1 && !isFavorite)
            candidates.append({category.id, 0, 1});
    }
    // first() needs a count within the list: 5 wanted of 3 candidates gives 3, and -1 gives none.
    return Extension::Shuffle(candidates).first(std::clamp<qsizetype>(count, 0, candidates.size()));
}
