/*
 * Checks what the external core calls on the hosting page, what it reads from there and which
 * addresses it opens. Machine stands in for the device and Hosting for its page; both write down
 * what reaches them, and the page answers from a table. Agent sets the start parameters, then a
 * test calls the core and compares the records. Tests may change HasPage, HasBrowser and Answers
 * on the way, as these are read at each call.
 */
#include "Externals/TExternalCore.h"

#include "Game.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Device.h"

#include <map>

namespace {
using testing::ElementsAre;
using testing::IsEmpty;

struct TExternalCoreTest : Game {
    struct Hosting : Device::Page {
        Value Call(const QString& function, const Value::Items& arguments) override {
            Calls += function + QString::fromUtf8(Value(arguments).ToJson());
            return Answers.value(function);
        }
        void Offer(const QString& name, std::function<Value(const Value&)> function) override {
            Offered[name] = function;
        }
        QStringList Calls;
        QHash<QString, Value> Answers;
        std::map<QString, std::function<Value(const Value&)>> Offered;
    };
    struct Machine : Device::Machine {
        explicit Machine(TExternalCoreTest& test) : Test(test) {}
        bool OpenInBrowser(const QUrl& address) override {
            Test.Opened += address.toString(QUrl::FullyEncoded);
            return Test.HasBrowser;
        }
        Device::Page* HostingPage() override { return Test.HasPage ? &Test.Page : nullptr; }
        TExternalCoreTest& Test;
    };
    TExternalCoreTest() {
        Device::Use(std::make_unique<Machine>(*this));
        Agent(1);
    }
    // The machine refers to this fixture, so it is taken out of use before the members are
    // destroyed.
    ~TExternalCoreTest() override { Device::Use(nullptr); }

    void Agent(quint32 agent, const QString& isNew = u"0"_s) {
        SParametersCore->CoerceProperties({{u"agent"_s, QString::number(agent)},
                                           {u"server"_s, u"7"_s},
                                           {u"username"_s, u"ana"_s},
                                           {u"isNew"_s, isNew},
                                           {u"payurl"_s, u"https://pay.example/"_s},
                                           {u"fightreporturl"_s, u"https://fights.example/show"_s}});
    }
    // Leaves the list empty, so the next check sees only the calls made since this one.
    QStringList Take() { return std::exchange(Page.Calls, {}); }

