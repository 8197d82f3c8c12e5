/*
 * Runs the window in which one hero at a time is raised, with several tabs over one hero list and
 * one figure. A choice in the list or a switch of tab ends in UpdateInterface, which hands the
 * chosen hero to the three pages, hidden ones included. FTabIndex decides which page shows and
 * which heroes the list takes in. The pages are made in SkinDispatch, while the news is heard from
 * Construct on, so what can run earlier has to test for them.
 */
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinJaPractice.h"

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIHeroList.h"
#include "Components/Standard/TUITab.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Growth/Practice/PracticePackets.h"
#include "Processors/Game/Lobby/Growth/Practice/TPracticePotential.h"
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinJaAwakeSkill.h"
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinjiaReincarnation.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTwoHeros.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NINJAPRACTICE.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_INHERITPRACTICE.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr quint32 LEVEL_Awake = 120; // of the player's character, from which on the tabs of awakening show
}

TProcessorNinJaPractice::TProcessorNinJaPractice() = default;
TProcessorNinJaPractice::~TProcessorNinJaPractice() = default;

void TProcessorNinJaPractice::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_NinJaPractice);
    SetLooks(CONST_NINJAPRACTICE::JinNaPractice_RootId, CONST_NINJAPRACTICE::Practice_RootName);
    SLobbyNews->Items.Hear<&TProcessorNinJaPractice::UpdateInventories>(this);
    SLobbyNews->Tips.Hear<&TProcessorNinJaPractice::CheckPopTip>(this);
}

void TProcessorNinJaPractice::SkinDispatch(const Skin& skin) {
    using T = TProcessorNinJaPractice;
    const auto tell = [this](const QString& text) { EffectGenerateText(text); };
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    skin.Button<&T::ButtonInheritOnClick>(u"Btn_Inherit"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::NinJaPractice_Tips);

    FHeros = Create<TUIHeroList>(this, skin.Clip(u"MC_Heros"_s), ModuleID());
    // Used twice: the list wraps this text in its own format, the inheritance window takes it as
    // it is.
    const auto potential = [](const THero& hero) { return hero.GetQianNengLevelStr(qint32(hero.PotentialLv())); };
    FHeros->OnQueryLevel = [=](const THero& hero) {
        return STRING_INHERITPRACTICE::FORMAT_Potential.Arg(potential(hero));
    };
    FHeros->OnChoose = Bind<&T::UpdateInterface>(this);

    FFigure = Create<TUIHero>(this);
    const auto effect = Create<BitmapNode>();
    skin.Clip(u"MC_HeroPosition"_s, FHeroPosition);
    FHeroPosition->AddChild(FFigure);
    // Added after the figure, so that it is drawn over him. FEffect is a plain pointer and relies
    // on the clip keeping its child.
    FHeroPosition->AddChild(effect);
    FEffect = effect;

    FPotential = Create<TPracticePotential>(this, skin.Clip(u"MC_Tab_potency_Upgrade"_s), Overlayers());
    FPotential->OnEffectText = tell;
    FReincarnation = Create<TProcessorNinjiaReincarnation>(this, skin.Clip(u"MC_Tab_potency_reincarnation"_s),
                                                           Overlayers(), Purchase());
    FReincarnation->OnEffectText = tell;
    FAwakeSkill =
        Create<TProcessorNinJaAwakeSkill>(this, skin.Clip(u"MC_Tab_potency_awakeSkill"_s),
                                          MakeShowItems(skin.Clip(u"MC_Tab_potency_awakeSkill/MC_Cost"_s), 4));
    FInherit = Create<TProcessorWindowTwoHeros>(this, skin.Clip(u"MC_Inherit"_s));
    FInherit->ExchangeOnClick = Bind<&T::ProcessorOnInherit>(this);
    FInherit->OnQueryLevel = potential;

    FTab = Create<TUITab>(this);
    // The clip names carry the numbers of TTab, from Btn_Tab_0 for TAB_Potential to Btn_Tab_3 for
    // TAB_AwakeSkill. Reordering the enum would give the buttons other pages.
    for (int i = TAB_Potential; i <= TAB_AwakeSkill; ++i) FTab->SetTabByIndex(skin.Clip(u"Btn_Tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    // This tab has no page. It is disabled in FTab, and its clip gets a click handler of its own
    // that tells the player it is not open.
    FTab->SetTabEnabledByIndex(TAB_Awake, false);
    skin.Clip(u"Btn_Tab_%1"_s.arg(qint32(TAB_Awake)))->On<&T::TabAwakeOnClick>(Pointer::Click, this);
    On<&T::FrameOnEnter>(Frame::Enter, this);
}

void TProcessorNinJaPractice::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    for (const QString& pendant : {u"MC_PendantLeft"_s, u"MC_PendantRight"_s})
        Skin(FClip, this).Clip(pendant)->GoToAndPlay(1);
    // The window comes back on the tab it was left on, but with the choice of hero begun anew.
    ShowTab(FTabIndex);
    FPotential->Open();
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_InheritPractice);
}

