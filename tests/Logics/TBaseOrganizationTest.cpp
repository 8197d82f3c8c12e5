/*
 * Checks a guild's lookups by activity type and the masking of its name. Levels and states sit in
 * lists searched by type, with a default for types that are not listed. Names go through a packet
 * and back, and the word filter is applied when a name is read, not when it is stored.
 */
#include "Logics/Organization/TBaseOrganization.h"

#include "Game.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"

using namespace CONST_ORGANIZATION;

namespace {
using TBaseOrganizationTest = Game;

TEST_F(TBaseOrganizationTest, KnowsItsBuildingsAndActivities) {
    TBaseOrganization guild;
    guild.SetOrgActivityLevel(TYPE_ORGACTIVITY_CAMP, 3); // there is none yet, and none comes
    EXPECT_EQ(guild.GetOrgActivityLevelByType(TYPE_ORGACTIVITY_CAMP), 0u);
    // A type without an entry reads as not open.
    EXPECT_EQ(guild.GetOrgActivityStatusByType(TYPE_ORGACTIVITY_TESSAL), STATUS_ORGACTIVITY_NotOpen);

    guild.OrgCampData = {{TYPE_ORGACTIVITY_CAMP, 5}, {TYPE_ORGACTIVITY_BRINDELGUARD, 2}};
    // Changes the entry of this type alone; the camp stays at 5.
    guild.SetOrgActivityLevel(TYPE_ORGACTIVITY_BRINDELGUARD, 4);
    EXPECT_EQ(guild.GetOrgActivityLevelByType(TYPE_ORGACTIVITY_BRINDELGUARD), 4u);
    EXPECT_EQ(guild.GetOrgActivityLevelByType(TYPE_ORGACTIVITY_CAMP), 5u);
    guild.OrgActivityStatus = {{TYPE_ORGACTIVITY_TESSAL, STATUS_ORGACTIVITY_Battle}};
    EXPECT_EQ(guild.GetOrgActivityStatusByType(TYPE_ORGACTIVITY_TESSAL), STATUS_ORGACTIVITY_Battle);
}

// A word that is banned later is masked as well: the name itself is kept.
TEST_F(TBaseOrganizationTest, MasksWhatPlayersWrote) {
    TBaseOrganization sent, guild;
    sent.SetOrgName(u"Lobos Feios"_s);
    sent.SetMasterName(u"Ana"_s);
    ByteBuffer packet;
    WriteFields(packet, sent);
    // Writing leaves the position at the end, so reading has to start over from 0.
    packet.SetPosition(0);
    ReadFields(packet, guild);
    EXPECT_EQ(guild.MasterName(), u"Ana"_s);
    EXPECT_EQ(guild.OrgName(), u"Lobos Feios"_s);
    // The key is in lower case and still matches "Feios"; each of its five letters becomes a star,
    // and the rest of the name is untouched.
    SSensitiveWord->AddKey(u"feios"_s);
    SSensitiveWord->Init();
    EXPECT_EQ(guild.OrgName(), u"Lobos *****"_s);
}
} // namespace
