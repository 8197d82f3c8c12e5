#include "Processors/Game/Lobby/Practice/PracticePackets.h"
#include "devserver/Deeds.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 HEROS_Main = 6; // the player's own characters; those who were reborn follow
constexpr quint32 STONE_Rebirth = 14100301, COUNT_Stones = 10, POTENTIAL_Rebirth = 100;

TPotentialPacket PotentialOf(const THeroPacket& hero) { return {hero.Identifier, hero.PotentialLv, hero.PotentialExp}; }

void SetPotential(Player& player, THeroRecordPacket& hero, quint32 level, quint32 experience) {
    hero.Hero.PotentialLv = level;
    hero.Hero.PotentialExp = experience;
    player.WorkOut(hero);
}

THeroRecordPacket& Known(Player& player, quint32 hero) {
    THeroRecordPacket* record = player.Hero(hero);
    if (!record) throw Refusal{Refusal::Failed};
    return *record;
}

TPotentialPacket Train(Player& player, const TPotentialRequest& request) {
    THeroRecordPacket& hero = Known(player, request.Hero);
    quint32 experience = hero.Hero.PotentialExp, level = hero.Hero.PotentialLv;
    for (const auto& item : request.Items) {
        const TInventoryKey key{item.Identifier0, item.Identifier1};
        const quint32 worth = TableCells(u"NinjaUpgrade_ItemTrans"_s)[player.Items.ArticleOf(key)][u"ExchageExp"_s].toUInt();
        if (worth == 0) throw Refusal{Refusal::Failed};
        player.Items.Take(player.Connection, key, item.Count);
        experience += worth * item.Count;
    }
    const auto& rows = TableCells(u"NinjaUpgrade_config"_s);
    for (quint32 cost; (cost = rows[level + 1][u"Cost"_s].toUInt()) != 0 && experience >= cost; ++level)
        experience -= cost;
    SetPotential(player, hero, level, experience);
    Did(player, DEED_Train);
    return PotentialOf(hero.Hero);
}

TPotentialInheritPacket Inherit(Player& player, const TPotentialInheritRequest& request) {
    THeroRecordPacket &from = Known(player, request.From), &to = Known(player, request.To);
    if (&from == &to) throw Refusal{Refusal::Failed};
    SetPotential(player, to, from.Hero.PotentialLv, from.Hero.PotentialExp);
    SetPotential(player, from, 0, 0);
    return {PotentialOf(from.Hero), PotentialOf(to.Hero)};
}

// The main hero becomes his higher self, for stones.
TReincarnationPacket BeReborn(Player& player, quint32 identifier) {
    THeroRecordPacket& hero = Known(player, identifier);
    const quint32 reborn = identifier + HEROS_Main;
    if (TableCells(u"BaseHero"_s)[reborn][u"IsMain"_s] != u"1" || hero.Hero.PotentialLv < POTENTIAL_Rebirth)
        throw Refusal{Refusal::Failed};
    player.Spend(STONE_Rebirth, COUNT_Stones);
    hero.Hero.Identifier = reborn;
    if (player.Connection) player.Connection->MainHero = reborn;
    player.WorkOut(hero);
    return {identifier, reborn, hero.Attributes};
}
} // namespace

void AnswersPractice(GameAnswers& answers) {
    On(answers,
       Exchange<TPotentialRequest, TPotentialPacket>{PACKETID_CS_NinJaPractice_AddExp_Rep,
                                                     PACKETID_SC_NinJaPractice_ExpRet_Ret},
       Train);
    On(answers,
       Exchange<TPotentialInheritRequest, TPotentialInheritPacket>{PACKETID_CS_NinJaPractice_Inherit_Rep,
                                                                   PACKETID_SC_NinJaPractice_Inherit_Ret},
       Inherit);
    On(answers,
       Exchange<quint32, TReincarnationPacket>{PACKETID_CS_NinjaReincarnation_Emergence_Req,
                                               PACKETID_SC_NinjaReincarnation_Emergence_Ret},
       BeReborn);
    const auto talent = std::make_shared<qint32>(0);
    answers.Answer<quint32>(PACKETID_CS_NinjaReincarnation_Sophistication_Req,
                            [talent](GamePlayer& player, quint32 hero) {
                                *talent = *talent % 4 + 1;
                                player.Send(PACKETID_SC_NinjaReincarnation_Sophistication_Ret, quint32(0),
                                            TReincarnationTalentPacket{hero, *talent});
                            });
    answers.Answer<quint32>(PACKETID_CS_TransmigrationWashReplace_Req, [talent](GamePlayer& player, quint32 hero) {
        player.Send(PACKETID_SC_TransmigrationWashReplace_Ret, quint32(0), TReincarnationTalentPacket{hero, *talent});
    });
    answers.Answer<quint32>(PACKETID_CS_AwakeSkill_Req, [](GamePlayer& player, quint32 hero) {
        player.Send(PACKETID_SC_AwakeSkill_Ret, quint32(0), TAwakeSkillPacket{hero, 0});
    });
}
