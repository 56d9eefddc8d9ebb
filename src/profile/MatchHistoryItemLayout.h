#pragma once
#include "core/BaseLayout.h"
#include "protocol/MatchHistory.h"
#include "protocol/VersusListItemData.h"

class ClassicMatchHistoryProfileItemLayout;
class ZindleMatchHistoryProfileItemLayout;

class IMatchHistoryItemEvent
{
public:
    virtual ~IMatchHistoryItemEvent() = default;
    virtual void OnRematchClicked(const QString& uid) = 0;
};

// A row of the match history: when the match was, how it ended for the player, and who played, the best first.
class MatchHistoryItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const MatchHistory& match);
    void SetData(const VersusListItemData& match);          // a duel: a tap opens it, and a button asks for a rematch
    void AddListener(IMatchHistoryItemEvent* listener) { mListener = listener; }

protected:
    void SetListeners() override;

private:
    enum Outcome { WON, LOST, NEITHER };
    void Prepare(GameMode gameMode, qint64 createdAt);
    void ShowOutcome(Outcome outcome);

    Button btnItem{this, "btnItem"};
    View mWinBg{this, "mWinBg"};
    View mLoseBg{this, "mLoseBg"};
    View imgClockIcon{this, "imgClockIcon"};
    Label txtMatchTime{this, "txtMatchTime"};
    ViewList<> mModeLayouts{this, "mModeLayouts"};          // by GameMode
    View mContentRectTransform{this, "mContentRectTransform"};
    QList<ClassicMatchHistoryProfileItemLayout*> mProfileItemLayouts;      // as many as the largest match so far has needed
    ViewList<Widget<ZindleMatchHistoryProfileItemLayout>> mZindleProfileItemLayouts{this, "mZindleProfileItemLayouts"};
    Button btnRematch{this, "btnRematch"};
    View goRequestSentLabel{this, "goRequestSentLabel"};

    IMatchHistoryItemEvent* mListener = nullptr;
    VersusListItemData mDuel;
};
