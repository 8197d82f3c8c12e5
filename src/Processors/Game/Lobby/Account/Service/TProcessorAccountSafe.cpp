/*
 * Lets the player register a name and code with the hosting page, then take them over to a
 * partner's site. Both windows send through SExternalCore and get their answer in a callback that
 * SkinDispatch sets. When the first window's answer is 0, it stores the pair in SParametersNewCore
 * and opens the second, which reads it from there. The second can also lead back to the first as
 * long as no code is stored.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorAccountSafe.h"

#include "Externals/TExternalCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Agent/TParametersNewCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Device.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SERVICE.h"
#include "Resources/Settings.h"

using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 REWARDS_Transfer[] = {AccountTransfer_Reward1, AccountTransfer_Reward2};
constexpr quint32 LEVEL_Safe = 25;
constexpr quint32 CLICK_Register = 20150429, CLICK_Registered = 20150430;
constexpr Text STRING_NoPartner = u"O site do parceiro ainda não recebe contas daqui."; // no page hosts the game
// Answers that have a text to show, found by number, so their order is free. 0 is missing because
// it means success.
constexpr std::pair<int, Text> Answers[] = {
    {1001, u"Provide your unique security account"},
    {1002, u"Please fill your security code"},
    {1003, u"Sorry, your serve still hasn't yet opened this function"},
    {1000, u"Sorry, this unique security has already existed, please provide  another name"},
};

// Cuts the configured list to the slots at hand: of eight rewards for six slots the first six are
// shown. A shorter list is taken as it is.
void ShowRewards(TUIShowItem& items, quint32 key, qsizetype count) {
    items.UpdateUI(RowItems::Make(Cells::ListOrEmpty<TFixedAward>(ConfigValueOrNone(key)).mid(0, count)));
}
} // namespace

void TProcessorAccountSafe::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::RESOURCESID_AccountSafe, u"MC_AccountSafe"_s);
}

// Both must hold, and the level counts from 25 itself: 24 is refused, 25 is let in. The shortcut
// asks this, and so does the transfer window for its Safe button.
bool TProcessorAccountSafe::IsOffered() {
    return SParametersNewCore->IsCollect() && SLogicsCore->Character()->GetMainLevel() >= LEVEL_Safe;
}

void TProcessorAccountSafe::SkinDispatch(const Skin& skin) {
    skin.Input(u"TF_UserName"_s, FName);
    skin.Input(u"MC_PassWord/TF_PassWord"_s, FCode);
    ShowRewards(*MakeShowItems(skin.Clip(u"MC_ShowItems"_s), 6), AccountSafe_Reward, 6);
    skin.Button<&TProcessorAccountSafe::ProcessorOnOkUp>(u"BTN_Ok"_s);
    skin.Button<&TProcessorAccountSafe::ProcessorClose>(u"BTN_Close"_s);
    // Set before the early return below, so that a player without a stored code, who is the one to
    // register, gets his answer.
    SExternalCore->CallBackAccount = Bind<&TProcessorAccountSafe::RegisterAccountCallBack>(this);
    // An empty code means that nothing is registered yet, and the fields stay open for typing.
    // Otherwise the stored pair is shown and the fields no longer take the pointer.
    if (SParametersNewCore->CollectPswd().isEmpty()) return;
    FName->SetText(SParametersNewCore->CollectEmail());
    FCode->SetText(SParametersNewCore->CollectPswd());
    for (TextField* field : {FName.Get(), FCode.Get()}) field->SetTakesPointer(false);
}

// The code goes before the name, the same order in which AccountTransfer gets them below.
void TProcessorAccountSafe::ProcessorOnOkUp() { SExternalCore->CommitAccountSafe(FCode->Text(), FName->Text()); }

void TProcessorAccountSafe::RegisterAccountCallBack(const Value& answer) {
    if (answer.IsNone()) return;
    const double code = answer.ToReal();
    // A listed answer shows its text and leaves the window open for another try; 1002, for
    // example, asks for the code again.
    for (const auto& [number, text] : Answers)
        if (code == number) return EffectGenerateText(text);
    // An answer that is neither listed nor 0 ends here without a word, and nothing is stored.
    if (code != 0) return;
    ProcessorClose();
    // Stored before the next window opens, because its MountPerform fills the fields from these
    // two values.
    SParametersNewCore->SetCollectEmail(FName->Text());
    SParametersNewCore->SetCollectPswd(FCode->Text());
    Open<TProcessorAccountTransfer>();
}

void TProcessorAccountTransfer::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::RESOURCESID_AccountTransfer, u"MC_AccountTransfer"_s);
}

void TProcessorAccountTransfer::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_UserName"_s, FAddress);
    skin.Text(u"MC_PassWord/TF_PassWord"_s, FPassword);
    // The clips count from 1 and the array from 0: MC_ShowItems_1 gets AccountTransfer_Reward1,
    // MC_ShowItems_2 gets AccountTransfer_Reward2.
    for (int i = 0; i < 2; ++i)
        ShowRewards(*MakeShowItems(skin.Clip(u"MC_ShowItems_%1"_s.arg(i + 1)), 2), REWARDS_Transfer[i], 2);
    skin.Button<&TProcessorAccountTransfer::ProcessorOnOkUp>(u"BTN_Ok"_s);
    skin.Button<&TProcessorAccountTransfer::ButtonOnSafe>(u"BTN_Safe"_s, FSafe);
    skin.Button<&TProcessorAccountTransfer::ProcessorClose>(u"BTN_Close"_s);
    SExternalCore->CallBackRegister = Bind<&TProcessorAccountTransfer::RegisterSuccessCallBack>(this);
}

void TProcessorAccountTransfer::MountPerform(ByteBuffer& arguments) {
    // The fields are filled at each mounting and not in SkinDispatch, since a pair may have been
    // registered in between.
    TProcessorLobbyWindows::MountPerform(arguments);
    UpdateText();
}

// The code alone decides whether there is a pair; without it the address stays blank too. The Safe
// button shows when there is no code and the safe window is offered: a collecting player of level
// 30 sees it until he has registered.
void TProcessorAccountTransfer::UpdateText() {
    const bool safe = !SParametersNewCore->CollectPswd().isEmpty();
    FAddress->SetText(safe ? SParametersNewCore->CollectEmail() : QString());
    FPassword->SetText(SParametersNewCore->CollectPswd());
    FSafe->SetVisible(!safe && TProcessorAccountSafe::IsOffered());
}

void TProcessorAccountTransfer::ProcessorOnOkUp() {
    // The transfer is the hosting page's work. Without a page the player is told so and nothing is
    // sent.
    if (!Device::Current().HostingPage()) return EffectGenerateText(STRING_NoPartner);
    SExternalCore->AccountTransfer(FPassword->Text(), FAddress->Text());
    SExternalCore->MarloCallJs(CLICK_Register);
}

void TProcessorAccountTransfer::RegisterSuccessCallBack(const Value& answer) {
    // An answer without truth is passed over in silence. A refusal is one that passes this test
    // and still has the number 0.
    if (!answer.Truth()) return;
    const bool refused = answer.ToReal() == 0;
    EffectGenerateText(refused ? u"register failed"_s : u"register successed"_s);
    if (!refused) {
        SExternalCore->MarloCallJs(CLICK_Registered);
        SExternalCore->NavigateToUrl(Settings::Current().Partner);
        // Taken from the fields before UpdateText below fills them again from SParametersNewCore.
        // These setters belong to SParametersCore, a different store.
        SParametersCore->SetPassWordKiroba(FPassword->Text());
        SParametersCore->SetPassWord(FPassword->Text());
        SParametersCore->SetEmail(FAddress->Text());
    }
    UpdateText();
}
