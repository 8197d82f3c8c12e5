/*
 * Runs the window of the invasion: a tab and a group together select a level, whose aliens, hero
 * and trade price are drawn from FAlienData. That data starts from the database rows and takes the
 * server's states once AskServer is answered. Clicks on aliens come back from the capture panel as
 * identifiers and lead through a question to a fight; the sweep and trade buttons ask the server
 * and change the view only in the answer. Update redraws everything that depends on the level and
 * calls UpdateHero, which also runs alone when only item counts have changed.
 */
#include "Processors/Game/Lobby/Trials/Alien/TProcessorAlien.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Utilities/GreyLook.h"

using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr quint32 RESOURCE_Alien = 0x07000000 + CONST_MODULES::MODULE_Alien;
constexpr qint32 TAB_Relationship = 6; // of the heroes' bonds
constexpr double GAP_Count = 5;        // behind the item's name
constexpr Text FORMAT_BeatFirst = u"Vença antes: %1 (%2)";
} // namespace

void TProcessorAlien::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Alien);
    SetLooks(RESOURCE_Alien, u"MC_Alien"_s);
}

void TProcessorAlien::SkinDispatch(const Skin& skin) {
    using T = TProcessorAlien;
    // The levels have to be there before the tabs below are wired, because their handlers read
    // FAlienData before the server has answered.
    FAlienData.UnstreamizeByDatabase();
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    skin.Button<&T::ButtonOnSaodang>(u"Btn_Saodang"_s, FSaodang);
    skin.Button<&T::ButtonOnSweep>(u"BTN_Sweep"_s, FSweep);
    skin.Button<&T::ButtonOnJihuo>(u"Btn_Jihuo"_s, FJihuo);
    skin.Button<&T::ButtonOnShow>(u"Btn_Show"_s);
    skin.Button<&T::ButtonOnNinja>(u"Btn_Ninja"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_70170114);
    skin.Text(u"TF_NeedNum"_s, FNeedNum);
    skin.Text(u"TF_Count"_s, FCount);
    skin.Text(u"TF_ItenName"_s, FItenName);
    skin.Text(u"TF_Unlock"_s, FUnlock);
    FHero = Create<TUIHero>(this);
    skin.Clip(u"MC_Hero"_s)->AddChild(FHero);
    FCapture = Create<TProcessorAlienCapture>(this, skin.Clip(u"MC_Capture"_s));
    FCapture->ClickFun = Bind<&T::CaptureOnClick>(this);

    FGroupTab = Create<TUITab>(this);
    FGroupTab->SetTabByIndex(skin.Clip(u"MC_Tab_Junior"_s), GROUP_Junior);
    FGroupTab->SetTabByIndex(skin.Clip(u"MC_Tab_Senior"_s), GROUP_Senior);
    FGroupTab->OnSwitch = Bind<&T::GroupOnSwitch>(this);
    FGroupTab->SetTabIndex(FGroupIndex);
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; i < CAPACITY_MC_Tabs; ++i)
        FTab->SetTabByIndex(skin.Clip(u"Tab_Component/MC_Tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    // Selecting the first tab comes last: TabOnSwitch draws with the capture, the hero and the
    // texts made above. FTabIndex starts at -1, so even tab 0 counts as a change.
    FTab->SwithTagManual(0);
}

void TProcessorAlien::AskServer() {
    FQuestions.Ask(Aliens::Load, {}, [this](const QList<TAlienState>& states) {
        FAlienData.Unstreamize(states);
        Update();
    });
}

void TProcessorAlien::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // The question was put on Parent() and not on this window, so it is hidden separately.
    FAskWatch.Hide();
}

void TProcessorAlien::TabOnSwitch(qint32 tab) {
    // The exchange stores the new tab and yields the old one, so choosing the same tab again costs
    // no redraw.
    if (tab == std::exchange(FTabIndex, tab)) return;
    // Frames count from 1 and ignore the group: tab 2 shows map 3 for junior level 3 and for
    // senior level 7 alike.
    FCapture->SetCaptureIndex(tab + 1);
    Update();
}

void TProcessorAlien::GroupOnSwitch(qint32 group) {
    // The tab stays as it is, so junior level 2 turns into senior level 6.
    FGroupIndex = group;
    Update();
}

