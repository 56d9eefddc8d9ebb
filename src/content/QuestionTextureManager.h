#pragma once
#include "core/BaseManager.h"
#include "core/Event.h"
#include "engine/Sprite.h"

// Fetches the picture of one question ahead of the screen that shows it.
class QuestionTextureManager : public BaseManager<QuestionTextureManager>
{
public:
    inline static const Event<Sprite> QUESTION_TEXTURE_DOWNLOADED;

    void DownloadQuestionTexture(const QString& url);               // only the last one asked for is announced
    static Sprite GetDownloadedSprite(const QString& url);          // none while it has not arrived

private:
    QString mAwaited;
};
