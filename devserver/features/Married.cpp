/*
 * Runs proposals, weddings, divorces, parties, rose gardens and the ranking of couples. Both
 * partners of a real couple keep a TMarriage of their own, and Settle, ComeCloser, MoveIn and
 * ShareHome keep the two in step. What is due at a certain time happens when somebody asks:
 * EndCourtship and HomeOf compare stored times with the present, and timers on a connection merely
 * ask at the right moment. Charm from roses and parties raises the couple's class, which brings
 * plots and bonuses for heroes; experience of the ring brings bonuses, too.
 */
#include "Platform/Value.h"
#include "Processors/Game/Lobby/Social/Homeland/HomelandPackets.h"
#include "Processors/Game/Lobby/Social/MarryRank/MarryRankPackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Announce.h"
#include "devserver/Friends.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/SharedPrice.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

#include <QDateTime>

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 ERRORCODE_Engaged = 1383, ERRORCODE_NotRipe = 1384;
// The seconds until an invented partner says yes, the longest name of a home, and how many
// invented couples are ranked.
constexpr qint32 TIME_Answer = 8, LENGTH_Name = 14, COUPLES = 20;
constexpr qint32 TIME_Ring = 3 * DAY; // that a player has for his answer
constexpr qint32 ROSES_Guest = 20;    // that a guest can take on one day
constexpr qint32 CHARM_Own = 10, CHARM_Guest = 4, CHARM_Party = 50, RINGEXP_Rose = 2;
constexpr qint32 RING_Others = 14211710, TIME_Others = 2; // what other couples have and have booked
constexpr quint32 POSTID_Plain = 81001023;                // an announcement with a text of its own
// The plots in an invented friend's garden, and the seconds after which a plot that bears a
// guest's mark is planted anew.
constexpr qint32 PLOTS_Others = 3, TIME_Stale = 1200;
const QString LETTER_Couple = u"O nosso nó"_s, LETTER_Yes = u"Sim! O seu anel já está na minha mão."_s;

qint32 Seconds() { return qint32(Now()); } // as a home keeps them
qint32 TimeToRipen() { return Config(Homeland_RoseTime)[3].ToInt(); }
// Time is when the plot was planted, so one with Time 0 is ripe at once.
bool IsRipe(const TLand& land) { return Seconds() - land.Time >= TimeToRipen(); }
TFriendKey KeyOf(const Player& player) {
    TFriendKey key;
    key.Identifier0 = player.Character.Identifier0;
    key.Identifier1 = player.Character.Identifier1;
    return key;
}

// The row that is reached with so much, by the column that says how much it takes.
TCells RowFor(const QString& table, const QString& column, qint32 amount, qint32 ring = 0) {
    TCells reached;
    for (const auto& row : TableCells(table))
        if (row[column].toInt() <= amount && (reached.isEmpty() || row[column].toInt() > reached[column].toInt()) &&
            row[u"RingId"_s].toInt() == ring)
            reached = row;
    return reached;
}
TCells ClassOf(qint32 charm) { return RowFor(u"MarryClass"_s, u"AllCharm"_s, charm); }

// One player's view of his marriage. Home.Status and Home.RingId together tell whether he is
// alone, waiting or married; User1 is the one who proposed, User2 the one asked.
struct TMarriage {
    TMarriage() { Grow(0); }
    void NewDay() {
        Home.Pick = 0;
        // A planned party outlasts midnight together with its booking; without one the bookings
        // start afresh.
        if (PartyAt == 0) FreeTime();
        IsCourted = true;
    }
    void NewWeek() { Home.Receive = 0; }
    void Fields(FieldVisitor& v) {
        v("Home", Home)("Gardens", Gardens)("AnswerAt", AnswerAt)("IsCourted", IsCourted)("PartyAt", PartyAt);
    }

    void FreeTime() {
        PartyAt = 0;
        Home.SelectedTime = {TIME_Others};
    }

