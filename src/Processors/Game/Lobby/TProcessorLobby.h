#pragma once

#include "Platform/Errors.h"
#include "Processors/Game/Lobby/Common/TLobbyParameters.h"
#include "Processors/TProcessorGame.h"

class TChatOptions;
class TEffectTransition;
class TLobbyShortcutModes;
class TProcessorDialogMsg;
class TProcessorLobbyPlate;
class TProcessorLobbyWindows;
class TProcessorMountPoint;
class TProcessorLobbyEffect;
class TUIBarrier;

// Everything between two battles: the full-screen plates, of which one is open, the windows above them, of which at
// most one is, and the bars, the chat and the messages around them. It makes all of it once, from the features that
// register (TLobbyFeature), and hands each packet to the features that own it (LobbyTables).
class TProcessorLobby : public TProcessorGame {
public:
    void Construct(TUIComponent* parent);
    TProcessorLobby();
    ~TProcessorLobby() override;
    void LogicsPerform() override;

    // A feature by its class: `Feature<TProcessorMail>()`. None as long as it isn't there.
    Ptr<TProcessorGame> FeatureByName(const QString& className) const { return FFeatures.value(className).Get(); }
    template <class T> Ptr<T> Feature() const { return dynamic_cast<T*>(FeatureByName(ClassName<T>()).Get()); }

    TProcessorMountPoint* MountPoint(int layer) const { return FMountPoints[layer].Get(); } // LAYER_*
    TLobbyParameters& Parameters() const { return *FParameters; } // its services, for those who are no module of it
    TProcessorLobbyEffect& Effect() const;                        // once the lobby is made

    // Opens a plate or a window in place of the one that is open; none closes it.
    void ProcessorPlateSwitch(TProcessorLobbyPlate* plate, const QByteArray& arguments = {});
    void ProcessorWindowsSwitch(TProcessorLobbyWindows* window, const QByteArray& arguments = {});
    // By its class. One that isn't there yet leaves the plate, or the window, as it is.
    void OpenPlate(const QString& className, const QByteArray& arguments = {});
    void OpenWindow(const QString& className, const QByteArray& arguments = {});
    template <class T> void OpenPlate() { OpenPlate(ClassName<T>()); }
    template <class T> void OpenWindow() { OpenWindow(ClassName<T>()); }
    void ReturnHome(); // as the plate that is open does it
    // The feature behind a button of the bars. False: there is none.
    bool OpenShortcut(quint32 position, quint32 type, qint32 subValue = 0, Object* context = nullptr);
    bool IsOpenWindows() const { return FProcessorWindowsActive != nullptr; }
    TProcessorLobbyPlate* ActivePlate() const { return FProcessorPlateActive; }
    TProcessorLobbyWindows* ActiveWindow() const { return FProcessorWindowsActive; }

    void EffectGenerateTextByErrorCode(quint32 code);
    void ProcessorOnOpenSocketLoading() { FAffairGenerator->Generate(AFFAIRID_OpenSocketLoading); }
    void ProcessorOnCloseSocketLoading() { FAffairGenerator->Generate(AFFAIRID_CloseSocketLoading); }
    // While the team fights by itself on the world map, only the avatar and the chat show; then only the quests.
    void ProcessorOnAutoBattleMainUISet(bool on);

    // Rooms of the battles that are fought together.
    void ProcessorOnEnterPlayerRoom();   // of the group battle
    void ProcessorReturnHall();          // put out of the room
    void ProcessorOnReturnNijiaBattle(); // left it
    void ProcessorOnEnterTopTeamRoom();
    void ProcessorOnExitRoom(); // put out of it, or left it
    void ProcessorOnReturnMainScene();

    // Battles. A screen shows one role's skill without leaving the lobby.
    void ProcessorLobbyOnInitBattle(bool group = false, quint32 kind = 0);
    void BeginSkillShowF(quint32 role);
    // The ways back, in this order: the first before the battle screen is hidden, the second when the lobby shows
    // again.
    void ProcessorOnSwitchLobbyFromBattle(qint32 battleType, bool won);
    void TurnBack(qint32 battleType, bool won, qint32 identifier = 0);
    void TurnBackRoom(); // from a group battle
    void TurnBackTopTeam();
    void ProcessorOnLoadFollowUp();

