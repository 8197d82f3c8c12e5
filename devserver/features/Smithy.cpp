#include "Processors/Game/Lobby/Jade/JadePackets.h"
#include "Processors/Game/Lobby/Talisman/TalismanPackets.h"
#include "devserver/Deeds.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 RESULT_Gone = 1; // it isn't in the bag
constexpr quint32 TIME_Rest = 60, SECONDS_PerGold = 60, GOLD_Discount = 5, VALUE_Level = 15;

// `14100102_10|14100105_1`
void TakeMaterials(GamePlayer& connection, const QString& table, quint32 row) {
    Player& player = Player::Of(connection);
    const QStringList materials = TableCells(table)[row][u"Datum"_s].split(u'|', Qt::SkipEmptyParts);
    const auto article = [](const QString& material) { return material.section(u'_', 0, 0).toUInt(); };
    const auto count = [](const QString& material) { return material.section(u'_', 1).toUInt(); };
    for (const QString& material : materials)
        if (player.Items.Count(article(material)) < count(material)) throw Refusal{Refusal::Failed};
    for (const QString& material : materials) player.Spend(article(material), count(material));
}

// The row for a piece, by its quality and a level.
const QHash<QString, QString>& RowFor(const QString& table, const QString& levelColumn, quint32 level, quint32 quality) {
    static const QHash<QString, QString> none;
    for (const auto& row : TableRows(table))
        if (row[levelColumn].toUInt() == level && row.value(u"Quality"_s, QString::number(quality)).toUInt() == quality)
            return row;
    return none;
}
quint32 QualityOf(const TEquipmentPacket& piece) {
    return TableCells(u"Article"_s)[piece.IDTemplate][u"Quality"_s].toUInt();
}

// The answer to a request that changes one piece, whose result has this type. The change refuses what he can't pay for.
template <class Request, class Result = quint32>
void Changes(GameAnswers& answers, quint32 request, quint32 reply,
             std::function<void(GamePlayer&, const Request&, TEquipmentPacket&)> change) {
    answers.Answer<Request>(request, [=](GamePlayer& player, const Request& asked) {
        const quint32 result = Granted([&] {
            if (!Bag::Of(player).Change(player, asked, [&](auto& piece) { change(player, asked, piece); }))
                throw Refusal{RESULT_Gone};
        });
        player.Send(reply, Result(result));
    });
}

TRefinedAttributes Refined(quint32 count) {
    static quint32 luck = 3;
    TRefinedAttributes made;
    for (quint32 i = 0; i < count; ++i) made.Attributes.append({1 + (luck + i) % 4, 5 + (luck += 7) % 15});
    return made;
}

void Transform(GamePlayer& player, TEquipmentPacket& piece) {
    TakeMaterials(player, u"EquipUpgrade"_s, piece.IDTemplate);
    piece.IDTemplate = TableCells(u"EquipUpgrade"_s)[piece.IDTemplate][u"GotEquipId"_s].toUInt();
}

struct TSmith {
    quint32 RestsUntil = 0;
    void Fields(FieldVisitor& v) { v("RestsUntil", RestsUntil); }
};

// He pays silver, and the smith rests. Two levels at once cost twice as much, and a tenth off costs gold.
quint32 Strengthen(GamePlayer& connection, const TStrengthenRequest& request) {
    Player& player = Player::Of(connection);
    TSmith& smith = player.State<TSmith>(u"Smithy"_s);
    if (smith.RestsUntil > World::Here().Now()) throw Refusal{Refusal::TooEarly};
    const bool twice = request.Options.contains(TStrengthenRequest::OPTION_Double);
    const bool discount = request.Options.contains(TStrengthenRequest::OPTION_Discount);
    quint32 level = 0;
    const bool done = Bag::Of(connection).Change(connection, request, [&](TEquipmentPacket& piece) {
        const auto& cost = RowFor(u"BuildConsume"_s, u"BuildLevel"_s, piece.UpgradingLevel + 1, QualityOf(piece));
        if (cost.isEmpty()) throw Refusal{Refusal::Failed}; // the last level
        const quint32 silver = cost[u"Consume"_s].toUInt() * (twice ? 2 : 1);
        if (discount) player.Pay(BASEINFOINDEX_Gold, GOLD_Discount);
        player.Pay(BASEINFOINDEX_SilverCoin, discount ? silver - silver / 10 : silver);
        level = piece.UpgradingLevel += twice ? 2 : 1;
        piece.UpgradingBasisProperty = level * VALUE_Level;
    });
    if (!done) throw Refusal{RESULT_Gone};
    smith.RestsUntil = World::Here().Now() + TIME_Rest;
    Did(player, DEED_Forge);
    return level;
}

