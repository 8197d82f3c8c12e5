/*
 * Fills the purgatory's panels from the configured rows and the progress that the window hands in.
 * The ladder groups stages into circles, the stage panel shows one circle as cards, the practice
 * panel prices and unlocks the growth of souls, and the exchange panel lists offers. None of them
 * talks to the server: a click goes out through a callback that the window has to set beforehand.
 * The window calls CustomBack, Update or SetCustomId again whenever progress or belongings change,
 * and each call rebuilds its whole list.
 */
#include "Processors/Game/Lobby/Trials/BloodSoulPurgatory/TBloodSoulPanels.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_BLOODSOUL.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_BLOODSOUL;

namespace {
quint32 Level() { return SLogicsCore->Character()->GetMainLevel(); }

// What the next practices cost in gold.
quint32 GoldFor(quint32 done, quint32 count) {
    quint32 gold = 0;
    // Each practice has its own price by its place in the day: with 2 done and 3 wanted, the
    // prices at 2, 3 and 4 are added up.
    for (quint32 i = 0; i < count; ++i) gold += Configured(BLOODSOUL_GOLD_PRICE, done + i);
    return gold;
}
} // namespace

// --- Circles

void TBloodSoulLadder::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TBloodSoulLadder;
    TUIPanel::Construct(window, clip);
    FCircles = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    In().Button<&T::ButtonOnSouls>(u"Btn_Souls"_s);
    In().Button<&T::ButtonOnReward>(u"Btn_Reward"_s, FReward);
    In().Button<&T::ButtonOnChange>(u"Btn_Change"_s);
}

void TBloodSoulLadder::CustomBack(quint32 passed) {
    struct TCircle {
        qint32 Number = 0, Stages = 0, Passed = 0;
        quint32 Level = 0; // to begin it
    };
    QList<TCircle> circles;
    for (const TBloodSoul_battle* stage : AllRows<TBloodSoul_battle>()) {
        // A new circle begins wherever Location changes, so the rows of a circle must follow each
        // other. Its first stage sets the level needed to begin it.
        if (circles.isEmpty() || circles.last().Number != stage->Location)
            circles += {stage->Location, 0, 0, quint32(stage->NeedLevel)};
        ++circles.last().Stages;
        // Adds 1 for a stage up to the last passed one: with stages 5 to 9 and 7 passed, the
        // circle stands at 3 of 5. This relies on identifiers that rise along the ladder.
        circles.last().Passed += quint32(stage->Identifier()) <= passed;
    }
    // The circles are captured by copy, because the row callback looks at the circle before its
    // own and may outlive this call.
    FCircles->Show(circles, [this, circles](const TUIList::Row& row, qsizetype index, const TCircle& circle) {
        // The first circle is always reached, each later one only when the circle before it is
        // passed completely.
        const bool reached = index == 0 || circles[index - 1].Passed == circles[index - 1].Stages;
        row.Show(u"TF_Name"_s, FORMAT_Circle.Arg(circle.Number));
        row.Show(u"TF_Text"_s, !reached                 ? QString(STRING_Closed)
                               : Level() < circle.Level ? FORMAT_Level.Arg(circle.Level)
                                                        : FORMAT_Passed.Arg(circle.Passed, circle.Stages));
        // Passes on the index from 0, not Number. The stage panel looks for Location index + 1, so
        // the circles must be numbered 1, 2, 3 without gaps.
        row.Button(u"Btn_Enter"_s, reached && Level() >= circle.Level, [this, index] { OnCircle(qint32(index)); });
    });
}

// --- Stages

void TBloodSoulStages::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FCards = Create<TStageCards>(this, In().In(u"MC_Stages"_s));
    In().Button<&TBloodSoulStages::ButtonOnBack>(u"Btn_Back"_s);
}

void TBloodSoulStages::SetIsWin(std::optional<bool> won) {
    // Without a battle to tell of, the text is emptied, which also removes an earlier result.
    Show(u"TF_Result"_s, !won ? QString() : *won ? STRING_Won : STRING_Lost);
}

