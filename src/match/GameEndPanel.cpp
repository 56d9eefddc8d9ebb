#include "match/GameEndPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "app/UnseenGain.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/EnergyEvents.h"
#include "economy/EnergyRefillPopup.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"
#include "protocol/MatchMessages.h"
#include "social/PlayerProfile.h"
#include "ui/NotificationPopup.h"
#include "ui/SmallCurrencyAnimation.h"

namespace {
constexpr double PLAYER_LAYOUT_SPACING = 30, PLAYER_LAYOUT_HEIGHT = 292, PLAYER_LAYOUT_PADDING_BOT = 350;
constexpr double GAINS_AFTER = 0.5, LOSS_AFTER = 0.4, COST_SHOWN = 1, PATIENCE = 10;
constexpr int PODIUM = 3;

// Turkish puts 'DEN or 'DAN after a name, by its last vowel.
bool EndsWithFrontVowel(const QString& name)
{
    for (auto letter = name.crbegin(); letter != name.crend(); ++letter) {
        if (QString("eiöüEİÖÜ").contains(*letter))
            return true;
        if (QString("aıouAIOU").contains(*letter))
            return false;
    }
    return !name.isEmpty();
}

QString NameStakeAndLoser(FriendlyBetType stake, const QString& nickname)
{
    if (LocalizationManager::GetLanguageCode() == LocalizationManager::TR_COUNTRY_CODE) {
        const QString stakes = stake == FriendlyBetType::COFFEE ? "KAHVELER " : stake == FriendlyBetType::PIZZA ? "PİZZALAR " : "DONDURMALAR ";
        return stakes + Extension::ToVXUpper(nickname) + (EndsWithFrontVowel(nickname) ? "'DEN!" : "'DAN!");
    }
    const Strings word = stake == FriendlyBetType::COFFEE ? Strings::GAME_SCENE_CREATE_LOBBY_PANEL_FRIENDLY_BET_TYPE_FOR_COFFEE
        : stake == FriendlyBetType::PIZZA ? Strings::GAME_SCENE_CREATE_LOBBY_PANEL_FRIENDLY_BET_TYPE_FOR_PIZZA
        : Strings::GAME_SCENE_CREATE_LOBBY_PANEL_FRIENDLY_BET_TYPE_FOR_ICE_CREAM;
    const QString stakes = Extension::ToVXCapital(LocalizationManager::GetString(word)) + 's';
    return Extension::ToVXUpper(LocalizationManager::GetString(Strings::GAME_END_PANEL_FRIENDLY_GAME_TITLE, {stakes, Extension::ToVXCapital(nickname)}));
}
}

GameEndPanel* GameEndPanel::Create(const View& parent)
{
    return FromTemplate<GameEndPanel>("Prefabs/Panels/GameEndPanel", parent);
}

void GameEndPanel::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnGoHomePage, [this] { GoHome(); });
    WhenClicked(btnGoNewGame, [this] { SearchNewGame(); });
    WhenClicked(btnBackToLobby, [this] { GoBackToLobby(); });
    for (const auto& row : mGameEndPanelPlayerLayouts)
        row->AddListener(this);
    mMainHeaderLayout->AddListener(this);
}

// ---- The results

void GameEndPanel::SetGameEndData(const GameEndData& gameEndData, const std::shared_ptr<MatchData>& matchData)
{
    SetRanking(gameEndData.playersDeltaTrophies, matchData);
    const bool isGain = mMyResult && (mMyResult->deltaTrophyData.delta_trophy > 0 || mMyResult->deltaTrophyData.delta_friendly_bet > 0 || mMyResult->deltaTrophyData.delta_coin > 0);
    PlaySound(isGain ? Audio::WIN : Audio::LOSE);
}

// The scripted match changes no balance: only the player's rank is shown.
void GameEndPanel::SetTutorialGameEndData(const std::shared_ptr<MatchData>& matchData)
{
    SetRanking({}, matchData);
    const auto mine = std::find_if(mRows.cbegin(), mRows.cend(), [](const Row& row) { return row.player.IsMyPlayer(); });
    txtRank.SetText(GetString(Strings::GAME_END_RANK, QString::number(mine - mRows.cbegin() + 1)));
    txtDeltaTrophy.SetText("0");
    AppSettings::Instance()->SetTutorialShown();
}

