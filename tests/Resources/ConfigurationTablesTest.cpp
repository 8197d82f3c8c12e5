/*
 * Checks that the list of configuration tables agrees with its lookups by identifier and by name,
 * and pins entries whose place in the list doesn't tell their identifier or name.
 */
#include "Resources/Constants/CONST_DATEBASEVO.h"

#include <QSet>
#include <gmock/gmock.h>

using namespace CONST_DATEBASEVO;

namespace {
TEST(ConfigurationTables, EachIsFoundByItsIdAndByItsName) {
    for (const TTable& table : RESOURCESID_DATEBASE) {
        // Addresses are compared, so two entries with the same identifier or name fail: the lookup
        // can return only one of them.
        EXPECT_EQ(TableByIdentifier(table.Identifier).Get(), &table) << table.Identifier;
        EXPECT_EQ(TableByName(table.Name.View()).Get(), &table) << table.Identifier;
    }
    for (const quint32 none : {RESOURCEID_Base + 47, RESOURCEID_Base + 61, RESOURCEID_Base + 255, RESOURCEID_Maskword})
        EXPECT_FALSE(TableByIdentifier(none)) << none;
    EXPECT_FALSE(TableByName(u"Maskword"));
}

TEST(ConfigurationTables, KeepTheirPlaceAndNameWhereTheseBreakTheRule) {
    // A place isn't an offset: no table has offset 47, and place 47 holds 48, yet place 217 holds
    // 217 again.
    const struct {
        int Place;
        quint32 Offset;
        QString Name;
    } cases[] = {
        {0, 0, u"Article"_s},           {47, 48, u"Tavern_Warrior"_s},  {99, 101, u"NinjaUpgrade_config"_s},
        {124, 114, u"DiggingReward"_s}, {125, 127, u"PvpMall"_s},       {216, 225, u"jinjihesui"_s},
        {217, 217, u"Double11"_s},      {224, 226, u"WuxingUpgrade"_s}, {253, 258, u"LeadLevelGifts"_s},
    };
    for (const auto& [place, offset, name] : cases) {
        EXPECT_EQ(RESOURCESID_DATEBASE[place].Identifier, RESOURCEID_Base + offset) << place;
        EXPECT_EQ(RESOURCESID_DATEBASE[place].Name, name) << place;
    }
}
} // namespace
