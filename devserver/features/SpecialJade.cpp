/*
 * Grows one jade per player and turns its level into bonuses for his first hero. The levels are
 * rows of SpecialStone, chained by NextId, and a row without a next one is the last. Feed buys
 * experience but doesn't change the level; Rise spends the experience of one level and moves to
 * the next row. Experience can therefore run several levels ahead, up to about what Lacking counts
 * to the end of the chain.
 */
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/MasterJade.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr qint32 TIMES_Many = 50;
constexpr quint32 ARTICLE_Dust = 14107001;

struct TSpecialJade {
    qint32 Experience = 0, Level = 68100001, Used = 0; // a row; Used: today, for silver
    void NewDay() { Used = 0; }
    void Fields(FieldVisitor& v) { v("Experience", Experience)("Level", Level)("Used", Used); }
    qint32 Cell(const QString& column) const { return TableCells(u"SpecialStone"_s)[quint32(Level)][column].toInt(); }
    static TSpecialJade& Of(Player& player) { return player.State<TSpecialJade>(u"SpecialJade"_s); }
};
// Shared by two answers: Number is the day's silver uses after Feed and the new level row after
// Rise.
struct TGrown {
    qint32 Experience = 0, Number = 0;
    void Fields(FieldVisitor& v) { v("Experience", Experience)("Number", Number); }
};

// What the levels that are still ahead take.
qint32 Lacking(const TSpecialJade& jade) {
    qint32 lacking = -jade.Experience;
    for (TSpecialJade level = jade; const qint32 next = level.Cell(u"NextId"_s); level.Level = next)
        lacking += level.Cell(u"NeedExp"_s);
    return lacking;
}

// The buttons: for silver once and many times, then for gold, or for dust as long as he has some.
TGrown Feed(Player& player, qint32 button) {
    TSpecialJade& jade = TSpecialJade::Of(player);
    const bool gold = button >= 2;
    qint32 times = button % 2 ? TIMES_Many : 1;
    // The daily limit binds silver only. With a limit of 10 and 4 used, the button for many gives
    // 6.
    if (!gold) times = std::min(times, Config(CONST_CONFIGVALUE::Cion_DayNum).ToInt() - jade.Used);
    if (times <= 0) throw Refusal{Refusal::NoMoreToday};
    const qint32 gain = jade.Cell(gold ? u"GoldExp"_s : u"NormalExp"_s), lacking = Lacking(jade);
    if (lacking <= 0) throw Refusal{Refusal::Highest};
    // Rounded up, so he doesn't pay for more than the chain can use: 250 lacking at 100 each makes
    // 3 times, and less than one gain is left over.
    times = std::min(times, (lacking + gain - 1) / gain);
    // Each dust replaces the gold of one time: 50 times with 20 dust pay gold for 30.
    const quint32 dust = gold ? std::min(quint32(times), player.Items.Count(ARTICLE_Dust)) : 0;
    player.Pay(gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin,
               quint64(quint32(times) - dust) * quint32(jade.Cell(gold ? u"Costgold"_s : u"Costmoney"_s)));
    if (dust > 0) player.Spend(ARTICLE_Dust, dust);
    jade.Experience += times * gain;
    if (!gold) jade.Used += times;
    return {jade.Experience, jade.Used};
}

TGrown Rise(Player& player) {
    TSpecialJade& jade = TSpecialJade::Of(player);
    const qint32 next = jade.Cell(u"NextId"_s), needed = jade.Cell(u"NeedExp"_s);
    if (!next || jade.Experience < needed) throw Refusal{Refusal::Failed};
    // What exceeds the need stays and counts towards the next level.
    jade.Experience -= needed;
    jade.Level = next;
    player.WorkOut();
    return {jade.Experience, jade.Level};
}
} // namespace

double JadeResistance(Player& player) { return TSpecialJade::Of(player).Cell(u"Hurtrate"_s) / 100.0; }

void AnswersSpecialJade(GameAnswers& answers) {
    Player::Strengthen(u"SpecialJade"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        using namespace CONST_COMMON;
        // Compares addresses, so the hero has to be passed as the element of Heros itself; a copy
        // of the first hero would get nothing.
        if (&hero != &player.Heros[0]) return;
        const TSpecialJade& jade = TSpecialJade::Of(player);
        for (const auto& [index, column] : {std::pair(BASEATTRIBUTEINDEX_Power, u"Power"_s),
                                            {BASEATTRIBUTEINDEX_Agile, u"Agile"_s},
                                            {BASEATTRIBUTEINDEX_Intelligence, u"Intelligence"_s},
                                            {BASEATTRIBUTEINDEX_Life, u"Life"_s}})
            values[index] += jade.Cell(column);
        values[BASEATTRIBUTEINDEX_Hurt] += jade.Cell(u"Damagerate"_s) / 100.0; // they are hundredths of a percent
        values[BASEATTRIBUTEINDEX_AvoidInjury] += jade.Cell(u"Avoidrate"_s) / 100.0;
    });
    answers.Answer(Jade_C2S_Load_User_Req, [](GamePlayer& connection) {
        const TSpecialJade& jade = TSpecialJade::Of(Player::Of(connection));
        connection.Send(Jade_SC_Load_User_Ret, jade.Experience, jade.Level, jade.Used);
    });
    On(answers, Exchange<qint32, TGrown>{Jade_C2S_Level_Up_Req, Jade_SC_Level_Up_Ret}, Feed);
    On(answers, Exchange<TNothing, TGrown>{Jade_C2S_Active_Req, Jade_SC_Active_Ret}, Rise);
}
