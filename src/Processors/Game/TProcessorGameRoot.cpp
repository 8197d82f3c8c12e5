/*
 * Creates the screens of the game under one root and connects them with each other. Packets go
 * through the routine table to login, battle, character creation or lobby, and the screens answer
 * through callbacks set here, such as a lobby that sets up a battle or a battle that quits. A
 * login swaps the login screen for the lobby, and a dropped connection leads to the notice window,
 * whose button reloads the game. The order of construction is a drawing order and a dependency,
 * too: the lobby's bindings need the battles, and character creation needs the lobby.
 */
#include "Processors/Game/TProcessorGameRoot.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUICore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Device.h"
#include "Processors/Game/Battle/Lines/TGroupBattleStage.h"
#include "Processors/Game/Battle/Lines/TTopTeamStage.h"
#include "Processors/Game/Battle/TBattleHandle.h"
#include "Processors/Game/Common/TProcessorMountPoint.h"
#include "Processors/Game/Common/TTopWindow.h"
#include "Processors/Game/CreateCharNew/TProcessorCreateRole.h"
#include "Processors/Game/Effects/TProcessorRootEffect.h"
#include "Processors/Game/Lobby/City/Campaign/TNodalWindow.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/SocketSpeed/TSocketSpeed.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Login/TProcessorLogin.h"
#include "Processors/Game/Marquee/TProcessorMarquee.h"
#include "Processors/Game/Marquee/TProcessorTyphon.h"
#include "Processors/Game/Plot/TProcessorPlot.h"
#include "Processors/Game/SocketLoading/TProcessorWindowSocketLoading.h"
#include "Processors/Game/Sound/TProcessorSounds.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"
#include "Resources/Constants/CONST_LOBBY.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_NETWORK;

namespace {
// Half of the width that a banner leaves free, which centres it on the stage.
constexpr qint32 X_Banners = (CONST_COMMON::STAGE_Width - TUIHyperStringMarquee::SIZE_Width) / 2;
constexpr qint32 Y_Marquee = 130, Y_Typhon = 180;
} // namespace

TProcessorGameRoot::TProcessorGameRoot() = default;
TProcessorGameRoot::~TProcessorGameRoot() = default;

void TProcessorGameRoot::OnDiscard() {
    // The top window was built on the stage and not as a child of this root, so it is released by
    // hand, before the base class discards the rest.
    FTopWindow.reset();
    TProcessorGame::OnDiscard();
}

// Later ones lie above earlier ones.
void TProcessorGameRoot::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    FTopWindow = std::make_unique<TTopWindow>(*UICore()->UIStage());
    FProcessorSounds = Create<TProcessorSounds>(this);
    FProcessorSounds->SetVisible(false);
    ConstructLogin();
    ConstructBattles();
    ConstructLobby();
    // It must follow the lobby, into which it puts its curtain, and only a new user gets it. For
    // others FProcessorCreateChar stays null, which the packet handlers check.
    if (SParametersCore->IsNewUser()) ConstructCreateChar();
    ConstructOverview();
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

// The handlers for logging in and for its failure use the loading window, which ConstructOverview
// creates later. So none of them may run before Construct has got that far.
void TProcessorGameRoot::ConstructLogin() {
    FProcessorLogin = Create<TProcessorLogin>(this);
    FProcessorLogin->Load();
    FProcessorLogin->OnLogining = Bind<&TProcessorGameRoot::ProcessorLoginOnLogining>(this);
    FProcessorLogin->OnLogingError = Bind<&TProcessorGameRoot::ProcessorLoginOnLogingError>(this);
    FProcessorLogin->OnLoggedIn = Bind<&TProcessorGameRoot::ProcessorLoginOnLoggedIn>(this);
    FProcessorLogin->OnConnectionDrop = Bind<&TProcessorGameRoot::ProcessorLoginOnConnectionDrop>(this);
}

