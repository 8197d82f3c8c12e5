#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"

#include <QSet>

// The hostel: heroes of the team rest here, come back for gold, or leave for good. It hears of all that, also when
// another window has asked for it.
class TProcessorNinjaHostel : public TProcessorLobbyWindows {
public:
    static constexpr int MAX_TAB_COUNT = 4;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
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

    struct TPlace {
        quint32 Hero = 0, Level = 0;
        QString State; // of one without a hero
        bool Locked = false;
    };
    QList<TPlace> Shown() const;
    void UpdateUI();
    void ShowPlace(const TUIList::Row& row, qsizetype index, const TPlace& place);

    void HeroLeaveTeam();
    void HeroReturnTeam(quint32 hero);
    void HeroDismissal(quint32 hero);
    void HeroOnOver(const Event& event);
    void HeroOnOut();
    void ShowTip(const THero& hero);

    void AskHero(quint32 hero);
    void HeroCame(const THeroRecordPacket& record);
    void InitCame(const TNinjaHostelInit& init);
    void Moved(const TNinjaHostelStatus& status);

    struct TFace {
        quint32 Hero = 0;
        const EventTarget* Row = nullptr;
    };
    Ref<TUITab> FTab;
    Ref<TUIHeroList> FTeam;
    Ref<TUIList> FHostel;
    std::vector<TFace> FFaces; // of the places that show
    Ptr<TextField> FPlaces, FCommonItem;
    QSet<quint32> FAsked; // heroes of whom all is about to be known
    quint32 FPointed = 0; // the hero under the pointer
};
