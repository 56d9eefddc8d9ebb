#pragma once
#include "core/BaseLayout.h"

// What the animated pictures of the question categories share: each pops in when it starts, and then moves until its screen
// ends. It rests while nobody sees it.
class CategoryLogoLayout : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    CategoryLogoLayout() { RestWhileHidden(); }

    template <class T>
    static T* Make(const View& parent, const char* name)
    {
        T* logo = FromTemplate<T>(QString("Prefabs/CategoryLogos/%1Prefab").arg(T::staticMetaObject.className()), parent);
        logo->setObjectName(name);
        return logo;
    }

    void PrepareUi() override;

    void PopIn(std::function<void()> onComplete = {});
    void Nod();                                                 // turns to one side and back
    void InvokeRepeating(double delay, double period, const std::function<void()>& step);

    View rtLogoLayout{this};
};
