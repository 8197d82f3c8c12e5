/*
 * Runs a journey with a treasure map: the player picks or buys a quality, sets out, and collects
 * the reward on arrival or earlier for gold. Meanwhile he can rob other travellers, who aren't
 * stored but worked out from the clock and the list of rivals whenever they are needed. What is
 * stored is the player's own TTreasure, with his map, his arrival, whom he has robbed today and
 * the reports. The handlers change that state through Start, Refresh, Open, Finish and Rob, and
 * the Tell functions send it to the client.
 */
#include "Logics/TreasureMap/TTreasureMapData.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/City/TreasureMap/TreasureMapPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
// MAPS is the number of qualities and also the highest one, as they count from 1.
constexpr quint32 MAPS = 3, OTHERS = 6, IDENTIFIERS = 900;
constexpr int TIME_Escorts = 30'000;

struct TTreasure {
    TTreasureMapBase Base{.CurQuality = 1};
    quint32 Arrives = 0;
    QSet<quint8> Robbed; // the others, today
    TTreasureMapReports Reports;
    // A journey under way, its quality and the reports outlast the day; only what is limited per
    // day begins anew.
    void NewDay() {
        Base.CurEnterTimes = Base.CurRefreshTimes = Base.RobberyTimes = 0;
        Robbed.clear();
    }
    void Fields(FieldVisitor& v) { v("Base", Base)("Arrives", Arrives)("Robbed", Robbed)("Reports", Reports); }
    static TTreasure& Of(Player& player) { return player.State<TTreasure>(u"TreasureMap"_s); }
};
TCells Map(quint32 quality) { return TableCells(u"Digging"_s)[quality]; }

// Some others are always on the way, each with a map of his own.
TTreasureMapHeros Escorts(Player& player) {
    TTreasureMapHeros heros;
    const auto rivals = RivalPlayers(player);
    for (quint32 i = 0; i < OTHERS; ++i) {
        // Taken from the end of the list, which must hold at least OTHERS rivals. Rob finds its
        // victim by the same index, so both have to change together.
        const TRivalPlayer& rival = rivals[rivals.size() - 1 - i];
        // Each has his own rhythm, from 15 minutes for the first to 90 for the sixth. He arrives
        // at the next multiple of it: at 10000 with a rhythm of 900, that is 10000 + 900 - 100 =
        // 10800. Then his next journey begins by itself, with nothing to save.
        const quint32 lasts = 900 * (i + 1), now = Now();
        heros.Heros += {0,
                        IDENTIFIERS + i,
                        quint8(i),
                        rival.Hero,
                        rival.Name,
                        1,
                        quint16(rival.Level),
                        rival.Server,
                        false,
                        qint32(now + lasts - now % lasts),
                        quint8(TTreasure::Of(player).Robbed.contains(quint8(i))),
                        1 + i % MAPS};
    }
    // The player comes last, with the index OTHERS, and only while he is travelling. Rob refuses
    // that index, so he can't rob himself.
    const TTreasure& own = TTreasure::Of(player);
    if (own.Base.TreasureStatus)
        heros.Heros += {player.Character.Identifier0,
                        player.Character.Identifier1,
                        quint8(OTHERS),
                        player.Heros[0].Hero.Identifier,
                        player.Character.NickName,
                        1,
                        quint16(player.Level()),
                        {},
                        false,
                        qint32(own.Arrives),
                        0,
                        own.Base.CurQuality};
    return heros;
}
void TellAll(Player& player, quint32 packet) {
    const TTreasure& own = TTreasure::Of(player);
    player.Send(packet, 0, own.Base, Escorts(player), own.Reports);
}
void TellEscorts(Player& player) { player.Send(PACKETID_SC_TreasureMap_UpdataMapHero, 0, Escorts(player)); }

