/*
 * Starts, times and ends the animated pictures laid over fighters, the stage and other containers.
 * The Show methods take bitmaps from SPoolBitmap, put them on a display layer and append an entry
 * to one of three lists in SEffects: ordinary effects, public ones and chains. TEffectTime turns
 * elapsed milliseconds into a frame number, and QuadroDoEfeito turns that into a picture. The
 * Remove methods pick entries from the lists and go through TEffects::End, which gives the bitmaps
 * back.
 */
#include "Processors/Game/Battle/Effect/TEffectControl.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Platform/Tween.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/Effect/TEffects.h"
#include "Processors/Game/Battle/Effect/TPoolBitmap.h"
#include "Processors/Game/Battle/TBattleStage.h"
#include "Resources/Strings/STRING_COMMON.h"

#include <cmath>

using Battle::TRole;

namespace {
constexpr qint32 FRAME_Plain = 70;               // milliseconds of a frame that no table knows
constexpr double STEP_OffStage = 1000.0 / 33;    // of an effect that nobody sees
constexpr double LINK_Length = 270, LINK_Y = 60; // of a chain's picture, and how high above the ground it runs

// Ends, last first, all that match.
template <class List, class F> void EndAll(List& list, F&& matches) {
    // End takes the entry out of the very list being searched, so the loop walks a copy, which
    // also keeps the entries alive until it is done.
    const List all = list;
    for (auto i = all.size(); i-- > 0;)
        if (matches(*all[i])) SEffects->End(all[i].Get());
}

// Ends only the earliest match: if the same effect was started twice on a container, the later one
// plays on.
template <class List> void EndFirst(List& list, const DisplayContainer* container, quint32 effect) {
    const List all = list;
    for (const auto& each : all)
        if (each->Container.Get() == container && each->Time.Id == effect) return SEffects->End(each.Get());
}

// Where the effects of a container are drawn; none: it can't have any.
DisplayContainer* LayerOf(DisplayContainer* container) {
    if (const auto* role = dynamic_cast<TRole*>(container)) return role->EffectSprite();
    if (const auto* stage = dynamic_cast<TBattleStage*>(container)) return stage->EffectSprite();
    return dynamic_cast<TUIComponent*>(container);
}
} // namespace

// Time and pictures.

qint32 TEffectTime::FrameAt(quint32 milliseconds) const {
    // Without a row, frames change at a fixed pace: 0 to 69 ms give frame 0, and 150 ms gives
    // frame 2.
    return Row ? Row->FrameAt(milliseconds) : qint32(milliseconds) / FRAME_Plain;
}

bool TEffectTime::NextFrame() {
    // A loop wraps its tick: with a duration of 700, tick 730 becomes 30. A duration of zero would
    // divide by zero, so the tick stays at 0.
    if (Loops()) Tick = Row->TotleDuration ? qint32(quint32(Tick) % Row->TotleDuration) : 0;
    return std::exchange(Frame, FrameAt(quint32(Tick))) != Frame;
}

// Adds the nominal length of one stage frame, not measured time, so it has to be called once per
// frame. The sum is made whole on each call, and no fraction is carried over.
void TEffectTime::Go(const DisplayNode* container) {
    const Stage* stage = container->GetStage();
    Tick = Numbers::ToInt(Tick + (stage ? 1000 / stage->FrameRate() : STEP_OffStage));
}

Ref<Picture> TEffects::QuadroDoEfeito(quint32 effect, qint32 frame) {
    if (frame == TSkillEffectConfig::FRAME_End) return nullptr;
    // The key is the pair of effect and frame, so effects that share a picture name and number
    // share the picture too.
    if (const auto known = FQuadrosNoRuffle.constFind({effect, frame}); known != FQuadrosNoRuffle.constEnd())
        return *known;
    const Ref<Picture> picture =
        TUtilityReflection::CreatePictureInstance(STRING_COMMON::COMMON_ResKey + u"%1_%2"_s.arg(effect).arg(frame));
    if (picture) FQuadrosNoRuffle.insert({effect, frame}, picture); // its module may yet come
    return picture;
}

// Ending.

void TEffects::End(TRoleEffect* effect) {
    // A second call does nothing; otherwise the bitmap would enter the pool twice and could be
    // handed to two effects at once.
    if (std::exchange(effect->Ended, true)) return;
    SPoolBitmap->SaveBitmap(effect->Bitmap);
    // Comes last, since the list may hold the last reference to the effect.
    FRoleVect.removeOne(effect);
}

void TEffects::End(TPublicEffect* effect) {
    // OnEnd isn't called here, so ending an effect through the Remove methods doesn't run it.
    if (std::exchange(effect->Ended, true)) return;
    SPoolBitmap->SaveBitmap(effect->Bitmap);
    FPublicEffectVect.removeOne(effect);
}

void TEffects::End(TChainEffect* effect) {
    if (std::exchange(effect->Ended, true)) return;
    for (const auto& link : std::as_const(effect->Links)) {
        SPoolBitmap->SaveBitmap(link.Bitmap);
        // The holder was made for this link alone and isn't pooled, so it just leaves the stage.
        link.Holder->RemoveFromParent();
    }
    FRoleSpecialChainVect.removeOne(effect);
}