void TProcessorNinJaPractice::Unmount() {
    // The pages are made together in SkinDispatch, so FPotential stands for the other two as well;
    // without a skin there is nothing to close.
    if (FPotential) {
        FPotential->Clear();
        FReincarnation->Close();
        FInherit->Close();
    }
    TCharacter& character = *SLogicsCore->Character();
    // These two belong to the character and would outlast the window if they were not set back
    // here.
    character.HeroIndex = character.PageIndex = 0;
    TProcessorLobbyWindows::Unmount();
}

void TProcessorNinJaPractice::TabOnSwitch(qint32 index) {
    if (index != TAB_Awake) ShowTab(index);
}
void TProcessorNinJaPractice::TabAwakeOnClick() { EffectGenerateText(STRING_INHERITPRACTICE::STRING_NotOpen); }

void TProcessorNinJaPractice::ShowTab(qint32 index) {
    FTabIndex = index;
    FPotential->SetVisible(index == TAB_Potential);
    FReincarnation->SetVisible(index == TAB_Reincarnation);
    FAwakeSkill->SetVisible(index == TAB_AwakeSkill);
    FHeroPosition->SetVisible(index != TAB_Potential);
    // The choice is given up before the list is refilled, because the hero of the last tab may not
    // be in the list of this one. UpdateHeros then finds nobody chosen and takes the first.
    FHeros->Choose(0);
    FHeros->Reset();
    UpdateHeros();
    UpdateInterface();
}

// The first is chosen, unless another one of them is.
void TProcessorNinJaPractice::UpdateHeros() {
    const TCharacter& character = *SLogicsCore->Character();
    THeros heros;
    // On the tab of the awakened skill the list holds the heroes whose skill has an awakening, and
    // the player's own whether it has one or not. The other tabs take everyone.
    for (THero* hero : character.Heros)
        if (FTabIndex != TAB_AwakeSkill || hero == character.MainHero().Get() ||
            TProcessorNinJaAwakeSkill::CanAwake(*hero))
            heros.Add(hero);
    FHeros->SetHeros(heros);
    // An empty list leaves nobody to choose, and UpdateInterface then passes null to the pages.
    if (const auto first = heros.GetHeroByIndex(0); first && !FHeros->Chosen()) FHeros->Choose(first->Identifier());
    // At level 119 both tabs are hidden, at 120 both show.
    for (const qint32 tab : {TAB_Awake, TAB_AwakeSkill})
        character.GetMainLevel() < LEVEL_Awake ? FTab->SetTabHideByIndex(tab) : FTab->SetTabShowByIndex(tab);
}

void TProcessorNinJaPractice::UpdateInterface() {
    THero* const hero = FHeros->Chosen().Get();
    FPotential->SetHero(hero);
    FReincarnation->SetHero(hero);
    FAwakeSkill->SetHero(hero);
    ShowFigure();
}

