/*
 * Keeps the guilds: who is in them, what they own and research, their tree, and their ranking in
 * the war. Guilds() holds what all members share, by the number of the guild, while TGuildMember
 * in the state of each player holds his duty, application, exploit and his own view of the tree.
 * Handlers check the duty, change one or both of these, and then send the new state to the other
 * members with TellOthers or a narrower message. Invented people fill the guilds beside the
 * players; an invented guild gets an entry in Guilds() only when a player joins it, and loses it
 * when the last player goes. AnswersGuild ties it together, with the hooks for strength and
 * farewell and the timers of each connection.
 */
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Guilds.h"
#include "devserver/Letters.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
constexpr quint32 GATES = 2;                                          // of the city, each with its defenders
constexpr quint32 INTERVAL_Water = 6 * HOUR, TIME_Water = 2 * MINUTE; // by which it makes fruits ripe sooner
constexpr quint32 TIME_OrgFruit = HOUR, KIND_OrgFruit = 3, EXPERIENCE_Push = 60;
constexpr int TIME_Decision = 8'000; // in which an invented leader decides on an application
constexpr int TIME_Applicant = 30'000, TIME_Look = 5'000;
constexpr qsizetype MOST_Applicants = 3, MOST_Pushes = 4, LENGTH_Name = 16; // as MC_OrgCreate.svg has it
constexpr qint16 ATTACHMENT_Article = 1;