void TEffectControl::RemoveEffect(DisplayContainer* container, quint32 effect) {
    EndFirst(SEffects->FRoleVect, container, effect);
}
// A chain's container is the stage, so passing a fighter ends its own effects but no chain.
void TEffectControl::RemoveContainerEffect(DisplayContainer* container) {
    const auto there = [&](const auto& each) { return each.Container.Get() == container; };
    EndAll(SEffects->FRoleVect, there);
    EndAll(SEffects->FRoleSpecialChainVect, there);
}
// Leaves chains and public effects running. Pictures are looked up anew after this, as the cache
// is emptied.
void TEffectControl::RemoveAllEffect() {
    EndAll(SEffects->FRoleVect, [](auto&) { return true; });
    SEffects->FQuadrosNoRuffle.clear();
}
void TEffectControl::RemovePublicEffect(DisplayContainer* container, quint32 effect) {
    EndFirst(SEffects->FPublicEffectVect, container, effect);
}
void TEffectControl::RemoveContainerPublicEffect(DisplayContainer* container) {
    EndAll(SEffects->FPublicEffectVect, [&](const TPublicEffect& each) { return each.Container.Get() == container; });
}
void TEffectControl::RemoveAllSpecialChainEffect() {
    EndAll(SEffects->FRoleSpecialChainVect, [](auto&) { return true; });
}

qint32 TEffectControl::EffectCount() {
    return qint32(SEffects->FRoleVect.size() + SEffects->FRoleSpecialChainVect.size());
}

bool TEffectControl::HasEffectOf(const TRole* source) {
    // Looping effects don't count: they don't run out, and the source would seem busy until they
    // were removed.
    const auto acts = [&](const auto& effect) { return effect->Setup.Source == source && !effect->Time.Loops(); };
    // The first role of a chain is the one it starts from; value(0) copes with an empty list.
    const auto strikes = [&](const auto& chain) { return chain->Targets.value(0) == source; };
    return std::ranges::any_of(SEffects->FRoleVect, acts) ||
           std::ranges::any_of(SEffects->FRoleSpecialChainVect, strikes);
}

// Starting.

void TEffectControl::ShowEffect(DisplayContainer* container, quint32 effect, TEffectSetup setup) {
    const auto begins = [&](const auto& each) {
        // Only an effect still at its start blocks a new one; once it is past frame 0, the same
        // effect may be laid over it.
        return each->Container.Get() == container && each->Time.Id == effect && each->Time.Frame <= 0;
    };
    if (setup.CheckHave && std::ranges::any_of(SEffects->FRoleVect, begins)) return;
    DisplayContainer* layer = LayerOf(container);
    // Leaves before a bitmap is taken from the pool, so none is lost.
    if (!layer) return;
    const auto entry = Create<TRoleEffect>();
    entry->Container = container;
    entry->Time.Begin(effect);
    entry->Setup = std::move(setup);
    entry->Bitmap = SPoolBitmap->GetBitmap();
    entry->Bitmap->SetScaleX(entry->Setup.ScaleX);
    // The index counts only where the container is its own layer; on fighters and the stage the
    // effect goes on top.
    if (layer == container && entry->Setup.ChildIndex >= 0) layer->AddChildAt(entry->Bitmap, entry->Setup.ChildIndex);
    else layer->AddChild(entry->Bitmap);
    SEffects->FRoleVect += entry;
}

void TEffectControl::ShowPublicEffect(DisplayContainer* container, quint32 effect, double x, double y,
                                      std::function<void()> onEnd) {
    const auto entry = Create<TPublicEffect>();
    entry->Container = container;
    entry->Time.Begin(effect);
    entry->PointX = x;
    entry->PointY = y;
    entry->OnEnd = std::move(onEnd);
    entry->Bitmap = SPoolBitmap->GetBitmap();
    container->AddChild(entry->Bitmap);
    SEffects->FPublicEffectVect += entry;
}

void TEffectControl::ShowSpecialChainEffect(TBattleStage* stage, quint32 effect, const Value& info,
                                            const Battle::TRoles& roles, const TTargetInfos& results,
                                            Battle::TTextFunction text) {
    const auto chain = Create<TChainEffect>();
    chain->Container = stage;
    chain->Time.Begin(effect);
    chain->Sound = info[u"voice"].ToUInt();
    chain->HitEffect = info[u"AttackedEffectId"].ToUInt();
    chain->Targets = roles;
    chain->Results = results;
    chain->TextFunction = std::move(text);
    // Links join neighbours, so four roles give three links; one role or none gives a chain
    // without links, which is still listed.
    for (qsizetype i = 0; i + 1 < roles.size(); ++i) {
        const TRole &from = *roles[i], &to = *roles[i + 1];
        const double dx = to.X() - from.X(), dy = to.Y() - from.Y();
        const auto holder = Create<DisplayContainer>();
        holder->SetVisible(false);
        // From (100, 300) to (400, 700) the holder sits at (250, 440), is scaled by 500 / 270,
        // about 1.85, and turned by about 53 degrees. The holder takes all this, so the pooled
        // bitmap goes back without it.
        holder->Move((from.X() + to.X()) / 2, (from.Y() + to.Y()) / 2 - LINK_Y);
        holder->SetScaleX(std::hypot(dx, dy) / LINK_Length);
        // Two roles on one spot would give 0 / 0, hence the check; dx alone being zero is fine, as
        // atan of infinity is a quarter turn.
        if (dx != 0 || dy != 0) holder->SetRotation(qRadiansToDegrees(std::atan(dy / dx)));
        BitmapNode* bitmap = SPoolBitmap->GetBitmap();
        holder->AddChild(bitmap);
        stage->EffectSprite()->AddChild(holder);
        chain->Links += {holder, bitmap};
    }
    SEffects->FRoleSpecialChainVect += chain;
}