    Hosting Page;
    bool HasPage = true, HasBrowser = true;
    QStringList Opened;
};

TEST_F(TExternalCoreTest, TellsThePage) {
    SExternalCore->BrazilLog(2); // of new players only
    SExternalCore->GameStatistical(3);
    // The same two calls again, now for a new player: BrazilLog reaches the page as guide, and the
    // third argument of analyUser turns from 0 to 1.
    Agent(1, u"1"_s);
    SExternalCore->BrazilLog(2);
    SExternalCore->GameStatistical(3);
    EXPECT_THAT(Take(), ElementsAre(u"analyUser[1,3,0,\"ana\",7]"_s, u"guide[2,\"0.0.0.0\"]"_s,
                                    u"analyUser[1,3,1,\"ana\",7]"_s));
}

TEST_F(TExternalCoreTest, ReadsThePage) {
    // The port comes as text and is read as the number 12, and the flag comes as true and is read
    // as 1. The host has no answer, which gives empty text.
    Page.Answers = {{u"ClientDirectoryPort"_s, u"12"_s}, {u"flag"_s, true}};
    EXPECT_EQ(SExternalCore->DirectoryPort(), 12);
    EXPECT_EQ(SExternalCore->DirectoryHost(), u""_s);
    EXPECT_EQ(SExternalCore->FetchParameterUInt(u"flag"_s), 1u);
}

TEST_F(TExternalCoreTest, ThePageAnswersTheScreen) {
    QStringList told;
    SExternalCore->CallBackAccount = [&](const Value& value) { told += u"account "_s + value.ToText(); };
    SExternalCore->CallBackSendFeed = [&] { told += u"feed"_s; };
    Page.Offered[u"RegisterAccountCallBack"_s](5);
    Page.Offered[u"RegisterSuccessCallBack"_s](5); // nobody waits
    // Asks with contains because operator[] would add an empty entry to the map. The function is
    // offered only once SendFeed has been called.
    EXPECT_FALSE(Page.Offered.contains(u"SendFeedCallBack"_s));
    SExternalCore->SendFeed();
    // The page answers twice, but "feed" may be told only once.
    Page.Offered[u"SendFeedCallBack"_s](0);
    Page.Offered[u"SendFeedCallBack"_s](1);
    EXPECT_THAT(told, ElementsAre(u"account 5"_s, u"feed"_s));
}

TEST_F(TExternalCoreTest, TheTopUpOpensWhereTheEditionHasIt) {
    int resized = 0;
    SExternalCore->ChangeScreenSize = [&] { ++resized; };
    // Each call starts with the parameters of its agent and returns only the page calls that the
    // top-up made, in their order.
    const auto calls = [&](quint32 agent) {
        Agent(agent);
        SExternalCore->NavigateToRecharge();
        return Take().join(u' ');
    };
    // The page is asked through abrirRecarga first. As it has no answer to that, a second call
    // follows, and its name depends on the agent.
    EXPECT_EQ(calls(53), u"abrirRecarga[] openBox[]"_s);
    EXPECT_EQ(calls(92), u"abrirRecarga[] showPop[]"_s);
    EXPECT_EQ(calls(121), u"abrirRecarga[] clickdo[]"_s);
    EXPECT_EQ(resized, 0);
    HasPage = false;
    // Without a page nothing can be called on it; for this agent the core asks for another screen
    // size instead.
    EXPECT_EQ(calls(105), u""_s);
    EXPECT_EQ(resized, 1);
    HasPage = true;
    EXPECT_THAT(Opened, IsEmpty());
    EXPECT_EQ(calls(1), u"abrirRecarga[]"_s);
    EXPECT_THAT(Opened, ElementsAre(u"https://pay.example/"_s));

    // An answer of 1 means that the page has taken over, so openBox no longer follows. Once
    // AbrirRecargaNoApp is set, it goes before the page, which isn't asked at all.
    Page.Answers[u"abrirRecarga"_s] = 1;
    EXPECT_EQ(calls(53), u"abrirRecarga[]"_s);
    bool launcher = false;
    SExternalCore->AbrirRecargaNoApp = [&] { launcher = true; };
    EXPECT_EQ(calls(53), u""_s);
    EXPECT_TRUE(launcher);
}

TEST_F(TExternalCoreTest, OpensWebAddressesOnly) {
    SExternalCore->NavigateToFightReport(u"12&aid=9"_s);
    // The report's identifier is escaped, so the & and = in it can't add a parameter: 12&aid=9
    // arrives as 12%26aid%3D9, and the real aid stays 1.
    EXPECT_THAT(Opened, ElementsAre(u"https://fights.example/show?rid=12%26aid%3D9&aid=1&t=1"_s));
    SParametersCore->CoerceProperties({}); // the address is "#"
    SExternalCore->NavigateToFightReport(u"12"_s);
    for (const QString& address : {u""_s, u"#"_s, u"file:///etc/passwd"_s}) SExternalCore->NavigateToUrl(address);
    // Still the one address from above: neither the report without an address nor the three
    // addresses in the loop opened anything.
    EXPECT_EQ(Opened.size(), 1);
}

TEST_F(TExternalCoreTest, ShowsTheAddressWhereThereIsNoBrowser) {
    QStringList shown;
    SExternalCore->ShowAddress = [&](const QString& address) { shown += address; };
    // With a browser nothing is shown, and without one only the web address is; "#" is dropped in
    // both rounds.
    for (const bool browser : {true, false}) {
        HasBrowser = browser;
        for (const QString& address : {u"#"_s, u"https://site.example/"_s}) SExternalCore->NavigateToUrl(address);
    }
    EXPECT_THAT(shown, ElementsAre(u"https://site.example/"_s));
}
} // namespace
