#include "Logics/Organization/TBaseOrganization.h"
#include "Processors/Game/Lobby/Guild/Guild/GuildPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Letters.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
constexpr quint32 LEVEL_Events = 30;
constexpr qsizetype MOST_Log = 40;
constexpr quint32 ORG_Own = 7, INTERVAL_Water = 6 * HOUR, TIME_OrgFruit = HOUR;
constexpr quint32 SILVER_Contribution = 100, WAVES_Level = 4;
constexpr quint32 ORG_Players = 100'000; // and the founder's number: what another player's guild is called elsewhere
constexpr int TIME_Decision = 8'000;     // in which a leader decides on an application
constexpr int TIME_Applicant = 30'000;
constexpr qsizetype MOST_Applicants = 3;
enum : quint32 { LOG_Joined = 1, LOG_Left, LOG_Kicked, LOG_Appointed, LOG_Donated, LOG_Improved };

void Grow(TBaseOrganizationMember& member, const TRivalPlayer& one) {
    member.PlayerLevel = one.Level;
    member.PlayerOrgPower = UInt64(one.Power);
}
TBaseOrganizationMember Member(const TRivalPlayer& one, quint32 duty = DUTY_Member) {
    TBaseOrganizationMember member;
    member.Identifier1 = one.Identifier;
    member.PlayerName = one.Name;
    member.OrgDuties = duty;
    member.TodayContribution = qint32(one.Strength);
    member.TotalContribution = qint32(one.Strength) * 90;
    member.LastLogginTime = qint32(Now() - one.Identifier % 100 * HOUR);
    Grow(member, one);
    return member;
}

// What the tree's answers hold.
struct TOrgPicked {
    TOrgFruit Next;
    UInt64 Exploit;
    template <class V> void Fields(V& v) { v("Next", Next)("Exploit", Exploit); }
};
struct TOrgRipened {
    quint32 Index = 0, EvolveTime = 0;
    template <class V> void Fields(V& v) { v("Index", Index)("EvolveTime", EvolveTime); }
};
struct TOrgWatered {
    TFriendKey Member;
    UInt64 Exploit;
    template <class V> void Fields(V& v) { v("Member", Member)("Exploit", Exploit); }
};
struct TOrgAllWatered {
    TFriendKeys Members;
    UInt64 Exploit;
    template <class V> void Fields(V& v) { v("Members", Members)("Exploit", Exploit); }
};
struct TOrgAllPicked {
    quint32 Count = 0;
    TFriendKey Picker;
    UInt64 Exploit;
    template <class V> void Fields(V& v) { v("Count", Count)("Picker", Picker)("Exploit", Exploit); }
};

template <class T> TFriendKey KeyOf(const T& player) {
    TFriendKey key;
    key.Identifier0 = player.Identifier0;
    key.Identifier1 = player.Identifier1;
    return key;
}

quint32 DonatedMost(const Player& player) { // each day
    quint32 most = 0;
    for (const auto& row : TableRows(u"OrganizationDevotion"_s))
        if (row[u"PlayerLevel"_s].toUInt() <= player.Level()) most = std::max(most, row[u"DevotionSivMax"_s].toUInt());
    return most;
}

// The guild that a player has founded or joined, or none.
struct TGuild {
    explicit TGuild(Player& player);

    TBaseOrganization Record;
    QList<TBaseOrganizationMember> Members, Applicants;
    QList<TOrgLogEntry> Log;
    TOrgDepot Depot;
    quint32 Applied = 0;                 // to another one
    quint32 WarScore = 0;                // the player's own
    QHash<quint32, quint32> GuildScores; // of all, by their numbers

    void NewDay() {
        auto& tree = Record.BasicTreasureTree;
        tree.UserFruitPickCount = 4;
        tree.UserWaterCount = 6;
        tree.PushChakaraCount = 5;
        tree.AddPushChakaraRestCount = 3;
        tree.IsPickOrgFruit = 0;
    }
    void Fields(FieldVisitor& v) {
        v("Record", Record)("Camp", Record.OrgCampData)("Tree", Record.BasicTreasureTree)("Members", Members);
        v("Applicants", Applicants)("Log", Log)("Depot", Depot)("Applied", Applied);
        v("WarScore", WarScore)("GuildScores", GuildScores);
    }
    void Require(quint32 duty) const {
        if (Record.OrgId == 0 || Record.OrgPower < duty) throw Refusal{Refusal::Failed};
    }

