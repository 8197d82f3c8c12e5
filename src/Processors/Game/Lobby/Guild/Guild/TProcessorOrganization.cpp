/*
 * Runs the guild's windows: it creates them, wires their callbacks, gives them their skins and
 * keeps one of them showing at a time. Windows read the guild's record and FLists, so packet
 * handlers change those and UpdateUI brings the visible window up to date. ConstructWindows must
 * run before SkinDispatch, and UpdateUI does nothing until MountPerform has opened the processor.
 * Apart from the windows, it follows two states, a donation still to be made and ripe fruit, which
 * together decide whether the guild's shortcut glows; these are refreshed even while the guild is
 * closed.
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowCallPet.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgApplyAndPower.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgCreate.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgDonate.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgPower.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationActivity.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationMain.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;
using namespace STRING_ORGANIZATION;

namespace {
// LEVEL_Tree is the lowest guild level at which fruit counts for the glow: at level 4 ripe fruit
// is ignored, at 5 it lights the shortcut.
constexpr quint32 TUTORIAL_Close = 2403, LEVEL_Tree = 5;
} // namespace

TBaseOrganization& TProcessorOrganization::Guild() { return *SLogicsCore->Organization(); }

// Constructor and destructor are defined here because the header only forward-declares the window
// classes held by its Ref members, while here they are complete.
TProcessorOrganization::TProcessorOrganization() = default;
TProcessorOrganization::~TProcessorOrganization() = default;

void TProcessorOrganization::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Organization);
    SetLooks(CONST_ORGANIZATION::RESOURCESID_Swf_OrganizationMain, u"MC_OrganizationMain"_s);
    FConfirmation = Create<TUIWindowConfirmation>(parent);
    ConstructWindows();
    SLobbyNews->Day.Hear(this, [this] { OrganizationIconEffectDataReq(); }); // he can donate and pick again
    // Entering the town asks again for what the shortcut's glow depends on; entering the beast's
    // stage closes the guild if it is open.
    SLobbyNews->Scene.Hear(this, [this](quint32 packet) {
        if (packet == PACKETID_SC_Enter_Town) OrganizationIconEffectDataReq();
        if (packet == PACKETID_SC_Enter_OrganizeBossStage) OnCloseMePanel();
    });
}

void TProcessorOrganization::ConstructWindows() {
    using T = TProcessorOrganization;
    // The window's class is deduced from the Ref passed in, so one lambda builds them all with the
    // same callbacks. Callbacks that differ are assigned after it has run, or they would be
    // overwritten.
    const auto make = [this]<class W>(Ref<W>& window) {
        window = Create<W>(this, &FLists);
        window->OnClose = Bind<&T::ShowMain>(this);
        window->OnEffectText = [this](const QString& text) { EffectGenerateText(text); };
        window->OnAsk = Bind<&T::AskPlayer>(this);
        window->OnPay = Bind<&T::Pay>(this);
        window->OnHint = [this](DisplayNode* node, const QString& hint) { Overlayers().HintOn(node, hint); };
        window->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
        window->OnItemOut = [this](TInventory&) { UIComponentsHintOnOut(); };
        FWindows += window.Get();
    };
    make(FProcessorWindowOrganizationMain);
    make(FProcessorWindowOrganizationActivity);
    make(FProcessorWindowOrgCreate);
    make(FProcessorWindowOrgApplyAndPower);
    make(FProcessorWindowOrgDonate);
    make(FProcessorWindowOrgPower);
    make(FCallPetPanel);
    // This relies on FCallPetPanel being made last. Out of the list, it isn't hidden when Show
    // picks the activities, nor asked or updated with the other windows; Show and Unmount hide it
    // by hand.
    FWindows.removeLast(); // it lies over the activities

    FProcessorWindowOrgApplyAndPower->OnSwitchPower = Bind<&T::SwitchPower>(this);
    auto& main = *FProcessorWindowOrganizationMain;
    // Replaces the ShowMain given by make: closing the main window must leave the guild, or the
    // list of guilds, and not just show the same window again.
    main.OnClose = Bind<&T::OnOrgClose>(this);
    main.ClickMainPartOrgActivityOk = Bind<&T::OnOrgActivityOkClick>(this);
    main.ClickCreateOrg = [this] { Show(FProcessorWindowOrgCreate.Get()); };
    main.ClickBtnDonate = [this] { Show(FProcessorWindowOrgDonate.Get()); };
    main.ClickBtnGotoPower = [this] { Show(FProcessorWindowOrgPower.Get()); };
    // The flag is set at the click, before the reply arrives, and makes the next close go back to
    // the player's own guild instead of closing everything.
    main.ClickBtnOrgList = [this] {
        FBOnBtnOrgListClick = true;
        SNetworkCore->PacketSend(PACKETID_CS_Organization_LoadGulidListReq);
    };
    // The list is requested first, but the window opens without waiting for the reply. SetMode
    // comes before Show because Show updates the window at once, and that update should already
    // see the right mode.
    main.ClickBtnApplyList = [this] {
        SNetworkCore->PacketSend(PACKETID_CS_Organization_LoadApplyListReq);
        FProcessorWindowOrgApplyAndPower->SetMode(TProcessorWindowOrgApplyAndPower::MODE_Applicants);
        Show(FProcessorWindowOrgApplyAndPower.Get());
    };
    main.ClickBtnSwitchPowerList = [this] {
        FProcessorWindowOrgApplyAndPower->SetMode(TProcessorWindowOrgApplyAndPower::MODE_Duties);
        Show(FProcessorWindowOrgApplyAndPower.Get());
    };
    main.ClickBtnQuitOrg = Bind<&T::QuitOnClick>(this);
    main.OnShowHeroInfo = [this](quint32 identifier0, quint32 identifier1) {
        RequestShowHero(identifier0, identifier1);
    };
    // The guild closes even when there is no chat feature to take the whisper.
    main.OnChatWhisper = [this](const TFriendDigest& player) {
        if (const auto chat = Feature<TProcessorChat>()) chat->ChatWhisperByDigest(player);
        ProcessorClose(); // it lies over the chat
    };
    main.OnInterpersonalRelationships = [this](quint32 kind, const TFriendDigest& player) {
        if (const auto friends = Feature<TProcessorFriend>())
            friends->ProcessorInterpersonalRelationshipsReq(kind, player);
    };
    main.PickFruitOnClick = Bind<&T::PickFruitOnClick>(this);

    auto& activity = *FProcessorWindowOrganizationActivity;
    // This copies the callback, so ClickBtnDonate has to be assigned before this line; an empty
    // one would be copied as empty.
    activity.OnBtnDonateClick = main.ClickBtnDonate;
    activity.SetRoot = [this] { FCallPetPanel->SetVisible(true); };
    activity.CloseCallPanelFatherin = [this] { FCallPetPanel->SetVisible(false); };
    // Also a copy, taken after CloseCallPanelFatherin is set. It replaces the ShowMain from make,
    // so closing the panel leaves the activities showing beneath it.
    FCallPetPanel->OnClose = activity.CloseCallPanelFatherin;
    FCallPetPanel->SureBtn = [this] { FProcessorWindowOrganizationActivity->PopWindowOnOk(); };
}

void TProcessorOrganization::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorOrganization;
    // Pairs each reply with the member function that handles it. A new reply needs a row here as
    // well as its declaration; without the row its handler is never registered.
    static constexpr struct {
        quint32 Packet;
        void (T::*Handler)(TPacket&);
    } handlers[] = {
        {PACKETID_SC_Organization_LoadGulidListRet, &T::PerformPacket_SC_Organization_LoadGulidListRet},
        {PACKETID_SC_Organization_CreateGulidRet, &T::PerformPacket_SC_Organization_CreateGulidRet},
        {PACKETID_SC_Organization_ApplyJoinGulidRet, &T::PerformPacket_SC_Organization_ApplyJoinGulidRet},
        {PACKETID_SC_Organization_LoadApplyListRet, &T::PerformPacket_SC_Organization_LoadApplyListRet},
        {PACKETID_SC_Organization_LoadMemberListRet, &T::PerformPacket_SC_Organization_LoadMemberListRet},
        {PACKETID_SC_Organization_GetGulidInfoRet, &T::PerformPacket_SC_Organization_GetGulidInfoRet},
        {PACKETID_SC_Organization_ConfirmApplyJoinGuildRet, &T::PerformPacket_SC_Organization_ConfirmApplyJoinGuildRet},
        {PACKETID_SC_Organization_QuitGuildRet, &T::PerformPacket_SC_Organization_QuitGuildRet},
        {PACKETID_SC_Organization_DismissGuildRet, &T::PerformPacket_SC_Organization_DismissGuildRet},
        {PACKETID_SC_Organization_BoardModifyRet, &T::PerformPacket_SC_Organization_BoardModifyRet},
        {PACKETID_SC_Organization_GuildLogRet, &T::PerformPacket_SC_Organization_GuildLogRet},
        {PACKETID_SC_Organization_KickMemberRet, &T::PerformPacket_SC_Organization_KickMemberRet},
        {PACKETID_SC_Organization_NewApplyListRet, &T::PACKETID_SC_Organization_NewApplyList_Ret},
        {PACKETID_SC_Organization_UpGradeRet, &T::PerformPacket_SC_Organization_UpGradeRet},
        {PACKETID_SC_Organization_UpGradeGuildTechRet, &T::PerformPacket_SC_Organization_UpGradeGuildTechRet},
        {PACKETID_SC_Organization_GetCampRet, &T::PerformPacket_SC_Organization_GetCampRet},
        {PACKETID_SC_Organization_BrindelBattleRet, &T::PerformPacket_SC_Organization_BrindelBattleRet},
        {PACKETID_SC_Organization_LoadGulidDepotRet, &T::PerformPacket_SC_Organization_LoadGulidDepotRet},
        {PACKETID_SC_Organization_AssignGulidDepotRet, &T::PerformPacket_SC_Organization_AssignGulidDepotRet},
        {PACKETID_SC_Organization_DonateRet, &T::PerformPacket_SC_Organization_DonateRet},
        {PACKETID_SC_Organization_ActivityStatusRet, &T::PerformPacket_SC_Organization_ActivityStatusRet},
        {PACKETID_SC_Organization_ChangeActivityRet, &T::PerformPacket_SC_Organization_ChangeActivityStatusRet},
        {PACKETID_SC_Organization_CityDefendInfoRet, &T::PerformPacket_SC_Organization_CityDefendInfoRet},
        {PACKETID_SC_Organization_PickUserFruitRet, &T::PerformPacket_SC_Organization_PickUserFruitRet},
        {PACKETID_SC_Organization_WateringUserFruitRet, &T::PerformPacket_SC_Organization_WateringUserFruitRet},
        {PACKETID_SC_Organization_RipeningUserFruitRet, &T::PerformPacket_SC_Organization_RipeningUserFruitRet},
        {PACKETID_SC_Organization_PickGuildFruitRet, &T::PerformPacket_SC_Organization_PickGuildFruitRet},
        {PACKETID_SC_Organization_WateringGuildFruitRet, &T::PerformPacket_SC_Organization_WateringGuildFruitRet},
        {PACKETID_SC_Organization_EvolvingUserFruitRet, &T::PerformPacket_SC_Organization_EvolvingUserFruitRet},
        {PACKETID_SC_Organization_ShowRet, &T::PerformPacket_SC_Organization_ShowRet},
        {PACKETID_SC_Organization_AddExpRet, &T::PerformPacket_SC_Organization_AddExpRet},
        {PACKETID_SC_Organization_NotifyUserRipeRet, &T::PerformPacket_SC_Organization_NotifyUserRipeRet},
        {PACKETID_SC_Organization_NotifyUserEvolvRet, &T::PerformPacket_SC_Organization_NotifyUserEvolvRet},
        {PACKETID_SC_Organization_BuyAddExpCntRet, &T::PerformPacket_SC_Organization_BuyAddExpCntRet},
        {PACKETID_SC_Organization_ReduceAddExpCDRet, &T::PerformPacket_SC_Organization_ReduceAddExpCDRet},
        {PACKETID_SC_Organization_IsNewRet, &T::PerformPacket_SC_Organization_IsNewRet},
        {PACKETID_SC_Organization_NotifyTreeInfoRet, &T::PerformPacket_SC_Organization_NotifyTreeInfoRet},
        {PACKETID_SC_Organization_NotifyGuildFruit_Ret, &T::PerformPacket_SC_Organization_NotifyGuildFruit_Ret},
        {CONST_NETWORK::PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret,
         &T::PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret},
    };
    // The member pointer is copied into the lambda, so every registered routine carries its own
    // handler and calls it on this processor.
    for (const auto& each : handlers)
        FPacketRoutines.Register(each.Packet,
                                 [this, handler = each.Handler](TPacket& packet) { (this->*handler)(packet); });
    // Answers about the sealed beast come through FQuestions and not the table. The false tells
    // ShowSeal that the panel wasn't asked for by the player's click.
    FQuestions.Hear(GuildSealPanel, [this](const TSealPanel& seal) { ShowSeal(seal, false); });
    FQuestions.Hear(GuildSealApply, [] {});
    // After a successful call the panel's own question is sent again, so that its answer reaches
    // the GuildSealPanel handler with the new state.
    FQuestions.Hear(GuildSealCall, [this] {
        EffectGenerateText(STRING_Called);
        SNetworkCore->PacketSend(GuildSealPanel.Asks);
    });
}

void TProcessorOrganization::SkinDispatch(const Skin&) {
    // The main window lives in the processor's own clip, while the others get clips of their own
    // through Dispatch. The cast is to a reference, so a clip of another type throws std::bad_cast
    // instead of giving null.
    FProcessorWindowOrganizationMain->Perform_UIDispatch(&dynamic_cast<TimelineClip&>(*FClip));
    Overlayers().Tools_Help(&Skin(FClip.Get(), this).Part<DisplayNode>(u"Btn_Help"_s),
                            CONST_SYSTEMLANGUAGE::HELPTIPS_ORGANIZATION);
    Dispatch(*FProcessorWindowOrganizationActivity, u"MC_OrganizationActivity"_s);
    Dispatch(*FProcessorWindowOrgCreate, u"MC_OrgCreate"_s);
    Dispatch(*FProcessorWindowOrgApplyAndPower, u"MC_OrgApplyAndPower"_s);
    Dispatch(*FProcessorWindowOrgDonate, u"MC_OrgDonate"_s);
    Dispatch(*FProcessorWindowOrgPower, u"MC_OrgPower"_s);
    Dispatch(*FCallPetPanel, u"MC_OrgCallPet"_s);
    TUtilityUIWindow::SetupWindowConfirmation(FConfirmation);
    FConfirmation->Centre();
}

void TProcessorOrganization::Dispatch(TGuildWindow& window, const QString& className) {
    // The class is looked up by name at run time. A name that no loaded module has throws with
    // that name in the message, before anything is added to the display.
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(className);
    if (!clip) throw Failure(u"No module has the class "_s + className);
    ComponentBoundsCenter(clip.Get(), clip->Width(), clip->Height());
    AddChild(clip.Get());
    // Each window starts hidden; Show later makes the chosen one visible.
    window.SetVisible(false);
    window.Perform_UIDispatch(&dynamic_cast<TimelineClip&>(*clip));
}

void TProcessorOrganization::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Must be set before ShowMain, since UpdateUI returns at once while it is false and the first
    // window would open without being filled.
    FOrgInitWindows = true;
    ShowMain();
}

void TProcessorOrganization::AskServer() {
    SNetworkCore->PacketSend(PACKETID_CS_Organization_GetGulidInfoReq);
    SNetworkCore->PacketSend(PACKETID_CS_Organization_GetCampReq);
    SNetworkCore->PacketSend(PACKETID_CS_Organization_IsNewReq);
    UpdateCounterReq();
    // Only the visible window asks for its own data, and only for a player in a guild; an OrgId of
    // 0 means he has none.
    for (TGuildWindow* window : FWindows)
        if (window->Visible() && Guild().OrgId != 0) window->AskServer();
}

void TProcessorOrganization::Unmount() {
    for (TGuildWindow* window : FWindows) window->SetVisible(false);
    FCallPetPanel->SetVisible(false);
    FConfirmation->SetVisible(false);
    // With the flags cleared, replies that arrive after closing no longer redraw windows, and the
    // next opening starts at the player's own guild.
    FOrgInitWindows = FBOnBtnOrgListClick = false;
    // If the guild is closed before its resources have loaded, the main window isn't switched
    // back, the tree's status isn't recomputed and the tutorial doesn't advance.
    if (IsResourcesLoadCompleted()) {
        FProcessorWindowOrganizationMain->ShowGuilds(false);
        UpdateTreeStatus();
        TutorialNextStep(TUTORIAL_Close);
    }
    TProcessorLobbyWindows::Unmount();
}

void TProcessorOrganization::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Picks up the answer to UpdateCounterReq; a null result means none is waiting. A count of 0
    // turns the donation glow on for a guild member, 1 or more turns it off.
    if (const auto donated = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_COUNTER_OrgDailyDonate_Ret)) {
        FLists.DonatedToday = quint32(donated->Value());
        SetOrgDonateStatus(FLists.DonatedToday == 0);
        // Just the donation window is checked, so other windows aren't redrawn when the count
        // arrives.
        if (FProcessorWindowOrgDonate->Visible()) UpdateUI();
    }
}

void TProcessorOrganization::Show(TGuildWindow* window) {
    // Hiding and showing are done in one pass by comparing pointers. UpdateUI must follow it,
    // because it fills only windows that are already visible.
    for (TGuildWindow* each : FWindows) each->SetVisible(each == window);
    FCallPetPanel->SetVisible(false);
    UpdateUI();
}

void TProcessorOrganization::ShowMain() { Show(FProcessorWindowOrganizationMain.Get()); }

void TProcessorOrganization::UpdateUI() {
    // Packets and signals can arrive while the guild is closed. They still change the record and
    // lists, and the windows are filled from these at the next opening.
    if (!FOrgInitWindows) return;
    for (TGuildWindow* window : FWindows)
        if (window->Visible()) window->UpdateUI();
}

void TProcessorOrganization::AskPlayer(const QString& question, std::function<void()> yes) {
    FConfirmation->SetText(question);
    // There is one confirmation for all questions, so a new question replaces both the text and
    // the action of one still waiting. Refusing simply never runs the action.
    FConfirmation->OnOK = [yes = std::move(yes)](auto*) { yes(); };
    FConfirmation->SetVisible(true);
}

// From the list of all guilds the player first gets back to his own.
void TProcessorOrganization::OnOrgClose() {
    // The flag tells the two uses of the close button apart: while the other guilds show, it
    // clears the flag and goes back; the next click closes the guild.
    if (!FBOnBtnOrgListClick) return ProcessorClose();
    FBOnBtnOrgListClick = false;
    FProcessorWindowOrganizationMain->ShowGuilds(false);
    UpdateUI();
}

void TProcessorOrganization::QuitOnClick() {
    // The duty is read once and copied into the callback, so the player gets the request he agreed
    // to even if his duty changes while the question is open.
    const bool leader = Guild().OrgPower == DUTY_Leader;
    AskPlayer(leader ? STRING_AskDismiss : STRING_AskQuit, [leader] {
        SNetworkCore->PacketSend(leader ? PACKETID_CS_Organization_DismissGuildReq
                                        : PACKETID_CS_Organization_QuitGuildReq);
    });
}

void TProcessorOrganization::OnCloseMePanel() {
    // The stage can be entered with the guild closed, and then there is nothing to close.
    if (FOrgInitWindows) ProcessorClose();
}

QString TProcessorOrganization::GetOrgNameFromOrgID(quint32 identifier) const {
    // Searches the loaded list of guilds, not the player's own record, so the name is empty until
    // that list holds the guild.
    const auto found = std::ranges::find(FLists.Guilds, identifier, &TBaseOrganiztionList::OrgID);
    return found == FLists.Guilds.end() ? QString() : found->OrgName;
}

quint32 TProcessorOrganization::GetActivityLevelByType(quint32 type) const {
    return Guild().GetOrgActivityLevelByType(type);
}

void TProcessorOrganization::OrganizationIconEffectDataReq() {
    // The donation count comes back as a signal read in LogicsPerform, while ShowReq is answered
    // by a packet; the two may arrive in either order.
    UpdateCounterReq();
    SNetworkCore->PacketSend(PACKETID_CS_Organization_ShowReq, quint32(0));
}

void TProcessorOrganization::UpdateCounterReq() {
    // Goes through the signals rather than straight to the network. The reply is collected under
    // the matching _Ret signal in LogicsPerform.
    SLogicsCore->SignalPost(SIGNALDESTINATION_COUNTER_OrgDailyDonate_Req, 0, 0,
                            QList<quint32>{CONST_COUNTER::KEY_OrgDailyDonate});
}

void TProcessorOrganization::SetOrgDonateStatus(bool on) {
    // Without a guild the donation status stays off whatever the count. It is worked out when
    // called, so it has to be called again after the player joins or leaves.
    FOrgDonateStatus = on && Guild().OrgId != 0;
    CheckOrganizationIconEffect();
}

void TProcessorOrganization::UpdateTreeStatus() {
    // Ripeness is judged at the server's present tick and the result is stored. A fruit that
    // ripens later doesn't light the shortcut until this runs again.
    FOrgTreeStatus =
        Guild().OrgLevel >= LEVEL_Tree && Guild().BasicTreasureTree.HasMatureFruit(STimingCore->GetServerTick());
    CheckOrganizationIconEffect();
}

void TProcessorOrganization::CheckOrganizationIconEffect() {
    // The shortcut glows if either status is on, so clearing one may leave it lit. The main window
    // gets both separately: a donation due with no ripe fruit passes true and false.
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Function, CONST_SHORTCUTS::TYPE_Function_OrganiZation,
                               FOrgDonateStatus || FOrgTreeStatus);
    FProcessorWindowOrganizationMain->SetEffectStatus(FOrgDonateStatus, FOrgTreeStatus);
}
