/*
 * Holds one lobby screen together: hero cards, map cards, a digging game and two windows of
 * proofs, all fed from a single TTreasureMapData. Button handlers and packet handlers are kept
 * apart, and both work on that shared state. The handlers written out here only show or hide
 * windows; they send nothing and leave the data alone. Chat stays hidden for as long as this
 * screen sets the chat options.
 */
#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIShowItem.h"
#include "Logics/TreasureMap/TTreasureMapData.h"
#include "Processors/Game/Lobby/City/TreasureMap/TProcessorProofChange.h"
#include "Processors/Game/Lobby/City/TreasureMap/TProcessorWindowTreasureMapGame.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Resources/Constants/CONST_CHAT.h"

// The treasure map: the player digs, brings the treasure home, and robs others who do the same.
class TProcessorTreasureMap : public TProcessorLobbyPlate {
public:
    // These size the plain arrays FHeroCards and FMapCards, so a hero index must stay in 0 to 5
    // and a map index in 0 to 2. Nothing checks the bounds when the arrays are indexed.
    static constexpr int CAPACITY_Heros = 6, CAPACITY_Maps = 3;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void BattleBack(const TBattleResult& result) override;
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void Enter(ByteBuffer& reply) override;

private:
    // The handles for one place on the hero page. FHeroCards holds six of them, so a card belongs
    // to a place on the screen and not to one hero.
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

    bool CanStart() const; // once more today
    bool HasArrived() const;
    // The result is a pointer to const: callers can read the hero through it but cannot change
    // him.
    const TTreasureMapHero* Own() const;
    void UpdateUI();
    void UpdateHeros();
    void UpdateTimes();
    void UpdateMaps();
    void UpdateReports();
    Ref<TProcessorProofChange> MakeProofs(const Skin& skin, const QString& clip, quint32 configuration,
                                          quint32 request);
    void OpenProofs(const Ref<TProcessorProofChange>& proofs);
    void HeroOnOver(const Event& event);
    void UpdateIcon();
    void TakeQuality(quint32 quality);
    // The follow-up comes in as a callback, so one method can serve purchases that lead to
    // different actions.
    void Spend(quint32 question, quint32 cost, std::function<void()> paid);

    void ButtonOnMaps();
    // Closing only hides the window. The cards in it are kept and can be shown again without being
    // built anew.
    void ButtonOnCloseMaps() { FMaps->SetVisible(false); }
    void ButtonOnRefresh();
    void ButtonOnOpenMap();
    void ButtonOnGame();
    void Start();
    void ButtonOnFast();
    void ButtonOnRob(const Event& event);
    // Both sets of proofs open by the same path, and only the window handed over differs. Each has
    // a close handler of its own, so hiding one leaves the other as it is.
    void ButtonOnProofs() { OpenProofs(FNewProofs); }
    void ButtonOnOldProofs() { OpenProofs(FOldProofs); }
    void ButtonOnCloseProofs() { FNewProofs->SetVisible(false); }
    void ButtonOnCloseOldProofs() { FOldProofs->SetVisible(false); }
    void ButtonOnCloseGame() { FGame->SetVisible(false); }
    void ButtonOnRecruit();
    void ButtonOnClose();

    void PacketPerform_SC_TreasureMap_StartRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_OpenMapRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_FastRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_FightRet(TPacket& packet);
    void PacketPerform_SC_TreasureMap_UpdataMapHero(TPacket& packet);
    void PacketPerform_SC_TreasureMap_AddReportData(TPacket& packet);
    void PacketPerform_SC_TreasureMap_FightOk(TPacket& packet);
    void PacketPerform_SC_TreasureMap_UpdataUserBaseInfo(TPacket& packet);
    void PacketPerform_SC_TreasureMap_Proof(TPacket& packet);

    // Held by value, so it lives exactly as long as this processor.
    TTreasureMapData FTreasureMapData;
    bool FIsShown = false, FGlows = false;

    THeroCard FHeroCards[CAPACITY_Heros];
    Ref<TUIPage> FPage;
    Ptr<TimelineClip> FStartMovie;
    Ptr<DisplayNode> FMaps;
    TMapCard FMapCards[CAPACITY_Maps];
    Ref<TProcessorWindowTreasureMapGame> FGame;
    Ref<TProcessorProofChange> FNewProofs, FOldProofs;
    Ptr<TextField> FMapName, FTimes, FReports;
    TUIButton FStart, FFast, FRefresh, FOpenMap;
};
