#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TextField.h"

class TLobbyShortcutModes;
class TQuest;

// The quests at the right edge of the stage, each with what is to be done next. A click leads there.
class TWindowQuestGuide : public TUIComponent {
public:
    enum TTag { TAG_CANACCEPT, TAG_ALREADYACCEPT };
    static constexpr int CAPACITY_Lines = 3;

    std::function<void(const QString& text)> OnTextClick; // the quest's number

    void Construct(TUIComponent* parent);
    void Perform_UIDispatch();
    void ShortcutsSetup(const TLobbyShortcutModes& modes);
    double ShortcutWidth() const; // 0: nothing to show

    void AddTask(TQuest* quest, TTag tag) { AddTaskList({quest}, tag); }
    void AddTaskList(const QList<TQuest*>& quests, TTag tag);
    void UpdateTaskInfor(TQuest* quest, bool refresh); // not while more of them follow
    void DeleteTask(TQuest* quest);

private:
    struct TLine {
        Held<TQuest> Quest;
        TTag Tag;
    };
    void Refresh();
    void TextOnClick(const PointerEvent& event);
    void TextOnLink(const Event& event);

    QList<TLine> FLines;
    Ref<DisplayContainer> FClip;
    Ptr<TextField> FText;
    bool FShown = false;
};