    void SetLevel(quint32 level) {
        const auto row = TableCells(u"OrganizationBase"_s)[level];
        Record.OrgLevel = level;
        Record.OrgMaxMemberCount = row[u"OrgMaxNumber"_s].toUInt();
        Record.MoneyAddition = row[u"GetMoreSiv"_s].toUInt();
        Record.ExpAddition = row[u"GetMoreExp"_s].toUInt();
    }
    quint32 UpgradeCost(quint32 type) const {
        const quint32 level = Record.GetOrgActivityLevelByType(type);
        if (!TableCells(u"OrganizationBase"_s).contains(level + 1)) return 0;
        const auto row = TableCells(u"OrganizationBase"_s)[level];
        return row[type == TYPE_ORGACTIVITY_CAMP            ? u"CampUpgradeMoney"_s
                   : type == TYPE_ORGACTIVITY_BRINDELBATTLE ? u"BrindelbattleUpgradeMoney"_s
                                                            : u"BrindelguardUpgradeMoney"_s]
            .toUInt();
    }
    static quint32 TechnologyCost(quint32 type, quint32 level) {
        static const QString columns[]{u"AtkConsume"_s, u"PhysDefConsume"_s, u"MagDefConsume"_s, u"LifeConsume"_s,
                                       u"SpeedConsume"_s};
        return type - 1 < std::size(columns) ? TableCells(u"OrganizationAddition"_s)[level][columns[type - 1]].toUInt()
                                             : 0;
    }
    TBaseOrganiztionList Listed(quint32 rank) const {
        return {Record.OrgId,
                rank,
                Record.OrgName(),
                Record.MasterName(),
                Record.OrgLevel,
                quint32(Members.size()) + 1,
                Record.OrgMaxMemberCount,
                0};
    }
    void PayExploit(quint32 cost) {
        if (Record.OrgExploit.Whole() < cost) throw Refusal{Refusal::Failed};
        Record.OrgExploit = UInt64::Of(Record.OrgExploit.Whole() - cost);
    }
    QString NameOf(quint32 member) const {
        const auto found = std::ranges::find(Members, member, &TBaseOrganizationMember::Identifier1);
        return found == Members.end() ? QString() : found->PlayerName;
    }
    void Tell(const QString& who, quint32 verb, const QString& object = {}) {
        Log.prepend({who, verb, object, Now()});
        if (Log.size() > MOST_Log) Log.removeLast();
    }
    void Leave() {
        const UInt64 exploit = Record.OrgExploit; // goes with the player
        Record = {};
        Record.OrgExploit = exploit;
        Members.clear();
        Applicants.clear();
        Log.clear();
        Depot = {};
        Applied = WarScore = 0;
    }
    // By its founder, who is alone in it.
    void Found(const QString& name) {
        Leave();
        Record.OrgId = ORG_Own;
        Record.SetOrgName(name);
        SetLevel(1);
        Record.OrgPower = DUTY_Leader;
        Record.OrgAddition = {{1, 0}, {2, 0}, {3, 0}, {4, 0}, {5, 0}};
        Record.OrgCampData = {
            {TYPE_ORGACTIVITY_CAMP, 1}, {TYPE_ORGACTIVITY_BRINDELGUARD, 1}, {TYPE_ORGACTIVITY_BRINDELBATTLE, 1}};
        auto& tree = Record.BasicTreasureTree;
        tree.UserFruitInfos = {{1, {}, 0, 0, 0},
                               {2, {}, 0, Now() + 3000, 0},
                               {1, {}, 0, Now() + 7000, 0},
                               {3, {}, 0, Now() + 60, 0},
                               {3, {}, 0, Now() + 600, 0}};
        tree.OrgFruitMatureTimes = Now() + 600;
        NewDay();
        SetTreeExperience(0);
    }
    // One of the others, as a plain member.
    void Join(Player& player, const TBaseOrganiztionList& guild) {
        Found(guild.OrgName);
        Record.OrgId = guild.OrgID;
        Record.OrgPower = DUTY_Member;
        Record.SetMasterName(guild.MasterName);
        SetLevel(guild.OrgLevel);
        Record.OrgCampData[0].level = guild.OrgLevel;
        Record.OrgMoney = qint32(30'000 * guild.OrgLevel);
        for (const TRivalPlayer& one : MembersOf(player, guild.OrgID))
            Members += Member(one, one.Name == guild.MasterName ? DUTY_Leader : DUTY_Member);
        for (const auto& member : Members.first(std::min<qsizetype>(3, Members.size())))
            Record.BasicTreasureTree.UserWaterInfos += TUserWaterInfo{0, member.Identifier1, 0};
        Tell(player.Character.NickName, LOG_Joined);
    }
    void SetTreeExperience(quint32 experience) {
        const Value::Items thresholds = Config(CONST_CONFIGVALUE::KAMITREE_EXP).AsList(); // the last one isn't used
        const qsizetype most = thresholds.size() - 1;
        qsizetype level = 0;
        while (level < most && thresholds[level].ToUInt() <= experience) ++level;
        auto& tree = Record.BasicTreasureTree;
        tree.TreeCurrentExp = experience;
        tree.TreeLevel = quint32(level) + 1;
        tree.TreeLevelupExp = level < most ? thresholds[level].ToUInt() : 0;
    }
    static TGuild& Of(Player& player) { return player.State<TGuild>(u"Guild"_s); }
};

// A veteran leads one.
TGuild::TGuild(Player& player) {
    if (!IsVeteran(player)) return;
    Found(u"Lua Nova"_s);
    auto& record = Record;
    SetLevel(2);
    record.OrgCampData[0].level = 2;
    record.SetOrgNotice(u"Bem-vindos! Doem todo dia e reguem a árvore."_s);
    record.OrgMoney = 180'000;
    record.OrgContribution = 5200;
    record.OrgExploit = UInt64(900);
    record.OrgAddition = {{1, 1}, {2, 1}, {3, 0}, {4, 1}, {5, 0}};
    record.BasicTreasureTree.OperatingShowInfos = {{2, 0, u"Ayame"_s, 0, 60, 2}, {1, 0, u"Renji"_s, 0, 60, 1}};
    SetTreeExperience(150);
    const auto member = [&](const QString& name, quint32 duty = DUTY_Member) {
        return Member(Acquaintance(player, NumberOf(name)), duty);
    };
    Members = {member(u"Renji"_s, DUTY_Vice), member(u"Ayame"_s), member(u"Kaito"_s), member(u"Suzu"_s),
               member(u"Hiroto"_s),           member(u"Mei"_s)};
    Applicants = {member(u"Hana"_s), member(u"Daichi"_s)};
    record.BasicTreasureTree.UserWaterInfos = {
        {0, Members[0].Identifier1, 0}, {0, Members[1].Identifier1, 0}, {0, Members[2].Identifier1, Now() + 5000}};
    Depot.Entries = {{UInt64(1), 14100001, 5}, {UInt64(2), 14100002, 2}};
    Log = {{u"Ayame"_s, LOG_Donated, u"2000"_s, Now() - 4000}, {u"Renji"_s, LOG_Joined, {}, Now() - 90'000}};
}

TBaseOrganizationMember Himself(Player& player);

// Of the guild that he is in, if another player has founded it. Each has a copy of it, with treasures of his own.
Player* FounderOf(quint32 guild) { return guild > ORG_Players ? World::Here().Numbered(guild - ORG_Players) : nullptr; }
Player* FounderOf(Player& player) { return FounderOf(TGuild::Of(player).Record.OrgId); }

TGuild& Grown(Player& player) { // its members are as strong as they are by now
    TGuild& guild = TGuild::Of(player);
    if (Player* const founder = FounderOf(player)) {
        guild.Members = QList{Himself(*founder)} + TGuild::Of(*founder).Members;
        guild.Members.removeIf([&](const auto& each) { return each.Identifier1 == player.Character.Identifier1; });
    }
    for (auto* members : {&guild.Members, &guild.Applicants})
        for (auto& member : *members)
            if (const auto one = Acquaintance(player, member.Identifier1); one.Identifier) Grow(member, one);
    return guild;
}

// Takes the players with these numbers out of a list.
TFriendKeys Take(QList<TBaseOrganizationMember>& players, const TFriendKeys& taken) {
    for (const TFriendKey& key : taken.Keys)
        players.removeIf([&](const auto& player) { return player.Identifier1 == key.Identifier1; });
    return taken;
}

TBaseOrganizationMember Himself(Player& player) {
    const TBaseOrganization& record = TGuild::Of(player).Record;
    TBaseOrganizationMember himself;
    himself.Identifier0 = player.Character.Identifier0;
    himself.Identifier1 = player.Character.Identifier1;
    himself.PlayerName = player.Character.NickName;
    himself.PlayerLevel = player.Level();
    himself.OrgDuties = record.OrgPower;
    himself.Score = qint32(TGuild::Of(player).WarScore);
    himself.TodayContribution = player.Counters[CONST_COUNTER::KEY_OrgDailyDonate] / SILVER_Contribution;
    himself.TotalContribution = record.SelfContribution;
    himself.LastLogginTime = qint32(Now());
    himself.PlayerOrgPower = UInt64(player.FightingPower());
    return himself;
}

void Tell(Player& player) {
    TBaseOrganization& record = TGuild::Of(player).Record;
    if (record.OrgId) record.OrgMembers = quint32(TGuild::Of(player).Members.size()) + 1;
    if (record.OrgPower == DUTY_Leader) record.SetMasterName(player.Character.NickName);
    if (Player* const founder = FounderOf(player)) record.SetOrgNotice(TGuild::Of(*founder).Record.OrgNotice());
    player.Send(PACKETID_SC_Organization_GetGulidInfoRet, record);
}

QList<TBaseOrganiztionList> GuildsFor(Player& player) { // which he could join
    auto guilds = OtherGuilds(player);
    for (auto& [account, other] : World::Here().Players()) {
        if (&other == &player || other.Heros.isEmpty() || TGuild::Of(other).Record.OrgId != ORG_Own) continue;
        auto listed = TGuild::Of(other).Listed(quint32(guilds.size()) + 1);
        listed.OrgID = ORG_Players + other.Character.Identifier1;
        listed.MasterName = other.Character.NickName;
        guilds += listed;
    }
    return guilds;
}

void Join(Player& player, quint32 wanted) {
    for (const auto& guild : GuildsFor(player)) {
        if (guild.OrgID != wanted) continue;
        TGuild::Of(player).Join(player, guild);
        SendLetter(player, guild.MasterName, u"Boas-vindas!"_s,
                   u"Agora você faz parte da guilda %1."_s.arg(guild.OrgName));
    }
    Grown(player);
    player.WorkOut();
    Tell(player);
}
void PutOut(Player& player, const Player& leader) {
    SendLetter(player, leader.Character.NickName, u"Guilda"_s,
               u"Você não faz mais parte da guilda %1."_s.arg(TGuild::Of(player).Record.OrgName()));
    TGuild::Of(player).Leave();
    player.WorkOut();
    Tell(player);
}

void Decide(Player& player) {
    const TGuild& guild = TGuild::Of(player);
    if (guild.Applied && guild.Applied < ORG_Players && guild.Record.OrgId == 0) Join(player, guild.Applied);
}
// The leader thinks about it for a while, also when the player has left meanwhile.
void Apply(Player& player, quint32 wanted) {
    TGuild& guild = TGuild::Of(player);
    const auto others = GuildsFor(player);
    const auto other = std::ranges::find(others, wanted, &TBaseOrganiztionList::OrgID);
    if (guild.Record.OrgId || guild.Applied == wanted || other == others.end()) throw Refusal{Refusal::Failed};
    if (Player* const before = FounderOf(std::exchange(guild.Applied, wanted))) // who hasn't answered
        Take(TGuild::Of(*before).Applicants, {.Keys = {KeyOf(player.Character)}});
    if (Player* const founder = FounderOf(wanted)) {
        auto& applicants = TGuild::Of(*founder).Applicants;
        applicants += Member(Acquaintance(*founder, player.Character.Identifier1));
        return founder->Send(PACKETID_SC_Organization_NewApplyListRet, qint32(applicants.size()));
    }
    player.Connection->After(TIME_Decision, [&player] { Decide(player); });
}

// Once in a while somebody without a guild wants to join the player's.
void Attract(Player& player) {
    TGuild& guild = TGuild::Of(player);
    const qsizetype waiting = guild.Applicants.size();
    if (guild.Record.OrgId != ORG_Own || waiting >= MOST_Applicants ||
        guild.Members.size() + 1 + waiting >= guild.Record.OrgMaxMemberCount)
        return;
    const auto isThere = [](const auto& members, const TRivalPlayer& one) {
        return std::ranges::find(members, one.Identifier, &TBaseOrganizationMember::Identifier1) != members.end();
    };
    for (const TRivalPlayer& one : Villagers(player)) {
        if (one.Guild || isThere(guild.Members, one) || isThere(guild.Applicants, one)) continue;
        guild.Applicants += Member(one);
        return player.Send(PACKETID_SC_Organization_NewApplyListRet, qint32(guild.Applicants.size()));
    }
}

// What the members have researched makes all heroes stronger.
void Strengthen(Player& player, const THeroRecordPacket&, Player::TValues& values) {
    using namespace CONST_COMMON;
    static const std::pair<QString, QList<quint32>> columns[]{
        {u"AtkAddition"_s, {BASEATTRIBUTEINDEX_PhysicalAttack, BASEATTRIBUTEINDEX_MagicAttack}},
        {u"PhysDefAddition"_s, {BASEATTRIBUTEINDEX_PhysicalDefends}},
        {u"MagDefAddition"_s, {BASEATTRIBUTEINDEX_MagicDefends}},
        {u"LifeAddition"_s, {BASEATTRIBUTEINDEX_Health}},
        {u"SpeedAddition"_s, {BASEATTRIBUTEINDEX_Speed}}};
    for (const TOrgLevelEntry& technology : TGuild::Of(player).Record.OrgAddition) {
        if (technology.type < 1 || technology.type > std::size(columns)) continue;
        const auto& [column, attributes] = columns[technology.type - 1];
        const double more = TableCells(u"OrganizationAddition"_s)[technology.level][column].toDouble();
        for (const quint32 attribute : attributes) values[attribute] += more;
    }
}

void AnswersMembers(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Organization_GetGulidInfoReq,
                   [](GamePlayer& connection) { Tell(Player::Of(connection)); });
    answers.Answer(PACKETID_CS_Organization_LoadGulidListReq, [](GamePlayer& connection) {
        auto guilds = GuildsFor(Player::Of(connection));
        if (const TGuild& own = TGuild::Of(Player::Of(connection)); own.Record.OrgId == ORG_Own)
            guilds += own.Listed(quint32(guilds.size()) + 1);
        connection.Send(PACKETID_SC_Organization_LoadGulidListRet, guilds);
    });
    On(answers, Exchange<QString>{PACKETID_CS_Organization_CreateGulidReq, PACKETID_SC_Organization_CreateGulidRet},
       [](Player& player, const QString& name) {
           TGuild& guild = TGuild::Of(player);
           if (guild.Record.OrgId) throw Refusal{Refusal::Failed};
           if (std::ranges::count(OtherGuilds(player), name, &TBaseOrganiztionList::OrgName))
               throw Refusal{Refusal::NameTaken};
           guild.Found(name);
       });
    answers.Answer<quint32>(PACKETID_CS_Organization_ApplyJoinGulidReq, [](GamePlayer& connection, quint32 wanted) {
        const quint32 result = Granted([&] { Apply(Player::Of(connection), wanted); });
        connection.Send(PACKETID_SC_Organization_ApplyJoinGulidRet, result, wanted);
    });
    answers.Answer(PACKETID_CS_Organization_LoadMemberListReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        connection.Send(PACKETID_SC_Organization_LoadMemberListRet, 0, QList{Himself(player)} + Grown(player).Members);
    });
    answers.Answer(PACKETID_CS_Organization_LoadApplyListReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Organization_LoadApplyListRet, 0, Grown(Player::Of(connection)).Applicants);
    });
    On(answers,
       Exchange<TOrgConfirm, TFriendKeys>{PACKETID_CS_Organization_ConfirmApplyJoinGuildReq,
                                          PACKETID_SC_Organization_ConfirmApplyJoinGuildRet},
       [](Player& player, const TOrgConfirm& confirm) {
           TGuild& guild = TGuild::Of(player);
           guild.Require(DUTY_Vice);
           for (const auto& applicant : guild.Applicants)
               for (const TFriendKey& key : confirm.Keys)
                   if (confirm.Accept && key.Identifier1 == applicant.Identifier1) {
                       if (guild.Members.size() + 1 >= guild.Record.OrgMaxMemberCount) throw Refusal{Refusal::Failed};
                       guild.Members += applicant;
                       guild.Tell(applicant.PlayerName, LOG_Joined);
                   }
           for (const TFriendKey& key : confirm.Keys)
               if (Player* const applicant = World::Here().Numbered(key.Identifier1)) {
                   const quint32 wanted = std::exchange(TGuild::Of(*applicant).Applied, 0);
                   if (wanted != ORG_Players + player.Character.Identifier1) Take(guild.Members, {.Keys = {key}});
                   else if (confirm.Accept) Join(*applicant, wanted);
                   else
                       SendLetter(*applicant, player.Character.NickName, u"Guilda"_s,
                                  u"Desta vez não há lugar para você na guilda %1."_s.arg(guild.Record.OrgName()));
               }
           return Take(guild.Applicants, confirm);
       });
    On(answers, Exchange<TFriendKey>{PACKETID_CS_Organization_KickMemberReq, PACKETID_SC_Organization_KickMemberRet},
       [](Player& player, const TFriendKey& member) {
           TGuild& guild = TGuild::Of(player);
           guild.Require(DUTY_Vice);
           guild.Tell(player.Character.NickName, LOG_Kicked, guild.NameOf(member.Identifier1));
           TFriendKeys kicked;
           kicked.Keys = {member};
           Take(guild.Members, kicked);
           if (Player* const real = World::Here().Numbered(member.Identifier1)) PutOut(*real, player);
       });
    On(answers, GuildSwitchPower, [](Player& player, const TOrgSwitchPower& request) {
        TGuild& guild = TGuild::Of(player);
        guild.Require(DUTY_Leader);
        Player* const real = World::Here().Numbered(request.Identifier1);
        if (real && request.Duty == DUTY_Leader) throw Refusal{Refusal::Failed}; // it stays its founder's
        for (auto& member : guild.Members)
            if (member.Identifier1 == request.Identifier1) member.OrgDuties = request.Duty;
        if (real) {
            TGuild::Of(*real).Record.OrgPower = request.Duty;
            Tell(*real);
        }
        const QString name = guild.NameOf(request.Identifier1);
        guild.Tell(player.Character.NickName, LOG_Appointed, name);
        if (request.Duty == DUTY_Leader) {
            guild.Record.OrgPower = DUTY_Member;
            guild.Record.SetMasterName(name);
        }
    });
    for (const auto& [request, reply, duty] :
         {std::tuple(PACKETID_CS_Organization_QuitGuildReq, PACKETID_SC_Organization_QuitGuildRet, 0u),
          std::tuple(PACKETID_CS_Organization_DismissGuildReq, PACKETID_SC_Organization_DismissGuildRet, DUTY_Leader)})
        On(answers, Exchange<TNothing, quint32>{request, reply}, [duty](Player& player) {
            TGuild::Of(player).Require(duty);
            if (Player* const founder = FounderOf(player))
                Take(TGuild::Of(*founder).Members, {.Keys = {KeyOf(player.Character)}});
            for (const auto& member : TGuild::Of(player).Record.OrgId == ORG_Own ? TGuild::Of(player).Members
                                                                                 : QList<TBaseOrganizationMember>())
                if (Player* const real = World::Here().Numbered(member.Identifier1)) PutOut(*real, player);
            TGuild::Of(player).Leave();
            player.WorkOut();
            return 0u;
        });
    On(answers,
       Exchange<QString, QString>{PACKETID_CS_Organization_BoardModifyReq, PACKETID_SC_Organization_BoardModifyRet},
       [](Player& player, const QString& notice) {
           TGuild::Of(player).Require(DUTY_Vice);
           TGuild::Of(player).Record.SetOrgNotice(notice);
           if (Player* const founder = FounderOf(player)) TGuild::Of(*founder).Record.SetOrgNotice(notice);
           return notice;
       });
    answers.Answer(PACKETID_CS_Organization_GuildLogReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Organization_GuildLogRet, 0, TOrgLog{TGuild::Of(Player::Of(connection)).Log});
    });
}