// What the tree's answers hold.
struct TOrgPicked {
    TOrgFruit Next;
    UInt64 Exploit;
    template <class V> void Fields(V& v) { v("Next", Next)("Exploit", Exploit); }
};
struct TOrgRipened {
    // EvolveTime stays 0 in the answer to ripening, the same value that the fruit gets as its
    // time: ripe already.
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

// For anything that has both halves of the identifier, such as a character or an entry of those
// who can be watered.
template <class T> TFriendKey KeyOf(const T& player) {
    TFriendKey key;
    key.Identifier0 = player.Identifier0;
    key.Identifier1 = player.Identifier1;
    return key;
}

// The highest limit among the rows that his level has reached, whatever their order; 0 if he is
// below them all.
quint32 DonatedMost(const Player& player) { // each day
    quint32 most = 0;
    for (const auto& row : TableRows(u"OrganizationDevotion"_s))
        if (row[u"PlayerLevel"_s].toUInt() <= player.Level()) most = std::max(most, row[u"DevotionSivMax"_s].toUInt());
    return most;
}

// The price stands in the row of the present level, but a next level must exist: at level 3 the
// row 4 has to be there and the cost is read from row 3. 0 means that there is nothing to buy, and
// Improve refuses it. A type that is neither camp nor battle is priced as the guard.
quint32 UpgradeCost(const TGuild& guild, quint32 type) {
    const quint32 level = guild.Record.GetOrgActivityLevelByType(type);
    if (!TableCells(u"OrganizationBase"_s).contains(level + 1)) return 0;
    const auto row = TableCells(u"OrganizationBase"_s)[level];
    return row[type == TYPE_ORGACTIVITY_CAMP            ? u"CampUpgradeMoney"_s
               : type == TYPE_ORGACTIVITY_BRINDELBATTLE ? u"BrindelbattleUpgradeMoney"_s
                                                        : u"BrindelguardUpgradeMoney"_s]
        .toUInt();
}
// The level is the one to be reached. Types run from 1 to 5; for 0 the subtraction wraps to a huge
// number, fails the comparison and gives 0 like any unknown type, which Research takes as a
// refusal.
quint32 TechnologyCost(quint32 type, quint32 level) {
    static const QString columns[]{u"AtkConsume"_s, u"PhysDefConsume"_s, u"MagDefConsume"_s, u"LifeConsume"_s,
                                   u"SpeedConsume"_s};
    return type - 1 < std::size(columns) ? TableCells(u"OrganizationAddition"_s)[level][columns[type - 1]].toUInt() : 0;
}

// Gives an iterator into the list of the caller, or its end, so the list has to outlive the
// result.
template <class M> auto Find(M& members, quint32 number) {
    return std::ranges::find(members, number, &TBaseOrganizationMember::Identifier1);
}
// Empty if nobody leads; Greet uses that to find a guild without a leader.
QString MasterOf(const QList<TBaseOrganizationMember>& members) {
    const auto master = std::ranges::find(members, DUTY_Leader, &TBaseOrganizationMember::OrgDuties);
    return master == members.end() ? QString() : master->PlayerName;
}

// --- What they see of it

void TellApplicants(Player& officer, quint32 guild) {
    officer.Send(PACKETID_SC_Organization_NewApplyListRet, qint32(ApplicantsFor(officer, guild).size()));
}
// Also for somebody without a guild, who gets an empty record with his own application and
// exploit. Only leaders and vice leaders hear how many have applied.
void Tell(Player& player) {
    const TGuildMember& own = TGuildMember::Of(player);
    TBaseOrganization seen;
    if (const TGuild* const guild = FindGuild(player)) {
        const auto members = MembersIn(player, own.Guild);
        // A copy: the number, the count of members and the master's name are filled in for this
        // viewer and don't go into the shared record.
        seen = guild->Record;
        seen.OrgId = own.Guild;
        seen.OrgMembers = quint32(members.size());
        seen.SetMasterName(MasterOf(members));
    }
    seen.OrgPower = own.Duty;
    seen.OrgApplied = own.Applied;
    seen.SelfContribution = own.Contribution;
    seen.OrgExploit = own.Exploit;
    player.Send(PACKETID_SC_Organization_GetGulidInfoRet, seen);
    if (own.Duty != DUTY_Member) TellApplicants(player, own.Guild);
}
void TellMembers(Player& player) {
    player.Send(PACKETID_SC_Organization_LoadMemberListRet, 0, MembersIn(player, TGuildMember::Of(player).Guild));
}
void TellCamp(Player& player) {
    const TGuild* const guild = FindGuild(player);
    player.Send(PACKETID_SC_Organization_GetCampRet, 0,
                TOrgCamp{guild ? guild->Record.OrgCampData : QList<TOrgLevelEntry>()});
}
// Sends all three views to each member who is connected. The one left out is usually he who asked,
// as he gets an answer of his own.
void TellAll(quint32 guild, const Player* but = nullptr) {
    for (Player* member : PlayersIn(guild)) {
        if (member == but || !member->Connection) continue;
        Tell(*member);
        TellMembers(*member);
        TellCamp(*member);
    }
}
void TellOthers(Player& player) { TellAll(TGuildMember::Of(player).Guild, &player); }

// The guild has to be in Guilds() already, since [] would otherwise add an empty one.
TBaseOrganiztionList Listed(Player& viewer, quint32 number, quint32 rank) {
    const TBaseOrganization& record = Guilds()[number].Record;
    const auto members = MembersIn(viewer, number);
    return {number,
            rank,
            record.OrgName(),
            MasterOf(members),
            record.OrgLevel,
            quint32(members.size()),
            record.OrgMaxMemberCount};
}
// The three invented guilds come first, then those in Guilds() that aren't listed yet. An invented
// guild that a player has joined is in both and must appear once. Ranks go on from the length of
// the list: the first one added is 4.
QList<TBaseOrganiztionList> AllGuilds(Player& viewer) {
    auto all = OtherGuilds(viewer);
    for (const quint32 number : Guilds().keys())
        if (!std::ranges::count(all, number, &TBaseOrganiztionList::OrgID))
            all += Listed(viewer, number, quint32(all.size()) + 1);
    return all;
}

// --- Who is in it

bool IsFull(Player& viewer, quint32 guild) {
    return MembersIn(viewer, guild).size() >= qsizetype(Guilds().value(guild).Record.OrgMaxMemberCount);
}

// The beast that others of his guild are called to is his, too.
void FollowCall(Player& player) {
    quint32 status = STATUS_ORGACTIVITY_NotOpen;
    if (FindGuild(player))
        for (Player* other : PlayersIn(TGuildMember::Of(player).Guild))
            if (Schedule::Of(*other).Status(TYPE_ORGACTIVITY_AnimalSeal) == STATUS_ORGACTIVITY_Battle)
                status = STATUS_ORGACTIVITY_Battle;
    Schedule::Of(player).Set(player, TYPE_ORGACTIVITY_AnimalSeal, status);
}

// Reached from Decide or from Confirm, which have done the checking; a number that isn't listed
// changes no guild. The loop goes over a copy of the list, so the name and master in it stay valid
// while Guilds() changes.
void Join(Player& player, quint32 wanted) {
    for (const auto& listed : AllGuilds(player)) {
        if (listed.OrgID != wanted) continue;
        if (!Guilds().contains(wanted)) { // one of the invented people
            TGuild guild = TGuild::Founded(listed.OrgName, listed.OrgLevel);
            guild.Record.OrgMoney = qint32(30'000 * listed.OrgLevel);
            // Has to be collected before the guild is stored: MembersOf adds the villagers by
            // their guild number only while Guilds() doesn't contain it.
            for (const TRivalPlayer& one : MembersOf(player, wanted))
                guild.Members += Member(one, one.Name == listed.MasterName ? DUTY_Leader : DUTY_Member);
            Guilds()[wanted] = guild;
        }
        // He enters first, so that the news and the views sent to the others already count him.
        TGuildMember::Of(player).Enter(wanted);
        Guilds()[wanted].Tell(player.Character.NickName, TGuild::LOG_Joined);
        SendLetter(player, listed.MasterName, u"Boas-vindas!"_s,
                   u"Agora você faz parte da guilda %1."_s.arg(listed.OrgName));
        TellOthers(player);
    }
    FollowCall(player);
    // The technologies of the guild count for his heroes from now on, through Strengthen. Leave
    // works them out again for the opposite reason.
    player.WorkOut();
    Tell(player);
}

// For players only; the duty of an invented member is changed in the list of the guild. The duty
// is used as an index into the three names, so it must be from 0 to 2, as Appoint makes sure.
void Entrust(Player& member, quint32 duty, const Player& by) {
    constexpr Text names[]{u"membro", u"vice-presidente", u"presidente"};
    TGuildMember::Of(member).Duty = duty;
    TGuild& guild = GuildOf(member);
    guild.Tell(by.Character.NickName, TGuild::LOG_Appointed, member.Character.NickName);
    SendLetter(member, by.Character.NickName, u"Guilda"_s,
               u"Agora você é %1 da guilda %2."_s.arg(QString(names[duty]), guild.Record.OrgName()));
}

// The last one who plays here takes it with him. A leader is followed by the highest of them, who has given most.
void Leave(Player& player) {
    TGuildMember& own = TGuildMember::Of(player);
    // Read before Enter(0), which overwrites them; from then on PlayersIn no longer gives him.
    const quint32 guild = own.Guild, duty = own.Duty;
    own.Enter(0);
    const auto others = PlayersIn(guild);
    if (others.isEmpty()) {
        // References to the guild are dead after this, so callers must finish with it before they
        // call Leave. Invented members don't keep it: a founded guild is gone, and an invented one
        // is again as it was before anyone joined.
        Guilds().remove(guild);
    } else {
        // Duty weighs before contribution: a vice leader who gave 10 goes before a member who gave
        // 500.
        const auto rank = [](Player* other) {
            return std::pair(TGuildMember::Of(*other).Duty, TGuildMember::Of(*other).Contribution);
        };
        if (duty == DUTY_Leader) Entrust(**std::ranges::max_element(others, {}, rank), DUTY_Leader, player);
        TellAll(guild);
    }
    FollowCall(player);
    player.WorkOut();
}
// The news is written first, since the guild may not exist after Leave.
void Quit(Player& player) {
    GuildOf(player).Tell(player.Character.NickName, TGuild::LOG_Left);
    Leave(player);
}
// The letter needs the name of the guild, so it goes out while he is still in it. Leave tells the
// remaining members, and Tell shows him that he has none now.
void PutOut(Player& player, const Player& leader) {
    SendLetter(player, leader.Character.NickName, u"Guilda"_s,
               u"Você não faz mais parte da guilda %1."_s.arg(GuildOf(player).Record.OrgName()));
    Leave(player);
    Tell(player);
}

// Players only. An empty result means that invented officers run the guild, and then Decide
// accepts in their place.
QList<Player*> OfficersOf(quint32 guild) {
    auto officers = PlayersIn(guild);
    officers.removeIf([](Player* player) { return TGuildMember::Of(*player).Duty == DUTY_Member; });
    return officers;
}
void TellOfficers(quint32 guild) {
    for (Player* officer : OfficersOf(guild)) TellApplicants(*officer, guild);
}

// Looks at the state of this moment and not at that of the application. If he applies to one
// invented guild and four seconds later to another, the first timer lets him into the second, and
// the later timer finds him in a guild and does nothing. Where a player is officer, the
// application waits for Confirm.
void Decide(Player& player) {
    const quint32 wanted = TGuildMember::Of(player).Applied;
    if (wanted && !FindGuild(player) && OfficersOf(wanted).isEmpty()) Join(player, wanted);
}
// The leader thinks about it for a while, also when the player has left meanwhile.
void Apply(Player& player, quint32 wanted) {
    TGuildMember& own = TGuildMember::Of(player);
    const auto all = AllGuilds(player);
    if (FindGuild(player) || !std::ranges::count(all, wanted, &TBaseOrganiztionList::OrgID))
        throw Refusal{Refusal::Failed};
    // Changed before either message, so that the guild asked earlier counts one applicant less and
    // the new one already counts him.
    const quint32 before = std::exchange(own.Applied, wanted);
    TellOfficers(before); // who haven't answered
    TellOfficers(wanted);
    player.Connection->After(TIME_Decision, [&player] { Decide(player); });
}

// Invented people, too, are in one guild only, and ask one at a time.
bool IsBound(quint32 invented) {
    return std::ranges::any_of(Guilds(), [=](const TGuild& guild) {
        return std::ranges::count(guild.Members + guild.Applicants, invented, &TBaseOrganizationMember::Identifier1);
    });
}
void NoLongerApplies(quint32 invented) {
    for (const auto& [number, guild] : Guilds().asKeyValueRange())
        if (guild.Applicants.removeIf([=](const auto& one) { return one.Identifier1 == invented; }))
            TellOfficers(number);
}

// Handles players and invented people in one list. A player applies by the number in his own
// state, an invented one by being in Applicants. Keys that no longer apply are passed over without
// an error, for another officer may have decided already.
void Confirm(Player& player, const TOrgConfirm& confirm) {
    const quint32 number = TGuildMember::Of(player).Guild;
    TGuild& guild = GuildOf(player, DUTY_Vice);
    for (const TFriendKey& key : confirm.Keys) {
        Player* const applicant = World::Here().Numbered(key.Identifier1);
        const auto invented = Find(guild.Applicants, key.Identifier1);
        const bool applies =
            applicant ? TGuildMember::Of(*applicant).Applied == number : invented != guild.Applicants.end();
        if (!applies) continue;
        // Asked anew for each key, as each acceptance fills a place. With one place left and two
        // keys, the first gets in and the second is refused; the first stays in.
        if (confirm.Accept && IsFull(player, number)) throw Refusal{Refusal::Failed};
        if (applicant && confirm.Accept) {
            Join(*applicant, number);
        } else if (applicant) {
            TGuildMember::Of(*applicant).Applied = 0;
            SendLetter(*applicant, player.Character.NickName, u"Guilda"_s,
                       u"Desta vez não há lugar para você na guilda %1."_s.arg(guild.Record.OrgName()));
            Tell(*applicant);
        } else {
            // Copied before the erase, which makes the iterator useless.
            TBaseOrganizationMember one = *invented;
            one.TodayContribution = one.TotalContribution = 0; // he hasn't given this guild anything
            guild.Applicants.erase(invented);
            if (confirm.Accept) {
                guild.Members += one;
                guild.Tell(one.PlayerName, TGuild::LOG_Joined);
                NoLongerApplies(one.Identifier1);
            } else {
                // The time of the refusal; Attract leaves him out for a day from then.
                guild.Unwanted[one.Identifier1] = Now();
            }
        }
    }
    TellOthers(player);
}

// Somebody of the guild who isn't as high in it as the player.
TBaseOrganizationMember Below(Player& player, quint32 number) {
    const auto members = MembersIn(player, TGuildMember::Of(player).Guild);
    const auto member = Find(members, number);
    if (member == members.end() || member->OrgDuties >= TGuildMember::Of(player).Duty) throw Refusal{Refusal::Failed};
    return *member;
}
void Kick(Player& player, const TFriendKey& key) {
    TGuild& guild = GuildOf(player, DUTY_Vice);
    // Below is worked out before the news is written, so a refusal leaves no entry in the log.
    guild.Tell(player.Character.NickName, TGuild::LOG_Kicked, Below(player, key.Identifier1).PlayerName);
    // Leave, inside PutOut, tells the members, so there is nothing more to send for a player. An
    // invented member is taken from the list here and stays away for a day.
    if (Player* const real = World::Here().Numbered(key.Identifier1)) return PutOut(*real, player);
    guild.Members.erase(Find(guild.Members, key.Identifier1));
    guild.Unwanted[key.Identifier1] = Now();
    TellOthers(player);
}
// The leader alone may do it. A duty above that of a leader is refused before anything changes,
// also because Entrust uses it as an index.
void Appoint(Player& player, const TOrgSwitchPower& request) {
    TGuild& guild = GuildOf(player, DUTY_Leader);
    const QString name = Below(player, request.Identifier1).PlayerName;
    if (request.Duty > DUTY_Leader) throw Refusal{Refusal::Failed};
    if (Player* const real = World::Here().Numbered(request.Identifier1)) {
        Entrust(*real, request.Duty, player);
    } else {
        Find(guild.Members, request.Identifier1)->OrgDuties = request.Duty;
        guild.Tell(player.Character.NickName, TGuild::LOG_Appointed, name);
    }
    // Passing on the lead makes the old leader a simple member, so there is one leader again. It
    // comes last, since Below compares with the duty he had until now.
    if (request.Duty == DUTY_Leader) TGuildMember::Of(player).Duty = DUTY_Member;
    TellOthers(player);
}

// Once in a while somebody without a guild wants to join the player's.
void Attract(Player& player) {
    TGuild* const guild = FindGuild(player);
    const quint32 number = TGuildMember::Of(player).Guild;
    if (!guild || TGuildMember::Of(player).Duty == DUTY_Member || guild->Applicants.size() >= MOST_Applicants ||
        IsFull(player, number))
        return;
    for (const TRivalPlayer& one : Villagers(player)) {
        // Somebody who was never refused has 0 here and passes the test at once; one refused or
        // kicked passes again a day after the stored time.
        if (one.Guild || IsBound(one.Identifier) || Now() < guild->Unwanted.value(one.Identifier) + DAY) continue;
        guild->Applicants += Member(one);
        return TellOfficers(number);
    }
}

// Takes the higher count and not the sum, because both may tell of the same wins: 7 in all and 5
// of his stay 7. His own are cleared, so they are merged once.
void KeepMost(QHash<quint32, quint32>& all, QHash<quint32, quint32>& own) {
    for (const auto& [number, wins] : own.asKeyValueRange()) all[number] = std::max(all[number], wins);
    own.clear();
}

// Whoever has come in. A guild whose leader has gone for good is his.
void Greet(Player& player) {
    TGuildMember& own = TGuildMember::Of(player);
    own.LastLogin = Now();
    KeepMost(TGuildWars::All().Guilds, own.GuildWins);
    KeepMost(TGuildWars::All().Members, own.Wins);
    if (own.Guild && !FindGuild(player)) own.Enter(0);
    if (own.Guild && MasterOf(MembersIn(player, own.Guild)).isEmpty()) own.Duty = DUTY_Leader;
    Decide(player);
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
    for (const TOrgLevelEntry& technology : TechnologiesOf(player)) {
        // Types begin at 1 and are used as an index after subtracting 1, so 0 and unknown ones
        // have to be passed over.
        if (technology.type < 1 || technology.type > std::size(columns)) continue;
        const auto& [column, attributes] = columns[technology.type - 1];
        const double more = TableCells(u"OrganizationAddition"_s)[technology.level][column].toDouble();
        for (const quint32 attribute : attributes) values[attribute] += more;
    }
}

void AnswersMembers(GameAnswers& answers) {
    // Takes a plain function, so a lambda given to it can't capture anything. The inner one copies
    // the pointer, as it is used long after this call has ended.
    const auto tells = [&](quint32 question, void (*tell)(Player&)) {
        answers.Answer(question, [tell](GamePlayer& connection) { tell(Player::Of(connection)); });
    };
    tells(PACKETID_CS_Organization_GetGulidInfoReq, Tell);
    tells(PACKETID_CS_Organization_LoadMemberListReq, TellMembers);
    tells(PACKETID_CS_Organization_GetCampReq, TellCamp);
    tells(PACKETID_CS_Organization_LoadGulidListReq,
          [](Player& player) { player.Send(PACKETID_SC_Organization_LoadGulidListRet, AllGuilds(player)); });
    tells(PACKETID_CS_Organization_LoadApplyListReq, [](Player& player) {
        player.Send(PACKETID_SC_Organization_LoadApplyListRet, 0,
                    ApplicantsFor(player, TGuildMember::Of(player).Guild));
    });
    tells(PACKETID_CS_Organization_GuildLogReq, [](Player& player) {
        const TGuild* const guild = FindGuild(player);
        player.Send(PACKETID_SC_Organization_GuildLogRet, 0, guild ? TOrgLog{guild->Log} : TOrgLog());
    });
    On(answers, Exchange<QString>{PACKETID_CS_Organization_CreateGulidReq, PACKETID_SC_Organization_CreateGulidRet},
       [](Player& player, const QString& name) {
           if (FindGuild(player) || name.trimmed().isEmpty() || name.size() > LENGTH_Name)
               throw Refusal{Refusal::Failed};
           // Compared with all guilds, the invented ones too, by the exact spelling.
           if (std::ranges::count(AllGuilds(player), name, &TBaseOrganiztionList::OrgName))
               throw Refusal{Refusal::NameTaken};
           TGuildMember& own = TGuildMember::Of(player);
           // The number comes from his own identifier and grows by GUILD_Founded at least once,
           // then until it is free. Founded remembers the last one, so his second guild gets a new
           // number even if the first is gone and nothing mixes with what was kept under the old
           // one.
           own.Founded = std::max(own.Founded, player.Character.Identifier1);
           do own.Founded += GUILD_Founded;
           while (Guilds().contains(own.Founded));
           Guilds()[own.Founded] = TGuild::Founded(name);
           // Taken before Enter and told afterwards: the officers whom he had asked see a new
           // count of applicants.
           const quint32 applied = own.Applied;
           own.Enter(own.Founded, DUTY_Leader);
           TellOfficers(applied);
       });
    // Both outcomes are answered with the wanted number; a refusal becomes a code other than 0
    // through Granted, and then the list is sent anew.
    answers.Answer<quint32>(PACKETID_CS_Organization_ApplyJoinGulidReq, [](GamePlayer& connection, quint32 wanted) {
        const quint32 result = Granted([&] { Apply(Player::Of(connection), wanted); });
        connection.Send(PACKETID_SC_Organization_ApplyJoinGulidRet, result, wanted);
        if (result != 0) // it may be gone
            connection.Send(PACKETID_SC_Organization_LoadGulidListRet, AllGuilds(Player::Of(connection)));
    });
    On(answers,
       Exchange<TOrgConfirm, TFriendKeys>{PACKETID_CS_Organization_ConfirmApplyJoinGuildReq,
                                          PACKETID_SC_Organization_ConfirmApplyJoinGuildRet},
       [](Player& player, const TOrgConfirm& confirm) {
           Confirm(player, confirm);
           return TFriendKeys(confirm);
       });
    On(answers, Exchange<TFriendKey>{PACKETID_CS_Organization_KickMemberReq, PACKETID_SC_Organization_KickMemberRet},
       Kick);
    On(answers, GuildSwitchPower, Appoint);
    On(answers,
       Exchange<TNothing, quint32>{PACKETID_CS_Organization_QuitGuildReq, PACKETID_SC_Organization_QuitGuildRet},
       [](Player& player) {
           Quit(player);
           return 0u;
       });
    On(answers,
       Exchange<TNothing, quint32>{PACKETID_CS_Organization_DismissGuildReq, PACKETID_SC_Organization_DismissGuildRet},
       [](Player& player) {
           GuildOf(player, DUTY_Leader);
           // The others go first, each with a letter. The leader is still in the guild meanwhile,
           // so it goes on existing for PutOut to read its name; his own Leave then finds no
           // players and removes it.
           for (Player* member : PlayersIn(TGuildMember::Of(player).Guild))
               if (member != &player) PutOut(*member, player);
           Leave(player);
           return 0u;
       });
    On(answers,
       Exchange<QString, QString>{PACKETID_CS_Organization_BoardModifyReq, PACKETID_SC_Organization_BoardModifyRet},
       [](Player& player, const QString& notice) {
           GuildOf(player, DUTY_Vice).Record.SetOrgNotice(notice);
           TellOthers(player);
           return notice;
       });
}

// Paid from the money of the guild and by its leader alone. Cost 0 means no further level and is
// refused like too little money. The level of the camp is also that of the guild.
TOrgUpgrade Improve(Player& player, quint32 type) {
    TGuild& guild = GuildOf(player, DUTY_Leader);
    const qint32 cost = qint32(UpgradeCost(guild, type));
    if (cost == 0 || guild.Record.OrgMoney < cost) throw Refusal{Refusal::Failed};
    const quint32 level = guild.Record.GetOrgActivityLevelByType(type) + 1;
    guild.Record.SetOrgActivityLevel(type, level);
    if (type == TYPE_ORGACTIVITY_CAMP) guild.SetLevel(level);
    guild.Record.OrgMoney -= cost;
    guild.Tell(player.Character.NickName, TGuild::LOG_Improved,
               type == TYPE_ORGACTIVITY_CAMP            ? u"Acampamento"_s
               : type == TYPE_ORGACTIVITY_BRINDELBATTLE ? u"Guerra de guildas"_s
                                                        : u"Defesa da cidade"_s);
    TellOthers(player);
    return {level, type, quint32(guild.Record.OrgMoney)};
}

// Any member may do it, paying with his own exploit for what strengthens them all. The level can't
// go above that of the guild: a technology at 2 in a guild of level 2 is refused.
TOrgTechnology Research(Player& player, quint32 type) {
    TBaseOrganization& record = GuildOf(player).Record;
    TGuildMember& own = TGuildMember::Of(player);
    const auto found = std::ranges::find(record.OrgAddition, type, &TOrgLevelEntry::type);
    if (found != record.OrgAddition.end()) own.Technologies[type].Agree();
    const quint32 cost = found == record.OrgAddition.end() ? 0 : TechnologyCost(type, found->level + 1);
    // An unknown technology has cost 0, and this test has to stand first, as found points to
    // nothing then.
    if (cost == 0 || found->level >= record.OrgLevel || own.Exploit.Whole() < cost) throw Refusal{Refusal::Failed};
    own.Exploit = UInt64::Of(own.Exploit.Whole() - cost);
    ++found->level;
    // Heroes of all players in the guild depend on the new level, so their values are worked out
    // again, not only those of the one who paid.
    for (Player* member : PlayersIn(own.Guild)) {
        member->WorkOut();
        if (member != &player) TGuildMember::Of(*member).Technologies[type].Rise();
    }
    TellOthers(player);
    return {type, found->level, own.Exploit};
}

// The daily limit goes by his level, and today refers to the counter itself, so adding to it is
// what uses up the limit. The silver goes to the guild in full, and he gets exploit and
// contribution for it.
TOrgDonation Donate(Player& player, quint32 silver) {
    TGuild& guild = GuildOf(player);
    qint32& today = player.Counters[CONST_COUNTER::KEY_OrgDailyDonate];
    if (silver > DonatedMost(player) - quint32(today)) throw Refusal{Refusal::NoMoreToday};
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_SilverCoin, silver);
    today += qint32(silver);
    // A whole division, the rest is dropped: a gift smaller than SILVER_Contribution fills the
    // guild's money but earns him nothing. The result goes into exploit, which Research spends,
    // and into contribution, which ranks the successors of a leader.
    const qint32 contribution = qint32(silver) / SILVER_Contribution;
    TGuildMember& own = TGuildMember::Of(player);
    own.Exploit.Add(quint32(contribution));
    own.Contribution += contribution;
    guild.Record.OrgMoney += qint32(silver);
    guild.Record.OrgContribution += contribution;
    guild.Tell(player.Character.NickName, TGuild::LOG_Donated, QString::number(silver));
    TellOthers(player);
    return {quint32(guild.Record.OrgContribution), own.Exploit, quint32(guild.Record.OrgMoney)};
}

bool HasEvents(const Player& player) { return player.Level() >= Schedule::LEVEL_Events; }
// Below the level for events he is told that none of them is open, whatever the schedule says. The
// statuses have no names in the packet, so their order must stay.
void TellActivities(Player& player) {
    const Schedule& schedule = Schedule::Of(player);
    const auto status = [&](quint32 activity) {
        return qint8(HasEvents(player) ? schedule.Status(activity) : STATUS_ORGACTIVITY_NotOpen);
    };
    player.Send(PACKETID_SC_Organization_ActivityStatusRet, status(TYPE_ORGACTIVITY_BRINDELGUARD),
                status(TYPE_ORGACTIVITY_BRINDELBATTLE), status(TYPE_ORGACTIVITY_PELMOR),
                status(TYPE_ORGACTIVITY_TESSAL), status(TYPE_ORGACTIVITY_OLVAR), status(TYPE_ORGACTIVITY_TRAITORATTACK),
                status(TYPE_ORGACTIVITY_AnimalSeal));
}

void TellDepot(Player& player) {
    const TGuild* const guild = FindGuild(player);
    player.Send(PACKETID_SC_Organization_LoadGulidDepotRet, 0, guild ? guild->Depot : TOrgDepot());
}

void AnswersEconomy(GameAnswers& answers) {
    On(answers,
       Exchange<quint32, TOrgUpgrade>{PACKETID_CS_Organization_UpGradeReq, PACKETID_SC_Organization_UpGradeRet},
       Improve);
    On(answers,
       Exchange<quint32, TOrgTechnology>{PACKETID_CS_Organization_UpGradeGuildTechReq,
                                         PACKETID_SC_Organization_UpGradeGuildTechRet},
       Research);
    answers.Answer(PACKETID_CS_Organization_LoadGulidDepotReq,
                   [](GamePlayer& connection) { TellDepot(Player::Of(connection)); });
    // Gives a whole entry of the depot to one member. The officer himself gets it directly,
    // another player by letter, and for an invented member it just leaves the depot.
    On(answers,
       Exchange<TOrgAssign>{PACKETID_CS_Organization_AssignGulidDepotReq, PACKETID_SC_Organization_AssignGulidDepotRet},
       [](Player& player, const TOrgAssign& assign) {
           auto& entries = GuildOf(player, DUTY_Vice).Depot.Entries;
           const auto found = std::ranges::find(entries, assign.Entry, &TOrgDepotEntry::Identifier);
           const auto members = MembersIn(player, TGuildMember::Of(player).Guild);
           if (found == entries.end() || Find(members, assign.Identifier1) == members.end())
               throw Refusal{Refusal::Failed};
           Player* const real = World::Here().Numbered(assign.Identifier1);
           if (real == &player) player.Give(found->Template, found->Quantity);
           else if (real)
               SendLetter(*real, player.Character.NickName, u"Guilda"_s, u"Isto é para você, do depósito da guilda."_s,
                          {{ATTACHMENT_Article, found->Template, found->Quantity}});
           // Only now, since the article and its number were read through found.
           entries.erase(found);
           for (Player* member : PlayersIn(TGuildMember::Of(player).Guild))
               if (member != &player) TellDepot(*member); // he asks for it himself
       });
    On(answers, Exchange<quint32, TOrgDonation>{PACKETID_CS_Organization_DonateReq, PACKETID_SC_Organization_DonateRet},
       Donate);
    answers.Answer(PACKETID_CS_Organization_ActivityStatusReq,
                   [](GamePlayer& connection) { TellActivities(Player::Of(connection)); });
    answers.Answer(PACKETID_CS_Organization_BrindelBattleReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        TBrindelBattleRank ranks{WarRanking(player), OwnGuild(player).Members};
        // The highest first. The sort is stable, so members with equal scores keep the order they
        // had in the list.
        std::ranges::stable_sort(ranks.Players, std::greater(), &TBaseOrganizationMember::Score);
        connection.Send(PACKETID_SC_Organization_BrindelBattleRet, ranks);
    });
    answers.Answer(PACKETID_CS_Organization_CityDefendInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const TGatesFell& last = TGatesFell::Of(player);
        // Without an earlier defence of the city no gates are shown. The scores of that defence
        // are kept by the name of the player, and members who weren't there get 0.
        TBrindelGuardRank ranks{OwnGuild(player).Members, last.When ? GATES : 0};
        for (auto& member : ranks.Members) member.Score = qint32(last.Players.value(member.PlayerName));
        std::ranges::stable_sort(ranks.Members, std::greater(), &TBaseOrganizationMember::Score);
        connection.Send(PACKETID_SC_Organization_CityDefendInfoRet, ranks);
    });
}

