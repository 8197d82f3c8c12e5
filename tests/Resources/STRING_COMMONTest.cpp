/*
 * Checks the Portuguese texts for professions, attributes, levels and rewards, including the empty
 * text for numbers that have none.
 */
#include "Resources/Strings/STRING_COMMON.h"

#include "Resources/Constants/CONST_COMMON.h"

#include <gtest/gtest.h>

using namespace STRING_COMMON;

TEST(STRING_COMMON, NamesOfProfessionsAndAttributes) {
    EXPECT_EQ(GetProfessionType(3), u"Genjutsu"_s);
    EXPECT_EQ(GetProfessionType(5), u"Genjutsu"_s);
    for (qint32 none : {-1, 0, 6, 9}) EXPECT_EQ(GetProfessionType(none), u""_s) << none;

    // The two lists must be equally long; ASSERT ends the test here if they aren't, before a name
    // is looked up.
    ASSERT_EQ(STRINGS_BASEATTRIBUTENAMES.Count(), CONST_COMMON::BASEATTRIBUTENAMES.Count());
    EXPECT_EQ(GetBaseAttributeNameByType(44), u"Resiste a crítico e aumenta o dano"_s);
    EXPECT_EQ(GetBaseAttributeNameByType(329), u"Imune a todos os escudos de DEF"_s);
    EXPECT_EQ(GetBaseAttributeNameByType(5), u""_s);
}

// From 1000 on the thousands become the RI number and the rest the level, but RI stops at 3: 4200
// stays at 3 RI with 4200 - 3000 = 1200.
TEST(STRING_COMMON, Levels) {
    const std::pair<quint32, QString> cases[] = {{0, u"Nv.0"_s},          {999, u"Nv.999"_s},
                                                 {1000, u"1 RI Nv.0"_s},  {1999, u"1 RI Nv.999"_s},
                                                 {3050, u"3 RI Nv.50"_s}, {4200, u"3 RI Nv.1200"_s}};
    for (const auto& [level, text] : cases) EXPECT_EQ(GetLevelStrByLevelLineFeed(level), text);
}

// Type 13 with code 7 goes on to the name that type 15 has, while code 12 finds its own. An
// unknown code of type 0 or 4 ends at an empty text.
TEST(STRING_COMMON, NamesOfRewardsGoOnWithTheNextType) {
    struct {
        qint32 Type, Code;
        QString Name;
    } const cases[] = {{0, 14820015, u"Alma Ninja Azul"_s},
                       {0, 4, u""_s},
                       {4, 1, u""_s},
                       {13, 12, u"Alma do Mulzan"_s},
                       {13, 21, u"Ordem de Desafio"_s},
                       {13, 7, u"Emblema Ninja"_s},
                       {15, 0, u"Emblema Ninja"_s},
                       {16, 0, u""_s},
                       {17, 40, u"Vigor"_s},
                       {21, 0, u"Dano:"_s}};
    for (const auto& [type, code, name] : cases)
        EXPECT_EQ(QString(GetFixedItemName(type, code)), name) << type << " " << code;
}
