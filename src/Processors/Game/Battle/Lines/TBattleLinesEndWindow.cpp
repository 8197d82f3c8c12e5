/*
 * Shows a result window around a scene whose class name the derived window passes in, and closes
 * it when its time is up. Showing it restarts the title and sets the closing time from the
 * server's clock; each LogicsPerform then writes the seconds left on the button and closes at 0.
 */
#include "Processors/Game/Battle/Lines/TBattleLinesEndWindow.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TBattleLinesEndWindow::Construct(TUIComponent* parent, const QString& exported) {
    TProcessorLobbyWindow::Construct(parent);
    FScene = dynamic_cast<TimelineClip*>(TUtilityReflection::CreateDisplayObjectInstance(exported).Get());
    AddChild(FScene);
    FScene->Move((STAGE_Width - FScene->Width()) / 2, (STAGE_Height - FScene->Height()) / 2);
    Parts().Button(u"BTN_OK"_s)->OnPress<&TBattleLinesEndWindow::ProcessorWindowClose>(this);
    FTF_Sure = Parts().Text(u"BTN_OK/TF_Sure"_s);
    FLastTime = Configured(CONST_CONFIGVALUE::GROUPBATTLE_OutTime);
    SetResourcesState(RESOURCESSTATE_Ready);
}

Skin TBattleLinesEndWindow::Parts() { return {FScene, this}; }

BitmapNode* TBattleLinesEndWindow::AddHead(const Skin& player) {
    // The node starts without a picture; the caller keeps the pointer and gives it one.
    const auto head = Create<BitmapNode>();
    player.Part<DisplayContainer>(u"MC_Head/MC_Head"_s).AddChild(head);
    return head;
}

void TBattleLinesEndWindow::SetVisible(bool visible) {
    TProcessorLobbyWindow::SetVisible(visible);
    // Hiding needs nothing more, and before Construct has made the scene there is no title to
    // start.
    if (!visible || !FScene) return;
    for (const auto& title : Parts().Clip(u"MC_Title"_s)->Children()) // there may be one for each result
        if (auto* clip = dynamic_cast<TimelineClip*>(title.Get())) clip->GoToAndPlay(1);
    // Set at each showing, so a window used again gets its full time.
    FCloseTime = STimingCore->GetServerTick() + FLastTime;
}

void TBattleLinesEndWindow::LogicsPerform() {
    TProcessorLobbyWindow::LogicsPerform();
    if (!Visible()) return;
    // The signed cast matters once the time has passed: 2 seconds late, the unsigned difference is
    // huge, but as qint32 it is -2 and the window still closes.
    const auto left = qint32(FCloseTime - STimingCore->GetServerTick());
    FTF_Sure->SetText(STRING_GROUPBATTLE::STRING_SURE_BACK.Arg(left));
    if (left <= 0) ProcessorWindowClose();
}
