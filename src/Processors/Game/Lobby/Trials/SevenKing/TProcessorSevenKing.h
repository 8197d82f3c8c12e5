#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Trials/SevenKing/TProcessorWindowHeroSelect.h"
#include "Processors/Game/Lobby/Trials/SevenKing/TProcessorWindowNinjaStarExchange.h"

// The seven kings. The player beats their armies one after the other and reveres them; both bring their souls.
class TProcessorSevenKing : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void BattleEnd(const TBattleResult& result) override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TKing {
        Ptr<TSevenHeroDailyAward> Row;
        Ptr<TextField> Name, Army, Respects;
        Ref<TUIHero> Figure;
        TUIButton Fight, Respect, Batch;
    };
    void BindKing(const Skin& card, TSevenHeroDailyAward* row);
    Ptr<TSevenHeroArmy> ArmyOf(const TKing& king) const; // the next one of his, else his last
    const TKing& KingOf(const Event& event) const;       // whose button it is
    void UpdataPublicUI();
    void UpdataUI();
    void CheckStatus();
    void AddSouls(quint32 index, quint32 amount);

    void SetInitInfo(const TSevenKingInfo& info);
    void Respect(const TKing& king, quint32 count);
    void Respected(quint32 king, quint32 count, const TSevenKingRespected& respected);
    void SelectHeroFight(const TSevenHeroArmy& army);
    void Fight(quint32 hero);
    void Fought(const TSevenHeroArmy& army, const TSevenKingFought& fought);
    void ReportNotify(const TSevenKingReportNotify& notify);
    void Exchanged(quint32 rule);

    void ButtonOnFight(const Event& event);
    void ButtonOnRespect(const Event& event) { Respect(KingOf(event), 1); }
    void ButtonOnBatch(const Event& event);
    void ButtonOnNijiaStar();
    void ButtonOnExchange() { FExchange->Mount(); }
    void ButtonOnEnterCity() { Call(&TLobbyParameters::OnReturnMainScene); }

    TSevenKingData FSevenKingData;
    Ptr<const TSevenHeroArmy> FSevenHeroArmy; // the one chosen
    QString FResult;                          // of the last fight, until the player has seen it
    Ref<TProcessorWindowHeroSelect> FSelect;
    Ref<TProcessorWindowNinjaStarExchange> FExchange;
    std::vector<TKing> FKings;
    Ptr<TextField> FTimes;
    Ptr<TextField> FSouls[CONST_COMMON::CAPACITY_KingSouls];
};
