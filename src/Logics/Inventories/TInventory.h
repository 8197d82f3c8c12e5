/*
 * Holds an item's name, icon number and quantity on top of a pooled entity. The setters store what
 * they get unchecked, and a new item has quantity 0.
 */
#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"

// An item of the game.
class TInventory : public TPooled<TEntity64> {
public:
    const QString& Name() const { return FName; }
    quint32 IDTexture() const { return FIDTexture; } // of its icon
    quint32 Quantity() const { return FQuantity; }
    void SetName(const QString& name) { FName = name; }
    void SetIDTexture(quint32 texture) { FIDTexture = texture; }
    void SetQuantity(quint32 quantity) { FQuantity = quantity; }

private:
    QString FName;
    quint32 FIDTexture = 0, FQuantity = 0;
};
