/*
 * Hands out gifts for drawn talents, talent level, hero level and main level, all through the same
 * code. A TKind says which table to read, how far the player has come and what a row demands.
 * Gifts lists the rows with their state, and Claim checks one and pays it. The gifts for heroes
 * belong to the event week: at its end the open ones are paid out and the record is cleared.
 */
#include "Processors/Game/Lobby/Growth/Talent/GiftPackets.h"
#include "devserver/EventWeeks.h"
#include "devserver/TableCells.h"
#include "devserver/Talents.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
// Gifts for levels and the like. Each has a second one for whoever has bought gold.
struct TKind {
    QString Table;
    quint32 (*Reached)(Player&);
    quint32 (*Needed)(const TCells& row);
    bool OfWeek = false; // it begins anew with each
};
// Tables that have no TalentLevel column are read by their LeadLevel instead.
quint32 LevelNeeded(const TCells& row) { return row.value(u"TalentLevel"_s, row.value(u"LeadLevel"_s)).toUInt(); }
// The first word of the cell is the number: "20 5" would give 20.
quint32 CountNeeded(const TCells& row) { return row[u"Count"_s].section(u' ', 0, 0).toUInt(); }
quint32 HighestHero(Player& player) { // beside the main one
    quint32 level = 0;
    // Starts at 1 because the main hero stands at 0. Without other heroes the result is 0.
    for (qsizetype i = 1; i < player.Heros.size(); ++i) level = std::max(level, player.Heros[i].Hero.Level);
    return level;
}
quint32 MainLevel(Player& player) { return player.Level(); }

struct TTaken {
    QSet<std::pair<qint32, qint32>> Gifts; // by rows and kinds
    void Fields(FieldVisitor& v) { v("Gifts", Gifts); }
};

bool HasReached(Player& player, const TKind& kind, const TCells& row) {
    return kind.Reached(player) >= kind.Needed(row);
}
bool HasToppedUp(Player& player, const TKind& kind, const TCells& row) {
    const quint32 bought = kind.OfWeek ? GoldOfWeek(player).Bought : player.Recharged;
    // An empty or zero Topupnum still demands 1, so the second gift is never open to someone who
    // has bought nothing. The weekly kind counts this week's gold, the others what is noted in
    // Recharged.
    return bought >= std::max(1u, row.value(u"Topupnum"_s).toUInt());
}

QList<TLevelGifts> Gifts(Player& player, const TKind& kind) {
    const TTaken& taken = player.State<TTaken>(kind.Table);
    QList<TLevelGifts> gifts;
    // The rows must be numbered from 1 without gaps, since the first missing number ends the list.
    for (qint32 id = 1; TableCells(kind.Table).contains(quint32(id)); ++id) {
        const auto row = TableCells(kind.Table)[quint32(id)];
        // The second gift shows as open when level and bought gold both suffice, which matches
        // what Claim demands.
        const bool reached = HasReached(player, kind, row);
        gifts +=
            {id, taken.Gifts.contains({id, TGiftClaim::GIFTS_NORMAL}),
             taken.Gifts.contains({id, TGiftClaim::GIFTS_TOPUP}), reached, reached && HasToppedUp(player, kind, row)};
    }
    return gifts;
}

TGiftClaim Claim(Player& player, const TKind& kind, const TGiftClaim& claim) {
    const auto row = TableCells(kind.Table)[quint32(claim.Identifier)];
    auto& taken = player.State<TTaken>(kind.Table).Gifts;
    const bool forGold = claim.Kind == TGiftClaim::GIFTS_TOPUP;
    // A number without a row is refused like a gift already taken. Level and gold are checked
    // next, and the gift is noted before it is paid.
    if (row.isEmpty() || taken.contains({claim.Identifier, claim.Kind})) throw Refusal{Refusal::Failed};
    if (!HasReached(player, kind, row)) throw Refusal{Refusal::LevelTooLow};
    if (forGold && !HasToppedUp(player, kind, row)) throw Refusal{Refusal::NoGold};
    taken.insert({claim.Identifier, claim.Kind});
    player.Reward(RewardsOf(row[forGold ? u"Topupgifts"_s : u"Gifts"_s], {}));
    return claim;
}

