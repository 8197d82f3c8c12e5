/*
 * Fills the panels of the beast window from the shared record list and turns presses into calls on
 * the action table handed over at construction. The records are only read here; sending, asking
 * and paying go through that table. A panel remembers a beast by its key, or finds it by its
 * place, and looks it up again when it draws or when a button is pressed, since the list may have
 * changed in between. Where a step costs gold or needs consent, it travels as a callback holding
 * its own copies of the keys. Construct must run before the other methods, because it sets the
 * clip and the actions they use.
 */
#include "Processors/Game/Lobby/Heroes/TongLing/TTongLingPanels.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/OwnedItems.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/BeastRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Windows/TUIPurchase.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TONGLING.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_TONGLING;

namespace {
template <class... Args> QString Format(const QString& pattern, const Args&... args) {
    return TUtilityString::Format(pattern, args...);
}
// Null when the table has no row for the beast's Id, so callers test the result before reading a
// name, picture or description.
Ptr<TBB_Status> KindOf(const TTongLingRecord& beast) { return FindRow<TBB_Status>(quint32(beast.Id)); }
QString NameOf(const TTongLingRecord& beast) {
    const auto kind = KindOf(beast);
    return kind ? kind->Name : QString();
}
// Levels count from 1 and LvArr from 0: level 3 reads LvArr[2]. A missing row or a level outside
// the table gives 0, which the gauges and the rapid training list then take as the need.
qint32 NeedOf(const TTongLingRecord& beast) {
    const auto row = FindRow<TBB_Exp>(quint32(beast.Id));
    return row && beast.Level >= 1 && beast.Level <= qint32(row->LvArr.size()) ? row->LvArr[size_t(beast.Level - 1)]
                                                                               : 0;
}
// An empty list gives STRING_NoAttributes, not an empty string, so a caller that wants nothing
// shown has to test the list itself.
QString TextOf(const QList<TTongLingAttribute>& attributes) {
    QStringList lines;
    for (const auto& each : attributes)
        lines += FORMAT_Attribute.Arg(STRING_COMMON::GetBaseAttributeNameByType(qint32(each.type)), each.value);
    return lines.isEmpty() ? QString(STRING_NoAttributes) : lines.join(u'\n');
}
// What it gives in the formation: attack, defence and life of its own, and what it was washed to.
QString GivenBy(const TTongLingRecord& beast, const QList<TTongLingAttribute>& washed) {
    const auto row = FindRow<TBB_AttriBute>(quint32(beast.Id));
    // The same range rule as in NeedOf: level 1 is the first entry, and a level past the last one
    // counts as unknown.
    const bool known = row && beast.Level >= 1 && beast.Level <= qint32(row->LvArr.size());
    // The entry of a level is itself JSON text. An unknown level leaves a default Value, which the
    // count check below sends to the fallback.
    const Value own = known ? Value::FromJsonOrNone(row->LvArr[size_t(beast.Level - 1)]) : Value();
    // All three numbers are needed for FORMAT_Own; with fewer, only the washed attributes are
    // listed.
    if (own.Count() < 3) return TextOf(washed);
    const QString text = FORMAT_Own.Arg(own[0].ToInt(), own[1].ToInt(), own[2].ToInt());
    // The empty case is tested here because TextOf would otherwise put its "no attributes" text
    // under the beast's own numbers.
    return washed.isEmpty() ? text : text + u'\n' + TextOf(washed);
}
// What a pace of training brings and costs: [times the experience, gold].
Value PaceOf(const TBB_Train& way, quint32 pace) {
    // Pace 0 is the free one: experience times 1 and 0 gold. Paces 1 and 2 read their own columns
    // and any other value reads ExtraExp3, so callers keep to 0 to 3.
    return Cells::Json(pace == 0 ? u"[1,0]"_s : pace == 1 ? way.ExtraExp1 : pace == 2 ? way.ExtraExp2 : way.ExtraExp3);
}
} // namespace

// The table is kept by pointer, not copied, so it must outlive the panel.
void TTongLingPanel::Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions) {
    FActions = actions;
    TUIPanel::Construct(window, clip);
}

// This is the one list shared through SLogicsCore, not a copy. Iterators and pointers taken from
// it hold only until the list changes, which is why callbacks capture keys instead.
QList<TTongLingRecord>& TTongLingPanel::Records() { return *SLogicsCore->TongLingData(); }

