/*
 * Runs a weekly event of four parts: pots that fill with bought gold and pay some back, a sum over
 * several days, the Morvath practice, and a gamble against the player's shadow. One TWallet per
 * player holds the state. Cornucopia, Days, Practice and Shadow build the packets from it, and
 * EmptyPot and TakeDays check the statuses worked out there before they pay. Purchases enter
 * through Buys, claims through the answers at the end, and EndWallet collects what still waits
 * before it clears the wallet.
 */
#include "Logics/Exercise/FrogWallet/TActivitiesData.h"
#include "Logics/Exercise/FrogWallet/TCornucopia.h"
#include "Logics/Exercise/FrogWallet/TRechargeAccum.h"
#include "Logics/Exercise/FrogWallet/TShadow.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Events/FrogWallet/FrogWalletPackets.h"
#include "devserver/EventWeeks.h"
#include "devserver/GoldEvents.h"
#include "devserver/MorvathPractice.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;
using enum TActivitiesData::TActivity;

namespace {
constexpr qint32 DAYS = 7, GOLD_Days = 2'000; // of the reward for some days

// Price is the gold that fills the pot, Min and Max bound the gold it pays back, and Times is how
// often it can be emptied. TWallet::Pots runs parallel to POTS by index, so moving an entry here
// gives its counters to another pot.
struct TPot {
    Text Name;
    qint32 Price, Min, Max, Times;
    TInventories (*Items)();
};
const TPot POTS[] = {
    {u"Sapinho", 100, 20, 60, 3,
     [] {
         return Goods({{14100061, 5}});
     }},
    {u"Sapo guloso", 500, 100, 250, 2,
     [] {
         return Goods({{14100062, 10}, {14100001, 2}});
     }},
    {u"Sapo-rei", 2'000, 500, 1'000, 1,
     [] {
         return Goods({{14100063, 20}, {14100006, 2}});
     }},
};

// What can be put up against the shadow, how much of it, and what each becomes.
struct TGamble {
    quint32 Article;
    qint32 Most;
    quint32 Becomes;
};
constexpr TGamble GAMBLES[] = {{14100001, 10, 14100003}, {14100002, 10, 14100006}, {14100006, 5, 14100003}};
// Both arrays go together by index: 0 gold gives 40 percent to win, 20 gives 55 and 50 gives 70.
// CHANCE_Draw comes on top of the chance, so their sum has to stay below 100 for a loss to remain
// possible.
constexpr qint32 GOLD_Steps[] = {0, 20, 50}, CHANCES[] = {40, 55, 70}, CHANCE_Draw = 15; // percent

struct TWallet {
    struct TFilled {
        qint32 Gold = 0, Taken = 0;
        void Fields(FieldVisitor& v) { v("Gold", Gold)("Taken", Taken); }
    };
    // The list of days starts with one entry, which Buys relies on when it adds to last(). Each
    // pot gets the whole sum up to its price: 300 bought means 100, 300 and 300.
    explicit TWallet(quint32 bought) : DayGolds{qint32(bought)} {
        for (const TPot& pot : POTS) Pots += {std::min(pot.Price, qint32(bought)), 0};
    }
    explicit TWallet(const Player& player) : TWallet(player.Recharged) {} // what he has bought before counts
    QList<TFilled> Pots;
    QList<qint32> DayGolds; // bought on each day
    bool DaysTaken = false;
    TMorvathPractice Practice;
    // Anything but RESULT_None means that a gamble is drawn and its goods are still owed; the Put
    // members then describe its stake.
    qint32 Result = TShadow::RESULT_None, PutCount = 0, PutGold = 0;
    quint32 Put = 0; // article
    void Fields(FieldVisitor& v) {
        v("Pots", Pots)("DayGolds", DayGolds)("DaysTaken", DaysTaken)("Practice", Practice);
        v("Result", Result)("PutCount", PutCount)("PutGold", PutGold)("Put", Put);
    }
    // The list stops growing at seven entries, so gold bought after that still goes to the
    // seventh.
    void NewDay() {
        if (DayGolds.size() < DAYS) DayGolds += 0;
    }
    static TWallet& Of(Player& player) { return player.State<TWallet>(u"FrogWallet"_s); }
};

template <class T> void Name(T& part, qint32 identify, const QString& name, const QString& desc) {
    part.Identify = identify;
    part.BeginTime = qint32(EventWeek().Begin);
    part.EndTime = part.PayEndTime = qint32(EventWeek().End);
    part.ActivityName = part.ActivityTabName = name;
    part.ActivityDesc = desc;
}

Ref<FrogWallet::TCornucopia> Cornucopia(Player& player) {
    const auto part = Create<FrogWallet::TCornucopia>();
    Name(*part, ACTIVITY_1_ID, u"Sapos"_s,
         u"O ouro que você compra enche os sapos. Um sapo cheio devolve parte dele."_s);
    for (qint32 i = 0; const TPot& pot : POTS) {
        const auto& filled = TWallet::Of(player).Pots[i];
        const auto box = Create<TBaseBox>();
        // Identify counts from one, while the index into Pots counts from zero; EmptyPot takes the
        // one off again.
        box->Identify = ++i;
        box->Title = pot.Name;
        box->Price = pot.Price;
        box->CurPrice = filled.Gold;
        box->LimitCount = pot.Times;
        box->BuyCount = filled.Taken;
        // Taken has to be tested first: after the last emptying the pot holds no gold and would
        // otherwise read as not yet full.
        box->Status = filled.Taken >= pot.Times  ? TWalletActivity::REWARD_Taken
                      : filled.Gold >= pot.Price ? TWalletActivity::REWARD_Waits
                                                 : TWalletActivity::REWARD_NotYet;
        box->Min = pot.Min;
        box->Max = pot.Max;
        box->Inventories = pot.Items();
        part->Pots += box;
    }
    part->TotalRechargeGold = qint32(GoldOfWeek(player).Bought);
    return part;
}

Ref<TRechargeAccum> Days(Player& player) {
    const TWallet& wallet = TWallet::Of(player);
    const auto part = Create<TRechargeAccum>();
    Name(*part, ACTIVITY_2_ID, u"Sete dias"_s, u"Junte ouro por sete dias. O que conta é a soma."_s);
    part->DayGolds = wallet.DayGolds;
    part->TotalRechargeGold = std::accumulate(wallet.DayGolds.begin(), wallet.DayGolds.end(), 0);
    part->Price = GOLD_Days;
    // Only the sum decides, not the number of days: 2'000 gold on the first day already makes the
    // reward wait.
    part->RewardStatus = {wallet.DaysTaken                       ? TWalletActivity::REWARD_Taken
                          : part->TotalRechargeGold >= GOLD_Days ? TWalletActivity::REWARD_Waits
                                                                 : TWalletActivity::REWARD_NotYet};
    part->Inventories = Goods({{14100063, 50}, {14100064, 20}, {14100006, 10}, {14100002, 20}});
    return part;
}

Ref<TMorvath> Practice(Player& player) {
    // The practice is measured by the gold of the week, not by DayGolds.
    const auto part = TWallet::Of(player).Practice.With(GoldOfWeek(player).Bought);
    Name(*part, ACTIVITY_3_ID, u"Morvath"_s,
         u"Aqui o ouro que você compra acende as chamas e faz o Morvath crescer."_s);
    return part;
}

Ref<TShadow> Shadow(Player& player) {
    const TWallet& wallet = TWallet::Of(player);
    const auto part = Create<TShadow>();
    Name(*part, ACTIVITY_4_ID, u"Sombra"_s,
         u"Aposte o que você tem contra a sua sombra. Se ela vencer, só metade volta; com ouro a sorte é maior."_s);
    for (const TGamble& gamble : GAMBLES) {
        const auto stake = Create<TBaseBox>();
        stake->Identify = qint32(gamble.Article);
        stake->Count = gamble.Most;
        stake->Inventories = Goods({{gamble.Becomes, 1}});
        // StartPractice draws with these same two arrays, so the chances shown are the ones that
        // apply.
        stake->ExchangeVect = {std::begin(GOLD_Steps), std::end(GOLD_Steps)};
        stake->MaxVect = {std::begin(CHANCES), std::end(CHANCES)};
        part->Stakes += stake;
    }
    part->Result = wallet.Result;
    part->PutCount = wallet.PutCount;
    part->PutGold = wallet.PutGold;
    // Put is zero while nothing is staked, and then no article is listed.
    if (wallet.Put) part->Inventories = Goods({{wallet.Put, quint32(wallet.PutCount)}});
    return part;
}

void TellStatus(Player& player, qint32 activity, qint32 reward, qint32 status, qint32 value) {
    player.Send(PACKETID_SC_FrogWallet_StatusChangeRet, TWalletStatus{activity, reward, qint8(status), value});
}

// A purchase counts in full for each pot that can still be emptied, and once for the current day.
// The parts are built only after the wallet has changed, so that the statuses sent for pots and
// days include this purchase.
void Buys(Player& player, quint32 gold) {
    TWallet& wallet = TWallet::Of(player);
    // Gold above the price is dropped: a pot of 100 that holds 60 stands at 100 after a purchase
    // of 50, not at 110.
    for (qsizetype i = 0; i < wallet.Pots.size(); ++i)
        if (wallet.Pots[i].Taken < POTS[i].Times)
            wallet.Pots[i].Gold = std::min(POTS[i].Price, wallet.Pots[i].Gold + qint32(gold));
    wallet.DayGolds.last() += qint32(gold);
    const auto pots = Cornucopia(player);
    for (const auto& pot : pots->Pots) TellStatus(player, ACTIVITY_1_ID, pot->Identify, pot->Status, pot->CurPrice);
    const auto days = Days(player);
    // The days have a single reward, so its number is 0.
    TellStatus(player, ACTIVITY_2_ID, 0, days->RewardStatus[0], days->TotalRechargeGold);
    const auto practice = Practice(player);
    for (qint32 i = 0; i < TMorvath::TAIL_COUNT; ++i)
        TellStatus(player, ACTIVITY_3_ID, practice->RewardID[i], practice->RewardStatus[i], 0);
}

void EmptyPot(Player& player, qint32 reward) {
    // This list is built before the wallet changes, so the pot's bounds and goods can still be
    // read from it after Gold and Taken are updated.
    const auto pots = Cornucopia(player)->Pots;
    if (reward < 1 || reward > pots.size() || pots[reward - 1]->Status != TWalletActivity::REWARD_Waits)
        throw Refusal{Refusal::Failed};
    const auto& pot = pots[reward - 1];
    auto& filled = TWallet::Of(player).Pots[reward - 1];
    filled.Gold = 0;
    ++filled.Taken;
    // bounded leaves out its upper end; the added one lets Max itself be drawn, so the first pot
    // pays 20 to 60 gold.
    player.Earn(BASEINFOINDEX_Gold, quint64(Random::Source().bounded(pot->Min, pot->Max + 1)));
    Give(player, pot->Inventories);
}

void TakeDays(Player& player) {
    const auto days = Days(player);
    // This refuses a second claim as well as a sum that is still too small.
    if (days->RewardStatus[0] != TWalletActivity::REWARD_Waits) throw Refusal{Refusal::Failed};
    TWallet::Of(player).DaysTaken = true;
    Give(player, days->Inventories);
}

// Takes the stake and draws the outcome at once, but gives nothing back yet: the result stays in
// the wallet until TakeResult, and until then no other gamble can start.
qint32 StartPractice(Player& player, const TWalletPractice& wish) {
    TWallet& wallet = TWallet::Of(player);
    const auto gamble = std::ranges::find(GAMBLES, wish.IDTemplate, &TGamble::Article);
    const auto step = std::ranges::find(GOLD_Steps, wish.PutGold);
    // The order matters: gamble is compared with the end before Most is read through it, and
    // PutCount is known to be positive before the cast to unsigned, which would turn a negative
    // number into a huge one.
    if (wallet.Result != TShadow::RESULT_None || gamble == std::end(GAMBLES) || step == std::end(GOLD_Steps) ||
        wish.PutCount < 1 || wish.PutCount > gamble->Most ||
        player.Items.Count(wish.IDTemplate) < quint32(wish.PutCount))
        throw Refusal{Refusal::Failed};
    player.Pay(BASEINFOINDEX_Gold, quint64(wish.PutGold));
    player.Spend(wish.IDTemplate, quint32(wish.PutCount));
    // luck runs from 0 to 99. With 20 gold the chance is 55: 0 to 54 wins, 55 to 69 changes
    // nothing, and 70 to 99 loses.
    const qint32 luck = Random::Source().bounded(100), chance = CHANCES[step - GOLD_Steps];
    wallet.Result = luck < chance                 ? TShadow::RESULT_WIN
                    : luck < chance + CHANCE_Draw ? TShadow::RESULT_NOCHANGE
                                                  : TShadow::RESULT_LOSE;
    wallet.Put = wish.IDTemplate;
    wallet.PutCount = wish.PutCount;
    wallet.PutGold = wish.PutGold;
    return wallet.Result;
}

void TakeResult(Player& player) {
    TWallet& wallet = TWallet::Of(player);
    if (wallet.Result == TShadow::RESULT_None) throw Refusal{Refusal::Failed};
    const auto gamble = std::ranges::find(GAMBLES, wallet.Put, &TGamble::Article);
    // A loss gives back half, rounded up: 3 of 5, and 1 of 1. A win pays the full count in the
    // other article, a draw the full count in the same one.
    const quint32 put = quint32(wallet.PutCount), count = wallet.Result == TShadow::RESULT_LOSE ? (put + 1) / 2 : put;
    player.Give(wallet.Result == TShadow::RESULT_WIN ? gamble->Becomes : wallet.Put, count);
    // This frees the wallet for the next stake and makes a second claim fail.
    wallet.Result = TShadow::RESULT_None;
    wallet.Put = 0;
    wallet.PutCount = wallet.PutGold = 0;
}

void EndWallet(Player& player) {
    bool collected = TWallet::Of(player).Practice.TakeAll(player, GoldOfWeek(player).Bought);
    // take may run only if something waits, since EmptyPot, TakeDays and TakeResult throw
    // otherwise and would end the closing halfway.
    const auto collect = [&](bool waits, const std::function<void()>& take) {
        if (waits) take();
        collected |= waits;
    };
    const auto pots = Cornucopia(player);
    for (const auto& pot : pots->Pots)
        collect(pot->Status == TWalletActivity::REWARD_Waits, [&] { EmptyPot(player, pot->Identify); });
    collect(Days(player)->CanCollect(), [&] { TakeDays(player); });
    collect(TWallet::Of(player).Result != TShadow::RESULT_None, [&] { TakeResult(player); });
    // This comes after the payouts because they read the wallet. The zero starts the next one
    // empty, whereas building it from the player would count Recharged again.
    TWallet::Of(player) = TWallet(0);
    if (collected) TellCollected(player, u"Bolsa do sapo"_s);
}
} // namespace

