/*
 * Passes the game's requests to its host and brings the host's answers back. Top-up, reload and
 * exit go to the launcher's function when one is set, and otherwise to the page. Call runs a
 * function of the page by name and gives an empty Value when there is no page. Later answers
 * arrive through functions registered on the page, which forward them to members that the screens
 * fill in. Those registered functions hold this object weakly, so a late call from the page finds
 * nothing to do once it is gone.
 */
#include "Externals/TExternalCore.h"

#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Device.h"
#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Settings.h"

#include <QUrl>

using namespace CONST_PLATE;

namespace {
// How the page of an edition opens its top-up. The other editions have an address for it.
constexpr FixedList OpenBox{PLATE_ID_53,  PLATE_ID_54,  PLATE_ID_65,  PLATE_ID_70,  PLATE_ID_73,
                            PLATE_ID_76,  PLATE_ID_78,  PLATE_ID_104, PLATE_ID_105, PLATE_ID_108,
                            PLATE_ID_109, PLATE_ID_112, PLATE_ID_113, PLATE_ID_116};
constexpr FixedList ClickDo{PLATE_ID_75, 120u, 121u};
// NavigateToRecharge looks here only after finding the edition in OpenBox, so an edition has to
// stand in both lists to have any effect.
constexpr FixedList ChangesSize{PLATE_ID_105, PLATE_ID_108};
} // namespace

TExternalCore::TExternalCore() {
    // Offer uses Page() unchecked, so nothing may be registered before this test.
    if (!Page()) return;
    // Registered by hand because the page expects a text back, while Offer returns an empty Value.
    // Until a screen has set the function, the page gets an empty text.
    Page()->Offer(u"getWindowCloseData"_s, [still = Weak(this)](const Value&) -> Value {
        if (!still || !still->SendObligatoryCoursesFormatToString) return QString();
        return still->SendObligatoryCoursesFormatToString();
    });
    Offer(u"RegisterSuccessCallBack"_s, &TExternalCore::CallBackRegister);
    Offer(u"RegisterAccountCallBack"_s, &TExternalCore::CallBackAccount);
}

Device::Page* TExternalCore::Page() { return Device::Current().HostingPage(); }

// The game goes on whatever the page makes of it.
Value TExternalCore::Call(const QString& function, const Value::Items& arguments) {
    // Stays empty when there is no page, or when the call ends before it gives a result.
    Value answer;
    if (Page()) Guarded("Hosting page", [&] { answer = Page()->Call(function, arguments); });
    return answer;
}

// Takes a pointer to the member instead of its present content, so the member is read when the
// page calls. A screen can therefore set or replace its callback after the registration, and an
// unset one is passed over. The caller must have made sure that there is a page.
void TExternalCore::Offer(const QString& name, std::function<void(const Value&)> TExternalCore::*callback) {
    Page()->Offer(name, [still = Weak(this), callback](const Value& value) -> Value {
        if (still && still.Get()->*callback) (still.Get()->*callback)(value);
        return {};
    });
}

// The browser, the launcher and the top-up.

void TExternalCore::NavigateToUrl(const QString& address) {
    Stage::Main().ClickCounts();
    // An address is shown only after the browser has failed to open it, and only if it starts with
    // "http", so an empty one is never shown to the player.
    if (!Device::OpenInBrowser(address) && address.startsWith(u"http") && ShowAddress) ShowAddress(address);
}

void TExternalCore::NavigateToFightReport(const QString& report) {
    // All three texts go into one arg call, which fills the places in a single pass. Chained calls
    // would take the "%2" in an encoded slash, "%2F", for a place still to be filled.
    NavigateToUrl(u"%1?rid=%2&aid=%3&t=1"_s.arg(SParametersCore->BattleReportUrl(),
                                                QString::fromLatin1(QUrl::toPercentEncoding(report)),
                                                QString::number(SParametersCore->AgentID())));
}

// Tries the ways in a fixed order and stops at the first that applies: the launcher, a page that
// answers abrirRecarga with true, the function belonging to the edition, and last the payment
// address in the browser.
void TExternalCore::NavigateToRecharge() {
    if (AbrirRecargaNoApp) return AbrirRecargaNoApp();
    if (LooselyEqual(Call(u"abrirRecarga"_s), true)) return;
    const quint32 agent = SParametersCore->AgentID();
    if (OpenBox.Contains(agent)) {
        Call(u"openBox"_s);
        if (ChangesSize.Contains(agent) && ChangeScreenSize) ChangeScreenSize();
    } else if (agent == PLATE_ID_92) {
        Call(u"showPop"_s);
    } else if (ClickDo.Contains(agent)) {
        Call(u"clickdo"_s);
    } else {
        NavigateToUrl(SParametersCore->PayUrl());
    }
}

