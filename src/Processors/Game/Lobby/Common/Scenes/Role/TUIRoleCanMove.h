#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRole.h"

// A figure that walks to where it is told.
class TUIRoleCanMove : public TPooled<TUIRole> {
public:
    void SetupTargetPosition(double x, double y, double speed, bool wingRule = true, qint32 kind = 1) override;
    void UpdateData() override;
    void StopMove();
    void StopToNormalIdle() { StopMove(); }
    void StopToBattleIdle();

    double TargetMapX() const { return FTargetMapX; }
    double TargetMapY() const { return FTargetMapY; }
    std::function<void()> OnArriveTarget; // it still runs

protected:
    qint32 FrameTime() const override;
    virtual void DoArriveTargetPosition();

private:
    double FTargetMapX = 0, FTargetMapY = 0, FSpeedX = 0, FSpeedY = 0;
    qint32 FCostTime = 0; // whole steps left
};

// A monster that walks about.
class TUIRoleCanMoveMonster : public TUIRoleCanMove {
public:
    void UpdateView() override;
    void TextFieldName(const QString& text, const QString& font, quint32 color); // an empty text clears it
    bool CheckIfInScreen(const TUIRole* role) const;                             // within the visible part of the scene
};
