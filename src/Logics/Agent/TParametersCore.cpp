/*
 * Reads the launch parameters from a map of texts into typed fields, and builds the addresses of
 * content files. Each call of CoerceProperties writes all the fields it reads, so a key that is
 * missing the second time puts its field back to the default. ResourceURL needs the root and the
 * client version from there and the list from CoerceResourceConfig.
 */
#include "Logics/Agent/TParametersCore.h"

#include "Platform/Numbers.h"

void TParametersCore::CoerceProperties(const TTexts& parameters) {
    const auto text = [&](const QString& key, const QString& otherwise = u""_s) {
        const QString value = parameters.value(key);
        // An empty value counts as absent.
        return value.isEmpty() ? otherwise : value;
    };
    const auto whole = [&](const QString& key) {
        return Numbers::ToUInt(Numbers::LeadingWhole(parameters.value(key)));
    };
    const auto number = [&](const QString& key) { return Numbers::ToInt(Numbers::FromText(parameters.value(key))); };

    FServerHost = text(u"gatewayIP"_s);
    FServerPort = whole(u"gatewayPort"_s);
    FOperatorUserID = text(u"username"_s);
    FAgentID = whole(u"agent"_s);
    FServerID = whole(u"server"_s);
    FClientVersion = whole(u"version"_s);
    FServerVersion = whole(u"ServerVersion"_s);
    FLoginStringToken = text(u"token"_s);
    FCdnRoot = text(u"cdnRoot"_s);
    FLoginTime = text(u"time"_s);
    FAntiAddictionState = qint32(whole(u"isAdult"_s));
    FPayUrl = text(u"payurl"_s, u"#"_s);
    FBattleReportUrl = text(u"fightreporturl"_s, u"#"_s);
    FSupportUrl = text(u"support"_s, u"#"_s);
    FOfficeUrl = text(u"officeurl"_s, u"#"_s);
    FIsNewUser = number(u"isNew"_s) != 0;
    FIsCombinServer = number(u"isCombin"_s) != 0;
    // Kept as a number, while its neighbours become true for anything but 0.
    FIsFeedOpen = number(u"isopen"_s);
    FIsBound = number(u"bound"_s) != 0;
    FIsmarlo = number(u"marlo"_s) != 0;
    FIsKirobaDisplay = number(u"display"_s) != 0;
    FPassWordKiroba = text(u"pass"_s);
    FPrefix = text(u"prefix"_s);
    FDXServerHost = text(u"DXServerIP"_s);
    FWTServerHost = text(u"WTServerIP"_s);
    FIsDebug = number(u"isdebug"_s) != 0;
    FUserIP = text(u"userIp"_s, u"0.0.0.0"_s);
    FEmail = text(u"email"_s);
    FPassWord = text(u"pswd"_s);
    FIsInitialization = true;
}

QString TParametersCore::ResourceURL(const QString& path) const {
    // The file's own version comes first, then the client's, then none. For a/b with root R/:
    // listed as 12 it gives R/12/a/b, unlisted with client version 7 R/7/a/b, and with version 0
    // R/a/b.
    const QString version =
        FResourceVersionConfig.value(path, FClientVersion == 0 ? u""_s : QString::number(FClientVersion));
    return FCdnRoot + (version.isEmpty() ? path : version + u'/' + path);
}

void TParametersCore::CoerceResourceConfig(const TTexts& versions, const TTexts& sizes) {
    // Both maps are replaced, not merged: paths missing from the new ones are forgotten.
    FResourceVersionConfig = versions;
    FResourceSizeConfig = sizes;
}
