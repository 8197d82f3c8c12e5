/*
 * Raises the formation named by Pet().AddSoulFormation through a row of grade buttons, and
 * exchanges stones for items in a panel of the same window. MountPerform finds the formation's
 * row, FCurInfo, on which the later methods rely; AskServer then loads stones, grades and offers
 * into Pet().AddSoul, and UpdateUI draws from both. Clicks go through Request to Answered, which
 * adjusts the shared TPet, moves FCurInfo on when a level is gained, and redraws. Closing leads
 * back to the formation page of the pet window.
 */
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorWindowAddSoul.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Heroes/Pet/PetPackets.h"
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorPet.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_PET.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"

using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_SOULFORMATION;

namespace {
// Must equal STAGE_Formation, which is private to TProcessorPet: counted from 0 it is the fourth
// page.
constexpr quint32 TAB_SoulFormation = 3;
constexpr double GAP_Value = 6; // between an attribute and its number
// In the order of the buttons, which is not the order of the keys: button 0 uses STRING_008 and
// button 3 STRING_006. It needs an entry for each grade button.
constexpr quint32 GRADES[] = {STRING_008, STRING_009, STRING_010, STRING_006, STRING_007}; // their tooltips

// The key leads to a ConsumeFrameCopy row, and its description is the format that the arguments
// fill.
template <class... Args> QString TextOf(quint32 key, const Args&... args) {
    return TUtilityString::Format(ConsumeFrameCopy(key).DescribeString(), args...);
}
} // namespace

void TProcessorWindowAddSoul::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_AddSoul);
    SetLooks(TProcessorPet::RESOURCESID_PET, u"MC_AddSoul"_s);
}

TPet& TProcessorWindowAddSoul::Pet() { return *SLogicsCore->Character()->Pet(); }

void TProcessorWindowAddSoul::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowAddSoul;
    FScene = FClip;
    skin.Clip(u"MC_Bar/MC_Mask"_s, FMask);
    // Measured before UpdateUI first narrows the mask; taken later, the bar would never fill
    // again.
    FBarMaxWidth = FMask->Width();
    for (int i = 0; i < TPetAddSoul::CAPACITY_Grades; ++i) {
        const QString grade = u"BTN_Buy%1"_s.arg(i);
        skin.Button<&T::ProcessorOnBuyClick>(grade, FGrades[i]);
        // The tooltip is built again on each move, so it shows the limits as they stand after the
        // latest answer.
        FGrades[i]->On<&T::ProcessorOnBuyOver>(Pointer::Move, this);
        FGrades[i]->On<&T::ProcessorOnHideHtmlText>(Pointer::RollOut, this);
    }
    for (const QString& panel : {u"MC_CurLevel"_s, u"MC_NextLevel"_s}) {
        TimelineClip* tip = skin.Clip(panel + u"/MC_SkillTip"_s);
        tip->On<&T::SkillOnOver>(Pointer::Move, this);
        tip->On<&TOverlayers::Hide>(Pointer::RollOut, &Overlayers());
    }
    skin.Clip(u"MC_Shop"_s, FShop);
    FOffers = Create<TUIList>(this, skin.In(u"MC_Shop"_s), u"MC_Row_"_s, u"MC_Page"_s);
    FOffers->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FOffers->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    // One handler toggles the panel, so it serves the opening and the closing button alike.
    skin.Button<&T::ButtonOnShop>(u"BTN_Shop"_s);
    skin.Button<&T::ButtonOnShop>(u"MC_Shop/BTN_Close"_s);
    skin.Button<&T::OnWindowClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), HELPTIPS_AddSoul);
}

void TProcessorWindowAddSoul::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The clip keeps its visibility between openings, so the shop is closed afresh each time.
    FShop->SetVisible(false);
    // Whoever opens this window must have set AddSoulFormation before; an id without a row closes
    // it at once.
    FCurInfo = FindRow<TSoulArray>(Pet().AddSoulFormation);
    if (!FCurInfo) return ProcessorClose();
}

