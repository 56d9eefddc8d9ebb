#include "profile/ClassicMatchHistoryProfileItemLayout.h"
#include "app/AppContent.h"
#include "core/MathUtils.h"
#include "engine/QmlClass.h"
#include "protocol/MatchHistory.h"

namespace {
constexpr int TROPHY = 2;       // its index in GetCurrencySprites()
}

ClassicMatchHistoryProfileItemLayout* ClassicMatchHistoryProfileItemLayout::Create(const View& parent)
{
    return FromTemplate<ClassicMatchHistoryProfileItemLayout>("Prefabs/Items/ClassicMatchHistoryProfileItemLayout", parent);
}

void ClassicMatchHistoryProfileItemLayout::SetData(const Friend& player, const GameOverData& result, const MatchHistory& match, bool isWinner)
{
    ZindleMatchHistoryProfileItemLayout::SetData(player, result.score);
    const bool isMe = player.IsMyPlayer();
    const int delta = match.is_friendly ? result.delta_friendly_bet : result.delta_trophy;
    goCrown.SetActive(isWinner);
    goMyPlayer.SetActive(isMe);
    goReward.SetActive(isMe);
    txtNickname.SetActive(!isMe);
    imgReward.SetSprite(match.is_friendly ? AppContent::GetFriendlyBetSprites().value(int(FriendlyBetType(match.friendly_bet))) : AppContent::GetCurrencySprites().value(TROPHY));
    txtDeltaTrophy.SetText(MathUtils::GetValueSign(delta) + QString::number(delta));
}

QML_CLASS(ClassicMatchHistoryProfileItemLayout)
#include "moc_ClassicMatchHistoryProfileItemLayout.cpp"
