/*
 * Starts the client as a node on the test stage and watches whether it reaches the game screen or
 * gives a reason for stopping. Start() reads OnlyModule and HasTables, so a test sets them first;
 * it then creates the application and collects its failure reasons in Failures. The tests drive it
 * with frames and clock steps until GameShows() holds or a reason arrives.
 */
#include "Processors/TApplication.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Agent/TParametersNewCore.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Modules.h"
#include "Platform/Device.h"
#include "Processors/Game/TProcessorGameRoot.h"
#include "Processors/Loading/TProcessorLoading.h"
#include "Resources/Strings/STRING_LOADING.h"
#include "Rows.h"
#include "devserver/WebServer.h"

namespace {
// The client without a content server: it starts all the same.
struct TApplicationTest : Game {
    void Start(TParametersCore::TTexts parameters = {}) {
        LoadModules(u"-Loading"_s);
        // Naming a module replaces the lobby's whole set: with "-Common" just that and "-Loading"
        // are there, and the start then misses a Lobby resource.
        if (OnlyModule.isEmpty()) LoadLobbyModules();
        else LoadModules(OnlyModule);
        if (HasTables) AddRow<TArticle>(1);
        parameters.insert({{u"version"_s, u"4"_s}, {u"isMicroLogin"_s, u"1"_s}});
        Application = Create<TApplication>(parameters);
        // Set before the application joins the stage, so that a start failing from there on is
        // recorded.
        Application->OnStartFailed = [this](const QString& reason) { Failures += reason; };
        TheStage().AddChild(Application);
    }
    ~TApplicationTest() override {
        // Null when a test has given its application up. One that a test discarded but kept is
        // discarded again here, so Discard() has to bear a second call.
        if (Application) Application->Discard();
    }
    // Looks at direct children only and goes through UIRoot(), which is null at first, so callers
    // must know that it exists.
    template <class T> T* Find() {
        for (const auto& child : Application->UIRoot()->Children())
            if (auto* found = dynamic_cast<T*>(child.Get())) return found;
        return nullptr;
    }

    // Runs frames before it looks, so it can serve as a waiting condition by itself. The null
    // check has to come before Find().
    bool GameShows() {
        Frames();
        return Application->UIRoot() && Find<TProcessorGameRoot>()->Visible();
    }

    QString OnlyModule;
    bool HasTables = true;
    Ref<TApplication> Application;
    QStringList Failures;
};

TEST_F(TApplicationTest, ShowsTheGameWhenAllHasBeenLoaded) {
    // With the clock moved on, a tick count left at 0 wouldn't pass the comparison with
    // Clock::Now() below.
    Clock::Advance(500);
    Start();
    EXPECT_FALSE(Application->UIRoot());
    SResourcesCore->TexturesSwfLobby()->LoadPrimary(5);
    Frames();
    EXPECT_EQ(SParametersCore->ClientVersion(), 4u);
    EXPECT_TRUE(SParametersNewCore->IsMicroLogin());
    EXPECT_EQ(STimingCore->TickCount(), Clock::Now());
    EXPECT_FALSE(Find<TProcessorGameRoot>()->Visible());
    EXPECT_TRUE(WaitUntil([&] { return GameShows(); }));
    // The loading screen outlives the first sight of the game: it is still there after 59 more
    // frames and gone after 62.
    Frames(59);
    EXPECT_TRUE(Find<TProcessorLoading>());
    Frames(3);
    EXPECT_FALSE(Find<TProcessorLoading>());

    Application->DescartarNoApp(&TheStage());
    const qint32 tick = STimingCore->TickCount();
    Frames();
    EXPECT_EQ(STimingCore->TickCount(), tick);
    Application->Discard();
    EXPECT_EQ(TheStage().Count(), 0);
    EXPECT_FALSE(TheStage().HasListener(Key::Down));
}

// Each case takes one thing away, and the start must name the first resource it then misses. A new
// player needs CreateChar besides, which no case loads.
TEST_F(TApplicationTest, EndsOnTheLauncherWithoutWhatItNeeds) {
    const struct {
        QString OnlyModule;
        bool HasTables;
        QString IsNew, Missing;
    } cases[] = {
        {u"-Loading"_s, true, u"0"_s, u"falta Resources/Swf/Common/00000000"_s},
        {u"-Common"_s, true, u"0"_s, u"falta Resources/Swf/Lobby/13000000"_s},
        {{}, false, u"0"_s, u"falta Resources/Bin/NormalServer/01000000"_s},
        {{}, true, u"1"_s, u"falta Resources/Swf/CreateChar/01000000"_s},
    };
    // The fixture's own session ends here because each case opens a new one.
    EndSession();
    const TReporter before = SetReporter([](const QString&) {}); // screens can't be built then
    for (const auto& one : cases) {
        Session session;
        OnlyModule = one.OnlyModule;
        HasTables = one.HasTables;
        Start({{u"isNew"_s, one.IsNew}});
        EXPECT_TRUE(WaitUntil([&] { return GameShows() || !Failures.isEmpty(); }));
        // Emptied for the next case. If the game had shown instead, the list would be empty and
        // the comparison would fail.
        EXPECT_EQ(std::exchange(Failures, {}), QStringList{one.Missing});
        // Discarded while the case's Session still exists, and left null so that the destructor
        // has nothing to do.
        std::exchange(Application, nullptr)->Discard();
    }
    SetReporter(before);
}

TEST_F(TApplicationTest, StartsWithoutPicturesHoweverOftenItAskedForThem) {
    WebServer web;
    web.Misbehave({}, 500, 1000);
    Start({{u"cdnRoot"_s, web.Address()}});
    EXPECT_TRUE(WaitUntil([&] {
        Clock::Advance(100);
        return GameShows() || !Failures.isEmpty();
    }));
    EXPECT_EQ(Failures, QStringList());
}

TEST_F(TApplicationTest, SaysWhyNothingIsToBeSeenYet) {
    Start({{u"cdnRoot"_s, u"http://127.0.0.1:1/"_s}}); // nobody is there
    EXPECT_TRUE(WaitUntil([&] {
        Frames();
        return Find<TextField>()->Text() == STRING_LOADING::STRING_Retrying;
    }));
}

TEST_F(TApplicationTest, OnlyAFloodOfPacketsIsSpreadOverFrames) {
    Start();
    Frames();
    TTransceiver& transceiver = SNetworkCore->Transceiver();
    const auto receive = [&](int packets) {
        transceiver.ReceivingPerform(QByteArray::fromHex("000000087fffffff").repeated(packets));
        Frames();
        return transceiver.ReceivedPacketCount();
    };
    // A hundred packets are dealt with in one go. Of 500,000 some remain, and later frames must
    // work them off without new data.
    EXPECT_EQ(receive(100), 0);
    EXPECT_GT(receive(500'000), 0);
    EXPECT_TRUE(WaitUntil([&] {
        Frames();
        return transceiver.ReceivedPacketCount() == 0;
    }));
}

// A page that refuses the client.
struct Refusing : Device::Machine, Device::Page {
    Page* HostingPage() override { return this; }
    Value Call(const QString&, const Value::Items&) override { return {}; }
    void Offer(const QString&, std::function<Value(const Value&)>) override { throw Failure(u"refused"_s); }
};

TEST_F(TApplicationTest, TriesToStartOnce) {
    Device::Use(std::make_unique<Refusing>());
    ExpectError(u"refused"_s);
    Start();
    // Further attempts in these frames would add a second "refused" to the list.
    Frames(3);
    EXPECT_EQ(Failures, QStringList{u"refused"_s});
    Device::Use(nullptr);
}
} // namespace
