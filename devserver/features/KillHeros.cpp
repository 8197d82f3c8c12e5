/*
 * A chain of daily fights against armies from a table, each to be won once a day until it is reset
 * for gold. CurHeroId marks how far the player has come, and GoOn moves it on once that stage is
 * passed and his level is high enough. IsTrialOpen decides whether a stage may be fought and
 * FightTrial carries it out, so the first has to be asked before the second. Sweep collects the
 * rewards of passed stages without a fight.
 */
#include "Processors/Game/Lobby/Trials/KillHeros/KillHerosPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/DailyTrial.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 FIRST = 101;
constexpr quint32 RESETS_Day = 2;
constexpr quint32 STAGES_Passed = 3; // by others, before the player came

const TCells& Row(quint32 stage) {
    // The result is a reference, so a missing stage needs an empty row that outlives the call.
    static const TCells none;
    const auto& rows = TableCells(u"RaidersDailyConfig"_s);
    const auto row = rows.find(stage);
    return row == rows.end() ? none : *row;
}

struct TDailyTrial : TKillHero {
    explicit TDailyTrial(Player& player) {
        CurHeroId = FIRST;
        ResetsLeft = RESETS_Day;
        const auto rivals = RivalPlayers(player);
        // The stages run from 101 to the first number without a row. Stages 101 to 103 get the
        // names of rivals 1 to 3 as first winners; the later ones are still free.
        for (quint32 id = FIRST; !Row(id).isEmpty(); ++id)
            Stages += {id, false, 0, id < FIRST + STAGES_Passed ? rivals[id - FIRST + 1].Name : QString()};
    }
    void NewDay() {
        ResetsLeft = RESETS_Day;
        // IsPassed stays, which is what lets a stage be swept on later days.
        for (TSingleKillHero& stage : Stages) stage.EnterCount = 0;
    }
    void GoOn(const Player& player) { // to the next stage, if he is grown enough
        const auto* current = GetSingleKillHeroById(CurHeroId);
        const quint32 next = Row(CurHeroId)[u"NextHard"_s].toUInt();
        // It moves one stage per call at most, and a NextHard of 0 marks the end of the chain.
        if (current && current->IsPassed && next && player.Level() >= Row(next)[u"Level"_s].toUInt()) CurHeroId = next;
    }
    static TDailyTrial& Of(Player& player) { return player.State<TDailyTrial>(u"DailyTrial"_s); }
};

// Who has long outgrown a stage still gets something there that is worth his while.
QList<TRewardPacket> Rewards(const Player& player, quint32 stage) {
    const quint32 level = Row(stage)[u"Level"_s].toUInt();
    // Multiplied before it is divided, so that the ratio isn't cut to a whole number. At the
    // stage's own level the two silver values cancel out, and stage 103 gives 1800.
    const quint32 silver = 600 * (stage - FIRST + 1) * SilverOfFight(player.Level()) / SilverOfFight(level);
    // A quarter of the experience for the stage's level, or a twentieth of that for his own if
    // this is more: with 1000 and 8000 it is 400 instead of 250.
    const quint32 experience = std::max(ExperienceOf(level) / 4, ExperienceOf(player.Level()) / 20);
    QList<TRewardPacket> rewards{{0, 0, silver}, {2, 0, experience}};
    for (const Value& item : EntriesOf(Row(stage)[u"RaiderAward"_s], u"award")) rewards += {1, item.ToUInt(), 1};
    return rewards;
}
} // namespace

bool IsTrialOpen(Player& player, quint32 stage) {
    TDailyTrial& trial = TDailyTrial::Of(player);
    // Done first, as he may have reached the level for the next stage since he was last here.
    trial.GoOn(player);
    const auto* found = trial.GetSingleKillHeroById(stage);
    return found && found->EnterCount == 0 && stage <= trial.CurHeroId &&
           player.Level() >= Row(stage)[u"Level"_s].toUInt();
}

quint32 TrialArmy(quint32 stage) { return EntriesOf(Row(stage)[u"EnemyId"_s], u"army").value(0).ToUInt(); }

void FightTrial(Player& player, quint32 stage) {
    // A lost fight ends here without being counted, so he can try again the same day. The stage
    // must exist, as the pointer below isn't checked.
    if (!Fight(player, ArmyAtLevel(TrialArmy(stage), Row(stage)[u"Level"_s].toUInt()), Rewards(player, stage))) return;
    TSingleKillHero& passed = *TDailyTrial::Of(player).GetSingleKillHeroById(stage);
    passed.IsPassed = true;
    ++passed.EnterCount;
    // The name is set only once; later wins leave it and send no message.
    if (!passed.First.isEmpty()) return;
    passed.First = player.Character.NickName;
    player.Send(CONST_NETWORK::PACKETID_SC_LOBBY_KillHeros_BestFirstNotify, TKillHeroFirst{stage, passed.First});
}

void AnswersKillHeros(GameAnswers& answers) {
    On(answers, KillHeros::Enter, [](Player& player) {
        TDailyTrial::Of(player).GoOn(player);
        return TKillHero(TDailyTrial::Of(player));
    });
    On(answers, KillHeros::Reset, [](Player& player, quint32 stage) {
        TDailyTrial& trial = TDailyTrial::Of(player);
        if (trial.ResetsLeft == 0) throw Refusal{Refusal::NoMoreToday};
        TKillHeroStages reset;
        // Stage 0 stands for all stages entered today. Those not entered are left out, so they
        // cost nothing.
        for (const TSingleKillHero& each : trial.Stages)
            if (each.EnterCount > 0 && (stage == 0 || each.Id == stage)) reset.Stages += each.Id;
        if (reset.Stages.isEmpty()) throw Refusal{Refusal::Failed};
        const auto price = Config(CONST_CONFIGVALUE::KILL_RESET_GOLD).ToUInt();
        // The price is per stage, multiplied in 64 bits so that it can't overflow, while the whole
        // request uses up just one reset.
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, price * quint64(reset.Stages.size()));
        --trial.ResetsLeft;
        for (const quint32 id : reset.Stages) trial.GetSingleKillHeroById(id)->EnterCount = 0;
        return reset;
    });
    On(answers, KillHeros::Sweep, [](Player& player) {
        TKillHeroSwept swept;
        for (TSingleKillHero& stage : TDailyTrial::Of(player).Stages)
            if (stage.IsPassed && stage.EnterCount == 0) {
                ++stage.EnterCount;
                swept.Stages += {stage.Id, Rewards(player, stage.Id)};
                player.Reward(swept.Stages.last().Rewards);
            }
        // Thrown only if no stage fitted, and then nothing has been changed or given.
        if (swept.Stages.isEmpty()) throw Refusal{Refusal::NoMoreToday};
        return swept;
    });
}
