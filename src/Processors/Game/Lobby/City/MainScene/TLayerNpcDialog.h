#pragma once

#include "Platform/Display/TextField.h"
#include "Processors/Game/Lobby/City/MainScene/TUIRoleNpc.h"
#include "Processors/TProcessorGame.h"
#include "Utilities/Skin.h"

class TCoordinate;
class TEffectCoordinateParameters;
class TEffectTextParameters;
class TInventory;
class TQuest;

// What somebody in the city says, the quests that he has for the player, and what he does for him.
class TLayerNpcDialog : public TProcessorGame {
public:
    static constexpr qint32 ROWS = 4;

    void Construct(TUIComponent* parent);

    Ptr<TUIRoleNpc> UINpc() const { return FUINpc; }
    void SetUINpc(TUIRoleNpc* npc) { FUINpc = npc; }
    void ShowDialog(); // of UINpc
    void HideDialog();

    void AddNewQuest(TQuest*) { UpdateList(); }
    void UpdateQuestState(TQuest* quest); // handed in, its rewards fly to the backpack

    std::function<void(TQuest*, quint32 npc)> TaskOnClick;      // chosen: to be accepted, handed in, or gone after
    std::function<void(qint32 function)> OpenNpcUserTypeWindow; // CONST_NPC::NPC_FUNCTION_*
    std::function<void(TLayerNpcDialog*)> AfterHideDialog;
    std::function<void(Object*, const QString&, const TEffectTextParameters*, const TEffectCoordinateParameters*)>
        OnEffectText;
    std::function<void(Object*, TInventory*, const TEffectCoordinateParameters*)> OnEffectAcquireInventory;
    std::function<bool(quint32 type, TCoordinate&)> OnQueryShortcutCoordinate; // a button of the function bar

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    struct TRow {
        QString Caption;
        qint32 State = 0; // of the quest, if it is about one
        std::function<void()> OnChosen;
    };
    void UpdateList();
    void ShowQuest(TQuest* quest);
    void ShowRows(const QString& talk, QList<TRow> rows);
    template <int Row> void RowOnClick() {
        if (Row < FRows.size()) std::function(FRows[Row].OnChosen)(); // which changes the rows
    }

    Weak<TUIRoleNpc> FUINpc;
    Ref<DisplayContainer> FClip;
    Ptr<TextField> FName, FTalk;
    Ref<BitmapNode> FPortrait;
    TUIButton FButtons[ROWS];
    Ptr<TimelineClip> FBadges[ROWS];
    QList<TRow> FRows;
    qsizetype FPage = 0; // of his quests
};
