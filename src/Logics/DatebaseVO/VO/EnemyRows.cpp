/*
 * Maps enemies and their armies to rows, and in Derive merges the three battle rows of an army
 * into two lists that go by the same index.
 */
#include "Logics/DatebaseVO/VO/EnemyRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TEnemy::Fields(FieldVisitor& v) {
    v("Name", Name)("Type", Type)("Profession", Profession)("Quality", Quality)("Level", Level)("Sex", Sex)("Hp", Hp);
    v("Speed", Speed)("Anger", Anger)("State", State)("Normal", Normal)("Skill", Skill)("Effects", Effects);
    v("TalentId", TalentId)("IsBoss", Flag(IsBoss))("Soundid", Soundid)("Skillsound", Skillsound);
}

void TEnemyArmy::Fields(FieldVisitor& v) {
    v("Name", Name)("Front", Front)("Middle", Middle)("Back", Back)("Text", Text)("IsLeader", IsLeader);
}

void TEnemyArmy::Derive() {
    EnemyIdVect.clear();
    EnemyPosVect.clear();
    const auto add = [this](const QString& cell, QStringView row, quint32 position) {
        for (const quint32 enemy : Cells::List<quint32>(cell, row)) {
            // A repeated enemy is skipped before position moves on: 7, 8, 7 in front gives 7 at 1
            // and 8 at 2. One that already stands in front is not added again further back.
            if (EnemyIdVect.contains(enemy)) continue;
            EnemyIdVect += enemy;
            EnemyPosVect += position++;
        }
    };
    // Front and middle have five numbers each before they would run into those of the next row.
    add(Front, u"front", 1);
    add(Middle, u"middle", 6);
    add(Back, u"back", 11);
}

void FeatureEnemyRows(TFeatures& features) { AddRows<TEnemy, TEnemyArmy>(features); }
