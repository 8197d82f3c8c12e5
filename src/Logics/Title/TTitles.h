#pragma once

#include "Logics/DatebaseVO/VO/Json/Bonuses.h"
#include "Platform/Object.h"

#include <QList>

// A title that the player has or could have.
class TTitle : public Object {
public:
    quint32 Identifier = 0; // its row in the table of titles
    QString TitleName, TitleSource;
    quint32 VipLevel = 0, Level = 0; // that it takes
    QList<quint32> LastTime;
    quint32 Type = 0, ImageId = 0;
    quint32 EndTime = 0;
    quint32 IsEquiped = 0; // 1: worn
    QList<TAddValue> AddValues;
};

class TTitles : public Object {
public:
    bool HasNewTitle = false;

    qint32 Count() const { return qint32(FTitles.size()); }
    void Add(TTitle* title) { FTitles.append(title); }
    Ptr<TTitle> GetTitleByIndex(qint32 index) const { return FTitles.value(index); }
    Ptr<TTitle> GetTitleByIdentifier(quint32 identifier) const;
    void DeleteTitleByIdentifier(quint32 identifier);
    void Clear() { FTitles.clear(); }

    void SetEquipTitle(quint32 identifier); // 0: none
    void Sort();                            // the worn one, then by number

private:
    QList<Ref<TTitle>> FTitles;
};
