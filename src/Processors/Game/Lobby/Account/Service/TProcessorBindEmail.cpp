/*
 * Sends the address that the player types to the server, and shows or hides the event's icon by
 * what comes back. An address of the wrong form is stopped here with a text from the error table.
 * The answer handler works whether or not the window has ever been opened, since it also keeps the
 * icon up to date.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorBindEmail.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Account/Service/ServicePackets.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SERVICE.h"

#include <QRegularExpression>

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 ERROR_Address = 1393;

// Before the @ come letters, digits, _ and -, in parts joined by single dots: a.b passes, a..b and
// a+b don't. After it at least one dot is needed, so c.d passes and c alone doesn't. The
// expression is static and thus built once.
bool ValidateEmail(const QString& address) {
    static const QRegularExpression form(u"^[A-Za-z0-9_-]+(\\.[A-Za-z0-9_-]+)*@[A-Za-z0-9-]+(\\.[A-Za-z0-9-]+)+$"_s);
    return form.match(address).hasMatch();
}
} // namespace

void TProcessorBindEmail::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::RESOURCESID_BindEmail, u"MC_Bangdingyouxiang"_s);
}

void TProcessorBindEmail::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorBindEmail::PerformPacket_SC_Mail_Ret>(PACKETID_SC_Mail_Ret, this);
}

void TProcessorBindEmail::SkinDispatch(const Skin& skin) {
    skin.Input(u"TF_UserName"_s, FAddress);
    FRewards = MakeShowItems(skin.Clip(u"MC_ShowItems"_s), 6);
    FRewards->UpdateUI(RowItems::Make(Cells::ListOrEmpty<TFixedAward>(ConfigValueOrNone(BindEmail_Reward))));
    skin.Button<&TProcessorBindEmail::ProcessorOnOkUp>(u"BTN_Ok"_s);
    skin.Button<&TProcessorBindEmail::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorBindEmail::ProcessorOnOkUp() {
    if (ValidateEmail(FAddress->Text()))
        SNetworkCore->PacketSend(PACKETID_CS_Mail_Req, TBindEmail{1, FAddress->Text()});
    else if (const auto row = FindRow<TErrorCode>(ERROR_Address)) EffectGenerateText(row->Desc);
}

// The server also tells it by itself.
void TProcessorBindEmail::PerformPacket_SC_Mail_Ret(TPacket& packet) {
    // A result other than 0 is an error number. The return leaves the icon and the window as they
    // were, so the player can correct his address.
    if (const auto result = packet.Data().Read<quint32>()) {
        if (const auto row = FindRow<TErrorCode>(result)) EffectGenerateText(row->Desc);
        return;
    }
    // The icon is on when no address is bound and Offered isn't 0. With an address it goes off,
    // whatever Offered says.
    const auto bound = packet.Read<TBoundEmail>();
    SLogicsCore->NewActivityModes()->SetActivityStatus(CONST_SHORTCUTS::TYPE_NewActiveList_BindEmail,
                                                       bound.Address.isEmpty() && bound.Offered != 0);
    // The packet may arrive when there is no clip yet or the window is closed, so both are tested
    // before closing.
    if (FClip && Visible()) ProcessorClose();
    // Told after the status is set, so that listeners who look it up find the new one.
    SLobbyNews->Buttons.Tell();
}
