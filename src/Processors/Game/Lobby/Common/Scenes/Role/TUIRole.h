#pragma once

#include "Platform/Display/TextField.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUI.h"

// Somebody who walks on the map of a scene.
class IRole {
public:
    virtual ~IRole() = default;
    virtual double MapX() const = 0;
    virtual double MapY() const = 0;
    virtual void SetMapX(double x) = 0;
    virtual void SetMapY(double y) = 0;
    // Without the rule for wings, kind 2 flies and any other runs.
    virtual void SetupTargetPosition(double x, double y, double speed, bool wingRule = true, qint32 kind = 1) = 0;
};

// A figure that stands on a point of the map and has a name.
class TUIRole : public TUI, public IRole {
public:
    void Construct(TUIComponent* parent);

    double MapX() const override { return FMapX; }
    double MapY() const override { return FMapY; }
    void SetMapX(double x) override { FMapX = x; }
    void SetMapY(double y) override { FMapY = y; }
    double ScreenX() const;
    double ScreenY() const { return FMapY; }
    qint32 Direction() const { return FDirection; }
    void SetDirection(qint32 direction) { FDirection = direction; } // without turning it
    virtual void ChangeDirection(qint32 direction);                 // DIRECTION_*

    virtual void UpdateData() {} // once a frame, and then the view
    virtual void UpdateView();
    void SetupTargetPosition(double, double, double, bool = true, qint32 = 1) override {}

protected:
    virtual void RoleOnMouseOver() {}
    virtual void RoleOnMouseMove() {}
    virtual void RoleOnMouseOut() {}
    virtual void RoleOnMouseClick(Event& /*event*/) {}

    void UpdateRolePosition();
    void CentreOnPivot(DisplayNode* label) const; // in either facing
    void SetSize(double size);                    // its feet stay where they are, and its name as large as it was
    void ShowName(const QString& name, QColor color, const QString& font = {});
    static void SetupLabel(TextField* label);
    Ref<TextField> FTextFieldName;
    double FMapX = 0, FMapY = 0;

private:
    double FSize = 1;
    void OnOver() { RoleOnMouseOver(); }
    void OnMove() { RoleOnMouseMove(); }
    void OnOut() { RoleOnMouseOut(); }
    void OnClick(Event& event) { RoleOnMouseClick(event); }
};