    bool IsMarried() const { return Home.Status == 1; }
    bool IsPending() const { return Home.Status == 0 && Home.RingId != 0; }
    // An offer from an invented suitor does not count, so a real player may still propose and
    // replace it.
    bool IsTaken(const Player& player) const { // or waits for an answer, or another player waits for his
        return IsMarried() ||
               (IsPending() && (Home.User1 == KeyOf(player) || World::Here().Numbered(Home.User1.Identifier1)));
    }
    // Plots are added and not removed, so a couple that parts keeps its plots although its charm
    // is 0. With LandNum 4, BuyLand 2 and 5 plots, one more with index 5 is added. The planting
    // time decides when new plots ripen: the first ones, from the constructor, are ripe at once,
    // later ones are planted now.
    void Grow(qint32 planted) { // as many plots as the couple has by now
        const qint32 plots = ClassOf(Home.Charm)[u"LandNum"_s].toInt() + Home.BuyLand;
        while (Home.Lands.size() < plots) Home.Lands += TLand{qint32(Home.Lands.size()), planted, {}};
    }
    // The garden of an invented friend as this player sees it, made on the first visit with three
    // ripe plots. The reference holds until another garden is added to Gardens.
    QList<TLand>& GardenOf(quint32 number) {
        QList<TLand>& garden = Gardens[number];
        while (garden.size() < PLOTS_Others) garden += TLand{qint32(garden.size()), 0, {}};
        for (TLand& land : garden) // its owner picks them, too
            if (land.Guest != TFriendKey() && Seconds() - land.Time > TIME_Stale) land = {land.Index, Seconds(), {}};
        return garden;
    }
    TMarriedInfo Home = [] {
        TMarriedInfo home;
        home.SelectedTime = {TIME_Others};
        return home;
    }();
    QHash<quint32, QList<TLand>> Gardens; // of friends
    qint32 AnswerAt = 0;                  // to the player's proposal, at the latest
    qint32 PartyAt = 0;                   // when the wedding is celebrated; 0: nothing is planned
    bool IsCourted = false;               // somebody is going to propose to him
    // A plot that one partner buys raises the price for both. The partner's purchase marks that
    // here with Rise, and this player's next purchase goes through Agree before gold is taken.
    TSharedPrice NextPlot;
    static TMarriage& Of(Player& player) {
        TMarriage& marriage = player.State<TMarriage>(u"Married"_s);
        for (TFriendKey* who : {&marriage.Home.User1, &marriage.Home.User2}) // once everybody had the same number
            if (who->Identifier1 == 1) *who = KeyOf(player);
        return marriage;
    }
};

// Whoever is not User1 himself gets User1 as his partner, so this means something just while a
// ring or marriage is noted.
quint32 PartnersNumber(Player& player) {
    const TMarriedInfo& home = TMarriage::Of(player).Home;
    return (home.User1 == KeyOf(player) ? home.User2 : home.User1).Identifier1;
}
// The other one, if he plays here: both keep the same of their home.
Player* PartnerOf(Player& player) { return World::Here().Numbered(PartnersNumber(player)); }

void MarryNow(Player& player) {
    TMarriedInfo& home = TMarriage::Of(player).Home;
    home.Status = 1;
    // Before the wedding both gathered charm on their own; the greater one counts. Settle calls
    // this for one after the other: with 120 and 300 the first rises to 300, and the second finds
    // 300 on both sides. WorkOut follows, since the heroes' bonuses depend on Status and Charm.
    if (Player* const partner = PartnerOf(player))
        home.Charm = std::max(home.Charm, TMarriage::Of(*partner).Home.Charm);
    player.WorkOut();
    if (player.Connection)
        Announce(*player.Connection,
                 u"%1 e %2 se casaram. Felicidades!"_s.arg(FriendName(home.User1), FriendName(home.User2)));
}

// Changes one player's side alone; callers repeat it for the partner. Charm and plots grow for
// singles as well, while the ring gains experience in a marriage.
void ComeCloser(Player& player, qint32 charm, qint32 ring) {
    TMarriage& marriage = TMarriage::Of(player);
    marriage.Home.Charm += charm;
    marriage.Grow(Seconds());
    if (!marriage.IsMarried()) return;
    marriage.Home.RingExp += ring;
    player.WorkOut();
}

// Writes who is bound to whom, but leaves Status alone: with a ring and Status 0 the offer is
// pending. Part calls it with empty values to wipe the bond.
void Engage(TMarriedInfo& home, qint32 ring, const TFriendKey& from, const TFriendKey& to, const QString& host,
            const QString& hostess) {
    home.RingId = ring;
    home.User1 = from;
    home.User2 = to;
    home.Host = host;
    home.Hostess = hostess;
}

