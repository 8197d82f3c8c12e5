/*
 * Fills the workbench window with what can be done to talismans. For the chosen item, Describe
 * builds a TWork with texts, choices, needs and actions according to the open tab, and Perform
 * sends the request when an action is taken. The two switch on the same Tab(), so a tab's
 * description and its work must be changed together. Levels, prices and results come from the
 * tables; a missing row mostly means that the step does not exist, and its action is left out.
 */
#include "Processors/Game/Lobby/Items/Talisman/TProcessorTalisman.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessorLostShenQiMain.h"
#include "Processors/Game/Lobby/Items/Talisman/TalismanPackets.h"
#include "Processors/Game/Lobby/Trials/KillHeros/TProcessorKillHeros.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_TALISMAN.h"

using namespace CONST_INVENTORY;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_TALISMAN;

namespace {
constexpr quint32 RESOURCESID_Swf_Talisman = 0x0700000C;
constexpr quint32 TUTORIAL_Open = 1101, TUTORIAL_Close = 1102, TUTORIAL_Worn = 1103;
// Tells the two actions of the resolve tab apart. Describe puts it in Does, and Perform gets it
// back as its argument.
enum { WORK_Resolve, WORK_Combine };

// Finds the row of this talisman at just this level, or null. The callers take null as an answer:
// no further level, no bonus yet, or nothing to gain by dissolving.
template <class T> Ptr<T> Step(const TInventory& talisman, quint32 level) {
    for (T* row : AllRows<T>())
        if (row->Itemid == talisman.IDTemplate && row->Level == level) return row;
    return nullptr;
}

// The material that serves for this.
quint32 Material(quint32 categorySecond) {
    // The first article of the material category with this minor type wins; 0 if there is none.
    for (const TArticle* row : AllRows<TArticle>())
        if (quint32(row->MinorType) == categorySecond && quint32(row->MajorType) == CATEGORY_Material)
            return quint32(row->Identifier());
    return 0;
}
} // namespace

void TProcessorTalisman::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_Swf_Talisman, u"MC_Talisman"_s);
    SetUIModuleID(CONST_MODULES::MODULE_Talisman);
}

void TProcessorTalisman::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Treasure);
    skin.Button<&TProcessorTalisman::ButtonOnLost>(u"BTN_Lost"_s);
    skin.Button<&TProcessorTalisman::ButtonOnKillHeros>(u"BTN_KillHeros"_s);
}

void TProcessorTalisman::MountPerform(ByteBuffer& arguments) {
    TProcessorWorkbench::MountPerform(arguments);
    // Each mounting begins at the wearing tab, whichever was open before.
    SetTab(TAB_Equip);
    if (!Items().isEmpty()) TutorialNextStep(TUTORIAL_Open); // or he is told to wear what he hasn't got
}

void TProcessorTalisman::AskServer() { AskForAttributes(); }

void TProcessorTalisman::Unmount() {
    TProcessorWorkbench::Unmount();
    TutorialNextStep(TUTORIAL_Close);
}

void TProcessorTalisman::AskForAttributes() const {
    // If the heroes' feature is not found, nothing is asked.
    if (const auto heros = Feature<TProcessorHeros>()) heros->UpdateHerosBaseAttributeReq();
}
void TProcessorTalisman::ButtonOnLost() { Open<TProcessorLostShenQiMain>(); }
void TProcessorTalisman::ButtonOnKillHeros() { Open<TProcessorKillHeros>(); }

// ---- the tabs

QStringList TProcessorTalisman::Tabs() const { return {STRINGS_Tabs.begin(), STRINGS_Tabs.end()}; }
QString TProcessorTalisman::Nothing() const { return STRING_NoTalismans; }

TProcessorWorkbench::TWork TProcessorTalisman::Describe(TInventory& item) {
    switch (Tab()) {
    case TAB_Upgrade:
        // The cast is to a reference, so an item that is not a TEquipment throws std::bad_cast
        // here.
        return DescribeUpgrade(dynamic_cast<TEquipment&>(item));
    case TAB_Transition:
        return DescribeTransition(item);
    case TAB_LevelUp:
        return DescribeLevelUp(item);
    case TAB_Resolve:
        return DescribeResolve(item);
    default:
        return DescribeWear(item);
    }
}

TProcessorWorkbench::TWork TProcessorTalisman::DescribeUpgrade(const TEquipment& talisman) {
    // AddValue is the whole bonus of a level and not what it adds to the one before. With a basis
    // of 100 and rows of 20 and 45 for levels 1 and 2, level 1 shows 120 and then 145. A level
    // without a row adds nothing.
    const quint32 level = talisman.UpgradingLevel;
    const auto next = Step<TTreasureUpgrade>(talisman, level + 1), now = Step<TTreasureUpgrade>(talisman, level);
    const quint32 power = talisman.BasisProperty;
    TWork work{.Details = Line(STRING_Level, QString::number(level), next ? QString::number(level + 1) : QString()) +
                          Line(STRING_Power, QString::number(power + (now ? now->AddValue : 0)),
                               next ? QString::number(power + next->AddValue) : QString())};
    // Worked out before the return below, so that a talisman at its highest level has it too.
    work.LevelMost =
        Highest(&TTreasureUpgrade::Level, [&](const auto& row) { return row.Itemid == talisman.IDTemplate; });
    if (!next) {
        work.Details += STRING_Max;
        return work;
    }
    // The price is in the row of the level to be reached, not in that of the present one.
    work.Needs = {{nullptr, Material(CATEGORYSECOND_TreasureUpgrade), next->CostItemCount}};
    work.Actions = {{STRING_Upgrade, next->CostGold}};
    return work;
}