// Gives end() when the beast is gone. A panel without a beast looks up its default key in the same
// way, so callers compare with end() before reading.
QList<TTongLingRecord>::iterator TTongLingPanel::Find(const TBeastKey& key) {
    return std::ranges::find_if(Records(), [&](const TTongLingRecord& beast) { return TBeastKey(beast) == key; });
}

// Takes null for an empty cell: picture hidden, level text cleared. A beast of unknown kind also
// loses its picture but still shows its level. Frames of a clip count from 1, hence the lower
// bound on SmPic.
void TTongLingPanel::ShowPicture(const Skin& cell, const TTongLingRecord* beast) {
    const auto kind = beast ? KindOf(*beast) : nullptr;
    TimelineClip* picture = cell.Clip(u"MC_Pic"_s);
    picture->SetVisible(bool(kind));
    if (kind) picture->GoToAndStop(std::max(1, kind->SmPic));
    cell.Text(u"TF_Level"_s)->SetText(beast ? Format(FORMAT_Level, beast->Level) : QString());
}

// Paw and lock exclude each other, and a beast hides both: an empty cell shows the paw when open
// and the lock when closed.
void TTongLingPanel::ShowCell(const Skin& cell, const TTongLingRecord* beast, bool open) {
    ShowPicture(cell, beast);
    cell.Clip(u"MC_Paw"_s)->SetVisible(!beast && open);
    cell.Clip(u"MC_Lock"_s)->SetVisible(!beast && !open);
}

// Both arguments are keys of configured values, not amounts; Configured() turns them into the
// prices on the captions.
void TTongLingPanel::ShowPrices(quint32 silver, quint32 gold) const {
    In().Button(u"Btn_Silver"_s).SetCaption(FORMAT_Silver.Arg(Configured(silver)));
    In().Button(u"Btn_Gold"_s).SetCaption(FORMAT_Gold.Arg(Configured(gold)));
}

// --- Formation

void TPressorTongLingBattle::Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions) {
    TTongLingPanel::Construct(window, clip, actions);
    // All cells share one handler, which finds out which was clicked by comparing clips with the
    // event's CurrentTarget.
    for (int i = 0; i < CAPACITY_Cells; ++i)
        In().Clip(u"rabbit%1"_s.arg(i))->On<&TPressorTongLingBattle::CellOnClick>(Pointer::Click, this);
    In().Button<&TPressorTongLingBattle::ButtonOnContract>(u"Btn_Contract"_s);
    Show(u"zhenscr"_s, TUtilityString::GetText(TongLingzhne));
}

// Cells count from 0 while Position and the open list count from 1, so the beast at Position 3 is
// drawn in rabbit2. A beast at Position 0 appears in no cell.
void TPressorTongLingBattle::Refresh(const QList<quint32>& open) {
    const Value conditions = ConfigValueOrNone(TongLing_zhen); // what opens each: [kind, level]
    for (int i = 0; i < CAPACITY_Cells; ++i) {
        const Skin cell = In().In(u"rabbit"_s, i);
        const auto beast = std::ranges::find(Records(), i + 1, &TTongLingRecord::Position);
        const bool there = beast != Records().end();
        const bool isOpen = open.contains(quint32(i + 1));
        ShowCell(cell, there ? &*beast : nullptr, isOpen);
        // A filled cell shows the name and an open empty one stays blank. A closed cell shows the
        // level from its condition: with [[1,10],[1,20]], closed cell 1 shows 20. Cells beyond the
        // list stay blank too, which also keeps the index in range.
        cell.Text(u"TF_Name"_s)
            ->SetText(there                               ? NameOf(*beast)
                      : isOpen || i >= conditions.Count() ? QString()
                                                          : Format(FORMAT_Level, conditions[i][1].ToInt()));
    }
}

void TPressorTongLingBattle::CellOnClick(const Event& event) {
    for (int i = 0; i < CAPACITY_Cells; ++i) {
        if (In().Clip(u"rabbit%1"_s.arg(i)) != event.CurrentTarget) continue;
        const auto beast = std::ranges::find(Records(), i + 1, &TTongLingRecord::Position);
        // A click on a filled cell takes its beast out; on an empty one, open or closed, it does
        // nothing.
        if (beast != Records().end()) return FActions->TakeOut(*beast);
    }
}

