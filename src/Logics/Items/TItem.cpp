/*
 * Answers questions about a list of rewards by going through it once per call and picking items by
 * type, and for currencies by ID as well. The sums share one helper, the texts are built from name
 * and count, and the lists for result windows keep the order of the rewards. Nothing is cached, so
 * a changed list gives changed answers at once.
 */
#include "Logics/Items/TItem.h"

#include "Resources/Strings/STRING_COMMON.h"

namespace {
constexpr qint32 TYPE_Currency = 0, TYPE_Article = 1, TYPE_Exp = 2, TYPE_Vitality = 3, TYPE_Prestige = 5;
constexpr qint32 TYPE_Soul = 6, TYPE_HeroSoul = 7, TYPE_ReincarnationScore = 17, TYPE_Taboo = 18,
                 TYPE_ChallengeHurt = 24, TYPE_AwakenSoul = 25;
constexpr qint32 ID_SilverCoin = 0, ID_GiftCertificate = 2;

bool IsMoney(const TItem& item) { return item.Type == TYPE_Currency && item.ID == ID_SilverCoin; }
bool IsExpOrMoney(const TItem& item) { return item.Type == TYPE_Exp || IsMoney(item); }

// Adds up as unsigned 32 bits: an empty list gives 0, and a sum beyond that range wraps around.
template <class F> quint32 Sum(const TItems& items, F&& counts) {
    quint32 sum = 0;
    for (const TItem* item : items)
        if (counts(*item)) sum += quint32(item->Count);
    return sum;
}
quint32 SumOfType(const TItems& items, qint32 type) {
    return Sum(items, [type](const TItem& item) { return item.Type == type; });
}
} // namespace

quint32 TItems::Money() const { return Sum(*this, IsMoney); }
quint32 TItems::Exp() const { return SumOfType(*this, TYPE_Exp); }
quint32 TItems::Prestige() const { return SumOfType(*this, TYPE_Prestige); }
quint32 TItems::Soul() const { return SumOfType(*this, TYPE_Soul); }
quint32 TItems::ChallengeHurt() const { return SumOfType(*this, TYPE_ChallengeHurt); }

// A later match replaces the text of an earlier one. An ID other than 32 and 33 gets a default
// Text for its name.
QString TItems::ReincarnatonScore() const {
    QString text;
    for (const TItem* item : *this) {
        if (item->Type != TYPE_ReincarnationScore) continue;
        const Text name = item->ID == 32   ? STRING_COMMON::ITEMNAME_TransmigrationTrialPoint_1
                          : item->ID == 33 ? STRING_COMMON::ITEMNAME_TransmigrationTrialPoint_2
                                           : Text();
        text = name + u"+%1"_s.arg(item->Count);
    }
    return text;
}

QString TItems::AwakenSoul() const {
    QString text;
    for (const TItem* item : *this)
        if (item->Type == TYPE_AwakenSoul)
            text = STRING_COMMON::GetItemNameByType(item->Type, item->ID) + u"+%1"_s.arg(item->Count);
    return text;
}

// Of the currencies only ID 2 passes, so silver is left out here, as is experience. The result
// refers to the same items, not to copies.
QList<Ref<TItem>> TItems::ItemIDs() const {
    QList<Ref<TItem>> shown;
    for (TItem* item : *this)
        if (item->Type == TYPE_Article || item->Type == TYPE_Vitality || item->Type == TYPE_Taboo ||
            item->Type == TYPE_HeroSoul || item->Type == TYPE_AwakenSoul ||
            (item->Type == TYPE_Currency && item->ID == ID_GiftCertificate))
            shown += item;
    return shown;
}

// Must use the same filter as ItemQuantityWithOutExpMoney, since callers can pair the two lists
// only by index. Silver x100 and an article 7 x2 give {7} here and {2} there.
QList<qint32> TItems::ItemIDWithOutExpMoney() const {
    QList<qint32> identifiers;
    for (const TItem* item : *this)
        if (!IsExpOrMoney(*item)) identifiers += item->ID;
    return identifiers;
}

QList<qint32> TItems::ItemQuantityWithOutExpMoney() const {
    QList<qint32> counts;
    for (const TItem* item : *this)
        if (!IsExpOrMoney(*item)) counts += item->Count;
    return counts;
}
