/*
 * Hands out walking figures and their records from a pool. A figure is added to its parent on each
 * acquisition, which puts it above the children already there; a record has no place on the
 * display and takes just two identifiers. RegisterClasses tells the pool which classes it handles.
 */
#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMovePlayerRole.h"

// The players who walk in the scenes, their pets, and their records.
class TPoolUIRoleCanMove : public TPoolAutomatic {
public:
    Ref<TUIRoleCanMovePlayerRole> AcquireUIRoleCanMovePlayerRole(TUIComponent* parent) {
        return OnTop(InstanceAcquire<TUIRoleCanMovePlayerRole>(parent), parent);
    }
    Ref<TUIRoleCanMovePet> AcquireUIRoleCanMovePet(TUIComponent* parent) {
        return OnTop(InstanceAcquire<TUIRoleCanMovePet>(parent), parent);
    }
    Ref<TRoleCanControl> AcquireRoleCanControl(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TRoleCanControl>(identifier0, identifier1);
    }

protected:
    void RegisterClasses() override {
        RegisterClass<TUIRoleCanMovePlayerRole, &TUIRoleCanMovePlayerRole::Release>();
        RegisterClass<TUIRoleCanMovePet>();
        RegisterClass<TRoleCanControl>();
    }

private:
    template <class T> static Ref<T> OnTop(Ref<T> figure, TUIComponent* parent) { // a recycled one stands nowhere
        parent->AddChild(figure);
        return figure;
    }
};
