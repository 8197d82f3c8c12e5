/*
 * Guards the packet numbers of CONST_NETWORK in two ways. The first test reads the constants with
 * their names, sorts them into ids and range ends, and looks for duplicates and overlaps. The
 * second pins single constants whose numbers can't be told from their names.
 */
#include "Resources/Constants/CONST_NETWORK.h"
#include "walk/PacketNames.h"

#include <gmock/gmock.h>

using namespace CONST_NETWORK;
using namespace Qt::Literals::StringLiterals;

namespace {
// Handlers and ranges are found by number: an id given twice, or one inside another module's range, goes astray.
TEST(PacketIds, EachIsItsOwnAndLiesInOneRangeAtMost) {
    const QHash<QString, TPacketConstant> constants = ReadPacketConstants();
    QSet<QString> bases;
    // A constant that others are counted from starts a range, whatever its name, and doesn't count
    // as a packet id below.
    for (const TPacketConstant& constant : constants) bases.insert(constant.Base);
    QMap<quint32, QString> ids;
    QHash<QString, TPacketConstant> ends;
    for (const auto& [name, constant] : constants.asKeyValueRange()) {
        if (name.startsWith(u"MOD") || name.startsWith(u"SIZE_") || name == u"PACKET_MAX_LEN") continue;
        // PACKETID_C2S_Dungeons_Clean_End is kept among the ids despite its ending.
        if (name.endsWith(u"_End", Qt::CaseInsensitive) && name != u"PACKETID_C2S_Dungeons_Clean_End")
            ends.insert(name, constant);
        else if (!name.endsWith(u"_Base") && !bases.contains(name)) {
            EXPECT_FALSE(ids.contains(constant.Value)) << qPrintable(name + u" and "_s + ids[constant.Value]);
            ids.insert(constant.Value, name);
        }
    }
    // If no constants were read, the other checks would have nothing to compare; this one fails
    // then.
    EXPECT_FALSE(ids.isEmpty() || ends.isEmpty());

    QStringList shared;
    for (const auto& [id, name] : ids.asKeyValueRange()) {
        int ranges = 0;
        // Both limits belong to the range, which runs from the value of the end's base to the end
        // itself.
        for (const TPacketConstant& end : ends) ranges += id >= constants[end.Base].Value && id <= end.Value;
        if (ranges > 1) shared << name;
    }
    // The map sorts by id, so the names come out in a fixed order. These two are the ids that may
    // lie in more than one range.
    EXPECT_THAT(shared, testing::ElementsAre(u"PACKETID_SC_Enter_Town"_s, u"PACKETID_SC_Enter_WorldMap"_s));
}

// The first row has 0x0181 in its upper half for a CS name, but PACKETID_CS_TongLing_Base has
// 0x0118 and PACKETID_SC_Task_QuestInforReq has 0x0181. The decimal 25231621 is 0x01810105.
TEST(PacketIds, AreTheServersWhereTheyBreakTheRule) {
    const struct {
        quint32 Id, Expected;
    } cases[] = {
        {PACKETID_CS_JadeEquipMount, 0x01811101}, // keeps the rule
        {PACKETID_SC_LOBBY_CREATECHAR_End, 0x01180101},
        {PACKETID_CS_Account_CharBaseAttributeReq, 0x01810101},
        {PACKETID_CS_SmithyRequestColdTime, 25231621},
        {PACKETID_SC_Account_CharInfoNtf, 0x01180102},
        {PACKETID_SC_LOBBY_ACCOUNT_End, 0x01180201},
        {PACKETID_SC_Task_QuestInforReq, 0x01811200},
        {PACKETID_CS_CrossServerWar_EliteExchangeRet, 0x01183D06},
        {ACTIVITY_S2C_RETURNCHARGERET, 0x01184248},
        {PACKETID_SC_NewSpring2018_LoadInfoRet, 0x011842CD},
        {PACKETID_CS_TongLing_Base, 0x01186000},
        {PACKETID_SC_TongLing_End, 0x018160FF},
        {PACKETID_SC_Illustrated_End, 0x01187000},
        {Jade_C2S_Load_User_Req, 25262849},
        {Jade_C2S_Active_Req, 25262851},
        {PACKETID_SC_Plane_End, 0x01187C04},
        {PACKETID_SC_Mail_Ret, 0x01187C05},
        {PACKETID_SC_MAIL_Base, 0x01181600},
        {PACKETID_CS_INSPECTOR_Base, 0x0181A000},
        {PACKETID_SC_SingleBattleResult, 0x01458001},
        {PACKETID_SOCKET_End, 0xFF000002},
    };
    for (const auto& [id, expected] : cases) EXPECT_EQ(id, expected);
}
} // namespace
