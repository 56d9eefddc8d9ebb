/*
 * Lets a lobby's owner choose the category and the bet, and start the match. A tap sends a request
 * and is remembered as asked for. Refresh() runs on each change of the lobby's data and settles
 * the marks: while a request is open, data with another value doesn't move its mark. A refusal
 * forgets the request and brings back the lobby's own value.
 */
#include "match/lobby/LobbySettingsPanel.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "match/CategoryButtonsLayout.h"
#include "match/CategorySelectionButtonLayout.h"
#include "protocol/LobbyMessages.h"
#include "protocol/WebSocketDataType.h"

void LobbySettingsPanel::SetListeners()
{
    Popup::SetListeners();
    for (int bet = 0; bet < btnBets.size(); ++bet)
        WhenClicked(btnBets[bet], [this, bet] { OnBetClicked(bet); });
    WhenClicked(btnStartGame, [this] {
        SendWebSocketData(WebSocketDataType::START_LOBBY_MATCH_REQUEST);
        Hide();
    });
}

void LobbySettingsPanel::PrepareUi()
{
    Popup::PrepareUi();
    const LobbyData* lobby = AppMatches::Instance()->GetLobbyData();
    if (!lobby)
        return;
    for (int bet = 0; bet < btnBets.size(); ++bet) {
        imgBets[bet].SetSprite(AppContent::GetFriendlyBetSprites().value(bet));
        txtBets[bet].SetText(LocalizationManager::GetFriendlyBetTypeLocalizedValue(FriendlyBetType(bet), true));
    }
    // Comes before Refresh(), which selects the lobby's category among these buttons.
    mCategoryButtonsLayout->SetData(ModeType::LOBBY);
    Refresh();
}

void LobbySettingsPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    // Stands before the early return, as this event isn't the one that the rest of the method
    // waits for.
    CategorySelectionButtonLayout::CATEGORY_CHANGED_EVENT.On(e, datas, [this](int categoryId) { OnCategoryChange(categoryId); });
    if (e != AppEvents::LOBBY_DATA_CHANGED_EVENT)
        return;
    Refresh();
    if (!AppMatches::Instance()->GetLobbyData()->IsOwner(AppPlayer::Instance()->GetMyUser().uid))
        Hide();
}

void LobbySettingsPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::CHANGE_LOBBY_CATEGORY_REQUEST)
        mAskedCategory = NOTHING;
    else if (dataType == WebSocketDataType::CHANGE_LOBBY_BET_REQUEST)
        mAskedBet = NOTHING;
    else
        return;
    Refresh();
}

// A tap marks the choice before the server agrees. That mark stays until the answer has come, and goes after a refusal.
void LobbySettingsPanel::Refresh()
{
    const LobbyData* lobby = AppMatches::Instance()->GetLobbyData();
    if (!lobby)             // null while the player is away
        return;
    RefreshCategory(*lobby);
    const int bet = int(lobby->betType);
    // If the lobby has bet 0 and the player taps 2, mAskedBet is 2. Data that still says 0,
    // perhaps sent for another change, leaves the mark on 2. Data that says 2 ends the wait, and
    // from then on the mark follows the lobby again.
    if (mAskedBet == NOTHING || mAskedBet == bet) {
        mAskedBet = NOTHING;
        MarkBet(bet);
    }
}

void LobbySettingsPanel::RefreshCategory(const LobbyData& lobby)
{
    const int id = lobby.GetCategoryId();
    if (mAskedCategory == NOTHING || mAskedCategory == id) {
        mAskedCategory = NOTHING;
        mCategoryButtonsLayout->Select(id);
    }
    // The text shows the lobby's category, even while another one is asked for. Without a
    // localized name it falls back to the title from the configuration.
    const QString name = LocalizationManager::GetCategoryLocalizedValue(id);
    const Category* category = AppConfig::Instance()->GetCategoryById(id);
    txtSelectedCategory.SetText(name.isEmpty() && category ? category->title : name);
}

void LobbySettingsPanel::OnCategoryChange(int categoryId)
{
    const LobbyData* lobby = AppMatches::Instance()->GetLobbyData();
    // The tap is compared with the category asked for last, or with the lobby's if none is open.
    // With 3 in the lobby and 5 asked for, a second tap on 5 sends nothing, but a tap on 3 asks
    // for 3 again.
    if (!lobby || categoryId == (mAskedCategory != NOTHING ? mAskedCategory : lobby->GetCategoryId()))
        return;
    mAskedCategory = categoryId;
    ChangeLobbyCategoryRequest request;
    request.id = categoryId;
    SendWebSocketData(request);
}

void LobbySettingsPanel::MarkBet(int bet)
{
    mSelectedBet = bet;
    View(this).SetProperty("selectedBet", bet);
}

void LobbySettingsPanel::OnBetClicked(int bet)
{
    if (bet == mSelectedBet)
        return;
    mAskedBet = bet;
    MarkBet(bet);
    const Image& picture = imgBets[bet];
    // Ends a tween still running from an earlier tap, so that two of them don't set the scale of
    // one picture.
    Tween::CancelAll(picture.Item());
    // The inner callback runs after this method has returned, so it holds its own copy of
    // `picture`.
    Tween::Scale(picture, 1.25, 0.15).Ease(QEasingCurve::InBack).OnComplete([picture] { Tween::Scale(picture, 1, 0.15).Ease(QEasingCurve::OutBack); });
    ChangeLobbyBetRequest request;
    request.bet = FriendlyBetType(bet);
    SendWebSocketData(request);
}

QML_CLASS(LobbySettingsPanel)
#include "moc_LobbySettingsPanel.cpp"
