/*
 * Holds the lobby together: it stacks the layers, makes the features that the roster names, and
 * keeps one plate and one window active at most. The parts reach it through the callbacks in
 * FParameters, and requests to open something end in ProcessorPlateSwitch or
 * ProcessorWindowsSwitch. A new plate also sets up the shortcut bars, while the chat and other
 * things that depend on it follow as affairs. Construct has a fixed order: layers first, then the
 * services, then the features that are placed on the layers and use the services, and last the
 * switches, which look features up.
 */
#include "Processors/Game/Lobby/TProcessorLobby.h"

#include "Components/Standard/TUIBarrier.h"
#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Device.h"
#include "Processors/Game/Common/TProcessorMountPoint.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/Common/TEffectTransition.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorGiftBag.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattleRoomUI.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorPlateTopTeamRoomUI.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Shell/DialogMsg/TProcessorDialogMsg.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/Shell/ModuleLoader/TProcessorModuleLoader.h"
#include "Processors/Game/Lobby/Shell/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Strings/STRING_COMMON.h"

#include <ranges>

using namespace CONST_COMMON;
using namespace CONST_SHORTCUTS;

namespace {
// The lobby lies above a battle screen, so the opaque layers hide while one shows.
constexpr TLobbyLayer Opaque[] = {LAYER_Plate,   LAYER_Shortcuts, LAYER_Barrier,
                                  LAYER_Windows, LAYER_Overview,  LAYER_WindowsAbove};
// What would shine through between those who talk in a scene of the story.
constexpr TLobbyLayer BesideTheStory[] = {
    LAYER_Shortcuts,        LAYER_Chat,       LAYER_Icons,          LAYER_FreshGuideSearchWay,
    LAYER_ShortcutsSpecial, LAYER_FreshGuide, LAYER_FreshGuideAllUp};

// Each of these gets a TLobbyShortcutModes in Construct. A plate sets up just these bars, so one
// that is missing here is not reached by a change of plate.
constexpr quint32 Bars[] = {POSITION_Avatar,    POSITION_Activity, POSITION_Active_Special,
                            POSITION_Function,  POSITION_Map,      TLobbyShortcutModes::BAR_QuestGuide,
                            POSITION_Constantly};
constexpr quint32 COLOR_Barrier = 0x80000000;
constexpr auto Shown = TLobbyShortcutModes::SHORTCUTMODE_Show, Hidden = TLobbyShortcutModes::SHORTCUTMODE_Hidden;
const QString MainScene = u"TProcessorMainScene"_s;
// The second place takes STRING_Copied if the address could be copied, and nothing otherwise.
constexpr Text FORMAT_Address = u"Abra este endereço no navegador:\n%1%2", STRING_Copied = u"\n(já copiado)";

// One that fails while it closes must not keep the next from opening.
void Close(TProcessorLobbyModule* module) {
    // Null is allowed, as at the start, when nothing is open yet.
    if (module) Guarded("Closing", [&] { module->Unmount(); });
}
} // namespace

// Defined here and not in the header, so that the types the members own need to be complete only
// here.
TProcessorLobby::TProcessorLobby() = default;
TProcessorLobby::~TProcessorLobby() = default;

TProcessorLobbyEffect& TProcessorLobby::Effect() const { return *FProcessorEffect; }

void TProcessorLobby::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    // Needed by the steps below: the layers, the barrier and the services all write into it.
    FParameters = Create<TLobbyParameters>();
    for (const quint32 bar : Bars) FShortcutModes.push_back(std::make_unique<TLobbyShortcutModes>(bar));
    FChatOptions = std::make_unique<TChatOptions>();
    ConstructMountPoints();
    ConstructBarrier();
    ConstructServices();
    ConstructFeatures();
    // Lies on the layer that is never shown; it serves just to put error codes into words for
    // EffectGenerateTextByErrorCode.
    FMessages = Create<TProcessorLobbyModule>(FMountPoints[LAYER_LogicModule].Get(), FParameters.Get());
    // The services already refer to the next three, but read them when called. Until they are
    // made, nothing may ask for an effect, a transition or a dialog.
    FProcessorEffect = Create<TProcessorLobbyEffect>(this);
    FEffectTransition = Create<TEffectTransition>(this);
    FProcessorDialogMsg = Create<TProcessorDialogMsg>(this);
    // Starts from a known state: no plate is active and the bars are hidden.
    ProcessorPlateSwitch(nullptr);
    ProcessorWindowsSwitch(nullptr);
}

