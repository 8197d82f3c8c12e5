/*
 * Runs the Taboo window: tabs for the seals, and separate views for inheritance, the tower, its
 * stages, the choice of a guardian and the log, one of which ShowView shows at a time. Panels
 * report clicks through the callbacks set in AddSeals and AddTower, and the methods here ask the
 * server. Answers and messages go into the shared TabooData, or into the heroes for learned seals,
 * and Refresh then reopens what is on screen so that it shows them. Messages may come before the
 * skin is built; the data is still stored then, and Refresh does nothing.
 */
#include "Processors/Game/Lobby/Trials/Taboo/TPressorWindowTaboo.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Taboo/TTabooItem.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Constants/CONST_TABOO.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TABOO.h"
#include "Resources/Strings/STRING_TALISMAN.h"
#include "Utilities/Rewards.h"

using namespace CONST_SHORTCUTS;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_TABOO;

namespace {
constexpr quint32 RESOURCE_Taboo = 0x07000000 + CONST_MODULES::MODULE_Taboo;
constexpr quint32 COLOR_Glow = 0xF2C94D;

TabooData& Data() { return *SLogicsCore->TBooData(); }

// Line breaks are put in after formatting, so a %t that comes in with an argument is turned into
// one too.
template <class... Args> QString Lines(const QString& text, const Args&... args) {
    return TUtilityString::Format(text, args...).replace(u"%t"_s, u"\n"_s);
}
// Category 2 with index 5 gives the base plus 2005. An index must stay below 1000, or the result
// would run into the next category.
quint32 SealOf(qint32 category, qint32 index) {
    return CONST_TABOO::Configuration_Base + quint32(category) * 1000 + quint32(index);
}
// Each entry is a pair of attribute type and value. The value is multiplied by times, so 20
// learned 3 times reads as 60; an empty list gives an empty text.
QString AttributesOf(const QList<Value>& attributes, qint32 times) {
    QStringList names;
    for (const Value& each : attributes)
        names +=
            FORMAT_Attribute.Arg(STRING_COMMON::GetBaseAttributeNameByType(each[0].ToInt()), each[1].ToInt() * times);
    return names.join(u", "_s);
}
// A count of 0 is passed on just for a seal the bag already counts, so a seal the player doesn't
// have isn't entered with nothing.
void KeepSeal(const TTabooHeld& held) {
    if (held.Count > 0 || Data().GetCountById(held.Identifier) > 0)
        Data().AddBackPackageById(held.Identifier, qint32(held.Count));
}
// A record for a hero the character doesn't have is dropped. The times learned are taken over from
// the server as a total, not counted up here.
void Learn(const TTabooLearned& learned) {
    const auto hero = SLogicsCore->Character()->Heros.GetHeroByIdentifier(learned.Hero);
    if (!hero) return;
    const auto cell = Create<TabooDataCell>();
    cell->SetValueById(learned.Identifier);
    cell->SkillCount = qint32(learned.Times);
    hero->AddTabooCopy(cell);
}
} // namespace

void TPressorWindowTaboo::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Taboo);
    SetLooks(RESOURCE_Taboo, u"MC_Taboo"_s);
}

void TPressorWindowTaboo::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TPressorWindowTaboo::PacketPerform_Items>(
        CONST_NETWORK::PACKETID_S2C_Taboo_Tower_Get_Item_Info, this);
    // The start asks, and what changes the heroes' seals is followed by them.
    FQuestions.Hear(Taboo::Bag, [this](const QList<TTabooHeld>& bag) { Received(bag); });
    FQuestions.Hear(Taboo::Learned, [this](const QList<TTabooLearned>& learned) { Received(learned); });
    FQuestions.Hear(Taboo::Tower, [this](const TTabooTower& tower) { Received(tower); });
}

