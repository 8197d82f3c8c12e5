/*
 * Puts the clan events on each player's schedule and lets him pay to have his team fight in them
 * without him. A paid request sets a bit in the player's saved mask, then two timers on his
 * connection show the battle, end it, pay the prize and clear the bit; bits still set when he
 * enters start the timers again. Beside that, one shared clock, driven by the connections, calls
 * the players in turn to the beast and to the traitors. Both ways look up the prize under the same
 * name, so an event that has paid today is not offered again.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorAutoHangUp.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Controls.h"
#include "devserver/GiftGold.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/GameAnswers.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
// The names are shown in the control and also looked up there, so each must stay unique.
const QList<std::pair<QString, quint32>> Events{
    {u"Beast of Pelmor"_s, TYPE_ORGACTIVITY_PELMOR},    {u"Beast of Dravik"_s, TYPE_ORGACTIVITY_TESSAL},
    {u"Beast of Olvar"_s, TYPE_ORGACTIVITY_OLVAR},      {u"Guild war"_s, TYPE_ORGACTIVITY_BRINDELBATTLE},
    {u"City defence"_s, TYPE_ORGACTIVITY_BRINDELGUARD}, {u"Traitors"_s, TYPE_ORGACTIVITY_TRAITORATTACK},
    {u"Sealed beast"_s, TYPE_ORGACTIVITY_AnimalSeal},
};

// The first two go to After and the third to Every, while TIME_Call is counted in the unit of
// Now().
constexpr int TIME_Before = 5'000, TIME_Fight = 20'000, TIME_Clock = 1'000;
constexpr quint32 TIME_Call = 10 * MINUTE;

// Bit entry - 1 is set from the payment until the prize is paid, so it marks what is still owed to
// the player.
struct TRepresented {
    quint32 Mask = 0; // by TProcessorAutoHangUp::INDEX_*
    void Fields(FieldVisitor& v) { v("Mask", Mask); }
};

// Entries count from 1, the INDEX_ constants from 0, hence the + 1.
bool IsBeast(quint8 entry) { return entry == TProcessorAutoHangUp::INDEX_PetBattle + 1; }
// Clans count from 1, so clan 3 gives ENEMY_Pelmor + 2. A player without a clan has 0, which would
// wrap below zero when 1 is taken off; max treats him as clan 1.
QString PrizeOf(const Player& player, bool beast) { // the name under which the event pays
    return beast ? FallOf(ENEMY_Pelmor + std::max(1u, player.Character.Country) - 1) : TRAITORS_Fled;
}

// The event comes soon, the team fights in it alone, and brings home what is usual at its level.
void Represent(Player& player, quint8 entry) {
    const bool beast = IsBeast(entry);
    const quint32 activity =
        beast ? TYPE_ORGACTIVITY_PELMOR + std::max(1u, player.Character.Country) - 1 : TYPE_ORGACTIVITY_TRAITORATTACK;
    player.Connection->After(
        TIME_Before, [&player, activity] { Schedule::Of(player).Set(player, activity, STATUS_ORGACTIVITY_Battle); });
    // Both timers count from now, so the end comes at 5,000 + 20,000 = 25,000, which is 20,000
    // after the battle has begun.
    player.Connection->After(TIME_Before + TIME_Fight, [&player, activity, beast, entry] {
        Schedule::Of(player).End(player, activity);
        // The level is read when the prize is paid, not when the player ordered it, so a level
        // gained meanwhile counts.
        const auto gain = TableCells(u"AutoActivityGain"_s)[player.Level()];
        PaidPrize(player, PrizeOf(player, beast),
                  {{0, 0, gain[beast ? u"MonsterCoin"_s : u"TraitorCoin"_s].toUInt()},
                   {2, 0, gain[beast ? u"MonsterExp"_s : u"TraitorExp"_s].toUInt()}});
        // Entry 2 clears the bit 1 << 1, which turns a mask of 3 into 1. It goes only after the
        // prize: if he leaves earlier, the bit stays and the next entry makes up for it.
        player.State<TRepresented>(u"Automate"_s).Mask &= ~(1u << (entry - 1));
        player.Send(PACKETID_SC_Automate_StatusUpdate, entry);
    });
}

// Now and then all who play are called together: in turn to the beast of their clan and to the traitors.
struct TCalls {
    // The time of the next call, shared by all players. ToBeast holds whom the last call was for
    // and is flipped before each new one.
    quint32 Next = 0;
    bool ToBeast = false;
    void Fields(FieldVisitor& v) { v("Next", Next)("ToBeast", ToBeast); }
};

// Whoever doesn't come can be called again the next time.
void Call(Player& player, bool toBeast) {
    // For clan 0 the beast's number would be one too low. It does no harm as long as the check of
    // the clan below stands before the use of activity.
    const quint32 clan = player.Character.Country,
                  activity = toBeast ? TYPE_ORGACTIVITY_PELMOR + clan - 1 : TYPE_ORGACTIVITY_TRAITORATTACK;
    // Players who are away have no connection and are passed over, as are those without a clan,
    // below the level, not in the sign-up state, or already paid today for this event.
    Schedule& schedule = Schedule::Of(player);
    if (!player.Connection || clan == 0 || player.Level() < Schedule::LEVEL_Events ||
        schedule.Status(activity) != STATUS_ORGACTIVITY_SignUp || !PaysToday(player, PrizeOf(player, toBeast)))
        return;
    schedule.Set(player, activity, STATUS_ORGACTIVITY_Battle);
    // The sign-up state returns after one TIME_Call. As calls alternate, the same event is due
    // again only after two, so it is open by then.
    schedule.SetLater(player, activity, STATUS_ORGACTIVITY_SignUp, TIME_Call);
}

// Runs once a second for each connection, but the shared Next lets only the first one past the due
// time do the work; the others return early.
void CallInTime() {
    TCalls& calls = World::Here().Shared<TCalls>(u"Calls"_s);
    // Next is never set further ahead than TIME_Call, so a greater distance means the clock has
    // moved. With 0 the call then counts as late and only a new time is set.
    if (calls.Next > Now() + TIME_Call) calls.Next = 0; // the clock was set back
    if (Now() < calls.Next) return;
    // The same holds for the first run, when Next is still 0: nobody is called at once, the first
    // call comes a full TIME_Call later. A call seen less than a MINUTE after its time still goes
    // out.
    const bool isLate = Now() >= calls.Next + MINUTE; // nobody was there
    calls.Next = Now() + TIME_Call;
    if (isLate) return;
    calls.ToBeast = !calls.ToBeast;
    for (auto& [account, player] : World::Here().Players()) Call(player, calls.ToBeast);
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
    // Takes the choices, a function that tells what is running for the player, and the action. A
    // name that isn't in Events changes nothing.
    Controls::Add(u"Begin an event"_s, {names, running, [](Player& player, const QString& wanted) {
                                            for (const auto& [name, activity] : Events)
                                                if (name == wanted)
                                                    Schedule::Of(player).Set(player, activity,
                                                                             STATUS_ORGACTIVITY_Battle);
                                        }});
    answers.Enter([](GamePlayer& connection) { // what he has paid for, and left before it was over
        Player& player = Player::Of(connection);
        Schedule::Of(player).Greet(player);
        // Both waits begin anew and nothing is charged again, because the bit proves that he has
        // paid.
        for (quint8 entry = 1; entry <= TProcessorAutoHangUp::COUNT_Activities; ++entry)
            if (player.State<TRepresented>(u"Automate"_s).Mask & 1u << (entry - 1)) Represent(player, entry);
    });
    // Called once directly, so that a due call doesn't wait for the first tick.
    answers.Enter([](GamePlayer& connection) {
        CallInTime();
        connection.Every(TIME_Clock, u"Schedule"_s, CallInTime);
    });
    answers.Answer(PACKETID_CS_Automate_StatusReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Automate_StatusRet, Player::Of(connection).State<TRepresented>(u"Automate"_s).Mask);
    });
    answers.Answer<quint8>(PACKETID_CS_Automate_OperateReq, [](GamePlayer& connection, quint8 entry) {
        Player& player = Player::Of(connection);
        auto& mask = player.State<TRepresented>(u"Automate"_s).Mask;
        try {
            // The range is tested first, since the shift is only meaningful for a valid entry. A
            // set bit refuses a second order while the first is still running.
            if (entry < 1 || entry > TProcessorAutoHangUp::COUNT_Activities || mask & 1u << (entry - 1))
                throw Refusal{Refusal::Failed};
            // Asked before the payment, so that he isn't charged for a prize he has already had
            // today.
            if (!PaysToday(player, PrizeOf(player, IsBeast(entry)))) throw Refusal{Refusal::NoMoreToday};
            // This is the key of the price in the configuration; the amount is read from it below.
            const quint32 price =
                entry == 1 ? CONST_CONFIGVALUE::FIGHTPET_AutoJoinCost : CONST_CONFIGVALUE::TraitorAttack_AutoJoinCost;
            PayWithGifts(player, Config(price).ToUInt());
        } catch (const Refusal& refusal) {
            return connection.Send(PACKETID_SC_Automate_OperateRet, refusal.Code);
        }
        // Set only after the payment went through: a Refusal in the block above leaves the mask as
        // it was. It must be set before the timers start, as they clear it.
        mask |= 1u << (entry - 1);
        connection.Send(PACKETID_SC_Automate_OperateRet, 0, entry);
        Represent(player, entry);
    });
}
