#include "versus/chat/VersusResultChatItemLayout.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "core/Extension.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/ChatData.h"
#include "ui/AvatarView.h"

namespace {
void ShowFirst(const QList<View>& views, int count)
{
    for (int i = 0; i < views.size(); ++i)
        views[i].SetActive(i < count);
}
}

void VersusResultChatItemLayout::SetData(const ChatData& line, const Player& opponent)
{
    const User& me = AppPlayer::Instance()->GetMyUser();
    avMyPlayer->SetData(me.customization);
    avOppPlayer->SetData(opponent);
    txtMyUsername.SetText(Extension::ToVXUpper(me.nickname));
    txtOppUsername.SetText(Extension::ToVXUpper(opponent.nickname));
    txtMyTotalScore.SetText(QString::number(line.scores.value(0)));
    txtOppTotalScore.SetText(QString::number(line.scores.value(1)));
    txtMyHeadToHeadScore.SetText(QString::number(line.h2h.value(0)));
    txtOppHeadToHeadScore.SetText(QString::number(line.h2h.value(1)));
    txtTime.SetText(LocalizationManager::GetLocalizationTimeString(qint64(Clock::FromServer(double(line.createdTime)))));

    const int needed = AppConfig::Instance()->GetParams().v1_round_count / 2 + 1;
    ShowFirst(mMyRoundResultItems, needed);
    ShowFirst(mOppRoundResultItems, needed);
    ShowFirst(goMyWinIcons, line.scores.value(0));
    ShowFirst(goOppWinIcons, line.scores.value(1));
}

QML_CLASS(VersusResultChatItemLayout)
#include "moc_VersusResultChatItemLayout.cpp"
