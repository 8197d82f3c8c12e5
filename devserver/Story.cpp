/*
 * Follows a player's quests and works out what fights and daily deeds pay. Won counts victories
 * for the accepted quests that ask for the stage, and IsDone compares the count with the goal in
 * the Task table.
 */
#include "devserver/Story.h"

#include "Resources/Constants/CONST_FRESHGUIDE.h"
#include "devserver/Announce.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"

using namespace CONST_FRESHGUIDE;

namespace {
Value GoalOf(quint32 quest) { // a stage, and how many times it is to be won
    return EntriesOf(TableCells(u"Task"_s)[quest][u"Complete"_s], u"task").value(0);
}
} // namespace

quint32 ExperienceOf(quint32 level) { return TableCells(u"HeroExp"_s).value(level)[u"NeedExp"_s].toUInt(); }

quint32 ExperienceOfFight(quint32 stage) { return ExperienceOf(stage) / 5 + 40; }

// Level 10 gives 260; from level 120 on it stays at 2460.
quint32 SilverOfFight(quint32 level) {
    constexpr quint32 highest = 120; // whoever was reborn gets no more
    return 60 + 20 * std::min(level, highest);
}

// At level 10 this is 780 silver and a tenth of the experience that the level needs. The reward is
// given even if he is offline; then just the announcement is left out.
void PayForDay(Player& player, const QString& deed) {
    const quint32 silver = 3 * SilverOfFight(player.Level()), experience = ExperienceOf(player.Level()) / 10;
    player.Reward({{0, 0, silver}, {2, 0, experience}});
    if (player.Connection)
        Announce(*player.Connection, u"%1: %2 de prata e %3 de EXP!"_s.arg(deed).arg(silver).arg(experience));
}

Story& Story::Of(const GamePlayer& player) { return Player::Of(player).Progress; }

void Story::Won(quint32 stage, qint32 times) {
    for (const quint32 quest : Accepted)
        if (GoalOf(quest)[u"campId"].ToUInt() == stage) Wins[quest] += times;
}

void Story::SkipToTheEnd() {
    constexpr quint32 LINE_Main = 1;
    *this = {};
    quint32 last = 0;
    // The last main quest must be known before the second pass, which finishes all quests but this
    // one and those that directly follow it.
    for (const auto& quest : TableRows(u"Task"_s))
        if (quest[u"Type"_s].toUInt() == LINE_Main) last = quest[u"Id"_s].toUInt();
    for (const auto& quest : TableRows(u"Task"_s))
        if (quest[u"Id"_s].toUInt() != last && quest[u"PreTaskId"_s].toUInt() != last)
            Finished += quest[u"Id"_s].toUInt();
    Guide = FormatString_FreshGuide.Arg(FRESHGUIDE_ENDID, QString(FunctionGuideInitString).replace(u'0', u'1'));
}

bool Story::IsDone(quint32 quest) const {
    return Accepted.contains(quest) && Wins.value(quest) >= GoalOf(quest)[u"value"].ToInt();
}
