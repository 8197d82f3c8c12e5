/*
 * Plays battle effects step by step on a small battlefield and checks which picture shows, where
 * it stands, and what happens to health, texts and the number of running effects. An effect needs
 * its table row and its pictures before it can be shown, so each test first registers them under
 * one id, then starts the effect with a JSON script and advances it by hand. Targets and results
 * are parallel lists. The running effects belong to TEffectControl and not to a test object, which
 * is why the counts cover every container at once.
 */
#include "Processors/Game/Battle/Effect/TEffectControl.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Module.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/TBattleStage.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Rows.h"

using namespace CONST_BATTLE;
using Battle::TRole;

namespace {
// The scripts below repeat this id as a plain 7 in "effectId", so both have to change together.
constexpr quint32 EFFECT = 7;

class TEffectControlTest : public Game {
protected:
    TEffectControlTest() { Frames(); }
    // The body runs before the members are destroyed, so Root is discarded while Field, Text and
    // Texts still exist.
    ~TEffectControlTest() override { Root->Discard(); }

    // Frame n of an effect is a picture 4 + n wide.
    static void AddEffect(quint32 id, const QList<quint32>& durations, quint32 timing = 0) {
        const auto row = AddRow<TSkillEffectConfig>(id);
        row->DurationVect = durations;
        row->TotleDuration = std::accumulate(durations.begin(), durations.end(), 0u);
        row->Timing = timing;
        row->PivotX = 10;
        row->PivotY = 20;
        ModuleFile file;
        for (int frame = 0; frame < durations.size(); ++frame) {
            // The drawing itself is empty: only its width carries information, and Shown()
            // subtracts the same 4 to get the frame back.
            file.Drawings += PartDrawing{0, 0, float(4 + frame), 4, u"<svg xmlns='http://www.w3.org/2000/svg'/>"_s};
            ModulePart part;
            part.Name = u"GTRes_Skill_%1_%2"_s.arg(id).arg(frame);
            part.Kind = ModulePart::Picture;
            // Drawings and Classes grow together, one entry per frame, so the frame number is the
            // position of this picture's drawing.
            part.Look = frame;
            file.Classes += part;
        }
        SModules->Add(Create<Module>(Module::Pack(file)));
    }

    // A role starts with 1000 of 10'000 health unless told otherwise, which leaves room for the
    // healing tests to count upwards. Field and Text must already exist here.
    TRole* AddRole(qint32 camp, double health = 1000) {
        const auto info = Create<TRoleBattleInfo>(camp);
        info->Pos = 1;
        info->RoleId = 11100001;
        info->TotleHealth = 10'000;
        info->SetCurHealth(health);
        return Battle::SPoolRole->GetRole(Field->BattleFiled(), info, 0, Field, true, Text);
    }
    // Positive hurt is damage and negative hurt is healing: Result(-500) gives 500 health back.
    // Both status fields get the same flags.
    static Ref<TTargetInfo> Result(double hurt, quint32 status = ActiveType_Hit) {
        const auto result = Create<TTargetInfo>();
        result->TargetStatus = result->ReportTargetStatus = status;
        result->ResultInfo.HurtHp = hurt;
        return result;
    }
    // Source is the one who acts and also the initiator. The script "null" stands for an effect
    // without any instructions.
    void Play(const char* script, const Battle::TRoles& targets, const TTargetInfos& results) {
        TEffectControl::ShowEffect(Source, EFFECT,
                                   {.Logic = Value::FromJson(QByteArray(script)),
                                    .Source = Source,
                                    .Initiator = Source,
                                    .Targets = targets,
                                    .Results = results,
                                    .TextFunction = Text});
    }
    // Advances the role effects only. Chains and public effects have update calls of their own and
    // stand still meanwhile.
    static void Steps(int count) {
        while (count-- > 0) TEffectControl::UpdataRoleEffect();
    }
    // The picture that shows on a container: its frame and place. -1: none.
    static std::tuple<int, double, double> Shown(DisplayContainer* layer) {
        // Takes the first child that has a picture, so a test that reads a place must not leave an
        // older effect on the same layer.
        for (const auto& child : layer->Children())
            if (const auto* bitmap = dynamic_cast<BitmapNode*>(child.Get()); bitmap && bitmap->GetPicture())
                return {bitmap->GetPicture()->Width() - 4, bitmap->X(), bitmap->Y()};
        return {-1, 0, 0};
    }
    static int FrameOn(DisplayContainer* layer) { return std::get<0>(Shown(layer)); }

