/*
 * Turns the rows of the mall's table into inventory samples, one for each row and in the order of
 * the rows. Hidden goods and goods of other models come along too; whoever shows the samples has
 * to filter them.
 */
#include "Processors/Game/Lobby/Shops/Mall/MallSamples.h"

#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"

TInventorySamples UnstreamizeInventorySamplesByDatabase() {
    TInventorySamples samples;
    for (const TMall* row : AllRows<TMall>()) {
        const auto sample = SLogicsCore->PoolInventory()->AcquireInventorySample();
        sample->Indentifier = quint32(row->Identifier());
        sample->Model = quint32(row->Model);
        sample->Name = row->Name;
        sample->MajorType = quint32(row->MajorType);
        sample->TemplateID = quint32(row->Itemid);
        sample->ConsumeType = row->Type;
        sample->Integration = row->Integration;
        sample->UnlockLevel = row->Level;
        sample->IsVip = row->Isvip;
        sample->IsDisplay = row->Display;
        sample->Amount = row->Amount;
        sample->CostGold = row->Gold;
        sample->Discount = row->Discount;
        sample->VipLevel = row->Vip;
        sample->HotPrice = row->Hotprice;
        sample->IsHot = row->Ishot;
        sample->IsNew = row->Isnew;
        sample->Page = row->Page;
        sample->BuyTimes = row->Times;
        sample->SortID = 0;
        // Builds the item that a slot shows from the template and the amount. One template goes
        // in, so At(0) is the one wanted; TemplateID must have been set by now.
        sample->SetInventory(RowItems::Make({sample->TemplateID}, {quint32(row->Amount)}).At(0));
        samples.Add(sample);
    }
    return samples;
}
