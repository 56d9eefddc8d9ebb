#include "match/QuickChatLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/User.h"
#include "social/chat/EmojiPanel.h"

namespace {
constexpr int SMALL_BUTTON_TEXT_MAXIMUM_CHARACTER_LIMIT = 13;
constexpr int QUICK_MESSAGE_BUTTONS_TOP_MARGIN = 40;
constexpr int QUICK_MESSAGE_ITEMS_SPACING = 40;
constexpr int COLUMNS = 3;

// The phrases stand in three columns, and a long one takes two of them. While there are long ones they stand at the right and at
// the left in turn, each beside a short one:
//     0 | 2 2        The numbers are places; a long phrase has that of its outer column.
//     3 3 | 5
QList<int> PlacesOfLongOnes(qsizetype count)
{
    QList<int> places;
    for (int place = 2; places.size() < count; place += place % 2 == 0 ? 1 : 5)
        places.append(place);
    return places;
}

QList<int> PlacesOfShortOnes(qsizetype count, qsizetype longCount)
{
    QList<int> places;
    qsizetype passed = 0;
    for (int place = 0; places.size() < count;) {
        places.append(place);
        if (place % 6 == 0 && passed < longCount) {
            passed += 2;
            place += passed - longCount == 1 ? 3 : 5;
        } else {
            ++place;
        }
    }
    return places;
}
}

QuickChatLayout* QuickChatLayout::AddListener(IQuickChatPanelEvents* listener)
{
    mListener = listener;
    return this;
}

void QuickChatLayout::SetListeners()
{
    BaseLayout::SetListeners();
    mEmojiPanel->OnEmojiClicked([this](int number) {
        mListener->OnEmojiClicked(number);
        CloseSoon();
    });
    const QList<int> reactions = AppContent::Instance()->GetMyUser().customization.reactions;
    const QList<Sprite> pictures = AppContent::Instance()->GetMyReactionsSprites();
    for (int i = 0; i < mStickerButtons.size(); ++i) {
        const Button& button = mStickerButtons[i];
        button.SetActive(i < reactions.size());
        Image(button.Find("imgSticker")).SetSprite(pictures.value(i));
        button.OnClick([this, button, reaction = reactions.value(i)] {
            if (!mEmojiPanel->MaySend())
                return;
            EmojiPanel::Punch(button);
            mListener->OnStickerClicked(reaction);
            CloseSoon();
        });
    }
}

void QuickChatLayout::SetData(const QList<QuickTextMessage>& quickMessages)
{
    if (std::exchange(mIsFilled, true))
        return;
    QList<QuickTextMessage> shortOnes, longOnes;
    for (const QuickTextMessage& message : quickMessages)
        (message.title.trimmed().size() > SMALL_BUTTON_TEXT_MAXIMUM_CHARACTER_LIMIT ? longOnes : shortOnes).append(message);
    AddMessages(mSmallSendMessageRef, shortOnes, PlacesOfShortOnes(shortOnes.size(), longOnes.size()));
    AddMessages(mBigSendMessageRef, longOnes, PlacesOfLongOnes(longOnes.size()));
    const qsizetype rows = (shortOnes.size() + 2 * longOnes.size()) / COLUMNS;
    setHeight(height() + 2 * QUICK_MESSAGE_BUTTONS_TOP_MARGIN + double(rows) * (70 + QUICK_MESSAGE_ITEMS_SPACING));
}

void QuickChatLayout::AddMessages(const View& prototype, const QList<QuickTextMessage>& messages, const QList<int>& places)
{
    const double columnWidth = prototype == mBigSendMessageRef ? 155 : 310;
    for (int i = 0; i < messages.size(); ++i) {
        const Button button(prototype.Clone());
        button.SetAnchoredPosition({columnWidth * (places[i] % COLUMNS - 1), -110.0 - 130 * (places[i] / COLUMNS)});
        Label(button.Find("txtMessage")).SetText(messages[i].title);
        button.OnClick([this, button, message = messages[i]] {
            EmojiPanel::Punch(button);
            PlaySound(Audio::BUTTON_CLICK);
            if (!mEmojiPanel->MaySend())
                return;
            mListener->OnQuickMessageClicked(message);
            CloseSoon();
        });
    }
}

void QuickChatLayout::CloseSoon()
{
    Tween::Delay(this, 0.2, [this] {
        OnBackPressed();
        Hide();
    });
}

void QuickChatLayout::OnBackPressed()
{
    BaseLayout::OnBackPressed();
    if (mListener)
        mListener->OnChatPopupCanceled();
}

void QuickChatLayout::Show(double time)
{
    rtGameChatLayout.SetScale(0);
    Open(true, time);
}

void QuickChatLayout::Hide(bool)
{
    BaseLayout::Hide(false);
    Open(false, 0.3);
}

void QuickChatLayout::HideImmediately(bool)
{
    BaseLayout::HideImmediately(false);
    Open(false, 0);
}

void QuickChatLayout::Open(bool isOpen, double time)
{
    mIsLayoutOpen = isOpen;
    rtGameChatLayout.SetBlockRaycast(isOpen);       // even at scale 0 it would take touches
    Tween::CancelAll(rtGameChatLayout.Item());
    Tween::Scale(rtGameChatLayout, isOpen ? 1 : 0, time).Ease(QEasingCurve::OutQuint);
}

QML_CLASS(QuickChatLayout)
#include "moc_QuickChatLayout.cpp"
