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
    // `onPlayClicked` asks the server, whose answer ends this scene. Until then, or until an error, nobody plays twice.
    // A player's first match is started for him: all he can do is to press play.
    CategorySelectionPopup* SetData(GameMode gameMode, std::function<void()> onPlayClicked, bool showTutorial);
    void Ask();
    void GiveUp();                                          // the server has not been asked: nobody plays, nobody pays
    void Hide(bool willItBeDestroyed = true) override;      // not while the server is being asked: the match would open all the same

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
    TweenId mPlay = 0;                          // while the cost is shown
    TweenId mWaiting = 0;                       // for the answer
};
