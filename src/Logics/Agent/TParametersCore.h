#pragma once

#include "Platform/Session.h"

#include <QHash>

// What the client is started with: where its servers are, who logs in, and the versions of the content. The launcher
// hands it over before the client's first frame.
class TParametersCore {
public:
    using TTexts = QHash<QString, QString>;

    static constexpr qint32 TYPE_ANTIADDICTION_ADULTHOOD = 0;

    // For the launcher, and for a client that runs without it.
    void CoerceProperties(const TTexts& parameters); // what is absent falls back to its default
    void CoerceResourceConfig(const TTexts& versions, const TTexts& sizes);
    bool IsInitialization() const { return FIsInitialization; }

    // Login.
    const QString& ServerHost() const { return FServerHost; }
    quint32 ServerPort() const { return FServerPort; }
    const QString& OperatorUserID() const { return FOperatorUserID; }
    quint32 AgentID() const { return FAgentID; }
    quint32 ServerID() const { return FServerID; }
    quint32 ServerVersion() const { return FServerVersion; }
    const QString& LoginStringToken() const { return FLoginStringToken; }
    const QString& LoginTime() const { return FLoginTime; }
    const QString& DXServerHost() const { return FDXServerHost; }
    const QString& WTServerHost() const { return FWTServerHost; }

    // Content. The root ends in "/"; the maps go by the path below it.
    const QString& CdnRoot() const { return FCdnRoot; }
    void SetCdnRoot(const QString& root) { FCdnRoot = root; }
    quint32 ClientVersion() const { return FClientVersion; }
    const TTexts& ResourceVersionConfig() const { return FResourceVersionConfig; }
    const TTexts& ResourceSizeConfig() const { return FResourceSizeConfig; }
    QString ResourceURL(const QString& path) const; // of a file that the list of versions has

    // Pages of the hosting site; "#" for none.
    const QString& PayUrl() const { return FPayUrl; }
    const QString& BattleReportUrl() const { return FBattleReportUrl; }
    const QString& SupportUrl() const { return FSupportUrl; }
    const QString& OfficeUrl() const { return FOfficeUrl; }
    const QString& FightReportUrl() const { return FFightReportUrl; }
    void SetFightReportUrl(const QString& url) { FFightReportUrl = url; }

    // The player and the account.
    bool IsNewUser() const { return FIsNewUser; }
    qint32 AntiAddictionState() const { return FAntiAddictionState; }
    const QString& UserIP() const { return FUserIP; }
    const QString& Email() const { return FEmail; }
    void SetEmail(const QString& email) { FEmail = email; }
    const QString& PassWord() const { return FPassWord; }
    void SetPassWord(const QString& password) { FPassWord = password; }
    const QString& PassWordKiroba() const { return FPassWordKiroba; }
    void SetPassWordKiroba(const QString& password) { FPassWordKiroba = password; }
    const QString& Prefix() const { return FPrefix; }
    void SetPrefix(const QString& prefix) { FPrefix = prefix; }

    // The edition's switches.
    bool IsCombinServer() const { return FIsCombinServer; }
    qint32 IsFeedOpen() const { return FIsFeedOpen; }
    void SetIsFeedOpen(qint32 open) { FIsFeedOpen = open; }
    bool IsBound() const { return FIsBound; }
    void SetIsBound(bool bound) { FIsBound = bound; }
    bool Ismarlo() const { return FIsmarlo; }
    void SetIsmarlo(bool on) { FIsmarlo = on; }
    bool IsKirobaDisplay() const { return FIsKirobaDisplay; }
    void SetIsKirobaDisplay(bool on) { FIsKirobaDisplay = on; }
    bool IsDebug() const { return FIsDebug; }

private:
    QString FServerHost, FOperatorUserID, FLoginStringToken, FLoginTime, FDXServerHost, FWTServerHost;
    QString FCdnRoot, FPayUrl, FBattleReportUrl, FSupportUrl, FOfficeUrl, FFightReportUrl;
    QString FUserIP, FEmail, FPassWord, FPassWordKiroba, FPrefix;
    quint32 FServerPort = 0, FAgentID = 0, FServerID = 0, FServerVersion = 0, FClientVersion = 0;
    qint32 FAntiAddictionState = 0, FIsFeedOpen = 0;
    bool FIsNewUser = false, FIsCombinServer = false, FIsBound = false, FIsmarlo = false, FIsKirobaDisplay = false;
    bool FIsDebug = false, FIsInitialization = false;
    TTexts FResourceVersionConfig, FResourceSizeConfig;
};

inline constexpr Single<TParametersCore> SParametersCore;
