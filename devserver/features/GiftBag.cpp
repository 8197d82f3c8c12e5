/*
 * Trades codes for a gift article over two pairs of request and reply. Both share one handler and
 * one set of used codes, so a code redeemed through one pair is refused through the other.
 */
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 GIFT = 14100004, CODE_Used = 81, CODE_Unknown = 82;

struct TCodes {
    QSet<QString> Used;
    void Fields(FieldVisitor& v) { v("Used", Used); }
};
} // namespace

// Codes that begin with OK are good, each for one gift.
void AnswersGiftBag(GameAnswers& answers) {
    for (const auto& [request, reply] : {std::pair(PACKETID_CS_CDK_CDKAwardReq, PACKETID_SC_CDK_CDKAwardRet),
                                         {PACKETID_CS_Discord_CDKAwardReq, PACKETID_SC_Discord_CDKAwardRet}})
        On(answers, Exchange<QString>{request, reply}, [](Player& player, const QString& code) {
            TCodes& codes = player.State<TCodes>(u"Codes"_s);
            if (!code.startsWith(u"OK"_s)) throw Refusal{CODE_Unknown};
            if (codes.Used.contains(code)) throw Refusal{CODE_Used};
            // The set lies in the player's own state, so it records what this player has redeemed.
            codes.Used += code;
            player.Give(GIFT);
        });
}
