#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIShowItem.h"
#include "Logics/Quests/TQuests.h"
#include "Utilities/Skin.h"

class BitmapNode;

// The player's quests on the left, all there is to know of the chosen one on the right.
class TProcessorWindowQuest : public TUIComponent {
public:
    static constexpr int CAPACITY_Rows = 9;

    std::function<void()> OnClose;
    std::function<void(const QString& text)> OnTextClick; // he wants to go there: the quest's number

    const TQuests* AlreadyAcceptMainQuestes = nullptr;
    const TQuests* AlreadyAcceptSubQuestes = nullptr;
    const TQuests* CanAcceptMainQuestes = nullptr;
    const TQuests* CanAcceptSubQuestes = nullptr;

    void Perform_UIDispatch(DisplayContainer* clip, const Ref<TUIShowItem>& rewards);
    void Update();

private:
    struct TRow {
        Ptr<TimelineClip> Clip;
        Ptr<TextField> Name, State;
    };
    void RowOnClick(const Event& event);
    void ButtonOnGoto();
    void ButtonOnClose() { OnClose(); }
    void ShowChosen();

    QList<Held<TQuest>> FQuests;
    quint32 FChosen = 0; // its number
    TRow FRows[CAPACITY_Rows];
    Ref<TUIPage> FPage;
    Ptr<DisplayContainer> FDetails;
    Ptr<TextField> FName, FKind, FDescription, FGoal;
    Ptr<DisplayNode> FEmpty;
    BitmapNode* FPortrait = nullptr; // of who asks for it
    Ref<TUIShowItem> FRewards;
};