void TProcessorWindowAddSoul::AskServer() {
    // A refusal closes the window, as there would be no state to show.
    FQuestions
        .Ask(AddSoulLoad, FCurInfo->Identifier(),
             [this](const TPetAddSoul& state) {
                 Pet().AddSoul = state;
                 UpdateUI();
             })
        .Refused([this](quint32) { ProcessorClose(); });
}

void TProcessorWindowAddSoul::UpdateUI() {
    const Skin skin(FScene, this);
    const TSoulArray& row = *FCurInfo;
    const TPetAddSoul& state = Pet().AddSoul;
    // A negative index means the player does not have this formation in his list; it is then shown
    // with no experience.
    const qint32 at = Pet().GetSoulFormationIndexByIdentify(row.Identifier());
    const qint32 experience = at < 0 ? 0 : Pet().SoulFormations[at].CurExp;
    const auto show = [&](const QString& part, const QString& text) { skin.Text(part)->SetText(text); };
    // Frames count from 1, so a resource of 0 still shows the first picture.
    skin.Clip(u"MC_Pic"_s)->GoToAndStop(std::max(1, row.resource));
    show(u"TF_Name"_s, row.name);
    // The type is added to the first key, so the type names must have consecutive keys.
    show(u"TF_Type"_s, TextOf(PETSOUL_Types + quint32(row.type)));
    show(u"TF_Level"_s, row.levelDescription);
    show(u"TF_Count"_s, QString::number(state.StoneCount));
    // value() gives a default grade while the list is empty, where indexing would fail.
    show(u"BTN_Buy0/TF_LimitCount"_s, QString::number(state.GradeInfo.value(0).LimitCount));
    show(u"TF_Exp"_s, u"%1/%2"_s.arg(experience).arg(row.needExp));
    const double share = Numbers::Share(experience, row.needExp);
    // With 30 of 120 experience the share is 0.25, so a bar 200 wide is shown 50 wide.
    FMask->SetWidth(std::floor(share * FBarMaxWidth));

    // Without a row to compare with, nothing in this panel turns green.
    UpdateAttribute(u"MC_CurLevel"_s, row, nullptr);
    const auto next = NextRow(row);
    skin.Clip(u"MC_End"_s)->SetVisible(!next);
    skin.Clip(u"MC_NextLevel"_s)->SetVisible(bool(next));
    // At the highest level this falls back to the current row, so SkillOnOver finds a row in
    // either case.
    FNextInfo = next ? next : FCurInfo;
    if (next) UpdateAttribute(u"MC_NextLevel"_s, *next, &row);
    if (FShop->Visible()) UpdateShop();
}

void TProcessorWindowAddSoul::UpdateAttribute(const QString& panel, const TSoulArray& row, const TSoulArray* before) {
    const Skin skin = Skin(FScene, this).In(panel);
    skin.Text(u"TF_Skill"_s)->SetText(row.skillName);
    const auto show = [&](const QString& part, int count, QString TSoulArray::*bonuses) {
        // The bonuses are stored as JSON text. Old and new entries are compared by position, not
        // by type, so both rows have to list them in the same order.
        const Value entries = Cells::Json(row.*bonuses), old = before ? Cells::Json(before->*bonuses) : Value();
        // Runs over the fields of the skin, not over the entries: with 2 entries for 4 fields the
        // last two are emptied, and no text of an earlier level remains.
        for (int i = 0; i < count; ++i) {
            const bool there = i < entries.Count();
            TextField* name = skin.Text(part + QString::number(i));
            name->SetText(there ? STRING_COMMON::GetBaseAttributeNameByType(entries[i][u"tType"].ToInt()) : QString());
            TextField* value = skin.Text(part + u"Value%1"_s.arg(i));
            // The name must be set first, because its text width decides where the number begins.
            value->SetX(name->X() + name->TextWidth() + GAP_Value);
            // An entry with a counterpart in the old row is compared with it; one that is new at
            // this level is shown plain.
            if (!there) value->SetText({});
            else if (i < old.Count()) SetText(value, old[i], entries[i]);
            else SetText(value, entries[i], {});
        }
    };
    show(u"TF_Forward"_s, FORWARD_COUNT, &TSoulArray::forwardAddition);
    show(u"TF_Middle"_s, MIDDLE_COUNT, &TSoulArray::middleAddition);
    show(u"TF_Back"_s, BACK_COUNT, &TSoulArray::backAddition);
}