void AnswersForge(GameAnswers& answers) {
    answers.Answer<TStrengthenRequest>(
        PACKETID_CS_SmithyStrengthenRequest, [](GamePlayer& player, const TStrengthenRequest& request) {
            quint32 level = 0;
            const quint32 result = Granted([&] { level = Strengthen(player, request); });
            player.Send(PACKETID_SC_SmithyStrengthenResponse, result, quint16(level), TIME_Rest);
        });
    answers.Answer(PACKETID_CS_SmithyStrengthClearTime, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        quint32& until = player.State<TSmith>(u"Smithy"_s).RestsUntil;
        const quint32 now = World::Here().Now(), rest = until - std::min(until, now);
        connection.Send(PACKETID_SC_SmithyStrengthClearTime, Granted([&] {
                            player.Pay(BASEINFOINDEX_Gold, (rest + SECONDS_PerGold - 1) / SECONDS_PerGold);
                            until = 0;
                        }));
    });

    const auto offered = std::make_shared<TRefinedAttributes>();
    answers.Answer<TRefineRequest>(PACKETID_CS_SmithyRefinedRequest, [=](GamePlayer& player, const TRefineRequest&) {
        *offered = Refined(2);
        player.Send(PACKETID_SC_SmithyRefinedResponse, quint32(0), *offered);
    });
    answers.Answer<TRefineConfirmRequest>(
        PACKETID_CS_SmithyRefinedConfirmRequest, [=](GamePlayer& player, const TRefineConfirmRequest& request) {
            if (request.Choice == TRefineConfirmRequest::CHOICE_Accept)
                Bag::Of(player).Change(player, request,
                                       [&](auto& piece) { piece.AppendAttributes = offered->Attributes; });
            player.Send(PACKETID_SC_SmithyRefinedConfirmResponse, quint32(0), quint32(0), quint32(0));
        });
    answers.Answer<TInheritRequest>(
        PACKETID_CS_SmithyInheritRequest, [](GamePlayer& player, const TInheritRequest& request) {
            quint32 level = 0;
            Bag::Of(player).Change(player, request.From,
                                   [&](auto& piece) { level = std::exchange(piece.UpgradingLevel, 0); });
            const bool done =
                Bag::Of(player).Change(player, request.To, [&](auto& piece) { piece.UpgradingLevel = level; });
            player.Send(PACKETID_SC_SmithyInheritResponse, done ? quint32(0) : RESULT_Gone);
        });
    Changes<TInventoryKey>(answers, PACKETID_CS_SmithyPunchHole, PACKETID_SC_SmithyPunchHole,
                           [](GamePlayer& player, auto&, TEquipmentPacket& piece) {
                               const QString hole = QString::number(++piece.ExpandHoleCount);
                               const quint32 quality = QualityOf(piece);
                               const auto& cost = RowFor(u"DigHoleCost"_s, u"EquipQuality"_s, quality, quality);
                               Player::Of(player).Pay(BASEINFOINDEX_SilverCoin, cost[u"CostCoin_Hole"_s + hole].toUInt());
                               Player::Of(player).Spend(14100113, cost[u"CostItem_Hole"_s + hole].toUInt());
                           });
    Changes<TInventoryKey>(answers, PACKETID_CS_SmithyEnchant, PACKETID_SC_SmithyEnchant,
                           [](GamePlayer& player, auto&, TEquipmentPacket& piece) {
                               const auto& cost = RowFor(u"EnchantValue"_s, u"Level"_s, piece.EnchantLevel + 1, 0);
                               if (cost.isEmpty()) throw Refusal{Refusal::Failed};
                               Player::Of(player).Pay(BASEINFOINDEX_SilverCoin, cost[u"EnchantConsume"_s].toUInt());
                               Player::Of(player).Spend(14100111, 1);
                               piece.EnchantValue = 10 * ++piece.EnchantLevel;
                           });
    answers.Answer<quint32>(PACKETID_CS_Equip_Make, [](GamePlayer& player, quint32 article) {
        player.Send(PACKETID_SC_Equip_Make, Granted([&] {
                        const auto& row = TableCells(u"EquipGenerate"_s)[article];
                        if (row.isEmpty()) throw Refusal{Refusal::Failed};
                        Player::Of(player).Pay(BASEINFOINDEX_SilverCoin, row[u"Cost"_s].toUInt());
                        TakeMaterials(player, u"EquipGenerate"_s, article);
                        Bag::Of(player).Give(player, article);
                    }));
    });
    const auto transform = [](GamePlayer& player, auto&, TEquipmentPacket& piece) { Transform(player, piece); };
    Changes<TInventoryKey>(answers, PACKETID_CS_Equip_Advanced, PACKETID_SC_Equip_Advanced, transform);
    Changes<TInventoryKey>(answers, PACKETID_CS_TransmigrationTrial_EquipGodCast_Req,
                           PACKETID_SC_TransmigrationTrial_EquipGodCast_Ret, transform);
    answers.Answer<quint32>(PACKETID_CS_Common_BuyGodEquip_Req, [](GamePlayer& player, quint32) {
        for (quint32 piece = 14200011; piece <= 14200016; ++piece) Bag::Of(player).Give(player, piece);
        player.Send(PACKETID_SC_Common_BuyGodEquip_Ret, quint32(0));
    });
}

