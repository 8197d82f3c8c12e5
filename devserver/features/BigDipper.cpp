#include "Processors/Game/Lobby/Growth/BigDipper/BigDipperPackets.h"

#include "Platform/Value.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint8 COUNT_One = 1;

struct TStars : TStarsInfor {
    TStars() {
        for (quint32 i = 1; i <= 7; ++i) Stars += {i, 0, 0};
    }
    void NewDay() { UsedTimes = 0, FplayTimes = 0; }
    static TStars& Of(Player& player) { return player.State<TStars>(u"BigDipper"_s); }
};

// What it costs beside the free ones.
void PayFor(Player& player, TStars& stars, quint8 count) {
    if (count != COUNT_One) {
        if (player.Character.VipLevel < Config(SERVENSTAR_50TIMES_VIP).ToUInt()) throw Refusal{Refusal::Failed};
        return player.Pay(BASEINFOINDEX_Gold, Config(SERVENSTAR_BATCH_COST).ToUInt());
    }
    player.Pay(BASEINFOINDEX_Gold, ConfigAt(SERVENSTAR_Prices, stars.FplayTimes));
    ++stars.FplayTimes;
}

// No star grows further than the star map has come.
void Grow(TStarEntry& star, qint32 gain, qint32 ceiling) {
    star.CurrentExp += gain;
    for (;;) {
        const auto need = TableCells(u"SevenStarExp"_s).value(quint32(star.StarLevel) + 1)[u"NeedExp"_s].toInt();
        if (need == 0 || star.CurrentExp < need) return;
        if (star.StarLevel >= ceiling) return void(star.CurrentExp = need);
        star.CurrentExp -= need;
        ++star.StarLevel;
    }
}
} // namespace

void AnswersBigDipper(GameAnswers& answers) {
    Player::Strengthen(u"BigDipper"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        for (const TStarEntry& star : TStars::Of(player).Stars) {
            const auto level = TableCells(u"SevenStarExp"_s)[quint32(star.StarLevel)];
            Player::AddBonus(values, level[u"Type"_s].toUInt(), level[u"Value"_s].toDouble());
        }
    });
    On(answers, BigDipperStars, [](Player& player) { return TStarsInfor(TStars::Of(player)); });
    On(answers, BigDipperUpgrade, [](Player& player, quint8 count) {
        TStars& stars = TStars::Of(player);
        TStarUpgradeInfor infor;
        infor.CostFreeTime = count == COUNT_One && stars.UsedTimes < Config(SERVENSTAR_FREE_COUNT).ToInt();
        if (infor.CostFreeTime) ++stars.UsedTimes;
        else PayFor(player, stars, count);
        const qint32 ceiling =
            std::max(1, TableCells(u"StarPoint"_s)[player.Character.StarMapIndex][u"ServenStarLevelLimit"_s].toInt());
        for (TStarEntry& star : stars.Stars) {
            TStarUpgradeInfor::TEntry entry;
            entry.ReceiveExperience = count != COUNT_One ? 40 : star.StarNameID % 3 == 0 ? 20 : 0;
            if (entry.ReceiveExperience == 0) continue;
            Grow(star, entry.ReceiveExperience, ceiling);
            static_cast<TStarEntry&>(entry) = star;
            infor.Stars += entry;
        }
        player.WorkOut();
        return infor;
    });
}