// Four rows of six.
void TPressorTongLingBattle::UpdateAttUI() {
    // The row is i / 6 and the number in the name i % 6: total 8 goes to the second pattern with
    // 2, giving TF_Text002. The four patterns cover indexes 0 to 23.
    static const QStringList rows{u"TF_Text%1"_s, u"TF_Text00%1"_s, u"TF_Text0%1"_s, u"TF_Text000%1"_s};
    const auto& totals = SLogicsCore->TongLingDatas()->TongLingAtt;
    for (int i = 0; i < int(totals.size()); ++i) {
        const bool first = i == 0; // stands without a number
        Show(first ? u"TF_Text"_s : rows[i / 6].arg(i % 6), QString::number(totals[size_t(i)]));
    }
}

void TPressorTongLingBattle::UpdateContract() {
    const TTongLingDatas& data = *SLogicsCore->TongLingDatas();
    // Without a row for the contract, its ID stands in for the level, the gain shows as 0 and the
    // gauge gets a need of 0.
    const auto row = FindRow<TBB_Contract>(quint32(data.ContractID));
    Show(u"TF_Contract"_s, Format(FORMAT_Contract, row ? row->Level : data.ContractID, row ? row->Add : 0));
    ShowGauge(u"MC_Contract"_s, data.CurExp, row ? row->Exp : 0);
}

// --- One beast

void TPressorTongLingAnimal::Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions) {
    TTongLingPanel::Construct(window, clip, actions);
    In().Button<&TPressorTongLingAnimal::ButtonOnRelease>(u"Btn_Release"_s);
}

// Null clears the panel. The key is set first because the lookup of washed attributes below goes
// by FBeast, not by the pointer.
void TPressorTongLingAnimal::SetMsg(const TTongLingRecord* beast) {
    FBeast = beast ? TBeastKey(*beast) : TBeastKey();
    ShowPicture(In(), beast);
    const auto kind = beast ? KindOf(*beast) : nullptr;
    Show(u"TF_Name"_s, kind ? kind->Name : QString());
    Show(u"TF_Desc"_s, kind ? kind->Desc : QString());
    const auto washed = SLogicsCore->TongLingDatas()->GetTongLingDataById64(FBeast.Identifier0, FBeast.Identifier1);
    Show(u"TF_Attributes"_s, beast && washed ? GivenBy(*beast, washed->WashAttribute) : QString());
    ShowGauge(u"MC_Exp"_s, beast ? beast->CurExp : 0, beast ? NeedOf(*beast) : 0);
    // Release is offered only for a beast that is neither in training nor in the formation.
    In().Button(u"Btn_Release"_s).SetEnabled(beast && !beast->isPeiYang() && !beast->isTongLingZhen());
}

void TPressorTongLingAnimal::ButtonOnRelease() {
    const auto beast = Find(FBeast);
    if (beast == Records().end()) return;
    // The key is copied into the callback, so choosing another beast while the question is open
    // doesn't change which one is released.
    FActions->Ask(Format(FORMAT_Release, NameOf(*beast)), [this, key = FBeast] { FActions->Release(key); });
}

// --- Training

void TPressorTongLingCultivate::Construct(TUIComponent* window, DisplayContainer* clip,
                                          const TTongLingActions* actions) {
    using T = TPressorTongLingCultivate;
    TTongLingPanel::Construct(window, clip, actions);
    // Both buttons of each cell lead to one handler, which tells cell and button apart by
    // CurrentTarget.
    for (int i = 0; i < CAPACITY_Cells; ++i)
        for (const QString& button : {u"Btn_Do"_s, u"Btn_Finish"_s})
            In().Button(u"train%1/"_s.arg(i) + button)->OnPress<&T::Button>(this);
    for (int i = 0; i < 3; ++i) In().Button(u"MC_Mode/Btn_Mode_%1"_s.arg(i))->OnPress<&T::ModeOnClick>(this);
    In().Button<&T::ButtonOnOption>(u"MC_Mode/Btn_Option"_s);
    In().Button<&T::ButtonOnNoMode>(u"MC_Mode/Btn_Close"_s);
    In().Button<&T::ButtonOnOneKey>(u"MC_OneKeyTuFeiBtn"_s);
    In().Clip(u"MC_Mode"_s)->SetVisible(false);
    // Remembers where Btn_Do was laid out, before ShowFinish starts moving it. It has to be read
    // before the first Refresh, and cell 0 speaks for all cells, so they need the same layout.
    FLeft = In().Button(u"train0/Btn_Do"_s)->X();
    Show(u"t_animal_scr"_s, TUtilityString::GetText(TongLingAnimal));
}

