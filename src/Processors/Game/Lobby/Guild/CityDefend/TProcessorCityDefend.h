#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Logics/Streamization/CityDefend/TUnstreamizerCityDefend.h"
#include "Processors/Game/Lobby/Guild/CityDefend/CityDefendPackets.h"
#include "Processors/Game/Lobby/Guild/CityDefend/TProcessorWindowDoorHeroList.h"

// Guilds attack a city whose gates others defend. At the gate one challenges those of the other side; who loses goes
// back to his camp. When the outer gate falls, all meet at the inner one.
class TProcessorCityDefend : public TWalkableScene {
public:
    enum TAutoStatus { AUTOBATTLE_Status_Scene, AUTOBATTLE_Status_OnDoor };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    const TCityDefendData& Data() const { return FData; }
    void OnDoorClick(); // he goes to the gate

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void EnterScene(ByteBuffer& data) override;
    void Entered() override;
    void ScenePerform() override;
    void AutoPerform() override;
    void AskForLife() override;
    void WalksByHand() override { FIsArriveTarget = false; }

private:
    bool Attacks() const { return FData.CityDefendType == TCityDefendData::TYPE_Attack; }
    void EnterDoor(quint8 door, quint32 begin);
    void OnEnterNextCity();
    void OnMainRoleArriveTarget();
    void KeepInBounds();
    void LeaveDoor();
    void PutMainRole();
    void AddRole(const TCityDefendHero& hero, bool atDoor);
    QPointF Camp(quint8 side) const;
    QPointF DoorStand(quint8 side) const;
    void UpdateUI();

    void PacketPerform_SC_UpdataDoorHp(TPacket& packet);
    void PacketPerform_SC_UpdataHeros(TPacket& packet);
    void PacketPerform_SC_UpdataHeroStatus(TPacket& packet);
    void PacketPerform_SC_BattleEnd(TPacket& packet);

    TCityDefendData FData;
    TUnstreamizerCityDefend FUnstreamizer;
    Ref<TProcessorWindowDoorHeroList> FDoorHeroList;
    Ptr<TimelineClip> FDoor;
    TUIGaugeHorizontal FDoorHp;
    Ptr<TextField> FDoorName, FDoorHpText, FSide;
    QList<Skin> FOrganizations, FHeros;
    QList<Ptr<TextField>> FReports;
    Ptr<TimelineClip> FRanking, FReportsPanel;
    bool FIsArriveTarget = false; // he is on his way to the gate
    TAutoStatus FRoleAutoStatus = AUTOBATTLE_Status_Scene;
    qint32 FAutoTick = 0;
};
