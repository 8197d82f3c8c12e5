/*
 * Keeps the player's character in step with the server: money, experience, levels, skills,
 * equipment and fighting power. Packet handlers change the character at once, and what others show
 * of it is announced through SLobbyNews. For the base values the announcement is queued by group
 * in FProcessorCharBaseInfosUpdate and made by an affair. Experience is added up here; when it is
 * enough for a level, the server is asked, and its answer sets level and experience and starts all
 * that goes with a rise.
 */
#include "Processors/Game/Lobby/Account/Account/TProcessorAccount.h"

#include "Externals/TExternalCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/Skills/TPoolSkill.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityLevelManager.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"
#include "Resources/Constants/CONST_CHARACTER.h"

using namespace CONST_CHARACTER;
using namespace CONST_COMMON;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 LEVEL_Last = 3050; // from here on all levels take the same experience

TCharacter& Character() { return *SLogicsCore->Character(); }

// Level 3049 still looks into the table, 3050 takes the common value. The table must have a row
// for each level below LEVEL_Last that a hero can have.
UInt64 NeedOf(const THero& hero) {
    if (hero.Level >= LEVEL_Last) return Character().ConfigAllExp();
    return FindRow<THeroExp>(hero.Level)->NeedExp;
}

void AskForBeasts() { // more of their places may be open now
    SNetworkCore->PacketSend(PACKETID_CS_TongLingZhenXingOpen_Rep, quint32(0));
    SNetworkCore->PacketSend(PACKETID_CS_TongLingOpenLocation_Rep, quint32(0));
}
} // namespace

void TProcessorAccount::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SLobbyNews->Day.Hear(this, [this] { AskForState(true); });
}

void TProcessorAccount::AffairRegisterRoutines() {
    using T = TProcessorAccount;
    TProcessorLobbyPlate::AffairRegisterRoutines();
    FAffairRoutines.Register<&T::AffairPerform_TimingWaitLoaded>(AFFAIRID_TimingWaitLoaded, this);
    FAffairRoutines.Register<&T::AffairPerform_TimingWaitRequestData>(AFFAIRID_TimingWaitRequestData, this);
    FAffairRoutines.Register<&T::AffairPerform_TimingWaitRequestFistMovie>(AFFAIRID_TimingWaitRequestFistMovie, this);
    FAffairRoutines.Register<&T::AffairPerform_TimingCharBaseInfosUpdate>(AFFAIRID_TimingCharBaseInfosUpdate, this);
}

void TProcessorAccount::PacketRegisterRoutines() {
    using T = TProcessorAccount;
    TProcessorLobbyPlate::PacketRegisterRoutines();
    auto& routines = FPacketRoutines;
    routines.Register<&T::PacketPerform_SC_CharInfoNtf>(PACKETID_SC_Account_CharInfoNtf, this);
    routines.Register<&T::PacketPerform_SC_CharUpgradeNtf>(PACKETID_SC_Account_CharUpgradeNtf, this);
    routines.Register<&T::PacketPerform_SC_CharBaseAttributeRet>(PACKETID_SC_Account_CharBaseAttributeRet, this);
    routines.Register<&T::PacketPerform_SC_CharBaseInfoUpdate>(PACKETID_SC_Account_CharBaseInfoUpdate, this);
    routines.Register<&T::PacketPerform_SC_MainHeroSkillInfoNtf>(PACKETID_SC_Account_MainHeroSkillInfoNtf, this);
    routines.Register<&T::PacketPerform_SC_CharForbiddenNtf>(PACKETID_SC_Account_CharForbiddenNtf, this);
    routines.Register<&T::PacketPerform_SC_UserFightVauleRet>(PACKETID_SC_Account_UserFightVauleRet, this);
    routines.Register<&T::PacketPerform_SC_HeroEquipInfoNtf>(PACKETID_SC_Account_HeroEquipInfoNtf, this);
}

