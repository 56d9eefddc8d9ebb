#pragma once
#include "core/BaseManager.h"
#include "core/Event.h"
#include "engine/Sprite.h"

// Fetches the picture of one question ahead of the screen that shows it.
class QuestionTextureManager : public BaseManager<QuestionTextureManager>
{
public:
    inline static const Event<Sprite> QUESTION_TEXTURE_DOWNLOADED;

    void DownloadQuestionTexture(const QString& url);               // the event comes only for the last address asked for
    static Sprite GetDownloadedSprite(const QString& url);          // empty until the picture has arrived

private:
    QString mAwaited;
};