void GameEndPanel::SetRanking(const QList<DeltaTrophyData>& results, const std::shared_ptr<MatchData>& matchData)
{
    mMatchData = matchData;
    mMyResult.reset();
    mUnseenGain.reset();
    StopAsking();
    mIsSearching = false;
    ShowAddFriendTutorial(false);
    playBtnTutorialAnim.SetActive(false);
    imgTitleBackground.SetColor(property("loseColor").value<QColor>());

    std::vector<Player> players = matchData->players;
    std::stable_sort(players.begin(), players.end(), [](const Player& a, const Player& b) { return a.score > b.score; });
    const int count = int(players.size());
    rtContent.SetContentHeight(PLAYER_LAYOUT_PADDING_BOT + PLAYER_LAYOUT_HEIGHT * (count + 2) + PLAYER_LAYOUT_SPACING * (count + 1));
    rtContent.SetOffset({});
    mRows.clear();
    mFilledRows = 0;
    for (const auto& row : mGameEndPanelPlayerLayouts)
        row.SetActive(false);
    for (int i = 0; i < count; ++i) {
        Player& player = players[i];
        const DeltaTrophyData* result = Extension::Find(results, &DeltaTrophyData::uid, player.uid);
        const DeltaTrophyData delta = result ? *result : DeltaTrophyData();
        if (player.IsMyPlayer()) {
            player.trophy = qMax(0, player.trophy + delta.delta_trophy);
            if (result)
                SetMyResult(player, delta, i + 1);
        }
        mRows.append({player, delta});
    }
    titleContainer.SetActive(!matchData->isFriendly);
    friendlyTitleContainer.SetActive(matchData->isFriendly);
    if (matchData->isFriendly && count > 0)
        SetLoser(players.back());
}

// Fills one row in each frame: all at once would hold up the panel that slides in.
void GameEndPanel::OnUpdate()
{
    BaseController::OnUpdate();
    if (mFilledRows < std::min(mRows.size(), mGameEndPanelPlayerLayouts.size()))
        FillNextRow();
}

void GameEndPanel::FillNextRow()
{
    const auto& layout = mGameEndPanelPlayerLayouts[mFilledRows];
    const Row& row = mRows[mFilledRows++];
    layout.SetActive(true);
    layout->SetData(row.player, row.delta, mFilledRows, mMatchData->isFriendly);
    layout.SetBlockRaycast(!mMatchData->isScripted);        // the rivals of the scripted match have no profile to open
    if (mMatchData->isScripted)
        layout.Find("btnSendDuel").SetActive(false);
}

void GameEndPanel::SetMyResult(const Player& player, const DeltaTrophyData& delta, int rank)
{
    mMyResult = MyGameEndData{player, delta, rank};
    txtDeltaTrophy.SetText((delta.delta_trophy > 0 ? "+" : "") + QString::number(delta.delta_trophy));
    txtRank.SetText(GetString(Strings::GAME_END_RANK, QString::number(rank)));
    if (delta.delta_trophy > 0)
        imgTitleBackground.SetColor(property("winColor").value<QColor>());
    mUnseenGain = std::make_shared<UnseenGain>(DeltaCurrencyData{.deltaTrophy = delta.delta_trophy, .deltaCoin = delta.delta_coin});
    AppMatches::Instance()->SortMyLeagueData(delta.delta_trophy);
    if (mMatchData->isFriendly)
        return;
    AnalyticsManager::Instance()->PostScore(player.score);
    AppMatches::Instance()->AddToDeltaScore(qMax(0, player.score));      // for the animation at home; the daily chest has counted these points already
}

void GameEndPanel::SetLoser(const Player& player)
{
    const FriendlyBetType stake = AppMatches::Instance()->GetFriendlyBetType();
    txtLoser.SetText(NameStakeAndLoser(stake, player.nickname));
    for (const Image& image : betSprites)
        image.SetSprite(AppContent::GetFriendlyBetSprites().value(int(stake)));
}

void GameEndPanel::UpdateUI()
{
    const bool isFriendly = mMatchData && mMatchData->isFriendly;
    btnBackToLobby.SetActive(isFriendly);
    btnGoHomePage.SetActive(!isFriendly);
    btnGoNewGame.SetActive(!isFriendly);
    // Trophies that were won are shown by the popup; lost ones are counted down in this header.
    const int lost = mMyResult && mMyResult->rank > PODIUM ? qMax(0, -mMyResult->deltaTrophyData.delta_trophy) : 0;
    const User& me = AppPlayer::Instance()->GetMyUser();
    mMainHeaderLayout->SetData(me.trophyCount + lost, me.gemCount, me.coinCount, me.ticketCount, me.energyCount, true);
    if (lost > 0)
        Tween::Delay(this, LOSS_AFTER, [] { AppPlayer::Instance()->TellMyUser(); });
}

void GameEndPanel::Show(double time)
{
    BaseController::Show(time);
    AnalyticsManager::Instance()->PanelOpen("game_end_panel_open");
    AnalyticsManager::Instance()->LogEvent("gameEndPanel_view_game_results");
    Tween::Cancel(mPopup);
    mPopup = Tween::Delay(this, GAINS_AFTER, [this] {
        mPopup = 0;
        PlaySound(Audio::MAIN_LOOP);
        const bool isGain = mMyResult && ReminderManager::Instance()->CheckGameEndPopup(*mMyResult, this);
        if (!isGain)
            mUnseenGain.reset();
    });
}

