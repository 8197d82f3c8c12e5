/*
 * Shows the mystics and the collecting of points, and carries the player's choices to the server.
 * Clicks become questions in FQuestions; replies and notices are written into the shared
 * TNijiaMysticData, and UpdateUI then draws both views afresh from it. Nothing is drawn straight
 * from a packet, so the data must be complete before UpdateUI runs. Purchases pass through Pay
 * first, which gets the question to the server as a callback.
 */
#include "Processors/Game/Lobby/Growth/NijiaMystic/TProcessorNijiaMystic.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_NIJIAMYSTIC.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_NIJIAMYSTIC;

namespace {
constexpr quint32 RESOURCE_NijiaMystic = 0x07000000 + CONST_MODULES::MODULE_NijiaMystic;

// Each call takes one list off the packet, so the calls must stand in the order in which the lists
// were written.
QList<quint32> ReadList(TPacket& packet) { return packet.Read<TMysticNumbers>().Numbers; }
// Searches the whole table by key and level. A null result is normal: for the level after the
// present one it means that the mystic is at its highest.
Ptr<TNijiaMystic> Mystic(quint32 key, qint32 level) {
    for (TNijiaMystic* row : AllRows<TNijiaMystic>())
        if (quint32(row->OccultEffectKey) == key && row->OccultEffectLv == level) return row;
    return nullptr;
}
} // namespace

void TProcessorNijiaMystic::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_NijiaMystic);
    SetLooks(RESOURCE_NijiaMystic, u"MC_NijiaMystic"_s);
}

TNijiaMysticData& TProcessorNijiaMystic::Data() { return *SLogicsCore->NijiaMysticData(); }

void TProcessorNijiaMystic::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorNijiaMystic;
    FPacketRoutines.Register<&T::PacketPerform_Init>(PACKETID_SC_NijiaMystic_InitRet, this);
    FPacketRoutines.Register<&T::PacketPerform_EffectRecord>(PACKETID_SC_NijiaMystic_EffectRecordRet, this);
    FPacketRoutines.Register<&T::PacketPerform_CollectRecord>(PACKETID_SC_NijiaMystic_CollectRecordRet, this);
    FPacketRoutines.Register<&T::PacketPerform_Flush>(PACKETID_SC_NijiaMystic_FlushNotify, this);
}

void TProcessorNijiaMystic::SkinDispatch(const Skin& skin) {
    using T = TProcessorNijiaMystic;
    skin.Part(u"MC_Upgrade"_s, FUpgradeView);
    const Skin upgrade = skin.In(u"MC_Upgrade"_s);
    upgrade.Text(u"TF_Points"_s, FPoints);
    upgrade.Button<&T::GotoCollect>(u"Btn_Collect"_s);
    upgrade.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(upgrade.Button(u"Btn_Help"_s).Get(), HELPTIPS_Mystic_Upgrade);
    // The clip's number is also the mystic's key: UpdateUI fills card i with the rows whose
    // OccultEffectKey is i.
    for (int i = 0; i < TNijiaMysticData::MAX_Mystic_Count; ++i) {
        TCard& card = FCards[i];
        upgrade.Part(u"MC_Mystic%1"_s.arg(i), card.Clip);
        const Skin part = upgrade.In(u"MC_Mystic"_s, i);
        part.Text(u"TF_Name"_s, card.Name);
        part.Text(u"TF_Desc"_s, card.Desc);
        part.Text(u"TF_Cost"_s, card.Cost);
        part.Part(u"MC_Installed"_s, card.Installed);
        part.Button<&T::ButtonOnUpgrade>(u"Btn_Upgrade"_s, card.Upgrade);
        part.Button<&T::ButtonOnInstall>(u"Btn_Install"_s, card.Install);
    }
    skin.Part(u"MC_Make"_s, FCollectView);
    const Skin make = skin.In(u"MC_Make"_s);
    for (int i = 0; i < TNijiaMysticData::MAX_Refresh_Count; ++i) make.Clip(u"MC_Material%1"_s.arg(i), FMaterials[i]);
    make.Text(u"TF_Times"_s, FTimes);
    make.Text(u"TF_Boom"_s, FBoom);
    make.Button<&T::ButtonOnMake>(u"Btn_Make"_s, FMakes[0]);
    make.Button<&T::ButtonOnAdvancedMake>(u"Btn_AdvMake"_s, FMakes[1]);
    make.Button<&T::ButtonOnHighestMake>(u"Btn_MaxMake"_s, FMakes[2]);
    // The cost fields count from 0 while TMake counts from 1, so TF_Cost_0 belongs to MAKE_Silver.
    int kind = 0;
    for (const quint32 cost : {MYSTIC_MakeCost, MYSTIC_AdvMakeCost, MYSTIC_MaxMakeCost})
        make.Text(u"TF_Cost_%1"_s.arg(kind++))->SetText(ConfigValueOrNone(cost).ToText());
    make.Button<&T::ButtonOnReset>(u"Btn_Reset"_s, FReset);
    make.Button<&T::ButtonOnCollect>(u"Btn_Collect"_s, FCollect);
    make.Button<&T::GotoUpgrage>(u"Btn_Upgrade"_s);
    make.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(make.Button(u"Btn_Help"_s).Get(), HELPTIPS_Mystic_Collect);
    // Needs both views, so it comes after they are bound; it leaves just one of them visible.
    GotoUpgrage();
}

