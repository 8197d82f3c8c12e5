/*
 * Draws three panels: the practice of magics, the map of the mountain and the stages of one
 * stretch of it. Each Update takes the TMagicData and redraws from it, and clicks go on to
 * handlers such as OnPracticeClick rather than changing the data. StageID, the stage to fight
 * next, ties them together: it decides which stages are passed, which stretches are open and
 * whether a magic may rise further.
 */
#include "Processors/Game/Lobby/Growth/Magic/TMagicPanels.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MAGIC.h"
#include "Resources/Strings/STRING_MAGIC.h"

using namespace CONST_MAGIC;
using namespace STRING_MAGIC;

namespace {
quint32 MainLevel() { return SLogicsCore->Character()->GetMainLevel(); }
QString LevelNeeded(quint32 level) { return FORMAT_Level.Arg(THero::GetOnlyLevelStrByLevel(level)); }

// Why it doesn't get any further; empty: it does.
QString Hindrance(const TMewMagic& magic, quint32 stage) {
    const auto next = FindRow<TMewMagic>(magic.Nextid);
    if (!next) return STRING_Highest;
    // A need of 0 means no stage. Otherwise the stage itself must be passed, and since the given
    // one is still to be fought, being equal isn't enough: with a need of 5, stage 5 hinders and
    // stage 6 doesn't.
    if (next->NeedBlock != 0 && stage <= next->NeedBlock) {
        const auto needed = FindRow<TMewBattle>(next->NeedBlock);
        return FORMAT_NeedsStage.Arg(needed ? needed->Name : QString());
    }
    return MainLevel() < next->NeedTransLv ? LevelNeeded(next->NeedTransLv) : QString();
}

// The stages by the stretches of the mountain's path.
QList<QList<const TMewBattle*>> Stretches() {
    QList<QList<const TMewBattle*>> stretches;
    for (const TMewBattle* stage : AllRows<TMewBattle>()) {
        // A stretch ends where the location changes, so the table must keep its stages together:
        // locations 1, 1, 2, 1 would give three stretches, not two.
        if (stretches.isEmpty() || stretches.last()[0]->Location != stage->Location) stretches.emplaceBack();
        stretches.last() += stage;
    }
    return stretches;
}
} // namespace

// --- Practice

void TProcessorWindowMagic::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FMagics = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    In().Button<&TProcessorWindowMagic::ButtonOnMoutain>(u"Btn_Moutain"_s);
}

void TProcessorWindowMagic::Update(const TMagicData& data) {
    // The data is copied into the function, which therefore doesn't depend on the reference after
    // this call.
    FMagics->Show(data.Magics.All(), [this, data](const TUIList::Row& row, qsizetype index, const TMagic& magic) {
        ShowMagic(row, quint32(index), magic, data);
    });
    const quint32 most = Configured(CONST_CONFIGVALUE::Mew_Silver_number);
    // The inner minimum keeps the unsigned difference from wrapping: of 10, after 3 practices 7
    // are left, and after 12 it is 0.
    Show(u"TF_Silver"_s, FORMAT_SilverLeft.Arg(most - std::min(most, data.SilverPracticeCount), most));
    Show(u"TF_Essence"_s, FORMAT_Essence.Arg(TProcessorPointMall::PointsInBag(ARTICLE_Essence)));
}

