/*
 * Takes the server's answers for the practice window and writes them into the character's heroes.
 * Most handlers go the same way: they stop if the answer reports a failure, find the hero by
 * identifier, change him, and call HerosOnChange, which refreshes the list, the figure and the
 * pages from him. The heroes belong to the character and not to the window, so they are changed
 * whether or not the skin has been built. Other parts of the lobby hear of some changes through
 * SLobbyNews.
 */
#include "Components/Standard/TUIHeroList.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/HeroTables.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/Skills/TPoolSkill.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Growth/Practice/PracticePackets.h"
#include "Processors/Game/Lobby/Growth/Practice/TPracticePotential.h"
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinJaAwakeSkill.h"
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinJaPractice.h"
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinjiaReincarnation.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTwoHeros.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_HEROS.h"
#include "Resources/Strings/STRING_NINJIAREINCARNATION.h"

using namespace CONST_NETWORK;

namespace {
// The values replace the old ones slot by slot up to CAPACITY; they are totals, not differences to
// be added.
void SetAttributes(THero& hero, const THeroAttributesPacket& attributes) {
    for (quint32 i = 0; i < THeroAttributesPacket::CAPACITY; ++i) hero.SetBaseAttributeByIndex(i, attributes.Values[i]);
}
} // namespace

void TProcessorNinJaPractice::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorNinJaPractice;
    auto& routines = FPacketRoutines;
    // The names of the first two routines do not tell them apart: GetRewardOk takes the potential
    // one hero has gained, GetRewardOk1 the result of an inheritance for two.
    routines.Register<&T::PerformPacket_SC_JinJaPractice_GetRewardOk>(PACKETID_SC_NinJaPractice_ExpRet_Ret, this);
    routines.Register<&T::PerformPacket_SC_JinJaPractice_GetRewardOk1>(PACKETID_SC_NinJaPractice_Inherit_Ret, this);
    routines.Register<&T::PerformPacket_SC_NinjaReincarnation_imagess_Ret>(PACKETID_SC_NinjaReincarnation_imagess_Ret,
                                                                           this);
    routines.Register<&T::PerformPacket_SC_NinjaReincarnation_Emergence_Ret>(
        PACKETID_SC_NinjaReincarnation_Emergence_Ret, this);
    routines.Register<&T::PerformPacket_SC_NinjaReincarnation_Sophistication_Ret>(
        PACKETID_SC_NinjaReincarnation_Sophistication_Ret, this);
    routines.Register<&T::PerformPacket_SC_TransmigrationWashReplace_Ret>(PACKETID_SC_TransmigrationWashReplace_Ret,
                                                                          this);
    routines.Register<&T::PerformPacket_SC_TransmigrationGetSkill_Ret>(PACKETID_SC_TransmigrationGetSkill_Ret, this);
    routines.Register<&T::PerformPacket_SC_NinjaAwake_Ret>(PACKETID_SC_NinjaAwake_Ret, this);
    routines.Register<&T::PerformPacket_SC_AwakeSkill_Ret>(PACKETID_SC_AwakeSkill_Ret, this);
}

// Null if the character has no hero of that identifier; the callers test for it before they change
// anything.
Ptr<THero> TProcessorNinJaPractice::HeroOf(quint32 identifier) {
    return SLogicsCore->Character()->Heros.GetHeroByIdentifier(identifier);
}

void TProcessorNinJaPractice::HerosOnChange() {
    // Without a skin there is no list to refresh, but the caller has already changed the hero.
    if (!FHeros) return;
    // The list comes first, since it settles who is chosen, and UpdateInterface reads that choice.
    UpdateHeros();
    UpdateInterface();
    FPotential->UpdateItems();
}

void TProcessorNinJaPractice::PotentialOnChange(const TPotentialPacket& potential) {
    if (const auto hero = HeroOf(potential.Hero)) {
        // Level and experience are taken over as the server states them, so applying the same
        // packet twice does no harm.
        hero->SetPotentialLv(potential.Level);
        hero->PotentialExp = potential.Experience;
    }
    SLobbyNews->Hero.Tell(potential.Hero);
}

void TProcessorNinJaPractice::PerformPacket_SC_JinJaPractice_GetRewardOk(TPacket& packet) {
    if (!Succeeded(packet)) return;
    PotentialOnChange(packet.Read<TPotentialPacket>());
    HerosOnChange();
}

void TProcessorNinJaPractice::PerformPacket_SC_JinJaPractice_GetRewardOk1(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto inherited = packet.Read<TPotentialInheritPacket>();
    // The server sends the new state of both heroes, and nothing of the transfer is worked out
    // here.
    PotentialOnChange(inherited.From);
    PotentialOnChange(inherited.To);
    if (FInherit) FInherit->Close();
    HerosOnChange();
}

void TProcessorNinJaPractice::PerformPacket_SC_NinjaReincarnation_imagess_Ret(TPacket& packet) {
    // This answer is read without a check for success. Heroes the character does not have are
    // passed over. The look set here is the one ShowFigure shows as the next.
    for (const auto& [identifier, look] : packet.Read<TReincarnationLooksPacket>().Looks)
        if (const auto hero = HeroOf(identifier)) hero->ReincarnationId = look;
    HerosOnChange();
}

