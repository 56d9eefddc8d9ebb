#pragma once
#include "core/BaseController.h"
#include "protocol/MatchData.h"

// The results of a real-time match, from which the player goes home, back into the lobby, or into the next match.
class GameEndPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> NEW_GAME_SEARCHING;                                 // the next match is being searched, in this scene
    inline static const Event<> GAME_END_PANEL_BACK_TO_LOBBY;
    inline static const Event<> GAME_END_PANEL_FRIENDLY_GAME_ENDED;
    inline static const Event<> GAME_END_PANEL_GO_HOME_PAGE;

    static GameEndPanel* Create(const View& parent);
    void SetGameEndData(const GameEndData& gameEndData, const std::shared_ptr<MatchData>& matchData);
    void UpdateUI();                            // the buttons that fit the match, and the header
};
