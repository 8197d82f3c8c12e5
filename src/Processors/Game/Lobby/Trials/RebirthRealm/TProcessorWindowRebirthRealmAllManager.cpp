/*
 * Joins the realm's panels to the server: the manager reports clicks through callbacks, and the
 * handlers here check them against the shared TRebirthRealmBaseData, ask through FQuestions and
 * write the answer back before redrawing. A fight goes from Challenge_BtnFun, which chooses the
 * group, over Chanllge_Btn, which asks, to Fought. A turn of the corona goes from BeginFun over
 * Turned to Valuation_haveProperty, which books the win once the pointer has stopped. A fight
 * without the player goes from AutoBtnClickBack over AutoFought and a countdown to BackFun.
 * SkinDispatch has to build the manager and set its callbacks before a panel is opened.
 */
#include "Processors/Game/Lobby/Trials/RebirthRealm/TProcessorWindowRebirthRealmAllManager.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/NightPowerRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_REBIRTHREALM.h"
#include "Resources/Strings/STRING_TONGLING.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_SHORTCUTS;
using namespace STRING_REBIRTHREALM;
using namespace STRING_TONGLING;

namespace {
constexpr quint32 RebirthRealm_Resource = 0x07000000 + CONST_MODULES::MODULE_RebirthRealm;
constexpr quint32 ARTICLE_HardReward = 14111299;
// BackFun names the samsara stuff as the reward up to this group, and ARTICLE_HardReward above it.
constexpr qint32 GROUP_LastEasy = 3;
} // namespace

void TProcessorWindowRebirthRealmAllManager::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_RebirthRealm);
    SetLooks(RebirthRealm_Resource, u"MC_RebirthRealm"_s);
}

// The data belongs to the logics core, and the manager gets a pointer to the same object, so a
// change made here shows as soon as a panel is redrawn.
TRebirthRealmBaseData& TProcessorWindowRebirthRealmAllManager::Data() { return *SLogicsCore->RebirthRealmBaseData(); }

void TProcessorWindowRebirthRealmAllManager::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FQuestions.Hear(Rebirth::State, [this](const TRebirthState& state) { Initialised(state); }); // the start asks
}

void TProcessorWindowRebirthRealmAllManager::SkinDispatch(const Skin& skin) {
    // Set before the manager exists, because its samsara panel counts and shows this item whenever
    // it is drawn.
    Data().SixSamsaraStuffId = ConfigValueOrNone(CONST_CONFIGVALUE::BLOODSOUL_REBIRTH_LVUP).ToIntOrZero();
    FDaoJiTime = ConfigValueOrNone(RebirthRealm_AutoTime).ToIntOrZero();
    FSevrinZhiLiLevel = Configured(RebirthRealm_AutoPrivilege);
    skin.Clip(u"MC_Countdown"_s, FCountdownClip);
    FCountdownClip->SetVisible(false);
    FManager = Create<TManager>(this, FClip.Get(), &Data());
    SetCallbacks();
    FUIWindowInfor = Create<TUIWindowInformation>(this);
    // Closing the result of an automatic fight asks for the history again, which brings the
    // automatic buttons up to date.
    FUIWindowInfor->OnOK = [this](auto*) { AskServer(); };
    FUIWindowInfor->Centre();
    TUtilityUIWindow::SetupWindowInformation(FUIWindowInfor);
}

// The manager calls these functions without testing them, and an empty std::function throws, so a
// callback added there must also be set here. OnHint and OnQueryAutoHint are needed even without a
// click, as drawing the realm panel calls them.
void TProcessorWindowRebirthRealmAllManager::SetCallbacks() {
    using T = TProcessorWindowRebirthRealmAllManager;
    // Makes a callback for a fixed panel; the panel is copied into the inner function, which
    // outlives this call.
    const auto open = [this](TManager::TPanel panel) { return [this, panel] { FManager->OpenPanelByIndex(panel); }; };
    FManager->OnClose = Bind<&T::ProcessorClose>(this);
    FManager->CloseFun = open(TManager::PANEL_Entry);
    FManager->MC_GotoSixRebirthFun = open(TManager::PANEL_SixRebirth);
    FManager->MC_GotoDestinyCoronaFun = open(TManager::PANEL_DestinyCorona);
    FManager->MC_GotoRebirthRealmFun = [this](qint32 tier) { FManager->OpenPanelByIndex(TManager::PANEL_Realm, tier); };
    FManager->Challenge_BtnFun = Bind<&T::Challenge_BtnFun>(this);
    FManager->Chanllge_Btn = Bind<&T::Chanllge_Btn>(this);
    FManager->BeginFun = Bind<&T::BeginFun>(this);
    FManager->EndFun = Bind<&T::Valuation_haveProperty>(this);
    FManager->UpgradeBtn = Bind<&T::UpgradeBtn>(this);
    FManager->AutoBtnClickBack = Bind<&T::AutoBtnClickBack>(this);
    FManager->OnQueryAutoHint = [this](qint32 group) { return AutoHint(group); };
    FManager->OnHint = [this](DisplayNode* node, const QString& hint) { Overlayers().HintOn(node, hint); };
    FManager->TurntableTipMove = Bind<&T::TurntableTipMove>(this);
    FManager->TurntableTipOut = [this] { ProcessorTipOnOut(); };
    FManager->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FManager->OnItemOut = [this] { UIComponentsHintOnOut(); };
}

