#include "profile/ProfilePanelNew.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "mainscene/GoToEvents.h"
#include "profile/EditProfilePopup.h"
#include "profile/MatchHistoryPanel.h"
#include "profile/MiniProfileLayout.h"
#include "profile/ProfilePanelAvatarsPage.h"
#include "profile/ProfilePanelCoversPage.h"
#include "profile/ProfilePanelEmotesPage.h"
#include "profile/ProfilePanelProfilePage.h"
#include "profile/ProfilePanelReactionsPage.h"
#include "protocol/FriendMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/WebSocketDataType.h"
#include "social/chat/MessagesPageController.h"
#include "social/chat/ReportUserPopup.h"
#include "ui/AlertPopup.h"

namespace {
constexpr double SEEN_AFTER = 2;                // seconds for which the new items on an opened page keep their marks
constexpr double SLIDE_TIME = 0.5;
constexpr double HISTORY_PAUSE = 5, HISTORY_PAUSE_AFTER_REPLY = 2;

// The pages after PROFILE
constexpr struct { PreferenceKey dots; const char* event; } PAGES[] = {
    {PreferenceKey::DOT_ACTIVE_AVATARS, "profile_panel_avatars_panel_open"}, {PreferenceKey::DOT_ACTIVE_COVERS, "profile_panel_covers_panel_open"},
    {PreferenceKey::DOT_ACTIVE_EMOTES, "profile_panel_emotes_panel_open"}, {PreferenceKey::DOT_ACTIVE_REACTIONS, "profile_panel_reactions_panel_open"}};

QPointer<ProfilePanelNew> sOpenPanel;

void Log(const char* event)
{
    AnalyticsManager::Instance()->LogEvent(event);
}

template <class Request>
void Send(const Request& request)
{
    BaseUtilityController::SendWebSocketData(request);
}
}

ProfilePanelNew* ProfilePanelNew::Open(const User& user, Page page)
{
    if (sOpenPanel)
        sOpenPanel->HideImmediately();
    sOpenPanel = Create()->SetCancelable(true);
    sOpenPanel->SetData(user);
    if (page != PROFILE) {
        sOpenPanel->mTabView->AddListener(sOpenPanel);
        sOpenPanel->mTabView->OnTabClick(page);
    }
    sOpenPanel->Show(SLIDE_TIME);
    return sOpenPanel;
}

void ProfilePanelNew::OpenPictureUpload()
{
    ProfilePanelNew* panel = Open(App::Instance()->GetMyUser(), AVATARS);
    Tween::Delay(panel, SLIDE_TIME, [panel] {
        if (GetTopActivePopup() == panel)       // the player is still on his profile
            panel->pageAvatars->OnProfileUploadSelected();
    });
}

void ProfilePanelNew::SetListeners()
{
    Panel::SetListeners();
    mTabView->AddListener(this);
    miniProfile->profileImageButton.OnClick([this] { mTabView->OnTabClick(AVATARS); });
    miniProfile->coverImageButton.OnClick([this] { mTabView->OnTabClick(COVERS); });
    WhenClicked(miniProfile->btnEdit, [this] {
        Log("profile_edit_button_click");
        EditProfilePopup::Open(this);
    });
    WhenClicked(btnOpenMatchHistory, [this] { OpenMatchHistory(); });
    WhenClicked(btnReport, [this] { Report(); });
    WhenClicked(btnSendMessage, [this] {
        Log("profile_panel_send_message_button_click");
        MessagesPageController::OpenChat(mUserData.uid);
    });
    WhenClicked(btnRemoveFriend, [this] { RemoveFriend(); });
    WhenClicked(btnAddFriend, [this] { AskForFriendship(); });
    WhenClicked(btnAcceptFriendRequest, [this] { AcceptFriendship(); });
}