TOrgUpgrade Improve(Player& player, quint32 type) {
    TGuild& guild = TGuild::Of(player);
    guild.Require(DUTY_Leader);
    const qint32 cost = qint32(guild.UpgradeCost(type));
    if (cost == 0 || guild.Record.OrgMoney < cost) throw Refusal{Refusal::Failed};
    const quint32 level = guild.Record.GetOrgActivityLevelByType(type) + 1;
    guild.Record.SetOrgActivityLevel(type, level);
    if (type == TYPE_ORGACTIVITY_CAMP) guild.SetLevel(level);
    guild.Record.OrgMoney -= cost;
    guild.Tell(player.Character.NickName, LOG_Improved,
               type == TYPE_ORGACTIVITY_CAMP            ? u"Acampamento"_s
               : type == TYPE_ORGACTIVITY_BRINDELBATTLE ? u"Guerra de guildas"_s
                                                        : u"Defesa da cidade"_s);
    return {level, type, quint32(guild.Record.OrgMoney)};
}

TOrgTechnology Research(Player& player, quint32 type) {
    TGuild& guild = TGuild::Of(player);
    auto& record = guild.Record;
    const auto found = std::ranges::find(record.OrgAddition, type, &TOrgLevelEntry::type);
    const quint32 cost = found == record.OrgAddition.end() ? 0 : TGuild::TechnologyCost(type, found->level + 1);
    if (cost == 0 || found->level >= record.OrgLevel) throw Refusal{Refusal::Failed};
    guild.PayExploit(cost);
    ++found->level;
    player.WorkOut();
    return {type, found->level, record.OrgExploit};
}

