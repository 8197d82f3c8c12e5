/*
 * Holds the players by account, and what features share between them, and keeps both as JSON in a
 * folder that one server at a time may use. KeepIn takes the lock, then reads the clock's lead,
 * the shared part and the players; Named loads or creates a player on demand. Enter and Leave tie
 * a player to his connection, and Keep writes him down through Write. While FFolder is empty, no
 * player or shared state is read or written.
 */
#include "devserver/World.h"

#include "Platform/Errors.h"
#include "Processors/Game/Lobby/Shell/Inspector/InspectorPackets.h"
#include "Resources/Settings.h"
#include "devserver/Announce.h"
#include "devserver/TableCells.h"
#include "devserver/scenes/Village.h"

#include <QDir>
#include <QSaveFile>
#include <QThread>
#include <QUrl>

#include <sys/file.h>
#include <unistd.h>

namespace {
constexpr qint64 SECONDS_Ahead = 20 * 365 * DAY; // at most
constexpr int TIME_Ending = 3'000, TIME_Told = 1'000, TIME_Settled = 20'000, TIME_Reminder = 300'000;
const QString BEFORE = u".anterior"_s, DAMAGED = u".danificado"_s, GIVEN_UP = u".guardado"_s; // beside a player's file
const QString PLAYER = u".json"_s, CALENDAR = u"/calendario"_s, LOCK = u"/em-uso"_s,
              SHARED = u"/em-comum"_s; // in the folder

// What is put aside stays there for good. Gives its new name.
QString PutAside(const QString& name, const QString& ending) {
    // The first is "x.danificado", the next "x.danificado2", then "x.danificado3".
    QString aside = name + ending;
    for (int number = 2; QFile::exists(aside); ++number) aside = name + ending + QString::number(number);
    QFile::rename(name, aside);
    return aside;
}

// The saves, and the accounts beside them, are for their owner only.
void MakeFolder(const QString& folder) {
    QDir().mkpath(folder);
    QFile::setPermissions(folder, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
}

std::map<QString, std::function<void(Player&)>>& Farewells() {
    // Made at first use, so that TakeLeave works however early it is called.
    static std::map<QString, std::function<void(Player&)>> farewells; // by feature
    return farewells;
}
} // namespace

World& World::Here() {
    static World world;
    return world;
}

// Forgets everything without writing it; closing the lock file frees the folder for others.
void World::Begin() {
    FPlayers.clear();
    FShared.clear();
    FFolder.clear();
    FLock.close();
    FNews.clear();
    FUnkept.clear();
    FAhead = 0;
}

// The lock ends with the process, however that ends. One that is just ending is waited for.
void World::KeepIn(const QString& folder) {
    MakeFolder(folder);
    FLock.setFileName(folder + LOCK);
    const QDeadlineTimer patience(TIME_Ending);
    // LOCK_NB keeps flock from waiting. While another process holds the lock, the file is opened
    // anew after 100 ms, for about 3 seconds in all.
    while (FLock.open(QFile::ReadWrite) && flock(FLock.handle(), LOCK_EX | LOCK_NB) < 0 && errno == EWOULDBLOCK) {
        FLock.close();
        if (patience.hasExpired()) throw Taken(u"Another server keeps its players in %1"_s.arg(folder));
        QThread::msleep(100);
    }
    if (!FLock.isOpen()) throw Unwritable(u"%1: %2"_s.arg(FLock.fileName(), FLock.errorString()));
    // Set only after the wait for the lock, so that a server that is refused can't write its
    // players into the folder of another.
    FFolder = folder;
    if (QFile calendar(folder + CALENDAR); calendar.open(QFile::ReadOnly))
        FAhead = std::clamp(calendar.readAll().toLongLong(), 0LL, SECONDS_Ahead);
    // Comes before the players, as Recall may call NewNumber, which goes by the shared last
    // number.
    RecallShared();
    for (const QString& name : QDir(folder).entryList({u'*' + PLAYER}, QDir::Files)) // the others can find them
        Named(QUrl::fromPercentEncoding(name.chopped(PLAYER.size()).toLatin1()));
}

// Writes into the lock file itself through the open handle, so the lock stays; KeepIn must have
// run. Access is narrowed before there is anything to read, and flushing lets other processes see
// the content at once.
void World::TellWay(const Value& way) {
    FLock.setPermissions(QFile::ReadOwner | QFile::WriteOwner);
    FLock.resize(0);
    FLock.seek(0);
    if (FLock.write(way.ToJson()) < 0 || !FLock.flush())
        throw Unwritable(u"%1: %2"_s.arg(FLock.fileName(), FLock.errorString()));
}

QString World::FileOf(const QString& account) const {
    // Slashes and dots are encoded, so an account can neither lead out of the folder nor imitate
    // an ending: "a.b/c" becomes "a%2Eb%2Fc.json".
    return FFolder + u'/' + QString::fromLatin1(QUrl::toPercentEncoding(account, {}, ".")) + PLAYER;
}

// What was there before stays beside it, and in its place until the new one is on the disk. What hasn't changed isn't
// written again: else both would soon be the same.
bool World::Write(const QString& name, const QByteArray& content) const {
    if (QFile last(name); last.size() == content.size() && last.open(QFile::ReadOnly) && last.readAll() == content)
        return true;
    MakeFolder(FFolder);
    QSaveFile file(name);
    if (!file.open(QFile::WriteOnly) || file.write(content) != content.size() || !file.flush()) return false;
    QFile::remove(name + BEFORE);
    // The link gives the old content a second name without copying, and commit() then replaces
    // only what the first name stands for. link() fails if its target exists, hence the removal.
    // Where links aren't possible, a copy does.
    if (link(QFile::encodeName(name), QFile::encodeName(name + BEFORE)) < 0) QFile::copy(name, name + BEFORE);
    return file.commit();
}

Player& World::Named(const QString& account) {
    // Without a file the account gets an empty player, so an entry alone doesn't mean that
    // somebody plays: the searches below check Heros for that.
    if (!FPlayers.contains(account) && !FFolder.isEmpty()) Recall(account);
    return FPlayers.try_emplace(account, account).first->second;
}

Player* World::Numbered(quint32 number) {
    for (auto& [account, player] : FPlayers)
        if (!player.Heros.isEmpty() && player.Character.Identifier1 == number) return &player;
    return nullptr;
}

Player* World::Called(const QString& name) {
    for (auto& [account, player] : FPlayers)
        if (!player.Heros.isEmpty() && (player.Character.NickName.compare(name, Qt::CaseInsensitive) == 0 ||
                                        player.FormerNames.contains(name, Qt::CaseInsensitive)))
            return &player;
    return nullptr;
}

quint32 World::NewNumber() {
    quint32& last = Shared<quint32>(u"LastNumber"_s); // also of those who have begun anew
    last = std::max(last, NUMBER_First);
    // Goes by the players as well, in case the shared number is behind them. The lowest number
    // given is NUMBER_First + 1, so Recall takes anything up to NUMBER_First as none.
    for (const auto& [account, player] : FPlayers) last = std::max(last, player.Character.Identifier1);
    return ++last;
}

// As he was written down last, or the time before when that is damaged.
void World::Recall(const QString& account) {
    const QString last = FileOf(account);
    QString damaged;
    bool sound = false;
    for (const QString& name : {last, last + BEFORE}) {
        QFile file(name);
        if (sound || !file.exists()) continue;
        try {
            if (!file.open(QFile::ReadOnly)) throw Failure(file.errorString());
            Player& player = FPlayers.try_emplace(account, account).first->second;
            player.Remember(Value::FromJson(file.readAll()));
            // A file that parses but whose first hero is missing or unknown counts as damaged,
            // too.
            if (player.Heros.isEmpty() || !TableCells(u"BaseHero"_s).contains(player.Heros[0].Hero.Identifier))
                throw Failure(u"%1 holds no character"_s.arg(name));
            if (player.Character.Identifier1 <= NUMBER_First) player.Character.Identifier1 = NewNumber(); // all had one
            sound = true;
            continue;
        } catch (const Settings::NotInstalled&) { // says nothing about the file
            // The half-made player goes, but the file stays where it is.
            FPlayers.erase(account);
            throw;
        } catch (...) {
            Report(u"Kept player: "_s + CurrentError());
        }
        // The earlier file must start from a fresh player. The damaged one is moved away, or the
        // next Write would make it the earlier copy.
        FPlayers.erase(account);
        damaged = PutAside(name, DAMAGED);
    }
    if (damaged.isEmpty()) return;
    // Waits in FNews until Keep runs while he is connected.
    FNews[account] =
        (sound ? u"O último progresso salvo estava danificado: você continua do anterior. Ele ficou em %1"_s
               : u"O seu progresso salvo estava danificado: você começa de novo. Ele ficou em %1"_s)
            .arg(damaged);
}

void World::RecallShared() {
    for (const QString& name : {FFolder + SHARED, FFolder + SHARED + BEFORE}) {
        QFile file(name);
        if (!file.open(QFile::ReadOnly)) continue;
        try {
            const Value all = Value::FromJson(file.readAll());
            for (const auto& [feature, kept] : all.AsRecord()) FShared[feature].Kept = kept;
            // The first file that can be read is enough; the earlier copy is only for when the
            // newer one fails.
            return;
        } catch (...) {
            Report(u"%1: %2"_s.arg(PutAside(name, DAMAGED), CurrentError()));
        }
    }
}

void World::KeepShared() const { // who plays hears from Keep() when nothing can be written
    if (FFolder.isEmpty()) return;
    Value all = Value::NewRecord();
    for (const auto& [feature, shared] : FShared) all.Set(feature, shared.Written());
    Write(FFolder + SHARED, all.ToJson());
}

void World::Enter(Player& player, GamePlayer& connection) {
    constexpr quint32 KICKED_Elsewhere = 7; // of content/tables/ErrorCode.txt
    if (GamePlayer* const before = player.Connection; before && before != &connection) {
        // The old connection is told why and closed a little later, so that the message can
        // arrive; the player himself is released and saved at once.
        before->Send(CONST_NETWORK::PACKETID_KickErrorCodeRet, KICKED_Elsewhere);
        before->After(TIME_Told, [before] { before->Leave(); }); // what comes with the end isn't read any more
        Leave(player);
    }
    player.CountTime();
    player.Connection = &connection;
    FUnkept.remove(player.Account); // he doesn't know yet
}

void World::Leave(Player& player) {
    Village::SignOff(player);
    player.CountTime();
    // Cleared before Keep, which therefore leaves his news for when he is back.
    player.Connection = nullptr;
    Keep(player);
    KeepShared();
}

void World::Keep(const Player& player) {
    if (FFolder.isEmpty() || player.Heros.isEmpty()) return;
    const auto tell = [&](const QString& text) {
        player.Connection->After(TIME_Settled, [to = player.Connection, text] { Announce(*to, text); });
    };
    const bool kept = Write(FileOf(player.Account), player.All().ToJson()), isThere = player.Connection;
    if (const QString news = isThere ? FNews.take(player.Account) : QString(); !news.isEmpty()) tell(news);
    if (kept && FUnkept.remove(player.Account) && isThere) tell(u"O seu progresso está sendo salvo de novo."_s);
    // A new deadline has already expired, so the first failure is told without delay, and later
    // ones at most once in five minutes. Enter and a successful write remove it.
    if (kept || !FUnkept[player.Account].hasExpired()) return;
    FUnkept[player.Account].setRemainingTime(TIME_Reminder);
    if (!isThere) return Report(u"%1 can't be written"_s.arg(FileOf(player.Account)));
    tell(u"O seu progresso não está sendo salvo! Falta espaço no disco, ou a permissão de escrever em %1"_s.arg(
        FFolder));
}

void World::KeepAll() {
    // Whoever hasn't changed keeps his earlier copy, as Write skips equal content.
    for (const auto& [account, player] : FPlayers) Keep(player);
    KeepShared();
}

void World::TakeLeave(const QString& feature, std::function<void(Player&)> leave) {
    Farewells()[feature] = std::move(leave);
}

// Those who are online have timers that know them.
void World::BeginAnew(const QString& account) {
    const auto forget = [this, account] {
        if (Named(account).Connection) return BeginAnew(account); // he has come back meanwhile
        if (Knows(account))
            for (const auto& [feature, leave] : Farewells()) leave(Named(account));
        FPlayers.erase(account);
        KeepAll(); // before he is put aside: nobody is to remember him
        const auto plays = [](const auto& each) { return !each.second.Heros.isEmpty(); };
        // What features share goes with the last one who plays, LastNumber included.
        if (std::ranges::none_of(FPlayers, plays)) FShared.clear();
        if (FFolder.isEmpty()) return;
        const QString last = FileOf(account);
        // Both are renamed, or Recall would bring him back from the one that is left.
        for (const QString& name : {last, last + BEFORE})
            if (QFile::exists(name)) PutAside(name, GIVEN_UP);
    };
    GamePlayer* const connection = Named(account).Connection;
    if (!connection) return forget();
    // Registered before Leave, so that the end of the connection can't be missed.
    connection->WhenGone(forget);
    connection->Leave();
}

quint32 World::Now() const { return quint32(QDateTime::currentSecsSinceEpoch() + FAhead); }

void World::Skip(qint64 seconds) {
    FAhead += seconds;
    // Kept in the folder, so that a restart doesn't set the clock back; KeepIn accepts at most
    // SECONDS_Ahead of it.
    if (!FFolder.isEmpty()) Write(FFolder + CALENDAR, QByteArray::number(FAhead));
    GoOn(); // a new day begins here before anybody asks for it
    for (auto& [account, player] : FPlayers) TellTime(player);
}

void World::TellTime(Player& player) const {
    // Seconds behind UTC, so the sign is turned: three hours west of it gives 10800.
    const qint32 offset = -QDateTime::currentDateTime().offsetFromUtc();
    player.Send(CONST_NETWORK::PACKETID_SC_Inspector_QuertServerTimeRet, quint32(0),
                TServerTimePacket{offset, Now(), Now() - DAY});
}

void World::GoOn() {
    for (auto& [account, player] : FPlayers)
        if (player.Connection) player.LiveOn();
    KeepAll(); // who is away may have got a letter
}
