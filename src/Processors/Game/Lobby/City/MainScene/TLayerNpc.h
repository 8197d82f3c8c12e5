#pragma once

#include "Logics/Quests/TQuests.h"
#include "Processors/Game/Lobby/City/MainScene/TUIRoleNpc.h"

class TLayerBackGround;

// Those who belong to the city, with marks over those who have a quest for the player.
class TLayerNpc : public TUIComponent {
public:
    void Construct(TLayerBackGround* background);
    void Update(); // once a frame

    void InitNPC();                        // out of the table
    void UpdataCurrentCityNpc();           // those of the player's town show
    Ptr<TUIRoleNpc> FreshGuideNpc() const; // whom the new player is led to
    Ptr<TUIRoleNpc> CityDoor() const;      // of this town
    Ptr<TUIRoleNpc> GetNpcByIdentifier(quint32 identifier) const;

    // The marks, by the quests that the player has or could have.
    void InitNpcQuest();
    void AddNewQuest(TQuest*) { UpdateMarks(); }
    void UpdateQuestState(TQuest*) { UpdateMarks(); }
    // Those that somebody gives or takes back now, the most urgent first.
    static QList<TQuest*> QuestsOf(quint32 npc);

    // Walks to whom the quest leads next: there, or to the city door when he lives elsewhere.
    void AutoSearchWay(const TQuest& quest);
    static quint32 SearchRelationNpcByQuest(const TQuest& quest); // 0: nobody
    quint32 SearchRelationTownIDByQuest(const TQuest& quest) const;

private:
    void UpdateMarks();
    void UpdateMark(TUIRoleNpc& npc) const;

    bool FMarks = false;
    QList<Ref<TUIRoleNpc>> FNpcs;
};
