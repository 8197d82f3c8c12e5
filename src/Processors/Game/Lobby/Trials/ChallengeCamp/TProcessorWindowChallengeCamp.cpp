/*
 * Shows the battles of the camp a page at a time, on as many cards as the skin has. Construct()
 * collects the cards and ties their buttons; UpdateUI() keeps a copy of the camp, and ShowPage()
 * lays the current page of it over the cards. A click takes the way back: BattleOf() works out
 * from the card which battle was meant.
 */
#include "Processors/Game/Lobby/Trials/ChallengeCamp/TProcessorWindowChallengeCamp.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Resources/Strings/STRING_CHALLENGECAMP.h"

using namespace STRING_CHALLENGECAMP;
void TProcessorWindowChallengeCamp::Construct(TUIComponent* owner, const Skin& skin) {
    using T = TProcessorWindowChallengeCamp;
    TUIComponent::Construct(owner);
    // Cards are numbered from 0 without a gap: a skin with MC_Battle_0, 1 and 3 gives two cards.
    for (int i = 0; skin.Has(u"MC_Battle_%1"_s.arg(i)); ++i) {
        const Skin part(skin.Clip(u"MC_Battle_%1"_s.arg(i)), this);
        // The next emplace_back may move the cards, so this reference mustn't be kept beyond its
        // round of the loop.
        TCard& card = FCards.emplace_back();
        skin.Clip(u"MC_Battle_%1"_s.arg(i), card.Clip);
        card.Leader = Create<TUIHero>(this);
        part.Clip(u"MC_Leader"_s)->AddChild(card.Leader);
        card.Rewards = Create<TUIShowItem>(this, 2, 0);
        card.Rewards->OnOverlay = [this](TInventory& item, auto*) { OnItemOver(item); };
        card.Rewards->OnOut = [this](auto&, auto*) { OnItemOut(); };
        card.Rewards->Perform_UIDispatch(part.Clip(u"MC_ShowItems"_s));
        part.Text(u"TF_Name"_s, card.Name);
        part.Text(u"TF_Power"_s, card.Power);
        part.Text(u"TF_Count"_s, card.Count);
        part.Text(u"TF_Note"_s, card.Note);
        part.Button<&T::ButtonOnFight>(u"BTN_Fight"_s, card.Fight);
        part.Button<&T::ButtonOnReward>(u"BTN_Reward"_s, card.Reward);
        part.Button<&T::ButtonOnBuy>(u"BTN_Add"_s, card.Buy);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/MC_PageLeft"_s), skin.Button(u"MC_Page/MC_PageRight"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(qint32(FCards.size()));
    FPage->OnChangePage = [this](qint32) { ShowPage(); };
    ShowPage();
}

void TProcessorWindowChallengeCamp::UpdateUI(const TChallengeCamp& camp) {
    FCamp = camp;
    ShowPage();
}

void TProcessorWindowChallengeCamp::ShowPage() {
    FPage->SetTotalQuantity(qint32(FCamp.Battles.size()));
    // The index moves on only for a visible card. If First() is 6 and Last() is 7, the first card
    // shows battle 6 and the rest are hidden.
    qint32 index = FPage->First();
    for (TCard& card : FCards) {
        card.Clip->SetVisible(index < FPage->Last());
        if (card.Clip->Visible()) ShowCard(card, FCamp.Battles[index++]);
    }
}

void TProcessorWindowChallengeCamp::ShowCard(TCard& card, const TChallengeCampBattle& battle) {
    using TBattle = TChallengeCampBattle;
    const bool open = battle.Status == TBattle::STATUS_Open;
    card.Leader->SetContext(battle.Leader);
    card.Rewards->UpdateUI(RowItems::Make(battle.Rewards));
    card.Name->SetText(battle.Name);
    card.Power->SetText(QString::number(battle.Power));
    card.Count->SetText(QString::number(battle.LimitCount));
    card.Note->SetText(battle.Status == TBattle::STATUS_Locked     ? FORMAT_OpensAfter.Arg(battle.Level)
                       : battle.Status == TBattle::STATUS_Rewarded ? QString(STRING_DoneToday)
                                                                   : QString());
    card.Fight->SetVisible(open);
    // An open battle without attempts left shows both buttons: Fight disabled, and Buy to get
    // another attempt.
    card.Fight.SetEnabled(battle.LimitCount > 0);
    card.Buy->SetVisible(open && battle.LimitCount <= 0);
    card.Reward->SetVisible(battle.Status == TBattle::STATUS_Won);
}

const TChallengeCampBattle& TProcessorWindowChallengeCamp::BattleOf(const Event& event) const {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto card = std::ranges::find_if(FCards, [&](const TCard& each) { return each.Clip->Contains(button); });
    // The reverse of ShowPage(): with First() at 4, the second card means battle 5. The button has
    // to lie in one of the cards, and the result is good until the next UpdateUI().
    return FCamp.Battles.at(FPage->First() + (card - FCards.begin()));
}