TOrgDonation Donate(Player& player, quint32 silver) {
    TGuild& guild = TGuild::Of(player);
    guild.Require(0);
    qint32& today = player.Counters[CONST_COUNTER::KEY_OrgDailyDonate];
    if (silver > DonatedMost(player) - quint32(today)) throw Refusal{Refusal::NoMoreToday};
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_SilverCoin, silver);
    today += qint32(silver);
    auto& record = guild.Record;
    record.OrgMoney += qint32(silver);
    record.OrgExploit.Add(silver / SILVER_Contribution);
    record.OrgContribution += qint32(silver / SILVER_Contribution);
    record.SelfContribution += qint32(silver / SILVER_Contribution);
    guild.Tell(player.Character.NickName, LOG_Donated, QString::number(silver));
    return {quint32(record.OrgContribution), record.OrgExploit, quint32(record.OrgMoney)};
}

void AnswersEconomy(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Organization_GetCampReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Organization_GetCampRet, 0,
                        TOrgCamp{TGuild::Of(Player::Of(connection)).Record.OrgCampData});
    });
    On(answers,
       Exchange<quint32, TOrgUpgrade>{PACKETID_CS_Organization_UpGradeReq, PACKETID_SC_Organization_UpGradeRet},
       Improve);
    On(answers,
       Exchange<quint32, TOrgTechnology>{PACKETID_CS_Organization_UpGradeGuildTechReq,
                                         PACKETID_SC_Organization_UpGradeGuildTechRet},
       Research);
    answers.Answer(PACKETID_CS_Organization_LoadGulidDepotReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Organization_LoadGulidDepotRet, 0, TGuild::Of(Player::Of(connection)).Depot);
    });
    On(answers,
       Exchange<TOrgAssign>{PACKETID_CS_Organization_AssignGulidDepotReq, PACKETID_SC_Organization_AssignGulidDepotRet},
       [](Player& player, const TOrgAssign& assign) {
           TGuild& guild = TGuild::Of(player);
           guild.Require(DUTY_Vice);
           auto& entries = guild.Depot.Entries;
           const auto found = std::ranges::find(entries, assign.Entry, &TOrgDepotEntry::Identifier);
           if (found == entries.end()) throw Refusal{Refusal::Failed};
           if (assign.Identifier1 == player.Character.Identifier1) player.Give(found->Template, found->Quantity);
           entries.erase(found);
       });
    On(answers, Exchange<quint32, TOrgDonation>{PACKETID_CS_Organization_DonateReq, PACKETID_SC_Organization_DonateRet},
       Donate);
    answers.Answer(PACKETID_CS_Organization_ActivityStatusReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const Schedule& schedule = Schedule::Of(player);
        const auto status = [&](quint32 activity) { // a beginner isn't called away from his story
            return qint8(player.Level() < LEVEL_Events ? STATUS_ORGACTIVITY_NotOpen : schedule.Status(activity));
        };
        connection.Send(PACKETID_SC_Organization_ActivityStatusRet, status(TYPE_ORGACTIVITY_BRINDELGUARD),
                        status(TYPE_ORGACTIVITY_BRINDELBATTLE), status(TYPE_ORGACTIVITY_PELMOR),
                        status(TYPE_ORGACTIVITY_TESSAL), status(TYPE_ORGACTIVITY_OLVAR),
                        status(TYPE_ORGACTIVITY_TRAITORATTACK), status(TYPE_ORGACTIVITY_AnimalSeal));
    });
    answers.Answer(PACKETID_CS_Organization_BrindelBattleReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        TBrindelBattleRank ranks{WarRanking(player), {}};
        if (const TGuild& guild = TGuild::Of(player); guild.Record.OrgId)
            ranks.Players = QList{Himself(player)} + guild.Members;
        std::ranges::stable_sort(ranks.Players, std::greater(), &TBaseOrganizationMember::Score);
        connection.Send(PACKETID_SC_Organization_BrindelBattleRet, ranks);
    });
    answers.Answer(PACKETID_CS_Organization_CityDefendInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const quint32 walls = TGuild::Of(player).Record.GetOrgActivityLevelByType(TYPE_ORGACTIVITY_BRINDELGUARD);
        TBrindelGuardRank ranks{OwnGuild(player).Members, WAVES_Level * walls};
        for (auto& member : ranks.Members)
            member.Score = qint32(TGatesFell::Of(player).Players.value(member.PlayerName));
        std::ranges::stable_sort(ranks.Members, std::greater(), &TBaseOrganizationMember::Score);
        connection.Send(PACKETID_SC_Organization_CityDefendInfoRet, ranks);
    });
}

