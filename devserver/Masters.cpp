/*
 * Lets players catch others as disciples, draw experience from their work, and rescue, release or
 * free themselves. Each request makes a short-lived TTurn, which works on the TMastery kept with
 * the player under the name of the feature; Obey finds the method for a command and answers a
 * Refusal with its code. Between two players of this server both states must change together,
 * which goes through Other; an invented one has no state, and whom he serves follows from his
 * number. SendAll is more than a reply: it brings names, levels and work up to date and may let an
 * attacker in.
 */
#include "devserver/Masters.h"

#include "Logics/Mentorship/MentorshipPackets.h"
#include "Logics/Mentorship/TMentorship.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Announce.h"
#include "devserver/Friends.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_MENTORSHIP;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 FullHouse = 68, NotFree = 69; // of content/tables/ErrorCode.txt
// In turn: the least time between two attacks by night, the time without any after becoming free,
// and the most work that piles up between two draws.
constexpr quint32 SECONDS_Attack = 300, SECONDS_Peace = 8 * HOUR, SECONDS_Work = 8 * HOUR;
constexpr quint32 PLAYERS_Shown = 12, LOG_Longest = 20;
constexpr quint32 LEVEL_Open = 15;

struct TMastery {
    TMentorship Self;
    TInteractionLog Log;
    // When the wait for the next attack began; 0 if it never has. SetFree puts it into the future,
    // so that the time of peace and the usual wait both have to pass.
    quint32 Attacked = 0;
    QSet<quint32> Rescued; // invented ones, who are free for today
    // Master, disciples, log and cooldowns outlast the day. Catches that were bought but not used
    // are lost with it.
    void NewDay() {
        Rescued.clear();
        Self.TodayArrestCount = Self.TodayRescueCount = Self.TodayGetExp = 0;
        Self.TodayInteractionCount = Self.TodaySOSCount = Self.TodayResistCount = Self.BoughtArrestCount = 0;
    }
    void Fields(FieldVisitor& v) {
        v("Self", Self)("Log", Log)("Attacked", Attacked)("Rescued", Rescued);
        v("Bought", Self.BoughtArrestCount); // once it stood only here
    }
};

// The columns count differently: Extractable for an hour of work, Pressible for an hour that is
// squeezed out, Operation for one interaction.
quint32 GainOf(quint32 level, const QString& column) { return TableCells(u"SlaveGainExp"_s)[level][column].toUInt(); }

// For commands, where an unknown number is an error: callers needn't check the result. SendAll
// asks Acquaintance itself, since there it only means that somebody is gone.
TRivalPlayer Rival(const Player& player, quint32 number) {
    const TRivalPlayer rival = Acquaintance(player, number);
    return rival.Identifier ? rival : throw Refusal{Refusal::Failed};
}

// What one player does, and what comes of it.
struct TTurn {
    // The order of these members matters: State is found with Who and Kind, and Self lies in
    // State. All are references, so a copy of a turn changes the same player.
    Player& Who;
    const TMasters& Kind;
    TMastery& State = Who.State<TMastery>(Kind.Feature);
    TMentorship& Self = State.Self;

