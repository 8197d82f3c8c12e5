/*
 * Keeps the own home, the friends' homes and the choice of which one shows, and looks up levels in
 * the tables of marriages and rings. The setters store what the server has sent and then tell
 * UpdateUI, so listeners find the new state already in place. Status and CurrentHome derive from
 * Viewed at each call. The lookups by charm and experience rely on rows that ascend by level.
 */
#include "Processors/Game/Lobby/Social/Homeland/THomelandModel.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Social/Married/TMarriedModel.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"

using namespace CONST_CONFIGVALUE;

namespace {
constexpr qint32 RING_Usual = 14211709;

// Ring 0 stands for the usual ring. Only the list of pointers is filtered, the rows stay as they
// are.
QList<TRingValue*> LevelsOf(qint32 ring) {
    QList<TRingValue*> levels = AllRows<TRingValue>();
    levels.removeIf([=](const TRingValue* row) { return row->RingId != (ring ? ring : RING_Usual); });
    return levels;
}
template <class T> Ptr<T> LastOf(const QList<T*>& rows) { return rows.isEmpty() ? nullptr : rows.last(); }
} // namespace

void THomelandModel::PerformPacket_CS_InfoReq() { SNetworkCore->PacketSend(MarriedInfo.Asks); }

void THomelandModel::SetSelfHome(const TMarriedInfo& home) {
    SelfHome = home;
    UpdateUI.Tell();
}

void THomelandModel::SetFriendInfos(const TFriendHomes& homes) {
    FriendInfos.clear();
    // The two lists belong together by index; the shorter one limits the loop, so a surplus entry
    // in either is ignored.
    for (qsizetype i = 0; i < std::min(homes.Friends.size(), homes.Homes.size()); ++i) {
        TFriendHome home = homes.Homes[i];
        home.Friend = homes.Friends[i];
        const bool known = std::ranges::any_of(FriendInfos, [&](const TFriendHome& each) {
            return each.Host == home.Host && each.Hostess == home.Hostess;
        });
        // If both of a couple are friends, their home arrives twice; the first entry stays, and
        // its Friend is the key for visiting.
        if (!known) FriendInfos += home;
    }
    UpdateUI.Tell();
}

void THomelandModel::goHomeland(const TFriendKey& player) {
    // Tells only of a real change, so going where he already is redraws nothing.
    if (std::exchange(Viewed, player) != player) UpdateUI.Tell();
}

qint32 THomelandModel::Status() const {
    // Both 0, 0 and the player's own key mean his own home.
    const bool own = !Viewed.Identifier0 && !Viewed.Identifier1;
    return own || Viewed == TFriendKey(*SLogicsCore->Character()) ? STATUS_Own : STATUS_Friend;
}

const THome& THomelandModel::CurrentHome() const {
    // Static, because the method returns a reference that must outlive the call.
    static const THome none;
    if (Status() == STATUS_Friend)
        if (const auto home = std::ranges::find(FriendInfos, Viewed, &TFriendHome::Friend); home != FriendInfos.end())
            return *home;
    return SelfHome ? *SelfHome : none;
}

QString THomelandModel::SpouseName() const {
    if (!SelfHome) return {};
    return SelfHome->User1 == TFriendKey(*SLogicsCore->Character()) ? SelfHome->Hostess : SelfHome->Host;
}

qint32 THomelandModel::getExtendLand() const {
    if (!SelfHome) return 0;
    const auto level = getMarryVOByExp(SelfHome->Charm);
    // With 12 plots and a level that grants 9, 3 were bought; below the first level all 12 would
    // count.
    return qint32(SelfHome->Lands.size()) - (level ? level->LandNum : 0);
}

qint32 THomelandModel::RoseTime(qsizetype step) {
    const auto times = ConfigValueOrNone(Homeland_RoseTime).AsList();
    return step < times.size() ? times[step].ToInt() : 0;
}

bool THomelandModel::IsRipe(const TLand& land) {
    return SMarriedModel->CurrentServerTime() - land.Time >= RoseTime(ROSE_Ripe);
}

qint32 THomelandModel::getPickRose() const {
    return SelfHome ? qint32(std::ranges::count_if(SelfHome->Lands, IsRipe)) : 0;
}

Ptr<TMarryClass> THomelandModel::getMarryVOByExp(qint32 charm) {
    Ptr<TMarryClass> reached;
    // The last row that the charm reaches wins: with rows at 0, 100 and 300, a charm of 150 gives
    // the second.
    for (TMarryClass* row : AllRows<TMarryClass>())
        if (row->AllCharm <= charm) reached = row;
    return reached;
}

Ptr<TMarryClass> THomelandModel::getMarryVOByLevel(qint32 stars) {
    const auto rows = AllRows<TMarryClass>();
    const auto row = std::ranges::find(rows, stars, &TMarryClass::Stars);
    return row == rows.end() ? LastOf(rows) : Ptr(*row);
}

Ptr<TMarryClass> THomelandModel::getNextMarry(const TMarryClass& row) {
    const auto rows = AllRows<TMarryClass>();
    const auto found = std::ranges::find(rows, row.Identifier(), &TMarryClass::Identifier);
    // The last level is its own successor, so a caller gets a row there, too.
    return found == rows.end() || found + 1 == rows.end() ? LastOf(rows) : Ptr(found[1]);
}

Ptr<TRingValue> THomelandModel::getRingVOByLevel(qint32 ring, qint32 level) {
    for (TRingValue* row : AllRows<TRingValue>())
        if (row->RingId == ring && row->BuildLevel == level) return row;
    return nullptr;
}

Ptr<TRingValue> THomelandModel::getRingVOByExp(qint32 ring, qint32 experience) {
    for (TRingValue* row : LevelsOf(ring)) {
        // The experience is a total, while Exp is what one level takes. With levels of 10, 20 and
        // 30, a total of 25 leaves 15 after the first and so is in the second; 60 is beyond them
        // all.
        if (experience < row->Exp) return row;
        experience -= row->Exp;
    }
    return nullptr;
}

Ptr<TRingValue> THomelandModel::RingLevel(qint32 ring, qint32 experience) {
    const auto row = getRingVOByExp(ring, experience);
    return row ? row : LastOf(LevelsOf(ring));
}

qint32 THomelandModel::getRingTotalExp(const TRingValue& row) {
    qint32 total = 0;
    for (const TRingValue* each : LevelsOf(row.RingId))
        if (each->Identifier() < row.Identifier()) total += each->Exp;
    return total;
}
