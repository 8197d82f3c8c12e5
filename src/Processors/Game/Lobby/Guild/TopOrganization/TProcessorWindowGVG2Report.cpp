/*
 * Shows the message and the reports of the round in one of three states: before, during and after
 * the battles. The state picks the message, while the reports are drawn from Data() in each of
 * them.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowGVG2Report.h"

using namespace STRING_TOPORGANIZATION;

void TProcessorWindowGVG2Report::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowGVG2Report;
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FReports = TournamentReports::MakeList(this, skin);
    skin.Text(u"TF_Message"_s, FMessage);
    skin.Button<&T::ButtonOnReturn>(u"BTN_Return"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorWindowGVG2Report::UpdateUI() {
    // The state may be set before the skin is there; it is kept, and the next redraw shows it.
    if (!Clip()) return;
    const auto& reports = Data().GVG2BattleReports;
    // After the battles the last report's OrgStatus selects the closing text; without reports the
    // message stays empty.
    FMessage->SetMarkedUpText(FState == STATE_Before     ? STRING_GVG2BattleStart
                              : FState == STATE_Battling ? STRING_Battling
                              : reports.isEmpty()        ? Text()
                                                         : STRING_GVG2End[reports.last().OrgStatus]);
    TournamentReports::Show(*FReports, reports);
}
