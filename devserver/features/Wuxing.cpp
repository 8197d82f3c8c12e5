#include "Processors/Game/Lobby/Wuxing/WuxingPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersWuxing(GameAnswers& answers) {
    const auto heros = std::make_shared<QList<TWuXingHero>>();
    for (const quint32 hero : {11100101, 12100002}) // of his team
        heros->append({hero, 5, QList<TElement>(TWuXingHero::ELEMENTS)});
    answers.Answer(PACKETID_CS_Elements_Info_Req,
                   [heros](GamePlayer& player) { player.Send(PACKETID_SC_Elements_Info_Ret, *heros); });
    const auto change = [&](quint32 request, quint32 reply, std::function<bool(TWuXingHero&, TElement&)> act) {
        answers.Answer<TWuXingRequest>(request, [=](GamePlayer& player, const TWuXingRequest& wanted) {
            const auto hero = std::ranges::find(*heros, wanted.HeroId, &TWuXingHero::HeroId);
            const qsizetype element = qsizetype(wanted.Element) - 1;
            if (hero == heros->end() || element < 0 || element >= hero->Elements.size() ||
                !act(*hero, hero->Elements[element]))
                return player.Send(reply, 1u);
            player.Send(reply, 0u, *hero);
        });
    };
    change(PACKETID_CS_Elements_AddPoint_Req, PACKETID_SC_Elements_AddPoint_Ret,
           [](TWuXingHero& hero, TElement& element) {
               if (!hero.Points) return false;
               --hero.Points;
               ++element.Points;
               return true;
           });
    change(PACKETID_CS_Elements_LevelUp_Req, PACKETID_SC_Elements_LevelUp_Ret, [](TWuXingHero&, TElement& element) {
        element.Exp += 50;
        return true;
    });
    change(PACKETID_CS_Elements_Active_Req, PACKETID_SC_Elements_Active_Ret, [](TWuXingHero&, TElement& element) {
        element.Active = element.Points > 0;
        return element.Active;
    });
}
