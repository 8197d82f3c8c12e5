#pragma once

#include "Components/Standard/TUIHero.h"
#include "Logics/WorldMatch/TWorldMatch.h"
#include "Utilities/Skin.h"

// The place of a rival on the world match's plate.
class TUIWorldMatchHero : public TUIComponent {
public:
    void Construct(TUIComponent* owner, const Skin& plate, const QString& name);

    using TRivalClick = std::function<void(const TWorldMatchPlayerInfo&)>;
    TRivalClick RoleOnClick;         // his figure: a challenge
    TRivalClick LookHeroInfoOnClick; // who is he?

    void Update(Ref<TWorldMatchPlayerInfo> rival); // none: nobody stands there

private:
    void Tell(const TRivalClick& whom) const {
        if (FContext && whom) whom(*FContext);
    }
    void RoleClick() { Tell(RoleOnClick); }
    void LookClick() { Tell(LookHeroInfoOnClick); }

    Ref<TWorldMatchPlayerInfo> FContext;
    Ref<TUIHero> FFigure;
    Ptr<TimelineClip> FPlace;
    Ptr<TextField> FRank, FName, FServer;
};
