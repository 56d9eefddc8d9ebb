#pragma once
#include <QString>

// The scenes of the game; one is there at a time. NONE is what an unknown name or an empty history gives.
enum class Scenes { NONE, SPLASH, LOGIN, MAIN, GAME, VERSUS };

QString GetName(Scenes scene);
Scenes ValueOf(const QString& sceneName);