// Gains that the popup hasn't played count up in the header now.
void GameEndPanel::OnGameEndPopupClosed()
{
    mUnseenGain.reset();
    ShowAddFriendTutorial(true);
}

// ---- The ways out

void GameEndPanel::GoHome()
{
    if (mIsSearching && mSearch == 0)       // the server has been asked: the search is about to open
        return;
    StopAsking();
    AnalyticsManager::Instance()->LogEvent("gameEndPanel_click_return_home");
    SendEvent(GAME_END_PANEL_GO_HOME_PAGE);
    StartScene(Scenes::MAIN, true);
}

void GameEndPanel::GoBackToLobby()
{
    SendEvent(GAME_END_PANEL_BACK_TO_LOBBY);
    SendEvent(GAME_END_PANEL_FRIENDLY_GAME_ENDED);
}

void GameEndPanel::SearchNewGame()
{
    if (mIsSearching || mPopup != 0)        // the popup with the gains would open over the search
        return;
    playBtnTutorialAnim.SetActive(false);
    const int cost = AppConfig::Instance()->GetParams().energy_match_cost;
    if (AppPlayer::Instance()->GetMyUser().energyCount < cost) {
        AnalyticsManager::Instance()->LogEvent("gameEndPanel_new_game_not_enough_energy");
        EnergyRefillPopup::Open();
        return;
    }
    mIsSearching = true;
    AnalyticsManager::Instance()->LogEvent("gameEndPanel_click_new_game");
    SmallCurrencyAnimation::Create(btnGoNewGame)->SetData({.deltaEnergy = -cost});
    SendEvent(EnergyEvents::START_BUTTON_CLICKED_EVENT, GameMode::CLASSIC);
    mSearch = Tween::Delay(this, COST_SHOWN, [this] {
        mSearch = 0;
        FindMatchRequest request;
        request.category = AppMatches::Instance()->GetLastSelectedCategoryType();
        SendWebSocketData(request);
        mWaiting = Tween::Delay(this, PATIENCE, [this] {
            Unlock();
            AppPlayer::Instance()->TellMyUser(true);     // no match, no cost: the header shows the energy again
        });
    });
    SendEvent(GAME_END_PANEL_FRIENDLY_GAME_ENDED);
}

void GameEndPanel::StopAsking()
{
    Tween::Cancel(std::exchange(mSearch, 0));
    Tween::Cancel(std::exchange(mWaiting, 0));
}

void GameEndPanel::Unlock()
{
    StopAsking();
    if (std::exchange(mIsSearching, false))
        mUnseenGain.reset();    // the search has removed the popup that was to play this gain
}

// ---- Messages and events

void GameEndPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<FindMatchResponse>(data)) {
        StopAsking();           // after a late answer, a second request that is about to go out isn't sent
        AppMatches::Instance()->SetPlayerCount(reply->player_count);
        mIsSearching = mMatchData && !mMatchData->isFriendly;
        if (mIsSearching)
            SendEvent(NEW_GAME_SEARCHING);
    }
}

void GameEndPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::FIND_MATCH_RESPONSE)
        return;
    Unlock();
    if (error == "not_enough_energy")
        EnergyRefillPopup::Open();
}

void GameEndPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == GAME_END_PANEL_FRIENDLY_GAME_ENDED) {
        Tween::Cancel(std::exchange(mPopup, 0));
        ShowAddFriendTutorial(false);
    }
    AppEvents::FRIEND_REQUEST_RECEIVED_EVENT.On(e, datas, [this](const Friend& other) { ShowBanner(other, true); });
    AppEvents::FRIEND_REQUEST_ACCEPTED_EVENT.On(e, datas, [this](const Friend& other) { ShowBanner(other, false); });
}

void GameEndPanel::ShowBanner(const Friend& other, bool isRequest)
{
    if (!mMatchData || mMatchData != AppMatches::Instance()->GetMatchData() || mMatchData->state != AppState::ENDED)     // another match has begun
        return;
    NotificationPopup::Create(GetSafeArea())->SetData(isRequest ? NotificationType::FRIEND_REQUEST : NotificationType::DEFAULT,
        GetString(isRequest ? Strings::NOTIFICATION_FRIEND_REQUEST : Strings::NOTIFICATION_FRIEND_ACCEPTED, Extension::ToVXUpper(other.nickname)));
}

void GameEndPanel::OnPlayerLayoutClicked(const QString& playerUid)
{
    AnalyticsManager::Instance()->LogEvent("gameEndPanel_click_user_profile");
    PlayerProfile::Ask(playerUid);
}

void GameEndPanel::OnBuyButtonClicked(CurrencyType currencyType)
{
    if (currencyType == CurrencyType::ENERGY)
        EnergyRefillPopup::Open();
}

QML_CLASS(GameEndPanel)
#include "moc_GameEndPanel.cpp"
