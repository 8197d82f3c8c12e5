/*
 * Turns numeric codes into Portuguese names. Professions and attributes are looked up by position
 * in the tables of the header, levels are split into a tier and a rest, and rewards are searched
 * by type and code in a table here. When a reward's type doesn't name the code, the search moves
 * on to a related type.
 */
#include "Resources/Strings/STRING_COMMON.h"

#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Strings/STRING_NINJIAREINCARNATION.h"

#include <limits>

namespace STRING_COMMON {
QString GetProfessionType(qint32 profession) {
    // Keeps out 0 and the entries after the heroes' professions, which are in the table too.
    const bool ofHeroes = profession >= qint32(CONST_CHARACTER::PROFESSION_Agility) &&
                          profession <= qint32(CONST_CHARACTER::PROFESSION_Warlock);
    return ofHeroes ? TYPE_PROFESSIONS[profession] : Text();
}

QString GetBaseAttributeNameByType(qint32 attribute) {
    // The position in one list is the index in the other, so both must change together. Nothing is
    // checked here.
    return STRINGS_BASEATTRIBUTENAMES[CONST_COMMON::BASEATTRIBUTENAMES.IndexOf(attribute)];
}

QString GetLevelStrByLevelLineFeed(quint32 level) {
    constexpr quint32 footstone = CONST_COMMON::Ninja_One_Reincarnation_Footstone;
    // The tier stops at 3, and what lies beyond stays in the rest: 4 * footstone + 5 gives tier 3
    // and footstone + 5. As the tier never exceeds level / footstone, the subtraction below can't
    // wrap.
    const quint32 tier = qMin(level / footstone, 3u);
    if (!tier) return STRING_NINJIAREINCARNATION::LevelLv_Describe.Arg(QString::number(level));
    return STRING_NINJIAREINCARNATION::Reincarnation_Describe.Arg(QString::number(tier),
                                                                  QString::number(level - tier * footstone));
}

namespace {
// Both ends of the code range belong to it.
struct TRewardName {
    qint32 Type;
    qint32 FirstCode, LastCode;
    Text Name;
};
// Used together they make a row match any code.
constexpr qint32 Least = std::numeric_limits<qint32>::min(), Most = std::numeric_limits<qint32>::max();

// The first fitting row wins, so the open row of type 15 must stay below its single codes.
constexpr TRewardName Names[] = {
    {0, 0, 0, ITEMNAME_Coin},
    {0, 1, 1, ITEMNAME_Gold},
    {0, 2, 2, ITEMNAME_Vouchers},
    {0, 3, 3, ITEMNAME_Integral},
    {0, 14820011, 14820015, ITEMNAME_BlueSoul},
    {0, 14820016, 14820020, ITEMNAME_PurpleSoul},
    {0, 14820021, 14820025, ITEMNAME_GoldenSoul},
    {0, 14820051, 14820051, ITEMNAME_OrangeSoul},
    {2, Least, Most, ITEMNAME_Exp},
    {3, Least, Most, ITEMNAME_Military},
    {5, Least, Most, ITEMNAME_Prestige},
    {6, Least, Most, ITEMNAME_Soul},
    {7, 3, 3, ITEMNAME_BlueSoul},
    {7, 4, 4, ITEMNAME_PurpleSoul},
    {7, 5, 5, ITEMNAME_GoldenSoul},
    {7, 6, 6, ITEMNAME_RedSoul},
    {8, Least, Most, ITEMNAME_OrganizationExp},
    {9, Least, Most, ITEMNAME_VIPLevel},
    {10, Least, Most, ITEMNAME_Mount},
    {11, Least, Most, ITEMNAME_Spirit},
    {13, 8, 8, ITEMNAME_ColorSoul},
    {13, 9, 9, ITEMNAME_WindSoul},
    {13, 10, 10, ITEMNAME_WaterSoul},
    {13, 11, 11, ITEMNAME_DustSoul},
    {13, 12, 12, ITEMNAME_ThunderSoul},
    {13, 13, 13, ITEMNAME_FireSoul},
    {13, 14, 14, ITEMNAME_FourthSoul},
    {13, 15, 15, ITEMNAME_FirstSoul},
    {14, 21, 21, ITEMNAME_Token},
    {14, 22, 22, ITEMNAME_OrangeSoul},
    {15, 23, 23, ITEMNAME_SpiritGeneral},
    {15, 24, 24, ITEMNAME_SpiritFire},
    {15, 25, 25, ITEMNAME_SpiritWind},
    {15, 26, 26, ITEMNAME_SpiritWater},
    {15, 27, 27, ITEMNAME_SpiritGold},
    {15, 28, 28, ITEMNAME_SpiritShadow},
    {15, 29, 29, ITEMNAME_SpiritEarth},
    {15, 30, 30, ITEMNAME_SpiritThunder},
    {15, 31, 31, ITEMNAME_SpiritWood},
    {15, Least, Most, ITEMNAME_TeamBattlePoint},
    {17, 32, 32, ITEMNAME_TransmigrationTrialPoint_1},
    {17, 33, 33, ITEMNAME_TransmigrationTrialPoint_2},
    {21, 40, 40, ITEM_JORVANE},
    {24, 0, 0, ITEM_CHALLENGE_HURT},
};

// Where the search goes on when a type doesn't name the code; -1: nowhere.
qint32 NextType(qint32 type) {
    // Type 13 with code 21 passes to 14 and finds ITEMNAME_Token. The steps must never form a
    // circle, or the search wouldn't end.
    switch (type) {
    case 13:
        return 14;
    case 14:
        return 15;
    case 17:
        return 21;
    case 21:
        return 24;
    default:
        return -1;
    }
}
} // namespace

Text GetFixedItemName(qint32 type, qint32 code) {
    // A negative type skips the loop and gives the empty text.
    for (; type >= 0; type = NextType(type))
        for (const TRewardName& name : Names)
            if (name.Type == type && code >= name.FirstCode && code <= name.LastCode) return name.Name;
    return {};
}
} // namespace STRING_COMMON
