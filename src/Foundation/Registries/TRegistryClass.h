#pragma once

#include "Foundation/Registries/TClass.h"

#include <QList>

// Classes in the order of their registration. What is absent is -1 as a position, 0 as an identifier, else none.
class TRegistryClass {
public:
    qint32 Count() const { return qint32(FClasses.size()); }
    TClass GetClassByIndex(qint32 index) const { return FClasses.value(index); }
    qint32 GetIndexByClass(const TClass& wanted) const { return qint32(FClasses.indexOf(wanted)); }
    // By the object's own class; an object of a class derived from a registered one is not found.
    qint32 GetIndexByInstance(const Object& instance) const { return GetIndexByClass(TClass(typeid(instance))); }
    TClass GetClassByInstance(const Object& instance) const { return GetClassByIndex(GetIndexByInstance(instance)); }

protected:
    TRegistryClass() = default;
    QList<TClass> FClasses;
};

// A class goes by its position.
class TRegistryClassAutomatic : public TRegistryClass {
public:
    qint32 Register(const TClass& added); // gives its position, also when it was there before
};

// A class goes by an identifier that its user chooses. Identifiers and classes can each be registered once.
class TRegistryClassManual : public TRegistryClass {
public:
    virtual ~TRegistryClassManual() = default;
    // A registry that is to stay closed replaces this and refuses.
    virtual bool Register(quint32 identifier, const TClass& added) { return RegisterClass(identifier, added); }

    quint32 GetIdentifierByIndex(qint32 index) const { return FIdentifiers.value(index); }
    qint32 GetIndexByIdentifier(quint32 identifier) const { return qint32(FIdentifiers.indexOf(identifier)); }
    TClass GetClassByIdentifier(quint32 identifier) const { return GetClassByIndex(GetIndexByIdentifier(identifier)); }
    quint32 GetIdentifierByClass(const TClass& wanted) const { return GetIdentifierByIndex(GetIndexByClass(wanted)); }
    quint32 GetIdentifierByInstance(const Object& instance) const {
        return GetIdentifierByIndex(GetIndexByInstance(instance));
    }

protected:
    virtual bool RegisterClass(quint32 identifier, const TClass& added);

private:
    QList<quint32> FIdentifiers;
};
