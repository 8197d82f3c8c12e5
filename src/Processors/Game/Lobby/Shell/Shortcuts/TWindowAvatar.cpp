/*
 * Shows the player's own plate: portrait, name, money, vitality, experience, VIP levels and a sign
 * for a running auto battle, read from SLogicsCore. Perform_UIDispatch binds the parts of the look
 * and then fills them; before that FClip is null and the update methods leave the controls alone.
 * Glow marks and the end of the auto battle may arrive earlier, as they are stored and show once
 * the look is there. Update has to be called regularly, because the glows, the countdown and the
 * portrait depend on it.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowAvatar.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Vip/TConsumeVipData.h"
#include "Platform/Numbers.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TShortcutBar.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"
#include "Resources/Strings/STRING_WORLDMAP.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

namespace {
// Pairs a part of the look with its hint. The names must match parts of Shortcuts_Avatar, since
// Perform_UIDispatch looks each of them up there.
constexpr std::pair<Text, Text> Hints[] = {
    {u"TF_SilverCoin", STRING_COMMON::ITEMNAME_Coin},
    {u"TF_Gold", STRING_COMMON::ITEMNAME_Gold},
    {u"TF_GiftCertificate", STRING_COMMON::ITEMNAME_Vouchers},
    {u"MC_ProgressBarMilitaryOrder", STRING_SHORTCUTS::HINT_Vitality},
    {u"MC_MilitaryOrdersBuff", STRING_SHORTCUTS::HINT_MilitaryOrdersBuff},
    {u"Btn_VIP", STRING_SHORTCUTS::HINT_Vip},
    {u"Btn_ConsumeVIP", STRING_SHORTCUTS::HINT_ConsumeVip},
    {u"MC_ProgressBarExp", STRING_SHORTCUTS::HINT_Exp},
    {u"TF_FightingPower", STRING_SHORTCUTS::HINT_FightingPower},
    {u"Btn_Recharge", STRING_SHORTCUTS::HINT_Recharge},
    {u"Btn_MilitaryOrders", STRING_SHORTCUTS::HINT_MilitaryOrders},
    {u"MC_Promote", STRING_SHORTCUTS::HINT_Promote},
};
constexpr Text FORMAT_ConsumeVip = u"SVIP %0";

// In thousands when the field has no room for more.
void ShowSum(TextField& field, const QString& sum) {
    // The full sum has to be set first, because TextWidth measures what the field holds.
    field.SetText(sum);
    // The gutter counts on both sides. Cutting three digits rounds down: 1234999 becomes 1234 with
    // the sign for thousands.
    if (field.TextWidth() + 2 * TextField::Gutter > field.Width())
        field.SetText(sum.chopped(3) + STRING_COMMON::STRING_Thousand);
}
} // namespace

void TWindowAvatar::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetVisible(false);
}

void TWindowAvatar::Perform_UIDispatch(TOverlayers& overlayers) {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(u"Shortcuts_Avatar"_s);
    // The look must be a container; a cast to a reference throws std::bad_cast for anything else.
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    AddChild(FClip);
    const Skin skin(FClip, this);
    // Binds parts by name, with a slash for a part inside a part. The update methods use the bound
    // fields without testing them, so FClip being set has to mean that all of this was done.
    FPortrait = Create<BitmapNode>();
    // The portrait is an empty bitmap inside the head button, so a click on the picture counts for
    // the button. Update gives it its image.
    skin.Clip(u"MC_HeadPortrait"_s)->AddChild(FPortrait);
    skin.Button<&TWindowAvatar::ButtonOnHead>(u"MC_HeadPortrait"_s);
    skin.Clip(u"MC_Country"_s, FCountry);
    skin.Text(u"TF_Nickname"_s, FNickname);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_SilverCoin"_s, FSilverCoin);
    skin.Text(u"TF_Gold"_s, FGold);
    skin.Text(u"TF_GiftCertificate"_s, FGiftCertificate);
    skin.Text(u"MC_ProgressBarMilitaryOrder/TF_MilitaryOrders"_s, FMilitaryOrders);
    FMilitaryOrdersBar.SetResource(&skin.Part<DisplayNode>(u"MC_ProgressBarMilitaryOrder/MC_ProgressBar"_s));
    skin.Text(u"MC_MilitaryOrdersBuff/TF_Value"_s, FMilitaryOrdersBuff);
    skin.Text(u"MC_ProgressBarExp/TF_Exp"_s, FExp);
    FExpBar.SetResource(&skin.Part<DisplayNode>(u"MC_ProgressBarExp/MC_ProgressBar"_s));
    skin.Text(u"TF_FightingPower"_s, FFightingPower);
    skin.Button<&TWindowAvatar::ButtonOnVIP>(u"Btn_VIP"_s, FVIP);
    skin.Button<&TWindowAvatar::ButtonOnConsumeVip>(u"Btn_ConsumeVIP"_s, FConsumeVIP);
    skin.Button<&TWindowAvatar::ButtonOnRecharge>(u"Btn_Recharge"_s);
    skin.Button<&TWindowAvatar::ButtonOnMilitaryOrders>(u"Btn_MilitaryOrders"_s);
    skin.Button<&TWindowAvatar::ButtonOnPromote>(u"MC_Promote"_s);
    skin.Clip(u"MC_AutoBattle"_s, FAutoBattle);
    skin.Text(u"MC_AutoBattle/TF_Time"_s, FAutoBattleTime);
    skin.Button<&TWindowAvatar::ButtonOnAutoBattle>(u"MC_AutoBattle/BTN_Look"_s);
    for (const auto& [part, hint] : Hints) overlayers.HintOn(FClip->Part(part.View()), hint);
    // Comes after the buttons are bound, since it copies their nodes. From here on Update finds a
    // Button in each glow and runs those already marked.
    FGlows[GLOW_Head].Button = skin.Clip(u"MC_HeadPortrait"_s);
    FGlows[GLOW_VIP].Button = FVIP.Get();
    FGlows[GLOW_ConsumeVip].Button = FConsumeVIP.Get();
    for (auto& glow : FGlows) glow.Glow.SetParameters(glow.Button.Get(), TShortcutBar::COLOR_Mark, 1);
    // Catches up on what the updates skipped while there was no look.
    UserUpdateCharBaseInfo();
    UserUpdateConsumeVip();
}

// Turning a mark on just sets the flag, and Update runs the glow. Stop is called only on the
// change from on to off, so repeated calls do nothing.
void TWindowAvatar::Mark(TGlow glow, bool on) {
    if (std::exchange(FGlows[glow].On, on) && !on) FGlows[glow].Glow.Stop();
}

void TWindowAvatar::ShowEffectNotification(quint32 type, bool on) {
    if (type == CONST_SHORTCUTS::TYPE_Avatar_VIP) Mark(GLOW_VIP, on);
    else if (type == CONST_SHORTCUTS::TYPE_Avatar_Hero || type == CONST_SHORTCUTS::TYPE_Avatar_Military)
        Mark(GLOW_Head, on);
}

void TWindowAvatar::UserUpdateConsumeVip() {
    const TConsumeVipData& data = *SLogicsCore->ConsumeVipData();
    // The mark is kept even without a look; the caption below needs the button and waits for
    // FClip.
    Mark(GLOW_ConsumeVip, data.DailyAward == TConsumeVipData::AWARD_Waits);
    if (FClip) FConsumeVIP.SetCaption(FORMAT_ConsumeVip.Arg(data.VipLevel()));
}

void TWindowAvatar::UserUpdateCharBaseInfo() {
    // Calls before the look exists are dropped, as Perform_UIDispatch calls this again once the
    // fields are bound.
    if (!FClip) return;
    const TCharacter& character = *SLogicsCore->Character();
    FNickname->SetText(character.NickName);
    FLevel->SetText(THero::GetLevelStrByLevel(character.GetMainLevel()));
    ShowSum(*FSilverCoin, character.CreditSilverCoin.ToString());
    ShowSum(*FGold, QString::number(character.CreditGold()));
    FGiftCertificate->SetText(QString::number(character.CreditGiftCertificate()));
    // Country 0 means no sign. Other values are used directly as the frame number, so the order of
    // the clip's frames must follow them.
    FCountry->SetVisible(character.Country != 0);
    FCountry->GoToAndStop(qint32(character.Country));
    UpdateMilitaryOrders();
    UpdateExperience();
    FFightingPower->SetText(character.GetFightingPowerPVE().ToString());
    FVIP.SetCaption(u"VIP %1"_s.arg(character.VipLevel()));
}

// Vitality comes back up to a limit, which the VIP's level raises; what he buys or wins may lie above it.
void TWindowAvatar::UpdateMilitaryOrders() {
    const TCharacter& character = *SLogicsCore->Character();
    const quint32 vitality = character.CreditMilitaryOrders(), bonus = character.CreditMilitaryOrdersBuff();
    // A configured limit of 100 and an ActionLimit of 20 give 120. With a vitality of 150 the text
    // is then "150/120", as it isn't capped.
    const quint32 limit = Configured(CONST_CONFIGVALUE::ORDER_RECOVER_LIMIT) + quint32(character.VipData.ActionLimit);
    FMilitaryOrders->SetText(u"%1/%2"_s.arg(vitality).arg(limit));
    FMilitaryOrdersBar.Show(vitality, limit);
    // Without a bonus the field is emptied, so that no "+0" stands there and an old bonus doesn't
    // remain.
    FMilitaryOrdersBuff->SetText(bonus ? u"+%1"_s.arg(bonus) : QString());
}

void TWindowAvatar::UpdateExperience() {
    const TCharacter& character = *SLogicsCore->Character();
    // There may be no row for the level. `needed` is then 0, which empties the text below and
    // avoids dividing by zero.
    const auto level = FindRow<THeroExp>(character.GetMainLevel());
    const double experience = character.GetMainExperience().ToNumber(), needed = level ? level->NeedExp.ToNumber() : 0;
    FExpBar.Show(experience, needed);
    // 250 of 1000 gives 25%. The cap keeps the text at 100% when there is more experience than the
    // level needs.
    FExp->SetText(needed > 0 ? u"%1%"_s.arg(Numbers::ToInt(std::min(100.0, 100 * experience / needed))) : QString());
}

// Refreshes the fighting power alone, without the rest of UserUpdateCharBaseInfo.
void TWindowAvatar::UpdateTextEffect() {
    if (FClip) FFightingPower->SetText(SLogicsCore->Character()->GetFightingPowerPVE().ToString());
}

// An empty optional stands for no auto battle, so an end of 0 is still a valid time. `end` is
// ignored when `on` is false, and the sign follows at the next Update.
void TWindowAvatar::SetIntoAutoBattle(bool on, quint32 end) { FAutoBattleEnd = on ? std::optional(end) : std::nullopt; }

// The map has a sign of its own, and this one would lie on its title.
void TWindowAvatar::UpdateAutoBattle() {
    const qint32 scene = SLogicsCore->Character()->RoleSencePosition;
    const bool there =
        scene == CONST_COMMON::SCENEPOSITION_WORLDMAP || scene == CONST_COMMON::SCENEPOSITION_BATTLESENCE_AUTO;
    FAutoBattle->SetVisible(FAutoBattleEnd && !there);
    // Must come before the end is read: a visible sign implies that FAutoBattleEnd has a value.
    if (!FAutoBattle->Visible()) return;
    // Widened to signed 64 bits so that an end already past comes out negative instead of
    // wrapping: end 100 at tick 130 gives -30, and the text says that the battle is over.
    const qint64 left = qint64(*FAutoBattleEnd) - STimingCore->GetServerTick();
    const QString text =
        left > 0 ? TGameUtil::fomatTime(double(left)) : QString(STRING_WORLDMAP::STRINGS_AutoBattleEnd);
    // This runs with each Update while the text changes far less often, so the field is set only
    // when it differs.
    if (FAutoBattleTime->Text() != text) FAutoBattleTime->SetText(text);
}

void TWindowAvatar::Update() {
    if (FClip) UpdateAutoBattle();
    // A glow may be marked before the look is there; without a Button it isn't run yet.
    for (auto& glow : FGlows)
        if (glow.Button && glow.On) glow.Glow.Run();
    // There may be no main hero, and then the portrait stays as it is. Asking for the image here
    // each time lets a change of hero or of its picture show without a notification.
    const auto hero = SLogicsCore->Character()->MainHero();
    if (FClip && hero)
        TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, FPortrait, CONST_MODULES::MODULE_Heros, hero->SmallID);
}
