#pragma once
#include <string>
#include <vector>

// Everything about the server that tests and hands can turn while it runs. Times in seconds.
struct Levers
{
    bool maintenance = false;
    double maintenanceEndsAt = 0;
    std::string country;        // what "country" answers; empty: the language that the client asks in
    std::string minVersion;     // oldest client allowed; empty: as the parameters say
    bool silent = false;        // what the socket brings is counted and not answered
    double clockShift = 0;      // added to the town's clock, and kept over restarts
    std::vector<std::string> missingBundles; // kinds ("covers") whose file is not found
    bool missingPictures = false;            // no question's picture is found
    bool photosWait = false;                 // players' own are judged with their next "profile", not at once
    bool photosRejected = false;

    // Matches from the next one on. 0: as the parameters say.
    double searchTime = 3, playTime = 0, boostTime = 0;
    int players = 5, questions = 5; // bots take the seats that are left
    bool picturesOnly = false;      // no question without one
    double botsRight = -1;          // how often, 0 to 1; below 0: by question and skill
    double botsThrow = 0.3, botsChat = 0.1; // how often, each turn
    int botsThrowKind = 0;          // the id of a booster that they all use, on people where they can; 0: any
    double botsWait = -1;           // before they answer, accept, take a turn …; below 0: as they like

    // Spoils the `nth` answer from now on to a request, or the `nth` message of that name. All that follows a late one on the same
    // socket comes after it.
    struct Fault
    {
        enum Kind { Refuse, Delay, Garble, Replace, Drop, Close };
        std::string name;
        Kind kind = Drop;
        int nth = 1;
        double seconds = 1;             // of a delay
        std::string error = "refused";  // of a refusal
        std::string text = "{}";        // that replaces the answer
    };
    std::vector<Fault> faults;
};
