/*
 * Keeps the figures that walk on a scene's ground: the player's own in FMainRole, the others in
 * FRoles. Packets about other players add, move, change or remove them, looked up by their pair of
 * identifiers. Positions from the server pass through FreePlace, which steps aside where somebody
 * already stands or is heading. Update has to run once a frame: it moves and draws each figure,
 * then orders them by depth and names the pets, both from the new positions. Figures and records
 * of others come from a shared pool, so what an earlier use may have left is overwritten.
 */
#include "Processors/Game/Lobby/Common/Scenes/TLayerCanMove.h"

#include "Foundation/Network/TPacket.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TPoolUIRoleCanMove.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerBackGround.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_MainScene;
using namespace CONST_NETWORK;

namespace {
constexpr double ENTRY_X = 620, ENTRY_Y = 520, ENTRY_Pet = 140; // the pet stands behind its player
constexpr double ASIDE[] = {0, 70, -70, 140, -140, 210, -210};  // the others, where somebody stands already
constexpr double ROW = 60;                                      // once it is full there: towards the entry
constexpr double DEPTH_Pet = 4;                                 // so much further back it is drawn
// Half of these, 70 and 60, are just the steps of ASIDE and ROW. AreTogether compares with "less
// than", so neighbours one step apart count as free; changing one of these numbers means changing
// its partner too.
constexpr double WIDTH_Place = 140, HEIGHT_Place = 120;         // of one who stands somewhere, with his name
constexpr double WIDTH_Name = 90, HEIGHT_Name = 24;
constexpr double WIDTH_PetName = 150, HEIGHT_PetName = 14;

// Called for each figure in each frame, so SetVisible runs only when something changes.
void Flag(DisplayNode* node, bool shown) {
    if (node->Visible() != shown) node->SetVisible(shown);
}
QPointF PlaceOf(const TUIRoleCanMovePlayerRole& role) { // where he stands, or will
    // Somebody on his way counts at his target, so two who walk to one spot are kept apart before
    // they arrive.
    if (role.RoleState() == INDEX_IDLE) return {role.MapX(), role.MapY()};
    return {role.TargetMapX(), role.TargetMapY()};
}
bool IsBeside(QPointF one, QPointF place) { // he was told to go there, and has stepped aside
    const double row = std::abs(one.y() - place.y());
    // Exact comparison is enough, because FreePlace makes its places by adding these same whole
    // numbers. Told 500 and standing at 570 in the same row, he is beside; at 565 he isn't. The
    // place itself counts too, by the 0 in ASIDE.
    return std::ranges::find(ASIDE, one.x() - place.x()) != std::end(ASIDE) && (row == 0 || row == ROW);
}
bool AreTogether(QPointF a, QPointF b) { // one stands on the other
    return std::abs(a.x() - b.x()) < WIDTH_Place / 2 && std::abs(a.y() - b.y()) < HEIGHT_Place / 2;
}
} // namespace

Ptr<TUIRoleCanMovePlayerRole> TRolesUI::GetRoleByIdentifier(quint32 identifier0, quint32 identifier1) const {
    // The player's own figure isn't in this list, so packets that name him find nobody here.
    for (const auto& role : FRoles)
        if (role->RoleData()->Identifier0() == identifier0 && role->RoleData()->Identifier1() == identifier1)
            return role.Get();
    return nullptr;
}

void TLayerCanMove::Construct(TLayerBackGround* background, quint32 module) {
    TUIComponent::Construct(background);
    FBackGround = background;
    FModule = module;
}

void TLayerCanMove::Update() {
    const auto step = [this](TUIRoleCanMovePlayerRole* role) {
        role->UpdateData();
        role->UpdateView();
        ShowPlayer(role);
    };
    if (FMainRole) step(FMainRole.Get());
    for (qint32 i = 0; i < FRoles.Count(); ++i) step(FRoles.GetRoleByIndex(i));
    // Only after all have moved, as it compares their places of this frame.
    SortByDepth();
    NamePets();
}

