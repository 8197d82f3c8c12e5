// What the engine shows over the whole screen.

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Tween.h"
#include "Processors/Game/Battle/Effect/TEffects.h"
#include "Processors/Game/Battle/Effect/TPoolBitmap.h"
#include "Processors/TGameSpeed.h"
#include "Processors/TProcessor.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_BATTLE;

namespace {
// MakeCritical looks the overlay up by this name, so that a screen keeps one overlay and later
// hits use it again.
constexpr Text EFFECT_Critical = u"EFFECT_Critical"; // the overlay's name on its screen
constexpr qint32 FLICKER_Critical = 50, SHAKE_Critical = 10;
constexpr double SHAKE_Step = 0.1; // milliseconds: one frame

constexpr double ANNOUNCE_Milliseconds = 1000, ANNOUNCE_Way = 20;
constexpr qint32 ANNOUNCE_Wait = 400;
constexpr double ANNOUNCE_Widest = 580; // the caption, beside the portrait

Ref<Tween> MoveX(DisplayNode* node, double x, double milliseconds) {
    return Tweens::To<&DisplayNode::X, &DisplayNode::SetX>(node, x, milliseconds);
}

// For as long as the announcement: nothing jumps in or out.
void Fade(DisplayNode* node) {
    // Full strength comes after an eighth of the time and begins to go an eighth before the end:
    // of 1000 ms, the node fades in until 125 and out from 875. At part 0.05 the alpha is 0.4.
    constexpr double quick = 8; // parts of the time
    node->SetAlpha(0);
    const auto fade = Create<Tween>(ANNOUNCE_Milliseconds);
    fade->Run(node, 0, 1, [node](double part) { node->SetAlpha(std::min({1.0, part * quick, (1 - part) * quick})); });
    fade->Start();
}

void MakeCaption(TEffects& effects) {
    effects.FText =
        dynamic_cast<DisplayContainer*>(TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_Text).Get());
    effects.FTextEffect = effects.FText->PartAs<TextField>(u"tf_text").Get();
    TextFormat format = effects.FTextEffect->DefaultFormat();
    format.Size = 60;
    format.Color = Qt::white;
    effects.FTextEffect->SetDefaultFormat(format);
    effects.FTextEffect->SetAutoSize(TextField::FromLeft);
    effects.FTextEffect->SetFilters({Create<GlowFilter>(QColor(0x32, 0x23, 0x23), 6, 6, 5)});
}

// The caption may still be null here: it is built only when the first portrait with a picture is
// announced, while this is also called when there is none.
void ShowAnnouncement(TEffects& effects, bool show) {
    for (DisplayNode* node :
         {static_cast<DisplayNode*>(effects.FBigBlackLine), static_cast<DisplayNode*>(effects.FBigBmp),
          static_cast<DisplayNode*>(effects.FText.Get())})
        if (node) node->SetVisible(show);
}
} // namespace

// One tween carries both coordinates, so `onEnd` runs once, when both have arrived. It is handed
// the node, which lets PlayShake go on from step to step.
void TEffectControl::ShowMoveEffect(DisplayNode* node, double x, double y, double milliseconds,
                                    std::function<void(DisplayNode*)> onEnd) {
    const auto tween = MoveX(node, x, milliseconds);
    tween->To<&DisplayNode::Y, &DisplayNode::SetY>(node, y);
    tween->OnEnd = [onEnd = std::move(onEnd), node] {
        if (onEnd) onEnd(node);
    };
    tween->Start();
}

