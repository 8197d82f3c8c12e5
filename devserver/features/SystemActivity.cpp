/*
 * Shows a player the two guild contests of the event week, the defence of the gates and the hunt
 * for traitors. One helper builds a contest from its prize and the damage each guild did last
 * time, and the handler adds number and texts before it sends both together. No result is kept
 * here, so each request works everything out afresh.
 */
#include "Logics/NewActivity/TSystemActivities.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "devserver/EventWeeks.h"
#include "devserver/OwnGuild.h"
#include "devserver/World.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
// What it pays at least, and how it went the last time.
TSystemActivity Contest(Player& player, const QList<TRewardPacket>& prize, const TGatesFell& last) {
    TSystemActivity contest;
    contest.BeginTime = EventWeek().Begin;
    contest.EndTime = EventWeek().End;
    for (const TRewardPacket& gain : prize) {
        contest.Inventories += CONST_COMMON::GetFixedItemID(gain.Type, qint32(gain.ID));
        contest.Count += gain.Count;
    }
    for (const TBaseOrganiztionList& guild : WarRanking(player)) {
        // A guild that the last contest doesn't know yields 0 here and is left out, just like one
        // that did no damage.
        const quint32 damage = last.Guilds.value(guild.OrgName);
        if (damage == 0) continue;
        const Player* const leader = World::Here().Called(guild.MasterName);
        const quint32 clan = leader ? leader->Character.Country : 0;
        // A leader who isn't found, or has no country, would leave the clan at 0, so one from 1 to
        // 3 is derived from the guild's number: guild 7 gets 1 + 7 % 3 = 2. The last field marks
        // the winner, and guilds that tie for the highest damage are all marked.
        contest.ActivityData += {guild.OrgName,
                                 guild.OrgLevel,
                                 guild.MasterName,
                                 clan ? clan : 1 + guild.OrgID % 3,
                                 last.When,
                                 damage,
                                 damage == std::ranges::max(last.Guilds)};
    }
    // The ranking comes in its own order, so the results are put in order of damage here, the
    // highest first.
    std::ranges::sort(contest.ActivityData, std::greater(), &TSystemActivity::TResult::HurtScore);
    return contest;
}
} // namespace

void AnswersSystemActivity(GameAnswers& answers) {
    EachWeek(answers, u"SystemActivity"_s, [](Player& player, quint32 end) {
        player.Send(PACKETID_SC_SystemActivity_OpenActivityRet, quint8(1), end);
    });
    answers.Answer(PACKETID_CS_SystemActivity_LoadInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        TSystemActivity defence = Contest(player, GatesPrize(player), TGatesFell::Of(player));
        defence.Identify = 1;
        defence.ActivityName = u"Defesa dos portões"_s;
        defence.ActivityTabName = u"Defesa"_s;
        defence.ActivityDesc = u"Uma guilda guarda os portões, e as outras os atacam. Vence a que causar mais dano."_s;
        TSystemActivity hunt = Contest(player, TraitorsPrize(), TTraitorsFled::Of(player));
        hunt.Identify = 2;
        hunt.ActivityName = u"Caça aos traidores"_s;
        hunt.ActivityTabName = u"Traidores"_s;
        hunt.ActivityDesc = u"Encontrem os traidores antes das outras guildas."_s;
        connection.Send(PACKETID_SC_SystemActivity_LoadInfoRet, 0, TSystemActivities{{defence, hunt}});
    });
}
