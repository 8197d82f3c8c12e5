/*
 * Ties together the window of the artifacts, the map of the maze and the panel for events, and
 * holds the talk with the server between them. The panels report clicks through functions set in
 * WireArtifacts and WireMap, and know nothing of each other. The two tabs take turns, while the
 * event panel can lie over either.
 */
#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Items/LostShenQi/TMazeEventPanel.h"
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessorLostShenQi.h"
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessoriShenQiMiGongDiTu.h"

struct TMazeconfig;

// The lost artifacts, and the maze in which their pieces are found.
class TProcessorLostShenQiMain : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    // The window is mounted anew after a battle, and this makes it open on the map instead of the
    // artifacts.
    void BattleBack(const TBattleResult&) override { FCurTabIndex = TAB_Map; }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum TTab { TAB_Artifacts, TAB_Map };

    void WireArtifacts();
    void WireMap();
    void PanelVisiByIndex(TTab tab);
    void RefreshMap();

    void EnterInMiGong();
    void InfoCame(const TLostShenQiState& state);
    void MoveTo(const TMazeCell& cell);
    void Leave();
    void Awarded(const TMazeAwards& awards);
    void Forge(const Exchange<TMazeForge>& exchange, const TMazeForge& forge, const QString& done);

    void ShowWaiting();
    void ShowPanelByEventId(quint32 id);
    void ShowGame(const TMazeconfig& event);
    void ShowQuestion(quint32 id);
    void Deal(quint32 choice);
    // Takes the event for which the choice was made, which need no longer be the current one.
    void Dealt(quint32 event, quint32 choice, const TMazeDealt& dealt);
    void Answer(quint32 answer);

    // Paid for.
    void Avoid(TMazeChoice choice);
    void BuyMore(Maze::TPurchaseKind kind);
    void Buy(Maze::TPurchaseKind kind);
    void BuyReset();

    // Kept while the window is closed; MountPerform and AskServer both go by it.
    TTab FCurTabIndex = TAB_Artifacts;
    TMazeCell FCurClick; // where he stood when he went on

    // Made in SkinDispatch, so code that can run before that tests FClip first.
    Ref<TProcessorLostShenQi> FArtifacts;
    Ref<TProcessoriShenQiMiGongDiTu> FMap;
    Ref<TMazeEventPanel> FEvent;
};
