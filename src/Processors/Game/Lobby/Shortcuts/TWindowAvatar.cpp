/*
 * Builds and fills the panel with the player's name, level, currencies, fighting power and
 * portrait, along with the countdown of an automatic battle. Perform_UIDispatch creates the clip;
 * until then FClip is null, and the methods that write to the panel skip that work. Texts change
 * when UserUpdateCharBaseInfo or UpdateTextEffect is called, while Update refreshes the portrait
 * and the countdown from the current state. Clicks are passed on to callbacks that the owner sets.
 */
#include "Processors/Game/Lobby/Shortcuts/TWindowAvatar.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/TLogicsCore.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"
#include "Resources/Strings/STRING_WORLDMAP.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

namespace {
// The first of each pair is the name of a part of the Shortcuts_Avatar clip, the second the hint
// shown over it. Both text fields and buttons can have one.
constexpr std::pair<Text, Text> Hints[] = {
    {u"TF_SilverCoin", STRING_COMMON::ITEMNAME_Coin},
    {u"TF_Gold", STRING_COMMON::ITEMNAME_Gold},
    {u"TF_GiftCertificate", STRING_COMMON::ITEMNAME_Vouchers},
    {u"TF_MilitaryOrders", STRING_COMMON::ITEMNAME_Military},
    {u"TF_FightingPower", STRING_SHORTCUTS::HINT_FightingPower},
    {u"Btn_Recharge", STRING_SHORTCUTS::HINT_Recharge},
    {u"Btn_MilitaryOrders", STRING_SHORTCUTS::HINT_MilitaryOrders},
    {u"MC_Promote", STRING_SHORTCUTS::HINT_Promote},
};
} // namespace

void TWindowAvatar::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    // The panel starts hidden, and nothing in this class shows it; that is up to its owner.
    SetVisible(false);
}

void TWindowAvatar::Perform_UIDispatch(TOverlayers& overlayers) {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(u"Shortcuts_Avatar"_s);
    // The instance is held by FClip from the next line on. The skin, the hints and the first
    // filling all work on it, so it has to be set before them.
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    AddChild(FClip);
    const Skin skin(FClip, this);
    FPortrait = Create<BitmapNode>();
    FPortrait->Move(6, 6);
    skin.Clip(u"MC_HeadPortrait"_s)->AddChild(FPortrait);
    skin.Button<&TWindowAvatar::ButtonOnHead>(u"MC_HeadPortrait"_s);
    skin.Text(u"TF_Nickname"_s, FNickname);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_SilverCoin"_s, FSilverCoin);
    skin.Text(u"TF_Gold"_s, FGold);
    skin.Text(u"TF_GiftCertificate"_s, FGiftCertificate);
    skin.Text(u"TF_MilitaryOrders"_s, FMilitaryOrders);
    skin.Text(u"TF_FightingPower"_s, FFightingPower);
    skin.Button<&TWindowAvatar::ButtonOnVIP>(u"Btn_VIP"_s, FVIP);
    skin.Button<&TWindowAvatar::ButtonOnRecharge>(u"Btn_Recharge"_s);
    skin.Button<&TWindowAvatar::ButtonOnMilitaryOrders>(u"Btn_MilitaryOrders"_s);
    skin.Button<&TWindowAvatar::ButtonOnPromote>(u"MC_Promote"_s);
    skin.Clip(u"MC_AutoBattle"_s, FAutoBattle);
    skin.Text(u"MC_AutoBattle/TF_Time"_s, FAutoBattleTime);
    skin.Button<&TWindowAvatar::ButtonOnAutoBattle>(u"MC_AutoBattle/BTN_Look"_s);
    for (const auto& [part, hint] : Hints) overlayers.HintOn(FClip->Part(part.View()), hint);
    // Updates that came before the clip existed were dropped, so the present values are written
    // now.
    UserUpdateCharBaseInfo();
}

void TWindowAvatar::UserUpdateCharBaseInfo() {
    if (!FClip) return;
    const TCharacter& character = *SLogicsCore->Character();
    FNickname->SetText(character.NickName);
    FLevel->SetText(THero::GetLevelStrByLevel(character.GetMainLevel()));
    FSilverCoin->SetText(character.CreditSilverCoin.ToString());
    FGold->SetText(QString::number(character.CreditGold()));
    FGiftCertificate->SetText(QString::number(character.CreditGiftCertificate()));
    FMilitaryOrders->SetText(QString::number(character.CreditMilitaryOrders()));
    FFightingPower->SetText(character.GetFightingPowerPVE().ToString());
    FVIP.SetCaption(u"VIP %1"_s.arg(character.VipLevel()));
}

void TWindowAvatar::UpdateTextEffect(quint32 power) {
    if (!FClip) return;
    // A power of 0 means the character's own value. Any other number is shown in its place and
    // isn't stored, so the next UserUpdateCharBaseInfo overwrites it.
    const UInt64 shown = power ? UInt64(power) : SLogicsCore->Character()->GetFightingPowerPVE();
    FFightingPower->SetText(shown.ToString());
}

// Only remembers the end, so it may be called before the panel is built; Update brings it to the
// screen. Without a battle there is no value at all, which keeps an end of 0 distinct from none.
void TWindowAvatar::SetIntoAutoBattle(bool on, quint32 end) { FAutoBattleEnd = on ? std::optional(end) : std::nullopt; }

// Needs the bound skin and doesn't test for it; Update calls it only when FClip is set.
void TWindowAvatar::UpdateAutoBattle() {
    FAutoBattle->SetVisible(FAutoBattleEnd.has_value());
    if (!FAutoBattleEnd) return;
    // Signed, so that an end in the past gives a negative number: an end of 1000 at tick 1200
    // leaves -200, and the closing text appears instead of a time. The countdown stays visible
    // until SetIntoAutoBattle turns it off.
    const qint64 left = qint64(*FAutoBattleEnd) - STimingCore->GetServerTick();
    const QString text =
        left > 0 ? TGameUtil::fomatTime(double(left)) : QString(STRING_WORLDMAP::STRINGS_AutoBattleEnd);
    // This runs on each update, but the text usually stays the same between two of them, so the
    // field is written only when it differs.
    if (FAutoBattleTime->Text() != text) FAutoBattleTime->SetText(text);
}

void TWindowAvatar::Update() {
    if (FClip) UpdateAutoBattle();
    // The main hero may not be there yet. Asking anew each time lets the portrait appear as soon
    // as he is, and passes on a SmallID that has changed.
    const auto hero = SLogicsCore->Character()->MainHero();
    if (FClip && hero)
        TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, FPortrait, CONST_MODULES::MODULE_Heros, hero->SmallID);
}
