/*
 * Holds what differs between battle types: who may skip, which tips a loser gets, the music, the
 * background and whether the scene is kept. Of finds the row for a type in a constant table, and
 * the other methods answer from that row. A type without a row gets NoRule, so callers always have
 * a rule to ask.
 */
#include "Processors/Game/Battle/TBattleRule.h"

#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MUSIC.h"

#include <algorithm>

using namespace CONST_BATTLE;

namespace {
constexpr quint32 PVE = CONST_CONFIGVALUE::SYSTEM_DEFFEAT_PVE, PVP = CONST_CONFIGVALUE::SYSTEM_DEFFEAT_PVP;
// These point to members and not to values, so one constant table works for every player: MaySkip
// applies them to the VIP data it is given.
constexpr auto SkipBlock = &TVipPrivileges::SkipBlock, SkipChargeFight = &TVipPrivileges::SkipChargeFight;
constexpr auto ArenaSkip = &TVipPrivileges::ArenaSkip, SevenKingSkip = &TVipPrivileges::SevenKingSkip;
constexpr auto Level_Block = &TVipOpenLevels::VipOpenLevel_SkipBlock;
constexpr auto Level_ChargeFight = &TVipOpenLevels::VipOpenLevel_SkipChargeFight;
constexpr auto Level_Arena = &TVipOpenLevels::VipOpenLevel_ArenaSkip;
constexpr auto Level_SevenKing = &TVipOpenLevels::VipOpenLevel_SevenKingSkip;

// Each row gives the type, the privilege to skip, the level that opens it and the config entry
// with tips for the loser. A null level means that none is named for the type. The search takes
// the first match, so a second row for the same type would have no effect.
constexpr TBattleRule Rules[] = {
    {BattleType_Nodal, SkipBlock, Level_Block, PVE},
    {BattleType_Camp, SkipBlock, Level_Block, PVE},
    {BattleType_KillHero, SkipChargeFight, Level_ChargeFight, PVE},
    {BattleType_Arena, ArenaSkip, Level_Arena, PVP},
    {BattleType_TreasureMap, ArenaSkip, Level_Arena, PVP},
    {BattleType_FightPet, ArenaSkip, Level_Arena, PVE},
    {BattleType_CityDefend, ArenaSkip, Level_Arena, PVP},
    {BattleType_TraitorAttack, ArenaSkip, Level_Arena, PVE},
    {BattleType_Slave, ArenaSkip, Level_Arena, PVP},
    {BattleType_SevenKing, SevenKingSkip, Level_SevenKing, PVE},
    {BattleType_CrossServerWar, SevenKingSkip, Level_SevenKing, PVP},
    {BattleType_Magic, SevenKingSkip, Level_SevenKing, PVE},
    {BattleType_Tower, SkipBlock, Level_Block, PVE},
    {BattleType_Palace, SkipBlock, Level_Block, PVP},
    {BattleType_OrganizationBoss, ArenaSkip, Level_Arena, PVE},
    {BattleType_Friend, ArenaSkip, Level_Arena, PVP},
    {BattleType_BloodSoul, ArenaSkip, Level_Arena, PVE},
    {BattleType_SixFairy, ArenaSkip, Level_Arena, PVE},
    {BattleType_RebirthRealm, ArenaSkip, Level_Arena, PVE},
    {BattleType_TransmigrationTrial, ArenaSkip, Level_Arena, PVE},
    {BattleType_Taboo, ArenaSkip, Level_Arena, PVE},
    {BattleType_TransmigrationAccessory, ArenaSkip, Level_Arena, PVE},
    {BattleType_UnderTown, ArenaSkip, Level_Arena, PVE},
    {BattleType_MiGong, ArenaSkip, nullptr, PVE},
    {BattleType_Alien, ArenaSkip, nullptr, PVE},
    {BattleType_Qiecuo, ArenaSkip, nullptr, PVP},
    {BattleType_GlobalBattle, ArenaSkip, nullptr, PVP},
    {BattleType_WorldMatch, ArenaSkip, nullptr, PVP},
    {BattleType_MasterRoad, ArenaSkip, nullptr, PVE},
    {BattleType_Challenge, ArenaSkip, nullptr, PVP},
    {BattleType_Wing, ArenaSkip, nullptr, PVE},
    {BattleType_SummonBattle, ArenaSkip, nullptr, PVP},
    {BattleType_ChallengeCamp, ArenaSkip, nullptr, PVE},
    {BattleType_GlobalBoss, ArenaSkip, nullptr, PVE},
    {BattleType_CrossSlave, ArenaSkip, nullptr, PVP},
    {BattleType_Replay, nullptr, nullptr, PVP},
};
constexpr TBattleRule NoRule;
} // namespace

const TBattleRule& TBattleRule::Of(qint32 battleType) {
    // The result refers to static data and stays valid. For an unknown type its BattleType is the
    // default of NoRule, not the number that was asked for.
    const auto* rule = std::ranges::find(Rules, battleType, &TBattleRule::BattleType);
    return rule == std::end(Rules) ? NoRule : *rule;
}

bool TBattleRule::MaySkip(const TVip& vip) const {
    // Without a privilege to look up, only a replay may be skipped. NoRule therefore refuses.
    return SkipPrivilege ? vip.*SkipPrivilege : BattleType == BattleType_Replay;
}

bool TBattleRule::IsShared() const {
    return BattleType == BattleType_FightPet || BattleType == BattleType_OrganizationBoss ||
           BattleType == BattleType_Challenge;
}

bool TBattleRule::InArena() const {
    // This rests on the numeric order of the constants: any type above BattleType_KillHero is
    // fought in the arena, except the two named. A new type with a higher number joins them unless
    // it is excluded here.
    return BattleType > BattleType_KillHero && BattleType != BattleType_FightPet &&
           BattleType != BattleType_TraitorAttack;
}

quint32 TBattleRule::Music() const {
    // Types without a case of their own share the arena's music, so a new row in the table needs
    // no change here.
    switch (BattleType) {
    case BattleType_Nodal:
        return CONST_MUSIC::PLAY_SCENE_Nodal;
    case BattleType_Camp:
        return CONST_MUSIC::PLAY_SCENE_Campaign;
    case BattleType_KillHero:
        return CONST_MUSIC::PLAY_SCENE_KillHeros;
    case BattleType_Replay:
    case 0:
        return CONST_MUSIC::PLAY_SOUND_EFFECT;
    default:
        return CONST_MUSIC::PLAY_SCENE_Arena;
    }
}

bool TBattleRule::KeepsScene(bool won) const {
    // When this is false, TurnBack unloads the battle after OnTurnBack. The outcome matters for
    // BattleType_KillHero alone: a defeat keeps the scene and a win gives it up.
    return BattleType == 0 || BattleType == BattleType_Nodal || BattleType == BattleType_Camp ||
           BattleType == BattleType_Replay || (BattleType == BattleType_KillHero && !won);
}
