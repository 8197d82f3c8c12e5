/*
 * Builds the lobby's shortcut bars, places them on the stage and opens what their buttons stand
 * for. ConstructBars creates the windows and bars and gives them callbacks; LogicsPerform then
 * places and updates them. The bars ask IsOpen which buttons to offer and report clicks to
 * ButtonOnClick. Clicks, links and panel numbers all end in Open, which hands the target to
 * OnOpen. News from SLobbyNews and the modes given to ShortcutsSetup change what shows, and
 * ProcessorResize makes room for it the next time it runs.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Unlocks/TUnlocks.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorGiftBag.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/Shops/Vip/TProcessorConsumeVip.h"
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Strings/STRING_CHAT.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"

using namespace CONST_COMMON;
using namespace CONST_SHORTCUTS;
using namespace STRING_SHORTCUTS;

namespace {
constexpr double COORDINATE_Function_Y = 562, COORDINATE_Quest_Y = 160, Gap = 10;
constexpr double COORDINATE_HeroInfor_Y = 22; // the launcher writes at the upper edge
// Runs in step with BARS_Event: ConstructBars puts the bars at these heights, and OnClickHandler
// brings them back here.
constexpr double Heights[] = {0, 80, 80, 80}; // of the events' bars
constexpr double SLIDE_Distance = 250, SLIDE_Time = 1200;
constexpr double BUTTON_X = 1145, BUTTON_Y = 150;
constexpr qint32 FRAME_Slid = 1, FRAME_Shown = 2;
// By the types of the first event list.
constexpr quint32 ActivityIcons[] = {TActivityModes::ICONTYPE_RechageCashBack, TActivityModes::ICONTYPE_FirstRecharge,
                                     TActivityModes::ICONTYPE_Recharge, TActivityModes::ICONTYPE_ActivityInner,
                                     TActivityModes::ICONTYPE_GiftBag};
constexpr quint32 LAST_Level = 1000; // a greater value that unlocks is a quest
constexpr quint32 LEVEL_Promote = 20;
// Added by hand beside AVATARICONS_TYPE, so it must differ from every type in that list.
constexpr quint32 TYPE_AvatarIcon_More = 1000;
constexpr Text LOOK_More = u"Shortcuts_Avatar_Btn_More";
constexpr Text LOOK_Community = u"Shortcuts_Active_Special_Btn_Discord";

// A bar's slots, pictures and names are lists that run in step. (AddButtons takes no picture too few.)
template <qsizetype N> constexpr bool InStep(const FixedList<quint32, N>& types, const FixedList<Text, N>& names) {
    // ShortcutName looks names up by type, so a slot with a name must hold its own index as type.
    // A slot without a name may hold another: types 0, 1, 5 pass if the third name is empty.
    for (int i = 0; i < N; ++i)
        if (names[i].Length() > 0 && types[i] != quint32(i)) return false;
    return true;
}
static_assert(InStep(FUNCTIONS_TYPE, STRING_FUNCTION_NAMES));
static_assert(InStep(ACTIVITYS_TYPE, STRING_ACTIVITY_NAMES));
static_assert(InStep(CONSTANTLY_TYPE, STRING_CONSTANTLY_NAMES));

// What the buttons "Atividades" and "Eventos" unfold.
const QList<TShortcutBar::TGroup> GROUPS_Activity{
    {u"Batalhas",
     POSITION_Activity,
     {TYPE_Activity_Tower, TYPE_Activity_Choose, TYPE_Activity_ChallengCamp, TYPE_Activity_Challenge,
      TYPE_Activity_GlobalBoss, TYPE_Activity_SevenKing, TYPE_Activity_SixFairy, TYPE_Activity_RebirthRealm,
      TYPE_Activity_Undertown, TYPE_Activity_LostShenQi, TYPE_Activity_EpicEquip, TYPE_Activity_Aline}},
    {u"Contra outros jogadores",
     POSITION_Activity,
     {TYPE_Activity_GroupBattle, TYPE_Activity_TopTeam, TYPE_Activity_TopOrganization, TYPE_Activity_Palace,
      TYPE_Activity_WorldMatch, TYPE_Activity_KingWar, TYPE_Activity_GlobalBattle, TYPE_Activity_CrossServerWar,
      TYPE_Activity_SummonBattle, TYPE_Activity_CrossSlave}},
    {u"Força dos heróis",
     POSITION_Activity,
     {TYPE_Activity_NinjaTalent, TYPE_Activity_WuXing, TYPE_Activity_Awaken, TYPE_Activity_Taboo,
      TYPE_Activity_Laboratory, TYPE_Activity_NijiaMystic, TYPE_Activity_NinjaRelation, TYPE_Activity_Wing,
      TYPE_Activity_Emblem, TYPE_Activity_TransmigrationAccessory, TYPE_Activity_BloodFete, TYPE_Activity_Jorvane,
      TYPE_Activity_TheWorldTree}},
    {u"Dia a dia",
     POSITION_Activity,
     {TYPE_Activity_DailyQuest, TYPE_Activity_DailyActivity, TYPE_Activity_DailyWelfare, TYPE_Activity_Ramen,
      TYPE_Activity_Mall, TYPE_Activity_Recruit, TYPE_Activity_NinjaHostel, TYPE_Activity_Slave,
      TYPE_Activity_KestorRoad, TYPE_Activity_Medal, TYPE_Activity_Illustrated, TYPE_Activity_InviteCode,
      TYPE_Activity_KestorHelper, TYPE_Activity_SubmitBug, TYPE_Activity_Moutain}}};
const QList<TShortcutBar::TGroup> GROUPS_Events{{u"Eventos", POSITION_NewActiveList, {}},
                                                {u"Festas", POSITION_ActiveListThird, {}}};

// The button for which one of the always-on bar stands.
std::pair<quint32, quint32> Home(quint32 position, quint32 type) {
    // A button of the always-on bar may stand for one of another bar, and its unlock is kept under
    // that one. The search goes by slot; without a match, or on other bars, the pair comes back
    // unchanged.
    if (position == POSITION_Constantly)
        for (const TUnlockCommand& home : UnlockCommand)
            if (home.Slot == qint32(type)) return {home.Position, home.Type};
    return {position, type};
}
// This button goes by a configured level instead of the unlock table, so IsOpen and
// ProcessorOnOpenModel treat it apart.
bool IsBigDipper(quint32 position, quint32 type) {
    return position == POSITION_Constantly && type == TYPE_Constantly_BigDipper;
}
quint32 BigDipperLevel() { return Configured(CONST_CONFIGVALUE::SERVENSTAR_OPEN_LEVEL); }
quint32 MainLevel() { return SLogicsCore->Character()->GetMainLevel(); }
// Gifts and events wait until a new player has found his way about, one bar after the other.
quint32 EventsLevel(quint32 position) {
    // Each entry is a pair of bar and level: with [3, 15], bar 3 waits for level 15. A bar without
    // an entry gets 0, which holds nobody back.
    for (const Value& bar : ConfigValueOrNone(CONST_CONFIGVALUE::SHORTCUTS_EventsLevel).AsList())
        if (bar[0].ToUInt() == position) return bar[1].ToUInt();
    return 0;
}
} // namespace

void TProcessorShortcuts::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    // Comes before the news and the callbacks, whose handlers use the windows and bars made here.
    ConstructBars();
    SLobbyNews->Money.Hear<&TProcessorShortcuts::UserUpdateCharBaseInfo>(this);
    SLobbyNews->Buttons.Hear<&TProcessorShortcuts::UpdateShortcutsState>(this);
    SLobbyNews->AvatarIcon.Hear<&TProcessorShortcuts::ShowAvatarIcon>(this);
    SLobbyNews->Sweep.Hear<&TProcessorShortcuts::SetIntoAutoBattle>(this);
    SLobbyNews->Power.Hear<&TProcessorShortcuts::UserUpdateFightingPower>(this);
    // Through these three the other modules of the lobby reach the bars without knowing this
    // class.
    parameters->OnShortcutHyperlinks = Bind<&TProcessorShortcuts::PerformShortcutHyperlinks>(this);
    parameters->OnOpenModel = Bind<&TProcessorShortcuts::ProcessorOnOpenModel>(this);
    parameters->OnQueryShortcutCoordinate = Bind<&TProcessorShortcuts::QueryShortcutCoordinate>(this);
    Load();
}

void TProcessorShortcuts::ConstructBars() {
    FWindowAvatar = Create<TWindowAvatar>(this);
    FWindowAvatar->OnHead = [this] { ButtonOnClick(POSITION_Avatar, TYPE_Avatar_Hero); };
    FWindowAvatar->OnVIP = [this] { ButtonOnClick(POSITION_Avatar, TYPE_Avatar_VIP); };
    FWindowAvatar->OnConsumeVip = [this] { TProcessorLobbyModule::Open<TProcessorConsumeVip>(); };
    FWindowAvatar->OnPromote = [this] {
        // Below the level the click explains itself instead of opening: %count% in the text
        // becomes 20.
        if (MainLevel() >= LEVEL_Promote) return ButtonOnClick(POSITION_Avatar, TYPE_Avatar_Promote);
        EffectGenerateText(QString(STRING_UnLockLevel).replace(u"%count%"_s, QString::number(LEVEL_Promote)));
    };
    FWindowAvatar->OnRecharge = [] { SExternalCore->NavigateToRecharge(); };
    FWindowAvatar->OnEnterAutoBattle = [this] {
        if (const auto map = Feature<TProcessorWorldMap>()) map->OnEnterAutoBattle();
    };
    FWindowAvatar->OnMilitaryOrders = [this] {
        if (const auto purchase = Feature<TProcessorGoodsPurchase>()) purchase->BuyMilitaryOrders();
    };
    FWindowMap = Create<TWindowMap>(this);
    FWindowMap->OnOpen = [this](quint32 type) { ButtonOnClick(POSITION_Map, type); };
    FWindowMap->OnReturnHome = [this] {
        if (const auto lobby = Feature<TProcessorLobby>()) lobby->ReturnHome();
    };
    FWindowMap->OnSwitchDisplay = [](bool show) { SLobbyNews->Others.Tell(show); };

    FWindowQuest = Create<TWindowQuestGuide>(this);
    FWindowQuest->SetY(COORDINATE_Quest_Y);

    // All bars share the same two callbacks, which tell the buttons apart by position and type.
    for (auto& bar : FBars) {
        bar = Create<TShortcutBar>(this);
        bar->IsOpen = Bind<&TProcessorShortcuts::IsOpen>(this);
        bar->OnClick = Bind<&TProcessorShortcuts::ButtonOnClick>(this);
    }
    FBars[BAR_Activity]->AddButtons(POSITION_Activity, ACTIVITYS_TYPE, RESOURCE_ClassName_Activity_Btns);
    FBars[BAR_Activity]->SetMore(TYPE_Activity_More, 7);
    FBars[BAR_Activity]->SetGroups(GROUPS_Activity);
    FBars[BAR_Special]->AddButtons(POSITION_Active_Special, ACTIVE_SPECIAL_TYPE,
                                   RESOURCE_ClassName_Active_Special_Btns);
    // This button isn't part of the type list, so it brings its own picture.
    FBars[BAR_Special]->AddButton(POSITION_Active_Special, TYPE_Active_Special_Discord, LOOK_Community);
    FBars[BAR_ActiveList]->AddButtons(POSITION_ActiveList, ACTIVELIST_TYPE, RESOURCE_ClassName_ActiveList_Btns);
    FBars[BAR_ActiveList]->AddButtons(POSITION_ActiveListSecondary, ACTIVELIST_SECONDARY_TYPE,
                                      RESOURCE_ClassName_ActiveListSecondary_Btns, true);
    FBars[BAR_ActiveList]->SetMore(TYPE_ActiveList_ReceivePacks, 3);
    FBars[BAR_NewActiveList]->AddButtons(POSITION_NewActiveList, NEW_ACTIVELIST_TYPE,
                                         RESOURCE_ClassName_NewActiveList_Btns);
    // Two type lists share one position here, so a type in both would mean the same button to
    // IsOpen and Open.
    FBars[BAR_NewActiveList]->AddButtons(POSITION_NewActiveList, NEW_ACTIVELIST_SECONDARY_TYPE,
                                         RESOURCE_ClassName_NewActiveList_Secondary_Btns, true);
    FBars[BAR_NewActiveList]->AddButtons(POSITION_ActiveListThird, ACTIVELIST_THIRD_TYPE,
                                         RESOURCE_ClassName_ActiveListThird_Btns, true);
    FBars[BAR_NewActiveList]->SetMore(TYPE_NewActiveList_ShowMore, 3);
    FBars[BAR_NewActiveList]->SetGroups(GROUPS_Events);
    FBars[BAR_Function]->AddButtons(POSITION_Function, FUNCTIONS_TYPE, RESOURCE_ClassName_Function_Btns);
    FBars[BAR_Constantly]->AddButtons(POSITION_Constantly, CONSTANTLY_TYPE, RESOURCE_ClassName_Constantly_Btns);
    FBars[BAR_AvatarIcons]->AddButtons(POSITION_AvatarIcons, AVATARICONS_TYPE, RESOURCE_ClassName_AvatarIcons);
    FBars[BAR_AvatarIcons]->AddButton(POSITION_AvatarIcons, TYPE_AvatarIcon_More, LOOK_More);
    FBars[BAR_AvatarIcons]->SetMore(TYPE_AvatarIcon_More, 4);
    // Until the lobby gives the panels a layer of their own, they open in this component.
    SetPanelLayer(this);
    FWindowHeroInfor = Create<TWindowHeroInfor>(this); // above the others
    FWindowHeroInfor->SetY(COORDINATE_HeroInfor_Y);
    FWindowHeroInfor->OnClick = Bind<&TProcessorShortcuts::PerformCommand>(this);

    FBars[BAR_Function]->SetY(COORDINATE_Function_Y);
    // Heights and FTweens are indexed by the place in BARS_Event, not by the bar's own number.
    for (size_t i = 0; i < std::size(BARS_Event); ++i) {
        FBars[BARS_Event[i]]->SetY(Heights[i]);
        FTweens[i] = Create<Tween>(SLIDE_Time);
    }
    // IsOpen takes an icon without an entry as open, so those that must wait need an explicit
    // false. ShowAvatarIcon changes it later.
    for (const quint32 type : {TYPE_AvatarIcon_OstrelMeimei, TYPE_AvatarIcon_QuandrisSevrin, TYPE_AvatarIcon_OnLineGift,
                               TYPE_AvatarIcon_Micrologin, TYPE_AvatarIcon_Welfare}) // until their features say so
        FAvatarIcons[type] = false;
}

void TProcessorShortcuts::SetPanelLayer(DisplayContainer* layer) {
    // Goes through every bar, so it may be called only after ConstructBars has created them.
    for (const auto& bar : FBars) bar->SetPanelLayer(layer);
}

void TProcessorShortcuts::ResourcesPerform_UIRequest() {
    // If the class is there already, its textures have been loaded and aren't asked for again.
    if (!TUtilityReflection::GetClass(u"Shortcuts_Avatar"_s))
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(RESOURCESID_Shortcut);
    TProcessorLobbyModule::ResourcesPerform_UIRequest();
}

void TProcessorShortcuts::ResourcesPerform_UIDispatch() {
    FWindowAvatar->Perform_UIDispatch(Overlayers());
    FWindowMap->Perform_UIDispatch(Overlayers());
    FWindowQuest->Perform_UIDispatch();
    FWindowHeroInfor->Perform_UIDispatch();
    for (const auto& bar : FBars) bar->Perform_UIDispatch();
    const auto button = TUtilityReflection::CreateDisplayObjectInstance(u"HideButtons"_s);
    // The button is optional: if the class gives no timeline clip, FButton stays unset and
    // ProcessorResize passes over it.
    if (auto* clip = dynamic_cast<TimelineClip*>(button.Get())) {
        FButton = clip;
        clip->Move(BUTTON_X, BUTTON_Y);
        clip->SetButtonMode(true);
        clip->SetHandCursor(true);
        clip->GoToAndStop(FRAME_Shown);
        clip->OnPress<&TProcessorShortcuts::OnClickHandler>(this);
        AddChild(clip);
    }
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

void TProcessorShortcuts::LogicsPerform() {
    TProcessorLobbyModule::LogicsPerform();
    // Placing comes before updating, so a width that changes in Update moves the bars the next
    // time round.
    ProcessorResize();
    FWindowAvatar->Update();
    FWindowMap->Update();
    for (const auto& bar : FBars) bar->Update();
}

// From the right: the map's corner, then the bars beside it. The events' bars show in the main city alone.
void TProcessorShortcuts::ProcessorResize() {
    // Everything at the upper right is measured from this corner. Without a map window it is the
    // edge of the stage.
    const double corner = STAGE_Width - FWindowMap->ShortcutWidth();
    const bool city = FWindowMap->IsMainScene();
    Place(FWindowAvatar, FAvatarShown, 0);
    Place(FWindowMap, FWindowMap->ShortcutWidth() > 0, corner);
    // The activity bar stands against the corner by itself, and the other event bars line up
    // leftwards from the same corner. With the corner at 1000, shown bars of 100 and 150 stand at
    // 900 and 750. A hidden bar takes no room.
    double second = corner;
    for (const TBar bar : BARS_Event) {
        const double width = FBars[bar]->ShortcutWidth();
        // A bar without width has nothing to show. The activity bar isn't tied to the city here,
        // as its modes already empty it where a plate doesn't want it.
        const bool first = bar == BAR_Activity, shown = width > 0 && (first || city);
        Place(FBars[bar], shown, (first ? corner : second) - width);
        if (shown && !first) second -= width;
    }
    // Outside the city the quests move up beside the map's corner; in the city, or with no map
    // window, they keep to the right edge at their usual height. With the corner at 1000 and
    // quests 200 wide, they start at 1000 - 10 - 200 = 790.
    const bool stage = !city && corner < STAGE_Width; // whoever stands there speaks where the quests are in the city
    const double quests = FWindowQuest->ShortcutWidth();
    Place(FWindowQuest, quests > 0, (stage ? corner - Gap : STAGE_Width) - quests);
    FWindowQuest->SetY(stage ? 0 : COORDINATE_Quest_Y);
    // Visibility is only taken away here, never given: once hidden by leaving the city, the window
    // stays so until something else shows it.
    Place(FWindowHeroInfor, city && FWindowHeroInfor->Visible(), FWindowAvatar->ShortcutWidth());
    if (FButton) FButton->SetVisible(FBars[BAR_Activity]->ShortcutWidth() > 0);
    const double function = FBars[BAR_Function]->ShortcutWidth();
    Place(FBars[BAR_Function], function > 0, STAGE_Width - function);
    // The left column grows downwards from the avatar. With an avatar 120 high the first bar
    // starts at 130; if the icons are shown and 60 high, the always-on bar follows at 190,
    // otherwise it moves up to 130.
    double y = FWindowAvatar->ShortcutHeight() + Gap;
    for (const TBar bar : {BAR_AvatarIcons, BAR_Constantly}) {
        const bool shown = FBars[bar]->ShortcutWidth() > 0 && (bar == BAR_Constantly || (FAvatarShown && city));
        Place(FBars[bar], shown, 0);
        if (!shown) continue;
        FBars[bar]->SetY(y);
        y += FBars[bar]->ShortcutHeight();
    }
}

void TProcessorShortcuts::Place(TUIComponent* bar, bool shown, double x) {
    // A hidden bar keeps its old x, and visibility is set only when it changes, because this runs
    // on every LogicsPerform.
    if (shown) bar->SetX(x);
    if (bar->Visible() != shown) bar->SetVisible(shown);
}

void TProcessorShortcuts::OnClickHandler() {
    // Just the clip's own press leads here, so FButton is set.
    FSlidAway = !FSlidAway;
    Stage::Main().ClickCounts();
    FButton->GoToAndStop(FSlidAway ? FRAME_Slid : FRAME_Shown);
    for (size_t i = 0; i < std::size(BARS_Event); ++i) {
        TShortcutBar* bar = FBars[BARS_Event[i]];
        // An open panel would stay behind while its bar moves, so it is folded first.
        bar->Fold();
        // A slide that is still under way gives up its goal, or two goals would pull at the same
        // bar.
        FTweens[i]->ClearGoals();
        // Away counts from where the bar is, 80 going to -170; back goes to the fixed height.
        // Repeated clicks in the middle of a slide therefore can't leave the bar resting at a
        // wrong height.
        FTweens[i]->To<&TShortcutBar::Y, &TShortcutBar::SetY>(bar, FSlidAway ? bar->Y() - SLIDE_Distance : Heights[i]);
        FTweens[i]->Start();
    }
}

// A button has to pass every test in turn: the state of its icon or event, the level of its bar, a
// feature behind it, and at last its unlock.
bool TProcessorShortcuts::IsOpen(quint32 position, quint32 type) const {
    if (position == POSITION_AvatarIcons && !FAvatarIcons.value(type, true)) return false;
    if (position == POSITION_NewActiveList && !SLogicsCore->NewActivityModes()->getActivityStatus(type)) return false;
    if (position == POSITION_ActiveListThird && !SLogicsCore->ActivityThirdModes()->getActivityStatus(type))
        return false;
    // The type is used as an index, so the bar may hold only types that ActivityIcons covers.
    if (position == POSITION_ActiveList && !SLogicsCore->ActivityModes()->GetActivityIconIsOn(ActivityIcons[type]))
        return false;
    if (MainLevel() < EventsLevel(position)) return false;
    if (!Exists(position, type)) return false;
    // Answers by level alone, before the unlock table is asked.
    if (IsBigDipper(position, type)) return MainLevel() >= BigDipperLevel();
    const auto [home, there] = Home(position, type);
    const auto unlock = SLogicsCore->Unlocks()->Of(home, there);
    // A button without an entry in the unlock table counts as open.
    return !unlock || unlock->State() == TUnlock::UNLOCKSTATE_Unlocked;
}

// Whether there is a feature behind a button.
bool TProcessorShortcuts::Exists(quint32 position, quint32 type) const {
    // The way back needs no feature, so it is let through before OnFeature is asked.
    if (position == POSITION_Function && type == TYPE_Function_Return) return true;
    if (position == POSITION_ActiveListSecondary && !TProcessorGiftBag::IsOpen(type)) return false;
    // While no lobby answers OnFeature, no other button counts as existing.
    return FParameters && FParameters->OnFeature && FParameters->OnFeature(LobbyTarget(position, type));
}

void TProcessorShortcuts::ShortcutsSetup(const TLobbyShortcutModes& modes) {
    // The map and the quest guide are windows of their own and take their modes directly.
    if (modes.Bar == POSITION_Map) return FWindowMap->ShortcutsSetup(modes);
    if (modes.Bar == TLobbyShortcutModes::BAR_QuestGuide) return FWindowQuest->ShortcutsSetup(modes);
    // The avatar's mode is only noted; ProcessorResize shows or hides the window by it. Modes for
    // the special bar are passed over. All others go to every bar, since one bar can hold buttons
    // of several positions.
    if (modes.Bar == POSITION_Avatar)
        FAvatarShown = modes.GetShortcutModeByIndex(0) != TLobbyShortcutModes::SHORTCUTMODE_Hidden;
    else if (modes.Bar != POSITION_Active_Special)
        for (const auto& bar : FBars) bar->ShortcutsSetup(modes);
}

void TProcessorShortcuts::UpdateShortcutsState() {
    for (const auto& bar : FBars) bar->Refresh();
}

void TProcessorShortcuts::ShowAvatarIcon(quint32 type, bool on) {
    // The entry has to be written before the refresh, as the bar asks IsOpen again and that reads
    // it.
    FAvatarIcons[type] = on;
    FBars[BAR_AvatarIcons]->Refresh();
}

void TProcessorShortcuts::ShowEffectNotification(quint32 position, quint32 type, bool on) {
    // Every bar is told, as the position doesn't say which of them holds the button.
    for (const auto& bar : FBars) bar->ShowEffectNotification(position, type, on);
    if (position == POSITION_Avatar) FWindowAvatar->ShowEffectNotification(type, on);
    // Mail has a second button in the map window, which must light up and go out with the first.
    if (position == POSITION_Function && type == TYPE_Function_Mail)
        FWindowMap->ShowEffectNotification(TYPE_Map_Mail, on);
    // Whatever the type, a notice for this position lights the friends' button.
    if (position == POSITION_Others) FWindowMap->ShowEffectNotification(TYPE_Map_Friend, on);
}

DisplayNode* TProcessorShortcuts::Button(quint32 position, quint32 type) const {
    // The first bar that has the button answers; null means that none does.
    for (const auto& bar : FBars)
        if (DisplayNode* button = bar->Button(position, type)) return button;
    return nullptr;
}

bool TProcessorShortcuts::IsFoldedAway(quint32 position, quint32 type) const {
    return std::ranges::any_of(FBars, [&](const auto& bar) { return bar->IsFoldedAway(position, type); });
}

bool TProcessorShortcuts::QueryShortcutCoordinate(quint32 position, quint32 type, TCoordinate& coordinate) const {
    const DisplayNode* button = Button(position, type);
    // The caller's coordinate stays untouched if there is no button.
    if (!button) return false;
    const QPointF corner = button->ToStage({0, 0});
    // The upper left corner on the stage, with fractions cut off: 100.7 becomes 100.
    coordinate = {qint32(corner.x()), qint32(corner.y())};
    return true;
}

// What the player wants of another one, whom he has clicked.
void TProcessorShortcuts::PerformCommand(const QString& command, const TFriendDigest& player) {
    const quint32 identifier0 = player.Identifier0(), identifier1 = player.Identifier1();
    const auto friends = Feature<TProcessorFriend>();
    const auto chat = Feature<TProcessorChat>();
    // The order of the tests matters: a chat or mail command whose feature is missing falls
    // through to the test for JoinFriend and ends there without a word. A player who is already
    // listed brings up a prompt instead of a second request.
    if (command == Command_LookInfor) RequestShowHero(identifier0, identifier1);
    else if (command == Command_StartChat && chat) chat->ChatWhisperByDigest(player);
    else if (command == Command_SendEmail && friends) friends->WriteMail(player);
    else if (command != Command_JoinFriend) return;
    else if (SLogicsCore->Friends()->GetListedByIdentifier(identifier0, identifier1))
        EffectGenerateText(STRING_CHAT::STRING_AddWhitelistPrompt);
    else if (friends) friends->ProcessorInterpersonalRelationshipsReq(CONST_FRIEND::TYPE_Whitelist_Add, player);
}

void TProcessorShortcuts::ButtonOnClick(quint32 position, quint32 type) { Open(position, type, 0, nullptr); }

void TProcessorShortcuts::Open(quint32 position, quint32 type, qint32 subValue, Object* context) {
    // Folds all bars, not just the clicked one, since links get here as well.
    for (const auto& bar : FBars) bar->Fold();
    // A refusal and a missing OnOpen look the same to the player. The tutorial step below is still
    // reported.
    if (!OnOpen || !OnOpen(position, type, subValue, context)) EffectGenerateText(STRING_FunctionLock);
    // A click on the always-on bar counts for the tutorial as one on the button it stands for.
    const auto [home, there] = Home(position, type);
    constexpr quint32 steps = 50; // the numbers that follow are the treasure map's
    // Function buttons report 1800 to 1849 and activities 1850 to 1899, so type 12 of the
    // activities gives 1862. Without the limit, function 50 would be taken for activity 0.
    if (there >= steps) return;
    if (home == POSITION_Activity) TutorialNextStep(1850 + there);
    else if (home == POSITION_Function) TutorialNextStep(1800 + there);
}

void TProcessorShortcuts::PerformShortcutHyperlinks(TProcessorLobbyModule* sender, quint32 position, quint32 type,
                                                    qint32 subValue, Object* context) {
    // These two targets open without asking the unlock table.
    const bool always = (position == POSITION_Activity && type == TYPE_Activity_CopyHero) ||
                        (position == POSITION_Additional && type == TYPE_Additional_Accessory);
    // A refused link ends here with its reason, before the window it came from is closed.
    if (!always && !VerificationLocaltionOperatingByPosition(position, type))
        return EffectGenerateText(InquiryConditionLocaltionOperatingByPosition(position, type));
    // Only a sender that is a lobby window is closed; a null sender fails the cast and closes
    // nothing.
    if (dynamic_cast<TProcessorLobbyWindows*>(sender)) Call(&TLobbyParameters::OnClose);
    Open(position, type, subValue, context);
}

void TProcessorShortcuts::ProcessorOnOpenModel(quint32 panel) {
    if (panel == CONST_POPTIPS::POPTIP_Goto_BigDipper) {
        // The level is checked here because Open itself checks no conditions.
        if (MainLevel() < BigDipperLevel()) return EffectGenerateText(FORMAT_BigDipperLevel.Arg(BigDipperLevel()));
        Open(POSITION_Constantly, TYPE_Constantly_BigDipper, 0, nullptr);
    } else if (const auto link = LobbyPanel(panel)) {
        // Other panels go the way of a link and so through the unlock check. A number that
        // LobbyPanel doesn't know does nothing.
        PerformShortcutHyperlinks(this, link->Position, link->Type, link->SubValue);
    }
}

bool TProcessorShortcuts::VerificationLocaltionOperatingByPosition(quint32 position, quint32 type) {
    const auto [home, there] = Home(position, type);
    // Asks the unlock table alone, not the event states and levels that IsOpen also weighs.
    return SLogicsCore->Unlocks()->IsUnlocked(home, there);
}

QString TProcessorShortcuts::InquiryConditionLocaltionOperatingByPosition(quint32 position, quint32 type) {
    const auto [home, there] = Home(position, type);
    const auto found = SLogicsCore->Unlocks()->Of(home, there);
    // The name is that of the button the player used, while the condition above comes from the one
    // it stands for.
    const QString name = ShortcutName(position, type);
    // A button without a name can't be put into a sentence, so the general text has to do.
    if (name.isEmpty()) return STRING_FunctionLock;
    if (found && found->UnlockCondition == TUnlock::UNLOCK_Condition_Unlocked)
        return Text(STRING_UnOperatingWarning).Arg(name);
    const quint32 value = found ? found->UnlockValue : 0;
    // A value of 30 names level 30, and 1000 still counts as a level; 1001 gives the text about a
    // quest, which takes no number. The second half names the button.
    return (value > LAST_Level ? QString(FORMAT_QuestWarning) : Text(FORMAT_LevelWarning).Arg(value)) +
           Text(STRING_OperatingWarning).Arg(name);
}

QString TProcessorShortcuts::ShortcutName(quint32 position, quint32 type) {
    switch (position) {
    case POSITION_Function:
        // The type indexes the list directly and must lie within it. For this bar, the activities
        // and the always-on bar, the assertions at the top keep names and types in step.
        return STRING_FUNCTION_NAMES[type];
    case POSITION_Activity:
        return STRING_ACTIVITY_NAMES[type];
    case POSITION_Active_Special:
        return STRING_ACTIVESPECIAL_NAMES[type];
    case POSITION_Constantly:
        return STRING_CONSTANTLY_NAMES[type];
    case POSITION_Additional:
        return STRING_ADDITIONAL_NAMES[type];
    default:
        // Bars without a name list give an empty name, which the caller answers with the general
        // text.
        return {};
    }
}