    QStringList Texts;
    // Keeps the text for comparison and hands back a null word, so no floating text is made.
    Battle::TTextFunction Text = [this](const Battle::TEffectText& text) {
        Texts += text.Text;
        return Ptr<TGoneWord>();
    };
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TBattleStage> Field = Create<TBattleStage>(Root.Get());
    // Members are initialised in the order they are declared, and AddRole() uses Field and Text.
    // These two therefore have to stay last. Source is in camp 0, Enemy in camp 1.
    TRole *Source = AddRole(0), *Enemy = AddRole(1);
};

TEST_F(TEffectControlTest, FramesFollowTheTable) {
    AddEffect(EFFECT, {100, 100, 100});
    Play("null", {}, {});
    // Showing an effect only queues it; the first picture appears with the first step.
    EXPECT_EQ(FrameOn(Source->EffectSprite()), -1);
    QList<int> frames;
    for (int i = 0; i < 11; ++i) {
        Steps(1);
        frames += FrameOn(Source->EffectSprite());
    }
    // The numbers fit a step of 33 that starts from zero: the fourth step is at 99 and still in
    // frame 0, the fifth at 132 in frame 1, the eighth at 231 in frame 2, and the eleventh at 330
    // is past the total of 300, so the effect is gone.
    EXPECT_EQ(frames, (QList<int>{0, 0, 0, 0, 1, 1, 1, 2, 2, 2, -1}));
    EXPECT_EQ(TEffectControl::EffectCount(), 0);

    SGameSpeed->DefinirVelocidade(3, false);
    Play("null", {}, {});
    // At speed 3 two steps are enough for frame 1, where the run above needed five. The place is
    // the row's pivot with its sign turned.
    Steps(2);
    EXPECT_EQ(Shown(Source->EffectSprite()), std::tuple(1, -10.0, -20.0));
}

// Counts through the rule for duplicates. The second identical call is dropped, CheckHave = false
// gets past the check, and two steps bring the effects of 30 per frame beyond frame 0, so that
// Source accepts a third. With the one on Enemy that makes four.
TEST_F(TEffectControlTest, TheSameOneStartsOnceUntilItHasPassedItsFirstFrame) {
    AddEffect(EFFECT, {30, 30, 30}, 2);
    for (int i = 0; i < 2; ++i) TEffectControl::ShowEffect(Source, EFFECT);
    EXPECT_EQ(TEffectControl::EffectCount(), 1);
    TEffectControl::ShowEffect(Source, EFFECT, {.CheckHave = false});
    EXPECT_EQ(TEffectControl::EffectCount(), 2);
    Steps(2);
    TEffectControl::ShowEffect(Source, EFFECT);
    TEffectControl::ShowEffect(Enemy, EFFECT);
    EXPECT_EQ(TEffectControl::EffectCount(), 4);
    // Takes all three from Source and leaves the one on Enemy.
    TEffectControl::RemoveContainerEffect(Source);
    EXPECT_EQ(TEffectControl::EffectCount(), 1);
    Steps(20);
    EXPECT_EQ(TEffectControl::EffectCount(), 1); // it loops

    const auto plain = Create<DisplayContainer>();
    // A plain container gets no role effect, so the count stays at 1.
    TEffectControl::ShowEffect(plain, EFFECT);
    EXPECT_EQ(TEffectControl::EffectCount(), 1);
    TEffectControl::ShowPublicEffect(plain, EFFECT);
    // Clears the role effects but not the public one, which still shows its frame 0 after its own
    // update and has to be removed by container and id.
    TEffectControl::RemoveAllEffect();
    EXPECT_EQ(TEffectControl::EffectCount(), 0);
    TEffectControl::UpdataPublicEffect();
    EXPECT_EQ(FrameOn(plain), 0);
    TEffectControl::RemovePublicEffect(plain, EFFECT);
    EXPECT_EQ(plain->Count(), 0);
}

TEST_F(TEffectControlTest, DamageFallsOnItsFrames) {
    AddEffect(EFFECT, {33, 33, 33, 33});
    int criticals = 0;
    Field->CriticalUI = [&] { ++criticals; };
    const auto result = Result(1000, ActiveType_Hit | ActiveType_Crit);
    Enemy->SetCurHealth(5000);
    // The keys of "anmyhp" are frames and the values percentages of the hurt: 60 of 1000 on frame
    // 1 takes 5000 to 4400, and 40 on frame 2 takes it to 4000. Each share brings its own text and
    // its own critical.
    Play(R"({"anmyhp":{"1":60,"2":40,"checkDie":1}})", {Enemy}, {result});
    Steps(2);
    EXPECT_EQ(Enemy->CurHealth(), 4400);
    Steps(1);
    EXPECT_EQ(Enemy->CurHealth(), 4000);
    EXPECT_THAT(Texts, testing::ElementsAre(u"600"_s, u"400"_s));
    EXPECT_EQ(criticals, 2);
    EXPECT_FALSE(Enemy->IsDie());

    Steps(3);
    // Here all the damage falls on frame 0 and equals the 4000 left, so a single step kills. The
    // same "checkDie" did nothing above, where health remained.
    Play(R"({"anmyhp":{"0":100,"checkDie":1}})", {Enemy}, {Result(4000)});
    Steps(1);
    EXPECT_TRUE(Enemy->IsDie());
}

TEST_F(TEffectControlTest, AFriendIsHealedOnce) {
    AddEffect(EFFECT, {33, 33, 33});
    const auto result = Result(-500);
    for (const bool skillShow : {false, true}) {
        // Playing one result twice heals once, 1000 to 1500. During the skill show both plays
        // count, which gives 2000.
        SLogicsCore->Character()->IsSkillShowTime = skillShow;
        Source->SetCurHealth(1000);
        // Both rounds share the result object, so this is cleared to give the second round the
        // same start as the first.
        result->HealthGaining = 0;
        for (int i = 0; i < 2; ++i) {
            Play(R"({"friendhp":{"1":100}})", {Source}, {result});
            Steps(5);
        }
        EXPECT_EQ(Source->CurHealth(), skillShow ? 2000 : 1500);
    }
    EXPECT_EQ(Texts.first(), u"+500"_s);
}

TEST_F(TEffectControlTest, ALoopingEffectKeepsOnlyWhatLasts) {
    AddEffect(EFFECT, {33, 33}, 2);
    QList<int> backgrounds;
    Field->OnChangeBg = [&](auto*, qint32 background) { backgrounds += background; };
    // Both entries sit on frame 1, which a loop of two frames reaches again and again. The
    // background changes every time round, but the damage may fall only on the first pass.
    Play(R"({"ChgBg":{"1":5},"anmyhp":{"1":100}})", {Enemy}, {Result(10)});
    Steps(8);
    EXPECT_GT(backgrounds.size(), 2);
    EXPECT_THAT(Texts, testing::ElementsAre(u"10"_s));
}

TEST_F(TEffectControlTest, PlacesOfThePicture) {
    AddEffect(EFFECT, {33, 33});
    Enemy->SetPosition(800, 300);
    // Targets 1, 3 and 5 start from the pivot at -10, -20; target 1 adds the new point and target
    // 3 the reset point. Target 2 goes by the enemy, 100 to the left of its 800, and a new Y
    // replaces the enemy's. Target 6 uses the reset point without the pivot: 30 + 1 = 31. Target 5
    // ignores the reset point.
    const struct {
        const char* Entry;
        double X, Y;
    } cases[] = {
        {R"({"target":1,"newPointX":5})", -10 + 5, -20}, {R"({"target":2})", 700, 300},
        {R"({"target":2,"newPointY":44})", 700, 44},     {R"({"target":3})", -10 + 30, -20 + 40},
        {R"({"target":6,"newPointX":1})", 31, 40},       {R"({"target":5})", -10, -20},
    };
    for (const auto& [entry, x, y] : cases) {
        // All cases draw on Source, and Shown() would otherwise report the picture of the case
        // before.
        TEffectControl::RemoveAllEffect();
        Value script;
        // The entry is keyed by frame "0", so it already holds after one step.
        script.Set(u"newPoint"_s, Value::Entries{{u"0"_s, Value::FromJson(QByteArray(entry))}});
        TEffectControl::ShowEffect(Source, EFFECT,
                                   {.Logic = script,
                                    .Source = Source,
                                    .Targets = {Enemy},
                                    .Results = {Result(1)},
                                    .ResetPointX = 30,
                                    .ResetPointY = 40});
        Steps(1);
        EXPECT_EQ(Shown(Source->EffectSprite()), std::tuple(0, x, y)) << entry;
    }
}

TEST_F(TEffectControlTest, OneEffectFollowsAnother) {
    AddEffect(EFFECT, {33, 33});
    AddEffect(8, {33, 33, 33});
    // Healing and loss of anger play these effects by themselves. They need rows and pictures here
    // to be among those counted below.
    AddEffect(Public_Effect_AddHp, {33, 33, 33, 33});
    AddEffect(Public_Effect_DecAngle, {33, 33});
    const auto hit = Result(100), healed = Result(-50);
    hit->ResultInfo.HurtAnger = 25;
    TRole* const friendly = AddRole(0);
    friendly->SetCurHealth(100);
    // Frame 1 of the first effect starts effect 8, whose own frame 1 deals the results. The enemy
    // goes from 1000 to 900 and the friend from 100 to 150.
    Play(R"({"appendEffect":{"1":{"target":2,"effectId":8,"anmyhp":{"1":100}}}})", {Enemy, friendly}, {hit, healed});
    Steps(2);
    EXPECT_EQ(TEffectControl::EffectCount(), 1 + 3); // the blow, the loss of anger, and the friend's healing
    Steps(4);
    EXPECT_EQ(Enemy->CurHealth(), 900);
    EXPECT_EQ(friendly->CurHealth(), 150);
    Steps(9);
    EXPECT_EQ(TEffectControl::EffectCount(), 0);

    // On the field, from the initiator's far edge.
    Play(R"({"appendEffect":{"0":{"target":4,"effectId":8}}})", {Enemy}, {hit});
    // The appended effect begins only when the first one has reached its frame 0, so after two
    // steps it is itself still on frame 0.
    Steps(2);
    EXPECT_EQ(Shown(Field->EffectSprite()), std::tuple(0, 1250.0 + 10, -20.0));
}

// What an attack does to each of its targets, whatever side they are on.
TEST_F(TEffectControlTest, AnAttackReachesAllThatItNames) {
    AddEffect(EFFECT, {33, 33, 33});
    AddEffect(8, {33});
    AddEffect(Public_Effect_AddHp, {33, 33, 33, 33});
    TRole *const hurt = AddRole(0), *const second = AddRole(1);
    const auto stolen = Result(-50);
    // As with health, a negative value is a gain.
    stolen->ResultInfo.HurtAnger = -25;
    const auto attack = [&](const char* script, const Battle::TRoles& targets, const TTargetInfos& results) {
        TEffectControl::ShowOnTargets(Value::FromJson(QByteArray(script)), Source, targets, results);
        Steps(8);
    };
    attack(R"({"target":2,"effectId":7,"anmyhp":{"1":100}})", {Enemy, Source, hurt}, {Result(100), stolen, Result(30)});
    EXPECT_EQ(Enemy->CurHealth(), 900);
    EXPECT_EQ(Source->CurHealth(), 1050);
    EXPECT_EQ(hurt->CurHealth(), 970);
    // This script names no frame for damage, yet the result still counts in full: 970 is exactly
    // what is left after the first attack.
    attack(R"({"target":2,"effectId":7})", {Enemy, hurt}, {Result(0), Result(970)});
    EXPECT_TRUE(hurt->IsDie());

    // One after the other, where the report says so and the script has a chain for it.
    const auto next = [] { return Result(100, ActiveType_Hit | ActiveType_TargetEffect); };
    // With the target-effect flag on the results and "AttackedEffectId" in the script, the blows
    // become a chain. The eight role steps don't move it, so Enemy keeps 900 until the chain's own
    // update, and second has to wait for its turn.
    attack(R"({"target":2,"effectId":7,"AttackedEffectId":8})", {Enemy, second}, {next(), next()});
    EXPECT_EQ(Enemy->CurHealth(), 900);
    TEffectControl::UpdataSpecialChainEffect();
    EXPECT_EQ(Enemy->CurHealth(), 800);
    EXPECT_EQ(second->CurHealth(), 1000);
    EXPECT_TRUE(TEffectControl::HasEffectOf(Source));
}

TEST_F(TEffectControlTest, TheFieldTakesItsEffectsWithIt) {
    AddEffect(EFFECT, {33, 33, 33});
    for (DisplayContainer* container :
         {static_cast<DisplayContainer*>(Field), static_cast<DisplayContainer*>(Field->BattleFiled())})
        TEffectControl::ShowEffect(container, EFFECT, {.Targets = {Enemy}, .Results = {Result(10)}});
    // The list of roles begins with the one who strikes, so it is one longer than the list of
    // results.
    TEffectControl::ShowSpecialChainEffect(Field, EFFECT, {}, {Source, Enemy}, {Result(10)});
    EXPECT_EQ(TEffectControl::EffectCount(), 3);
    Field->Reset();
    EXPECT_EQ(TEffectControl::EffectCount(), 0);
}

TEST_F(TEffectControlTest, AMovingEffectEndsInTime) {
    AddEffect(EFFECT, QList<quint32>(20, 33));
    // MoveTick ends the effect long before its twenty frames are over. The first step doesn't move
    // it yet, so three steps make two moves of 12; the fifth step is beyond 100 and removes it.
    TEffectControl::ShowEffect(Source, EFFECT, {.SpeedX = 12, .MoveTick = 100});
    Steps(3);
    EXPECT_EQ(Shown(Source->EffectSprite()), std::tuple(2, -10.0 + 24, -20.0));
    Steps(2);
    EXPECT_EQ(TEffectControl::EffectCount(), 0);
}

TEST_F(TEffectControlTest, AChainStrikesOneAfterTheOther) {
    AddEffect(EFFECT, QList<quint32>(30, 30));
    TRole* const second = AddRole(1);
    const auto step = [](int count) {
        while (count-- > 0) TEffectControl::UpdataSpecialChainEffect();
    };
    // The first blow falls on step 1 and the second on step 9, eight steps later. The chain is
    // gone on step 19, well before its thirty frames have played. Effect 8 has no row here, and
    // the damage falls without it.
    TEffectControl::ShowSpecialChainEffect(Field, EFFECT, Value::FromJson(R"({"voice":1,"AttackedEffectId":8})"_ba),
                                           {Source, Enemy, second}, {Result(100), Result(300)}, Text);
    step(1);
    EXPECT_THAT(Texts, testing::ElementsAre(u"100"_s));
    step(7);
    EXPECT_EQ(second->CurHealth(), 1000);
    step(1);
    EXPECT_EQ(second->CurHealth(), 700);
    step(9);
    EXPECT_EQ(TEffectControl::EffectCount(), 1);
    step(1);
    EXPECT_EQ(TEffectControl::EffectCount(), 0);
    EXPECT_EQ(Field->EffectSprite()->Count(), 0);
}

TEST_F(TEffectControlTest, ACriticalHitShakesTheScreenAndPutsItBack) {
    AddEffect(Public_Effect_Crit, {100});
    Field->Move(3, 4);
    TEffectControl::MakeCritical(Field);
    QList<int> places;
    for (int i = 0; i < 3; ++i) {
        Frames();
        places += int(Field->X());
    }
    // Offsets of 10, 2 and 8 from the starting X of 3.
    EXPECT_EQ(places, (QList<int>{13, 5, 11}));
    // A new hit during the shake first puts the field back to 3. Starting from the shaken 11 would
    // leave it displaced for good.
    TEffectControl::MakeCritical(Field); // once more from the beginning
    EXPECT_EQ(Field->X(), 3);
    Frames(20);
    EXPECT_EQ(Field->X(), 3);
    EXPECT_EQ(Field->Y(), 4);
    const auto overlay = Field->Child(u"EFFECT_Critical");
    ASSERT_TRUE(overlay);
    // The overlay stays on the field for the next hit, hidden, and two hits leave it with just
    // four children.
    EXPECT_EQ(dynamic_cast<DisplayContainer&>(*overlay).Count(), 4);
    EXPECT_FALSE(overlay->Visible());
}
} // namespace
