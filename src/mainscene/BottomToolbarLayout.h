#pragma once
#include "core/BaseLayout.h"

// The pages of the main scene, from left to right.
enum class MainPageMenuType { MARKET, VERSUS, MAIN, SOCIAL, EVENTS };

class IToolbarButtonEvents
{
public:
    virtual ~IToolbarButtonEvents() = default;
    virtual void OnToolbarButtonClicked(MainPageMenuType menuType) = 0;
};

// The bar with a button for each page. The button of the page on the screen stands higher, on a tile that slides to it.
class BottomToolbarLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void AddListener(IToolbarButtonEvents* listener) { mListener = listener; }
    void SelectAtOnce(MainPageMenuType menuType);
    void OnPageViewChanged(MainPageMenuType menuType);
    void SetUnreadMessageCount(int count) { SetCount(txtMessageCount, count); }
    void SetUnreadVersusCount(int count) { SetCount(txtVersusCount, count); }
    void SetUnclaimedRewardCount(int count) { SetCount(txtRewardCount, count); }

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnAwake() override;
    void SetListeners() override;

private:
    void SetSelectedButton(MainPageMenuType menuType, double raiseTime, double slideTime);
    void OnButtonClick(MainPageMenuType menuType);
    static void SetCount(const Label& label, int count);

    Button btnShop{this, "btnShop"};
    Button btnChat{this, "btnChat"};
    Button btnPlay{this, "btnPlay"};
    Button btnLobby{this, "btnLobby"};
    Button btnEvents{this, "btnEvents"};
    QList<Button*> mButtons{&btnShop, &btnChat, &btnPlay, &btnLobby, &btnEvents};       // in the order of MainPageMenuType
    View imgSelectedMenuBackground{this, "imgSelectedMenuBackground"};
    Label txtMessageCount{this, "txtMessageCount"};
    Label txtVersusCount{this, "txtVersusCount"};
    Label txtRewardCount{this, "txtRewardCount"};

    IToolbarButtonEvents* mListener = nullptr;
    MainPageMenuType mSelectedPage = MainPageMenuType::MAIN;
};
