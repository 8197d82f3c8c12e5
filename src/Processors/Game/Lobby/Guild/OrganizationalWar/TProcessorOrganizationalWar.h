#pragma once

#include "Processors/Game/Lobby/Guild/OrganizationalWar/OrganizationalWarPackets.h"

// The war of the guilds. Who wants to fight stands in the queue; the server picks two of different guilds, and they
// meet in the ring before everybody's eyes.
class TProcessorOrganizationalWar : public TWalkableScene {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    // The answer's value goes to the callback; without an answer, or with a refusal, it isn't called.
    void CommandRequest(quint32 command, quint32 argument, std::function<void(quint32 value)> answered = {});
    void WarEnd(); // the guild's schedule says so

    const TWarRanking& Ranking() const { return FRanking; }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void EnterScene(ByteBuffer& data) override;
    void Entered() override;
    void ScenePerform() override;
    void LeaveScene() override;

private:
    struct TFightShown : TWarFight {
        qint32 End = 0; // the tick
    };
    static bool IsOwn(const TScenePlayer& player);
    Ptr<TUIRoleCanMovePlayerRole> RoleOf(const TScenePlayer& player) const;
    bool IsAlly(const TScenePlayer& player) const;
    void Send(const TScenePlayer& player, QPointF place);
    void ToCamp(const TScenePlayer& player);
    void ButtonQueueOnClick();
    void ButtonBackOnClick() { EnterCityScene(); }
    void UpdateUI();

    void AddNewRole(TPacket& packet);
    void RoleQuit(TPacket& packet);
    void RoleEnterQueue(TPacket& packet);
    void RoleFight(TPacket& packet);
    void RankInfor(TPacket& packet);

    Ref<TTimeCoolDown> FSystemCoolDown;
    quint32 FOrganizationAdded = 0; // what the guild's own building adds, in percent
    TWarRanking FRanking;
    QStringList FPlayerNames, FGuildNames; // as they were known when the ranking came
    QStringList FReports;                  // the newest first
    QList<TWarRole> FRoles;
    QList<TFightShown> FFights;
    bool FInQueue = false;

    QList<Skin> FPlayers, FGuilds;
    QList<Ptr<TextField>> FReportTexts;
    Ptr<TextField> FOwn, FAdded, FState;
    TUIButton FQueue;
};