// At its hour the party begins, today or tomorrow.
qint32 NextTime(const QString& hour) {
    const QDateTime now = QDateTime::fromSecsSinceEpoch(Now());
    QDateTime next(now.date(), QTime::fromString(hour, u"hh:mm"_s));
    // At 19:59 a party at 20:00 is today; at 20:00 sharp it is tomorrow.
    if (next <= now) next = next.addDays(1);
    return qint32(next.toSecsSinceEpoch());
}

void Celebrate(Player& player) {
    TMarriage& marriage = TMarriage::Of(player);
    // Clears PartyAt first, so the next call of HomeOf does not celebrate again. Each partner
    // celebrates on his own side, which is why the charm is added here to one player.
    marriage.FreeTime();
    ComeCloser(player, CHARM_Party, 0);
    player.Send(CONST_NETWORK::PACKETID_SC_Post_NotifyInfo, POSTID_Plain,
                Value(u"A festa de %1 e %2 começou: encanto +%3!"_s.arg(marriage.Home.Host, marriage.Home.Hostess)
                          .arg(CHARM_Party)));
}

const TMarriedInfo& HomeOf(Player& player);

// The partner, if he is a real player and both records agree: both are married and each names the
// other. Null for an invented partner or a bond that just one side still has, so that nothing is
// copied to somebody else's spouse.
Player* SpouseOf(Player& player) {
    Player* const partner = TMarriage::Of(player).IsMarried() ? PartnerOf(player) : nullptr;
    return partner && TMarriage::Of(*partner).IsMarried() && PartnerOf(*partner) == &player ? partner : nullptr;
}

// What one does in their home the other one sees.
void ShareHome(Player& player) {
    Player* const partner = SpouseOf(player);
    if (!partner) return;
    TMarriedInfo& home = TMarriage::Of(player).Home;
    TMarriedInfo& theirs = TMarriage::Of(*partner).Home;
    // If the partner has 6 plots and the player 4, plots 4 and 5 are taken over before the
    // partner's list is overwritten; otherwise they would be lost.
    home.Lands += theirs.Lands.mid(home.Lands.size()); // who was away has yet to hear of his party, which brings charm
    theirs.LandName = home.LandName;
    theirs.Lands = home.Lands;
    theirs.BuyLand = home.BuyLand;
    if (partner->Connection) partner->Send(MarriedInfo.Answers, HomeOf(*partner)); // else he would miss his party
}

// A couple lives with whoever has proposed. No plot that one of them has bought is lost.
void MoveIn(Player& player) {
    Player* const partner = SpouseOf(player);
    if (!partner) return;
    Player& host = TMarriage::Of(player).Home.User1 == KeyOf(player) ? player : *partner;
    TMarriage& home = TMarriage::Of(host);
    home.Home.BuyLand = std::max(TMarriage::Of(player).Home.BuyLand, TMarriage::Of(*partner).Home.BuyLand);
    // The host must have the plots for the greater BuyLand before his list becomes the list of
    // both.
    home.Grow(Seconds());
    ShareHome(host);
}

// The ring that he has offered in vain is his again.
void Part(Player& player) {
    TMarriage& marriage = TMarriage::Of(player);
    TMarriedInfo& home = marriage.Home;
    marriage.FreeTime();
    // The cases depend on User1 and RingId, so they come before Engage wipes those. After a
    // marriage the ring is not returned; of a pending offer just the one who proposed gets it
    // back. Bought land stays.
    if (marriage.IsMarried()) home.Status = home.RingExp = home.Charm = 0;
    else if (home.User1 == KeyOf(player)) player.Give(quint32(home.RingId));
    Engage(home, 0, {}, {}, player.Character.NickName, {});
    player.WorkOut();
}

// For both of a couple, of whom the other one is told.
void Settle(Player& player, void (*settle)(Player&), const QString& words) {
    // The partner is looked up first, because Part erases the keys by which he is found.
    Player* const partner = PartnerOf(player);
    settle(player);
    if (!partner) return;
    settle(*partner);
    partner->Send(MarriedInfo.Answers, HomeOf(*partner));
    SendLetter(*partner, player.Character.NickName, LETTER_Couple, words);
}

