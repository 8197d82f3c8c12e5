#include "Processors/TApplication.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Agent/TParametersNewCore.h"
#include "Modules.h"
#include "Platform/Device.h"
#include "Processors/Game/TProcessorGameRoot.h"
#include "Processors/Loading/TProcessorLoading.h"

namespace {
// The client without a content server: it starts all the same.
struct TApplicationTest : Game {
    void Start() {
        LoadModules(u"-Loading"_s);
        LoadLobbyModules();
        Application =
            Create<TApplication>(TParametersCore::TTexts{{u"version"_s, u"4"_s}, {u"isMicroLogin"_s, u"1"_s}});
        Application->OnStartFailed = [this](const QString& reason) { Failures += reason; };
        TheStage().AddChild(Application);
    }
    ~TApplicationTest() override {
        if (Application) Application->Discard();
    }
    template <class T> T* Find() {
        for (const auto& child : Application->UIRoot()->Children())
            if (auto* found = dynamic_cast<T*>(child.Get())) return found;
        return nullptr;
    }

    Ref<TApplication> Application;
    QStringList Failures;
};

TEST_F(TApplicationTest, ShowsTheGameWhenAllHasBeenLoaded) {
    Clock::Advance(500);
    Start();
    EXPECT_FALSE(Application->UIRoot());
    SResourcesCore->TexturesSwfLobby()->LoadPrimary(5);
    Frames();
    EXPECT_EQ(SParametersCore->ClientVersion(), 4u);
    EXPECT_TRUE(SParametersNewCore->IsMicroLogin());
    EXPECT_EQ(STimingCore->TickCount(), Clock::Now());
    EXPECT_FALSE(Find<TProcessorGameRoot>()->Visible());
    EXPECT_TRUE(WaitUntil([&] {
        Frames();
        return Find<TProcessorGameRoot>()->Visible();
    }));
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
    Frames(3);
    EXPECT_EQ(Failures, QStringList{u"refused"_s});
    Device::Use(nullptr);
}
} // namespace
