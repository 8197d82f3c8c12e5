/*
 * Puts one rival into a named place of the plate. Construct binds the figure, the two buttons and
 * the texts once; Update then fills them, or hides the whole place when there is nobody.
 */
#include "Processors/Game/Lobby/Ladders/WorldMatch/TUIWorldMatchHero.h"

#include "Logics/Characters/THero.h"
#include "Resources/Strings/STRING_ARENA.h"

void TUIWorldMatchHero::Construct(TUIComponent* owner, const Skin& plate, const QString& name) {
    TUIComponent::Construct(owner);
    plate.Clip(name, FPlace);
    const Skin place(FPlace.Get(), this);
    FFigure = Create<TUIHero>(this);
    place.Clip(u"MC_Role/MC_Figure"_s)->AddChild(FFigure);
    place.Button<&TUIWorldMatchHero::RoleClick>(u"MC_Role"_s);
    place.Button<&TUIWorldMatchHero::LookClick>(u"BTN_Info"_s);
    place.Text(u"TF_Rank"_s, FRank);
    place.Text(u"TF_Name"_s, FName);
    place.Text(u"TF_Server"_s, FServer);
    // With no rival yet, the place starts out hidden.
    Update({});
}

void TUIWorldMatchHero::Update(Ref<TWorldMatchPlayerInfo> rival) {
    FContext = std::move(rival);
    FPlace->SetVisible(bool(FContext));
    // The old texts and figure stay as they are, unseen, until the next rival overwrites them.
    if (!FContext) return;
    FFigure->SetContext(quint32(FContext->HeroId));
    FRank->SetText(STRING_ARENA::FORMAT_Ranking.Arg(FContext->TargetRank));
    FName->SetText(
        STRING_ARENA::FORMAT_Player.Arg(FContext->PlayerName, THero::GetLevelStrByLevel(FContext->PlayerLevel)));
    FServer->SetText(FContext->ServerName);
}
