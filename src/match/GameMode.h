#pragma once

// Whom the player meets: everybody at once, or one other turn by turn.
enum class GameMode { CLASSIC, ZINDLE };
