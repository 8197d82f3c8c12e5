#include "Logics/Awaken/AwakenPackets.h"
#include "devserver/game/GameAnswers.h"

#include <map>

using namespace CONST_NETWORK;

namespace {
constexpr quint32 ITEM_Dust = 11000001, ITEM_Crystal = 11000002;
struct TFound {
    TAwakenStatePacket State;
    std::map<quint32, qint32> Bag{{ITEM_Dust, 20}, {ITEM_Crystal, 5}, {11000101, 1}};
    TAwakenItemsPacket Log;

    TAwakenItemsPacket Items() const {
        TAwakenItemsPacket items;
        for (const auto& [identifier, count] : Bag) items.Items.append({identifier, count});
        return items;
    }
    void Give(GamePlayer& player, quint32 identifier, qint32 count) {
        Bag[identifier] += count;
        player.Send(PACKETID_S2C_Awaken_Change_Bag, TAwakenItemsPacket{{{identifier, Bag[identifier]}}});
    }
};
} // namespace

void AnswersAwaken(GameAnswers& answers) {
    const auto found = std::make_shared<TFound>();
    answers.Answer(PACKETID_C2S_Awaken_Get_Idolum_Info,
                   [found](GamePlayer& player) { player.Send(PACKETID_S2C_Awaken_Get_Idolum_Info, found->State); });
    answers.Answer(PACKETID_C2S_Awaken_Get_Bag_Info,
                   [found](GamePlayer& player) { player.Send(PACKETID_S2C_Awaken_Get_Bag_Info, found->Items()); });
    answers.Answer(PACKETID_C2S_Awaken_Get_Log_Info,
                   [found](GamePlayer& player) { player.Send(PACKETID_S2C_Awaken_Get_Log_Info, found->Log); });
    answers.Answer<quint32>(PACKETID_C2S_Awaken_Search_Idolum_Info, [found](GamePlayer& player, quint32 search) {
        const TAwakenItemsPacket::TItem item{search % 2 ? ITEM_Dust : ITEM_Crystal, 3};
        found->Log.Items += item;
        found->Give(player, item.Identifier, item.Count);
        player.Send(PACKETID_S2C_Awaken_Search_Idolum_Info, quint32(0), TAwakenItemsPacket{{item}});
    });
    answers.Answer<quint32>(PACKETID_C2S_Awaken_Exchange_Idolum_Info, [found](GamePlayer& player, quint32 kind) {
        if (kind >= 1 && kind <= found->State.Exchanged.size()) ++found->State.Exchanged[kind - 1];
        found->Give(player, ITEM_Crystal, qint32(kind));
        player.Send(PACKETID_S2C_Awaken_Exchange_Idolum_Info, quint32(0));
    });
    answers.Answer<TAwakenSkillRequest>(PACKETID_C2S_Awaken_OnOff_Skill_Info,
                                        [](GamePlayer& player, const TAwakenSkillRequest&) {
                                            player.Send(PACKETID_S2C_Awaken_OnOff_Skill_Info, quint32(0));
                                        });
    answers.Answer<TAwakenSynthesisRequest>(
        PACKETID_C2S_Awaken_Synthesis_Skill_Info, [found](GamePlayer& player, const TAwakenSynthesisRequest& request) {
            found->Give(player, request.Skill, 1);
            player.Send(PACKETID_S2C_Awaken_Synthesis_Skill_Info, quint32(0), quint32(1));
        });
}
