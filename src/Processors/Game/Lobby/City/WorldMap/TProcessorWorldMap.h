#pragma once

#include "Logics/Campaign/TUnstreamizerNodal.h"
#include "Processors/Game/Lobby/City/Campaign/TPassNodalWindow.h"
#include "Processors/Game/Lobby/City/WorldMap/TAutoNodal.h"
#include "Processors/Game/Lobby/City/WorldMap/TAutoNodalFB.h"
#include "Processors/Game/Lobby/City/WorldMap/TCampChoose.h"
#include "Processors/Game/Lobby/City/WorldMap/TNodalChoose.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

// The world map: the player chooses a town to go home to, a city with missions, or a camp. A marker goes to the place,
// and once it has arrived the choice is carried out. Sweeps of missions and camps run here, too.
class TProcessorWorldMap : public TProcessorLobbyPlate {
public:
    enum : qint32 { SELECT_NONE = 0, SELECT_HOME = 1, SELECT_CITY = 2, SELECT_CAMPAIGN = 3 };
    static constexpr quint32 Stamp_HomeId = 100000; // from one town's id to the next
    static constexpr int COUNT_Movie = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }
    void Unmount() override;
    void LogicsPerform() override;
    void ShortcutPressed(quint32 position, quint32 type) override;
    bool ShortcutOpens(Object* context) override;

    // Where the player wants to go: when he comes to the map, or at once.
    void SetGotoTarget(qint32 kind, quint32 city, quint32 mission = 0, bool now = false);
    void CheckOpenNodalCamp(); // what he has reached meanwhile opens
    std::tuple<qint32, quint32, quint32> GotoTarget() const { return {FSelectStatus, FTargetCity, FTargetMission}; }
    void OnEnterAutoBattle(); // to the sweep that runs
    bool ShowsSweep() const { return FAutoNodal && FAutoNodal->Visible(); }

    TNodalChoose* NodalChoose() const { return FNodalChoose; }
    TCampChoose* CampChoose() const { return FCampChoose; }
    TAutoNodal* AutoNodal() const { return FAutoNodal; }
    TAutoNodalFB* AutoNodalFB() const { return FAutoNodalFB; }
    TPassNodalWindow* PassNodalWindow() const { return FPassNodalWindow; }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void Enter(ByteBuffer& reply) override;
    void ProcessorResize() override;

private:
    // The places.
    Ptr<TimelineClip> Place(const char* kind, quint32 identifier) const;
    void PlaceDispatch(const char* kind, quint32 identifier, const QString& level);
    void ShowPlace(const char* kind, quint32 identifier, bool show);
    void UpdateProgress();
    bool Advance();
    void CheckCampAndHome();
    void PlayMovies(bool play);

    // The way there.
    void PlaceOnClick(Event& event);
    void ButtonOnClose();
    void MoveRole(DisplayNode* place); // none: it stays
    void StandAtHome();
    void WaitGoto();
    void Goto();
    void RoleOnArrive();

    void PacketPerform_SC_ResetFB(TPacket& packet);
    void PacketPerform_SC_Notify(TPacket& packet);

    // TProcessorWorldMap_Sweep.cpp
    void SweepDispatch(const Skin& skin);
    void OpenAutoInfo(quint32 mission, quint32 city = 0);
    void OnSmallAutoBattle();
    void OnLookAutoBattle();
    void ShowSweep(bool window);
    void RestoreSweep();
    void ResumeSweep();
    void LogicsPerform_Sweep();
    void AutoBattleMainUISet(bool on);
    void PacketPerform_SC_Assessment(TPacket& packet);
    void PacketPerform_SC_ChestRet(TPacket& packet);
    void PacketPerform_SC_ContinueAutoInfo(TPacket& packet);
    void PacketPerform_SC_AutoBattleInfo(TPacket& packet);
    void PacketPerform_SC_AutoBattleFBInfo(TPacket& packet);
    void CampSweepOnEnd();

    Ptr<TimelineClip> FRole, FCitySign;
    QHash<quint32, TextField*> FLevels; // the labels of the places
    Ref<TNodalChoose> FNodalChoose;
    Ref<TCampChoose> FCampChoose;

    qint32 FSelectStatus = SELECT_NONE;
    quint32 FTargetCity = 0, FTargetMission = 0;
    quint32 FGotoTimer = 0;
    bool FFirstArrival = true; // the marker has not been sent anywhere
    bool FFirstTime = false;   // what the server has said doesn't show yet

    Ptr<TimelineClip> FAutoBattle; // a sweep whose window was made small
    Ptr<TextField> FAutoBattleInfo;
    Ref<TAutoNodal> FAutoNodal;
    Ref<TAutoNodalFB> FAutoNodalFB;
    Ref<TPassNodalWindow> FPassNodalWindow;
    bool FIsPass = false;          // its result waits until the camp's sweep is over
    TContinueAutoPacket FContinue; // a sweep that ran when the player came in; its mission is 0 once it was taken up
    std::optional<TAutoBattlePacket> FAutoBattleReport; // that came before its window was there
    quint32 FSweepStart = 0;                            // of the last sweep
    qint32 FSweepRuns = 0; // that the quests have counted; -1: the next report tells how many
};
