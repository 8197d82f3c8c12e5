#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The mid-autumn event: materials are exchanged for pets, one after the other.
class TMidAutumn : public TBaseActivity {
public:
    static constexpr quint32 BOX_COUNT = 5;
    static constexpr quint32 PET_COUNT = 3;

    TInventories ExchangeInventories; // what the player holds
    qint32 FreeTimes = 0, FreeBoxStatus = 0;
    TBoxes BoxVect = TBoxes(BOX_COUNT);
    TBoxes PetVect = TBoxes(PET_COUNT); // in their order, each for its ExchangeInventories
    qint32 TitleID = 0;

    void CheckChipIsEnough(); // opens the next pet
    void ChangeStatus() override { CheckChipIsEnough(); }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Free(FreeTimes).Costs(PlayPrice, PlayTenPrice);
        parts.Shop(BoxVect);
        parts.Heroes(PetVect)
            .Called(TAB_Pets)
            .Pays(ExchangeInventories)
            .Asks(CONST_NETWORK::PACKETID_CS_MidAutumn_ExchangePetReq);
        parts.Reward(FreeBoxStatus).Called(TAB_Free);
    }
};