void TProcessorWindowRebirthRealmAllManager::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The caller may name a panel as a qint32; without one the entry is shown. A number out of
    // range also ends at the entry, as OpenPanelByIndex checks it.
    FManager->OpenPanelByIndex(arguments.BytesAvailable() ? arguments.Read<qint32>() : TManager::PANEL_Entry);
}

void TProcessorWindowRebirthRealmAllManager::LogicsPerform() {
    if (FManager) FManager->UpdatePerform();
    // The clip's visibility is also the sign that a countdown runs: AutoFought shows it and
    // BackFun hides it, so BackFun is not reached again until the next automatic fight.
    if (FCountdownClip && FCountdownClip->Visible()) {
        Skin(FCountdownClip, this).Text(u"TF_Time"_s)->SetText(TGameUtil::fomatSmallTime(FCountdown.Seconds()));
        if (FCountdown.TakeEnd()) BackFun();
    }
    TProcessorLobbyWindows::LogicsPerform();
}

void TProcessorWindowRebirthRealmAllManager::CheckIcon() {
    // The icon is marked while no challenge has been counted today, so this must be called after
    // each change of TodayChallengeTimes.
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_RebirthRealm, Data().TodayChallengeTimes == 0);
}

// Keeps the number of turns and the flag in step: BeginFun tests the flag, while the corona panel
// shows the number.
void TProcessorWindowRebirthRealmAllManager::SetTurns(quint32 turns) {
    Data().TurntableTurnTimes = qint32(turns);
    Data().TurntableIsCanMove = turns != 0;
}

void TProcessorWindowRebirthRealmAllManager::AskServer() {
    FQuestions.Ask(Rebirth::History, {}, [this](const TRebirthHistory& history) {
        // One entry for each group, at group - 1: the identifier of a TRebirth_battle row, or 0
        // where the group can't be fought automatically.
        Data().AutoBtnIsCanClcik = history.Stages;
        FManager->UpdateAutoBtnState();
    });
}

void TProcessorWindowRebirthRealmAllManager::Initialised(const TRebirthState& state) {
    TRebirthRealmBaseData& data = Data();
    // Clears the old state first, so that what follows starts from a fresh day and not from the
    // last one's values.
    data.initilizationData();
    data.TodayChallengeTimes = qint32(state.Challenges);
    data.todayChallengeType = qint32(state.Group);
    if (state.Group != 0) data.AssisttodayChallengeType = qint32(state.Group); // a new day leaves him where he is
    data.SetCurCustomId(qint32(state.Passed));
    SetTurns(state.Turns);
    data.SetSixSamsaraId(qint32(state.SixSamsara));
    data.AddAttributeVec1_Obj = state.Won;
    data.AddAttributeVec2_Obj = state.Sectors;
    CheckIcon();
    // The state is heard from the moment the routines are registered, which may be before the skin
    // has created the manager. The data is kept all the same and drawn when a panel opens.
    if (!FManager) return;
    FManager->SixRebirthPanelUpdateManual();
    FManager->CustomPanelUpdateManual();
    FManager->DestinyCoronaPanelUpdateManual();
    FManager->RebirthRealmPanelUpdateManual();
}

// --- Fights

void TProcessorWindowRebirthRealmAllManager::Challenge_BtnFun(qint32 group) {
    if (Data().IsPassCustom()) return EffectGenerateText(Throuded);
    // A todayChallengeType of 0 means that no group has been begun today. After the first fight
    // only that same group is let in: with 4 begun, 5 is refused and 4 opens its stages again.
    if (Data().todayChallengeType != 0 && Data().todayChallengeType != group) return EffectGenerateText(NotComeIn);
    // This is just the choice, which the stages panel and Chanllge_Btn read. todayChallengeType
    // follows in Fought, when the server has answered.
    Data().AssisttodayChallengeType = group;
    FManager->OpenPanelByIndex(TManager::PANEL_Stages);
}

