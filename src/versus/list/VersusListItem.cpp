#include "versus/list/VersusListItem.h"
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "app/AppVersus.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "social/PlayerProfile.h"
#include "ui/AvatarView.h"

namespace {
constexpr int TIME_LEFT_BADGE_DISPLAY_THRESHOLD = 12;       // hours
constexpr int LONGEST_TEXT = 15;
}

VersusListItem* VersusListItem::Create(const View& parent)
{
    return FromTemplate<VersusListItem>("Prefabs/Items/VersusListItem", parent);
}

void VersusListItem::SetData(const VersusListItemData& data, IVersusListItemHandler* handler)
{
    mVersusListItemData = data;
    mHandler = handler;
    PlaceContents();
}

void VersusListItem::SetListeners()
{
    BaseLayout::SetListeners();
    btnListItem.OnClick([this] {
        if (mHandler)
            mHandler->OnVersusListItemClick(this);
    });
    WhenClicked(btnOppAvatar, [this] {
        if (mVersusListItemData.opponent)
            PlayerProfile::Ask(mVersusListItemData.opponent->uid);
    });
    const std::pair<Button, VersusListItemButton> buttons[] = {
        {btnRoundAccept, VersusListItemButton::ButtonAccept}, {btnRoundDecline, VersusListItemButton::ButtonDecline},
        {btnPlayNow, VersusListItemButton::ButtonPlayNow}, {btnSendInvite, VersusListItemButton::ButtonSendInvite},
        {btnNudge, VersusListItemButton::ButtonNudge}, {btnRematch, VersusListItemButton::ButtonRematch}};
    for (const auto& [view, button] : buttons) {
        WhenClicked(view, [this, button] {
            if (button == VersusListItemButton::ButtonRematch) {
                btnRematch.SetActive(false);
                goRequestSentLabel.SetActive(true);
            }
            if (mHandler)
                mHandler->OnVersusListItemButtonClick(this, button);
        });
    }
}

void VersusListItem::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.On(e, datas, [this] {
        const int match = mVersusListItemData.match_id;
        const VersusListItemData* held = match > 0 ? AppVersus::Instance()->GetVersusListItem(match) : nullptr;
        if (!held || !held->opponent || !mVersusListItemData.opponent)
            return;
        mVersusListItemData.opponent->status = held->opponent->status;
        ShowSession();
    });
}

// ---- What a row shows. The template hides everything that only some rows have.

void VersusListItem::PlaceContents()
{
    const VersusListItemData& data = mVersusListItemData;
    ShowOpponent();
    ShowSession();
    btnNudge.SetActive(data.can_nudge);
    switch (data.type) {
    case VersusListItemType::INVITATION:
        btnRoundAccept.SetActive(true);
        btnRoundDecline.SetActive(true);
        txtInfoTime.SetActive(false);
        SetInfo(GetString(Strings::VERSUS_LIST_ITEM_INVITED_YOU));
        break;
    case VersusListItemType::SUGGESTION_INVITE:
        btnSendInvite.SetActive(true);
        SetInfo(GetString(Strings::VERSUS_LIST_ITEM_INVITE_BUTTON));
        break;
    case VersusListItemType::SUGGESTION_PLAY:
        btnPlayNow.SetActive(true);
        txtNickname.SetText(GetString(Strings::VERSUS_LIST_ITEM_RANDOM_MATCH));
        SetInfo(GetString(Strings::VERSUS_LIST_ITEM_FIND_RANDOM_MATCH));
        break;
    case VersusListItemType::ACTIVE_MATCH:
        ShowActiveMatch();
        break;
    case VersusListItemType::FINISHED_MATCH:
    case VersusListItemType::EXPIRED_MATCH:
        ShowResult();
        break;
    }
    goUnseenMsgBadge.SetActive(data.unseen_msg > 0);
    txtUnseenMsgBadge.SetText(data.unseen_msg > 1 ? QString::number(data.unseen_msg) : "");
}

void VersusListItem::ShowOpponent()
{
    const std::optional<Friend>& opponent = mVersusListItemData.opponent;
    if (!opponent) {
        imgAvatar.SetActive(false);
        imgQuestionMarkAvatar.SetActive(true);
        txtNickname.SetText(GetString(Strings::VERSUS_LIST_ACTIVE_MATCH_SEARCHING_OPPONENT));
        return;
    }
    imgAvatar->SetData(*opponent);
    txtNickname.SetText(opponent->nickname);
}

// Whether the opponent is online, and what was written last.
void VersusListItem::ShowSession()
{
    const std::optional<Friend>& opponent = mVersusListItemData.opponent;
    goOnlineBadge.SetActive(opponent && opponent->status == UserStatusType::ONLINE);
    for (const View& view : {goInfoContainer, goYouText, View(imgChatMessage), View(txtInfoTime)})
        view.SetActive(false);
    PrepareLastMessage();
    if (mVersusListItemData.type == VersusListItemType::ACTIVE_MATCH)
        ShowNews();
}

