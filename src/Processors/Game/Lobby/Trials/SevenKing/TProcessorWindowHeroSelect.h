#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIHeroList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Trials/SevenKing/TSevenKingData.h"

// Before a fight with an army: who goes, what there is to win, and how others have beaten it.
class TProcessorWindowHeroSelect : public TProcessorSubWindow {
public:
    std::function<void(quint32 hero)> OnFight; // 0: the whole team

    void Construct(TUIComponent* owner, TLobbyParameters* parameters, const TSevenKingData& data);
    void SetHeroFight(const TSevenHeroArmy& army); // and opens it
    void UpdateReport();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonOnSingle();
    void ButtonOnTeam();

    Ptr<const TSevenKingData> FData;
    Ptr<const TSevenHeroArmy> FArmy;
    Ref<TUIHero> FEnemy;
    Ref<TUIHeroList> FHeros;
    Ref<TUIShowItem> FReward;
    Ref<TUIFightReports> FReports;
    Ptr<TextField> FName;
};
