#pragma once

#include <QString>

// Something that the player is about to buy. A window keeps it while the player is asked, and sends its request from
// it.
struct TPurchase {
    enum : qint32 {
        SWEET_TYPE_GOLD = 0,
        SWEET_TYPE_FREE = 1,
        SWEET_TYPE_COIN = 2,
        SWEET_TYPE_GOLD_GIFT = 4, // gift certificates count as gold
    };

    qint32 ActivityType = 0; // the kind of the request
    qint32 Cost = 0;
    qint32 BoxIndex = 0, BoxIndex1 = 0;
    qint32 CostType = SWEET_TYPE_GOLD;
    QString Text;           // in place of the usual question
    bool AskAlways = false; // also a player who wants no more questions
};
