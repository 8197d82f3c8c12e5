/*
 * Sets out a pet that walks behind the player it is linked to. One state field says whether it
 * follows, is leaving or has left, and RelexBoo() reads "rests" from that same field, so
 * SwitchState also changes the answer to RelexBoo().
 */
#pragma once

#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMove.h"

class TRoleCanControl;
class TUIRoleCanMovePlayerRole;

// A pet, which follows its player.
class TUIRoleCanMovePet : public TUIRoleCanMove {
public:
    // The roots of 10000 and 22500 are 100 and 150.
    static constexpr double MinDistance = 10000;      // squared: nearer it stands
    static constexpr double DistanceStartRun = 22500; // and from here on it runs
    enum : qint32 { State_Following = 0, State_Leaveing = 1, State_Leaved = 2 };

    void Construct(TUIComponent* parent);
    void Init();
    void Assign(const TRoleCanControl& record); // whether it rests, and its texture

    Ptr<TUIRoleCanMovePlayerRole> FollowRole() const { return FFollowRole; }
    void SetFollowRole(TUIRoleCanMovePlayerRole* role) { FFollowRole = role; }
    bool RelexBoo() const { return FCurrentPetState == State_Leaved; } // it rests
    void SetRelexBoo(bool rests);
    void SetNamed(bool named);
    void SwitchState(qint32 state) { FCurrentPetState = state; }

    void UpdatePetPosition();
    void UpdateData() override;
    void UpdateView() override;
    void Release() override;
    void Reset() { TUI::Release(); }

protected:
    void DoArriveTargetPosition() override;

private:
    bool CheckIfCollision(double limit) const;
    void UpdateName();

    qint32 FCurrentPetState = State_Leaved;
    // Weak because the player holds its pet: two strong references would keep each other alive.
    Weak<TUIRoleCanMovePlayerRole> FFollowRole;
};
