#pragma once

#include "Processors/TProcessorGame.h"

class TEffectCoordinateParameters;
class TEffectTextParameters;

// The base of the small windows that a screen builds and keeps itself: dialogs, battle results, the talk of a story. It
// starts hidden; its owner opens it by making it visible, and hears of its closing.
class TProcessorLobbyWindow : public TProcessorGame {
public:
    std::function<void(TProcessorLobbyWindow*)> OnClose; // it still shows
    std::function<void(TProcessorLobbyWindow*, const QString& text, const TEffectTextParameters*,
                       const TEffectCoordinateParameters*)>
        OnEffectText; // a floating text for the owner to show

    void Construct(TUIComponent* parent);

    void Close(); // from outside; nothing for a hidden window
    virtual void ProcessorWindowClose();
    virtual void NCButtonCloseOnClick() { ProcessorWindowClose(); } // the frame's close button
    void Suspend() { InteractionDisable(); }
    void Resume() { InteractionEnable(); }

    bool Movable() const { return FMovable; } // by its frame
    void SetMovable(bool movable) { FMovable = movable; }

protected:
    void RevokeInteraction() override;
    virtual void InteractionEnable() {} // of the window's controls
    virtual void InteractionDisable() {}

    void EffectGenerateText(const QString& text, const TEffectTextParameters* textParameters = nullptr,
                            const TEffectCoordinateParameters* coordinateParameters = nullptr);
    void TutorialNextStep(quint32 step); // for the new player's guide

    bool FNCMoving = false; // it is being dragged by its frame

private:
    bool FMovable = false;
};
