/*
 * Drives a lobby window with two tabs, one for the paged growth road and one for the courses of
 * the day. Requests go to the server when the town is entered, when the level changes or when a
 * page is picked, and successful replies are written into the shared TKestorRoadData before the
 * window is redrawn. The update methods join that state with database rows, so they can be called
 * again to redraw. Opening the window settles the tab, page and wanted task first, and the reply
 * for a page then scrolls the list to the task that matters.
 */
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorKestorRoad.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/GrowthRoadRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_KESTORROAD.h"
#include "Utilities/Rewards.h"

using namespace CONST_NETWORK;
using namespace STRING_KESTORROAD;

namespace {
constexpr quint32 RESOURCESID_Swf_KestorRoad = 0x070000A5;
constexpr double HEIGHT_Missions = 270, HEIGHT_Courses = 400;

quint32 VipLevel() { return SLogicsCore->Character()->VipLevel(); }
} // namespace

void TProcessorKestorRoad::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_KestorRoad, u"MC_KestorRoad"_s);
    // A course opens at a main level and the reply handler sorts by that level, so a level change
    // asks for the list anew.
    SLobbyNews->Level.Hear<&TProcessorKestorRoad::ObligatoryCoursesReq>(this);
    SLobbyNews->Vip.Hear<&TProcessorKestorRoad::UpdateRoad>(this);
    // Other scene packets are ignored; entering the town loads both the next task with its page
    // marks and the courses.
    SLobbyNews->Scene.Hear(this, [this](quint32 packet) {
        if (packet != PACKETID_SC_Enter_Town) return;
        LoadTaskReq();
        ObligatoryCoursesReq();
    });
    // The lambda captures nothing, as Data() is static, so it formats the courses as they stand
    // when it is called, not as they are now.
    SExternalCore->SendObligatoryCoursesFormatToString = [] { return Data().ObligatoryCoursesFormatToString(); };
}

// Dereferences the shared store without a check, so KestorRoadData() must not be null by the time
// a handler or update method runs.
TKestorRoadData& TProcessorKestorRoad::Data() { return *SLogicsCore->KestorRoadData(); }