// --- The tree

TBasicTreasureTree& TreeOf(Player& player) {
    TGuild::Of(player).Require(0);
    return TGuild::Of(player).Record.BasicTreasureTree;
}
TUserFruitInfo& FruitAt(Player& player, quint32 index) {
    auto& fruits = TreeOf(player).UserFruitInfos;
    if (index >= quint32(fruits.size())) throw Refusal{Refusal::Failed};
    return fruits[index];
}
void PayTree(Player& player, TBasicTreasureTree::TPrice what) {
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(CONST_CONFIGVALUE::BUY_PRICE)[what].ToUInt());
}
void Use(quint32& count) {
    if (count == 0) throw Refusal{Refusal::NoMoreToday};
    --count;
}
TOrgFruit Grow(quint32 index, TUserFruitInfo& fruit, quint32 kind, quint32 seconds) {
    fruit = {kind, {}, 0, Now() + seconds, 0};
    return {index, kind, fruit.FruitMatureTime};
}
UInt64 Earn(Player& player, quint32 exploit) {
    TGuild::Of(player).Record.OrgExploit.Add(exploit);
    return TGuild::Of(player).Record.OrgExploit;
}
// Whose fruit he waters has to wait for the next time.
UInt64 Water(Player& player, TUserWaterInfo& member) {
    if (member.NextWaterTime > Now()) throw Refusal{Refusal::TooEarly};
    Use(TreeOf(player).UserWaterCount);
    member.NextWaterTime = Now() + INTERVAL_Water;
    return Earn(player, 5);
}
TOrgAllWatered WaterAll(Player& player) {
    TOrgAllWatered watered;
    for (TUserWaterInfo& member : TreeOf(player).UserWaterInfos) {
        if (member.NextWaterTime > Now() || TreeOf(player).UserWaterCount == 0) continue;
        watered.Exploit = Water(player, member);
        watered.Members.Keys += KeyOf(member);
    }
    if (watered.Members.Keys.isEmpty()) throw Refusal{Refusal::TooEarly};
    return watered;
}

