#pragma once
#include "core/Popup.h"
#include "engine/Tween.h"
#include "protocol/SharedEnums.h"

class CategoryButtonsLayout;

// The sheet from which a match starts: its category, and what it costs.
class CategorySelectionPopup : public Popup<CategorySelectionPopup, BaseSheet>
{
    Q_OBJECT
    QML_ELEMENT

public:
    // `onPlayClicked` asks the server for a match, and the answer ends this scene. Until then the play button does nothing.
    // `showTutorial`, before a player's first match: a finger points at the play button, and nothing else can be pressed.
    CategorySelectionPopup* SetData(GameMode gameMode, std::function<void()> onPlayClicked, bool showTutorial);
    void Ask();
    void GiveUp();                                          // no match was asked for: unlocks the sheet, and the header shows the energy again
    void Hide(bool willItBeDestroyed = true) override;      // ignored while the server is being asked: its answer would open the match all the same

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnPressOutside() override;
    void OnHide() override;
    void OnWebSocketConnect() override { Unlock(); }
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void OnPlayClicked();
    void Lock();
    void Unlock();
    int GetCost() const;

    Label txtTitle{this, "txtTitle"};
    View goBattleTitleBg{this, "goBattleTitleBg"};
    View goZindleTitleBg{this, "goZindleTitleBg"};
    Button btnPlay{this, "btnPlay"};
    View mAnimFinger{this, "mAnimFinger"};
    Widget<CategoryButtonsLayout> mCategoryButtonsLayout{this, "mCategoryButtonsLayout"};
    GameMode mGameMode{};
    std::function<void()> mOnPlayClicked;
    bool mIsTutorial = false;
    bool mJustClickedPlay = false;
    TweenId mPlay = 0;                          // shows the cost, then asks the server
    TweenId mWaiting = 0;                       // time limit for the answer
};
