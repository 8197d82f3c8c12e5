#pragma once

#include "Platform/Fields.h"

// How the player's run through the maze stands.
struct TLostShenQiState {
    quint32 XingDongDianShu = 0;             // action points
    quint32 CurShiJianId = 0;                // the event under way, TMazeconfig; 0: none
    quint32 BuyTiaoGuoShiJianCiShu = 0;      // skips of events: bought
    quint32 ShiYongTiaoGuoShiJianCiShu = 0;  // and used
    quint32 GouMaiBianGengShiJianCiShu = 0;  // changes of events: bought
    quint32 ShiYongBianGengShiJianCiShu = 0; // and used
    quint32 GouMaiXIngDongDianCiShu = 0;     // how many times action points were bought
    quint32 MiGongJiFen = 0;                 // points
    quint32 ShiFouYiQingChuMiWu = 0;         // 1: the fog is gone
    quint32 CurQuestionID = 0;               // of the event's quiz
    quint32 CurPosition_X = 0, CurPosition_Y = 0;
    quint32 BeginMiGongCishu = 0;    // runs started
    quint32 CurGameState = 0;        // 1: a run is under way
    quint32 YiJingChongZhiCishu = 0; // resets made
    quint32 BaseValue = 0;           // for the panels
    template <class V> void Fields(V& v) {
        v("XingDongDianShu", XingDongDianShu)("CurShiJianId", CurShiJianId);
        v("BuyTiaoGuoShiJianCiShu", BuyTiaoGuoShiJianCiShu);
        v("ShiYongTiaoGuoShiJianCiShu", ShiYongTiaoGuoShiJianCiShu);
        v("GouMaiBianGengShiJianCiShu", GouMaiBianGengShiJianCiShu);
        v("ShiYongBianGengShiJianCiShu", ShiYongBianGengShiJianCiShu);
        v("GouMaiXIngDongDianCiShu", GouMaiXIngDongDianCiShu)("MiGongJiFen", MiGongJiFen);
        v("ShiFouYiQingChuMiWu", ShiFouYiQingChuMiWu)("CurQuestionID", CurQuestionID);
        v("CurPosition_X", CurPosition_X)("CurPosition_Y", CurPosition_Y)("BeginMiGongCishu", BeginMiGongCishu);
        v("CurGameState", CurGameState)("YiJingChongZhiCishu", YiJingChongZhiCishu)("BaseValue", BaseValue);
    }
};
