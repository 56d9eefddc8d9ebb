#pragma once
#include "core/BaseController.h"
class AnswerButtonLayout;
struct VersusQuestion;
class VersusQuestionBoosterEffectLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT
public:
    void SetParts(const QList<AnswerButtonLayout*>&) {}
    void SetData(const VersusQuestion&) {}
};
