/*
 * Checks what a player owns, how time changes it and how it survives a restart. The tests share
 * the one world that World::Here gives, which is begun anew before and after each of them. Time is
 * moved with the Skip calls, and LiveOn then brings the player up to the new date. A restart is
 * played by Begin, which forgets the players, followed by KeepIn with the same folder, from which
 * they are read again. What should survive has to be written before that, by KeepAll or GoOn.
 */
#include "devserver/World.h"

#include "Platform/Session.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TacticalDeploymentPackets.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Friends.h"
#include "devserver/Guilds.h"
#include "devserver/Hostel.h"
#include "devserver/Recharge.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"

#include <QDir>
#include <QTemporaryDir>

#include <gmock/gmock.h>

#include <csignal>
#include <sys/resource.h>

using namespace CONST_CHARACTER;
using namespace CONST_COMMON;

namespace {
// A small state to hand to Player::State. NewDay and NewWeek each clear a different number, so a
// test can tell which of them was called. Neither touches Notes, whose numeric keys have to come
// through Fields and back.
struct TSalary {
    qint32 Taken = 0, Week = 0;
    QHash<quint32, QString> Notes;
    void NewDay() { Taken = 0; }
    void NewWeek() { Week = 0; }
    void Fields(FieldVisitor& v) { v("Taken", Taken)("Week", Week)("Notes", Notes); }
};

// The members are set up before the constructor's body runs, so Before still holds the old folder.
// The destructor's body leaves Elsewhere before that member removes the folder from the disk.
struct PlayerTest : testing::Test {
    PlayerTest() {
        World::Here().Begin();
        QDir::setCurrent(Elsewhere.path()); // the game can be started from any folder
    }
    ~PlayerTest() override {
        QDir::setCurrent(Before);
        World::Here().Begin();
    }
    // Gives her a first hero only if she has none, so after a restart a kept Ana comes back as she
    // was, while an unknown one begins at level 1. Tests that care about the difference ask Knows
    // first.
    static Player& Ana() {
        Player& ana = World::Here().Named(u"ana"_s);
        if (ana.Heros.isEmpty()) ana.Join(11100002, 1, 1);
        return ana;
    }
    const Session TheSession; // some answers are made of the game's own records
    const QTemporaryDir Elsewhere;
    const QString Before = QDir::currentPath();
};

TEST_F(PlayerTest, PaysAndIsPaid) {
    Player& ana = Ana();
    ana.Set(BASEINFOINDEX_Gold, 50);
    EXPECT_THROW(ana.Pay(BASEINFOINDEX_Gold, 51), Refusal);
    ana.Pay(BASEINFOINDEX_Gold, 20);
    // gold, an article that stands for gold, an article, a hero, blue souls
    ana.Reward({{0, 1, 5}, {1, 14100023, 6}, {1, 14100001, 3}, {4, 12100001, 1}, {7, 3, 9}});
    // 50 - 20 + 5 + 6 = 41: the refused payment of 51 has taken nothing, and each piece of article
    // 14100023 counts as one gold.
    EXPECT_EQ(ana.Amount(BASEINFOINDEX_Gold), 41);
    EXPECT_EQ(ana.Items.Count(14100001), 3);
    EXPECT_TRUE(ana.Hero(12100001));
    EXPECT_EQ(ana.Amount(BASEINFOINDEX_BlueSoul), 9);
    // She has 9 already, and the sum would wrap round to 8 in 32 bits. The amount has to stop at
    // the largest number instead.
    ana.Earn(BASEINFOINDEX_BlueSoul, 4'294'967'295);
    EXPECT_EQ(ana.Amount(BASEINFOINDEX_BlueSoul), 4'294'967'295);
    ana.Spend(14100001, 2);
    EXPECT_EQ(ana.Items.Count(14100001), 1);
    EXPECT_THROW(ana.Spend(14100001, 2), Refusal);
    // Each currency has its own refusal code. The failure is reached only if Pay returns without
    // throwing.
    for (const auto& [index, code] : {std::pair(BASEINFOINDEX_SilverCoin, Refusal::NoSilver),
                                      {BASEINFOINDEX_MilitaryOrders, Refusal::NoVitality},
                                      {BASEINFOINDEX_Soul, Refusal::NoSkill}})
        try {
            ana.Pay(index, 1'000'000);
            ADD_FAILURE() << index;
        } catch (const Refusal& refusal) {
            EXPECT_EQ(refusal.Code, code);
        }
}

TEST_F(PlayerTest, HasABagThatCanBeFull) {
    Player& ana = Ana();
    const quint32 reel = 14100001, seal = 14100005; // only the first one can be stacked
    ana.Items.Capacity = 2;
    // The first reel and the first seal fill both places, and the second seal goes to Extra. The
    // last three reels still fit, as they join the stack of two.
    ana.Reward({{1, reel, 2}, {1, seal, 1}, {1, seal, 1}, {1, reel, 3}});
    EXPECT_EQ(ana.Items.Count(reel), 5);
    EXPECT_EQ(ana.Items.Items.Items.size(), 2);
    EXPECT_EQ(ana.Items.Extra.Items.size(), 1);
    ana.Spend(seal);
    // Spending a seal has freed a place, into which Merge brings what waited in Extra.
    ana.Items.Merge();
    EXPECT_EQ(ana.Items.Count(seal), 1);
    EXPECT_TRUE(ana.Items.Extra.Items.isEmpty());
}

TEST_F(PlayerTest, KeepsThePieceThatHeHasImproved) {
    Player& ana = Ana();
    const quint32 sword = 14200001;
    ana.Reward({{1, sword, 1}, {1, sword, 1}});
    auto& items = ana.Items.Items.Items;
    // The improved sword lies first, so simply taking the first match would lose it.
    items[0].Equipment.UpgradingLevel = 3;
    ana.Spend(sword);
    ASSERT_EQ(items.size(), 1);
    EXPECT_EQ(items[0].Equipment.UpgradingLevel, 3);
}

TEST_F(PlayerTest, GetsPlacesForTheVipLevelsThatHeReaches) {
    const auto& levels = TableCells(u"VipConfig"_s);
    Player& ana = Ana();
    ana.Character.VipLevel = 1;
    const quint32 places = ana.Items.Capacity;
    // One purchase leads from level 1 to level 3, and the places of the skipped level 2 must come
    // too. The single gold after it reaches no new level and must not pay again.
    Recharge(ana, levels[3][u"ChargeCount"_s].toUInt());
    Recharge(ana, 1);
    EXPECT_EQ(ana.Items.Capacity, places + levels[2][u"BagCount"_s].toUInt() + levels[3][u"BagCount"_s].toUInt());
}

TEST_F(PlayerTest, GrowsByExperienceAndByWhatHeWears) {
    Player& ana = Ana();
    const auto power = [&] { return ana.FightingPower(); };
    const quint32 first = power();
    // Level 2 takes 100 and level 3 another 210, so a single LevelUp has to climb twice and leave
    // 5.
    ana.GainExperience(100 + 210 + 5);
    EXPECT_TRUE(ana.LevelUp(ana.Heros[0]));
    EXPECT_EQ(ana.Level(), 3);
    EXPECT_EQ(ana.Heros[0].Hero.Experience.Whole(), 5);
    const quint32 grown = power();
    EXPECT_GT(grown, first);
    TWornPacket sword;
    sword.Piece.IDTemplate = 14200001;
    sword.Piece.UpgradingBasisProperty = 100;
    ana.Heros[0].Worn += sword;
    // The sword was put into Worn directly, so the hero's values are worked out anew before the
    // power is compared.
    ana.WorkOut();
    EXPECT_GT(power(), grown + 100);
}

TEST_F(PlayerTest, BeginsWithNothingUnlessHeIsAVeteran) {
    EXPECT_GT(OwnGuild(Ana()).Members.size(), 4);
    EXPECT_FALSE(FriendsOf(Ana()).isEmpty());
    Player& rui = World::Here().Named(u"rui"_s);
    // Besides the account, this flag is what sets rui apart from Ana, who joins with the same
    // arguments.
    rui.Beginner = true;
    rui.Join(11100002, 1, 1);
    EXPECT_EQ(OwnGuild(rui).OrgId, 0);
    EXPECT_TRUE(FriendsOf(rui).isEmpty());
}

TEST_F(PlayerTest, BeginsTheDayAnew) {
    Player& ana = Ana();
    const auto salary = [&]() -> TSalary& { return ana.State<TSalary>(u"Salary"_s); };
    salary() = {1, 1, {}};
    ana.Counters = {{CONST_COUNTER::KEY_CopyNum, 2}, {CONST_COUNTER::KEY_Recharge, 500}};
    // No day has passed yet, so LiveOn must leave the salary alone.
    ana.LiveOn();
    EXPECT_EQ(salary().Taken, 1);
    World::Here().SkipWeek(); // to Monday
    ana.LiveOn();
    EXPECT_EQ(salary().Taken + salary().Week, 0);
    salary() = {1, 1, {}};
    // From Monday to Tuesday only the daily part is cleared: Taken falls to 0 and Week stays 1.
    // The counters differ likewise, as CopyNum starts again and Recharge goes on.
    World::Here().SkipDays(1);
    ana.LiveOn();
    EXPECT_EQ(salary().Taken, 0);
    EXPECT_EQ(salary().Week, 1);
    EXPECT_EQ(ana.Counters.value(CONST_COUNTER::KEY_CopyNum), 0);
    EXPECT_EQ(ana.Counters.value(CONST_COUNTER::KEY_Recharge), 500);
}

TEST_F(PlayerTest, HandsInWhatHeHasWon) {
    Story& story = Ana().Progress;
    constexpr quint32 WALK = 16100001, THIEVES = 16100002, PATROL = 16200001; // the last one asks for two wins
    story.Accepted = {WALK, THIEVES, PATROL};
    // This one is done as soon as it is accepted, without a win.
    EXPECT_TRUE(story.IsDone(WALK));
    story.Won(15120003);
    EXPECT_FALSE(story.IsDone(THIEVES) || story.IsDone(PATROL));
    story.Won(15120001);
    story.Won(15120003);
    EXPECT_TRUE(story.IsDone(THIEVES) && story.IsDone(PATROL));
    // The wins alone aren't enough: a task that is no longer accepted doesn't count as done.
    story.Accepted.remove(THIEVES);
    EXPECT_FALSE(story.IsDone(THIEVES));
}

TEST_F(PlayerTest, IsThereAgainAtTheNextStart) {
    const QTemporaryDir folder;
    const auto start = [&] {
        World::Here().Begin();
        World::Here().KeepIn(folder.path());
    };
    start();
    Player& before = Ana();
    before.Beginner = true;
    before.Character.NickName = u"Ana"_s;
    before.Character.Identifier1 = World::Here().NewNumber();
    before.Character.HeroSouls = {1, 2, 3, 4};
    // More than 32 bits can hold, so a narrower number on the way to the file or back would show.
    before.Set(BASEINFOINDEX_SilverCoin, 5'000'000'000);
    before.Give(14200001);
    before.Progress.Finished = {16100001};
    before.State<TSalary>(u"Salary"_s) = {1, 2, {{7, u"sete"_s}}};
    EXPECT_TRUE(Engage(before, 12100002));
    for (const quint32 hero : {1, 2, 3, 4, 5}) before.Join(11100000 + hero, 1);
    before.Reward({{4, 12100001, 1}}); // a hero, but the team is full
    World::Here().Named(u"veteran"_s).Join(11100001, 120);
    // Taken before the restart as the measure for both rounds below, where the whole record is
    // compared as text.
    const Value all = before.All();
    World::Here().KeepAll();
    // The days are skipped after KeepAll, yet the date must outlive the restart, so it can't
    // depend on another KeepAll.
    World::Here().SkipDays(2);
    const QDate later = World::Here().Today();

    // The second round reads what the first one wrote back, so reading and writing must not alter
    // the record.
    for (int again = 0; again < 2; ++again) { // also when nobody has asked for what is kept
        start();
        EXPECT_TRUE(World::Here().Knows(u"ana"_s));
        EXPECT_TRUE(World::Here().Knows(u"veteran"_s) && IsVeteran(World::Here().Named(u"veteran"_s)));
        EXPECT_FALSE(World::Here().Knows(u"rui"_s) || IsVeteran(Ana()));
        EXPECT_EQ(World::Here().Today(), later);
        EXPECT_EQ(World::Here().Named(u"ana"_s).All().ToJson(), all.ToJson());
        World::Here().KeepAll();
    }
    EXPECT_EQ(Ana().State<TSalary>(u"Salary"_s).Notes.value(7), u"sete"_s);
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_SilverCoin), 5'000'000'000);
    EXPECT_TRUE(Ana().Hero(12100002));
    EXPECT_EQ(Hostel::Of(Ana()).Heros.size(), 1);
}

// Each member once had a copy of his guild, and each called his own number 7.
TEST_F(PlayerTest, SharesTheGuildThatHeOnceHadForHimself) {
    // Builds a record in the old form. Each call of arg fills the lowest marker left, so the calls
    // must follow the order of %1 to %7. For ana this gives OrgMoney 300, OrgLevel 3 and OrgPower
    // 2.
    const auto recall = [](const QString& account, quint32 number, quint32 guild, const QString& name, qint32 money) {
        const QString kept = uR"({"Character":{"Identifier1":%1,"NickName":"%2"},
            "Heros":[{"Hero":{"Identifier":11100002,"FightPosition":2}}],"OnField":true,
            "States":{"Guild":{"Day":1,"Content":{"Members":[{"Identifier1":101,"PlayerName":"Ayame"},
                {"Identifier1":10003,"PlayerName":"eva"}],
                "Record":{"OrgId":%3,"OrgName":"%4","OrgMoney":%5,"OrgLevel":%6,"OrgPower":%7,"SelfContribution":9}}}}})"_s;
        World::Here().Named(account).Remember(Value::FromJson(
            kept.arg(number).arg(account).arg(guild).arg(name).arg(money).arg(money / 100).arg(guild == 7 ? 2 : 0)));
    };
    recall(u"eva"_s, 10003, 110001, u"Garoa"_s, 400); // she has given more, and comes before the founder
    recall(u"ana"_s, 10001, 7, u"Garoa"_s, 300);
    recall(u"rui"_s, 10002, 7, u"Garoa"_s, 500);
    const auto guild = [](const QString& account) { return OwnGuild(World::Here().Named(account)); };
    // Ana's copy has become one guild with eva's, holding 400 rather than the sum of 700, while
    // rui's guild of the same name is told apart by a number. The second round reads the result
    // from the disk, where nothing may be joined or renamed again.
    for (int again = 0; again < 2; ++again) {
        EXPECT_TRUE(AreInOneGuild(World::Here().Named(u"ana"_s), World::Here().Named(u"eva"_s)));
        EXPECT_EQ(guild(u"ana"_s).Members.size(), 3);
        EXPECT_EQ(guild(u"ana"_s).Members[0].OrgDuties, 2);
        EXPECT_EQ(guild(u"eva"_s).Members[0].TotalContribution, 9);
        EXPECT_EQ(guild(u"eva"_s).Name, u"Garoa");
        EXPECT_EQ(guild(u"rui"_s).Name, u"Garoa 2");
        EXPECT_EQ(Guilds()[guild(u"ana"_s).OrgId].Record.OrgMoney, 400);
        const QTemporaryDir folder;
        World::Here().KeepIn(folder.path());
        World::Here().KeepAll();
        World::Here().Begin();
        World::Here().KeepIn(folder.path());
    }
}

TEST_F(PlayerTest, KeepsTheFormationThatHeOnceSaw) { // top of the front row, bottom of the middle one
    Ana().Remember(Value::FromJson(uR"({"Heros":[{"Hero":{"Identifier":11100002,"FightPosition":1}},
                                              {"Hero":{"Identifier":12100001,"FightPosition":6}}],
        "States":{"TacticalDeployment":{"Day":1,"Content":{"Forms":[
            {"FormId":2,"HeroInfo":[{"HeroId":12100001,"Position":9}]}]}}}})"_s));
    // The old places 1, 6 and 9 become 2, 8 and 13. The second round remembers the converted
    // record, whose places must not be converted once more.
    for (int again = 0; again < 2; ++again) {
        EXPECT_EQ(Ana().Heros[0].Hero.FightPosition, 2);
        EXPECT_EQ(Ana().Heros[1].Hero.FightPosition, 8);
        const auto& forms = Ana().State<TAutoChangeForms>(u"TacticalDeployment"_s).Forms;
        EXPECT_EQ(forms[0].HeroInfo[0].Position, 13);
        const Value all = Ana().All();
        World::Here().Begin();
        Ana().Remember(all);
    }
}

