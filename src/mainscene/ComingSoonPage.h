#pragma once
#include "core/BaseLayout.h"

class MainHeaderLayout;

// Stands in the place of a page of the main scene that does not exist yet.
class ComingSoonPage : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void PrepareUi() override;

private:
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
};
