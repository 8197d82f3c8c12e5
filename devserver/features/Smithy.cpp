/*
 * Changes pieces of equipment for silver, gold and materials: their level, added attributes,
 * holes, enchantment and template; it also makes new pieces and sells a set. The changes to a
 * piece run in a function handed to Work, which checks and pays first and alters the piece last,
 * so a refusal inside leaves the piece as it was. TSmith holds what lasts between requests: the
 * time until which the smith rests, set by Strengthen and cleared by Light, and the attributes
 * that Refine offers and Confirm applies or drops.
 */
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TransmigrationTrialPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Deeds.h"
#include "devserver/Forge.h"
#include "devserver/Privilege.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;
using namespace CONST_SMITHY;

namespace {
constexpr quint32 TIME_Rest = 2, LEVELS_Lost = 1;

struct TSmith {
    // A point in time on the clock of Now(), not a duration; one that has passed means the smith
    // is free.
    quint32 RestsUntil = 0;
    TInventoryKey Refined; // waits for the player's word
    // Belongs to the piece named by Refined and means nothing once that key is cleared.
    TRefinedAttributes Offered;
    void Fields(FieldVisitor& v) { v("RestsUntil", RestsUntil)("Refined", Refined)("Offered", Offered); }
    static TSmith& Of(Player& player) { return player.State<TSmith>(u"Smithy"_s); }
};

// Level and basis property have to change together, so levels are set through here. The property
// is looked up by the level, quality and kind of the piece as it stands at the call.
void SetLevel(TEquipmentPacket& piece, quint32 level) {
    piece.UpgradingLevel = level;
    piece.UpgradingBasisProperty = RowWith(u"BuildValue"_s, {{u"BuildLevel"_s, level},
                                                             {u"Quality"_s, QualityOf(piece)},
                                                             {u"EquipType"_s, KindOf(piece)}})[u"Value"_s]
                                       .toUInt();
}

// He pays silver, and the smith rests. Some gold makes it cheaper.
TStrengthened Strengthen(Player& player, const TStrengthenRequest& request) {
    TSmith& smith = TSmith::Of(player);
    const quint32 now = Now();
    if (smith.RestsUntil > now) throw Refusal{Refusal::TooEarly};
    const quint32 levels = request.Options.contains(TStrengthenRequest::OPTION_Double) ? 2 : 1;
    quint32 level = 0;
    Work(player, request, [&](TEquipmentPacket& piece) {
        TWorkPrice price;
        // Each level has its own price. From level 7 a double asks for rows 8 and 9 and pays their
        // sum; if row 9 is missing, the whole request is refused before anything is paid.
        for (quint32 i = 0; i < levels; ++i) {
            const auto& row = RowWith(
                u"BuildConsume"_s, {{u"BuildLevel"_s, piece.UpgradingLevel + i + 1}, {u"Quality"_s, QualityOf(piece)}});
            if (row.isEmpty()) throw Refusal{Refusal::Failed}; // there are no more levels
            price.Silver += row[u"Consume"_s].toUInt();
        }
        if (request.Options.contains(TStrengthenRequest::OPTION_Discount)) {
            // Taken off the sum and not off the single levels. The division rounds the discount
            // down, so a fraction of a coin falls to the player.
            price.Silver -= price.Silver * PERCENT_Discount / 100;
            price.Gold = GOLD_Discount;
        }
        Pay(player, price);
        // The new level is also kept outside the function, for the answer.
        SetLevel(piece, level = piece.UpgradingLevel + levels);
    });
    // Set after the work, so a refusal that comes out of Work doesn't make the smith rest.
    smith.RestsUntil = now + TIME_Rest;
    Did(player, DEED_Forge);
    return {quint16(level), TIME_Rest};
}

void Light(Player& player) {
    quint32& until = TSmith::Of(player).RestsUntil;
    // The subtraction is unsigned, hence the min: until 100 and now 130 give 0 instead of a huge
    // number.
    const quint32 now = Now(), rest = until - std::min(until, now);
    // A privilege is asked for only if there is rest left to clear. Otherwise the gold is rounded
    // up, so even a single remaining second costs 1.
    if (rest > 0 && !UsePrivilege(player, QuandrisSevrinData::TYPE_Smithy))
        player.Pay(BASEINFOINDEX_Gold, (rest + SECONDS_PerGold - 1) / SECONDS_PerGold);
    until = 0;
}

TRefinedAttributes Refine(Player& player, const TRefineRequest& request) {
    TSmith& smith = TSmith::Of(player);
    const bool all = request.Kind == TRefineRequest::KIND_All;
    // Works on a copy: the piece keeps its old attributes until Confirm. Places that aren't drawn
    // anew go into the offer unchanged.
    TRefinedAttributes offered{PieceOf(player, request).AppendAttributes};
    if (!all && request.Place >= offered.Attributes.size()) throw Refusal{Refusal::Failed};
    Pay(player, {.Gold = all ? GOLD_RefineAll : GOLD_RefineOne});
    for (qsizetype i = 0; i < offered.Attributes.size(); ++i)
        if (all || i == request.Place) offered.Attributes[i] = AnyAttribute();
    // A second refinement replaces an offer that is still open, whichever piece that was for.
    smith.Offered = offered;
    smith.Refined = request;
    return smith.Offered;
}

void Confirm(Player& player, const TRefineConfirmRequest& request) {
    TSmith& smith = TSmith::Of(player);
    // The answer has to name the piece that was refined last; for another one it is refused and
    // the offer stays open.
    if (TInventoryKey(request) != smith.Refined) throw Refusal{Refusal::Failed};
    if (request.Choice == TRefineConfirmRequest::CHOICE_Accept)
        Work(player, request, [&](TEquipmentPacket& piece) { piece.AppendAttributes = smith.Offered.Attributes; });
    // Accepted or not, the offer ends here, so it can't be applied twice.
    smith.Refined = {};
}

// Without gold some levels are lost on the way.
void Inherit(Player& player, const TInheritRequest& request) {
    quint32 level = PieceOf(player, request.From).UpgradingLevel;
    // Level 0 is refused before the subtraction below, which would otherwise wrap around.
    if (level == 0 || request.From == request.To) throw Refusal{Refusal::Failed};
    const bool whole = request.Option == TInheritRequest::OPTION_Whole;
    if (!whole) level -= LEVELS_Lost;
    // Compared after the loss: level 10 without gold arrives as 9, so the receiving piece must be
    // below 9. A level 1 piece can't be passed on without gold, as 0 is never more.
    if (level <= PieceOf(player, request.To).UpgradingLevel) throw Refusal{Refusal::HasMore};
    if (whole) player.Pay(BASEINFOINDEX_Gold, GOLD_Inherit);
    Work(player, request.To, [&](TEquipmentPacket& piece) { SetLevel(piece, level); });
    Work(player, request.From, [&](TEquipmentPacket& piece) { SetLevel(piece, 0); });
}

void NeedsLevel(const Player& player, quint32 configured) {
    if (player.Level() < Config(configured).ToUInt()) throw Refusal{Refusal::LevelTooLow};
}

void Punch(Player& player, const TInventoryKey& key) {
    NeedsLevel(player, CONST_CONFIGVALUE::Smithy_DigHole_OpenLevel);
    Work(player, key, [&](TEquipmentPacket& piece) {
        const auto& row = RowWith(u"DigHoleCost"_s, {{u"EquipQuality"_s, QualityOf(piece)}});
        // Columns are named by the hole to be made: a piece with none yet reads CostItem_Hole1 and
        // CostCoin_Hole1. The next hole must be allowed both by the piece's DigHoleNum and by the
        // table for its quality.
        const QString hole = QString::number(piece.ExpandHoleCount + 1);
        const quint32 stone = Config(CONST_CONFIGVALUE::Smithy_DigHole_StoneType).ToUInt();
        if (quint32(piece.ExpandHoleCount) >= piece.DigHoleNum || !row.contains(u"CostItem_Hole"_s + hole))
            throw Refusal{Refusal::Failed};
        Pay(player, {.Silver = row[u"CostCoin_Hole"_s + hole].toUInt(),
                     .Materials = u"%1_%2"_s.arg(stone).arg(row[u"CostItem_Hole"_s + hole])});
        ++piece.ExpandHoleCount;
    });
}

// Answers with one number: 0 for success, RESULT_Unlucky for a draw that missed, and something
// above that for a refusal. A refusal whose own number is not higher is raised to RESULT_Unlucky +
// 1, so it isn't taken for bad luck.
quint32 Enchant(Player& player, const TInventoryKey& key) {
    bool lucky = false;
    const quint32 refused = Granted([&] {
        NeedsLevel(player, CONST_CONFIGVALUE::Smithy_Enchant_OpenLevel);
        Work(player, key, [&](TEquipmentPacket& piece) {
            const auto& row = RowWith(u"EnchantValue"_s, {{u"Level"_s, piece.EnchantLevel + 1}});
            if (row.isEmpty()) throw Refusal{Refusal::Failed};
            const quint32 stone = EntriesOf(row[u"EnchantStone"_s]).value(0).ToUInt();
            Pay(player, {.Silver = row[u"EnchantConsume"_s].toUInt(), .Materials = u"%1_1"_s.arg(stone)});
            // Drawn after paying: a miss costs the silver and the stone but leaves the level. A
            // hit from level 2 gives level 3 and a value of 30.
            lucky = Random::Source().bounded(100u) < row[u"EnchantSuccessrate"_s].toUInt();
            if (lucky) piece.EnchantValue = 10 * ++piece.EnchantLevel;
        });
    });
    return refused ? std::max(refused, Smithy::RESULT_Unlucky + 1) : lucky ? 0 : Smithy::RESULT_Unlucky;
}

// Numbers its refusals as Enchant does, though nothing is drawn here and RESULT_Unlucky itself is
// not returned.
quint32 Make(Player& player, quint32 article) {
    const quint32 refused = Granted([&] {
        const auto& row = TableCells(u"EquipGenerate"_s)[article];
        if (row.isEmpty()) throw Refusal{Refusal::Failed};
        if (player.Level() < row[u"OpenLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
        Pay(player, {.Silver = row[u"Cost"_s].toUInt(), .Materials = row[u"Datum"_s]});
        player.Give(article);
    });
    return refused ? std::max(refused, Smithy::RESULT_Unlucky + 1) : 0;
}

void Transform(Player& player, const TInventoryKey& key) {
    Work(player, key, [&](TEquipmentPacket& piece) {
        const auto& row = TableCells(u"EquipUpgrade"_s)[piece.IDTemplate];
        if (row.isEmpty()) throw Refusal{Refusal::Failed};
        Pay(player, {.Materials = row[u"Datum"_s]});
        // The template has to change before SetLevel, which looks up the property by the quality
        // and kind the piece has then.
        piece.IDTemplate = row[u"GotEquipId"_s].toUInt();
        SetLevel(piece, piece.UpgradingLevel); // a better piece gains more by them
    });
}

void BuyGodEquip(Player& player) {
    qint32& bought = player.Counters[CONST_COUNTER::KEY_GodEquipBuyStatus];
    if (bought >= Config(CONST_CONFIGVALUE::GODEQUIP_BUYLIMIT).ToInt()) throw Refusal{Refusal::Failed};
    player.Pay(BASEINFOINDEX_Gold, Config(CONST_CONFIGVALUE::GODEQUIP_PRICE)[1][1].ToUInt());
    // The first hero's profession picks the set; the pieces of each matching entry are given for
    // the one price.
    const quint32 profession = TableCells(u"BaseHero"_s)[player.Heros[0].Hero.Identifier][u"Profession"_s].toUInt();
    const Value sets = Config(CONST_CONFIGVALUE::GODEQUIP_CREDITSUIT);
    for (const Value& set : sets.AsList())
        if (set[u"pro"].ToUInt() == profession)
            for (const Value& piece : set[u"value"].AsList()) player.Give(piece.ToUInt());
    ++bought;
}
} // namespace

void AnswersSmithy(GameAnswers& answers) {
    On(answers, Smithy::Strengthen, Strengthen);
    On(answers, Smithy::ClearTime, Light);
    answers.Answer(PACKETID_CS_SmithyRequestColdTime, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // The client gets the seconds that are left, 0 if the rest is over, and not the point in
        // time.
        const quint32 until = TSmith::Of(player).RestsUntil, now = Now();
        player.Send(PACKETID_SC_Account_CharBaseInfoUpdate,
                    TBaseInfosPacket{{{quint8(BASEINFOINDEX_StrengthenCD), {until - std::min(until, now), 0, 0}}}});
    });
    On(answers, Smithy::Refine, Refine);
    On(answers, Smithy::Confirm, Confirm);
    On(answers, Smithy::Inherit, Inherit);
    On(answers, Smithy::Punch, Punch);
    On(answers, Smithy::Enchant, Enchant);
    On(answers, Smithy::Make, Make);
    On(answers, Smithy::Advance, Transform);
    On(answers, TransmigrationTrial::Cast, Transform);
    On(answers, Exchange<quint32>{PACKETID_CS_Common_BuyGodEquip_Req, PACKETID_SC_Common_BuyGodEquip_Ret}, BuyGodEquip);
}