    template <class... Fields> void Send(quint32 packet, const Fields&... fields) {
        Who.Send(Kind.Packet(packet), fields...);
    }
    // Another one who plays here, too: what happens to him is kept with him, and he is told.
    std::optional<TTurn> Other(quint32 number) const {
        // Nothing comes back for an invented one, for the player himself, and for anybody where
        // the kind is global. Callers take that as: there is no other state to change.
        Player* const other = Kind.Global ? nullptr : World::Here().Numbered(number);
        return other && other != &Who ? std::optional<TTurn>(TTurn{*other, Kind}) : std::nullopt;
    }
    // Change his state before calling this, for SendAll shows him what it is by then.
    void Hear(const Player& from, const QString& words) {
        SendLetter(Who, from.Character.NickName, u"Mestres"_s, words);
        SendAll();
    }
    // Every fourth of the invented ones has a master: the one after him.
    quint32 MasterOf(quint32 number) const {
        // A real player knows his own master. Of the invented ones 9 serves 10, as 9 % 4 is 1,
        // while 10 serves nobody. A rescued one counts as free until NewDay, and only for this
        // player.
        if (const auto other = Other(number)) return other->Self.MasterID1;
        return number % 4 == 1 && !State.Rescued.contains(number) ? number + 1 : 0;
    }
    // Not the same as having no master: a real player who has disciples himself isn't free either
    // and can't be caught.
    bool IsFree(quint32 number) const {
        const auto other = Other(number);
        return other ? other->Self.Identity == IDENTITY_Freedom : MasterOf(number) == 0;
    }
    // The count is raised before the fight, so a defeat costs a turn, too. With a limit of 5 the
    // fifth try passes and the sixth is refused, leaving the count at 5.
    void SpendTurn(quint32& count, quint32 limit) {
        if (count >= limit) throw Refusal{Refusal::NoMoreToday};
        ++count;
    }
    // The reference points into DiscipleList: don't use it after the list has changed.
    TDisciple& Disciple(const TMentorshipCommand& command) {
        const auto disciple = Self.GetDiscipleByID(command.ID0, command.ID1);
        if (!disciple) throw Refusal{Refusal::Failed};
        return *disciple;
    }
    void Work(TDisciple& disciple) {
        // Counted anew from the start or the last draw, whichever is later, and not added to, so
        // it may be called as often as one likes. At 120 an hour, 90 minutes give 180, and ten
        // hours give 960 like eight.
        const quint32 since = std::max(disciple.StartWorkTime, disciple.DrawTime);
        const quint32 worked = std::min(Now() - since, SECONDS_Work);
        // In 64 bits, because the gain times the seconds can exceed 32 before it is divided.
        disciple.AddUpExp = quint32(quint64(GainOf(disciple.DiscipleLevel, u"Extractable"_s)) * worked / HOUR);
    }
    // For what disciples bring in, which the player sees as today's sum. Interact gives its
    // experience without it.
    void Gain(quint32 amount) {
        Self.TodayGetExp += amount;
        Who.GainExperience(amount);
    }
    void SetFree() {
        auto master = Other(Self.MasterID1);
        // The master is told only if he still lists this one. Whoever dismisses a disciple takes
        // him off the list first, so no farewell comes back to him.
        if (master && master->Self.GetDiscipleByID(0, Who.Character.Identifier1)) {
            master->Self.DeleteDiscipleByID(0, Who.Character.Identifier1);
            if (master->Self.DiscipleList.isEmpty()) master->Self.Identity = IDENTITY_Freedom;
            master->Hear(Who, u"Já sei o bastante: agora sigo o meu caminho."_s);
        }
        // Release calls this for the master himself: with disciples left he stays a master, after
        // the last one he is free.
        Self.Identity = Self.DiscipleList.isEmpty() ? IDENTITY_Freedom : IDENTITY_Master;
        Self.MasterID0 = Self.MasterID1 = Self.MasterLevel = Self.MasterHeroID = 0;
        Self.MasterName = Self.MasterGuildName = QString();
        State.Attacked = Now() + SECONDS_Peace; // he has fought or paid for it
    }
    // Only the disciple's side. If the master is a real player, the caller has to put the disciple
    // into his list, as Arrest does.
    void Serve(const TRivalPlayer& master) {
        Self.Identity = IDENTITY_Disciple;
        Self.MasterID1 = master.Identifier;
        Self.MasterName = master.Name;
        Self.MasterLevel = master.Level;
        Self.MasterHeroID = master.Hero;
        Self.MasterGuildName = master.Server;
        Self.StartWorkTime = Now();
    }
    void Dismiss(quint32 disciple) { // who has left his list
        auto other = Other(disciple);
        if (!other) return;
        other->SetFree();
        other->Hear(Who, u"Você já sabe o bastante: siga o seu caminho!"_s);
    }
    void TakeLeave() {
        SetFree();
        // The list is emptied before anybody is dismissed: SetFree of a disciple then doesn't find
        // him here, and the loop runs over a list that nothing changes.
        for (const TDisciple& disciple : std::exchange(Self.DiscipleList, {})) Dismiss(disciple.DiscipleID1);
    }