void TProcessorKestorRoad::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorKestorRoad;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadTaskRet>(PACKETID_SC_KestorRoad_LoadTaskRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_TaskDataRet>(PACKETID_SC_KestorRoad_TaskDataRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_BuyRet>(PACKETID_SC_KestorRoad_BuyRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_GetAwardRet>(PACKETID_SC_KestorRoad_GetRewardRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_NotifyCompleteTask>(PACKETID_SC_KestorRoad_NotifyCompleteTask, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ObligatoryCoursesRet>(PACKETID_SC_KestorRoad_ObligatoryCoursesRet,
                                                                        this);
}

void TProcessorKestorRoad::SkinDispatch(const Skin& skin) {
    using T = TProcessorKestorRoad;
    FTab = Create<TUITab>(this);
    FPages = Create<TUITab>(this);
    for (int i = 0; i < TAB_Count; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"Btn_Tab%1"_s.arg(i)), i);
        skin.Clip(u"MC_Panel%1"_s.arg(i), FPanels[i]);
    }
    FTab->OnSwitch = Bind<&T::ChangeTabOnSwitch>(this);
    // Pages, missions and boxes are looked up inside the road's panel, while the course list is
    // reached by its path under MC_Panel1, so the skin has to keep this nesting.
    const Skin road = skin.In(u"MC_Panel0"_s);
    for (int i = 0; i < CAPACITY_Pages; ++i) FPages->SetTabByIndex(road.Clip(u"MC_Page%1"_s.arg(i)), i);
    FPages->OnSwitch = Bind<&T::SelectPage>(this);
    FMissions = Create<TUIList>(this, road.Clip(u"mc_list"_s), u"MC_RoadMission"_s, HEIGHT_Missions, 4);
    for (int i = 0; i < CAPACITY_Boxes; ++i) {
        TBox& box = FBoxes[i];
        const Skin part = road.In(u"MC_Box"_s, i);
        road.Part(u"MC_Box%1"_s.arg(i), box.Clip);
        part.Text(u"TF_Name"_s, box.Name);
        part.Text(u"TF_Price"_s, box.Price);
        box.Items = MakeShowItems(part.Clip(u"MC_ShowItems"_s), 2);
        // The boxes share one handler, so ButtonOnBuy has to work out from the clicked button
        // which box is meant.
        part.Button<&T::ButtonOnBuy>(u"Btn_Buy"_s, box.Buy);
    }
    FCourses = Create<TUIList>(this, skin.Clip(u"MC_Panel1/mc_list"_s), u"MC_RoadCourse"_s, HEIGHT_Courses, 4);
    FMissions->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FMissions->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

// The icon of the courses leads to them.
void TProcessorKestorRoad::ShortcutPressed(quint32 position, quint32 /*type*/) {
    FFromCourses = position == CONST_SHORTCUTS::POSITION_AvatarIcons;
}

// The arguments are optional but their order is fixed: tab, then page and task. Once anything
// follows the tab, both page and task are read, so a caller must pass the two together.
void TProcessorKestorRoad::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    quint32 tab = TAB_TYPE_Kestor_ROAD;
    // A tab beyond the last one is cut to the courses, so 7 becomes 1; without arguments the road
    // shows.
    if (arguments.BytesAvailable()) tab = std::min(arguments.Read<quint32>(), quint32(TAB_TYPE_OBLIGATORY_COURSE));
    // The exchange clears the flag as it reads it, so a press on the course icon decides one
    // opening and not the next. It wins even over a tab given as an argument.
    if (std::exchange(FFromCourses, false)) tab = TAB_TYPE_OBLIGATORY_COURSE;
    FLed = arguments.BytesAvailable() > 0;
    if (FLed) {
        FPage = arguments.Read<quint32>();
        FWanted = arguments.Read<quint32>();
    } else if (const auto* mission = Data().GetPopMission(VipLevel())) {
        // Without a target, the task picked for this VIP level is marked and its row's Type gives
        // the page. If there is no such task, FPage and FWanted keep the defaults that Unmount
        // left.
        FWanted = mission->Identifier;
        if (const auto row = FindRow<TKestorRoadTask>(FWanted)) FPage = quint32(row->Type);
    }
    FTab->SwithTagManual(qint32(tab));
    // Tab indexes count from 0 and pages from STARTPAGE_ID, so page STARTPAGE_ID + 2 is index 2.
    // SelectPage converts the other way.
    FPages->SwithTagManual(qint32(FPage - TKestorRoadData::STARTPAGE_ID));
}

// Page and task go back to their defaults because MountPerform leaves them alone when it finds
// neither arguments nor a task. FLed needs no reset, as each mount sets it.
void TProcessorKestorRoad::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FPage = TKestorRoadData::STARTPAGE_ID;
    FWanted = 0;
}

void TProcessorKestorRoad::LoadTaskReq() { SNetworkCore->PacketSend(PACKETID_CS_KestorRoad_LoadTaskReq); }
void TProcessorKestorRoad::ObligatoryCoursesReq() {
    SNetworkCore->PacketSend(PACKETID_CS_KestorRoad_ObligatoryCoursesReq);
}

void TProcessorKestorRoad::ChangeTabOnSwitch(qint32 tab) {
    for (int i = 0; i < TAB_Count; ++i) FPanels[i]->SetVisible(i == tab);
    if (tab == TAB_TYPE_OBLIGATORY_COURSE) UpdateCourses();
}

// Draws what is already held for the page at once, then asks the server for its current state. The
// answer arrives in PerformPacket_SC_TaskDataRet; if no group is held yet, the list is empty until
// then.
void TProcessorKestorRoad::SelectPage(qint32 index) {
    // This comes first because UpdateRoad and the request both work on FPage.
    FPage = TKestorRoadData::STARTPAGE_ID + quint32(index);
    FMissions->ToTop();
    UpdateRoad();
    SNetworkCore->PacketSend(PACKETID_CS_KestorRoad_TaskDataReq, FPage);
}

void TProcessorKestorRoad::UpdateRoad() {
    // The VIP listener and the packet handlers call this without checking whether there is a clip
    // to draw on.
    if (!FClip) return;
    for (qint32 i = 0; i < CAPACITY_Pages; ++i) {
        // A page without a package row is hidden, so the database decides how many of the
        // CAPACITY_Pages tabs show.
        const auto package = FindRow<TKestorRoadPackage>(TKestorRoadData::STARTPAGE_ID + quint32(i));
        if (!package) {
            FPages->SetTabHideByIndex(i);
            continue;
        }
        FPages->SetTabShowByIndex(i);
        FPages->SetTabCaptionByIndex(FORMAT_Page.Arg(i + 1), i);
        // The marks may be fewer than the pages, or empty before the first reply; value() then
        // gives 0 and the tab does not glow.
        if (FRewardMarks.value(i)) FPages->StartTabShowGlowByIndex(i);
        else FPages->StopTabShowGlowByIndex(i);
    }
    // A mission without a task row is left out, because ShowMission takes the row by reference and
    // needs one.
    QList<std::pair<TKestorRoadMission, TKestorRoadTask*>> missions;
    if (const TKestorRoadGroup* group = Data().GetGroupByID(FPage))
        for (const TKestorRoadMission& mission : group->Missions)
            if (const auto task = FindRow<TKestorRoadTask>(mission.Identifier))
                missions.emplaceBack(mission, task.Get());
    FMissions->Show(missions, [this](const TUIList::Row& row, qsizetype, const auto& mission) {
        ShowMission(row, mission.first, *mission.second);
    });
    UpdateBoxes();
}

// Where the player was led to shows, and is marked. Who comes by himself sees first what waits for him.
void TProcessorKestorRoad::ShowWanted() {
    const TKestorRoadGroup* group = Data().GetGroupByID(FPage);
    if (!FClip || !group) return;
    // If FWanted is not on this page, this is end() and, unless a waiting reward takes its place,
    // the list is not turned.
    auto wanted = std::ranges::find(group->Missions, FWanted, &TKestorRoadMission::Identifier);
    const auto waits = std::ranges::find_if(
        group->Missions, [](const TKestorRoadMission& mission) { return mission.HasRewardCanGet(VipLevel()) > 0; });
    // A player who was led here keeps his target. Otherwise a mission with a reward to collect
    // goes before the marked one: with FWanted 12 and a reward waiting at 15, the list turns to
    // 15.
    if (!FLed && waits != group->Missions.end()) wanted = waits;
    if (wanted != group->Missions.end()) FMissions->TurnTo(wanted - group->Missions.begin());
}

// Fills one row from the server's state and the database row. The status drives the target text,
// the reward buttons and the way to the task.
void TProcessorKestorRoad::ShowMission(const TUIList::Row& row, const TKestorRoadMission& mission,
                                       const TKestorRoadTask& task) {
    const bool finished = mission.MissionStatus == TKestorRoadMission::TASK_FINISH;
    const bool locked = mission.MissionStatus == TKestorRoadMission::TASK_Lock;
    row.Clip(u"MC_Sign"_s)->GoToAndStop(int(task.Picture));
    row.Show(u"TF_Name"_s, task.Name);
    row.Show(u"TF_Target"_s, locked     ? task.TaskLocked
                             : finished ? task.TaskTarget
                                        : FORMAT_Target.Arg(task.TaskTarget, mission.MissionCount));
    row.SetVisible(u"MC_Wanted"_s, mission.Identifier == FWanted);
    // Fills one of the two reward parts. The kind is sent with the request and comes back in the
    // reply, where it tells which taken flag to set.
    const auto reward = [&](const QString& part, const QList<TFixedAward>& rewards, quint32 kind, bool taken,
                            qint32 vipLevel) {
        const bool allowed = VipLevel() >= quint32(vipLevel);
        row.Items(part + u"/MC_ShowItems"_s, RowItems::Make(rewards));
        // Only slots that hold a reward get a mark: with one reward taken, MC_Taken_0 shows and
        // MC_Taken_1 stays hidden.
        for (qsizetype i = 0; i < CAPACITY_Rewards; ++i)
            row.SetVisible(part + u"/MC_Taken_%1"_s.arg(i), taken && i < rewards.size());
        row.SetVisible(part + u"/MC_Locked"_s, !taken && !allowed);
        // The identifier is copied because the click comes after this call, when the mission
        // behind the reference may have been replaced.
        const auto get = [id = mission.Identifier, kind] {
            SNetworkCore->PacketSendOnce(PACKETID_CS_KestorRoad_GetRewardReq, id, kind);
        };
        // Getting needs a finished task, an untaken reward and enough VIP. At VIP 2 with a reward
        // for VIP 3, the button is disabled and names level 3, and MC_Locked shows.
        row.Button(part + u"/Btn_Get"_s, finished && !taken && allowed, get,
                   taken || allowed ? QString(STRING_Get) : FORMAT_Vip.Arg(vipLevel));
    };
    // VIP level 0 is met by everyone, so the normal reward is never locked by VIP.
    reward(u"MC_Normal"_s, task.RewardsVect, REWARD_Normal, mission.RewardType, 0);
    reward(u"MC_Vip"_s, task.RewardsVipVect, REWARD_Vip, mission.VipRewardType, task.RewardVipLevel);
    row.Button(u"Btn_Goto"_s, true, [=, this, panel = quint32(task.Isgoto)] { Go(panel); });
    // The way to the task shows just while it is under way and its row names a panel; an Isgoto of
    // 0 means there is none.
    row.SetVisible(u"Btn_Goto"_s, mission.MissionStatus == TKestorRoadMission::TASK_Going && task.Isgoto);
}

void TProcessorKestorRoad::UpdateBoxes() {
    const auto package = FindRow<TKestorRoadPackage>(FPage);
    const TKestorRoadGroup* group = Data().GetGroupByID(FPage);
    const quint32 level = SLogicsCore->Character()->GetMainLevel();
    for (int i = 0; i < CAPACITY_Boxes; ++i) {
        TBox& box = FBoxes[i];
        // Without a package, or past the end of its names, a box is hidden and the rest of its
        // fields are left untouched.
        const bool there = package && i < package->BoxNameVect.size();
        box.Clip->SetVisible(there);
        if (!there) continue;
        box.Name->SetText(package->BoxNameVect[i]);
        box.Price->SetText(FORMAT_Price.Arg(package->RewardPriceVect.value(i)));
        box.Items->UpdateUI(RowItems::Make(package->RewardVect.value(i)));
        // Until the page's group has arrived nothing counts as bought. With a limit of 1, a count
        // of 0 leaves the box for sale and a count of 1 makes it sold out.
        const bool isLeft = !group || group->BuyCount.value(i) < package->RewardNumberVect.value(i);
        const bool sold = package->OpenLevel <= level && level <= package->EndLevel;
        const quint32 vip = package->VipLimitVect.value(i);
        box.Buy.SetEnabled(sold && isLeft && VipLevel() >= vip);
        // The first obstacle gives the caption: level too low, level too high, then VIP, and only
        // then whether any are left. For a package of levels 30 to 40, a player of level 25 reads
        // about level 30 even if his VIP is also too low.
        box.Buy.SetCaption(level < package->OpenLevel  ? FORMAT_ShortLevel.Arg(package->OpenLevel)
                           : level > package->EndLevel ? FORMAT_Until.Arg(package->EndLevel)
                           : VipLevel() < vip          ? FORMAT_Vip.Arg(vip)
                                                       : QString(isLeft ? STRING_BuyBox : STRING_Bought));
    }
}

void TProcessorKestorRoad::UpdateCourses() {
    if (!FClip) return;
    QList<std::pair<TObligatoryCourses, TKestorRoadDayTask*>> courses;
    for (const TObligatoryCourses& course : Data().Courses)
        if (const auto task = FindRow<TKestorRoadDayTask>(course.KestorRoadDayId))
            courses.emplaceBack(course, task.Get());
    FCourses->Show(courses, [this](const TUIList::Row& row, qsizetype, const auto& entry) {
        const auto& [course, task] = entry;
        row.Clip(u"MC_Sign"_s)->GoToAndStop(int(task->Picture));
        row.Show(u"TF_Name"_s, task->Name);
        row.Show(u"TF_Tips"_s, task->Description);
        const bool open = SLogicsCore->Character()->GetMainLevel() >= task->Accept;
        // With Accept 20, a player of level 19 sees the opening level and no button. From level 20
        // on he sees the count left, or that the course is done once it reaches 0.
        row.Show(u"TF_Count"_s, !open                       ? FORMAT_OpenLevel.Arg(task->Accept)
                                : course.KestorRoadDayCount ? FORMAT_Left.Arg(course.KestorRoadDayCount)
                                                            : QString(STRING_Done));
        row.Button(u"Btn_Goto"_s, true, [this, panel = quint32(task->Isgoto)] { Go(panel); });
        row.SetVisible(u"Btn_Goto"_s, open && course.KestorRoadDayCount != 0);
    });
}

void TProcessorKestorRoad::CheckIcon() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_KestorRoad,
                               Data().CheckEffect(VipLevel()));
}