void TLayerCanMove::ShowPlayer(TUIRoleCanMovePlayerRole* role) const {
    const bool shown = FShowsOthers || role == FMainRole.Get();
    Flag(role, shown);
    // A pet needs both: its player shown, and itself not at rest.
    if (role->Pet()) Flag(role->Pet(), shown && !role->Pet()->RelexBoo());
}

// Where they stand together, only one: nobody can read names that lie on each other.
void TLayerCanMove::NamePets() const {
    QList<const TUIRoleCanMovePet*> named;
    const auto name = [&named](const TUIRoleCanMovePlayerRole* role) {
        TUIRoleCanMovePet* const pet = role->Pet();
        // A hidden pet neither gets a name nor keeps one from others.
        if (!pet || !pet->Visible()) return;
        const bool covered = std::ranges::any_of(named, [pet](const auto* other) {
            return std::abs(other->MapX() - pet->MapX()) < WIDTH_PetName &&
                   std::abs(other->MapY() - pet->MapY()) < HEIGHT_PetName;
        });
        pet->SetNamed(!covered);
        // Only pets with a shown name block later ones. Of three in a row at x 300, 400 and 460,
        // the second is 100 from the first and stays unnamed; the third is 160 from the first and
        // gets its name.
        if (!covered) named += pet;
    };
    // Asked first, so that the player's own pet, when visible, has its name before the others can
    // cover it.
    if (FMainRole) name(FMainRole.Get());
    for (qint32 i = 0; i < FRoles.Count(); ++i) name(FRoles.GetRoleByIndex(i));
}

void TLayerCanMove::SortByDepth() {
    const DisplayNode* const own = FMainRole.Get();
    const auto depth = [own](const Ref<DisplayNode>& node, const IRole& role) {
        const bool isPet = dynamic_cast<TUIRoleCanMovePet*>(node.Get()); // it hides nobody who stands beside it
        // A smaller value is drawn further back. A player at 520 with his pet at 522 gives 520 and
        // 518, so the pet is behind him. At equal depth the player's own figure comes last and so
        // lies on top.
        return std::pair(role.MapY() - (isPet ? DEPTH_Pet : 0), node == own);
    };
    const auto above = [depth](const Ref<DisplayNode>& a, const Ref<DisplayNode>& b) {
        const auto *first = dynamic_cast<IRole*>(a.Get()), *second = dynamic_cast<IRole*>(b.Get());
        return first && second && depth(a, *first) < depth(b, *second);
    };
    std::vector<Ref<DisplayNode>> sorted = Children();
    // Stable, so that figures of equal depth keep their order from frame to frame and don't
    // flicker.
    std::ranges::stable_sort(sorted, above);
    // Goes from the back to the front, so the places before i are already final; children in the
    // right place aren't touched.
    for (int i = 0; i < Count(); ++i)
        if (ChildAt(i) != sorted[i]) SetIndex(sorted[i], i);
}

Ref<TUIRoleCanMovePlayerRoleMainRole> TLayerCanMove::CreateMainRole() {
    // Needs a character with a main hero, whose name and number are read at once.
    const TCharacter& character = *SLogicsCore->Character();
    const auto hero = character.MainHero();
    const auto record = Create<TRoleCanControl>();
    record->RoleName = hero->Name;
    record->RoleTemplateID = hero->Identifier();
    record->MilitaryRank = character.MilitaryRank;
    record->TitleID = character.TitleId;
    record->LittlePetID = character.LittlePetId;
    record->BadgeList = character.BadgeList;
    if (const auto wing = character.Wing()) {
        record->Wing().TransformID = wing->TransformID;
        record->Wing().HideWing = wing->HideWing;
    }
    if (FMainRole) FMainRole->Release();
    const auto role = Create<TUIRoleCanMovePlayerRoleMainRole>(this);
    role->SetTakesPointer(false); // the ground beneath it can be clicked
    role->SetChildrenTakePointer(false);
    role->SetModuleId(CONST_MODULES::MODULE_Common);
    role->SetRoleData(record);
    role->Init();
    // The new record was given no quality above, so the name gets its real colour only here.
    role->UpdateQuality();

    const auto pet = Create<TUIRoleCanMovePet>(this);
    pet->SetModuleId(CONST_MODULES::MODULE_Common);
    pet->SetFollowRole(role);
    // Before UpdatePet, which does nothing as long as the role has no pet.
    role->SetPet(pet);
    role->UpdatePet();

    // Before InitNewRole, which compares with FMainRole to tell the player himself from the
    // others.
    FMainRole = role.Get();
    InitNewRole(role);
    return role;
}