    // The invented ones, with whom he is evenly matched first.
    QList<TRivalPlayer> Rivals() const {
        auto rivals = Kind.Global ? RivalPlayers(Who) : Villagers(Who);
        const double power = Who.FightingPower();
        // By the distance in power: for a player of 1000, one of 1050 comes before one of 900.
        // Those equally far away, such as 900 and 1100, keep their order.
        std::ranges::stable_sort(rivals, {}, [&](const TRivalPlayer& one) { return std::abs(one.Power - power); });
        return rivals;
    }

    // Somebody comes by night, when the heroes are tired: he wins three times of four.
    void Attack() {
        // The first call only starts the clock, so nobody is attacked the first time he looks.
        if (State.Attacked == 0) State.Attacked = Now();
        if (Self.Identity != IDENTITY_Freedom || Now() < State.Attacked + SECONDS_Attack) return;
        // Set before the fight, so that the wait begins again even if the attacker loses.
        State.Attacked = Now();
        // One of the four nearest in power, picked by the clock: at a time that ends in 02 it is
        // the third, since 2 is what 4 leaves of it.
        const TRivalPlayer attacker = Rivals()[State.Attacked % 4];
        TTeam own = TeamOf(Who);
        // Each hero starts with a sixth of his health gone, which is what tips the battle towards
        // the attacker.
        for (TFighter& fighter : own.Fighters) fighter.Wounds = fighter.Health / 6;
        if (!BattleWon(*FightBattle(TeamOf(attacker), own, State.Attacked))) return;
        Serve(attacker);
        // Not by Hear, which would call SendAll again: that one is already running and sends the
        // new state itself.
        SendLetter(Who, attacker.Name, u"Mestres"_s, u"Cheguei de surpresa e venci: agora você aprende comigo."_s);
    }

    void SendAll() {
        if (Self.MasterID1) {
            const TRivalPlayer master = Acquaintance(Who, Self.MasterID1);
            if (master.Identifier) { // he may have another name by now, and has grown
                Self.MasterName = master.Name;
                Self.MasterLevel = master.Level;
            } else {
                // This also starts the time of peace, so the Attack below can't give him a new
                // master at once.
                SetFree(); // he has begun anew
            }
        }
        // Before the data is sent, so that a new master is already in it.
        Attack();
        for (TDisciple& disciple : Self.DiscipleList) {
            // A disciple who can't be found any more keeps his last name and level, and goes on
            // working.
            if (const TRivalPlayer one = Acquaintance(Who, disciple.DiscipleID1); one.Identifier) {
                disciple.DiscipleName = one.Name;
                disciple.DiscipleLevel = one.Level;
            }
            // After the level is refreshed, because the gain depends on it; today's level counts
            // for the whole time.
            Work(disciple);
        }
        Send(PACKETID_SC_Mentorship_LoadBaseDataRet, Self);
        SendLog();
    }
    void SendLog() { Send(PACKETID_SC_Mentorship_InteractionLogRet, 0u, State.Log); }

    // With caught, those who serve somebody, to be rescued; without, those who are free, to be
    // caught or asked for help.
    TMentorshipPlayers Players(bool caught) {
        TMentorshipPlayers players;
        auto rivals = Rivals();
        // Real players are put in front of the invented ones, so they are the last to fall out
        // when the list is cut. Who has no heroes or is below level 15 isn't shown.
        for (const auto& [account, other] : World::Here().Players())
            if (!Kind.Global && &other != &Who && !other.Heros.isEmpty() && other.Level() >= LEVEL_Open)
                rivals.prepend(Acquaintance(Who, other.Character.Identifier1));
        const auto guilds = OtherGuilds(Who);
        const auto guildOf = [&](const TRivalPlayer& rival) {
            // A real player's guild is looked up with him; an invented one's by its number, and
            // the name stays empty if there is none.
            if (const auto other = Other(rival.Identifier)) return OwnGuild(other->Who).Name;
            const auto guild = std::ranges::find(guilds, rival.Guild, &TBaseOrganiztionList::OrgID);
            return guild == guilds.end() ? QString() : guild->OrgName;
        };
        for (qsizetype i = 0; i < rivals.size() && players.Players.size() < PLAYERS_Shown; ++i) {
            const TRivalPlayer& rival = rivals[i];
            const quint32 master = MasterOf(rival.Identifier);
            // His own disciples are in neither list. The invented among them still look free to
            // IsFree, so they have to be sought in his list.
            if ((caught ? master == 0 : !IsFree(rival.Identifier)) || Self.GetDiscipleByID(0, rival.Identifier))
                continue;
            // An invented master is free by his number and would be offered as a helper against
            // himself.
            if (rival.Identifier == Self.MasterID1) continue;
            players.Players += {0,
                                rival.Identifier,
                                rival.Name,
                                rival.Level,
                                Kind.Global ? rival.Server : guildOf(rival),
                                caught ? FriendName(master) : QString(),
                                rival.Hero};
        }
        return players;
    }

