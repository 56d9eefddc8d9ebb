/*
 * Fills one entry of the booster list from a booster id: picture, name, explanation, and whether
 * it is positive or negative. Create only builds the item, so SetData has to follow.
 */
#include "boosters/BoosterInfoItemLayout.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

BoosterInfoItemLayout* BoosterInfoItemLayout::Create(const View& parent)
{
    auto* item = FromTemplate<BoosterInfoItemLayout>("Prefabs/Items/BoosterInfoItem", parent);
    item->setObjectName("BoosterInfoItem");
    return item;
}

void BoosterInfoItemLayout::SetData(int boosterId)
{
    const BoosterType booster = BoosterType::GetById(boosterId);
    imgBooster.SetSprite(App::GetBoosterSprite(boosterId));
    txtTitle.SetText(LocalizationManager::GetBoosterStringByType(booster));
    txtDesc.SetText(LocalizationManager::GetBoosterInfoByType(booster));
    txtBoosterType.SetText('(' + GetString(booster.IsPositive() ? Strings::POSITIVE : Strings::NEGATIVE) + ')');
    // Set both ways, so refilling an item also removes a dot that no longer applies.
    imgDot.SetActive(App::Instance()->GetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS).contains(boosterId));
}

QML_CLASS(BoosterInfoItemLayout)
#include "moc_BoosterInfoItemLayout.cpp"
