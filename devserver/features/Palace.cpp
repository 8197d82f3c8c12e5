/*
 * Keeps a ladder on which the player stands at a stored rank among the rivals that RivalPlayers
 * lists. At translates a rank into a rival, and the lists, the challenges and the look at an
 * opponent all go through it. A won challenge changes just the player's own rank, by which the
 * others appear to move back. TPalace holds this rank, the fights left today and the reports; it
 * is reached through TPalace::Of, which first puts the rank right.
 */
#include "Logics/Characters/TRival.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_PALACE.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/Titles.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"
#include "devserver/scenes/Village.h"
#include "devserver/site/FightPages.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 TooFar = 70; // of content/tables/ErrorCode.txt
constexpr quint32 LEVEL_Enter = 40, TIMES_Day = 5, RANKS_Reach = 5;

struct TOpponent { // as the lists of opponents have him
    quint32 Rank = 0;
    QString Name, Server;
    quint32 Hero = 0, Level = 0, Wing = 0, Title = 0;
    template <class V> void Fields(V& v) {
        v("Rank", Rank)("Name", Name)("Server", Server)("Hero", Hero)("Level", Level)("Wing", Wing)("Title", Title);
    }
};
struct TFighters {
    QList<TOpponent> Fighters;
    quint32 OwnRank = 0;
    template <class V> void Fields(V& v) { v("Fighters", As<Counted<qint16>>(Fighters))("OwnRank", OwnRank); }
};
struct TPlace {
    QString Name, Server;
    quint32 Level = 0, Rank = 0, Unused0 = 0, Unused1 = 0;
    template <class V> void Fields(V& v) {
        v("Name", Name)("Server", Server)("Level", Level)("Rank", Rank)("Unused0", Unused0)("Unused1", Unused1);
    }
};
struct TPlaces16 {
    QList<TPlace> Places;
    template <class V> void Fields(V& v) { v("Places", As<Counted<qint16>>(Places)); }
};
struct TBestReport {
    QString Challenger, Target;
    quint32 Time = 0;
    QString ReportID;
    quint32 IsWin = 0;
    template <class V> void Fields(V& v) {
        v("Challenger", Challenger)("Target", Target)("Time", Time)("ReportID", ReportID)("IsWin", IsWin);
    }
};
struct TOwnReport {
    QString Name;
    quint32 Time = 0;
    QString ReportID;
    quint32 IsWin = 0, IsFight = 0;
    template <class V> void Fields(V& v) {
        v("Name", Name)("Time", Time)("ReportID", ReportID)("IsWin", IsWin)("IsFight", IsFight);
    }
};
struct TReports16 {
    QList<TBestReport> Best;
    QList<TOwnReport> Own;
    template <class V> void Fields(V& v) { v("Best", As<Counted<qint16>>(Best))("Own", As<Counted<qint16>>(Own)); }
};

struct TPalace {
    quint32 Rank = 0, Yesterday = 0; // 0: behind everybody
    quint32 Times = TIMES_Day, Bought = 0, Last = 0;
    TReports16 Reports;
    // The rank stays and is remembered as yesterday's. Fights left over aren't added to the new
    // five, and bought ones end here, too.
    void NewDay() {
        Yesterday = Rank;
        Times = TIMES_Day;
        Bought = 0;
    }
    void Fields(FieldVisitor& v) {
        v("Rank", Rank)("Yesterday", Yesterday)("Times", Times)("Bought", Bought)("Last", Last)("Reports", Reports);
    }
    static TPalace& Of(Player& player);
};
TPalace& TPalace::Of(Player& player) {
    TPalace& state = player.State<TPalace>(u"Palace"_s);
    // With nine rivals the last place is 10. A new player, whose rank is 0, gets it, and so does
    // one whose rank lies beyond it because there are fewer rivals now.
    const quint32 last = quint32(RivalPlayers(player).size()) + 1;
    if (state.Rank == 0 || state.Rank > last) state.Rank = last;
    return state;
}