void AnswersTree(GameAnswers& answers) {
    answers.Answer<quint32>(PACKETID_CS_Organization_ShowReq, [](GamePlayer& connection, quint32) {
        connection.Send(PACKETID_SC_Organization_ShowRet, 0,
                        TGuild::Of(Player::Of(connection)).Record.BasicTreasureTree);
    });
    answers.Answer(PACKETID_CS_Organization_IsNewReq,
                   [](GamePlayer& connection) { connection.Send(PACKETID_SC_Organization_IsNewRet, 0); });
    On(answers,
       Exchange<quint32, TOrgPicked>{PACKETID_CS_Organization_PickUserFruitReq,
                                     PACKETID_SC_Organization_PickUserFruitRet},
       [](Player& player, quint32 index) {
           TUserFruitInfo& fruit = FruitAt(player, index);
           if (fruit.FruitMatureTime > Now()) throw Refusal{Refusal::TooEarly};
           Use(TreeOf(player).UserFruitPickCount);
           const UInt64 exploit = Earn(player, 20 * fruit.FruitID);
           return TOrgPicked{Grow(index, fruit, 1, HOUR), exploit};
       });
    On(answers,
       Exchange<quint32, TOrgFruit>{PACKETID_CS_Organization_EvolvingUserFruitReq,
                                    PACKETID_SC_Organization_EvolvingUserFruitRet},
       [](Player& player, quint32 index) {
           TUserFruitInfo& fruit = FruitAt(player, index);
           if (!TableCells(u"KamiTree"_s).contains(fruit.FruitID + 1)) throw Refusal{Refusal::Failed};
           PayTree(player, TBasicTreasureTree::PRICE_Evolve);
           return Grow(index, fruit, fruit.FruitID + 1, 1800);
       });
    On(answers,
       Exchange<quint32, TOrgRipened>{PACKETID_CS_Organization_RipeningUserFruitReq,
                                      PACKETID_SC_Organization_RipeningUserFruitRet},
       [](Player& player, quint32 index) {
           TUserFruitInfo& fruit = FruitAt(player, index);
           PayTree(player, TBasicTreasureTree::PRICE_Ripen);
           fruit.FruitMatureTime = 0;
           return TOrgRipened{index};
       });
    On(answers,
       Exchange<TFriendKey, TOrgWatered>{PACKETID_CS_Organization_WateringUserFruitReq,
                                         PACKETID_SC_Organization_WateringUserFruitRet},
       [](Player& player, const TFriendKey& key) {
           auto& members = TreeOf(player).UserWaterInfos;
           const auto member = std::ranges::find(members, key.Identifier1, &TUserWaterInfo::Identifier1);
           if (member == members.end()) throw Refusal{Refusal::Failed};
           return TOrgWatered{key, Water(player, *member)};
       });
    On(answers,
       Exchange<TNothing, TOrgAllWatered>{PACKETID_CS_AutoWatering_User_Fruit_Req,
                                          PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret},
       WaterAll);
    // The fruit of all: each watering makes it ripe sooner.
    On(answers,
       Exchange<TNothing, UInt64>{PACKETID_CS_Organization_WateringGuildFruitReq,
                                  PACKETID_SC_Organization_WateringGuildFruitRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           Use(tree.UserWaterCount);
           tree.OrgFruitMatureTimes -= 120;
           FruitAt(player, TBasicTreasureTree::INDEX_OrgFruit).FruitMatureTime = tree.OrgFruitMatureTimes;
           return Earn(player, 5);
       });
    On(answers,
       Exchange<TNothing, TOrgAllPicked>{PACKETID_CS_Organization_PickGuildFruitReq,
                                         PACKETID_SC_Organization_PickGuildFruitRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           if (tree.IsPickOrgFruit) throw Refusal{Refusal::NoMoreToday};
           if (tree.OrgFruitMatureTimes > Now()) throw Refusal{Refusal::TooEarly};
           tree.IsPickOrgFruit = 1;
           tree.OrgFruitMatureTimes = Now() + TIME_OrgFruit;
           FruitAt(player, TBasicTreasureTree::INDEX_OrgFruit).FruitMatureTime = tree.OrgFruitMatureTimes;
           const UInt64 exploit = Earn(player, 100);
           return TOrgAllPicked{++tree.OrgFruitPickCount, KeyOf(player.Character), exploit};
       });
    On(answers, Exchange<TNothing, TOrgPush>{PACKETID_CS_Organization_AddExpReq, PACKETID_SC_Organization_AddExpRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           if (tree.PushChakaraCDTime > Now()) throw Refusal{Refusal::TooEarly};
           Use(tree.PushChakaraCount);
           tree.PushChakaraCDTime = Now() + 60;
           TGuild::Of(player).SetTreeExperience(tree.TreeCurrentExp + 60);
           const UInt64 exploit = Earn(player, 10);
           return TOrgPush{tree.TreeCurrentExp, tree.PushChakaraCDTime, exploit};
       });
    On(answers, Exchange<TNothing>{PACKETID_CS_Organization_BuyAddExpCntReq, PACKETID_SC_Organization_BuyAddExpCntRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           if (tree.AddPushChakaraRestCount == 0) throw Refusal{Refusal::NoMoreToday};
           PayTree(player, TBasicTreasureTree::PRICE_Push);
           --tree.AddPushChakaraRestCount;
           ++tree.PushChakaraCount;
       });
    On(answers,
       Exchange<TNothing>{PACKETID_CS_Organization_ReduceAddExpCDReq, PACKETID_SC_Organization_ReduceAddExpCDRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           if (tree.PushChakaraCDTime <= Now()) return;
           PayTree(player, TBasicTreasureTree::PRICE_Pause);
           tree.PushChakaraCDTime = 0;
       });
}
} // namespace