void TBloodSoulStages::CustomBack(quint32 passed) {
    QList<TStageCard> cards;
    // Stays 0 when the circle has no stage to fight, for example once it is passed, and the cards
    // then open at the first.
    qsizetype next = 0;
    for (const TBloodSoul_battle* stage : AllRows<TBloodSoul_battle>()) {
        if (stage->Location != FCircle + 1) continue;
        const quint32 id = quint32(stage->Identifier());
        TStageCard card{.Name = stage->Name, .Text = stage->BossName, .Figure = quint32(stage->Image)};
        card.Rewards = RowItems::Make(stage->Showawards);
        // With 7 passed, stage 8 is lit and can be fought, stages up to 7 are done, and stage 9
        // gets no action.
        card.Lit = id == passed + 1;
        card.Reached = id <= passed + 1;
        const bool grown = Level() >= quint32(stage->NeedLevel);
        if (card.Lit) {
            // Taken before the card is appended, so it is the index that the card will have.
            next = cards.size();
            // A player whose level is too low sees the level he needs in place of the fight label,
            // and the button is off.
            card.Actions[0] = {grown ? QString(STRING_Fight) : FORMAT_Level.Arg(stage->NeedLevel),
                               [this] { OnFight(); }, grown};
        } else if (card.Reached) {
            card.Actions[0] = {STRING_Done, {}, false};
        }
        cards += card;
    }
    FCards->Show(cards);
    FCards->TurnTo(next);
    Show(u"TF_Name"_s, FORMAT_Circle.Arg(FCircle + 1));
}

// --- Practice

void TBloodSoulPracticePanel::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FList = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    In().Button<&TBloodSoulPracticePanel::ButtonOnBack>(u"Btn_Back"_s);
}

Ptr<TBloodSoul_Attr> TBloodSoulPracticePanel::NextLevel(const TBloodSoul& soul) {
    // Levels of a kind have consecutive identifiers. When the next row belongs to another kind or
    // is missing, the soul is at its highest and the result is null.
    const auto next = FindRow<TBloodSoul_Attr>(soul.SoulId + 1);
    return next && quint32(next->Type) == soul.Type ? next : nullptr;
}

void TBloodSoulPracticePanel::SetPractising(bool practising) {
    FPractising = practising;
    // Hands FSouls to a method that assigns it to itself, which Qt's lists allow.
    Update(FSouls, FStage);
}

void TBloodSoulPracticePanel::Update(const TBloodSouls& souls, quint32 stage) {
    FSouls = souls;
    FStage = stage;
    // The prices are keyed by button nodes, and ShowSoul enters them again for the rows it draws.
    FPrices.clear();
    // Calculated with signs, so that 12 practices against a limit of 10 give -2, shown as 0,
    // instead of wrapping round to a huge number.
    const qint32 left = ConfigValueOrNone(BLOODSOUL_SILVER_NUM).ToInt() - qint32(souls.SilverTimes);
    Show(u"TF_Silver"_s, FORMAT_SilverLeft.Arg(std::max(0, left)));
    FList->Show(souls.Souls, [this](const auto& row, qsizetype, const TBloodSoul& soul) { ShowSoul(row, soul); });
}

