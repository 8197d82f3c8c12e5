#pragma once

#include "Processors/Game/Login/LoginPackets.h"
#include "Processors/TProcessorGame.h"

class TTransceiver;
class TUIWindowConfirmation;

// Logs the client in with the token that it was started with: asks the status server for a gate server, goes there, and
// keeps that connection alive. It tries once; after an error, or a connection that is lost later on, only a reload of
// the game logs in again.
class TProcessorLogin : public TProcessorGame {
public:
    std::function<void(TProcessorLogin*)> OnLogining; // once, whether or not there is something to log in with
    std::function<void(TProcessorLogin*)> OnLogingError;
    std::function<void(TProcessorLogin*)> OnLoggedIn;
    std::function<void(TProcessorLogin*)> OnConnectionDrop; // after the login

    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    // For development: logs in by hand, at another status server if one is given.
    void StartConnet(const QString& host, quint32 port);

protected:
    void AffairRegisterRoutines() override;
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIWait() override;
    void ResourcesPerform_UIDispatch() override;

private:
    enum : quint32 { AFFAIRID_Error = 0xFF000000, AFFAIRID_ConnectionDrop = 0xFF000001 };
    enum : qint32 { ERRORCODE_OK, ERRORCODE_Network, ERRORCODE_Timeout, ERRORCODE_Status, ERRORCODE_GateServer };
    enum : qint32 {
        LOGINSTATE_LoggedOut,
        LOGINSTATE_StatusServerConnect,
        LOGINSTATE_StatusServerConnectWait,
        LOGINSTATE_StatusServerDelay,
        LOGINSTATE_StatusServerTransmitToken,
        LOGINSTATE_StatusServerTransmitTokenWait,
        LOGINSTATE_StatusToGateDelay,
        LOGINSTATE_GateServerConnect,
        LOGINSTATE_GateServerConnectWait,
        LOGINSTATE_GateServerTransmitToken,
        LOGINSTATE_GateServerTransmitTokenWait,
        LOGINSTATE_LoggedIn,
    };

    void FetchParameters();
    bool LoginModeTokenValidate() const;
    void LoginAutostart();

    void LoginPerform_LoggedOut() {}
    void LoginPerform_StatusServerConnect();
    void LoginPerform_StatusServerConnectWait();
    void LoginPerform_StatusServerDelay();
    void LoginPerform_StatusServerTransmitToken();
    void LoginPerform_StatusServerTransmitTokenWait();
    void LoginPerform_StatusToGateDelay();
    void LoginPerform_GateServerConnect();
    void LoginPerform_GateServerConnectWait();
    void LoginPerform_GateServerTransmitToken();
    void LoginPerform_GateServerTransmitTokenWait();
    void LoginPerform_LoggedIn();

    void Connect();
    bool ConnectionMade();    // false: not yet, or the login has failed
    bool ReplyStillAwaited(); // false: the login has failed
    bool LoginConnectionVerify() const;
    void LoginDelayStart();
    bool LoginDelayOver() const;
    void TransmitToken(quint32 identifier, const QString& server);
    void LoginFail(qint32 errorCode);
    void LoginReset();

    void PacketPerform_SC_StatusServerTransmitTokenRet(TPacket& packet);
    void AffairPerform_Error(TAffair& affair);
    void AffairPerform_ConnectionDrop();
    void OnKeepAliveACK();
    void WindowOnOK();
    void WindowOnCancel();

    TTransceiver* FTransceiver = nullptr;
    TUIWindowConfirmation* FUIWindowConfirmation = nullptr; // what went wrong: reload, or leave for the site
    qint32 FLoginState = LOGINSTATE_LoggedOut;
    qint32 FLoginTimeoutTick = 0, FLoginDelayReferenceTick = 0;
    bool FLoginModeToken = false;
    TLoginToken FLoginToken;
    QString FServerHost; // the status server, then the gate server
    quint32 FServerPort = 0;
    qint32 FErrorCode = -1; // the status server's result; negative: none yet
};
