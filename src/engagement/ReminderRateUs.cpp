#include "app/App.h"
#include "core/Strings.h"
#include "engagement/ReminderManager.h"
#include "platform/ReviewService.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"

// The part of ReminderManager that asks the player to rate the game. The player is paid for it once.

namespace {
using Table = QMap<QString, int>;           // what was done, and how many matches the player had played then

Table GetTable() { return PreferenceHelper::GetData<Table>(PreferenceKey::REMINDER_SHOWN_MATCH_COUNTS).value_or(Table()); }

void Note(const QString& what, int matchCount)
{
    Table table = GetTable();
    table[what] = matchCount;
    Extension::SaveData(table, PreferenceKey::REMINDER_SHOWN_MATCH_COUNTS);
}

int GetMatchCount()
{
    const User& me = AppPlayer::Instance()->GetMyUser();
    return me.totalMatchCount + me.totalVersusMatch;
}

// With the stored uid: others may play on this device, and the answer may come before the profile.
QString GetRewardedKey() { return "RateRewarded " + PreferenceHelper::GetUId(); }
}

// The server's profile doesn't tell whether the player was paid, so the device stores it.
bool ReminderManager::IsRateRewarded()
{
    return AppPlayer::Instance()->GetMyUser().rate_rewarded || GetTable().contains(GetRewardedKey());
}

void ReminderManager::NoteRateRewarded()
{
    AppPlayer::Instance()->GetMyUser().rate_rewarded = true;
    Note(GetRewardedKey(), GetMatchCount());
}

// Asks only after a won match, when the player is in a good mood.
void ReminderManager::CheckRateUs()
{
    const AppMatches& matches = *AppMatches::Instance();
    const Params& params = AppConfig::Instance()->GetParams();
    const int matchCount = GetMatchCount();
    if (matches.GetTotalMatchCountAtSession() == 0 || !matches.LastGameWon() || matchCount < params.rate_us_total_min_match || IsRateRewarded())
        return;
    const int shownAt = GetTable().value("RateUs");
    const int interval = params.rate_us_reminder_interval > 0 ? params.rate_us_reminder_interval : 10;
    if (AppSettings::Instance()->GetRateUsShowCount() == 0 || shownAt == 0 || matchCount - shownAt > interval)
        SendAndoridRateReviewFlowRequest(matchCount);
}

// Asks the player only if ReviewService gives a ticket: without it no rating could follow.
void ReminderManager::SendAndoridRateReviewFlowRequest(int matchCount)
{
    mPlayReviewInfo.clear();
    ReviewService::Get().RequestTicket([self = QPointer(this), matchCount](const QString& ticket) {
        if (!self || ticket.isEmpty() || ScenesManager::Instance()->GetActiveScene() != Scenes::MAIN)
            return;
        self->mPlayReviewInfo = ticket;
        self->Queue({}, [self, matchCount] { self->ShowRateUs(matchCount); });
    });
}

void ReminderManager::ShowRateUs(int matchCount)
{
    BaseLayout::CreatePopup<RateUsPopup>(true)->AddListener(this)->Show();
    Note("RateUs", matchCount);
    AppSettings::Instance()->IncreaseRateUsShowCount();
}

void ReminderManager::OnRateSucceed()
{
    ReviewService::Get().Launch(std::exchange(mPlayReviewInfo, {}));
    if (IsRateRewarded())
        AlertPopup::ShowMessage(LocalizationManager::GetString(Strings::RATE_REWARD_ALREADY_CLAIMED_ALERT));
    else
        App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_RATE_REWARD_REQUEST);
}

void ReminderManager::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>&)
{
    if (dataType == WebSocketDataType::CLAIM_RATE_REWARD_RESPONSE)
        NoteRateRewarded();
}

void ReminderManager::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>&, WebSocketDataType dataType, const QString& error)
{
    if (dataType == WebSocketDataType::CLAIM_RATE_REWARD_RESPONSE && error == "rate_rewarded_already")
        NoteRateRewarded();
}
