/*
 * Checks the tables against each other and against the picture folders. CheckLinks loads them into
 * a Content and runs the two lists, LINKS and RANGES, and then the checks that need more than one
 * column. EachCell feeds the cells to most of these checks, and Numbers keeps what each place
 * offers. Faults are gathered and thrown together at the end, so one run names them all.
 */
#include "content/Links.h"

#include "Platform/Value.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Strings/STRING_COMMON.h"

#include <QDir>
#include <QRegularExpression>
#include <QSet>

namespace {
// Each number that is found in a column (0 is none) has a row in the table, or a picture in the folder.
struct Link {
    // Number is a pattern whose first group is the number. Place is a table, a folder if it ends
    // in a slash, or several places with a space between, of which one has to know the number.
    Text Table, Column, Number, Place;
};
constexpr Text ALL = u"([0-9]+)";
// The underscore keeps the amounts out: the example gives 14100102 and 14100105, but not 5 and 1.
// Check also knows by this very pattern that a cell must have the form of an item list.
constexpr Text ITEMS = u"([0-9]+)_"; // 14100102_5|14100105_1: items, and how many of each
// A row whose table or column isn't among the tables checks nothing and reports nothing, so the
// names here have to follow the tables.
constexpr Link LINKS[] = {
    // Who: a face, a figure.
    {u"BaseHero", u"Id", ALL, u"RoleModel"},
    {u"Enemy", u"Id", ALL, u"RoleModel"},
    {u"NPC", u"Id", ALL, u"RoleModel"},
    {u"RoleModel", u"Model", ALL, u"textures/Model/"},
    {u"RoleModel", u"RoleStyle", ALL, u"textures/LargeIcon/"},
    {u"RoleModel", u"RoleHead", ALL, u"textures/HeadIcon/"},
    {u"RoleModel", u"RoleHead", ALL, u"textures/SmallIcon/"},
    {u"Tavern_Warrior", u"AwardId", ALL, u"BaseHero"},
    // How they strike.
    {u"BaseHero", u"NormalAttack", ALL, u"SkillConfig"},
    {u"BaseHero", u"Active", ALL, u"SkillConfig"},
    {u"BaseHero", u"Talent", ALL, u"HeroTalent"},
    {u"Enemy", u"Normal", ALL, u"SkillConfig"},
    {u"Enemy", u"Skill", ALL, u"SkillConfig"},
    {u"Enemy", u"TalentId", ALL, u"HeroTalent"},
    {u"SkillConfig", u"Icon", ALL, u"textures/SkillPicture/"},
    {u"", u"", u"[eE]ffectId\":([0-9]+)", u"SkillEffectConfig"},
    {u"SkillEffectConfig", u"Id", ALL, u"effects/"},
    // Things, and what gives them.
    {u"Article", u"Picture", ALL, u"textures/Inventory/"},
    {u"BaseEquip", u"Id", ALL, u"Article"},
    {u"BaseEquip", u"SuitId", ALL, u"Suit"},
    {u"EquipGenerate", u"Id", ALL, u"BaseEquip"},
    {u"EquipGenerate", u"Datum", ITEMS, u"Article"},
    {u"EquipUpgrade", u"Datum", ITEMS, u"Article"},
    {u"NewornamentGenerate", u"Datum", ITEMS, u"Article"},
    {u"OrnamentBuildConsume", u"CostItems", ITEMS, u"Article"},
    {u"MasterStone", u"Costjheart", ITEMS, u"Article"},
    {u"ItemMall", u"Itemid", ITEMS, u"Article"},
    {u"ItemMall", u"Needid", ITEMS, u"Article"},
    {u"ConsumeVip", u"DailyAward", ITEMS, u"Article"},
    {u"ConsumeVip", u"VipPack", ITEMS, u"Article"},
    {u"ConsumeVip", u"DailyItem", ITEMS, u"Article"},
    {u"Mall", u"Itemid", ALL, u"Article"},
    {u"NewMall", u"Itemid", ALL, u"Article"},
    {u"", u"", u"\"type\":1,\"code\":([0-9]+)", u"Article"},
    // Stages.
    {u"City", u"Last", ALL, u"BlockPoint Single"},
    {u"BlockPoint", u"Campaign", ALL, u"City"},
    {u"BlockPoint", u"NextPoint", ALL, u"BlockPoint"},
    {u"", u"BigImage", ALL, u"textures/MiddlePicture/"},
    {u"", u"Army", ALL, u"EnemyArmy"},
    {u"", u"Armyid", ALL, u"EnemyArmy"},
    {u"EnemyArmy", u"Front", ALL, u"Enemy"},
    {u"EnemyArmy", u"Middle", ALL, u"Enemy"},
    {u"EnemyArmy", u"Back", ALL, u"Enemy"},
    {u"EnemyArmy", u"IsLeader", ALL, u"Enemy"},
    // Quests, and what is said.
    {u"Task", u"PreTaskId", ALL, u"Task"},
    {u"Task", u"StartNpcId", ALL, u"NPC"},
    {u"Task", u"FinishNpcId", ALL, u"NPC"},
    {u"Task", u"Complete", u"\"campId\":([0-9]+)", u"BlockPoint Single"},
    {u"Task", u"Plot", u"\\b[0-9]_[0-9]_[0-9]_([0-9]+)", u"DialogueScript"},
    {u"DialogueScript", u"Talk", u"Icon\":([0-9]+)", u"RoleModel"},
    {u"DialogueScript", u"Talk", u"\"info\":([0-9]+)", u"TaskDramaDialogue"},
};

// What a column can hold.
struct Range {
    // Both ends are allowed.
    Text Table, Column;
    qint64 Least, Most;
};
// Qualities count from 0, so the highest is one below their number.
constexpr qint64 QUALITIES = CONST_COMMON::QUALITYCOLOR_INDEX.Count() - 1;
constexpr Range RANGES[] = {
    {u"Article", u"Quality", 0, QUALITIES},
    {u"BaseHero", u"Quality", 0, QUALITIES},
    {u"BaseHero", u"Awakequality", 0, QUALITIES},
    {u"BaseHero", u"Profession", CONST_CHARACTER::PROFESSION_Agility, CONST_CHARACTER::PROFESSION_Warlock},
    {u"Enemy", u"Quality", 0, QUALITIES},
    {u"Enemy", u"Profession", 0, STRING_COMMON::TYPE_PROFESSIONS.Count() - 1},
};

// The tables by their bare names, and the faults found in them so far.
class Content {
public:
    Content(const QString& folder, const QList<TableText>& tables) : FFolder(folder) {
        for (const TableText& table : tables)
            FTables.insert(QFileInfo(table.Name).completeBaseName(), ReadTable(table));
    }

