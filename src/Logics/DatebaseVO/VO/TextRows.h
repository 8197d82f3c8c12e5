#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A text of the interface, by a key of CONST_SYSTEMLANGUAGE. `TUtilityString::GetText` gives it.
struct TSystemLanguage : TRow<CONST_DATEBASEVO::RESOURCEID_SystemLanguage> {
    QString IdKey, Desc;
    void Fields(FieldVisitor& v) override;
};

// A word that nobody may show to others. These rows have a file of their own.
struct TMaskword : TRow<CONST_DATEBASEVO::RESOURCEID_Maskword> {
    QString Name;
    void Fields(FieldVisitor& v) override;
};

// A value by which the game is tuned, by a key of CONST_CONFIGVALUE.
struct TConfigValue : TRow<CONST_DATEBASEVO::RESOURCEID_ConfigValue> {
    bool IsClient = true; // the file has no more of a row that is none of the client's
    QString ValueType, ValueText;
    void Fields(FieldVisitor& v) override;

    // A number, a list or a record; 0 when the row is none of the client's. The whole numbers are unsigned: -1 is
    // 4294967295, which ToInt takes for -1 and ToIntOrZero for 0.
    ::Value Value = 0;
    void Derive() override;
};

// `ConfigValue(SINGLE_COOLTIME).ToIntOrZero()`. Throws when there is no such row.
inline const Value& ConfigValue(quint32 key) { return FindRow<TConfigValue>(key)->Value; }
