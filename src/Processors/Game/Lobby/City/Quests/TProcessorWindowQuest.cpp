#include "Processors/Game/Lobby/City/Quests/TProcessorWindowQuest.h"

#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Strings/STRING_QUEST.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_QUEST;

void TProcessorWindowQuest::Perform_UIDispatch(DisplayContainer* clip, const Ref<TUIShowItem>& rewards) {
    using T = TProcessorWindowQuest;
    const Skin skin(clip, this);
    FRewards = rewards;
    for (int i = 0; i < CAPACITY_Rows; ++i) {
        skin.Clip(u"MC_Row_%1"_s.arg(i), FRows[i].Clip);
        const Skin row = skin.In(u"MC_Row_"_s, i);
        row.Text(u"TF_Name"_s, FRows[i].Name);
        row.Text(u"TF_State"_s, FRows[i].State);
        FRows[i].Clip->On<&T::RowOnClick>(Pointer::Click, this);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/BTN_Left"_s), skin.Button(u"MC_Page/BTN_Right"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(CAPACITY_Rows);
    FPage->OnChangePage = [this](qint32) { Update(); };
    skin.Part(u"MC_Empty"_s, FEmpty);
    skin.Part(u"MC_Details"_s, FDetails);
    const Skin details = skin.In(u"MC_Details"_s);
    const auto portrait = Create<BitmapNode>();
    details.Part<DisplayContainer>(u"MC_Face"_s).AddChild(portrait);
    FPortrait = portrait;
    details.Text(u"TF_Name"_s, FName);
    details.Text(u"TF_Kind"_s, FKind);
    details.Text(u"TF_Description"_s, FDescription);
    details.Text(u"TF_Goal"_s, FGoal);
    details.Button<&T::ButtonOnGoto>(u"Btn_Goto"_s);
    skin.Button<&T::ButtonOnClose>(u"Btn_Close"_s);
}

void TProcessorWindowQuest::Update() {
    if (!FPage) return;
    FQuests.clear();
    for (const TQuests* list :
         {AlreadyAcceptMainQuestes, AlreadyAcceptSubQuestes, CanAcceptMainQuestes, CanAcceptSubQuestes})
        for (TQuest* quest : *list) FQuests += quest;
    const auto isChosen = [this](const TQuest* quest) { return quest->Identifier() == FChosen; };
    if (std::ranges::none_of(FQuests, isChosen)) FChosen = FQuests.isEmpty() ? 0 : FQuests.first()->Identifier();

    FPage->SetTotalQuantity(qint32(FQuests.size()));
    for (int i = 0; i < CAPACITY_Rows; ++i) {
        const int index = FPage->First() + i;
        FRows[i].Clip->SetVisible(index < FPage->Last());
        if (index >= FPage->Last()) continue;
        FRows[i].Name->SetText(FQuests[index]->Name);
        FRows[i].State->SetText(STATE_NAMES[FQuests[index]->TaskState]);
        FRows[i].Clip->GoToAndStop(isChosen(FQuests[index]) ? 4 : 1);
    }
    FEmpty->SetVisible(FQuests.isEmpty());
    ShowChosen();
}

void TProcessorWindowQuest::ShowChosen() {
    const auto found = std::ranges::find(FQuests, FChosen, [](const TQuest* quest) { return quest->Identifier(); });
    FDetails->SetVisible(found != FQuests.end());
    if (found == FQuests.end()) return;
    const TQuest& quest = **found;
    const auto asker = FindRow<TRoleModel>(quint32(quest.AcceptTaskNpc));
    TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, FPortrait, CONST_MODULES::MODULE_Quest,
                             asker ? asker->RoleHead : 0);
    FName->SetText(quest.Name);
    FKind->SetText(CATEGORY_NAMES[quest.Category]);
    FDescription->SetText(quest.Description);
    FGoal->SetText(quest.Goal());
    FRewards->UpdateUI(quest.RewardsInventory);
}

void TProcessorWindowQuest::RowOnClick(const Event& event) {
    for (int i = 0; i < CAPACITY_Rows; ++i)
        if (FRows[i].Clip.Get() == event.CurrentTarget) FChosen = FQuests[FPage->First() + i]->Identifier();
    Update();
}

void TProcessorWindowQuest::ButtonOnGoto() {
    OnClose();
    OnTextClick(QString::number(FChosen));
}