// All announcements share the same three nodes in SEffects, so a new one takes them over from the
// one before. `onEnd` is called on either way out: at once without a portrait, otherwise after the
// movement and a further wait.
void TEffectControl::ShowUIEffect(DisplayContainer* field, quint32 portrait, qint32 direction, const QString& caption,
                                  std::function<void()> onEnd) {
    TEffects& effects = *SEffects;
    if (!effects.FBigBlackLine) {
        effects.FBigBlackLine = SPoolBitmap->GetBitmap();
        effects.FBigBlackLine->SetY(356);
        effects.FBigBmp = SPoolBitmap->GetBitmap();
    }
    // Asked for again at each announcement for as long as the line has no picture.
    if (!effects.FBigBlackLine->GetPicture())
        effects.FBigBlackLine->SetPicture(effects.QuadroDoEfeito(EFFECT_BIGBLACK_ID, 0));
    field->AddChild(effects.FBigBlackLine);
    field->AddChild(effects.FBigBmp);

    const auto texture = SResourcesCore->TexturesLargeIcon()->GetTextureByIdentifier(portrait);
    const auto sequence = texture ? texture->GetAnimationSequenceByIndex(0) : nullptr;
    const auto frame = sequence ? sequence->GetAnimationFrameByIndex(0) : nullptr;
    ShowAnnouncement(effects, bool(frame));
    // Without a portrait nothing moves that could end, so the caller, who may be waiting for
    // `onEnd`, is called here.
    if (!frame) {
        if (onEnd) onEnd();
        return;
    }
    effects.FBigBmp->SetPicture(frame->Surface());
    if (!effects.FText) MakeCaption(effects);
    effects.FText->Move(0, 0);
    field->AddChild(effects.FText);
    effects.FTextEffect->SetText(caption);

    const bool left = direction == 0;
    effects.FBigBmp->SetFilters(
        {TGameUtil::GetFilter(left ? TGameUtil::LeftShadowFilters : TGameUtil::RightShadowFilters)});
    effects.FBigBmp->Move(left ? 228 : 699, 140);
    TextField& text = *effects.FTextEffect;
    // A caption 1160 wide is halved to fit 580, one of 400 keeps its size. The inner max keeps an
    // empty caption from dividing by zero.
    const double fits = std::min(1.0, ANNOUNCE_Widest / std::max(1.0, text.TextWidth()));
    text.SetScaleX(fits);
    text.SetScaleY(fits);
    // On the right the caption ends at 600 whatever its length: 1160 wide at half size, it starts
    // at 20. The second term keeps a shrunken line centred: at height 60 and half size it is 15
    // lower.
    text.Move(left ? 620 : 600 - fits * text.TextWidth(), 383 + (1 - fits) * text.TextHeight() / 2);
    for (DisplayNode* node : std::initializer_list<DisplayNode*>{effects.FBigBlackLine, effects.FBigBmp, effects.FText})
        Fade(node);
    // Portrait and caption drift apart: with the portrait on the left it goes from 228 to 208 and
    // the caption from 620 to 640. On the right both go the other way.
    const double way = left ? -ANNOUNCE_Way : ANNOUNCE_Way;
    MoveX(effects.FTextEffect, effects.FTextEffect->X() - way, ANNOUNCE_Milliseconds);
    MoveX(effects.FBigBmp, effects.FBigBmp->X() + way, ANNOUNCE_Milliseconds)->OnEnd = [onEnd = std::move(onEnd)] {
        ShowAnnouncement(*SEffects, false);
        if (onEnd) Clock::After(SGameSpeed->EsperaDoJogo(ANNOUNCE_Wait), SEffects->FBigBmp, onEnd);
    };
}

// Critical hits.

