#pragma once

// The ways into a one-to-one match that several screens offer. Its scene begins when the server answers.
namespace MatchUp {
void Open(int matchId);
bool OpenWaiting();                             // the player's own, which he can begin before its opponent is found; false: there is none
void FindOpponent();                            // anybody; costs energy
void AnswerInvitation(int requestId, bool isAccepted);
}