void TProcessorGameRoot::ConstructBattles() {
    FProcessorBattle = Create<TBattleHandle>(this);
    FProcessorBattle->SetVisible(false);
    FProcessorGroupBattle = Create<TGroupBattleStage>(this);
    FProcessorGroupBattle->SetVisible(false);
    FProcessorTopTeamBattle = Create<TTopTeamStage>(this);
    FProcessorTopTeamBattle->SetVisible(false);
    // These lambdas look up the lobby, the plot and the effects only when they run. That is why
    // they can be set here, although those screens are created after the battles.
    FProcessorBattle->OnQuit = [this](qint32 battleType, bool won) {
        // The lobby learns the kind of battle and its outcome before QuitBattle makes it visible,
        // so it can switch first.
        FProcessorLobby->ProcessorOnSwitchLobbyFromBattle(battleType, won);
        QuitBattle(*FProcessorBattle);
    };
    FProcessorBattle->OnTurnBack = [this](auto... result) { FProcessorLobby->TurnBack(result...); };
    FProcessorBattle->ProcessorCheckPlot = [this](const auto&... moment) { FProcessorPlot->CheckPlot(moment...); };
    FProcessorBattle->UseSkipCardReq = Bind<&TProcessorGameRoot::ProcessorUseSkipCardReq>(this);
    FProcessorBattle->OnEffectText = [this](const QString& text) { FProcessorEffect->ImportText(text); };
    FProcessorGroupBattle->OnInitGroupBattle = [this] { FProcessorLobby->ProcessorLobbyOnInitBattle(true); };
    FProcessorGroupBattle->OnQuit = [this] { QuitBattle(*FProcessorGroupBattle); };
    FProcessorGroupBattle->TurnBack = [this] { FProcessorLobby->TurnBackRoom(); };
    FProcessorTopTeamBattle->OnQuit = [this] { QuitBattle(*FProcessorTopTeamBattle); };
    FProcessorTopTeamBattle->TurnBack = [this] { FProcessorLobby->TurnBackTopTeam(); };
}

void TProcessorGameRoot::ConstructLobby() {
    FProcessorLobby = Create<TProcessorLobby>(this);
    TProcessorLobby& lobby = *FProcessorLobby;
    lobby.OnOpenSocketLoading = [this] { FProcessorWindowSocketLoading->ShowLoading(); };
    lobby.OnCloseSocketLoading = [this] { FProcessorWindowSocketLoading->HideLoading(); };
    lobby.OnSetupBattle = [this](TChatOptions& options) { ShowBattle(*FProcessorBattle, options); };
    lobby.OnSetupGroupBattle = [this](TChatOptions& options) { ShowBattle(*FProcessorGroupBattle, options); };
    lobby.OnSetupTopTeamBattle = [this](TChatOptions& options) { ShowBattle(*FProcessorTopTeamBattle, options); };
    // The three stages are separate, so one question has to ask them all. The lobby uses the
    // answer, and so does the Typhon listener below.
    lobby.OnQueryBattleActive = [this] {
        return FProcessorBattle->Active() || FProcessorGroupBattle->Active() || FProcessorTopTeamBattle->Active();
    };
    lobby.OnQueryBattleLoading = [this] {
        return FProcessorBattle->Loading() || FProcessorGroupBattle->Loading() || FProcessorTopTeamBattle->Loading();
    };
    lobby.SetStatusType = [this](const auto& status) { FProcessorBattle->SetStatusType(status); };
    lobby.SetBattlePacket = [this](TPacket* packet) { FProcessorBattle->SetBattlePacket(*packet); };
    lobby.BeginSkillShow = Bind<&TProcessorGameRoot::BeginSkillShow>(this);
    // Unlike the lambdas above, these bindings take the battle's pointer at once. A lobby
    // constructed before the battles would bind null here.
    lobby.Parameters().SetMonsterCount = Bind<&TBattleHandle::SetMonsterCount>(FProcessorBattle.Get());
    lobby.Parameters().SetSceneBitmapData = Bind<&TBattleHandle::SetSceneBitmapData>(FProcessorBattle.Get());
    lobby.Parameters().SetGlobalBattleScore = Bind<&TBattleHandle::SetGlobalBattleScore>(FProcessorBattle.Get());
    lobby.Parameters().SetGlobalboss = Bind<&TBattleHandle::SetGlobalboss>(FProcessorBattle.Get());
    lobby.Parameters().OnUnLoadResource = Bind<&TBattleHandle::UnLoadResources>(FProcessorBattle.Get());
    lobby.Parameters().EndBattle = Bind<&TBattleHandle::EndBattle>(FProcessorBattle.Get());
    lobby.OnKicked = Bind<&TProcessorGameRoot::Notify>(this);
    SLobbyNews->Story.Hear(this, [this](const TStoryMoment& moment) {
        FProcessorPlot->CheckPlot(moment.Type, moment.Position, moment.Identifier, moment.End);
    });
    SLobbyNews->Marquee.Hear(this, [this](THyperString* message) { FProcessorMarquee->StartMarquee(message); });
    SLobbyNews->Typhon.Hear(this, [this](THyperString* message) { // the chat has it, too
        // During a battle the message is dropped and not kept for later. The marquee above has no
        // such condition and runs in battles, too.
        if (!FProcessorLobby->OnQueryBattleActive()) FProcessorTyphon->StartMarquee(message);
    });
    lobby.SetVisible(false);
    ConstructRooms();
}

