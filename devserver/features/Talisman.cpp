/*
 * Upgrades, changes, raises and dissolves talismans, and combines new ones. Changes to a piece run
 * inside Work, where the conditions come first, then the payment, then the new values. Prices and
 * values come from tables found by the piece's template and level. Dissolving yields the same
 * material that upgrading and combining use up.
 */
#include "Processors/Game/Lobby/Items/Talisman/TalismanPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_INVENTORY.h"
#include "devserver/Forge.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_INVENTORY;

namespace {
// Upgrades take the one, and changes the other.
quint32 Material(quint32 kind) { return RowWith(u"Article"_s, {{u"MinorType"_s, kind}})[u"Id"_s].toUInt(); }

const TCells& Step(const TEquipmentPacket& talisman, quint32 level) {
    return RowWith(u"TreasureUpgrade"_s, {{u"Itemid"_s, talisman.IDTemplate}, {u"Level"_s, level}});
}

void Upgrade(Player& player, const TTalismanUpgradeRequest& request) {
    Work(player, request, [&](TEquipmentPacket& talisman) {
        // The row of the next level holds both its price and its value: a talisman at 4 reads row
        // 5. No such row means that it can't go higher.
        const auto& next = Step(talisman, talisman.UpgradingLevel + 1);
        if (next.isEmpty()) throw Refusal{Refusal::Failed};
        // Materials are written as article and count, so 3 of article 700 become "700_3". The
        // piece is changed after the payment, and a refusal there leaves it as it was.
        Pay(player,
            {.Gold = next[u"CostGold"_s].toUInt(),
             .Materials = u"%1_%2"_s.arg(Material(CATEGORYSECOND_TreasureUpgrade)).arg(next[u"CostItemCount"_s])});
        ++talisman.UpgradingLevel;
        talisman.UpgradingBasisProperty = next[u"AddValue"_s].toUInt();
    });
}

// What a hero wears would lie in the place of another kind.
void Transform(Player& player, const TTalismanTransitionRequest& request) {
    if (!player.Items.ArticleOf(request)) throw Refusal{Refusal::Failed};
    Work(player, request, [&](TEquipmentPacket& talisman) {
        const auto& target = TableCells(u"Article"_s)[request.IDTemplate];
        // The wanted template comes from the client, so it must be a treasure, and of the same
        // quality as the piece. Otherwise a cheap talisman could be turned into a better one.
        if (target[u"MajorType"_s].toUInt() != CATEGORY_Treasure ||
            target[u"Quality"_s].toUInt() != QualityOf(talisman))
            throw Refusal{Refusal::Failed};
        Pay(player, {.Materials = u"%1_1"_s.arg(Material(CATEGORYSECOND_TreasureTransform))});
        talisman.IDTemplate = request.IDTemplate;
    });
}

void BeReborn(Player& player, const TInventoryKey& key) {
    Work(player, key, [&](TEquipmentPacket& talisman) {
        const auto& row = RowWith(u"TreasureLevelup"_s, {{u"Itemid"_s, talisman.IDTemplate}});
        // Some templates have no row and can't be raised. The others must first reach the level
        // that the row names.
        if (row.isEmpty() || talisman.UpgradingLevel < row[u"Level"_s].toUInt()) throw Refusal{Refusal::Failed};
        Pay(player, {.Gold = row[u"NeedGold"_s].toUInt()});
        // Template and level have to be set before the last line, because Step looks up the value
        // by both of them. The row belongs to the old template and is still the one read here.
        talisman.IDTemplate = row[u"UpItem"_s].toUInt();
        talisman.UpgradingLevel = row[u"UpLevel"_s].toUInt();
        talisman.UpgradingBasisProperty = Step(talisman, talisman.UpgradingLevel)[u"AddValue"_s].toUInt();
    });
}

// What a hero wears can't be dissolved.
quint32 Dissolve(Player& player, const TInventoryKey& key) {
    if (player.Level() < Config(CONST_CONFIGVALUE::TALISMAN_ResolveLevel).ToUInt()) throw Refusal{Refusal::LevelTooLow};
    if (!player.Items.ArticleOf(key)) throw Refusal{Refusal::Failed};
    // A copy, taken while the piece still exists; it is removed further down.
    const TEquipmentPacket talisman = PieceOf(player, key);
    // A talisman that was never upgraded has level 0 and is valued by the row of level 1.
    const quint32 dust = Step(talisman, std::max(talisman.UpgradingLevel, 1u))[u"Decomposition"_s].toUInt();
    if (dust == 0) throw Refusal{Refusal::Failed}; // an artifact would be gone for nothing
    player.Items.Take(player.Connection, key, 1);
    player.Give(Material(CATEGORYSECOND_TreasureUpgrade), dust);
    return dust;
}

quint32 Combine(Player& player, quint32 article) {
    // What can be combined are the templates that can also be raised, since both need a row in
    // TreasureLevelup. The material is spent before the article is given.
    if (RowWith(u"TreasureLevelup"_s, {{u"Itemid"_s, article}}).isEmpty()) throw Refusal{Refusal::Failed};
    player.Spend(Material(CATEGORYSECOND_TreasureUpgrade),
                 Config(CONST_CONFIGVALUE::TALISMAN_CombinTalismanPaperCount).ToUInt());
    player.Give(article);
    return article;
}
} // namespace

void AnswersTalisman(GameAnswers& answers) {
    On(answers, Talisman::Upgrade, Upgrade);
    On(answers, Talisman::Transition, Transform);
    On(answers, Talisman::LevelUp, BeReborn);
    On(answers, Talisman::Resolve, Dissolve);
    On(answers, Talisman::Combine, Combine);
}