void TProcessorNijiaMystic::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Draws what arrived while there was no clip to draw on.
    UpdateUI();
}

// Only swaps the views. UpdateUI fills both at once, so the one that appears is already up to
// date.
void TProcessorNijiaMystic::GotoCollect() {
    FUpgradeView->SetVisible(false);
    FCollectView->SetVisible(true);
}

void TProcessorNijiaMystic::GotoUpgrage() {
    FUpgradeView->SetVisible(true);
    FCollectView->SetVisible(false);
}

void TProcessorNijiaMystic::CheckIcon() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_NijiaMystic,
                               Data().CheckStatus());
}

void TProcessorNijiaMystic::UpdateUI() {
    // Packets are handled even before the skin is there, when the fields below are still unset.
    if (!FClip) return;
    const TNijiaMysticData& data = Data();
    quint32 points = 0;
    // The price is compared with the sum over all kinds of points: 5, 0 and 7 make 12.
    for (const quint32 each : data.MysticPointVect) points += each;
    FPoints->SetText(QString::number(points));
    for (quint32 key = 0; key < TNijiaMysticData::MAX_Mystic_Count; ++key) {
        TCard& card = FCards[key];
        const quint32 id = data.MysticIdVect[key];
        // Id 0 means that the mystic has not been learned, and an id without a row is treated
        // alike.
        const auto now = id ? FindRow<TNijiaMystic>(id) : nullptr;
        // From level 3 this looks for level 4; a mystic not yet learned looks for level 1, and its
        // card then shows that row with level 0 in the name.
        const auto next = Mystic(key, now ? now->OccultEffectLv + 1 : 1);
        const TNijiaMystic* shown = now ? now.Get() : next.Get();
        card.Clip->SetVisible(shown);
        if (!shown) continue;
        card.Name->SetText(FORMAT_Name.Arg(shown->Name, now ? now->OccultEffectLv : 0));
        card.Desc->SetText(shown->Desc);
        card.Cost->SetText(!next ? QString(STRING_Highest)
                           : next->Propsname.isEmpty()
                               ? FORMAT_Cost.Arg(next->ConsumeOccultPoint)
                               : FORMAT_CostExtra.Arg(next->ConsumeOccultPoint, next->Propsname));
        // The test of next comes first because it is null at the highest level.
        card.Upgrade.SetEnabled(next && points >= quint32(next->ConsumeOccultPoint));
        // The test of id keeps an unlearned mystic, whose id is 0, from showing as installed when
        // CurSelectMystic is 0 as well.
        card.Installed->SetVisible(id && id == data.CurSelectMystic);
        card.Install->SetVisible(now && id != data.CurSelectMystic);
    }
    bool offered = false;
    for (int i = 0; i < TNijiaMysticData::MAX_Refresh_Count; ++i) {
        const quint32 material = data.RefreshMaterialVect[i]; // the clip has a frame for each, after the empty one
        // Material 0 gives frame 1 and material 3 gives frame 4. A number above MAX_Material_Count
        // is held to the last material's frame.
        FMaterials[i]->GoToAndStop(int(std::min<quint32>(material, TNijiaMysticData::MAX_Material_Count)) + 1);
        offered |= material != 0;
    }
    // Collecting needs at least one slot that is not 0.
    FCollect.SetEnabled(offered);
    FTimes->SetText(FORMAT_Times.Arg(data.FlushTimes, data.CollectTimes));
    FBoom->SetText(data.BoomVect.isEmpty() ? QString() : FORMAT_Boom.Arg(data.BoomVect.size()));
}

