/*
 * Checks that the invented people around a player are the same wherever she meets them. The list
 * from Villagers is the measure: companions in rooms, the crowd, friends and guild members are
 * each looked up there by name and compared. The world is begun anew before and after, so nothing
 * of it reaches other tests.
 */
#include "devserver/Strangers.h"

#include "Platform/Session.h"
#include "devserver/Friends.h"
#include "devserver/OwnGuild.h"
#include "devserver/Rooms.h"
#include "devserver/World.h"
#include "devserver/scenes/Crowd.h"

#include <gmock/gmock.h>

namespace {
struct StrangersTest : testing::Test {
    StrangersTest() {
        World::Here().Begin();
        Ana().Join(11100002, 50, 1);
    }
    ~StrangersTest() override { World::Here().Begin(); }
    static Player& Ana() { return World::Here().Named(u"ana"_s); }
    const Session TheSession;
};

TEST_F(StrangersTest, EachIsTheSameWhereverHeIsMet) {
    QSet<QString> names;
    auto villagers = Villagers(Ana());
    for (const TRivalPlayer& one : villagers) {
        EXPECT_FALSE(names.contains(one.Name)) << one.Name.toStdString();
        names += one.Name;
        // The number has to follow from the name whatever its case, and lead back to somebody of
        // the same level.
        EXPECT_EQ(NumberOf(one.Name.toUpper()), one.Identifier);
        EXPECT_EQ(Somebody(Ana(), one.Identifier).Level(), one.Level);
    }
    EXPECT_GE(villagers.size(), 57); // as many as stand before a newcomer in the arena

    // Finds the person by name in the current list and compares number, level and hero. A hero of
    // 0 means that the place doesn't show one, and it isn't compared.
    const auto met = [&](const QString& name, quint32 number, quint32 level, quint32 hero = 0) {
        const auto known = std::ranges::find(villagers, name, &TRivalPlayer::Name);
        ASSERT_NE(known, villagers.end()) << name.toStdString();
        EXPECT_EQ(std::tuple(number, level, hero ? hero : known->Hero),
                  std::tuple(known->Identifier, known->Level, known->Hero))
            << name.toStdString();
    };
    // Changed after the first list was made, so that list is fetched again; a place that kept the
    // old levels would fail.
    Ana().Heros[0].Hero.Level = 70; // they grow with the player, wherever they were noted before
    Ana().WorkOut();
    villagers = Villagers(Ana());
    for (int number = 0; number < Rooms::COMPANIONS; ++number) {
        const auto one = Rooms::Companion(Ana(), number);
        met(one->PlayerName, one->Identifier1(), one->PlayerLevel, one->PlayerModelID);
    }
    for (const TRolePacket& one : Crowd(Ana()))
        met(one.RoleName, one.Identifier1, quint32(one.Level), one.RoleTemplateID);
    for (const quint32 number : FriendsOf(Ana())) {
        const TFriendEntry one = FriendEntry(Ana(), number);
        met(one.Name, one.Identifier1, one.Level, one.Hero);
    }
    for (const auto& one : OwnGuild(Ana()).Members.mid(1)) met(one.PlayerName, one.Identifier1, one.PlayerLevel);
    for (const auto& guild : OtherGuilds(Ana())) {
        // The number of members a guild states must match its list, and its master must be in it
        // exactly once.
        EXPECT_EQ(quint32(MembersOf(Ana(), guild.OrgID).size()), guild.OrgMembers);
        EXPECT_EQ(std::ranges::count(MembersOf(Ana(), guild.OrgID), guild.MasterName, &TRivalPlayer::Name), 1);
    }
}
} // namespace