void TProcessorWindowRebirthRealmAllManager::Chanllge_Btn() {
    FQuestions
        .Ask(Rebirth::Combat, quint32(Data().AssisttodayChallengeType),
             [this](const TRebirthFought& fought) { Fought(fought); })
        .Locks([this](bool waits) { FManager->ChangeWaitStatus(waits); });
}

void TProcessorWindowRebirthRealmAllManager::Fought(const TRebirthFought& fought) {
    BattleStart({CONST_BATTLE::BattleType_RebirthRealm});
    TRebirthRealmBaseData& data = Data();
    data.SetCurCustomId(qint32(fought.Passed));
    // Compares before the next line makes both equal, so that a group counts once and not once for
    // each stage. With nothing begun and group 4 chosen, the first answer raises the count from 0
    // to 1; the second stage of group 4 leaves it at 1.
    if (data.todayChallengeType != data.AssisttodayChallengeType) ++data.TodayChallengeTimes;
    data.todayChallengeType = data.AssisttodayChallengeType;
    SetTurns(fought.Turns);
    CheckIcon();
}

void TProcessorWindowRebirthRealmAllManager::AutoBtnClickBack(qint32 group) {
    // CurAutoFireIndex has to stay the group that was asked for until the answer is in, since
    // AutoFought and BackFun rely on it. A click on another group meanwhile is therefore dropped.
    if (FQuestions.Waits(Rebirth::AutoFight)) return;
    CurAutoFireIndex = group;
    FQuestions.Once(Rebirth::AutoFight, quint32(group),
                    [this](const TRebirthAutoFought& fought) { AutoFought(fought); });
}

// Books the result at once; the countdown merely delays the message about it. The rewards are kept
// in the data until BackFun puts them into the text.
void TProcessorWindowRebirthRealmAllManager::AutoFought(const TRebirthAutoFought& fought) {
    SetTurns(fought.Turns);
    Data().AutoFireGetRewardCount = fought.Rewards;
    Data().SetCurCustomId(qint32(fought.Passed));
    Data().todayChallengeType = Data().AssisttodayChallengeType = CurAutoFireIndex; // he can go on from there
    ++Data().TodayChallengeTimes;
    FCountdown.Start(quint32(FDaoJiTime));
    FCountdownClip->SetVisible(true);
    // Must follow the raised count: the buttons need a TodayChallengeTimes of 0, so this disables
    // them for all groups shown.
    FManager->UpdateAutoBtnState();
    CheckIcon();
}

void TProcessorWindowRebirthRealmAllManager::BackFun() {
    FCountdownClip->SetVisible(false);
    const TRebirthRealmBaseData& data = Data();
    // Group 2 names the samsara stuff, group 5 the hard reward. If the row isn't found, the name
    // stays empty.
    const auto item =
        FindRow<TArticle>(CurAutoFireIndex <= GROUP_LastEasy ? quint32(data.SixSamsaraStuffId) : ARTICLE_HardReward);
    // The groups count from 1 and the list from 0, so group 5 reads entry 4. A row that isn't
    // found gives stage 0 in the text.
    const auto stage = FindRow<TRebirth_battle>(data.AutoBtnIsCanClcik[size_t(CurAutoFireIndex - 1)]);
    FUIWindowInfor->SetText(TUtilityString::Format(AutoFireTip, stage ? stage->SStage : 0,
                                                   item ? item->Name : QString(), data.AutoFireGetRewardCount));
    FUIWindowInfor->SetVisible(true);
}

QString TProcessorWindowRebirthRealmAllManager::AutoHint(qint32 group) const {
    const auto privilege = FindRow<TNightPowerPrivilege>(FSevrinZhiLiLevel);
    // The hint names the level at which the configured privilege begins, or 0 if its row isn't
    // found. TONGLING_99 is indexed from 0, so the group must be at least 1.
    return TUtilityString::Format(TONGLING_100, TONGLING_99[group - 1], privilege ? privilege->Needlevel : 0);
}

// --- The turntable