void TProcessorLobby::ConstructMountPoints() {
    // One mount point for each layer, in the order of the enumeration, so that a TLobbyLayer
    // serves as the index.
    for (int i = 0; i < LAYER_Count; ++i) FMountPoints.push_back(Create<TProcessorMountPoint>(this));
    FMountPoints[LAYER_ShortcutsSpecial]->SetTakesPointer(false);
    FMountPoints[LAYER_LogicModule]->SetVisible(false);
    FParameters->CoerceProperties(FMountPoints[LAYER_Icons], FMountPoints[LAYER_WindowsAbove]);
}

void TProcessorLobby::ConstructBarrier() {
    FBarrier = Create<TUIBarrier>(FMountPoints[LAYER_Barrier].Get());
    FBarrier->SetWidth(STAGE_Width);
    FBarrier->SetHeight(STAGE_Height);
    FBarrier->SetColor(COLOR_Barrier);
    FBarrier->Init();
    // The barrier goes by the number of those who hold it. If two do and one lets go, the count is
    // 1 and it stays.
    FParameters->ActuatorBarrier().OnUpdate = [this](auto* sender) { FBarrier->SetVisible(sender->Count() > 0); };
}

// Fills in the callbacks through which plates and windows reach the lobby without knowing its
// class. Those that lead to another feature look it up at each call, so they do nothing in a lobby
// without the chat or the tips.
void TProcessorLobby::ConstructServices() {
    TLobbyParameters& lobby = *FParameters;
    lobby.OnEffectText = [this](auto*, const auto&... text) { FProcessorEffect->ImportText(text...); };
    lobby.OnDialogMsg = [this](auto*, const QString& text) { FProcessorDialogMsg->ImportText(text); };
    lobby.OnEffectAcquireInventory = [this](auto*, TInventory* item, const TEffectCoordinateParameters* way) {
        // Without a way there is no path for the effect to take, so the call is passed over.
        if (way) FProcessorEffect->ImportAcquireInventory(item, *way);
    };
    lobby.OnEffectTransition = [this](auto* sender) { FEffectTransition->SetEffectByDisplayObject(sender); };
    lobby.OnFeature = [this](const QString& name) -> TProcessorGame* {
        // The lobby and its effects aren't made from the roster and so aren't among FFeatures;
        // they have to be answered for by hand.
        if (name == ClassName<TProcessorLobby>()) return this;
        if (name == ClassName<TProcessorLobbyEffect>()) return FProcessorEffect;
        return FeatureByName(name);
    };
    lobby.OnOpen = [this](const QString& name, const QByteArray& arguments) {
        // Both are tried, as the caller needn't know which kind the name belongs to. Each passes
        // over what isn't of its kind, and an unknown name opens nothing.
        OpenPlate(name, arguments);
        OpenWindow(name, arguments);
    };
    lobby.OnReturnMainScene = [this](auto*) { ProcessorOnReturnMainScene(); };
    lobby.OnClose = Bind<&TProcessorLobby::ProcessorsWindowsOnClose>(this);
    lobby.OnUpdateShortcutModes = Bind<&TProcessorLobby::ProcessorsPlateOnUpdateShortcutModes>(this);
    lobby.OnUpdateChatOption = Bind<&TProcessorLobby::ProcessorsPlateOnUpdateChatOptions>(this);
    lobby.CheckIconEffect = Bind<&TProcessorLobby::ShowEffectNotification>(this);
    lobby.OnChatSystemText = [this](auto*, const QString& text) {
        if (const auto chat = Feature<TProcessorChat>()) chat->SystemTextOuput(text);
    };
    lobby.OnUpdatePopTipsModes = [this](auto*) {
        if (const auto tips = Feature<TProcessorPopTips>()) tips->Hide();
    };
    lobby.OnCheckPopTipsModes = [this](auto*, qint32 panel) {
        if (const auto tips = Feature<TProcessorPopTips>()) tips->CheckPopTipsByPanelId(panel);
    };
    lobby.SetStatusType = [this](auto*, const auto& status) {
        // The inner name is the lobby's own callback, set from outside; while it is empty, the
        // status goes nowhere.
        if (SetStatusType) SetStatusType(status);
    };
    lobby.SetBattlePacket = [this](auto*, TPacket* report) {
        if (SetBattlePacket) SetBattlePacket(report);
    };
    lobby.OnInitBattle = [this](auto*) { ProcessorLobbyOnInitBattle(); };
    lobby.SkillShowTimeFunction = [this](auto*, quint32 role) { BeginSkillShowF(role); };
    lobby.OnQueryBattleActive = [this] { return BattleQueryActive(); };
    lobby.OnQueryBattleLoading = [this] { return BattleQueryLoading(); };
    SNetworkCore->OnUnanswered = Bind<&TProcessorLobby::NetworkOnUnanswered>(this);
    // The callback belongs to SExternalCore and can outlive the lobby, hence the weak reference.
    // The address is copied even then, but no dialog appears.
    SExternalCore->ShowAddress = [still = Weak(this)](const QString& address) {
        const bool copied = Device::CopyText(address);
        if (still) still->FProcessorDialogMsg->ImportText(FORMAT_Address.Arg(address, copied ? STRING_Copied : Text()));
    };
}

