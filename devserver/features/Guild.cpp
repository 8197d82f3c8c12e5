#include "Logics/Organization/TBaseOrganization.h"
#include "Processors/Game/Lobby/Guild/GuildPackets.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"
#include "devserver/scenes/Schedule.h"

#include <QDateTime>

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
quint32 Now() { return quint32(QDateTime::currentSecsSinceEpoch()); }

TBaseOrganizationMember Member(quint32 identifier, const QString& name, quint32 level, quint32 duty) {
    TBaseOrganizationMember member;
    member.Identifier1 = identifier;
    member.PlayerName = name;
    member.PlayerLevel = level;
    member.OrgDuties = duty;
    member.TodayContribution = qint32(level) * 10;
    member.TotalContribution = qint32(level) * 900;
    member.LastLogginTime = qint32(Now() - identifier % 100 * 3600);
    member.Score = qint32(level) * 77;
    member.PlayerOrgPower = UInt64(level * 1500);
    return member;
}

// The guild that the players of this server found, run or leave.
struct TGuild {
    TBaseOrganization Record;
    QList<TBaseOrganizationMember> Members, Applicants;
    QList<TOrgLogEntry> Log;
    TOrgDepot Depot;

    TGuild() {
        Found(u"Lua Nova"_s);
        Members = {Member(9001, u"Renji"_s, 46, 1), Member(9002, u"Ayame"_s, 41, 0),  Member(9003, u"Kaito"_s, 38, 0),
                   Member(9004, u"Suzu"_s, 35, 0),  Member(9005, u"Hiroto"_s, 33, 0), Member(9006, u"Mei"_s, 31, 0)};
        Applicants = {Member(9011, u"Hana"_s, 29, 0), Member(9012, u"Daichi"_s, 33, 0)};
        Depot.Entries = {{UInt64(1), 14100001, 5}, {UInt64(2), 14100002, 2}};
    }
    void SetLevel(quint32 level) {
        const auto row = TableCells(u"OrganizationBase"_s)[level];
        Record.OrgLevel = level;
        Record.OrgMaxMemberCount = row[u"OrgMaxNumber"_s].toUInt();
        Record.MoneyAddition = row[u"GetMoreSiv"_s].toUInt();
        Record.ExpAddition = row[u"GetMoreExp"_s].toUInt();
    }
    quint32 UpgradeCost(quint32 type) const {
        const auto row = TableCells(u"OrganizationBase"_s)[Record.GetOrgActivityLevelByType(type)];
        return row[type == TYPE_ORGACTIVITY_CAMP            ? u"CampUpgradeMoney"_s
                   : type == TYPE_ORGACTIVITY_BRINDELBATTLE ? u"BrindelbattleUpgradeMoney"_s
                                                            : u"BrindelguardUpgradeMoney"_s]
            .toUInt();
    }
    void Found(const QString& name) {
        Record = {};
        Record.OrgId = 7;
        Record.SetOrgName(name);
        Record.SetMasterName(u"Você"_s);
        Record.SetOrgNotice(u"Bem-vindos! Doem todo dia e reguem a árvore."_s);
        Record.OrgMoney = 180'000;
        Record.OrgMembers = 3;
        SetLevel(2);
        Record.OrgContribution = 5200;
        Record.OrgExploit = UInt64(900);
        Record.OrgPower = 2;
        Record.OrgAddition = {{1, 1}, {2, 1}, {3, 0}, {4, 1}, {5, 0}};
        Record.OrgCampData = {
            {TYPE_ORGACTIVITY_CAMP, 2}, {TYPE_ORGACTIVITY_BRINDELGUARD, 1}, {TYPE_ORGACTIVITY_BRINDELBATTLE, 1}};
        Log = {{u"Renji"_s, 1, {}, Now() - 90'000}, {u"Ayame"_s, 5, u"2000"_s, Now() - 4000}};
        auto& tree = Record.BasicTreasureTree;
        tree.UserFruitInfos = {{1, {}, 0, 0, 0},
                               {2, {}, 0, Now() + 3000, 0},
                               {1, {}, 0, Now() + 7000, 0},
                               {3, {}, 0, Now() + 60, 0},
                               {3, {}, 0, Now() + 600, 0}};
        tree.UserWaterInfos = {{0, 9001, 0}, {0, 9002, 0}, {0, 9003, Now() + 5000}};
        tree.OperatingShowInfos = {{2, 0, u"Ayame"_s, 0, 60, 2}, {1, 0, u"Renji"_s, 0, 60, 1}};
        tree.UserFruitPickCount = 4;
        tree.UserWaterCount = 6;
        tree.OrgFruitMatureTimes = Now() + 600;
        tree.PushChakaraCount = 5;
        tree.AddPushChakaraRestCount = 3;
        tree.TreeCurrentExp = 150;
        tree.TreeLevel = 2;
        tree.TreeLevelupExp = 300;
    }
};

std::shared_ptr<TGuild> Latest; // of the server that was started last

// Takes the players with these numbers out of a list.
TFriendKeys Take(QList<TBaseOrganizationMember>& players, const TFriendKeys& taken) {
    for (const TFriendKey& key : taken.Keys)
        players.removeIf([&](const auto& player) { return player.Identifier1 == key.Identifier1; });
    return taken;
}
} // namespace

TOwnGuild OwnGuild() { return {Latest->Record.OrgId, Latest->Record.OrgName(), Latest->Members}; }
QList<TBaseOrganiztionList> OtherGuilds() {
    return {{8, 1, u"Folhas de Outono"_s, u"Mizuki"_s, 7, 31, 45, 0},
            {9, 2, u"Vento do Norte"_s, u"Takeo"_s, 5, 24, 40, 0},
            {10, 3, u"Garras de Ferro"_s, u"Sora"_s, 3, 12, 30, 0}};
}

void AnswersGuild(GameAnswers& answers) {
    const auto guild = Latest = std::make_shared<TGuild>();

    answers.Answer(PACKETID_CS_Organization_GetGulidInfoReq, [guild](GamePlayer& player) {
        guild->Record.OrgMembers = quint32(guild->Members.size()) + 1;
        player.Send(PACKETID_SC_Organization_GetGulidInfoRet, guild->Record);
    });
    answers.Answer(PACKETID_CS_Organization_LoadGulidListReq, [guild](GamePlayer& player) {
        auto guilds = OtherGuilds();
        const auto& own = guild->Record;
        if (own.OrgId)
            guilds += {own.OrgId,    quint32(guilds.size()) + 1,         own.OrgName(),         own.MasterName(),
                       own.OrgLevel, quint32(guild->Members.size()) + 1, own.OrgMaxMemberCount, 0};
        player.Send(PACKETID_SC_Organization_LoadGulidListRet, guilds);
    });
    answers.Answer<QString>(PACKETID_CS_Organization_CreateGulidReq, [guild](GamePlayer& player, const QString& name) {
        guild->Found(name);
        player.Send(PACKETID_SC_Organization_CreateGulidRet, 0);
    });
    answers.Answer<quint32>(PACKETID_CS_Organization_ApplyJoinGulidReq, [](GamePlayer& player, quint32 wanted) {
        player.Send(PACKETID_SC_Organization_ApplyJoinGulidRet, 0, wanted);
    });
    answers.Answer(PACKETID_CS_Organization_LoadMemberListReq, [guild](GamePlayer& player) {
        const auto& own = Player::Of(player).Character;
        auto members = guild->Members;
        members.prepend(Member(own.Identifier1, own.NickName, Player::Of(player).Heros[0].Hero.Level,
                               quint32(guild->Record.OrgPower)));
        player.Send(PACKETID_SC_Organization_LoadMemberListRet, 0, members);
    });
    answers.Answer(PACKETID_CS_Organization_LoadApplyListReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_LoadApplyListRet, 0, guild->Applicants);
    });
    answers.Answer<TOrgConfirm>(
        PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, [guild](GamePlayer& player, const TOrgConfirm& confirm) {
            for (const auto& applicant : guild->Applicants)
                for (const TFriendKey& key : confirm.Keys)
                    if (confirm.Accept && key.Identifier1 == applicant.Identifier1) guild->Members += applicant;
            player.Send(PACKETID_SC_Organization_ConfirmApplyJoinGuildRet, 0, Take(guild->Applicants, confirm));
        });
    answers.Answer<TFriendKey>(PACKETID_CS_Organization_KickMemberReq,
                               [guild](GamePlayer& player, const TFriendKey& member) {
                                   TFriendKeys kicked;
                                   kicked.Keys = {member};
                                   Take(guild->Members, kicked);
                                   player.Send(PACKETID_SC_Organization_KickMemberRet, 0);
                               });
    answers.Answer<TOrgSwitchPower>(PACKETID_CS_Organization_SwitchPowerReq,
                                    [guild](GamePlayer& player, const TOrgSwitchPower& request) {
                                        for (auto& member : guild->Members)
                                            if (member.Identifier1 == request.Identifier1)
                                                member.OrgDuties = request.Duty;
                                        if (request.Duty == 2) guild->Record.OrgPower = 0;
                                        player.Send(PACKETID_SC_Organization_SwitchPowerRet, 0, request.Duty);
                                    });
    for (const auto& [request, reply] :
         {std::pair(PACKETID_CS_Organization_QuitGuildReq, PACKETID_SC_Organization_QuitGuildRet),
          std::pair(PACKETID_CS_Organization_DismissGuildReq, PACKETID_SC_Organization_DismissGuildRet)})
        answers.Answer(request, [guild, reply](GamePlayer& player) {
            guild->Record = {};
            player.Send(reply, 0, 0);
        });
    answers.Answer<QString>(PACKETID_CS_Organization_BoardModifyReq,
                            [guild](GamePlayer& player, const QString& notice) {
                                guild->Record.SetOrgNotice(notice);
                                player.Send(PACKETID_SC_Organization_BoardModifyRet, 0, notice);
                            });
    answers.Answer(PACKETID_CS_Organization_GuildLogReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_GuildLogRet, 0, TOrgLog{guild->Log});
    });

    // Economy and activities.
    answers.Answer(PACKETID_CS_Organization_GetCampReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_GetCampRet, 0, TOrgCamp{guild->Record.OrgCampData});
    });
    answers.Answer<quint32>(PACKETID_CS_Organization_UpGradeReq, [guild](GamePlayer& player, quint32 type) {
        const qint32 cost = qint32(guild->UpgradeCost(type));
        if (cost == 0 || guild->Record.OrgMoney < cost) return player.Send(PACKETID_SC_Organization_UpGradeRet, 1);
        const quint32 level = guild->Record.GetOrgActivityLevelByType(type) + 1;
        guild->Record.SetOrgActivityLevel(type, level);
        if (type == TYPE_ORGACTIVITY_CAMP) guild->SetLevel(level);
        guild->Record.OrgMoney -= cost;
        player.Send(PACKETID_SC_Organization_UpGradeRet, 0, TOrgUpgrade{level, type, quint32(guild->Record.OrgMoney)});
    });
    answers.Answer<quint32>(PACKETID_CS_Organization_UpGradeGuildTechReq, [guild](GamePlayer& player, quint32 type) {
        for (auto& technology : guild->Record.OrgAddition) {
            if (technology.type != type) continue;
            guild->Record.OrgExploit = UInt64(guild->Record.OrgExploit.Low() - 100);
            player.Send(PACKETID_SC_Organization_UpGradeGuildTechRet, 0,
                        TOrgTechnology{type, ++technology.level, guild->Record.OrgExploit});
        }
    });
    answers.Answer(PACKETID_CS_Organization_LoadGulidDepotReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_LoadGulidDepotRet, 0, guild->Depot);
    });
    answers.Answer<TOrgAssign>(
        PACKETID_CS_Organization_AssignGulidDepotReq, [guild](GamePlayer& player, const TOrgAssign& assign) {
            guild->Depot.Entries.removeIf([&](const auto& entry) { return entry.Identifier == assign.Entry; });
            player.Send(PACKETID_SC_Organization_AssignGulidDepotRet, 0);
        });
    answers.Answer<quint32>(PACKETID_CS_Organization_DonateReq, [guild](GamePlayer& player, quint32 silver) {
        auto& record = guild->Record;
        record.OrgMoney += qint32(std::min(silver, 1'000'000u));
        record.OrgExploit.Add(silver / 100);
        player.Send(PACKETID_SC_Organization_DonateRet, 0,
                    TOrgDonation{quint32(++record.OrgContribution), record.OrgExploit, quint32(record.OrgMoney)});
    });
    answers.Answer(PACKETID_CS_Organization_ActivityStatusReq, [](GamePlayer& player) {
        const Schedule& schedule = Schedule::Of(Player::Of(player));
        const auto status = [&](quint32 activity) { return qint8(schedule.Status(activity)); };
        player.Send(PACKETID_SC_Organization_ActivityStatusRet, status(TYPE_ORGACTIVITY_BRINDELGUARD),
                    status(TYPE_ORGACTIVITY_BRINDELBATTLE), status(TYPE_ORGACTIVITY_PELMOR),
                    status(TYPE_ORGACTIVITY_TESSAL), status(TYPE_ORGACTIVITY_OLVAR),
                    status(TYPE_ORGACTIVITY_TRAITORATTACK), status(TYPE_ORGACTIVITY_AnimalSeal));
    });
    answers.Answer(PACKETID_CS_Organization_BrindelBattleReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_BrindelBattleRet,
                    TBrindelBattleRank{{{8, 1, u"Folhas de Outono"_s, {}, 7, 31, 45, 8800},
                                        {7, 2, guild->Record.OrgName(), {}, 2, 4, 25, 6400}},
                                       guild->Members});
    });
    answers.Answer(PACKETID_CS_Organization_CityDefendInfoReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_CityDefendInfoRet, TBrindelGuardRank{guild->Members, 12});
    });

    // The tree.
    answers.Answer<quint32>(PACKETID_CS_Organization_ShowReq, [guild](GamePlayer& player, quint32) {
        player.Send(PACKETID_SC_Organization_ShowRet, 0, guild->Record.BasicTreasureTree);
    });
    answers.Answer(PACKETID_CS_Organization_IsNewReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Organization_IsNewRet, 0); });
    const auto grow = [guild](quint32 index, quint32 fruit, quint32 seconds) {
        const TOrgFruit grown{index, fruit, Now() + seconds};
        auto& fruits = guild->Record.BasicTreasureTree.UserFruitInfos;
        if (index < quint32(fruits.size())) fruits[index] = {grown.FruitID, {}, 0, grown.MatureTime, 0};
        return grown;
    };
    answers.Answer<quint32>(
        PACKETID_CS_Organization_PickUserFruitReq, [guild, grow](GamePlayer& player, quint32 index) {
            guild->Record.OrgExploit.Add(20);
            player.Send(PACKETID_SC_Organization_PickUserFruitRet, 0, grow(index, 1, 3600), guild->Record.OrgExploit);
        });
    answers.Answer<quint32>(PACKETID_CS_Organization_EvolvingUserFruitReq, [grow](GamePlayer& player, quint32 index) {
        player.Send(PACKETID_SC_Organization_EvolvingUserFruitRet, 0, grow(index, 3, 1800));
    });
    answers.Answer<quint32>(PACKETID_CS_Organization_RipeningUserFruitReq, [guild](GamePlayer& player, quint32 index) {
        player.Send(PACKETID_SC_Organization_RipeningUserFruitRet, 0, index, 0);
    });
    answers.Answer<TFriendKey>(
        PACKETID_CS_Organization_WateringUserFruitReq, [guild](GamePlayer& player, const TFriendKey& member) {
            guild->Record.OrgExploit.Add(5);
            player.Send(PACKETID_SC_Organization_WateringUserFruitRet, 0, member, guild->Record.OrgExploit);
        });
    answers.Answer(PACKETID_CS_AutoWatering_User_Fruit_Req, [guild](GamePlayer& player) {
        TFriendKeys watered;
        watered.Keys.resize(2);
        watered.Keys[0].Identifier1 = 9001;
        watered.Keys[1].Identifier1 = 9002;
        player.Send(PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret, 0, watered, guild->Record.OrgExploit);
    });
    answers.Answer(PACKETID_CS_Organization_WateringGuildFruitReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_WateringGuildFruitRet, 0, guild->Record.OrgExploit);
    });
    answers.Answer(PACKETID_CS_Organization_PickGuildFruitReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_PickGuildFruitRet, 0, 1, TFriendKey());
    });
    answers.Answer(PACKETID_CS_Organization_AddExpReq, [guild](GamePlayer& player) {
        auto& tree = guild->Record.BasicTreasureTree;
        player.Send(PACKETID_SC_Organization_AddExpRet, 0,
                    TOrgPush{tree.TreeCurrentExp += 60, Now() + 60, guild->Record.OrgExploit});
    });
    for (const auto& [request, reply] :
         {std::pair(PACKETID_CS_Organization_BuyAddExpCntReq, PACKETID_SC_Organization_BuyAddExpCntRet),
          std::pair(PACKETID_CS_Organization_ReduceAddExpCDReq, PACKETID_SC_Organization_ReduceAddExpCDRet)})
        answers.Answer(request, [reply](GamePlayer& player) { player.Send(reply, 0); });
}
