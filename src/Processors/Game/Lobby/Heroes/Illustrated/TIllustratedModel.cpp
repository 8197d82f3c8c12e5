/*
 * Works out levels, complete pages and attributes from the table rows and the character's album.
 * It keeps no state, so each call reflects the album as it is then. Attribute lists from Pairs or
 * IllustratedAddAttribute can be added up with MergeAddAttribute.
 */
#include "Processors/Game/Lobby/Heroes/Illustrated/TIllustratedModel.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"
#include "Resources/Strings/STRING_COMMON.h"

quint32 TIllustratedModel::IllustratedType(quint32 entry) {
    const auto row = FindRow<TArchive>(entry);
    return row ? row->Type : 0;
}

TIllustratedModel::TLevel TIllustratedModel::IllustratedLevel(quint32 experience) {
    TLevel level;
    // The last row that fits wins, so the rows must come in rising AllExp. With AllExp 0, 100 and
    // 300, an experience of 150 gives the second row and Exp 50.
    for (const TArchiveUpgrade* row : AllRows<TArchiveUpgrade>())
        if (row->AllExp <= experience) level = {row->Level, experience - row->AllExp, row->NeedExp};
    return level;
}

QString TIllustratedModel::AttributeFormat(qint32 attribute, double value) {
    const QString name = STRING_COMMON::GetBaseAttributeNameByType(attribute);
    return value == 0 ? name : name + u" +"_s + Numbers::ToText(value);
}

bool TIllustratedModel::IsComplete(const TIllustratedEntry& entry) {
    const auto row = FindRow<TArchive>(entry.ID);
    // An entry whose ID has no row is never complete.
    return row && entry.Parts.size() >= qsizetype(row->Amount);
}

QList<TIllustratedEntry> TIllustratedModel::ActivationTotalAttribute() {
    // This is a copy, so removing entries leaves the character's album as it was.
    QList<TIllustratedEntry> complete = SLogicsCore->Character()->Illustrated()->IllustratedInfo;
    complete.removeIf([](const TIllustratedEntry& entry) { return !IsComplete(entry); });
    return complete;
}

QList<TIllustratedEntry> TIllustratedModel::ActivationAddAttribute(quint32 type) {
    QList<TIllustratedEntry> complete = ActivationTotalAttribute();
    complete.removeIf([=](const TIllustratedEntry& entry) { return IllustratedType(entry.ID) != type; });
    return complete;
}

TIllustratedModel::TAttributes TIllustratedModel::Pairs(const QList<Value>& cell) {
    TAttributes pairs;
    for (const Value& pair : cell) pairs.append({pair[0].ToInt(), pair[1].ToReal()});
    return pairs;
}

TIllustratedModel::TAttributes TIllustratedModel::IllustratedAddAttribute(const TIllustratedEntry& entry) {
    const auto row = FindRow<TArchive>(entry.ID);
    return row ? Pairs(row->AddAttributeVector()) : TAttributes();
}

TIllustratedModel::TAttributes TIllustratedModel::MergeAddAttribute(TAttributes sum, const TAttributes& more) {
    for (const auto& [attribute, value] : more) {
        // Each attribute stays in the sum once: {16, 5} with {16, 3} and {20, 1} gives {16, 8} and
        // {20, 1}.
        const auto known = std::ranges::find(sum, attribute, &TAttributes::value_type::first);
        if (known == sum.end()) sum.append({attribute, value});
        else known->second += value;
    }
    return sum;
}
