#include "devserver/World.h"

#include "Platform/Errors.h"
#include "Processors/Game/Lobby/Inspector/InspectorPackets.h"

#include <QDir>
#include <QSaveFile>
#include <QUrl>

namespace {
constexpr qint64 SECONDS_Day = 24 * 60 * 60;
} // namespace

World& World::Here() {
    static World world;
    return world;
}

void World::Begin() {
    FPlayers.clear();
    FFolder.clear();
    FAhead = 0;
}

QString World::FileOf(const QString& account) const {
    return FFolder + u'/' + QString::fromLatin1(QUrl::toPercentEncoding(account, {}, ".")) + u".json"_s;
}

void World::KeepIn(const QString& folder) {
    if (!QDir().mkpath(folder)) throw Failure(u"%1 can't be made"_s.arg(folder));
    FFolder = folder;
}

Player& World::Named(const QString& account) {
    const auto [place, isNew] = FPlayers.try_emplace(account, account);
    Player& player = place->second;
    if (!isNew || FFolder.isEmpty()) return player;
    QFile file(FileOf(account));
    if (file.open(QFile::ReadOnly)) Guarded("Kept player", [&] { player.Remember(Value::FromJson(file.readAll())); });
    return player;
}

bool World::Knows(const QString& account) const {
    const auto known = FPlayers.find(account);
    if (known != FPlayers.end()) return !known->second.Heros.isEmpty();
    return !FFolder.isEmpty() && QFile::exists(FileOf(account));
}

void World::Keep(const Player& player) const {
    if (FFolder.isEmpty() || !player.Lasts || player.Heros.isEmpty()) return;
    QSaveFile file(FileOf(player.Account));
    if (!file.open(QFile::WriteOnly) || file.write(player.All().ToJson()) < 0 || !file.commit())
        Report(u"%1 can't be written"_s.arg(file.fileName()));
}

void World::KeepAll() const {
    for (const auto& [account, player] : FPlayers) Keep(player);
}

quint32 World::Now() const { return quint32(QDateTime::currentSecsSinceEpoch() + FAhead); }

void World::Skip(qint64 seconds) {
    FAhead += seconds;
    GoOn(); // a new day begins here before anybody asks for it
    for (auto& [account, player] : FPlayers) TellTime(player);
}

void World::TellTime(Player& player) const {
    const qint32 offset = -QDateTime::currentDateTime().offsetFromUtc();
    player.Send(CONST_NETWORK::PACKETID_SC_Inspector_QuertServerTimeRet, quint32(0),
                TServerTimePacket{offset, Now(), Now() - quint32(SECONDS_Day)});
}

void World::GoOn() {
    for (auto& [account, player] : FPlayers) {
        if (!player.Connection) continue;
        player.LiveOn();
        Keep(player);
    }
}
