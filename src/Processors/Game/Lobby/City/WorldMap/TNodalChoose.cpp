/*
 * Lists the missions of a city that the player has reached, a page at a time, and shows the
 * details of one. SetCityID builds the list and picks the mission, ShowPage fills the rows, and
 * ShowMission marks the chosen row and fills in the details. FMission holds a mission id, not a
 * row, so the choice survives turning the page. Entering is requested from the server here, while
 * a sweep is handed on through OpenAutoInfo.
 */
#include "Processors/Game/Lobby/City/WorldMap/TNodalChoose.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Campaign/TNodal.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CAMPAIGN.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_WORLDMAP.h"

using namespace STRING_WORLDMAP;

namespace {
qint32 StarsOf(quint32 mission) { return SLogicsCore->Nodal()->GetMissionStarByID(mission); }
} // namespace

void TNodalChoose::Construct(TProcessorLobbyModule* plate) {
    TNodalWindow::Construct(plate, CONST_CAMPAIGN::RESOURCE_ClassName_NodalChoose);
}

void TNodalChoose::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_City"_s, FTitle);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Desc"_s, FDescription);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Enemies"_s, FEnemies);
    FRows = Create<TUITab>(this);
    // A fixed set of rows is reused for every page; ShowPage gives them new captions or hides
    // them.
    for (qint32 i = 0; i < ROWS; ++i) FRows->SetTabByIndex(skin.Clip(u"BTN_Mission_%1"_s.arg(i)), i);
    FRows->OnSwitch = Bind<&TNodalChoose::RowOnSwitch>(this);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"BTN_Left"_s), skin.Button(u"BTN_Right"_s));
    FPage->SetLabelPage(skin.Text(u"TF_Page"_s));
    FPage->SetPageSize(ROWS);
    FPage->OnChangePage = [this](qint32) { ShowPage(); };
    skin.Button<&TNodalChoose::ButtonOnEnter>(u"BTN_Enter"_s);
    skin.Button<&TNodalChoose::ButtonOnAuto>(u"BTN_Auto"_s, FAuto);
    skin.Button<&TNodalChoose::HideScene>(u"BTN_Close"_s);
    FPlate->Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Nodal);
}

// Those up to the current mission can be chosen.
void TNodalChoose::SetCityID(quint32 city, quint32 current, quint32 target) {
    FCity = city;
    FCurrent = current;
    FMissions.clear();
    const auto row = FindRow<TCity>(city);
    FTitle->SetText(row ? row->Name : QString());
    // With Start 11, Last 20 and current 14 this gathers 11 to 14, skipping ids without a row. An
    // unknown city gives an empty list, as row is tested before it is read.
    for (quint32 id = row ? quint32(row->Start) : 1; row && id <= std::min(quint32(row->Last), current); ++id)
        if (FindRow<TBlockPoint>(id)) FMissions += id;
    // A target that is not in the list falls back to the furthest mission reached, which is last
    // because the ids rise. An empty list gives 0.
    FMission = FMissions.contains(target) ? target : FMissions.isEmpty() ? 0 : FMissions.last();
    FPage->SetTotalQuantity(qint32(FMissions.size()));
    // An index of -1 for a mission not found becomes 0, the first page. If ROWS were 5, index 7
    // would open page 1.
    FPage->SetPageIndex(qint32(std::max<qsizetype>(0, FMissions.indexOf(FMission))) / ROWS);
    // Called directly, so the rows are filled whether or not the new index set off OnChangePage.
    ShowPage();
    SetVisible(true);
}

void TNodalChoose::ShowPage() {
    for (qint32 i = 0; i < ROWS; ++i) {
        const qint32 index = FPage->First() + i;
        const auto row = FRows->GetTabByIndex(i);
        row->SetVisible(index < FPage->Last());
        // Rows past the end of the list stop here, before FMissions is read with an index it does
        // not have.
        if (!row->Visible()) continue;
        const quint32 mission = FMissions[index];
        // The row is used unchecked because SetCityID lists only ids that have one. Keep that
        // filter if the list is ever filled in another way.
        FRows->SetTabCaptionByIndex(FindRow<TBlockPoint>(mission)->Name + u"  "_s + QString(StarsOf(mission), u'★'), i);
    }
    ShowMission();
}

void TNodalChoose::ShowMission() {
    const qsizetype index = FMissions.indexOf(FMission);
    // Turns the place in the list into a row on this page: index 7 on a page that starts at 5 is
    // row 2. If the chosen mission is on another page, -1 is passed in place of a row.
    FRows->SetTabIndex(index >= FPage->First() && index < FPage->Last() ? qint32(index) - FPage->First() : -1);
    const auto row = FindRow<TBlockPoint>(FMission);
    const qint32 stars = StarsOf(FMission);
    ShowPlace(row ? row->BigImage : 0);
    FName->SetText(row ? row->Name : QString());
    FDescription->SetText(row ? row->Desc : QString());
    FLevel->SetText(row ? TUtilityString::Format(STRING_Level, row->Level) : QString());
    FEnemies->SetText(row ? TUtilityString::Format(STRING_Enemies, row->Armys.size()) : QString());
    ShowStars(stars);
    // A mission can be swept only after it has earned a star.
    FAuto.SetEnabled(stars > 0);
}

void TNodalChoose::RowOnSwitch(qint32 row) {
    // value() gives 0 for an index outside the list instead of failing. Where no row has that id,
    // the details go blank and entering does nothing.
    FMission = FMissions.value(FPage->First() + row);
    ShowMission();
}

void TNodalChoose::ButtonOnEnter() {
    const auto row = FindRow<TBlockPoint>(FMission);
    if (!row) return;
    if (quint32(row->Level) > TCharacter::GetMainHeroLogicLevel(qint32(SLogicsCore->Character()->GetMainLevel())))
        return Tell(TUtilityString::Format(STRING_NeedLevel, row->Level));
    SNetworkCore->PacketSendOnce(CONST_NETWORK::PACKETID_CS_Enter_Hurdle,
                                 TEnterHurdleRequest{CONST_BATTLE::BattleType_Nodal, FMission});
}

void TNodalChoose::ButtonOnAuto() {
    // The callback is optional; without one the button does nothing.
    if (OpenAutoInfo) OpenAutoInfo(FMission, FCity);
}
