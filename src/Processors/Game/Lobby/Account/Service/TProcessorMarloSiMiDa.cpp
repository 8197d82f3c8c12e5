/*
 * Shows a community address to copy or to visit, and reports the opening and the visit to the
 * hosting page. The window can be opened by a shortcut or by the server's answer, and in both
 * cases ShortcutOpens lets it through in the main city alone. Elsewhere FWaits remembers the wish,
 * and EnterTown makes it good on arrival. The server is asked once, at the first entry into town.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorMarloSiMiDa.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Device.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SERVICE.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr quint32 TIPS[] = {MarloSiMiDa_Tip1, MarloSiMiDa_Tip2};
constexpr quint32 ACTION_Enter = 1, ACTION_Jump = 2;
constexpr quint32 CLICK_Open = 20151, CLICK_Jump = 20152;
} // namespace

void TProcessorMarloSiMiDa::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::MARLO_SIMIDA, u"MC_MarloSiMiDa"_s);
    // Listens from Construct on, because the first entry into town, which asks the server, comes
    // before the window needs to have been opened.
    SLobbyNews->Scene.Hear(this, [this](quint32 packet) {
        if (packet == PACKETID_SC_Enter_Town) EnterTown();
    });
}

void TProcessorMarloSiMiDa::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorMarloSiMiDa::PerformPacket_S2C_MARLO_1>(PACKETID_S2C_MARLO_1, this);
}

void TProcessorMarloSiMiDa::SkinDispatch(const Skin& skin) {
    const Skin area = skin.In(u"MC_Area"_s);
    area.Text(u"TF_Http"_s, FAddress);
    area.Button<&TProcessorMarloSiMiDa::CopyClick>(u"MC_Copy"_s);
    area.Button<&TProcessorMarloSiMiDa::TiaoZhaunFireBtn>(u"Btn_TiaoZhaun"_s);
    skin.Button<&TProcessorMarloSiMiDa::ProcessorClose>(u"MC_Colse"_s);
    // MC_0 gets the first tip and MC_1 the second.
    for (int i = 0; i < 2; ++i) Overlayers().Tools_Help(skin.Button(u"MC_%1/MC_Tip"_s.arg(i)).Get(), TIPS[i]);
    const Value address = ConfigValueOrNone(MarloSiMiDa_Address);
    // The address is the first element of a configured list. With a value of another kind the
    // field keeps what it has.
    if (address.Is() == Value::List) FAddress->SetText(address[0].ToText());
}

void TProcessorMarloSiMiDa::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    SExternalCore->MarloCallJs(CLICK_Open);
}

// More than a question: it also records the wish. Outside the main city FWaits becomes true and
// the window stays shut; inside it FWaits is cleared.
bool TProcessorMarloSiMiDa::ShortcutOpens(Object*) {
    FWaits = SLogicsCore->Character()->RoleSencePosition != CONST_COMMON::SCENEPOSITION_MAINCITY;
    return !FWaits;
}

// Takes the same test as the shortcut, so a server answer that comes elsewhere is put off and not
// lost.
void TProcessorMarloSiMiDa::OpenMarlo() {
    if (ShortcutOpens(nullptr)) Open<TProcessorMarloSiMiDa>();
}

// The first time it asks the server whether the window is to be shown.
void TProcessorMarloSiMiDa::EnterTown() {
    // exchange returns the old value: false the first time, so the request goes out, and true from
    // then on.
    if (!std::exchange(FAsked, true)) SNetworkCore->PacketSend(PACKETID_C2S_MARLO_1, ACTION_Enter);
    // FWaits is cleared before OpenMarlo, which tests the place again and may set it anew.
    if (std::exchange(FWaits, false)) OpenMarlo();
}

void TProcessorMarloSiMiDa::PerformPacket_S2C_MARLO_1(TPacket& packet) {
    // 0 is the answer that shows the window, provided that Ismarlo agrees. Other numbers do
    // nothing.
    if (packet.Data().Read<quint32>() == 0 && SParametersCore->Ismarlo()) OpenMarlo();
}

void TProcessorMarloSiMiDa::CopyClick() { Device::CopyText(FAddress->Text()); }

void TProcessorMarloSiMiDa::TiaoZhaunFireBtn() {
    // The page and the server are both told before the browser is sent to the address.
    SExternalCore->MarloCallJs(CLICK_Jump);
    SNetworkCore->PacketSend(PACKETID_C2S_MARLO_1, ACTION_Jump);
    SExternalCore->NavigateToUrl(FAddress->Text());
}
