/*
 * Declares two variants of the workbench that differ in where their items come from: one offers
 * the recipes, the other only the piece handed in as context. Both supply the base with items,
 * descriptions and the action, and take the server's answer by packet.
 */
#pragma once

#include "Processors/Game/Lobby/Smithy/TProcessorWorkbench.h"

// Makes equipment by recipes.
class TProcessorMakeEquip : public TProcessorWorkbench {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;

    QList<TInventory*> Items() override { return Recipes(); }
    TWork Describe(TInventory& item) override { return DescribeRecipe(item); }
    void Perform(TInventory& item, qint32 action) override;

private:
    void PerformPacket_SC_Equip_Make(TPacket& packet);

    // Set by Perform when the request goes out and emptied by the next answer, whether good or
    // bad.
    Held<TInventory> FMade; // on its way
};

// Turns one piece into a better one: the item that the link is about.
class TProcessorEquipAdvanced : public TProcessorWorkbench {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    // An object that is no TInventory, or null, clears the context, and Items then returns an
    // empty list.
    void SetContext(Object* context) { FContext = dynamic_cast<TInventory*>(context); }
    // Agrees to open whatever the context is, even if the cast has left none.
    bool ShortcutOpens(Object* context) override {
        SetContext(context);
        return true;
    }

protected:
    void PacketRegisterRoutines() override;

    QList<TInventory*> Items() override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 action) override;

private:
    void PerformPacket_SC_Equip_Advanced(TPacket& packet);

    Held<TInventory> FContext;
};
