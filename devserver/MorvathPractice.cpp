/*
 * Builds the practice anew from a count of souls and the list of rewards already taken, which is
 * all that lasts between calls. With fills in the steps, the prizes and the state of each reward.
 * Take and TakeAll start from such a fresh copy, so a reward's state always follows from the souls
 * given and from Taken.
 */
#include "devserver/MorvathPractice.h"

#include "devserver/GoldEvents.h"

namespace {
// Turns steps into running totals: 50, 50, 100 become 50, 100, 200. On the first step value(-1)
// lies outside the list and yields 0.
QList<qint32> Sums(const QList<qint32>& steps) {
    QList<qint32> sums;
    for (const qint32 step : steps) sums += sums.value(sums.size() - 1) + step;
    return sums;
}
} // namespace

Ref<TMorvath> TMorvathPractice::With(quint32 souls) const {
    const auto practice = Create<TMorvath>();
    practice->CurSoul = qint32(souls);
    practice->ExchangeScale = 10;
    practice->DisplaySoulConfig = {50, 50, 100, 100, 200, 200, 300, 400, 600};
    practice->RealSoulConfig = Sums(practice->DisplaySoulConfig);
    practice->CertificateConfig = {1, 1, 2, 2, 3, 3, 4, 4, 5};
    practice->DisplayMorvathConfig = {10, 10, 20, 20, 20, 30, 30, 30, 40, 40};
    practice->RealMorvathConfig = Sums(practice->DisplayMorvathConfig);
    // With 4 steps lit the colour is 1 + 4 / 3 = 2, and CurMorvath is (1 + 1 + 2 + 2) * 10 = 60.
    const qint32 lit = practice->GetCurSoulIndex();
    practice->FireColor = 1 + lit / 3;
    for (qint32 i = 0; i < lit; ++i) practice->CurMorvath += practice->CertificateConfig[i] * practice->ExchangeScale;
    practice->Rewards = {Goods({{14100001, 2}}),
                         Goods({{14100061, 10}}),
                         Goods({{14100002, 2}}),
                         Goods({{14100061, 20}, {14100006, 1}}),
                         Goods({{14100062, 10}}),
                         Goods({{14100001, 10}}),
                         Goods({{14100062, 20}, {14100006, 2}}),
                         Goods({{14100063, 10}}),
                         Goods({{14100063, 20}, {14100002, 10}}),
                         Goods({{14100064, 20}, {14100006, 5}})};
    practice->RewardStatus.clear();
    // Being taken goes before waiting, so a reward already handed out is never offered again.
    for (qint32 i = 0; i < TMorvath::TAIL_COUNT; ++i) {
        practice->RewardID[i] = 100 + i;
        practice->RewardColor[i] = 1 + i / 3;
        practice->RewardStatus += Taken.contains(100 + i)           ? TMorvath::REWARD_Taken
                                  : i < practice->GetCurTailIndex() ? TMorvath::REWARD_Waits
                                                                    : TMorvath::REWARD_NotYet;
    }
    return practice;
}

void TMorvathPractice::Take(Player& player, quint32 souls, qint32 reward) {
    const auto practice = With(souls);
    const qsizetype place = practice->RewardID.indexOf(reward);
    // An unknown reward has place -1, for which value() gives NotYet, so it is refused here and
    // Rewards[place] below stays within the list.
    if (practice->RewardStatus.value(place, TMorvath::REWARD_NotYet) != TMorvath::REWARD_Waits)
        throw Refusal{Refusal::Failed};
    Taken += reward;
    Give(player, practice->Rewards[place]);
}

bool TMorvathPractice::TakeAll(Player& player, quint32 souls) {
    const auto practice = With(souls);
    // Take works on its own copy, so the states read here, and the answer at the end, are those
    // from before the taking.
    for (qsizetype i = 0; i < practice->RewardStatus.size(); ++i)
        if (practice->RewardStatus[i] == TMorvath::REWARD_Waits) Take(player, souls, practice->RewardID[i]);
    return practice->CanCollect();
}
