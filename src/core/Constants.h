#pragma once
#include <QColor>
#include <QString>
#include <array>

// What is built into the game and never changes.
namespace Constants {
constexpr QColor BASE_YELLOW_COLOR{255, 227, 42};
constexpr QColor BASE_BLUE_COLOR{8, 54, 224};
constexpr QColor BASE_DARK_BLUE_COLOR{0, 31, 87};
constexpr QColor BASE_RED_COLOR{233, 69, 115};
constexpr QColor BASE_GREEN_COLOR{157, 255, 42};
constexpr QColor BASE_TURQUOISE_COLOR{76, 183, 252};
constexpr QColor BASE_DARK_SELECTED_YELLOW_COLOR{192, 151, 28};

// Only for the trophy road, by category id − 1; some ids have none. Extension::ToColor reads them.
// Questions, boards, rooms and profiles have the category colours of server/data/bundles/category_icons.json.
constexpr std::array<const char*, 13> CATEGORY_COLORS{
    "#0296ECFF", "#6F3DFFFF", "#F3972BFF", "#74E02CFF", "#C6C400FF", "#FF4A75FF", "#C63DFFFF", "", "#27ECCEFF", "#33D680FF", "", "", "#74E02CFF"};
constexpr std::array<const char*, 13> CATEGORY_SECONDARY_COLORS{
    "#0836e0FF", "#4b2ba4FF", "#bf621eFF", "#418315FF", "#706F00FF", "#A72B48FF", "#841DA5FF", "", "#1da892FF", "#189481FF", "", "", "#418315FF"};

// What may be typed, as patterns for the whole text.
QString GetNickNameRegexPattern();
QString GetSearchRegexPattern();
QString GetInstagramRegexPattern();

// Remaining times in words; "-" when the time is over. `endsAt` is client time, only SetVersusRemainingTimeText takes server time.
QString SetRemainingTimeText(double endsAt);
QString SetVersusRemainingTimeText(double endsAt);
QString SetRemainingTimeTextMinutesSeconds(double remainingSecs);      // 02:05, without the hours
QString GetRemainingHoursMinutesTillMidnight();
QString SetRemainingTimeTextHours(double endsAt);
QString SetRemainingTimeTextHoursMinutes(double endsAt);
}
