/*
 * Lets the player settle a battle by answering a question. Showing the screen starts loading, the
 * dispatch puts up a confirmation window, and its two buttons call Quit with won or lost. Quit
 * passes the outcome on through the callbacks together with the stored status, so SetStatusType
 * has to come before the answer.
 */
#include "Processors/Game/Battle/TBattleStandIn.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/UI/TUtilityUIWindow.h"

using namespace CONST_COMMON;

TBattleStandIn::TBattleStandIn() = default;
TBattleStandIn::~TBattleStandIn() = default;

void TBattleStandIn::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    Graphics().BeginFill(QColor(0x20, 0x18, 0x28));
    Graphics().DrawRect(0, 0, STAGE_Width, STAGE_Height);
    Graphics().EndFill();
}

void TBattleStandIn::NotificationPerform_Show() {
    TProcessorGame::NotificationPerform_Show();
    Load();
}

void TBattleStandIn::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfCommon()->LoadPrimary(RESOURCESID_Swf_Common);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TBattleStandIn::ResourcesPerform_UIDispatch() {
    // The window is built once and kept; later dispatches only make it visible again, with the
    // callbacks it already has.
    if (!FQuestion) {
        FQuestion = Create<TUIWindowConfirmation>(this);
        FQuestion->OnOK = [this](auto*) { Quit(true); };
        FQuestion->OnCancel = [this](auto*) { Quit(false); };
        FQuestion->SetButtonOkCaption(u"Vencer"_s);
        FQuestion->SetButtonCancelCaption(u"Perder"_s);
        FQuestion->Centre();
        TUtilityUIWindow::SetupWindowConfirmation(FQuestion);
        FQuestion->SetText(u"Como termina a batalha?"_s);
    }
    FQuestion->SetVisible(true);
    TProcessorGame::ResourcesPerform_UIDispatch();
}

void TBattleStandIn::Quit(bool won) {
    const auto battleType = qint32(FStatus.BattleType);
    // OnQuit runs in either case. The exchange below reads IsSkillShowTime and clears it at once,
    // so a shown skill holds back TurnBack for this one call only.
    if (OnQuit) OnQuit(battleType, won);
    // A skill was only shown.
    if (std::exchange(SLogicsCore->Character()->IsSkillShowTime, false)) return;
    if (TurnBack) TurnBack(battleType, won, qint32(FStatus.Identifier));
}
