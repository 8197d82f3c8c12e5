#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A text of the interface, by a key of CONST_SYSTEMLANGUAGE. `TUtilityString::GetText` gives it.
struct TSystemLanguage : TRow<CONST_DATEBASEVO::RESOURCEID_SystemLanguage> {
    QString IdKey, Desc;
    void Fields(FieldVisitor& v) override;

protected:
    QString FromXml(const QString& text) const override { return WithBrackets(text); }
};

// What a result code of the server means; the row's id is the code.
struct TErrorCode : TRow<CONST_DATEBASEVO::RESOURCEID_ErrorCode> {
    QString Desc;
    qint32 Type = 0; // 1: shown as a floating text, 2: as a dialog, else not at all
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
// The same for models that may be asked before the table is there: none, which counts as 0 and as an empty list.
inline Value ConfigValueOrNone(quint32 key) {
    const auto row = FindRow<TConfigValue>(key);
    return row ? row->Value : Value();
}
// The usual form of it: a whole number.
inline quint32 Configured(quint32 key) { return ConfigValueOrNone(key).ToUInt(); }
// Of a list, where the last entry counts for all that follow.
inline quint32 Configured(quint32 key, qsizetype index) {
    return AtOrLast(ConfigValueOrNone(key).AsList(), index).ToUInt();
}

// Parts of names for new characters. The game uses the first row.
struct TRandomName : TRow<CONST_DATEBASEVO::RESOURCEID_RandomName> {
    QString Urname, MenName, MenName2, FemaleName, FemaleName2; // with commas between them
    void Fields(FieldVisitor& v) override;

    QStringList LastNames, MaleNames, MaleNames2, FemaleNames, FemaleNames2;
    void Derive() override;
};

// An operator of the game, and the operator's picture.
struct TAgentStr : TRow<CONST_DATEBASEVO::RESOURCEID_AgentStr> {
    QString AgentName;
    quint32 Pic = 0;
    void Fields(FieldVisitor& v) override;
};

// A hint that offers to open a screen.
struct TPopTips : TRow<CONST_DATEBASEVO::RESOURCEID_PopTips> {
    quint32 Image = 0;
    QString Title, Tips;
    qint32 Panel = 0; // the screen
    QString OpenButton;
    qint32 DownLevel = 0, UpLevel = 0; // shown from the first to the last of these levels
    void Fields(FieldVisitor& v) override;

protected:
    QString FromXml(const QString& text) const override { return WithBrackets(text); }
};
