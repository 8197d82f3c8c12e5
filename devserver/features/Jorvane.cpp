#include "Logics/Jorvane/JorvanePackets.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 NODE_First = 10000001, NODE_Last = 10000048, COST_Node = 20;
struct TGates {
    TJorvaneMissionPacket Mission{300, 0, 0, 0};
    TJorvaneAwardPacket Award;
};
} // namespace

// Each node opens for a few points, and training brings more of them.
void AnswersJorvane(GameAnswers& answers) {
    const auto gates = std::make_shared<TGates>();
    answers.Answer(PACKETID_C2S_Jorvane_Mission,
                   [gates](GamePlayer& player) { player.Send(PACKETID_S2C_Jorvane_Mission, gates->Mission); });
    answers.Answer<quint32>(PACKETID_C2S_Jorvane_Open_Gates, [gates](GamePlayer& player, quint32) {
        TJorvaneMissionPacket& mission = gates->Mission;
        const bool opens = mission.GodStoreCount >= COST_Node && mission.OpenedLastId < NODE_Last;
        if (opens) {
            mission.GodStoreCount -= COST_Node;
            mission.OpenedLastId = mission.OpenedLastId ? mission.OpenedLastId + 1 : NODE_First;
        }
        player.Send(PACKETID_S2C_Jorvane_Open_Gates, quint32(!opens));
    });
    answers.Answer<quint32>(PACKETID_C2S_Jorvane_Blast_Cliffs, [gates](GamePlayer& player, quint32 kind) {
        ++gates->Mission.PiShanCount;
        gates->Award.Waiting.Chests = {{1, {{0, 0, 500 * kind}}}, {2, {{0, 1, 5 * kind}}}};
        player.Send(PACKETID_S2C_Jorvane_Blast_Cliffs, quint32(0), gates->Award.Waiting);
    });
    answers.Answer<quint32>(PACKETID_C2S_Jorvane_Buy_Tms, [gates](GamePlayer& player, quint32 count) {
        gates->Mission.PiShanBuyCount += count;
        player.Send(PACKETID_S2C_Jorvane_Buy_Tms, quint32(0));
    });
    answers.Answer<quint32>(PACKETID_C2S_Jorvane_Blast_Double, [gates](GamePlayer& player, quint32 kind) {
        gates->Award.Waiting.Chests.clear();
        gates->Mission.GodStoreCount += COST_Node * kind;
        player.Send(PACKETID_S2C_Jorvane_Blast_Double, quint32(0), TJorvaneDoublePacket{kind > 1, kind});
    });
    answers.Answer(PACKETID_C2S_Jorvane_Blast_Award, [gates](GamePlayer& player) {
        gates->Award.GodStoreCount = gates->Mission.GodStoreCount;
        player.Send(PACKETID_S2C_Jorvane_Blast_Award, gates->Award);
    });
}
