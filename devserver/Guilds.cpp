/*
 * Keeps the guilds that the players of this server share, together with what each player has for
 * himself in his. A guild's record lives in one shared map by number, while a TGuildMember holds
 * just that number, so the lists of members are put together on demand from the players and from
 * the invented people stored in the guild. A player's state is built the first time it is asked
 * for, and that is also when an older private copy of a guild is merged into the shared one. Look
 * guilds up through FindGuild or GuildOf, which also create the veterans' guild when it is first
 * needed.
 */
#include "devserver/Guilds.h"

#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"

using namespace CONST_ORGANIZATION;

namespace {
constexpr qsizetype MOST_Log = 40;
// NEVER is an OrgId that no copy was saved with. It differs from 0, which says that the player had
// no guild.
constexpr quint32 GUILD_Veterans = 7, NEVER = ~0u;
const QString VETERANS = u"Lua Nova"_s;
const QList<TOrgLevelEntry> TECHNOLOGIES{{1, 1}, {2, 1}, {3, 0}, {4, 1}, {5, 0}}; // that veterans begin with

// Before the members shared their guild, each had a copy of his own.
struct TCopy : TGuild {
    // Stays so if nothing saved replaces it, which is how TGuildMember tells that there was no
    // copy.
    TCopy() { Record.OrgId = NEVER; }
    quint32 Applied = 0, WarScore = 0;
    QHash<quint32, quint32> GuildScores;
    void Fields(FieldVisitor& v) {
        TGuild::Fields(v);
        v("Applied", Applied)("WarScore", WarScore)("GuildScores", GuildScores);
    }
};

bool IsPlayer(const TBaseOrganizationMember& member) { return member.Identifier1 > World::NUMBER_First; }

// Raises levels only for the types already in the first list; a type that only the others have
// isn't added.
void KeepHighest(QList<TOrgLevelEntry>& levels, const QList<TOrgLevelEntry>& others) {
    for (TOrgLevelEntry& each : levels)
        for (const TOrgLevelEntry& other : others)
            if (other.type == each.type) each.level = std::max(each.level, other.level);
}

// All that one of the copies had lasts. The founder's knows best who is in it.
void Share(quint32 number, TGuild copy, bool isFounder) {
    // Those who play here are listed from their own TGuildMember, and would appear twice if they
    // stayed.
    copy.Members.removeIf(IsPlayer);
    copy.Applicants.removeIf(IsPlayer);
    // Has to be asked before the next line, which creates the entry.
    const bool isNew = !Guilds().contains(number);
    TGuild& guild = Guilds()[number];
    // After the swap, guild is the version to keep and copy the one to merge in. For a founder who
    // comes later, copy then holds what had been shared until now.
    if (isNew || isFounder) std::swap(guild, copy);
    if (!isNew) {
        TBaseOrganization &record = guild.Record, &other = copy.Record;
        record.OrgMoney = std::max(record.OrgMoney, other.OrgMoney);
        record.OrgContribution = std::max(record.OrgContribution, other.OrgContribution);
        KeepHighest(record.OrgAddition, other.OrgAddition);
        KeepHighest(record.OrgCampData, other.OrgCampData);
        // Goes through the setters because other fields follow from the level and the experience.
        guild.SetLevel(std::max(record.OrgLevel, other.OrgLevel));
        guild.SetTreeExperience(
            std::max(record.BasicTreasureTree.TreeCurrentExp, other.BasicTreasureTree.TreeCurrentExp));
    }
    const QString name = guild.Record.OrgName(); // each veteran had a guild of the same name
    // The guild counts itself, so more than one means that the name is taken. A second Lua Nova
    // becomes Lua Nova 2, the next one Lua Nova 3.
    for (int next = 2; std::ranges::count(Guilds(), guild.Record.OrgName(),
                                          [](const TGuild& each) { return each.Record.OrgName(); }) > 1;
         ++next)
        guild.Record.SetOrgName(u"%1 %2"_s.arg(name).arg(next));
}

quint32 VeteransGuild() {
    // A veteran's old copy may have been shared under another number but with this name; newcomers
    // then join that one. The fixed number is the fallback, and FindGuild founds the guild behind
    // it.
    for (const auto& [number, guild] : Guilds().asKeyValueRange())
        if (guild.Record.OrgName() == VETERANS) return number;
    return GUILD_Veterans;
}

TGuild LuaNova(const Player& player) {
    TGuild guild = TGuild::Founded(VETERANS, 2);
    TBaseOrganization& record = guild.Record;
    record.SetOrgNotice(u"Bem-vindos! Doem todo dia e reguem a árvore."_s);
    record.OrgMoney = 180'000;
    record.OrgContribution = 5200;
    record.OrgAddition = TECHNOLOGIES;
    record.BasicTreasureTree.OperatingShowInfos = {{2, 0, u"Ayame"_s, 0, 60, 2}, {1, 0, u"Ryota"_s, 0, 60, 1}};
    guild.SetTreeExperience(150);
    const auto member = [&](const QString& name, quint32 duty = DUTY_Member) {
        return Member(Acquaintance(player, InventedNumber(name)), duty);
    };
    guild.Members = {member(u"Ryota"_s, DUTY_Vice), member(u"Ayame"_s), member(u"Kaito"_s), member(u"Suzu"_s),
                     member(u"Hiroto"_s),           member(u"Mei"_s)};
    guild.Applicants = {member(u"Natsumi"_s), member(u"Daichi"_s)};
    guild.Depot.Entries = {{UInt64(1), 14100001, 5}, {UInt64(2), 14100002, 2}};
    // The newest comes first, as Tell keeps it.
    guild.Log = {{u"Ayame"_s, TGuild::LOG_Donated, u"2000"_s, Now() - 4000},
                 {u"Ryota"_s, TGuild::LOG_Joined, {}, Now() - 90'000}};
    return guild;
}
} // namespace

QMap<quint32, TGuild>& Guilds() { return World::Here().Shared<QMap<quint32, TGuild>>(u"Guilds"_s); }

TGuild TGuild::Founded(const QString& name, quint32 level) {
    TGuild guild;
    guild.Record.SetOrgName(name);
    guild.SetLevel(level);
    guild.Record.OrgAddition = {{1, 0}, {2, 0}, {3, 0}, {4, 0}, {5, 0}};
    guild.Record.OrgCampData = {
        {TYPE_ORGACTIVITY_CAMP, level}, {TYPE_ORGACTIVITY_BRINDELGUARD, 1}, {TYPE_ORGACTIVITY_BRINDELBATTLE, 1}};
    guild.Record.BasicTreasureTree.OrgFruitMatureTimes = Now() + 600;
    guild.SetTreeExperience(0);
    return guild;
}

TGuildWars& TGuildWars::All() { return World::Here().Shared<TGuildWars>(u"GuildWars"_s); }

// The level decides the most members and both bonuses, so set it here and not in the record alone.
void TGuild::SetLevel(quint32 level) {
    const auto row = TableCells(u"OrganizationBase"_s)[level];
    Record.OrgLevel = level;
    Record.OrgMaxMemberCount = row[u"OrgMaxNumber"_s].toUInt();
    Record.MoneyAddition = row[u"GetMoreSiv"_s].toUInt();
    Record.ExpAddition = row[u"GetMoreExp"_s].toUInt();
}

void TGuild::SetTreeExperience(quint32 experience) {
    // With thresholds of 100, 300 and a last one, 150 experience makes level 2 with 300 as the
    // next goal. From 300 on it is level 3, the highest, and the goal is 0.
    const Value::Items thresholds = Config(CONST_CONFIGVALUE::KAMITREE_EXP).AsList(); // the last one isn't used
    const qsizetype most = thresholds.size() - 1;
    qsizetype level = 0;
    while (level < most && thresholds[level].ToUInt() <= experience) ++level;
    auto& tree = Record.BasicTreasureTree;
    tree.TreeCurrentExp = experience;
    tree.TreeLevel = quint32(level) + 1;
    tree.TreeLevelupExp = level < most ? thresholds[level].ToUInt() : 0;
}

// Has to be called on the guild in the shared map: readers are found by comparing its address, and
// a copy would reach nobody.
void TGuild::Tell(const QString& who, quint32 verb, const QString& object) {
    Log.prepend({who, verb, object, Now()});
    if (Log.size() > MOST_Log) Log.removeLast();
    for (auto& [account, player] : World::Here().Players()) // who may be reading it
        if (player.Connection && !player.Heros.isEmpty() && FindGuild(player) == this)
            player.Send(CONST_NETWORK::PACKETID_SC_Organization_GuildLogRet, 0, TOrgLog{Log});
}

TGuildMember::TGuildMember(Player& player) {
    // Taken before it is forgotten. As the old state is gone afterwards, the move to the shared
    // guild happens once.
    const TCopy copy = player.State<TCopy>(u"Guild"_s);
    player.Forget(u"Guild"_s);
    quint32 number = copy.Record.OrgId;
    if (number == NEVER) {
        if (!IsVeteran(player)) return;
        Enter(VeteransGuild());
        Exploit = UInt64(900);
        return;
    }
    // Guilds of the same number were different ones then, so each gets a number of its own: player
    // 1234 would get 101234.
    if (number == GUILD_Veterans) number = GUILD_Founded + player.Character.Identifier1; // once each called his own so
    // Counts as the founder only if the line above has changed the number. Without a guild there
    // is nothing to share.
    if (number) Share(number, copy, number != copy.Record.OrgId);
    Enter(number, copy.Record.OrgPower);
    // Enter has set these to 0 and may have planted new fruits, so the old values can only come
    // after it.
    Applied = copy.Applied;
    Contribution = copy.Record.SelfContribution;
    Exploit = copy.Record.OrgExploit;
    if (number) Tree = copy.Record.BasicTreasureTree;
    GuildWins = copy.GuildScores;
    // Moves the victories to the guild's new number. The right side is evaluated first, so nothing
    // is lost if the number is the same.
    GuildWins[number] = GuildWins.take(copy.Record.OrgId);
    Wins[player.Character.Identifier1] = copy.WarScore;
    // In the old copy the members' victories stood in their scores.
    for (const auto& member : copy.Members) Wins[member.Identifier1] = quint32(member.Score);
}

void TGuildMember::Enter(quint32 guild, quint32 duty) {
    Guild = guild;
    Duty = duty;
    Applied = 0;
    Contribution = 0;
    // Without this, leaving and entering again would give him a fresh day's worth of picking and
    // watering.
    if (!Tree.UserFruitInfos.isEmpty()) return; // what he has done today counts in the next one, too
    Tree.UserFruitInfos = {
        {1, {}, 0, 0, 0}, {2, {}, 0, Now() + 3000, 0}, {1, {}, 0, Now() + 7000, 0}, {3, {}, 0, Now() + 60, 0}};
    NewDay();
}

// What he may do in a day, set back to the full numbers whatever was left over.
void TGuildMember::NewDay() {
    Tree.UserFruitPickCount = 4;
    Tree.UserWaterCount = 6;
    Tree.PushChakaraCount = 5;
    Tree.AddPushChakaraRestCount = 3;
    Tree.IsPickOrgFruit = 0;
}

TGuild* FindGuild(Player& player) {
    const quint32 number = TGuildMember::Of(player).Guild;
    // Only this guild is made on demand; any other number that isn't in the map counts as no
    // guild.
    if (number == GUILD_Veterans && !Guilds().contains(number)) Guilds()[number] = LuaNova(player);
    const auto found = Guilds().find(number);
    return found == Guilds().end() ? nullptr : &*found;
}

TGuild& GuildOf(Player& player, quint32 duty) {
    TGuild* const guild = FindGuild(player);
    // A duty with a higher number ranks higher. The reference is to the shared guild, so changes
    // to it reach all members.
    return guild && TGuildMember::Of(player).Duty >= duty ? *guild : throw Refusal{Refusal::Failed};
}

QList<Player*> PlayersIn(quint32 guild) {
    QList<Player*> players;
    for (auto& [account, player] : World::Here().Players())
        if (!player.Heros.isEmpty() && TGuildMember::Of(player).Guild == guild) players += &player;
    return players;
}

// Finds whom an invented person is measured by: the strongest connected player of a guild that
// both the person and the viewer belong to, otherwise the viewer. Applicants count as belonging.
// The viewer is compared by address, so a copy of a player wouldn't be found.
const Player& GrowsWith(const Player& viewer, quint32 invented) {
    const auto is = [=](const auto& one) { return one.Identifier1 == invented; };
    const Player* strongest = nullptr;
    for (const auto& [number, guild] : std::as_const(Guilds()).asKeyValueRange()) {
        if (std::ranges::none_of(guild.Members, is) && std::ranges::none_of(guild.Applicants, is)) continue;
        const QList<Player*> players = PlayersIn(number);
        if (std::ranges::count(players, &viewer) == 0) continue;
        for (const Player* player : players)
            if (player->Connection && (!strongest || player->Level() > strongest->Level())) strongest = player;
    }
    return strongest ? *strongest : viewer;
}

TBaseOrganizationMember Member(const TRivalPlayer& one, quint32 duty) {
    TBaseOrganizationMember member;
    member.Identifier1 = one.Identifier;
    member.PlayerName = one.Name;
    member.OrgDuties = duty;
    member.TodayContribution = qint32(one.Strength);
    // As if the person had given the same on 90 days.
    member.TotalContribution = qint32(one.Strength) * 90;
    // From 0 to 99 hours ago, always the same for one person: number 250 was last here 50 hours
    // ago.
    member.LastLogginTime = qint32(Now() - one.Identifier % 100 * HOUR);
    member.PlayerLevel = one.Level;
    member.PlayerOrgPower = UInt64(one.Power);
    return member;
}

namespace {
TBaseOrganizationMember AsMember(Player& player) {
    const TGuildMember& own = TGuildMember::Of(player);
    TBaseOrganizationMember member;
    member.Identifier0 = player.Character.Identifier0;
    member.Identifier1 = player.Character.Identifier1;
    member.PlayerName = player.Character.NickName;
    member.PlayerLevel = player.Level();
    member.OrgDuties = own.Duty;
    member.TotalContribution = own.Contribution;
    // The counter goes on through the day, but Enter sets the contribution to 0. With 5000 silver
    // given today and 20 points in this guild, 20 are shown and not 50.
    member.TodayContribution = // not what he gave another guild before
        std::min(player.Counters.value(CONST_COUNTER::KEY_OrgDailyDonate) / SILVER_Contribution, own.Contribution);
    member.LastLogginTime = qint32(player.Connection ? Now() : own.LastLogin);
    member.PlayerOrgPower = UInt64(player.FightingPower());
    return member;
}

// Invented people are stored as they were when they came in. Name, level, power and last login are
// worked out anew for the viewer; duty and contributions stay as stored.
QList<TBaseOrganizationMember> AsTheyAreNow(const Player& viewer, QList<TBaseOrganizationMember> members) {
    for (auto& member : members) {
        const TRivalPlayer one = Acquaintance(viewer, member.Identifier1);
        member.PlayerName = one.Name;
        member.PlayerLevel = one.Level;
        member.PlayerOrgPower = UInt64(one.Power);
        member.LastLogginTime = Member(one).LastLogginTime;
    }
    return members;
}
} // namespace

QList<TBaseOrganizationMember> MembersIn(Player& viewer, quint32 guild) {
    QList<TBaseOrganizationMember> members;
    // The viewer goes to the front and the others to the end, wherever he comes among the players.
    for (Player* player : PlayersIn(guild)) members.insert(player == &viewer ? 0 : members.size(), AsMember(*player));
    // Reading with value gives an empty guild for an unknown number and doesn't add one to the
    // map.
    members += AsTheyAreNow(viewer, Guilds().value(guild).Members);
    // Victories are kept for the whole server and not in the guild, so they are filled in last,
    // for players and invented people alike.
    for (auto& member : members) member.Score = qint32(TGuildWars::All().Members.value(member.Identifier1));
    return members;
}

QList<TBaseOrganizationMember> ApplicantsFor(Player& viewer, quint32 guild) {
    auto applicants = AsTheyAreNow(viewer, Guilds().value(guild).Applicants);
    // Players apply by a number in their own state. Guild 0 must be left out, or all who haven't
    // applied anywhere would match.
    for (Player* player : PlayersIn(0))
        if (guild && TGuildMember::Of(*player).Applied == guild) applicants += AsMember(*player);
    return applicants;
}

// The people of the ladders aren't in a guild, and don't grow with it.
QList<TOrgLevelEntry> TechnologiesOf(Player& player) {
    // The same border as in IsPlayer. These people get the fixed levels before any membership is
    // looked up for them.
    if (player.Character.Identifier1 <= World::NUMBER_First) return TECHNOLOGIES;
    const TGuild* const guild = FindGuild(player);
    return guild ? guild->Record.OrgAddition : QList<TOrgLevelEntry>();
}