// What the server tells of the battles that began in a room.
void TProcessorGameRoot::ConstructRooms() {
    // A lobby without this feature gives null, and the stage then simply gets no such news. The
    // same holds for the teams below.
    if (const auto league = FProcessorLobby->Feature<TProcessorGroupBattle>()) {
        TGroupBattleStage* stage = FProcessorGroupBattle;
        league->OnSetGroupBattleType = Bind<&TGroupBattleStage::SetGroupBattleType>(stage);
        league->OnSetGroupBattleInfor = Bind<&TGroupBattleStage::SetGroupBattleInfor>(stage);
        league->OnSetGroupBattleReward = Bind<&TGroupBattleStage::SetGroupBattleReward>(stage);
    }
    if (const auto teams = FProcessorLobby->Feature<TProcessorTopTeam>()) {
        TTopTeamStage* stage = FProcessorTopTeamBattle;
        teams->OnSetTopTeamBattleType = Bind<&TTopTeamStage::SetTopTeamBattleType>(stage);
        teams->OnSetTopTeamBattleInfor = Bind<&TTopTeamStage::SetTopTeamBattleInfor>(stage);
        teams->OnSetTopTeamBattleReward = Bind<&TTopTeamStage::SetTopTeamBattleReward>(stage);
    }
}

void TProcessorGameRoot::ConstructCreateChar() {
    FCurtain = Create<DisplayContainer>();
    using namespace CONST_COMMON;
    Drawing& night = FCurtain->Graphics(); // as where he has chosen his ninja
    night.BeginGradientFill(0x0F1230, 0x4A2350, 0, STAGE_Height, 1, 1);
    night.DrawRect(0, 0, STAGE_Width, STAGE_Height);
    TProcessorLobby& lobby = *FProcessorLobby; // above the town, below whatever tells or asks
    // Inserted at the index of the barrier layer, the curtain takes its place and moves that layer
    // up by one, together with those above it.
    lobby.AddChildAt(FCurtain, lobby.IndexOf(lobby.MountPoint(LAYER_Barrier)));
    // The curtain and the two guide layers always change together and in opposite ways: with the
    // town shown the curtain is gone and the guide visible, and the other way round. Setting only
    // one of them would leave the guide standing over the curtain, or the town without its guide.
    const auto showTown = [this](bool shown) { // and its guide, which stands above the windows
        FCurtain->SetVisible(!shown);
        for (const TLobbyLayer layer : {LAYER_FreshGuide, LAYER_FreshGuideAllUp})
            FProcessorLobby->MountPoint(layer)->SetVisible(shown);
    };
    // The town starts out covered, and the creation screen stays hidden as well until the server
    // asks for a character. Until then the player sees the bare curtain.
    showTown(false);
    FProcessorCreateChar = Create<TProcessorCreateRole>(this);
    // As a child of the curtain the screen disappears with it once the town is shown.
    FCurtain->AddChild(FProcessorCreateChar);
    FProcessorCreateChar->OnEffectText = [this](auto*, const auto&... text) { FProcessorEffect->ImportText(text...); };
    FProcessorCreateChar->SetVisible(false);
    // After the character is made, the creation screen goes first, then the opening movie is set,
    // and its callback uncovers the town. Both lambdas hold a copy of showTown, because the local
    // one is gone by the time they run.
    lobby.OnLoadFollowUp = [=, this] {
        FProcessorCreateChar->SetVisible(false);
        FProcessorPlot->SetPlot(CONST_PLOT::PLOT_MODE_Movie, CONST_PLOT::PLOTID_Start, [=] { showTown(true); });
    };
}