    void Check(const Link& link) {
        // An empty cell and a lone 0 stand for no items. 14100102 without an amount is a fault;
        // the number pattern alone would find nothing in it and let it pass.
        static const QRegularExpression items(u"^(0|[0-9]+_[0-9]+(\\|[0-9]+_[0-9]+)*)?$"_s);
        const QRegularExpression number(link.Number);
        EachCell(link.Table, link.Column, [&](const QString& who, const QString& cell) {
            if (link.Number == ITEMS && !items.match(cell).hasMatch())
                Faults += u"%1 is like 14100102_5|14100105_1, and can't be \"%2\""_s.arg(who, cell);
            // A cell can name several numbers, and each is looked up: 12|15 gives 12 and 15.
            for (const auto& found : number.globalMatch(cell)) Check(who, found.captured(1).toUInt(), link.Place);
        });
    }
    // Unlike in a link, 0 is not skipped here. An empty cell reads as 0, so it passes only where 0
    // lies in the range.
    void Check(const Range& range) {
        EachCell(range.Table, range.Column, [&](const QString& who, const QString& cell) {
            if (const qint64 number = cell.toLongLong(); number < range.Least || number > range.Most)
                Faults += u"%1 can't be %2: there are %3 to %4"_s.arg(who, cell).arg(range.Least).arg(range.Most);
        });
    }

