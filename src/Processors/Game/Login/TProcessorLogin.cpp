/*
 * Logs the player in step by step: the token goes to the status server, which assigns a gate
 * server, and then over a new connection to the gate server. LogicsPerform runs the routine of the
 * current state, and the routines choose the next one. The packet handler only leaves the result
 * and the address in fields, which the waiting routine picks up. Failures on the way end in
 * LoginFail and the dialog; a connection lost after the login raises a drop affair instead.
 */
#include "Processors/Game/Login/TProcessorLogin.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logging/TLogger.h"
#include "Logics/Agent/TParametersCore.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_LOGIN.h"
#include "Resources/Strings/STRING_LOGIN.h"

#include <QHostAddress>

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
// In ticks of STimingCore, counted from the sending of a token.
constexpr qint32 TIMEOUT_Default = 20001;
// Waited between connecting to the status server and sending it the token, and again between
// leaving it and connecting to the gate server.
constexpr qint32 LOGIN_DelayTicks = 500;

void Log(const QString& line, const QString& detail = {}) {
    SLogger->TraceTransceiver(TLogger::LEVEL_Login, line, detail);
}

// The token itself is masked, as this text goes to the log; keep it so when adding fields.
QString Describe(const TLoginToken& login) {
    return u"\tUserID: %1\n\tAgentID: %2\n\tServerID: %3\n\tToken: ***\n\tVersion: %4\n\tLoginTime: %5"_s
        .arg(login.OperatorUserID)
        .arg(login.AgentID)
        .arg(login.ServerID)
        .arg(login.ServerVersion)
        .arg(login.LoginTime);
}
} // namespace

void TProcessorLogin::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    // Borrowed from the network core, so what is set here holds for the shared connection.
    FTransceiver = &SNetworkCore->Transceiver();
    FTransceiver->OnSilenceDetected = Bind<&TProcessorLogin::OnKeepAliveACK>(this);
    FTransceiver->SetIsCipher(true);
    FUIWindowConfirmation = Create<TUIWindowConfirmation>(this);
    FUIWindowConfirmation->OnOK = Bind<&TProcessorLogin::WindowOnOK>(this);
    FUIWindowConfirmation->OnCancel = Bind<&TProcessorLogin::WindowOnCancel>(this);
    FUIWindowConfirmation->Centre(20);
}

void TProcessorLogin::AffairRegisterRoutines() {
    TProcessorGame::AffairRegisterRoutines();
    FAffairRoutines.Register<&TProcessorLogin::AffairPerform_Error>(AFFAIRID_Error, this);
    FAffairRoutines.Register<&TProcessorLogin::AffairPerform_ConnectionDrop>(AFFAIRID_ConnectionDrop, this);
}

// What the socket tells is not needed here: the login looks at the connection's state.
void TProcessorLogin::PacketRegisterRoutines() {
    FPacketRoutines.Register<&TProcessorLogin::PacketPerform_SC_StatusServerTransmitTokenRet>(
        PACKETID_SC_Login_StatusServerTransmitTokenRet, this);
}

