/*
 * Plays the lobby's effects in two layers: the small animations go to the base layer, and what
 * flies goes to FLayerBallistic. The animations are first generated as affairs, whose routines
 * then look up the texture and add the effect. Souls are launched at once by ImportSoul, while
 * acquired items and skills wait in FAcquired until LaunchAcquired, called from LogicsPerform,
 * finds an icon. Both kinds of flight end in Fly.
 */
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityCartisian.h"
#include "Foundation/Utilities/TUtilityMath.h"
#include "Logics/Inventories/TInventory.h"
#include "Logics/Skills/TSkill.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_LOBBY.h"
#include "Resources/Constants/CONST_MODULES.h"

using namespace CONST_EFFECT;
using namespace CONST_LOBBY;

namespace {
constexpr quint32 Textures[] = {TEXTUREID_EffectUserLevelUp,         TEXTUREID_EffectAutomaticallyFind,
                                TEXTUREID_EffectAcceptTask,          TEXTUREID_EffectCompleteTask,
                                TEXTUREID_EFFECT_BALLISTIC_BlueSoul, TEXTUREID_EFFECT_BALLISTIC_PurpleSoul,
                                TEXTUREID_EFFECT_BALLISTIC_GoldSoul};
constexpr qint32 SoulX = 20, SoulWidth = 15, SoulHeight = 20;
// The upper edge of the area where a soul lands, indexed by soul class. Class 1 lands at x from 20
// to 35 and y from 115 to 135.
constexpr qint32 SoulY[CAPACITY_SoulClass] = {80, 115, 150, 0};
constexpr qint32 Endless = std::numeric_limits<qint32>::max();

// Gives null while there is no such texture; the callers test for that and then show nothing.
Ptr<TTexture> TextureOf(quint32 identifier) {
    return SResourcesCore->TexturesLobby()->GetTextureByIdentifier(identifier);
}
} // namespace

// Its pictures are asked for when the lobby loads the rest.
void TProcessorLobbyEffect::Construct(TUIComponent* parent) {
    TProcessorRootEffect::Construct(parent);
    SetResourcesState(RESOURCESSTATE_Ready);
}

void TProcessorLobbyEffect::ConstructEffectLayers() {
    TProcessorRootEffect::ConstructEffectLayers();
    FLayerBallistic = ConstructEffectLayer();
}

void TProcessorLobbyEffect::AffairRegisterRoutines() {
    TProcessorRootEffect::AffairRegisterRoutines();
    FAffairRoutines.Register<&TProcessorLobbyEffect::AffairPerform_ImportUserLevelUp>(AFFAIRID_ImportUserLevelUp, this);
    FAffairRoutines.Register<&TProcessorLobbyEffect::AffairPerform_ImportAutomaticallyFind>(
        AFFAIRID_ImportAutomaticallyFind, this);
    FAffairRoutines.Register<&TProcessorLobbyEffect::AffairPerform_ImportAcceptTask>(AFFAIRID_ImportAcceptTask, this);
    FAffairRoutines.Register<&TProcessorLobbyEffect::AffairPerform_ImportCompleteTask>(AFFAIRID_ImportCompleteTask,
                                                                                       this);
}

// Nothing waits for them: what comes before its picture doesn't show.
void TProcessorLobbyEffect::ResourcesPerform_UIRequest() {
    TResourceRepositoryTexture& textures = *SResourcesCore->TexturesLobby();
    for (const quint32 texture : Textures) textures.LoadSecondary(texture, CONST_MODULES::MODULE_LobbyEffect);
    textures.LoadSecondary(TEXTUREID_EFFECT_BALLISTIC_AcquireInventory);
    SetResourcesState(RESOURCESSTATE_Ready);
}

void TProcessorLobbyEffect::LogicsPerform() {
    TProcessorRootEffect::LogicsPerform();
    LaunchAcquired();
}

// Animations. They take their times from the last floating text.

void TProcessorLobbyEffect::ImportAnimation(quint32 texture, const TCoordinate& source, double velocityY) {
    const auto found = TextureOf(texture);
    if (!found) return;
    const auto& motion = FEffectCoordinateParameters;
    const auto effect = Pool()->AcquireAnimationLinearCrossfade(this);
    // The animation is the texture's default sequence. Of the movement only the place and the
    // vertical speed are the caller's: the tasks pass 0, and a level-up passes the speed of the
    // floating text.
    effect->SetupResources(found->GetAnimationSequenceByIdentifier(CONST_COMMON::SEQUENCEID_Default));
    effect->SetupMovement(source, STimingCore->TickCount(), motion.FadeInTicks(), motion.FadeOutTicks(),
                          motion.SustainTicks(), motion.VelocityX(), velocityY, motion.PauseTicks(),
                          motion.PauseSustainTicks(), motion.IsScale());
    LayerBase()->Add(effect);
}

