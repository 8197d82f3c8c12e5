/*
 * Owns the windows of the server events and brings their packets to them. A window is made when
 * its type is first asked for, by the player or by a packet, and is kept in a map from then on, so
 * it can gather data before it is ever mounted. Most packets find their window through the type
 * they begin with, and a table says which method takes each. Packets that open an event or change
 * its status first pass the level gate, and come back through PacketProcess if they had to wait.
 */
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityManager.h"

#include "Logics/Agent/TParametersCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TEventPanel.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityLevelManager.h"
#include "Resources/Constants/CONST_EVENTBARS.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 AGENT_WithoutFeed = 99; // where friends can be invited only if the feed is open

using TWindow = TProcessorBaseActivity;
// Gives methods of different window classes one signature, so that they fit in a single table. If
// the window isn't of the method's class, the packet is dropped without a call.
template <auto Method> void Take(TWindow& window, TPacket& packet) {
    using T = typename Details::Method<decltype(Method)>::Class;
    if (auto* made = dynamic_cast<T*>(&window)) (made->*Method)(packet);
}

// What goes to an event's window, beside the packets that tell of its activities.
constexpr struct {
    quint32 Packet;
    void (*Take)(TWindow& window, TPacket& packet);
    // If this isn't 0, nothing is read from the packet to find the window, and the method gets it
    // from its first field on.
    quint32 Type = 0; // where the packet doesn't begin with it
} Routes[] = {
    {PACKETID_SC_BaseActivity_BuyBoxRet, Take<&TWindow::ProcessorBuyBoxRet>},
    {PACKETID_SC_BaseActivity_GetRewardRet, Take<&TWindow::ProcessorGetRewardRet>},
    {PACKETID_SC_BaseActivity_ChangeGoldRet, Take<&TWindow::ProcessorChangeGold>},
    {PACKETID_SC_BaseActive_LoadRankRet, Take<&TWindow::ProcessorLoadActiveRankRet>},
    {PACKETID_SC_BaseActive_LoadRankLogRet, Take<&TWindow::ProcessorLoadActiveRankRet>},
    {PACKETID_SC_BaseActive_LoadRankRetNew, Take<&TWindow::ProcessorLoadActiveRankRetNew>},
    {PACKETID_SC_BaseActivity_LoadNewsRet, Take<&TWindow::ProcessorOnLoadNewsRet>},
    {PACKETID_SC_NewLotteryExchange_LoadInfoRet, Take<&TWindow::ProcessorOnLoadExchangeItemRet>},
    {PACKETID_SC_MayActive2_Treasures_Ret, Take<&TWindow::ProcessorOnTreasuresInfoRet>},
    {PACKETID_SC_Thanksgiving2_TreasuresRet, Take<&TWindow::ProcessorOnTreasuresInfoRet>},
    {PACKETID_SC_MayActive2_RewardLog_Ret, Take<&TWindow::ProcessorOnRewardLogRet>, TYPE_ActiveListThird_MayActive},
    {PACKETID_SC_ActivityThird_LoadLogRet, Take<&TWindow::ProcessorActivityThirdLoadLogRet>},
    {PACKETID_SC_AllActivity_Ret, Take<&TWindow::ProcessorAllRet>},
    {PACKETID_SC_Christmas_LoadRankListInfoRet, Take<&TWindow::ProcessorLoadRankRet>},
    {PACKETID_SC_SpringFestival_LoadRankInfoRet, Take<&TWindow::ProcessorLoadRankRet>},
    {PACKETID_SC_HappyTreasure_BuyAllBoxRet, Take<&TProcessorHappyTreasure::ProcessorBuyAllRet>},
    {PACKETID_SC_HappyTreasure_LoadLogRet, Take<&TProcessorHappyTreasure::ProcessorLoadLogRet>},
    {PACKETID_SC_OrangeEquipment_LoadLogRet, Take<&TWindow::ProcessorLoadLogRet>},
    {PACKETID_SC_SpringFestivalCollect_LoadLogRet, Take<&TWindow::ProcessorLoadItemLogRet>},
    {PACKETID_SC_MidAutumn_ExchangePetRet, Take<&TWindow::ProcessorExchangePet>},
    {PACKETID_SC_NationalDay_GetStoneRet, Take<&TWindow::ProcessorGetStone>},
    {PACKETID_SC_TreasureBox_GetSmallBoxRet, Take<&TWindow::ProcessorGetStone>},
    {PACKETID_SC_NationalDay_GetHeroRet, Take<&TWindow::ProcessorExchangePet>},
    {PACKETID_SC_NinjiaVillage_BuyLvUpBoxRet, Take<&TProcessorNinjiaVillage::ProcessorOnBuyLvUpBoxRet>},
    {PACKETID_SC_Hallowmas_OtherRet, Take<&TProcessorHallowmas::ProcessorOtherRet>},
    {PACKETID_SC_ComeBack_CDKActiveRet, Take<&TWindow::ProcessorOnCDKActiveRet>},
    {PACKETID_SC_ActivityTask_LoadInfoRet, Take<&TWindow::ProcessorOnLoadTaskInfoRet>},
    {PACKETID_SC_DecActive2_LoadSelectNumRet, Take<&TProcessorDecActive::ProcessorLoadSelectNumRet>},
    {PACKETID_SC_DecActive2_LoadLotteryLogRet, Take<&TProcessorDecActive::ProcessorLoadLotteryLogRet>},
    {PACKETID_SC_DecActive2_LoadMySelectedRet, Take<&TProcessorDecActive::ProcessorLoadMySelectedRet>},
    {PACKETID_SC_Cornucopia_LoadSelectNumRet, Take<&TProcessorCornucopia::ProcessorLoadSelectNumRet>},
    {PACKETID_SC_Cornucopia_LoadLotteryLogRet, Take<&TProcessorCornucopia::ProcessorLoadLotteryLogRet>},
    {PACKETID_SC_Cornucopia_LoadMySelectedRet, Take<&TProcessorCornucopia::ProcessorLoadMySelectedRet>},
    {PACKETID_SC_Smelt_SellRet, Take<&TProcessorSmelt::ProcessorOnSellRet>, TYPE_ActiveListThird_Smelt},
    {PACKETID_SC_Smelt_BuyRet, Take<&TProcessorSmelt::ProcessorOnBuyRet>, TYPE_ActiveListThird_Smelt},
};

