/*
 * Sends an amount of silver typed by the player to the server as a donation, within a limit for
 * the day. UpdateUI and the check before sending use the same two numbers: DailyMost() and what
 * Lists() says was given today.
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgDonate.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace STRING_ORGANIZATION;

void TProcessorWindowOrgDonate::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Input(u"TF_Silver"_s, FSilver);
    skin.Text(u"TF_Exploit"_s, FExploit);
    skin.Text(u"TF_Money"_s, FMoney);
    skin.Text(u"TF_Today"_s, FToday);
    skin.Button<&TProcessorWindowOrgDonate::ButtonDonateOnClick>(u"Btn_Give"_s);
    skin.Button<&TProcessorWindowOrgDonate::ButtonCloseOnClick>(u"Btn_Close"_s);
}

// Takes the largest limit among the rows whose level the player has reached, so the order of the
// rows does not matter. With no such row it is 0 and no amount passes.
quint32 TProcessorWindowOrgDonate::DailyMost() {
    quint32 most = 0;
    for (const TOrganizationDevotion* row : AllRows<TOrganizationDevotion>())
        if (row->PlayerLevel <= SLogicsCore->Character()->GetMainLevel()) most = std::max(most, row->DevotionSivMax);
    return most;
}

void TProcessorWindowOrgDonate::UpdateUI() {
    FExploit->SetText(Guild().OrgExploit.ToString());
    FMoney->SetText(QString::number(Guild().OrgMoney));
    FToday->SetText(FORMAT_Members.Arg(Lists().DonatedToday, DailyMost()));
}

void TProcessorWindowOrgDonate::ButtonDonateOnClick() {
    // toUInt gives 0 for text that is no number, is negative or is too large, so these get the
    // same message as a plain 0.
    const quint32 silver = FSilver->Text().toUInt();
    if (silver == 0) return OnEffectText(STRING_AmountMissing);
    // The min keeps the unsigned subtraction from wrapping: with a limit of 500 and 600 given, 500
    // - 500 leaves 0.
    const quint32 left = DailyMost() - std::min(DailyMost(), Lists().DonatedToday);
    if (silver > left) return OnEffectText(FORMAT_DonateLeft.Arg(left));
    SNetworkCore->PacketSendOnce(CONST_NETWORK::PACKETID_CS_Organization_DonateReq, silver);
    FSilver->SetText({});
}