    // What the owner does for the lobby.
    std::function<void(TChatOptions&)> OnSetupBattle, OnSetupGroupBattle, OnSetupTopTeamBattle;
    std::function<bool()> OnQueryBattleActive, OnQueryBattleLoading;
    std::function<void(const TLobbyParameters::TBattleStatus&)> SetStatusType;
    std::function<void(TPacket* report)> SetBattlePacket;
    std::function<bool(quint32 role)> BeginSkillShow; // false: there is no such role
    std::function<void()> OnOpenSocketLoading, OnCloseSocketLoading, OnLoadFollowUp;
    std::function<void(const QString& reason)> OnKicked; // by the server, maybe before the lobby shows

protected:
    void AffairRegisterRoutines() override;
    void PacketRegisterRoutines() override;

private:
    enum : quint32 {
        AFFAIRID_TimingWaitBattleActive = 1,
        AFFAIRID_TimingWaitBattleLoading = 2,
        AFFAIRID_ChatOptionsSetup = 0x01000000,
        AFFAIRID_ChatOptionsApply = 0x01000001,
        AFFAIRID_GameStateExternalize = 0x02000000,
        AFFAIRID_OpenSocketLoading = 0x04000000,
        AFFAIRID_CloseSocketLoading = 0x04000001,
    };

    // TProcessorLobby.cpp: what there is, and which of it shows.
    void ConstructMountPoints();
    void ConstructBarrier();
    void ConstructServices();
    void ConstructFeatures();
    void NetworkOnUnanswered(); // what may have been paid for
    void LogicsPerform_MountPoints();
    void ShortcutModesApply();
    void ChatOptionsApply(quint32 status);
    bool BattleQueryActive() const { return OnQueryBattleActive && OnQueryBattleActive(); }
    bool BattleQueryLoading() const { return OnQueryBattleLoading && OnQueryBattleLoading(); }
    void ProcessorsPlateOnUpdateShortcutModes(TProcessorLobbyModule* sender);
    void ProcessorsPlateOnUpdateChatOptions(TProcessorLobbyModule* sender);
    void ProcessorsWindowsOnClose(TProcessorLobbyModule* sender);
    void AffairPerform_TimingWaitBattleActive(TAffair& affair);
    void AffairPerform_TimingWaitBattleLoading(TAffair& affair);
    void AffairPerform_ChatOptionsSetup();
    void AffairPerform_ChatOptionsApply();
    void AffairPerform_GameStateExternalize();
    void AffairPerform_OpenSocketLoading();
    void AffairPerform_CloseSocketLoading();
    void ShowEffectNotification(quint32 position, quint32 type, bool on); // the glow of a button
    void ModuleLoaderRun(bool runs);                                      // covers the lobby while something loads

    // TProcessorLobby_Packets.cpp
    void Forward(const QList<Text>& targets, TPacket& packet);
    void PacketPerform_SC_SceneRoleContorl(TPacket& packet);
    void PacketPerform_ProcessorCommon(TPacket& packet);
    void PacketPerform_ProcessorCrossUser(TPacket& packet);
    void PacketPerform_SC_Enter(TPacket& packet);
    void PacketPerform_SC_KickErrorCode(TPacket& packet);

    // TProcessorLobby_Battles.cpp
    void BattleWait();
    void OpenBehindBattle(const QString& plate);

    Ref<TLobbyParameters> FParameters;
    std::vector<std::unique_ptr<TLobbyShortcutModes>>
        FShortcutModes; // in the order in which they are filled and applied
    std::unique_ptr<TChatOptions> FChatOptions;
    bool FChatVisible = true; // before a skill was shown

    QHash<QString, Ref<TProcessorGame>> FFeatures;
    TProcessorLobbyPlate* FProcessorPlateActive = nullptr;
    TProcessorLobbyWindows* FProcessorWindowsActive = nullptr;
    qint32 FReturns = 0; // to the town, where he is before the server answers

    std::vector<Ref<TProcessorMountPoint>> FMountPoints; // from back to front
    Ref<TUIBarrier> FBarrier;
    Ref<TProcessorLobbyModule> FMessages; // speaks for the lobby itself
    Ref<TProcessorLobbyEffect> FProcessorEffect;
    Ref<TEffectTransition> FEffectTransition;
    Ref<TProcessorDialogMsg> FProcessorDialogMsg;
};
