#pragma once
#include "core/BaseLayout.h"

class AnswerButtonLayout;
class PictureContainerLayout;
struct CustomizationData;

class IAnswerButtonEvent
{
public:
    virtual ~IAnswerButtonEvent() = default;
    virtual void OnAnswerButtonClick(AnswerButtonLayout* answerButtonLayout) = 0;               // it has marked itself
    virtual void OnAnswerButtonClickButNotInteractable(AnswerButtonLayout* /*answerButtonLayout*/) {}
};

// One answer of a question, with the players who have chosen it and what others throw at it. It reports taps and decides nothing.
// Before each question its screen calls ResetUI, SetAnswerText and SetInteractable.
class AnswerButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Look look MEMBER mLook NOTIFY lookChanged)
    Q_PROPERTY(bool yields MEMBER mCanButtonBeClicked NOTIFY lookChanged)       // to a press

public:
    enum Look { DEFAULT, MARKED, WRONG, CORRECT };
    Q_ENUM(Look)

    AnswerButtonLayout* AddListener(IAnswerButtonEvent* listener);
    void SetAnswerText(const QString& answer);
    QString GetAnswerText() const { return txtAnswer.Text(); }
    void SetAnswerId(int answer) { mAnswerId = answer; }
    int GetAnswerId() const { return mAnswerId; }           // the option that it stands for

    void ResetUI();
    void SetAnswerDefault();
    void SetAnswerMarked();                                 // there is one marked answer in the whole game
    void SetAnswerWrong() { SetLook(WRONG); }
    void SetAnswerCorrect() { SetLook(CORRECT); }
    // A locked answer still reports its taps. It is dimmed when the time is over and none was chosen.
    void SetInteractable(bool isInteracting, bool isTimeOverAndAnswerIsNotMarked);
    void SetNotInteractableForPreview() { SetYielding(false); }

    void OnButtonClick();
    void OnPointerDown();                                   // these two are the way of a tap through mud
    void OnPointerUp();

    // ---- Who has chosen it
    void CreatePlayerAvatar(const CustomizationData& customization, const QColor& circleColor);     // hidden at first
    void ShowAnsweredPlayers();
    void ShowVersusAnsweredPlayerAvatar(const CustomizationData& customization, const QColor& circleColor);

    // ---- What is thrown at it
    void SetMugObject(const View& mugBoosterObject) { mMugBoosterObject = mugBoosterObject; }      // mud above it, as long as that exists
    void SetIceCleaned() { mIsIceCleaned = true; }
    void MirrorOn() { txtAnswer.SetLocalScale({-1, 1}); }
    void DoubleMirrorOn() { txtAnswer.SetLocalScale({-1, -1}); }
    void MirrorOff() { txtAnswer.SetLocalScale({1, 1}); }
    void AddShake() { ++mShakeMultiplier; }                 // once for each that is thrown, and then …
    void ApplyShake(int randomSign);                        // … it begins
    void ShakeOff();
    void FadeOut(double duration);                          // it was a wrong one
    void FadeIn(double duration);
    void CleanRemoveOptionBooster();

signals:
    void lookChanged();

protected:
    using BaseLayout::OnPointerDown;
    void OnAwake() override;
    void SetListeners() override;
    void OnUpdate() override;

private:
    void SetLook(Look look);
    void SetYielding(bool canButtonBeClicked);
    void ReportNotInteractable();
    void PlayShakeSound();

    inline static QPointer<AnswerButtonLayout> mLastMarkedAnswer;

    Button btnAnswer{this, "btnAnswer"};
    Label txtAnswer{this, "txtAnswer"};
    View mOverlay{this, "mOverlay"};
    View mShaken{this, "mShaken"};                          // all that can be seen of it
    ViewList<Widget<PictureContainerLayout>> mPictureContainerLayouts{this, "mPictureContainerLayout"};

    QList<IAnswerButtonEvent*> mListeners;
    View mMugBoosterObject;
    QPointF mPointerClickDownPosition, mButtonFirstPosition;
    Look mLook = DEFAULT;
    int mAnswerId = 0, mPlayerAnsweredCount = 0, mShakeMultiplier = 0, mShakeSound = 0;
    bool mCanButtonBeClicked = true, mIsDownReady = false, mIsIceCleaned = false;
};
