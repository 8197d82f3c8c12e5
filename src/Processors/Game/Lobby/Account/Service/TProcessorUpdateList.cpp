/*
 * Shows the news of an update, and opens by itself once the player has nothing else in hand. The
 * packet stores the texts and starts a wait; after it OpenByItself either opens the window or
 * waits again. MountPerform draws from the stored texts, so the window can also be opened before
 * the packet has come, and then shows the default ones.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorUpdateList.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Account/Service/ServicePackets.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Constants/CONST_SERVICE.h"

using namespace CONST_NETWORK;

namespace {
// Serves as the first wait after the packet and as the gap between later tries.
constexpr qint64 TIME_BeforeOpening = 10'000;
constexpr double HEIGHT_Updates = 300, TEXT_Width = 430;
constexpr Text TITLE_NoNews = u"Tudo em dia";
constexpr Text STRING_NoNews = u"Nada mudou desde a sua última visita. Bom treino!";
} // namespace

void TProcessorUpdateList::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::RESOURCESID_UpdateList, u"MC_UpdateList"_s);
}

void TProcessorUpdateList::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorUpdateList::PerformPacket_SC_LoadInfoRet>(PACKETID_SC_UpdateList_LoadInfo_Ret,
                                                                                  this);
}

void TProcessorUpdateList::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Title"_s, FTitle);
    FList = Create<TScrollBar>(skin.Clip(u"mc_list"_s), HEIGHT_Updates);
    skin.Button<&TProcessorUpdateList::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorUpdateList::PerformPacket_SC_LoadInfoRet(TPacket& packet) {
    // Stored at once, so that opening the window by hand during the wait already shows the news.
    FDescList = packet.Read<TUpdateNotes>().Texts;
    Clock::After<&TProcessorUpdateList::OpenByItself>(TIME_BeforeOpening, this);
}

// Tries again after the same wait as long as the player is busy, with no limit to the number of
// tries.
void TProcessorUpdateList::OpenByItself() {
    if (IsPlayerFree()) Open<TProcessorUpdateList>();
    else Clock::After<&TProcessorUpdateList::OpenByItself>(TIME_BeforeOpening, this);
}

// Goes through what may occupy the player, and the first hit answers false. A guide, lobby, city
// or role that doesn't exist doesn't count as busy in its own test.
bool TProcessorUpdateList::IsPlayerFree() const {
    const auto guide = Feature<TProcessorFreshGuide>();
    const auto lobby = Feature<TProcessorLobby>();
    const auto city = Feature<TProcessorMainScene>();
    if (guide && guide->Greets()) return false;
    // Text in a focused input field means that he is writing, and a window would interrupt him. An
    // empty field doesn't hold the news back. Without a focus the cast gives null, and the test is
    // passed over.
    const auto* field = dynamic_cast<const TextField*>(Stage::Main().Focus());
    if (field && field->Editable() && field->Length() > 0) return false;
    if (SLogicsCore->PlayPlotState() != CONST_PLOT::PLOT_MODE_None) return false;
    // Open windows hold it back, and so does an active plate other than the city.
    if (lobby && (lobby->IsOpenWindows() || city != lobby->ActivePlate())) return false;
    const auto role = city ? city->MainRole() : nullptr;
    if (role && role->RoleState() != CONST_MainScene::INDEX_IDLE) return false;
    return !city || !city->LayerNpcDialog()->Visible();
}

void TProcessorUpdateList::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Entry 0 is the title and entry 1 the text, each with its own default. An empty list gives
    // both defaults; a list with one entry gives its title above the default text.
    FTitle->SetMarkedUpText(FDescList.value(0, TITLE_NoNews));
    const auto text = Create<TextField>();
    text->SetDefaultFormat({.Size = 15, .Color = QColor(0x4A2412), .LineSpacing = 5});
    text->SetWidth(TEXT_Width);
    text->SetWordWrap(true);
    text->SetMarkedUpText(FDescList.value(1, STRING_NoNews));
    // Measured after width, wrapping and text are set, since the height depends on all three. A
    // text 180 high gets a field of 200.
    text->SetHeight(text->TextHeight() + 20);
    // FList outlives the closing of the window, so the text of the last opening has to go first.
    FList->Clear();
    FList->AddItem(text);
}