TEST_F(PlayerTest, GoesBackToWhatWasKeptBeforeADamagedFile) {
    const QTemporaryDir folder;
    const QString name = folder.filePath(u"ana.json"_s);
    const auto start = [&] {
        World::Here().Begin();
        World::Here().KeepIn(folder.path());
    };
    // ASSERT_TRUE returns from the lambda alone, which must therefore return nothing. The file is
    // closed, and so written out, when kept goes out of scope.
    const auto damage = [](const QString& file, const QByteArray& content) {
        QFile kept(file);
        ASSERT_TRUE(kept.open(QFile::WriteOnly) && kept.write(content) == content.size());
    };
    int damaged = 0;
    // Empty, cut off, a list instead of a record, no heroes, and a hero with the number 7: the
    // last three are valid JSON, so parsing alone doesn't find the damage.
    for (const QByteArray content :
         {"", "{\"Heros\":[{", "[]", R"({"Heros":[]})", R"({"Heros":[{"Hero":{"Identifier":7}}]})"}) {
        start();
        // 33 moves to the earlier file when 34 is written. If the second 34 were written as well,
        // it would push 33 out, and both files would hold 34.
        for (const quint32 level : {33, 34, 34}) { // what hasn't changed since doesn't push out what was before
            Ana().Heros[0].Hero.Level = level;
            World::Here().GoOn();
        }
        damage(name, content);
        start();
        // Asked before Ana(), which would otherwise give an unknown player a new hero.
        EXPECT_TRUE(World::Here().Knows(u"ana"_s)) << content.data();
        EXPECT_EQ(Ana().Level(), 33) << content.data();
        // The count rises before its number is read, so the names end in .danificado, then
        // .danificado2, .danificado3 and so on.
        const QString aside = name + u".danificado"_s + (damaged++ ? QString::number(damaged) : QString());
        EXPECT_EQ(QFile(aside).size(), content.size()); // beside those before
    }
    World::Here().KeepAll(); // beside the one before
    damage(name, "");
    // With the earlier file damaged as well there is nothing to go back to, and she counts as
    // unknown.
    damage(name + u".anterior"_s, "");
    start();
    EXPECT_FALSE(World::Here().Knows(u"ana"_s));
}