// Serves the plain window and the special ones alike; types that aren't in the table below get a
// plain TProcessorBaseActivity.
template <class T> Ref<TWindow> WindowOf(TUIComponent* parent, TLobbyParameters* parameters, quint32 type) {
    return Create<T>(parent, parameters, type);
}
constexpr struct {
    quint32 Type;
    Ref<TWindow> (*Make)(TUIComponent* parent, TLobbyParameters* parameters, quint32 type);
} Named[] = {
    {TYPE_NewActiveList_HappyTreasure, WindowOf<TProcessorHappyTreasure>},
    {TYPE_NewActiveList_GroupBuying, WindowOf<TProcessorGroupBuying>},
    {TYPE_ActiveListThird_NinjiaVillage, WindowOf<TProcessorNinjiaVillage>},
    {TYPE_NewActiveList_Hallowmas, WindowOf<TProcessorHallowmas>},
    {TYPE_ActiveListThird_DecActive, WindowOf<TProcessorDecActive>},
    {TYPE_NewActiveList_Cornucopia, WindowOf<TProcessorCornucopia>},
    {TYPE_ActiveListThird_Smelt, WindowOf<TProcessorSmelt>},
};
} // namespace

// What opens before the player's data have come waits at the gate, too. Once he is in the town, his level is known.
void TProcessorActivityManager::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    // News of the scene is taken as the moment to look through the waiting packets again; its
    // argument isn't needed.
    SLobbyNews->Scene.Hear([](quint32) { TProcessorActivityLevelManager::levelChange(); });
}

// --- The windows

Ptr<TProcessorBaseActivity> TProcessorActivityManager::GetWindowByIdentify(quint32 type) {
    // Asked first, so that an unknown type gives null and leaves no entry in the map. Callers have
    // to test the result.
    if (!TServerEvent::Find(type)) return nullptr;
    // A reference to the map's entry: it is null for a new type, and what is assigned below is
    // stored at once.
    Ref<TWindow>& window = FProcessorBaseActivities[type];
    if (!window) {
        const auto* named = std::ranges::find(Named, type, [](const auto& each) { return each.Type; });
        window = (named == std::end(Named) ? WindowOf<TWindow> : named->Make)(this, FParameters, type);
        // Copied when the window is made, so a later change of the manager's own setting doesn't
        // reach it.
        window->PlaysTransition = PlaysTransition;
        window->OnClose = Bind<&TProcessorActivityManager::ProcessorsWindowsClose>(this);
    }
    return window;
}

// One event has its button beside the player's portrait.
void TProcessorActivityManager::ShortcutPressed(quint32 position, quint32) {
    // Also set back to false by any other shortcut, so that an earlier press can't influence the
    // next mount.
    FByAvatar = position == POSITION_AvatarIcons;
}

