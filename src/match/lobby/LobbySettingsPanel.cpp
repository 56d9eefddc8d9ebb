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
    mSelectedBet = int(lobby->betType);
    setProperty("selectedBet", mSelectedBet);
    for (int bet = 0; bet < btnBets.size(); ++bet) {
        imgBets[bet].SetSprite(AppContent::GetFriendlyBetSprites().value(bet));
        txtBets[bet].SetText(LocalizationManager::GetFriendlyBetTypeLocalizedValue(FriendlyBetType(bet), true));
    }
    mCategoryButtonsLayout->SetData(ModeType::LOBBY);
    RefreshCategory();
}

void LobbySettingsPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    CategorySelectionButtonLayout::CATEGORY_CHANGED_EVENT.On(e, datas, [this](int categoryId) { OnCategoryChange(categoryId); });
    if (e != AppEvents::LOBBY_DATA_CHANGED_EVENT)
        return;
    RefreshCategory();
    if (!AppMatches::Instance()->GetLobbyData()->IsOwner(AppPlayer::Instance()->GetMyUser().uid))
        Hide();
}

void LobbySettingsPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::CHANGE_LOBBY_CATEGORY_REQUEST || !AppMatches::Instance()->GetLobbyData())
        return;
    mAskedCategory = 0;
    RefreshCategory();
}

// The name changes when the server has agreed. The mark has gone ahead, and comes back if it has not.
void LobbySettingsPanel::RefreshCategory()
{
    const int id = AppMatches::Instance()->GetLobbyData()->GetCategoryId();
    if (mAskedCategory == 0 || mAskedCategory == id) {
        mAskedCategory = 0;
        mCategoryButtonsLayout->Select(id);
    }
    const QString name = LocalizationManager::GetCategoryLocalizedValue(id);
    const Category* category = AppConfig::Instance()->GetCategoryById(id);
    txtSelectedCategory.SetText(name.isEmpty() && category ? category->title : name);
}

void LobbySettingsPanel::OnCategoryChange(int categoryId)
{
    const LobbyData* lobby = AppMatches::Instance()->GetLobbyData();
    if (!lobby || categoryId == (mAskedCategory ? mAskedCategory : lobby->GetCategoryId()))
        return;
    mAskedCategory = categoryId;
    ChangeLobbyCategoryRequest request;
    request.id = categoryId;
    SendWebSocketData(request);
}

void LobbySettingsPanel::OnBetClicked(int bet)
{
    if (bet == mSelectedBet)
        return;
    mSelectedBet = bet;
    setProperty("selectedBet", bet);
    const Image& picture = imgBets[bet];
    Tween::CancelAll(picture.Item());
    Tween::Scale(picture, 1.25, 0.15).Ease(QEasingCurve::InBack).OnComplete([picture] { Tween::Scale(picture, 1, 0.15).Ease(QEasingCurve::OutBack); });
    ChangeLobbyBetRequest request;
    request.bet = FriendlyBetType(bet);
    SendWebSocketData(request);
}

QML_CLASS(LobbySettingsPanel)
#include "moc_LobbySettingsPanel.cpp"
