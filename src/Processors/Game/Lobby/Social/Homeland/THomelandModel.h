#pragma once

#include "Logics/DatebaseVO/VO/MarriageRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Social/Homeland/HomelandPackets.h"

// The player's marriage with its home, and the homes of his friends, one of which he may be visiting.
struct THomelandModel {
    std::optional<TMarriedInfo> SelfHome; // once the server has told it
    QList<TFriendHome> FriendInfos;
    TFriendKey Viewed; // whose home; 0, 0: his own

    News<> UpdateUI;     // something of it is new
    News<> UpdateRingUI; // the ring has another experience

    static void PerformPacket_CS_InfoReq();
    void SetSelfHome(const TMarriedInfo& home);
    void SetFriendInfos(const TFriendHomes& homes); // a couple of two friends has one home
    void goHomeland(const TFriendKey& player);

    enum : qint32 { STATUS_Own = 0, STATUS_Friend };
    qint32 Status() const;
    const THome& CurrentHome() const; // an empty one while the server hasn't told it
    QString SpouseName() const;       // or that of who is to be it

    qint32 getExtendLand() const; // plots that were bought
    qint32 getPickRose() const;   // ripe roses
    static bool IsRipe(const TLand& land);
    static qint32 RoseTime(qsizetype step); // seconds until a rose has come so far
    static constexpr qsizetype ROSE_Ripe = 3;

    // Levels of a marriage and of its ring.
    static Ptr<TMarryClass> getMarryVOByExp(qint32 charm);   // none below the first
    static Ptr<TMarryClass> getMarryVOByLevel(qint32 stars); // the last, when there is none
    static Ptr<TMarryClass> getNextMarry(const TMarryClass& row);
    static Ptr<TRingValue> getRingVOByLevel(qint32 ring, qint32 level);
    static Ptr<TRingValue> getRingVOByExp(qint32 ring, qint32 experience); // none beyond the last
    static qint32 getRingTotalExp(const TRingValue& row);                  // before this level
    static Ptr<TRingValue> RingLevel(qint32 ring, qint32 experience);      // beyond the last one that one
};
inline constexpr Single<THomelandModel> SHomelandModel;