void TProcessorAlien::Update() {
    for (qint32 i = 0; i < CAPACITY_MC_Tabs; ++i)
        if (const auto hero = FAlienData.GetAlienHerosByLevel(i + 1 + FGroupIndex * CAPACITY_MC_Tabs))
            FTab->SetTabCaptionByIndex(hero->Row->NameTotal, i);
    // The list points into FAlienData. The panel keeps only identifiers from it, so a later reload
    // leaves it no stale pointers.
    FCapture->setAlienCatureInfo(FAlienData.GetTAliensByLevel(Level()));
    // This button depends on the shown level alone, the next one on whether any level can be
    // swept.
    SetGrey(FSaodang, !FAlienData.CanSweep(Level()));
    SetGrey(FSweep, !FAlienData.CanSweep());
    UpdateHero();
}

void TProcessorAlien::UpdateHero() {
    const auto hero = FAlienData.GetAlienHerosByLevel(Level());
    if (!hero) return;
    FHero->SetContext(hero->Hero());
    // An item without a row leaves just the colon.
    const auto item = FindRow<TArticle>(hero->Item());
    FItenName->SetText((item ? item->Name : QString()) + u"："_s);
    FNeedNum->SetText(QString::number(hero->Needed()));
    FCount->SetText(QString::number(SLogicsCore->Character()->Appliances().GetAllCountByTempletID(hero->Item())));
    // Needs the name's text to be set already, since its width decides the place: a name at 100
    // that is 60 wide puts the count at 165.
    FCount->SetX(FItenName->X() + FItenName->TextWidth() + GAP_Count);
    const bool junior = FGroupIndex == GROUP_Junior, passed = FAlienData.IsPassed(Level());
    // A junior level shows either the trade button or the hint that it is still locked; a senior
    // level shows neither.
    FJihuo->SetVisible(junior && passed);
    FUnlock->SetVisible(junior && !passed);
}

// --- What the player does

void TProcessorAlien::CaptureOnClick(qint32 alien) {
    // A locked alien never gets as far as the question; the player is told whom to beat first.
    if (const auto guard = FAlienData.GuardOf(quint32(alien)))
        return EffectGenerateText(FORMAT_BeatFirst.Arg(guard->Row->NamePart, guard->Row->NameTotal));
    FAskWatch.Ask(Parent(), CONST_BATTLE::BattleType_Alien, [this, alien] { Fight(alien); });
}

void TProcessorAlien::Fight(qint32 alien) {
    FQuestions.Once(Aliens::Fight, alien, [this] { BattleStart({CONST_BATTLE::BattleType_Alien}); });
}

// The player may look at another level by the time that the answer comes.
void TProcessorAlien::ButtonOnSaodang() {
    FQuestions
        .Ask(Aliens::Clean, Level(),
             [this](quint32 level) {
                 // Checked again with the level from the answer, because the data may have changed
                 // since the click. If nothing is left to sweep, only a message appears.
                 if (!FAlienData.CanSweep(qint32(level)))
                     return EffectGenerateText(TUtilityString::GetText(ALIEN_STRING_02));
                 FAlienData.Sweep(qint32(level));
                 Update();
                 EffectGenerateText(TUtilityString::GetText(ALIEN_STRING_03));
             })
        .Rests(FSaodang);
}

void TProcessorAlien::ButtonOnSweep() {
    FQuestions
        .Ask(Aliens::AllClean, {},
             [this](const QList<TAlienState>& states) {
                 // This answer brings states as Aliens::Load does, so they are taken over instead
                 // of calling Sweep for each level.
                 FAlienData.Unstreamize(states);
                 Update();
                 EffectGenerateText(TUtilityString::GetText(ALIEN_STRING_03));
             })
        .Rests(FSweep);
}

void TProcessorAlien::ButtonOnJihuo() {
    const auto hero = JuniorHero();
    if (!hero) return;
    // The server is sent the alien's identifier, not the hero's number.
    FQuestions
        .Ask(Aliens::Trade, qint32(hero->Identifier),
             [this] {
                 UpdateHero(); // the items are gone
                 EffectGenerateText(TUtilityString::GetText(ALIEN_STRING_01));
             })
        .Rests(FJihuo);
}

void TProcessorAlien::ButtonOnShow() {
    if (const auto hero = JuniorHero()) FPreviews.ShowHero(Parent(), hero->Hero());
}

void TProcessorAlien::ButtonOnNinja() {
    GotoShortcut(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_NinjaRelation, TAB_Relationship);
}
