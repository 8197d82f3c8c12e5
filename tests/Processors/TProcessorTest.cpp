/*
 * Checks the order in which a tree of processors is built and stepped. The test classes write
 * their names into one list through Steps, which the fixture points at its own Heard, and Take
 * empties that list between passes.
 */
#include "Processors/TProcessor.h"

#include "Game.h"

namespace {
using testing::ElementsAre;

QStringList* Steps = nullptr;

class TStepping : public TProcessor {
public:
    void Construct(TUIComponent* parent, const QString& name) {
        TProcessor::Construct(parent);
        SetName(name);
    }
    using TProcessor::ResourcesState;

protected:
    void ResourcesPerform_UIDispatch() override {
        *Steps += Name();
        if (Name() == u"maker") Create<TStepping>(this, u"made"_s);
        if (Name() == u"broken") throw Failure(u"a part is missing"_s);
        TProcessor::ResourcesPerform_UIDispatch();
    }
};

class TThinking : public TStepping {
public:
    void LogicsPerform() override { *Steps += Name(); }
};

struct Processors : Game {
    Processors() { Steps = &Heard; }
    QStringList Take() { return std::exchange(Heard, {}); }
    QStringList Heard;
};
using TProcessorTest = Processors;

TEST_F(TProcessorTest, ParentsAreBuiltFirstAndWhatIsMadeMeanwhileWaits) {
    const auto root = Create<TStepping>(nullptr, u"root"_s);
    const auto maker = Create<TStepping>(root.Get(), u"maker"_s);
    root->ResourcesProcess();
    EXPECT_THAT(Take(), ElementsAre(u"root"_s, u"maker"_s));
    EXPECT_TRUE(maker->ResourcesReady());
    // made was created during the first pass, so it is built in this one.
    root->ResourcesProcess();
    EXPECT_THAT(Take(), ElementsAre(u"made"_s));
    maker->Load();
    // A second Load must not count twice: the report still says 1.
    maker->Load();
    EXPECT_EQ(TProcessor::Diagnostico(), u"carregando=1(TStepping/0) tarefas=0");
}

TEST_F(TProcessorTest, OneThatFailsIsParkedAndTheOthersGoOn) {
    const auto root = Create<TStepping>(nullptr, u"root"_s);
    const auto broken = Create<TStepping>(root.Get(), u"broken"_s);
    const auto next = Create<TStepping>(root.Get(), u"next"_s);
    ExpectError(u"a part is missing"_s);
    root->ResourcesProcess();
    // The second pass adds no name, so broken is not tried again.
    root->ResourcesProcess();
    EXPECT_THAT(Take(), ElementsAre(u"root"_s, u"broken"_s, u"next"_s));
    EXPECT_FALSE(broken->ResourcesReady());
}

TEST_F(TProcessorTest, OnlyAClassWithLogicOfItsOwnIsSteppedEachFrame) {
    const auto root = Create<TStepping>(nullptr, u"root"_s);
    // quiet has no LogicsPerform of its own and is not heard, yet the walk must still reach deep
    // below it.
    Create<TThinking>(Create<TStepping>(root.Get(), u"quiet"_s).Get(), u"deep"_s);
    Create<TThinking>(root.Get(), u"last"_s);
    root->LogicsProcess();
    EXPECT_THAT(Take(), ElementsAre(u"deep"_s, u"last"_s));
}
} // namespace