void TProcessorLogin::ResourcesPerform_UIRequest() {
    // Asked for here because ResourcesPerform_UIWait holds the login back while it loads.
    SResourcesCore->TexturesSwfCommon()->LoadPrimary(CONST_COMMON::RESOURCESID_Swf_Common);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TProcessorLogin::ResourcesPerform_UIWait() {
    if (SResourcesCore->ResourceBin()->Loading() || SResourcesCore->TexturesSwfCommon()->Loading()) return;
    // Only a new user waits for the graphics of character creation as well. Returning without a
    // new state keeps the wait going.
    if (SParametersCore->IsNewUser() && SResourcesCore->TexturesSwfCreateChar()->Loading()) return;
    SetResourcesState(RESOURCESSTATE_UIDispatch);
}

// The login does not need the dialog, should its looks be missing.
void TProcessorLogin::ResourcesPerform_UIDispatch() {
    LoginAutostart();
    // Comes after the autostart, which fetches the parameters: a host given to StartConnet from
    // this callback would otherwise be overwritten.
    if (OnLogining) OnLogining(this);
    SetResourcesState(RESOURCESSTATE_Ready);
    TUtilityUIWindow::SetupWindowConfirmation(FUIWindowConfirmation);
}

void TProcessorLogin::FetchParameters() {
    const auto& parameters = *SParametersCore;
    FLoginToken = {parameters.OperatorUserID(),   parameters.AgentID(),       parameters.ServerID(),
                   parameters.LoginStringToken(), parameters.ServerVersion(), parameters.LoginTime()};
    FServerHost = parameters.ServerHost();
    FServerPort = parameters.ServerPort();
    // Logged before the defaults go in, so an empty host or a port of 0 shows up as it was
    // received.
    Log(u"LoginServer Parameters from external: "_s,
        u"\tHost: %1\n\tPort: %2\n%3"_s.arg(FServerHost).arg(FServerPort).arg(Describe(FLoginToken)));
    if (FServerHost.isEmpty()) FServerHost = CONST_LOGIN::LOGIN_ServerHosts[0];
    if (FServerPort == 0) FServerPort = CONST_LOGIN::LOGIN_ServerPort;
}

// The version and the login time are not required; a token without them still starts the login.
bool TProcessorLogin::LoginModeTokenValidate() const {
    return !FLoginToken.OperatorUserID.isEmpty() && FLoginToken.AgentID != 0 && FLoginToken.ServerID != 0 &&
           !FLoginToken.LoginStringToken.isEmpty();
}

void TProcessorLogin::LoginAutostart() {
    Log(u"Login: Autostart."_s);
    FetchParameters();
    FLoginModeToken = LoginModeTokenValidate();
    // With an incomplete token the state is left alone, and the login waits for StartConnet.
    if (FLoginModeToken) FLoginState = LOGINSTATE_StatusServerConnect;
    else Log(u"Login: Manually Start."_s);
}

void TProcessorLogin::StartConnet(const QString& host, quint32 port) {
    // Without a host the port is ignored too, and both keep their former values.
    if (!host.isEmpty()) {
        FServerHost = host;
        FServerPort = port;
    }
    FLoginState = LOGINSTATE_StatusServerConnect;
}

void TProcessorLogin::LogicsPerform() {
    // Indexed by FLoginState, so the order must follow the LOGINSTATE values, with a routine for
    // each.
    static constexpr void (TProcessorLogin::*Routines[])() = {
        &TProcessorLogin::LoginPerform_LoggedOut,
        &TProcessorLogin::LoginPerform_StatusServerConnect,
        &TProcessorLogin::LoginPerform_StatusServerConnectWait,
        &TProcessorLogin::LoginPerform_StatusServerDelay,
        &TProcessorLogin::LoginPerform_StatusServerTransmitToken,
        &TProcessorLogin::LoginPerform_StatusServerTransmitTokenWait,
        &TProcessorLogin::LoginPerform_StatusToGateDelay,
        &TProcessorLogin::LoginPerform_GateServerConnect,
        &TProcessorLogin::LoginPerform_GateServerConnectWait,
        &TProcessorLogin::LoginPerform_GateServerTransmitToken,
        &TProcessorLogin::LoginPerform_GateServerTransmitTokenWait,
        &TProcessorLogin::LoginPerform_LoggedIn,
    };
    TProcessorGame::LogicsPerform();
    // Runs on as long as the state changes, so steps that need no waiting pass in one call: the
    // token leaves in the same call in which the delay ends. A routine that keeps its state ends
    // the loop until the next call.
    for (qint32 before = -1; before != FLoginState;) {
        before = FLoginState;
        const auto routine = Routines[FLoginState];
        (this->*routine)();
    }
}

void TProcessorLogin::LoginPerform_StatusServerConnect() {
    Log(u"Login: Connecting to LoginServer ...\tServerHost:%1\tServerPort:%2"_s.arg(FServerHost).arg(FServerPort));
    Connect();
    FLoginState = LOGINSTATE_StatusServerConnectWait;
}

void TProcessorLogin::LoginPerform_StatusServerConnectWait() {
    if (!ConnectionMade()) return;
    Log(u"Login: StatusServer Connected."_s);
    LoginDelayStart();
    FLoginState = LOGINSTATE_StatusServerDelay;
}

void TProcessorLogin::LoginPerform_StatusServerDelay() {
    if (LoginDelayOver()) FLoginState = LOGINSTATE_StatusServerTransmitToken;
}

void TProcessorLogin::LoginPerform_StatusServerTransmitToken() {
    TransmitToken(PACKETID_CS_Login_StatusServerTransmitToken, u"Status"_s);
    SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_GateTransmitToken);
    // Means that no reply has come yet; the packet handler puts the server's result here. Without
    // this reset a 0 from an earlier login would pass for the new answer.
    FErrorCode = -1;
    Log(u"Login: StatusServer Transmit Token Wait."_s);
    FLoginState = LOGINSTATE_StatusServerTransmitTokenWait;
}

