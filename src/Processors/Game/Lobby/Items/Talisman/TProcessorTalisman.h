/*
 * Declares the talisman window as a kind of workbench. The base asks it for tabs, items and
 * descriptions and hands the chosen action back to Perform, while the private methods each
 * describe one tab or answer one button.
 */
#pragma once

#include "Processors/Game/Lobby/Items/Smithy/TProcessorWorkbench.h"

// Talismans: worn, upgraded, turned into others, reborn and dissolved.
class TProcessorTalisman : public TProcessorWorkbench {
public:
    // The values are the tabs' places, so their order must be that of the captions which Tabs()
    // returns.
    enum { TAB_Equip, TAB_Upgrade, TAB_Transition, TAB_LevelUp, TAB_Resolve };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

    QStringList Tabs() const override;
    // Everything of the treasure category in question, as ItemsOf finds it; an empty list also
    // holds back the tutorial at mounting.
    QList<TInventory*> Items() override { return ItemsOf(CONST_INVENTORY::CATEGORY_Treasure); }
    QString Nothing() const override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 does) override;

private:
    static TWork DescribeUpgrade(const TEquipment& talisman);
    static TWork DescribeTransition(const TInventory& talisman);
    static TWork DescribeLevelUp(const TInventory& talisman);
    static TWork DescribeResolve(const TInventory& talisman);
    void AskForAttributes() const; // the heroes' may have changed
    void ButtonOnLost();
    void ButtonOnKillHeros();
};
