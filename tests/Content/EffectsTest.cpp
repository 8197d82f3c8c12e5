/*
 * Holds the rows of SkillEffectConfig against the drawings in content/effects, which are found by
 * the Id at the start of their file name. Editing either one alone breaks the match.
 */
#include "content/Effects.h"

#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "tests/Game.h"
#include "tests/Tables.h"

#include <QDir>

class EffectsTest : public Game {};

TEST_F(EffectsTest, EachRowFitsItsDrawings) {
    Skins skins(u"content"_s);
    for (const TSkillEffectConfig* row : AddTable<TSkillEffectConfig>(u"SkillEffectConfig"_s)) {
        const QStringList found = QDir(u"content/effects"_s).entryList({u"%1-*.svg"_s.arg(row->Identifier())});
        ASSERT_EQ(found.size(), 1) << row->Identifier();
        const QString path = u"effects/"_s + found[0];
        EXPECT_EQ(MakeEffect(skins, path, quint32(row->Identifier())).Classes.size(), row->Frame())
            << path.toStdString();
        const QList<double> box = skins.Compose(path).Numbers(u"viewBox");
        // The pivot is the viewBox corner with its sign turned: a box from -30 -40 needs the pivot
        // (30, 40).
        EXPECT_EQ(QPointF(row->PivotX, row->PivotY), QPointF(-box[0], -box[1])) << path.toStdString();
    }
}