TEST_F(PlayerTest, StaysAsHeWasKeptWhenTheDiskIsFull) {
    const QTemporaryDir folder;
    World::Here().KeepIn(folder.path());
    Ana().Heros[0].Hero.Level = 33;
    Ana().Character.NickName = QString(100'000, u'A'); // more than is written at once
    World::Here().KeepAll();
    rlimit before;
    getrlimit(RLIMIT_FSIZE, &before);
    const rlimit full{100, before.rlim_max};
    // Going beyond the limit raises SIGXFSZ, which would end the process. Ignored, it lets the
    // write fail with an error, as on a full disk.
    const auto signalled = std::signal(SIGXFSZ, SIG_IGN);
    // Only the soft limit is lowered to 100 bytes. The hard one stays, since an ordinary process
    // couldn't raise it again afterwards.
    setrlimit(RLIMIT_FSIZE, &full);
    // Twice, because a second failure must not push out the good record either.
    for (int time = 0; time < 2; ++time) World::Here().KeepAll();
    setrlimit(RLIMIT_FSIZE, &before);
    std::signal(SIGXFSZ, signalled);
    World::Here().Begin();
    World::Here().KeepIn(folder.path());
    EXPECT_EQ(Ana().Level(), 33);
}

TEST_F(PlayerTest, BeginsAnewWithWhatHeHadPutAside) {
    const QTemporaryDir folder;
    const auto start = [&] {
        World::Here().Begin();
        World::Here().KeepIn(folder.path());
    };
    start();
    Ana().Heros[0].Hero.Level = 33;
    World::Here().KeepAll();
    // Measured first, since BeginAnew puts the file aside under another name.
    const qint64 size = QFile(folder.filePath(u"ana.json"_s)).size();
    World::Here().BeginAnew(u"ana"_s);
    start();
    EXPECT_FALSE(World::Here().Knows(u"ana"_s));
    EXPECT_EQ(QFile(folder.filePath(u"ana.json.guardado"_s)).size(), size);
}

TEST_F(PlayerTest, StartsWithAbsurdNumbersInWhatWasKept) {
    const QTemporaryDir folder;
    QFile calendar(folder.filePath(u"calendario"_s));
    // The file stays open during the test, so flush is needed for KeepIn to find the digits.
    ASSERT_TRUE(calendar.open(QFile::WriteOnly) && calendar.write("9999999999999999") && calendar.flush());
    World::Here().KeepIn(folder.path());
    EXPECT_LT(World::Here().Today().year(), 2100);

    Player& ana = Ana();
    // A negative number, one that just fits into 32 signed bits, and the largest of 32 unsigned
    // bits, which reads as -1 when taken as signed.
    for (const qint64 absurd : {-1LL, 2'000'000'000LL, 4'294'967'295LL}) {
        Value hero = Value::Entries{{u"Identifier"_s, 11100002}, {u"Level"_s, absurd}, {u"FightPosition"_s, absurd}};
        ana.Remember(
            Value::Entries{{u"Heros"_s, Value::Items{Value::Entries{{u"Hero"_s, hero}}}},
                           {u"Character"_s, Value::Entries{{u"VipLevel"_s, absurd}, {u"MilitaryRank"_s, absurd}}},
                           {u"Day"_s, absurd},
                           {u"RestedUntil"_s, absurd},
                           {u"OnField"_s, true}});
        ana.LiveOn();
        EXPECT_TRUE(ana.Level() >= 1 && ana.Level() < 5'000) << absurd;
        // None of the three is a place in the formation, so the hero falls back to the first.
        EXPECT_EQ(ana.Heros[0].Hero.FightPosition, 1) << absurd;
        EXPECT_LT(ana.Character.VipLevel, 100) << absurd;
        EXPECT_LT(ana.Character.MilitaryRank, 100) << absurd;
    }
    // The last RestedUntil lay far ahead. Had it been believed, an hour of rest would bring no
    // orders.
    ana.Character.MilitaryOrders = 0;
    World::Here().Skip(60 * 60);
    ana.LiveOn();
    EXPECT_GT(ana.Character.MilitaryOrders, 0); // he rests like anybody
}

TEST_F(PlayerTest, SharesHisFolderWithNoOtherWorld) {
    const QTemporaryDir folder;
    World::Here().KeepIn(folder.path());
    // The folder belongs to the running world until that one begins anew; after that a second
    // world can have it.
    EXPECT_THROW(World().KeepIn(folder.path()), World::Taken);
    World::Here().Begin();
    World().KeepIn(folder.path());
}
} // namespace
