#pragma once

enum class AudioType { DEFAULT, LOOP };         // an effect, or music in the background

// The sounds of the game: a clip below assets/ and how it is played.
struct Audio
{
    const char* audioClip;
    float volume;
    float pitch = 1;
    AudioType audioType = AudioType::DEFAULT;
    bool isOneShot = false;

    static const Audio MAIN_LOOP, GAME_LOOP, OPPONENT_SEARCH_LOOP;
    static const Audio BUTTON_CLICK, PANEL_OPEN, POPUP_OPEN, SWISH_LOW, SWISH_HIGH;
    static const Audio TIMER, WRONG_ANSWER, CORRECT_ANSWER, GAME_STARTING, LOSE, WIN;
    static const Audio SEND_EMOJI, SEND_STICKER, CLAIM_GEM, CLAIM_TROPHY, CLAIM_COIN, WHEEL_SPIN, WHEEL_LIGHTS;
    static const Audio BOOSTER_COMMON_NEGATIVE, BOOSTER_COMMON_POSITIVE, BOOSTER_ICE, BOOSTER_JOKER, BOOSTER_MUD;
    static const Audio BOOSTER_REMOVE_ANSWER, BOOSTER_SHAKE, BOOSTER_2X, BOOSTER_BOMB, BOOSTER_MIRROR;
    static const Audio BOMB_EXPLOSION, ICE_BREAK, ICE_HIT, MUD_CLEAN;
};