void AnswersJades(GameAnswers& answers) {
    answers.Answer<TJadeCombineRequest>(PACKETID_CS_JadeCombine,
                                        [](GamePlayer& player, const TJadeCombineRequest& request) {
                                            Bag& bag = Bag::Of(player);
                                            const quint32 jade = bag.ArticleOf(request.Jade);
                                            const quint32 next = TableCells(u"BaseStone"_s)[jade][u"NextId"_s].toUInt();
                                            if (!next) return player.Send(PACKETID_SC_JadeCombine, quint8(RESULT_Gone));
                                            bag.TakeArticle(player, jade, request.Count);
                                            bag.Give(player, next);
                                            player.Send(PACKETID_SC_JadeCombine, quint8(0));
                                        });
    answers.Answer<TJadeCombineAllRequest>(PACKETID_CS_OneKeyJadeHeCheng,
                                           [](GamePlayer& player, const TJadeCombineAllRequest&) {
                                               player.Send(PACKETID_SC_OneKeyJadeHeCheng, quint8(0));
                                           });
    answers.Answer<TJadeMountRequest>(PACKETID_CS_JadeEquipMount, [](GamePlayer& player,
                                                                     const TJadeMountRequest& request) {
        Bag& bag = Bag::Of(player);
        const quint32 jade = bag.ArticleOf(request.Jade);
        const bool done = bag.Change(player, request.Equipment, [&](auto& piece) { piece.GiftedStoneItems += jade; });
        if (done) bag.Take(player, request.Jade, 1);
        player.Send(PACKETID_SC_JadeEquipMount, quint8(done ? 0 : RESULT_Gone));
    });
    const auto unmount = [](GamePlayer& player, const TJadeHolder& holder, qsizetype first, qsizetype count) {
        QList<quint32> jades;
        const bool done = Bag::Of(player).Change(player, holder.Equipment, [&](TEquipmentPacket& piece) {
            jades = piece.GiftedStoneItems.mid(first, count);
            piece.GiftedStoneItems.remove(std::min(first, piece.GiftedStoneItems.size()), jades.size());
        });
        for (const quint32 jade : jades) Bag::Of(player).Give(player, jade);
        player.Send(PACKETID_SC_JadeEquipUnMount, quint8(done ? 0 : RESULT_Gone));
    };
    answers.Answer<TJadeUnmountRequest>(
        PACKETID_CS_JadeEquipUnMount,
        [=](GamePlayer& player, const TJadeUnmountRequest& request) { unmount(player, request, request.Place, 1); });
    answers.Answer<TJadeHolder>(PACKETID_CS_OneKeyJadeEquipUnMount,
                                [=](GamePlayer& player, const TJadeHolder& holder) { unmount(player, holder, 0, -1); });
    // One experience serves for all master stones here.
    const auto experience = std::make_shared<quint32>(0);
    answers.Answer(PACKETID_C2S_MASTER_STONE_Get_Info, [=](GamePlayer& player) {
        TMasterStones stones;
        for (TInventoryRecord& record : Bag::Of(player).Items.Items) {
            const TInventoryPacket& item = record.Item();
            if (TableCells(u"MasterStone"_s).contains(item.IDTemplate))
                stones.Loose.append({{item.Identifier0, item.Identifier1}, {*experience, 0}});
        }
        player.Send(PACKETID_S2C_MASTER_STONE_Get_Info, stones);
    });
    answers.Answer<TMasterStoneLevelUp>(PACKETID_C2S_MASTER_STONE_Level_Up,
                                        [=](GamePlayer& player, const TMasterStoneLevelUp& request) {
                                            Bag::Of(player).Take(player, request.Material, 1);
                                            *experience += 10;
                                            player.Send(PACKETID_S2C_MASTER_STONE_Level_Up, quint32(0), quint32(10));
                                        });
    answers.Answer<TMasterStoneKey>(PACKETID_C2S_MASTER_STONE_Unlock, [](GamePlayer& player, const TMasterStoneKey&) {
        player.Send(PACKETID_S2C_MASTER_STONE_Unlock, quint32(0));
    });
    answers.Answer<TMasterStoneForge>(PACKETID_C2S_MASTER_STONE_Forge_Stone,
                                      [](GamePlayer& player, const TMasterStoneForge&) {
                                          player.Send(PACKETID_S2C_MASTER_STONE_Forge_Stone, quint32(0));
                                      });
}