void TProcessorLobby::NetworkOnUnanswered() {
    FProcessorDialogMsg->ImportText(STRING_COMMON::COMMON_UNANSWERED);
    SLobbyNews->Day.Tell(); // what he sees is as uncertain as on a new one
}

// Of two features with one name the later one counts: a test can put its own in a feature's place.
void TProcessorLobby::ConstructFeatures() {
    // The search stops at the first match, which in reverse order is the one added last.
    const auto features = SFeatures->All<TLobbyFeature>() | std::views::reverse;
    // Wiring waits until the roster is through, because a feature may look up another that comes
    // later in it.
    std::vector<std::pair<const TLobbyFeature*, TProcessorGame*>> wired;
    for (const TLobbyPlace& place : LobbyRoster()) {
        const QString name = place.Class;
        const auto found = std::ranges::find(features, name, &TLobbyFeature::Class);
        // A place without a feature stays empty, and a feature without a place in the roster is
        // never made.
        if (found == features.end()) continue;
        const auto made = found->Make(FMountPoints[place.Layer], FParameters);
        FFeatures[name] = made;
        if (found->Wire) wired.emplace_back(&*found, made.Get());
        // Some features are no modules; for them the transition of their place has no meaning.
        if (auto* module = dynamic_cast<TProcessorLobbyModule*>(made.Get())) module->PlaysTransition = place.Transition;
    }
    for (const auto& [feature, made] : wired) feature->Wire(*made, *this);
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->OnOpen = Bind<&TProcessorLobby::OpenShortcut>(this);
}

void TProcessorLobby::OpenPlate(const QString& className, const QByteArray& arguments) {
    // The cast gives null for an unknown name and for a feature that isn't a plate, and then the
    // active plate stays as it is.
    if (auto* plate = dynamic_cast<TProcessorLobbyPlate*>(FeatureByName(className).Get()))
        ProcessorPlateSwitch(plate, arguments);
}

void TProcessorLobby::OpenWindow(const QString& className, const QByteArray& arguments) {
    if (auto* window = dynamic_cast<TProcessorLobbyWindows*>(FeatureByName(className).Get()))
        ProcessorWindowsSwitch(window, arguments);
}

void TProcessorLobby::ReturnHome() {
    if (FProcessorPlateActive) FProcessorPlateActive->BackTownDialog();
}

// Returns true once the press has been dealt with, even if nothing opened, and false if no module
// stands behind the button. The gift bags and the way home come first, as they don't go through
// LobbyTarget.
bool TProcessorLobby::OpenShortcut(quint32 position, quint32 type, qint32 subValue, Object* context) {
    const auto bags = Feature<TProcessorGiftBag>();
    // Gift bags share this list with other entries. If the bags don't know the type, the press
    // goes on to the module.
    if (position == POSITION_ActiveListSecondary && bags && bags->OnGiftBagClick(type)) return true;
    if (position == POSITION_Function && type == TYPE_Function_Return) return ReturnHome(), true;
    auto* module = dynamic_cast<TProcessorLobbyModule*>(FeatureByName(LobbyTarget(position, type)).Get());
    if (!module) return false;
    // Told of each press, also of one that opens nothing in the end.
    module->ShortcutPressed(position, type);
    // The module may decline to open; the press still counts as dealt with.
    if (!module->ShortcutOpens(context)) return true;
    // A hall isn't opened here but asked to let him into the room whose number is subValue.
    if (auto* hall = dynamic_cast<TRoomHall*>(module)) return hall->EnterBattleRoomUIReq(quint32(subValue)), true;
    const bool event = position == POSITION_NewActiveList || position == POSITION_ActiveListThird ||
                       position == POSITION_ActiveListSecondary;
    // What a module is told on opening depends on the bar: the avatar's gets subValue as a quint8,
    // the event lists get the button's type, and the rest get subValue. An event button of type 7
    // thus passes 7, whatever its subValue. The integer types are chosen with care, as
    // MountPerform reads them from a byte buffer.
    const QByteArray arguments = position == POSITION_Avatar ? MountArguments(quint8(subValue))
                                                             : MountArguments(event ? qint32(type) : subValue);
    if (auto* plate = dynamic_cast<TProcessorLobbyPlate*>(module)) ProcessorPlateSwitch(plate, arguments);
    else if (auto* window = dynamic_cast<TProcessorLobbyWindows*>(module)) ProcessorWindowsSwitch(window, arguments);
    return true;
}

