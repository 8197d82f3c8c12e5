/*
 * Keeps a player's bound email, the invitation code that he accepted and the notes that he has
 * read, all in TService. On entering he is told his email and, if they are new to him, the notes.
 * Binding an email and accepting a code each pay once, with a reward from the table ConfigValue.
 * An empty string in TService means that it hasn't happened yet, and the refusals rest on that.
 */
#include "Processors/Game/Lobby/Account/Service/ServicePackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
constexpr Text CODES = u"KAZE-";
// TellNotes compares this number with the one kept for the player, so another text reaches those
// who have read this one only under another number.
constexpr quint32 NOTES_Latest = 1, LEVEL_Notes = 10;

struct TService {
    QString Email, Invitation;     // the code that he has accepted
    quint32 Visits = 0, Notes = 0; // the last ones that he has read
    void Fields(FieldVisitor& v) { v("Email", Email)("Invitation", Invitation)("Visits", Visits)("Notes", Notes); }
    static TService& Of(Player& player) { return player.State<TService>(u"Service"_s); }
};

void TellEmail(Player& player) { player.Send(PACKETID_SC_Mail_Ret, 0, TBoundEmail{0, 1, TService::Of(player).Email}); }

// Whoever has been here before learns what has changed since. To a beginner all is new.
void TellNotes(Player& player) {
    TService& service = TService::Of(player);
    // The visit counts even if nothing is sent. Notes stays as it was on these returns, so
    // somebody who enters first at level 3 gets them on a later visit, once he has reached level
    // 10.
    if (++service.Visits == 1 || service.Notes == NOTES_Latest || player.Level() < LEVEL_Notes) return;
    service.Notes = NOTES_Latest;
    player.Send(
        PACKETID_SC_UpdateList_LoadInfo_Ret,
        TUpdateNotes{{u"Novidades da vila"_s, u"No correio, um clique recebe os itens de todas as cartas.<br>"
                                              "Mestres e discípulos sabem quanto falta para a próxima conversa.<br><br>"
                                              "<b>Bom treino!</b>"_s}});
}

QString RewardCell(quint32 key) { return TableCells(u"ConfigValue"_s)[key][u"Value"_s]; }

// His own codes, and who came by them.
TInviteCodes InviteCodes(const Player& player) {
    // Nothing is stored: the codes are computed from the account each time. The remainder is 0 to
    // 8999, so the first lies between 1000 and 9999 and the second is one higher.
    const quint32 first = 1000 + quint32(qHash(player.Account) % 9000);
    return {{{CODES + QString::number(first), u"Ayame"_s, 300}, {CODES + QString::number(first + 1), u"Ryota"_s, 0}},
            300};
}

// One code of somebody else, once.
void AcceptInvitation(Player& player, const QString& typed) {
    // The prefix and his own codes are in capitals, so " kaze-1234 " has to become "KAZE-1234"
    // before it is compared.
    const QString code = typed.trimmed().toUpper();
    const auto own = InviteCodes(player).Entries;
    if (!TService::Of(player).Invitation.isEmpty() || !code.startsWith(CODES) ||
        std::ranges::any_of(own, [&](const auto& each) { return each.InviteCode == code; }))
        throw Refusal{Refusal::Failed};
    // This also closes the door to a second code, as the check above wants it empty.
    TService::Of(player).Invitation = code;
    player.Reward(RewardsOf(RewardCell(InviteCode_Reward), {}));
}

void BindEmail(Player& player, const QString& address) {
    if (!TService::Of(player).Email.isEmpty()) throw Refusal{Refusal::Failed};
    TService::Of(player).Email = address;
    player.Reward(RewardsOf(RewardCell(BindEmail_Reward), {}));
}
} // namespace

void AnswersService(GameAnswers& answers) {
    answers.Enter([](GamePlayer& connection) {
        TellEmail(Player::Of(connection));
        TellNotes(Player::Of(connection));
    });
    answers.Answer(PACKETID_CS_InviteCode_List_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_InviteCode_List_Ret, 0, InviteCodes(Player::Of(player)));
    });
    On(answers, Exchange<QString>{PACKETID_CS_InviteCode_Use_Req, PACKETID_SC_InviteCode_Use_Ret}, AcceptInvitation);
    answers.Answer<TBindEmail>(PACKETID_CS_Mail_Req, [](GamePlayer& connection, const TBindEmail& request) {
        Player& player = Player::Of(connection);
        // Granted gives 0 when nothing was refused. Both outcomes use the same packet: a refusal
        // sends just its code, a success the address by way of TellEmail.
        if (const quint32 refused = Granted([&] { BindEmail(player, request.Address); }))
            player.Send(PACKETID_SC_Mail_Ret, refused);
        else TellEmail(player);
    });
    On(answers, BugListSend, [](Player&) {});
}
