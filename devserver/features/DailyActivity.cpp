#include "Processors/Game/Lobby/Account/Service/TProcessorAutoHangUp.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Controls.h"
#include "devserver/GiftGold.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/GameAnswers.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
const QList<std::pair<QString, quint32>> Events{
    {u"Beast of Pelmor"_s, TYPE_ORGACTIVITY_PELMOR},    {u"Beast of Dravik"_s, TYPE_ORGACTIVITY_TESSAL},
    {u"Beast of Olvar"_s, TYPE_ORGACTIVITY_OLVAR},      {u"Guild war"_s, TYPE_ORGACTIVITY_BRINDELBATTLE},
    {u"City defence"_s, TYPE_ORGACTIVITY_BRINDELGUARD}, {u"Traitors"_s, TYPE_ORGACTIVITY_TRAITORATTACK},
    {u"Sealed beast"_s, TYPE_ORGACTIVITY_AnimalSeal},
};

constexpr int TIME_Before = 5'000, TIME_Fight = 20'000, TIME_Invitation = 600'000;

struct TRepresented {
    quint32 Mask = 0; // by TProcessorAutoHangUp::INDEX_*
    void Fields(FieldVisitor& v) { v("Mask", Mask); }
};

// The event comes soon, the team fights in it alone, and brings home what is usual at its level.
void Represent(Player& player, quint8 entry) {
    const bool beast = entry == TProcessorAutoHangUp::INDEX_PetBattle + 1;
    const quint32 activity =
        beast ? TYPE_ORGACTIVITY_PELMOR + std::max(1u, player.Character.Country) - 1 : TYPE_ORGACTIVITY_TRAITORATTACK;
    player.Connection->After(
        TIME_Before, [&player, activity] { Schedule::Of(player).Set(player, activity, STATUS_ORGACTIVITY_Battle); });
    player.Connection->After(TIME_Before + TIME_Fight, [&player, activity, beast, entry] {
        Schedule::Of(player).End(player, activity);
        const auto gain = TableCells(u"AutoActivityGain"_s)[player.Level()];
        player.Reward({{0, 0, gain[beast ? u"MonsterCoin"_s : u"TraitorCoin"_s].toUInt()},
                       {2, 0, gain[beast ? u"MonsterExp"_s : u"TraitorExp"_s].toUInt()}});
        player.State<TRepresented>(u"Automate"_s).Mask &= ~(1u << (entry - 1));
        player.Send(PACKETID_SC_Automate_StatusUpdate, entry);
    });
}

// Now and then one begins by itself, and all who play are invited: in turn the beast of their clan and the traitors.
// Each player's clock calls here, but only the first one's counts.
void Invite(const Player& caller, bool beast) {
    QList<Player*> online;
    for (auto& [account, player] : World::Here().Players())
        if (player.Connection) online += &player;
    if (online.value(0) != &caller) return;
    for (Player* player : online) {
        const quint32 activity =
            beast ? TYPE_ORGACTIVITY_PELMOR + player->Character.Country - 1 : TYPE_ORGACTIVITY_TRAITORATTACK;
        if (player->Character.Country > 0 && Schedule::Of(*player).Status(activity) == STATUS_ORGACTIVITY_SignUp)
            Schedule::Of(*player).Set(*player, activity, STATUS_ORGACTIVITY_Battle);
    }
}
} // namespace

void AnswersDailyActivity(GameAnswers& answers) {
    QStringList names;
    for (const auto& event : Events) names += event.first;
    const auto running = [](Player& player) {
        QStringList running;
        for (const auto& [name, activity] : Events)
            if (Schedule::Of(player).Status(activity) == STATUS_ORGACTIVITY_Battle) running += name;
        return running.join(u", ");
    };
    Controls::Add(u"Begin an event"_s, {names, running, [](Player& player, const QString& wanted) {
                                            for (const auto& [name, activity] : Events)
                                                if (name == wanted)
                                                    Schedule::Of(player).Set(player, activity,
                                                                             STATUS_ORGACTIVITY_Battle);
                                        }});
    answers.Enter([](GamePlayer& connection) { // what he has paid for, and left before it was over
        Player& player = Player::Of(connection);
        Schedule::Of(player).Greet(player);
        for (quint8 entry = 1; entry <= TProcessorAutoHangUp::COUNT_Activities; ++entry)
            if (player.State<TRepresented>(u"Automate"_s).Mask & 1u << (entry - 1)) Represent(player, entry);
    });
    answers.Enter([](GamePlayer& connection) {
        connection.Every(TIME_Invitation, u"Schedule"_s, [&connection, beast = false]() mutable {
            beast = !beast;
            Invite(Player::Of(connection), beast);
        });
    });
    answers.Answer(PACKETID_CS_Automate_StatusReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Automate_StatusRet, Player::Of(connection).State<TRepresented>(u"Automate"_s).Mask);
    });
    answers.Answer<quint8>(PACKETID_CS_Automate_OperateReq, [](GamePlayer& connection, quint8 entry) {
        Player& player = Player::Of(connection);
        auto& mask = player.State<TRepresented>(u"Automate"_s).Mask;
        try {
            if (entry < 1 || entry > TProcessorAutoHangUp::COUNT_Activities || mask & 1u << (entry - 1))
                throw Refusal{Refusal::Failed};
            const quint32 price =
                entry == 1 ? CONST_CONFIGVALUE::FIGHTPET_AutoJoinCost : CONST_CONFIGVALUE::TraitorAttack_AutoJoinCost;
            PayWithGifts(player, Config(price).ToUInt());
        } catch (const Refusal& refusal) {
            return connection.Send(PACKETID_SC_Automate_OperateRet, refusal.Code);
        }
        mask |= 1u << (entry - 1);
        connection.Send(PACKETID_SC_Automate_OperateRet, 0, entry);
        Represent(player, entry);
    });
}