// Creates a panel on the named clip and gives it the tooltips shared by the panels here, so T must
// have SlotsOnMove, SlotsOnOut and OnHint. The pointer returned doesn't own the panel.
template <class T> T* TPressorWindowTaboo::Add(const QString& clip) {
    const auto panel = Create<T>(this, Skin(FClip.Get(), this).Clip(clip));
    panel->SlotsOnMove = [this](TInventory& item) {
        // Seals have a tooltip of their own, drawn from their cell; other items take the usual one
        // of the lobby.
        if (auto* seal = dynamic_cast<TTabooItem*>(&item)) Overlayers().ShowTaboo(seal->Cell.Get());
        else UIComponentsHintOnOver(item);
    };
    panel->SlotsOnOut = [this] { Overlayers().Hide(); };
    panel->OnHint = [this](DisplayNode* node, const QString& hint) { Overlayers().HintOn(node, hint); };
    return panel.Get();
}

void TPressorWindowTaboo::SkinDispatch(const Skin& skin) {
    using T = TPressorWindowTaboo;
    const Skin tabs = skin.In(u"MC_Tabs"_s);
    tabs.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    tabs.Button<&T::ButtonOnTower>(u"MC_GoTo_Btn"_s);
    Overlayers().Tools_Help(tabs.Button(u"Btn_Help"_s).Get(), HELPTIPS_TABOO_Panel);
    FEffectsBaseGlowBtn.SetParameters(tabs.Button(u"MC_GoTo_Btn"_s).Get(), COLOR_Glow, 1);
    // The prices of further attempts, from which AddTimesCS picks one.
    FResetArr = ConfigValueOrNone(CONST_CONFIGVALUE::TABOO_REST);
    AddSeals(tabs);
    AddTower();
}

// Fills each place of FTabs, which TabOnSwitch walks without testing for null. Inheritance belongs
// to the seals too, but covers the tabs, so it is a view and not a tab.
void TPressorWindowTaboo::AddSeals(const Skin& tabs) {
    using T = TPressorWindowTaboo;
    auto* practice = Add<TProcessorWindowTabooPractice>(u"MC_Tabs/MC_Practice_Panel"_s);
    practice->SeeTaboo = Bind<&T::SeeTaboo>(this);
    practice->OnQuerySeal = SealHint;
    practice->OnQueryEffect = EffectHint;
    practice->InheritFun = [this] { ShowView(VIEW_Inherit); };
    auto* synthesis = Add<TProcessorWindowTabooSynthesis>(u"MC_Tabs/MC_Synthesis_Panel"_s);
    synthesis->MakeFun = Bind<&T::MakeFun>(this);
    FTabs[TAB_Practice] = practice;
    FTabs[TAB_Synthesis] = synthesis;
    FTabs[TAB_Backpack] = Add<TProcessorWindowTabooBackpack>(u"MC_Tabs/MC_Backpack_Panel"_s);
    auto* inherit = Add<TProcessorWindowInherit>(u"MC_Inherit"_s);
    inherit->BInheritFun = Bind<&T::BInheritFun>(this);
    inherit->BackFun = [this] { ShowView(VIEW_Tabs); };
    FViews[VIEW_Inherit] = inherit;

    // Created after the panels of the tabs, because Refresh takes an existing FUITab as the sign
    // that it can open them.
    FUITab = Create<TUITab>(this);
    FUITab->SetTabByIndex(tabs.Clip(u"MC_Tab_Practice"_s), TAB_Practice);
    FUITab->SetTabByIndex(tabs.Clip(u"MC_Tab_Synthesis"_s), TAB_Synthesis);
    FUITab->SetTabByIndex(tabs.Clip(u"MC_Tab_Backpack"_s), TAB_Backpack);
    FUITab->OnSwitch = Bind<&T::TabOnSwitch>(this);
}

