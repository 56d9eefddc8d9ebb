#pragma once
#include "app/AppPart.h"
#include "protocol/ClientState.h"
#include "protocol/VersusListItemData.h"
#include "protocol/VersusMatchData.h"
#include "protocol/VersusSessionData.h"

enum class WebSocketDataType;
struct BaseWebSocketData;

// The player's one-to-one matches: the one that is open, the rows of the lists, and the conversations that belong to them.
class AppVersus : public virtual ClientState, public AppPart<AppVersus>
{
public:
    // The versus scene shares the match that is open and keeps it when it is taken from here.
    std::shared_ptr<VersusMatchData> GetVersusMatchData() const override { return mVersusMatchData; }
    void ClearVersusMatchData() { mVersusMatchData.reset(); }
    const QList<VersusListItemData>& GetVersusListItems() const override { return mVersusListItems; }
    void SetVersusListItems(const QList<VersusListItemData>& items) { mVersusListItems = items; }
    void AddToVersusListData(const QList<VersusListItemData>& rows);        // a match that is there already is replaced
    const QList<VersusSessionData>& GetVersusSessionDatas() const { return mVersusSessionDatas; }
    void SetVersusSessionDatas(const QList<VersusSessionData>& sessions) { mVersusSessionDatas = sessions; }
    VersusSessionData* GetVersusSessionData(int sessionId) override;
    VersusSessionData* GetVersusSessionData(const QString& opponentUid);
    bool isVersusListItemClicked = false;

private:
    friend class App;
    void HandleVersusReply(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data);
    void HandleVersusMatchUpRequestErrorResponse(const std::shared_ptr<BaseWebSocketData>& data, const QString& error);

    std::shared_ptr<VersusMatchData> mVersusMatchData;
    QList<VersusListItemData> mVersusListItems;
    QList<VersusSessionData> mVersusSessionDatas;
};
