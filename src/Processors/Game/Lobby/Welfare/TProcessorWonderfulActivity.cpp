/*
 * Supplies the common activity pages with their activities and adds a button that leads to where
 * the selected one is worked on. One table gives both the order of the tabs and the shortcuts, so
 * the two stay in step. Ranking packets are matched to an activity and handed to the base, except
 * the ranking of top-ups, which leaves through a callback unread.
 */
#include "Processors/Game/Lobby/Welfare/TProcessorWonderfulActivity.h"

#include "Processors/Game/Lobby/Welfare/WelfarePackets.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
// Derived from the module number that Construct sets, so a change of that number also changes the
// skin asked for.
constexpr quint32 RESOURCESID_Swf_ActivityInner = 0x07000000 + CONST_MODULES::MODULE_ActivityInner;

// The activities of this window, in the order of their tabs, and where each is worked on.
constexpr struct {
    // Position and Type together make the shortcut. Rows may share one, as Activity_PurpleHeros
    // and Activity_GoldHeros do, but Activity should be unique, since the search for it stops at
    // the first match.
    quint32 Activity, Position, Type;
} Pages[] = {
    {Activity_LevelRanking, POSITION_Map, TYPE_Map_EnterWorldMap},
    {Activity_PowerRanking, POSITION_Function, TYPE_Function_Heros},
    {Activity_AreanRanking, POSITION_Activity, TYPE_Activity_Arena},
    {Activity_PurpleHeros, POSITION_Additional, TYPE_Additional_Tavern},
    {Activity_GoldHeros, POSITION_Additional, TYPE_Additional_Tavern},
    {Activity_CampPass, POSITION_Map, TYPE_Map_EnterWorldMap},
    {Activity_KillHeroPass, POSITION_Activity, TYPE_Activity_KillHeros},
    {Activity_MilitaryLv, POSITION_Avatar, TYPE_Avatar_Military},
    {Activity_TalismanLv, POSITION_Function, TYPE_Function_Treasure},
    {Activity_JadeCombin, POSITION_Additional, TYPE_Additional_Jade},
    {Activity_SHeroLv, POSITION_Activity, TYPE_Activity_DizozHero},
    {Activity_Inventorie, POSITION_Additional, TYPE_Additional_MakeEquip},
    {Activity_JadeCombinHF, POSITION_Additional, TYPE_Additional_Jade},
    {Activity_PetRankHF, POSITION_Function, TYPE_Function_SummonPet},
    {Activity_HFPowerRanking, POSITION_Function, TYPE_Function_Heros},
    {Activity_RewardPsychicBeast, POSITION_Function, TYPE_Function_TongLing},
};

} // namespace

void TProcessorWonderfulActivity::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    QList<quint32> activities;
    // Taken from the table, so a new tab needs a row there and no change here.
    for (const auto& page : Pages) activities += page.Activity;
    TProcessorActivityPages::Construct(parent, parameters, CONST_SIGNAL::SIGNALDESTINATION_ACTIVE_Inner_Ret,
                                       TYPE_ActiveList_Wonderful, activities);
    SetUIModuleID(CONST_MODULES::MODULE_ActivityInner);
    SetLooks(RESOURCESID_Swf_ActivityInner, u"MC_ActivityInner"_s);
}

void TProcessorWonderfulActivity::PacketRegisterRoutines() {
    TProcessorActivityPages::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorWonderfulActivity::PerformPacket_PowerRankRet>(
        PACKETID_SC_Activity_PowerRankRet, this);
    FPacketRoutines.Register<&TProcessorWonderfulActivity::PerformPacket_RechageRankRet>(
        PACKETID_SC_Activity_RechageRankRet, this);
}

void TProcessorWonderfulActivity::SkinDispatch(const Skin& skin) {
    TProcessorActivityPages::SkinDispatch(skin);
    skin.Button<&TProcessorWonderfulActivity::ButtonOnGoto>(u"Btn_Goto"_s, FGoto);
}

void TProcessorWonderfulActivity::UpdatePage() {
    TProcessorActivityPages::UpdatePage();
    // With nothing selected there is no place to go, so the button is hidden.
    FGoto->SetVisible(Selected() != 0);
}

void TProcessorWonderfulActivity::ButtonOnGoto() {
    // Compares only the Activity of each row. Without a match the search returns the end of the
    // table, which must not be read, hence the check below.
    const auto* page = std::ranges::find(Pages, Selected(), [](const auto& each) { return each.Activity; });
    if (page != std::end(Pages)) GotoShortcut(page->Position, page->Type);
}

void TProcessorWonderfulActivity::PerformPacket_PowerRankRet(TPacket& packet) {
    // Indexed by the type in the packet, which counts from 1, so the 0 only fills the first place.
    // Type 2, for example, is Activity_LevelRanking.
    constexpr quint32 rankings[] = {0, Activity_PowerRanking, Activity_LevelRanking, Activity_HFPowerRanking};
    const auto type = packet.Read<qint8>();
    // The type is signed and comes from the packet: -1 or 4 would reach outside the four entries.
    // Only 1 to 3 pass, and for others the ranks are left unread.
    if (type < 1 || type >= qint8(std::size(rankings))) return;
    SetRanking(rankings[type], packet.Read<QList<TActivityRank>>());
}

void TProcessorWonderfulActivity::PerformPacket_RechageRankRet(TPacket& packet) {
    // Whoever set the callback has to read the packet; with none set it is dropped.
    if (NotifyFNotifyPayRank) NotifyFNotifyPayRank(packet);
}