// --- The tree

TBasicTreasureTree& SharedTree(Player& player) { return GuildOf(player).Record.BasicTreasureTree; }

// As the player sees it: what grows for all is the guild's, and each of the others has fruits to water.
TBasicTreasureTree& TreeOf(Player& player) {
    const TBasicTreasureTree& shared = SharedTree(player);
    TBasicTreasureTree& tree = TGuildMember::Of(player).Tree;
    tree.OperatingShowInfos = shared.OperatingShowInfos;
    tree.OrgFruitPickCount = shared.OrgFruitPickCount;
    tree.OrgFruitMatureTimes = shared.OrgFruitMatureTimes;
    tree.TreeCurrentExp = shared.TreeCurrentExp;
    tree.TreeLevel = shared.TreeLevel;
    tree.TreeLevelupExp = shared.TreeLevelupExp;
    // His own fruits have the indices below INDEX_OrgFruit, and the last place shows the common
    // one. The resize also creates the places at the first call.
    tree.UserFruitInfos.resize(TBasicTreasureTree::INDEX_OrgFruit + 1);
    tree.UserFruitInfos.last() = {KIND_OrgFruit, {}, 0, shared.OrgFruitMatureTimes, 0};
    // The list follows the membership: who is still there keeps his waiting time, a new one starts
    // with 0 and can be watered at once, and who has left falls out.
    const auto watered = std::exchange(tree.UserWaterInfos, {});
    for (const auto& member : MembersIn(player, TGuildMember::Of(player).Guild)) {
        // Besides making no sense for watering, his own entry would let Water call TreeOf for him
        // again and replace the list that WaterAll is going through.
        if (member.Identifier1 == player.Character.Identifier1) continue;
        const auto before = std::ranges::find(watered, member.Identifier1, &TUserWaterInfo::Identifier1);
        tree.UserWaterInfos += before == watered.end() ? TUserWaterInfo{0, member.Identifier1, 0} : *before;
    }
    return tree;
}
void ShowTree(Player& player) {
    player.Send(PACKETID_SC_Organization_ShowRet, 0, FindGuild(player) ? TreeOf(player) : TBasicTreasureTree());
}
// Who has pushed stands beside the tree, for all members, who see it grow.
void TellPush(Player& player) {
    TBasicTreasureTree& shared = SharedTree(player);
    auto& pushes = shared.OperatingShowInfos;
    pushes.prepend({pushes.value(0).ShowIndex + 1, 0, player.Character.NickName, 0, EXPERIENCE_Push, shared.TreeLevel});
    // The minimum keeps a short list from being filled up with empty entries.
    pushes.resize(std::min(pushes.size(), MOST_Pushes));
    for (Player* member : PlayersIn(TGuildMember::Of(player).Guild))
        if (member != &player) ShowTree(*member);
    player.Send(PACKETID_SC_Organization_NotifyTreeInfoRet, pushes[0]);
}
void TellOrgFruit(Player& player) {
    const TBasicTreasureTree& shared = SharedTree(player);
    player.Send(PACKETID_SC_Organization_NotifyGuildFruit_Ret, shared.OrgFruitMatureTimes, 0u,
                shared.OrgFruitPickCount);
}
void TellOthersOrgFruit(Player& player) {
    for (Player* member : PlayersIn(TGuildMember::Of(player).Guild))
        if (member != &player) TellOrgFruit(*member);
}
// What has become ripe meanwhile: his button may glow.
void TellRipe(Player& player, quint32 since, quint32 now) {
    if (!FindGuild(player)) return;
    const auto isNew = [=](quint32 time) { return time > since && time <= now; };
    for (const auto& fruit : TGuildMember::Of(player).Tree.UserFruitInfos.mid(0, TBasicTreasureTree::INDEX_OrgFruit))
        if (isNew(fruit.FruitMatureTime)) player.Send(PACKETID_SC_Organization_NotifyUserRipeRet, 0, fruit.FruitID, 0u);
    if (isNew(SharedTree(player).OrgFruitMatureTimes)) TellOrgFruit(player);
}
// The common fruit and anything beyond it are refused. The tree has to come from TreeOf, which
// makes sure that the places exist.
TUserFruitInfo& FruitAt(TBasicTreasureTree& tree, quint32 index) { // of his own
    if (index >= TBasicTreasureTree::INDEX_OrgFruit) throw Refusal{Refusal::Failed};
    return tree.UserFruitInfos[index];
}
void PayTree(Player& player, TBasicTreasureTree::TPrice what) {
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(CONST_CONFIGVALUE::BUY_PRICE)[what].ToUInt());
}
// Refuses at 0, where subtracting from the unsigned number would wrap to a huge supply.
void Use(quint32& count) {
    if (count == 0) throw Refusal{Refusal::NoMoreToday};
    --count;
}
// Overwrites the fruit in its place, so whatever is needed of the old one has to be read before.
// The answer carries the same time that was stored.
TOrgFruit Grow(quint32 index, TUserFruitInfo& fruit, quint32 kind, quint32 seconds) {
    fruit = {kind, {}, 0, Now() + seconds, 0};
    return {index, kind, fruit.FruitMatureTime};
}
UInt64 Earn(Player& player, quint32 exploit) {
    TGuildMember::Of(player).Exploit.Add(exploit);
    return TGuildMember::Of(player).Exploit;
}
// Whose fruits he waters has to wait for the next time.
UInt64 Water(Player& player, TBasicTreasureTree& tree, TUserWaterInfo& member) {
    if (member.NextWaterTime > Now()) throw Refusal{Refusal::TooEarly};
    Use(tree.UserWaterCount);
    member.NextWaterTime = Now() + INTERVAL_Water;
    if (Player* const real = World::Here().Numbered(member.Identifier1)) {
        TBasicTreasureTree& theirs = TreeOf(*real);
        // Only fruits that aren't ripe yet become so two minutes sooner: one with 300 seconds to
        // go has 180 left. Ripe ones keep their time.
        for (quint32 own = 0; own < TBasicTreasureTree::INDEX_OrgFruit; ++own)
            if (quint32& ripe = theirs.UserFruitInfos[own].FruitMatureTime; ripe > Now()) ripe -= TIME_Water;
        ShowTree(*real);
    }
    return Earn(player, 5);
}
// Passes over members who have to wait instead of refusing, and ends in effect when the waterings
// are used up: with three members due and two waterings left, two are watered and he earns 10.
// Exploit holds his total after the last one. If none was watered, it is a refusal.
TOrgAllWatered WaterAll(Player& player) {
    TOrgAllWatered watered;
    TBasicTreasureTree& tree = TreeOf(player);
    for (TUserWaterInfo& member : tree.UserWaterInfos) {
        if (member.NextWaterTime > Now() || tree.UserWaterCount == 0) continue;
        watered.Exploit = Water(player, tree, member);
        watered.Members.Keys += KeyOf(member);
    }
    if (watered.Members.Keys.isEmpty()) throw Refusal{Refusal::TooEarly};
    return watered;
}

