#include "Logics/Organization/TBaseOrganization.h"
#include "Processors/Game/Lobby/Guild/GuildPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Schedule.h"

#include <QDateTime>

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
constexpr qsizetype MOST_Log = 40;
constexpr quint32 DUTY_Leader = 2, INTERVAL_Water = 6 * 3600;
enum : quint32 { LOG_Joined = 1, LOG_Left, LOG_Kicked, LOG_Appointed, LOG_Donated, LOG_Improved };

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
        if (row[u"PlayerLevel"_s].toUInt() <= player.Heros[0].Hero.Level)
            most = std::max(most, row[u"DevotionSivMax"_s].toUInt());
    return most;
}

// The guild that the players of this server found, run or leave.
struct TGuild {
    TBaseOrganization Record;
    QList<TBaseOrganizationMember> Members, Applicants;
    QList<TOrgLogEntry> Log;
    TOrgDepot Depot;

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
    static quint32 TechnologyCost(quint32 type, quint32 level) {
        static const QString columns[]{u"AtkConsume"_s, u"PhysDefConsume"_s, u"MagDefConsume"_s, u"LifeConsume"_s,
                                       u"SpeedConsume"_s};
        return type - 1 < std::size(columns) ? TableCells(u"OrganizationAddition"_s)[level][columns[type - 1]].toUInt()
                                             : 0;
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
    // By its founder, who is alone in it.
    void Found(const QString& name) {
        const UInt64 exploit = Record.OrgExploit; // goes with the player
        *this = {};
        Record.OrgId = 7;
        Record.SetOrgName(name);
        SetLevel(1);
        Record.OrgExploit = exploit;
        Record.OrgPower = 2;
        Record.OrgAddition = {{1, 0}, {2, 0}, {3, 0}, {4, 0}, {5, 0}};
        Record.OrgCampData = {
            {TYPE_ORGACTIVITY_CAMP, 1}, {TYPE_ORGACTIVITY_BRINDELGUARD, 1}, {TYPE_ORGACTIVITY_BRINDELBATTLE, 1}};
        auto& tree = Record.BasicTreasureTree;
        tree.UserFruitInfos = {{1, {}, 0, 0, 0},
                               {2, {}, 0, Now() + 3000, 0},
                               {1, {}, 0, Now() + 7000, 0},
                               {3, {}, 0, Now() + 60, 0},
                               {3, {}, 0, Now() + 600, 0}};
        tree.UserFruitPickCount = 4;
        tree.UserWaterCount = 6;
        tree.OrgFruitMatureTimes = Now() + 600;
        tree.PushChakaraCount = 5;
        tree.AddPushChakaraRestCount = 3;
        SetTreeExperience(0);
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
};

// The one that is there at the start.
TGuild LuaNova() {
    TGuild guild;
    guild.Found(u"Lua Nova"_s);
    auto& record = guild.Record;
    guild.SetLevel(2);
    record.OrgCampData[0].level = 2;
    record.SetOrgNotice(u"Bem-vindos! Doem todo dia e reguem a árvore."_s);
    record.OrgMoney = 180'000;
    record.OrgContribution = 5200;
    record.OrgExploit = UInt64(900);
    record.OrgAddition = {{1, 1}, {2, 1}, {3, 0}, {4, 1}, {5, 0}};
    record.BasicTreasureTree.UserWaterInfos = {{0, 9001, 0}, {0, 9002, 0}, {0, 9003, Now() + 5000}};
    record.BasicTreasureTree.OperatingShowInfos = {{2, 0, u"Ayame"_s, 0, 60, 2}, {1, 0, u"Renji"_s, 0, 60, 1}};
    guild.SetTreeExperience(150);
    guild.Members = {Member(9001, u"Renji"_s, 46, 1), Member(9002, u"Ayame"_s, 41, 0),  Member(9003, u"Kaito"_s, 38, 0),
                     Member(9004, u"Suzu"_s, 35, 0),  Member(9005, u"Hiroto"_s, 33, 0), Member(9006, u"Mei"_s, 31, 0)};
    guild.Applicants = {Member(9011, u"Hana"_s, 29, 0), Member(9012, u"Daichi"_s, 33, 0)};
    guild.Depot.Entries = {{UInt64(1), 14100001, 5}, {UInt64(2), 14100002, 2}};
    guild.Log = {{u"Ayame"_s, LOG_Donated, u"2000"_s, Now() - 4000}, {u"Renji"_s, LOG_Joined, {}, Now() - 90'000}};
    return guild;
}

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
    const auto guild = Latest = std::make_shared<TGuild>(LuaNova());

    answers.Answer(PACKETID_CS_Organization_GetGulidInfoReq, [guild](GamePlayer& player) {
        guild->Record.OrgMembers = quint32(guild->Members.size()) + 1;
        if (guild->Record.OrgPower == DUTY_Leader) guild->Record.SetMasterName(Player::Of(player).Character.NickName);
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
                    if (confirm.Accept && key.Identifier1 == applicant.Identifier1) {
                        guild->Members += applicant;
                        guild->Tell(applicant.PlayerName, LOG_Joined);
                    }
            player.Send(PACKETID_SC_Organization_ConfirmApplyJoinGuildRet, 0, Take(guild->Applicants, confirm));
        });
    answers.Answer<TFriendKey>(
        PACKETID_CS_Organization_KickMemberReq, [guild](GamePlayer& player, const TFriendKey& member) {
            TFriendKeys kicked;
            kicked.Keys = {member};
            guild->Tell(Player::Of(player).Character.NickName, LOG_Kicked, guild->NameOf(member.Identifier1));
            Take(guild->Members, kicked);
            player.Send(PACKETID_SC_Organization_KickMemberRet, 0);
        });
    answers.Answer<TOrgSwitchPower>(PACKETID_CS_Organization_SwitchPowerReq,
                                    [guild](GamePlayer& player, const TOrgSwitchPower& request) {
                                        for (auto& member : guild->Members)
                                            if (member.Identifier1 == request.Identifier1)
                                                member.OrgDuties = request.Duty;
                                        const QString name = guild->NameOf(request.Identifier1);
                                        guild->Tell(Player::Of(player).Character.NickName, LOG_Appointed, name);
                                        if (request.Duty == DUTY_Leader) {
                                            guild->Record.OrgPower = 0;
                                            guild->Record.SetMasterName(name);
                                        }
                                        player.Send(PACKETID_SC_Organization_SwitchPowerRet, 0, request.Duty);
                                    });
    for (const auto& [request, reply] :
         {std::pair(PACKETID_CS_Organization_QuitGuildReq, PACKETID_SC_Organization_QuitGuildRet),
          std::pair(PACKETID_CS_Organization_DismissGuildReq, PACKETID_SC_Organization_DismissGuildRet)})
        answers.Answer(request, [guild, reply](GamePlayer& player) {
            const UInt64 exploit = guild->Record.OrgExploit;
            *guild = {};
            guild->Record.OrgExploit = exploit;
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
        guild->Tell(Player::Of(player).Character.NickName, LOG_Improved,
                    type == TYPE_ORGACTIVITY_CAMP            ? u"Acampamento"_s
                    : type == TYPE_ORGACTIVITY_BRINDELBATTLE ? u"Guerra de guildas"_s
                                                             : u"Defesa da cidade"_s);
        player.Send(PACKETID_SC_Organization_UpGradeRet, 0, TOrgUpgrade{level, type, quint32(guild->Record.OrgMoney)});
    });
    On(answers,
       Exchange<quint32, TOrgTechnology>{PACKETID_CS_Organization_UpGradeGuildTechReq,
                                         PACKETID_SC_Organization_UpGradeGuildTechRet},
       [guild](Player&, quint32 type) {
           auto& record = guild->Record;
           const auto found = std::ranges::find(record.OrgAddition, type, &TOrgLevelEntry::type);
           const quint32 cost = found == record.OrgAddition.end() ? 0 : TGuild::TechnologyCost(type, found->level + 1);
           if (cost == 0 || found->level >= record.OrgLevel) throw Refusal{Refusal::Failed};
           guild->PayExploit(cost);
           return TOrgTechnology{type, ++found->level, record.OrgExploit};
       });
    answers.Answer(PACKETID_CS_Organization_LoadGulidDepotReq, [guild](GamePlayer& player) {
        player.Send(PACKETID_SC_Organization_LoadGulidDepotRet, 0, guild->Depot);
    });
    answers.Answer<TOrgAssign>(
        PACKETID_CS_Organization_AssignGulidDepotReq, [guild](GamePlayer& player, const TOrgAssign& assign) {
            auto& entries = guild->Depot.Entries;
            const auto found = std::ranges::find(entries, assign.Entry, &TOrgDepotEntry::Identifier);
            if (found == entries.end()) return player.Send(PACKETID_SC_Organization_AssignGulidDepotRet, 1);
            Player& state = Player::Of(player);
            if (assign.Identifier1 == state.Character.Identifier1) state.Give(found->Template, found->Quantity);
            entries.erase(found);
            player.Send(PACKETID_SC_Organization_AssignGulidDepotRet, 0);
        });
    On(answers, Exchange<quint32, TOrgDonation>{PACKETID_CS_Organization_DonateReq, PACKETID_SC_Organization_DonateRet},
       [guild](Player& player, quint32 silver) {
           qint32& today = player.Counters[CONST_COUNTER::KEY_OrgDailyDonate];
           if (silver > DonatedMost(player) - quint32(today)) throw Refusal{Refusal::NoMoreToday};
           player.Pay(CONST_CHARACTER::BASEINFOINDEX_SilverCoin, silver);
           today += qint32(silver);
           auto& record = guild->Record;
           record.OrgMoney += qint32(silver);
           record.OrgExploit.Add(silver / 100);
           record.OrgContribution += qint32(silver / 100);
           guild->Tell(player.Character.NickName, LOG_Donated, QString::number(silver));
           return TOrgDonation{quint32(record.OrgContribution), record.OrgExploit, quint32(record.OrgMoney)};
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
    auto* tree = &guild->Record.BasicTreasureTree;
    const auto fruitAt = [guild, tree](quint32 index) -> TUserFruitInfo& {
        if (index >= quint32(tree->UserFruitInfos.size())) throw Refusal{Refusal::Failed};
        return tree->UserFruitInfos[index];
    };
    const auto use = [](quint32& count) {
        if (count == 0) throw Refusal{Refusal::NoMoreToday};
        --count;
    };
    const auto grow = [](quint32 index, TUserFruitInfo& fruit, quint32 kind, quint32 seconds) {
        fruit = {kind, {}, 0, Now() + seconds, 0};
        return TOrgFruit{index, kind, fruit.FruitMatureTime};
    };
    On(answers,
       Exchange<quint32, TOrgPicked>{PACKETID_CS_Organization_PickUserFruitReq,
                                     PACKETID_SC_Organization_PickUserFruitRet},
       [=](Player&, quint32 index) {
           TUserFruitInfo& fruit = fruitAt(index);
           if (fruit.FruitMatureTime > Now()) throw Refusal{Refusal::TooEarly};
           use(tree->UserFruitPickCount);
           guild->Record.OrgExploit.Add(20 * fruit.FruitID);
           return TOrgPicked{grow(index, fruit, 1, 3600), guild->Record.OrgExploit};
       });
    On(answers,
       Exchange<quint32, TOrgFruit>{PACKETID_CS_Organization_EvolvingUserFruitReq,
                                    PACKETID_SC_Organization_EvolvingUserFruitRet},
       [=](Player&, quint32 index) {
           TUserFruitInfo& fruit = fruitAt(index);
           if (!TableCells(u"KamiTree"_s).contains(fruit.FruitID + 1)) throw Refusal{Refusal::Failed};
           return grow(index, fruit, fruit.FruitID + 1, 1800);
       });
    On(answers,
       Exchange<quint32, TOrgRipened>{PACKETID_CS_Organization_RipeningUserFruitReq,
                                      PACKETID_SC_Organization_RipeningUserFruitRet},
       [=](Player&, quint32 index) {
           fruitAt(index).FruitMatureTime = 0;
           return TOrgRipened{index};
       });
    // Whose fruit he waters has to wait for the next time.
    const auto water = [=](TUserWaterInfo& member) {
        if (member.NextWaterTime > Now()) throw Refusal{Refusal::TooEarly};
        use(tree->UserWaterCount);
        member.NextWaterTime = Now() + INTERVAL_Water;
        guild->Record.OrgExploit.Add(5);
    };
    On(answers,
       Exchange<TFriendKey, TOrgWatered>{PACKETID_CS_Organization_WateringUserFruitReq,
                                         PACKETID_SC_Organization_WateringUserFruitRet},
       [=](Player&, const TFriendKey& key) {
           const auto member = std::ranges::find(tree->UserWaterInfos, key.Identifier1, &TUserWaterInfo::Identifier1);
           if (member == tree->UserWaterInfos.end()) throw Refusal{Refusal::Failed};
           water(*member);
           return TOrgWatered{key, guild->Record.OrgExploit};
       });
    On(answers,
       Exchange<TNothing, TOrgAllWatered>{PACKETID_CS_AutoWatering_User_Fruit_Req,
                                          PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret},
       [=](Player&) {
           TOrgAllWatered watered;
           for (TUserWaterInfo& member : tree->UserWaterInfos) {
               if (member.NextWaterTime > Now() || tree->UserWaterCount == 0) continue;
               water(member);
               watered.Members.Keys += KeyOf(member);
           }
           if (watered.Members.Keys.isEmpty()) throw Refusal{Refusal::TooEarly};
           watered.Exploit = guild->Record.OrgExploit;
           return watered;
       });
    // The fruit of all: each watering makes it ripe sooner.
    On(answers,
       Exchange<TNothing, UInt64>{PACKETID_CS_Organization_WateringGuildFruitReq,
                                  PACKETID_SC_Organization_WateringGuildFruitRet},
       [=](Player&) {
           use(tree->UserWaterCount);
           tree->OrgFruitMatureTimes -= 120;
           fruitAt(TBasicTreasureTree::INDEX_OrgFruit).FruitMatureTime = tree->OrgFruitMatureTimes;
           guild->Record.OrgExploit.Add(5);
           return guild->Record.OrgExploit;
       });
    On(answers,
       Exchange<TNothing, TOrgAllPicked>{PACKETID_CS_Organization_PickGuildFruitReq,
                                         PACKETID_SC_Organization_PickGuildFruitRet},
       [=](Player& player) {
           if (tree->IsPickOrgFruit) throw Refusal{Refusal::NoMoreToday};
           if (tree->OrgFruitMatureTimes > Now()) throw Refusal{Refusal::TooEarly};
           tree->IsPickOrgFruit = 1;
           guild->Record.OrgExploit.Add(100);
           return TOrgAllPicked{++tree->OrgFruitPickCount, KeyOf(player.Character), guild->Record.OrgExploit};
       });
    On(answers, Exchange<TNothing, TOrgPush>{PACKETID_CS_Organization_AddExpReq, PACKETID_SC_Organization_AddExpRet},
       [=](Player&) {
           if (tree->PushChakaraCDTime > Now()) throw Refusal{Refusal::TooEarly};
           use(tree->PushChakaraCount);
           tree->PushChakaraCDTime = Now() + 60;
           guild->SetTreeExperience(tree->TreeCurrentExp + 60);
           guild->Record.OrgExploit.Add(10);
           return TOrgPush{tree->TreeCurrentExp, tree->PushChakaraCDTime, guild->Record.OrgExploit};
       });
    On(answers, Exchange<TNothing>{PACKETID_CS_Organization_BuyAddExpCntReq, PACKETID_SC_Organization_BuyAddExpCntRet},
       [=](Player&) {
           use(tree->AddPushChakaraRestCount);
           ++tree->PushChakaraCount;
       });
    On(answers,
       Exchange<TNothing>{PACKETID_CS_Organization_ReduceAddExpCDReq, PACKETID_SC_Organization_ReduceAddExpCDRet},
       [=](Player&) { tree->PushChakaraCDTime = 0; });
}