void EndWeek(Player& player, const TKind& kind) {
    bool waited = false;
    // Each gift is tried in both forms through Claim, so the usual conditions apply, and those he
    // may not have are refused there. The operator |= runs its right side even when waited is
    // already true; with || the claiming would stop after the first success.
    for (const TLevelGifts& gift : Gifts(player, kind))
        for (const qint32 which : {TGiftClaim::GIFTS_NORMAL, TGiftClaim::GIFTS_TOPUP})
            waited |= Granted([&] { Claim(player, kind, {gift.Identifier, which}); }) == 0;
    // Cleared after the claims. If it came first, gifts already collected during the week would be
    // paid again.
    player.State<TTaken>(kind.Table) = {};
    if (waited) TellCollected(player, u"Nível dos heróis"_s);
}
} // namespace

void AnswersTalentGifts(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) { player.Send(PACKETID_SC_LeadLevelGifts_Open, 1u, 0u); });
    // These four are local, and the answers run after this function has returned. The lambdas
    // below therefore capture them by value.
    const TKind drawn{u"RefreshTalentGifts"_s, TalentsDrawn, CountNeeded};
    const TKind talents{u"TalentLevelGifts"_s, TalentLevel, LevelNeeded};
    const TKind heroes{u"HeroLevelGifts"_s, HighestHero, LevelNeeded, true};
    const TKind lead{u"LeadLevelGifts"_s, MainLevel, LevelNeeded};
    EachWeek(
        answers, heroes.Table,
        [](Player& player, quint32 end) { player.Send(PACKETID_SC_LevelGifts_OpenActiveRet, 1u, end); },
        [heroes](Player& player) { EndWeek(player, heroes); });
    answers.Answer(PACKETID_CS_RefreshTalent_Info, [=](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        connection.Send(PACKETID_SC_RefreshTalent_Info, Gifts(player, drawn), TalentsDrawn(player));
    });
    answers.Answer(PACKETID_CS_LevelGifts_TalentInfo, [=](GamePlayer& connection) {
        connection.Send(PACKETID_SC_LevelGifts_TalentInfo, Gifts(Player::Of(connection), talents));
    });
    answers.Answer(PACKETID_CS_LevelGifts_HeroInfo, [=](GamePlayer& connection) {
        const TEventWeek week = EventWeek();
        // The week goes along because this list starts anew with it.
        connection.Send(PACKETID_SC_LevelGifts_HeroInfo, Gifts(Player::Of(connection), heroes), week.Begin, week.End);
    });
    answers.Answer(PACKETID_CS_LeadLevelGifts_Info, [=](GamePlayer& connection) {
        connection.Send(PACKETID_SC_LeadLevelGifts_Info, Gifts(Player::Of(connection), lead));
    });
    // The outer lambda may hold answers by reference, as it is called just below and no later. The
    // inner one stays registered and needs its own copy of the kind.
    const auto claims = [&](quint32 request, quint32 reply, const TKind& kind) {
        On(answers, Exchange<TGiftClaim, TGiftClaim>{request, reply},
           [kind](Player& player, const TGiftClaim& claim) { return Claim(player, kind, claim); });
    };
    claims(PACKETID_CS_RefreshTalent_Reward, PACKETID_SC_RefreshTalent_Reward, drawn);
    claims(PACKETID_CS_LevelGifts_Reward, PACKETID_SC_LevelGifts_Reward, talents);
    claims(PACKETID_CS_LevelGifts_HeroReward, PACKETID_SC_LevelGifts_HeroReward, heroes);
    claims(PACKETID_CS_LeadLevelGifts_Reward, PACKETID_SC_LeadLevelGifts_Reward, lead);
}