void AnswersTree(GameAnswers& answers) {
    answers.Answer<quint32>(PACKETID_CS_Organization_ShowReq,
                            [](GamePlayer& connection, quint32) { ShowTree(Player::Of(connection)); });
    answers.Answer(PACKETID_CS_Organization_IsNewReq,
                   [](GamePlayer& connection) { connection.Send(PACKETID_SC_Organization_IsNewRet, 0); });
    On(answers,
       Exchange<quint32, TOrgPicked>{PACKETID_CS_Organization_PickUserFruitReq,
                                     PACKETID_SC_Organization_PickUserFruitRet},
       [](Player& player, quint32 index) {
           TBasicTreasureTree& tree = TreeOf(player);
           TUserFruitInfo& fruit = FruitAt(tree, index);
           if (fruit.FruitMatureTime > Now()) throw Refusal{Refusal::TooEarly};
           Use(tree.UserFruitPickCount);
           // Earned by the kind of the old fruit, so it must come before Grow: kind 3 brings 60,
           // and a fruit of kind 1 that takes an hour follows in its place.
           const UInt64 exploit = Earn(player, 20 * fruit.FruitID);
           return TOrgPicked{Grow(index, fruit, 1, HOUR), exploit};
       });
    On(answers,
       Exchange<quint32, TOrgFruit>{PACKETID_CS_Organization_EvolvingUserFruitReq,
                                    PACKETID_SC_Organization_EvolvingUserFruitRet},
       [](Player& player, quint32 index) {
           TUserFruitInfo& fruit = FruitAt(TreeOf(player), index);
           // The next kind has to exist in the table, and this is tested before he pays.
           if (!TableCells(u"KamiTree"_s).contains(fruit.FruitID + 1)) throw Refusal{Refusal::Failed};
           PayTree(player, TBasicTreasureTree::PRICE_Evolve);
           // A fruit of kind 1 becomes one of kind 2 that is ripe in half an hour, however much
           // time the old one had left.
           return Grow(index, fruit, fruit.FruitID + 1, 1800);
       });
    On(answers,
       Exchange<quint32, TOrgRipened>{PACKETID_CS_Organization_RipeningUserFruitReq,
                                      PACKETID_SC_Organization_RipeningUserFruitRet},
       [](Player& player, quint32 index) {
           TUserFruitInfo& fruit = FruitAt(TreeOf(player), index);
           PayTree(player, TBasicTreasureTree::PRICE_Ripen);
           // 0 lies before any present time, so it can be picked at once, and TellRipe doesn't
           // announce it.
           fruit.FruitMatureTime = 0;
           return TOrgRipened{index};
       });
    On(answers,
       Exchange<TFriendKey, TOrgWatered>{PACKETID_CS_Organization_WateringUserFruitReq,
                                         PACKETID_SC_Organization_WateringUserFruitRet},
       [](Player& player, const TFriendKey& key) {
           TBasicTreasureTree& tree = TreeOf(player);
           const auto member = std::ranges::find(tree.UserWaterInfos, key.Identifier1, &TUserWaterInfo::Identifier1);
           if (member == tree.UserWaterInfos.end()) throw Refusal{Refusal::Failed};
           return TOrgWatered{key, Water(player, tree, *member)};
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
           // Taken from the same supply as the watering of other members' fruits.
           Use(TreeOf(player).UserWaterCount);
           SharedTree(player).OrgFruitMatureTimes -= TIME_Water;
           TellOthersOrgFruit(player);
           return Earn(player, 5);
       });
    On(answers,
       Exchange<TNothing, TOrgAllPicked>{PACKETID_CS_Organization_PickGuildFruitReq,
                                         PACKETID_SC_Organization_PickGuildFruitRet},
       [](Player& player) {
           TBasicTreasureTree &shared = SharedTree(player), &tree = TreeOf(player);
           if (tree.IsPickOrgFruit) throw Refusal{Refusal::NoMoreToday};
           if (shared.OrgFruitMatureTimes > Now()) throw Refusal{Refusal::TooEarly};
           // Set before the question below, which reads the same tree through TGuildMember and has
           // to count him as one who has picked.
           tree.IsPickOrgFruit = 1;
           const auto hasPicked = [](Player* member) { return TGuildMember::Of(*member).Tree.IsPickOrgFruit != 0; };
           // The common fruit stays ripe until the last player of the guild has had his share;
           // only then does the time for the next one begin, an hour from now. Invented members
           // aren't asked.
           if (std::ranges::all_of(PlayersIn(TGuildMember::Of(player).Guild), hasPicked)) // the next one grows
               shared.OrgFruitMatureTimes = Now() + TIME_OrgFruit;
           const UInt64 exploit = Earn(player, 100);
           ++shared.OrgFruitPickCount;
           TellOthersOrgFruit(player);
           return TOrgAllPicked{shared.OrgFruitPickCount, KeyOf(player.Character), exploit};
       });
    On(answers, Exchange<TNothing, TOrgPush>{PACKETID_CS_Organization_AddExpReq, PACKETID_SC_Organization_AddExpRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           if (tree.PushChakaraCDTime > Now()) throw Refusal{Refusal::TooEarly};
           Use(tree.PushChakaraCount);
           tree.PushChakaraCDTime = Now() + 60;
           // TreeOf has just copied the experience from the guild, so adding to it here adds to
           // the common value: 100 becomes 160.
           GuildOf(player).SetTreeExperience(tree.TreeCurrentExp + EXPERIENCE_Push);
           TellPush(player);
           const UInt64 exploit = Earn(player, 10);
           // Read from the shared tree, because his own copy still has the value from before the
           // push.
           return TOrgPush{SharedTree(player).TreeCurrentExp, tree.PushChakaraCDTime, exploit};
       });
    On(answers, Exchange<TNothing>{PACKETID_CS_Organization_BuyAddExpCntReq, PACKETID_SC_Organization_BuyAddExpCntRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           // Limits how many pushes can be bought; each one bought moves a unit from this count to
           // the pushes he can use.
           if (tree.AddPushChakaraRestCount == 0) throw Refusal{Refusal::NoMoreToday};
           PayTree(player, TBasicTreasureTree::PRICE_Push);
           --tree.AddPushChakaraRestCount;
           ++tree.PushChakaraCount;
       });
    On(answers,
       Exchange<TNothing>{PACKETID_CS_Organization_ReduceAddExpCDReq, PACKETID_SC_Organization_ReduceAddExpCDRet},
       [](Player& player) {
           TBasicTreasureTree& tree = TreeOf(player);
           // With no waiting time left there is nothing to pay for, and the request succeeds
           // without a charge.
           if (tree.PushChakaraCDTime <= Now()) return;
           PayTree(player, TBasicTreasureTree::PRICE_Pause);
           tree.PushChakaraCDTime = 0;
       });
}
} // namespace

