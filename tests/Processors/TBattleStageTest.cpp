/*
 * Checks how TBattleStage turns a battle report into a list of commands and plays it. The reports
 * are written as short texts that Add parses, and Commands writes the resulting list back as text,
 * so a case is a pair of strings. CreditCommandList fills and starts the list; after that either
 * the clock is moved directly or Run plays frame by frame until OnEndBattle has counted up Ended.
 * A stage is used again only after Reset. Further tests look at floating words, drawing order,
 * buff icons and a whole battle, whose end must agree with its report.
 */
#include "Processors/Game/Battle/TBattleStage.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/Effect/TEffectControl.h"
#include "Processors/Game/Battle/Effect/TGoneWord.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Utilities/TGameUtil.h"
#include "content/Effects.h"
#include "devserver/game/BattleReport.h"
#include "tests/Game.h"
#include "tests/Modules.h"
#include "tests/Pictures.h"
#include "tests/Tables.h"

#include <QRegularExpression>

using namespace CONST_BATTLE;
using Battle::TRole;

class TBattleStageTest : public Game {
protected:
    TBattleStageTest() {
        LoadModules(u"-Battle"_s);
        LoadModules(u"-Common"_s);
        AddRow<TRoleModel>(12101002)->Model = 12101001;
        Field = Create<TBattleStage>(Root.Get());
        // Critical hits get no show of their own here; only PlaysAWholeBattle puts the real one
        // in.
        Field->CriticalUI = [] {};
        Field->OnEndBattle = [this](auto*) { ++Ended; };
    }
    ~TBattleStageTest() override { Root->Discard(); }

    // Two sides of two, at the positions 1 and 2, and camp 0 with a mount.
    static Ref<TBattleInfo> Sides() {
        const auto report = Create<TBattleInfo>();
        // Only camp 0 gets a mount, so 0:100 can act while 1:100 doesn't exist.
        report->PlayerInfo_1.MountsId = 18100001;
        for (TGroupRoleInfo* side : {&report->PlayerInfo_1, &report->PlayerInfo_2})
            for (const qint32 pos : {1, 2}) {
                TRoleBattleInfo& role = side->AddRole();
                role.Pos = pos;
                role.RoleId = 12101001;
                role.TotleHealth = 100;
                role.SetCurHealth(100);
            }
        return report;
    }

