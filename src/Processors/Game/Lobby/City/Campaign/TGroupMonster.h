#pragma once

#include "Logics/Campaign/TPoolCampaign.h"
#include "Processors/Game/Battle/Character/TActive.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRole.h"

// Some figures who stand and walk together in a stage: the player's team, a group of enemies, or the door to the next
// layer. They keep their formation, closer together than in a battle; whoever stands in slot 1 is on the group's point.
class TGroupMonster : public TUIComponent, public IRole {
public:
    enum : qint32 { CAMP_LEFT = 0, CAMP_RIGNT = 1 };

    void Construct(TUIComponent* parent, quint32 module, qint32 camp, bool isDoor = false);

    void ResetRole(const TMonsters& members); // other figures
    void ReloadRole();                        // their textures may have been released
    void SaveRole();                          // it leaves the scene

    double MapX() const override { return FMap.x(); }
    double MapY() const override { return FMap.y(); }
    void SetMapX(double x) override { FMap.setX(x); }
    void SetMapY(double y) override { FMap.setY(y); }
    void SetPos(double x, double y); // there it belongs
    void SetupTargetPosition(double x, double y, double speed, bool wingRule = true, qint32 kind = 1) override;
    void StopMove();

    // Once a frame.
    void UpdataRole();         // everybody takes a step
    void UpdateRolePosition(); // on the part of the map that shows

    void ActivePlay(qint32 action);
    qint32 Count() const { return FMembers; }
    Ptr<TActive> GetActiveByIndex(qint32 index) const {
        return index < FMembers ? FActives[size_t(index)].Get() : nullptr;
    }
    Ptr<TActive> CheckMouseIn() const; // the figure under the pointer
    void SetShowHighLight(bool show);

    quint32 ModuleId = 0;                                        // with which its textures go
    QString TalkInfo;                                            // what it says now and then
    bool AutoMove = false;                                       // it doesn't stand still
    std::function<void(double x, double y)> SetControlGroupRole; // it was clicked: the team is wanted there

private:
    void Stroll();
    void Face(bool right);
    void Speak();
    void DrawGround();
    void OnClick();

    qint32 FCamp = CAMP_LEFT, FMembers = 0;
    bool FIsDoor = false;
    std::vector<Ref<TActive>> FActives; // some may be left from a larger group
    QPointF FMap, FTarget, FHome;
    double FSpeed = 0; // in one frame; 0: it stands
    qint32 FFrames = 0;
    TextField* FTalk = nullptr;
};
