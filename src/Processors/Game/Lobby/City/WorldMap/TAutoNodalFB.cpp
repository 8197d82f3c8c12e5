/*
 * Gathers the reports of a camp sweep into one growing text and moves the camp's progress in the
 * model along with them. A sweep may take several reports; FStatusEnd marks the border between one
 * sweep and the next. The end is announced through OnEndAutoCamp, while BackFunction tells that
 * the player left the window.
 */
#include "Processors/Game/Lobby/City/WorldMap/TAutoNodalFB.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Campaign/TNodal.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CAMPAIGN.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_WORLDMAP.h"

using namespace STRING_WORLDMAP;

namespace {
constexpr qint32 TYPE_Article = 1;
} // namespace

void TAutoNodalFB::Construct(TProcessorLobbyModule* plate) {
    TNodalWindow::Construct(plate, CONST_CAMPAIGN::RESOURCE_ClassName_AutoNodalFB);
}

void TAutoNodalFB::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Report"_s, FReport);
    skin.Button<&TAutoNodalFB::ButtonOnClose>(u"BTN_Close"_s);
    skin.Button<&TAutoNodalFB::ButtonOnClose>(u"BTN_Ok"_s);
}

void TAutoNodalFB::AutoBattleInfo(ByteBuffer& report) {
    const auto packet = ReadRecord<TAutoCampPacket>(report);
    // FStatusEnd starts as true, so the first report of all also begins with an empty list. Later
    // reports of the same sweep are appended.
    if (FStatusEnd) FLines.clear(); // another one
    const auto camp = FindRow<TCity>(packet.CampId);
    FName->SetText(camp ? camp->Name : QString());
    for (const TAutoCampRunPacket& run : packet.Runs) {
        FLines += TUtilityString::Format(STRING_CampRun, run.Layer, run.Enemy, run.Exp, run.Money,
                                         STRING_COMMON::GetItemNameByType(TYPE_Article, qint32(run.Article)));
        // Once for each run, so the model advances in step with the lines. Handling the same
        // report twice would advance it twice.
        SLogicsCore->Nodal()->AutoAddCampaignIndex(packet.CampId);
    }
    if (packet.Ended) FLines += STRINGS_AutoBattleEnd;
    FReport->SetText(FLines.join(u'\n'));
    FReport->SetScrollLine(FReport->LineCount());
    // Set before the callback, so that StatusEnd() already answers true inside it.
    FStatusEnd = packet.Ended;
    if (FStatusEnd && OnEndAutoCamp) OnEndAutoCamp();
}

void TAutoNodalFB::ButtonOnClose() {
    SetVisible(false);
    if (BackFunction) BackFunction();
}
