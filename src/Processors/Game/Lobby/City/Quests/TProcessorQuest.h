#pragma once

#include "Logics/Quests/QuestPackets.h"
#include "Logics/Quests/TQuests.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorWindowQuest.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TWindowQuestGuide;

// The quests of the story, the main line and the side lines. It works out which of them the player can accept next, and
// moves them between the lists of his character as the server confirms what he does. Whoever wants to go where a quest
// leads asks it, too.
class TProcessorQuest : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    void InitQuests();                                   // at the start: all that there are
    void NotifyNpcTaskClick(TQuest* quest, quint32 npc); // chosen in somebody's dialog

    void HandleTextClick(const QString& text); // a quest's number
    void HandleSearchWay(TQuest* quest);
    void ManticSearchWay(); // to the first quest of all

    void SetQuestGuide(TWindowQuestGuide* panel);
    static qint32 NeededLevel(const TQuest& quest); // by the player's own hero
    static bool IsEarly(const TQuest& quest);       // he has yet to reach the level to begin it

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // The lists of one line.
    struct TLine {
        TQuests *Base, *CanAccept, *AlreadyAccept, *Complete;
    };
    quint32 CategoryOf(quint32 quest) const;
    const TLine* LineOf(quint32 quest) const; // none for a daily one

    TQuest* SideQuestToDo() const; // or none

    void BeginGame();
    void StateChanged(TQuest& quest);
    void OfferQuests();
    void Offer(const TLine& line);
    void NotifyKillMonster(quint32 stage, qint32 count); // fights won
    void RoleLevelUp();
    void CheckPopTip();
    void CheckAndDoCompleteObject(TQuest& quest, bool refresh = true);

    void PerformPacket_CS_UserTaskReq(quint8 action, quint32 quest);
    void PerformPacket_SC_SendInforFinish(TPacket& packet);
    void PerformPacket_SC_QuestActionRet(TPacket& packet);
    void PerformPacket_SC_AlreadyAcceptTask(TPacket& packet);
    void PerformPacket_SC_AlreadyFinishTask(TPacket& packet);
    void QuestAccepted(quint32 identifier);
    void QuestCompleted(quint32 identifier);
    void QuestCancelled(quint32 identifier);

    TQuests FBaseMainQuest, FBaseSubQuest; // neither offered yet nor done
    TLine FMain, FSub;
    quint32 FQuestID_Main_Min = 0, FQuestID_Main_Max = 0, FQuestID_Sub_Min = 0, FQuestID_Sub_Max = 0;
    bool FLoadQuestComplete = false; // the server has said how far he is
    quint32 FTippedDay = 0;          // when he was told of what comes after the story
    QList<quint32> FStatisticsVect;  // quests that the hosting page hears of

    Ref<TProcessorWindowQuest> FWindowQuest;
    TWindowQuestGuide* FQuestGuide = nullptr;
};
