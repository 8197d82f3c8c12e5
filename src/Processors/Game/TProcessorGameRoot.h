#pragma once

#include "Processors/TProcessorGame.h"

class TBattleHandle;
class TChatOptions;
class TGroupBattleStage;
class TProcessorCreateRole;
class TProcessorLobby;
class TProcessorLogin;
class TProcessorMarquee;
class TProcessorPlot;
class TProcessorRootEffect;
class TProcessorSounds;
class TProcessorTyphon;
class TProcessorWindowSocketLoading;
class TTopTeamStage;
class TTopWindow;
class TUIWindowInformation;

// The root of the game's screens: it makes them, from back to front, says which of them shows, hands each packet to the
// one that it is for, and stands between the lobby and the battles, which don't know each other.
class TProcessorGameRoot : public TProcessorGame {
public:
    void Construct(TUIComponent* parent);
    TProcessorGameRoot();
    ~TProcessorGameRoot() override;
    void LogicsPerform() override;

protected:
    void OnDiscard() override;
    void AffairRegisterRoutines() override;
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    enum : quint32 { AFFAIRID_ConnectionDrop = 0xFF000000 };

    void ConstructLogin();
    void ConstructBattles();
    void ConstructLobby();
    void ConstructRooms();
    void ConstructCreateChar();
    void ConstructOverview();

    // Login.
    void ProcessorLoginOnLogining();
    void ProcessorLoginOnLogingError();
    void ProcessorLoginOnLoggedIn();
    void ProcessorLoginOnConnectionDrop() { FAffairGenerator->Generate(AFFAIRID_ConnectionDrop); }
    void AffairPerform_ConnectionDrop();
    void Notify(const QString& text);
    void SocketSpeedOnEnd(const QString& /*host*/, quint32 /*port*/, quint32 milliseconds) { ReportDrop(milliseconds); }
    void ReportDrop(quint32 milliseconds);

    // Packets.
    void PacketPerform_SC_EnterCreateChar();
    void PacketPerform_ProcessorCreateChar(TPacket& packet);
    void PacketPerform_ProcessorLogin(TPacket& packet);
    void PacketPerform_ProcessorBattle(TPacket& packet);
    void PacketPerform_ProcessorLobby(TPacket& packet);

    // Battles.
    template <class Battle> void ShowBattle(Battle& battle, TChatOptions& options);
    void QuitBattle(TProcessorGame& battle);
    bool BeginSkillShow(quint32 role);
    void ProcessorUseSkipCardReq(quint32 item, qint16 count);

    std::unique_ptr<TTopWindow> FTopWindow;
    Ref<TProcessorSounds> FProcessorSounds;
    Ref<TProcessorLogin> FProcessorLogin;
    Ref<TBattleHandle> FProcessorBattle;
    Ref<TGroupBattleStage> FProcessorGroupBattle;
    Ref<TTopTeamStage> FProcessorTopTeamBattle;
    Ref<TProcessorLobby> FProcessorLobby;
    Ref<TProcessorCreateRole> FProcessorCreateChar; // for new players only
    Ref<DisplayContainer> FCurtain;                 // before the town, until their opening scene has been
    Ref<TProcessorWindowSocketLoading> FProcessorWindowSocketLoading;
    Ref<TProcessorPlot> FProcessorPlot;
    Ref<TProcessorMarquee> FProcessorMarquee;
    Ref<TProcessorTyphon> FProcessorTyphon;
    Ref<TProcessorRootEffect> FProcessorEffect;
    Ref<TUIWindowInformation> FUIWindowInformation; // the connection was lost
    QString FNotice;                                // that the player has lost the connection, and why
};