void AnswersFrogWallet(GameAnswers& answers) {
    WhenGoldIsBought(u"FrogWallet"_s, Buys);
    EachWeek(
        answers, u"FrogWallet"_s,
        [](Player& player, quint32 end) { player.Send(PACKETID_SC_FrogWallet_OpenActivityRet, quint8(1), end); },
        EndWallet);
    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // One message without a reward number covers pots, days and practice together; an open
        // gamble does not trigger it.
        if (Cornucopia(player)->CanCollect() || Days(player)->CanCollect() || Practice(player)->CanCollect())
            TellStatus(player, ACTIVITY_1_ID, 0, 0, 0);
    });
    answers.Answer(PACKETID_CS_FrogWallet_LoadInfoReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_FrogWallet_LoadInfoRet, 0, Cornucopia(Player::Of(player)));
    });
    answers.Answer(PACKETID_CS_FrogWallet_LoadRechargeAccumReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_FrogWallet_LoadRechargeAccumRet, 0, Days(Player::Of(player)));
    });
    answers.Answer(PACKETID_CS_FrogWallet_LoadMorvathReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_FrogWallet_LoadMorvathRet, 0, Practice(Player::Of(player)));
    });
    answers.Answer<quint32>(PACKETID_CS_FrogWallet_LoadShadowReq, [](GamePlayer& player, quint32) {
        player.Send(PACKETID_SC_FrogWallet_LoadShadowRet, 0, Shadow(Player::Of(player)));
    });
    On(answers, WalletGetAward, [](Player& player, const TWalletAward& award) {
        switch (award.Activity) {
        case ACTIVITY_1_ID:
            EmptyPot(player, award.Reward);
            break;
        case ACTIVITY_2_ID:
            TakeDays(player);
            break;
        case ACTIVITY_3_ID:
            TWallet::Of(player).Practice.Take(player, GoldOfWeek(player).Bought, award.Reward);
            break;
        // The shadow ends here too, as its result is claimed through WalletShadowAward.
        default:
            throw Refusal{Refusal::Failed};
        }
        return award.Activity;
    });
    On(answers, WalletStartPractice, StartPractice);
    On(answers, WalletShadowAward, TakeResult);
}
