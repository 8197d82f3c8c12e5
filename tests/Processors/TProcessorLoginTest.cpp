/*
 * Runs the login against a status server and a gate server on the local machine, from the launch
 * parameters to a kept connection or an error dialog. Told gathers what the servers receive, what
 * the processor calls back and what the dialog says, in one list, so its order is tested too.
 * Frame plays the main loop by hand and the clock moves only when a test says so, which lets
 * delays be checked to the millisecond. Start, ConnectToStatus and LogIn build on one another,
 * each going a stage further.
 */
#include "Processors/Game/Login/TProcessorLogin.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Modules.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Rows.h"
#include "devserver/game/GameServers.h"

#include <QCoreApplication>

using namespace CONST_NETWORK;

namespace {
using testing::ElementsAre;
using testing::IsEmpty;

struct TProcessorLoginTest : Game {
    TProcessorLoginTest() {
        LoadModules(u"-Common"_s);
        Parameters = {{u"gatewayIP"_s, u"127.0.0.1"_s},
                      {u"gatewayPort"_s, QString::number(Servers.Status.Port())},
                      {u"username"_s, u"joão"_s},
                      {u"agent"_s, u"2"_s},
                      {u"server"_s, u"3"_s},
                      {u"token"_s, u"secret"_s},
                      {u"ServerVersion"_s, u"4"_s},
                      {u"time"_s, u"1507794640"_s}};
        const auto note = [this](const QString& from) {
            return [this, from](GamePlayer&, quint32 identifier, const QByteArray&) {
                // Identifiers are written in hexadecimal without a prefix, so the gate's packet
                // 0x1810001 reads "gate 1810001".
                Told += u"%1 %2"_s.arg(from).arg(identifier, 0, 16);
            };
        };
        Servers.Status.OnPacket = note(u"status"_s);
        Servers.Gate.OnPacket = note(u"gate"_s);
    }

    // Until the launch parameters have been looked at.
    void Start() {
        // The parameters must be in place before the processor is made and loaded. A new processor
        // each time lets one test start several logins.
        SParametersCore->CoerceProperties(Parameters);
        Login = Create<TProcessorLogin>(nullptr);
        Login->OnLogining = [this](TProcessorLogin*) { Told += u"logining"_s; };
        Login->OnLogingError = [this](TProcessorLogin*) { Told += u"error"_s; };
        Login->OnLoggedIn = [this](TProcessorLogin*) { Told += u"logged in"_s; };
        Login->OnConnectionDrop = [this](TProcessorLogin*) { Told += u"drop"_s; };
        Dialog = &dynamic_cast<TUIWindowConfirmation&>(*Login->Components().at(0));
        Login->Load();
        // Each frame takes 10 ms here, so that waits inside the loading can run out.
        EXPECT_TRUE(Until([&] { return !Told.isEmpty(); }, 10));
        EXPECT_THAT(Take(), ElementsAre(u"logining"_s));
    }

    // Timing, resources and network are updated before the processor, and waiting packets are
    // handed over before its logic runs, so it works on the state of this same frame.
    void Frame(int milliseconds = 0) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
        SResourcesCore->Update();
        SNetworkCore->Update();
        Login->ResourcesProcess();
        while (const Ref<TPacket> packet = SNetworkCore->Transceiver().PacketReceive()) Login->PacketProcess(packet);
        Login->LogicsProcess();
        // The text is noted and the dialog closed at once; left open, it would be told again on
        // the next frame.
        if (Dialog->Visible()) {
            Told += Dialog->Text();
            Dialog->SetVisible(false);
        }
    }
    // The clock stands still meanwhile, unless each frame is to take some time.
    bool Until(const std::function<bool()>& so, int frameMilliseconds = 0) {
        return WaitUntil([&] {
            Frame(frameMilliseconds);
            return so();
        });
    }
    bool Hear(int count) {
        return Until([&] { return Told.size() >= count; });
    }
    QStringList Take() { return std::exchange(Told, {}); }

    // Up to where the status server is asked.
    void ConnectToStatus() {
        Start();
        ASSERT_TRUE(Until([&] { return SNetworkCore->ConnectionVerify(); }));
        // The token is sent half a second after connecting: nothing has arrived at 499 ms, and the
        // next millisecond sets it off.
        Frame(499);
        EXPECT_TRUE(SNetworkCore->ConnectionVerify());
        EXPECT_THAT(Told, IsEmpty());
        Frame(1);
    }
    void LogIn() {
        ConnectToStatus();
        ASSERT_TRUE(Until([&] { return !SNetworkCore->ConnectionVerify(); }));
        EXPECT_THAT(Take(), ElementsAre(u"status 1810000"_s));
        // The same half second lies between the end of the status connection and the attempt to
        // reach the gate.
        Frame(499);
        EXPECT_EQ(SNetworkCore->Transceiver().ConnectionState(), TTransceiver::CONNECTIONSTATE_Disconnected);
        Frame(1);
        ASSERT_TRUE(Hear(2));
        // The processor reports success before the gate has read the packet, hence this order.
        EXPECT_THAT(Take(), ElementsAre(u"logged in"_s, u"gate 1810001"_s));
    }

    GameServers Servers;
    TParametersCore::TTexts Parameters;
    Ref<TProcessorLogin> Login;
    QStringList Told;
    TUIWindowConfirmation* Dialog = nullptr;
};