// The guild has to exist: two players without one have the same number and would otherwise count
// as being together.
bool AreInOneGuild(Player& player, Player& other) {
    return FindGuild(player) && TGuildMember::Of(player).Guild == TGuildMember::Of(other).Guild;
}

TOwnGuild OwnGuild(Player& player) {
    const TGuild* const guild = FindGuild(player);
    if (!guild) return {};
    const quint32 number = TGuildMember::Of(player).Guild;
    return {number, guild->Record.OrgName(), MembersIn(player, number)};
}
QList<TBaseOrganiztionList> OtherGuilds(Player& player) {
    QList<TBaseOrganiztionList> guilds{{8, 1, u"Folhas de Outono"_s, u"Mizuki"_s, 3},
                                       {9, 2, u"Vento do Norte"_s, u"Takeo"_s, 2},
                                       {10, 3, u"Garras de Ferro"_s, u"Sora"_s, 1}};
    for (auto& guild : guilds) {
        // MembersOf leaves the player out, so he is added when this is his guild; the comparison
        // counts as 1 or 0.
        guild.OrgMembers =
            quint32(MembersOf(player, guild.OrgID).size()) + (guild.OrgID == TGuildMember::Of(player).Guild);
        guild.OrgMaxMemberCount = TableCells(u"OrganizationBase"_s)[guild.OrgLevel][u"OrgMaxNumber"_s].toUInt();
    }
    return guilds;
}

