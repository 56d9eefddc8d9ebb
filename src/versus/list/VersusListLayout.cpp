#include "versus/list/VersusListLayout.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "profile/MatchHistoryPanel.h"
#include "protocol/WebSocketDataType.h"
#include "ui/IndicatorLayout.h"
#include "ui/SectionList.h"
#include "versus/MatchUp.h"

namespace {
constexpr Strings TITLES[] = {
    Strings::VERSUS_LIST_TITLE_REQUESTS, Strings::VERSUS_LIST_ITEM_MY_TURN_SECTION_TITLE, Strings::VERSUS_LIST_ITEM_OPPONENT_TURN_SECTION_TITLE,
    Strings::VERSUS_LIST_TITLE_SUGGESTIONS, Strings::VERSUS_LIST_TITLE_FINISHED_GAMES};

void RemoveInvitation(int requestId)
{
    AppVersus::Instance()->GetVersusListData().removeIf([requestId](const VersusListItemData& row) {
        return row.type == VersusListItemType::INVITATION && row.req_id == requestId;
    });
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}
}

// ---- What it shows

void VersusListLayout::OnStart()
{
    BaseController::OnStart();
    RefreshList();
}

bool VersusListLayout::Holds(const VersusListItemData& data) const
{
    switch (mVersusListType) {
    case REQUEST:
        return data.type == VersusListItemType::INVITATION;
    case MY_TURN:
        return data.type == VersusListItemType::ACTIVE_MATCH && data.is_my_turn;
    case THEIR_TURN:
        return data.type == VersusListItemType::ACTIVE_MATCH && !data.is_my_turn;
    case SUGGESTIONS:
        return data.type == VersusListItemType::SUGGESTION_INVITE;
    case FINISHED:
        return data.type == VersusListItemType::FINISHED_MATCH || data.type == VersusListItemType::EXPIRED_MATCH;
    }
    return false;
}

// The newest first.
QList<VersusListItemData> VersusListLayout::GetRows() const
{
    QList<VersusListItemData> rows;
    for (const VersusListItemData& row : AppVersus::Instance()->GetVersusListData()) {
        if (Holds(row))
            rows.append(row);
    }
    const auto time = mVersusListType == FINISHED ? &VersusListItemData::updated_time : &VersusListItemData::created_time;
    std::stable_sort(rows.begin(), rows.end(), [time](const VersusListItemData& a, const VersusListItemData& b) { return a.*time > b.*time; });
    return rows;
}

void VersusListLayout::RefreshList()
{
    const QList<VersusListItemData> rows = GetRows();
    SectionList::Section section{Extension::ToVXUpper(GetString(TITLES[mVersusListType])), int(rows.size()),
                                 [this, rows](const View& parent, int i) { VersusListItem::Create(parent)->SetData(rows[i], this); }};
    if (mVersusListType == FINISHED)
        section.showMore = [] { MatchHistoryPanel::Open(true); };
    else
        section.foldedFrom = 6;
    mList->SetData({section});
}

VersusListItem* VersusListLayout::GetFirstVisibleItem() const
{
    return qobject_cast<VersusListItem*>(mList.Find("VersusListItem").Item());
}

// ---- What its rows do

void VersusListLayout::OnVersusListItemClick(VersusListItem* item)
{
    const VersusListItemData& row = item->GetData();
    if (row.type != VersusListItemType::ACTIVE_MATCH && row.type != VersusListItemType::FINISHED_MATCH)
        return;
    MatchUp::OpenFromList(row.match_id);
}

void VersusListLayout::OnVersusListItemButtonClick(VersusListItem* item, VersusListItemButton button)
{
    const VersusListItemData row = item->GetData();         // a copy: the row may be destroyed before this function ends
    if (mVersusListType == REQUEST && button == VersusListItemButton::ButtonDecline) {
        Decline(row);
    } else if (mVersusListType == REQUEST && button == VersusListItemButton::ButtonAccept) {
        Accept(row);
    } else if (mVersusListType == FINISHED && button == VersusListItemButton::ButtonRematch) {
        AskForRematch(row);
    } else if (row.type == VersusListItemType::ACTIVE_MATCH && button == VersusListItemButton::ButtonPlayNow) {
        AnalyticsManager::Instance()->LogEvent("versus_match_play_clicked");
        MatchUp::Open(row.match_id);
    }
}

void VersusListLayout::Decline(const VersusListItemData& invitation)
{
    AnalyticsManager::Instance()->LogEvent("versus_match_decline_clicked");
    MatchUp::AnswerInvitation(invitation.req_id, false);
    RemoveInvitation(invitation.req_id);
}

void VersusListLayout::Accept(const VersusListItemData& invitation)
{
    if (!App::Instance()->IsLoggedIn())
        return;
    AnalyticsManager::Instance()->LogEvent("versus_match_accept_clicked");
    mAcceptedId = invitation.req_id;
    IndicatorLayout::Create()->Show();                  // no second invitation can be accepted meanwhile: a refusal doesn't name its invitation
    MatchUp::AnswerInvitation(invitation.req_id, true);
}

void VersusListLayout::AskForRematch(const VersusListItemData& match)
{
    AnalyticsManager::Instance()->LogEvent("versus_match_rematch_clicked");
    const bool isSent = AppFriends::Instance()->Challenge(match.players.value(match.GetOpponentPlayerSide()));
    if (VersusListItemData* row = AppVersus::Instance()->GetVersusListItem(match.match_id))
        row->is_request_sent = isSent;
    if (!isSent)
        RefreshList();              // takes back the row's "request sent"
}

// ---- The server's answers

void VersusListLayout::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::VERSUS_MATCH_UP_REQUEST_ERROR_RESPONSE && error == "request_not_found")
        RemoveInvitation(mAcceptedId);
}

QML_CLASS(VersusListLayout)
#include "moc_VersusListLayout.cpp"
