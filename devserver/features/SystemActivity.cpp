#include "Logics/NewActivity/TSystemActivities.h"
#include "devserver/EventWeeks.h"
#include "devserver/OwnGuild.h"
#include "devserver/World.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersSystemActivity(GameAnswers& answers) {
    EachWeek(answers, u"SystemActivity"_s, [](Player& player, quint32 end) {
        player.Send(PACKETID_SC_SystemActivity_OpenActivityRet, quint8(1), end);
    });
    answers.Answer(PACKETID_CS_SystemActivity_LoadInfoReq, [](GamePlayer& player) {
        TSystemActivity defence;
        defence.Identify = 1;
        defence.ActivityName = u"Defesa dos portões"_s;
        defence.ActivityTabName = u"Defesa"_s;
        defence.ActivityDesc = u"Uma guilda guarda os portões, e as outras os atacam. Vence a que causar mais dano."_s;
        defence.BeginTime = EventWeek().Begin;
        defence.EndTime = EventWeek().End;
        defence.Inventories = {14100061, 14100062};
        defence.Count = {5, 2};
        const quint32 own = OwnGuild(Player::Of(player)).OrgId, clan = Player::Of(player).Character.Country;
        const TGatesFell& fell = TGatesFell::Of(Player::Of(player));
        for (const TBaseOrganiztionList& guild : WarRanking(Player::Of(player)))
            if (const quint32 damage = fell.Guilds.value(guild.OrgName))
                defence.ActivityData += {guild.OrgName,
                                         guild.OrgLevel,
                                         guild.MasterName,
                                         guild.OrgID == own ? clan : 1 + guild.OrgID % 3,
                                         fell.When,
                                         damage,
                                         damage == std::ranges::max(fell.Guilds)};
        std::ranges::sort(defence.ActivityData, std::greater(), &TSystemActivity::TResult::HurtScore);
        TSystemActivity hunt = defence;
        hunt.Identify = 2;
        hunt.ActivityName = u"Caça aos traidores"_s;
        hunt.ActivityTabName = u"Traidores"_s;
        hunt.ActivityDesc = u"Encontrem os traidores antes das outras guildas."_s;
        hunt.ActivityData.clear();
        player.Send(PACKETID_SC_SystemActivity_LoadInfoRet, 0, TSystemActivities{{defence, hunt}});
    });
}
