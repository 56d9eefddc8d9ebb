#pragma once
#include "app/AppPart.h"
#include "protocol/ClientState.h"
#include "protocol/VersusListItemData.h"
#include "protocol/VersusMatchData.h"
#include "protocol/VersusQuestionMessages.h"
#include "protocol/VersusSessionData.h"

struct VersusAnswer;

// The player's one-to-one matches: the one that is open, the rows of the lists, and the conversations that belong to them.
// Each is one record. A message changes it here before any screen hears that message; the events of AppEvents tell the screens.
// While an event is sent, listeners may replace the questions of the open match and the entries of the lists: keep ids, not pointers.
class AppVersus : public virtual ClientState, public AppPart<AppVersus>
{
public:
    // ---- The match that is open. The server sends its changes until the player opens another match or leaves this one.
    std::shared_ptr<VersusMatchData> GetVersusMatchData() const override { return mVersusMatchData; }
    void SetVersusMatchData(const std::shared_ptr<VersusMatchData>& match);     // call it after each change of the open match
    void ClearVersusMatchData();
    void AskForVersusMatch(int matchId);                    // reads the match and opens it
    void ForgetAskedMatch() { mAskedMatch = 0; }            // call it when the match is open, or the player has stopped waiting for it
    void SendGetVersusMatchRequest() const;                 // reads the open match again
    void SendUseExtraLifeRequest(int matchId, bool isAccepted, ExtraLifeUseType useType);      // `isAccepted` false: declines the extra life
    void SendResignRequest(int matchId);
    bool isVersusListItemClicked = false;                   // the match was opened from a list: the player has to press "Play"

    // ---- Matches, old and new, and invitations
    const QList<VersusListItemData>& GetVersusListData() const override { return mVersusListItems; }
    QList<VersusListItemData>& GetVersusListData() { return mVersusListItems; }
    void SetVersusListData(const QList<VersusListItemData>& rows) { mVersusListItems = rows; }
    void AddToVersusListData(const VersusListItemData& row);                // a row that is there already is replaced
    void AddToVersusListData(const QList<VersusListItemData>& rows);        // a match that is there already is replaced
    void ChangeVersusListItem(const VersusListItemData& row);
    VersusListItemData* GetVersusListItem(int matchId);
    QList<VersusListItemData> GetZindleMatchHistoryData() const;

    // ---- Conversations
    const QList<VersusSessionData>& GetVersusSessionDatas() const { return mVersusSessionDatas; }
    void SetVersusSessionData(const QList<VersusSessionData>& sessions) { mVersusSessionDatas = sessions; }
    VersusSessionData* GetVersusSessionData(int sessionId) override;
    VersusSessionData* GetVersusSessionData(const QString& opponentUid);
    void AddToVersusSessionsData(const VersusSessionData& session);         // a session that is there already is replaced
    static void SendGetSessionRequest(int sessionId);
    bool MarkChatRead(int matchId);                         // returns whether there was something new

    static void TryShowInterstitialForZindleGame(bool isGameEnd);

private:
    friend class App;
    friend class AppReplies;

    // ---- A match begins or is opened (AppVersusStart.cpp)
    void HandleStart1V1MatchResponse(const struct Start1v1MatchResponse& reply);
    void HandleGetVersusMatchResponse(const struct VersusGetVersusMatchResponse& reply);
    void HandleVersusMatchesResponse(const struct VersusGetActiveMatchesResponse& reply);
    void HandleVersusMatchRequestsResponse(const struct VersusGetMatchRequestsResponse& reply);
    void HandleVersusMatchUpResponse(const struct MatchUpResponse& reply);
    void HandleVersusMatchUpRequestErrorResponse(const struct VersusMatchUpRequestErrorResponse& reply, const QString& error);
    void HandleVersusOpponentFoundGameResponse(const struct VersusOpponentFoundGameRepsonse& reply);
    void HandleVersusPlayerInvitedResponse(const struct VersusPlayerInvitedResponse& reply);
    void HandleVersusInviteMatchStartedResponse(const struct VersusInviteMatchStartedResponse& reply);     // also for two players who have liked each other

    // ---- A match goes on (AppVersusTurn.cpp). The rival's answers come with the same messages as the player's own.
    void HandleVersusGetNextQuestionResponse(const struct VersusGetNextQuestionResponse& reply);
    void HandleVersusUseExtraLifeResponse(const struct VersusUseExtraLifeResponse& reply);
    void HandleVersusAnswerNextQuestionResponse(const struct VersusAnswerNextQuestionResponse& reply);
    void HandleVersusAnswerNextTurnResponse(const struct VersusAnswerNextTurnResponse& reply);
    void HandleVersusAnswerNextStateResponse(const struct VersusAnswerNextStateResponse& reply);
    void HandleVersusAnswerNextRoundResponse(const struct VersusAnswerNextRoundResponse& reply);
    void HandleAnswerQuestionExpiredResponse(const struct VersusAnswerQuestionExpiredResponse& reply);
    void HandleVersusAnswerGameOverResponse(const struct VersusAnswerGameOverResponse& reply);
    void RecordOpponentAnswer(const VersusAnswer& answer, int questionIndex);
    void UpdateRow(VersusListItemData& held, const VersusListItemData& read);
    void ForgetChallenge(const VersusListItemData& ended);
    void CountResult(const VersusListItemData& row);

    // ---- Whether the rival is there, and what is said (AppVersusChat.cpp)
    void SetOpponentActive(int matchId, bool isActive);     // whether the rival looks at this match
    void HandleVersusMessageReceivedResponse(const struct VersusChatMessageReceivedResponse& reply);
    void HandleVersusMyChatMessageSentResponse(const struct VersusMyChatMessageSentResponse& reply);
    void HandleVersusSwitchMuteChatResponse();

    VersusListItemData* GetActiveRow(int matchId);
    static void SendUnsubscribeRequest(int matchId);

    std::shared_ptr<VersusMatchData> mVersusMatchData;
    QList<VersusListItemData> mVersusListItems;
    QList<VersusSessionData> mVersusSessionDatas;
    int mAskedMatch = 0;                                    // the match that the player has chosen and waits for
    int mResigning = 0, mResigned = 0;                      // ids of matches: the last resignation that was asked for, and the last that was granted
    ExtraLifeUseType mExtraLifePayment = ExtraLifeUseType::AD;             // for the extra life that was asked for last
};
