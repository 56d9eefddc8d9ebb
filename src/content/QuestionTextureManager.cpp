#include "content/QuestionTextureManager.h"
#include "content/RemotePictures.h"

void QuestionTextureManager::DownloadQuestionTexture(const QString& url)
{
    mAwaited = url;
    RemotePictures::Instance()->Load(url, RemotePictures::QUESTION, [this, url](const Sprite& picture) {
        if (url == mAwaited && !picture.IsNull())
            QUESTION_TEXTURE_DOWNLOADED.Send(picture);
    });
}

Sprite QuestionTextureManager::GetDownloadedSprite(const QString& url)
{
    return RemotePictures::Instance()->Find(url, RemotePictures::QUESTION);
}