// The cell counts from 0, the opened list and PosPeiYang from 1. True only for a cell that is open
// and holds no beast.
bool TPressorTongLingCultivate::CanTake(int cell) const {
    return SLogicsCore->TongLingOpened().contains(quint32(cell + 1)) &&
           std::ranges::find(Records(), cell + 1, &TTongLingRecord::PosPeiYang) == Records().end();
}

void TPressorTongLingCultivate::Refresh() {
    const Value texts = ConfigValueOrNone(TongLing_PeiYangOpen); // of each cell: [number, what opens it]
    for (int i = 0; i < CAPACITY_Cells; ++i) {
        const Skin cell = In().In(u"train"_s, i);
        const auto beast = std::ranges::find(Records(), i + 1, &TTongLingRecord::PosPeiYang);
        const bool there = beast != Records().end(), open = SLogicsCore->TongLingOpened().contains(quint32(i + 1));
        const bool last = i == CAPACITY_Cells - 1;
        ShowCell(cell, there ? &*beast : nullptr, open);
        cell.Text(u"TF_Name"_s)->SetText(there ? NameOf(*beast) : QString());
        // Only empty cells get their text here: an invitation when open, otherwise what opens
        // them. The text of a filled cell depends on the time and is left to UpdateTimes.
        if (!there)
            cell.Text(u"TF_Time"_s)
                ->SetText(open                ? QString(STRING_DropHere)
                          : i < texts.Count() ? texts[i][1].ToText()
                                              : QString());
        // An empty cell has no use for this button, except the last one while closed, where it
        // buys the opening. Its caption for a filled cell comes from UpdateTimes.
        cell.Button(u"Btn_Do"_s)->SetVisible(there || (last && !open));
        if (last && !open) cell.Button(u"Btn_Do"_s).SetCaption(STRING_OpenCell);
        ShowFinish(cell, there);
        cell.Button(u"Btn_Finish"_s).SetCaption(STRING_Finish);
    }
    TGameUtil::setButtonMode(In().Clip(u"MC_OneKeyTuFeiBtn"_s), !Records().isEmpty());
    // Clears the remembered tick so that UpdateTimes doesn't skip its work when it already ran in
    // this tick; otherwise newly filled cells would keep old times and captions.
    FShownAt = 0;
    UpdateTimes();
}

// A single button stands in the middle.
void TPressorTongLingCultivate::ShowFinish(const Skin& cell, bool shown) const {
    const TUIButton finish = cell.Button(u"Btn_Finish"_s);
    finish->SetVisible(shown);
    // With both buttons shown it stands at its laid-out place, alone at the midpoint: with FLeft
    // 10 and Btn_Finish at 90 it moves to 50. Reckoning from FLeft instead of the current X keeps
    // repeated calls from shifting it further.
    cell.Button(u"Btn_Do"_s)->SetX(shown ? FLeft : (FLeft + finish->X()) / 2);
}

void TPressorTongLingCultivate::UpdateTimes() {
    const qint64 now = STimingCore->GetServerTick();
    // Redraws at most once per server tick. The visibility test comes first, so a hidden panel
    // doesn't store the tick and the first call after it is shown does draw.
    if (!Visible() || now == std::exchange(FShownAt, now)) return;
    for (const TTongLingRecord& beast : Records()) {
        // Keeps beasts outside the training cells away from the index below, which would be -1 for
        // a place of 0.
        if (beast.PosPeiYang < 1 || beast.PosPeiYang > CAPACITY_Cells) continue;
        const Skin cell = In().In(u"train"_s, beast.PosPeiYang - 1);
        const qint64 left = beast.TimeOver - now;
        static const Text modes[] = {TONGLING_PUTONGPEIYANG, TONGLING_PZHONGJIPEIYANG, TONGLING_PZGAOJIPEIYANG};
        // Modes 1 to 3 pick their own name; any other value falls back to the first.
        const QString mode = modes[beast.ModPeiYang >= 1 && beast.ModPeiYang <= 3 ? beast.ModPeiYang - 1 : 0];
        cell.Text(u"TF_Time"_s)
            ->SetText(Format(FORMAT_Training, mode, left > 0 ? TGameUtil::fomatTime(double(left)) : STRING_Done));
        // The button hurries while time is left and collects at zero or below. Btn_Finish goes
        // away at the same moment, so the remaining button moves to the middle.
        cell.Button(u"Btn_Do"_s).SetCaption(left > 0 ? STRING_Hurry : STRING_Collect);
        ShowFinish(cell, left > 0);
    }
    Show(u"TF_Whistles"_s, Format(FORMAT_Whistles, OwnedItems(quint32(Configured(TongLing_PropId))),
                                  TGameUtil::fomatTime(Configured(TongLing_Time))));
}