    // "0:1 3>1:1 1:2*" is an action of kind 3 by position 1 of camp 0 on two targets. Behind a target: `~7` is its
    // command, * it blocks, + it dies, ? it is confused, ! it is hit critically.
    static void Add(TTurnInfo& turn, const QString& text) {
        // For "0:1 3>1:1 1:2*" the first half gives camp 0, position 1 and kind 3. Without a > the
        // second half is empty and the action has no targets.
        const QStringList halves = text.split(u'>');
        TActiveInfo& active = turn.AddActive();
        active.ActiveCamp = halves[0].section(u':', 0, 0).toInt();
        active.ActivePos = halves[0].section(u':', 1).section(u' ', 0, 0).toInt();
        active.ActiveType = halves[0].section(u' ', 1).toInt();
        for (const QString& one : halves.value(1).split(u' ', Qt::SkipEmptyParts)) {
            // Camp, position, an optional command and then the marks, so a mark has to stand
            // behind the command: "1:2~7!" is position 2 of camp 1 with command 7, hit critically.
            // Without ~ the command becomes 0.
            static const QRegularExpression form(u"(\\d):(\\d+)(?:~(\\d+))?(.*)"_s);
            const auto match = form.match(one);
            TTargetInfo& target = active.AddTarget();
            target.TargetCamp = match.captured(1).toInt();
            target.TargetPos = match.captured(2).toInt();
            target.CMD = match.captured(3).toInt();
            target.ResultInfo.BuffId = 3;
            // The marks are independent bits, so several can stand together: "1:1*+" blocks and
            // dies.
            for (const auto& [mark, bit] : {std::pair(u'*', ActiveType_Block), std::pair(u'+', ActiveType_Died),
                                            std::pair(u'?', ActiveType_Confusion), std::pair(u'!', ActiveType_Crit)})
                if (match.captured(4).contains(mark)) target.TargetStatus |= bit;
        }
    }
    // The mount is recognised by comparing pointers and gets the 100 by which the actions address
    // it, whatever its own position says. `role` isn't null at that point, so a camp without a
    // mount can't match by accident.
    QString Name(const TRole* role) {
        if (!role) return u"-"_s;
        const qint32 pos = role == Field->GetRoleOrMount(role->Camp(), TBattleStage::PET_POS) ? 100 : role->Pos();
        return u"%1:%2"_s.arg(role->Camp()).arg(pos);
    }
    // The commands without those that begin and end each turn.
    QString Commands() {
        using C = TBattleStage::TCommand;
        // A kind that isn't listed here gives an empty name instead of an error, so a new kind
        // shows up as a gap in the text.
        static const QHash<int, QString> names = {
            {C::Action, u"act"_s},           {C::CheckBuffHurt, u"hurt"_s}, {C::AddStatus, u"status"_s},
            {C::HurtHp, u"lose"_s},          {C::SkillEffect, u"effect"_s}, {C::ConfusionPlay, u"confused"_s},
            {C::ResetHp, u"reset"_s},        {C::AddBuff, u"buff"_s},       {C::CheckBuff, u"check"_s},
            {C::PassiveSkill, u"passive"_s}, {C::NewSkill, u"skill"_s},     {C::NewBuff, u"text"_s},
            {C::CheckDie, u"die"_s},         {C::Relive, u"relive"_s},      {C::ChgPosition, u"move"_s},
            {C::CheckTurn, u"turn"_s},       {C::ChgNewBuffs, u"end"_s}};
        QStringList commands;
        for (const C& command : Field->CommandList()) {
            // Written in a fixed order: name, who plays, value, skill, targets, marks. "act
            // 1:1-2>0:1," is an action of 1:1 with the skill -2 on 0:1. Skills from 0 upwards are
            // left out, and so are the values of other kinds than check and turn.
            QString text = names[command.Kind];
            if (command.Play) text += u' ' + Name(command.Play);
            if (command.Kind == C::CheckBuff || command.Kind == C::CheckTurn)
                text += u'/' + QString::number(command.Value);
            if (command.SkillId < 0) text += QString::number(command.SkillId);
            if (!command.Target.isEmpty()) text += u'>';
            for (const TRole* role : command.Target) text += Name(role) + u',';
            if (command.HasEnemy) text += u"enemy"_s;
            if (command.Crit) text += u'!';
            commands += text;
        }
        return commands.join(u"; "_s);
    }
    // The effects are moved on after the stage, so one that a command has just started gets its
    // first step in the same frame.
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            Field->LogicsProcess();
            TEffectControl::UpdataRoleEffect();
            TEffectControl::UpdataPublicEffect();
            TEffectControl::UpdataSpecialChainEffect();
        }
    }
    // Direct children that aren't words are passed over; the rest come in drawing order.
    QStringList Words() {
        QStringList words;
        for (const auto& child : Field->EffectSprite()->Children())
            if (const auto* word = dynamic_cast<TGoneWord*>(child.Get())) words += word->GetText();
        return words;
    }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TBattleStage> Field;
    int Ended = 0;
};

