#include "match/lobby/GameStartingChatItemLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void GameStartingChatItemLayout::SetData(const QString& title, double remainingTime, int categoryId)
{
    Tween::CancelAll(this);
    Tween::CancelAll(rtProgressImage.Item());
    txtStartingTitle.SetText(title);
    imgCategoryIcon.SetSprite(AppContent::Instance()->GetCategoryIcon(categoryId));
    ShowStarted(remainingTime <= 0);
    if (remainingTime <= 0)
        return;
    PlaySound(Audio::GAME_STARTING);
    const int sound = Tween::Repeat(this, 1, [] { PlaySound(Audio::GAME_STARTING); });
    Tween::Value(this, remainingTime, 0, remainingTime)
        .OnUpdate([this](double left) { txtTime.SetText(QString::number(int(left))); })
        .OnComplete([this, sound] {
            Tween::Cancel(sound);
            ShowStarted(true);
        });
    rtProgressImage.SetRotation(0);
    Tween::Rotate(rtProgressImage, -720, remainingTime);
}

void GameStartingChatItemLayout::ShowStarted(bool isStarted)
{
    txtGameStarted.SetActive(isStarted);
    for (const View& view : {View(txtTime), View(txtStartingTitle), View(imgCategoryIcon), rtProgressImage})
        view.SetActive(!isStarted);
}

QML_CLASS(GameStartingChatItemLayout)
#include "moc_GameStartingChatItemLayout.cpp"
