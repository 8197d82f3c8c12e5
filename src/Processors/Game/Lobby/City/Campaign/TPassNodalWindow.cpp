/*
 * Shows how a stage was passed and lets the player take its chest. SetPassNodalWindow stores the
 * stage, clears what the last one left and asks for the chest; the reply fills the rewards and
 * decides whether the button works. Taking the chest is a second request with a reply of its own.
 * Replies are matched by mission, so one for an earlier stage doesn't change the window.
 */
#include "Processors/Game/Lobby/City/Campaign/TPassNodalWindow.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CAMPAIGN.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_WORLDMAP.h"

using namespace CONST_NETWORK;

namespace {
QString NameOf(const TChestRequest& stage) {
    // Camps have their names in another table than the other types. An unknown mission gives an
    // empty name.
    if (stage.CityType == CONST_BATTLE::BattleType_Camp) {
        const auto row = FindRow<TSingle>(stage.MissionId);
        return row ? row->Name : QString();
    }
    const auto row = FindRow<TBlockPoint>(stage.MissionId);
    return row ? row->Name : QString();
}
} // namespace

struct TPassNodalWindow::TPackets {
    quint32 Query, Receive, QueryRet, ReceiveRet;
};

// The world map and the stages have packets of their own for the same two questions. The choice
// reads FPlate, so the base must have been constructed first.
const TPassNodalWindow::TPackets& TPassNodalWindow::Packets() const {
    static constexpr TPackets stage{PACKETID_CS_LOBBY_Hurdle_QueryChest, PACKETID_CS_LOBBY_Hurdle_ReceiveChest,
                                    PACKETID_SC_LOBBY_Hurdle_QueryChestRet, PACKETID_SC_LOBBY_Hurdle_ReceiveChestRet};
    static constexpr TPackets map{PACKETID_CS_LOBBY_WorldMap_QueryChest, PACKETID_CS_LOBBY_WorldMap_ReceiveChest,
                                  PACKETID_SC_LOBBY_WorldMap_QueryChestRet, PACKETID_SC_LOBBY_WorldMap_ReceiveChestRet};
    return FPlate->ModuleID() == CONST_MODULES::MODULE_WorldMap ? map : stage;
}

void TPassNodalWindow::Construct(TProcessorLobbyModule* plate) {
    TNodalWindow::Construct(plate, CONST_CAMPAIGN::RESOURCE_ClassName_PassNodal);
    FPacketRoutines.Register<&TPassNodalWindow::PacketPerform_SC_QueryChestRet>(Packets().QueryRet, this);
    FPacketRoutines.Register<&TPassNodalWindow::PacketPerform_SC_ReceiveChestRet>(Packets().ReceiveRet, this);
}

void TPassNodalWindow::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Chest"_s, FChest);
    skin.Button<&TPassNodalWindow::ButtonOnReceive>(u"BTN_Receive"_s, FReceive);
    skin.Button<&TPassNodalWindow::ButtonOnReturn>(u"BTN_Return"_s);
    FRewards = MakeShowItems(skin, u"MC_ShowItems"_s, 4);
}

void TPassNodalWindow::SetPassNodalWindow(qint32 cityType, quint32 mission, qint32 stars,
                                          std::function<void(TPassNodalWindow*)> onReturn) {
    FStage = {cityType, mission};
    FOnReturn = std::move(onReturn);
    FName->SetText(NameOf(FStage));
    ShowStars(stars);
    FRewards->UpdateUI({});
    SetReceived(false);
    // Undoes the enabling in SetReceived(false), which is called for the empty text. The query's
    // reply sets the button for good.
    FReceive.SetEnabled(false); // until it is known what is in there
    SNetworkCore->PacketSend(Packets().Query, FStage);
}

void TPassNodalWindow::SetReceived(bool received) {
    FReceive.SetEnabled(!received);
    FChest->SetText(received ? QString(STRING_WORLDMAP::STRING_ChestTaken) : QString());
}

void TPassNodalWindow::PacketPerform_SC_QueryChestRet(TPacket& packet) {
    const auto chest = ReadRecord<TChestPacket>(packet.Data());
    if (chest.MissionId != FStage.MissionId) return;
    FRewards->UpdateUI(RowItems::Make(chest.Rewards));
    SetReceived(chest.Received);
}

void TPassNodalWindow::PacketPerform_SC_ReceiveChestRet(TPacket& packet) {
    // Declarators are evaluated from left to right, so the result is read before the mission, as
    // they lie in the packet.
    const auto result = packet.Data().Read<quint32>(), mission = packet.Data().Read<quint32>();
    if (result != 0) FPlate->EffectGenerateTextByErrorCode(result);
    // A failure enables the button again, so the player can retry.
    if (mission == FStage.MissionId) SetReceived(result == 0);
}

void TPassNodalWindow::ButtonOnReceive() {
    // Off until the reply, so a second click can't send the request twice.
    FReceive.SetEnabled(false);
    SNetworkCore->PacketSend(Packets().Receive, FStage);
}

void TPassNodalWindow::ButtonOnReturn() {
    SetVisible(false);
    // Called through a copy, because the handler may set this window up anew and so replace
    // FOnReturn while it runs.
    if (const auto left = FOnReturn) left(this);
}
