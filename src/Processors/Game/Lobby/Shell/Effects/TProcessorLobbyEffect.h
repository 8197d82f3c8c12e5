#pragma once

#include "Processors/Game/Effects/TProcessorRootEffect.h"

class TAnimationSequence;
class TEntity64;

// What the lobby shows over its screens: the floating texts, small animations in the scene, the souls that were won,
// and the items and skills that fly to the button behind which they are kept.
class TProcessorLobbyEffect : public TProcessorRootEffect {
public:
    static constexpr qint32 COORDINATE_EffectX = 620, COORDINATE_EffectY = 150;
    static constexpr qint32 COORDINATE_BallisticX = 620, COORDINATE_BallisticY = 300;

    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    void ImportUserLevelUp(const TCoordinate& coordinate);
    void ImportUserAutomaticallyFind(bool start = true); // the player walks by himself
    void ImportUserAcceptTask() { FAffairGenerator->Generate(AFFAIRID_ImportAcceptTask); }
    void ImportUserCompleteTask() { FAffairGenerator->Generate(AFFAIRID_ImportCompleteTask); }
    // SOULCLASS_*. They come from the destination of the parameters: the hero's place in a list.
    void ImportSoul(quint32 soulClass, quint32 count, const TEffectCoordinateParameters* parameters = nullptr);
    // A TInventory or a TSkill, once its icon is there.
    void ImportAcquireInventory(Object* context, const TEffectCoordinateParameters& parameters);

protected:
    void AffairRegisterRoutines() override;
    void ConstructEffectLayers() override;
    void ResourcesPerform_UIRequest() override;

private:
    enum : quint32 {
        AFFAIRID_ImportUserLevelUp = 0x01000000,
        AFFAIRID_ImportAutomaticallyFind = 0x02000000, // also the tag of that animation
        AFFAIRID_ImportAcceptTask = 0x03000000,
        AFFAIRID_ImportCompleteTask = 0x04000000,
    };
    struct TAcquired {
        Ref<Object> Context;
        TCoordinate Source, Destination;
    };

    void AffairPerform_ImportUserLevelUp();
    void AffairPerform_ImportAutomaticallyFind();
    void AffairPerform_ImportAcceptTask();
    void AffairPerform_ImportCompleteTask();
    void ImportAnimation(quint32 texture, const TCoordinate& source, double velocityY);
    qint32 AutomaticallyFindIndex() const; // -1: none
    void LaunchAcquired();
    void Launch(const TAcquired& acquired, TTexture& icon);
    void Fly(TTexture* texture, const TCoordinate& destination, const TCoordinate& source, qint32 delay,
             double velocityX, double velocityY);

    TEffectLayer* FLayerBallistic = nullptr;
    TCoordinate FCoordinateSource; // of the next animation
    qint32 FSoulInterval = 0;
    QList<TAcquired> FAcquired; // oldest first
};
