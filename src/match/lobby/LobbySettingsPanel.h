#pragma once
#include "core/Popup.h"

class CategoryButtonsLayout;
enum class FriendlyBetType;

// Where the owner of a lobby chooses what is played and what the loser buys, and starts the match.
class LobbySettingsPanel : public Popup<LobbySettingsPanel>
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketConnect() override { mAskedCategory = 0; }      // its answer never comes
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void OnCategoryChange(int categoryId);
    void OnBetClicked(int bet);
    void RefreshCategory();

    Widget<CategoryButtonsLayout> mCategoryButtonsLayout{this, "mCategoryButtonsLayout"};
    Label txtSelectedCategory{this, "txtSelectedCategory"};
    ViewList<Button> btnBets{this, "btnBet"};       // by FriendlyBetType
    ViewList<Image> imgBets{this, "imgBet"};
    ViewList<Label> txtBets{this, "txtBet"};
    Button btnStartGame{this, "btnStartGame"};
    int mSelectedBet = 0;
    int mAskedCategory = 0;                         // until the server has answered
};