// What changes holds at once. Who shows it is told later, one group for each packet.
void TProcessorAccount::PacketPerform_SC_CharBaseInfoUpdate(TPacket& packet) {
    for (const TBaseInfoPacket& info : ReadRecord<TBaseInfosPacket>(packet.Data()).Entries) {
        CharBaseInfoApply(info);
        const TNews news = NewsOf(info.Index);
        // A group that is already waiting isn't queued again: from an empty queue, a packet with
        // silver, gold and VIP level leaves two entries, Money and Vip.
        if (news && !FProcessorCharBaseInfosUpdate.contains(news)) FProcessorCharBaseInfosUpdate.append(news);
    }
    // Values that come before FInitialize is set are applied all the same; only their announcement
    // stays in the queue.
    if (FInitialize) FAffairGenerator->Generate(AFFAIRID_TimingCharBaseInfosUpdate);
}

void TProcessorAccount::CharBaseInfoApply(const TBaseInfoPacket& info) {
    TCharacter& character = Character();
    // What the words mean depends on the index. Most cases take the first as the new value, and an
    // index without a case changes nothing.
    const auto [value, second, third] = info.Words;
    switch (info.Index) {
    case BASEINFOINDEX_SilverCoin:
        // Silver is a 64-bit value and takes two words.
        character.CreditSilverCoin = UInt64(second, value);
        break;
    case BASEINFOINDEX_GiftCertificate:
        character.SetCreditByIndex(CREDITINDEX_GiftCertificate, value);
        break;
    case BASEINFOINDEX_MilitaryOrders:
        character.SetCreditByIndex(CREDITINDEX_MilitaryOrders, value);
        break;
    case BASEINFOINDEX_Gold:
        character.SetCreditByIndex(CREDITINDEX_Gold, value);
        break;
    case BASEINFOINDEX_Soul:
        character.GeneralsSoul = value;
        break;
    case BASEINFOINDEX_Prestige:
        character.Prestige = value;
        break;
    case BASEINFOINDEX_StrengthenCD:
        // Without such a cooldown in the list the time is dropped.
        if (const auto cooldown = character.TimeCoolDowns.GetDigestByIdentifier(TIME_COOLDOWN_Strengthen))
            cooldown->SetTimingTime(value);
        break;
    case BASEINFOINDEX_BlueSoul:
        character.SetHeroSoulByIndex(HEROSOULINDEX_BlueSoul, value);
        break;
    case BASEINFOINDEX_PurpleSoul:
        character.SetHeroSoulByIndex(HEROSOULINDEX_PurpleSoul, value);
        break;
    case BASEINFOINDEX_GoldSoul:
        character.SetHeroSoulByIndex(HEROSOULINDEX_GoldSoul, value);
        break;
    case BASEINFOINDEX_OrangeSoul:
        character.SetHeroSoulByIndex(HEROSOULINDEX_OrangeSoul, value);
        break;
    case BASEINFOINDEX_Experience:
        // A gain to be added, not a new total as with the money above.
        ExperienceForMounted(value);
        break;
    case BASEINFOINDEX_ExperienceTarget:
        // Here the second word is the gain and the third the hero who gets it; the first isn't
        // used.
        ExperienceForHero(second, third);
        break;
    case BASEINFOINDEX_Integral:
        character.SetCreditByIndex(CREDITINDEX_Integral, value);
        break;
    case BASEINFOINDEX_VipLevel:
        character.VipData.VipLevel = value;
        AskForBeasts();
        SNetworkCore->PacketSend(PACKETID_CS_KestorRoad_ObligatoryCoursesReq);
        break;
    case BASEINFOINDEX_VipExp:
        character.VipData.VipExp = value;
        break;
    case BASEINFOINDEX_FamilyID:
        character.Country = value;
        break;
    case BASEINFOINDEX_MilitaryOrdersBuff:
        character.SetCreditByIndex(CREDITINDEX_MilitaryOrdersBuff, value);
        break;
    case BASEINFOINDEX_HeroAddTimes:
        character.BuyHeroSlot = value;
        break;
    }
}