void Start(Player& player) {
    TTreasure& own = TTreasure::Of(player);
    if (own.Base.TreasureStatus) throw Refusal{Refusal::Failed};
    // The limit counts departures, so a journey that is never finished uses one up as well.
    if (own.Base.CurEnterTimes >= Config(TreasureMap_Mast_FreeQuency).ToUInt()) throw Refusal{Refusal::NoMoreToday};
    own.Base.TreasureStatus = true;
    ++own.Base.CurEnterTimes;
    // The arrival is fixed on departure, from the Digtime of the quality he has at that moment.
    own.Arrives = Now() + Map(own.Base.CurQuality)[u"Digtime"_s].toUInt();
}

// The rarer a map is, the seldomer it turns up.
void Refresh(Player& player) {
    // Checked before paying, since a new draw could only make the best map worse.
    if (TTreasure::Of(player).Base.CurQuality >= MAPS) throw Refusal{Refusal::Highest};
    player.Pay(BASEINFOINDEX_Gold, Config(TreasureMap_RefreshCost).ToUInt());
    TTreasureMapBase& own = TTreasure::Of(player).Base;
    ++own.CurRefreshTimes;
    // A number from 0 to 99, from which the rates are taken off in turn. With rates of 60 and 30,
    // a 75 misses the first, leaves 15 and gives quality 2, while a 95 leaves 5 after both and
    // gives 3. The last quality gets whatever remains, so its own Rate isn't read. The draw starts
    // at 1 each time and can end below the old quality.
    quint32 luck = Random::Source().bounded(100u);
    for (own.CurQuality = 1; own.CurQuality < MAPS; ++own.CurQuality) {
        const quint32 rate = Map(own.CurQuality)[u"Rate"_s].toUInt();
        if (luck < rate) return;
        luck -= rate;
    }
}

void Open(Player& player, quint32 quality) {
    const auto costs = RewardsOf(Map(quality)[u"Gold"_s], {});
    // A quality without a price in Gold can't be bought.
    if (costs.isEmpty()) throw Refusal{Refusal::Failed};
    // Buying only leads upwards; the same quality or a lower one is refused before any gold is
    // taken.
    if (TTreasure::Of(player).Base.CurQuality >= quality) throw Refusal{Refusal::Highest};
    player.Pay(BASEINFOINDEX_Gold, costs[0].Count);
    TTreasure::Of(player).Base.CurQuality = quality;
}

// He has arrived, or pays to be there at once.
void Finish(Player& player) {
    TTreasure& own = TTreasure::Of(player);
    if (!own.Base.TreasureStatus) throw Refusal{Refusal::Failed};
    // The fee is the same however long the way still is. It is paid before the reward, so that a
    // refusal here leaves the journey as it was.
    if (own.Arrives > Now()) player.Pay(BASEINFOINDEX_Gold, Config(TreasureMap_CD_Gold).ToUInt());
    const auto map = Map(own.Base.CurQuality);
    player.Reward(RewardsOf(map[u"Award1"_s], {}) + RewardsOf(map[u"Award2"_s], {}));
    // Back to the state before a journey, with the plainest map. CurEnterTimes stays, as it counts
    // for the whole day.
    own.Base.TreasureStatus = false;
    own.Base.CurRefreshTimes = 0;
    own.Base.CurQuality = 1;
}

