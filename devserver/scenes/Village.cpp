/*
 * Tracks where each player stands, in a town or at an event, and tells those in the same place
 * when he comes, walks, changes or goes. He has two places in his state, and the event's one hides
 * the town's while he is there, so his spot in the town survives. Entering, joining and leaving
 * switch between them; the order matters, since the others are found by the place he has at that
 * moment.
 */
#include "devserver/scenes/Village.h"

#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Strangers.h"
#include "devserver/World.h"

#include <set>

using namespace CONST_NETWORK;

namespace {
constexpr int TIME_Looks = 1'000;

struct TPlace {
    quint32 Town = 0;            // that he has been in last
    const void* Event = nullptr; // or this one, where he has a place of his own
    bool IsThere = false;
    qint16 MapX = 620, MapY = 520;
    TRolePacket Seen; // as the others have been told

    static TPlace& InEvent(Player& player) { return player.State<TPlace>(u"VillageEvent"_s); }
    // The result changes when he leaves an event: from then on it is the town's place. Ask again
    // after Leave rather than keep the reference.
    static TPlace& Of(Player& player) {
        TPlace& event = InEvent(player);
        return event.IsThere ? event : player.State<TPlace>(u"Village"_s);
    }
    // Somebody who is nowhere is with nobody, even if the town's number is the same.
    bool IsWith(const TPlace& other) const {
        return IsThere && other.IsThere && Town == other.Town && Event == other.Event;
    }
};

QList<Player*> OthersAt(Player& player) {
    QList<Player*> others;
    for (auto& [account, other] : World::Here().Players())
        if (&other != &player && other.Connection && TPlace::Of(other).IsWith(TPlace::Of(player))) others += &other;
    return others;
}
template <class... Fields> void TellOthers(Player& player, quint32 packet, const Fields&... fields) {
    for (Player* other : OthersAt(player)) other->Send(packet, fields...);
}

// Where he stands is told as he walks.
bool LooksAlike(const TRolePacket& a, const TRolePacket& b) {
    const auto looks = [](const TRolePacket& role) {
        return std::tuple(role.Level, role.MilitaryRank, role.RoleTemplateID, role.Quality, role.PetTextureID,
                          role.PetRests, role.TitleID);
    };
    return looks(a) == looks(b);
}
void Show(Player& player) {
    if (!TPlace::Of(player).IsThere) return; // nobody is beside him
    const TRolePacket role = Village::RoleOf(player);
    if (LooksAlike(role, TPlace::Of(player).Seen)) return;
    TPlace::Of(player).Seen = role;
    TellOthers(player, PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{{role}});
}

void Appear(Player& player) {
    TPlace& place = TPlace::Of(player);
    // This comes first, since OthersAt finds nobody for a player who isn't there himself.
    place.IsThere = true;
    // Forgets what was told at the last place, so that Show compares him with an empty role and
    // announces him here.
    place.Seen = {};
    TNewRolesPacket here;
    for (Player* other : OthersAt(player)) here.Roles += Village::RoleOf(*other);
    if (!here.Roles.isEmpty()) player.Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, here);
    Show(player);
    // Level, pet or title can change without a call to this code, so his looks are compared again
    // and again; the others hear of it when they differ.
    player.Connection->Every(TIME_Looks, u"Looks"_s, [&player] { Show(player); });
}

// Made at the first call, so that WhenBack works even before main. A function registered twice is
// asked once.
std::set<bool (*)(Player&)>& Rooms() {
    static std::set<bool (*)(Player&)> rooms;
    return rooms;
}
} // namespace

TRolePacket Village::RoleOf(Player& player) {
    const TCharacterPacket& character = player.Character;
    const TPlace& place = TPlace::Of(player);
    TRolePacket role{character.Identifier0,  character.Identifier1, qint16(player.Level()),
                     character.MilitaryRank, character.NickName,    player.Heros[0].Hero.Identifier};
    role.Quality = quint8(QualityOf(player));
    role.PetTextureID = player.Pet.ModelID;
    role.PetRests = player.Pet.Rests;
    role.TitleID = character.TitleId;
    role.MapX = place.MapX;
    role.MapY = place.MapY;
    return role;
}

void Village::WhenBack(bool (*leaves)(Player&)) { Rooms().insert(leaves); }

void Village::Enter(Player& player, quint32 town) {
    // After this, TPlace::Of gives the town's place, which the lines below rely on.
    if (TPlace::Of(player).Event) Leave(player);
    // The first that returns false ends it: he doesn't appear in the town, and the rest aren't
    // asked.
    for (const auto leaves : Rooms())
        if (!leaves(player)) return;
    // In the same town he keeps his spot: who stood at 700, 400 stands there again. Another town
    // puts him at 620, 520. Leave comes before the new place is set, for the old town's people are
    // found by the old number.
    if (TPlace& place = TPlace::Of(player); place.Town != town) {
        Leave(player);
        place = {.Town = town}; // at its entry
    }
    Appear(player);
}

void Village::Join(Player& player, const void* event) {
    // Must come before the event's place is set, which would hide the town's and leave his figure
    // standing there for the others.
    Leave(player);
    TPlace::InEvent(player) = {.Event = event, .IsThere = true};
    Appear(player);
}

QList<Player*> Village::At(const void* event) {
    QList<Player*> there;
    for (auto& [account, player] : World::Here().Players())
        if (const TPlace& place = TPlace::InEvent(player); place.IsThere && place.Event == event) there += &player;
    return there;
}

void Village::Walk(Player& player, qint16 x, qint16 y) {
    TPlace& place = TPlace::Of(player);
    if (!place.IsThere) return;
    place.MapX = x;
    place.MapY = y;
    TellOthers(player, PACKETID_SC_LOBBY_Town_RoleMove,
               TRoleMovePacket{player.Character.Identifier0, player.Character.Identifier1, quint16(x), quint16(y)});
}

void Village::Leave(Player& player) {
    if (!TPlace::Of(player).IsThere) return;
    // Sent while he still counts as there; with IsThere false nobody would be found to tell.
    TellOthers(player, PACKETID_SC_LOBBY_Town_RemoveRole, player.Character.Identifier0, player.Character.Identifier1);
    TPlace::Of(player).IsThere = false;
}

void Village::SignOff(Player& player) {
    Leave(player);
    // Leave has ended the event's place, if he was at one, so it is the town's that is emptied
    // here.
    TPlace::Of(player) = {};
}

bool Village::IsInTown(Player& player) { return TPlace::Of(player).IsThere && !TPlace::Of(player).Event; }