// Everybody but the player himself. For a guild in Guilds() the list of its members decides; for
// one that no player has joined, the villagers who carry its number are added.
QList<TRivalPlayer> MembersOf(Player& player, quint32 guild) {
    QList<TRivalPlayer> members;
    for (const auto& member : MembersIn(player, guild))
        if (member.Identifier1 != player.Character.Identifier1) members += Acquaintance(player, member.Identifier1);
    if (!Guilds().contains(guild))
        for (const TRivalPlayer& one : Villagers(player))
            if (one.Guild == guild) members += one;
    return members;
}

// Numbers above World::NUMBER_First belong to players, so what remains are the invented members.
QList<TRivalPlayer> InventedOf(Player& player, quint32 guild) {
    QList<TRivalPlayer> members = MembersOf(player, guild);
    members.removeIf([](const TRivalPlayer& one) { return one.Identifier > World::NUMBER_First; });
    return members;
}

// Raises the power of a team by the percentage for the guild's level in this activity: 1000 with
// 20 percent becomes 1200. Without an entry in Guilds(), or at 0 percent, the team comes back
// unchanged.
TTeam Strengthened(TTeam team, quint32 guild, quint32 activity) {
    const auto found = Guilds().constFind(guild);
    if (found == Guilds().cend()) return team;
    const auto row = TableCells(u"OrganizationBase"_s)[found->Record.GetOrgActivityLevelByType(activity)];
    const double percent = row[activity == TYPE_ORGACTIVITY_BRINDELBATTLE ? u"BrindelbattleUpgradeAddition"_s
                                                                          : u"BrindelguardUpgradeAddition"_s]
                               .toDouble();
    // Measured before the team is moved away in the next line.
    const double power = PowerOf(team);
    return percent > 0 ? WithPower(std::move(team), power * (1 + percent / 100)) : team;
}