// Rob goes by UserIndex alone, the place in the list that Escorts has sent.
struct TVictim {
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint8 UserIndex = 0;
    void Fields(FieldVisitor& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1)("UserIndex", UserIndex); }
};
void Rob(Player& player, quint8 victim) {
    TTreasure& own = TTreasure::Of(player);
    if (victim >= OTHERS) throw Refusal{Refusal::Failed};
    if (own.Robbed.contains(victim)) throw Refusal{Refusal::Robbed};
    if (own.Base.RobberyTimes >= Config(TreasureMap_Mast_Plunder).ToUInt()) throw Refusal{Refusal::NoMoreToday};
    const auto rivals = RivalPlayers(player);
    const TRivalPlayer& rival = rivals[rivals.size() - 1 - victim];
    // Must match the quality that Escorts shows for this index: victim 4 has 1 + 4 % 3 = 2.
    const quint32 quality = 1 + victim % MAPS;
    const auto rewards = RewardsOf(TableCells(u"DiggingReward"_s)[quality][u"RobLoss"_s], {});
    // A lost fight costs no attempt and leaves the victim open for another try.
    if (!FightRival(player, rival, rewards, PACKETID_SC_TreasureMap_FightRet).Won) return;
    ++own.Base.RobberyTimes;
    own.Robbed += victim;
    const TTreasureMapReports report{{{rival.Name, 0, player.Character.NickName, 0, quality}}};
    // The new report is kept among the others, but only this one is sent, as the client adds it to
    // those it has. KeepLast bounds the saved list.
    own.Reports.Reports += report.Reports;
    KeepLast(own.Reports.Reports);
    player.Send(PACKETID_SC_TreasureMap_AddReportData, report);
    TellEscorts(player);
}

// Each entry: what is given, how many, and what it becomes.
void SwapProofs(Player& player, quint32 list, quint32 index) {
    const Value entry = Config(list)[qsizetype(index)];
    // Spent before anything is given, so a refusal of the payment leaves the player with what he
    // had.
    player.Spend(entry[0].ToUInt(), entry[1].ToUInt());
    player.Give(entry[2].ToUInt());
}
} // namespace

void AnswersTreasureMap(GameAnswers& answers) {
    const auto tell = [](Player& player) { TellAll(player, PACKETID_SC_TreasureMap_UpdataUserBaseInfo); };
    answers.Enter([=](GamePlayer& connection) { tell(Player::Of(connection)); }); // its button glows
    Player::EachDay(u"TreasureMap"_s, [=](Player& player, qint32) { tell(player); });
    answers.Answer(PACKETID_CS_Enter_TreasureMap, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        Village::Leave(player);
        TellAll(player, PACKETID_SC_Enter_TreasureMap);
        connection.Every(TIME_Escorts, u"TreasureMap"_s,
                         [&player] { TellEscorts(player); }); // some arrive, others start
    });
    answers.Answer(PACKETID_CS_TreasureMap_StartReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // Answered by hand, since the client gets the escorts along with the result, even after a
        // refusal. Granted turns the Refusal into that result.
        const quint32 result = Granted([&] { Start(player); });
        player.Send(PACKETID_SC_TreasureMap_StartRet, result, Escorts(player));
    });
    On(answers, TreasureMapRefresh, [](Player& player) {
        Refresh(player);
        return TTreasure::Of(player).Base.CurQuality;
    });
    answers.Answer<quint32>(PACKETID_CS_TreasureMap_OpenMapReq, [](GamePlayer& connection, quint32 quality) {
        Player& player = Player::Of(connection);
        const quint32 result = Granted([&] { Open(player, quality); });
        player.Send(PACKETID_SC_TreasureMap_OpenMapRet, result, quality);
    });
    On(answers, Exchange<TNothing>{PACKETID_CS_TreasureMap_FastReq, PACKETID_SC_TreasureMap_FastRet}, Finish);
    On(answers, Exchange<TVictim>{PACKETID_CS_TreasureMap_FightReq, PACKETID_SC_TreasureMap_FightOk},
       [](Player& player, const TVictim& victim) { Rob(player, victim.UserIndex); });
    On(answers, Exchange<quint32>{PACKETID_CS_TreasureMap_NewProof, PACKETID_SC_TreasureMap_NewProof},
       [](Player& player, quint32 index) { SwapProofs(player, TreasureMap_Proof_NewToNew, index); });
    On(answers, Exchange<quint32>{PACKETID_CS_TreasureMap_OldProof, PACKETID_SC_TreasureMap_OldProof},
       [](Player& player, quint32 index) { SwapProofs(player, TreasureMap_Proof_OldToNew, index); });
}
