#pragma once

#include "Logics/Characters/THeros.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

#include <QSet>

class BitmapNode;
class TPracticePotential;
struct TPotentialPacket;
class TProcessorNinJaAwakeSkill;
class TProcessorNinjiaReincarnation;
class TProcessorWindowTwoHeros;
class TUIHero;
class TUIHeroList;
class TUITab;

// Raises one hero at a time: his potential, his reincarnation with its talent, and the awakening of his skill.
class TProcessorNinJaPractice : public TProcessorLobbyWindows {
public:
    TProcessorNinJaPractice();
    ~TProcessorNinJaPractice() override;
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void UpdateInventories(); // the bag has changed
    void CheckPopTip();
    enum TTab : qint32 { TAB_Potential, TAB_Reincarnation, TAB_Awake, TAB_AwakeSkill };

    void TabOnSwitch(qint32 index);
    void TabAwakeOnClick();
    void ShowTab(qint32 index);
    void UpdateHeros();     // the list
    void UpdateInterface(); // what the tab shows of the chosen one
    void ShowFigure();
    void ButtonInheritOnClick();
    void ProcessorOnInherit(quint32 from, quint32 to);
    void FrameOnEnter();

    // TProcessorNinJaPractice_Packets.cpp
    static Ptr<THero> HeroOf(quint32 identifier);
    void HerosOnChange();
    void PotentialOnChange(const TPotentialPacket& potential);
    void PerformPacket_SC_JinJaPractice_GetRewardOk(TPacket& packet);
    void PerformPacket_SC_JinJaPractice_GetRewardOk1(TPacket& packet);
    void PerformPacket_SC_NinjaReincarnation_imagess_Ret(TPacket& packet);
    void PerformPacket_SC_NinjaReincarnation_Emergence_Ret(TPacket& packet);
    void PerformPacket_SC_NinjaReincarnation_Sophistication_Ret(TPacket& packet);
    void PerformPacket_SC_TransmigrationWashReplace_Ret(TPacket& packet);
    void PerformPacket_SC_TransmigrationGetSkill_Ret(TPacket& packet);
    void PerformPacket_SC_NinjaAwake_Ret(TPacket& packet);
    void PerformPacket_SC_AwakeSkill_Ret(TPacket& packet);
    void ShowNewSkill(quint32 identifier);

    qint32 FTabIndex = TAB_Potential;
    QSet<quint32> FTipped; // heroes whose rebirth the player was told of
    Ref<TUITab> FTab;
    Ref<TUIHeroList> FHeros;
    Ref<TUIHero> FFigure;
    Ptr<TimelineClip> FHeroPosition; // where he stands
    BitmapNode* FEffect = nullptr;   // over a hero that is not the player's own character
    Ref<TPracticePotential> FPotential;
    Ref<TProcessorNinjiaReincarnation> FReincarnation;
    Ref<TProcessorNinJaAwakeSkill> FAwakeSkill;
    Ref<TProcessorWindowTwoHeros> FInherit;
};