// Ranks are given by position after sorting, so guilds with equal wins get different ones, in the
// order of AllGuilds. This replaces the rank that the list had before.
QList<TBaseOrganiztionList> WarRanking(Player& player) {
    auto guilds = AllGuilds(player);
    for (auto& guild : guilds) guild.Score = qint32(TGuildWars::All().Guilds.value(guild.OrgID));
    std::ranges::stable_sort(guilds, std::greater(), &TBaseOrganiztionList::Score);
    for (quint32 rank = 0; auto& guild : guilds) guild.Rank = ++rank;
    return guilds;
}

// Adds the wins of one war to the totals, unlike KeepMost, which compares two totals; so it must
// be called once for each war.
void CountWar(const QHash<quint32, quint32>& guilds, const QHash<quint32, quint32>& members) {
    TGuildWars& wars = TGuildWars::All();
    for (const auto& [guild, wins] : guilds.asKeyValueRange()) wars.Guilds[guild] += wins;
    for (const auto& [member, wins] : members.asKeyValueRange()) wars.Members[member] += wins;
}

// Meant to be asked several times for one war: the first call fills the depot and stores the time
// of the war, later ones with the same time only return the sentence. A second war on the same day
// brings no prize and gives an empty text, as does a guild that doesn't exist.
QString PrizeInDepot(quint32 number, quint32 war) {
    const auto guild = Guilds().find(number);
    if (guild == Guilds().end()) return {};
    const auto day = [](quint32 time) { return QDateTime::fromSecsSinceEpoch(time).date(); };
    if (day(guild->Prized) != day(war)) {
        guild->Prized = war;
        for (const auto& [article, count] : {std::pair(14100001u, 5u), {14100002u, 2u}}) {
            auto& entries = guild->Depot.Entries;
            // Worked out anew for each article, so that the second sees the first: in an empty
            // depot they get the numbers 1 and 2. An article that is there already only grows in
            // quantity and keeps its number.
            quint32 last = 0;
            for (const TOrgDepotEntry& entry : entries) last = std::max(last, entry.Identifier.Low());
            const auto same = std::ranges::find(entries, article, &TOrgDepotEntry::Template);
            if (same != entries.end()) same->Quantity += count;
            else entries += {UInt64(last + 1), article, count};
        }
        for (Player* member : PlayersIn(number)) TellDepot(*member);
    }
    return guild->Prized == war ? u"\nO prêmio da guilda está no depósito dela."_s : QString();
}

