#pragma once

#include "Foundation/Common/TEntity.h"
#include "Logics/Inventories/TInventories.h"
#include "Platform/Value.h"

#include <QHash>

#include <functional>
#include <optional>

// One step of an activity that the tables configure: an ActiveList row, which says what can be claimed, and what the
// server says of it.
class TActivityAtom : public TEntity {
public:
    void Construct(quint32 identifier);

    quint32 StartTime = 0, EndTime = 0; // server time
    bool IsOn = false;
    qint32 ActiveStatus = 0; // above 0: to be claimed; Activity_CantReceive, Activity_AlreadyReceive

    quint32 Sort = 0, Price = 0;
    QStringList Tips;
    QList<Value> ConditionValue;         // what it takes: a sum to recharge, seconds to wait
    QList<TInventories> InventoriesVect; // its rewards; the first is shown
};

// An activity with its steps, by its type of CONST_ACTIVITY_MODE.
class TActivityAtoms : public TEntity {
public:
    void Construct(quint32 type);

    quint32 IconType = 0, SecondIconType = 0; // ICONTYPE_* of TActivityModes
    quint32 Sort = 0;
    QString LeftCaption;
    quint32 CheckTime = 0; // when the server is to be asked again, each day; as STimingCore shows it
    std::function<void()> ChgIconStatus;

    // Does it show an icon? Windows put that out when nothing is left to claim, until the server says something new.
    bool IsOn() const;
    void SetIsOn(bool on);

    qint32 Count() const { return qint32(FAtoms.size()); }
    Ptr<TActivityAtom> GetActivityAtomByIndex(qint32 index) const { return FAtoms.value(index).Get(); }
    Ptr<TActivityAtom> GetActivityAtomByIdentifier(quint32 identifier) const;
    void Add(TActivityAtom* atom) { FAtoms.append(atom); }
    void SortActivityAtoms();

private:
    QList<Ref<TActivityAtom>> FAtoms;
    QHash<quint32, qint32> Statuses() const; // by step
    std::optional<QHash<quint32, qint32>> FPutOut;
};

// All of them, in the order of their icons.
class TActivityModes {
public:
    static constexpr quint32 ICONTYPE_FirstRecharge = 1;
    static constexpr quint32 ICONTYPE_Recharge = 2;
    static constexpr quint32 ICONTYPE_ActivityInner = 3;
    static constexpr quint32 ICONTYPE_GiftBag = 4;
    static constexpr quint32 ICONTYPE_RechageCashBack = 5;
    static constexpr quint32 ICONTYPE_Second_FirstDay = 1; // within the gift bags
    static constexpr quint32 ICONTYPE_Second_Online = 2;
    static constexpr quint32 ICONTYPE_Second_Gold = 3;
    static constexpr quint32 ICONTYPE_Second_SevenDay = 4;

    qint32 Count() const { return qint32(FActivityModes.size()); }
    Ptr<TActivityAtoms> GetActivityAtomsByIndex(qint32 index) const { return FActivityModes.value(index).Get(); }
    Ptr<TActivityAtoms> GetActivityAtomsByIdentifier(quint32 type) const;
    Ptr<TActivityAtoms> GetActivityAtomsByType(quint32 iconType) const;
    Ptr<TActivityAtoms> GetActivityAtomsBySecondType(quint32 iconType, quint32 secondIconType) const;
    bool GetActivityIconIsOn(quint32 iconType) const;
    bool GetActivitySecondIconIsOn(quint32 iconType, quint32 secondIconType) const;

    void Add(TActivityAtoms* atoms) { FActivityModes.append(atoms); }
    void Delete(qint32 index) {
        if (index >= 0 && index < Count()) FActivityModes.removeAt(index);
    }
    void Clear() { FActivityModes.clear(); }
    void Sort(); // and the steps of each

private:
    template <class F> Ptr<TActivityAtoms> First(F&& matches) const;

    QList<Ref<TActivityAtoms>> FActivityModes;
};
