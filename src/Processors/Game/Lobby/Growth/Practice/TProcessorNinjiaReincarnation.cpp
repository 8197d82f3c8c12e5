/*
 * Shows what a hero needs for his next reincarnation, asks the server for it, and handles the
 * talent that comes with it. SetHero picks the hero, and Update and UpdateTalents draw everything
 * from his fields. The clicks check what can be checked here, some ask the player first, and then
 * go through Request, which sends the hero's identifier. Construct has to run first, since the
 * handlers use the tooltips and the purchase window that it stores.
 */
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinjiaReincarnation.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_NINJAPRACTICE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_HEROS.h"
#include "Resources/Strings/STRING_INHERITPRACTICE.h"
#include "Resources/Strings/STRING_NINJIAREINCARNATION.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace STRING_HEROS;

namespace {
constexpr qint32 LEVEL_AskBeforeReplace = 8; // of a talent

// What the next reincarnation takes, by how many there were.
struct TNeeds {
    quint32 Level = 0, Potential = 0, Stuff = 0;
};
// The count of past reincarnations picks a block of three keys, and counts past the last block
// stay on it. Stage 0 reads from the first key, stage 1 from 3 keys on, stage 2 and stage 7 both
// from 6 keys on.
TNeeds NeedsOf(quint32 stage) {
    constexpr quint32 STAGES = 3; // each with three keys in a row
    const quint32 first = NinjaReincarnaton_LevelNeedOne + 3 * std::min<quint32>(stage, STAGES - 1);
    return {Configured(first), Configured(first + 1), Configured(first + 2)};
}
// Stages 0 and 1 take one article, later ones another, so the name and the held count must both be
// looked up by stage.
quint32 StuffOf(quint32 stage) {
    return stage < 2 ? CONST_NINJAPRACTICE::ReinCarnationNeedStuffId
                     : CONST_NINJAPRACTICE::ReinCarnationNeedStuffIdThree;
}
quint32 HeldStuff(quint32 stage) {
    return SLogicsCore->Character()->Appliances().GetAllCountByTempletID(StuffOf(stage));
}

bool WearsAny(const TCollectionInventory& slots, qint32 count) {
    for (qint32 i = 0; i < count; ++i)
        if (slots.GetInventoryByIndex(i)) return true;
    return false;
}

// The sign is tested before the cast, because a negative identifier would turn into a huge
// unsigned key. Zero and less mean no talent.
Ptr<TTransmigrationTalent> Talent(qint32 identifier) {
    return identifier > 0 ? FindRow<TTransmigrationTalent>(quint32(identifier)) : nullptr;
}
} // namespace

// Both references are kept as plain pointers, so their objects must outlive this view. They are
// stored before the parts are bound, because the roll-out handler is given FTooltips itself.
void TProcessorNinjiaReincarnation::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips,
                                              TUIPurchase& purchase) {
    TLobbyView::Construct(owner, clip);
    using T = TProcessorNinjiaReincarnation;
    FTooltips = &tooltips;
    FPurchase = &purchase;
    const Skin skin = Parts();
    skin.Button<&T::ButtonReincarnationOnClick>(u"Btn_Reincarnation"_s);
    skin.Button<&T::ButtonWashOnClick>(u"Btn_Wash"_s, FWash);
    skin.Button<&T::ButtonReplaceOnClick>(u"Btn_Replace"_s, FReplace);
    skin.Button<&T::ButtonIgnoreOnClick>(u"Btn_Ignore"_s, FIgnore);
    TimelineClip* talent = skin.Clip(u"MC_Talent"_s);
    talent->On<&T::TalentOnOver>(Pointer::RollOver, this);
    talent->On<&TOverlayers::HideHint>(Pointer::RollOut, FTooltips);
}

// The open questions read FHero only when they are answered, so one left open would act on
// whichever hero is set by then.
void TProcessorNinjiaReincarnation::Close() {
    FPurchase->Hide();
    FAsk.Hide();
}

// Setting the same hero again leaves his questions open and only redraws. With no hero, Update
// returns at once and the labels keep their last text.
void TProcessorNinjiaReincarnation::SetHero(THero* hero) {
    if (hero != FHero.Get()) Close(); // they were about the other one
    FHero = hero;
    Update();
}