void TBloodSoulPracticePanel::ShowSoul(const TUIList::Row& row, const TBloodSoul& soul) {
    const auto level = FindRow<TBloodSoul_Attr>(soul.SoulId);
    if (!level) return;
    const auto next = NextLevel(soul);
    // Practice needs a next level, and both the player's level and his last passed stage must be
    // enough for it.
    const bool open = next && Level() >= quint32(next->NeedLevel) && FStage >= quint32(next->NeedBlock);
    row.Show(u"TF_Name"_s, FORMAT_Soul.Arg(level->Name, level->Level));
    row.Show(u"TF_Life"_s, FORMAT_Life.Arg(level->Life));
    const auto block = FindRow<TBloodSoul_battle>(next ? quint32(next->NeedBlock) : 0);
    // Names one obstacle at a time: highest level first, then the missing stage, then the player's
    // level. Only an open soul shows its experience.
    row.Show(u"TF_Exp"_s, !next                                        ? QString(STRING_Highest)
                          : FStage < quint32(next->NeedBlock) && block ? FORMAT_NeedsStage.Arg(block->Name)
                          : !open                                      ? FORMAT_Level.Arg(next->NeedLevel)
                                                                       : FORMAT_Exp.Arg(soul.CurExp, next->NeedExp));
    const quint32 many = Configured(BloodSoulCount);
    const bool silver = qint32(FSouls.SilverTimes) < ConfigValueOrNone(BLOODSOUL_SILVER_NUM).ToInt();
    const auto button = [&](const QString& part, TBloodSoulPractice::TMode mode, quint32 count, const QString& price) {
        // The daily limit holds for silver alone; a running practice blocks all three buttons of
        // each soul.
        const bool enabled = open && !FPractising && (mode != TBloodSoulPractice::MODE_Silver || silver);
        // The type is copied out, so the click doesn't depend on the soul that was drawn.
        row.Button(part, enabled, [this, type = soul.Type, mode, count] { OnPractice({type, mode, count}); });
        DisplayNode* node = &row.Part<DisplayNode>(part);
        node->On<&TBloodSoulPracticePanel::ButtonOnOver>(Pointer::RollOver, this);
        node->On<&TBloodSoulPracticePanel::ButtonOnOut>(Pointer::RollOut, this);
        FPrices[node] = price;
    };
    // A level may set its own silver price; 0 or no next level falls back to the general one.
    const quint32 price = next && next->NeedSilver ? quint32(next->NeedSilver) : Configured(BLOODSOUL_SILVER_PRICE);
    button(u"Btn_Silver"_s, TBloodSoulPractice::MODE_Silver, 1, FORMAT_PriceSilver.Arg(price));
    button(u"Btn_Gold"_s, TBloodSoulPractice::MODE_Gold, 1, FORMAT_PriceGold.Arg(GoldFor(soul.GoldTimes, 1), 1));
    // The price covers the whole series, starting from this soul's own gold practices of today.
    button(u"Btn_Many"_s, TBloodSoulPractice::MODE_Many, many,
           FORMAT_PriceGold.Arg(GoldFor(soul.GoldTimes, many), many));
}

// --- Exchange

void TWindowBloodSoulChange::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FOffers = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    In().Button<&TWindowBloodSoulChange::ButtonOnClose>(u"Btn_Close"_s);
}

void TWindowBloodSoulChange::SetCustomId(quint32 stage) {
    QList<TBloodSoulOffer> offers;
    Wire<QList<TBloodSoulOffer>>::FromValue(ConfigValueOrNone(BLOODSOUL_Conversion), offers);
    FOffers->Show(offers, [this, stage](const TUIList::Row& row, qsizetype, const TBloodSoulOffer& offer) {
        const auto block = FindRow<TBloodSoul_battle>(offer.stage);
        // Compares with the last passed stage, so an offer stays open once its stage is behind the
        // player.
        const bool open = stage >= offer.stage;
        const quint32 owned = TProcessorPointMall::PointsInBag(offer.fr_itemid);
        row.Items(u"MC_From"_s, RowItems::Make({offer.fr_itemid}, {offer.fr_itemcnt}));
        row.Items(u"MC_To"_s, RowItems::Make({offer.to_itemid}, {offer.to_itemcnt}));
        row.Show(u"TF_Text"_s, !open && block ? FORMAT_NeedsStage.Arg(block->Name) : FORMAT_Owned.Arg(owned));
        // The player must own enough for at least one exchange.
        row.Button(u"Btn_Change"_s, open && owned >= offer.fr_itemcnt, [this, offer] { OnChoose(offer); });
    });
}
