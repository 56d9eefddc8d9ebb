#include "profile/ZindleMatchHistoryProfileItemLayout.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/Friend.h"
#include "social/PlayerProfile.h"
#include "ui/AvatarView.h"

void ZindleMatchHistoryProfileItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnItem, [this] { PlayerProfile::Ask(mUid); });
}

void ZindleMatchHistoryProfileItemLayout::SetData(const Friend& player, int score)
{
    const bool isMe = player.IsMyPlayer();
    const QColor color = isMe ? Constants::BASE_YELLOW_COLOR : QColor(Qt::white);
    mUid = player.uid;
    btnItem.SetInteractable(!isMe);
    imgAvatar->SetData(player);
    imgAvatar->SetRing(color);
    txtScore.SetText(QString::number(score));
    txtScore.SetColor(color);
    txtNickname.SetText(Extension::ToVXUpper(isMe ? GetString(Strings::MULTIPLE_USE_YOU) : player.nickname));
}

QML_CLASS(ZindleMatchHistoryProfileItemLayout)
#include "moc_ZindleMatchHistoryProfileItemLayout.cpp"