void TLayerCanMove::InitNewRole(TUIRoleCanMovePlayerRole* role) {
    if (FNeedInitPos) {
        // The player himself gets the entry point even if somebody is there; others are put beside
        // it when it is taken.
        const QPointF entry(ENTRY_X, ENTRY_Y), place = role == FMainRole.Get() ? entry : FreePlace(entry, role);
        role->SetMapX(place.x());
        role->SetMapY(place.y());
    }
    role->StopMove();
    if (TUIRoleCanMovePet* pet = role->Pet()) {
        // With the role at the entry (620, 520), the pet starts at (480, 522).
        pet->SetMapX(role->MapX() - ENTRY_Pet);
        pet->SetMapY(role->MapY() + 2);
    }
    role->UpdateView();
    ShowPlayer(role);
}

void TLayerCanMove::PacketPerform(TPacket& packet) {
    switch (packet.Identifier()) {
    case PACKETID_SC_LOBBY_Town_NewRoleNtf:
        return AddNewCanControlRole(packet);
    case PACKETID_SC_LOBBY_Town_RoleMove: {
        const auto move = packet.Read<TRoleMovePacket>();
        const auto role = FRoles.GetRoleByIdentifier(move.Identifier0, move.Identifier1);
        // The role is passed along so that its own present place doesn't block it. For an unknown
        // role the place is worked out in vain, as PlayerMove finds nobody.
        const QPointF place = FreePlace(QPointF(move.MapX, move.MapY), role.Get());
        return PlayerMove(move.Identifier0, move.Identifier1, place.x(), place.y());
    }
    case PACKETID_SC_LOBBY_Town_RemoveRole: {
        // Two declarators in one statement are evaluated from left to right, so the identifiers
        // are read in the packet's order. As arguments of one call they might not be.
        const auto identifier0 = packet.Read<quint32>(), identifier1 = packet.Read<quint32>();
        return PlayerRemove(identifier0, identifier1);
    }
    case PACKETID_SC_LOBBY_Town_UpdateRole: {
        const auto update = packet.Read<TRoleUpdatePacket>();
        return PlayerUpdate(update.Identifier0, update.Identifier1, update.Type, update.Value);
    }
    }
}

void TLayerCanMove::AddNewCanControlRole(TPacket& packet) {
    TNewRolesPacket list;
    Wire<TNewRolesPacket>::Read(packet.Data(), list);
    for (const TRolePacket& each : list.Roles) {
        const auto record = SLogicsCore->PoolUIRoleCanMove()->AcquireRoleCanControl(each.Identifier0, each.Identifier1);
        record->Level = quint32(each.Level);
        record->MilitaryRank = each.MilitaryRank;
        record->RoleName = each.RoleName;
        record->RoleTemplateID = each.RoleTemplateID;
        record->Quality = each.Quality;
        record->TextureID = each.PetTextureID;
        // Without a pet texture there is no pet to show, so it is taken as resting.
        record->RelexBoo = each.PetRests != 0 || each.PetTextureID == 0;
        // A player already here may be announced again. If he had stepped aside, from 500 to 570
        // say, he keeps 570 instead of looking for a place anew and jumping.
        const auto before = FRoles.GetRoleByIdentifier(each.Identifier0, each.Identifier1);
        QPointF place(each.MapX, each.MapY);
        if (before && IsBeside(PlaceOf(*before), place)) place = PlaceOf(*before); // he only looks different now
        else place = FreePlace(place, before.Get());
        record->MapX = place.x();
        record->MapY = place.y();
        record->TitleID = each.TitleID;
        // The packet brings none of these, so they are emptied, lest a record used before show old
        // badges or an old shape.
        record->ChangeShape = false;
        record->NewShapeBaseHeroID = record->LittlePetID = 0;
        record->BadgeList.clear();
        record->JadeID = 0;
        record->SetWing(Create<TWing>());
        PlayerAdd(record);
    }
}