// The player stands among the others; who was there has moved back.
TRivalPlayer At(Player& player, quint32 rank) {
    const auto rivals = RivalPlayers(player);
    const quint32 own = TPalace::Of(player).Rank;
    if (rank < 1 || rank > rivals.size() + 1 || rank == own) throw Refusal{Refusal::Failed};
    // The list of rivals leaves out the player, so those behind him stand one further up in it.
    // With an own rank of 4, rank 3 is rivals[2] and rank 5 is rivals[3]. His own rank is nobody's
    // here and is refused above.
    return rivals[rank < own ? rank - 1 : rank - 2];
}

TFighters Fighters(Player& player) {
    const quint32 own = TPalace::Of(player).Rank;
    TFighters fighters{{}, own};
    for (quint32 rank = 1; rank < own; ++rank) {
        // The first three and the five right before him: at rank 12 these are 1 to 3 and 7 to 11.
        // Nobody behind him is listed, and at rank 1 the list is empty.
        if (rank > 3 && rank + RANKS_Reach < own) continue;
        const TRivalPlayer rival = At(player, rank);
        fighters.Fighters.append({rank, rival.Name, rival.Server, rival.Hero, rival.Level, 0, 0});
    }
    return fighters;
}

TPlaces16 Ranking(Player& player) {
    const quint32 own = TPalace::Of(player).Rank;
    TPlaces16 places;
    for (quint32 rank = 1; rank <= quint32(RivalPlayers(player).size()) + 1; ++rank) {
        const bool himself = rank == own;
        // At would throw for his own rank, so his line is filled from the player himself.
        const TRivalPlayer rival = himself ? TRivalPlayer() : At(player, rank);
        places.Places.append({himself ? player.Character.NickName : rival.Name,
                              himself ? u"Servidor 1"_s : rival.Server, himself ? player.Level() : rival.Level, rank});
    }
    return places;
}

// Of the place that he holds. Each day he has it anew.
void GiveTitle(Player& player) {
    // Each entry holds the first and last rank of a range and the title for it. The title lasts 25
    // hours, one more than the day until it is given again. A title from an earlier rank isn't
    // taken away here but runs out.
    const quint32 rank = TPalace::Of(player).Rank;
    for (const Value& title : EntriesOf(TableCells(u"ConfigValue"_s)[PALACE_Titles][u"Value"_s]))
        if (rank >= title[0].ToUInt() && rank <= title[1].ToUInt())
            GivenTitles::Of(player).Until[title[2].ToUInt()] = Now() + DAY + HOUR;
}

void Challenge(Player& player, quint32 rank) {
    TPalace& state = TPalace::Of(player);
    // Throws for a rank outside the ladder and for his own.
    const TRivalPlayer rival = At(player, rank);
    // Up to five places ahead and none behind: from rank 12 he can challenge 7 to 11. The first
    // three, which are listed as well, are too far from there.
    if (rank > state.Rank || rank + RANKS_Reach < state.Rank) throw Refusal{TooFar};
    if (state.Times == 0) throw Refusal{Refusal::NoMoreToday};
    if (Now() - state.Last < Config(PALACE_Wait).ToUInt()) throw Refusal{Refusal::TooEarly};
    // All refusals lie above. The fight counts against the day and starts the wait whether he wins
    // or not.
    --state.Times;
    state.Last = Now();
    const TFought fought = FightRival(player, rival);
    if (fought.Won) {
        // Nobody else needs to be changed. If he comes from 12 to 8, the one who was there,
        // rivals[7], is found at rank 9, as 9 - 2 = 7.
        state.Rank = rank;
        GiveTitle(player);
    }
    // Fights for the first three places are also kept in a list of their own, won or lost.
    if (rank <= 3)
        state.Reports.Best.append({player.Character.NickName, rival.Name, state.Last, fought.ReportID, fought.Won});
    KeepLast(state.Reports.Best);
    const TOwnReport report{rival.Name, state.Last, fought.ReportID, fought.Won, true};
    state.Reports.Own.append(report);
    // Both lists are trimmed after each addition, so they don't grow with the saved state.
    KeepLast(state.Reports.Own);
    player.Send(PACKETID_SC_DragonHall_FightReportUpdate, report);
    player.Send(PACKETID_SC_DragonHall_FightRet, 0u, quint32(fought.Won));
}

