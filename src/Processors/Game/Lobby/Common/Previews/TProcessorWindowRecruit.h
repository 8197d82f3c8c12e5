#pragma once

#include "Processors/Game/Lobby/Common/Previews/TWindowPreview.h"

// A look at a hero before he is paid for: who he is, and what he can do. Windows have it from TPreviews. The tavern
// also lets the player recruit him here.
class TProcessorWindowRecruit : public TWindowPreview {
public:
    void Construct(TUIComponent* parent);
    std::function<void(quint32 hero)> OnRecruitClick;
    void SetHeroData(quint32 hero);
    void SetRecruitData(quint32 hero, const QString& cost, bool recruitable);

private:
    void Show(quint32 hero, const QString& cost);
    void ButtonOnRecruit();

    quint32 FHero = 0;
    TUIButton FRecruit;
};