void ProfilePanelNew::OnStart()
{
    Panel::OnStart();
    Tween::Delay(this, 0.1, [this] { AnalyticsManager::Instance()->PanelOpen(isMe ? "my_profile_panel_open" : "other_profile_panel_open"); });
}

void ProfilePanelNew::SetData(const User& user)
{
    mUserData = user;
    isMe = user.IsMe();
    View(this).SetProperty("isMe", isMe);
    txtHeader.SetText(Extension::ToVXUpper(user.nickname));
    txtShareId.SetText(Extension::ToENUpper(user.share_id));
    pageProfile->SetData(user);
    if (!isMe)
        return RefreshFriendButtons();
    miniProfile->SetData(user);
    RefreshDots();
    for (const Page page : {AVATARS, COVERS, EMOTES, REACTIONS})
        FillPage(page);
}

// ---- The player's own profile

void ProfilePanelNew::FillPage(int index)
{
    if (index == AVATARS) {
        pageAvatars->SetData(mUserData);
    } else if (index == COVERS) {
        pageCovers->SetData(mUserData);
    } else if (index == EMOTES) {
        pageEmotes->SetData(mUserData, [](int id) {
            ChangeEmotePackRequest request;
            request.id = id;
            Send(request);
        });
    } else if (index == REACTIONS) {
        pageReactions->SetData(mUserData, [](int fromId, int toId) {
            ChangeReactionRequest request;
            request.from_id = fromId;
            request.to_id = toId;
            Send(request);
        });
    }
}

void ProfilePanelNew::RefreshDots()
{
    for (int i = 0; i < dots.size(); ++i)
        dots[i].SetActive(!App::Instance()->GetDots(PAGES[i].dots).isEmpty());
}

void ProfilePanelNew::OnTabSelected(int index)
{
    if (!isMe)
        return;
    if (index != PROFILE) {
        if (index == REACTIONS && pageReactions->IsChanging())
            FillPage(index);                    // coming back to the page cancels the exchange of a reaction
        App::Instance()->SetDots(PAGES[index - 1].dots, {});
        RefreshDots();
        Tween::Delay(this, SEEN_AFTER, [this, index] {
            if (index != REACTIONS || !pageReactions->IsChanging())
                FillPage(index);
            AnalyticsManager::Instance()->PanelOpen(PAGES[index - 1].event);
        });
    }
    SendEvent(App::REFRESH_DOTS);
}

void ProfilePanelNew::OpenMatchHistory()
{
    btnOpenMatchHistory.SetInteractable(false);
    Tween::Delay(this, HISTORY_PAUSE, [this] { btnOpenMatchHistory.SetInteractable(true); });
    AnalyticsManager::Instance()->PanelOpen("match_history_panel_open");
    MatchHistoryPanel::Open();
}

// Replaces the message that is still shown.
void ProfilePanelNew::Tell(Strings message)
{
    View(mAlert).Destroy();
    mAlert = AlertPopup::ShowMessage(GetString(message));
}

// ---- Another player's profile

// A friend request is possible after a decided duel between the two, or when they have just been friends.
void ProfilePanelNew::RefreshFriendButtons()
{
    const FriendsData& data = App::Instance()->GetFriendsData();
    const auto isRequested = [&](QString FriendRequest::*side) {
        return std::any_of(data.requests.begin(), data.requests.end(), [&](const FriendRequest& request) { return request.*side == mUserData.uid; });
    };
    VersusSessionData* session = App::Instance()->GetVersusSessionData(mUserData.uid);
    const bool isFriend = mUserData.IsMyFriend();
    const bool isAskedByHim = !isFriend && isRequested(&FriendRequest::uid);
    const bool hasScore = session && (session->MyH2hScore() > 0 || session->OpponentH2hScore() > 0);
    const bool mayAsk = !isFriend && !isAskedByHim && (hasScore || mWasFriend);
    const bool isAsked = !isFriend && !isAskedByHim && isRequested(&FriendRequest::fid);

    goFriendContainer.SetActive(isFriend || isAskedByHim || isAsked || mayAsk);
    btnSendMessage.SetActive(isFriend);
    btnRemoveFriend.SetActive(isFriend);
    btnAcceptFriendRequest.SetActive(isAskedByHim);
    btnAddFriend.SetActive(mayAsk && !isAsked);
    lblFriendReqSent.SetActive(isAsked);
    for (const Button& button : {btnAddFriend, btnAcceptFriendRequest})
        button.SetInteractable(true);
}

