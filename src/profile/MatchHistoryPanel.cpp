#include "profile/MatchHistoryPanel.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "app/AppMatches.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/VersusMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr int CLASSIC = int(GameMode::CLASSIC), ZINDLE = int(GameMode::ZINDLE);        // also the order of the tabs
}

MatchHistoryPanel* MatchHistoryPanel::Open(bool isOpenedForZindleMode)
{
    MatchHistoryPanel* panel = Create()->SetCancelable(true);
    panel->mIsOpenedForZindleMode = isOpenedForZindleMode;
    panel->tabView.SetProperty("selectedPage", isOpenedForZindleMode ? ZINDLE : CLASSIC);
    panel->Show();
    return panel;
}

void MatchHistoryPanel::SetListeners()
{
    Panel::SetListeners();
    tabView->AddListener(this);
    mZindleMatchHistoryListAdapter.AddListener(this);
}

void MatchHistoryPanel::OnStart()
{
    Panel::OnStart();
    OnTabSelected(mIsOpenedForZindleMode ? ZINDLE : CLASSIC);
}

void MatchHistoryPanel::OnTabSelected(int index)
{
    if (mHistories[index] == SHOWN)
        return;
    if (index == CLASSIC && !AppMatches::Instance()->GetClassicMatchHistoryData().isEmpty())
        ShowClassicHistory();
    else
        Ask(GameMode(index));
}

void MatchHistoryPanel::Ask(GameMode gameMode)
{
    mHistories[int(gameMode)] = ASKED_FOR;
    IndicatorLayout::Create()->Show();
    if (gameMode == GameMode::CLASSIC)
        return SendWebSocketData(WebSocketDataType::GET_MATCH_HISTORY_REQUEST);
    VersusGetActiveMathesRequest request;
    request.type = VersusGetActiveMatchValue::FINISHED;
    SendWebSocketData(request);
}

void MatchHistoryPanel::ShowClassicHistory()
{
    const QList<MatchHistory>& matches = AppMatches::Instance()->GetClassicMatchHistoryData();
    mHistories[CLASSIC] = SHOWN;
    mNoClassicMatchHistoryTitle.SetActive(matches.isEmpty());
    mClassicMatchHistoryListAdapter.SetData(matches);
}

void MatchHistoryPanel::ShowZindleHistory(const QList<VersusListItemData>& matches)
{
    mHistories[ZINDLE] = SHOWN;
    mNoZindleMatchHistoryTitle.SetActive(matches.isEmpty());
    mZindleMatchHistoryListAdapter.SetData(matches);
}

void MatchHistoryPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE) {
        for (const GameMode gameMode : {GameMode::CLASSIC, GameMode::ZINDLE}) {
            if (mHistories[int(gameMode)] == ASKED_FOR)
                Ask(gameMode);                  // the answer was lost with the previous connection
        }
    } else if (dataType == WebSocketDataType::MATCH_HISTORY_RESPONSE) {
        IndicatorLayout::HideIndicator();
        ShowClassicHistory();
    } else if (const auto reply = As<VersusGetActiveMatchesResponse>(data); reply && mHistories[ZINDLE] == ASKED_FOR) {
        const QList<VersusListItemData> matches = reply->GetVersusListItemDatas();
        const auto isOver = [](const VersusListItemData& match) { return match.type == VersusListItemType::FINISHED_MATCH; };
        if (!std::all_of(matches.begin(), matches.end(), isOver))
            return;                             // the reply to another request, for all matches
        IndicatorLayout::HideIndicator();
        ShowZindleHistory(matches);
    }
}

// ---- Rematches

void MatchHistoryPanel::OnRematchClicked(const QString& uid)
{
    if (AppFriends::Instance()->Challenge(uid))
        MarkRematch([&uid](VersusListItemData& match) { match.is_request_sent |= match.opponent && match.opponent->uid == uid; });
}

void MatchHistoryPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    if (e == AppEvents::ANSWER_MISSING_EVENT)
        std::replace(std::begin(mHistories), std::end(mHistories), ASKED_FOR, UNKNOWN);        // UNKNOWN ignores duels that still come: another request may have asked for them
    AppEvents::CHALLENGES_ENDED_EVENT.On(e, datas, [this] { MarkRematch([](VersusListItemData& match) { match.is_request_sent = false; }); });
}

void MatchHistoryPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    const bool isClassic = dataType == WebSocketDataType::GET_MATCH_HISTORY_REQUEST;
    if (!isClassic && dataType != WebSocketDataType::VERSUS_GET_ACTIVE_MATCHES_RESPONSE)
        return;
    auto& history = mHistories[isClassic ? CLASSIC : ZINDLE];
    if (history != ASKED_FOR)
        return;
    history = UNKNOWN;                          // the next tap on the tab asks again
    IndicatorLayout::HideIndicator();
    AlertPopup::ShowMessage(GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
}

void MatchHistoryPanel::MarkRematch(const std::function<void(VersusListItemData& match)>& mark)
{
    QList<VersusListItemData> matches = mZindleMatchHistoryListAdapter.GetItems();
    std::for_each(matches.begin(), matches.end(), mark);
    mZindleMatchHistoryListAdapter.UpdateItems(matches);
}

QML_CLASS(MatchHistoryPanel)
#include "moc_MatchHistoryPanel.cpp"
