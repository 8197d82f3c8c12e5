/*
 * Lets a player gather points and spend them on raising mystics, of which the selected one gives
 * bonuses. Making offers a set of materials, a reset draws them again for gold, and collecting
 * turns them into points. An upgrade then replaces a mystic's id with that of its next level.
 * TMystics holds all of this between requests, including materials not yet collected.
 */
#include "Logics/NijiaMystic/TNijiaMysticData.h"

#include "Platform/Value.h"
#include "Processors/Game/Lobby/Growth/NijiaMystic/NijiaMysticPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
struct TMystics : TNijiaMysticData {
    explicit TMystics(const Player& player) {
        if (IsVeteran(player)) MysticPointVect[0] = 60;
        // The first mystic is owned and selected from the start, so there is one to take bonuses
        // from.
        MysticIdVect[0] = CurSelectMystic = 1;
    }
    // Only the counters start over; points and waiting materials stay.
    void NewDay() { FlushTimes = CollectTimes = 0; }
    void Fields(FieldVisitor& v) {
        v("Points", MysticPointVect)("Mystics", MysticIdVect)("Materials", RefreshMaterialVect);
        v("Selected", CurSelectMystic)("FlushTimes", FlushTimes)("CollectTimes", CollectTimes)("Draws", FDraws);
        v("Boom", BoomVect);
    }
    // The dearer the making, the better the materials.
    TMysticNumbers Offer(quint32 least) {
        // FDraws rises with each material and is saved, so the sequence goes on after a new login.
        // From least 1 and FDraws 0 the first five come out as 2, 3, 4, 5 and 1, before the cap at
        // MAX_Material_Count.
        for (qsizetype i = 0; i < MAX_Refresh_Count; ++i)
            RefreshMaterialVect[i] = std::min<quint32>(least + quint32(i * 5 + ++FDraws) % 5, MAX_Material_Count);
        return {RefreshMaterialVect};
    }
    // A reset betters them, until all are the best.
    TMysticNumbers Reset(Player& player) {
        // The worst material decides: once it is at the maximum, all are. After a reset nothing is
        // below that worst one plus one, nor below LEAST_Reset. A worst of 1 gives at least 3, a
        // worst of 4 at least 5.
        const quint32 least = std::ranges::min(RefreshMaterialVect);
        if (least >= MAX_Material_Count) throw Refusal{Refusal::Highest};
        // Priced by the resets already made since NewDay, so the count must rise only afterwards.
        player.Pay(BASEINFOINDEX_Gold, ConfigAt(MYSTIC_ResetCost, FlushTimes));
        ++FlushTimes;
        return Offer(std::max(least + 1, LEAST_Reset));
    }

    // Each material is worth as many points as its number.
    void Collect() {
        // Sets each material to 0 while adding it, so collecting twice adds nothing the second
        // time. Materials 2, 3 and 5 bring 10 points.
        for (quint32& material : RefreshMaterialVect) MysticPointVect[0] += std::exchange(material, 0);
        for (const quint32 material : std::exchange(BoomVect, {})) MysticPointVect[0] += material;
    }

    static TMystics& Of(Player& player) { return player.State<TMystics>(u"NijiaMystic"_s); }

private:
    static constexpr quint32 LEAST_Reset = 3;
    quint32 FDraws = 0;
};

} // namespace