// An invented one says yes after a while, also when the player has left meanwhile. A player answers himself, or the
// ring goes back.
void EndCourtship(Player& player) {
    TMarriage& marriage = TMarriage::Of(player);
    if (!marriage.IsPending()) return;
    Player* const partner = PartnerOf(player);
    const bool isOwn = marriage.Home.User1 == KeyOf(player);
    // The term of an offer is kept by the one who proposed, so the player who was asked reads and
    // shortens his partner's. An invented partner has no record, and the player's own is used.
    qint32& end = (isOwn || !partner ? marriage : TMarriage::Of(*partner)).AnswerAt;
    end = std::min(end, Seconds() + TIME_Ring); // once they waited for ever
    if (Seconds() < end) return;
    // The time of a real player has run out. Settle starts from the one who was asked, so that the
    // letter comes from him and reaches the one who proposed.
    if (partner)
        return Settle(isOwn ? *partner : player, Part, u"Não consegui me decidir. O seu anel está de volta."_s);
    // An invented suitor waits without end for the player's answer.
    if (!isOwn) return;
    const QString name = FriendName(marriage.Home.User2);
    // If the invented partner is no longer known, the ring is returned instead of a wedding with
    // nobody.
    if (name.isEmpty()) return Part(player);
    MarryNow(player);
    SendLetter(player, name, LETTER_Couple, LETTER_Yes);
}

// From the second day on somebody proposes to him, if he is alone.
const TMarriedInfo& HomeOf(Player& player) {
    TMarriage& marriage = TMarriage::Of(player);
    TMarriedInfo& home = marriage.Home;
    const QString name = player.Character.NickName;
    if (home.LandName.isEmpty()) home.LandName = u"Lar de %1"_s.arg(name);
    EndCourtship(player);
    if (marriage.PartyAt != 0 && Seconds() >= marriage.PartyAt) Celebrate(player);
    if (marriage.IsMarried() || marriage.IsPending()) {
        home.Host = FriendName(home.User1); // either may have another name by now
        home.Hostess = FriendName(home.User2);
        // The player's own booking is the last one and is stored negative, to tell it from those
        // of other couples.
        if (marriage.PartyAt != 0) home.SelectedTime.last() = -std::abs(home.SelectedTime.last()); // once like others'
        return home;
    }
    TFriendKey suitor;
    suitor.Identifier1 = FRIEND_First + 2;
    // The flag is used up, so after a refusal nobody else comes before NewDay sets it again.
    // Engage makes the offer pending with the suitor as User1, which lets MarryAgree accept it.
    if (std::exchange(marriage.IsCourted, false))
        Engage(home, RING_Others, suitor, KeyOf(player), FriendName(suitor), name);
    else home.Host = name;
    return home;
}

void AwaitParty(Player& player, GamePlayer& connection) {
    if (const qint32 party = TMarriage::Of(player).PartyAt)
        connection.After(std::max(0, party - Seconds()) * 1000,
                         [&player] { player.Send(MarriedInfo.Answers, HomeOf(player)); });
}

qint32 Propose(Player& player, const TMarryRequest& request) {
    // An offer whose term is over is settled first, so that it does not block this one.
    EndCourtship(player);
    TMarriage& marriage = TMarriage::Of(player);
    const QString name = FriendName(request.Partner);
    if (marriage.IsMarried() || marriage.IsPending()) throw Refusal{ERRORCODE_Engaged};
    // Each ring must have a row that takes no experience; without one the ring is unknown.
    if (name.isEmpty() || RowFor(u"RingValue"_s, u"Totalexp"_s, 0, request.Ring).isEmpty())
        throw Refusal{Refusal::Failed};
    // 0 tells that the partner did not accept. Nothing is spent, and a player who has blocked this
    // one gives the same answer below as one who is away.
    if (!IsFriendOnline(request.Partner.Identifier1)) return 0;
    Player* const real = World::Here().Numbered(request.Partner.Identifier1);
    if (real == &player) throw Refusal{Refusal::Failed};
    if (real && HasBlocked(*real, player.Character.Identifier1)) return 0;
    if (real) EndCourtship(*real);
    if (real && TMarriage::Of(*real).IsTaken(*real)) throw Refusal{ERRORCODE_Engaged};
    // The ring is taken after all checks, so no refusal above costs it. From here on it is in the
    // offer, and Part gives it back.
    player.Spend(quint32(request.Ring));
    Engage(marriage.Home, request.Ring, KeyOf(player), request.Partner, player.Character.NickName, name);
    if (real) { // he decides himself
        // The term is noted with the one who proposes and not with the partner; EndCourtship looks
        // for it there.
        marriage.AnswerAt = Seconds() + TIME_Ring;
        Engage(TMarriage::Of(*real).Home, request.Ring, KeyOf(player), request.Partner, player.Character.NickName,
               name);
        real->Send(MarriedInfo.Answers, HomeOf(*real));
        SendLetter(*real, player.Character.NickName, u"Um anel para você"_s,
                   u"Deixei um anel com Velho Yuki, na aldeia. Ele o guarda por três dias. Qual é a sua resposta?"_s);
        return 1;
    }
    marriage.AnswerAt = Seconds() + TIME_Answer;
    // The timer merely asks for the home: HomeOf finds the eight seconds over and marries them. If
    // the player has left, the next entry does the same.
    if (player.Connection)
        player.Connection->After(TIME_Answer * 1000, [&player] { player.Send(MarriedInfo.Answers, HomeOf(player)); });
    return 1;
}

