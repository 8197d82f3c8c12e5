/*
 * Offers three kinds of work on an accessory, one for each tab: raising its level, changing its
 * attributes and setting a bead. Describe tells the workbench what to show for an item, Perform
 * sends the request and remembers the item, and the packet handlers take in the answer. A new
 * level goes straight into the item, while offered attributes and bead strength are kept here and
 * shown only with the item they were asked for.
 */
#include "Processors/Game/Lobby/Accessory/TProcessorWindowAccessoryMain.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_ACCESSORY.h"

using namespace CONST_NETWORK;
using namespace STRING_ACCESSORY;

namespace {
constexpr quint32 INTENSITY_ResourceId = 0x07000042;
}

void TProcessorWindowAccessoryMain::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, INTENSITY_ResourceId, u"MC_Accessory"_s);
    SetUIModuleID(CONST_MODULES::MODULE_AccessoryLing);
}

void TProcessorWindowAccessoryMain::PacketRegisterRoutines() {
    TProcessorWorkbench::PacketRegisterRoutines();
    using T = TProcessorWindowAccessoryMain;
    FPacketRoutines.Register<&T::PerformPacket_SC_Accessory_Change>(PACKETID_SC_Accessory_Change_Req, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Accessory_Intensity>(PACKETID_SC_Accessory_Intensity_Req, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Accessory_LingZhu>(PACKETID_SC_Accessory_LingZhu_Req, this);
}

QStringList TProcessorWindowAccessoryMain::Tabs() const { return {STRINGS_Tabs.begin(), STRINGS_Tabs.end()}; }

TProcessorWorkbench::TWork TProcessorWindowAccessoryMain::Describe(TInventory& item) {
    // Throws if the item is no TEquipment; Items() offers accessories only.
    const auto& accessory = dynamic_cast<TEquipment&>(item);
    if (Tab() == TAB_Intensity) return DescribeIntensity(accessory);
    if (Tab() == TAB_LingZhu) {
        TWork work{.Details = STRING_BeadHint};
        // FBead is 0 from the request to its answer, so the line appears only once there is a
        // result for this very item.
        if (FBeaded.Get() == &item && FBead) work.Details += u'\n' + Line(STRING_Bead, u"+%1"_s.arg(FBead));
        work.Options = {STRING_WithGold};
        work.Actions = {{STRING_SetBead}};
        return work;
    }
    TWork work =
        DescribeAttributes(accessory, FChanged.Get() == &item ? FOffered.Attributes : QList<TAppendAttributePacket>());
    // For the change of attributes Perform sends only the item's key and doesn't look at the
    // action's number, so there is no option to offer and a single action is enough.
    work.Options.clear();
    if (!work.Actions.isEmpty()) work.Actions = {{STRING_Change}};
    return work;
}

TProcessorWorkbench::TWork TProcessorWindowAccessoryMain::DescribeIntensity(const TEquipment& accessory) const {
    const quint32 level = accessory.UpgradingLevel;
    for (const TOrnamentBuildConsume* row : AllRows<TOrnamentBuildConsume>()) {
        // A row is filed under the level it leads to: an accessory at level 4 needs the row for 5.
        // If there is none, the highest level is reached and the text after the loop says so.
        if (row->AccessoryId != accessory.IDTemplate || row->AccessoryLevel != level + 1) continue;
        TWork work{.Details = Line(STRING_Level, QString::number(level), QString::number(level + 1)) +
                              Line(STRING_MainAttribute, QString::number(accessory.BasisProperty),
                                   QString::number(accessory.BasisProperty + quint32(row->AddValue)))};
        // The first two entries of a cost are read as numbers; a missing or unreadable one becomes
        // 0.
        for (const QStringList& cost : row->ItemsArr)
            work.Needs += TPart{nullptr, cost.value(0).toUInt(), cost.value(1).toUInt()};
        work.Options = {STRING_WithGold};
        work.Actions = {{STRING_Intensify}};
        return work;
    }
    return {.Details = Line(STRING_Level, QString::number(level)) + STRING_Max};
}

void TProcessorWindowAccessoryMain::Perform(TInventory& item, qint32) {
    // Option 0 is the choice of gold that Describe offers on the two tabs that send this request.
    const TAccessoryRequest request{item, quint8(Option(0))};
    if (Tab() == TAB_Intensity) {
        // The handler reads only a level from the answer, so the item it belongs to has to be
        // remembered here.
        FIntensified = &item;
        SNetworkCore->PacketSend(PACKETID_CS_Accessory_Intensity_Req, request);
    } else if (Tab() == TAB_LingZhu) {
        FBeaded = &item;
        // Clears the last result, or Describe would show it for the new item until the answer
        // comes.
        FBead = 0;
        SNetworkCore->PacketSend(PACKETID_CS_Accessory_LingZhu_Req, request);
    } else {
        FChanged = &item;
        FOffered = {};
        SNetworkCore->PacketSend(PACKETID_CS_Accessory_Change_Req, TInventoryKey(item));
    }
}

void TProcessorWindowAccessoryMain::PerformPacket_SC_Accessory_Intensity(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto level = packet.Read<quint32>();
    // The answer holds the level reached, not a step to add.
    if (FIntensified) FIntensified->UpgradingLevel = level;
}

void TProcessorWindowAccessoryMain::PerformPacket_SC_Accessory_Change(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_MoutedChangeSucceed);
    FOffered = packet.Read<TRefinedAttributes>();
}

void TProcessorWindowAccessoryMain::PerformPacket_SC_Accessory_LingZhu(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_MoutedLingZhusucceed);
    FBead = packet.Read<quint32>();
}