void TPressorTongLingCultivate::Button(const Event& event) {
    for (int i = 0; i < CAPACITY_Cells; ++i) {
        const Skin cell = In().In(u"train"_s, i);
        const bool finish = cell.Button(u"Btn_Finish"_s).Get() == event.CurrentTarget;
        if (!finish && cell.Button(u"Btn_Do"_s).Get() != event.CurrentTarget) continue;
        const auto beast = std::ranges::find(Records(), i + 1, &TTongLingRecord::PosPeiYang);
        // Refresh shows a button on an empty cell only when it is the last and still closed, so a
        // press without a beast means buying that cell.
        if (beast == Records().end()) {
            const qint32 price = Configured(TongLing_GoldCost_1);
            return FActions->Pay({.Cost = price, .Text = Format(FORMAT_OpenCell, price), .AskAlways = true},
                                 [this, i] { FActions->OpenLastCell(quint32(i + 1)); });
        }
        if (finish) {
            const qint32 price = Configured(TongLing_GoldCost_0);
            // Pay gets the key rather than the iterator, which might no longer hold when the
            // callback runs.
            return FActions->Pay({.Cost = price, .Text = Format(FORMAT_Finish, price)},
                                 [this, key = TBeastKey(*beast)] { FActions->Finish(key); });
        }
        // The same comparison that chose the caption: at TimeOver equal to the current tick both
        // already mean collecting.
        return beast->TimeOver > qint64(STimingCore->GetServerTick()) ? FActions->Hurry(*beast)
                                                                      : FActions->Collect(*beast);
    }
}

// Opens the choice of mode for a beast dropped on a cell. The cell arrives counted from 0 and is
// stored from 1, as Train expects it. The pace goes back to the free one each time, so a paid pace
// isn't carried over from the previous beast.
void TPressorTongLingCultivate::ChooseMode(const TTongLingRecord& beast, int cell) {
    FBeast = beast;
    FKind = beast.Id;
    FCell = quint32(cell + 1);
    FOption = 0;
    In().Clip(u"MC_Mode"_s)->SetVisible(true);
    ShowMode();
}

// The row depends on the rarity of the kind and on the mode, 1 to 3. Null when the kind or the row
// is missing, and ShowMode then hides that mode's button.
Ptr<TBB_Train> TPressorTongLingCultivate::WayOf(int mode) const {
    const auto kind = FindRow<TBB_Status>(quint32(FKind));
    return kind ? FindRow<TBB_Train>(TBB_Train::RowOf(kind->Rarity, mode)) : nullptr;
}

void TPressorTongLingCultivate::ShowMode() {
    for (int i = 0; i < 3; ++i) {
        const auto way = WayOf(i + 1);
        TUIButton button = In().Button(u"MC_Mode/Btn_Mode_%1"_s.arg(i));
        button->SetVisible(bool(way));
        if (!way) continue;
        const Value pace = PaceOf(*way, FOption);
        const QString gold = FOption == 0 ? QString() : Format(FORMAT_AndGold, pace[1].ToInt());
        // The experience is multiplied by the pace and cut to a whole number: GetExp 100 with pace
        // [1.5,20] shows 150, and the 20 gold is appended to the caption.
        button.SetCaption(Format(FORMAT_Mode, way->Name, qint32(way->GetExp * pace[0].ToReal()),
                                 TGameUtil::fomatTime(way->TrainTime), way->Cost) +
                          gold);
    }
    In().Button(u"MC_Mode/Btn_Option"_s).SetCaption(STRINGS_Options[FOption]);
}

void TPressorTongLingCultivate::ButtonOnOption() {
    // Runs 0, 1, 2, 3 and back to 0, which keeps the index valid for STRINGS_Options and matches
    // the cases of PaceOf.
    FOption = (FOption + 1) % 4;
    ShowMode();
}

void TPressorTongLingCultivate::ModeOnClick(const Event& event) {
    for (quint32 i = 0; i < 3; ++i) {
        if (In().Button(u"MC_Mode/Btn_Mode_%1"_s.arg(i)).Get() != event.CurrentTarget) continue;
        // The order is put together before any question, so changing the pace or the beast while
        // Pay waits doesn't alter what is sent. Button 0 stands for mode 1.
        const TBeastTrain train{FBeast, i + 1, FOption, FCell};
        // The free pace costs no gold and goes out without passing through Pay.
        if (FOption == 0) return FActions->Train(train);
        if (const auto way = WayOf(qint32(i) + 1)) {
            const qint32 gold = PaceOf(*way, FOption)[1].ToInt();
            const QString question = Format(FORMAT_Pace, QString(STRINGS_Options[FOption]).toLower(), gold, way->Cost);
            FActions->Pay({.Cost = gold, .Text = question}, [this, train] { FActions->Train(train); });
        }
    }
}

