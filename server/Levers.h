#pragma once
#include <string>
#include <vector>

// What can be changed about the server while it runs: by tests here, by people through LeverCalls.cpp. Times are in seconds.
struct Levers
{
    bool maintenance = false;
    double maintenanceEndsAt = 0;
    std::string country;        // what the HTTP call "country" answers; empty: by the client's language
    std::string minVersion;     // the oldest client that may play; empty: as the catalogue "params" says
    bool silent = false;        // messages of players are counted, but neither handled nor answered
    double clockShift = 0;      // added to the town's clock, and kept over restarts
    std::vector<std::string> missingBundles; // types of content bundles, as "covers", that are not found
    bool missingPictures = false;            // pictures of questions are not found
    bool photosWait = false;                 // an uploaded photo is judged at the player's next "my_profile", not at once
    bool photosRejected = false;

    // These count from the next match on. A time of 0: as the catalogue "params" says.
    double searchTime = 3, playTime = 0, boostTime = 0;
    int players = 5, questions = 5; // in one match; bots take the seats that are left
    bool picturesOnly = false;      // every question has a picture
    double botsRight = -1;          // how often bots answer right, 0 to 1; below 0: by question and skill
    double botsThrow = 0.3, botsChat = 0.1; // how often a bot uses a booster or writes when it could, 0 to 1
    int botsThrowKind = 0;          // the id of the booster that all bots use, if possible on people; 0: any
    double botsWait = -1;           // time until a bot answers a message, accepts, takes its turn …; below 0: by chance

    // Spoils the answer to the `nth` request of that name from now on, or the `nth` message of that name. What follows a delayed
    // message on the same socket is delayed with it.
    struct Fault
    {
        enum Kind { Refuse, Delay, Garble, Replace, Drop, Close };
        std::string name;
        Kind kind = Drop;
        int nth = 1;
        double seconds = 1;             // Delay: for how long
        std::string error = "refused";  // Refuse: the error that is sent
        std::string text = "{}";        // Replace: what is sent instead
    };
    std::vector<Fault> faults;
};
