#include "match/lobby/LobbyChatLayout.h"
#include "core/Extension.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"
#include "engine/Frame.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "protocol/LobbyMessages.h"
#include "protocol/WebSocketDataType.h"
#include "social/PlayerProfile.h"
#include "social/chat/ChatInputLayout.h"

namespace {
constexpr double COUNTDOWN = 6;

QString GetCategoryName(int categoryId)
{
    return LocalizationManager::GetCategoryLocalizedValue(categoryId);
}

QString GetBetName(FriendlyBetType bet)
{
    return LocalizationManager::GetFriendlyBetTypeLocalizedValue(bet, false);
}
}

void LobbyChatLayout::SetListeners()
{
    BaseController::SetListeners();
    mLobbyChatListAdapter.AddListener(this);
    mChatInput->OnSend([](const QString& text) {
        LobbySendMessageRequest request;
        request.type = MessageType::TEXT;
        request.text = text;
        SendWebSocketData(request);
    });
    mChatInput->OnEmojiClicked([](int number) {
        LobbySendMessageRequest request;
        request.type = MessageType::EMOTE;
        request.msg_id = number;
        SendWebSocketData(request);
    });
    Input::OnKeyboardHeightChanged(this, [this] { OnKeyboardHeightChanged(); });
    // The keyboard and the emotes make the list shorter: its last line stays in view.
    connect(rtChat.Item(), &QQuickItem::heightChanged, this, [this] { mLobbyChatListAdapter.MoveToBottom(); });
}

// The chat takes the place of the seats while somebody types.
void LobbyChatLayout::OnKeyboardHeightChanged()
{
    const double inset = width() - rtChat.GetWidth(), wanted = Input::KeyboardHeight() < 1 ? property("lane").toDouble() : 0;
    Tween::Cancel(mFriendListAnimationIndex);
    mFriendListAnimationIndex = Tween::Value(this, inset, wanted, 0.1).OnUpdate([this](double right) { rtChat.SetRight(right); });
}

void LobbyChatLayout::OnChatItemClicked(const QString& uid)
{
    PlayerProfile::Ask(uid);
}

// ---- Lines

void LobbyChatLayout::SetData(const LobbyData& lobby)
{
    mLobby = lobby;
    QList<LobbyChatData> lines;
    for (const LobbyMessage& said : lobby.lastMessages) {
        const Friend* sender = mLobby.GetPlayer(said.uid);
        LobbyChatData line;
        if (sender && line.SetMessage(sender->ToPlayer(), said))
            lines.append(line);
    }
    mLobbyChatListAdapter.SetData(lines);
    mLobbyChatListAdapter.MoveToBottom();
}

void LobbyChatLayout::AddMessage(const LobbyMessage& said)
{
    const Friend* sender = mLobby.GetPlayer(said.uid);
    LobbyChatData line;
    if (sender && line.SetMessage(sender->ToPlayer(), said))
        mLobbyChatListAdapter.AddItem(line);
}

void LobbyChatLayout::AddNotice(ChatDataType type, const QString& text, const std::function<void(LobbyChatData&)>& fill)
{
    LobbyChatData line;
    line.chatDataType = type;
    line.message = text;
    if (fill)
        fill(line);
    mLobbyChatListAdapter.AddItem(line);
}

void LobbyChatLayout::AddCountdown(FriendlyBetType bet, int categoryId)
{
    const QStringList names{Extension::ToVXUpper(GetCategoryName(categoryId)), Extension::ToVXUpper(GetBetName(bet))};
    AddNotice(ChatDataType::GAME_STARTING, GetString(Strings::LOBBY_PANEL_GAME_STARTING_INFO, names), [categoryId](LobbyChatData& line) {
        line.categoryId = categoryId;
        line.startsAt = Frame::Time() + COUNTDOWN;
    });
}

void LobbyChatLayout::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::GAME_STARTED_RESPONSE) {
        mChatInput->SetFocus(false);            // closes the keyboard, which would cover the answers
    } else if (const auto message = As<ReceivedLobbyMessageResponse>(data)) {
        AddMessage(*message);
    } else if (const auto suggestion = As<CategorySuggestedResponse>(data)) {
        LobbyMessage said;
        said.uid = suggestion->uid;
        said.text = GetString(Strings::LOBBY_PANEL_CATEGORY_ADVICE_MESSAGE, GetCategoryName(suggestion->cat));
        AddMessage(said);
    } else if (const auto joined = As<UserJoinedLobbyResponse>(data)) {
        mLobby.players.append(joined->data);
        AddNotice(ChatDataType::PLAYER_JOINED, GetString(Strings::LOBBY_PANEL_PLAYER_JOINED_NOTICE_INFO, Extension::ToVXUpper(joined->data.nickname)),
                  [&joined](LobbyChatData& line) { line.player = joined->data.ToPlayer(); });
    } else if (const auto left = As<UserLeftLobbyResponse>(data); const Friend* member = left ? mLobby.GetPlayer(left->uid) : nullptr) {
        AddNotice(ChatDataType::PLAYER_LEFT, GetString(Strings::LOBBY_PANEL_PLAYER_LEFT_NOTICE_INFO, Extension::ToVXUpper(member->nickname)),
                  [member](LobbyChatData& line) { line.player = member->ToPlayer(); });
        mLobby.players.removeIf([&left](const Friend& other) { return other.uid == left->uid; });
    } else if (const auto category = As<CategoryChangedResponse>(data)) {
        AddNotice(ChatDataType::CATEGORY_CHANGED, GetString(Strings::LOBBY_PANEL_CATEGORY_CHANGED_INFO, GetCategoryName(category->id)),
                  [&category](LobbyChatData& line) { line.categoryId = category->id; });
    } else if (const auto bet = As<LobbyBetChangedResponse>(data)) {
        AddNotice(ChatDataType::BET_CHANGED, Extension::ToVXUpper(GetString(Strings::LOBBY_PANEL_BET_CHANGED_INFO, GetBetName(bet->bet))),
                  [&bet](LobbyChatData& line) { line.friendlyBetType = bet->bet; });
    }
}

QML_CLASS(LobbyChatLayout)
#include "moc_LobbyChatLayout.cpp"
