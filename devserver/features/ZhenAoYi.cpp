/*
 * Lets a player reform the skills of his first hero, and tells him which reforms he has and how
 * many souls are left. Reform checks everything against the SkillReform table first, then takes
 * the costs, records the reform and swaps the skill in the hero's list.
 */
#include "Processors/Game/Lobby/Growth/ZhenAoYi/ZhenAoYiPackets.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 HasNoSkill = 94; // of content/tables/ErrorCode.txt

struct TReforms {
    QList<quint32> Reforms;
    void Fields(FieldVisitor& v) { v("Reforms", As<Counted<qint16>>(Reforms)); }
    static TReforms& Of(Player& player) { return player.State<TReforms>(u"Reforms"_s); }
};

// Each line has one reform at a time. A higher level follows the one before it.
quint32 Reform(Player& player, quint32 reform) {
    const auto& rows = TableCells(u"SkillReform"_s);
    const auto row = rows[reform];
    TReforms& state = TReforms::Of(player);
    // A reform of the same TalentType is replaced in place, which keeps one for each line.
    const auto same = std::ranges::find_if(
        state.Reforms, [&](quint32 each) { return rows[each][u"TalentType"_s] == row[u"TalentType"_s]; });
    const bool changes = same != state.Reforms.end();
    const auto now = changes ? rows[*same] : row;
    quint32& has = player.Character.AwakenGeneralsSoul;
    const quint32 souls = row[u"Conditions"_s].toUInt();
    // An unknown reform has an empty row. The souls are unsigned, so they must be compared before
    // they are subtracted.
    if (row.isEmpty() || state.Reforms.contains(reform) || has < souls) throw Refusal{Refusal::Failed};
    if (row[u"Level"_s].toUInt() > 1 && (!changes || now[u"NextLevelId"_s].toUInt() != reform))
        throw Refusal{Refusal::Failed};
    if (player.Level() < row[u"NeedLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    THeroPacket& hero = player.Heros[0].Hero;
    // The first reform of a line takes the place of ReplaceSkillID; a later one takes that of the
    // skill which the current reform gave.
    const quint32 replaced = now[changes ? u"GetSkillId"_s : u"ReplaceSkillID"_s].toUInt();
    const auto skill = std::ranges::find(hero.Skills, replaced);
    if (skill == hero.Skills.end()) throw Refusal{HasNoSkill};
    for (const Value& cost : EntriesOf(row[u"Consume"_s])) player.Spend(cost[1].ToUInt(), cost[2].ToUInt());
    has -= souls;
    if (changes) *same = reform;
    else state.Reforms += reform;
    *skill = row[u"GetSkillId"_s].toUInt();
    // The old id was copied into replaced, so it can still be compared after the list entry has
    // been overwritten.
    if (hero.SkillMounted == replaced) hero.SkillMounted = *skill;
    return *skill;
}
} // namespace

void AnswersZhenAoYi(GameAnswers& answers) {
    answers.Answer(PACKETID_C2S_ZhenAoYi_Reform_Get_Info, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        connection.Send(PACKETID_S2C_ZhenAoYi_Reform_Get_Info, TReforms::Of(player),
                        player.Character.AwakenGeneralsSoul);
    });
    On(answers, ZhenAoYiReform, Reform);
}
