#include "Logics/Tavern/TavernPackets.h"
#include "Processors/Game/Lobby/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/Recruit/RecruitPackets.h"
#include "Processors/Game/Lobby/Tavern/TavernRequests.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 GUESTS = 4; // of content/tables/Tavern_Warrior.txt
constexpr quint8 MODE_Ten = 2;

struct TGamesPacket {
    quint8 Mode = 0;
    QList<TMoraPacket> Games;
    template <class V> void Fields(V& v) { v("Mode", Mode)("Games", As<Counted<quint16>>(Games)); }
};
} // namespace

// Every second game is won, and whoever is asked joins.
void AnswersTavern(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_Tavern,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Enter_Tavern, quint32(0), TGamesPacket()); });
    answers.Answer(PACKETID_CS_TavernReportListReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_TavernReportListRet, quint32(0), quint16(0)); });
    answers.Answer<quint8>(PACKETID_CS_TavernMoraReq, [](GamePlayer& player, quint8 mode) {
        TGamesPacket games{mode, {}};
        for (quint32 i = 0; i < (mode < MODE_Ten ? GUESTS : 10); ++i)
            games.Games += {i % GUESTS + 1, mode >= MODE_Ten && i % 2 == 0, 100};
        player.Send(PACKETID_SC_TavernMoraRet, quint32(0), games);
    });
    answers.Answer<quint32>(PACKETID_CS_TavernNormalMoraReq, [](GamePlayer& player, quint32 guest) {
        player.Send(PACKETID_SC_TavernNormalMoraRet, quint32(0), TMoraPacket{guest, guest % 2 == 0, 100});
    });
    answers.Answer(PACKETID_CS_TavernOneKeyViolentReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_TavernOneKeyViolentRet, quint32(0), TMoraSoul{4, 12});
    });
    answers.Answer<quint32>(PACKETID_CS_TavernRecruitReq, [](GamePlayer& player, quint32 hero) {
        player.Send(PACKETID_SC_TavernRecruitRet, quint32(0), TTavernRecruitPacket{hero, 0, 0, 1, {}});
    });
    answers.Answer<TTavernCardRequest>(PACKETID_CS_TavernChangeCardReq,
                                       [](GamePlayer& player, const TTavernCardRequest&) {
                                           player.Send(PACKETID_SC_TavernChangeCardRet, quint32(0));
                                       });
    answers.Answer<TTavernSoulRequest>(
        PACKETID_CS_Common_TavernChangeSoul_Req, [](GamePlayer& player, const TTavernSoulRequest& request) {
            player.Send(PACKETID_SC_Common_TavernChangeSoul_Ret, quint32(0),
                        TTavernSoulPacket{request.From, request.Count, request.To, request.Count / 10});
        });

    answers.Answer<THeroEnlistRequest>(
        PACKETID_CS_HeroSLevel_EnlistReq,
        [](GamePlayer& player, const THeroEnlistRequest&) { player.Send(PACKETID_SC_HeroSLevel_EnlistRet, 0); });

    struct TDrawn {
        TRecruitPacket Archive{{{1, 1, 0}}, {}};
        TRecruitTotals Totals{4, 150};
        TRecruitWarOrder Gifts;
    };
    const auto drawn = std::make_shared<TDrawn>();
    answers.Answer(PACKETID_CS_Recruit_Info_Req, [drawn](GamePlayer& player) {
        player.Send(PACKETID_SC_Recruit_Info_Ret, 0, drawn->Archive, drawn->Totals);
    });
    answers.Answer(PACKETID_CS_Recruit_WarOrder_Info_Req,
                   [drawn](GamePlayer& player) { player.Send(PACKETID_SC_Recruit_WarOrder_Info_Ret, drawn->Gifts); });
    answers.Answer<TRecruitDrawRequest>(
        PACKETID_CS_Recruit_Draw_Req, [drawn](GamePlayer& player, const TRecruitDrawRequest& request) {
            QList<TRecruitHero>& heros = drawn->Archive.Heros;
            for (qint32 i = 0; i < std::min(request.Count, 10); ++i) {
                const qint32 hero = drawn->Totals.Score++ % 4 + 1;
                drawn->Archive.Drawn += hero;
                const auto known = std::ranges::find(heros, hero, &TRecruitHero::Identifier);
                if (known == heros.end()) heros += {hero, 1, 0};
                else ++known->Pieces;
            }
            drawn->Totals.Point += 10 * request.Count;
            player.Send(PACKETID_SC_Recruit_Draw_Ret, 0, drawn->Totals, drawn->Archive);
            drawn->Archive.Drawn.clear();
        });
    for (const auto& [request, reply] : {std::pair(PACKETID_CS_Recruit_Activate_Req, PACKETID_SC_Recruit_Activate_Ret),
                                         std::pair(PACKETID_CS_Recruit_UpStar_Req, PACKETID_SC_Recruit_UpStar_Ret)})
        answers.Answer<qint32>(request, [drawn, reply = reply](GamePlayer& player, qint32 identifier) {
            for (TRecruitHero& hero : drawn->Archive.Heros) {
                if (hero.Identifier != identifier || hero.Pieces == 0) continue;
                --hero.Pieces;
                ++hero.Star;
            }
            player.Send(reply, 0, drawn->Archive);
        });
    answers.Answer<quint32>(PACKETID_CS_Recruit_WarOrder_Reward_Req, [drawn](GamePlayer& player, quint32 gift) {
        drawn->Gifts.Taken += gift;
        player.Send(PACKETID_SC_Recruit_WarOrder_Reward_Ret, 0, gift);
    });
    answers.Answer<quint64>(PACKETID_CS_Recruit_Buy_Req,
                            [](GamePlayer& player, quint64) { player.Send(PACKETID_SC_Recruit_Buy_Ret, 0); });
}
