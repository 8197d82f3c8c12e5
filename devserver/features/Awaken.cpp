#include "Logics/Awaken/AwakenPackets.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 ITEM_Dust = 11000001, ITEM_Crystal = 11000002, COSTTYPE_Gold = 2, SUBTYPE_Single = 1;
constexpr qint32 COUNT_Found = 3, COUNT_Many = 10, COUNT_Exchange = 3; // dust for a crystal
constexpr qsizetype LOG_Most = 20;

struct TFound {
    TAwakenStatePacket State;
    QHash<quint32, qint32> Bag{{ITEM_Dust, 20}, {ITEM_Crystal, 5}, {11000101, 1}};
    TAwakenItemsPacket Log;
    void NewDay() { State = {}; }
    void Fields(FieldVisitor& v) { v("State", State)("Bag", Bag)("Log", Log); }
    static TFound& Of(Player& player) { return player.State<TFound>(u"Awaken"_s); }
};

void Change(Player& player, quint32 item, qint32 count) { // less, too
    qint32& has = TFound::Of(player).Bag[item];
    if (has + count < 0) throw Refusal{Refusal::Failed};
    has += count;
    player.Send(PACKETID_S2C_Awaken_Change_Bag, TAwakenItemsPacket{{{item, has}}});
}

// Tiers 1 to 3, each with one search and many at once.
TAwakenItemsPacket Search(Player& player, quint32 search) {
    const auto row = TableCells(u"AwakenExploration"_s)[search];
    const quint32 tier = row[u"Type"_s].toUInt();
    TFound& found = TFound::Of(player);
    if (tier < 1 || tier > found.State.Singles.size()) throw Refusal{Refusal::Failed};
    const bool single = row[u"SubType"_s].toUInt() == SUBTYPE_Single;
    player.Pay(row[u"CostType"_s].toUInt() == COSTTYPE_Gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin,
               row[u"Cost"_s].toUInt());
    ++(single ? found.State.Singles : found.State.Batches)[tier - 1];
    const TAwakenItemsPacket::TItem item{tier == 1 ? ITEM_Dust : ITEM_Crystal,
                                         COUNT_Found * (single ? 1 : COUNT_Many)};
    Change(player, item.Identifier, item.Count);
    found.Log.Items += item;
    if (found.Log.Items.size() > LOG_Most) found.Log.Items.removeFirst();
    return {{item}};
}

void ExchangeDust(Player& player, quint32 kind) {
    TFound& found = TFound::Of(player);
    if (kind < 1 || kind > found.State.Exchanged.size()) throw Refusal{Refusal::Failed};
    Change(player, ITEM_Dust, -COUNT_Exchange * qint32(kind));
    ++found.State.Exchanged[kind - 1];
    Change(player, ITEM_Crystal, qint32(kind));
}

quint32 Synthesize(Player& player, const TAwakenSynthesisRequest& wanted) {
    const auto row = TableCells(u"AwakenSkillConfig"_s)[wanted.Skill];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    const auto parts = EntriesOf(row[u"Synthesis"_s]);
    for (const Value& part : parts)
        if (TFound::Of(player).Bag.value(part[0].ToUInt()) < part[1].ToInt()) throw Refusal{Refusal::Failed};
    player.Pay(BASEINFOINDEX_SilverCoin, row[u"SilverSynthesis"_s].toUInt());
    for (const Value& part : parts) Change(player, part[0].ToUInt(), -part[1].ToInt());
    Change(player, wanted.Skill, 1);
    return 1;
}
} // namespace

void AnswersAwaken(GameAnswers& answers) {
    answers.Answer(PACKETID_C2S_Awaken_Get_Idolum_Info, [](GamePlayer& connection) {
        connection.Send(PACKETID_S2C_Awaken_Get_Idolum_Info, TFound::Of(Player::Of(connection)).State);
    });
    answers.Answer(PACKETID_C2S_Awaken_Get_Bag_Info, [](GamePlayer& connection) {
        TAwakenItemsPacket items;
        for (const auto& [identifier, count] : TFound::Of(Player::Of(connection)).Bag.asKeyValueRange())
            items.Items.append({identifier, count});
        connection.Send(PACKETID_S2C_Awaken_Get_Bag_Info, items);
    });
    answers.Answer(PACKETID_C2S_Awaken_Get_Log_Info, [](GamePlayer& connection) {
        connection.Send(PACKETID_S2C_Awaken_Get_Log_Info, TFound::Of(Player::Of(connection)).Log);
    });
    On(answers,
       Exchange<quint32, TAwakenItemsPacket>{PACKETID_C2S_Awaken_Search_Idolum_Info,
                                             PACKETID_S2C_Awaken_Search_Idolum_Info},
       Search);
    On(answers, Exchange<quint32>{PACKETID_C2S_Awaken_Exchange_Idolum_Info, PACKETID_S2C_Awaken_Exchange_Idolum_Info},
       ExchangeDust);
    answers.Answer<TAwakenSkillRequest>(PACKETID_C2S_Awaken_OnOff_Skill_Info,
                                        [](GamePlayer& player, const TAwakenSkillRequest&) {
                                            player.Send(PACKETID_S2C_Awaken_OnOff_Skill_Info, quint32(0));
                                        });
    On(answers,
       Exchange<TAwakenSynthesisRequest, quint32>{PACKETID_C2S_Awaken_Synthesis_Skill_Info,
                                                  PACKETID_S2C_Awaken_Synthesis_Skill_Info},
       Synthesize);
}