void AnswersWorn(GameAnswers& answers) {
    constexpr quint32 dust = 14100121, seal = 14100122;
    Changes<TTalismanUpgradeRequest, quint8>(answers, PACKETID_CS_TalismanUpgradeRequest,
                                             PACKETID_SC_TalismanUpgradeResponse,
                                             [](GamePlayer& player, auto&, TEquipmentPacket& piece) {
                                                 piece.UpgradingBasisProperty = 10 * ++piece.UpgradingLevel;
                                                 Player::Of(player).Spend(dust, 2 * piece.UpgradingLevel);
                                             });
    Changes<TTalismanTransitionRequest, quint8>(answers, PACKETID_CS_TalismanTransitionRequest,
                                                PACKETID_SC_TalismanTransitionResponse,
                                                [](GamePlayer& player, auto& request, TEquipmentPacket& piece) {
                                                    piece.IDTemplate = request.IDTemplate;
                                                    Player::Of(player).Spend(seal, 1);
                                                });
    Changes<TInventoryKey, quint8>(answers, PACKETID_CS_TalismanLevelUpRequest, PACKETID_SC_TalismanLevelUpResponse,
                                   [](GamePlayer&, auto&, TEquipmentPacket& piece) {
                                       piece.IDTemplate += 10;
                                       piece.UpgradingLevel = 0;
                                   });
    answers.Answer<TInventoryKey>(PACKETID_CS_TalismanResolveRequest,
                                  [](GamePlayer& player, const TInventoryKey& item) {
                                      Bag::Of(player).Take(player, item, 1);
                                      Bag::Of(player).Give(player, dust, 2);
                                      player.Send(PACKETID_SC_TalismanResolveResponse, quint32(0), quint32(2));
                                  });
    answers.Answer<quint32>(PACKETID_CS_TalismanCombinRequest, [](GamePlayer& player, quint32 article) {
        const quint32 result = Granted([&] {
            Player::Of(player).Spend(dust, 10);
            Bag::Of(player).Give(player, article);
        });
        player.Send(PACKETID_SC_TalismanCombinResponse, result, article);
    });

    Changes<TInventoryKey>(answers, PACKETID_CS_Rune_UpgradeReq, PACKETID_SC_Rune_UpgradeRet,
                           [](GamePlayer& player, auto&, TEquipmentPacket& piece) {
                               Player::Of(player).Spend(14100111, ++piece.UpgradingLevel);
                           });
    const auto change = [](GamePlayer& player, const TInventoryKey& item, quint32 reply) {
        const TRefinedAttributes made = Refined(2);
        Bag::Of(player).Change(player, item, [&](auto& piece) { piece.AppendAttributes = made.Attributes; });
        player.Send(reply, quint32(0), made);
    };
    answers.Answer<TMedalRefineRequest>(PACKETID_CS_Rune_RefinedReq,
                                        [=](GamePlayer& player, const TMedalRefineRequest& request) {
                                            change(player, request, PACKETID_SC_Rune_RefinedRet);
                                        });
    answers.Answer<TInventoryKey>(PACKETID_CS_Accessory_Change_Req, [=](GamePlayer& player, const TInventoryKey& item) {
        change(player, item, PACKETID_SC_Accessory_Change_Req);
    });
    answers.Answer<TAccessoryRequest>(
        PACKETID_CS_Accessory_Intensity_Req, [](GamePlayer& player, const TAccessoryRequest& request) {
            quint32 level = 0;
            Bag::Of(player).Change(player, request, [&](auto& piece) { level = ++piece.UpgradingLevel; });
            player.Send(PACKETID_SC_Accessory_Intensity_Req, quint32(0), level);
        });
    answers.Answer<TAccessoryRequest>(
        PACKETID_CS_Accessory_LingZhu_Req, [](GamePlayer& player, const TAccessoryRequest& request) {
            player.Send(PACKETID_SC_Accessory_LingZhu_Req, quint32(0), quint32(request.Option ? 50 : 20));
        });
}
} // namespace

void AnswersSmithy(GameAnswers& answers) {
    AnswersForge(answers);
    AnswersJades(answers);
    AnswersWorn(answers);
}