    void Arrest(const TMentorshipCommand& command) {
        const TRivalPlayer rival = Rival(Who, command.ID1);
        // An invented disciple is known as taken only by standing in this list, hence the second
        // look besides IsFree.
        if (Self.Identity == IDENTITY_Disciple || !IsFree(rival.Identifier) ||
            Self.GetDiscipleByID(0, rival.Identifier))
            throw Refusal{NotFree};
        if (Self.DiscipleList.size() >= TMentorship::CAPACITY_Disciples) throw Refusal{FullHouse};
        // After the other checks, so a refusal for them costs no turn. With 5 a day and 2 bought,
        // 7 are allowed.
        SpendTurn(Self.TodayArrestCount, Config(Slave_ArrestCount).ToUInt() + Self.BoughtArrestCount);
        const bool won = FightRival(Who, rival).Won;
        // Only a notice to one who is online, since his state hasn't changed. If he has lost, Hear
        // tells him below.
        if (const auto other = Other(rival.Identifier); other && other->Who.Connection && !won)
            Announce(*other->Who.Connection, u"%1 tentou capturar você e perdeu."_s.arg(Who.Character.NickName));
        if (!won) return Send(PACKETID_SC_Mentorship_ArrestDiscipleRet, 0u, quint8(0), Self.TodayArrestCount);
        TDisciple disciple;
        disciple.DiscipleID1 = rival.Identifier;
        disciple.DiscipleName = rival.Name;
        disciple.DiscipleLevel = rival.Level;
        disciple.DiscipleHeroID = rival.Hero;
        disciple.StartWorkTime = Now();
        Self.DiscipleList += disciple;
        Self.Identity = IDENTITY_Master;
        // Now the other side. For an invented one the entry in the list is all there is.
        if (auto other = Other(rival.Identifier)) {
            other->Serve(Acquaintance(other->Who, Who.Character.Identifier1));
            other->Hear(Who, u"Venci a nossa luta: agora você aprende comigo."_s);
        }
        Send(PACKETID_SC_Mentorship_ArrestDiscipleRet, 0u, quint8(1), Self.TodayArrestCount, disciple);
    }

    // The newest stands first, so the cut drops the oldest.
    template <class Entry> void Note(const Entry& entry) {
        State.Log.Entries.prepend(entry);
        State.Log.Entries.resize(std::min<qsizetype>(State.Log.Entries.size(), LOG_Longest));
    }
    void Interact(const TMentorshipCommand& command) {
        const bool serves = Self.Identity == IDENTITY_Disciple;
        // A disciple has one cooldown, with his master; a master has one with each disciple. The
        // turns of the day are shared among them all.
        quint32& cooldown = serves ? Self.InteractionCDTime : Disciple(command).InteractionCDTime;
        if (Now() < cooldown) throw Refusal{Refusal::TooEarly};
        SpendTurn(Self.TodayInteractionCount, Config(Slave_InteractionCount).ToUInt());
        cooldown = Now() + Config(Slave_InteractionCDTime).ToUInt();
        // The level of the partner decides the gain, not his own.
        Who.GainExperience(GainOf(serves ? Self.MasterLevel : Disciple(command).DiscipleLevel, u"Operation"_s));
        const TInteractionLog::TEntry entry{Now(), command.Detail, Who.Character.NickName,
                                            serves ? Self.MasterName : Disciple(command).DiscipleName};
        Note(entry);
        Send(PACKETID_SC_Mentorship_IntercationRet, 0u, command.ID0, command.ID1, cooldown, Self.TodayInteractionCount);
        SendLog();
        // The other one gets the same entry in his log, but no experience, and neither his turns
        // nor his cooldown are touched.
        if (auto other = Other(serves ? Self.MasterID1 : command.ID1)) {
            other->Note(entry);
            other->SendLog();
        }
    }