// Into any other of its quality, which belongs in another place on the hero.
TProcessorWorkbench::TWork TProcessorTalisman::DescribeTransition(const TInventory& talisman) {
    // A worn talisman still shows its choices, but the text asks to take it off and the action is
    // marked as resting.
    const bool worn = bool(Wearer(talisman));
    TWork work{.Details = worn ? STRING_TakeOff : STRING_TransitionHint};
    work.ChoicesCaption = STRING_Becomes;
    for (const TArticle* row : AllRows<TArticle>())
        if (quint32(row->MajorType) == CATEGORY_Treasure && quint32(row->Quality) == talisman.Quality &&
            quint32(row->Identifier()) != talisman.IDTemplate)
            work.Choices += TPart{nullptr, quint32(row->Identifier()), 1};
    work.Needs = {{nullptr, Material(CATEGORYSECOND_TreasureTransform), 1}};
    // Perform sends the IDTemplate of Choice(), so there must be no action without something to
    // choose.
    if (!work.Choices.isEmpty()) work.Actions = {{.Caption = STRING_Transition, .Rests = worn}};
    return work;
}

TProcessorWorkbench::TWork TProcessorTalisman::DescribeLevelUp(const TInventory& talisman) {
    // The first row for this talisman decides. It shows the result at once, but offers the action
    // only from the level asked for: with a Level of 10, a talisman at 9 has none and one at 10
    // has it. Without a row the talisman counts as finished.
    for (const TTreasureLevelup* row : AllRows<TTreasureLevelup>()) {
        if (row->Itemid != talisman.IDTemplate) continue;
        TWork work{.Details = FORMAT_LevelUp.Arg(row->Level)};
        work.ChoicesCaption = STRING_Becomes;
        work.Choices = {{nullptr, row->UpItem, 1}};
        if (talisman.UpgradingLevel >= row->Level) work.Actions = {{STRING_LevelUp, row->NeedGold}};
        return work;
    }
    return {.Details = STRING_Max};
}

// What is dissolved leaves dust, of which new ones are made.
TProcessorWorkbench::TWork TProcessorTalisman::DescribeResolve(const TInventory& talisman) {
    // A talisman never upgraded has level 0 and is valued by the row of level 1.
    const auto step = Step<TTreasureUpgrade>(talisman, std::max(talisman.UpgradingLevel, 1u));
    const bool worn = bool(Wearer(talisman));
    TWork work{.Details = step ? FORMAT_Resolve.Arg(step->Decomposition) : QString(STRING_NoResolve)};
    if (step && worn) work.Details += u'\n' + QString(STRING_TakeOff);
    work.ChoicesCaption = STRING_CombineHint;
    // Choices and needs belong to combining, not to the talisman shown: whatever has a row in
    // TTreasureLevelup can be made.
    for (const TTreasureLevelup* row : AllRows<TTreasureLevelup>()) work.Choices += TPart{nullptr, row->Itemid, 1};
    work.Needs = {{nullptr, Material(CATEGORYSECOND_TreasureUpgrade),
                   Configured(CONST_CONFIGVALUE::TALISMAN_CombinTalismanPaperCount)}};
    const QString locked = Locked(CONST_CONFIGVALUE::TALISMAN_ResolveLevel);
    // A lock replaces the text and keeps the resolve action out. Combining is added after this
    // chain, so it is offered in either case.
    if (!locked.isEmpty()) work.Details = locked;
    else if (step)
        work.Actions += TAction{.Caption = STRING_Resolve,
                                .Free = true,
                                .Does = WORK_Resolve,
                                .Question = FORMAT_AskResolve.Arg(talisman.Name, step->Decomposition),
                                .Rests = worn};
    work.Actions += TAction{.Caption = STRING_Combine, .Does = WORK_Combine};
    return work;
}

void TProcessorTalisman::Perform(TInventory& item, qint32 does) {
    const TInventoryKey key(item);
    // What has become of it comes with the bag's own messages.
    const auto done = [this, talisman = Held<TInventory>(&item)](quint32 text) {
        return [=, this] {
            Worked(*talisman);
            EffectGenerateText(TUtilityString::GetText(text));
        };
    };
    switch (Tab()) {
    case TAB_Equip:
        PerformWear(item);
        // The tutorial goes on at once, without waiting for an answer.
        return TutorialNextStep(TUTORIAL_Worn);
    case TAB_Upgrade:
        // Goes to FQuestions itself instead of through Request, so that the heroes' attributes can
        // be asked for again when the question is over. Only the key is given, so Times keeps its
        // 1.
        FQuestions.Once(Talisman::Upgrade, {key}, done(TALISMAN_STRING_01)).Rests(FPressed).Over([this] {
            AskForAttributes();
        });
        return;
    case TAB_Transition:
        // What is sent is the article picked from the choices that DescribeTransition listed.
        return Request(Talisman::Transition, {key, Choice()->IDTemplate}, done(TALISMAN_STRING_02));
    case TAB_LevelUp:
        return Request(Talisman::LevelUp, key, done(TALISMAN_STRING_03));
    case TAB_Resolve:
        // Only this tab looks at does, as it alone has two actions.
        if (does == WORK_Resolve)
            return Request(Talisman::Resolve, key, [this](quint32) { EffectGenerateText(STRING_RESOLVEOK); });
        // Combining sends no inventory key, only the article to be made.
        return Request(Talisman::Combine, Choice()->IDTemplate,
                       [this](quint32) { EffectGenerateText(STRING_COMBINOK); });
    }
}
