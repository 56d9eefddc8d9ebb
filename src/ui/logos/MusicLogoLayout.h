#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A gramophone; its notes float away.
class MusicLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static MusicLogoLayout* Create(const View& parent) { return Make<MusicLogoLayout>(parent, "MusicLogoLayout"); }

protected:
    void OnStart() override;
    void PrepareUi() override;

private:
    void StartNotesAnim();
    void Fly(const View& note, double x, double delay);

    View rtNote1{this, "imgNote1"};
    View rtNote2{this, "imgNote2"};
};
