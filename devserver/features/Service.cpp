#include "Processors/Game/Lobby/Service/ServicePackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 NOTES_Latest = 1;

struct TService {
    QString Email;
    quint32 Visits = 0, Notes = 0; // the last ones that he has read
    void Fields(FieldVisitor& v) { v("Email", Email)("Visits", Visits)("Notes", Notes); }
    static TService& Of(Player& player) { return player.State<TService>(u"Service"_s); }
};

void TellEmail(Player& player) {
    player.Send(PACKETID_SC_Mail_Ret, 0, TBoundEmail{0, 1, TService::Of(player).Email});
}

// Whoever has been here before learns what has changed since.
void TellNotes(Player& player) {
    TService& service = TService::Of(player);
    if (++service.Visits == 1 || service.Notes == NOTES_Latest) return;
    service.Notes = NOTES_Latest;
    player.Send(PACKETID_SC_UpdateList_LoadInfo_Ret,
                TUpdateNotes{{u"Novidades da vila"_s,
                              u"As cartas mostram todos os anexos e perguntam antes de sumir.<br>"
                              "Mestres e discípulos sabem quanto falta para a próxima conversa.<br><br>"
                              "<b>Bom treino!</b>"_s}});
}

void BindEmail(Player& player, const QString& address) {
    if (!TService::Of(player).Email.isEmpty()) throw Refusal{Refusal::Failed};
    TService::Of(player).Email = address;
    player.Reward(RewardsOf(TableCells(u"ConfigValue"_s)[BindEmail_Reward][u"Value"_s], {}));
}
} // namespace

void AnswersService(GameAnswers& answers) {
    answers.Enter([](GamePlayer& connection) {
        TellEmail(Player::Of(connection));
        TellNotes(Player::Of(connection));
    });
    answers.Answer(PACKETID_CS_InviteCode_List_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_InviteCode_List_Ret, 0,
                    TInviteCodes{{{u"KAZE-1024"_s, u"Ayame"_s, 300}, {u"KAZE-2048"_s, u"Renji"_s, 0}}, 300});
    });
    answers.Answer<QString>(PACKETID_CS_InviteCode_Use_Req, [](GamePlayer& player, const QString& code) {
        player.Send(PACKETID_SC_InviteCode_Use_Ret, code.startsWith(u"KAZE"_s) ? 0 : 1);
    });
    answers.Answer<TBindEmail>(PACKETID_CS_Mail_Req, [](GamePlayer& connection, const TBindEmail& request) {
        Player& player = Player::Of(connection);
        if (const quint32 refused = Granted([&] { BindEmail(player, request.Address); }))
            player.Send(PACKETID_SC_Mail_Ret, refused);
        else TellEmail(player);
    });
    On(answers, BugListSend, [](Player&) {});
}
