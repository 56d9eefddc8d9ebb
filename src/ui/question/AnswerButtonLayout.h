#pragma once
#include "core/BaseLayout.h"

class AnswerButtonLayout;
class PictureContainerLayout;
struct CustomizationData;

class IAnswerButtonEvent
{
public:
    virtual ~IAnswerButtonEvent() = default;
    virtual void OnAnswerButtonClick(AnswerButtonLayout* answerButtonLayout) = 0;               // the answer has already marked itself
    virtual void OnAnswerButtonClickButNotInteractable(AnswerButtonLayout* /*answerButtonLayout*/) {}
};

// One answer of a question, with the avatars of the players who have chosen it and the effects of boosters. It reports taps to its
// listeners, which decide what follows. Before each question call ResetUI, SetAnswerText and SetInteractable.
class AnswerButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Look look MEMBER mLook NOTIFY lookChanged)
    Q_PROPERTY(bool yields MEMBER mCanButtonBeClicked NOTIFY lookChanged)       // whether the answer sinks when it is pressed

public:
    enum Look { DEFAULT, MARKED, WRONG, CORRECT };
    Q_ENUM(Look)

    AnswerButtonLayout* AddListener(IAnswerButtonEvent* listener);
    void SetAnswerText(const QString& answer);
    QString GetAnswerText() const { return txtAnswer.Text(); }
    void SetAnswerId(int answer) { mAnswerId = answer; }
    int GetAnswerId() const { return mAnswerId; }           // the answer's index among the question's options

    void ResetUI();
    void SetAnswerDefault();
    void SetAnswerMarked();                                 // also unmarks the answer that was marked before, on whatever screen
    void SetAnswerWrong() { SetLook(WRONG); }
    void SetAnswerCorrect() { SetLook(CORRECT); }
    // An answer that isn't interactable still reports its taps, by OnAnswerButtonClickButNotInteractable. The second argument dims it.
    void SetInteractable(bool isInteracting, bool isTimeOverAndAnswerIsNotMarked);
    void SetNotInteractableForPreview() { SetYielding(false); }

    void OnButtonClick();
    void OnPointerDown();                                   // with OnPointerUp: a tap where the mud above the answer is wiped away
    void OnPointerUp();

    // ---- Players who have chosen this answer
    void CreatePlayerAvatar(const CustomizationData& customization, const QColor& circleColor);     // hidden until ShowAnsweredPlayers
    void ShowAnsweredPlayers();
    void ShowVersusAnsweredPlayerAvatar(const CustomizationData& customization, const QColor& circleColor);

    // ---- Effects of boosters
    // Mud and flowers lie above the answer until they are destroyed.
    void SetMugObject(const View& mugBoosterObject) { mMugBoosterObject = mugBoosterObject; }
    void SetFlowerObject(const View& flowerBoosterObject) { mFlowerBoosterObject = flowerBoosterObject; }
    void SetIceCleaned() { mIsIceCleaned = true; }
    void MirrorOn() { txtAnswer.SetLocalScale({-1, 1}); }
    void DoubleMirrorOn() { txtAnswer.SetLocalScale({-1, -1}); }
    void MirrorOff() { txtAnswer.SetLocalScale({1, 1}); }
    void AddShake() { ++mShakeMultiplier; }                 // one more shake, which makes the shaking stronger
    void ApplyShake(int randomSign);                        // starts the shaking
    void ShakeOff();
    void FadeOut(double duration);                          // a booster takes this wrong answer away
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
    View mShaken{this, "mShaken"};                          // contains all that is visible of the answer
    ViewList<Widget<PictureContainerLayout>> mPictureContainerLayouts{this, "mPictureContainerLayout"};

    QList<IAnswerButtonEvent*> mListeners;
    View mMugBoosterObject, mFlowerBoosterObject;
    QPointF mButtonFirstPosition;
    Look mLook = DEFAULT;
    int mAnswerId = 0, mPlayerAnsweredCount = 0, mShakeMultiplier = 0;
    TweenId mShakeSound = 0;
    bool mCanButtonBeClicked = true, mIsDownReady = false, mIsIceCleaned = false;
};