void TProcessorWindowMagic::ShowMagic(const TUIList::Row& row, quint32 index, const TMagic& magic,
                                      const TMagicData& data) const {
    const auto level = magic.Row();
    // A magic without a row is drawn from an empty one, and its buttons are switched off below.
    const TMewMagic shown = level ? *level : TMewMagic();
    // The highest level is found by counting the rows of the same type.
    const auto levels = std::ranges::count(data.MagicLevels, shown.Type, &TMewMagic::Type);
    row.Clip(u"MC_Kind"_s)->GoToAndStop(qint32(shown.Type));
    row.Show(u"TF_Name"_s, FORMAT_Name.Arg(shown.Name, shown.Level, levels));
    row.Show(u"TF_Text"_s, FORMAT_Attributes.Arg(shown.Power, shown.Agile, shown.Intelligence, shown.Life));
    const QString hindrance = Hindrance(shown, data.StageID);
    row.Show(u"TF_Hint"_s, hindrance);
    ShowGauge(row, u"MC_Exp"_s, magic.CurExp, shown.NeedExp);
    // The position in this list is the number in the names of price and button, so the order has
    // to match the skin.
    const struct {
        quint32 Kind, Count, Price;
    } ways[] = {{TYPE_SilverPractice, 1, shown.NeedSilver},
                {TYPE_GoldPractice, 1, shown.NeedGold},
                {TYPE_GoldPractice, COUNT_Batch, shown.NeedGold * COUNT_Batch},
                {TYPE_AdvancedPractice, 1, shown.NeedItem}};
    for (int i = 0; const auto& way : ways) {
        row.Show(u"TF_Price_%1"_s.arg(i), way.Price);
        // The number is raised only here, after the price has used it. A hindered magic keeps its
        // buttons, which then tell the reason instead of practising.
        row.Button(u"Btn_%1"_s.arg(i++), bool(level), [this, way, index, hindrance] {
            if (hindrance.isEmpty()) OnPracticeClick(way.Kind, index, way.Count);
            else OnEffectText(hindrance);
        });
    }
}

// --- The mountain

void TProcessorWindowMoutainMap::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FLevels = Create<TUIList>(this, In(), u"MC_Level_"_s, u"MC_Page"_s);
    In().Button<&TProcessorWindowMoutainMap::ButtonOnMagic>(u"Btn_Magic"_s);
}

void TProcessorWindowMoutainMap::Update(const TMagicData& data) {
    FLevels->Show(Stretches(), [this, data](const TUIList::Row& row, qsizetype index, const auto& stages) {
        // For stages 5 to 8 and a StageID of 7, two are passed and the player stands here. At 9
        // all four are passed and the mark goes; at 4 the stretch is still closed.
        const auto passed = std::ranges::count_if(
            stages, [&](const TMewBattle* stage) { return quint32(stage->Identifier()) < data.StageID; });
        const bool reached = data.StageID >= quint32(stages[0]->Identifier());
        row.Show(u"TF_Name"_s, stages[0]->Name);
        row.Show(u"TF_Text"_s, reached ? FORMAT_Passed.Arg(passed, stages.size()) : QString(STRING_Closed));
        row.Clip(u"MC_Here"_s)->SetVisible(reached && passed < stages.size());
        row.Button(u"Btn_Enter"_s, reached, [this, index] { EnterLevelOnClick(qint32(index)); });
    });
}

// --- The stages

void TProcessorWindowLevels::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FCards = Create<TStageCards>(this, In().In(u"MC_Stages"_s));
    In().Button<&TProcessorWindowLevels::ButtonOnClose>(u"Btn_Close"_s);
}

void TProcessorWindowLevels::Update(const TMagicData& data, qint32 level) {
    QList<TStageCard> cards;
    // A level outside the stretches gives an empty list, and so no cards.
    for (const TMewBattle* stage : Stretches().value(level)) {
        const quint32 id = quint32(stage->Identifier());
        const bool grown = MainLevel() >= stage->NeedLevel;
        TStageCard card{.Name = stage->Name, .Text = LevelNeeded(stage->NeedLevel), .Figure = stage->Image};
        card.Rewards = RowItems::Make(stage->Awards + stage->Awardexs);
        // With a StageID of 7, stage 7 is lit and offers the fight, stage 6 shows as done, and
        // stage 8 gets no action.
        card.Lit = id == data.StageID;
        card.Reached = id <= data.StageID;
        if (card.Lit) card.Actions[0] = {STRING_Fight, [this, stage] { ChallengeOnClick(*stage); }, grown};
        else if (card.Reached) card.Actions[0] = {STRING_Done, {}, false};
        cards += card;
    }
    FCards->Show(cards);
}
