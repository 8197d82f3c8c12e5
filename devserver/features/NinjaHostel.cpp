/*
 * Moves heroes between the player's own list and a resting list, the hostel, and hands out their
 * records. A move takes a record out of one list and adds it to the other, and the way back costs
 * an invitation or gifts. Each request first looks its hero up with Find, which throws a Refusal
 * if he isn't there; a move turns that into a status code for its answer. Dismissing takes a
 * resting hero away for good and pays souls for him.
 */
#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"

#include "Platform/Value.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/GiftGold.h"
#include "devserver/Hostel.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 PLACES_More = 2, QUALITY_Invited = 5;
constexpr quint32 IsInTeam = 72; // of content/tables/ErrorCode.txt

TNinjaHostelInit State(const Hostel& hostel) {
    TNinjaHostelInit init{PLACES_More, {}, hostel.Invitations};
    for (const THeroRecordPacket& hero : hostel.Heros) init.Heros += {hero.Hero.Identifier, hero.Hero.Level};
    return init;
}

auto Find(QList<THeroRecordPacket>& heros, quint32 identifier) {
    const auto hero = std::ranges::find_if(heros, [&](const auto& each) { return each.Hero.Identifier == identifier; });
    if (hero == heros.end()) throw Refusal{Refusal::Failed};
    return hero;
}

quint32 Quality(quint32 hero) { return TableCells(u"BaseHero"_s)[hero][u"Quality"_s].toUInt(); }

// Somebody of the best ones comes for an invitation, if there is one.
void PayFor(Player& player, Hostel& hostel, quint32 hero) {
    if (Quality(hero) >= QUALITY_Invited && hostel.Invitations > 0) {
        --hostel.Invitations;
        return;
    }
    // Each entry holds a quality and its price; a quality without an entry costs nothing.
    const auto costs = Config(NinjaHostel_RecallCost);
    for (const Value& cost : costs.AsList())
        if (cost[0].ToUInt() == Quality(hero)) PayWithGifts(player, cost[1].ToUInt());
}

void Move(Player& player, const TNinjaHostelRequest& request) {
    Hostel& hostel = Hostel::Of(player);
    const bool in = request.Status == HOSTEL_In;
    auto& from = in ? player.Heros : hostel.Heros;
    // An iterator into the list that he leaves, so that his record can be changed in place and
    // then erased.
    const auto hero = Find(from, request.Hero);
    // The first hero of the player stays, and so does one who still wears something.
    if (in && (hero == player.Heros.begin() || !hero->Worn.isEmpty())) throw Refusal{Refusal::Failed};
    if (!in && player.Hero(player.PresentNumber(request.Hero))) throw Refusal{IsInTeam}; // twice in some older saves
    // The checks and the payment come before both lists change, so a refusal leaves him where he
    // was.
    if (!in) PayFor(player, hostel, request.Hero);
    hero->Hero.FightPosition = 0;
    hero->Hero.Mounted = false;
    (in ? hostel.Heros : player.Heros) += *hero;
    // He is copied before this, and the copy went into the other list, so the iterator is still
    // valid.
    from.erase(hero);
    player.WorkOut(); // bonds
}
} // namespace

void Hostel::Tell(Player& player) const { player.Send(HostelInit.Answers, 0, State(*this)); }

void AnswersNinjaHostel(GameAnswers& answers) {
    On(answers, HostelInit, [](Player& player) { return State(Hostel::Of(player)); });
    On(answers, HostelHero, [](Player& player, quint32 hero) { // also of one who has just left
        if (const auto* joined = player.Hero(hero)) return *joined;
        THeroRecordPacket& resting = *Find(Hostel::Of(player).Heros, hero);
        player.WorkOut(resting); // his values aren't kept
        return resting;
    });
    On(answers, HostelMove, [](Player& player, const TNinjaHostelRequest& request) {
        try {
            Move(player, request);
            return TNinjaHostelStatus{0, request, Hostel::Of(player).Invitations};
        } catch (const Refusal& refusal) {
            return TNinjaHostelStatus{refusal.Code};
        }
    });
    On(answers, HostelDismiss, [](Player& player, quint32 identifier) {
        auto& heros = Hostel::Of(player).Heros;
        heros.erase(Find(heros, identifier));
        const QStringList soul = TableCells(u"BaseHero"_s)[identifier][u"HeroSoul"_s].split(u'_'); // kind and count
        constexpr quint32 KIND_First = 3;
        // For example "4_20" earns 20 of the index one after BASEINFOINDEX_BlueSoul, as 4 - 3 = 1.
        if (soul.size() == 2) player.Earn(BASEINFOINDEX_BlueSoul + soul[0].toUInt() - KIND_First, soul[1].toUInt());
        return identifier;
    });
}
