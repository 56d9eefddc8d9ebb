#include "versus/chat/VersusChatItemLayout.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/ChatData.h"

void VersusChatItemLayout::SetData(const ChatData& line)
{
    const bool isAttack = line.type == MessageType::ATTACK;
    ChatItemLayout::SetData(line);
    txtTime.SetText(LocalizationManager::GetLocalizationTimeString(qint64(Clock::FromServer(double(line.createdTime)))));
    goDevil.SetActive(isAttack && line.attackCount > 0);
    goAngel.SetActive(isAttack && line.attackCount < 1);
}

QML_CLASS(VersusChatItemLayout)
#include "moc_VersusChatItemLayout.cpp"
