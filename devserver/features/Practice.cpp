#include "Processors/Game/Lobby/Practice/PracticePackets.h"
#include "devserver/Bag.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

#include <map>

using namespace CONST_NETWORK;

namespace {
constexpr quint32 RESULT_Failed = 1;
constexpr quint32 HEROS_Main = 6; // the player's own characters; those who were reborn follow

// Each item gives the same here.
TPotentialPacket Trained(TPotentialPacket potential, quint32 items) {
    potential.Experience += 500 * items;
    const auto rows = TableCells(u"NinjaUpgrade_config"_s);
    for (;;) {
        const quint32 cost = rows[potential.Level + 1][u"Cost"_s].toUInt();
        if (cost == 0 || potential.Experience < cost) return potential;
        potential.Experience -= cost;
        ++potential.Level;
    }
}
} // namespace

void AnswersPractice(GameAnswers& answers) {
    const auto potentials = std::make_shared<std::map<quint32, TPotentialPacket>>();
    answers.Answer<TPotentialRequest>(
        PACKETID_CS_NinJaPractice_AddExp_Rep, [potentials](GamePlayer& player, const TPotentialRequest& request) {
            quint32 items = 0;
            for (const auto& item : request.Items) {
                Bag::Of(player).Take(player, {item.Identifier0, item.Identifier1}, item.Count);
                items += item.Count;
            }
            TPotentialPacket& potential = (*potentials)[request.Hero];
            potential.Hero = request.Hero;
            potential = Trained(potential, items);
            player.Send(PACKETID_SC_NinJaPractice_ExpRet_Ret, quint32(0), potential);
        });
    answers.Answer<TPotentialInheritRequest>(
        PACKETID_CS_NinJaPractice_Inherit_Rep,
        [potentials](GamePlayer& player, const TPotentialInheritRequest& request) {
            TPotentialPacket &from = (*potentials)[request.From], &to = (*potentials)[request.To];
            to = {request.To, from.Level, from.Experience};
            from = {request.From, 0, 0};
            player.Send(PACKETID_SC_NinJaPractice_Inherit_Ret, quint32(0), TPotentialInheritPacket{from, to});
        });

    answers.Answer<quint32>(PACKETID_CS_NinjaReincarnation_Emergence_Req, [](GamePlayer& player, quint32 hero) {
        const quint32 reborn = hero + HEROS_Main;
        if (TableCells(u"BaseHero"_s)[reborn][u"IsMain"_s] != u"1")
            return player.Send(PACKETID_SC_NinjaReincarnation_Emergence_Ret, RESULT_Failed);
        TReincarnationPacket packet{hero, reborn, {}};
        packet.Attributes.Values.fill(300);
        player.Send(PACKETID_SC_NinjaReincarnation_Emergence_Ret, quint32(0), packet);
    });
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
