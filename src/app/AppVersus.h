#pragma once
#include "app/AppPart.h"
#include "protocol/ClientState.h"
#include "protocol/VersusListItemData.h"
#include "protocol/VersusMatchData.h"
#include "protocol/VersusQuestionMessages.h"
#include "protocol/VersusSessionData.h"

struct VersusAnswer;

// The player's one-to-one matches: the one that is open, the rows of the lists, and the conversations that belong to them.
// Each is one record, changed in place before any screen hears the message that changes it; the events of AppEvents tell of it.
// An event may replace the questions of the open match and the entries of the lists: keep ids across it, no addresses.
class AppVersus : public virtual ClientState, public AppPart<AppVersus>
{
public:
    // ---- The match that is open. The server tells its changes until another one is opened, or none.
    std::shared_ptr<VersusMatchData> GetVersusMatchData() const override { return mVersusMatchData; }
    void SetVersusMatchData(const std::shared_ptr<VersusMatchData>& match);     // also to say that the held one has changed
    void ClearVersusMatchData();
    void AskForVersusMatch(int matchId);                    // to open it
    void ForgetAskedMatch() { mAskedMatch = 0; }            // it is open, or the player waits for it no longer
    void SendGetVersusMatchRequest() const;                 // reads the open one again
    void SendUseExtraLifeRequest(int matchId, bool isAccepted, ExtraLifeUseType useType);      // or declines it
    void SendResignRequest(int matchId);
    bool isVersusListItemClicked = false;                   // opened from a list: the player begins himself

    // ---- Matches, old and new, and invitations
    const QList<VersusListItemData>& GetVersusListData() const override { return mVersusListItems; }
    QList<VersusListItemData>& GetVersusListData() { return mVersusListItems; }
    void SetVersusListData(const QList<VersusListItemData>& rows) { mVersusListItems = rows; }
    void AddToVersusListData(const VersusListItemData& row);                // or replaces it
    void AddToVersusListData(const QList<VersusListItemData>& rows);        // a match that is there already is replaced
    void ChangeVersusListItem(const VersusListItemData& row);
    VersusListItemData* GetVersusListItem(int matchId);
    QList<VersusListItemData> GetZindleMatchHistoryData() const;

    // ---- Conversations
    const QList<VersusSessionData>& GetVersusSessionDatas() const { return mVersusSessionDatas; }
    void SetVersusSessionData(const QList<VersusSessionData>& sessions) { mVersusSessionDatas = sessions; }
    VersusSessionData* GetVersusSessionData(int sessionId) override;
    VersusSessionData* GetVersusSessionData(const QString& opponentUid);
    void AddToVersusSessionsData(const VersusSessionData& session);         // or replaces it
    static void SendGetSessionRequest(int sessionId);
    bool MarkChatRead(int matchId);                         // tells whether there was something new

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
    void HandleVersusInviteMatchStartedResponse(const struct VersusInviteMatchStartedResponse& reply);     // also after two have liked each other

    // ---- It goes on (AppVersusTurn.cpp). The other side's answers come with the same messages as one's own.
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

    // ---- Who is there, and what is said (AppVersusChat.cpp)
    void SetOpponentActive(int matchId, bool isActive);     // in this match
    void HandleVersusMessageReceivedResponse(const struct VersusChatMessageReceivedResponse& reply);
    void HandleVersusMyChatMessageSentResponse(const struct VersusMyChatMessageSentResponse& reply);
    void HandleVersusSwitchMuteChatResponse();

    VersusListItemData* GetActiveRow(int matchId);
    static void SendUnsubscribeRequest(int matchId);

    std::shared_ptr<VersusMatchData> mVersusMatchData;
    QList<VersusListItemData> mVersusListItems;
    QList<VersusSessionData> mVersusSessionDatas;
    int mAskedMatch = 0;                                    // the player has chosen it, and waits for it
    int mResigning = 0, mResigned = 0;                      // matches: asked for last, and granted; the end follows
    ExtraLifeUseType mExtraLifePayment = ExtraLifeUseType::AD;             // of the one that was asked for last
};
