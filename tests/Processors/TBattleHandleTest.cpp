/*
 * Plays small battles on the battle screen, from the server's two answers, the report and the
 * result, to the window at the end and the way back. Begin() sends both answers, says what battle
 * it is, shows the screen and steps until either the battle stage or an end window is there;
 * EndBattle() cuts the fight short. What the screen tells its owner gathers as text in Told, in
 * the order of the calls. Other tests send the answers late, broken, swapped or in one packet, or
 * check which resources and emblems a report asks for.
 */
#include "Processors/Game/Battle/TBattleHandle.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/Effect/TGoneWord.h"
#include "Processors/Game/Battle/TBattleEmblems.h"
#include "Processors/Game/Battle/TBattleLostWindow.h"
#include "Processors/Game/Battle/TBattleResources.h"
#include "Processors/Game/Battle/TBattleResultWindow.h"
#include "Processors/Game/Battle/TBattleWinWindow.h"
#include "Processors/Game/Windows/TUIWindowBattleSkip.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "devserver/WebServer.h"
#include "devserver/game/BattleReport.h"
#include "tests/Game.h"
#include "tests/Modules.h"
#include "tests/Rows.h"
#include "tests/Server.h"

#include <QBuffer>

using namespace CONST_BATTLE;
using namespace CONST_NETWORK;

class TBattleHandleTest : public Game {
protected:
    TBattleHandleTest() {
        for (const QString& module : {u"-Battle"_s, u"-Common"_s, u"-Loading"_s}) LoadModules(module);
        // Feeds the tips for a loser. In these tests the first pair's tip shows and the second's
        // doesn't, because it starts at a higher level.
        AddRow<TConfigValue>(CONST_CONFIGVALUE::SYSTEM_DEFFEAT_PVE,
                             R"({"ValueType":"String","Value":"[[5,0],[6,40]]"})");
        Screen = Create<TBattleHandle>(Root.Get());
        // Hidden until a test shows it, since a battle begins with the change to visible.
        Screen->SetVisible(false);
        // The entries read "quit type won" and "back type won id", so "back 3 1 7" is a won battle
        // of type 3 with identifier 7.
        Screen->OnQuit = [this](qint32 type, bool won) { Told += u"quit %1 %2"_s.arg(type).arg(won); };
        Screen->OnTurnBack = [this](qint32 type, bool won, qint32 id) {
            Told += u"back %1 %2 %3"_s.arg(type).arg(won).arg(id);
        };
        Screen->UseSkipCardReq = [this](quint32 item, qint16 count) { Told += u"use %1 %2"_s.arg(item).arg(count); };
    }
    ~TBattleHandleTest() override { Root->Discard(); }

