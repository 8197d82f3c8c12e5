#pragma once

#include "Processors/Game/Windows/TUIWindowInputPassword.h"

// The way from a hall into its rooms. A locked one asks for its password.
class TRoomDoor : public TUIWindowInputPassword {
public:
    void Construct(TUIComponent* hall);

    std::function<void(quint32 room, const QString& password)> OnEnter;
    void Enter(quint32 room, bool locked);
};
