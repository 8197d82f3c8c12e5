#include "devserver/Bag.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 ARTICLE_Extension = 14100003, ARTICLE_Chest = 14100004;
constexpr quint32 TIME_NextPlace = 120;
constexpr quint32 RESULT_Gone = 1;
} // namespace

void AnswersBackpack(GameAnswers& answers) {
    const auto load = [](GamePlayer& player) {
        player.Send(PACKETID_SC_Backpack_LoadBagResult, quint8(0), TBagPacket{Bag::Of(player).Items, {}});
    };
    answers.Answer(PACKETID_CS_Backpack_LoadBag, load);
    answers.Answer(PACKETID_CS_Backpack_MergeBagItem_Req, [load](GamePlayer& player) {
        Bag::Of(player).Merge();
        load(player);
        player.Send(PACKETID_SC_Backpack_MergeBagItem_Ret, quint32(0));
    });
    answers.Answer(PACKETID_CS_Backpack_OnlineExtendInforMation_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Backpack_OnlineExtendInforMation_Ret,
                    TOnlineExtendPacket{TIME_NextPlace, Bag::Of(player).Capacity});
    });
    answers.Answer(PACKETID_CS_Backpack_OnlineExtend_Req, [](GamePlayer& player) {
        ++Bag::Of(player).Capacity;
        player.Send(PACKETID_SC_Backpack_OnlineExtend_Ret, quint32(0));
    });
    answers.Answer<TSellItemRequest>(PACKETID_CS_Backpack_SellItem,
                                     [](GamePlayer& player, const TSellItemRequest& request) {
                                         for (const auto& item : request.Items)
                                             Bag::Of(player).Take(player, item, quint32(item.Quantity));
                                         player.Send(PACKETID_SC_Backpack_SellItem, quint32(0));
                                     });
    answers.Answer<TUseApplianceRequest>(
        PACKETID_CS_Backpack_UseAppliance, [](GamePlayer& player, const TUseApplianceRequest& request) {
            Bag& bag = Bag::Of(player);
            bag.TakeArticle(player, request.IDTemplate, quint32(request.Quantity));
            TUseAppliancePacket use{request.IDTemplate, {}};
            if (request.IDTemplate == ARTICLE_Extension) bag.Capacity += 5;
            if (request.IDTemplate == ARTICLE_Chest)
                for (const quint32 article : {14100001, 14100101, 14100104, 14100201}) {
                    use.Gained.append({1, article, 5});
                    bag.Give(player, article, 5);
                }
            player.Send(PACKETID_SC_Backpack_UseAppliance, quint32(0), use);
        });

    answers.Answer(PACKETID_CS_Warehouse_List_Req,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Warehouse_List_Ret, Bag::Of(player).Stored); });
    const auto moved = [](GamePlayer& player, quint32 reply, const TInventoryKey& item, bool done) {
        player.Send(reply, done ? quint32(0) : RESULT_Gone, item);
    };
    answers.Answer<TInventoryKey>(
        PACKETID_CS_Warehouse_Save_Req, [moved](GamePlayer& player, const TInventoryKey& item) {
            Bag& bag = Bag::Of(player);
            moved(player, PACKETID_SC_Warehouse_Save_Ret, item, Bag::Move(item, bag.Items, bag.Stored));
        });
    answers.Answer<TInventoryKey>(
        PACKETID_CS_Warehouse_Take_Req, [moved](GamePlayer& player, const TInventoryKey& item) {
            Bag& bag = Bag::Of(player);
            moved(player, PACKETID_SC_Warehouse_Take_Ret, item, Bag::Move(item, bag.Stored, bag.Items));
        });
}
