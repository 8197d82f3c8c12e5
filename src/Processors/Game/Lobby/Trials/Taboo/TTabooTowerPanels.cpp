/*
 * Draws the tower from its table rows and from the progress kept in TabooData. CurScreenindex
 * picks the chapter, whose rows are grouped into stages, and the guardian chosen for a stage is
 * remembered in CurNanDu of the stage's first row. The guardians' panel gives a choice back
 * through BtnBackFun, and UpdateByIndex stores such a choice and redraws. SetDate and SetValue
 * must come before OpenThisPanel, as the guardians and the log show what was handed over last.
 */
#include "Processors/Game/Lobby/Trials/Taboo/TTabooTowerPanels.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Taboo/TTabooItem.h"
#include "Resources/Strings/STRING_TABOO.h"

using namespace STRING_TABOO;

namespace {
constexpr quint32 TYPE_Taboo = 18; // of a reward
constexpr qint32 MODE_Hard = 2;

// Seals are wrapped in a cell here and other kinds go through RowItems. Taking the rewards one by
// one keeps their order even when the kinds are mixed.
TInventories ItemsOf(const QList<TDailyTaskReward>& rewards) {
    TInventories items;
    for (const TDailyTaskReward& reward : rewards) {
        if (reward.Type == TYPE_Taboo) {
            const auto cell = Create<TabooDataCell>();
            cell->SetValueById(reward.Code);
            cell->Count = qint32(reward.Amount);
            items.Add(Create<TTabooItem>(cell.Get()));
        } else {
            for (TInventory* item : RowItems::Make({reward})) items.Add(item);
        }
    }
    return items;
}
// The base and piece rewards count in either mode, and the mode picks one of the two lists between
// them. ClearanceRewardsVect is left out because it belongs to the reward button of the stage.
QList<TDailyTaskReward> RewardsOf(const TTabooBattle& stage) {
    return stage.BaseRewardsVect + (stage.Mode == MODE_Hard ? stage.GaoJiRewardsVect : stage.GeneralRewardsVect) +
           stage.PieceRewardsVect;
}
// The stages of a chapter in their order, each with its guardians.
QList<QList<TTabooBattle*>> StagesOf(const TTabooBattleConfig& chapter) {
    // QMap sorts by its key, so values() comes in the order of SStage whatever the order of the
    // table. The place in the result isn't the stage number: stages 1, 2 and 4 stand at 0, 1 and
    // 2.
    QMap<qint32, QList<TTabooBattle*>> stages;
    // The lists are built anew at each call but point to the table's rows, so a CurNanDu written
    // through one list is found again through the next.
    for (TTabooBattle* stage : AllRows<TTabooBattle>())
        if (stage->Location == qint32(chapter.Identifier())) stages[stage->SStage] += stage;
    return stages.values();
}
// Beating any one guardian wins the stage. The first cell found is returned, or null if the stage
// isn't won.
Ptr<GuanQiaCell> WonCell(const QList<TTabooBattle*>& guardians) {
    for (const TTabooBattle* guardian : guardians)
        if (const auto cell = SLogicsCore->TBooData()->GetGuanQiaCellByConfig(*guardian)) return cell;
    return nullptr;
}
// The comparison gives 0 or 1 as the index, so a mode other than MODE_Hard takes the first name.
QString ModeOf(const TTabooBattle& stage) { return STRINGS_Modes[stage.Mode == MODE_Hard]; }
} // namespace

// --- The tower

void TProcessorWindowTa::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowTa;
    TUIPanel::Construct(window, clip);
    FChapters = MakeList(In());
    In().Button<&T::ButtonOnBack>(u"Btn_Back"_s);
    In().Button<&T::ButtonOnAdd>(u"Btn_Add"_s);
    In().Button<&T::ButtonOnClose>(u"Btn_Close"_s);
}

