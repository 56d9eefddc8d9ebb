#include "unshown/GameEndPanelPlayerLayout.h"
#include "core/Extension.h"
#include "core/MathUtils.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "match/GameEndMiniProfilePanel.h"
#include "protocol/Player.h"
#include "ui/AvatarView.h"

void GameEndPanelPlayerLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnLayout.OnClick([this] {
        if (mListener)
            mListener->OnPlayerLayoutClicked(mUid);
    });
}

void GameEndPanelPlayerLayout::SetData(const Player& player, int plusCoin, int deltaTrophy, int rank, int deltaBet, bool isFriendly, const Sprite& betSprite)
{
    mUid = player.uid;
    txtRank.SetText(QString::number(rank));
    txtNickname.SetText(Extension::ToVXUpper(player.nickname));
    txtFinalScore.SetText(QString::number(player.score));
    imgProfile->SetData(player);
    for (const View& view : {View(txtPlusCoin), View(txtPlusTrophy), imgCoin, imgTrophy})
        view.SetActive(!isFriendly);
    for (const View& view : {View(txtDeltaBet), View(imgBetIcon)})
        view.SetActive(isFriendly);
    imgBetIcon.SetSprite(betSprite);
    txtDeltaBet.SetText(MathUtils::GetValueSign(deltaBet) + QString::number(deltaBet));
    txtPlusCoin.SetText(MathUtils::GetValueSign(plusCoin) + QString::number(plusCoin));
    txtPlusTrophy.SetText(MathUtils::GetValueSign(deltaTrophy) + QString::number(deltaTrophy));

    mWaving.clear();
    for (const View& arm : mArms) {
        Tween::CancelAll(arm.Item());
        arm.SetRotation(0);
        mWaving.append(Tween::Rotate(arm, -10, 0.4).PingPong());
    }
}

void GameEndPanelPlayerLayout::PauseAnimations()
{
    for (const TweenId waving : std::as_const(mWaving))
        Tween::Pause(waving);
}

void GameEndPanelPlayerLayout::ResumeAnimations()
{
    for (const TweenId waving : std::as_const(mWaving))
        Tween::Resume(waving);
}

QML_CLASS(GameEndPanelPlayerLayout)
#include "moc_GameEndPanelPlayerLayout.cpp"