// Another event takes the place of the one that is open.
void TProcessorActivityManager::MountPerform(ByteBuffer& arguments) {
    // Without arguments the last event stays chosen and is opened again.
    if (arguments.BytesAvailable() > 0) FActivityID = arguments.Read<quint32>();
    // The mark holds for one mount only: exchange reads and clears it. It comes after the
    // arguments because it overrules them.
    if (std::exchange(FByAvatar, false)) FActivityID = TYPE_NewActiveList_AccountLock;
    // Hidden before the new one is mounted, since this unmounts every window, including the one
    // about to be shown if it was open already.
    HideWindows();
    if (const auto window = GetWindowByIdentify(FActivityID)) window->Mount();
}

void TProcessorActivityManager::Unmount() {
    TProcessorLobbyWindows::Unmount();
    HideWindows();
}

void TProcessorActivityManager::HideWindows() {
    for (const auto& [type, window] : FProcessorBaseActivities) window->Unmount();
}

// Closing one event closes the whole manager. Its own OnClose goes first; the one in the
// parameters is called only when that isn't set.
void TProcessorActivityManager::ProcessorsWindowsClose() {
    HideWindows();
    if (OnClose) OnClose(this);
    else Call(&TLobbyParameters::OnClose);
}

// --- The packets

void TProcessorActivityManager::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorActivityManager;
    FPacketRoutines.Register<&T::PerformPacket_SC_OpenActiveRet>(PACKETID_SC_BaseActivity_OpenActivityRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ChangeStatusRet>(PACKETID_SC_BaseActivity_ChangeStatusRet, this);
    // The handlers keep a reference to their row, which stays valid because the table is a
    // constant that lives as long as the program.
    for (const auto& route : Routes)
        FPacketRoutines.Register(route.Packet, [this, &route](TPacket& packet) {
            // Reading the type moves the packet on by 4 bytes, so the window's method begins with
            // the field behind it.
            const auto window = GetWindowByIdentify(route.Type ? route.Type : packet.Read<quint32>());
            if (window) route.Take(*window, packet);
        });
    // Nothing of the event is captured: the type at the start of the packet decides which window
    // gets it, so the same handler serves for each of these packets.
    for (const TServerEvent& event : TServerEvent::All())
        for (const quint32 load : event.Packets)
            FPacketRoutines.Register(load, [this](TPacket& packet) {
                if (const auto window = GetWindowByIdentify(packet.Read<quint32>()))
                    window->ProcessorOnLoadInfoRet(packet);
            });
}

// A player whose level is too low hears of it later.
bool TProcessorActivityManager::IsReady(quint32 type, TPacket& packet, qsizetype from) {
    const qsizetype position = packet.Data().Position();
    packet.Data().SetPosition(from);
    const bool ready =
        TProcessorActivityLevelManager::verifyActivityLevel(type, packet, true, [manager = Weak(this)](TPacket& held) {
            if (manager) manager->PacketProcess(&held);
        });
    if (ready) packet.Data().SetPosition(position);
    return ready;
}

void TProcessorActivityManager::PerformPacket_SC_OpenActiveRet(TPacket& packet) {
    const qsizetype from = packet.Data().Position();
    const auto type = packet.Read<quint32>();
    const bool open = packet.Read<quint8>() != 0;
    const auto end = packet.Read<qint32>();
    // These types get neither a button nor a window from this packet. Returning before the gate
    // also keeps them from being held and coming back.
    if (type <= TYPE_NewActiveList_SeventhEvening || type == TYPE_NewActiveList_AccountLock) return;
    if (type == TYPE_NewActiveList_InviteFriend && SParametersCore->AgentID() == AGENT_WithoutFeed &&
        SParametersCore->IsFeedOpen() != 1)
        return;
    // All fields are read by now, so a packet that has to wait is left before anything is shown,
    // and the whole method runs again later.
    if (!IsReady(type, packet, from)) return;
    // The button is shown or hidden even if the type turns out to have no window, as the two don't
    // depend on each other.
    TProcessorEventWindow::ShowButton(TProcessorEventWindow::BarOf(type), type, open);
    if (const auto window = GetWindowByIdentify(type)) window->ProcessorOnOpenActive(open, end);
}

void TProcessorActivityManager::PerformPacket_SC_ChangeStatusRet(TPacket& packet) {
    // Noted before the type is read, since IsReady has to return to it.
    const qsizetype from = packet.Data().Position();
    const auto type = packet.Read<quint32>();
    if (!IsReady(type, packet, from)) return;
    ProcessorOnCheckIconStatus(TProcessorEventWindow::BarOf(type), type, true);
    // The packet stands just behind the type again, and the window reads the rest of the status
    // itself.
    if (const auto window = GetWindowByIdentify(type)) window->ProcessorChangeStatus(packet);
}
