/*
 * Leads the player from eight buttons to other panels and shows the ranking by fighting capacity
 * page by page. AskServer requests the list and then the player's own place; the replies fill
 * FRanks and FOwnRank, and UpdateRanking draws both. SkinDispatch has to come before any drawing,
 * since it finds FRanking and creates FPage. The ranking is drawn when it is opened, when its page
 * changes, and when the own place arrives while it is visible.
 */
#include "Processors/Game/Lobby/Daily/ShinobidoPractise/TProcessorShinobidoPractise.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SHINOBIDOPRACTISE.h"

using namespace CONST_NETWORK;
using namespace CONST_POPTIPS;
using namespace STRING_SHINOBIDOPRACTISE;

namespace {
constexpr quint32 RESOURCESID_Swf_ShinobidoPractise = 0x07000079;
// In the order of the window's buttons.
constexpr quint32 Panels[] = {POPTIP_Goto_Strengthen,   POPTIP_Goto_TacticalDeployment, POPTIP_Goto_Backpack,
                              POPTIP_Goto_OrganiZation, POPTIP_Goto_SummonPet,          POPTIP_Goto_Heros,
                              POPTIP_Goto_GeneralStar,  POPTIP_Goto_InheritPractice};
} // namespace

void TProcessorShinobidoPractise::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_ShinobidoPractise, u"MC_ShinobidoPractise"_s);
}

void TProcessorShinobidoPractise::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorShinobidoPractise;
    FPacketRoutines.Register<&T::PerformPacket_SC_ALLFightRankRet>(PACKETID_SC_FightingShow_ALLFightRankRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_SingleFightRankRet>(PACKETID_SC_FightingShow_SingleFightRankRet,
                                                                      this);
}

void TProcessorShinobidoPractise::SkinDispatch(const Skin& skin) {
    using T = TProcessorShinobidoPractise;
    // The index ties a button to its target: Btn_Way_2 is kept in FWays[2], for which ButtonOnWay
    // opens Panels[2], the backpack.
    for (int i = 0; i < CAPACITY_Ways; ++i) skin.Button<&T::ButtonOnWay>(u"Btn_Way_%1"_s.arg(i), FWays[i]);
    skin.Button<&T::ButtonOnRank>(u"Btn_Rank"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_70170103);
    skin.Part(u"MC_Ranking"_s, FRanking);
    const Skin ranking = skin.In(u"MC_Ranking"_s);
    ranking.Button<&T::ButtonOnCloseRank>(u"Btn_Close"_s);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(ranking.Button(u"Left"_s), ranking.Button(u"Right"_s));
    FPage->SetLabelPage(ranking.Text(u"Page"_s));
    FPage->SetPageSize(CAPACITY_Rows);
    // Turning a page needs no request, because FRanks holds the entries of all pages.
    FPage->OnChangePage = Bind<&T::UpdateRanking>(this);
}

void TProcessorShinobidoPractise::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // While the ranking is hidden, replies are stored without being drawn.
    FRanking->SetVisible(false);
}

void TProcessorShinobidoPractise::AskServer() {
    // The list is requested first because its reply redraws nothing; the reply to the second
    // request does.
    SNetworkCore->PacketSend(PACKETID_CS_FightingShow_ALLFightRankReq, quint32(0));
    SNetworkCore->PacketSend(PACKETID_CS_FightingShow_SingleFightRankReq, quint32(0));
}

void TProcessorShinobidoPractise::ButtonOnWay(const Event& event) {
    const auto* way = std::ranges::find_if(FWays, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    ProcessorClose();
    // The distance from the start of FWays is the index into Panels, so this handler may serve
    // only buttons kept in FWays.
    GotoPanel(Panels[way - FWays]);
}

void TProcessorShinobidoPractise::ButtonOnRank() {
    FRanking->SetVisible(true);
    // The page is reset before the drawing, which takes its rows from FPage->First().
    FPage->Reset();
    UpdateRanking();
}

void TProcessorShinobidoPractise::UpdateRanking() {
    // FRanks may have been replaced since the last drawing, so the page control gets the new total
    // before First() is read.
    FPage->SetTotalQuantity(qint32(FRanks.size()));
    const Skin skin = Skin(FClip, this).In(u"MC_Ranking"_s);
    skin.Text(u"TF_Own"_s)->SetText(FOwnRank ? FORMAT_Own.Arg(FOwnRank) : QString(STRING_NoPlace));
    for (int i = 0; i < CAPACITY_Rows; ++i) {
        // With 20 entries and First() at 16, rows 0 to 3 show entries 16 to 19, and rows 4 to 7
        // are hidden.
        const qint32 at = FPage->First() + i;
        skin.Part<DisplayContainer>(u"MC_Row_%1"_s.arg(i)).SetVisible(at < FRanks.size());
        if (at >= FRanks.size()) continue;
        const TFightingCapacityRank& rank = FRanks[at];
        const Skin row = skin.In(u"MC_Row_"_s, i);
        row.Text(u"TF_Rank"_s)->SetText(QString::number(rank.Rank));
        row.Text(u"TF_Name"_s)->SetText(rank.Name);
        row.Text(u"TF_Family"_s)->SetText(STRING_COMMON::FamilyNames[rank.Family]);
        row.Text(u"TF_Power"_s)->SetText(rank.FightingCapacity.ToString());
    }
}

void TProcessorShinobidoPractise::PerformPacket_SC_ALLFightRankRet(TPacket& packet) {
    FRanks = packet.Read<TFightingCapacityRanks>().Entries;
    // Sorting here lets UpdateRanking index the list directly; entries of equal rank keep the
    // order in which they came.
    std::ranges::stable_sort(FRanks, {}, &TFightingCapacityRank::Rank);
}

void TProcessorShinobidoPractise::PerformPacket_SC_SingleFightRankRet(TPacket& packet) {
    FOwnRank = packet.Read<quint32>();
    // The reply can arrive before SkinDispatch has set FRanking, hence the null test.
    if (FRanking && FRanking->Visible()) UpdateRanking();
}
