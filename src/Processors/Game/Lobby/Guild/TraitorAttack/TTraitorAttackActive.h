#pragma once

#include "Processors/Game/Battle/Character/TActive.h"

// A traitor who has come to the city, with what is left of his health over his head.
class TTraitorAttackActive : public TActive {
public:
    void ResetActive(TUIComponent* parent, quint32 id, quint32 module = 0, bool inFight = false, bool showName = true,
                     bool hasTip = false) override;
    void InitPos(qint32 x, qint32 y) { Move(x, y); }
    void RunToStage(); // from the edge to his place
    void SetHp(qint32 health);
    bool IsDie = true; // he isn't there
};