// Together with the inheritance from AddSeals this fills FViews from VIEW_Tower on, which ShowView
// needs complete.
void TPressorWindowTaboo::AddTower() {
    using T = TPressorWindowTaboo;
    auto* tower = Add<TProcessorWindowTa>(u"MC_Tower"_s);
    tower->GoTo_TabooFun = [this] { ShowView(VIEW_Tabs); };
    tower->SevenScreenClick = Bind<&T::SevenScreenClick>(this);
    tower->AddTimesCS = Bind<&T::AddTimesCS>(this);
    tower->ClosThisPanel = Bind<&T::ProcessorClose>(this);
    FViews[VIEW_Tower] = tower;

    FViews[VIEW_Customs] = FTProcessorCustoms = Add<TProcessorWindowCustoms>(u"MC_Customs"_s);
    FTProcessorCustoms->FirebtnBack = Bind<&T::FirebtnBack>(this);
    FTProcessorCustoms->GetTongGuanReward = Bind<&T::GetTongGuanReward>(this);
    FTProcessorCustoms->AutoFightFun = Bind<&T::AutoFightFun>(this);
    FTProcessorCustoms->CloseBackFun = Bind<&T::ButtonOnTower>(this);
    FTProcessorCustoms->OnQueryRewards = RewardsHint;
    // The choice of a guardian is a round trip: the place to change is remembered in FCurIndex,
    // and the panel gets its guardians before ShowView opens it.
    FTProcessorCustoms->ChangeBtn = [this](const QList<TTabooBattle*>& guardians, qint32 index) {
        FCurIndex = index;
        FTProcessorChange->SetDate(guardians);
        ShowView(VIEW_Change);
    };
    FViews[VIEW_Change] = FTProcessorChange = Add<TProcessorWindowChange>(u"MC_Change"_s);
    // Puts the choice into the place remembered above, then returns to the stages.
    FTProcessorChange->BtnBackFun = [this](qint32 choice) {
        FTProcessorCustoms->UpdateByIndex(choice, FCurIndex);
        ShowView(VIEW_Customs);
    };
    FViews[VIEW_Log] = FTProcessorLog = Add<TProcessorSeventhEveningLog>(u"MC_Log"_s);
    FTProcessorLog->BackFun = Bind<&T::ButtonOnTower>(this);
}

void TPressorWindowTaboo::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    const quint32 view = arguments.BytesAvailable() ? arguments.Read<quint32>() : quint32(VIEW_Tabs);
    FUITab->SwithTagManual(TAB_Practice);
    const Skin tabs = Skin(FClip.Get(), this).In(u"MC_Tabs"_s);
    // The ears are optional in the skin; the first stands for both in this test.
    if (tabs.Has(u"MC_Ear_0"_s))
        for (const QString& ear : {u"MC_Ear_0"_s, u"MC_Ear_1"_s}) tabs.Clip(ear)->GoToAndPlay(1);
    // Any number other than VIEW_Customs opens the tabs, so the other views can't be reached from
    // outside by argument.
    ShowView(view == VIEW_Customs ? VIEW_Customs : VIEW_Tabs); // the stages, after a battle
}

void TPressorWindowTaboo::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // The glow has no button until SkinDispatch has run. From then on the status is polled each
    // frame, so changes to the data needn't be announced to it.
    if (!IsResourcesLoadCompleted()) return;
    FEffectsBaseGlowBtn.Show(Data().CheckStatus());
}

// The tabs are a plain clip without an entry in FViews, so they are switched by hand and the loop
// starts at VIEW_Tower. FView is set first because Refresh goes by it.
void TPressorWindowTaboo::ShowView(TView view) {
    FView = view;
    Skin(FClip.Get(), this).Clip(u"MC_Tabs"_s)->SetVisible(view == VIEW_Tabs);
    for (quint32 i = VIEW_Tower; i < VIEW_Count; ++i) FViews[i]->SetVisible(i == view);
    Refresh();
}

// Also called by Refresh with the tab already shown, which reopens its panel with the current
// data.
void TPressorWindowTaboo::TabOnSwitch(qint32 tab) {
    FCurTabIndex = tab;
    for (qint32 i = 0; i < TAB_Count; ++i) FTabs[i]->SetVisible(i == tab);
    FTabs[tab]->OpenThisPanel();
}

void TPressorWindowTaboo::Refresh() {
    if (!IsResourcesLoadCompleted() || !FUITab) return;
    if (FView == VIEW_Tabs) TabOnSwitch(FCurTabIndex);
    else FViews[FView]->OpenThisPanel();
}

// --- The seals

void TPressorWindowTaboo::Received(const QList<TTabooHeld>& bag) {
    // The message is the whole bag, so the known seals of the three types are first passed with 0
    // and then those in the message with their counts. If A and B are held and the message names
    // just A, B is left at 0.
    for (const qint32 type : {1, 2, 3})
        for (const auto& cell : Data().GetVectorByType(type)) KeepSeal({cell->Identifier(), 0});
    std::ranges::for_each(bag, KeepSeal);
    Refresh();
}

