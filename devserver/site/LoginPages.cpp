/*
 * Serves the pages by which a player makes an account, logs in and starts the game. Accounts
 * decides who he is, by password at the login and by the cookie afterwards. The game page then
 * puts the launch parameters into a hidden field, with a token made for this start; the token
 * stays in FTokens, where HasLetIn finds it when somebody comes with it.
 */
#include "devserver/site/LoginPages.h"

#include "devserver/World.h"

#include <QDateTime>
#include <QUrl>
#include <QUuid>

namespace {
// Twenty letters thus make at most 180 in the file's name.
constexpr qsizetype LENGTH_User = 20; // a file is called so, with up to nine letters for one
}

// These are the parameters that are the same for everybody. They can be changed after
// construction, and the next game page takes them as they are then.
LoginPages::LoginPages(WebServer& web, Accounts& accounts, const ContentPages& content)
    : Parameters{{u"agent"_s, u"1"_s},
                 {u"server"_s, u"1"_s},
                 {u"ServerVersion"_s, u"1"_s},
                 {u"gatewayIP"_s, u"127.0.0.1"_s},
                 {u"gatewayPort"_s, u"30001"_s},
                 {u"officeurl"_s, web.Address()},
                 {u"support"_s, web.Address()},
                 {u"isMicroLogin"_s, u"1"_s},
                 {u"discord"_s, web.Address() + u"comunidade"_s}},
      FAccounts(accounts), FContent(content) {
    web.Get({}, Bind<&LoginPages::Home>(this));
    web.Get(u"api/status"_s, Bind<&LoginPages::Status>(this));
    web.Post(u"entrar"_s, Bind<&LoginPages::LogIn>(this));
    web.Post(u"jogar"_s, Bind<&LoginPages::Game>(this));
    web.Get(u"criar"_s, Bind<&LoginPages::NewAccount>(this));
    web.Get(u"comunidade"_s, Bind<&LoginPages::Community>(this));
    web.Post(u"criar"_s, Bind<&LoginPages::MakeAccount>(this));
}

WebAnswer LoginPages::Home() {
    return PageAnswer(u"Kestor Dizoz"_s,
                      u"<p>Algo deu errado no jogo? Conte aos mestres: o botão <b>?</b> fica ao lado da conversa."
                      "<p><a href=criar>Criar conta</a> <a href=comunidade>Comunidade</a> <a href=termos>Termos</a>"_s);
}

// Counts the names that have logged in since the start or the last EndSessions: somebody who logs
// in twice counts once, and who has gone still counts.
WebAnswer LoginPages::Status() {
    return JsonAnswer(200, Value::Entries{{u"jogo"_s, Maintenance ? u"manutencao"_s : u"aberto"_s},
                                          {u"online"_s, FAccounts.Sessions()}});
}

WebAnswer LoginPages::LogIn(const QHttpServerRequest& request) {
    const QString session = FAccounts.LogIn(FormField(request, u"usuario"_s), FormField(request, u"senha"_s));
    // An unknown name and a wrong password both give an empty session, and so the same answer.
    if (session.isEmpty()) return PageAnswer(u"Entrar"_s, u"Usuário ou senha incorretos."_s, 400);
    QByteArray cookie = "sessao=" + session.toUtf8() + "; Path=/; HttpOnly";
    // Without a date the browser drops the cookie when its own session ends.
    if (FormField(request, u"lembrar"_s) == u"on") cookie += "; Expires=Fri, 01 Jan 2100 00:00:00 GMT";
    return {.Status = 303, .Headers = {{"Location", "/jogar"}, {"Set-Cookie", cookie}}};
}

WebAnswer LoginPages::Game(const QHttpServerRequest& request) {
    const QString user = FAccounts.UserOf(request);
    if (user.isEmpty()) return PageAnswer(u"Jogar"_s, u"A sessão terminou."_s, 401);
    if (Maintenance) return PageAnswer(u"Jogar"_s, u"O jogo está em manutenção."_s, 503);
    // A copy, so that one player's name and token don't get into the next one's page.
    auto parameters = Parameters;
    parameters[u"username"_s] = user;
    // The hash keeps several values for a name, so a new start doesn't replace the token of an
    // earlier one: both pages can still come in.
    parameters[u"token"_s] = *FTokens.insert(user, QUuid::createUuid().toString(QUuid::Id128));
    parameters[u"time"_s] = QString::number(QDateTime::currentSecsSinceEpoch());
    parameters[u"cdnRoot"_s] = u'/' + QString(ContentPages::Root);
    parameters[u"version"_s] = QString::number(FContent.Version());
    if (Newcomers && Newcomers->contains(user)) parameters[u"isNew"_s] = u"1"_s;
    QStringList pairs;
    // Encoded one by one before they are joined, else a value with & or = in it would break the
    // list: a&b becomes a%26b. The & between the pairs is escaped for the attribute afterwards,
    // and the browser turns it back.
    for (const auto& [name, value] : parameters)
        pairs += name + u'=' + QString::fromLatin1(QUrl::toPercentEncoding(value));
    return PageAnswer(u"Jogar"_s, u"<input type=hidden name=\"%1\" value=\"%2\">"_s.arg(
                                      QString(ParametersName), pairs.join(u'&').toHtmlEscaped()));
}

WebAnswer LoginPages::Community() {
    return PageAnswer(u"Comunidade"_s,
                      u"Aqui os ninjas da vila se encontram. O código OK-COMUNIDADE vale um presente no "
                      "jogo."_s);
}

// The maxlength only helps who types; MakeAccount checks the length again, since a request needn't
// come from this form.
WebAnswer LoginPages::NewAccount() {
    return PageAnswer(u"Criar conta"_s,
                      u"<form method=post><p><label for=usuario>Usuário</label> <input id=usuario name=usuario "
                      "maxlength=%1><p><label for=senha>Senha</label> <input id=senha name=senha type=password "
                      "maxlength=128><p><button>Criar</button></form>"_s.arg(LENGTH_User));
}

WebAnswer LoginPages::MakeAccount(const QHttpServerRequest& request) {
    const QString user = FormField(request, u"usuario"_s);
    // Make stands last because it stores the account at once; the other two conditions must have
    // passed by then. It refuses an empty name or password and a name that is taken, and all of
    // these get the same answer.
    if (user.size() > LENGTH_User || World::Here().Knows(user) || // who plays without one comes in by the game's key
        !FAccounts.Make(user, FormField(request, u"senha"_s)))
        return PageAnswer(u"Criar conta"_s, u"Escolha outro nome, e uma senha."_s, 400);
    // Only after Make has succeeded, so that a refused name isn't taken for a new player.
    if (Newcomers) Newcomers->insert(user);
    return PageAnswer(u"Conta criada"_s, u"Volte ao app e entre como %1."_s.arg(user.toHtmlEscaped()));
}