// He shows what he becomes next, as long as there is something.
void TProcessorNinJaPractice::ShowFigure() {
    const auto hero = FHeros->Chosen();
    if (!hero) return FFigure->SetContext(0);
    const auto most = quint32(TCharacter::GetConfigValueById(CONST_CONFIGVALUE::NinjaReincarnatonCount));
    // With a limit of 2, a hero at stage 1 whose ReincarnationId is 7 is shown as 7; at stage 2 he
    // is shown as himself. A ReincarnationId of 0 means there is no next look, whatever the stage.
    const bool last = hero->ReincarnationId == 0 || hero->ReincarnationOneOrTwo >= most;
    FFigure->SetContext(last ? hero->Identifier() : hero->ReincarnationId);
}

void TProcessorNinJaPractice::FrameOnEnter() {
    // This runs on each frame, so it leaves early where the figure cannot be seen: ShowTab hides
    // it on the potential tab.
    if (!Visible() || FTabIndex == TAB_Potential) return;
    const auto hero = FHeros->Chosen();
    const bool others = hero && hero != SLogicsCore->Character()->MainHero();
    FEffect->SetVisible(others);
    if (others) TGameUtil::ShowEffectById(FEffect, CONST_COMMON::Nija_Reincarnation_Effect_NotMain);
}

void TProcessorNinJaPractice::UpdateInventories() {
    // News of the bag can come before the skin is built or while the window is hidden.
    if (!FPotential || !Visible()) return;
    FPotential->UpdateItems();
    FReincarnation->Update();
}

// For each hero who fights, and whose next level belongs to who was reborn once more. Nobody comes before the player.
void TProcessorNinJaPractice::CheckPopTip() {
    const TCharacter& character = *SLogicsCore->Character();
    const auto main = character.MainHero();
    for (const THero* hero : character.Heros) {
        const auto level = FindRow<THeroExp>(hero->Level);
        const quint32 stage = hero->ReincarnationOneOrTwo;
        // The player's own hero is bounded by the configured count, the others by the stage he has
        // reached. If he is at stage 2, another at stage 1 can be reported, but one at stage 2
        // cannot.
        const quint32 most =
            hero == main.Get() ? Configured(CONST_CONFIGVALUE::NinjaReincarnatonCount) : main->ReincarnationOneOrTwo;
        // The division drops the remainder. If the divisor were 100, a next level of 199 would
        // give 1 and not exceed stage 1, while 200 would give 2 and exceed it. A level without a
        // row never waits.
        const bool waits = level && quint32(level->Nextlv) / CONST_COMMON::Ninja_One_Reincarnation_Footstone > stage;
        if (!hero->Mounted || !waits || stage >= most || FTipped.contains(hero->Identifier())) continue;
        // Each identifier is tipped once in the life of this window object, since nothing empties
        // the set. A reborn hero has a new identifier and can be tipped again.
        FTipped += hero->Identifier();
        SLobbyNews->Tip.Tell(CONST_POPTIPS::POPTIP_Rebirth);
    }
}

// Takes all heroes of the character, not the list as the current tab has filtered it.
void TProcessorNinJaPractice::ButtonInheritOnClick() { FInherit->Open(SLogicsCore->Character()->Heros); }
void TProcessorNinJaPractice::ProcessorOnInherit(quint32 from, quint32 to) {
    const auto giver = HeroOf(from), heir = HeroOf(to);
    if (!giver || !heir) return;
    const QString question =
        TUtilityString::Format(CONST_SYSTEMLANGUAGE::ConsumerConfirm_NinJaPractice_Inheritance, giver->Name,
                               giver->GetQianNengLevelStr(qint32(giver->PotentialLv())), heir->Name);
    // The answer may come much later, so the identifiers are captured and not the heroes. The
    // window of the two stays open until the server's reply closes it.
    Ask(question, [from, to] {
        SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_NinJaPractice_Inherit_Rep,
                                 TPotentialInheritRequest{from, to});
    });
}