void TProcessorLogin::LoginPerform_StatusServerTransmitTokenWait() {
    // The connection and the deadline are checked first, so that a reply that never comes still
    // ends the wait.
    if (!ReplyStillAwaited() || FErrorCode < 0) return;
    if (FErrorCode != 0) return LoginFail(ERRORCODE_Status);
    Log(u"Login: Status server dispatched.\tAddress: %1:%2"_s.arg(FServerHost).arg(FServerPort));
    // The same transceiver serves both servers, so the first connection is closed before the next
    // is opened.
    FTransceiver->Disconnect();
    LoginDelayStart();
    FLoginState = LOGINSTATE_StatusToGateDelay;
}

void TProcessorLogin::LoginPerform_StatusToGateDelay() {
    if (LoginDelayOver()) FLoginState = LOGINSTATE_GateServerConnect;
}

void TProcessorLogin::LoginPerform_GateServerConnect() {
    Log(u"Login: Connecting to GateServer...\tAddress: %1:%2"_s.arg(FServerHost).arg(FServerPort));
    Connect();
    FLoginState = LOGINSTATE_GateServerConnectWait;
}

void TProcessorLogin::LoginPerform_GateServerConnectWait() {
    if (!ConnectionMade()) return;
    Log(u"Login: GateServer Connected."_s);
    FLoginState = LOGINSTATE_GateServerTransmitToken;
}

void TProcessorLogin::LoginPerform_GateServerTransmitToken() {
    TransmitToken(PACKETID_CS_Login_GateServerTransmitToken, u"Gate"_s);
    SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_ServerTransmitToken);
    Log(u"Login: GateServer Transmit Token."_s);
    FLoginState = LOGINSTATE_GateServerTransmitTokenWait;
}

// The gate server's reply belongs to the lobby.
void TProcessorLogin::LoginPerform_GateServerTransmitTokenWait() {
    // No reply is awaited: the loop in LogicsPerform comes here straight after the sending, and a
    // connection that still stands counts as logged in.
    if (!ReplyStillAwaited()) return;
    Log(u"Login: Successfully logged in."_s);
    // Silence is watched only from here on, until LoginReset switches it off again.
    FTransceiver->SetSilenceDetection(true);
    FLoginState = LOGINSTATE_LoggedIn;
    if (OnLoggedIn) OnLoggedIn(this);
}

void TProcessorLogin::LoginPerform_LoggedIn() {
    if (LoginConnectionVerify()) return;
    // The reset comes before the affair, so the state has already left LOGINSTATE_LoggedIn and the
    // drop is raised only once.
    LoginReset();
    FAffairGenerator->Generate(AFFAIRID_ConnectionDrop);
}

void TProcessorLogin::Connect() {
    FTransceiver->SetServerHost(FServerHost);
    FTransceiver->SetServerPort(qint32(FServerPort));
    FTransceiver->Connect();
}

bool TProcessorLogin::LoginConnectionVerify() const {
    return FTransceiver->ConnectionState() == TTransceiver::CONNECTIONSTATE_Connected;
}

// False has two meanings: still connecting, with the state kept, or failed, with the state already
// reset by LoginFail. Callers must therefore return at once and not set a state of their own.
bool TProcessorLogin::ConnectionMade() {
    if (FTransceiver->ConnectionState() == TTransceiver::CONNECTIONSTATE_Connecting) return false;
    if (LoginConnectionVerify()) return true;
    LoginFail(ERRORCODE_Network);
    return false;
}