// A panel that LobbyPanel knows is reached through its shortcut; others go through GotoPanel by
// number.
void TProcessorKestorRoad::Go(quint32 panel) {
    const auto link = LobbyPanel(panel);
    if (link) GotoShortcut(link->Position, link->Type, link->SubValue); // which closes this window, unless it is locked
    else GotoPanel(panel);
}

void TProcessorKestorRoad::ButtonOnBuy(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    // The box is the one whose clip contains the clicked button, and its distance from the start
    // of the array is the index that the server gets.
    const auto box = std::ranges::find_if(FBoxes, [&](const auto& each) { return each.Clip->Contains(button); });
    const auto index = qint8(box - FBoxes);
    // Page and index are copied into the callback, so the request names the box that was clicked
    // even if FPage changes before it runs.
    Pay({.Cost = qint32(FindRow<TKestorRoadPackage>(FPage)->RewardPriceVect.value(index))},
        [index, page = FPage] { SNetworkCore->PacketSendOnce(PACKETID_CS_KestorRoad_BuyReq, page, index); });
}

// The task that the server names as the next one, and which pages have something for him.
void TProcessorKestorRoad::PerformPacket_SC_LoadTaskRet(TPacket& packet) {
    // Initializers in one declaration run from left to right, so the task is read before its
    // count; the reads must keep this order.
    const auto mission = packet.Read<quint32>(), count = packet.Read<quint32>();
    const auto status = packet.Read<quint8>();
    const auto pages = packet.Read<quint16>();
    // Each page takes two bytes. The second is not kept but must be read, or the next page would
    // start at the wrong byte. The list of marks grows as pages come in.
    for (quint16 i = 0; i < pages; ++i) {
        if (FRewardMarks.size() <= i) FRewardMarks += 0;
        FRewardMarks[i] = packet.Read<qint8>();
        packet.Read<qint8>(); // it is completed
    }
    // The shown task and its status are stored before the tip is told, because its Show reads both
    // from the shared data. An identifier of 0 means no task, so no mission is touched.
    Data().CurrShowTaskId = mission;
    if (mission) {
        TKestorRoadMission& current = Data().HoldMission(mission);
        current.MissionCount = quint16(count);
        current.MissionStatus = status;
    }
    if (const auto tip = Feature<TProcessorPopKestorRoad>()) tip->Show();
    CheckIcon();
    UpdateRoad();
}

