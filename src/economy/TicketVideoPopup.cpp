/*
 * Lets the player watch a video, pick a card and collect the ticket reward that the server has
 * drawn. mState only moves forward, from OFFER through DRAWING and PICKING to COLLECTED: the end
 * of the video starts the draw, the answer brings the index of the reward, and the pick is joined
 * with that index. The draw and the claim are handed to App's owedClaims and not kept in the
 * popup, so they don't depend on it staying open. The claim is held back until the popup hides or
 * is destroyed.
 */
#include "economy/TicketVideoPopup.h"
#include "app/App.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/EconomyMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/Burst.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double LONGEST_DRAW = 10;             // seconds; then the player can go on without the answer

const QList<Reward>& GetRewards()
{
    return App::Instance()->GetParams().video_ticket_rewards;
}
}

int TicketVideoPopup::CountLeft()
{
    // With a limit of 5 and a count of 3, 2 videos are left. Without rewards in the parameters the
    // result is 0 whatever the limit, as there would be nothing to draw.
    return GetRewards().isEmpty() ? 0 : App::Instance()->GetParams().video_ticket_reward_limit - App::Instance()->GetMyUser().video_ticket_reward_count;
}

void TicketVideoPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnWatch, [this] { Watch(); });
    WhenClicked(btnClaim, [this] { Collect(); });
}

void TicketVideoPopup::PrepareUi()
{
    Popup::PrepareUi();
    usageContainer.SetActive(CountLeft() > 0);
    txtUsage.SetText(QString::number(CountLeft()));
    ShowButton(btnWatch);
    mRewardCards = QodRewardCardLayout::Deal(mCardSlots, GetRewards(), this);
}

// Shows this button only; {}: none.
void TicketVideoPopup::ShowButton(const Button& button)
{
    btnWatch.SetActive(button == btnWatch);
    btnClaim.SetActive(button == btnClaim);
}

// First the cards are seen, then the button stands out.
void TicketVideoPopup::OnStart()
{
    Popup::OnStart();
    Tween::Delay(this, 1, [this] {
        // The player may have watched the video within this second. The cards are in front by then
        // and must not shrink again.
        if (mState == OFFER)
            Enlarge(true);
    });
}

void TicketVideoPopup::Enlarge(bool isButton)
{
    // True shrinks the cards to 0.7 and brings the buttons forward at 1.25; false returns both
    // containers to scale 1 and the buttons to Y 0.
    const QEasingCurve curve = isButton ? QEasingCurve::OutQuint : QEasingCurve::OutBack;
    Tween::Scale(cardsContainer, isButton ? 0.7 : 1, 0.3).Ease(curve);
    Tween::Scale(buttonsContainer, isButton ? 1.25 : 1, 0.3).Ease(curve);
    Tween::MoveY(buttonsContainer, isButton ? 100 : 0, 0.3).Ease(curve);
}

// ---- The video

void TicketVideoPopup::Watch()
{
    // The callback may come when the popup is gone, hence the QPointer. After any result but
    // WATCHED the state stays OFFER and btnWatch stays visible, so the player can try again.
    AdManager::Instance()->ShowVideo("ticket", [popup = QPointer(this)](AdResult result) {
        if (result != AdResult::WATCHED)
            return;
        // Both entries are made before the popup is looked at, so the reward doesn't hang on it.
        // If no popup is left to release the held claim on closing, the callback releases it at
        // once.
        App::Instance()->owedClaims.Owe(WebSocketDataType::GET_VIDEO_TICKET_REWARD_REQUEST);
        App::Instance()->owedClaims.Hold(WebSocketDataType::CLAIM_VIDEO_TICKET_REWARD_REQUEST);
        if (popup && !popup->IsDestroyed())
            popup->OnVideoWatched();
        else
            Claim();
    });
}

void TicketVideoPopup::OnVideoWatched()
{
    mState = DRAWING;
    ShowButton({});
    Enlarge(false);
    // When this time is over the state is still DRAWING: the player can close the popup, and a
    // late answer still leads to the cards.
    IndicatorLayout::ShowAtMost(LONGEST_DRAW);
}

void TicketVideoPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    // Only the first answer counts. Another one during PICKING would exchange the index under the
    // player's hand.
    if (const auto reply = As<GetVideoTicketRewardResponse>(data); reply && mState == DRAWING)
        OnDrawn(reply->GetRewardIndex());
}

void TicketVideoPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    // After NOT_SIGNED_IN the popup goes on waiting in DRAWING, so an answer that comes later is
    // still taken.
    if (dataType != WebSocketDataType::GET_VIDEO_TICKET_REWARD_REQUEST || mState != DRAWING || error == Connection::NOT_SIGNED_IN)
        return;
    IndicatorLayout::HideIndicator();
    Hide();
    AlertPopup::ShowMessage(GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
}

// ---- The cards

void TicketVideoPopup::OnDrawn(int index)
{
    mState = PICKING;
    selectedRewardIndex = index;
    IndicatorLayout::HideIndicator();
    // The close button goes because Hide does nothing in PICKING.
    btnBaseClose.SetActive(false);
    txtDesc.SetText(GetString(Strings::QOD_SELECT_BOX));
    Tween::Delay(this, 1, [this] { QodRewardCardLayout::Shuffle(mRewardCards, cardsContainer); });
}

void TicketVideoPopup::OnRewardCardSelected(QodRewardCardLayout* cardLayout)
{
    mSelectedCard = cardLayout;
    // The state remains PICKING after the pick, so the popup can't be closed before btnClaim is
    // pressed.
    QodRewardCardLayout::SetPick(mRewardCards, cardLayout, GetRewards(), selectedRewardIndex);
    ShowButton(btnClaim);
    Burst::Play(rtBasePopupContainer, View(cardLayout).WorldPosition());
}

void TicketVideoPopup::Collect()
{
    // Must come before the delayed Hide, which PICKING would block.
    mState = COLLECTED;
    ShowButton({});
    QodRewardCardLayout::Collect(mRewardCards, mSelectedCard);
    Tween::Delay(this, 1.5, [this] { Hide(); });
}

// ---- The end

void TicketVideoPopup::Hide(bool willItBeDestroyed)
{
    if (mState != PICKING)
        Popup::Hide(willItBeDestroyed);
}

void TicketVideoPopup::OnHide()
{
    Popup::OnHide();
    Claim();
}

void TicketVideoPopup::OnDestroyed()
{
    // Repeated here for a popup that is destroyed without having been hidden. Neither place looks
    // at mState, so Release is also called when no video was watched and nothing is held.
    Claim();
    Popup::OnDestroyed();
}

// The server gets the claim after the request for the card, which was owed first.
void TicketVideoPopup::Claim()
{
    if (App::Instance())
        App::Instance()->owedClaims.Release(WebSocketDataType::CLAIM_VIDEO_TICKET_REWARD_REQUEST);
}

QML_CLASS(TicketVideoPopup)
#include "moc_TicketVideoPopup.cpp"