// The plate is the active one before it opens, so that what it asks for while it does is heeded.
void TProcessorLobby::ProcessorPlateSwitch(TProcessorLobbyPlate* plate, const QByteArray& arguments) {
    // The old plate closes before the bars are set, so that nothing it does on closing can undo
    // the new plate's modes.
    Close(FProcessorPlateActive);
    for (const auto& modes : FShortcutModes) {
        // A plate writes what it wants into each bar's modes; without a plate the bars are hidden.
        if (plate) plate->ShortcutModesSetup(*modes);
        else modes->ShortcutModesReset(Hidden);
    }
    ShortcutModesApply();
    FProcessorPlateActive = plate;
    if (!plate) return;
    if (const auto inspector = Feature<TProcessorInspector>()) inspector->MakeWay();
    plate->Mount(arguments);
    SLogicsCore->Character()->CurModuleID = plate->ModuleID();
    // The setup must come before the apply, since it lets the plate fill the options that the
    // apply hands to the chat. The first affair stays pending for as long as a battle is active.
    for (const quint32 affair : {AFFAIRID_TimingWaitBattleActive, AFFAIRID_ChatOptionsSetup, AFFAIRID_ChatOptionsApply,
                                 AFFAIRID_GameStateExternalize})
        FAffairGenerator->Generate(affair);
}

// The new window holds the barrier before the old one lets go, so that it doesn't flicker.
void TProcessorLobby::ProcessorWindowsSwitch(TProcessorLobbyWindows* window, const QByteArray& arguments) {
    Close(FProcessorWindowsActive);
    if (window) {
        if (const auto city = Feature<TProcessorMainScene>()) city->CloseNpcDialog(); // it opens in its place
        if (const auto inspector = Feature<TProcessorInspector>()) inspector->MakeWay();
        window->Mount(arguments);
        // When one window follows another, the barrier's count goes 1, 2, 1 and never touches 0,
        // which would hide it.
        FParameters->ActuatorBarrier().Actuate(window);
        SLogicsCore->Character()->CurModuleID = window->ModuleID();
    }
    // If no window follows, this is where the barrier loses its holder, and it goes unless
    // somebody else holds it.
    if (FProcessorWindowsActive) FParameters->ActuatorBarrier().Deactuate(FProcessorWindowsActive);
    FProcessorWindowsActive = window;
}

// A window that was opened beside the others closes without them.
void TProcessorLobby::ProcessorsWindowsOnClose(TProcessorLobbyModule* sender) {
    // A sender that isn't a window at all, such as a plate, closes the active window too.
    if (sender == FProcessorWindowsActive || !dynamic_cast<TProcessorLobbyWindows*>(sender))
        return ProcessorWindowsSwitch(nullptr);
    sender->Unmount();
}

// Changes to the modes are mere data until they are passed on here, so whoever changes them has to
// call this afterwards.
void TProcessorLobby::ShortcutModesApply() {
    const auto bars = Feature<TProcessorShortcuts>();
    if (!bars) return;
    for (const auto& modes : FShortcutModes) bars->ShortcutsSetup(*modes);
}

void TProcessorLobby::ShowEffectNotification(quint32 position, quint32 type, bool on) {
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->ShowEffectNotification(position, type, on);
}

void TProcessorLobby::ModuleLoaderRun(bool runs) {
    const auto loader = Feature<TProcessorModuleLoader>();
    if (loader) runs ? loader->Start() : loader->Stop();
}