// A number, or a share as a percentage; what grows is green.
void TProcessorWindowAddSoul::SetText(TextField* field, const Value& current, const Value& next) {
    const Value& shown = next.IsNone() ? current : next;
    const double value = shown[u"tValue"].ToReal();
    // The type of the current entry decides the form, even when the number comes from the next
    // one. The small addition guards the rounding down: 0.29 * 100 comes out just below 29 in
    // floating point and would show as 28%.
    const QString text = current[u"cType"].ToIntOrZero() == 0 ? QString::number(qint64(value))
                                                              : u"%1%"_s.arg(qint64(std::floor(value * 100 + 1e-9)));
    const bool grows = !next.IsNone() && current[u"tValue"].ToReal() < value;
    field->SetMarkedUpText(grows ? u"<font color=\"#6CFF00\">%1</font>"_s.arg(text) : text);
}

void TProcessorWindowAddSoul::ProcessorOnBuyClick(const Event& event) {
    const auto at =
        quint32(std::ranges::find(FGrades, event.CurrentTarget, [](const auto& each) { return each.Get(); }) - FGrades);
    // Button 3 becomes REQ_TYPE_1 + 3, so the request types must follow the order of the buttons.
    // The formation is taken now, since FCurInfo may have moved on by the time a payment is
    // agreed.
    const quint32 type = TPetCommand::REQ_TYPE_1 + at, formation = FCurInfo->Identifier();
    // Only buttons 1 and 2 cost gold and pass through Pay, which sends the request from its
    // callback.
    if (at != 1 && at != 2) return Request(type, formation);
    Pay({.Cost = qint32(Pet().AddSoul.GradeInfo.value(at).Price), .CostType = SWEET_TYPE_GOLD_GIFT},
        [this, type, formation] { Request(type, formation); });
}

void TProcessorWindowAddSoul::ProcessorOnBuyOver(const Event& event) {
    const auto at =
        std::ranges::find(FGrades, event.CurrentTarget, [](const auto& each) { return each.Get(); }) - FGrades;
    // The grades are empty until the first answer has arrived.
    if (at >= Pet().AddSoul.GradeInfo.size()) return;
    const TPetAddSoul::TGrade& grade = Pet().AddSoul.GradeInfo[at];
    ProcessorOnShowHtmlText(TextOf(GRADES[at], grade.Price, grade.Level, grade.LimitCount));
}

void TProcessorWindowAddSoul::SkillOnOver(const Event& event) {
    const bool next = Skin(FScene, this).Clip(u"MC_NextLevel/MC_SkillTip"_s) == event.CurrentTarget;
    if (const auto row = next ? FNextInfo : FCurInfo) Overlayers().ShowSoulFormation(row, {});
}

// --- The shop

void TProcessorWindowAddSoul::ButtonOnShop() {
    Stage::Main().Toggle(*FShop);
    // UpdateUI skips the shop while it is hidden, so it must catch up when it opens.
    if (FShop->Visible()) UpdateShop();
}

