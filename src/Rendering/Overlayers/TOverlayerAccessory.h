#pragma once

#include "Rendering/Overlayers/TOverlayerInventory.h"

// An accessory, with the suit of two and the suit of eight that it belongs to.
class TOverlayerAccessory : public TOverlayerWorn {
public:
    void SetIsMeOrOthers(bool own) { FIsMeOrOthers = own; } // of others no worn pieces are marked

protected:
    bool ContextModified() override { return true; } // the suits depend on what else is worn
    void EvaluationPerform_Context() override;

private:
    void EvaluationPerform_SuitAttributes(const TEquipment& item);
    void AddEffect(const TCoordinate& corner, Text heading, quint32 suit, qsizetype effect, bool reached);
    // The two pieces of a suit. A better pair may belong to it, too: then the pair of this one.
    static QList<quint32> GetSourceTargetId(qint32 suit, quint32 piece);

    bool FIsMeOrOthers = true;
};