void TExternalCore::ReloadGame() {
    if (RecarregarNoApp) RecarregarNoApp();
    else Call(u"reloadgame"_s);
}

// The address matters only without a launcher function; SairNoApp takes none.
void TExternalCore::LeaveGame(const QString& address) {
    if (SairNoApp) SairNoApp();
    else GameURLNavigate(address);
}

// The page.

void TExternalCore::GameStatistical(quint32 step) {
    const auto& player = *SParametersCore;
    // The order of the arguments is what the page's function goes by, and the new-player mark
    // travels as 1 or 0, not as a truth value.
    Call(u"analyUser"_s,
         {player.AgentID(), step, player.IsNewUser() ? 1 : 0, player.OperatorUserID(), player.ServerID()});
}

void TExternalCore::BrazilLog(quint32 step) {
    if (SParametersCore->IsNewUser()) Call(u"guide"_s, {step, SParametersCore->UserIP()});
}

void TExternalCore::BrazilLogQuestLog(quint32 quest, quint32 step) {
    Call(u"task"_s, {quest, step, SParametersCore->UserIP()});
}

void TExternalCore::WendrixLog(quint32 step) { Call(u"statistics"_s, {step, SParametersCore->ServerID()}); }
void TExternalCore::GameRolePostLog(quint32 level) { Call(u"gameRolePost"_s, {level}); }

void TExternalCore::GameDropLog(const QString& connection) {
    // The settings name the page's function, and an empty name turns this report off.
    if (const QString function = Settings::Current().DropLog; !function.isEmpty()) Call(function, {connection});
}

void TExternalCore::CreateChar(const QString& name) { Call(u"createRole"_s, {name}); }
void TExternalCore::SendUserIp() { Call(u"role"_s, {SParametersCore->UserIP()}); }
void TExternalCore::LoginIn() { Call(u"login"_s, {SParametersCore->UserIP()}); }
void TExternalCore::LoadFinish() { Call(u"load_finish"_s); }
void TExternalCore::TotalClicks(quint32 icon) { Call(u"member_icon"_s, {icon}); }
void TExternalCore::MarloCallJs(quint32 button) { Call(u"btnclick"_s, {button}); }
void TExternalCore::GameURLNavigate(const QString& address) { Call(u"ClientURLNavigate"_s, {address}); }
void TExternalCore::AddCollect() { Call(u"AddFavorite"_s); }
void TExternalCore::AccountSecure() { Call(u"accountBound"_s); }

// The password comes first here and in CommitAccountSafe. Both parameters are texts, so the
// compiler won't notice if they are swapped.
void TExternalCore::AccountTransfer(const QString& password, const QString& email) {
    Call(u"register"_s, {password, email});
}

void TExternalCore::CommitAccountSafe(const QString& password, const QString& account) {
    Call(u"collectData"_s, {password, account});
}

Value TExternalCore::InviteFriend() {
    if (!Page()) return {};
    // Registered before the invitation is sent, so that the page can answer even while that call
    // is still running. What InviteFriend returns is the page's immediate answer, apart from this
    // later one.
    Offer(u"InviteFriendCallBack"_s, &TExternalCore::CallBackInviteFriend);
    return Call(u"invite"_s, {SLogicsCore->Character()->ServerId});
}

Value TExternalCore::SendFeed() {
    if (!Page()) return {};
    // Not done through Offer, because CallBackSendFeed takes no value and runs only for
    // SEND_SUCCESS; other answers are dropped here.
    Page()->Offer(u"SendFeedCallBack"_s, [still = Weak(this)](const Value& value) -> Value {
        if (still && still->CallBackSendFeed && LooselyEqual(value, SEND_SUCCESS)) still->CallBackSendFeed();
        return {};
    });
    return Call(u"feed"_s, {SLogicsCore->Character()->ServerId, 1});
}

void TExternalCore::AddCloseHandler() {
    if (Page()) Page()->Offer(u"windowCloseHandler"_s, [](const Value&) { return Value(); });
}

qint32 TExternalCore::FetchParameterInt(const QString& function) { return Call(function).ToInt(); }
quint32 TExternalCore::FetchParameterUInt(const QString& function) { return Call(function).ToUInt(); }
QString TExternalCore::FetchParameterString(const QString& function) { return Call(function).ToText(); }