void TProcessorKestorRoad::PerformPacket_SC_TaskDataRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The group has to be stored before the redraw, and the list filled before ShowWanted turns
    // it.
    Data().SetGroup(packet.Read<TKestorRoadGroup>());
    UpdateRoad();
    ShowWanted();
}

void TProcessorKestorRoad::PerformPacket_SC_BuyRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    TKestorRoadGroup* group = Data().GetGroupByID(packet.Read<quint32>());
    const auto box = packet.Read<qint8>();
    // The purchase is counted locally, so the box can turn to sold out without asking for the page
    // again. An index outside the counts is ignored.
    if (group && box >= 0 && box < group->BuyCount.size()) ++group->BuyCount[box];
    if (FClip) UpdateBoxes();
    EffectGenerateText(STRING_BuySussful);
}

void TProcessorKestorRoad::PerformPacket_SC_GetAwardRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto identifier = packet.Read<quint32>(), kind = packet.Read<quint32>();
    TKestorRoadMission* mission = Data().GetMissionById(identifier);
    // Setting the flag here lets the redraw below show the reward as taken without loading the
    // page again.
    if (mission && kind == REWARD_Normal) mission->RewardType = true;
    if (mission && kind == REWARD_Vip) mission->VipRewardType = true;
    UpdateRoad();
    if (const auto task = FindRow<TKestorRoadTask>(identifier))
        EffectGenerateText(Rewards::Received(kind == REWARD_Vip ? task->RewardsVipVect : task->RewardsVect));
    // Taking a reward can change the next task and the page marks, so both are asked for again.
    LoadTaskReq();
}

