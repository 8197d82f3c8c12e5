/*
 * Draws the plate's hero list, the stars of the chosen hero and the soul counts, and passes clicks
 * on a star to its owner. Everything is bound to the skin once, in Construct; afterwards the
 * update methods read the shared character. UpdateUI renews all three parts, while the narrower
 * updates serve a new choice, changed stars or changed souls. A star is known by its place in
 * FPoints, which is also its index in the hero and in the names.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorWindowNijiaStar.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/TNijiaStarAtom.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NIJIASTAR.h"

using namespace STRING_NIJIASTAR;

namespace {
// Frames of a star's picture, counted from 1.
enum : int { FRAME_Untouched = 1, FRAME_Begun, FRAME_Complete };
}

void TProcessorWindowNijiaStar::Construct(TUIComponent* owner, const Skin& skin, TOverlayers& tooltips,
                                          quint32 module) {
    TUIComponent::Construct(owner);
    // Set before anything else, for the hint routines below use it.
    FTooltips = &tooltips;
    FHeros = Create<TUIHeroList>(this, skin.Clip(u"MC_Heros"_s), module);
    // Another hero changes the stars but not the souls, so the narrower update is enough.
    FHeros->OnChoose = [this] { UpdateUIMainPoint(); };
    FHeros->OnOver = [this](const THero& hero) { TipOnOver(NijiaStarTips::Attribute(hero)); };
    FHeros->OnOut = [this] { FTooltips->HideHint(); };
    FFigure = Create<TUIHero>(this);
    skin.Clip(u"MC_Figure"_s)->AddChild(FFigure);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Total"_s, FTotal);
    // The skin must have a clip for each star, since the updates use these places without a check.
    for (int i = 0; i < CONST_NIJIASTAR::CAPACITY_NijiaStar; ++i) {
        const QString name = u"MC_MainPoint_%1"_s.arg(i);
        const Skin part = skin.In(name);
        TUIMainPoint& point = FPoints[i];
        skin.Clip(name, point.Clip);
        part.Clip(u"MC_Star"_s, point.Look);
        part.Text(u"TF_Count"_s, point.Count);
        part.Text(u"TF_Name"_s)->SetText(STRING_COMMON::STRING_NijiaStars[i]);
        // Makes star, name and count act together as one button.
        point.Clip->SetChildrenTakePointer(false);
        point.Clip->SetButtonMode(true);
        point.Clip->On<&TProcessorWindowNijiaStar::PointOnClick>(Pointer::Click, this);
        point.Clip->On<&TProcessorWindowNijiaStar::PointOnOver>(Pointer::RollOver, this);
        point.Clip->On<&TOverlayers::HideHint>(Pointer::RollOut, FTooltips.Get());
    }
    BindSouls(skin);
}

// The count field is bound for each soul, with or without a table row, because UpdateSoulCount
// writes to all of them. Name and hint come from the row whose Heroid equals the place.
void TProcessorWindowNijiaStar::BindSouls(const Skin& skin) {
    for (int i = 0; i < CONST_COMMON::CAPACITY_KingSouls; ++i) {
        const Skin row = skin.In(u"MC_Soul_"_s, i);
        row.Text(u"TF_Count"_s, FSouls[i]);
        for (const TSevenHeroSoul* soul : AllRows<TSevenHeroSoul>()) {
            if (soul->Heroid != quint32(i)) continue;
            row.Text(u"TF_Name"_s)->SetText(soul->Name);
            FTooltips->HintOn(skin.Clip(u"MC_Soul_%1"_s.arg(i)), soul->Soultips);
        }
    }
}

void TProcessorWindowNijiaStar::UpdateUI() {
    const auto character = SLogicsCore->Character();
    // The list needs its heroes before one can be chosen from it.
    FHeros->SetHeros(character->Heros);
    // The main hero is only a first choice; one already made by the player is kept.
    if (const auto main = character->MainHero(); main && !FHeros->Chosen()) FHeros->Choose(main->Identifier());
    UpdateUIMainPoint();
    UpdateSoulCount();
}

void TProcessorWindowNijiaStar::UpdateUIMainPoint() {
    const auto hero = FHeros->Chosen();
    // With nobody chosen, the last picture stays.
    if (!hero) return;
    FFigure->SetContext(hero->Identifier());
    FName->SetText(hero->Name);
    FTotal->SetText(FORMAT_HeroPoints.Arg(TNijiaStarAtom::CountActive(*hero)));
    for (int i = 0; i < CONST_NIJIASTAR::CAPACITY_NijiaStar; ++i) {
        const auto all = TNijiaStarAtom::Of(*hero, i).size(), active = TNijiaStarAtom::CountActive(*hero, i);
        FPoints[i].Count->SetText(FORMAT_Points.Arg(active, all));
        // None of 10 lit is untouched, 4 of 10 is begun, 10 of 10 is complete. Zero is asked
        // first, so a star without any points in the table counts as untouched and not as
        // complete.
        FPoints[i].Look->GoToAndStop(active == 0 ? FRAME_Untouched : active < all ? FRAME_Begun : FRAME_Complete);
    }
}

void TProcessorWindowNijiaStar::UpdateSoulCount() {
    for (int i = 0; i < CONST_COMMON::CAPACITY_KingSouls; ++i)
        FSouls[i]->SetText(QString::number(SLogicsCore->Character()->GetKingSoulByIndex(i)));
}

// Searches the clip's place among the stars. Both callers are bound to just these clips, so the
// result is a valid index.
qint32 TProcessorWindowNijiaStar::TagOf(const Event& event) const {
    return qint32(std::ranges::find(FPoints, event.CurrentTarget,
                                    [](const TUIMainPoint& point) -> const EventTarget* { return point.Clip.Get(); }) -
                  std::begin(FPoints));
}

void TProcessorWindowNijiaStar::PointOnClick(Event& event) {
    // The hero is taken at the time of the click, so it is the one on display.
    if (const auto hero = FHeros->Chosen(); hero && MainPointOnClick) MainPointOnClick(*hero, TagOf(event));
}

void TProcessorWindowNijiaStar::PointOnOver(Event& event) {
    if (const auto hero = FHeros->Chosen()) TipOnOver(NijiaStarTips::MainPoint(*hero, TagOf(event)));
}

// Shared by the hero list and the stars, which therefore show their hints in the same layer.
void TProcessorWindowNijiaStar::TipOnOver(const QString& text) {
    THint hint;
    hint.SetContent(text);
    FTooltips->ShowHelp(hint);
}
