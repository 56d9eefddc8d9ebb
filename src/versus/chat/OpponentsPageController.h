#pragma once
#include "core/BaseController.h"
#include "ui/ListAdapter.h"
#include "versus/chat/VersusSessionItemLayout.h"

class VersusSessionsListAdapter : public ListAdapter<VersusSessionData>
{
public:
    using ListAdapter::ListAdapter;
    void AddListener(IVersusSessionItemEvent* listener) { mListener = listener; }

private:
    PoolObjectType KindOf(const VersusSessionData&) const override { return PoolObjectType::VERSUS_SESSION_ITEM; }
    void Fill(const View& row, const VersusSessionData& session) override
    {
        const Widget<VersusSessionItemLayout> item(row);
        item->SetData(session);
        item->AddListener(mListener);
    }

    IVersusSessionItemEvent* mListener = nullptr;
};

// Everybody with whom the player has duelled. A tap opens the running or last duel with this rival, or their chat when that duel is
// no longer in the player's list.
class OpponentsPageController : public BaseController, public IVersusSessionItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnSessionClicked(int sessionId) override;
    void OnSessionAvatarClicked(const QString& uid) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnStart() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void SetData(QList<VersusSessionData> sessions);

    VersusSessionsListAdapter mVersusSessionsListAdapter{this, "mSessions"};
    View goNoOpponents{this, "goNoOpponents"};
    int mAskedSession = 0;          // the session whose chat was asked for; 0: none
};