    // An attack without a script shows a plain blow.
    void CheckScripts(const QString& table, const QString& attack, const QString& scripts) {
        const QList<TableRow>& skills = FTables[u"SkillConfig"_s].Rows;
        for (const TableRow& row : FTables[table].Rows) {
            const QString skill = Cell(table, row, attack);
            const auto known = std::ranges::find(skills, skill.toUInt(), &TableRow::Id);
            // An attack without a row in SkillConfig is left to LINKS, which has the same four
            // columns; else it would be reported twice.
            if (known == skills.end()) continue;
            // The scripts are keyed by the skill's SkillId, not by the Id that the attack names.
            const QString key = Cell(u"SkillConfig"_s, *known, u"SkillId"_s);
            if (!Value::FromJsonOrNone(Cell(table, row, scripts)).Has(key))
                Faults += u"%1%2 is %3, but %4 has no \"%5\""_s.arg(row.Place, attack, skill, scripts, key);
        }
    }
    // For LINKS a PreTaskId of 0 is simply none, so side quests need this check of their own. An
    // empty cell counts as 0 too.
    void CheckSideQuests() {
        for (const TableRow& row : FTables[u"Task"_s].Rows)
            if (Cell(u"Task"_s, row, u"Type"_s).toUInt() == CONST_QUEST::QuestCategory_Branch &&
                Cell(u"Task"_s, row, u"PreTaskId"_s).toUInt() == 0)
                Faults += row.Place + u"a side quest needs a PreTaskId: else it never comes, nor do those below it"_s;
    }
    // All rooms are read before the first warrior is checked, since any room may serve his grade.
    // With {"wineLv":[1,2]} as the only room, a warrior of grade 3 is a fault.
    void CheckTavern() {
        QSet<quint32> grades;
        EachCell(u"Tavern_Grade", u"WineLv", [&](const QString&, const QString& cell) {
            const QList<Value> served = Value::FromJsonOrNone(cell)[u"wineLv"].AsList();
            for (const Value& grade : served) grades += grade.ToUInt();
        });
        EachCell(u"Tavern_Warrior", u"Grade", [&](const QString& who, const QString& cell) {
            if (!grades.contains(cell.toUInt()))
                Faults += u"%1 is %2, which no room in Tavern_Grade.txt has in its WineLv"_s.arg(who, cell);
        });
    }
    QStringList Faults;

private:
    // Without a table it is this column of any, without a column any of them.
    void EachCell(Text inTable, Text column,
                  const std::function<void(const QString& who, const QString& cell)>& check) {
        for (const auto& [name, table] : FTables.asKeyValueRange()) {
            if (inTable.Length() > 0 && !(inTable == name)) continue;
            // Id is kept apart from the other cells, so it is put in front and column i is cell i
            // - 1. Spaces are taken out of each cell, which is why the patterns in LINKS are
            // written without them.
            const QStringList columns = QStringList{u"Id"_s} + table.Columns;
            for (qsizetype i = 0; i < columns.size(); ++i)
                if (column.Length() == 0 || column == columns[i])
                    for (const TableRow& row : table.Rows)
                        check(row.Place + columns[i],
                              i ? QString(row.Cells[i - 1]).remove(u' ') : QString::number(row.Id));
        }
    }
    // Gives an empty string for an unknown table or column: indexOf is then -1, and value() takes
    // an index out of range.
    QString Cell(const QString& table, const TableRow& row, const QString& column) const {
        return row.Cells.value(FTables[table].Columns.indexOf(column));
    }

    // 0 means that nothing is named. For two places the text is put together around the space:
    // "BlockPoint Single" becomes "BlockPoint.txt or Single" and gets its last .txt from the form.
    void Check(const QString& who, quint32 number, const QString& place) {
        if (!number || Numbers(place).contains(number)) return;
        const QString form = place.endsWith(u'/') ? u"%1 names %2, but there is no %3%2-NAME.svg"_s
                                                  : u"%1 names %2, which has no row in %3.txt"_s;
        Faults += form.arg(who, QString::number(number), QString(place).replace(u" "_s, u".txt or "_s));
    }

    // Reads a place once and keeps it under its whole text, so "BlockPoint Single" is one entry
    // with the numbers of both. The reference holds until another place is added; the caller uses
    // it at once.
    const QSet<quint32>& Numbers(const QString& places) {
        if (const auto known = FNumbers.constFind(places); known != FNumbers.constEnd()) return *known;
        QSet<quint32>& numbers = FNumbers[places];
        for (const QString& place : places.split(u' ')) {
            // Each place is tried as a table and as a folder. value() gives an empty table for a
            // folder's name, where operator[] would add one to the map that EachCell is walking
            // through.
            for (const TableRow& row : FTables.value(place).Rows) numbers += row.Id;
            for (const QString& file : QDir(FFolder + u'/' + place).entryList({u"*.svg"_s}))
                numbers += file.section(u'-', 0, 0).toUInt();
        }
        return numbers;
    }

    QString FFolder;
    QMap<QString, TableContent> FTables;
    QHash<QString, QSet<quint32>> FNumbers;
};
} // namespace

// The order of the checks only sets the order of the lines in the failure.
void CheckLinks(const QString& content, const QList<TableText>& tables) {
    Content all(content, tables);
    for (const Link& link : LINKS) all.Check(link);
    for (const Range& range : RANGES) all.Check(range);
    for (const QString& attack : {u"NormalAttack"_s, u"Active"_s})
        all.CheckScripts(u"BaseHero"_s, attack, u"AttackEffect"_s);
    for (const QString& attack : {u"Normal"_s, u"Skill"_s}) all.CheckScripts(u"Enemy"_s, attack, u"Effects"_s);
    all.CheckSideQuests();
    all.CheckTavern();
    if (!all.Faults.isEmpty()) throw Failure(all.Faults.join(u'\n'));
}
