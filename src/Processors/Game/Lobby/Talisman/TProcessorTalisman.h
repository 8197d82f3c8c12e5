/*
 * Declares the talisman bench, which fills in the tabs, items, descriptions and actions that
 * TProcessorWorkbench leaves to its children. Ways out to other panels go through callbacks that
 * the owner sets.
 */
#pragma once

#include "Processors/Game/Lobby/Smithy/TProcessorWorkbench.h"

// Talismans: worn, upgraded, turned into others, reborn and dissolved.
class TProcessorTalisman : public TProcessorWorkbench {
public:
    // These are positions in the list that Tabs() returns, so the captions must stay in the same
    // order.
    enum { TAB_Equip, TAB_Upgrade, TAB_Transition, TAB_LevelUp, TAB_Resolve };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

    std::function<void()> OnUpdateHerosBaseAttributeReq; // the heroes' attributes may have changed
    std::function<void()> OnGoToKillHeros, GoToLostPanelFunction;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

    QStringList Tabs() const override;
    QList<TInventory*> Items() override { return ItemsOf(CONST_INVENTORY::CATEGORY_Treasure); }
    QString Nothing() const override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 does) override;

private:
    // The descriptions are static: they depend on the talisman and the tables, not on the state of
    // the bench.
    static TWork DescribeUpgrade(const TEquipment& talisman);
    static TWork DescribeTransition(const TInventory& talisman);
    static TWork DescribeLevelUp(const TInventory& talisman);
    static TWork DescribeResolve(const TInventory& talisman);
    void AskForAttributes() const;
    void ButtonOnLost() { Call(GoToLostPanelFunction); }
    void ButtonOnKillHeros() { Call(OnGoToKillHeros); }
    // The callbacks are optional; calling an empty std::function would throw.
    static void Call(const std::function<void()>& function) {
        if (function) function();
    }
};
