/*
 * Keeps the guild's treasure tree: its fruits, the watering of other members' fruits, the tree's
 * experience and the list of recent operations. All of it lives in one shared BasicTreasureTree,
 * which ShowRet fills whole and the other handlers patch piece by piece. Names and levels of
 * fruits are looked up in the tables after the packet is read, and the lists are sorted again
 * after each change that affects their order. Where an answer is too small to patch the tree,
 * ShowReq loads it anew.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationMain.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

namespace {
// INTERVAL_Water is added to the server's tick, so it must be in the same unit as that tick.
constexpr quint32 INTERVAL_Water = 21600, TUTORIAL_Fruit = 2403;

// Returns a reference, so writing through it changes the tree that the windows draw.
TBasicTreasureTree& Treasure() { return SLogicsCore->Organization()->BasicTreasureTree; }
// Takes one off but stops at zero: 3 becomes 2 and 0 stays 0. A plain decrement of an unsigned 0
// would wrap to a huge number.
void Use(quint32& count) { count -= count > 0; }

// What the tree has of a fruit's row. One that the tables don't know keeps what it had.
void Describe(TUserFruitInfo& fruit) {
    if (const auto row = FindRow<TKamiTree>(fruit.FruitID)) {
        fruit.FruitName = row->Name;
        fruit.FruitLevel = row->Level;
    }
}

// Puts the fruit that grows next into its slot. An index outside the list is ignored. Describe
// comes last because it looks up the new FruitID.
void Replace(const TOrgFruit& grown) {
    if (grown.Index >= quint32(Treasure().UserFruitInfos.size())) return;
    TUserFruitInfo& fruit = Treasure().UserFruitInfos[grown.Index];
    fruit.FruitID = grown.FruitID;
    fruit.FruitMatureTime = grown.MatureTime;
    fruit.FruitEvolveTime = 0;
    Describe(fruit);
}

// Moves the member's next watering time on and uses up one watering. The count drops even if the
// member isn't in the list. The caller must sort afterwards, as the new time changes the member's
// place.
void Water(const TFriendKey& member) {
    for (TUserWaterInfo& water : Treasure().UserWaterInfos)
        if (water.Identifier0 == member.Identifier0 && water.Identifier1 == member.Identifier1)
            water.NextWaterTime = STimingCore->GetServerTick() + INTERVAL_Water;
    Use(Treasure().UserWaterCount);
}

// Those who can be watered first stand first.
void SortWater() { std::ranges::stable_sort(Treasure().UserWaterInfos, {}, &TUserWaterInfo::NextWaterTime); }
// The highest ShowIndex comes first, and entries with the same index keep their order.
void SortShows() {
    std::ranges::stable_sort(Treasure().OperatingShowInfos, std::greater(), &TOperatingShowInfo::ShowIndex);
}

// Builds the reward's text from its type and value. A fruit the tables don't know leaves FruitName
// as it was.
void Describe(TOperatingShowInfo& show) {
    show.RewardName = STRING_COMMON::GetItemNameByType(qint32(show.RewardType), qint32(show.RewardValue));
    if (const auto row = FindRow<TKamiTree>(show.FruitID)) show.FruitName = row->Name;
}

// The answer arrives in ShowRet, which reads the whole tree again.
void ShowReq() { SNetworkCore->PacketSend(PACKETID_CS_Organization_ShowReq, quint32(0)); }
} // namespace

void TProcessorOrganization::PerformPacket_SC_Organization_ShowRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    ReadFields(packet.Data(), Treasure());
    // The lookups need the identifiers that ReadFields has just stored, so they can't run earlier.
    for (TUserFruitInfo& fruit : Treasure().UserFruitInfos) Describe(fruit);
    for (TOperatingShowInfo& show : Treasure().OperatingShowInfos) Describe(show);
    SortWater();
    SortShows();
    UpdateUI();
    UpdateTreeStatus();
}

// ===== Fruits =====

// The guild's own fruit is watered until it is ripe, then picked.
void TProcessorOrganization::PickFruitOnClick(qint32 index) {
    // The tutorial moves on only while the server has marked the player as new, see IsNewRet.
    if (Treasure().IsNew == 1) TutorialNextStep(TUTORIAL_Fruit);
    // Every index but the guild fruit's is a fruit of the player's own, and for those a click only
    // ever means picking.
    if (index != TBasicTreasureTree::INDEX_OrgFruit)
        return SNetworkCore->PacketSend(PACKETID_CS_Organization_PickUserFruitReq, quint32(index));
    // The signed cast makes the difference negative once the time has passed: ripe at 100 with the
    // tick at 130 gives -30. At exactly 100 it gives 0, which still counts as unripe and waters
    // the fruit.
    const bool ripe = qint32(Treasure().OrgFruitMatureTimes - STimingCore->GetServerTick()) < 0;
    SNetworkCore->PacketSendOnce(ripe ? PACKETID_CS_Organization_PickGuildFruitReq
                                      : PACKETID_CS_Organization_WateringGuildFruitReq);
}

void TProcessorOrganization::PerformPacket_SC_Organization_PickUserFruitRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The reads follow the order on the wire: first the fruit that takes the slot, then the
    // player's new exploit.
    Replace(packet.Read<TOrgFruit>());
    Guild().OrgExploit = packet.Read<UInt64>();
    Use(Treasure().UserFruitPickCount);
    EffectGenerateText(STRING_PickSuccess);
    UpdateUI();
    UpdateTreeStatus();
}

void TProcessorOrganization::PerformPacket_SC_Organization_RipeningUserFruitRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Index first, then evolves, as the declarators are evaluated from left to right.
    const auto index = packet.Read<quint32>(), evolves = packet.Read<quint32>();
    if (index < quint32(Treasure().UserFruitInfos.size())) {
        // A mature time of 0 marks the fruit as ripe now. The fruit itself stays in its slot,
        // unlike in Replace.
        Treasure().UserFruitInfos[index].FruitMatureTime = 0;
        Treasure().UserFruitInfos[index].FruitEvolveTime = evolves;
    }
    UpdateUI();
    UpdateTreeStatus();
}

void TProcessorOrganization::PerformPacket_SC_Organization_EvolvingUserFruitRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The evolved fruit takes the slot of the old one. No pick is used up.
    Replace(packet.Read<TOrgFruit>());
    UpdateUI();
}

// The tree is loaded anew in any case: others have picked, too.
void TProcessorOrganization::PerformPacket_SC_Organization_PickGuildFruitRet(TPacket& packet) {
    ShowReq();
    if (!Succeeded(packet)) return;
    Treasure().OrgFruitPickCount = packet.Read<quint32>();
    const auto picker = packet.Read<TFriendKey>();
    // The packet can name another member as the picker. The exploit is read and stored only if
    // both identifiers are this character's, so that his total isn't touched by someone else's
    // pick.
    if (SLogicsCore->Character()->Identifier0() == picker.Identifier0 &&
        SLogicsCore->Character()->Identifier1() == picker.Identifier1)
        Guild().OrgExploit = packet.Read<UInt64>();
    Treasure().IsPickOrgFruit = 1;
    UpdateUI();
    UpdateTreeStatus();
}

void TProcessorOrganization::PerformPacket_SC_Organization_WateringGuildFruitRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Guild().OrgExploit = packet.Read<UInt64>();
    UpdateUI();
    EffectGenerateText(STRING_WaterSuccess);
    // Only the exploit is read from this answer, so the fruit's new ripening time has to come with
    // a reload.
    ShowReq();
}

void TProcessorOrganization::PerformPacket_SC_Organization_NotifyGuildFruit_Ret(TPacket& packet) {
    // The guild's fruit sits in the same list as the player's, so the list must reach beyond that
    // index before the slot is used.
    if (Treasure().UserFruitInfos.size() > TBasicTreasureTree::INDEX_OrgFruit) {
        TUserFruitInfo& fruit = Treasure().UserFruitInfos[TBasicTreasureTree::INDEX_OrgFruit];
        // The time is kept twice and one read fills both: the slot's own value, and
        // OrgFruitMatureTimes, which PickFruitOnClick tests.
        Treasure().OrgFruitMatureTimes = fruit.FruitMatureTime = packet.Read<quint32>();
        fruit.FruitEvolveTime = packet.Read<quint32>();
        Treasure().OrgFruitPickCount = packet.Read<quint32>();
    }
    UpdateUI();
    UpdateTreeStatus();
}

// Shared by the ripe and evolved notices, which differ only in their text. A fruit unknown to the
// tables gives no text. The tree is reloaded only while the main window is visible.
void TProcessorOrganization::NotifyFruit(TPacket& packet, Text format) {
    if (const auto row = FindRow<TKamiTree>(packet.Read<quint32>())) EffectGenerateText(format.Arg(row->Name));
    if (FOrgInitWindows && FProcessorWindowOrganizationMain->Visible()) ShowReq();
}

void TProcessorOrganization::PerformPacket_SC_Organization_NotifyUserRipeRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    NotifyFruit(packet, FORMAT_UserFruitMature);
    UpdateTreeStatus();
}

void TProcessorOrganization::PerformPacket_SC_Organization_NotifyUserEvolvRet(TPacket& packet) {
    if (Succeeded(packet)) NotifyFruit(packet, FORMAT_UserFruitEvolve);
}

// ===== Watering other members' fruits =====

void TProcessorOrganization::PerformPacket_SC_Organization_WateringUserFruitRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Water(packet.Read<TFriendKey>());
    Guild().OrgExploit = packet.Read<UInt64>();
    // The watered member now has a later time and must move behind those who can be watered
    // sooner.
    SortWater();
    EffectGenerateText(STRING_WaterSuccess);
    UpdateUI();
}

void TProcessorOrganization::PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Each key uses up one watering, so three members lower the count by three, though never below
    // zero.
    for (const TFriendKey& member : packet.Read<TFriendKeys>().Keys) Water(member);
    Guild().OrgExploit = packet.Read<UInt64>();
    SortWater();
    EffectGenerateText(STRING_ORGANIZATIONALWAR::STRING_OneKeyWARTER);
    UpdateUI();
}

// ===== Chakra =====

void TProcessorOrganization::PerformPacket_SC_Organization_AddExpRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto push = packet.Read<TOrgPush>();
    Treasure().PushChakaraCDTime = push.Cooldown;
    Guild().OrgExploit = push.Exploit;
    Use(Treasure().PushChakaraCount);
    // Level and next threshold are worked out here from the total experience, not read from the
    // packet.
    SetTreeExperience(push.Experience);
    UpdateUI();
}

// The last but one threshold already leads to the highest level.
void TProcessorOrganization::SetTreeExperience(quint32 experience) {
    Treasure().TreeCurrentExp = experience;
    const QList<Value> thresholds = ConfigValueOrNone(CONST_CONFIGVALUE::KAMITREE_EXP).AsList();
    const qsizetype last = thresholds.size() - 2;
    // With fewer than two thresholds no level can be worked out. The experience is kept, and level
    // and goal stay as they were.
    if (last < 0) return;
    qsizetype index = 0;
    while (index <= last && thresholds[index].ToUInt() <= experience) ++index;
    const quint32 level = quint32(index) + 1;
    if (index > last) {
        Treasure().TreeLevel = quint32(thresholds.size());
        // At the highest level there is no next threshold, and 0 stands for that.
        Treasure().TreeLevelupExp = 0;
        return;
    }
    // Must be compared before TreeLevel is overwritten. An unchanged level gives no text.
    if (level > Treasure().TreeLevel) EffectGenerateText(FORMAT_TreeLevelup.Arg(level));
    Treasure().TreeLevel = level;
    Treasure().TreeLevelupExp = thresholds[index].ToUInt();
}

void TProcessorOrganization::PerformPacket_SC_Organization_BuyAddExpCntRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // A purchase turns one of the remaining purchases into one more push.
    ++Treasure().PushChakaraCount;
    Use(Treasure().AddPushChakaraRestCount);
    UpdateUI();
}

void TProcessorOrganization::PerformPacket_SC_Organization_ReduceAddExpCDRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Treasure().PushChakaraCDTime = 0;
    UpdateUI();
}

void TProcessorOrganization::PerformPacket_SC_Organization_IsNewRet(TPacket& packet) {
    Treasure().IsNew = packet.Read<quint32>();
}

void TProcessorOrganization::PerformPacket_SC_Organization_NotifyTreeInfoRet(TPacket& packet) {
    auto show = packet.Read<TOperatingShowInfo>();
    Describe(show);
    // Added at the end and then sorted into place, so it may arrive in any order.
    Treasure().OperatingShowInfos += show;
    SortShows();
    UpdateUI();
}
