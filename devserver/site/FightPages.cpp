/*
 * Keeps fights in memory under rising numbers, and tells one as a page when its number is asked
 * for. Keep stores a report and returns the number; Show finds it by that number and hands it to a
 * TFightTale, made for this one answer. The tale goes through the turns once, writing each blow
 * and overwriting the fighters' health, so how the teams ended is known only when all turns are
 * told.
 */
#include "devserver/site/FightPages.h"

#include "Logics/Characters/THero.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "devserver/game/BattleReport.h"

#include <QUrlQuery>

using namespace CONST_BATTLE;

namespace {
constexpr qsizetype FIGHTS_Most = 1000;

struct TKeptFights {
    std::map<qint64, Ref<TBattleInfo>> Fights;
    // Holds as long as fewer fights are kept than seconds pass. A server started at second 1000
    // that keeps 50 fights ends at 1050; one started at 1200 gives 1201 first.
    qint64 Last = QDateTime::currentSecsSinceEpoch(); // so that no fight gets the number of one before a new start
};
TKeptFights& Kept() {
    static TKeptFights kept;
    return kept;
}

const QString LOOKS = u"<style>table{width:100%}td{width:50%;vertical-align:top}meter{width:70%}"
                      ".a{color:#9cf07a}.b{color:#ff9a7a}li{margin:.3em}</style>"_s;

// Tells the fight blow by blow, and keeps count of the fighters' health on the way.
class TFightTale {
public:
    // Everybody starts with full health. The key needs the camp too, as both sides may have a
    // fighter at the same place.
    explicit TFightTale(const TBattleInfo& fight) : FFight(fight) {
        for (const TGroupRoleInfo* side : {&fight.PlayerInfo_1, &fight.PlayerInfo_2})
            for (const auto& role : side->RoleBattleInfos) FHealth[{side->Camp, role->Pos}] = role->TotleHealth;
    }

    QString Tell() {
        QString turns;
        for (qsizetype i = 0; i < FFight.TurnInfos.size(); ++i) {
            turns += u"<h2>Turno %1</h2><ol>"_s.arg(i + 1);
            for (const TActiveInfo& active : FFight.TurnInfos[i].ActiveInfos) turns += Blow(active);
            turns += u"</ol>"_s;
        }
        const bool won = BattleWon(FFight);
        const QString winner = Leader(won ? FFight.PlayerInfo_1 : FFight.PlayerInfo_2);
        // The teams stand above the turns on the page but are made after them: Team reads the
        // health that the last blow left.
        return LOOKS + u"<p>Vitória de <b>%1</b>.<table><tr><td>%2<td>%3</table>%4"_s.arg(
                           winner, Team(FFight.PlayerInfo_1), Team(FFight.PlayerInfo_2), turns);
    }
    // The first fighter gives the side its name; a side without fighters has an empty one.
    static QString Leader(const TGroupRoleInfo& side) {
        return side.RoleCount() > 0 ? side.RoleBattleInfos[0]->RoleName.toHtmlEscaped() : QString();
    }

private:
    QString Team(const TGroupRoleInfo& side) const { // as it ended
        QString team;
        // The last argument fills both %4, the bar and the number beside it. The constructor has
        // made an entry for each of these fighters, so at() finds one even for somebody who was
        // never hit.
        for (const auto& role : side.RoleBattleInfos)
            team += u"<p>%1 (%2)<br><meter max=%3 value=%4></meter> %4"_s.arg(Name(side.Camp, role->Pos))
                        .arg(THero::GetLevelStrByLevel(quint32(role->RoleLevel)))
                        .arg(role->TotleHealth)
                        .arg(FHealth.at({side.Camp, role->Pos}));
        return team;
    }
    // Camp 0 is PlayerInfo_1, any other number PlayerInfo_2. A blow can name a place that none of
    // the side's roles has; it is then told as the mascot's.
    QString Name(qint32 camp, qint32 place) const {
        const auto& roles = (camp == 0 ? FFight.PlayerInfo_1 : FFight.PlayerInfo_2).RoleBattleInfos;
        const auto role = std::ranges::find_if(roles, [&](const auto& each) { return each->Pos == place; });
        const QString name = role == roles.end() ? u"O mascote"_s : (*role)->RoleName.toHtmlEscaped();
        return u"<b class=%1>%2</b>"_s.arg(camp == 0 ? u"a"_s : u"b"_s, name);
    }
    QString Blow(const TActiveInfo& active) {
        QStringList hits;
        for (const auto& target : active.TargetInfos) {
            if (target->TargetCamp == active.ActiveCamp) continue; // what it cost himself
            const QString name = Name(target->TargetCamp, target->TargetPos);
            // The status is a set of bits, so hit and died can be there together. Without the hit
            // bit the health stays as it was.
            if (!(target->TargetStatus & ActiveType_Hit)) {
                hits += name + u" desvia"_s;
                continue;
            }
            // CurHp is what is left after the blow, so it replaces the old value; HurtHp is for
            // the text alone. A target without a role gets an entry here too, which Team doesn't
            // read.
            FHealth[{target->TargetCamp, target->TargetPos}] = target->ResultInfo.CurHp;
            hits += u"%1 perde %2%3"_s.arg(name)
                        .arg(target->ResultInfo.HurtHp)
                        .arg(target->TargetStatus & ActiveType_Died ? u" e cai"_s : QString());
        }
        const bool skilled = active.ActiveType == Active_SkillAttack || active.ActiveType == Active_SoulFormationAttck;
        const QString how = skilled ? u"usa a sua técnica"_s : u"ataca"_s;
        return u"<li>%1 %2: %3."_s.arg(Name(active.ActiveCamp, active.ActivePos), how, hits.join(u", "_s));
    }

    const TBattleInfo& FFight;
    std::map<std::pair<qint32, qint32>, double> FHealth; // by side and place
};
} // namespace

FightPages::FightPages(WebServer& web) {
    web.Get(Path, [](const QHttpServerRequest& request, const QString&) {
        return Show(request.query().queryItemValue(u"rid"_s, QUrl::FullyDecoded));
    });
}

QString FightPages::Keep(Ref<TBattleInfo> fight) {
    TKeptFights& kept = Kept();
    kept.Fights[++kept.Last] = std::move(fight);
    // The map is sorted by number, so the first is the oldest: number 1001 pushes it out.
    if (qsizetype(kept.Fights.size()) > FIGHTS_Most) kept.Fights.erase(kept.Fights.begin());
    return QString::number(kept.Last);
}

WebAnswer FightPages::Show(const QString& number) {
    // Text that isn't a number becomes 0. No fight has that, as the numbers start from the clock,
    // so it gets the 404 as well.
    const auto fight = Kept().Fights.find(number.toLongLong());
    if (fight == Kept().Fights.end()) return PageAnswer(u"Luta"_s, LOOKS + u"Esta luta já não existe."_s, 404);
    const TBattleInfo& report = *fight->second;
    return PageAnswer(
        u"%1 contra %2"_s.arg(TFightTale::Leader(report.PlayerInfo_1), TFightTale::Leader(report.PlayerInfo_2)),
        TFightTale(report).Tell());
}
