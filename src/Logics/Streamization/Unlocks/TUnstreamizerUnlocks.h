#pragma once

class TUnlocks;

// The buttons of the lobby's bars and what opens each, as the configured values say, in the order of announcement.
class TUnstreamizerUnlocks {
public:
    void Unstreamize(TUnlocks& unlocks);
};
