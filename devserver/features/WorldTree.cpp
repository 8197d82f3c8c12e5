#include "Logics/WorldTree/TTheWorldTreeLogicData.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
// One tree for all players, which lives as long as the server.
struct TState {
    TWorldTreeInfo Info;
    TWorldTreeToys Toys;
};

quint32 Now() { return quint32(QDateTime::currentSecsSinceEpoch()); }
} // namespace

void AnswersWorldTree(GameAnswers& answers) {
    const auto state = std::make_shared<TState>();
    state->Info.TheWorldTreeCurLevel = 1;
    state->Toys.CurChangeModeState = 1;
    answers.Answer(PACKETID_C2S_World_Tree_Get_Info, [state](GamePlayer& player) {
        state->Info.SeverCurTime = Now();
        player.Send(PACKETID_S2C_World_Tree_Get_Info, state->Info);
    });
    answers.Answer(PACKETID_C2S_World_Tree_Start_World_Tree, [state](GamePlayer& player) {
        state->Info.PenetrateBeginTimes = Now();
        state->Info.CurPenetrateState = TTheWorldTreeLogicData::STATE_Meditating;
        player.Send(PACKETID_S2C_World_Tree_Start_World_Tree, 0, Now());
    });
    answers.Answer(PACKETID_C2S_World_Tree_Get_All_Drop_Item, [](GamePlayer& player) {
        player.Send(PACKETID_S2C_World_Tree_Get_All_Drop_Item, qint16(2), TWorldTreeDrop{14100061, 0, 1, 0},
                    TWorldTreeDrop{14100062, 0, 2, 0});
    });
    answers.Answer(PACKETID_C2S_World_Tree_Stop_World_Tree, [state](GamePlayer& player) {
        state->Info.PenetrateEndTimes = Now();
        state->Info.CurPenetrateState = TTheWorldTreeLogicData::STATE_Stopped;
        player.Send(PACKETID_S2C_World_Tree_Stop_World_Tree, 0, Now() - state->Info.PenetrateBeginTimes);
    });
    answers.Answer(PACKETID_C2S_World_Tree_Get_Calcu_Info, [state](GamePlayer& player) {
        state->Info.CurPenetrateState = TTheWorldTreeLogicData::STATE_None;
        TWorldTreeSettlement figures;
        figures.AllTms = state->Info.PenetrateEndTimes - state->Info.PenetrateBeginTimes;
        figures.AllExp1 = figures.BaseExp1 = 10 * figures.AllTms;
        figures.AllExp2 = figures.BaseExp2 = figures.AllTms;
        state->Info.TheWorldTreeCurExp += figures.AllExp2;
        player.Send(PACKETID_S2C_World_Tree_Get_Calcu_Info, 0, figures);
    });
    answers.Answer<quint32>(PACKETID_C2S_World_Tree_Wartering, [state](GamePlayer& player, quint32 kind) {
        ++(kind == 1 ? state->Info.TheWorldTreeWateringCount : state->Info.TheWorldTreeRainCount);
        state->Info.TheWorldTreeCurExp += kind == 1 ? 10 : 50;
        player.Send(PACKETID_S2C_World_Tree_Wartering, 0);
    });
    answers.Answer<quint32>(PACKETID_C2S_World_Tree_Buy_Exp_Cost,
                            [](GamePlayer& player, quint32) { player.Send(PACKETID_S2C_World_Tree_Buy_Exp_Cost, 0); });
    answers.Answer<quint32>(PACKETID_C2S_World_Tree_Buy_Item_Cost,
                            [](GamePlayer& player, quint32) { player.Send(PACKETID_S2C_World_Tree_Buy_Item_Cost, 0); });
    answers.Answer<quint32>(PACKETID_C2S_World_Tree_Get_Gift, [state](GamePlayer& player, quint32 level) {
        state->Info.CurGetGiftedId += level;
        player.Send(PACKETID_S2C_World_Tree_Get_Gift, 0);
    });

    answers.Answer(PACKETID_C2S_RISK_TOY_GET_USER_INFO,
                   [state](GamePlayer& player) { player.Send(PACKETID_S2C_RISK_TOY_GET_USER_INFO, state->Toys); });
    answers.Answer<quint32>(PACKETID_C2S_RISK_TOY_Select_Game_Model, [state](GamePlayer& player, quint32 mode) {
        state->Toys.CurChangeModeState = mode;
        state->Toys.CurProgressState = TWorldTreeToys::PROGRESS_Chosen;
        player.Send(PACKETID_S2C_RISK_TOY_Select_Game_Model, 0);
    });
    answers.Answer(PACKETID_C2S_RISK_TOY_Accept_Game_Star, [state](GamePlayer& player) {
        state->Toys.CurProgressState = TWorldTreeToys::PROGRESS_Started;
        player.Send(PACKETID_S2C_RISK_TOY_Accept_Game_Start, 0);
    });
    answers.Answer<quint32>(PACKETID_C2S_RISK_TOY_Select_Game_Toy, [state](GamePlayer& player, quint32 toy) {
        state->Toys.CurProgressState = TWorldTreeToys::PROGRESS_Picked;
        player.Send(PACKETID_S2C_RISK_TOY_Select_Game_Toy, 0, toy * 100, 250u);
    });
    answers.Answer(PACKETID_C2S_RISK_TOY_Accept_Game_Resul, [state](GamePlayer& player) {
        state->Toys.CurProgressState = TWorldTreeToys::PROGRESS_Choice;
        player.Send(PACKETID_S2C_RISK_TOY_Accept_Game_Result, 0, 500u);
    });
}