// --- What the player does

quint32 TProcessorNijiaMystic::KeyOf(const Event& event) const {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    // The distance from the start of the array is the key. If no card contains the button, it is
    // MAX_Mystic_Count, one past the end, so this may be used only for buttons that sit inside a
    // card.
    return quint32(std::ranges::find_if(FCards, [&](const auto& card) { return card.Clip->Contains(button); }) -
                   FCards);
}

void TProcessorNijiaMystic::ButtonOnUpgrade(const Event& event) {
    const quint32 key = KeyOf(event);
    FQuestions.Once(MysticUpgrade, key, [this](const TMysticRaised& raised) { Raised(raised); })
        .Rests(FCards[key].Upgrade);
}

void TProcessorNijiaMystic::ButtonOnInstall(const Event& event) {
    // Sends the id of the mystic's present level. What becomes the chosen one is the id in the
    // reply, not the one clicked.
    FQuestions.Ask(MysticInstall, Data().MysticIdVect[KeyOf(event)], [this](quint32 id) {
        Data().CurSelectMystic = id;
        UpdateUI();
    });
}

// Here price is the key of a config value, not an amount. The same cost goes into the text and the
// purchase, so the player confirms what is charged. The callback copies kind, as it may run after
// this call has returned.
void TProcessorNijiaMystic::PayMake(TMake kind, quint32 question, quint32 price) {
    const qint32 cost = ConfigValueOrNone(price).ToInt();
    TPurchase purchase{.Cost = cost};
    purchase.Text = TUtilityString::Format(question, cost);
    Pay(purchase, [this, kind] { Make(kind); });
}

// The silver make asks its question at once, without the purchase step of the other two.
void TProcessorNijiaMystic::ButtonOnMake() { Make(MAKE_Silver); }
void TProcessorNijiaMystic::ButtonOnAdvancedMake() {
    PayMake(MAKE_Advanced, ConsumerConfirm_Mystic_AdvMake, MYSTIC_AdvMakeCost);
}
void TProcessorNijiaMystic::ButtonOnHighestMake() {
    PayMake(MAKE_Highest, ConsumerConfirm_Mystic_MaxMake, MYSTIC_MaxMakeCost);
}

void TProcessorNijiaMystic::Make(TMake kind) {
    FQuestions
        .Once(MysticMake, quint32(kind),
              [this](const TMysticMade& made) {
                  Data().Store(made.Materials.Numbers, Data().RefreshMaterialVect);
                  // Replaced as a whole, so that nothing of the previous make stays on show.
                  Data().BoomVect = made.Boom.Numbers;
                  UpdateUI();
              })
        .Locks([this](bool waits) {
            // All three buttons are locked together, since each kind of make rewrites the same
            // materials.
            for (TUIButton& button : FMakes) button.SetEnabled(!waits);
        });
}