// --- Evolution

void TPressorTongLingEvolve::Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions) {
    TTongLingPanel::Construct(window, clip, actions);
    FTargets = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    FShop = Create<TUIList>(this, In().In(u"MC_Shop"_s), u"MC_Row_"_s, u"MC_Page"_s);
    // Opening and closing share one handler that toggles the shop, so it has to start hidden, as
    // set below.
    In().Button<&TPressorTongLingEvolve::ButtonOnShop>(u"Btn_Shop"_s);
    In().Button<&TPressorTongLingEvolve::ButtonOnShop>(u"MC_Shop/Btn_Close"_s);
    In().Button<&TPressorTongLingEvolve::ButtonOnMall>(u"Btn_Mall"_s);
    In().Clip(u"MC_Shop"_s)->SetVisible(false);
}

void TPressorTongLingEvolve::SetMsg(const TTongLingRecord* beast) {
    FBeast = beast ? TBeastKey(*beast) : TBeastKey();
    ShowPicture(In(), beast);
    const auto kind = beast ? KindOf(*beast) : nullptr;
    Show(u"TF_Name"_s, kind ? kind->Name : QString());
    QList<Value> targets;
    // The parsed list is held by name in the loop head so that it lives as long as the loop over
    // it. Targets without a row are dropped here, which lets the row code below read the target's
    // row without a test.
    if (kind)
        for (const Value list = Cells::Json(kind->EvoTarget); const Value& target : list.AsList())
            if (FindRow<TBB_Status>(target.ToUInt())) targets += target;
    // Reaching EvoLevel exactly is enough. The targets are listed below that level too, but with
    // their buttons off.
    const bool ready = beast && kind && beast->Level >= kind->EvoLevel;
    Show(u"TF_Note"_s, !kind               ? QString()
                       : targets.isEmpty() ? QString(STRING_NoEvolution)
                                           : Format(FORMAT_EvolveAt, kind->EvoLevel));
    FTargets->Show(targets, [this, ready](const TUIList::Row& row, qsizetype, const Value& target) {
        const auto to = FindRow<TBB_Status>(target.ToUInt());
        row.Clip(u"MC_Pic"_s)->GoToAndStop(std::max(1, to->SmPic));
        row.Show(u"TF_Name"_s, to->Name);
        row.Button(
            u"Btn_Do"_s, ready,
            [this, to] {
                // Looked up at the press, not when the row was drawn, because the beast may have
                // left the list since; then nothing is asked.
                const auto beast = Find(FBeast);
                if (beast == Records().end()) return;
                FActions->Ask(
                    Format(FORMAT_Evolve, NameOf(*beast), to->Name),
                    [this, evolve = TBeastEvolve{FBeast, quint32(to->Identifier())}] { FActions->Evolve(evolve); });
            },
            STRING_Evolve);
    });
}

// The shop is redrawn with the points, because its buy buttons are enabled by comparing FPoints
// with each price.
void TPressorTongLingEvolve::SetPoint(quint32 points) {
    FPoints = points;
    Show(u"TF_Text_All"_s, QString::number(points));
    UpdateShop();
}

void TPressorTongLingEvolve::ButtonOnShop() {
    Stage::Main().Toggle(*In().Clip(u"MC_Shop"_s));
    UpdateShop();
}

void TPressorTongLingEvolve::UpdateShop() {
    FShop->Show(AllRows<TBB_EvoShope>(), [this](const TUIList::Row& row, qsizetype, const TBB_EvoShope* offer) {
        const auto kind = FindRow<TBB_Status>(quint32(offer->Bbid));
        // An offer whose kind is unknown still gets its row, with the first picture and an empty
        // name.
        row.Clip(u"MC_Pic"_s)->GoToAndStop(kind ? std::max(1, kind->SmPic) : 1);
        row.Show(u"TF_Name"_s, kind ? kind->Name : QString());
        row.Show(u"TF_Price"_s, Format(FORMAT_Points, offer->Cost));
        row.Button(
            u"Btn_Do"_s, FPoints >= quint32(offer->Cost), [this, id = offer->Identifier()] { FActions->BuyBeast(id); },
            STRING_Buy);
    });
}