void TProcessorLobby::ProcessorsPlateOnUpdateShortcutModes(TProcessorLobbyModule* sender) {
    // Only the active plate has a say about the bars. A late call from a closed one would
    // otherwise set them for a plate that is gone.
    if (!FProcessorPlateActive || sender != FProcessorPlateActive) return;
    for (const auto& modes : FShortcutModes) FProcessorPlateActive->ShortcutModesSetup(*modes);
    ShortcutModesApply();
}

void TProcessorLobby::ProcessorsPlateOnUpdateChatOptions(TProcessorLobbyModule* sender) {
    // The same rule as for the bars. The change is made by affairs, so it needn't have happened
    // yet when this returns.
    if (!FProcessorPlateActive || sender != FProcessorPlateActive) return;
    FAffairGenerator->Generate(AFFAIRID_ChatOptionsSetup);
    FAffairGenerator->Generate(AFFAIRID_ChatOptionsApply);
}

void TProcessorLobby::ChatOptionsApply(quint32 status) {
    // Kept, so that a later apply without a new setup brings the same status back.
    FChatOptions->ChatStatus = status;
    if (const auto chat = Feature<TProcessorChat>()) chat->SetChatOptions(*FChatOptions);
}

// With it on, the avatar's bar is shown and the others are hidden. Turning it off isn't the exact
// reverse: the avatar's bar goes, the quest guide comes back, and the other bars keep the modes
// they have until a plate sets them up.
void TProcessorLobby::ProcessorOnAutoBattleMainUISet(bool on) {
    ChatOptionsApply(on ? CONST_CHAT::MODE_None : CONST_CHAT::MODE_Hidden);
    for (const auto& modes : FShortcutModes) {
        if (modes->Bar == POSITION_Avatar) modes->ShortcutModesReset(on ? Shown : Hidden);
        else if (on) modes->ShortcutModesReset(Hidden);
        else if (modes->Bar == TLobbyShortcutModes::BAR_QuestGuide) modes->ShortcutModesReset(Shown);
    }
    ShortcutModesApply();
}

void TProcessorLobby::EffectGenerateTextByErrorCode(quint32 code) { FMessages->EffectGenerateTextByErrorCode(code); }

void TProcessorLobby::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    LogicsPerform_MountPoints();
}

void TProcessorLobby::LogicsPerform_MountPoints() {
    // Worked out anew at each run instead of being switched at the start and end of a battle, so
    // no end can be missed and leave the layers hidden.
    const bool shown = !BattleQueryActive();
    for (const TLobbyLayer layer : Opaque) FMountPoints[layer]->SetVisible(shown);
    const bool talk = SLogicsCore->PlayPlotState() == CONST_PLOT::PLOT_MODE_Talk;
    // Uses alpha and not visibility, because LAYER_Shortcuts is in both lists: a battle hides it
    // one way and a talk the other, and neither undoes what the other has set.
    for (const TLobbyLayer layer : BesideTheStory) FMountPoints[layer]->SetAlpha(talk ? 0 : 1);
}

void TProcessorLobby::AffairRegisterRoutines() {
    // The base registers its own affairs first; those below are the lobby's, generated by number
    // elsewhere in the class or by others.
    TProcessorGame::AffairRegisterRoutines();
    FAffairRoutines.Register<&TProcessorLobby::AffairPerform_TimingWaitBattleActive>(AFFAIRID_TimingWaitBattleActive,
                                                                                     this);
    FAffairRoutines.Register<&TProcessorLobby::AffairPerform_TimingWaitBattleLoading>(AFFAIRID_TimingWaitBattleLoading,
                                                                                      this);
    FAffairRoutines.Register<&TProcessorLobby::AffairPerform_ChatOptionsSetup>(AFFAIRID_ChatOptionsSetup, this);
    FAffairRoutines.Register<&TProcessorLobby::AffairPerform_ChatOptionsApply>(AFFAIRID_ChatOptionsApply, this);
    FAffairRoutines.Register<&TProcessorLobby::AffairPerform_GameStateExternalize>(AFFAIRID_GameStateExternalize, this);
    FAffairRoutines.Register<&TProcessorLobby::AffairPerform_OpenSocketLoading>(AFFAIRID_OpenSocketLoading, this);
    FAffairRoutines.Register<&TProcessorLobby::AffairPerform_CloseSocketLoading>(AFFAIRID_CloseSocketLoading, this);
}

