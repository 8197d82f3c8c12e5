#pragma once

#include "Components/Standard/TUIPanel.h"
#include "Processors/Game/Lobby/Common/Widgets/TMakingList.h"
#include "Processors/Game/Lobby/Common/Widgets/TStageCards.h"
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TransmigrationTrialPackets.h"

struct TEpicConfig;

// A page of the trial for epic equipment.
class TTransmigrationPanel : public TUIPanel {
public:
    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

protected:
    static TTransmigrationTrialData& Trial();
    template <class List> void ShowTips(List& list) { // of its items
        list.OnItemOver = [this](TInventory& item) { OnItemOver(item); };
        list.OnItemOut = [this] { OnItemOut(); };
    }
};

// The chapters, and the stages of one of them.
class TProcessorWindowTransmigrationTrial : public TTransmigrationPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* campaigns, const Skin& stages);
    void SetVisible(bool visible) override;
    void Update();
    void Show(quint32 campaign); // its stages
    void RoleReset();            // back to the chapters

    std::function<void(quint32 stage)> OnFight, OnSweep;
    std::function<void(quint32 campaign, qint32 price)> OnReset;
    std::function<void()> ShowChangeView;

private:
    void UpdateCampaigns();
    void UpdateStages(const TEpicConfig& campaign);
    void ButtonOnBack() { RoleReset(); }
    void ButtonOnReset() { OnReset(FCampaign, FPrice); }
    void ButtonOnChange() { ShowChangeView(); }

    quint32 FCampaign = 0; // whose stages show
    qint32 FPrice = 0;     // of its next reset
    Ref<TUIList> FCampaigns;
    Ref<TStageCards> FCards;
    DisplayContainer* FChapters = nullptr;
    Skin FStages{nullptr, nullptr};
};

// Epic equipment by its recipes.
class TProcessorWindowTransmigrationMakeEquip : public TTransmigrationPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update();
    std::function<void(quint32 article)> OnMake;

private:
    Ref<TMakingList> FList;
};

// Casts a piece that the player has into one of the gods.
class TProcessorWindowTransmigrationMakeEquipAdvanced : public TTransmigrationPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void SetSelectContext(const Object* context); // the piece that he has in mind, if any, comes first
    std::function<void(const TInventoryKey& piece)> OnCast;

private:
    Ref<TMakingList> FList;
};

// Points against pieces.
class TUIChange : public TTransmigrationPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update();
    std::function<void(quint32 offer)> OnChange;

private:
    void ButtonOnClose() { SetVisible(false); }
    Ref<TUIList> FOffers;
};