void TProcessorNinJaPractice::PerformPacket_SC_NinjaReincarnation_Emergence_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto reborn = packet.Read<TReincarnationPacket>();
    const auto hero = HeroOf(reborn.OldHero);
    if (!hero) return;
    // This has to be asked before Coerce gives the hero his new identifier, so that he can be
    // chosen again under it further down.
    const bool chosen = FHeros && FHeros->Chosen() == hero;
    hero->Coerce(reborn.Hero);
    const TCharacter& character = *SLogicsCore->Character();
    if (hero != character.MainHero()) HeroTables::Fill(*hero);
    else HeroTables::FillKind(*hero); // the player's own keeps his name, and the star map's quality
    // This goes for whichever hero was reborn: his quality is worked out here only while
    // StarMapIndex is zero.
    if (!character.StarMapIndex) hero->Quality = HeroTables::QualityOf(*hero);
    // The stage comes from the row of the new identifier, not from the packet; without a row the
    // old one stays. ShowFigure and CheckPopTip compare this stage with their limits.
    if (const auto row = FindRow<TBaseHero>(reborn.Hero)) hero->ReincarnationOneOrTwo = quint32(row->TransState);
    // SkillOf looks the hero up by his identifier, so it finds the new skill only after Coerce.
    // Just the first skill gets the text for the reborn, and an empty text leaves its description
    // alone.
    const auto skill = TProcessorNinJaAwakeSkill::SkillOf(*hero);
    if (const auto first = hero->Skills.At(0); first && skill && !skill->DescReincarnation.isEmpty())
        first->Description = skill->DescReincarnation;
    // Set after the tables have been applied, so that the server's attributes are the ones that
    // stand.
    SetAttributes(*hero, reborn.Attributes);
    // Has to come before HerosOnChange: with nobody chosen, UpdateHeros would take the first of
    // the list instead of the one just reborn.
    if (chosen) FHeros->Choose(reborn.Hero);
    // The identifier told is that of the player's own hero, even if another was reborn.
    if (const auto main = SLogicsCore->Character()->MainHero()) SLobbyNews->HeroShape.Tell(main->Identifier());
    SLobbyNews->MainHeroQuality.Tell();
    SLobbyNews->Money.Tell();
    HerosOnChange();
    EffectGenerateText(STRING_NINJIAREINCARNATION::FORMAT_Reborn.Arg(hero->Name));
}

void TProcessorNinJaPractice::PerformPacket_SC_NinjaReincarnation_Sophistication_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto offer = packet.Read<TReincarnationTalentPacket>();
    // The new talent is only an offer and waits in TempQuillonId; QuillonId keeps the present one
    // until the replacement is confirmed.
    if (const auto hero = HeroOf(offer.Hero)) hero->TempQuillonId = offer.Talent;
    HerosOnChange();
    EffectGenerateText(STRING_HEROS::STRING_Deft_Successful);
}

void TProcessorNinJaPractice::PerformPacket_SC_TransmigrationWashReplace_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto taken = packet.Read<TReincarnationTalentPacket>();
    if (const auto hero = HeroOf(taken.Hero)) {
        hero->QuillonId = taken.Talent;
        // The offer has been taken, so zero leaves none waiting.
        hero->TempQuillonId = 0;
    }
    HerosOnChange();
}

// The icons fly to where the skills are chosen.
void TProcessorNinJaPractice::PerformPacket_SC_TransmigrationGetSkill_Ret(TPacket& packet) {
    for (const quint32 identifier : packet.Read<TReincarnationSkillsPacket>().Skills) ShowNewSkill(identifier);
}

void TProcessorNinJaPractice::ShowNewSkill(quint32 identifier) {
    const auto row = FindRow<TSkillConfig>(identifier);
    if (!row) return;
    TCoordinate destination;
    const auto effects = Feature<TProcessorLobbyEffect>();
    // The icon flies only if the effects are there and the shortcut's position can be had; the
    // query writes it into destination. Otherwise the player still gets the text below.
    if (effects && FParameters && FParameters->OnQueryShortcutCoordinate &&
        FParameters->OnQueryShortcutCoordinate(CONST_SHORTCUTS::POSITION_Function,
                                               CONST_SHORTCUTS::TYPE_Function_TacticalDeployment, destination)) {
        TEffectCoordinateParameters way;
        // The flight begins in the middle of the stage.
        way.SetCoordinateSource({CONST_COMMON::STAGE_Width / 2, CONST_COMMON::STAGE_Height / 2});
        way.SetCoordinateDestination(destination);
        const auto skill = SLogicsCore->PoolSkill()->Acquire(identifier);
        skill->IDTexture = row->Icon;
        effects->ImportAcquireInventory(skill, way);
    }
    EffectGenerateText(STRING_NINJIAREINCARNATION::LevelLv_Get_Skill_Describe.Arg(row->Name));
}

void TProcessorNinJaPractice::PerformPacket_SC_NinjaAwake_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto awake = packet.Read<TAwakePacket>();
    if (const auto hero = HeroOf(awake.Hero)) {
        // This is the hero's own awakening, with a level and new attributes; that of his skill is
        // a mere flag, set in the handler below.
        hero->AwakeLevel = awake.Level;
        SetAttributes(*hero, awake.Attributes);
    }
    HerosOnChange();
    EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_Awake_Succ));
}

void TProcessorNinJaPractice::PerformPacket_SC_AwakeSkill_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The skill's page only asks whether this is zero: with 1 it shows the mark of the awakened
    // and hides the button.
    if (const auto hero = HeroOf(packet.Read<TAwakeSkillPacket>().Hero)) hero->AwakeSkil = 1;
    HerosOnChange();
    EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_Awake_Succ));
}
