#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Deeds.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 TARGET_Captain = 1;
constexpr quint32 SHARES = 100;       // added to a kind of which the star gives a part, not a number
constexpr quint32 NoAwakenSouls = 75; // of content/tables/ErrorCode.txt

QList<quint32> Stars() { // of all maps, in their order
    QList<quint32> stars = TableCells(u"StarPoint"_s).keys();
    std::ranges::sort(stars);
    return stars;
}

// Some give the main character a technique in place of attributes.
quint32 SkillOf(const TCells& row) {
    return row[u"IsSkill"_s].toUInt() ? EntriesOf(row[u"AddType"_s], u"add")[0][u"value"].ToUInt() : 0;
}

// Each is lit after the one before, for souls.
quint32 Light(Player& player) {
    TCharacterPacket& character = player.Character;
    const QList<quint32> stars = Stars();
    const quint32 star = stars.value(stars.indexOf(character.StarMapIndex) + 1);
    const auto row = TableCells(u"StarPoint"_s)[star];
    const quint32 awoken = row[u"NeedNewfetch"_s].toUInt();
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    if (character.AwakenGeneralsSoul < awoken) throw Refusal{NoAwakenSouls};
    player.Pay(BASEINFOINDEX_Soul, row[u"NeedFetch"_s].toUInt());
    character.AwakenGeneralsSoul -= awoken;
    character.StarMapIndex = star;
    QList<quint32>& skills = player.Heros[0].Hero.Skills;
    if (const quint32 skill = SkillOf(row); skill && !skills.contains(skill)) {
        skills += skill;
        player.Send(PACKETID_SC_Account_MainHeroSkillInfoNtf, quint16(1), skill); // he can choose it at once
    }
    player.WorkOut();
    Did(player, DEED_Stars);
    return star;
}
} // namespace

void AnswersGeneralStar(GameAnswers& answers) {
    Player::Strengthen(u"Stars"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        for (const quint32 star : Stars()) {
            if (star > player.Character.StarMapIndex) break;
            const auto row = TableCells(u"StarPoint"_s)[star];
            if (SkillOf(row)) continue;
            for (const Value& added : EntriesOf(row[u"AddType"_s], u"add")) {
                const quint32 target = added[u"target"].ToUInt(); // the captain, or a row of the formation
                if (target == TARGET_Captain ? &hero != &player.Heros[0] : target != FieldRow(hero) + 1) continue;
                const quint32 kind = added[u"type"].ToUInt();
                Player::AddBonus(values, kind, added[u"value"].ToReal());
                if (kind % SHARES == CONST_COMMON::BASEATTRIBUTENAME_NearAttack) // as a blade, it helps spells, too
                    Player::AddBonus(values, CONST_COMMON::BASEATTRIBUTENAME_StrategyAttack, added[u"value"].ToReal());
            }
        }
    });
    answers.Answer(PACKETID_CS_GeneralStar_AwakenSoulReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_GeneralStar_AwakenSoulRet, Player::Of(connection).Character.AwakenGeneralsSoul);
    });
    On(answers, Exchange<TNothing, quint32>{PACKETID_CS_GeneralStar_PointReq, PACKETID_SC_GeneralStar_PointRet}, Light);
}
