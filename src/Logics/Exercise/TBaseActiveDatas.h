#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// An event that has several parts, each on a tab of its window. A part keeps its number when another one goes.
class TBaseActiveDatas : public Object {
public:
    static constexpr qint32 ACTIVITY_1_ID = 1;
    static constexpr qint32 ACTIVITY_2_ID = 2;
    static constexpr qint32 ACTIVITY_3_ID = 3;
    static constexpr qint32 ACTIVITY_4_ID = 4;
    static constexpr qint32 ACTIVITY_5_ID = 5;

    QList<Ref<TBaseActivity>> Activities;
    qint32 ActiviteCount = 0; // at first
    qint32 ActivitiesCount() const { return qint32(Activities.size()); }

    // Of the event as a whole, where it has its own.
    qint32 BeginTime = 0, EndTime = 0;
    QStringList DescList, DescListNew; // as the server sent them, and to show
    void InitDescListNew() { TDescription::Resolve(DescList, DescListNew); }

    // None when there is no such part, or when it is of another class.
    template <class T = TBaseActivity> Ptr<T> GetActivityByIdentify(qint32 id) const {
        return dynamic_cast<T*>(GetActivityByIndex(GetActivityIndexByIdentify(id)).Get());
    }
    Ptr<TBaseActivity> GetActivityByIndex(qint32 index) const { return Activities.value(index).Get(); }
    qint32 GetActivityIndexByIdentify(qint32 id) const; // -1: none
    void RemoveActivityByIdentify(qint32 id);

    // To be called when a part has changed: sets its red dot, and says whether it is on.
    bool ChangeSingleActivityStatus(qint32 id);
    bool CheckStatus() const; // is any of them on?
};

// `class TDecActiveDatas : public TActiveDatas<TDecActive1, TDecActive2> {};`
template <class... Parts> class TActiveDatas : public TBaseActiveDatas {
public:
    void Construct() {
        Activities = {Create<Parts>()...};
        for (const auto& part : Activities) part->Identify = ++ActiviteCount;
    }
};