TProcessorAccount::TNews TProcessorAccount::NewsOf(quint32 index) {
    // The answer is a pointer to a member of TLobbyNews, which lets the groups be compared and
    // queued now and told later. Null means that the change isn't announced from here.
    switch (index) {
    case BASEINFOINDEX_VipLevel:
    case BASEINFOINDEX_VipExp:
        return &TLobbyNews::Vip;
    case BASEINFOINDEX_FamilyID:
        return &TLobbyNews::Family;
    case BASEINFOINDEX_StrengthenCD:
    case BASEINFOINDEX_Integral:
    case BASEINFOINDEX_CharacterLevel:
    case BASEINFOINDEX_CharacterState:
    case BASEINFOINDEX_HeroAddTimes:
        return nullptr;
    default:
        // Whatever has no case above counts as money up to BASEINFOINDEX_HeroAddTimes, so a value
        // in that range that isn't money needs a case of its own. Higher indices are not
        // announced.
        return index <= BASEINFOINDEX_HeroAddTimes ? &TLobbyNews::Money : nullptr;
    }
}

void TProcessorAccount::AffairPerform_TimingCharBaseInfosUpdate(TAffair& affair) {
    // With nothing to tell the affair is left pending; otherwise it tells the oldest group and is
    // removed.
    const bool waits = FProcessorCharBaseInfosUpdate.isEmpty();
    affair.SetPostProcess(waits ? TAffair::POSTPROCESS_Pend : TAffair::POSTPROCESS_Remove);
    if (waits) return;
    // Taken out before it is told, so whatever the listeners set off finds the queue already
    // without it.
    const TNews news = FProcessorCharBaseInfosUpdate.takeFirst();
    ((*SLobbyNews).*news).Tell();
    if (news != &TLobbyNews::Money) TellMoney(); // what shows one shows them all
}

// Experience is counted here, levels are given by the server.

bool TProcessorAccount::VerificationHeroLevel(THero& hero, quint32 gain) {
    // The gain is added whether or not it is enough for a level. A caller that doesn't want to
    // keep it must save the old value first.
    hero.Experience.Add(gain);
    return hero.Experience.EqualMax(NeedOf(hero));
}

void TProcessorAccount::ExperienceForMounted(quint32 gain) {
    TUpgradeRequest request;
    for (THero* hero : Character().Heros) {
        // Each mounted hero gets the whole gain; it isn't shared out among them.
        if (!hero->Mounted) continue;
        const UInt64 before = hero->Experience;
        // A hero short of the next level keeps the gain and is done. With a need of 100, one at 80
        // who gains 15 stays at 95, while one at 90 goes back to 90 and into the request.
        if (!VerificationHeroLevel(*hero, gain)) continue;
        request.Heros.append(hero->Identifier());
        hero->Experience = before; // the answer brings the new one
    }
    // One request names all heroes who are due, and none is sent if there are none.
    if (!request.Heros.isEmpty()) SNetworkCore->PacketSend(PACKETID_CS_Account_CharUpgradeReq, request);
}

void TProcessorAccount::ExperienceForHero(quint32 gain, quint32 identifier) {
    const auto hero = Character().Heros.GetHeroByIdentifier(identifier);
    // Unlike ExperienceForMounted this leaves the gain in place while the request is under way;
    // the answer overwrites it with the server's value.
    if (hero && VerificationHeroLevel(*hero, gain))
        SNetworkCore->PacketSend(PACKETID_CS_Account_CharUpgradeReq, TUpgradeRequest{{identifier}});
}

void TProcessorAccount::PacketPerform_SC_CharUpgradeNtf(TPacket& packet) {
    for (const TUpgradePacket& upgrade : ReadRecord<TUpgradesPacket>(packet.Data()).Entries) {
        const auto hero = Character().Heros.GetHeroByIdentifier(upgrade.Hero);
        if (!hero) continue;
        // Stores the new level and compares it with the old one in a single step. The answer may
        // leave the level as it was, and its experience counts even then.
        const bool rose = std::exchange(hero->Level, upgrade.Level) != upgrade.Level;
        hero->Experience = upgrade.Experience;
        TellMoney();
        if (!rose) continue; // he must be reborn first
        SLobbyNews->Hero.Tell(upgrade.Hero);
        const auto row = FindRow<TBaseHero>(upgrade.Hero);
        // Every hero's rise is announced, but only the main hero's sets off what depends on the
        // player's own level.
        if (row && row->IsMain) MainHeroOnUpgrade(upgrade.Level);
    }
}

