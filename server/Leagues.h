#pragma once

namespace server {
// Leagues are played in seasons of a week, in which the trophies gained count. The next one ends at:
double SeasonEnd(double now);
}