void TLayerCanMove::PlayerAdd(TRoleCanControl* record) {
    // One figure for each pair of identifiers: an earlier one goes first, so an announcement can
    // be repeated.
    PlayerRemove(record->Identifier0(), record->Identifier1());
    const auto pool = SLogicsCore->PoolUIRoleCanMove();
    const Held<TUIRoleCanMovePlayerRole> role = pool->AcquireUIRoleCanMovePlayerRole(this);
    role->SetModuleId(FModule);
    role->SetRoleData(record);
    role->Assign(*record);
    // A figure out of the pool may still carry the callback of its last user.
    role->OnArriveTarget = nullptr;
    role->OnClicked = [this](TUIRoleCanMovePlayerRole* clicked) {
        // Looked up at the click, so RoleClicked may be set or replaced after the role was added.
        if (RoleClicked) RoleClicked(clicked);
    };
    const auto pet = pool->AcquireUIRoleCanMovePet(this);
    pet->SetModuleId(FModule);
    pet->SetFollowRole(role);
    pet->Assign(*record);
    // The same offset as in InitNewRole, so the pet doesn't have to walk up from elsewhere.
    pet->SetMapX(record->MapX - ENTRY_Pet);
    pet->SetMapY(record->MapY + 2);
    role->SetPet(pet);
    pet->Init();
    role->ChangeRoleState(INDEX_IDLE);
    role->ChangeDirection(DIRECTION_RIGHT);
    role->Init();
    role->UpdateView();
    ShowPlayer(role);
    FRoles.FRoles.append(role);
}

void TLayerCanMove::PlayerMove(quint32 identifier0, quint32 identifier1, double x, double y) {
    if (const auto role = FRoles.GetRoleByIdentifier(identifier0, identifier1))
        role->SetupTargetPosition(x, y, RoleMoveSpeed, false);
}

void TLayerCanMove::PlayerRemove(quint32 identifier0, quint32 identifier1) {
    const auto role = FRoles.GetRoleByIdentifier(identifier0, identifier1);
    if (!role) return;
    // Holds the figure while the list lets go of it, so that it is still there to be released. It
    // leaves the list first because Release drops the record by which lookups compare.
    const Ref<TUIRoleCanMovePlayerRole> kept(role.Get());
    FRoles.FRoles.removeIf([&](const auto& each) { return each.Get() == kept; });
    kept->Release();
}

void TLayerCanMove::PlayerUpdate(quint32 identifier0, quint32 identifier1, qint32 type, quint32 value) {
    if (const auto role = FRoles.GetRoleByIdentifier(identifier0, identifier1)) role->ChangePet(type, value);
}

void TLayerCanMove::ClearAllRole() {
    // The list is empty before the first release, so nothing that runs meanwhile can find a
    // half-released role. The player's own figure stays.
    const auto roles = std::exchange(FRoles.FRoles, {});
    for (const auto& role : roles) role->Release();
}

