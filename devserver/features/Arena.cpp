#include "Logics/Arena/TArenaData.h"
#include "devserver/Deeds.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
struct TPlayer { // on the wire
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint8 Country = 1;
    quint16 Ranking = 0;
    quint32 Military = 1, HeroId = 11100001;
    QString PlayerNick;
    quint32 PlayerLevel = 12;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Country", Country)("Ranking", Ranking);
        v("Military", Military)("HeroId", HeroId)("PlayerNick", PlayerNick)("PlayerLevel", PlayerLevel);
    }
};
struct TReport {
    QString PlayerNick;
    quint8 Attacked = 0;
    qint16 ChgRanking = 0;
    quint32 When = 0;
    QString ReportId;
    template <class V> void Fields(V& v) {
        v("PlayerNick", PlayerNick)("Attacked", Attacked)("ChgRanking", ChgRanking)("When", When);
        v("ReportId", ReportId);
    }
};
struct TPlayers {
    QList<TPlayer> Players;
    template <class V> void Fields(V& v) { v("Players", As<Counted<quint16>>(Players)); }
};
struct TReports {
    QList<TReport> Reports;
    template <class V> void Fields(V& v) { v("Reports", As<Counted<quint16>>(Reports)); }
};

TPlayers Ranked(quint16 first, quint16 count) {
    const QStringList names{u"Ayame"_s, u"Renji"_s, u"Tomoe"_s, u"Daichi"_s, u"Hanako"_s, u"Kenta"_s};
    TPlayers players;
    for (quint16 i = 0; i < count; ++i) {
        TPlayer player;
        player.Ranking = quint16(first + i);
        player.Identifier1 = 900u + player.Ranking;
        player.PlayerNick = names[player.Ranking % names.size()];
        player.HeroId += player.Ranking % 6;
        players.Players += player;
    }
    return players;
}
} // namespace

void AnswersArena(GameAnswers& answers) {
    struct TState {
        TArenaData Data;
        TReports Reports;
    };
    const auto state = std::make_shared<TState>();
    state->Data.BoxRanking = state->Data.CurRanking = state->Data.HighRanking = 57;
    const auto send = [state](GamePlayer& player, quint32 packet) {
        const quint16 own = state->Data.CurRanking;
        player.Send(packet, 0, state->Data, Ranked(quint16(std::max(1, own - 5)), quint16(std::min(5, own - 1))),
                    state->Reports);
    };
    answers.Answer(PACKETID_CS_Enter_Arena, [send](GamePlayer& player) { send(player, PACKETID_SC_Enter_Arena); });
    answers.Answer(PACKETID_CS_Arena_BigFish_Req,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Arena_BigFish_Ret, 0, Ranked(1, 10)); });
    answers.Answer(PACKETID_CS_Arena_GetReward_Req, [state](GamePlayer& player) {
        state->Data.BoxType = 1;
        player.Send(PACKETID_SC_Arena_GetReward_Ret, 0);
    });
    answers.Answer(PACKETID_CS_Arena_AddOrder_Req, [state](GamePlayer& player) {
        ++state->Data.AddTimes;
        player.Send(PACKETID_SC_Arena_AddOrder_Ret, 0);
    });
    answers.Answer(PACKETID_CS_Arena_Faster_Req, [state](GamePlayer& player) {
        state->Data.ColdDown = 0;
        player.Send(PACKETID_SC_Arena_Faster_Ret, 0);
    });
    answers.Answer(PACKETID_CS_Arena_ColdTime_Req,
                   [state](GamePlayer& player) { player.Send(PACKETID_SC_Arena_ColdTime_Ret, state->Data.ColdDown); });
    answers.Answer(PACKETID_CS_Arena_Fight_Req, [state, send](GamePlayer& player) {
        const quint32 now = quint32(QDateTime::currentSecsSinceEpoch());
        const bool won = Fight(Player::Of(player), RivalOf(u"Renji"_s, 30), {{.Type = 5, .Count = 30}});
        Did(Player::Of(player), DEED_Arena);
        player.Send(PACKETID_SC_Arena_FightOk, 0);
        ++state->Data.FightTimes;
        state->Data.StreakWin = won ? state->Data.StreakWin + 1 : 0;
        state->Data.ColdDown = now + 60;
        if (won) state->Data.CurRanking = state->Data.HighRanking = quint16(std::max(1, state->Data.CurRanking - 3));
        state->Reports.Reports.prepend({u"Renji"_s, 0, qint16(won ? 3 : 0), now, {}});
        send(player, PACKETID_SC_Arena_Update);
    });
}