void TProcessorNinjiaReincarnation::Update() {
    if (!FHero) return;
    const Skin skin = Parts();
    const quint32 stage = FHero->ReincarnationOneOrTwo;
    const quint32 most = Configured(NinjaReincarnatonCount);
    // At the limit each of the three needs gives way to the same closing text. With a limit of 3,
    // stage 2 still shows numbers and stage 3 does not. The colour follows the comparison in both
    // cases.
    const auto show = [&](const QString& part, const QString& text, bool met) {
        skin.Text(part)->SetText(stage < most ? text : QString(STRING_NINJIAREINCARNATION::STRING_NoFurther));
        skin.Text(part)->SetColor(met ? QColor(0x68FF02) : QColor(0xFE2020));
    };
    const auto [level, potential, needed] = NeedsOf(stage);
    const quint32 held = HeldStuff(stage);
    show(u"TF_Level"_s, THero::GetOnlyLevelStrByLevel(level), FHero->Level >= level);
    show(u"TF_Potential"_s, FHero->GetQianNengOnlyLevelStr(qint32(potential)), FHero->PotentialLv() >= potential);
    const auto stuff = FindRow<TArticle>(StuffOf(stage));
    skin.Text(u"TF_StuffName"_s)->SetText(stuff ? stuff->Name : QString());
    show(u"TF_Stuff"_s, u"%1/%2"_s.arg(held).arg(needed), held >= needed);
    skin.Text(u"TF_Count"_s)->SetText(u"%1/%2"_s.arg(stage).arg(most));
    UpdateTalents();
}

// Reads FHero unchecked, so callers make sure that there is one. The same two fields are filled
// under both clips, by paths such as MC_Talent/TF_Name.
void TProcessorNinjiaReincarnation::UpdateTalents() {
    const Skin skin = Parts();
    const auto show = [&](const QString& part, qint32 identifier) {
        const auto talent = Talent(identifier);
        skin.Text(part + u"/TF_Name"_s)
            ->SetText(talent ? talent->Name : QString(STRING_NINJIAREINCARNATION::Reincarnation_NO_QuillonName));
        skin.Text(part + u"/TF_Desc"_s)
            ->SetText(talent ? talent->Desc : QString(STRING_NINJIAREINCARNATION::Reincarnation_NO_QuillonDescribe));
    };
    show(u"MC_Talent"_s, FHero->QuillonId);
    show(u"MC_Offer"_s, FHero->TempQuillonId);
    // An offer blocks further washing: either Wash is visible, or Replace and Ignore are. The test
    // is on the identifier, so an offer without a table row still shows its two buttons.
    const bool offered = FHero->TempQuillonId != 0;
    FWash->SetVisible(!offered);
    FReplace->SetVisible(offered);
    FIgnore->SetVisible(offered);
}

void TProcessorNinjiaReincarnation::TalentOnOver() {
    const auto talent = FHero ? Talent(FHero->QuillonId) : nullptr;
    if (!talent || talent->MaxLevel == 0) return;
    THint hint;
    hint.SetCaption(STRING_ReincarnationThisMaX.Arg(talent->MaxLevel));
    hint.SetContent(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::NinJaPractice_Tips));
    FTooltips->ShowHint(hint);
}

