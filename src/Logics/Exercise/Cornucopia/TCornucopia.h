#pragma once

#include "Logics/Exercise/TTicketDraw.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A draw of tickets that are paid for with boxes.
class TCornucopia : public TTicketDraw {
public:
    qint32 CurCount = 0; // tickets to be had
    qint32 BoxType = 0, BoxPrice = 0, BoxCount = 0;
    TInventories ShowItems;

    bool CanCollect() override { return CurCount > 0 && SelectedCount < MaxCount; }

    void Parts(TEventParts& parts) override {
        parts.Tickets(*this).Free(CurCount).Costs(BoxPrice).Loads(
            CONST_NETWORK::PACKETID_CS_Cornucopia_LoadSelectNumReq);
        parts.News(LogList).Loads(CONST_NETWORK::PACKETID_CS_Cornucopia_LoadLotteryLogReq);
    }
};
