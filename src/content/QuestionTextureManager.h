#pragma once
#include "core/BaseManager.h"
#include "core/EventManager.h"
#include "engine/Sprite.h"

// Fetches the picture of one question ahead of the screen that shows it.
class QuestionTextureManager : public BaseManager<QuestionTextureManager>
{
public:
    inline static const int QUESTION_TEXTURE_DOWNLOADED = EventManager::GetNewEventId();       // Sprite

    void DownloadQuestionTexture(const QString& url);               // only the last one asked for is announced
    static Sprite GetDownloadedSprite(const QString& url);          // none while it has not arrived

private:
    QString mAwaited;
};