// The first check that fails gives the text, so their order decides what the player reads when
// several things are missing. The hero must be set.
QString TProcessorNinjiaReincarnation::Obstacle() const {
    THero& hero = *FHero;
    const quint32 stage = hero.ReincarnationOneOrTwo;
    const auto main = SLogicsCore->Character()->MainHero();
    // Other heroes have to stay behind the main one. If he has been reborn once, a hero with 0 may
    // go on and a hero with 1 is refused.
    if (main && main.Get() != &hero && stage >= main->ReincarnationOneOrTwo) return STRING_ReincarnationCount;
    // From stage 2 on the needs are zeros, so the check of the stuff below cannot fail for them.
    const TNeeds needs = stage < 2 ? NeedsOf(stage) : TNeeds(); // the server judges the later ones
    if (needs.Stuff > HeldStuff(stage)) return STRING_ReincarnationProp;
    if (stage >= Configured(NinjaReincarnatonCount)) return STRING_DReincarnation_max;
    if (const quint32 level = Configured(NinjaReincarnaton_LevelNeedOne); hero.Level < level)
        return STRING_ReincarnationLevel_min.Arg(THero::GetOnlyLevelStrByLevel(level));
    if (hero.PotentialLv() < needs.Potential)
        return STRING_ReincarnationQianneng.Arg(hero.GetQianNengOnlyLevelStr(qint32(needs.Potential)));
    // Each kind of worn item has its own text, so the player learns which to take off first.
    if (WearsAny(hero.EquipmentsMounted(), CONST_CHARACTER::CAPACITY_EquipmentsMounted)) return STRING_StripEquipment;
    if (WearsAny(hero.TalismansMounted(), CONST_CHARACTER::CAPACITY_TalismansMounted)) return STRING_StripAdder;
    if (WearsAny(hero.AccessoryMounted(), CONST_CHARACTER::CAPACITY_AccessoryMounted))
        return STRING_StripAdderAccessory;
    return {};
}

// Nothing is sent without a hero, or when Expect declines the answer. This check also covers
// callers that come here with no hero.
void TProcessorNinjiaReincarnation::Request(quint32 packet, quint32 answer) {
    if (FHero && SNetworkCore->Expect(answer)) SNetworkCore->PacketSend(packet, FHero->Identifier());
}

void TProcessorNinjiaReincarnation::ButtonReincarnationOnClick() {
    if (!FHero) return;
    if (const QString obstacle = Obstacle(); !obstacle.isEmpty()) return OnEffectText(obstacle);
    Request(PACKETID_CS_NinjaReincarnation_Emergence_Req, PACKETID_SC_NinjaReincarnation_Emergence_Ret);
}

// A hero who was never reborn has nothing to wash. For others the price is put to the player, and
// Wash is handed over as the callback, which looks up hero and talent anew when it runs.
void TProcessorNinjiaReincarnation::ButtonWashOnClick() {
    if (!FHero) return;
    if (FHero->ReincarnationOneOrTwo == 0) return OnEffectText(STRING_ReincarnationNoXiLian);
    const quint32 price = Configured(NinjaReincarnaton_deft);
    FPurchase->Buy(
        {.Cost = qint32(price),
         .Text = TUtilityString::Format(CONST_SYSTEMLANGUAGE::ConsumerConfirm_NinJiaReincarnation_deft, price)},
        [this] { Wash(); });
}

void TProcessorNinjiaReincarnation::Wash() {
    const auto talent = FHero ? Talent(FHero->QuillonId) : nullptr;
    const auto wash = [this] {
        Request(PACKETID_CS_NinjaReincarnation_Sophistication_Req, PACKETID_SC_NinjaReincarnation_Sophistication_Ret);
    };
    // A talent at its highest level is worth a second question. Anything less, or no talent, is
    // washed right away.
    if (!talent || talent->CurLevel != talent->MaxLevel) return wash();
    FAsk.Ask(Parent(), STRING_ReincarnationQuillonMaxLevel, wash);
}

void TProcessorNinjiaReincarnation::ButtonReplaceOnClick() {
    const auto talent = FHero ? Talent(FHero->QuillonId) : nullptr;
    const auto replace = [this] {
        Request(PACKETID_CS_TransmigrationWashReplace_Req, PACKETID_SC_TransmigrationWashReplace_Ret);
    };
    // Level 7 is replaced without a question, level 8 and up asks first and names the talent that
    // would be lost.
    if (!talent || talent->CurLevel < LEVEL_AskBeforeReplace) return replace();
    FAsk.Ask(Parent(), STRING_INHERITPRACTICE::INHERIT_FORTION11.Arg(talent->Name, talent->Desc), replace);
}

// Sends nothing: the offer is cleared on the hero held here, and the redraw brings the Wash button
// back.
void TProcessorNinjiaReincarnation::ButtonIgnoreOnClick() {
    if (!FHero) return;
    FHero->TempQuillonId = 0;
    UpdateTalents();
}