TEST_F(TBattleStageTest, TurnsActionsIntoCommands) {
    struct TCase {
        QStringList Actions;
        QString Commands;
    };
    // In these texts check/2 follows the blow and check/1 closes the turn, except after an
    // explosion. One critical target is enough to mark the whole command: in the first case 1:2
    // alone has the ! and it stands behind both targets.
    const TCase cases[] = {
        {{u"0:1 1>1:1 1:2~7!"_s}, u"act 0:1>1:1,1:2,!; check 0:1/2; check 0:1/1"_s},
        {{u"0:1 1>0:1~3 1:1~1 1:2~6 1:1~12 0:2~2 0:1~2 1:1~8 1:2~5 0:2~11"_s},
         u"hurt 0:1; status>1:2,; lose-4>1:1,; act 0:1>1:1,; reset 1:1; buff 0:2; buff 0:1; check 0:1/2; relive 0:2-3; "
         u"move 1:2; check 0:1/1"_s},
        {{u"0:100 7>1:1~99"_s}, u"effect 0:100; act 0:100; check 0:100/2; check 0:100/1"_s},
        {{u"0:1 1>0:2?"_s}, u"confused 0:1>0:2,; check 0:1/2; check 0:1/1"_s},
        {{u"0:1 1>0:2? 1:1"_s}, u"confused 0:1>0:2,1:1,enemy; check 0:1/2; check 0:1/1"_s},
        // One that blocked and fell, one that strikes back.
        {{u"0:1 1>1:1*+ 1:2*"_s, u"1:2 3>0:1~2"_s},
         u"act 0:1>1:1,1:2,; check 0:1/2; die 1:1; act 1:2-1>0:1,0:1,; die 1:2; die 0:1; check 0:1/1"_s},
        // Nobody strikes back: the others that blocked aren't looked at.
        {{u"0:1 1>1:1* 1:2*+"_s}, u"act 0:1>1:1,1:2,; check 0:1/2; die 0:1; check 0:1/1"_s},
        {{u"0:1 1>1:1"_s, u"0:2 4>0:2"_s, u"0:1 4>1:2~4 0:1"_s, u"1:1 5>0:1~4"_s, u"1:2 8>0:1"_s},
         u"act 0:1>1:1,; check 0:1/2; passive 0:2>0:2,; buff 1:2; passive 0:1>0:1,; act 1:1-2>0:1,; buff 0:1; "
         u"act 1:2>0:1,; check 1:2/1"_s},
        // An explosion: from then on nobody has to be there.
        {{u"0:99 1>1:1"_s, u"0:7 1>1:2"_s}, u"act>1:1,; act>1:2,"_s},
    };
    // The frame "turn/1; ... ; end" is the same for each case and is added below, so the cases
    // hold just what their actions cause.
    for (const TCase& one : cases) {
        const auto report = Sides();
        TTurnInfo& turn = report->AddTurn();
        for (const QString& action : one.Actions) Add(turn, action);
        Field->CreditCommandList(report);
        EXPECT_EQ(Commands(), u"turn/1; "_s + one.Commands + u"; end"_s) << one.Actions.join(u" | "_s).toStdString();
        // Empties the stage for the next case; otherwise commands and fighters of this one could
        // mix with it.
        Field->Reset();
    }
}

TEST_F(TBattleStageTest, AMissingFighterEndsTheList) {
    const auto report = Sides();
    // Without health he isn't put on the field, so three fighters stand there instead of four.
    report->PlayerInfo_2.RoleBattleInfos[1]->SetCurHealth(0); // never placed
    TTurnInfo& turn = report->AddTurn();
    Add(turn, u"0:1 1>1:1"_s);
    // Aims at the fighter who isn't there. The list breaks off before this action and lacks even
    // the closing "end".
    Add(turn, u"0:1 1>1:2"_s);
    // Says nine turns while the report holds one; the list must follow the turns that are really
    // there.
    report->TotleTurn = 9;
    Field->CreditCommandList(report);
    EXPECT_EQ(Commands(), u"turn/1; act 0:1>1:1,; check 0:1/2; check 0:1/1"_s);
    EXPECT_EQ(Field->PlayerRoles().size(), 3);
}

TEST_F(TBattleStageTest, EndsOnceWhenItsCommandsAreOver) {
    for (const qint32 speed : {1, 3}) {
        SGameSpeed->DefinirVelocidade(speed, false);
        Ended = 0;
        // A report without turns, so what is measured is the time the stage takes around its
        // commands.
        Field->CreditCommandList(Sides());
        // 2500 milliseconds at normal speed, and a third of that at speed 3: 833 after rounding
        // down. The clock stops one millisecond short, so both too early and too late are noticed.
        Clock::Advance(speed == 1 ? 2499 : 832);
        EXPECT_EQ(Ended, 0) << speed;
        Clock::Advance(1);
        EXPECT_EQ(Ended, 1) << speed;
        // Skipping a battle that is already over must not announce its end a second time.
        Field->ButtonSkipOnClick();
        EXPECT_EQ(Ended, 1);
        Field->Reset();
        EXPECT_TRUE(Field->EndStatues());
    }
}

TEST_F(TBattleStageTest, WaitsOfASkippedBattleDontReachTheNext) {
    qint32 turns = 0;
    Field->SetTrunNumber = [&](qint32) { ++turns; };
    const auto report = Sides();
    report->AddTurn();
    report->AddTurn();
    Field->CreditCommandList(report);
    // The first turn is due between 1400 and 1500 milliseconds after the start, so the battle is
    // skipped with its wait almost over.
    Clock::Advance(1400);
    Field->ButtonSkipOnClick();
    Field->Reset();
    Field->CreditCommandList(report);
    // By now the wait of the skipped battle would have run out, at most 100 milliseconds after the
    // skip. A turn counted here would come from it.
    Clock::Advance(200);
    EXPECT_EQ(turns, 0);
    // Together with the 200 before, 1500 milliseconds since the second start.
    Clock::Advance(1300);
    EXPECT_EQ(turns, 2); // what needs no time takes none
}

