#pragma once
#include "core/BaseLayout.h"

// Base of the animated pictures of the question categories. Each pops in when it starts, and then moves while it can be seen.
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