// The affair's routine reads FCoordinateSource when it runs, not when it is generated, so it uses
// the place that was written last. ImportUserAutomaticallyFind writes the same field.
void TProcessorLobbyEffect::ImportUserLevelUp(const TCoordinate& coordinate) {
    FAffairGenerator->Generate(AFFAIRID_ImportUserLevelUp);
    FCoordinateSource = coordinate;
}
void TProcessorLobbyEffect::AffairPerform_ImportUserLevelUp() {
    ImportAnimation(TEXTUREID_EffectUserLevelUp, FCoordinateSource, FEffectCoordinateParameters.VelocityY());
}
void TProcessorLobbyEffect::AffairPerform_ImportAcceptTask() {
    ImportAnimation(TEXTUREID_EffectAcceptTask, {COORDINATE_EffectX, COORDINATE_EffectY}, 0);
}
void TProcessorLobbyEffect::AffairPerform_ImportCompleteTask() {
    ImportAnimation(TEXTUREID_EffectCompleteTask, {COORDINATE_EffectX, COORDINATE_EffectY}, 0);
}

void TProcessorLobbyEffect::ImportUserAutomaticallyFind(bool start) {
    if (start) {
        FAffairGenerator->Generate(AFFAIRID_ImportAutomaticallyFind);
        FCoordinateSource = {COORDINATE_EffectX, COORDINATE_EffectY};
        return;
    }
    // Stopping has two halves. An affair that hasn't run yet is deleted, or it would start the
    // animation after the stop; an animation that already plays is found by its tag, hidden and
    // taken out of the layer.
    FAffairs.DeleteByIdentifier(AFFAIRID_ImportAutomaticallyFind);
    const qint32 index = AutomaticallyFindIndex();
    if (index < 0) return;
    LayerBase()->GetEffectByIndex(index)->SetVisible(false);
    LayerBase()->Delete(index);
}

qint32 TProcessorLobbyEffect::AutomaticallyFindIndex() const {
    // The first match is enough, because the affair's routine adds no second animation while one
    // with this tag is in the layer.
    for (qint32 i = 0; i < LayerBase()->Count(); ++i)
        if (LayerBase()->GetEffectByIndex(i)->Tag() == AFFAIRID_ImportAutomaticallyFind) return i;
    return -1;
}

void TProcessorLobbyEffect::AffairPerform_ImportAutomaticallyFind() {
    const auto texture = TextureOf(TEXTUREID_EffectAutomaticallyFind);
    if (!texture || AutomaticallyFindIndex() >= 0) return;
    const auto effect = Pool()->AcquireAnimationLinear(this);
    effect->SetTag(AFFAIRID_ImportAutomaticallyFind);
    effect->SetupResources(texture->GetAnimationSequenceByIdentifier(CONST_COMMON::SEQUENCEID_Default));
    // With Endless as its time the animation doesn't run out by itself;
    // ImportUserAutomaticallyFind(false) takes it away.
    effect->SetupMovement(FCoordinateSource, STimingCore->TickCount(), Endless, 0, 0);
    LayerBase()->Add(effect);
}

// What flies.

void TProcessorLobbyEffect::Fly(TTexture* texture, const TCoordinate& destination, const TCoordinate& source,
                                qint32 delay, double velocityX, double velocityY) {
    // The time of flight is a base plus a share for the distance, so it follows how far the target
    // is. The delay only moves the start tick and doesn't shorten the flight.
    const double distance = TUtilityCartisian::CoordinateDistance(destination, source);
    const auto effect = Pool()->AcquirePuzzleBallistic(this);
    effect->SetupResources(texture);
    effect->SetupMovement(destination, source, STimingCore->TickCount() + delay,
                          Numbers::ToInt(EFFECT_BALLISTIC_TickBase + EFFECT_BALLISTIC_TickCoefficient * distance),
                          velocityX, velocityY);
    FLayerBallistic->Add(effect);
}

