#pragma once

#include "Platform/Session.h"
#include "Platform/Value.h"

namespace Device {
class Page;
}

// The client's one road to whatever hosts it: the launcher, or a web page. What needs a page does nothing without one.
class TExternalCore : public Owner {
public:
    TExternalCore();

    // What the launcher does for the game.
    std::function<void()> AbrirRecargaNoApp;                    // opens its top-up
    std::function<void()> RecarregarNoApp;                      // reloads the game, after the present call
    std::function<void()> SairNoApp;                            // back to its login screen, after the present call
    std::function<QString(const QString& address)> SessaoDoApp; // the player's cookie for the site, and for it alone
    std::function<void()> ChangeScreenSize;                     // after a page of some editions has opened its top-up
    std::function<void(const QString& address)> ShowAddress;    // to a player whose computer has no browser

    void NavigateToUrl(const QString& address); // in the browser
    void NavigateToFightReport(const QString& report);
    void NavigateToRecharge();
    void ReloadGame();
    void LeaveGame(const QString& address); // for the page's own, or for the login screen
    QString SessionFor(const QString& address) const { return SessaoDoApp ? SessaoDoApp(address) : QString(); }

    // What the hosting page is told.
    void GameStatistical(quint32 step); // STATISTICALSETP_*
    void BrazilLog(quint32 step);       // of new players only
    void BrazilLogQuestLog(quint32 quest, quint32 step);
    void WendrixLog(quint32 step);
    void GameRolePostLog(quint32 level);
    void GameDropLog(const QString& connection);
    void CreateChar(const QString& name);
    void SendUserIp();
    void LoginIn();
    void LoadFinish();
    void TotalClicks(quint32 icon);
    void MarloCallJs(quint32 button);

    // What it is asked to do.
    void GameURLNavigate(const QString& address); // the page itself goes there
    void AddCollect();
    void AccountSecure();
    void AccountTransfer(const QString& password, const QString& email);
    void CommitAccountSafe(const QString& password, const QString& account); // answered by CallBackAccount
    Value InviteFriend();
    Value SendFeed();
    void AddCloseHandler();

    // What it knows. Without a page, or an answer: 0 or "".
    qint32 FetchParameterInt(const QString& function);
    quint32 FetchParameterUInt(const QString& function);
    QString FetchParameterString(const QString& function);
    QString DirectoryHost() { return FetchParameterString(u"ClientDirectoryHost"_s); }
    qint32 DirectoryPort() { return FetchParameterInt(u"ClientDirectoryPort"_s); }

    // What it answers later on, for the screen that asked.
    static constexpr qint32 SEND_SUCCESS = 1;
    std::function<void()> CallBackSendFeed;
    std::function<void(const Value&)> CallBackInviteFriend, CallBackRegister, CallBackAccount;
    // What is still to be done in the game today, for the page to show when the player closes it.
    std::function<QString()> SendObligatoryCoursesFormatToString;

private:
    static Device::Page* Page();
    static Value Call(const QString& function, const Value::Items& arguments = {}); // none without a page or an answer
    void Offer(const QString& name, std::function<void(const Value&)> TExternalCore::*callback);
};
inline constexpr Single<TExternalCore> SExternalCore;