void VersusListItem::ShowActiveMatch()
{
    const VersusListItemData& data = mVersusListItemData;
    const QString timeLeft = Constants::SetVersusRemainingTimeText(double(data.exp_at)).trimmed();
    timeLeftContainer.SetActive(data.is_my_turn && data.exp_at > 0 && data.GetRemainingHours() <= TIME_LEFT_BADGE_DISPLAY_THRESHOLD && timeLeft != "-");
    txtTimeLeft.SetText(timeLeft);

    const QString round = GetString(Strings::VERSUS_LIST_ITEM_ROUND, QString::number(data.round));
    const QString score = QString("%1 - %2").arg(data.my_score).arg(data.opponent_score);
    btnPlayNow.SetActive(data.is_my_turn);
    roundDataMyTurnContainer.SetActive(data.is_my_turn);
    txtRoundMyTurn.SetText(round);
    txtScoreMyTurn.SetText(score);
    roundDataTheirTurnContainer.SetActive(!data.is_my_turn);
    txtRoundTheirTurn.SetText(round + " · " + GetString(Strings::VERSUS_LIST_ITEM_OPPONENT_TURN));
    txtScoreTheirTurn.SetText(score);
}

// Until somebody writes, a new match shows how it came about in place of the last message.
void VersusListItem::ShowNews()
{
    const VersusListItemData& data = mVersusListItemData;
    goSuperLikeBadge.SetActive(data.matchup_type == VersusMatchupType::SUPER_LIKE);
    const auto message = data.GetLastChatData();
    const bool isNew = data.IsNewMatch() && !(message && message->created_at > data.created_time);
    const bool isLike = data.matchup_type == VersusMatchupType::LIKE || data.matchup_type == VersusMatchupType::SUPER_LIKE;
    View(this).SetProperty("isPink", isNew && isLike);
    goNewBadge.SetActive(isNew);
    if (!isNew)
        return;
    goYouText.SetActive(false);
    imgChatMessage.SetActive(false);
    txtInfoTime.SetActive(false);
    SetInfo(GetString(isLike ? Strings::VERSUS_LIST_ITEM_SWIPE_MATCH_STARTED
                      : data.matchup_type == VersusMatchupType::INVITE ? Strings::VERSUS_LIST_ITEM_INVITE_ACCEPTED : Strings::VERSUS_LIST_ITEM_MATCH_STARTED));
}

void VersusListItem::ShowResult()
{
    const VersusListItemData& data = mVersusListItemData;
    const bool isWon = int(data.winner_side) == data.GetMyPlayerSide(), isDraw = data.winner_side == VersusPlayerSide::NONE;
    roundDataMyTurnContainer.SetActive(true);
    txtRoundMyTurn.SetText(GetString(isWon ? Strings::VERSUS_LIST_ITEM_YOU_WON
                                     : isDraw ? Strings::VERSUS_PANEL_ROUND_RESULT_DRAW : Strings::VERSUS_LIST_ITEM_YOU_LOST));
    txtRoundMyTurn.SetColor(isWon ? "#00FF00" : isDraw ? "#FFFFFF" : "#FF0000");
    txtScoreMyTurn.SetText(QString("%1 - %2").arg(data.my_score).arg(data.opponent_score));
    btnRematch.SetActive(!data.is_request_sent);
    goRequestSentLabel.SetActive(data.is_request_sent);
}

// ---- The last message

void VersusListItem::PrepareLastMessage()
{
    const auto message = mVersusListItemData.GetLastChatData();
    if (!message || mVersusListItemData.DidIMutedChat())
        return;
    ShowMessage(*message);
    if (!goInfoContainer.IsActive())
        return;
    goYouText.SetActive(message->from_id == AppPlayer::Instance()->GetMyUser().uid);
    txtInfoTime.SetText(message->GetDate());
    txtInfoTime.SetActive(true);
}

void VersusListItem::ShowMessage(const VersusChatData& message)
{
    const QList<ChatData> lines = VersusChatData::ToChatDatas({message}, {}, false);
    if (lines.isEmpty() || IsResult(message.type))          // the row itself says who has won
        return;
    const ChatData& line = lines.first();
    imgChatMessage.SetSprite(line.emojiSprite);
    imgChatMessage.SetActive(!line.emojiSprite.IsNull());
    SetInfo(!line.emojiSprite.IsNull() ? QString() : line.type == MessageType::TEXT ? Extension::Shorten(line.message, LONGEST_TEXT) : line.message);
}

void VersusListItem::SetInfo(const QString& text)
{
    goInfoContainer.SetActive(true);
    txtInfo.SetText(text);
}

QML_CLASS(VersusListItem)
#include "moc_VersusListItem.cpp"
