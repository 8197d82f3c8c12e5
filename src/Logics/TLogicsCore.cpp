/*
 * Fills the registered models and pools, updates them once a frame and carries signals from
 * senders to readers. Each frame the pools go first, with the signal pool between the two groups,
 * and the models' own updates follow. Signals wait in one queue per destination.
 */
#include "Logics/TLogicsCore.h"

#include "Logics/Quests/TQuest.h"
#include "Logics/Signals/TPoolSignal.h"

namespace {
constexpr qsizetype CAPACITY_Signals = 1000; // of one destination
}

TLogicsCore::TLogicsCore() : FPoolSignal(Create<TPoolSignal>()) {
    for (const TLogicsContent& content : SFeatures->All<TLogicsContent>()) content.Fill(*this);
}

// Defined here because the header only declares TQuest, TSignal and TPoolSignal.
TLogicsCore::~TLogicsCore() = default;

void TLogicsCore::Update() {
    // A place may have no content, hence the check. The cast is unchecked, so the lists below may
    // name only places whose class derives from TPool.
    const auto update = [](Object* pool) {
        if (pool) static_cast<TPool*>(pool)->Update();
    };
    for (const Place* place : std::initializer_list<const Place*>{
             &PoolCharacter, &PoolInventory, &PoolQuest, &PoolSkill, &PoolBuff, &PoolArena, &PoolTavern, &PoolMail,
             &PoolCampaign, &PoolItem, &PoolCityDefend, &PoolHyperString, &PoolTraitorAttack, &PoolFriendRamen,
             &PoolCrossServerReport, &PoolPalaceReport})
        update(place->Content());
    FPoolSignal->Update();
    for (const Place* place : std::initializer_list<const Place*>{
             &PoolUIRoleCanMove, &PoolUISingleEquipment, &PoolUIRewardItem, &PoolUILotteryNews, &PoolUINews,
             &PoolToastRecord, &PoolUIOrgMember, &PoolUIDiceLog, &PoolUIFish})
        update(place->Content());
    // Objects that a model acquires here aren't looked at by the pools until the next frame.
    for (const TLogicsContent& content : SFeatures->All<TLogicsContent>())
        if (content.TimingUpdate) content.TimingUpdate(*this);
}

void TLogicsCore::SignalPost(quint32 destination, quint32 identifier, qint32 value, std::any userData) {
    auto& signals = FSignals[destination];
    signals.append(FPoolSignal->Acquire(destination, identifier, value, std::move(userData)));
    // Checked after the append: the 1001st signal pushes out the oldest, and posting itself isn't
    // refused.
    if (signals.size() > CAPACITY_Signals) signals.removeFirst();
}

Ptr<TSignal> TLogicsCore::SignalRetrieve(quint32 destination) {
    // Looks up with find, because the index operator would create an empty queue for each
    // destination merely asked about.
    const auto signals = FSignals.find(destination);
    if (signals == FSignals.end() || signals->second.isEmpty()) return nullptr;
    // The queue's hold ends with this statement, so the pool may take the signal back at its next
    // Update.
    return signals->second.takeFirst().Get();
}

qint32 TLogicsCore::SignalCount() const {
    qsizetype count = 0;
    for (const auto& [destination, signals] : FSignals) count += signals.size();
    return qint32(count);
}

Ptr<TQuest> TLogicsCore::AutoSearchQuest() const { return FAutoSearchQuest.Get(); }
void TLogicsCore::SetAutoSearchQuest(TQuest* quest) { FAutoSearchQuest = quest; }
