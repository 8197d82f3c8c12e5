#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Processors/Game/Lobby/Common/THeroCards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The hostel: heroes of the team rest here, come back for gold, or leave for good. It hears of all that, also when
// another window has asked for it.
class TProcessorNinjaHostel : public TProcessorLobbyWindows {
public:
    static constexpr int MAX_TAB_COUNT = 4;

    std::function<void()> OnResetHeros, OnTakeBackHero; // the team may have changed; a hero has come or gone

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    static TNinjaHostelData& Data();
    static THeros& Team();
    struct TPlaces {
        qint32 Open = 0, NextLevel = 0, NextCount = 0; // and how many the next level opens; 0: none does
    };
    static TPlaces Places();
    static bool IsTeamFull();
    static quint32 RecallCost(qint32 quality);

    void UpdateUI();
    void Ask(const QString& question, std::function<void()> agreed);
    void HeroLeaveTeam();
    void HeroChosen(quint32 hero);
    void HeroReturnTeam(quint32 hero);
    void HeroDismissal(quint32 hero);
    void ButtonOnMode();

    void PacketPerform_Init(TPacket& packet);
    void PacketPerform_HeroInfo(TPacket& packet);
    void PacketPerform_HeroStatus(TPacket& packet);
    void PacketPerform_DeleteHero(TPacket& packet);

    Ref<TUITab> FTab;
    Ref<TUIHeroList> FTeam;
    Ref<THeroCards> FHostel;
    Ptr<TextField> FPlaces, FCommonItem;
    TUIButton FMode;
    Ref<TUIWindowConfirmation> FConfirmation;
    bool FDismisses = false; // what the heroes' buttons do
    QList<quint32> FReqHeroInfo;
};
