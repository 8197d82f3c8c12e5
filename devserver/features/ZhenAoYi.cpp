#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 SOULS_Start = 100;

struct TReforms {
    QList<quint32> Reforms;
    quint32 Souls = SOULS_Start;
    void Fields(FieldVisitor& v) { v("Reforms", As<Counted<qint16>>(Reforms))("Souls", Souls); }
    static TReforms& Of(Player& player) { return player.State<TReforms>(u"Reforms"_s); }
};

quint32 Reform(Player& player, quint32 reform) {
    const auto row = TableCells(u"SkillReform"_s)[reform];
    TReforms& state = TReforms::Of(player);
    const quint32 souls = row[u"Conditions"_s].toUInt();
    if (row.isEmpty() || state.Reforms.contains(reform) || state.Souls < souls) throw Refusal{Refusal::Failed};
    if (player.Level() < row[u"NeedLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    for (const Value& cost : EntriesOf(row[u"Consume"_s])) player.Spend(cost[1].ToUInt(), cost[2].ToUInt());
    state.Souls -= souls;
    state.Reforms += reform;
    return row[u"GetSkillId"_s].toUInt();
}
} // namespace

void AnswersZhenAoYi(GameAnswers& answers) {
    answers.Answer(PACKETID_C2S_ZhenAoYi_Reform_Get_Info, [](GamePlayer& connection) {
        connection.Send(PACKETID_S2C_ZhenAoYi_Reform_Get_Info, TReforms::Of(Player::Of(connection)));
    });
    On(answers,
       Exchange<quint32, quint32>{PACKETID_C2S_ZhenAoYi_Reform_Skill, PACKETID_S2C_ZhenAoYi_Reform_Skill}, Reform);
}
