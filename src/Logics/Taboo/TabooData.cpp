/*
 * Keeps the bag of forbidden skills and the player's place in the tower. The bag is three lists
 * chosen by an item's config type; adding, removing and counting go through ListOf and then
 * IndexOf. What is shown or listed for a hero is built from clones, so that splitting stacks
 * leaves the bag and the hero untouched. The tower part derives scene and stage from table rows
 * and keeps one cell per stage.
 */
#include "Logics/Taboo/TabooData.h"

#include "Logics/Characters/THero.h"
#include "Logics/Inventories/Stacks.h"
#include "Resources/Constants/CONST_TABOO.h"

namespace {
constexpr qint32 COUNT_Levels = 7;

// Each group spans a thousand numbers: group 2, index 3 is Configuration_Base + 2003.
quint32 Grouped(qint32 group, qint32 index) {
    return CONST_TABOO::Configuration_Base + quint32(group) * 1000 + quint32(index);
}

qsizetype IndexOf(const TabooData::TCells& cells, quint32 identifier) {
    const auto found = std::ranges::find_if(cells, [&](const auto& cell) { return cell->Identifier() == identifier; });
    return found == cells.end() ? -1 : found - cells.begin();
}

// The rows are looked up again by number, and OriginalNum is not carried over.
Ref<TabooDataCell> CloneCell(const TabooDataCell& cell) {
    const auto clone = Create<TabooDataCell>();
    clone->SetValueById(cell.Identifier());
    clone->Count = cell.Count;
    clone->SkillCount = cell.SkillCount;
    return clone;
}
} // namespace

// Type 2 gives FBag[1]. The result is null for an unknown number or another type, so callers test
// it first. Self lets const and non-const methods share this.
template <class Self> auto TabooData::ListOf(Self& self, quint32 identifier) -> decltype(&self.FBag[0]) {
    const auto item = FindRow<TTabooConfig>(identifier);
    return item && item->Type >= 1 && item->Type <= 3 ? &self.FBag[item->Type - 1] : nullptr;
}

void TabooData::AddBackPackageById(quint32 identifier, qint32 count) {
    TCells* cells = ListOf(*this, identifier);
    if (!cells) return;
    const qsizetype index = IndexOf(*cells, identifier);
    // A count of 0 takes the cell out at once, whereas DeleteBackPackageById leaves it in the bag
    // at 0 first.
    if (index >= 0 && count == 0) {
        cells->removeAt(index);
    } else if (index >= 0) {
        (*cells)[index]->Count = count;
    } else {
        const auto cell = Create<TabooDataCell>();
        cell->SetValueById(identifier);
        cell->Count = count;
        cells->append(cell);
    }
}

void TabooData::DeleteBackPackageById(quint32 identifier) {
    TCells* cells = ListOf(*this, identifier);
    const qsizetype index = cells ? IndexOf(*cells, identifier) : -1;
    if (index < 0) return;
    // A cell with Count 1 drops to 0 and stays; the next call removes it. Until then
    // GetBooleanToBagById still answers true, while GetCountById gives 0.
    if ((*cells)[index]->Count > 0) --(*cells)[index]->Count;
    else cells->removeAt(index);
}

qint32 TabooData::GetCountById(quint32 identifier) const {
    const TCells* cells = ListOf(*this, identifier);
    const qsizetype index = cells ? IndexOf(*cells, identifier) : -1;
    return index < 0 ? 0 : cells->at(index)->Count;
}

bool TabooData::GetBooleanToBagById(qint32 group, qint32 index) const {
    return IndexOf(FBag[0], Grouped(group, index)) >= 0;
}

qint32 TabooData::GetJinShuCountById(quint32 identifier) const {
    const qsizetype index = IndexOf(FBag[0], identifier);
    return index < 0 ? 0 : FBag[0][index]->Count;
}

const TabooData::TCells& TabooData::GetVectorByType(qint32 type) {
    CopyVector(type >= 1 && type <= 3 ? FBag[type - 1] : TCells());
    // The config row can be read without a test, since ListOf lets only numbers with such a row
    // into the bag.
    const auto most = [](const TabooDataCell& cell) { return cell.ConfigureConfig()->StackNum; };
    SplitStacks(FBackPackageVecCopy, &TabooDataCell::Count, most, CloneCell);
    return FBackPackageVecCopy;
}

void TabooData::CopyVector(const TCells& cells) {
    // Built aside and assigned last, so cells may be FBackPackageVecCopy itself.
    TCells copies;
    for (const auto& cell : cells) copies.append(CloneCell(*cell));
    FBackPackageVecCopy = copies;
}

TabooData::TCells TabooData::GetTabooDataCellVector(const THero& hero, qint32 subType, qint32 quality) {
    TCells learned;
    for (const auto& cell : hero.TabooMounted())
        if (cell->ConfigureAddition()->SubType == subType && cell->ConfigureConfig()->Quality == quality)
            learned.append(CloneCell(*cell));
    // With a stack size of 1, a skill learned three times becomes three cells.
    const auto most = [](const TabooDataCell&) { return 1; };
    SplitStacks(learned, &TabooDataCell::SkillCount, most, CloneCell);
    return learned;
}

quint32 TabooData::GetAllValueByType(qint32 group) {
    quint32 total = 0;
    for (qint32 index = 1; index <= COUNT_Levels; ++index) {
        const auto skill = FindRow<TTabooAddition>(Grouped(group, index));
        if (!skill) continue;
        // The weight runs from 4 at index 1 to 10 at index 7. A first property worth 10 and a
        // first effect worth 5 at index 1 add 10 * 4 + 5 = 45. The total goes back to an integer
        // after each addition, so fractions don't carry over.
        total = Numbers::ToUInt(total + skill->AddProperty.value(0)[1].ToReal() * (index + 3));
        total = Numbers::ToUInt(total + skill->AddEffectArr.value(0)[1].ToReal());
    }
    return total;
}

void TabooData::SetCurGuanQia(quint32 stage) {
    // The number is kept even when the table has no such stage; only the values derived from it
    // fall to 0. A Location of 123 gives CurSceneCode 3.
    FCurGuanQia = stage;
    const auto row = FindRow<TTabooBattle>(stage);
    FCurSceneIdentifier = row ? row->Location : 0;
    CurSceneCode = FCurSceneIdentifier % 10;
    FCurStage = row ? row->SStage : 0;
}

void TabooData::AddGuanQiaVec(quint32 stage, bool isGetRewards) {
    const auto row = FindRow<TTabooBattle>(stage);
    if (!row) return;
    Ref<GuanQiaCell> cell = GetGuanQiaCellByConfig(*row).Get();
    if (!cell) {
        cell = Create<GuanQiaCell>();
        cell->CurCustomed = stage;
        cell->CurBeginCustomed = quint32(row->NextMode);
        cell->CurStage = row->SStage;
        FGuanQiaVec.append(cell);
    }
    // Also reached for a stage already listed, whose other fields stay as first set.
    cell->IsGetRewards = isGetRewards;
    cell->ScreenId = quint32(row->Location);
}

Ptr<GuanQiaCell> TabooData::GetGuanQiaCellByConfig(const TTabooBattle& stage) const {
    for (const auto& cell : FGuanQiaVec)
        if (cell->CurCustomed == quint32(stage.Identifier())) return cell;
    return nullptr;
}