void TProcessorNijiaMystic::ButtonOnReset() {
    // Used directly when the reset is free and handed to Pay when it is not. It captures nothing
    // but this, so a copy may outlive the call.
    const auto reset = [this] {
        FQuestions
            .Once(MysticReset, {},
                  [this](const TMysticNumbers& materials) {
                      // The reply holds only materials, so the reset is counted here, before the
                      // times are shown and the icon is checked.
                      ++Data().FlushTimes;
                      Data().Store(materials.Numbers, Data().RefreshMaterialVect);
                      UpdateUI();
                      CheckIcon();
                  })
            .Rests(FReset);
    };
    // The price depends on the resets already made, so each counted reset can move it to another
    // step.
    const auto cost = qint32(Configured(MYSTIC_ResetCost, Data().FlushTimes));
    if (cost == 0) return reset();
    TPurchase purchase{.Cost = cost};
    purchase.Text = TUtilityString::Format(ConsumerConfirm_Mystic_Reset, cost);
    Pay(purchase, reset);
}

void TProcessorNijiaMystic::ButtonOnCollect() {
    FQuestions
        .Ask(MysticCollect, {},
             [this](const TMysticNumbers& points) {
                 Data().Store(points.Numbers, Data().MysticPointVect);
                 // The materials have been turned into points, so the slots are emptied; UpdateUI
                 // then finds nothing offered and disables the collect button.
                 Data().RefreshMaterialVect.fill(0);
                 ++Data().CollectTimes;
                 Data().BoomVect.clear();
                 UpdateUI();
             })
        .Rests(FCollect);
}

// --- What the server says

void TProcessorNijiaMystic::PacketPerform_Init(TPacket& packet) {
    TNijiaMysticData& data = Data();
    data.Store(ReadList(packet), data.MysticPointVect);
    data.Store(ReadList(packet), data.MysticIdVect);
    data.CurSelectMystic = packet.Read<quint32>();
    data.Store(ReadList(packet), data.RefreshMaterialVect);
    data.FlushTimes = packet.Read<quint32>();
    data.CollectTimes = packet.Read<quint32>();
    UpdateUI();
}

// Takes the part of the record that belongs to the upgrade view, in the same order as the first
// three reads of PacketPerform_Init.
void TProcessorNijiaMystic::PacketPerform_EffectRecord(TPacket& packet) {
    TNijiaMysticData& data = Data();
    data.Store(ReadList(packet), data.MysticPointVect);
    data.Store(ReadList(packet), data.MysticIdVect);
    data.CurSelectMystic = packet.Read<quint32>();
    UpdateUI();
}

void TProcessorNijiaMystic::PacketPerform_CollectRecord(TPacket& packet) {
    TNijiaMysticData& data = Data();
    data.Store(ReadList(packet), data.RefreshMaterialVect);
    data.FlushTimes = packet.Read<quint32>();
    data.CollectTimes = packet.Read<quint32>();
    UpdateUI();
    // The collecting record has changed, so the icon is checked anew.
    CheckIcon();
}

void TProcessorNijiaMystic::Raised(const TMysticRaised& raised) {
    TNijiaMysticData& data = Data();
    data.Store(raised.Points.Numbers, data.MysticPointVect);
    if (const auto row = FindRow<TNijiaMystic>(raised.Id);
        row && row->OccultEffectKey >= 0 && row->OccultEffectKey < data.MysticIdVect.size()) {
        data.MysticIdVect[row->OccultEffectKey] = raised.Id;
        const auto installed = FindRow<TNijiaMystic>(data.CurSelectMystic);
        // A raise gives the mystic a new id. If id 12 is installed and raised to 13, the choice
        // must move to 13 too, or the card would offer to install it again. Another mystic's raise
        // leaves the choice alone.
        if (installed && installed->OccultEffectKey == row->OccultEffectKey) data.CurSelectMystic = raised.Id;
    }
    UpdateUI();
}

void TProcessorNijiaMystic::PacketPerform_Flush(TPacket&) { // a new day
    // Asks for the new record only once the resources are loaded; before that the notice is passed
    // over.
    if (IsResourcesLoadCompleted()) SNetworkCore->PacketSend(PACKETID_CS_NijiaMystic_CollectRecordReq);
}