bool AreInOneGuild(Player& player, Player& other) {
    const auto guild = [](Player& each) {
        const quint32 own = TGuild::Of(each).Record.OrgId;
        return own == ORG_Own ? ORG_Players + each.Character.Identifier1 : own;
    };
    return guild(player) != 0 && guild(player) == guild(other);
}

TOwnGuild OwnGuild(Player& player) {
    const TGuild& guild = Grown(player);
    if (guild.Record.OrgId == 0) return {};
    return {guild.Record.OrgId, guild.Record.OrgName(), QList{Himself(player)} + guild.Members};
}
QList<TBaseOrganiztionList> OtherGuilds(Player& player) {
    QList<TBaseOrganiztionList> guilds{{8, 1, u"Folhas de Outono"_s, u"Mizuki"_s, 3},
                                       {9, 2, u"Vento do Norte"_s, u"Takeo"_s, 2},
                                       {10, 3, u"Garras de Ferro"_s, u"Sora"_s, 1}};
    for (auto& guild : guilds) {
        guild.OrgMembers =
            quint32(MembersOf(player, guild.OrgID).size()) + (guild.OrgID == TGuild::Of(player).Record.OrgId);
        guild.OrgMaxMemberCount = TableCells(u"OrganizationBase"_s)[guild.OrgLevel][u"OrgMaxNumber"_s].toUInt();
    }
    return guilds;
}