void TProcessorWindowTa::OpenThisPanel() {
    Show(u"TF_Attempts"_s, FORMAT_Attempts.Arg(Data().ChallengeSurplusCount));
    // The index handed to SevenScreenClick is a place in AllRows, the same list in which Chapter()
    // looks up CurScreenindex. Sorting or filtering here would make it stand for another chapter.
    FChapters->Show(AllRows<TTabooBattleConfig>(),
                    [this](const TUIList::Row& row, qsizetype index, const TTabooBattleConfig* chapter) {
                        row.Show(u"TF_Name"_s, chapter->CampaignName);
                        row.Show(u"TF_Level"_s, FORMAT_OpenLevel.Arg(chapter->OpenLevel));
                        row.Show(u"TF_Tips"_s, chapter->MissionTips);
                        row.Clip(u"MC_Pic"_s)->GoToAndStop(chapter->PicID);
                        const bool inside = Data().CurSceneIdentifier() == qint32(chapter->Identifier());
                        row.Clip(u"MC_Here"_s)->SetVisible(inside);
                        // The opening level is shown but doesn't switch the button off.
                        row.Button(u"Btn_Enter"_s, true, [=, this] { SevenScreenClick(qint32(index), *chapter); });
                    });
}

// --- The stages of a chapter

void TProcessorWindowCustoms::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowCustoms;
    TUIPanel::Construct(window, clip);
    FStages = MakeList(In());
    In().Button<&T::ButtonOnBack>(u"Btn_Back"_s);
    In().Button<&T::ButtonOnAuto>(u"Btn_Auto"_s);
}

// Whoever is inside goes on where he stands; a new way begins at the first stage.
qint32 TProcessorWindowCustoms::Next() const {
    // Both checks are needed, since a player may be inside another chapter, and then this one
    // mustn't show his stage as its own.
    if (Data().CurGuanQia() != 0 && Data().CurSceneIdentifier() == qint32(Chapter()->Identifier()))
        return Data().CurStage();
    // With 0, no stage numbered from 1 matches, so no row can be fought.
    return Data().CheckStatus() ? 1 : 0;
}

void TProcessorWindowCustoms::OpenThisPanel() {
    const TTabooBattleConfig* chapter = Chapter();
    // Chapter() is null when CurScreenindex lies outside the table. UpdateAutoBtn below
    // dereferences it and counts on this return.
    if (!chapter) return;
    Show(u"TF_Name"_s, chapter->CampaignName);
    Show(u"TF_Attempts"_s, FORMAT_Attempts.Arg(Data().ChallengeSurplusCount));
    FStages->Show(StagesOf(*chapter),
                  [this](const TUIList::Row& row, qsizetype index, const QList<TTabooBattle*>& guardians) {
                      UpdateStage(row, qint32(index), guardians);
                  });
    UpdateAutoBtn();
}

void TProcessorWindowCustoms::UpdateStage(const TUIList::Row& row, qint32 index,
                                          const QList<TTabooBattle*>& guardians) {
    // The choice is kept on the first guardian whichever is chosen. It is brought into range here:
    // with 3 guardians, 5 becomes 2 and -1 becomes 0. The list has at least one entry, because
    // StagesOf makes a stage only when it adds a row.
    const qint32 chosen = std::clamp(guardians.first()->CurNanDu, 0, qint32(guardians.size()) - 1);
    const TTabooBattle& stage = *guardians[chosen];
    const auto id = quint32(stage.Identifier());
    const auto won = WonCell(guardians);
    // Compared by stage number and not by index, which can differ where numbers are missing.
    const bool next = stage.SStage == Next();
    row.Show(u"TF_Name"_s, FORMAT_Stage.Arg(stage.SStage, stage.Name));
    row.Show(u"TF_Boss"_s, FORMAT_Boss.Arg(stage.BossName, ModeOf(stage)));
    row.Clip(u"MC_Boss"_s)->GoToAndStop(stage.Image);
    row.Clip(u"MC_Here"_s)->SetVisible(next);
    row.Items(u"MC_Items"_s, ItemsOf(RewardsOf(stage)));
    row.Button(u"Btn_Fight"_s, next, [this, id] { FirebtnBack(id); });
    // The handler holds its own copy of the list, as it outlives this call. The index goes along
    // so that the choice can come back to this stage through UpdateByIndex.
    row.Button(u"Btn_Change"_s, next && guardians.size() > 1, [=, this] { ChangeBtn(guardians, index); });
    // Asks for the reward of the guardian that was beaten, which needn't be the one chosen now.
    // The button is off before a win and after the reward was taken.
    row.Button(u"Btn_Reward"_s, won && !won->IsGetRewards, [=, this] { GetTongGuanReward(won->CurCustomed); });
    OnHint(&row.Part<DisplayNode>(u"Btn_Reward"_s), OnQueryRewards(stage.ClearanceRewardsVect));
}