TPickedRoses Pick(Player& player, const TPickRoses& request) {
    TMarriage& marriage = TMarriage::Of(player);
    const TFriendKey own = KeyOf(player);
    const bool guest = request.Home != TFriendKey() && request.Home != own;
    if (guest && FriendName(request.Home).isEmpty()) throw Refusal{Refusal::Failed};
    TPickedRoses picked{request.Home, 0, 0};
    Player* const host = guest ? World::Here().Numbered(request.Home.Identifier1) : nullptr;
    // Three kinds of garden: that of a real friend, changed directly in his own record; that of an
    // invented friend, kept with the visitor; and the player's own.
    for (TLand& land : host    ? TMarriage::Of(*host).Home.Lands
                       : guest ? marriage.GardenOf(request.Home.Identifier1)
                               : marriage.Home.Lands) {
        // A plot with a guest's mark is closed to further guests, but not to its owner.
        if (!request.Plots.contains(land.Index) || !IsRipe(land) || (guest && land.Guest != TFriendKey())) continue;
        if (guest && marriage.Home.Pick >= ROSES_Guest) throw Refusal{Refusal::NoMoreToday};
        if (guest) ++marriage.Home.Pick;
        // A guest leaves the plot just ripe and marked with his key, so the owner can still pick
        // it. The owner's picking plants it anew and removes the mark.
        land = guest ? TLand{land.Index, Seconds() - TimeToRipen(), own} : TLand{land.Index, Seconds(), {}};
        ++picked.Roses;
    }
    if (host) ShareHome(*host);
    if (picked.Roses == 0) throw Refusal{ERRORCODE_NotRipe};
    // Three roses bring 30 charm at home or 12 as a guest, and 6 ring experience if the player is
    // married.
    picked.Charm = picked.Roses * (guest ? CHARM_Guest : CHARM_Own);
    ComeCloser(player, picked.Charm, picked.Roses * RINGEXP_Rose);
    if (!marriage.IsMarried()) return picked;
    player.Send(RingChange.Answers, marriage.Home.RingExp);
    if (Player* const partner = PartnerOf(player)) {
        // The partner gains the same, so that both sides stay equal. The homes are shared
        // afterwards, when both have their new plots.
        ComeCloser(*partner, picked.Charm, picked.Roses * RINGEXP_Rose);
        ShareHome(player);
    }
    return picked;
}

TFriendHomes HomesOf(Player& player, const TFriendKeys& friends) {
    TFriendHomes homes;
    // Friends and Homes match by position, so a key without a name is left out of both.
    for (const TFriendKey& key : friends.Keys) {
        const QString name = FriendName(key);
        if (name.isEmpty()) continue;
        TFriendHome home;
        if (Player* const real = World::Here().Numbered(key.Identifier1)) {
            const TMarriage& theirs = TMarriage::Of(*real);
            // Just the THome part is copied, not the private rest of the marriage. The names set
            // below change this copy and not the friend's record.
            static_cast<THome&>(home) = theirs.Home;
            home.Host = theirs.IsMarried() ? FriendName(theirs.Home.User1) : name;
            home.Hostess = theirs.IsMarried() ? FriendName(theirs.Home.User2) : QString();
            if (home.LandName.isEmpty()) home.LandName = u"Lar de %1"_s.arg(name);
            homes.Friends += key;
            homes.Homes += home;
            continue;
        }
        home.Host = name;
        home.LandName = u"Jardim de %1"_s.arg(name);
        // Derived from the friend's number, so it is the same on each visit: the first has 0, the
        // second 120.
        home.Charm = qint32((key.Identifier1 - FRIEND_First) % FRIEND_Count) * 120;
        home.Lands = TMarriage::Of(player).GardenOf(key.Identifier1);
        homes.Friends += key;
        homes.Homes += home;
    }
    return homes;
}