void AnswersNijiaMystic(GameAnswers& answers) {
    Player::Strengthen(u"NijiaMystic"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        Player::AddBonuses(values, TableCells(u"MysticBonus"_s)[TMystics::Of(player).CurSelectMystic][u"AddAttr"_s]);
    });
    answers.Answer(PACKETID_CS_NijiaMystic_InitReq, [](GamePlayer& player) {
        const TMystics& data = TMystics::Of(Player::Of(player));
        player.Send(PACKETID_SC_NijiaMystic_InitRet, TMysticNumbers{data.MysticPointVect},
                    TMysticNumbers{data.MysticIdVect}, data.CurSelectMystic, TMysticNumbers{data.RefreshMaterialVect},
                    data.FlushTimes, data.CollectTimes);
        player.Send(PACKETID_SC_NijiaMystic_CollectRecordRet, TMysticNumbers{data.RefreshMaterialVect}, data.FlushTimes,
                    data.CollectTimes); // only then does the client look whether a reset is free
    });
    On(answers, MysticUpgrade, [](Player& player, quint32 key) {
        TMystics& data = TMystics::Of(player);
        const auto& rows = TableCells(u"OccultEffect"_s);
        // A place whose mystic has no row counts as level 0, so the search is for level 1.
        const quint32 level = rows[data.MysticIdVect.value(key)][u"OccultEffectLv"_s].toUInt() + 1;
        for (const auto& [id, row] : rows.asKeyValueRange()) {
            if (row[u"OccultEffectKey"_s].toUInt() != key || row[u"OccultEffectLv"_s].toUInt() != level) continue;
            const quint32 cost = row[u"ConsumeOccultPoint"_s].toUInt();
            if (data.MysticPointVect[0] < cost) throw Refusal{Refusal::Failed};
            // The count of each extra entry is paid in silver. The mystic points were checked
            // before this and are taken only after it.
            for (const TRewardPacket& extra : RewardsOf(row[u"ConsumeExtra"_s], {}))
                player.Pay(BASEINFOINDEX_SilverCoin, extra.Count);
            data.MysticPointVect[0] -= cost;
            // Must run before the new id is stored. Afterwards the old id would no longer match,
            // and the selection would stay on the lower level.
            if (data.CurSelectMystic == data.MysticIdVect[key]) data.CurSelectMystic = id;
            data.MysticIdVect[key] = id;
            player.WorkOut();
            return TMysticRaised{id, {data.MysticPointVect}};
        }
        throw Refusal{Refusal::Failed};
    });
    On(answers, MysticInstall, [](Player& player, quint32 id) {
        // 0 is refused by itself, because contains would find it in a place that is still 0.
        if (!id || !TMystics::Of(player).MysticIdVect.contains(id)) throw Refusal{Refusal::Failed};
        TMystics::Of(player).CurSelectMystic = id;
        player.WorkOut();
        return id;
    });
    On(answers, MysticMake, [](Player& player, quint32 kind) {
        if (kind < 1 || kind > 3) throw Refusal{Refusal::Failed};
        const quint32 price = kind == 1 ? MYSTIC_MakeCost : kind == 2 ? MYSTIC_AdvMakeCost : MYSTIC_MaxMakeCost;
        player.Pay(kind == 1 ? BASEINFOINDEX_SilverCoin : BASEINFOINDEX_Gold, Config(price).ToUInt());
        TMystics& data = TMystics::Of(player);
        data.Collect(); // what still waits isn't lost
        player.Send(PACKETID_SC_NijiaMystic_EffectRecordRet, TMysticNumbers{data.MysticPointVect},
                    TMysticNumbers{data.MysticIdVect}, data.CurSelectMystic);
        // The three kinds start from 1, 3 and 5.
        TMysticMade made{kind, data.Offer(2 * kind - 1), {}};
        // The dearer kinds repeat the first material as an extra: once for kind 2, twice for kind
        // 3. Kind 1 leaves the list empty. Collect adds these to the points as well.
        if (kind > 1) made.Boom.Numbers = QList<quint32>(kind - 1, made.Materials.Numbers[0]);
        data.BoomVect = made.Boom.Numbers;
        return made;
    });
    On(answers, MysticReset, [](Player& player) { return TMystics::Of(player).Reset(player); });
    On(answers, MysticCollect, [](Player& player) {
        TMystics& data = TMystics::Of(player);
        ++data.CollectTimes;
        data.Collect();
        return TMysticNumbers{data.MysticPointVect};
    });
}
