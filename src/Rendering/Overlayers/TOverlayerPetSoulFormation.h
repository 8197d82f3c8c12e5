#pragma once

#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Rendering/Overlayers/TOverlayer.h"

// The soul formation of a pet, with the skills that it unlocks.
class TOverlayerPetSoulFormation : public TOverlayer {
public:
    void SetContext(TSoulArray* formation, const QString& petName);

protected:
    bool HasContext() const override { return bool(FSoulArray); }
    void EvaluationPerform_Context() override;

private:
    Ref<TSoulArray> FSoulArray;
    QString FPetName;
};
