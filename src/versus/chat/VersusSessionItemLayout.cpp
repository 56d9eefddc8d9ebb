#include "versus/chat/VersusSessionItemLayout.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "protocol/User.h"
#include "ui/AvatarView.h"

namespace {
void ShowScore(const Label& label, int mine, int others)
{
    label.SetText(QString("%1 - %2").arg(mine).arg(others));
    label.SetColor(mine > others ? QColor(0, 255, 0) : mine < others ? QColor(255, 0, 0) : QColor(Qt::white));
}
}

void VersusSessionItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnThis, [this] { mListener->OnSessionClicked(mVersusSessionData.id); });
    WhenClicked(btnAvatar, [this] { mListener->OnSessionAvatarClicked(mVersusSessionData.opponent->uid); });
}

void VersusSessionItemLayout::SetData(const VersusSessionData& session)
{
    mVersusSessionData = session;
    imgAvatar->SetData(*session.opponent);
    txtNickname.SetText(session.opponent->nickname);
    ShowScore(txtAllGamesScoreText, mVersusSessionData.MyH2hScore(), mVersusSessionData.OpponentH2hScore());
    ShowScore(txtLastGameScoreText, mVersusSessionData.MyLastScore(), mVersusSessionData.OpponentLastScore());
    ShowLastMessage();
}

void VersusSessionItemLayout::ShowLastMessage()
{
    QList<ChatData> lines;
    if (mVersusSessionData.last_msg && !mVersusSessionData.DidIMutedChat() && !IsResult(mVersusSessionData.last_msg->type))
        lines = VersusChatData::ToChatDatas({*mVersusSessionData.last_msg}, mVersusSessionData.opponent, false);
    goInfoContainer.SetActive(!lines.isEmpty());
    if (lines.isEmpty())
        return;
    const ChatData& line = lines.first();
    goYouText.SetActive(mVersusSessionData.last_msg->from_id == AppPlayer::Instance()->GetMyUser().uid);
    txtInfo.SetActive(line.emojiSprite.IsNull());
    txtInfo.SetText(line.message);
    imgChatMessage.SetActive(!line.emojiSprite.IsNull());
    imgChatMessage.SetSprite(line.emojiSprite);
    txtInfoTime.SetText(mVersusSessionData.last_msg->GetDate());
}

QML_CLASS(VersusSessionItemLayout)
#include "moc_VersusSessionItemLayout.cpp"
