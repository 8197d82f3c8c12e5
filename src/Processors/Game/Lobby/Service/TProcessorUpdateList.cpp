/*
 * Shows update notes in a scrolling window. The packet with the texts only stores them and starts
 * a timer for OpenByItself; MountPerform then puts them on display. Closing hides the window
 * instead of tearing it down, so opening must make it visible again.
 */
#include "Processors/Game/Lobby/Service/TProcessorUpdateList.h"

#include "Platform/Clock.h"
#include "Processors/Game/Lobby/Service/ServicePackets.h"
#include "Resources/Constants/CONST_SERVICE.h"

using namespace CONST_NETWORK;

namespace {
constexpr qint64 TIME_BeforeOpening = 10'000;
constexpr double LIST_Height = 260, TEXT_Width = 440;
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
    FList = Create<TScrollBar>(skin.Clip(u"mc_list"_s), LIST_Height);
    skin.Button<&TProcessorUpdateList::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorUpdateList::PerformPacket_SC_LoadInfoRet(TPacket& packet) {
    FDescList = packet.Read<TUpdateNotes>().Texts;
    Clock::After<&TProcessorUpdateList::OpenByItself>(TIME_BeforeOpening, this);
}

void TProcessorUpdateList::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // ButtonOnClose leaves the window hidden, so a later opening would otherwise show nothing.
    SetVisible(true);
    // Text 0 is the title and text 1 the body. value() turns a missing one into an empty text.
    FTitle->SetMarkedUpText(FDescList.value(0));
    const auto text = Create<TextField>();
    text->SetDefaultFormat({.Size = 13, .Color = QColor(0xFFF3C4), .LineSpacing = 4});
    text->SetWidth(TEXT_Width);
    text->SetWordWrap(true);
    text->SetMarkedUpText(FDescList.value(1));
    // Measured last, as the height depends on format, width, wrapping and text. A text height of
    // 240 gives a field of 260.
    text->SetHeight(text->TextHeight() + 20);
    // Removes the field of an earlier opening, so the notes don't pile up.
    FList->Clear();
    FList->AddItem(text);
}

void TProcessorUpdateList::ButtonOnClose() { SetVisible(false); }