namespace {
// The picture in each corner of the screen, mirrored into it.
void FillCritical(DisplayContainer* overlay, const DisplayNode* screen) {
    // Without the picture the overlay stays empty, and MakeCritical, which fills only an empty
    // one, tries again at the next hit.
    const Ref<Picture> picture = SEffects->QuadroDoEfeito(Public_Effect_Crit, 0);
    if (!picture) return;
    TEffectTime effect;
    effect.Begin(Public_Effect_Crit);
    // On a screen larger than the stage the corners keep to the stage's size.
    const double width = std::min<double>(screen->Width(), CONST_COMMON::STAGE_Width);
    const double height = std::min<double>(screen->Height(), CONST_COMMON::STAGE_Height);
    for (const bool left : {false, true})
        for (const bool bottom : {false, true}) {
            BitmapNode* corner = SPoolBitmap->GetBitmap();
            corner->SetPicture(picture);
            corner->SetScaleX(left ? -1 : 1);
            corner->SetScaleY(bottom ? -1 : 1);
            // A negative scale draws back from the node's position, so the pivot changes its sign
            // with it. This makes left and right, and top and bottom, exact mirror images.
            corner->Move(left ? effect.PivotX() : width - effect.PivotX(),
                         bottom ? height + effect.PivotY() : -effect.PivotY());
            overlay->AddChild(corner);
        }
}
} // namespace

void TEffectControl::MakeCritical(TProcessor* screen) {
    Ref<DisplayContainer> overlay = dynamic_cast<DisplayContainer*>(screen->Child(QString(EFFECT_Critical)).Get());
    if (!overlay) {
        overlay = Create<DisplayContainer>();
        overlay->SetName(EFFECT_Critical);
        overlay->SetTakesPointer(false);
        overlay->SetChildrenTakePointer(false);
        screen->AddChild(overlay);
    }
    if (!overlay->Count()) FillCritical(overlay, screen);
    // There is one timer id for all screens. An old flicker has to be cancelled before its id is
    // overwritten, or nothing could stop it any more.
    Clock::Cancel(SEffects->FlickerTimerId);
    SEffects->FlickerTimerId = PlayFlicker(overlay, FLICKER_Critical);
    // The screen may be gone with its overlay before the shaking ends, hence the weak reference.
    // Hiding is explicit because the flicker can stop in either state; the id goes back to 0 so
    // that it is not cancelled again later.
    PlayShake(screen, SHAKE_Critical, [overlay = Weak<DisplayNode>(overlay.Get())] {
        if (overlay) overlay->SetVisible(false);
        Clock::Cancel(std::exchange(SEffects->FlickerTimerId, 0));
    });
}

quint32 TEffectControl::PlayFlicker(DisplayNode* node, qint32 milliseconds) {
    return Clock::Every(milliseconds, node, [node] { node->SetVisible(!node->Visible()); });
}

// Margin 10 gives the steps 10, -8, 6, -5, 4, -3, 2, -1 and then 0, as the cast cuts off the
// fraction. They add up to 5 and not to 0, which is why the place of rest is remembered in
// FSharkDict and restored at the end.
void TEffectControl::PlayShake(DisplayNode* node, qint32 margin, std::function<void()> onEnd, bool first) {
    auto& shaking = SEffects->FSharkDict;
    shaking.removeIf([](const auto& each) { return !each.Node; });
    const auto rest = std::ranges::find_if(shaking, [&](const auto& each) { return each.Node.Get() == node; });
    if (first && rest == shaking.end()) {
        shaking += {node, node->X(), node->Y()};
    } else if (first) { // it shakes already
        // The new shake starts from the remembered place, not from wherever the old one has got
        // to; otherwise the node would come to rest a little further off each time.
        Tweens::End(node);
        node->Move(rest->X, rest->Y);
    }
    if (margin == 0) {
        if (onEnd) onEnd();
        // Searched for again, since `onEnd` may have started or ended a shake and so changed the
        // list under the first iterator.
        const auto still = std::ranges::find_if(shaking, [&](const auto& each) { return each.Node.Get() == node; });
        if (still == shaking.end()) return;
        node->Move(still->X, still->Y);
        shaking.erase(still);
        return;
    }
    ShowMoveEffect(node, node->X() + margin, node->Y() + margin, SHAKE_Step,
                   [margin, onEnd = std::move(onEnd)](DisplayNode* shaken) {
                       PlayShake(shaken, qint32(-margin / 1.2), onEnd, false);
                   });
}