    // No application runs here, so each step is made by hand: the frame, the resources, then the
    // screen's loading and its logic.
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            SResourcesCore->Update();
            Screen->ResourcesProcess();
            Screen->LogicsProcess();
        }
    }
    // The shortest battle there is to see: one role on each side, one turn, one blow. It takes 100
    // of 100 health, so the target at camp 1, position 1 falls, and its second status makes an
    // immunity word appear as well.
    static Ref<TBattleInfo> Duel() {
        const auto report = Create<TBattleInfo>();
        for (TGroupRoleInfo* side : {&report->PlayerInfo_1, &report->PlayerInfo_2}) {
            TRoleBattleInfo& role = side->AddRole();
            role.Pos = 1;
            role.RoleId = 12101001;
            role.TotleHealth = 100;
            role.SetCurHealth(100);
        }
        TActiveInfo& blow = report->AddTurn().AddActive(); // the last one
        blow.ActivePos = 1;
        blow.ActiveType = Active_NormalAttack;
        TTargetInfo& target = blow.AddTarget();
        target.TargetCamp = target.TargetPos = 1;
        target.TargetStatus = ActiveType_Hit | ActiveType_Died;
        target.TargetStatus2 = ActiveType_ImmCharm;
        target.ResultInfo.HurtHp = 100;
        return report;
    }
    // The server's answer to the request for the report, always with the same duel.
    void SendReport() {
        TheServer.Answer(*Screen, PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(*Duel())});
    }
    // Outcome 1 is a win and 0 a defeat. Each reward is type, id and count.
    void SendResult(qint8 outcome, const QList<TRewardPacket>& rewards = {}) {
        TheServer.Answer(*Screen, PACKETID_SC_SingleBattleResult, TBattleResultPacket{0, outcome, rewards});
    }
    // Both answers are there before the screen is shown, so it needn't wait for them. The loop
    // gives up after 100 steps without a failure of its own, which is why callers check Playing()
    // or Closing() afterwards.
    void Begin(qint32 type, qint8 outcome = 1, const QList<TRewardPacket>& rewards = {}) {
        SendReport();
        SendResult(outcome, rewards);
        Screen->SetStatusType({.BattleType = quint32(type), .Identifier = 7});
        Screen->SetVisible(true);
        // Loading goes with being active: a battle that isn't to be watched has neither.
        EXPECT_EQ(Screen->Loading(), Screen->Active());
        for (int frames = 0; frames < 100 && !Playing() && !Closing(); ++frames) Run();
    }
    // Null while no end window shows. Part() dereferences it, so a test makes sure of the window
    // first.
    TBattleEndWindow* Closing() { return Shown<TBattleEndWindow>(); }
    DisplayNode& Part(const QString& path) {
        return *dynamic_cast<DisplayContainer&>(*Closing()->ChildAt(0)).Part(path);
    }
    void ClickSkip() { Click(*Screen->Child(u"BTN_Skip"_s)); }
    // The stage exists only while a battle is played; null means not yet or no longer.
    TBattleStage* Playing() {
        for (const auto& child : Screen->Children())
            if (auto* stage = dynamic_cast<TBattleStage*>(child.Get())) return stage;
        return nullptr;
    }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Server TheServer;
    Ref<TBattleHandle> Screen;
    QStringList Told;
};

// The window depends on outcome, rewards and type. In the arena an item brings the win window, Exp
// alone the plain result, while the global boss has the win window even for Exp alone. A defeat
// without rewards brings the lost window, and one with rewards the result with tips.
TEST_F(TBattleHandleTest, EachEndHasItsWindow) {
    constexpr TRewardPacket item{1, 5, 1}, exp{2, 0, 120};
    AddRow<TMasterRoadBattle>(3)->battleCondition = uR"(["Um","Dois","Três"])"_s;
    struct TCase {
        qint32 Type;
        qint8 Outcome;
        QList<TRewardPacket> Rewards;
        const std::type_info& Window;
        bool Tips;
    };
    const TCase cases[] = {
        {BattleType_GlobalBattle, 1, {exp, item}, typeid(TBattleWinWindow), false},
        {BattleType_Arena, 1, {exp, item}, typeid(TBattleWinWindow), false},
        {BattleType_Arena, 1, {exp}, typeid(TBattleResultWindow), false},
        {BattleType_GlobalBoss, 1, {exp}, typeid(TBattleWinWindow), false},
        {BattleType_Tower, -128, {exp}, typeid(TBattleResultWindow), true},
        {BattleType_Tower, 0, {}, typeid(TBattleLostWindow), true},
        {BattleType_OrganizationWar, 0, {}, typeid(TBattleLostWindow), false},
    };
    // Stays set through all cases, yet only the global battle may show it as "Pontos+30".
    Screen->SetGlobalBattleScore(30);
    for (const TCase& one : cases) {
        Begin(one.Type, one.Outcome, one.Rewards);
        EXPECT_TRUE(Playing());
        Screen->EndBattle();
        ASSERT_TRUE(Closing()) << one.Type;
        EXPECT_FALSE(Playing());
        // Compares the exact type, so a derived window wouldn't pass for its base.
        EXPECT_TRUE(typeid(*Closing()) == one.Window) << one.Type;
        if (one.Window != typeid(TBattleLostWindow)) {
            const QString gain = dynamic_cast<TextField&>(Part(u"tf_exp"_s)).Text();
            EXPECT_EQ(gain == u"Pontos+30"_s, one.Type == BattleType_GlobalBattle) << one.Type;
        }
        if (one.Window != typeid(TBattleWinWindow)) {
            EXPECT_EQ(Part(u"MC_UpgradeAbility_0"_s).Visible(), one.Tips) << one.Type;
            EXPECT_FALSE(Part(u"MC_UpgradeAbility_1"_s).Visible()); // from a level on
        }
        Closing()->ClickCallBack(Closing());
        // A window left open would end the loop in Begin() at once, before the next battle has a
        // stage.
        Closing()->SetVisible(false);
    }

    // The master road says which conditions were met.
    Screen->SetStatusType({.BattleType = BattleType_MasterRoad});
    SendReport();
    // After the outcome come row 3, the count 2 and the indices 2 and 0. They count from zero into
    // "Um", "Dois", "Três" and keep the order sent, which gives "Três" and then "Um".
    TheServer.Answer(*Screen, PACKETID_SC_SingleBattleResult, qint32(0), qint8(0), qint16(0), quint32(3), qint16(2),
                     quint32(2), quint32(0));
    Screen->SetVisible(true);
    Run(3);
    Screen->EndBattle();
    EXPECT_EQ(dynamic_cast<TextField&>(Part(u"tf_info"_s)).Text(), u"Três\nUm\n"_s);
}

