/*
 * Turns two server packets into messages for the player. Each handler takes a message from the
 * pool, lets FUnstreamizer fill it from the packet's stream, and passes it on: the first to the
 * chat, the second to the marquee through SLobbyNews. Both read their leading field first, because
 * the unstreamizer goes on from where the stream then stands.
 */
#include "Processors/Game/Lobby/Shell/Post/TProcessorPost.h"

#include "Foundation/Network/TPacket.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 POSTID_Plain = 81001023; // a text of its own, whatever the tables say
}

void TProcessorPost::PacketRegisterRoutines() {
    TProcessorLobbyModule::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorPost::PacketPerform_SC_NotifyInfo>(PACKETID_SC_Post_NotifyInfo, this);
    FPacketRoutines.Register<&TProcessorPost::PacketPerform_SC_OnlyPostMarquee>(PACKETID_SC_Post_OnlyPostMarquee, this);
}

void TProcessorPost::PacketPerform_SC_NotifyInfo(TPacket& packet) {
    const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    const auto identifier = packet.Data().Read<quint32>();
    SLogicsCore->SetPostIdentifier(identifier);
    // The plain identifier skips the table, and a null post makes the unstreamizer take the body
    // itself as the text.
    const TPost* post = identifier == POSTID_Plain ? nullptr : FindRow<TPost>(identifier).Get();
    FUnstreamizer.Unstreamize(packet.Data(), *message, post);
    // Without a chat feature the message isn't passed on, though the body has been read and the
    // identifier noted.
    if (const auto chat = Feature<TProcessorChat>()) chat->PostSystemMsg(message, post);
}

void TProcessorPost::PacketPerform_SC_OnlyPostMarquee(TPacket& packet) {
    const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    QString text;
    // Here the packet brings its own pattern, ahead of the record that fills it.
    Wire<QString>::Read(packet.Data(), text);
    FUnstreamizer.UnstreamizeOnlyOnMarQueen(packet.Data(), *message, text);
    SLobbyNews->Marquee.Tell(message);
}
