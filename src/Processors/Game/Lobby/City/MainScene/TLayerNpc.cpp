/*
 * Keeps a figure for each NPC in the table, shows those of the player's town and marks them by his
 * quests. InitNPC builds all figures hidden, and UpdataCurrentCityNpc then shows the right ones.
 * The marks and the dialog share QuestsOf, which works from the character's quest lists each time,
 * so no quest state is kept here. AutoSearchWay turns a quest into a walk to an NPC or to the city
 * door.
 */
#include "Processors/Game/Lobby/City/MainScene/TLayerNpc.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerBackGround.h"
#include "Resources/Constants/CONST_QUEST.h"

using namespace CONST_QUEST;

namespace {
bool IsInTown(const TNPC& npc) { return quint32(npc.Cityid) == SLogicsCore->Character()->TownID; }

// One of them comes only when the player has reached a level.
bool HasCome(const TNPC& npc) {
    const TCharacter& character = *SLogicsCore->Character();
    // A pair of NPC and level: with 12 and 30, NPC 12 stays away up to level 29, and all others
    // are let through. With an empty list both read as 0, which holds nobody back.
    const QList<quint32> late = character.ConfigNpc();
    return late.value(0) != quint32(npc.Identifier()) || character.GetMainLevel() >= late.value(1);
}

// Something to be handed in comes first, then something new.
qint32 Urgency(qint32 state) {
    return state == STATE_TASKBACK ? 3 : state == STATE_ACCEPT ? 2 : state == STATE_TASKING ? 1 : 0;
}
} // namespace

void TLayerNpc::Construct(TLayerBackGround* background) { TUIComponent::Construct(background); }

void TLayerNpc::Update() {
    for (const auto& npc : FNpcs)
        if (npc->Visible()) npc->UpdateView();
}

void TLayerNpc::InitNPC() {
    for (const auto& npc : FNpcs) npc->Discard();
    FNpcs.clear();
    QList<TNPC*> rows = AllRows<TNPC>();
    // The sort is stable, so those at the same height keep the order of the table.
    std::ranges::stable_sort(rows, {}, &TNPC::Y); // who stands further down lies above
    for (const TNPC* row : rows) {
        const auto npc = Create<TUIRoleNpc>(this, row);
        npc->SetVisible(false);
        FNpcs.append(npc);
    }
    UpdataCurrentCityNpc();
}

void TLayerNpc::UpdataCurrentCityNpc() {
    for (const auto& npc : FNpcs) {
        const bool here = IsInTown(npc->RoleData()) && HasCome(npc->RoleData());
        npc->SetVisible(here);
        // Figures of other towns aren't initialised until the player comes to their town.
        if (here && npc->CurrentState() == TUI::STATE_READY) npc->Init();
        if (here) UpdateMark(*npc);
    }
}

Ptr<TUIRoleNpc> TLayerNpc::GetNpcByIdentifier(quint32 identifier) const {
    for (const auto& npc : FNpcs)
        if (quint32(npc->RoleData().Identifier()) == identifier) return npc;
    return nullptr;
}

Ptr<TUIRoleNpc> TLayerNpc::FreshGuideNpc() const {
    // FNpcs is in order of Y, so this finds the one furthest up.
    for (const auto& npc : FNpcs)
        if (IsInTown(npc->RoleData()) && !TUIRoleNpc::IfCityDoor(npc)) return npc;
    return nullptr;
}

Ptr<TUIRoleNpc> TLayerNpc::CityDoor() const {
    for (const auto& npc : FNpcs)
        if (IsInTown(npc->RoleData()) && TUIRoleNpc::IfCityDoor(npc)) return npc;
    return nullptr;
}

quint32 TLayerNpc::SearchRelationNpcByQuest(const TQuest& quest) {
    if (quest.TaskState == STATE_ACCEPT) return quint32(quest.AcceptTaskNpc);
    // While monsters are to be killed there is nobody to see; other quests in progress already
    // lead to the one who takes them back.
    if (quest.TaskState == STATE_TASKING && quest.EventType == QuestEventTypeKillMonster) return 0;
    return quint32(quest.BackTaskNpc);
}

quint32 TLayerNpc::SearchRelationTownIDByQuest(const TQuest& quest) const {
    const auto npc = FindRow<TNPC>(SearchRelationNpcByQuest(quest));
    return npc ? quint32(npc->Cityid) : 0;
}

void TLayerNpc::AutoSearchWay(const TQuest& quest) {
    auto npc = GetNpcByIdentifier(SearchRelationNpcByQuest(quest));
    // Also taken when the quest leads to nobody, so the player is brought to the way out of town.
    if (!npc || !IsInTown(npc->RoleData())) npc = CityDoor();
    // Goes through the same handler as a click on the NPC.
    if (npc && SUIRoleNpc->FOnNpcClicked) SUIRoleNpc->FOnNpcClicked(npc);
}

void TLayerNpc::InitNpcQuest() {
    // Until this is set UpdateMark does nothing, so figures can be shown before the quests are
    // ready to be marked.
    FMarks = true;
    UpdateMarks();
}

void TLayerNpc::UpdateMarks() {
    for (const auto& npc : FNpcs)
        if (npc->Visible()) UpdateMark(*npc);
}

// The player's lists say it all: who gives a quest, and who takes it back.
void TLayerNpc::UpdateMark(TUIRoleNpc& npc) const {
    if (!FMarks) return;
    const auto quests = QuestsOf(quint32(npc.RoleData().Identifier()));
    // The first quest is the most urgent, so its state decides the badge; 0 stands for no quest.
    npc.UpdateQuestBadge(quests.isEmpty() ? 0 : quests.first()->TaskState);
}

QList<TQuest*> TLayerNpc::QuestsOf(quint32 npc) {
    const TCharacter& character = *SLogicsCore->Character();
    QList<TQuest*> quests;
    // The order of the lists matters: the stable sort below keeps it among quests of equal
    // urgency, so accepted main quests come before accepted side quests.
    for (const TQuests* list : {&character.MainQuestsAlreadyAccept, &character.SubQuestsAlreadyAccept,
                                &character.MainQuestsCanAccept, &character.SubQuestsCanAccept}) {
        for (qint32 i = 0; i < list->Count(); ++i) {
            TQuest* quest = list->GetQuestByIndex(i);
            // A quest that can be accepted belongs to its giver, any other to the one who takes it
            // back.
            const qint32 of = quest->TaskState == STATE_ACCEPT ? quest->AcceptTaskNpc : quest->BackTaskNpc;
            if (quint32(of) == npc && !TProcessorQuest::IsEarly(*quest)) quests.append(quest);
        }
    }
    std::ranges::stable_sort(quests, std::greater(), [](const TQuest* quest) { return Urgency(quest->TaskState); });
    return quests;
}
