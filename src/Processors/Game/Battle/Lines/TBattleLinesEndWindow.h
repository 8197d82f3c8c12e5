#pragma once

#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

class BitmapNode;
class Skin;
class TextField;

// What ends a battle of many. It closes by its button, which counts the seconds down, or at the end of them.
class TBattleLinesEndWindow : public TProcessorLobbyWindow {
public:
    void Construct(TUIComponent* parent, const QString& exported);
    void SetVisible(bool visible) override; // shown: its title moves, and the seconds begin
    void LogicsPerform() override;

protected:
    Skin Parts();
    BitmapNode* AddHead(const Skin& player); // the picture of a member's face

    Ref<TimelineClip> FScene;

private:
    TextField* FTF_Sure = nullptr;
    quint32 FLastTime = 0, FCloseTime = 0; // seconds that it stays; server time
};