TEST_F(TBattleHandleTest, ItIsPlayedAgainAndLeadsBack) {
    Begin(BattleType_KillHero, 1);
    // The second round begins with the click on btn_replay at the end of the first, without new
    // answers from the server.
    for (int time = 0; time < 2; ++time) {
        ASSERT_TRUE(Playing());
        ASSERT_EQ(Playing()->PlayerRoles().size(), 2) << time; // whoever fell stands again
        Battle::TRole* const loser = Playing()->GetRole(1, 1);
        QStringList words;
        int frames = 0;
        for (; !Closing() && frames < 600; ++frames) {
            Run();
            // The step may have ended the battle and taken the stage away; loser belongs to that
            // stage and mustn't be used any more.
            if (!Playing()) break;
            EXPECT_LE(loser->CurHealth(), 100);
            // Words are gathered after every step because they are only children of the sprite for
            // a while. The same word may be added many times, which contains() doesn't mind.
            for (const auto& child : Playing()->EffectSprite()->Children())
                if (const auto* word = dynamic_cast<TGoneWord*>(child.Get())) words += word->GetText();
        }
        ASSERT_TRUE(Closing());
        EXPECT_TRUE(words.contains(u"100"_s) && words.contains(u"Imune: Charme"_s)) << time;
        Screen->ChildAt(1)->SetAlpha(0); // as if a skill had switched the background
        Click(Part(u"btn_replay"_s));
        EXPECT_FALSE(Closing());
    }
    Run(15);
    // The replay has to bring the background back as it was at the start.
    EXPECT_EQ(Screen->ChildAt(1)->Alpha(), 1);
    Screen->EndBattle();
    Click(Part(u"btn_ok"_s));
    // Started three times and left once: the replays tell the owner nothing, only btn_ok does.
    EXPECT_EQ(Told, (QStringList{u"quit 3 1"_s, u"back 3 1 7"_s}));
    Run(3);
    EXPECT_FALSE(Playing());

    // The report of a battle that was left isn't taken for that of the next one.
    Screen->SetStatusType({.BattleType = BattleType_Camp});
    Run(3);
    EXPECT_FALSE(Playing());

    TBattleHandle::SetIsInBattle(true); // nothing comes in between
    // Report and result are both there, but while the flag is set no stage may be built from them.
    SendReport();
    SendResult(1);
    Run(3);
    EXPECT_FALSE(Playing());
}

TEST_F(TBattleHandleTest, TheStoryGoesOnAfterTheLastFightOfAStage) {
    std::function<void()> end;
    // Keeps the continuation instead of calling it, so the test can look at the time in between.
    Screen->ProcessorCheckPlot = [&](quint32 type, quint32 position, quint32 identifier, auto then) {
        EXPECT_EQ(type, CONST_PLOT::PLOT_TYPE_Nodal);
        EXPECT_EQ(position, CONST_PLOT::PLOT_POS_FightEnd);
        EXPECT_EQ(identifier, 7);
        end = then;
    };
    // With two groups another fight follows and the window comes at once. With one it was the last
    // fight, and the window waits until the plot has called back.
    for (const quint32 groups : {2, 1}) {
        Screen->SetMonsterCount(groups);
        Begin(BattleType_Nodal);
        Screen->EndBattle();
        EXPECT_EQ(bool(Closing()), groups == 2);
    }
    // An empty std::function throws when called, so this also shows that the plot was asked at
    // all.
    end();
    EXPECT_TRUE(Closing());
}

