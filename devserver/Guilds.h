#pragma once

#include "Logics/Organization/TBaseOrganization.h"
#include "devserver/OwnGuild.h"
#include "devserver/SharedPrice.h"

inline constexpr qint32 SILVER_Contribution = 100; // for one point

// A guild of this server, as all its members have it.
struct TGuild {
    enum : quint32 { LOG_Joined = 1, LOG_Left, LOG_Kicked, LOG_Appointed, LOG_Donated, LOG_Improved };

    TBaseOrganization Record;                           // without what each member has for himself
    QList<TBaseOrganizationMember> Members, Applicants; // the invented ones; who plays here knows his own place
    QHash<quint32, quint32> Unwanted;                   // when they were refused or put out: for a day they stay away
    QList<TOrgLogEntry> Log;
    TOrgDepot Depot;
    quint32 Prized = 0;         // when it was given the last prize
    qint32 BeastCalls = 0;      // of the one that it has sealed
    QSet<quint32> BeastHunters; // who has signed up for it, by their numbers

    static TGuild Founded(const QString& name, quint32 level = 1);
    void SetLevel(quint32 level);
    void SetTreeExperience(quint32 experience);
    void Tell(const QString& who, quint32 verb, const QString& object = {});
    void Fields(FieldVisitor& v) {
        v("Record", Record)("Camp", Record.OrgCampData)("Tree", Record.BasicTreasureTree)("Members", Members);
        v("Applicants", Applicants)("Unwanted", Unwanted)("Log", Log)("Depot", Depot)("Prized", Prized);
        v("BeastCalls", BeastCalls)("BeastHunters", BeastHunters);
    }
};
inline constexpr quint32 GUILD_Founded = 100'000; // and the founder's number, or more: others are the invented people's
QMap<quint32, TGuild>& Guilds();                  // by their numbers, if anybody who plays here is in them

// The victories in all wars, by the numbers of the guilds and of their members.
struct TGuildWars {
    QHash<quint32, quint32> Guilds, Members;
    void Fields(FieldVisitor& v) { v("Guilds", Guilds)("Members", Members); }
    static TGuildWars& All();
};

// What a player has for himself.
struct TGuildMember {
    TGuildMember() = default;
    explicit TGuildMember(Player& player);
    static TGuildMember& Of(Player& player) { return player.State<TGuildMember>(u"GuildMember"_s); }

    quint32 Guild = 0, Applied = 0; // numbers of guilds; 0: none
    quint32 Duty = DUTY_Member;
    qint32 Contribution = 0;
    quint32 LastLogin = 0;
    quint32 Founded = 0;                     // the number of his last guild: the next one has nothing of it
    UInt64 Exploit;                          // stays his when he leaves
    TBasicTreasureTree Tree;                 // his own fruits, and what he may still do today
    QHash<quint32, quint32> GuildWins, Wins; // in the wars, from before all shared them
    QHash<quint32, TSharedPrice> Technologies;

    void Enter(quint32 guild, quint32 duty = DUTY_Member); // 0: leaves
    void NewDay();
    void Fields(FieldVisitor& v) {
        v("Guild", Guild)("Applied", Applied)("Duty", Duty)("Contribution", Contribution)("LastLogin", LastLogin);
        v("Founded", Founded)("Exploit", Exploit)("Tree", Tree)("GuildWins", GuildWins)("Wins", Wins);
    }
};

TGuild* FindGuild(Player& player);                           // that he is in, or none
TGuild& GuildOf(Player& player, quint32 duty = DUTY_Member); // refuses who has none, or isn't as high in it
QList<Player*> PlayersIn(quint32 guild);
QList<TBaseOrganizationMember> MembersIn(Player& viewer, quint32 guild); // all: he himself first, if he is in it
QList<TBaseOrganizationMember> ApplicantsFor(Player& viewer, quint32 guild);
TBaseOrganizationMember Member(const TRivalPlayer& one, quint32 duty = DUTY_Member);
QList<TOrgLevelEntry> TechnologiesOf(Player& player);
