#include "Processors/Game/Lobby/Talent/GiftPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
using TGifts = std::shared_ptr<QList<TLevelGifts>>;

// A list of gifts, as long as its table.
TGifts Gifts(const QString& table) {
    const auto gifts = std::make_shared<QList<TLevelGifts>>();
    for (quint32 id = 1; TableCells(table).contains(id); ++id) gifts->append({qint32(id), 0, 0});
    return gifts;
}
void AnswerClaims(GameAnswers& answers, quint32 request, quint32 reply, const TGifts& gifts) {
    answers.Answer<TGiftClaim>(request, [=](GamePlayer& player, const TGiftClaim& claim) {
        const auto gift = std::ranges::find(*gifts, claim.Identifier, &TLevelGifts::Identifier);
        if (gift == gifts->end()) return player.Send(reply, 1);
        (claim.Kind == TGiftClaim::GIFTS_NORMAL ? gift->Reward : gift->TopReward) = 1;
        player.Send(reply, 0, claim);
    });
}
} // namespace

void AnswersTalentGifts(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) {
        player.Send(PACKETID_SC_LevelGifts_OpenActiveRet, 1u, 0u);
        player.Send(PACKETID_SC_LeadLevelGifts_Open, 1u, 0u);
    });
    const auto drawn = Gifts(u"RefreshTalentGifts"_s), talents = Gifts(u"TalentLevelGifts"_s),
               heroes = Gifts(u"HeroLevelGifts"_s), lead = Gifts(u"LeadLevelGifts"_s);
    answers.Answer(PACKETID_CS_RefreshTalent_Info,
                   [=](GamePlayer& player) { player.Send(PACKETID_SC_RefreshTalent_Info, *drawn, 12u); });
    answers.Answer(PACKETID_CS_LevelGifts_TalentInfo,
                   [=](GamePlayer& player) { player.Send(PACKETID_SC_LevelGifts_TalentInfo, *talents); });
    answers.Answer(PACKETID_CS_LevelGifts_HeroInfo, [=](GamePlayer& player) {
        constexpr quint32 DAY = 86400;
        const auto today = quint32(QDateTime::currentSecsSinceEpoch()) / DAY * DAY;
        player.Send(PACKETID_SC_LevelGifts_HeroInfo, *heroes, today, today + 7 * DAY);
    });
    answers.Answer(PACKETID_CS_LeadLevelGifts_Info,
                   [=](GamePlayer& player) { player.Send(PACKETID_SC_LeadLevelGifts_Info, *lead); });
    AnswerClaims(answers, PACKETID_CS_RefreshTalent_Reward, PACKETID_SC_RefreshTalent_Reward, drawn);
    AnswerClaims(answers, PACKETID_CS_LevelGifts_Reward, PACKETID_SC_LevelGifts_Reward, talents);
    AnswerClaims(answers, PACKETID_CS_LevelGifts_HeroReward, PACKETID_SC_LevelGifts_HeroReward, heroes);
    AnswerClaims(answers, PACKETID_CS_LeadLevelGifts_Reward, PACKETID_SC_LeadLevelGifts_Reward, lead);
}
