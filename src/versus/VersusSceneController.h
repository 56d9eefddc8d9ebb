#pragma once
#include "core/BaseSceneController.h"
#include "engine/Tween.h"
#include "protocol/VersusMatchData.h"

class VersusPanel;
class VersusQuestionPanel;

// The scene of a duel. It shows the open match of AppVersus: the board, each question when it comes, and the result when the duel
// is over.
class VersusSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnStart() override;
    void OnDestroyed() override;
    void OnBackPressed() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void OnVersusMatchDataChanged();
    void CheckVersusMatchData();
    void HandleNewQuestion(VersusQuestion question);
    void AskAgain();
    void ShowQuestion(const VersusQuestion& question);
    void HandleAnswerGameOverResponse(const struct VersusAnswerGameOverResponse& reply);

    Widget<VersusPanel> mVersusPanel{this, "mVersusPanel"};
    Widget<VersusQuestionPanel> mVersusQuestionPanel{this, "mVersusQuestionPanel"};
    int mMatchId = 0;                               // id of the duel that was shown last; 0: none yet
    TweenId mQuestionDelay = 0;
    bool mWasRunning = false;                       // the duel was not over yet when the connection was lost
};
