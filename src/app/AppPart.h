#pragma once

// The application object is made of parts, one for each concern, and each has a header of its own. Who wants one concern
// includes that header and asks the part: AppPlayer::Instance()->GetMyUser(). App.h gives all of them at once.
template <class Part>
class AppPart
{
public:
    static Part* Instance();        // null once the program ends
};
