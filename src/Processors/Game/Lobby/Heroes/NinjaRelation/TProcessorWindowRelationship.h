/*
 * Declares a lobby component with a tab bar, a list of bonds, a list of gifts and separate clips
 * for a group bond and for a team. What the player asks for leaves through two callbacks, which
 * have to be set before they are called. ExchangeBackFun takes the same kind, count and experience
 * that AddExpOnClick passes on with a bond.
 */
#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TNinjaRelationOffer.h"

// The bonds in their tabs, and the chosen one in detail.
class TProcessorWindowRelationship : public TUIComponent {
public:
    // TABS stands last and so equals the number of tabs, 7; a new tab has to go in before it.
    enum : qint32 { TAB_All, TAB_Active, TAB_Pairs, TAB_Trios, TAB_More, TAB_Teams, TAB_Mystical, TABS };
    std::function<void(const TNinjaGroupBuff& bond, quint32 kind, quint32 count, quint32 experience)> AddExpOnClick;
    std::function<void(qint32 kind, const QList<quint32>& counts, const TNinjaGroupBuff& bond)> ToShowExchange;

    void Construct(TUIComponent* owner, const Skin& skin);
    void Update();
    void UpdateUIDetail();
    void TabChangeByIndex(qint32 tab);
    void ExchangeBackFun(qint32 kind, quint32 count, quint32 experience);

private:
    // Five steps are as many as UnstreamizeNinjaTeamBuffsByDatabase can put into one team.
    static constexpr int HEROS = 4, STEPS = 5;
    void BindBond(const Skin& skin);
    void ShowBonds();
    void ShowTeams();
    void ShowBond(const TNinjaGroupBuff& bond);
    void ShowTeam(const TNinjaTeamBuff& team);
    void ShowHeros(const QList<quint32>& heros);
    void ShowGifts();
    Ptr<const TNinjaGroupBuff> Chosen() const;

    Ref<TUITab> FTab;
    Ref<TUIList> FBonds, FGifts;
    quint32 FTeamID = 0; // of the chosen bond
    qsizetype FTeam = 0; // the chosen team's place
    Ptr<TimelineClip> FEmpty, FBond, FTeamClip;
    Ptr<TextField> FName, FDesc, FState, FLevel, FNow, FNext, FTeamName;
    TUIGaugeHorizontal FExp;
    struct {
        Ptr<TimelineClip> Clip;
        Ref<TUIHero> Figure;
        Ptr<TextField> Name;
    } FHeros[HEROS];
    struct {
        Ptr<TimelineClip> Clip, Reached;
        Ptr<TextField> Heros, Desc;
    } FSteps[STEPS];
};
