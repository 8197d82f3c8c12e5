#pragma once

#include "Platform/Value.h"

// The privilege, which the player activates for some time and which grows with use. Each level grants more of what
// other features give: free uses, experience, attributes.
class QuandrisSevrinData {
public:
    // What a privilege is for.
    static constexpr qint32 TYPE_Smithy = 1;
    static constexpr qint32 TYPE_Arena = 2;
    static constexpr qint32 TYPE_GroupBattle = 4;
    static constexpr qint32 TYPE_Experience = 5; // percent, in battles of the campaign
    static constexpr qint32 TYPE_Attributes = 7;
    static constexpr qint32 TYPE_Taboo = 10;
    // IsLongTime.
    static constexpr qint32 STATE_RunOut = 7;
    static constexpr qint32 STATE_Running = 8;

    // Set from the tables by its window. Of each option to buy, an entry.
    QList<Value> ExpArr, GoldArr, TimeArr, BeforeGoldArr;
    qint32 BeforeValue = 0;
    QList<quint32> NiJiBuyCounGold; // of more group battles

    qint32 OpenState = 0;         // 0: not activated
    qint32 IsLongTime = 0;        // STATE_*, as the server last said; 0: unknown
    quint32 EndTime = 0;          // server time
    bool IsCanGetReward = false;  // the day's reward was taken
    bool CheckStatus() const;     // it waits to be taken
    qint32 RoleCurAtPosition = 0; // the battle being fought, or the last one: BattleType_*
    bool IsSelectDoubel = false;
    bool IsCanOpenpanel = false; // the next state opens the panel

    quint32 CurExp = 0, CurLevelAllExp_ = 0; // experience, and that of the level as the server counts it
    qint32 CurLevel() const { return FCurLevel; }
    void SetCurLevel(qint32 level); // and what follows from it:
    qint32 CurPoint = 0;
    quint32 OneDAY = 0; // the daily reward
    quint32 CurNeedExp = 0;
    quint32 PerLevelAllExp = 0, CurLevelAllExp = 0, NextLevelAllExp = 0; // up to the level before, this and the next
    qint32 NextLevel = 0;
    bool IsHighestLevel = false;

    // Attributes that the level gives, and how many uses of each type are spent.
    QList<qint32> PropertyTypeVec, PropertyValueVec;
    QList<qint32> Type_Count_Vector = QList<qint32>(15);

    // What the level grants of a type: 0 for nothing. The first looks at what came with this very level, the others
    // also at what came before: the most, while the privilege runs, and the latest.
    qint32 GetValueByType(qint32 type) const;
    qint32 GetMaxValueByType(qint32 type) const;
    qint32 GetValueByTypeCopy(qint32 type) const;
    QString getArrByType(qint32 type) const; // the attributes that came with this level, as the table has them
    qint32 GetExpByExp(qint32 exp) const;    // the share of a battle's experience that is due to the privilege

    // Requests: how many uses of a type are spent, how the privilege stands, and more group battles.
    void C_S_Privilege(qint32 type) const;
    void InitilizationBackFun() const;
    void C_S_RenJie(qint32 count = 1) const;

private:
    qint32 FCurLevel = 0;
};