bool TLayerCanMove::IsFree(QPointF place, const TUIRoleCanMovePlayerRole* who) const {
    const auto isThere = [&](const TUIRoleCanMovePlayerRole* role) {
        return role && role != who && AreTogether(PlaceOf(*role), place);
    };
    if (FNeedInitPos && AreTogether({ENTRY_X, ENTRY_Y}, place)) return false; // the player comes back to it
    // The player's own figure blocks a place only while he stands; the others block their targets
    // as well.
    if (FMainRole && FMainRole->RoleState() == INDEX_IDLE && isThere(FMainRole.Get())) return false;
    return std::ranges::none_of(FRoles.FRoles, [&](const auto& role) { return isThere(role.Get()); });
}

QPointF TLayerCanMove::FreePlace(QPointF place, const TUIRoleCanMovePlayerRole* who) const {
    // Until the width is known only the left edge limits the search.
    const double width = FBackGround->Width(); // 0: the map isn't there yet
    const auto isOnMap = [width](double x) {
        return x >= TLayerBackGround::GROUND_Edge && (width == 0 || x <= width - TLayerBackGround::GROUND_Edge);
    };
    // Tries up to 14 places: seven in the row asked for, then seven in the next one towards the
    // entry's height. If (500, 450) is taken, (570, 450) and (430, 450) follow, and later the row
    // at 510. With all of them taken, the place asked for is returned after all.
    for (const double row : {0.0, place.y() < ENTRY_Y ? ROW : -ROW})
        for (const double aside : ASIDE)
            if (const QPointF free = place + QPointF(aside, row); isOnMap(free.x()) && IsFree(free, who)) return free;
    return place;
}

QPointF TLayerCanMove::FreePlace(const std::function<QPointF()>& anywhere) const {
    constexpr int tries = 50;
    const auto room = [this](QPointF place) { // to the nearest name
        double room = std::numeric_limits<double>::max();
        const auto beside = [&](const TUIRoleCanMovePlayerRole* role) {
            const QPointF away = PlaceOf(*role) - place;
            // The larger of the two ratios counts, since names are apart as soon as they clear
            // each other in one direction: 45 across and 36 down give 0.5 and 1.5, so 1.5. Below 1
            // they overlap.
            room = std::min(room, std::max(std::abs(away.x()) / WIDTH_Name, std::abs(away.y()) / HEIGHT_Name));
        };
        if (FMainRole) beside(FMainRole.Get());
        for (const auto& role : FRoles.FRoles) beside(role.Get());
        return room;
    };
    QPointF best;
    // Less than any possible room, so the first try is kept in any case.
    double most = -1;
    for (int i = 0; i < tries; ++i) {
        const QPointF place = anywhere();
        if (IsFree(place, nullptr)) return place;
        // After 50 tries without a free place, the one with the most room to its nearest name is
        // returned.
        if (const double here = room(place); here > most) std::tie(best, most) = std::pair(place, here);
    }
    return best;
}

bool TLayerCanMove::IsTaken(QPointF place) const {
    const TCharacter& player = *SLogicsCore->Character();
    // Pairs compare by the first identifier, then the second. With own (1, 5) and another on his
    // way as (1, 9), he is passed over here and the place stays ours; seen from his side the
    // comparison is reversed, and he finds it taken. Somebody who already stands there counts
    // whatever his identifiers.
    const std::pair own(player.Identifier0(), player.Identifier1());
    return std::ranges::any_of(FRoles.FRoles, [&](const auto& role) {
        const bool stands = role->RoleState() == INDEX_IDLE;
        // Of two on the way, one has to give way, and only one.
        if (!stands && own < std::pair(role->RoleData()->Identifier0(), role->RoleData()->Identifier1())) return false;
        return AreTogether(PlaceOf(*role), place);
    });
}

void TLayerCanMove::SwitchMode(bool show) {
    FShowsOthers = show;
    // The player's own figure is left out, as ShowPlayer shows it in either mode.
    for (qint32 i = 0; i < FRoles.Count(); ++i) ShowPlayer(FRoles.GetRoleByIndex(i));
}