// --- Washing

void TPressorTongLingPractice::Construct(TUIComponent* window, DisplayContainer* clip,
                                         const TTongLingActions* actions) {
    using T = TPressorTongLingPractice;
    TTongLingPanel::Construct(window, clip, actions);
    In().Button<&T::ButtonOnSilver>(u"Btn_Silver"_s);
    In().Button<&T::ButtonOnGold>(u"Btn_Gold"_s);
    In().Button<&T::ButtonOnKeep>(u"Btn_Keep"_s);
    In().Button<&T::ButtonOnDrop>(u"Btn_Drop"_s);
    In().Button<&T::ButtonOnDevour>(u"Btn_Devour"_s);
    // The captions are set once, here; Wash reads the gold price again when it is pressed.
    ShowPrices(TongLing_SilverCoinWashCost, TongLing_GoldWashCost);
}

void TPressorTongLingPractice::SetMsg(const TTongLingRecord* beast) {
    FBeast = beast ? TBeastKey(*beast) : TBeastKey();
    ShowPicture(In(), beast);
    Show(u"TF_Name"_s, beast ? NameOf(*beast) : QString());
    Updata();
}

// Draws on two sources for the same key: the washed attributes come from TongLingDatas, while
// whether the beast is training stands in its record. Washing needs both to be found and the beast
// not in training.
void TPressorTongLingPractice::Updata() {
    const auto washed = SLogicsCore->TongLingDatas()->GetTongLingDataById64(FBeast.Identifier0, FBeast.Identifier1);
    const auto beast = Find(FBeast);
    const bool can = washed && beast != Records().end() && !beast->isPeiYang();
    // A washed result stays in WashingAttribute until it is decided on; only then do keeping and
    // dropping make sense. Washing again stays possible meanwhile, as its buttons don't depend on
    // this.
    const bool waits = washed && !washed->WashingAttribute.isEmpty();
    Show(u"TF_Kept"_s, washed ? TextOf(washed->WashAttribute) : QString());
    Show(u"TF_New"_s, waits ? TextOf(washed->WashingAttribute) : QString());
    for (const QString& button : {u"Btn_Silver"_s, u"Btn_Gold"_s}) In().Button(button).SetEnabled(can);
    for (const QString& button : {u"Btn_Keep"_s, u"Btn_Drop"_s}) In().Button(button).SetEnabled(can && waits);
}

void TPressorTongLingPractice::Wash(quint32 way) {
    // Silver goes out at once; the other way passes through Pay with the gold price first.
    if (way == WAY_Silver) return FActions->Wash({FBeast, way});
    const qint32 price = Configured(TongLing_GoldWashCost);
    FActions->Pay({.Cost = price, .Text = Format(FORMAT_Wash, price)}, [this, way] { FActions->Wash({FBeast, way}); });
}

// --- Devouring

void TPressorTongLingDevour::Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions) {
    using T = TPressorTongLingDevour;
    TTongLingPanel::Construct(window, clip, actions);
    In().Button<&T::ButtonOnSilver>(u"Btn_Silver"_s);
    In().Button<&T::ButtonOnGold>(u"Btn_Gold"_s);
    In().Button<&T::ButtonOnPractice>(u"Btn_Practice"_s);
    ShowPrices(TongLing_SilverCoinDevourCost, TongLing_GoldDevourCost);
    Reset();
}

// Construct ends with this too, so the panel starts with both slots empty and the devour buttons
// off.
void TPressorTongLingDevour::Reset() {
    FSlots[0] = FSlots[1] = {};
    Update();
}

void TPressorTongLingDevour::SetMsg(const TTongLingRecord& beast, int slot) {
    // With two slots, 1 - slot is the other one. Dropping the beast of slot 0 on slot 1 empties
    // slot 0, and the buttons stay off until another beast is put there.
    if (FSlots[1 - slot] == TBeastKey(beast)) FSlots[1 - slot] = {}; // it can't devour itself
    FSlots[slot] = beast;
    Update();
}

// Slot 0 holds the one that eats, slot 1 the one that is eaten. A slot whose beast has left the
// list is drawn as empty although its key remains, and the buttons need both to be found.
void TPressorTongLingDevour::Update() {
    bool both = true;
    for (int i = 0; i < 2; ++i) {
        const Skin cell = In().In(u"MC_Slot_"_s, i);
        const auto beast = Find(FSlots[i]);
        const bool there = beast != Records().end();
        both &= there;
        ShowCell(cell, there ? &*beast : nullptr, true);
        cell.Text(u"TF_Name"_s)->SetText(there ? NameOf(*beast) : i == 0 ? QString(STRING_Eater) : STRING_Eaten);
    }
    for (const QString& button : {u"Btn_Silver"_s, u"Btn_Gold"_s}) In().Button(button).SetEnabled(both);
}