// Registers the parts that last for the whole server, and for each connection the two timers: one
// that brings applicants, one that looks for news.
void AnswersGuild(GameAnswers& answers) {
    Player::Strengthen(u"Guild"_s, Strengthen);
    World::TakeLeave(u"Guild"_s, [](Player& player) {
        if (FindGuild(player)) Quit(player);
        // His open application is withdrawn before the officers are told, so that their count no
        // longer has him.
        TellOfficers(std::exchange(TGuildMember::Of(player).Applied, 0));
    });
    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        Greet(player);
        connection.Every(TIME_Applicant, u"Guild"_s, [&player] { Attract(player); });
        // The lambda keeps the time of the last look and whether he had the events, both as they
        // were when he came in; it changes them at each run and therefore has to be mutable.
        connection.Every(TIME_Look, u"GuildNews"_s, [&player, last = Now(), had = HasEvents(player)]() mutable {
            const quint32 since = std::exchange(last, Now());
            TellRipe(player, since, last);
            // The exchange runs first and gives the old value, so the second had is already the
            // new one: the message goes out only at the change from no to yes.
            if (!std::exchange(had, HasEvents(player)) && had) TellActivities(player); // he has grown into them
        });
    });
    AnswersMembers(answers);
    AnswersEconomy(answers);
    AnswersTree(answers);
}
