#include "content/Links.h"

#include <QDir>
#include <QRegularExpression>
#include <QSet>

namespace {
// Each number that is found in a column (0 is none) has a row in the table, or a picture in the folder. Without a table
// it is this column of any, without a column any of them.
struct Link {
    Text Table, Column, Number, Place;
};
constexpr Text ALL = u"([0-9]+)";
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
    {u"EquipGenerate", u"Datum", u"([0-9]+)_", u"Article"},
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

class Content {
public:
    Content(const QString& folder, const QList<TableText>& tables) : FFolder(folder) {
        for (const TableText& table : tables)
            FTables.insert(QFileInfo(table.Name).completeBaseName(), ReadTable(table));
    }

    void Check(const Link& link) {
        const QRegularExpression number(link.Number);
        for (const auto& [name, table] : FTables.asKeyValueRange()) {
            if (link.Table.Length() > 0 && !(link.Table == name)) continue;
            const QStringList columns = QStringList{u"Id"_s} + table.Columns;
            for (qsizetype i = 0; i < columns.size(); ++i)
                if (link.Column.Length() == 0 || link.Column == columns[i])
                    for (const TableRow& row : table.Rows) {
                        const QString cell = i ? QString(row.Cells[i - 1]).remove(u' ') : QString::number(row.Id);
                        for (const auto& found : number.globalMatch(cell))
                            Check(row.Place + columns[i], found.captured(1).toUInt(), link.Place);
                    }
        }
    }
    QStringList Missing;

private:
    void Check(const QString& who, quint32 number, const QString& place) {
        if (!number || Numbers(place).contains(number)) return;
        const QString form = place.endsWith(u'/') ? u"%1 names %2, but there is no %3%2-NAME.svg"_s
                                                  : u"%1 names %2, which has no row in %3.txt"_s;
        Missing += form.arg(who, QString::number(number), QString(place).replace(u" "_s, u".txt or "_s));
    }

    const QSet<quint32>& Numbers(const QString& places) {
        if (const auto known = FNumbers.constFind(places); known != FNumbers.constEnd()) return *known;
        QSet<quint32>& numbers = FNumbers[places];
        for (const QString& place : places.split(u' ')) {
            for (const TableRow& row : FTables.value(place).Rows) numbers += row.Id;
            for (const QString& file : QDir(FFolder + u'/' + place).entryList({u"*.svg"_s}))
                numbers += file.section(u'-', 0, 0).toUInt();
        }
        return numbers;
    }

    QString FFolder;
    QMap<QString, TableRows> FTables;
    QHash<QString, QSet<quint32>> FNumbers;
};
} // namespace

void CheckLinks(const QString& content, const QList<TableText>& tables) {
    Content all(content, tables);
    for (const Link& link : LINKS) all.Check(link);
    if (!all.Missing.isEmpty()) throw Failure(all.Missing.join(u'\n'));
}