QString TProcessorWindowRebirthRealmAllManager::AmountText(double amount) {
    // 0.055 becomes "5.5%", while 12.7 becomes "12", as the fraction is cut off and not rounded.
    // Exactly 1 counts as an amount, and 0 would read "0.0%".
    return amount < 1 ? QString::number(amount * 100, 'f', 1) + u'%' : QString::number(qint64(amount));
}

void TProcessorWindowRebirthRealmAllManager::BeginFun() {
    // The corona opens once today's group is passed, and then needs a turn left; each refusal has
    // its own text.
    if (!Data().IsPassCustom()) return EffectGenerateText(TONGLING_52);
    if (!Data().TurntableIsCanMove) return EffectGenerateText(TONGLING_51);
    FQuestions.Once(Rebirth::Turn, {}, [this](const TRebirthTurned& turned) { Turned(turned); });
}

void TProcessorWindowRebirthRealmAllManager::Turned(const TRebirthTurned& turned) {
    TRebirthRealmBaseData& data = Data();
    // The win is only noted here, so that the player doesn't learn it before the pointer stops.
    // Valuation_haveProperty adds it to the attributes when the manager calls EndFun.
    data.AttribType = qint32(turned.Won.type);
    data.AttribNum = turned.Won.num;
    SetTurns(turned.Turns);
    const auto sector = std::ranges::find(data.AddAttributeVec2_Obj, turned.Won.type, &TRebirthAttribute::type);
    const bool there = sector != data.AddAttributeVec2_Obj.end();
    // The pointer is sent to the place of the won type in the list, counted from 0: with types 3,
    // 7 and 9 on the corona, a won 7 gives sector 1. A type that isn't there sends it to sector 0.
    FManager->PointerTurntableStart(there ? qint32(sector - data.AddAttributeVec2_Obj.begin()) : 0);
}

// The pointer stands: what it shows joins what was won before.
void TProcessorWindowRebirthRealmAllManager::Valuation_haveProperty() {
    TRebirthRealmBaseData& data = Data();
    // Without a noted win there is nothing to add. The noted win isn't cleared below, so this must
    // run once for each turn; the manager sees to that by stopping its animation before it calls
    // EndFun.
    if (data.AttribType == 0 || data.AttribNum == 0) return;
    const auto type = quint32(data.AttribType);
    const auto known = std::ranges::find(data.AddAttributeVec1_Obj, type, &TRebirthAttribute::type);
    // One entry is kept for each type: a first win adds it, later ones add up, so 0.02 and then
    // 0.03 make 0.05. TurntableTipMove relies on this when it takes the first match.
    if (known == data.AddAttributeVec1_Obj.end()) data.AddAttributeVec1_Obj += {type, data.AttribNum};
    else known->num += data.AttribNum;
    EffectGenerateText(TUtilityString::Format(STRING_COMMON::SixFary_GetProperty,
                                              STRING_COMMON::GetBaseAttributeNameByType(data.AttribType),
                                              AmountText(data.AttribNum)));
}

void TProcessorWindowRebirthRealmAllManager::TurntableTipMove() {
    QString text;
    // Goes by the sectors and not by the wins, so the tip also lists what can still be won. Such a
    // type gets a plain "0", since AmountText would make a percentage of it.
    for (const TRebirthAttribute& sector : Data().AddAttributeVec2_Obj) {
        const auto& won = Data().AddAttributeVec1_Obj;
        const auto known = std::ranges::find(won, sector.type, &TRebirthAttribute::type);
        text += STRING_COMMON::GetBaseAttributeNameByType(qint32(sector.type)) + u'+' +
                (known == won.end() ? u"0"_s : AmountText(known->num)) + u'\n';
    }
    THint hint;
    hint.SetCaption(text);
    ProcessorTipOnOver(hint);
}

// --- The six samsara

void TProcessorWindowRebirthRealmAllManager::UpgradeBtn() {
    const quint32 has =
        SLogicsCore->Character()->Appliances().GetAllCountByTempletID(quint32(Data().SixSamsaraStuffId));
    // Checked here because the button stays enabled when the stuff is short; the player gets this
    // text as the reason.
    if (has < quint32(Data().SixSamsaraStuffNum())) return EffectGenerateText(TONGLING_54);
    FQuestions.Once(Rebirth::Upgrade, {}, [this](quint32 level) {
        // The answer is the new samsara identifier, from which the panel takes the name, level,
        // attributes and cost, so it must be set before redrawing.
        Data().SetSixSamsaraId(qint32(level));
        FManager->SixRebirthPanelUpdateManual();
        EffectGenerateText(TONGLING_53);
    });
}