void TPressorTongLingDevour::Devour(quint32 way) {
    const auto eater = Find(FSlots[0]), eaten = Find(FSlots[1]);
    // The buttons reflect the last Update, and the list may have changed since, so both are looked
    // up again before their names are read.
    if (eater == Records().end() || eaten == Records().end()) return;
    const bool gold = way == WAY_Gold;
    const qint32 price = Configured(gold ? TongLing_GoldDevourCost : TongLing_SilverCoinDevourCost);
    const QString question =
        Format(FORMAT_Devour, NameOf(*eater), NameOf(*eaten), (gold ? FORMAT_Gold : FORMAT_Silver).Arg(price));
    // Holds copies of both keys and the way, so refilling the slots while the question is open
    // doesn't change the order.
    const auto agreed = [this, devour = TBeastDevour{FSlots[0], FSlots[1], way}] { FActions->Devour(devour); };
    // Gold sets AskAlways, so the price question carries the consent; silver has no gold to pay
    // and uses the plain question. Either way the text names both beasts and the price.
    if (gold) FActions->Pay({.Cost = price, .Text = question, .AskAlways = true}, agreed);
    else FActions->Ask(question, agreed);
}

// --- Rapid training

void TProcessorTuFeiPeiYang::Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions) {
    using T = TProcessorTuFeiPeiYang;
    TTongLingPanel::Construct(window, clip, actions);
    FBeasts = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    FOffers = Create<TUIList>(this, In().In(u"MC_Shop"_s), u"MC_Row_"_s, u"MC_Page"_s);
    In().Button<&T::ButtonOnBack>(u"Btn_Close"_s);
    In().Button<&T::ButtonOnBuy>(u"Btn_Buy"_s);
    In().Button<&T::ButtonOnShopClose>(u"MC_Shop/Btn_Close"_s);
}

// Counts the stones once and uses that number for every row, so it has to run again after stones
// or records change. Feeding is off without stones and for a beast in training.
void TProcessorTuFeiPeiYang::UpdateView() {
    const quint32 stones = OwnedItems(quint32(Configured(TongLing_TuFeiId)));
    Show(u"TF_Stones"_s, Format(FORMAT_Stones, stones, Configured(TongLing_TuFeiBaseExp)));
    FBeasts->Show(Records(), [this, stones](const TUIList::Row& row, qsizetype, const TTongLingRecord& beast) {
        ShowPicture(row, &beast);
        row.Show(u"TF_Name"_s, NameOf(beast));
        row.Show(u"TF_Exp"_s, u"%1/%2"_s.arg(beast.CurExp).arg(NeedOf(beast)));
        row.Button(
            u"Btn_Do"_s, stones > 0 && !beast.isPeiYang(),
            [this, key = TBeastKey(beast)] {
                FActions->Feed(TBeastFeed{key, 1, quint32(Configured(TongLing_TuFeiId))});
            },
            STRING_Feed);
    });
}

void TProcessorTuFeiPeiYang::SetStoneShop(bool open) {
    In().Clip(u"MC_Shop"_s)->SetVisible(open);
    // Closing only hides the shop; the offers are filled anew at each opening.
    if (!open) return;
    FOffers->Show(AllRows<TBB_BuyRapid>(), [this](const TUIList::Row& row, qsizetype, TBB_BuyRapid* offer) {
        // The price is the second entry of PriceArr. The same number serves the caption, the
        // question and the payment, so the three agree.
        const qint32 price = qint32(offer->PriceArr.value(1));
        row.Show(u"TF_Name"_s, offer->Name);
        row.Show(u"TF_Desc"_s, offer->Description);
        row.Button(
            u"Btn_Do"_s, true,
            [this, offer, price] {
                TPurchase purchase{.Cost = price, .AskAlways = true};
                purchase.Text = Format(TONGLING_89, price, offer->Name);
                // The purchase is sent by the offer's identifier, copied here; the price goes only
                // to Pay.
                FActions->Pay(purchase, [this, id = offer->Identifier()] { FActions->BuyStones(id); });
            },
            FORMAT_Gold.Arg(price));
    });
}
