#pragma once

#include "Logics/DailyTask/TDailytask.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The tasks of the day on the left, the rewards for their points on the right.
class TProcessorDailyQuest : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Tasks = 4, CAPACITY_Awards = 5;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void InfoReq(); // as the player comes in, and on each new day

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TTaskCard {
        Ptr<DisplayContainer> Clip;
        Ref<BitmapNode> Picture;
        Ptr<TextField> Name, Description, Points, Progress, AtOnce;
        Ref<TUIShowItem> Rewards;
        TUIButton Accept, Cancel, Finish, Instant, Goto;
    };
    struct TAwardCard {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Mark;
        Ref<TUIShowItem> Rewards;
        TUIButton Get;
    };

    void UpdateTasks();
    void UpdatePoints();
    void CheckIcon(bool on);
    void TellFinished(quint32 task, bool atOnce);
    void ButtonOnTask(const Event& event);
    void ButtonOnGoto(const Event& event);
    void ButtonOnAward(const Event& event);
    void ButtonOnRefresh();
    void HelpOnOver();

    void PacketPerform_SC_InfoRet(TPacket& packet);
    void PacketPerform_SC_TaskRet(TPacket& packet);
    void PacketPerform_SC_FreshRet(TPacket& packet);
    void PacketPerform_SC_TargetTaskFreshRet(TPacket& packet);
    void PacketPerform_SC_FinishCountRet(TPacket& packet);

    Ref<TDailytask> FDailytask; // the character's
    bool FIsInfo = false;       // the server has answered
    TTaskCard FTasks[CAPACITY_Tasks];
    TAwardCard FAwards[CAPACITY_Awards];
    Ptr<TextField> FPoints;
    Ptr<DisplayNode> FDouble; // a day on which the rewards count twice
    TUIButton FRefresh;
};