void TProcessorGameRoot::ConstructOverview() {
    FProcessorWindowSocketLoading = Create<TProcessorWindowSocketLoading>(this);
    FProcessorWindowSocketLoading->SetVisible(false);

    // Created after the lobby and the battles, so a story scene covers them, while the notice
    // window and the banners created below still lie above it.
    FProcessorPlot = Create<TProcessorPlot>(this);

    FUIWindowInformation = Create<TUIWindowInformationNew>(this);
    // The notice offers a single way on, a reload of the whole game, and so the button is labelled
    // with a refresh.
    FUIWindowInformation->OnOK = [](auto*) { SExternalCore->ReloadGame(); };
    FUIWindowInformation->SetButtonOkCaption(STRING_COMMON::COMMON_REFRESH);
    FUIWindowInformation->Centre(20);

    FProcessorMarquee = Create<TProcessorMarquee>(this);
    FProcessorMarquee->Move(X_Banners, Y_Marquee);
    FProcessorTyphon = Create<TProcessorTyphon>(this);
    FProcessorTyphon->Move(X_Banners, Y_Typhon);
    FProcessorEffect = Create<TProcessorRootEffect>(this);
}

void TProcessorGameRoot::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    // A nodal window lies on the plate as a component and may be there but hidden, so its type
    // alone is not enough.
    const auto lies = [](const auto& part) { return dynamic_cast<TNodalWindow*>(part.Get()) && part->Visible(); };
    const auto* plate = FProcessorLobby->ActivePlate();
    // The plate can be null, hence the test before its components are read. The value is worked
    // out anew in each pass, so the banners follow windows as they open and close.
    const bool below = FProcessorLobby->IsOpenWindows() || (plate && std::ranges::any_of(plate->Components(), lies));
    FProcessorMarquee->SetBelow(below);
    FProcessorTyphon->SetBelow(below);
}

// What every later screen counts on.
void TProcessorGameRoot::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfCommon()->LoadPrimary(CONST_COMMON::RESOURCESID_Swf_Common);
    SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Base);
    SResourcesCore->TexturesLobby()->LoadPrimary(CONST_LOBBY::RESOURCESID_Textures_CURSOR);
    SResourcesCore->TexturesLobby()->LoadPrimary(CONST_LOBBY::RESOURCEID_Textures_DefaultRole);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TProcessorGameRoot::ResourcesPerform_UIDispatch() {
    TUtilityUIWindow::SetupWindowInformation(FUIWindowInformation);
    TProcessorGame::ResourcesPerform_UIDispatch();
    // A notice that came before the resources were complete was only stored by Notify. It is shown
    // now, and the base step has to run first because Notify checks for completion again.
    if (!FNotice.isEmpty()) Notify(FNotice);
}

