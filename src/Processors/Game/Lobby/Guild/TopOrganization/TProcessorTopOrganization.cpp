/*
 * Runs the guild tournament: it owns ten screens, shows them over or in place of the main one, and
 * keeps them in step with the week's calendar. A timer works out the current phases each second
 * through FollowWeek; when one begins, AskStatus asks the server anew, and the answers go into the
 * shared TTopOrganizationData, from which the screens draw. Construct makes the screens and joins
 * their callbacks, SkinDispatch gives them their clips, and after that MountPerform may show them.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorTopOrganization.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowBet.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowFinalBattleField.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowFinalMatchList.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowGVG2Report.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowJoinMember.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowOrganizationJoin.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowOrganizationRanking.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowSeeReport.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowTopOrganization.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace CONST_TOPORGANIZATION;

TProcessorTopOrganization::TProcessorTopOrganization() = default;
TProcessorTopOrganization::~TProcessorTopOrganization() = default;

void TProcessorTopOrganization::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    using T = TProcessorTopOrganization;
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_TopOrganization);
    SetLooks(RESOURCESID_Swf_TopOrganization, u"MC_TopOrganization"_s);

    // Gives each screen the same four callbacks and enters it in FScreens, which the methods that
    // hide all but the main screen go through. A screen made without it would be missed by them.
    const auto make = [this]<class S>(Ref<S>& screen) {
        screen = Create<S>(this);
        screen->OnClose = Bind<&T::ProcessorOnClose>(this);
        screen->OnReturnMainUI = Bind<&T::ProcessorOnReturnMainUI>(this);
        screen->OnEffectText = [this](const QString& text) { EffectGenerateText(text); };
        screen->OnAsk = [this](const QString& question, std::function<void()> agreed) { Ask(question, agreed); };
        FScreens += screen.Get();
    };
    make(FMain);
    make(FJoinMember);
    make(FOrganizationJoin);
    make(FSeeReport);
    make(FOrganizationRanking);
    make(FGVG2Report);
    make(FFinalMatchList);
    make(FHistoryMatchList);
    make(FBet);
    make(FFinalBattleField);

    FMain->OnOpenWarUI = Bind<&T::ProcessorOnOpenWarUI>(this);
    FMain->JoinOnClick = Bind<&T::ProcessorJoinOnClick>(this);
    FMain->ApplyOnClick = Bind<&T::ProcessorApplyOnClick>(this);
    FOrganizationJoin->ConfirmJoinOnClick = Bind<&T::ProcessorConfirmJoinOnClick>(this);
    FSeeReport->OnOpenRankingUI = Bind<&T::ProcessorOnOpenSequenceRankingUI>(this);
    FSeeReport->OnReportReqest = Bind<&T::ProcessorOnReportReqest>(this);
    // The list knows just the match, so zeros stand for the other two arguments; the bet's own
    // screen passes all three to the same method.
    FFinalMatchList->BetOnClick = [this](const TGVG3Match& match) { ProcessorBetOnClick(match, 0, 0); };
    FFinalMatchList->LookOnClick = Bind<&T::ProcessorLookOnClick>(this);
    FBet->BetOnClick = Bind<&T::ProcessorBetOnClick>(this);
}

void TProcessorTopOrganization::PacketRegisterRoutines() {
    using T = TProcessorTopOrganization;
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&T::TakeReport>(PACKETID_SC_TopOrganization_Report_Notify_Ret, this);
    FPacketRoutines.Register<&T::TakeTopNotify>(PACKETID_SC_TopOrganization_GVG3_GetTopNotify_Ret, this);
    // AskStatus asks the first two of these questions as well, and both ways end in the same
    // method, so news and answers are treated alike.
    FQuestions.Hear(GVG1IsNotifyReport, [this](quint32 battling) { TakeIsBattling(battling); });
    FQuestions.Hear(GVG2IsNotifyReport, [this](quint32 battling) { TakeGVG2IsBattling(battling); });
    FQuestions.Hear(GVG2HistoryReport, [this](const TGVG2BattleReports& reports) { TakeGVG2Reports(reports); });
}

void TProcessorTopOrganization::SkinDispatch(const Skin&) {
    const struct {
        TTournamentScreen* Screen;
        QString Looks;
        quint32 Help = 0;
    } screens[] = {
        {FMain.Get(), {}, GVG_Tips_01},
        {FSeeReport.Get(), u"MC_GVGSeeReport"_s, GVG_Tips_05},
        {FGVG2Report.Get(), u"MC_GVG2Report"_s, GVG_Tips_06},
        {FFinalMatchList.Get(), u"MC_GVGFinalMatchList"_s, GVG_Tips_07},
        {FHistoryMatchList.Get(), u"MC_GVGHistoryMatchList"_s},
        {FJoinMember.Get(), u"MC_GVGJoinMember"_s},
        {FOrganizationJoin.Get(), u"MC_GVGOrganizationJoin"_s, GVG_Tips_08},
        {FOrganizationRanking.Get(), u"MC_GVGRanking"_s},
        {FBet.Get(), u"MC_GVGBet"_s},
        {FFinalBattleField.Get(), u"MC_GVGBattleField"_s},
    };
    // A screen without looks, the main one, takes the window's own clip. The others get a clip
    // made from the class of that name, centred and hidden until they are opened.
    for (const auto& [screen, looks, help] : screens) {
        Ref<DisplayNode> clip = FClip;
        if (!looks.isEmpty()) {
            clip = TUtilityReflection::CreateDisplayObjectInstance(looks);
            // The clip is used right below, so a missing class ends the loading here with its name
            // in the message.
            if (!clip) throw Failure(u"No module has the class "_s + looks);
            clip->SetName(looks);
            ComponentBoundsCenter(clip, clip->Width(), clip->Height());
            AddChild(clip);
            screen->SetVisible(false);
        }
        auto& timeline = dynamic_cast<TimelineClip&>(*clip);
        screen->Perform_UIDispatch(&timeline);
        // A screen listed without a help number, such as FBet, isn't searched for a help button.
        if (help != 0) Overlayers().Tools_Help(Skin(&timeline, this).Button(u"BTN_Help"_s).Get(), help);
    }
}

bool TProcessorTopOrganization::ShortcutOpens(Object*) {
    // An OrgId of 0 means that the player has no guild; then a text tells why the window stays
    // shut.
    const bool isMember = SLogicsCore->Organization()->OrgId != 0;
    if (!isMember) EffectGenerateText(STRING_TOPORGANIZATION::STRING_NoOrganization);
    return isMember;
}

void TProcessorTopOrganization::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    for (TTournamentScreen* screen : FScreens) screen->SetVisible(screen == FMain.Get());
    // Has to come before the main screen is drawn, because a new joining phase resets the data
    // that it draws from. It also sets the GVG3 phase, which the next line puts back to 0.
    FollowWeek();
    FMain->UpdateGVG3UI(0); // until the next second
    FMain->UpdateUI();
    // Mounting twice without an unmount would otherwise leave two timers running.
    Clock::Cancel(FTimer);
    FTimer = Clock::Every<&TProcessorTopOrganization::TimeOnTimer>(1000, this);
}

void TProcessorTopOrganization::AskServer() {
    SNetworkCore->PacketSend(PACKETID_CS_Organization_LoadMemberListReq); // the guild's window hands them over
    AskStatus();
}

void TProcessorTopOrganization::Unmount() {
    Clock::Cancel(FTimer);
    TProcessorLobbyWindows::Unmount();
}

void TProcessorTopOrganization::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (!Visible() || !IsResourcesLoadCompleted()) return;
    // The order of the two tests matters: the flag is cleared only while the reports are on
    // screen, so reports that come while it is hidden are drawn once it shows.
    if (FSeeReport->Visible() && std::exchange(FHasNewReports, false)) FSeeReport->UpdateUI();
    if (!FFinalMatchList->Visible()) return;
    const quint32 battle = Data().BattleCDtime, now = STimingCore->GetServerTime();
    // The times are unsigned: with the battle at 1000 and the clock at 1010, a plain subtraction
    // would give 4294967286 instead of 0.
    FFinalMatchList->UpdateCDTimeText(battle > now ? battle - now : 0);
}

void TProcessorTopOrganization::SetOrgMemberListData(const QList<TBaseOrganizationMember>& members) {
    FOrganizationJoin->SetOrgMemberListData(members);
}

TTopOrganizationData& TProcessorTopOrganization::Data() { return *SLogicsCore->TopOrganizationData(); }

// --- The calendar

TTournamentWeek TProcessorTopOrganization::Week() {
    // Worked out anew at each call from the server's time, so a new week is noticed without any
    // reset from outside.
    return {STimingCore->ClientDate(STimingCore->GetServerTime()), ConfigValueOrNone};
}

void TProcessorTopOrganization::TimeOnTimer() {
    // The clock ticks each second, but the server is asked only when a phase has begun.
    if (FollowWeek()) AskStatus();
}

// True once for each phase in a week: if phase 3 is seen on three ticks, the answers are true,
// false, false. Phase 0 stands for none and never begins. The local and the GVG2 phases share the
// one list, so their numbers must differ, or the second to come would be taken for seen.
bool TProcessorTopOrganization::Begins(quint32 phase) {
    if (phase == 0 || FOnceTexts.contains(phase)) return false;
    FOnceTexts += phase;
    return true;
}

bool TProcessorTopOrganization::FollowWeek() {
    const TTournamentWeek week = Week();
    const quint32 now = STimingCore->GetServerTime();
    // Has to happen before Begins is called, or last week's phases would keep this week's from
    // beginning.
    if (std::exchange(FMonday, week.Monday) != week.Monday) FOnceTexts.clear();

    const quint32 local = week.LocalPhase(now), gvg2 = week.GVG2Phase(now);
    // Both are called before either result is used. Begins records the phase, so joining the calls
    // with || would skip the second one whenever the first is true.
    const bool localBegins = Begins(local), gvg2Begins = Begins(gvg2);
    if (localBegins) {
        // A new round of joining drops last week's data and reports and sets the GVG2 button back
        // too. The local button is then set below, as for any other phase that begins.
        if (local == TYPE_JoinStart) {
            Data().Reset();
            FSeeReport->Reset();
            FMain->OpenGVG2ButtonStatus(TYPE_JoinStart);
        }
        if (local == TYPE_EnterStart) FSeeReport->Reset();
        FMain->OpenButtonStatus(local);
    }
    if (gvg2Begins) {
        FMain->OpenGVG2ButtonStatus(gvg2);
        if (gvg2 == TYPE_GVG2Enter || gvg2 == TYPE_GVG2Start)
            FGVG2Report->UpdateBattleStartTips(gvg2 == TYPE_GVG2Enter);
    }
    // Not bound to a beginning, so the final's part of the main screen is brought up to date at
    // each call.
    FMain->UpdateGVG3UI(week.GVG3Phase(now));
    return localBegins || gvg2Begins;
}

// How the guild stands in the rounds that have come so far.
void TProcessorTopOrganization::AskStatus() {
    // Each answer stores its value and redraws by itself, so the answers may come in any order.
    // The times narrow the questions to rounds that have come: between the end of the first round
    // and the start of the second, the GVG2 data and guilds are asked for, but not yet whether a
    // battle is on, nor the guild's rank in the final.
    const TTournamentWeek week = Week();
    const quint32 now = STimingCore->GetServerTime();
    FQuestions.Ask(GVG1GetGuildApply, SLogicsCore->Organization()->OrgId, [this](quint32 status) {
        Data().ApplyStatus = status;
        FMain->UpdateUI();
    });
    FQuestions.Ask(GVG1IsSubmitBtlData, {}, [this](quint32 submitted) {
        Data().IsSubmitData = submitted;
        FMain->UpdateUI();
    });
    FQuestions.Ask(GVG1IsNotifyReport, {}, [this](quint32 battling) { TakeIsBattling(battling); });
    if (now < week.GVGFirstEndingTimes) return;
    FQuestions.Ask(GVG2IsSubmitBtlData, {}, [this](quint32 submitted) {
        Data().GVG2IsSubmitData = submitted;
        FMain->UpdateUI();
    });
    AskGVG2Orgs();
    if (now >= week.GVG2ndStartTimes)
        FQuestions.Ask(GVG2IsNotifyReport, {}, [this](quint32 battling) { TakeGVG2IsBattling(battling); });
    if (now < week.GVG2ndReportEndTimes) return;
    FQuestions.Ask(GVG3GetUserGuildInfo, {}, [this](const TGVG3Own& own) {
        Data().GVG3MyOrgStatus = own.Status;
        Data().GVG3MyOrgRank = own.Rank;
        FMain->UpdateUI();
    });
}

// --- The screens

void TProcessorTopOrganization::ProcessorOnOpenWarUI(quint32 war) {
    // A value that is none of the three opens nothing.
    if (war == TYPE_LocalServer) ProcessorOpenLocalServerWar();
    if (war == TYPE_CrossServerFirst) ProcessorOpenCrossServerFirstWar();
    if (war == TYPE_CrossServerFinal) ProcessorOpenCrossServerFinalWar();
}

// The main screen is hidden here and comes back through ProcessorOnClose.
void TProcessorTopOrganization::ShowInstead(TTournamentScreen& screen) {
    FMain->SetVisible(false);
    screen.Open();
}

// The first screen shows again, unless another one that stands in its place is still there.
void TProcessorTopOrganization::ProcessorOnClose(TTournamentScreen& screen) {
    // The main screen has nothing behind it, so closing it closes the whole window.
    if (&screen == FMain.Get()) return ProcessorClose();
    // Must come before the check below, or the closing screen would count as still there and the
    // main one would stay hidden.
    screen.SetVisible(false);
    // Screens that lie on top of another are not in this list. Closing FBet above a visible
    // FFinalMatchList therefore leaves the main screen hidden, while closing it above the main one
    // changes nothing there.
    const QList<TTournamentScreen*> instead{FSeeReport.Get(), FGVG2Report.Get(), FFinalMatchList.Get(),
                                            FHistoryMatchList.Get()};
    FMain->SetVisible(std::ranges::none_of(instead, [](const auto* each) { return each->Visible(); }));
    // The server is told when the final's list closes, and its answer needs no handling. The other
    // screens close without a word to it.
    if (&screen != FFinalMatchList.Get()) return;
    FSwitchSign = REQUEST_CloseReportUI;
    FQuestions.Ask(GVG3OpenReportWindows, FSwitchSign, [] {});
}

void TProcessorTopOrganization::ProcessorOnReturnMainUI() {
    // Goes straight back to the main screen, whichever screens were open, where ProcessorOnClose
    // would close one at a time.
    for (TTournamentScreen* screen : FScreens) screen->SetVisible(screen == FMain.Get());
    FGVG2Report->Reset();
}
