/*
 * Checks what the lobby shows by itself: running announcements, tips, flying effects and the cover
 * over loading. The tests feed a processor through server answers or direct calls, then advance it
 * with Step, since slides and flights need frames to pass. Announcements are read back as
 * flattened text, the rest from the display objects. The two tests with pictures also wait for the
 * loads to end before they look at the outcome.
 */
#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Pictures.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Shell/ModuleLoader/TProcessorModuleLoader.h"
#include "Processors/Game/Lobby/Shell/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/Shell/Post/TProcessorPost.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
struct LobbyFeedbackTest : Lobby {
    // One pass moves the stage's frames and the clock first, then lets the processor handle
    // resources before logic. Frames and clock advance together, so a count of 20 stands for 20
    // passes, not for a time in milliseconds.
    void Step(TProcessor& processor, int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            STimingCore->Update();
            processor.ResourcesProcess();
            processor.LogicsProcess();
        }
    }
};

// Announcements.

TEST_F(LobbyFeedbackTest, AnAnnouncementIsFilledIntoItsTemplate) {
    LoadModules(u"00000001-Chat"_s);
    const auto post = Create<TProcessorPost>(Root.Get(), Parameters.Get());
    const auto chat = Neighbour<TProcessorChat>(); // by which they come to the banner
    Step(*chat, 8);
    QStringList seen;
    // Flattens a message so that it can be compared as one string: a textual element ends with a
    // bar, and a link adds its event and tag after an arrow. An event named Sala with 2230 and 7
    // thus reads "Sala|→2230/7". Both casts are tried on the same element, so a link that is
    // textual too gives its text first.
    SLobbyNews->Marquee.Hear([&](THyperString* message) {
        QString text;
        for (qint32 i = 0; i < message->Count(); ++i) {
            THyperStringElement* element = message->GetElementByIndex(i);
            if (const auto* part = dynamic_cast<THyperStringElementTextual*>(element)) text += part->Text() + u'|';
            if (const auto* link = dynamic_cast<THyperStringElementLinkEvent*>(element))
                text += u"→%1/%2"_s.arg(link->EventID()).arg(link->Tag());
        }
        seen += text;
    });
    AddRow<TPost>(5, R"({"Show":"6","TemplateTaskFront":"$player_0$ ganhou $item_0$! $event_0$","TextColor":"255"})");
    // This template must not show: the answer for this row carries a plain string, which is
    // expected in the banner instead of "nunca".
    AddRow<TPost>(81001023, R"({"TemplateTaskFront":"nunca","TextColor":"255"})");

    const Value data =
        Value::FromJson(uR"({"player_0":[0,"Ana",7,8],"item_0":[0,"Espada",55],"event_0":[0,"Sala",2230,7]})"_s);
    TheServer.Answer(*post, PACKETID_SC_Post_NotifyInfo, 5u, data);
    TheServer.Answer(*post, PACKETID_SC_Post_NotifyInfo, 81001023u, Value(u"Manutenção"_s));
    TheServer.Answer(*post, PACKETID_SC_Post_OnlyPostMarquee, u"Boa noite"_s);
    // The packet number after the marquee's belongs to no announcement here, so the count below
    // stays at three for four answers.
    TheServer.Answer(*post, PACKETID_SC_Post_OnlyPostMarquee + 1, u"?"_s);
    ASSERT_EQ(seen.size(), 3);
    // Compares just the end, because the message may begin with elements of its own before the
    // filled template.
    EXPECT_TRUE(seen[0].endsWith(u"Ana| ganhou |[Espada]|! |Sala|→2230/7"_s)) << qPrintable(seen[0]);
    EXPECT_TRUE(seen[1].endsWith(u"Manutenção|"_s)) << qPrintable(seen[1]);
    EXPECT_EQ(seen[2], u"Boa noite|"_s);
    // The logic keeps the row of the last announcement that came with one; the plain marquee text
    // after it leaves that unchanged.
    EXPECT_EQ(SLogicsCore->PostIdentifier(), 81001023u);
}

// Tips.

TEST_F(LobbyFeedbackTest, TipsAreLeafedThroughAndLeadToTheirFeature) {
    for (quint32 i = 1; i <= 4; ++i) {
        auto* row = AddRow<TPopTips>(i);
        row->Tips = u"Dica %1"_s.arg(i);
        row->Panel = qint32(i);
        // Tip 4 gets -1 where the others get 99, which makes it the one that AddPopTips has to
        // turn down.
        row->UpLevel = i == 4 ? -1 : 99;
    }
    const auto tips = Create<TProcessorPopTips>(Root.Get(), Parameters.Get());
    QList<quint32> opened;
    Parameters->OnOpenModel = [&](quint32 panel) { opened += panel; };
    Step(*tips, 6);
    auto& clip = dynamic_cast<DisplayContainer&>(*tips->ChildAt(0));
    const auto shown = [&] { return dynamic_cast<TextField&>(*clip.Part(u"tf_desc"_s)).Text(); };
    const auto click = [&](const QString& part) { Click(*clip.Part(part)); };

    tips->AddPopTips(4); // not at this level
    EXPECT_FALSE(clip.Visible());
    // Tip 2 comes twice but must count once, and adding it again brings it to the front of the
    // view.
    for (const quint32 tip : {1, 2, 3, 2}) tips->AddPopTips(tip);
    EXPECT_EQ(shown(), u"Dica 2"_s);
    Step(*tips, 20);
    EXPECT_EQ(clip.X(), 850);
    // Stepping goes round the ends: with three tips, two steps from tip 2 arrive at tip 3.
    click(u"btn_left"_s);
    click(u"btn_left"_s);
    EXPECT_EQ(shown(), u"Dica 3"_s);
    click(u"btn_left"_s);
    // The third step has come full circle to tip 2. Taking away the tip of panel 1 shortens the
    // list, after which tip 3 is the one in view.
    tips->CheckPopTipsByPanelId(1);
    EXPECT_EQ(shown(), u"Dica 3"_s);

    click(u"btn_goto"_s);
    EXPECT_EQ(opened, QList<quint32>{3});
    Step(*tips, 5);
    // Five steps leave the slide unfinished. A tip that arrives now has to turn it round, or the
    // clip would end up hidden with a tip waiting.
    tips->AddPopTips(1); // while it slides out
    Step(*tips, 20);
    EXPECT_TRUE(clip.Visible());
    EXPECT_EQ(clip.X(), 850);
    tips->CheckPopTipsByPanelId(1);
    Step(*tips, 20);
    EXPECT_FALSE(clip.Visible());

    tips->SetAway(true); // in the arena, say
    // A tip added while away is kept: the processor itself stays hidden, and one step after the
    // return both it and the clip are visible.
    tips->AddPopTips(2);
    Step(*tips, 20);
    EXPECT_FALSE(tips->Visible());
    tips->SetAway(false);
    Step(*tips);
    EXPECT_TRUE(tips->Visible() && clip.Visible());
}

