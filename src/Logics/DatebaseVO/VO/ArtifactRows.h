#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/TJieXiObject.h"

// How an artifact is forged. An item that no such row names is none.
struct TLostsacredGenerate : TRow<CONST_DATEBASEVO::RESOURCEID_LostsacredGenerate> {
    quint32 ArtifactId = 0, NeedTreasurelevel = 0, CostlostItemCount = 0;
    void Fields(FieldVisitor& v) override;
};

// A level of an artifact.
struct TLostsacredUpgrade : TRow<CONST_DATEBASEVO::RESOURCEID_LostsacredUpgrade> {
    quint32 Itemid = 0, Level = 0, CostItemCount = 0, CostlostItemCount = 0, AddValue = 0;
    QString AddextraValue;       // `{"typeEffect":"3_120_0_0"}`: what this level gives
    QString AddextraValueclient; // the same for all levels
    QString Costsheart;
    void Fields(FieldVisitor& v) override;

    quint32 Category = 0, Value = 0, Percentage = 0, PercentType = 0;
    TJieXiObject JieXiObject;
    void Derive() override;
};
