/*
 * Counts how many worn pieces share a suit with a given piece, and from that works out which suit
 * grades are reached. Plain suits are compared by SuitID and their count is written back to the
 * pieces. Epic suits go through the table rows: worn pieces are first grouped by grade, then the
 * groups are added up from the highest grade down. Accessories and other equipment are kept in
 * separate inventories, and the category of the given piece decides which one is walked.
 */
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"

namespace {
constexpr qint32 GradesOfSuits = 10;

// The suits that a piece belongs to, from its first grade on. Pieces that can't be upgraded have none here.
QList<qint32> EpicSuits(const TBaseEquip& row) {
    // A single suit is kept only if the upgrade row has an IsEpic of 2; an empty list or one of
    // several suits is returned as it is.
    const QList<qint32> suits = row.SuitIdArr();
    if (suits.size() != 1) return suits;
    const auto upgrade = FindRow<TEquipUpgrade>(row.Identifier());
    return upgrade && upgrade->IsEpic == 2 ? suits : QList<qint32>();
}

// For each number of pieces, the highest grade that so many reach. One of a higher grade counts for the lower ones.
TSuitGrades Reached(const QMap<qint32, qint32>& countByGrade, std::initializer_list<qint32> piecesOf) {
    TSuitGrades reached;
    for (const qint32 pieces : piecesOf) {
        qint32 sum = 0;
        // With 2 pieces of grade 2 and 3 of grade 0, the sum is 2 at grade 2 and 5 at grade 0. So
        // 2 pieces reach grade 2, 4 pieces reach grade 0, and 6 get no entry at all.
        for (qint32 grade = GradesOfSuits - 1; grade >= 0 && !reached.contains(pieces); --grade) {
            sum += countByGrade[grade];
            if (sum >= pieces) reached[pieces] = grade;
        }
    }
    return reached;
}
} // namespace

template <class F> void THero::ForEachWornWith(const TEquipment& piece, F&& visit) {
    const TCollectionInventory& worn =
        piece.Category == CONST_INVENTORY::CATEGORY_Accessories ? FAccessoryMounted : FEquipmentsMounted;
    // Empty slots and items that aren't TEquipment fail the cast and are skipped.
    for (qint32 slot = 0; slot < worn.Capacity(); ++slot)
        if (auto* each = dynamic_cast<TEquipment*>(worn.GetInventoryByIndex(slot).Get())) visit(*each);
}

quint32 THero::GetSuitCountByEquipment(const TEquipment& piece) {
    quint32 count = 0;
    ForEachWornWith(piece, [&](const TEquipment& each) { count += each.SuitID == piece.SuitID; });
    return count;
}

void THero::SetSuitCount(TEquipment& piece, qint32 count) {
    const bool accessory = piece.Category == CONST_INVENTORY::CATEGORY_Accessories;
    // Whether the piece is among the worn accessories now decides if members are linked or
    // unlinked below, so the inventory must be changed before this call.
    const bool worn = bool(FAccessoryMounted.GetInventoryByIdentifier(piece.Identifier0(), piece.Identifier1()));
    // Rebuilt by the walk for a worn accessory; for all others it stays empty.
    piece.SuitMemberId.clear();
    ForEachWornWith(piece, [&](TEquipment& each) {
        if (each.SuitID != piece.SuitID) return;
        each.SuitCount = count;
        if (!accessory) return;
        const auto add = [](QList<quint32>& members, quint32 member) {
            if (!members.contains(member)) members.append(member);
        };
        if (worn) {
            // Both sides are linked, so that the accessories worn earlier learn of the new one
            // too.
            add(piece.SuitMemberId, each.IDTemplate);
            add(each.SuitMemberId, piece.IDTemplate);
        } else {
            each.SuitMemberId.removeOne(piece.IDTemplate);
        }
    });
}

QMap<qint32, qint32> THero::GroupEpicEquipmentCountByLevel(const TEquipment& piece, bool eight) {
    QMap<qint32, qint32> counts;
    for (qint32 grade = 0; grade < GradesOfSuits; ++grade) counts[grade] = 0;
    const auto reference = FindRow<TBaseEquip>(piece.IDTemplate);
    const qint32 family = !reference ? 0 : (eight ? reference->EightsuitIdArr() : reference->SuitIdArr()).value(0);
    // Without a row or a suit there is nothing to match. Leaving here also keeps pieces with an
    // empty list, whose value(0) is 0, from being counted.
    if (!family) return counts;
    ForEachWornWith(piece, [&](const TEquipment& each) {
        const auto row = FindRow<TBaseEquip>(each.IDTemplate);
        if (!row) return;
        const QList<qint32> suits = eight ? row->EightsuitIdArr() : EpicSuits(*row);
        // The first suit names the family and the length of the list gives the grade: three suits
        // mean grade 2.
        if (suits.value(0) == family) ++counts[qint32(suits.size()) - 1];
    });
    return counts;
}

TSuitGrades THero::GetSuitCountByEpicEquipment(const TEquipment& piece) {
    return Reached(GroupEpicEquipmentCountByLevel(piece), {2, 4, 6});
}

TSuitGrades THero::GetEightsuitCountByEpicAccessory(const TEquipment& piece) {
    return Reached(GroupEpicEquipmentCountByLevel(piece, true), {8});
}
