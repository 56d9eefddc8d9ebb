#include "progress/LeagueSelectionButtonLayout.h"
#include "app/AppContent.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "ui/TooltipPopup.h"

void LeagueSelectionButtonLayout::SetLeague(LeagueType league)
{
    imgLeague.SetSprite(AppContent::GetLeaguesSprites().value(int(league)));
    txtLeagueName.SetText(LocalizationManager::GetLeagueString(int(league)));
    btnReward.SetActive(false);                 // until SetData() tells the reward
}

void LeagueSelectionButtonLayout::SetData(VXContentType contentType, int amount)
{
    mContentType = contentType;
    mRewardAmount = amount;
    const bool isCoin = contentType == VXContentType::COIN;
    txtAmount.SetText(Extension::GetCurrencyFormattedValue(amount));
    txtAmount.SetColor(isCoin ? Constants::BASE_YELLOW_COLOR : QColor(Qt::white));
    imgCoin.SetActive(isCoin);
    imgGem.SetActive(!isCoin);
    btnReward.SetActive(true);
}

void LeagueSelectionButtonLayout::SetSelected()
{
    imgBaseBg.SetColor(Constants::BASE_YELLOW_COLOR);
    txtLeagueName.SetColor(Constants::BASE_DARK_BLUE_COLOR);
}

void LeagueSelectionButtonLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnReward, [this] { ShowTooltip(); });
}

void LeagueSelectionButtonLayout::ShowTooltip()
{
    const Strings text = mContentType == VXContentType::GEM ? Strings::LEAGUES_PANEL_REWARD_TOOLTIP_GEM_INFO : Strings::LEAGUES_PANEL_REWARD_TOOLTIP_COIN_INFO;
    View(mTooltipPopup).Destroy();
    const View page = View(this).Parent().Parent();         // the tooltip slides out with the page
    mTooltipPopup = TooltipPopup::Create(page)->SetData(btnReward, GetString(text, QString::number(mRewardAmount)));
}

void LeagueSelectionButtonLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (mTooltipPopup && Input::WentPointerDown() && !View(mTooltipPopup).Find("rtToolTip").Contains(Input::PointerPosition()))
        mTooltipPopup->Hide();
}

QML_CLASS(LeagueSelectionButtonLayout)
#include "moc_LeagueSelectionButtonLayout.cpp"