// Login. A new player has his own screen to look at meanwhile.

void TProcessorGameRoot::ProcessorLoginOnLogining() {
    // While primary resources are still loading the window stays away, and a new user doesn't get
    // it at all.
    if (!SParametersCore->IsNewUser() && !SResourcesCore->LoadingPrimary())
        FProcessorWindowSocketLoading->ShowLoading();
}

void TProcessorGameRoot::ProcessorLoginOnLogingError() { FProcessorWindowSocketLoading->HideLoading(); }

void TProcessorGameRoot::ProcessorLoginOnLoggedIn() {
    // The login makes way for the lobby, and the battle stages are hidden again in case one was
    // visible.
    FProcessorLogin->SetVisible(false);
    FProcessorLobby->SetVisible(true);
    FProcessorBattle->SetVisible(false);
    FProcessorGroupBattle->SetVisible(false);
    FProcessorTopTeamBattle->SetVisible(false);
    // The login is done, but the lobby still has to fill. It closes the window through
    // OnCloseSocketLoading.
    if (!SParametersCore->IsNewUser()) FProcessorWindowSocketLoading->ShowLoading();
}

void TProcessorGameRoot::AffairRegisterRoutines() {
    TProcessorGame::AffairRegisterRoutines();
    FAffairRoutines.Register<&TProcessorGameRoot::AffairPerform_ConnectionDrop>(AFFAIRID_ConnectionDrop, this);
}

// The player may reload the game; it doesn't connect again by itself. Whoever was put out by the server knows already.
void TProcessorGameRoot::AffairPerform_ConnectionDrop() {
    // Hidden first, since no answer will come over this connection and the window would otherwise
    // go on turning under the notice.
    FProcessorWindowSocketLoading->HideLoading();
    // Somebody kicked gets no second notice and no speed test, so the report carries 0
    // milliseconds.
    if (SLogicsCore->IsKicked()) return ReportDrop(0);
    Notify(STRING_COMMON::COMMON_DROPPED);

    // The speed test is pointed at the very server whose connection was lost, with its host and
    // port taken from the transceiver.
    const TTransceiver& transceiver = SNetworkCore->Transceiver();
    SSocketSpeed->EndCallBack = Bind<&TProcessorGameRoot::SocketSpeedOnEnd>(this);
    SSocketSpeed->Clear();
    SSocketSpeed->AddServerInfo(transceiver.ServerHost(), quint32(transceiver.ServerPort()));
    SSocketSpeed->Start();
}

// Above all screens, as soon as it can be shown.
void TProcessorGameRoot::Notify(const QString& text) {
    // Stored before the check, so that the dispatch step can show it later. With several early
    // notices the last one wins.
    FNotice = text;
    if (!IsResourcesLoadCompleted()) return;
    FUIWindowInformation->SetText(text);
    FUIWindowInformation->SetVisible(true);
}

void TProcessorGameRoot::ReportDrop(quint32 milliseconds) {
    const TTransceiver& transceiver = SNetworkCore->Transceiver();
    // The fields have no names in the log, only their position. A new one in the middle would
    // shift the meaning of those behind it.
    const QStringList fields{
        QString::number(SParametersCore->AgentID()),
        QString::number(SParametersCore->ServerID()),
        SParametersCore->OperatorUserID(),
        QString::number(SLogicsCore->Character()->RoleSencePosition),
        transceiver.ServerHost(),
        QString::number(transceiver.ServerPort()),
        QString::number(milliseconds),
        Device::Describe().Runtime,
    };
    // Each field ends with a semicolon, the last one as well: "a", "b" and "c" become "a;b;c;".
    SExternalCore->GameDropLog(fields.join(u';') + u';');
}

// Packets. The lobby drops those that no feature of its is for.

