#pragma once

#include "Components/Standard/TUITab.h"
#include "Logics/Campaign/TPoolCampaign.h"
#include "Processors/Game/Lobby/City/Campaign/TNodalWindow.h"

// A camp at its two difficulties: what it gives, and how far the player is in it. Once he has begun, only a reset lets
// him change the difficulty.
class TCampChoose : public TNodalWindow {
public:
    void Construct(TProcessorLobbyModule* plate);

    void SetCityID(quint32 camp, quint32 stage = 0); // shows it, at the difficulty that has begun, or at the stage's
    void Updata();                                   // out of the model

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    quint32 Stage() const;
    void DifficultyOnSwitch(qint32 difficulty);
    void ButtonOnEnter();
    void ButtonOnReset();
    void ButtonOnAuto();
    void ButtonOnClose() { SetVisible(false); }

    quint32 FCamp = 0;
    qint32 FDifficulty = TCampaign::Type_Noraml;
    Ref<TUITab> FTab;
    Ref<TUIShowItem> FRewards;
    Ptr<TextField> FTitle, FDescription, FLevel, FForce, FProgress;
    TUIButton FReset, FAuto;
};