QList<TRivalPlayer> MembersOf(Player& player, quint32 guild) {
    QList<TRivalPlayer> members;
    if (guild == ORG_Own)
        for (const auto& member : TGuild::Of(player).Members) members += Acquaintance(player, member.Identifier1);
    else
        for (const TRivalPlayer& one : Villagers(player))
            if (one.Guild == guild) members += one;
    return members;
}

QList<TBaseOrganiztionList> WarRanking(Player& player) {
    auto guilds = OtherGuilds(player);
    const TGuild& own = TGuild::Of(player);
    if (own.Record.OrgId == ORG_Own) guilds += own.Listed(0);
    for (auto& guild : guilds) guild.Score = qint32(own.GuildScores.value(guild.OrgID));
    std::ranges::stable_sort(guilds, std::greater(), &TBaseOrganiztionList::Score);
    for (quint32 rank = 0; auto& guild : guilds) guild.Rank = ++rank;
    return guilds;
}

void CountWar(Player& player, const QHash<quint32, quint32>& guilds, const QHash<quint32, quint32>& members) {
    TGuild& own = TGuild::Of(player);
    for (const auto& [guild, wins] : guilds.asKeyValueRange()) own.GuildScores[guild] += wins;
    for (auto& member : own.Members) member.Score += qint32(members.value(member.Identifier1));
    own.WarScore += members.value(player.Character.Identifier1);
}

void AnswersGuild(GameAnswers& answers) {
    Player::Strengthen(u"Guild"_s, Strengthen);
    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        Decide(player);
        connection.Every(TIME_Applicant, u"Guild"_s, [&player] { Attract(player); });
    });
    AnswersMembers(answers);
    AnswersEconomy(answers);
    AnswersTree(answers);
}
