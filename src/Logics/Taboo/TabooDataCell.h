#pragma once

#include "Platform/Object.h"

struct TTabooConfig;
struct TTabooAddition;

// A forbidden skill: in the bag, learned by a hero, or won in a battle.
class TabooDataCell : public Object {
public:
    qint32 Count = 1;      // held or won
    qint32 SkillCount = 1; // how many times a hero has learned it
    qint32 OriginalNum = 0;

    // Its rows. Each stays as it was when the table has none for the number.
    void SetValueById(quint32 identifier);
    quint32 Identifier() const; // of both rows; 0: none
    Ptr<TTabooConfig> ConfigureConfig() const { return FConfigureConfig; }
    Ptr<TTabooAddition> ConfigureAddition() const { return FConfigureAddition; }

private:
    Ptr<TTabooConfig> FConfigureConfig;
    Ptr<TTabooAddition> FConfigureAddition;
};
