#pragma once

#include "Foundation/UI/TUIComponent.h"

class BitmapNode;

// The moving figure of a hero; it stands on its own origin. A general one shows until its texture is there.
//
//     FHero = Create<TUIHero>(this);
//     skin.Clip("MC_Hero")->AddChild(FHero);
//     FHero->SetContext(hero->Identifier());
class TUIHero : public TUIComponent {
public:
    void Construct(TUIComponent* parent);

    quint32 Context() const { return FContext; } // the row of its model
    void SetContext(quint32 role);               // 0: none
    void SetModel(quint32 model);                // by its texture, as pets are known
    void Update();                               // runs by itself on each frame while its owner shows

private:
    void FrameOnEnter();

    quint32 FContext = 0, FModel = 0;
    BitmapNode* FFigure = nullptr;
    DisplayNode* FDefaultRole = nullptr;
};
