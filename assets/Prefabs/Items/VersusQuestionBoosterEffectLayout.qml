import QtQuick
import Brainwisp

VersusQuestionBoosterEffectLayout { height: 194 }
