/*
 * Shows and hides a small window and hands its owner what concerns him: the closing through
 * OnClose, floating texts through OnEffectText. An owner who sets neither misses the news, but
 * nothing fails.
 */
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_SIGNAL.h"

void TProcessorLobbyWindow::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    SetVisible(false);
}

void TProcessorLobbyWindow::Close() {
    // A hidden window has closed already, so its owner isn't told twice.
    if (Visible()) ProcessorWindowClose();
}

void TProcessorLobbyWindow::ProcessorWindowClose() {
    if (OnClose) OnClose(this);
    SetVisible(false);
}

// A drag ends with the interaction, else FNCMoving would stay set.
void TProcessorLobbyWindow::RevokeInteraction() {
    TProcessorGame::RevokeInteraction();
    FNCMoving = false;
}

void TProcessorLobbyWindow::EffectGenerateText(const QString& text, const TEffectTextParameters* textParameters,
                                               const TEffectCoordinateParameters* coordinateParameters) {
    if (OnEffectText) OnEffectText(this, text, textParameters, coordinateParameters);
}

void TProcessorLobbyWindow::TutorialNextStep(quint32 step) {
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_LobbyTutorial, step);
}
