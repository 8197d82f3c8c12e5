/*
 * Declares two workbench windows that differ in where their items come from: one lists the
 * recipes, the other offers just the piece it was given as context. That context must be set
 * before Items is asked, which ShortcutOpens does on the way in.
 */
#pragma once

#include "Processors/Game/Lobby/Items/Smithy/TProcessorWorkbench.h"

// Makes equipment by recipes.
class TProcessorMakeEquip : public TProcessorWorkbench {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;

    QList<TInventory*> Items() override { return Recipes(); }
    TWork Describe(TInventory& item) override { return DescribeRecipe(item); }
    void Perform(TInventory& item, qint32 does) override;
};

// Turns one piece into a better one: the item that the link is about.
class TProcessorEquipAdvanced : public TProcessorWorkbench {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    // A context of another type casts to null, which leaves Items empty.
    void SetContext(Object* context) { FContext = dynamic_cast<TInventory*>(context); }
    bool ShortcutOpens(Object* context) override {
        SetContext(context);
        return true;
    }

protected:
    QList<TInventory*> Items() override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 does) override;
    QString Nothing() const override;

private:
    Held<TInventory> FContext;
};
