#pragma once

namespace server {
// When the season ends that runs at `now`. A season lasts a week; in each league the trophies gained in it decide.
double SeasonEnd(double now);
}
