/*
 * Lets heroes grow beyond their levels: potential is raised with items or handed to another hero,
 * a hero is reborn as his higher self, a skill is awakened, and a talent is exchanged for another.
 * The handlers find the hero through player.Known, check the request, take the cost and change his
 * record, with WorkOut where his values depend on it. Rebirth gives the hero a new number, so the
 * client is sent more than the plain answer. The talent in QuillonId acts through the callback
 * given to Player::Strengthen.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Processors/Game/Lobby/Growth/Practice/PracticePackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Deeds.h"
#include "devserver/Forge.h"
#include "devserver/TableCells.h"
#include "devserver/Talents.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 STONE_Rebirth = 14100301;
constexpr quint32 HasNoSkill = 94, HasMorePotential = 164; // of content/tables/ErrorCode.txt
// What the client keeps by the numbers of the heroes, and is told anew when there is another one.
constexpr quint32 ABOUT_Heros[] = {PACKETID_CS_NijiaStar_NijiaStarUpdateReq, PACKETID_C2S_Awaken_Get_OnOff_Skill_Info,
                                   PACKETID_C2S_Taboo_Skill_Get_Learn, PACKETID_FBB_C2S_LoadDB_Req};

TPotentialPacket PotentialOf(const THeroPacket& hero) { return {hero.Identifier, hero.PotentialLv, hero.PotentialExp}; }

// Level and experience are set together, before the one WorkOut, so the hero isn't worked out with
// half of the change.
void SetPotential(Player& player, THeroRecordPacket& hero, quint32 level, quint32 experience) {
    hero.Hero.PotentialLv = level;
    hero.Hero.PotentialExp = experience;
    player.WorkOut(hero);
}

TPotentialPacket RaisePotential(Player& player, const TPotentialRequest& request) {
    THeroRecordPacket& hero = player.Known(request.Hero);
    quint32 experience = hero.Hero.PotentialExp, level = hero.Hero.PotentialLv;
    const auto& rows = TableCells(u"NinjaUpgrade_config"_s);
    // The cost of a level stands in that level's own row, so the next one is asked for. A cost of
    // 0 means there is none, and the request is refused before an item is taken.
    if (rows[level + 1][u"Cost"_s].toUInt() == 0) throw Refusal{Refusal::Highest};
    for (const auto& item : request.Items) {
        const TInventoryKey key{item.Identifier0, item.Identifier1};
        // The article has to be looked up while the item is still in the bag. One that the table
        // gives no worth is refused.
        const quint32 worth =
            TableCells(u"NinjaUpgrade_ItemTrans"_s)[player.Items.ArticleOf(key)][u"ExchageExp"_s].toUInt();
        if (worth == 0) throw Refusal{Refusal::Failed};
        player.Items.Take(player.Connection, key, item.Count);
        experience += worth * item.Count;
    }
    // With 270 experience and costs of 100 and 150, the hero rises two levels and keeps 20 towards
    // the third. At the top the cost is 0, which ends the loop, and the rest stays as experience.
    for (quint32 cost; (cost = rows[level + 1][u"Cost"_s].toUInt()) != 0 && experience >= cost; ++level)
        experience -= cost;
    SetPotential(player, hero, level, experience);
    Did(player, DEED_Train);
    return PotentialOf(hero.Hero);
}

TPotentialInheritPacket Inherit(Player& player, const TPotentialInheritRequest& request) {
    THeroRecordPacket &from = player.Known(request.From), &to = player.Known(request.To);
    // Both references would be the same record, and clearing the giver below would wipe out the
    // potential.
    if (&from == &to) throw Refusal{Refusal::Failed};
    // Pairs compare by level first and by experience only when the levels are equal: level 3 with
    // 0 is more than level 2 with 500.
    const auto potential = [](const THeroPacket& hero) { return std::pair(hero.PotentialLv, hero.PotentialExp); };
    if (potential(from.Hero) <= potential(to.Hero)) throw Refusal{HasMorePotential}; // his own would be lost
    // The receiver must be set first, as the giver's record is the source and is cleared next.
    SetPotential(player, to, from.Hero.PotentialLv, from.Hero.PotentialExp);
    SetPotential(player, from, 0, 0);
    return {PotentialOf(from.Hero), PotentialOf(to.Hero)};
}

// A hero becomes his higher self, for stones; nobody more often than the player's own character. Each time he needs
// more: a level, a potential, and the stones. The first time brings a talent.
TReincarnationPacket BeReborn(Player& player, quint32 identifier) {
    THeroRecordPacket& hero = player.Known(identifier);
    // The player's own character is the first in Heros. This is found by address, so it doesn't
    // depend on the number that changes below.
    const bool main = &hero == &player.Heros[0];
    const quint32 stage = hero.Hero.ReincarnationOneOrTwo;
    // The settings lie in groups of three for each stage: level, potential, stones. Stage 0 reads
    // the first three, stage 1 begins 3 further on, so these keys must stay in a row.
    const quint32 needs = CONST_CONFIGVALUE::NinjaReincarnaton_LevelNeedOne + 3 * stage;
    // The higher self shares the OrigionId and has the next TransState. An empty row means that
    // there is none.
    const auto& higher = RowWith(u"BaseHero"_s, {{u"OrigionId"_s, hero.Hero.OrigionId}, {u"TransState"_s, stage + 1}});
    if (hero.Hero.Level < Config(needs).ToUInt()) throw Refusal{Refusal::LevelTooLow};
    if (higher.isEmpty() || hero.Hero.PotentialLv < Config(needs + 1).ToUInt() ||
        (!main && stage >= player.Heros[0].Hero.ReincarnationOneOrTwo))
        throw Refusal{Refusal::Failed};
    // All checks are done by now, so no stones go for a rebirth that is refused.
    player.Spend(STONE_Rebirth, Config(needs + 2).ToUInt());
    // From here on the hero is known by the new number. The parameter still holds the old one, and
    // the answer carries both.
    hero.Hero.Identifier = higher[u"Id"_s].toUInt();
    // The connection keeps its own copy of the main character's number, which would otherwise name
    // a hero who is gone.
    if (main && player.Connection) player.Connection->MainHero = hero.Hero.Identifier;
    // A hero who has a talent already keeps it through later rebirths.
    if (hero.Hero.QuillonId == 0) hero.Hero.QuillonId = AnyRebornTalent();
    player.WorkOut(hero);
    player.LevelUp(hero); // by what he has gained meanwhile
    return {identifier, hero.Hero.Identifier, hero.Attributes};
}

TAwakeSkillPacket AwakenSkill(Player& player, quint32 identifier) {
    THeroPacket& hero = player.Known(identifier).Hero;
    // The skill is the one in the hero's own row of the table. It can be awakened only if it has a
    // cost there, and only once.
    const quint32 skill = TableCells(u"BaseHero"_s)[identifier][u"Active"_s].toUInt();
    const auto costs = RewardsOf(TableCells(u"SkillConfig"_s)[skill][u"Awakecost"_s], {});
    if (costs.isEmpty() || hero.AwakeSkil != 0) throw Refusal{Refusal::Failed};
    if (!hero.Skills.contains(skill)) throw Refusal{HasNoSkill}; // a reform has replaced it
    for (const TRewardPacket& cost : costs) player.Spend(cost.ID, cost.Count);
    hero.AwakeSkil = 1;
    return {identifier, 0};
}

// Another talent, for gold. The hero keeps his own until the player takes it.
TReincarnationTalentPacket OfferTalent(Player& player, quint32 identifier) {
    // Only the offer is stored, so the hero's values don't change and no WorkOut is needed. Asking
    // again costs again and replaces an offer that wasn't taken.
    THeroPacket& hero = player.Known(identifier).Hero;
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(CONST_CONFIGVALUE::NinjaReincarnaton_deft).ToUInt());
    hero.TempQuillonId = AnyRebornTalent();
    return {identifier, hero.TempQuillonId};
}
TReincarnationTalentPacket TakeTalent(Player& player, quint32 identifier) {
    THeroRecordPacket& hero = player.Known(identifier);
    if (hero.Hero.TempQuillonId == 0) throw Refusal{Refusal::Failed};
    // Takes the offer and clears it in one step, so that it can't be taken twice.
    hero.Hero.QuillonId = std::exchange(hero.Hero.TempQuillonId, 0);
    player.WorkOut(hero);
    return {identifier, hero.Hero.QuillonId};
}
} // namespace

qint32 AnyRebornTalent() {
    // Each row is equally likely. The table must not be empty.
    const auto& talents = TableRows(u"TransmigrationTalent"_s);
    return talents[Random::Source().bounded(talents.size())][u"Id"_s].toInt();
}

void AnswersPractice(GameAnswers& answers) {
    Player::Strengthen(u"Reborn"_s, [](Player&, const THeroRecordPacket& hero, Player::TValues& values) {
        Player::AddBonuses(values, TableCells(u"RebornBonus"_s)[quint32(hero.Hero.QuillonId)][u"AddAttr"_s]);
    });
    On(answers,
       Exchange<TPotentialRequest, TPotentialPacket>{PACKETID_CS_NinJaPractice_AddExp_Rep,
                                                     PACKETID_SC_NinJaPractice_ExpRet_Ret},
       RaisePotential);
    On(answers,
       Exchange<TPotentialInheritRequest, TPotentialInheritPacket>{PACKETID_CS_NinJaPractice_Inherit_Rep,
                                                                   PACKETID_SC_NinJaPractice_Inherit_Ret},
       Inherit);
    On(answers,
       Exchange<quint32, TReincarnationPacket>{PACKETID_CS_NinjaReincarnation_Emergence_Req,
                                               PACKETID_SC_NinjaReincarnation_Emergence_Ret},
       [&answers](Player& player, quint32 identifier) {
           const TReincarnationPacket reborn = BeReborn(player, identifier);
           // Looked up by the new number, since BeReborn has replaced the old one.
           const THeroPacket& hero = player.Known(reborn.Hero).Hero;
           const TReincarnationTalentPacket talent{reborn.Hero, hero.QuillonId};
           const TUpgradesPacket level{{{reborn.Hero, hero.Level, hero.Experience}}};
           // Put off so that the answer with the new number can go out first. The handler has
           // returned by then, so the packets are captured by value; the reference to answers must
           // stay valid until that time.
           player.Connection->After(0, [&answers, talent, level, connection = player.Connection] {
               connection->Send(PACKETID_SC_TransmigrationWashReplace_Ret, 0u, talent);
               connection->Send(PACKETID_SC_Account_CharUpgradeNtf, level);
               // These requests are answered as if the client had asked again, each with a fresh
               // buffer of four zero bytes.
               for (const quint32 asks : ABOUT_Heros) {
                   ByteBuffer all(QByteArray(sizeof(quint32), 0)); // some hold a 0
                   answers.Reply(*connection, asks, all);
               }
               TellTalent(Player::Of(*connection));
           });
           return reborn;
       });
    On(answers,
       Exchange<quint32, TReincarnationTalentPacket>{PACKETID_CS_NinjaReincarnation_Sophistication_Req,
                                                     PACKETID_SC_NinjaReincarnation_Sophistication_Ret},
       OfferTalent);
    On(answers,
       Exchange<quint32, TReincarnationTalentPacket>{PACKETID_CS_TransmigrationWashReplace_Req,
                                                     PACKETID_SC_TransmigrationWashReplace_Ret},
       TakeTalent);
    On(answers, Exchange<quint32, TAwakeSkillPacket>{PACKETID_CS_AwakeSkill_Req, PACKETID_SC_AwakeSkill_Ret},
       AwakenSkill);
}
