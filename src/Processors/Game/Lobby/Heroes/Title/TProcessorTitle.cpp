/*
 * Turns the server's packets about titles and the little pet into changes of the shared title list
 * and news for the rest of the lobby. A full list replaces what was there, while later packets
 * add, wear or delete one title. What is worn goes through Worn, which both stores and announces
 * it; the little pet is passed on without being stored here.
 */
#include "Processors/Game/Lobby/Heroes/Title/TProcessorTitle.h"

#include "Logics/Streamization/Title/TUnstreamizerTitle.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Title/TitlePackets.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

void TProcessorTitle::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    SetVisible(false);
}

void TProcessorTitle::PacketRegisterRoutines() {
    TProcessorLobbyModule::PacketRegisterRoutines();
    using T = TProcessorTitle;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadTitleList>(PACKETID_SC_Title_LoadTitleList_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_AddTitle>(PACKETID_SC_Title_AddTitle_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_EquipTitle>(PACKETID_SC_Title_EquipTitle_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_DelTitle>(PACKETID_SC_Title_DelTitle_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ActivityPetLoad>(PACKETID_SC_Title_ActivityPetLoad_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ActivityPetRemove>(PACKETID_SC_Title_ActivityPetRemove_Ret, this);
}

void TProcessorTitle::Worn(quint32 title) {
    // Stored before it is told, so that a listener who looks into the list finds the new title
    // there.
    SLogicsCore->Titles()->SetEquipTitle(title);
    SLobbyNews->Title.Tell(title);
}

void TProcessorTitle::PerformPacket_SC_LoadTitleList(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto list = packet.Read<TTitleListPacket>();
    TTitles& titles = *SLogicsCore->Titles();
    // The packet brings the whole list, so the old one goes first. An identifier that gives no
    // title is left out, and the rest still load. Worn comes last, when its listeners can find the
    // list filled.
    titles.Clear();
    for (const TTitlePacket& entry : list.Titles)
        if (const auto title = TUnstreamizerTitle::UnstreamizeGenerateTitle(entry.Identifier)) {
            title->EndTime = entry.EndTime;
            titles.Add(title);
        }
    Worn(list.Worn);
}

void TProcessorTitle::PerformPacket_SC_AddTitle(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto entry = packet.Read<TTitlePacket>();
    TTitles& titles = *SLogicsCore->Titles();
    // A title he already has gets its new end and nothing more: no second entry, no mark as new
    // and no lit icon.
    if (const auto known = titles.GetTitleByIdentifier(entry.Identifier)) {
        known->EndTime = entry.EndTime;
        return;
    }
    const auto title = TUnstreamizerTitle::UnstreamizeGenerateTitle(entry.Identifier);
    if (!title) return;
    title->EndTime = entry.EndTime;
    titles.Add(title);
    titles.HasNewTitle = true;
    ProcessorOnCheckIconStatus(POSITION_Function, TYPE_Function_Heros, true);
    SLobbyNews->Money.Tell(); // the heroes' window may be open
}

void TProcessorTitle::PerformPacket_SC_EquipTitle(TPacket& packet) {
    if (Succeeded(packet)) Worn(packet.Read<quint32>());
}

void TProcessorTitle::PerformPacket_SC_DelTitle(TPacket& packet) {
    SLogicsCore->Titles()->DeleteTitleByIdentifier(packet.Read<quint32>());
    Worn(0); // whichever it was
}

void TProcessorTitle::PerformPacket_SC_ActivityPetLoad(TPacket& packet) {
    if (Succeeded(packet)) SLobbyNews->LittlePet.Tell(packet.Read<quint32>());
}
void TProcessorTitle::PerformPacket_SC_ActivityPetRemove(TPacket&) { SLobbyNews->LittlePet.Tell(0); }