TEST_F(TProcessorLoginTest, GoesThroughBothServersAndKeepsTheConnection) {
    LogIn();
    const TLoginToken& login = Servers.Gate.Players().at(0)->Login;
    // The name has a letter outside ASCII, so this also shows that the text survives the encoding
    // both ways.
    EXPECT_EQ(login.OperatorUserID, u"joão"_s);
    EXPECT_EQ(login.AgentID, 2);
    EXPECT_EQ(login.ServerID, 3);
    EXPECT_EQ(login.LoginStringToken, u"secret"_s);
    EXPECT_EQ(login.ServerVersion, 4);
    EXPECT_EQ(login.LoginTime, u"1507794640"_s);

    // Two rounds of 20000 ms bring one packet each, so the sign of life repeats while the
    // connection lasts.
    for (int i = 0; i < 2; ++i) {
        Frame(19999);
        Frame(1);
        ASSERT_TRUE(Hear(1));
        EXPECT_THAT(Take(), ElementsAre(u"gate 1"_s));
    }

    Servers.Gate.Players().at(0)->Leave();
    ASSERT_TRUE(Hear(1));
    // Another 30 seconds add neither a second drop nor a further packet.
    Frame(30000);
    EXPECT_THAT(Take(), ElementsAre(u"drop"_s));
}

TEST_F(TProcessorLoginTest, SaysWhyItFailed) {
    // Listening and closing again yields a port number on which nobody answers.
    QTcpServer closed;
    closed.listen(QHostAddress::LocalHost);
    const quint16 nobody = closed.serverPort();
    closed.close();
    const auto reply = [](TStatusReply reply) {
        return [reply](GamePlayer& player) { player.Send(PACKETID_SC_Login_StatusServerTransmitTokenRet, reply); };
    };
    struct {
        std::function<void(GamePlayer&)> Answer;
        // Late marks the cases that end by the time limit instead of at once. The number in
        // brackets is the result as a signed value: 0x80000001 becomes -2147483647.
        bool Late;
        QString Text;
    } const cases[] = {
        {reply({7}), false, u"O servidor recusou.(7)"_s}, // from the table; the others are not in it
        {reply({0x80000001}), true, u"Tempo de conexão esgotado.(-2147483647)"_s},
        {[](GamePlayer&) {}, true, u"Tempo de conexão esgotado.(-1)"_s},
        {[](GamePlayer& player) { player.Leave(); }, false, u"Falha ao conectar.(-1)"_s},
        {reply({0, 0, nobody}), false, u"Falha ao conectar.(0)"_s},
    };
    AddRow<TSystemLanguage>(70100079)->Desc = u"O servidor recusou."_s;
    for (const auto& [answer, late, text] : cases) {
        SCOPED_TRACE(text.toStdString());
        Servers.Status.Answers.Answer<TLoginToken>(
            PACKETID_CS_Login_StatusServerTransmitToken,
            [answer](GamePlayer& player, const TLoginToken&) { answer(player); });
        ConnectToStatus();
        ASSERT_TRUE(Hear(1));
        if (late) {
            // The frozen clock makes the limit exact: after 20001 ms there is still just the
            // server's own note, and one more millisecond ends the wait.
            Frame(20001);
            EXPECT_EQ(Told.size(), 1);
            Frame(1);
        }
        // The cases that aren't late need the clock to move, since the pause before the gate is
        // tried has to pass. The three entries are the server's note, the error callback and the
        // dialog.
        ASSERT_TRUE(Until([&] { return Told.size() >= 3; }, late ? 0 : 1));
        EXPECT_THAT(Take(), ElementsAre(u"status 1810000"_s, u"error"_s, text));
        EXPECT_EQ(SNetworkCore->Transceiver().ConnectionState(), TTransceiver::CONNECTIONSTATE_Disconnected);
    }

    Parameters[u"gatewayPort"_s] = QString::number(nobody);
    Start();
    ASSERT_TRUE(Hear(2));
    // With the first server out of reach there is no status entry, only the error and its text.
    EXPECT_THAT(Take(), ElementsAre(u"error"_s, u"Falha ao conectar.(-1)"_s));
    Frame(60000); // it doesn't try again by itself
    EXPECT_THAT(Take(), IsEmpty());
    bool reloaded = false;
    // The OK button of the error dialog asks the host to reload rather than starting a new login.
    SExternalCore->RecarregarNoApp = [&] { reloaded = true; };
    Dialog->SetVisible(true); // Frame has closed it
    Clock::Advance(TUIWindow::TIME_Read);
    Dialog->ButtonOK()->Raise(Pointer::Click);
    EXPECT_TRUE(reloaded);
}

TEST_F(TProcessorLoginTest, NeedsNameAgentServerAndToken) {
    for (const QString& missing : {u"username"_s, u"agent"_s, u"server"_s, u"token"_s}) {
        // The parameter is put back at the end of the round, so each round lacks exactly one.
        // Start still hears the processor begin, yet no connection follows.
        const QString before = Parameters.take(missing);
        Start();
        EXPECT_EQ(SNetworkCore->Transceiver().ConnectionState(), TTransceiver::CONNECTIONSTATE_Disconnected);
        Parameters[missing] = before;
    }
}
} // namespace