void TProcessorLobbyEffect::ImportSoul(quint32 soulClass, quint32 count,
                                       const TEffectCoordinateParameters* parameters) {
    const auto texture = TextureOf(TEXTUREID_EFFECT_BALLISTIC_BlueSoul + soulClass);
    // The class must be below CAPACITY_SoulClass, since it indexes SoulY further down. The texture
    // identifiers of the classes follow one another from the blue soul on, so class 2 takes the
    // one two after it.
    if (!texture || soulClass >= CAPACITY_SoulClass) return;
    const TCoordinate source =
        parameters ? parameters->CoordinateDestination() : TCoordinate(COORDINATE_BallisticX, COORDINATE_BallisticY);
    for (quint32 i = 0; i < count; ++i) {
        // Each soul gets its own landing point, so that several of one class don't cover each
        // other exactly.
        const TCoordinate destination(
            qint32(TUtilityMath::RandomRange(SoulX, SoulX + SoulWidth)),
            qint32(TUtilityMath::RandomRange(SoulY[soulClass], SoulY[soulClass] + SoulHeight)));
        Fly(texture, destination, source, FSoulInterval * EFFECT_BALLISTIC_TickInterval,
            EFFECT_BALLISTIC_VelocityX + TUtilityMath::RandomRange(0, 250),
            EFFECT_BALLISTIC_VelocityY + TUtilityMath::RandomRange(-200, 200));
        // Spreads the starts: the delays are 0, 1, 2 and so on times the tick interval, and begin
        // again at 0 after CAPACITY_SoulClass souls. The field outlives the call, so souls from
        // separate calls are spread as well.
        FSoulInterval = (FSoulInterval + 1) % CAPACITY_SoulClass;
    }
}

void TProcessorLobbyEffect::ImportAcquireInventory(Object* context, const TEffectCoordinateParameters& parameters) {
    FAcquired.append({context, parameters.CoordinateSource(), parameters.CoordinateDestination()});
}

// One a frame: the first whose icon is there. The icons of the others are on their way, or can't be had.
void TProcessorLobbyEffect::LaunchAcquired() {
    // Each removal steps i back, because the next entry moves into the freed place. Removing entry
    // 0 makes i -1, and the loop raises it to 0 again; this needs the signed index.
    for (qsizetype i = 0; i < FAcquired.size(); ++i) {
        const auto* item = dynamic_cast<TInventory*>(FAcquired[i].Context.Get());
        const auto* skill = dynamic_cast<TSkill*>(FAcquired[i].Context.Get());
        // A null Context fails both casts too, so such an entry is dropped here like an object of
        // another type.
        if (!item && !skill) {
            FAcquired.removeAt(i--);
            continue;
        }
        TResourceRepositoryTexture& icons =
            item ? *SResourcesCore->TexturesInventory() : *SResourcesCore->TexturesSkillIcon();
        const quint32 identifier = item ? item->IDTexture : skill->IDTexture;
        // The entry leaves the queue before it flies, and the return ends the search, so the later
        // entries wait for the next call.
        if (const auto icon = icons.GetTextureByIdentifier(identifier)) return Launch(FAcquired.takeAt(i), *icon);
        icons.LoadSecondary(identifier, CONST_MODULES::MODULE_LobbyEffect);
        // Looked up after the request: an identifier that the repository still doesn't know won't
        // get an icon, and its entry would stay in the queue for good. A known one stays and is
        // tried again.
        if (!icons.KnownIdentifiers().contains(identifier)) FAcquired.removeAt(i--);
    }
}

// The icon itself flies, between the first and the last sequence of the common texture.
void TProcessorLobbyEffect::Launch(const TAcquired& acquired, TTexture& icon) {
    const auto common = TextureOf(TEXTUREID_EFFECT_BALLISTIC_AcquireInventory);
    const auto pictures = icon.GetAnimationSequenceByIndex(0);
    // The entry has already left FAcquired, so what returns here isn't tried again.
    if (!common || !pictures) return;
    const auto flight = Create<TAnimationSequence>();
    flight->Coerce(1);
    flight->FrameAppend(pictures->GetAnimationFrameByIndex(0).Get());
    const auto texture = Create<TTexture>();
    // The order matters: the icon's single frame has to stand second, in place of the middle
    // sequence of the common texture.
    for (TAnimationSequence* sequence :
         {common->GetAnimationSequenceByIndex(0).Get(), flight.Get(), common->GetAnimationSequenceByIndex(2).Get()})
        if (sequence) texture->SequenceAppend(sequence);
    Fly(texture, acquired.Destination, acquired.Source, EFFECT_BALLISTIC_AcquireInventory_TickInterval,
        TUtilityMath::RandomRange(-100, 100), 0);
}
