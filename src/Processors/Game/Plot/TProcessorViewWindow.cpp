/*
 * Creates a story movie by its number, fades the window in and starts the movie once the fade has
 * ended. The skip button moves it on by sections. The movie's end event and a movie that can't be
 * created both lead to MovieOnEnd, which takes the movie away and tells OnEndView.
 */
#include "Processors/Game/Plot/TProcessorViewWindow.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Tween.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Utilities/Skin.h"

using namespace CONST_PLOT;

namespace {
constexpr double DURATION_FadeIn = 500;

// Whoever walks through a film has limbs that move by themselves.
void PlayWithLimbs(DisplayNode* figure) {
    if (auto* clip = dynamic_cast<TimelineClip*>(figure)) clip->Play();
    // Not an else: a figure can be a clip and a container at once, and then both it and its limbs
    // must play.
    if (const auto* container = dynamic_cast<DisplayContainer*>(figure))
        for (const auto& limb : container->Children()) PlayWithLimbs(limb.Get());
}
} // namespace

void TProcessorViewWindow::SetViewPlot(quint32 identifier) {
    const auto movie =
        TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_PlotMovie_ + QString::number(identifier));
    FMovie = dynamic_cast<TimelineClip*>(movie.Get());
    if (!FMovie) return MovieOnEnd();
    AddChild(FMovie);
    FMovie->On<&TProcessorViewWindow::MovieOnEnd>(NamedEvent(EVENT_EndMovie), this);
    const Skin skin(FMovie, this);
    if (skin.Has(u"btn_skip"_s)) skin.Button<&TProcessorViewWindow::ButtonSkipOnClick>(u"btn_skip"_s);
    for (const auto& part : FMovie->Children())
        if (part->Name().startsWith(u"MC_")) PlayWithLimbs(part.Get());
    SetAlpha(0);
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(this, 1, DURATION_FadeIn)->OnEnd =
        Bind<&TProcessorViewWindow::PlayMovie>(this);
}

// To the next section; the last one plays to its end, also if it had not begun yet.
void TProcessorViewWindow::ButtonSkipOnClick() {
    Tweens::End(this); // it may still fade in
    SetAlpha(1);
    // A label ending in 2 leads to section 3. Without a number behind the prefix toInt gives 0, so
    // section 1 is sought.
    const int section = FMovie->CurrentLabel().mid(RESOURCE_Label_Story_.Length()).toInt();
    const QString next = RESOURCE_Label_Story_ + QString::number(section + 1);
    if (FMovie->HasLabel(next)) FMovie->GoToAndPlay(next);
    else FMovie->Play();
}

void TProcessorViewWindow::MovieOnEnd() {
    // FMovie is empty before OnEndView runs, so a callback that sets the next movie doesn't lose
    // it.
    if (const auto movie = std::exchange(FMovie, nullptr)) movie->RemoveFromParent();
    if (OnEndView) OnEndView();
}