// Effects, and what loads. Their pictures come from a server, as in the game.

struct TEffects : TProcessorLobbyEffect {
    // Picks the visible components of one effect type. Hidden ones are left out, so an effect that
    // has finished doesn't count even if its component is still held.
    template <class T> QList<T*> Shown() const {
        QList<T*> shown;
        for (const auto& component : Components())
            if (auto* effect = dynamic_cast<T*>(component.Get()); effect && effect->Visible()) shown += effect;
        return shown;
    }
};

struct LobbyPicturesTest : LobbyFeedbackTest {
    Pictures ThePictures;
};

TEST_F(LobbyPicturesTest, SoulsAndItemsFlyAndTheWayIsMarkedOnce) {
    const auto effects = Create<TEffects>(Root.Get());
    // Souls asked for before Load are dropped, not queued; otherwise two more would turn up in the
    // count of six below.
    effects->ImportSoul(CONST_EFFECT::SOULCLASS_PurpleSoul, 2); // no pictures yet
    EXPECT_TRUE(effects->Shown<TEffectPuzzleBallistic>().isEmpty());
    effects->Load();
    Step(*effects);
    ASSERT_TRUE(WaitUntil([&] { return ThePictures.Loaded(); }));

    // On and off before the next step cancel out, so the layer stays empty. Two requests in a row
    // must give one marker, not two.
    effects->ImportUserAutomaticallyFind();
    effects->ImportUserAutomaticallyFind(false);
    Step(*effects, 2);
    EXPECT_EQ(effects->LayerBase()->Count(), 0);
    effects->ImportUserAutomaticallyFind();
    effects->ImportUserAutomaticallyFind();
    Step(*effects, 2);
    EXPECT_EQ(effects->LayerBase()->Count(), 1);
    effects->ImportUserAcceptTask();
    effects->ImportText(u"Missão aceita"_s);
    effects->ImportSoul(CONST_EFFECT::SOULCLASS_PurpleSoul, 5);
    effects->ImportSoul(CONST_EFFECT::SOULCLASS_OrangeSoul, 5); // has none
    const auto item = Create<TInventory>();
    item->IDTexture = 5;
    TEffectCoordinateParameters way;
    way.SetCoordinateSource({600, 400});
    way.SetCoordinateDestination({1000, 600});
    effects->ImportAcquireInventory(item, way);
    Step(*effects);
    ASSERT_TRUE(WaitUntil([&] { return ThePictures.Loaded(); })); // its icon
    Step(*effects, 16);
    // Five purple souls and one item make six. The orange ones add nothing, and neither do the two
    // from before Load.
    EXPECT_EQ(effects->Shown<TEffectPuzzleBallistic>().size(), 6);
    Snapshot();
    effects->ImportUserAutomaticallyFind(false);
    // Enough steps for the flights to end, after which nothing may stay behind on the layer.
    Step(*effects, 120);
    EXPECT_EQ(effects->LayerBase()->Count(), 0);
    EXPECT_TRUE(effects->Shown<TEffectPuzzleBallistic>().isEmpty());
}

TEST_F(LobbyPicturesTest, TheLobbyIsCoveredWhileSomethingLoads) {
    LoadModules(u"00000000-Loading"_s);
    const auto loader = Create<TProcessorModuleLoader>(Root.Get(), Parameters.Get());
    Step(*loader, 6);
    const auto covered = [&] { return Parameters->ActuatorBarrier().Count() > 0; };
    const auto load = [&](quint32 texture) { SResourcesCore->TexturesInventory()->LoadPrimary(texture); };
    // This load begins before Start, so it must not cover the lobby. Once started, the text
    // expects a total of two, which is this texture and the next one.
    load(1);
    Step(*loader, 2);
    EXPECT_FALSE(covered()) << "not started";
    loader->Start();
    load(2);
    Step(*loader, 2);
    EXPECT_TRUE(covered());
    EXPECT_TRUE(loader->Visible());
    auto& text = dynamic_cast<TextField&>(
        *dynamic_cast<DisplayContainer&>(*loader->ChildAt(0)).Part(u"MC_LoadingSmallPanel/TF_ProgressSmall"_s));
    EXPECT_TRUE(text.Text().contains(u"(1/2)"_s));
    Snapshot();
    ASSERT_TRUE(WaitUntil([&] { return ThePictures.Loaded(); }));
    Step(*loader, 30);
    EXPECT_FALSE(covered());
    EXPECT_FALSE(loader->Visible());
}
} // namespace