void ProfilePanelNew::AskForFriendship()
{
    Log("profile_panel_add_friend_button_click");
    btnAddFriend.SetInteractable(!AppFriends::Ask(mUserData.uid));      // can't be pressed again until the answer comes
}

void ProfilePanelNew::AcceptFriendship()
{
    if (!App::Instance()->IsLoggedIn())
        return;
    AppFriends::AnswerRequest(mUserData.uid, true);
    btnAcceptFriendRequest.SetInteractable(false);
}

void ProfilePanelNew::RemoveFriend()
{
    AlertPopup::Ask(GetString(Strings::PROFILE_PANEL_REMOVE_FRIEND_ALERT), [uid = mUserData.uid] {
        Log("profile_panel_remove_friend_button_click");
        DeleteFriendRequest request;
        request.uid = uid;
        Send(request);
    });
}

void ProfilePanelNew::Report()
{
    Log("profile_panel_report_button_click");
    ReportUserPopup::Create()->SetCancelable(true)->SetData(mUserData.uid)->Show();
}

// ---- Events and messages. App has changed the player's record already.

void ProfilePanelNew::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    if (e == App::USER_DATA_CHANGED_EVENT && isMe)
        SetData(App::Instance()->GetMyUser());
    else if (e == GoToEvents::GO_TO_SHOP_EVENT || e == GoToEvents::GO_TO_TROPHY_ROAD_EVENT || e == App::VERSUS_MATCH_OPENED_EVENT)
        Hide();
    App::FRIENDS_DATA_CHANGED_EVENT.On(e, datas, [this](const Friend& changed) {
        mWasFriend |= changed.uid == mUserData.uid;
        if (!isMe)
            RefreshFriendButtons();
    });
}

void ProfilePanelNew::OnWebSocketDisconnect()
{
    Panel::OnWebSocketDisconnect();
    if (!isMe)
        RefreshFriendButtons();
}

void ProfilePanelNew::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    switch (dataType) {
    case WebSocketDataType::MATCH_HISTORY_RESPONSE:
        Tween::Delay(this, HISTORY_PAUSE_AFTER_REPLY, [this] { btnOpenMatchHistory.SetInteractable(true); });
        break;
    case WebSocketDataType::CHANGE_AVATAR_RESPONSE:
    case WebSocketDataType::CHANGE_PROFILE_PICTURE_RESPONSE:
        Tell(Strings::AVATAR_CHANGED_ALERT);
        break;
    case WebSocketDataType::CHANGE_COVER_RESPONSE:
        Tell(Strings::COVER_CHANGED_ALERT);
        break;
    case WebSocketDataType::ADD_FRIEND_RESPONSE:
        btnAddFriend.SetInteractable(true);
        if (const auto reply = As<AddFriendResponse>(data); !isMe && reply && reply->status == FriendRequestStatusType::ADD_FRIEND_SENT)
            RefreshFriendButtons();
        break;
    case WebSocketDataType::START_1V1_MATCH_RESPONSE:
        Hide();
        break;
    default:
        break;
    }
}

void ProfilePanelNew::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::SELECT_PROFILE_REQUEST)
        Tell(Strings::PROFILE_UPLOAD_ERROR);
    else if (!isMe)
        RefreshFriendButtons();
}

QML_CLASS(ProfilePanelNew)
#include "moc_ProfilePanelNew.cpp"