void TProcessorAccount::MainHeroOnUpgrade(quint32 level) {
    // The effect needs the place of the player's figure, which the main scene provides, hence only
    // in the main city.
    if (Character().RoleSencePosition == SCENEPOSITION_MAINCITY && level < LEVEL_Last) CelebrateLevel();
    SLobbyNews->Level.Tell();
    SlowMovingAnyResource::LevelUp();
    TProcessorActivityLevelManager::levelChange();
    constexpr FixedList agents{73u, 75u, 76u, 87u, 105u, 108u, 109u, 113u};
    constexpr std::pair<quint32, quint32> steps[] = {{20, 2}, {40, 3}, {70, 4}, {10, 5}}; // that they want to know of
    // Only the exact level counts: reaching 40 reports step 3, 41 reports nothing. The order of
    // the pairs doesn't matter, as each is compared by itself.
    for (const auto& [at, step] : steps)
        if (at == level && agents.Contains(SParametersCore->AgentID())) SExternalCore->WendrixLog(step);
    SExternalCore->GameRolePostLog(level);
    AskForBeasts();
}

// Where he stands.
void TProcessorAccount::CelebrateLevel() {
    const auto city = Feature<TProcessorMainScene>();
    const auto effects = Feature<TProcessorLobbyEffect>();
    // If either feature is absent, the rise passes without an effect.
    if (city && effects) effects->ImportUserLevelUp(city->MainPlayerCoordinate());
}

void TProcessorAccount::PacketPerform_SC_CharBaseAttributeRet(TPacket& packet) {
    const auto hero = Character().Heros.GetHeroByIdentifier(packet.Data().Read<quint32>());
    // The packet is read for one hero only, so the rest may stay unread if he is unknown;
    // PacketPerform_SC_HeroEquipInfoNtf can't do that.
    if (!hero) return;
    TUnstreamizerCharacter().UnstreamizeBaseAttributes(packet.Data(), *hero);
    SLobbyNews->HeroValues.Tell();
}

void TProcessorAccount::PacketPerform_SC_MainHeroSkillInfoNtf(TPacket& packet) {
    QList<quint32> identifiers;
    Counted<quint16>::Read(packet.Data(), identifiers);
    TSkills& skills = Character().MainHero()->Skills;
    for (const quint32 identifier : identifiers) {
        // Skills that are already there keep their state; the packet only adds to them.
        if (skills.GetSkillByIdentifier(identifier)) continue;
        const auto skill = SLogicsCore->PoolSkill()->Acquire(identifier);
        // A skill that can't be set up is left out, and the loop goes on with the next.
        if (Guarded("Skill", [&] { skill->SetValueForOneselfBySkillId(identifier); })) skills.Add(skill);
    }
    // New skills were added in the packet's order, so the list is sorted once at the end.
    skills.Sort();
}

void TProcessorAccount::PacketPerform_SC_CharForbiddenNtf(TPacket& packet) {
    // The two reads follow the packet's layout, the flag before the time, and can't be swapped.
    Character().ChatForbidden = packet.Data().Read<bool>();
    Character().ChatForbiddanceExpiration = packet.Data().Read<quint32>();
}

void TProcessorAccount::PacketPerform_SC_UserFightVauleRet(TPacket& packet) {
    const auto power = ReadRecord<TFightingPowerPacket>(packet.Data());
    // Both values are replaced together before anyone is told; RequestType is read with the record
    // but has no use here.
    Character().SetFightingPower(power.PVE, power.PVP);
    SLobbyNews->Power.Tell();
}

// What a hero wears whom the player doesn't have must be read past all the same.
void TProcessorAccount::PacketPerform_SC_HeroEquipInfoNtf(TPacket& packet) {
    for (auto left = packet.Data().Read<quint16>(); left > 0; --left) {
        const auto identifier = packet.Data().Read<quint32>();
        const auto hero = Character().Heros.GetHeroByIdentifier(identifier);
        // A hero from the pool stands in for one the player doesn't have. Reading into him moves
        // the packet on to the next identifier, without which all heroes after him would be read
        // from the wrong place.
        const Ref<THero> target = hero ? Ref<THero>(hero.Get()) : SLogicsCore->PoolCharacter()->AcquireHero(identifier);
        TUnstreamizerCharacter().UnstreamizeEquipmentsMounted(packet.Data(), *target);
    }
    // Told once, when all heroes in the packet have their equipment.
    TellMoney();
}
