/*
 * Runs a weekly event whose progress is the gold a player has spent that week. The spent gold
 * isn't stored here: it is read anew through SoulsOf and joined with the saved practice wherever
 * it is needed. At the end of the week EndPractice hands out what is left and starts over.
 */
#include "Processors/Game/Lobby/Events/Morvath/MorvathPackets.h"
#include "devserver/EventWeeks.h"
#include "devserver/MorvathPractice.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
TMorvathPractice& PracticeOf(Player& player) { return player.State<TMorvathPractice>(u"Morvath"_s); }
quint32 SoulsOf(Player& player) { return GoldOfWeek(player).Spent; }
bool Waits(Player& player) { return PracticeOf(player).With(SoulsOf(player))->CanCollect(); }

void EndPractice(Player& player) {
    // Must come before the practice is cleared, or the uncollected rewards would be lost.
    if (PracticeOf(player).TakeAll(player, SoulsOf(player))) TellCollected(player, u"Treino do Morvath"_s);
    PracticeOf(player) = {};
}
} // namespace

void AnswersMorvath(GameAnswers& answers) {
    EachWeek(
        answers, u"Morvath"_s,
        [](Player& player, quint32 end) { player.Send(PACKETID_SC_Morvath_OpenActivityRet, quint8(1), end); },
        EndPractice);
    answers.Enter([](GamePlayer& connection) {
        // He spends gold all over the place.
        connection.Every(2'000, u"Morvath"_s, [&connection, told = false]() mutable {
            const bool waits = Waits(Player::Of(connection));
            // Remembers the last answer, so the client hears only when waiting begins. With no,
            // yes, yes, no, yes, the message goes out at the second and the fifth check.
            if (!std::exchange(told, waits) && waits) connection.Send(PACKETID_SC_Morvath_ChangeStatusRet);
        });
    });
    answers.Answer(PACKETID_CS_Morvath_LoadInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const auto practice = PracticeOf(player).With(SoulsOf(player));
        practice->Identify = 1;
        practice->BeginTime = qint32(EventWeek().Begin);
        practice->EndTime = practice->PayEndTime = qint32(EventWeek().End);
        practice->ActivityDesc =
            u"O ouro que você gasta desperta almas, e elas acendem as chamas do Felgrim. Cada chama "
            "traz certificados para o Morvath."_s;
        practice->ActivityDesc2 = u"Com os certificados crescem as caudas do Morvath. Cada uma guarda um presente."_s;
        connection.Send(PACKETID_SC_Morvath_LoadInfoRet, 0, TMorvathAlone{practice});
    });
    On(answers, MorvathGetReward,
       [](Player& player, qint32 reward) { PracticeOf(player).Take(player, SoulsOf(player), reward); });
}