TEST_F(TBattleStageTest, EveryKindOfCommandComesToItsEnd) {
    const auto report = Sides();
    // Three turns, so that blows, commands, blocks, confusion, the mount and the explosion all
    // pass through one battle. A kind that never reports its end would stop the list and leave
    // Ended at 0.
    const QStringList turns[] = {
        {u"0:1 1>0:1~3 1:1~1! 1:2~6 1:1~12 0:2~2 1:2~4 0:1~13 1:1~8 1:2~5 0:2~11 0:2~9 0:1~10"_s, u"0:2 4>0:2"_s,
         u"1:1 5>0:1"_s, u"1:2 8>0:1"_s},
        {u"0:100 7>1:1*"_s, u"0:1 2>0:2?"_s, u"1:1 1>0:2? 0:1"_s, u"0:1 1>1:1* 1:2*"_s, u"1:1 3>0:1"_s},
        {u"0:99 1>1:1 1:2"_s},
    };
    for (const QStringList& actions : turns) {
        TTurnInfo& turn = report->AddTurn();
        for (const QString& action : actions) Add(turn, action);
    }
    // Add leaves these at their defaults. With 2 everywhere the targets have health left after a
    // blow and their buffs have turns to run.
    for (TTurnInfo& turn : report->TurnInfos)
        for (TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                target->ResultInfo.CurHp = target->ResultInfo.CurAllHp = target->ResultInfo.BuffTurn = 2;
    Field->CreditCommandList(report);
    // Counted before the first frame, because commands leave the list as they are played.
    const size_t commands = Field->CommandList().size();
    int frames = 0;
    // The limit is 1800 frames, a minute at thirty a second, so a stuck battle fails instead of
    // running on.
    for (; frames < 30 * 60 && !Ended; ++frames) Run();
    EXPECT_EQ(Ended, 1) << Commands().toStdString();
    // Allows 20 frames for a command on average: with 60 commands the battle must be over in under
    // 1200 frames. A wait that ends only by running out of time would push it above this.
    EXPECT_LT(frames, 30 * 2 * int(commands) / 3) << "something was waited for in vain";
    EXPECT_TRUE(Field->GetRoleOrMount(0, TBattleStage::PET_POS)->Visible()); // it has no health to lose
}

TEST_F(TBattleStageTest, WhoeverHasALastSkillStandsUntilItIsOver) {
    const auto report = Sides();
    TTurnInfo& turn = report->AddTurn();
    Add(turn, u"0:1 1>1:1+"_s);
    // He acts after his own death. This becomes the command "act 1:1-2", which the test waits for.
    Add(turn, u"1:1 5>0:1"_s);
    TTargetInfo& fallen = *turn.ActiveInfos[0].TargetInfos[0];
    // The + only marks him as dead. The blow itself must be a hit that takes his whole 100, or he
    // would keep his health.
    fallen.TargetStatus |= ActiveType_Hit;
    fallen.ResultInfo.HurtHp = 100;
    Field->CreditCommandList(report);
    TRole* const role = Field->GetRole(1, 1);
    const auto pending = [&] { return Commands().contains(u"act 1:1-2"_s); };
    // Stops as soon as he counts as dead; the check after it shows that his last skill is still to
    // come at that moment.
    for (int frames = 0; frames < 300 && !role->IsDie(); ++frames) Run();
    EXPECT_TRUE(pending());
    int waited = 0;
    // Runs until the command has left the list, that is, until the skill has begun and not until
    // it has ended.
    for (; waited < 300 && pending(); ++waited) Run();
    EXPECT_EQ(role->Alpha(), 1);
    // Twenty frames are about 667 milliseconds, well inside the skill, so he must not have begun
    // to fade.
    Run(20); // it plays for 1500 milliseconds
    EXPECT_EQ(role->Alpha(), 1);
    // Four seconds more, enough for the rest of the skill and for his fading.
    for (int frames = 0; frames < 120; ++frames) Run();
    EXPECT_FALSE(role->Visible());
}

TEST_F(TBattleStageTest, NumbersFloatWithTheirWord) {
    struct TCase {
        Battle::TEffectText Text;
        QStringList Words;
    };
    const QString block = STRING_BATTLE::TEXT_FIGHT_STATUS[TEXT_FIGHT_STATUS_Block];
    // A number of 0 is dropped while its word stays, and "+0.4" shows nothing. The status 500 has
    // no word, so its number stands alone.
    const TCase cases[] = {
        {{.Type = 1, .Direction = -1, .X = 300, .Text = u"125"_s, .Status = TEXT_FIGHT_STATUS_Block},
         {u"125"_s, block}},
        {{.Type = 1, .Direction = 1, .X = 300, .Text = u"0"_s, .Status = TEXT_FIGHT_STATUS_Block}, {block}},
        {{.Type = 1, .Direction = 1, .Text = u"+0.4"_s}, {}},
        {{.Type = 1, .Direction = 1, .Text = u"9"_s, .Status = 500}, {u"9"_s}},
        {{.Type = 4, .Status = 79}, {}},
        {{.Type = 6, .Text = u""_s}, {}},
    };
    for (const TCase& one : cases) {
        // The words are there at once, before any frame has run, which is why they can be compared
        // right away.
        Field->SetEffectText(one.Text);
        EXPECT_EQ(Words(), one.Words);
        // With the direction -1 the text grows to the left, so the right edge of the last word has
        // to meet X = 300; two pixels are allowed for the width of the letters.
        if (one.Text.Direction == -1) { // they end at the anchor
            const auto& words = Field->EffectSprite()->Children();
            auto* last = dynamic_cast<TGoneWord*>(words.back().Get());
            EXPECT_NEAR(last->X() + last->EffectWidth(), 300, 2);
        }
        // Also clears the field for the next case, which compares the complete list of words.
        Run(60);
        EXPECT_EQ(Words(), QStringList()); // they have taken themselves away
    }
    // While this is set the stage refuses the word for holding and returns nothing.
    SLogicsCore->Character()->IsSkillShowTime = true;
    EXPECT_FALSE(Field->SetEffectText({.Type = TBattleStage::TYPETEXT_Hold, .Status = 1}));
}

TEST_F(TBattleStageTest, WhoStandsLowerIsInFront) {
    Field->CreditCommandList(Sides());
    const auto& roles = Field->PlayerRoles();
    // PlayerRoles is sorted from the top of the field to the bottom, and the children of the field
    // follow the same order. Equal heights are allowed, equal places in the drawing order are not.
    for (qsizetype i = 1; i < roles.size(); ++i) {
        EXPECT_LE(roles[i - 1]->PosY(), roles[i]->PosY());
        EXPECT_GT(Field->BattleFiled()->IndexOf(roles[i]), Field->BattleFiled()->IndexOf(roles[i - 1]));
    }
    // The mount isn't sorted in with the others but lies behind everybody.
    EXPECT_EQ(Field->BattleFiled()->IndexOf(Field->GetRoleOrMount(0, TBattleStage::PET_POS)), 0);

    // The role passed in is the one that keeps its colours, while another gets two filters.
    // Switching off has to clear them everywhere.
    Field->AntiColorBlackWhite(roles[0], true);
    EXPECT_EQ(roles[0]->BgSprite()->Filters().size(), 0);
    EXPECT_EQ(roles[1]->BgSprite()->Filters().size(), 2);
    Field->AntiColorBlackWhite(roles[0], false);
    for (const TRole* role : roles) EXPECT_EQ(role->BgSprite()->Filters().size(), 0);
}

TEST_F(TBattleStageTest, AnEffectsIconHasItsSizeWheneverItsPictureComes) {
    Pictures pictures;
    AddRow<TBuffEffect>(3)->IconUrl = 5;
    Field->CreditCommandList(Sides());
    TRole* const role = Field->GetRole(1, 1);
    // Walks the tree level by level. The list grows during the loop, so it is read by index;
    // iterators could become invalid when it moves. Bitmaps still without a picture don't count.
    const auto icon = [&] { // the last of its pictures
        QList<DisplayNode*> nodes{role};
        BitmapNode* found = nullptr;
        for (qsizetype i = 0; i < nodes.size(); ++i) {
            if (auto* bitmap = dynamic_cast<BitmapNode*>(nodes[i])) found = bitmap->GetPicture() ? bitmap : found;
            if (auto* box = dynamic_cast<DisplayContainer*>(nodes[i]))
                for (const auto& child : box->Children()) nodes += child.Get();
        }
        return found;
    };
    // Proves that the icon found later comes from the buff and not from the fighter's own figure.
    ASSERT_FALSE(icon());
    TTargetInfo poisoned;
    poisoned.ResultInfo.BuffId = 3;
    poisoned.ResultInfo.BuffTurn = 2;
    role->AddStatus(poisoned);
    // Asks for the icon while its picture is still on the way.
    role->CheckBuffUI();
    ASSERT_TRUE(WaitUntil([&] { return pictures.Loaded(); }));
    Frames();
    // The second call comes with the picture already loaded, and the size must be right on this
    // path too.
    role->CheckBuffUI();
    ASSERT_TRUE(icon());
    EXPECT_EQ(QSizeF(icon()->Width(), icon()->Height()), QSizeF(20, 20));
}

// A whole battle, as the game has it; to look at, also with its pictures.
TEST_F(TBattleStageTest, PlaysAWholeBattle) {
    Skins skins(u"content"_s);
    // The number before the first hyphen of the file name becomes the number of the effect. The
    // path is relative, so the test has to be started where `content` lies.
    for (const QString& name : QDir(u"content/effects"_s).entryList({u"1*.svg"_s}))
        SModules->Add(
            Create<Module>(Module::Pack(MakeEffect(skins, u"effects/"_s + name, name.section(u'-', 0, 0).toUInt()))));
    AddTable<TRoleModel>(u"RoleModel"_s);
    AddTable<TBaseHero>(u"BaseHero"_s);
    AddTable<TEnemy>(u"Enemy"_s);
    AddTable<TSkillConfig>(u"SkillConfig"_s);
    AddTable<TSkillEffectConfig>(u"SkillEffectConfig"_s);
    AddTable<TSoulArray>(u"SoulArray"_s);
    // Here the critical hits are shown as in the game, so their effects take part in the battle.
    Field->CriticalUI = [this] { TEffectControl::MakeCritical(Field); };

    // Pictures are loaded only when snapshots are kept; without them the battle runs the same but
    // needs no waiting. The object lives until the end of the test because the loading goes on
    // during it.
    std::optional<Pictures> pictures;
    const auto background = Create<BitmapNode>();
    const auto show = [&] {
        TGameUtil::ShowImageByID(TGameUtil::Type_BackgroundIcon, background, 0, BATTLE_ARENA_BackGround_ID);
    };
    if (KeepsSnapshots()) {
        pictures.emplace();
        Root->AddChildAt(background, 0);
        // The first call only starts the loading. It is repeated below, once the pictures have
        // arrived, to put the background in place.
        show();
    }
    const auto report = FightBattle();
    Field->CreditCommandList(report);
    Run();
    if (pictures) {
        EXPECT_TRUE(WaitUntil([&] { return pictures->Loaded(); }, 60'000));
        show();
    }

    int frames = 0;
    // At most 5400 frames, three minutes of battle at thirty a second.
    for (; !Ended && frames < 30 * 180; ++frames) {
        Run();
        if (frames % 5 == 0) Snapshot();
    }
    EXPECT_EQ(Ended, 1) << "after " << frames << " frames " << Commands().left(200).toStdString();
    // The two beasts take the places 0 and 1, so the first fighter must be at 2, the second at 3
    // and so on.
    for (const TRole* role : Field->PlayerRoles()) // whoever went forward is back among the others
        EXPECT_EQ(Field->BattleFiled()->IndexOf(role), 2 + Field->PlayerRoles().indexOf(role)); // behind: two beasts
    // Everybody is as the report left them.
    QHash<QString, double> health;
    // Goes through the report in order and overwrites, so what remains for a fighter is his health
    // after the last hit. Targets without a hit are passed over, because their health need not be
    // filled in. The keys have the form that Name gives.
    for (const TTurnInfo& turn : report->TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (target->ReportTargetStatus & ActiveType_Hit || target->TargetStatus & ActiveType_Hit)
                    health[u"%1:%2"_s.arg(target->TargetCamp).arg(target->TargetPos)] = target->ResultInfo.CurHp;
    for (const TRole* role : Field->PlayerRoles()) {
        const QString name = Name(role);
        // Whoever was never hit has no entry, and reading one would add a health of 0 and expect
        // him dead.
        if (!health.contains(name)) continue;
        EXPECT_EQ(role->CurHealth(), health[name]) << name.toStdString();
        EXPECT_EQ(role->IsDie(), health[name] == 0) << name.toStdString();
    }
}