TMarryRanks RanksOf(Player& player) {
    // HomeOf comes first because it refreshes the names of a couple, by which the player's own
    // rank is found below.
    const TMarriedInfo& home = HomeOf(player);
    TMarryRanks ranks;
    const auto others = RivalPlayers(player);
    // Takes 40 rivals for 20 couples. Charm falls from 2400 for the first to 120 for the last,
    // 2400 - 19 * 120.
    for (qint32 i = 0; i < COUPLES; ++i)
        ranks.MarryRanks += {0,
                             others[2 * i].Name,
                             others[2 * i + 1].Name,
                             2400 - i * 120,
                             400 - i * 20,
                             300 - i * 15,
                             1,
                             qint32(others[2 * i].ServerID),
                             RING_Others};
    for (auto& [account, other] : World::Here().Players()) {
        if (other.Heros.isEmpty() || !TMarriage::Of(other).IsMarried()) continue;
        const TMarriedInfo& theirs = TMarriage::Of(other).Home;
        // If both partners play here, the record of the one who proposed stands for the couple.
        // With an invented partner SpouseOf is null, and the single record counts.
        if (SpouseOf(other) && theirs.User1 != KeyOf(other)) continue; // each couple once
        ranks.MarryRanks += {0,
                             FriendName(theirs.User1),
                             FriendName(theirs.User2),
                             theirs.Charm,
                             theirs.RingExp,
                             theirs.RingExp,
                             1,
                             1,
                             theirs.RingId};
    }
    std::ranges::stable_sort(ranks.MarryRanks, std::greater(), &TMarryRank::Charm);
    for (qint32 place = 1; TMarryRank & each : ranks.MarryRanks) {
        each.Rank = place++;
        // Matched by both names. MyRank keeps its initial value if no couple matches, and Receive
        // refuses a rank of 0.
        if (home.Status == 1 && each.Host == home.Host && each.Hostess == home.Hostess) ranks.MyRank = each.Rank;
    }
    return ranks;
}

void Receive(Player& player) {
    TMarriedInfo& home = TMarriage::Of(player).Home;
    const qint32 rank = RanksOf(player).MyRank;
    if (rank == 0 || home.Receive != 0) throw Refusal{Refusal::Failed};
    // Noted before the gifts are given; NewWeek clears it, so the reward comes once a week. The
    // bands below include both their ends.
    home.Receive = 1;
    for (const auto& band : TableCells(u"MarryRankgift"_s))
        if (band[u"Rankmin"_s].toInt() <= rank && rank <= band[u"Rankmax"_s].toInt())
            for (const Value& gift : EntriesOf(band[u"RankGift"_s]))
                player.Give(gift[u"code"].ToUInt(), gift[u"amount"].ToUInt());
}
} // namespace