bool TProcessorLogin::ReplyStillAwaited() {
    // A token sent at tick 1000 gives a limit of 21001; at 21001 the reply is still in time, at
    // 21002 it is late.
    const bool late = STimingCore->TickCount() - FLoginTimeoutTick > 0;
    if (LoginConnectionVerify() && !late) return true;
    // A lost connection is reported as such even when the time has run out as well.
    LoginFail(LoginConnectionVerify() ? ERRORCODE_Timeout : ERRORCODE_Network);
    return false;
}

void TProcessorLogin::LoginDelayStart() { FLoginDelayReferenceTick = STimingCore->TickCount(); }

bool TProcessorLogin::LoginDelayOver() const {
    // Started at tick 2000, the delay is over from 2500 on.
    return STimingCore->TickCount() - FLoginDelayReferenceTick >= LOGIN_DelayTicks;
}

void TProcessorLogin::TransmitToken(quint32 identifier, const QString& server) {
    if (!FLoginModeToken) Log(u"Login: Logging in manually on %1Server Transmit Token..."_s.arg(server));
    Log(u"Login: Logging in by token on %1 server..."_s.arg(server.toLower()), Describe(FLoginToken));
    SNetworkCore->PacketSend(identifier, FLoginToken);
    // Set at each sending, so each server gets the full time.
    FLoginTimeoutTick = STimingCore->TickCount() + TIMEOUT_Default;
}

void TProcessorLogin::LoginFail(qint32 errorCode) {
    // Told before the reset, so the listener can still see in which state the login failed.
    if (OnLogingError) OnLogingError(this);
    FAffairGenerator->GenerateInt(AFFAIRID_Error, errorCode);
    LoginReset();
}

void TProcessorLogin::LoginReset() {
    FTransceiver->Disconnect();
    FTransceiver->SetSilenceDetection(false);
    // Only LoginAutostart sets this flag, so a later start through StartConnet counts as manual
    // and takes its gate address from the reply.
    FLoginModeToken = false;
    FLoginState = LOGINSTATE_LoggedOut;
    Log(u"Login: Login procedure reseted."_s);
}

void TProcessorLogin::PacketPerform_SC_StatusServerTransmitTokenRet(TPacket& packet) {
    const auto reply = ReadRecord<TStatusReply>(packet.Data());
    FErrorCode = qint32(reply.Result);
    if (reply.Result != 0) Log(u"Login: GateServer dispatching failed."_s);
    // With a token, the gate server has the status server's own address.
    if (reply.Result != 0) FServerHost.clear();
    else if (!FLoginModeToken) FServerHost = QHostAddress(reply.Address).toString();
    // Taken from the reply even when the host is kept. After a refusal it becomes 0, since the
    // record then carries no port.
    FServerPort = reply.Port;
}

void TProcessorLogin::AffairPerform_Error(TAffair& affair) {
    const qint32 code = dynamic_cast<TAffairInt&>(affair).Value();
    // The localized text is tried first, then the built-in one for the same code. The number in
    // brackets is another one, FErrorCode, which is the status server's result, or -1 when its
    // reply to the token did not come.
    QString text = TUtilityString::GetText(Login_Error + code);
    if (text.isEmpty()) text = STRING_LOGIN::STRINGS_Error[code];
    FUIWindowConfirmation->SetText(text + u"(%1)"_s.arg(FErrorCode));
    FUIWindowConfirmation->SetVisible(true);
}

void TProcessorLogin::AffairPerform_ConnectionDrop() {
    if (OnConnectionDrop) OnConnectionDrop(this);
    // An error message still open would no longer fit, and the drop itself is left to the
    // listener.
    FUIWindowConfirmation->SetVisible(false);
}

// Called by the transceiver when it notices silence, which it looks for only while logged in.
void TProcessorLogin::OnKeepAliveACK() { SNetworkCore->PacketSend(PACKETID_KeepAliveAck); }

// The login is not tried again in place; the whole game is loaded anew.
void TProcessorLogin::WindowOnOK() { SExternalCore->ReloadGame(); }

void TProcessorLogin::WindowOnCancel() { SExternalCore->LeaveGame(SParametersCore->OfficeUrl()); }
