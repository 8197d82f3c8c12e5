#pragma once

#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMovePlayerRole.h"

class TLayerBackGround;
class TPacket;
struct TRolePacket;

// The other players of a scene.
class TRolesUI {
public:
    qint32 Count() const { return qint32(FRoles.size()); }
    Ptr<TUIRoleCanMovePlayerRole> GetRoleByIndex(qint32 index) const { return FRoles.value(index).Get(); }
    Ptr<TUIRoleCanMovePlayerRole> GetRoleByIdentifier(quint32 identifier0, quint32 identifier1) const;

private:
    friend class TLayerCanMove;
    QList<Held<TUIRoleCanMovePlayerRole>> FRoles;
};

// The players who walk in a scene, with their pets. Who stands further down lies above the others, and the
// player above whoever stands beside him.
class TLayerCanMove : public TUIComponent {
public:
    void Construct(TLayerBackGround* background, quint32 module);
    void Update(); // once a frame: everybody takes a step

    // The player himself with his pet, as he looks now, at the entry. There is one.
    Ref<TUIRoleCanMovePlayerRoleMainRole> CreateMainRole();
    void InitNewRole(TUIRoleCanMovePlayerRole* role);           // at the entry, standing
    void SetNeedInitPos(bool needed) { FNeedInitPos = needed; } // false: it stays where it is
    Ptr<TUIRoleCanMovePlayerRole> MainRole() const { return FMainRole; }

    // By the packets PACKETID_SC_LOBBY_Town_* (MainScenePackets.h).
    void PacketPerform(TPacket& packet);
    void AddNewCanControlRole(TPacket& packet);
    void PlayerAdd(TRoleCanControl* record); // one who is there already starts anew
    void PlayerMove(quint32 identifier0, quint32 identifier1, double x, double y);
    void PlayerRemove(quint32 identifier0, quint32 identifier1);
    void PlayerUpdate(quint32 identifier0, quint32 identifier1, qint32 type, quint32 value);
    void ClearAllRole(); // but the player himself

    bool IsTaken(QPointF place) const; // another player stands there, or will before him
    // Where another one's name can be read: that place or one beside it; in a full camp where names have most room.
    QPointF FreePlace(QPointF place, const TUIRoleCanMovePlayerRole* who) const;
    QPointF FreePlace(const std::function<QPointF()>& anywhere) const;
    void SwitchMode(bool show); // the other players
    const TRolesUI& RolesUI() const { return FRoles; }
    qint32 RoleCount() const { return FRoles.Count(); }
    std::function<void(TUIRoleCanMovePlayerRole*)> RoleClicked; // another player

private:
    bool IsFree(QPointF place, const TUIRoleCanMovePlayerRole* who) const;
    void ShowPlayer(TUIRoleCanMovePlayerRole* role) const;
    void SortByDepth();
    void NamePets() const;

    TLayerBackGround* FBackGround = nullptr;
    quint32 FModule = 0;
    bool FNeedInitPos = true, FShowsOthers = true;
    TRolesUI FRoles;
    Weak<TUIRoleCanMovePlayerRole> FMainRole;
};