void TProcessorKestorRoad::PerformPacket_SC_NotifyCompleteTask(TPacket& packet) {
    // The count is read only if the mission is held; otherwise the packet serves just to trigger
    // the request below, whose reply redraws the road.
    if (TKestorRoadMission* mission = Data().GetMissionById(packet.Read<quint32>())) {
        mission->MissionCount = quint16(packet.Read<quint32>());
        mission->MissionStatus = TKestorRoadMission::TASK_FINISH;
    }
    LoadTaskReq();
}

void TProcessorKestorRoad::PerformPacket_SC_ObligatoryCoursesRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Data().Courses = packet.Read<QList<TObligatoryCourses>>();
    // Sorting comes before the redraw because UpdateCourses lists the courses in stored order.
    Data().SortObligatoryCourses(SLogicsCore->Character()->GetMainLevel());
    UpdateCourses();
    // The shortcut bar may not be there, so it is checked before its count is set; the icon status
    // is updated either way.
    if (const auto bars = Feature<TProcessorShortcuts>())
        bars->Bar(TProcessorShortcuts::BAR_AvatarIcons)
            ->ShowCount(CONST_SHORTCUTS::POSITION_AvatarIcons, CONST_SHORTCUTS::TYPE_AvatarIcon_ObligatoryCourses,
                        quint32(Data().GetObligatoryCoursesCount()));
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_AvatarIcons,
                               CONST_SHORTCUTS::TYPE_AvatarIcon_ObligatoryCourses,
                               Data().GetObligatoryCoursesCount() > 0);
}