// Unlike the whole bag, this touches just the seals the packet names.
void TPressorWindowTaboo::PacketPerform_Items(TPacket& packet) {
    std::ranges::for_each(packet.Read<QList<TTabooHeld>>(), KeepSeal);
    Refresh();
}

// The list is complete, so the heroes lose their seals before it is applied; otherwise one no
// longer listed would stay. The loop takes the first seal again and again and ends because each
// deletion shortens the list.
void TPressorWindowTaboo::Received(const QList<TTabooLearned>& learned) {
    for (THero* hero : SLogicsCore->Character()->Heros)
        while (!hero->TabooMounted().isEmpty()) hero->DeleteTabooById(hero->TabooMounted().first()->Identifier());
    std::ranges::for_each(learned, Learn);
    Refresh();
}

QString TPressorWindowTaboo::SealHint(qint32 category, qint32 index) {
    const quint32 id = SealOf(category, index);
    const auto seal = FindRow<TTabooAddition>(id);
    if (!seal) return {};
    // With an empty list, value(0) gives a default Value instead of reading past the end. With
    // several properties a general text replaces the attribute's name, and the amount is still
    // that of the first.
    const Value first = seal->AddProperty.value(0);
    const QString attribute =
        seal->AddProperty.size() > 1 ? QString(Str23) : STRING_COMMON::GetBaseAttributeNameByType(first[0].ToInt());
    return Lines(Str11, seal->Name, attribute, first[1], seal->Name, Data().GetJinShuCountById(id));
}

// What the hero has of a seal now, and what it gives once he has learned it to its end.
QString TPressorWindowTaboo::EffectHint(qint32 category, qint32 index, bool complete, qint32 times) {
    // The first effects grow with the times learned: a value of 10 learned 3 times shows 30. Those
    // of the complete seal are fixed, hence the factor 1, and just their wording depends on
    // complete.
    const auto seal = FindRow<TTabooAddition>(SealOf(category, index));
    if (!seal) return {};
    return QStringList{FORMAT_Learned.Arg(times), AttributesOf(seal->AddProperty, times),
                       (complete ? FORMAT_Whole : FORMAT_NotWhole).Arg(AttributesOf(seal->AddEffectArr, 1))}
        .join(u'\n');
}

// Mind the order: index comes before category here, the reverse of SealOf.
void TPressorWindowTaboo::SeeTaboo(qint32 index, qint32 category, quint32 hero) {
    const quint32 id = SealOf(category, index);
    const auto chapter = FindRow<TTabooBattleConfig>(quint32(FindRow<TTabooAddition>(id)->NeedLevel));
    // The seal names its chapter by NeedLevel, and the chapter sets the level. At an OpenLevel of
    // 40 a main hero of level 39 gets the message and no question is sent, while level 40 passes.
    // Without a row for the chapter there is no such limit.
    if (chapter && quint32(chapter->OpenLevel) > SLogicsCore->Character()->MainHero()->Level)
        return EffectGenerateText(TUtilityString::Format(Str24, chapter->CampaignName));
    FQuestions.Once(Taboo::Learn, {hero, id}, [this](const TTabooLearned& learned) {
        Learn(learned);
        Refresh();
    });
}

// The answer just confirms. Counts in the bag change where Received and PacketPerform_Items take
// them in.
void TPressorWindowTaboo::MakeFun(quint32 seal) {
    FQuestions.Once(Taboo::Synthesis, seal, [this] { EffectGenerateText(STRING_TALISMAN::STRING_COMBINOK); });
}

void TPressorWindowTaboo::BInheritFun(THero& from, THero& to, quint32 cost) {
    // The identifiers are copied now because the question is sent after the player agrees, when
    // the references to the heroes may no longer hold.
    const TTabooInherit heros{from.Identifier(), to.Identifier()};
    Ask(TUtilityString::Format(HELPTIPS_TABOO1, cost),
        [this, heros] { FQuestions.Once(Taboo::Inherit, heros, [this] { EffectGenerateText(Str29); }); });
}

// --- The tower

void TPressorWindowTaboo::RequestTower() {
    FQuestions.Ask(Taboo::Tower, {}, [this](const TTabooTower& tower) { Received(tower); });
}

void TPressorWindowTaboo::CheckIcon() {
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_Taboo, Data().CheckStatus());
}

