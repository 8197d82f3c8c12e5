/*
 * Declares the lobby plate for the treasure map, which keeps its state in one data object beside
 * fixed sets of cards for heroes, maps and proofs. Its handlers fall into two groups, those for
 * buttons and those that take a packet, with update methods for the separate parts of the display.
 * The maps and the proofs are panels within the plate: their close buttons hide them and leave the
 * plate open.
 */
#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIShowItem.h"
#include "Logics/TreasureMap/TTreasureMapData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"

// The treasure map: the player digs, brings the treasure home, and robs others who do the same.
class TProcessorTreasureMap : public TProcessorLobbyPlate {
public:
    // These set the sizes of the arrays below, so at most six heroes, three maps and four proofs
    // have a place at one time.
    static constexpr int CAPACITY_Heros = 6, CAPACITY_Maps = 3, CAPACITY_Proofs = 4;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void BattleBack(const TBattleResult& result) override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    // PacketPerform_SC_Enter takes the result off the packet before it calls LetIn, so that number
    // is no longer there to be read.
    void Enter(ByteBuffer& reply) override;

private:
    struct THeroCard {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Guild, Map, Time;
        Ref<TUIHero> Figure;
        TUIButton Rob;
    };
    struct TMapCard {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Text;
        Ptr<DisplayNode> Chosen;
        Ref<TUIShowItem> Awards;
    };
    // A row keeps the numbers Request and Index next to the items it shows, so they can be told
    // from the row itself.
    struct TProof {
        Ptr<DisplayContainer> Clip;
        Ref<TUIShowItem> Cost, Gain;
        quint32 Request = 0, Index = 0;
    };

    bool CheckStatus() const; // he can start once more today
    const TTreasureMapHero* Own() const;
    void UpdateUI();
    void UpdateHeros();
    void UpdateMaps();
    void UpdateReports();
    void UpdateProofs();
    void UpdateIcon();
    void TakeQuality(quint32 quality);
    // The callback is passed by value, so whatever it captures by pointer or reference has to
    // outlive it.
    void Ask(quint32 question, quint32 cost, std::function<void()> agreed);

    void ButtonOnMaps();
    // The panel and its contents are kept, ready to be made visible again.
    void ButtonOnCloseMaps() { FMaps->SetVisible(false); }
    void ButtonOnRefresh();
    void ButtonOnOpenMap();
    void ButtonOnStart();
    void ButtonOnFast();
    // Takes the event, unlike the handlers of single buttons, because each of the six cards has a
    // Rob button.
    void ButtonOnRob(const Event& event);
    void ButtonOnProofs();
    void ButtonOnCloseProofs() { FProofs->SetVisible(false); }
    void ButtonOnProof(const Event& event);
    void ButtonOnRecruit();
    void ButtonOnClose();

    void PacketPerform_SC_TreasureMap_StartRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_RefreshRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_OpenMapRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_FastRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_FightRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_UpdataMapHero(TPacket& packet);
    void PacketPerform_SC_TreasureMap_AddReportData(TPacket& packet);
    void PacketPerform_SC_TreasureMap_FightOk(TPacket& packet);
    void PacketPerform_SC_TreasureMap_UpdataUserBaseInfo(TPacket& packet);
    void PacketPerform_SC_TreasureMap_Proof(TPacket& packet);

    // Held by value, so it lives as long as the plate itself and not just while the plate is
    // mounted.
    TTreasureMapData FTreasureMapData;
    bool FIsShown = false;

    // The arrays are fixed, so a card keeps its address for the life of the plate.
    THeroCard FHeroCards[CAPACITY_Heros];
    Ref<TUIPage> FPage;
    Ptr<TimelineClip> FStartMovie;
    Ptr<DisplayNode> FMaps, FProofs;
    TMapCard FMapCards[CAPACITY_Maps];
    TProof FProofRows[CAPACITY_Proofs];
    Ptr<TextField> FMapName, FTimes, FReports;
    TUIButton FStart, FFast, FRefresh, FOpenMap;
    Ref<TUIWindowConfirmation> FConfirmation;
};