void TProcessorGameRoot::PacketRegisterRoutines() {
    FPacketRoutines.Register<&TProcessorGameRoot::PacketPerform_SC_EnterCreateChar>(
        PACKETID_SC_CREATECHAR_CreateCharCmd, this);
    FPacketRoutines.Register<&TProcessorGameRoot::PacketPerform_ProcessorCreateChar>(
        PACKETID_SC_CREATECHAR_CreateCharRet, this);
    FPacketRoutines.RegisterRange<&TProcessorGameRoot::PacketPerform_ProcessorBattle>(PACKETID_SC_BATTLE_Base,
                                                                                      PACKETID_SC_BATTLE_End, this);
    FPacketRoutines.RegisterRange<&TProcessorGameRoot::PacketPerform_ProcessorLogin>(PACKETID_SOCKET_Base,
                                                                                     PACKETID_SOCKET_End, this);
    FPacketRoutines.RegisterRange<&TProcessorGameRoot::PacketPerform_ProcessorLogin>(PACKETID_SC_LOGIN_Base,
                                                                                     PACKETID_SC_LOGIN_End, this);
    // This range covers every 32-bit identifier and so overlaps the entries above. Keep it last,
    // and don't reorder the table without knowing how it chooses between several matches.
    FPacketRoutines.RegisterRange<&TProcessorGameRoot::PacketPerform_ProcessorLobby>(0, 0xFFFFFFFF, this);
}

// The server has no character of this player yet.
void TProcessorGameRoot::PacketPerform_SC_EnterCreateChar() {
    // Somebody who didn't start as a new user has no such screen. The packet then has no effect
    // and isn't counted in the statistics either.
    if (!FProcessorCreateChar) return;
    FProcessorCreateChar->SetVisible(true);
    SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_CreateChar);
}

void TProcessorGameRoot::PacketPerform_ProcessorCreateChar(TPacket& packet) {
    if (FProcessorCreateChar) FProcessorCreateChar->PacketProcess(&packet);
}

void TProcessorGameRoot::PacketPerform_ProcessorLogin(TPacket& packet) { FProcessorLogin->PacketProcess(&packet); }
void TProcessorGameRoot::PacketPerform_ProcessorBattle(TPacket& packet) { FProcessorBattle->PacketProcess(&packet); }
void TProcessorGameRoot::PacketPerform_ProcessorLobby(TPacket& packet) { FProcessorLobby->PacketProcess(&packet); }

// Battles. The lobby stays above them, without what would hide them.

template <class Battle> void TProcessorGameRoot::ShowBattle(Battle& battle, TChatOptions& options) {
    // The chat options are set up before the stage becomes visible, so it doesn't appear with
    // those of the last battle. As a template this serves the three stage types, which the lobby's
    // callbacks choose between.
    battle.ChatOptionsSetup(options);
    battle.SetVisible(true);
}

void TProcessorGameRoot::QuitBattle(TProcessorGame& battle) {
    battle.SetVisible(false);
    // Needed after BeginSkillShow, which hides the lobby. After other battles it was visible all
    // along, and this changes nothing.
    FProcessorLobby->SetVisible(true);
}

bool TProcessorGameRoot::BeginSkillShow(quint32 role) {
    // The battle has to accept the role first. If it refuses, the player reads an error, the lobby
    // stays visible and the caller gets false.
    if (!FProcessorBattle->SetTestId(role)) {
        FProcessorEffect->ImportText(TSkillShow::ERROR_Id);
        return false;
    }
    FProcessorLobby->SetVisible(false);
    return true;
}

void TProcessorGameRoot::ProcessorUseSkipCardReq(quint32 item, qint16 count) {
    // The literals are cast because the packet is written from the argument types: a plain 1 would
    // be an int and not the 16-bit value meant here.
    SNetworkCore->PacketSend(PACKETID_CS_Backpack_UseAppliance, qint16(1), item, count, quint32(0));
}
