/*
 * Shows the stages of one global boss chapter, lets the player pick and fight one, and hands out
 * the chapter's boxes for stars. MountPerform takes in the chapter and the level, AskServer asks
 * for the stages, and the reply goes into the lists of TUnstreamizerGlobalboss, from which
 * ShowStages draws. The selected stage decides the fight power, the conditions, the awards behind
 * the boxes and the chapter whose box states are shown, so it has to be selected before progress
 * and boxes are drawn.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBoss.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBossMain.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalbossChapter.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/WorldMatchPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_GLOBALBOSS.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_SHORTCUTS;

namespace {
// The stars that fill the bar: 15 of them give half of EXP_WIDTH. As a double it also makes the
// division in ShowProgress a floating one.
constexpr double STARS_Bar = 30;
constexpr quint32 COLOR_Box = 0xF2C94D;

// Handed to the mall as a function, so the points are counted whenever it asks and not fixed when
// it opens.
quint32 Points() { return TProcessorPointMall::PointsInBag(Configured(CONST_CONFIGVALUE::WorldMatchMall)); }
} // namespace

void TProcessorGlobalBoss::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCEID_GlobalBoss, u"MC_globalboss"_s);
    // Made once here and only opened later, so Unmount and ButtonOnMall can use it without a
    // check.
    FMall = Create<TProcessorPointMall>(this, parameters);
}

void TProcessorGlobalBoss::SkinDispatch(const Skin& skin) {
    using T = TProcessorGlobalBoss;
    const auto picture = Create<BitmapNode>();
    skin.Clip(u"mc_pos"_s)->AddChild(picture);
    FPicture = picture.Get();
    for (qint32 i = 0; i < qint32(FStages.size()); ++i) {
        // Stage cells are numbered from 1 in the skin, the boxes and conditions below from 0.
        FStages[size_t(i)].DispatchRes(skin, i + 1);
        FStages[size_t(i)].onStageSelectFunc = Bind<&T::SelectStage>(this);
        FStages[size_t(i)].onStartFight = Bind<&T::Fight>(this);
    }
    for (int i = 0; i < BOX_NUM; ++i) {
        TBox& box = FBoxes[size_t(i)];
        skin.Clip(u"MC_Box_%1"_s.arg(i), box.Clip);
        skin.In(u"MC_Box_"_s, i).Text(u"TF_Count"_s, box.Count);
        box.Clip->GoToAndStop(1);
        box.Glow.SetParameters(box.Clip.Get(), COLOR_Box, 1);
        box.Clip->On<&T::BoxOnClick>(Pointer::Click, this);
        box.Clip->On<&T::BoxOnMove>(Pointer::Move, this);
        box.Clip->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
    }
    // The skin decides how many conditions can be shown. The search ends at the first missing
    // number, so the names must run on without a gap.
    for (int i = 0; skin.Has(u"TF_Condition_%1"_s.arg(i)); ++i)
        FConditions.push_back({skin.Text(u"TF_Condition_%1"_s.arg(i)), skin.Clip(u"star_%1"_s.arg(i)), {}});
    skin.Part(u"MC_Progress/MC_Bar"_s, FBar);
    skin.Text(u"TF_FightPower"_s, FFightPower);
    skin.Text(u"TF_stage"_s, FStage);
    skin.Button<&T::Fight>(u"Btn_fight"_s);
    skin.Button<&T::ButtonOnChapter>(u"Btn_chapter"_s);
    skin.Button<&T::ButtonOnRank>(u"Btn_rank"_s);
    skin.Button<&T::ButtonOnMall>(u"Btn_mail"_s);
    skin.Button<&T::ButtonOnDeploy>(u"Btn_deploy"_s);
    skin.Button<&T::ButtonOnReturn>(u"Btn_return"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Globalboss);
    ShowProgress();
}

// Without arguments it shows the last chapter again: after a battle, and when the list of chapters is closed.
void TProcessorGlobalBoss::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    if (arguments.BytesAvailable()) {
        // Whoever opens the window must write the chapter before the level, both as qint32.
        FCurChapterId = arguments.Read<qint32>();
        FLevel = arguments.Read<qint32>();
    }
}

void TProcessorGlobalBoss::AskServer() {
    // The level is copied when asking: the reply is stored under the level it was asked for, and
    // drawn only if the window still shows that one.
    FQuestions.Ask(GlobalBossInfo, FCurChapterId, [this, level = FLevel](const TGlobalbossStages& stages) {
        TUnstreamizerGlobalboss::ReadStages(level, stages);
        if (level == FLevel) ShowStages();
    });
    SNetworkCore->PacketSend(GlobalBossChapter.Asks); // the list of chapters hears of it
    SNetworkCore->PacketSend(GlobalBossRank.Asks);    // as the entry does of this
}

void TProcessorGlobalBoss::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FMall->Unmount();
    // The ranking belongs to the entry, where ButtonOnRank opens it, so it has to be hidden there
    // too.
    if (const auto entry = Feature<TProcessorGlobalBossMain>()) entry->HideRank();
}

void TProcessorGlobalBoss::LogicsPerform() {
    // A glow whose run is over is started again here, which keeps it going round after round.
    for (TBox& box : FBoxes)
        if (box.Glow.IsRunOver()) box.Glow.Run();
    TProcessorLobbyWindows::LogicsPerform();
}

// --- Stages

void TProcessorGlobalBoss::ShowStages() {
    const Ptr<TGlobalboss> first = TUnstreamizerGlobalboss::Stages(FLevel)();
    for (TUIGlobalBossStage& cell : FStages) cell.SetStage(nullptr);
    FStarNumber = 0;
    for (TGlobalboss* stage = first.Get(); stage; stage = stage->Next.Get()) {
        // Stars count even if the stage finds no cell below, so the sum is that of the whole list.
        FStarNumber += stage->starNum;
        // Iconzy holds the cell's number as text, from 1: "3" leads to FStages[2]. Text that is no
        // number becomes 0 and gets no cell, like a stage without a row.
        const qint32 place = stage->Dafuben() ? stage->Dafuben()->Iconzy.toInt() : 0;
        if (place >= 1 && place <= qint32(FStages.size())) FStages[size_t(place - 1)].SetStage(stage);
    }
    // SelectStage returns at once for the stage already selected. Without this reset, a new reply
    // for the same stage could leave its old conditions on the screen.
    FCurGlobalboss = nullptr;
    if (first) SelectStage(first->Current.Get());
    ShowProgress();
    UpdateChapterReward();
}

// The test for null matters: cells without a stage were set to nullptr, so a search for null could
// find one of them.
TUIGlobalBossStage* TProcessorGlobalBoss::CellOf(const TGlobalboss* stage) {
    const auto cell = std::ranges::find(FStages, stage, &TUIGlobalBossStage::Stage);
    return stage && cell != FStages.end() ? &*cell : nullptr;
}

void TProcessorGlobalBoss::SelectStage(TGlobalboss* stage) {
    if (!stage || stage == FCurGlobalboss.Get()) return;
    if (auto* cell = CellOf(FCurGlobalboss.Get())) cell->AddGlowFilter(false);
    if (auto* cell = CellOf(stage)) cell->AddGlowFilter(true);
    // Must come before ShowConditions, which takes the passed conditions from FCurGlobalboss and
    // not from the row.
    FCurGlobalboss = stage;
    const auto row = stage->Dafuben();
    FFightPower->SetText(QString::number(row->Bp));
    FStage->SetText(row->Name);
    ShowConditions(*row);
    TGameUtil::ShowImageByID(TGameUtil::Type_Dafuben, FPicture, CONST_MODULES::MODULE_Dafuben, quint32(row->Uiid));
}

// Fills the lines the skin offers and hides the rest: with three lines and two conditions the
// third disappears, while conditions beyond the last line are not shown. Star frame 1 means
// passed, frame 2 not yet.
void TProcessorGlobalBoss::ShowConditions(const TDafuben& row) {
    for (qsizetype i = 0; i < qsizetype(FConditions.size()); ++i) {
        TCondition& shown = FConditions[size_t(i)];
        const bool used = i < row.ConditionList.size();
        shown.Text->SetVisible(used);
        shown.Star->SetVisible(used);
        if (!used) continue;
        const auto condition = FindRow<TDafubenCondition>(row.ConditionList[i]);
        shown.Words.CreateWordEffect(shown.Text.Get(), condition ? condition->Dec : QString());
        shown.Star->GoToAndStop(FCurGlobalboss->PassIds.contains(row.ConditionList[i]) ? 1 : 2);
    }
}

// Reached from the button and from a stage cell alike. A perfect stage only brings up a text, and
// nothing is sent.
void TProcessorGlobalBoss::Fight() {
    if (!FCurGlobalboss) return;
    const Ref<TGlobalboss> stage = FCurGlobalboss;
    if (stage->Status() == TGlobalboss::STATUS_Perfect)
        return EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_Globalboss));
    const TGlobalbossFight fight{stage->stageId, stage->Dafuben()->Need > 0};
    FQuestions.Once(GlobalBossFight, fight, [this, level = FLevel](const Ref<TGlobalboss>& fought) {
        const auto first = TUnstreamizerGlobalboss::Stages(level)();
        // The result is written into the list of the level that was asked for, and handed to the
        // lobby parameters, before the battle starts.
        if (first) TUnstreamizerGlobalboss::ReadStage(*first, *fought);
        if (FParameters && FParameters->SetGlobalboss) FParameters->SetGlobalboss(fought.Get());
        BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_GlobalBoss)});
    });
}

// --- Boxes

QList<TDafubenAward*> TProcessorGlobalBoss::DafubenAwards() const {
    // Awards hang on the chapter of the selected stage. Without a selection the list is empty,
    // which blanks the box counts and leaves clicks and hints without effect.
    const auto row = FCurGlobalboss ? FCurGlobalboss->Dafuben() : nullptr;
    return row ? TGlobalbossChapter::DafubenAwardsOf(row->Chapterid) : QList<TDafubenAward*>();
}

void TProcessorGlobalBoss::ShowProgress() {
    const auto awards = DafubenAwards();
    for (int i = 0; i < BOX_NUM; ++i)
        FBoxes[size_t(i)].Count->SetText(i < awards.size() ? QString::number(awards[i]->Need) : QString());
    FBar->SetWidth(EXP_WIDTH * FStarNumber / STARS_Bar);
}

// Looks up the selected stage's chapter in the list of the current level. If either is missing,
// the boxes keep the state they had.
void TProcessorGlobalBoss::UpdateChapterReward() {
    const auto row = FCurGlobalboss ? FCurGlobalboss->Dafuben() : nullptr;
    Ptr<TGlobalbossChapter> chapter = TUnstreamizerGlobalboss::Chapters(FLevel)();
    while (row && chapter && chapter->Identity != row->Chapterid) chapter = chapter->Next.Get();
    if (!row || !chapter) return;
    for (const auto& [awardId, reward] : chapter->rewardInfo) {
        // Award ids count from 1, so award 3 is FBoxes[2]; an id without a box is passed over.
        if (awardId < 1 || awardId > BOX_NUM) continue;
        TBox& box = FBoxes[size_t(awardId - 1)];
        box.Clip->GoToAndStop(reward == TGlobalbossChapter::TReward::REWARD_Taken ? 2 : 1);
        if (reward == TGlobalbossChapter::TReward::REWARD_Waits) box.Glow.Run();
        else box.Glow.Stop();
    }
}

// Gives BOX_NUM when no box matches. The callers look awards up with value(), which turns an index
// past the end into null.
int TProcessorGlobalBoss::BoxOf(const Event& event) const {
    return int(std::ranges::find(FBoxes, event.CurrentTarget, [](const TBox& box) { return box.Clip.Get(); }) -
               FBoxes.begin());
}

void TProcessorGlobalBoss::BoxOnClick(const Event& event) {
    // Box and award meet by position here, but by award id in UpdateChapterReward. Both agree only
    // while the awards come in the order of their ids, from 1.
    const TDafubenAward* award = DafubenAwards().value(BoxOf(event));
    if (!award) return;
    FQuestions.Ask(GlobalBossReward, {award->Identifier(), award->Awardid}, [this](const TGlobalbossBox& taken) {
        // The reply names chapter and award but no level, so the chapters of both levels are
        // searched.
        for (qint32 level : {TUnstreamizerGlobalboss::LEVEL_Ordinary, TUnstreamizerGlobalboss::LEVEL_New})
            for (auto* chapter = TUnstreamizerGlobalboss::Chapters(level)().Get(); chapter;
                 chapter = chapter->Next.Get())
                for (auto& box : chapter->rewardInfo)
                    if (chapter->Identity == taken.Chapter && box.awardId == taken.Award)
                        box.reward = TGlobalbossChapter::TReward::REWARD_Taken;
        UpdateChapterReward();
    });
}

void TProcessorGlobalBoss::BoxOnMove(const Event& event) {
    const TDafubenAward* award = DafubenAwards().value(BoxOf(event));
    if (!award) return;
    THint hint;
    hint.SetCaption(TUtilityString::Format(award->Stardec, FStarNumber));
    ProcessorTipOnOver(hint);
}

// --- Where else it leads

void TProcessorGlobalBoss::ButtonOnChapter() { Open<TProcessorGlobalbossChapter>(FLevel); }
void TProcessorGlobalBoss::ButtonOnReturn() { Open<TProcessorGlobalBossMain>(); }
void TProcessorGlobalBoss::ButtonOnDeploy() { GotoShortcut(POSITION_Function, TYPE_Function_TacticalDeployment); }
void TProcessorGlobalBoss::ButtonOnRank() {
    if (const auto entry = Feature<TProcessorGlobalBossMain>()) entry->ShowRank();
}

void TProcessorGlobalBoss::ButtonOnMall() {
    FMall->Open({.Title = STRING_GLOBALBOSS::TITLE_Mall,
                 .Points = STRING_GLOBALBOSS::STRING_Points,
                 .Offers = TPointMallGoods::Rows<TDafubenMall>(),
                 .OnQueryPoints = Points,
                 .OnMallBuy = [this](quint32 offer, quint32 count) {
                     // The count goes first here, though the mall hands over the offer first. Both
                     // are quint32, so a mix-up would still compile.
                     FQuestions.Once(WorldMatchBuy, {count, offer}, [this] { FMall->UpdateNinjaPointUI(); });
                 }});
}
