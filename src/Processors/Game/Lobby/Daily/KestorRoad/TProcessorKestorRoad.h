/*
 * Keeps the window's view state: the chosen page, the task to mark and how the player came here.
 * Missions, purchases and courses live in the shared store behind Data(), so packet handlers
 * change that store and the update methods redraw from it. MountPerform sets the view state and
 * Unmount puts page and task back.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/KestorRoad/TKestorRoadData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

struct TKestorRoadTask;

// The growth road with its tasks and gift boxes, and the courses of the day.
class TProcessorKestorRoad : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Pages = 6, CAPACITY_Boxes = 3, CAPACITY_Rewards = 2;
    // The values index FPanels and the tab buttons, and callers pass them as the first mount
    // argument.
    enum { TAB_TYPE_Kestor_ROAD = 0, TAB_TYPE_OBLIGATORY_COURSE = 1, TAB_Count };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    // Has to come before the mount it belongs to, since MountPerform consumes the flag set here.
    void ShortcutPressed(quint32 position, quint32 type) override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    // A tab; with the road's, a page and a task.
    void MountPerform(ByteBuffer& arguments) override;

private:
    void LoadTaskReq();
    void ObligatoryCoursesReq();
    // The parts of one gift box, filled by UpdateBoxes from the package of the current page.
    struct TBox {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Price;
        Ref<TUIShowItem> Items;
        TUIButton Buy;
    };
    // These values go over the network in both the reward request and its reply.
    enum : quint32 { REWARD_Normal = 0, REWARD_Vip = 1 };

    static TKestorRoadData& Data();
    void ChangeTabOnSwitch(qint32 tab);
    void SelectPage(qint32 index);
    void UpdateRoad();
    void ShowWanted();
    void ShowMission(const TUIList::Row& row, const TKestorRoadMission& mission, const TKestorRoadTask& task);
    void UpdateBoxes();
    void UpdateCourses();
    void CheckIcon();
    void Go(quint32 panel);
    void ButtonOnBuy(const Event& event);

    void PerformPacket_SC_LoadTaskRet(TPacket& packet);
    void PerformPacket_SC_TaskDataRet(TPacket& packet);
    void PerformPacket_SC_BuyRet(TPacket& packet);
    void PerformPacket_SC_GetAwardRet(TPacket& packet);
    void PerformPacket_SC_NotifyCompleteTask(TPacket& packet);
    void PerformPacket_SC_ObligatoryCoursesRet(TPacket& packet);

    Ref<TUITab> FTab, FPages;
    Ptr<TimelineClip> FPanels[TAB_Count];
    Ref<TUIList> FMissions, FCourses;
    TBox FBoxes[CAPACITY_Boxes];
    quint32 FPage = TKestorRoadData::STARTPAGE_ID, FWanted = 0; // and the task that he was led to
    // Set by a press on the course icon and cleared by the next mount.
    bool FFromCourses = false;
    bool FLed = false;         // to that task
    QList<qint8> FRewardMarks; // by page: something waits there
};
