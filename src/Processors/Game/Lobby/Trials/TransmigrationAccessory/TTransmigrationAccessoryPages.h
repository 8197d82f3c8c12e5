#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/Inventories/TEquipment.h"
#include "Logics/TransmigrationAccessory/TTransmigrationAccessoryData.h"

// The pages of the accessory trial. They show what there is, and ask their window for the rest.
class TTransmigrationAccessoryPage : public TUIPanel {
public:
    virtual void Update() = 0; // after whatever has changed

    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

protected:
    Ref<TUIList> MakeList(const Skin& clip);
    static quint32 Owned(quint32 article); // in the bag
    static bool HasAll(const QList<quint32>& articles, const QList<quint32>& quantities);
};

// Campaigns, and the stages of the one that the player has gone into.
class TProcessorWindowTransmigrationAccessory : public TTransmigrationAccessoryPage {
public:
    std::function<void(quint32 stage)> OnChallenge, OnAutoFight;
    std::function<void(quint32 campaign, qint32 gold)> OnReset;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update() override;
    void ShowCampaigns() { ShowStages(0); }

private:
    void ShowStages(quint32 campaign);
    void ButtonOnBack() { ShowCampaigns(); }
    void ButtonOnReset();
    Ptr<TAccessoryCampaign> Campaign() const;
    qint32 ResetPrice() const; // none left: -1
    void UpdateStages();

    Ref<TUIList> FCampaigns, FStages;
    quint32 FCampaign = 0; // 0: all show
    quint32 FNext = 0;     // the stage that was last turned to
};

// Accessories to be made of materials; the advanced ones take another accessory, too.
class TProcessorWindowTransmigrationAccessoryMake : public TTransmigrationAccessoryPage {
public:
    std::function<void(quint32 article)> OnMake;

    void Construct(TUIComponent* window, DisplayContainer* clip, bool advanced);
    void Update() override;
    void SetMaking(bool making); // nothing else can be made meanwhile

private:
    Ref<TUIList> FRecipes;
    bool FAdvanced = false, FMaking = false;
};

// The accessories in the bag, and what their next level takes.
class TProcessorWindowTransmigrationAccessoryUpgrade : public TTransmigrationAccessoryPage {
public:
    std::function<void(TInventory&)> OnUpgrade;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update() override;

private:
    Ref<TUIList> FAccessories;
};