TRival Look(Player& player, quint32 rank) {
    const TRivalPlayer rival = At(player, rank);
    TRival look;
    look.TargetRank = rank;
    look.PlayerName = rival.Name;
    look.ServerName = rival.Server;
    look.PlayerLevel = rival.Level;
    look.FightPower = rival.Power;
    const TLineup lineup = LineupOf(player, rival);
    look.Pet = lineup.Pet;
    look.Heros = lineup.Heros;
    return look;
}
} // namespace

// A ladder of all players, on which one takes the place of whom one beats.
void AnswersPalace(GameAnswers& answers) {
    // Without this the title would run out for a player who keeps his place but neither enters nor
    // wins.
    Player::EachDay(u"Palace"_s, [](Player& player, qint32) { GiveTitle(player); });
    answers.Answer(PACKETID_CS_DragonHall_EnterReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // Too low a level isn't a refusal: the code is 0 and the type says that he doesn't enter.
        // He then stays in his village and gets no title.
        const bool enters = player.Level() >= LEVEL_Enter;
        if (enters) {
            Village::Leave(player);
            GiveTitle(player);
        }
        player.Send(PACKETID_SC_DragonHall_EnterRet, 0u,
                    enters ? CONST_PALACE::TYPE_EnterPalace : CONST_PALACE::TYPE_UnEnterPalace);
    });
    answers.Answer(PACKETID_CS_DragonHall_UserRecordReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const TPalace& state = TPalace::Of(player);
        player.Send(PACKETID_SC_DragonHall_UserRecordRet, state.Yesterday, state.Rank, player.FightingPower(),
                    state.Times, state.Bought, state.Last);
    });
    answers.Answer(PACKETID_CS_DragonHall_AllFightersReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_DragonHall_AllFightersRet, Fighters(Player::Of(connection)));
    });
    answers.Answer(PACKETID_CS_DragonHall_ReportListReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_DragonHall_ReportListRet, TPalace::Of(Player::Of(connection)).Reports);
    });
    answers.Answer(PACKETID_CS_DragonHall_RankChartReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_DragonHall_RankChartRet, Ranking(Player::Of(connection)));
    });
    answers.Answer(PACKETID_CS_DragonHall_SelfRankReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_DragonHall_SelfRankRet, TPalace::Of(Player::Of(connection)).Rank);
    });

    // These can be refused.
    const auto granted = [](quint32 answer, auto grant) {
        return [=](GamePlayer& connection, const auto&... question) {
            try {
                grant(Player::Of(connection), question...);
            } catch (const Refusal& refusal) {
                connection.Send(answer, refusal.Code);
            }
        };
    };
    answers.Answer<quint32>(PACKETID_CS_DragonHall_FightReq, granted(PACKETID_SC_DragonHall_FightRet, Challenge));
    answers.Answer<quint32>(PACKETID_CS_DragonHall_ObserveReq,
                            granted(PACKETID_SC_DragonHall_ObserveRet, [](Player& player, quint32 rank) {
                                player.Send(PACKETID_SC_DragonHall_ObserveRet, 0u, Look(player, rank));
                            }));
    answers.Answer(PACKETID_CS_DragonHall_AddFightTimesReq,
                   granted(PACKETID_SC_DragonHall_AddFightTimesRet, [](Player& player) {
                       // Paid first, so that a payment that throws adds no fight. Bought counts
                       // the extra ones of the day.
                       player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(PALACE_ChallengeCost).ToUInt());
                       ++TPalace::Of(player).Times;
                       ++TPalace::Of(player).Bought;
                       player.Send(PACKETID_SC_DragonHall_AddFightTimesRet, 0u);
                   }));
    answers.Answer(PACKETID_CS_DragonHall_ClearCDReq, granted(PACKETID_SC_DragonHall_ClearCDRet, [](Player& player) {
                       quint32& last = TPalace::Of(player).Last;
                       // The opposite of the test in Challenge: once he could fight anyway there
                       // is nothing to pay for.
                       if (Now() - last >= Config(PALACE_Wait).ToUInt())
                           throw Refusal{Refusal::Failed}; // he has rested
                       player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(PALACE_ClearCost).ToUInt());
                       // With 0 the time since the last fight becomes so long that the wait in
                       // Challenge is over.
                       last = 0;
                       player.Send(PACKETID_SC_DragonHall_ClearCDRet, 0u);
                   }));
}