TEST_F(TBattleHandleTest, ABrokenReportLeavesTheResult) {
    ExpectError(u"Battle report"_s);
    // Five zero bytes in place of a report. Begin() can't be used here because it sends an intact
    // one.
    TheServer.Answer(*Screen, PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{"\0\0\0\0\0"_ba});
    SendResult(1, {{2, 0, 120}});
    Screen->SetStatusType({.BattleType = BattleType_Arena});
    Screen->SetVisible(true);
    for (int frames = 0; frames < 100 && !Closing(); ++frames) Run();
    ASSERT_TRUE(Closing());
    // Without a readable report there is nothing to play again, but the result still shows.
    EXPECT_FALSE(Part(u"btn_replay"_s).Visible());
}

TEST_F(TBattleHandleTest, OneThatDoesNotComeAsItShouldHasAWayOutAllTheSame) {
    Screen->OnEffectText = [this](const QString& text) { Told += text; };
    // Shows the screen with no answer at hand, so that each round below decides what arrives and
    // when.
    const auto begin = [this] {
        Screen->SetStatusType({.BattleType = BattleType_Arena, .Identifier = 7});
        Screen->SetVisible(true);
        Run(3);
    };
    begin();
    SendResult(1);
    SendReport(); // overtaken
    for (int frames = 0; frames < 100 && !Playing(); ++frames) Run();
    ASSERT_TRUE(Playing());
    Screen->EndBattle();
    Click(Part(u"btn_ok"_s));
    Screen->SetVisible(false);
    // Leaving by btn_ok has told "quit" and "back"; the last comparison must see only its own
    // entries.
    Told.clear();

    begin();
    SendResult(1);
    // Time enough for the screen to stop waiting for the report and show the result it has.
    Clock::Advance(20'000);
    Run(3);
    ASSERT_TRUE(Closing()) << "the result alone";
    EXPECT_FALSE(Part(u"btn_replay"_s).Visible());
    Click(Part(u"btn_ok"_s));
    Screen->SetVisible(false);
    Told.clear();

    begin();
    Clock::Advance(20'000);
    // With neither answer the player is told first and then led back as from a defeat. The clock
    // alone brings this about; no step follows the advance.
    EXPECT_EQ(Told, (QStringList{STRING_BATTLE::STRINGS_NotCome, u"quit 4 0"_s, u"back 4 0 7"_s}));
}

// As some features have it: the result and then the report, and only then what it is about.
TEST_F(TBattleHandleTest, OneReplyCanHoldAllOfIt) {
    // Any reply can carry a battle, so the screen gets the packet directly and not through the two
    // usual answers.
    const auto packet = SNetworkCore->PacketAcquire(PACKETID_SC_Arena_Fight_Ret);
    Wire<TBattleResultPacket>::Write(packet->Data(), {0, 1, {{2, 0, 120}}});
    Wire<TBattleReportPacket>::Write(packet->Data(), {BattleReport(*Duel())});
    // Back to the beginning, where the result was written, before the screen gets the packet.
    packet->Data().SetPosition(0);
    Screen->SetBattlePacket(*packet);
    Screen->SetStatusType({.BattleType = BattleType_Arena});
    Screen->SetVisible(true);
    for (int frames = 0; frames < 100 && !Playing(); ++frames) Run();
    ASSERT_TRUE(Playing());
    EXPECT_EQ(Playing()->PlayerRoles().size(), 2);
    Screen->EndBattle();
    ASSERT_TRUE(Closing());
    EXPECT_EQ(dynamic_cast<TextField&>(Part(u"tf_exp"_s)).Text(), u"EXP+120"_s);
}

// By a VIP level, or with a card that the server must agree to.
TEST_F(TBattleHandleTest, ABattleCanBeSkipped) {
    TVip& vip = SLogicsCore->Character()->VipData;
    // Level 3 is below the required 5, so without a card the button does nothing.
    vip.VipOpenLevel_ArenaSkip = 5;
    vip.VipLevel = 3;
    Begin(BattleType_Arena);
    ClickSkip(); // disabled
    EXPECT_TRUE(Playing());
    Screen->EndBattle();

    const auto cards = Create<TInventory>();
    cards->IDTemplate = BattleSkipCard;
    cards->Quantity = 2;
    SLogicsCore->Character()->Appliances().Add(cards);
    Begin(BattleType_Arena);
    ClickSkip();
    const auto question = Shown<TUIWindowConfirmation>();
    EXPECT_TRUE(question->Text().contains(u"2"_s) && question->Text().contains(u"VIP 5"_s));
    // The question has to stand for its reading time before OK is clicked.
    Clock::Advance(TUIWindow::TIME_Read);
    Click(*question->ButtonOK());
    // Clicking OK only asks the server for one card. The battle goes on until EndBattle(), which
    // also closes a question still open.
    EXPECT_EQ(Told, QStringList{u"use 14107065 1"_s});
    EXPECT_TRUE(Playing());
    ClickSkip();
    EXPECT_TRUE(question->Visible());
    Screen->EndBattle(); // the server has agreed
    EXPECT_TRUE(Closing());
    EXPECT_FALSE(question->Visible());

    // By itself: one card at most, however many steps there are until the answer.
    SendReport();
    SendResult(1);
    Screen->SetStatusType({.BattleType = BattleType_Arena, .SkipResurgence = true});
    for (int frames = 0; !Closing() && frames < 300; ++frames) Run();
    // Told already held the first request, so a size of 2 means exactly one more.
    EXPECT_EQ(Told.size(), 2);

    // The required level itself is enough: 5 of 5 ends the battle at once, without a question or a
    // card.
    vip.VipLevel = 5;
    Begin(BattleType_Arena);
    ClickSkip();
    EXPECT_TRUE(Closing());
    EXPECT_EQ(Told.size(), 2);
}

TEST_F(TBattleHandleTest, ThePlayerChoosesItsSpeed) {
    Begin(BattleType_Arena);
    const auto button = Screen->Child(u"BTN_Speed"_s);
    // The speed starts at 1 and goes round: 2, 3, back to 1, then 2, which is also the one saved.
    for (const qint32 speed : {2, 3, 1, 2}) {
        Click(*button);
        EXPECT_EQ(SGameSpeed->Velocidade(), speed);
    }
    EXPECT_EQ(TGameSpeed::VelocidadeSalva(), 2);
    EXPECT_EQ(dynamic_cast<DisplayContainer&>(*button).PartAs<TextField>(u"TF_Speed"_s)->Text(), u"2×"_s);
}

TEST_F(TBattleHandleTest, WhoeverDoesntWantToSeeItSeesTheResult) {
    // Set before the battle begins, for this type. The report does arrive, but the battle is
    // neither played nor offered again.
    TUIWindowBattleSkip::SetBattleSkipStatus(true, BattleType_WorldMatch);
    Begin(BattleType_WorldMatch);
    EXPECT_FALSE(Screen->Active());
    EXPECT_FALSE(Playing());
    ASSERT_TRUE(Closing());
    EXPECT_FALSE(Part(u"btn_replay"_s).Visible());
}

// Every id below is different, so each number in the result points to the one way by which it was
// found, and a number that is absent to a way not taken.
TEST_F(TBattleHandleTest, LoadsWhatTheReportNeeds) {
    const auto report = Create<TBattleInfo>();
    const auto add = [](TGroupRoleInfo& side, qint32 role, qint32 skill = 0) {
        TRoleBattleInfo& info = side.AddRole();
        info.RoleId = role;
        info.SkillId = skill;
        info.SetCurHealth(1);
        const auto model = AddRow<TRoleModel>(quint32(role));
        // The model is the role's id plus 1 and the large picture its id plus 2: role 100 gives
        // 101 and 102.
        model->Model = quint32(role) + 1;
        model->RoleStyle = quint32(role) + 2;
    };
    add(report->PlayerInfo_1, 100, 9);
    add(report->PlayerInfo_2, 12101001);
    add(report->PlayerInfo_2, 12101005);
    // The effects are JSON text inside the row's JSON. Normal attack 10 leads to effect 1, whose
    // nested entries add 2 and then 3, and the last one brings background 70. Effect 4 hangs on
    // skill 20, which no blow of the report uses.
    AddRow<TBaseHero>(100, R"({"NormalAttack":10,"Talent":4,"Profession":3,"AttackEffect":
        "{\"10\":{\"effectId\":1,\"appendEffect\":{\"2\":{\"effectId\":2,\"appendEffect\":{\"1\":{\"effectId\":3,\"ChgBg\":{\"4\":70}}}}}},\"20\":{\"effectId\":4}}"})");
    AddRow<TSkillConfig>(9)->SkillId = 20;
    AddRow<TEnemy>(12101001,
                   R"({"Normal":30,"Skill":40,"Effects":"{\"30\":{\"effectId\":5},\"40\":{\"effectId\":6}}"})");
    // Being a boss adds its large picture, 12101007. The plain enemy 12101001 has none in the
    // list.
    AddRow<TEnemy>(12101005, R"({"IsBoss":true})");
    // A chain over three tables: talent 4 names skill 50, that one aura 60, and the aura resource
    // 7.
    AddRow<THeroTalent>(4, R"({"TalentEffect":"{\"talentEffect\":[{\"tType\":203,\"tValue\":50}]}"})");
    AddRow<TSkillConfig>(50, R"({"Effects":"{\"effects\":[60]}"})");
    AddRow<TSkillAura>(60)->ResourceId = 7;
    report->PlayerInfo_1.SoulFormationID = 8;
    // Of the two attack effects only attackEffect1, with 9, is expected in the list; 8 is not.
    AddRow<TSoulArray>(8,
                       R"({"attackEffect":"[{\"1\":{\"effectId\":8}}]","attackEffect1":"[{\"1\":{\"effectId\":9}}]"})");
    // Skill 40 belongs to enemy 12101001 and so brings in its effect 6. Its normal attack 30 gives
    // effect 5 without being used in the report.
    report->AddTurn().AddActive().SkillEffectId = 40; // the hero's skill is never used

    const auto found = TBattleResources::Of(*report);
    EXPECT_EQ(found.FModelVect, (QList<quint32>{101, 12101002, 12101006}));
    EXPECT_EQ(found.FLargeVect, (QList<quint32>{102, 12101007}));
    EXPECT_EQ(found.FSkillVect, (QList<quint32>{1, 2, 3, 5, 6, 7, 9}));
    EXPECT_EQ(found.FBackgroundVect, QList<quint32>{70});
}

TEST_F(TBattleHandleTest, PlayersHaveEmblemsOfTheirOwn) {
    WebServer web;
    QStringList asked;
    // Notes each name asked for and answers with a picture 48 wide, so the width of the badge
    // tells when it has arrived.
    web.Get(u"emblema/imagem/"_s, [&](const auto&, const QString& name) {
        asked += name;
        QByteArray png;
        QBuffer buffer(&png);
        QImage(48, 48, QImage::Format_RGB32).save(&buffer, "PNG");
        return WebAnswer{200, png, "image/png"};
    });
    // The server's address has to be known before the emblems are first asked for.
    SParametersCore->CoerceProperties({{u"cdnRoot"_s, web.Address() + u"conteudo/"_s}});
    AddRow<TEmblem>(4)->Type = 2;
    const auto duel = Duel();
    TBattleInfo& report = *duel;
    const auto emblems = Create<TBattleEmblems>(Screen.Get());
    report.PlayerInfo_1.EmblemId = 4;
    report.PlayerInfo_1.UserId = u"ana"_s;
    for (int i = 0; i < 2; ++i) { // the second time it is there already
        emblems->CheckEmblemInfo(report);
        const auto badge = dynamic_cast<DisplayContainer*>(Screen->Child(u"mc_Emblem"_s).Get());
        ASSERT_TRUE(badge);
        EXPECT_TRUE(WaitUntil([&] { return badge->Part(u"pos"_s)->Width() == 48; }));
        // The name is made of the user's id and the emblem's. The list stays at one entry in the
        // second round, so the picture isn't fetched again.
        EXPECT_EQ(asked, QStringList{u"ana_4.png"_s});
    }
}