void TProcessorLobby::AffairPerform_TimingWaitBattleActive(TAffair& affair) {
    // Pending keeps the affair so that it asks again; once the battle is over it is removed.
    affair.SetPostProcess(BattleQueryActive() ? TAffair::POSTPROCESS_Pend : TAffair::POSTPROCESS_Remove);
}
void TProcessorLobby::AffairPerform_TimingWaitBattleLoading(TAffair& affair) {
    affair.SetPostProcess(BattleQueryLoading() ? TAffair::POSTPROCESS_Pend : TAffair::POSTPROCESS_Remove);
}

// The plate writes its wishes into the shared FChatOptions. Without a plate they stay as they
// were.
void TProcessorLobby::AffairPerform_ChatOptionsSetup() {
    if (FProcessorPlateActive) FProcessorPlateActive->ChatOptionsSetup(*FChatOptions);
}

void TProcessorLobby::AffairPerform_ChatOptionsApply() {
    ChatOptionsApply(FChatOptions->ChatStatus);
    const auto map = Feature<TProcessorWorldMap>();
    // A sweep on the map needs the layout of the automatic battle. This has to come after the
    // plain apply, as it replaces the chat status with MODE_None.
    if (map && map == FProcessorPlateActive && map->ShowsSweep()) ProcessorOnAutoBattleMainUISet(true);
}

void TProcessorLobby::AffairPerform_GameStateExternalize() {
    const auto is = [this](const QString& plate) {
        // The first test matters when no plate is active: a feature that doesn't exist is null
        // too, and the two would seem equal.
        return FProcessorPlateActive && FProcessorPlateActive == FeatureByName(plate);
    };
    const auto tips = Feature<TProcessorPopTips>();
    const auto road = Feature<TProcessorPopKestorRoad>();
    // The tips have their place on the main scene and the battle scene; on other plates, or with
    // none, they are put away.
    if (tips) tips->SetAway(!is(MainScene) && !is(u"TProcessorBattleScene"_s));
    if (road) road->SetViewVisible(is(MainScene)); // on a stage it would cover the way on
}

void TProcessorLobby::AffairPerform_OpenSocketLoading() {
    if (OnOpenSocketLoading) OnOpenSocketLoading();
}
void TProcessorLobby::AffairPerform_CloseSocketLoading() {
    if (OnCloseSocketLoading) OnCloseSocketLoading();
}

// Elsewhere he hasn't heard who came to the town and who left it.
void TProcessorLobby::ProcessorOnReturnMainScene() {
    const TCharacter& character = *SLogicsCore->Character();
    // Read before OpenPlate, so that it tells where he was and not where the opening has put him.
    const bool away = character.RoleSencePosition > SCENEPOSITION_MAINCITY;
    OpenPlate(MainScene);
    if (!away) return;
    // Counts just the returns from elsewhere, the same ones that are reported to the server.
    ++FReturns;
    SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_LOBBY_Enter_Town, character.TownID);
}

void TProcessorLobby::ProcessorOnReturnNijiaBattle() {
    // The town takes the place of the old plate first, and the hall then opens above it.
    ProcessorOnReturnMainScene();
    OpenWindow<TProcessorGroupBattle>();
}

void TProcessorLobby::ProcessorOnEnterPlayerRoom() {
    // A change of plate doesn't close the window, so the hall would stay open above the room.
    ProcessorWindowsSwitch(nullptr);
    OpenPlate<TProcessorGroupBattleRoomUI>();
}

void TProcessorLobby::ProcessorReturnHall() {
    // The hall may open before the town here, since ProcessorPlateSwitch leaves the active window
    // alone.
    OpenWindow<TProcessorGroupBattle>();
    ProcessorOnReturnMainScene();
}

// The room's data come when the player enters and with each change. On the way in, the hall opens and closes at once:
// it asks for what it needs, and tells the server that the player has left it.
void TProcessorLobby::ProcessorOnEnterTopTeamRoom() {
    const auto room = Feature<TProcessorPlateTopTeamRoomUI>();
    // Data that come while he is in the room end here; without this, each change would close the
    // plate and open it again.
    if (room && room == FProcessorPlateActive) return;
    OpenWindow<TProcessorTopTeam>();
    ProcessorWindowsSwitch(nullptr);
    OpenPlate<TProcessorPlateTopTeamRoomUI>();
}

void TProcessorLobby::ProcessorOnExitRoom() {
    // Leaves the room's plate for the town before the hall opens, so that he can pick another room
    // from there.
    ProcessorOnReturnMainScene();
    OpenWindow<TProcessorTopTeam>();
}
