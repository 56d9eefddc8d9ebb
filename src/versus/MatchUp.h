#pragma once

// The ways into a one-to-one match, which several screens offer. The match's scene begins when the server answers.
namespace MatchUp {
void Open(int matchId);                         // if it is the player's turn, the question begins at once
void OpenFromList(int matchId);                 // the question waits until the player presses "Play": he may only want to look
bool OpenWaiting();                             // opens the match that the player can begin although no opponent is found yet; false: there is none
void FindOpponent();                            // asks for a new match against anybody; costs energy
void AnswerInvitation(int requestId, bool isAccepted);
}
