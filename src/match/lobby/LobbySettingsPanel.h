#pragma once
#include "core/Popup.h"

class CategoryButtonsLayout;
enum class FriendlyBetType;
struct LobbyData;

// Where the owner of a lobby chooses what is played and what the loser buys, and starts the match.
class LobbySettingsPanel : public Popup<LobbySettingsPanel>
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketConnect() override { mAskedCategory = mAskedBet = NOTHING; }       // the old connection's answers never come
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void OnCategoryChange(int categoryId);
    void OnBetClicked(int bet);
    void Refresh();
    void RefreshCategory(const LobbyData& lobby);
    void MarkBet(int bet);

    Widget<CategoryButtonsLayout> mCategoryButtonsLayout{this, "mCategoryButtonsLayout"};
    Label txtSelectedCategory{this, "txtSelectedCategory"};
    ViewList<Button> btnBets{this, "btnBet"};       // by FriendlyBetType
    ViewList<Image> imgBets{this, "imgBet"};
    ViewList<Label> txtBets{this, "txtBet"};
    Button btnStartGame{this, "btnStartGame"};
    int mSelectedBet = 0;

    static constexpr int NOTHING = -1;
    int mAskedCategory = NOTHING, mAskedBet = NOTHING;      // asked for and not answered yet
};
