#pragma once

// The ways into a one-to-one match, which several screens offer. The match's scene begins when the server answers.
namespace MatchUp {
void Open(int matchId);
bool OpenWaiting();                             // opens the match that the player can begin although no opponent is found yet; false: there is none
void FindOpponent();                            // asks for a new match against anybody; costs energy
void AnswerInvitation(int requestId, bool isAccepted);
}