void TProcessorWindowCustoms::UpdateByIndex(qint32 choice, qint32 index) {
    const auto stages = StagesOf(*Chapter());
    // The choice is stored as it comes, since UpdateStage limits it when drawing.
    if (index >= 0 && index < stages.size()) stages[index].first()->CurNanDu = choice;
    OpenThisPanel();
}

// A chapter that was won to its end is also fought through by itself.
void TProcessorWindowCustoms::UpdateAutoBtn() {
    // One win in each stage is enough, whichever guardian it was; a single stage without a win
    // keeps the button off.
    const bool won =
        std::ranges::all_of(StagesOf(*Chapter()), [](const auto& guardians) { return WonCell(guardians); });
    In().Button(u"Btn_Auto"_s).SetEnabled(won && Data().CheckStatus());
    OnHint(&In().Part<DisplayNode>(u"Btn_Auto"_s), Str28);
}

// --- The guardians of a stage

void TProcessorWindowChange::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FList = MakeList(In());
    In().Button<&TProcessorWindowChange::ButtonOnBack>(u"Btn_Back"_s);
}

// Reports the choice that is already stored, so going back takes the same path as choosing without
// changing anything. It needs a list with at least one guardian from SetDate.
void TProcessorWindowChange::ButtonOnBack() { BtnBackFun(FGuardians.first()->CurNanDu); }

void TProcessorWindowChange::OpenThisPanel() {
    FList->Show(FGuardians, [this](const TUIList::Row& row, qsizetype index, const TTabooBattle* guardian) {
        row.Show(u"TF_Name"_s, guardian->BossName);
        row.Show(u"TF_Mode"_s, ModeOf(*guardian));
        row.Show(u"TF_Level"_s, FORMAT_OpenLevel.Arg(guardian->LevelLimit));
        row.Clip(u"MC_Boss"_s)->GoToAndStop(guardian->Image);
        row.Items(u"MC_Items"_s, ItemsOf(RewardsOf(*guardian)));
        // The guardian's place in the list is what CurNanDu holds.
        row.Button(u"Btn_Choose"_s, true, [=, this] { BtnBackFun(qint32(index)); });
    });
}

// --- The log

void TProcessorSeventhEveningLog::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FLines = MakeList(In());
    In().Button<&TProcessorSeventhEveningLog::ButtonOnBack>(u"Btn_Back"_s);
}

void TProcessorSeventhEveningLog::OpenThisPanel() {
    FLines->Show(FCleared, [](const TUIList::Row& row, qsizetype, const TTabooCleared& cleared) {
        // If the stage has no row, its name stays empty but the rewards still show.
        const auto stage = FindRow<TTabooBattle>(cleared.Stage);
        QList<TDailyTaskReward> rewards;
        // Changed into the type that ItemsOf takes, so that seals and other rewards look the same
        // here as on the stages.
        for (const TRewardPacket& reward : cleared.Rewards)
            rewards += TDailyTaskReward{quint32(reward.Type), reward.ID, reward.Count};
        row.Show(u"TF_Name"_s, stage ? stage->Name : QString());
        row.Items(u"MC_Items"_s, ItemsOf(rewards));
    });
}