void TPressorWindowTaboo::Received(const TTabooTower& tower) {
    Data().SetCurGuanQia(tower.Stage);
    Data().ChallengeSurplusCount = qint32(tower.Attempts);
    // Won stages are entered one by one with whether their reward has been taken.
    for (const TTabooStage& stage : tower.Won) Data().AddGuanQiaVec(stage.Identifier, stage.RewardTaken != 0);
    Refresh();
    // Outside Refresh, since the icon has to follow the data even while the window isn't built.
    CheckIcon();
}

QString TPressorWindowTaboo::RewardsHint(const QList<TDailyTaskReward>& rewards) {
    constexpr quint32 TYPE_Taboo = 18;
    QStringList lines;
    for (const TDailyTaskReward& reward : rewards) {
        // Rewards of this type are named by the table of seals; if the row is missing, the general
        // name for type and code is used.
        const auto seal = reward.Type == TYPE_Taboo ? FindRow<TTabooConfig>(reward.Code) : nullptr;
        lines += FORMAT_Reward.Arg(seal ? seal->Name
                                        : STRING_COMMON::GetItemNameByType(qint32(reward.Type), qint32(reward.Code)),
                                   reward.Amount);
    }
    return lines.join(u'\n');
}

void TPressorWindowTaboo::SevenScreenClick(qint32 index, const TTabooBattleConfig& chapter) {
    if (SLogicsCore->Character()->MainHero()->Level < quint32(chapter.OpenLevel)) return EffectGenerateText(Str10);
    // Refused when the status is off and no stage is set; either one alone lets the player in.
    if (!Data().CheckStatus() && Data().CurGuanQia() == 0) return EffectGenerateText(Str9);
    FTProcessorCustoms->CurScreenindex = index;
    ShowView(VIEW_Customs);
}

void TPressorWindowTaboo::AddTimesCS() {
    const QuandrisSevrinData& privilege = *SLogicsCore->SevrinData();
    constexpr qint32 type = QuandrisSevrinData::TYPE_Taboo;
    const qint32 count = privilege.Type_Count_Vector[type];
    // The price is picked by the difference between the privilege's value and the count: 5 and 3
    // give index 2, the third price. A count of 0 or less takes the first, and an index past the
    // end the last.
    const Value gold = AtOrLast(FResetArr.AsList(), count <= 0 ? 0 : privilege.GetValueByTypeCopy(type) - count);
    // The answer brings no number of attempts, so the tower is asked for again after it.
    Ask(Lines(TUtilityString::GetText(HELPTIPS_TABOO), gold, privilege.CurLevel(), count),
        [this] { FQuestions.Once(Taboo::AddTimes, {}, [this] { RequestTower(); }); });
}

void TPressorWindowTaboo::FirebtnBack(quint32 stage) {
    FQuestions.Once(Taboo::Fight, stage, [this](quint32 changed) {
        BattleStart({CONST_BATTLE::BattleType_Taboo});
        // The tower is asked for again just when the server reports a change.
        if (changed != 0) RequestTower();
    });
}

void TPressorWindowTaboo::AutoFightFun(quint32 chapter) {
    FQuestions.Once(Taboo::AutoFight, chapter, [this](const QList<TTabooCleared>& cleared) {
        // Lowered here at once, and not below 0, so that the button and the icon are right before
        // the answer to RequestTower brings the server's number.
        if (Data().ChallengeSurplusCount > 0) --Data().ChallengeSurplusCount;
        // The log gets its entries before ShowView opens it.
        FTProcessorLog->SetValue(cleared);
        ShowView(VIEW_Log);
        FTProcessorCustoms->UpdateAutoBtn();
        RequestTower();
        CheckIcon();
    });
}

void TPressorWindowTaboo::GetTongGuanReward(quint32 stage) {
    FQuestions.Once(Taboo::Award, stage, [this, stage] {
        // The answer carries no rewards, so the text comes from the row of the stage. The stage is
        // then marked as taken here, without asking for the tower again.
        EffectGenerateText(Rewards::Received(FindRow<TTabooBattle>(stage)->ClearanceRewardsVect));
        Data().AddGuanQiaVec(stage, true);
        Refresh();
    });
}
