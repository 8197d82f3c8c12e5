/*
 * Builds the scene of a defeat and then its tips, and writes the text chosen by the caller before
 * Fill gets the replay and closing flags.
 */
#include "Processors/Game/Battle/TBattleLostWindow.h"

#include "Resources/Constants/CONST_BATTLE.h"

using namespace CONST_BATTLE;

void TBattleLostWindow::Construct(TUIComponent* parent) {
    TBattleTipsWindow::Construct(parent);
    Build(RESOURCE_ClassName_Lost, u"btn_ok"_s, -448, -189);
    BuildTips();
}

void TBattleLostWindow::SetWindow(const QString& text, bool showReplay, bool autoClose) {
    FScene->PartAs<TextField>(u"tf_info")->SetText(text);
    Fill(showReplay, autoClose);
}

quint32 TBattleLostWindow::Sound() const { return SOUNDID_BATTLE_Lost; }