    void Rescue(const TMentorshipCommand& command) {
        const TRivalPlayer rival = Rival(Who, command.ID1);
        const quint32 master = MasterOf(rival.Identifier);
        // Who serves nobody needs no rescue, and one's own disciple is let go by Release instead.
        if (master == 0 || Self.GetDiscipleByID(0, rival.Identifier)) throw Refusal{Refusal::Failed};
        SpendTurn(Self.TodayRescueCount, Config(Slave_RescueCount).ToUInt());
        // The fight is against the master, not against the one to be rescued.
        const bool won = FightRival(Who, Rival(Who, master)).Won;
        if (auto other = Other(rival.Identifier); other && won) {
            other->SetFree();
            other->Hear(Who, u"Lutei por você e venci: siga o seu caminho!"_s);
        } else if (won) {
            // An invented one has no state to free, so it is noted here for MasterOf.
            State.Rescued += rival.Identifier;
        }
        Send(PACKETID_SC_Mentorship_RescueRet, 0u, command.ID0, command.ID1, 0u, Self.TodayRescueCount);
    }

    void Draw(const TMentorshipCommand& command) {
        TDisciple& disciple = Disciple(command);
        // Only the free draw has to wait; the two others are paid for with gold.
        if (command.Command == COMMAND_Draw && Now() < disciple.DrawTime + Config(Slave_GetExpCDTime).ToUInt())
            throw Refusal{Refusal::TooEarly};
        Work(disciple);
        quint32 gained = disciple.AddUpExp;
        if (command.Command != COMMAND_Draw) {
            const bool all = command.Command == COMMAND_DrawAll;
            const auto& bleeding = TableCells(u"SlaveBleed"_s);
            const auto keys = bleeding.keys();
            // DrawAll takes the row with the highest key, a squeeze the one with the lowest. A row
            // of 2 hours at 50 an hour adds 100 to the work done so far.
            const auto row = bleeding[all ? std::ranges::max(keys) : std::ranges::min(keys)];
            Who.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, row[u"Cost"_s].toUInt());
            gained += row[u"Hours"_s].toUInt() * GainOf(disciple.DiscipleLevel, u"Pressible"_s);
        }
        // After each of the three ways: work counts from here, and so does the wait for the next
        // free draw, even after a squeeze.
        disciple.DrawTime = Now();
        disciple.AddUpExp = 0;
        Gain(gained);
        Send(PACKETID_SC_Mentorship_GetExpRet, 0u,
             TMentorshipExp{command.Command, command.ID0, command.ID1, disciple.StartWorkTime, disciple.DrawTime,
                            Self.TodayGetExp, 0, disciple.AddUpExp});
    }

    void Release(const TMentorshipCommand& command) {
        TDisciple& disciple = Disciple(command);
        // The work so far is paid out first, because the disciple is gone from the list
        // afterwards.
        Work(disciple);
        Gain(disciple.AddUpExp);
        Self.DeleteDiscipleByID(command.ID0, command.ID1);
        // Of the master himself: it settles whether he still is one, and gives him the time of
        // peace.
        SetFree();
        Dismiss(command.ID1);
        Send(PACKETID_SC_Mentorship_ReleaseRet, 0u, command.ID0, command.ID1, Self.Identity, Self.TodayGetExp);
    }

    void MustServe() const {
        if (Self.Identity != IDENTITY_Disciple) throw Refusal{Refusal::Failed};
    }
    void Redeem(const TMentorshipCommand&) {
        // First, so that nobody pays gold for a freedom he already has.
        MustServe();
        Who.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(Slave_RansomCost).ToUInt());
        SetFree();
        Send(PACKETID_SC_Mentorship_RedeemRet, 0u, 0u, 0u);
    }
    void Resist(const TMentorshipCommand&) {
        MustServe();
        SpendTurn(Self.TodayResistCount, Config(Slave_ResistCount).ToUInt());
        const bool won = FightRival(Who, Rival(Who, Self.MasterID1)).Won;
        if (won) SetFree();
        Send(PACKETID_SC_Mentorship_ResistRet, 0u, quint8(won), Self.TodayResistCount);
    }
    void CallForHelp(const TMentorshipCommand& command) {
        MustServe();
        // Both are looked up before the turn is spent, so an unknown helper costs nothing.
        const TRivalPlayer helper = Rival(Who, command.ID1), master = Rival(Who, Self.MasterID1);
        SpendTurn(Self.TodaySOSCount, Config(Slave_SOSCount).ToUInt());
        // Not by FightRival, which would send the player's own team: here the helper fights the
        // master, and no report is kept.
        const auto fight = FightBattle(TeamOf(helper), TeamOf(master), Now());
        SendBattle(*Who.Connection, *fight);
        if (BattleWon(*fight)) SetFree();
        Send(PACKETID_SC_Mentorship_SOSRet, 0u, quint8(BattleWon(*fight)), command.ID0, command.ID1,
             Self.TodaySOSCount);
    }

    void Obey(const TMentorshipCommand& command) {
        // By number of command. Draw stands here three times and tells its ways apart by the
        // command itself.
        static const QHash<quint32, void (TTurn::*)(const TMentorshipCommand&)> ways{
            {COMMAND_Arrest, &TTurn::Arrest},   {COMMAND_Interaction, &TTurn::Interact},
            {COMMAND_Rescue, &TTurn::Rescue},   {COMMAND_Draw, &TTurn::Draw},
            {COMMAND_Squeeze, &TTurn::Draw},    {COMMAND_DrawAll, &TTurn::Draw},
            {COMMAND_Release, &TTurn::Release}, {COMMAND_Redeem, &TTurn::Redeem},
            {COMMAND_Resist, &TTurn::Resist},   {COMMAND_SOS, &TTurn::CallForHelp}};
        try {
            const auto way = ways.find(command.Command);
            if (way == ways.end()) throw Refusal{Refusal::Failed};
            (this->**way)(command);
        } catch (const Refusal& refusal) {
            // Sent only on a refusal: each of the methods sends its own reply when it gets
            // through.
            Send(PACKETID_SC_Mentorship_CommandRet, refusal.Code);
        }
    }
};
} // namespace

