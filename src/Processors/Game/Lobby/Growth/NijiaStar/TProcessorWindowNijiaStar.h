/*
 * Declares the view inside the star plate. It is built from a finished skin, so the plate can
 * create it only in its SkinDispatch. It changes no data itself: a click leaves through
 * MainPointOnClick, and the plate calls the updates after the server has spoken.
 */
#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIHeroList.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_NIJIASTAR.h"
#include "Utilities/Skin.h"

// What the plate shows: the heroes, the stars of the chosen one, and the kings' souls.
class TProcessorWindowNijiaStar : public TUIComponent {
public:
    std::function<void(THero& hero, qint32 star)> MainPointOnClick;

    void Construct(TUIComponent* owner, const Skin& skin, TOverlayers& tooltips, quint32 module);
    void UpdateUI();
    void UpdateUIMainPoint();
    void UpdateSoulCount();

private:
    struct TUIMainPoint {
        Ptr<TimelineClip> Clip, Look;
        Ptr<TextField> Count;
    };
    void BindSouls(const Skin& skin);
    qint32 TagOf(const Event& event) const; // the star's place
    void PointOnClick(Event& event);
    void PointOnOver(Event& event);
    void TipOnOver(const QString& text);

    // Belongs to the caller and must outlive this view, whose handlers point to it.
    Ptr<TOverlayers> FTooltips;
    Ref<TUIHeroList> FHeros;
    Ref<TUIHero> FFigure;
    Ptr<TextField> FName, FTotal;
    // The index is the star's place, from 0.
    TUIMainPoint FPoints[CONST_NIJIASTAR::CAPACITY_NijiaStar];
    // The index is the place of the soul in the character.
    Ptr<TextField> FSouls[CONST_COMMON::CAPACITY_KingSouls];
};
