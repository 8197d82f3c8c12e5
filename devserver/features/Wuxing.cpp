/*
 * Answers requests about the elements of a player's heroes: listing them, putting in a point,
 * raising experience for silver, and switching one on. All go through ElementsOf, which finds or
 * makes the stored record. The three that change something share one lambda that checks the
 * element's number, lets a small function act on the record, and sends the changed hero back or
 * refuses.
 */
#include "devserver/Elements.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 POINTS_Start = 5, EXP_Lesson = 50, SILVER_Lesson = 1'000;

// Records are kept under OrigionId, so one still fits when the hero's identifier changes. The
// first request creates it with the starting points. An element with 3 points keeps 1 and gives 2
// back to the hero; a second call then finds nothing to return.
TWuXingHero& ElementsOf(Player& player, quint32 identifier) {
    TWuXingHero& hero = TElements::Of(player).Heros[player.Known(identifier).Hero.OrigionId];
    if (hero.Elements.isEmpty()) hero = {identifier, POINTS_Start, QList<TElement>(TWuXingHero::ELEMENTS)};
    hero.HeroId = identifier; // he may have been reborn
    for (TElement& element : hero.Elements) {
        if (element.Points < 2) continue;
        hero.Points += element.Points - 1; // once he could put in more, for nothing
        element.Points = 1;
    }
    return hero;
}
} // namespace

void AnswersWuxing(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Elements_Info_Req, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        QList<TWuXingHero> heros;
        for (const THeroRecordPacket& hero : player.Heros)
            if (hero.Hero.Mounted && &hero != &player.Heros[0]) heros += ElementsOf(player, hero.Hero.Identifier);
        connection.Send(PACKETID_SC_Elements_Info_Ret, heros);
    });
    const auto change = [&](quint32 request, quint32 reply, auto act) {
        On(answers, Exchange<TWuXingRequest, TWuXingHero>{request, reply},
           [act](Player& player, const TWuXingRequest& wanted) {
               TWuXingHero& hero = ElementsOf(player, wanted.HeroId);
               // Requests count elements from 1, so 0 becomes -1 and is refused before the list is
               // indexed.
               const qsizetype element = qsizetype(wanted.Element) - 1;
               if (element < 0 || element >= hero.Elements.size() || !act(player, hero, hero.Elements[element]))
                   throw Refusal{Refusal::Failed};
               return hero;
           });
    };
    change(PACKETID_CS_Elements_AddPoint_Req, PACKETID_SC_Elements_AddPoint_Ret,
           [](Player&, TWuXingHero& hero, TElement& element) {
               if (!hero.Points || element.Points) return false;
               --hero.Points;
               ++element.Points;
               return true;
           });
    change(PACKETID_CS_Elements_LevelUp_Req, PACKETID_SC_Elements_LevelUp_Ret,
           [](Player& player, TWuXingHero&, TElement& element) {
               // Some level must still ask for more experience than the element has. Checking this
               // before Pay keeps silver from being spent at the top.
               if (std::ranges::none_of(TableRows(u"WuxingUpgrade"_s),
                                        [&](const TCells& level) { return level[u"AllExp"_s].toUInt() > element.Exp; }))
                   throw Refusal{Refusal::Highest};
               player.Pay(CONST_CHARACTER::BASEINFOINDEX_SilverCoin, SILVER_Lesson);
               element.Exp += EXP_Lesson;
               return true;
           });
    change(PACKETID_CS_Elements_Active_Req, PACKETID_SC_Elements_Active_Ret,
           [](Player&, TWuXingHero&, TElement& element) {
               // This sets rather than toggles: asking again leaves it on.
               element.Active = element.Points > 0;
               return element.Active;
           });
}
