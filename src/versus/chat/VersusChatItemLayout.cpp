#include "versus/chat/VersusChatItemLayout.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/ChatData.h"

void VersusChatItemLayout::SetData(ChatData line)
{
    const bool isAttack = line.type == MessageType::ATTACK;
    if (isAttack)
        line.message = line.attackCount < 1 ? GetString(Strings::VERSUS_LIST_ITEM_BOOSTER_NOT_USED) : GetString(Strings::VERSUS_LIST_ITEM_BOOSTER_USED, QString::number(line.attackCount));
    ChatItemLayout::SetData(line);
    txtTime.SetText(LocalizationManager::GetLocalizationTimeString(qint64(Clock::FromServer(double(line.createdTime)))));
    goDevil.SetActive(isAttack && line.attackCount > 0);
    goAngel.SetActive(isAttack && line.attackCount < 1);
}

QML_CLASS(VersusChatItemLayout)
#include "moc_VersusChatItemLayout.cpp"
