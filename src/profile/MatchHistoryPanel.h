#pragma once
#include "core/Panel.h"
#include "profile/MatchHistoryItemLayout.h"
#include "ui/ListAdapter.h"
#include "ui/TabView.h"

template <class Match>
class MatchHistoryListAdapter : public ListAdapter<Match>
{
public:
    using ListAdapter<Match>::ListAdapter;
    void AddListener(IMatchHistoryItemEvent* listener) { mListener = listener; }

private:
    PoolObjectType KindOf(const Match&) const override { return PoolObjectType::MATCH_HISTORY_ITEM; }
    void Fill(const View& row, const Match& match) override
    {
        const Widget<MatchHistoryItemLayout> item(row);
        item->SetData(match);
        item->AddListener(mListener);
    }

    IMatchHistoryItemEvent* mListener = nullptr;
};

// The player's past matches, with a tab for each mode. The matches of a tab are read when the player first opens it.
class MatchHistoryPanel : public Panel<MatchHistoryPanel>, public ITabViewEvent, public IMatchHistoryItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static MatchHistoryPanel* Open(bool isOpenedForZindleMode = false);

    void OnTabSelected(int index) override;
    void OnRematchClicked(const QString& uid) override;

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void Ask(GameMode gameMode);
    void ShowClassicHistory();
    void ShowZindleHistory(const QList<VersusListItemData>& matches);
    void MarkRematch(const std::function<void(VersusListItemData& match)>& mark);

    Widget<TabView> tabView{this, "tabView"};
    MatchHistoryListAdapter<MatchHistory> mClassicMatchHistoryListAdapter{this, "mClassicMatchHistoryListAdapter"};
    MatchHistoryListAdapter<VersusListItemData> mZindleMatchHistoryListAdapter{this, "mZindleMatchHistoryListAdapter"};
    View mNoClassicMatchHistoryTitle{this, "mNoClassicMatchHistoryTitle"};
    View mNoZindleMatchHistoryTitle{this, "mNoZindleMatchHistoryTitle"};

    bool mIsOpenedForZindleMode = false;
    enum { UNKNOWN, ASKED_FOR, SHOWN } mHistories[2]{};     // by GameMode
};