void AnswerMasters(GameAnswers& answers, const TMasters& kind) {
    // Where the kind is global nobody else's state is tied to his, so nothing has to be undone
    // when he leaves.
    if (!kind.Global) World::TakeLeave(kind.Feature, [kind](Player& player) { TTurn{player, kind}.TakeLeave(); });
    const auto on = [&](quint32 packet, auto answer) {
        // The kind is copied into the answer, which is called long after this function has
        // returned; the turn refers to that copy.
        answers.Answer(kind.Packet(packet), [=](GamePlayer& connection) {
            TTurn turn{Player::Of(connection), kind};
            answer(turn);
        });
    };
    on(PACKETID_CS_Mentorship_LoadBaseDataReq, [](TTurn& turn) { turn.SendAll(); });
    on(PACKETID_CS_Mentorship_InteractionLogReq, [](TTurn& turn) { turn.SendLog(); });
    on(PACKETID_CS_Mentorship_CatchListReq,
       [](TTurn& turn) { turn.Send(PACKETID_SC_Mentorship_CatchListRet, 0u, turn.Players(false)); });
    on(PACKETID_CS_Mentorship_RescueMembersListReq,
       [](TTurn& turn) { turn.Send(PACKETID_SC_Mentorship_RescueMembersListRet, 0u, turn.Players(true)); });
    on(PACKETID_CS_Mentorship_SOSListReq,
       [](TTurn& turn) { turn.Send(PACKETID_SC_Mentorship_SOSListRet, 0u, turn.Players(false)); });
    // Apart from the others, because this request carries a command to be read.
    answers.Answer<TMentorshipCommand>(kind.Packet(PACKETID_CS_Mentorship_CommandReq),
                                       [kind](GamePlayer& connection, const TMentorshipCommand& command) {
                                           TTurn{Player::Of(connection), kind}.Obey(command);
                                       });
}

// The feature must be the same name as in TMasters, or another state is looked at.
quint32 CaughtToday(Player& player, const QString& feature) {
    return player.State<TMastery>(feature).Self.TodayArrestCount;
}

// One more catch for today only, on top of the configured number; Arrest adds the two.
void BuyCatch(Player& player, const QString& feature) {
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(Slave_ArrestCost).ToUInt());
    ++player.State<TMastery>(feature).Self.BoughtArrestCount;
}