// The day's item stands before the others.
void TProcessorWindowAddSoul::UpdateShop() {
    const TPetAddSoul& state = Pet().AddSoul;
    // The day's item takes index 0, which moves Items[0] to index 1 and so on; the exchange
    // request sends these shifted numbers.
    const QList<TPetAddSoul::TOffer> offers = QList{state.DayItem} + state.Items;
    FOffers->Show(offers, [this](const TUIList::Row& row, qsizetype index, const TPetAddSoul::TOffer& offer) {
        const bool day = index == 0;
        const TPetAddSoul& state = Pet().AddSoul;
        const TInventories items = RowItems::Make(QList{offer.Item}, QList{offer.Quantity});
        row.Items(u"MC_ShowItems"_s, items);
        row.Show(u"TF_Name"_s, items.Count() ? items.GetInventoryByIndex(0)->Name : QString());
        row.Show(u"TF_Price"_s, TUtilityString::Format(STRING_PET::FORMAT_Stones, offer.Price));
        row.Show(u"TF_Left"_s,
                 day ? TUtilityString::Format(STRING_PET::FORMAT_DayLeft, state.DayItemLimit) : QString());
        // The price may use up the stones exactly: 30 stones buy an offer for 30. The day's item
        // also needs some of its limit left.
        row.Button(
            u"BTN_Exchange"_s, state.StoneCount >= offer.Price && (!day || state.DayItemLimit > 0),
            [this, day, index] { Request(day ? TPetCommand::REQ_TYPE_7 : TPetCommand::REQ_TYPE_6, quint32(index)); },
            STRING_PET::STRING_Exchange);
    });
}

// --- Requests, one at a time

void TProcessorWindowAddSoul::Request(quint32 type, quint32 value) {
    TPetCommand command{type, {}};
    // A zero is left out rather than sent, so the request for the day's item, at index 0, goes
    // with an empty list.
    if (value) command.Values += value;
    FQuestions.Once(AddSoulDo, command, [this](const TAddSoulAnswer& answer) { Answered(answer); });
}

void TProcessorWindowAddSoul::Answered(const TAddSoulAnswer& answer) {
    TPet& pet = Pet();
    pet.AddSoul.StoneCount = answer.StoneCount;
    // The types above REQ_TYPE_5 are exchanges. Only the day's item has a limit to count down, and
    // that is done here because the answer is read only for its stones and type.
    if (answer.Type > TPetCommand::REQ_TYPE_5) {
        if (answer.Type == TPetCommand::REQ_TYPE_7) --pet.AddSoul.DayItemLimit;
        EffectGenerateText(STRING_BASEACTIVITY::FORMAT_EXCHANGE);
        return UpdateUI();
    }
    // Turns the type back into the index of the button: type 3 is grade 2.
    const qsizetype grade = qsizetype(answer.Type) - 1;
    const qint32 gained = pet.AddSoul.GradeInfo.value(grade).Level;
    if (grade >= 0 && grade < pet.AddSoul.GradeInfo.size()) --pet.AddSoul.GradeInfo[grade].LimitCount;
    const qint32 at = pet.GetSoulFormationIndexByIdentify(answer.Before);
    const auto row = FindRow<TSoulArray>(answer.After);
    // Without the formation or its new row only the stones and the limit are updated.
    if (at < 0 || !row) return UpdateUI();
    pet.SoulFormations[at].CurExp = qint32(answer.Experience);
    if (answer.Before != answer.After) {
        // The id is kept in several places and all must move together. With an old FCurInfo the
        // next request would still name the former level; with an old CurSoulFormationID the
        // formation in use would no longer be found in the list.
        pet.SoulFormations[at].Identify = answer.After;
        if (pet.CurSoulFormationID == answer.Before) pet.CurSoulFormationID = answer.After;
        pet.AddSoulFormation = answer.After;
        FCurInfo = row;
    }
    EffectGenerateText(TextOf(answer.Before == answer.After ? STRING_004 : STRING_005, gained));
    UpdateUI();
}

void TProcessorWindowAddSoul::OnWindowClose() {
    ProcessorClose();
    // The pet window asks for its record again on opening, so it shows the formation as raised
    // here.
    Open<TProcessorPet>(TAB_SoulFormation);
}
