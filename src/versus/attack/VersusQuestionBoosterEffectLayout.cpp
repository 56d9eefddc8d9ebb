#include "versus/attack/VersusQuestionBoosterEffectLayout.h"
#include "engine/QmlClass.h"
QML_CLASS(VersusQuestionBoosterEffectLayout)
#include "moc_VersusQuestionBoosterEffectLayout.cpp"
