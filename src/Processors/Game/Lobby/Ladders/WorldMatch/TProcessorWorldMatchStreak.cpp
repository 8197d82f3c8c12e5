/*
 * Lists the gifts for winning streaks and lets the player claim them. The server's list reaches
 * TakeGifts, whether this window asked for it or not, and is kept in FGifts. ShowGifts draws the
 * rows from it, and TellWhetherOneWaits sets the glow on the plate's button. A claimed gift comes
 * back to GiftTaken, which changes the same list and runs both again without a new question.
 */
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatchStreak.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatch.h"
#include "Resources/Strings/STRING_WORLDMATCH.h"
#include "Utilities/Rewards.h"

namespace {
constexpr quint32 RESOURCESID_Swf_WorldMatchStreak = 0x07007C77;
constexpr double HEIGHT_Streaks = 348;
} // namespace

void TProcessorWorldMatchStreak::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_WorldMatchStreak, u"MC_WorldMatchStreak"_s);
    FQuestions.Hear(WorldMatchStreakInfo, [this](const auto& gifts) { TakeGifts(gifts); }); // the plate asks, too
}

void TProcessorWorldMatchStreak::SkinDispatch(const Skin& skin) {
    FList = Create<TUIList>(this, skin.Clip(u"MC_List"_s), u"MC_StreakRow"_s, HEIGHT_Streaks);
    FList->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FList->OnItemOut = [this] { UIComponentsHintOnOut(); };
    skin.Button<&TProcessorWorldMatchStreak::ProcessorClose>(u"MC_Close"_s);
}

void TProcessorWorldMatchStreak::AskServer() {
    FQuestions.Ask(WorldMatchStreakInfo, {}, [this](const auto& gifts) { TakeGifts(gifts); });
}

void TProcessorWorldMatchStreak::TakeGifts(const QList<TWorldMatchStreak>& gifts) {
    FGifts = gifts;
    // The rows need FList, which exists only once the skin is there. The glow needs neither, so it
    // follows in any case.
    if (FClip) ShowGifts();
    TellWhetherOneWaits();
}

void TProcessorWorldMatchStreak::TellWhetherOneWaits() const {
    const bool waits = std::ranges::any_of(FGifts, [](const TWorldMatchStreak& gift) {
        return gift.Reward == TWorldMatchStreak::GIFT_Waits || gift.TopReward == TWorldMatchStreak::GIFT_Waits;
    });
    // Called with false as well, which is what puts the glow out after the last claim.
    if (const auto match = Feature<TProcessorWorldMatch>()) match->UpdateEffectGlowFilter(waits);
}

void TProcessorWorldMatchStreak::ShowGifts() {
    FList->Show(FGifts, [this](const TUIList::Row& row, qsizetype, const TWorldMatchStreak& gift) {
        const auto claim = [this, &gift](qint32 kind) {
            // The click may come after FGifts has been replaced, so kind and number are copied
            // into the wish and the gift itself isn't held.
            return [this, wish = TWorldMatchGift{kind, gift.Identifier}] {
                FQuestions.Ask(WorldMatchStreakReward, wish,
                               [this](const TWorldMatchGift& taken) { GiftTaken(taken); });
            };
        };
        // With no table row the texts and items stay blank, but the buttons still follow the
        // gift's own state.
        const auto what = FindRow<TGlobalArenaStreak>(quint32(gift.Identifier));
        row.Show(u"TF_Caption"_s, what ? STRING_WORLDMATCH::FORMAT_Streak.Arg(what->From) : QString());
        row.Show(u"TF_Level"_s, what ? what->Level : QString());
        row.Items(u"MC_Gifts"_s, what ? RowItems::Make(what->RewardArr) : TInventories());
        row.Items(u"MC_Topupgifts"_s, what ? RowItems::Make(what->Rewards1Arr) : TInventories());
        row.Button(u"BTN_Reward"_s, gift.Reward == TWorldMatchStreak::GIFT_Waits, claim(TWorldMatchGift::GIFTS_NORMAL));
        row.Button(u"BTN_TopReward"_s, gift.TopReward == TWorldMatchStreak::GIFT_Waits,
                   claim(TWorldMatchGift::GIFTS_TOPUP));
        row.Show(u"TF_Count"_s, gift.Count);
    });
}

void TProcessorWorldMatchStreak::GiftTaken(const TWorldMatchGift& taken) {
    const auto gift = std::ranges::find(FGifts, taken.Identifier, &TWorldMatchStreak::Identifier);
    if (gift != FGifts.end()) {
        if (taken.Kind == TWorldMatchGift::GIFTS_NORMAL) gift->Reward = TWorldMatchStreak::GIFT_Taken;
        if (taken.Kind == TWorldMatchGift::GIFTS_TOPUP) {
            gift->TopReward = TWorldMatchStreak::GIFT_Taken;
            // Only the second gift uses up the count: a Count of 3 becomes 2, while taking the
            // first one leaves it alone.
            --gift->Count;
        }
        ShowGifts();
        TellWhetherOneWaits();
    }
    // This stands outside the search above, so the player is told what he got even if the list no
    // longer holds the gift.
    if (const auto what = FindRow<TGlobalArenaStreak>(quint32(taken.Identifier)))
        EffectGenerateText(
            Rewards::Received(taken.Kind == TWorldMatchGift::GIFTS_TOPUP ? what->Rewards1Arr : what->RewardArr));
}