// Who is online says yes to the player's ring. Roses make a couple closer, and that makes its heroes stronger.
void AnswersMarried(GameAnswers& answers) {
    // Two bonuses for married players: by the class that their charm has reached, and by the row
    // of their own ring that its experience has reached.
    Player::Strengthen(u"Married"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        const TMarriedInfo& home = TMarriage::Of(player).Home;
        if (home.Status != 1) return;
        Player::AddBonuses(values, ClassOf(home.Charm)[u"Value"_s]);
        Player::AddBonuses(values, RowFor(u"RingValue"_s, u"Totalexp"_s, home.RingExp, home.RingId)[u"Value"_s]);
    });
    World::TakeLeave(u"Married"_s, [](Player& player) {
        // Both sides are released while the partner can still be found, so that he is not left
        // bound to somebody who is gone.
        if (TMarriage::Of(player).IsMarried() || TMarriage::Of(player).IsPending())
            Settle(player, Part, u"Vou começar uma vida nova, longe daqui. Tudo de bom para você."_s);
    });
    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        if (TMarriage::Of(player).IsMarried() && FriendName(PartnersNumber(player)).isEmpty())
            Part(player); // once nobody heard that his partner had begun anew
        // The order matters: a courtship that ends now may make a marriage, which MoveIn needs.
        // The timer is set again, as it belongs to the new connection.
        EndCourtship(player);
        MoveIn(player); // once each of a couple had a home of his own
        AwaitParty(player, connection);
    });
    On(answers, MarriedInfo, HomeOf);
    On(answers, Marry, Propose);
    On(answers, MarryAgree, [](Player& player, bool agrees) {
        // An answer after the term finds the offer gone and is refused. So is that of the one who
        // proposed, who cannot accept for the other.
        EndCourtship(player);
        if (!TMarriage::Of(player).IsPending() || TMarriage::Of(player).Home.User1 == KeyOf(player))
            throw Refusal{Refusal::Failed};
        if (!agrees) return Settle(player, Part, u"O anel é lindo, mas a minha resposta é não."_s);
        Settle(player, MarryNow, LETTER_Yes);
        // Follows Settle, since SpouseOf demands that both are married already.
        MoveIn(player);
    });
    On(answers, MarrySettime, [](Player& player, qint32 time) {
        TMarriedInfo& home = TMarriage::Of(player).Home;
        if (!TMarriage::Of(player).IsMarried() || !TableCells(u"WeddingTime"_s).contains(quint32(time)) ||
            home.SelectedTime.contains(time) || TMarriage::Of(player).PartyAt != 0)
            throw Refusal{Refusal::Failed};
        Player* const partner = PartnerOf(player);
        for (Player* each : {&player, partner}) {
            if (!each) continue;
            // Negative marks the couple's own booking. Both partners get the hour and a timer if
            // connected; one who is away celebrates when his home is next asked for.
            TMarriage::Of(*each).Home.SelectedTime += -time;
            TMarriage::Of(*each).PartyAt = NextTime(TableCells(u"WeddingTime"_s)[quint32(time)][u"StartTime"_s]);
            if (each->Connection) AwaitParty(*each, *each->Connection);
        }
        if (partner) partner->Send(MarriedInfo.Answers, HomeOf(*partner));
    });
    On(answers, MarryDivorce, [](Player& player) {
        if (!TMarriage::Of(player).IsMarried()) throw Refusal{Refusal::Failed};
        // The price depends on the class, so it is read and paid before Part sets the charm to 0.
        const auto cost = Value::FromJson(ClassOf(TMarriage::Of(player).Home.Charm)[u"DivorceCost"_s]);
        player.Pay(BASEINFOINDEX_SilverCoin, cost[0][1].ToUInt());
        Settle(player, Part, u"O nosso nó está desfeito. Tudo de bom para você."_s);
    });

    On(answers, FriendHomes, HomesOf);
    On(answers, PickRoses, Pick);
    On(answers, HomeRename, [](Player& player, const QString& name) {
        // A name of nothing but spaces is refused; others are kept as typed, with the spaces at
        // their ends.
        if (name.trimmed().isEmpty() || name.size() > LENGTH_Name) throw Refusal{Refusal::Failed};
        TMarriage::Of(player).Home.LandName = name;
        ShareHome(player);
    });
    On(answers, BuyLand, [](Player& player) {
        const auto prices = Config(Homeland_LandPrices).AsList();
        TMarriage& marriage = TMarriage::Of(player);
        marriage.NextPlot.Agree();
        // There are as many plots for sale as prices: with three prices, the plots cost prices[0]
        // to prices[2] and a fourth is refused.
        if (marriage.Home.BuyLand >= prices.size()) throw Refusal{Refusal::Failed};
        player.Pay(BASEINFOINDEX_Gold, prices[marriage.Home.BuyLand].ToUInt());
        // Must come before Grow, which counts the bought plots, and before ShareHome, which copies
        // both to the partner.
        ++marriage.Home.BuyLand;
        marriage.Grow(Seconds());
        ShareHome(player);
        if (Player* const partner = SpouseOf(player)) TMarriage::Of(*partner).NextPlot.Rise();
    });
    On(answers, MarryRanking, RanksOf);
    On(answers, MarryReward, Receive);
}
