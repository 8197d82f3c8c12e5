/*
 * Shows the fighters of both guilds in a finished match, page by page, above the list of its
 * battle reports. The skin decides how many member cells a side has, and that number becomes the
 * page size. One pager turns both sides together, and each turn redraws from Data().
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowFinalBattleField.h"

namespace {
constexpr double HEIGHT_Reports = 150;
} // namespace

void TProcessorWindowFinalBattleField::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowFinalBattleField;
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    for (int i = 0; i < 2; ++i) {
        const Skin part = skin.In(u"MC_Side_"_s, i);
        part.Text(u"TF_Name"_s, FSides[i].Name);
        part.Text(u"TF_Server"_s, FSides[i].Server);
        // The numbered clips are counted until one is missing, so a skin with more room needs no
        // change here.
        for (int member = 0; part.Has(u"MC_Member_%1"_s.arg(member)); ++member) {
            TimelineClip* looks = part.Clip(u"MC_Member_%1"_s.arg(member));
            // The parent must be fetched before Init, which takes the clip out of its place; the
            // cell is then put there instead.
            DisplayContainer* place = looks->Parent();
            const auto cell = SLogicsCore->PoolUIOrgMember()->AcquireUISingleMember(this);
            cell->SetResource(looks);
            cell->Init(); // it takes its looks into itself
            place->AddChild(cell);
            FSides[i].Members.emplace_back(cell);
        }
    }
    FReports = TournamentReports::MakeList(this, skin, HEIGHT_Reports);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/MC_PageLeft"_s), skin.Button(u"MC_Page/MC_PageRight"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    // The first side sets the size for both, so the two sides need equally many cells.
    FPage->SetPageSize(qint32(FSides[0].Members.size()));
    FPage->OnChangePage = [this](qint32) { UpdateUI(); };
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorWindowFinalBattleField::Open() {
    // The window is used again for each match, and would otherwise open where the last one was
    // left.
    FPage->Reset();
    FReports->ToTop();
    TTournamentScreen::Open();
}

void TProcessorWindowFinalBattleField::UpdateUI() {
    const TGVG3BattleOrgs& orgs = Data().GVG3BattleOrgs;
    // The longer side sets the number of pages. With 5 cells a side, 12 members against 7 make
    // three pages, and on the third the shorter side is blank.
    FPage->SetTotalQuantity(qint32(std::max(orgs.value(0).Members.size(), orgs.value(1).Members.size())));
    for (int i = 0; i < 2; ++i) {
        const TGVG3BattleOrg org = orgs.value(i);
        FSides[i].Name->SetText(org.OrgName);
        FSides[i].Server->SetText(org.ServerName);
        qsizetype next = FPage->First();
        for (const auto& cell : FSides[i].Members) {
            // Past the end of the list value() gives an empty reference, so the cell gets null and
            // is hidden below.
            cell->SetContext(org.Members.value(next++).Get());
            cell->Update();
            cell->SetVisible(cell->Context() != nullptr);
        }
    }
    TournamentReports::Show(*FReports, Data().GVG3BattleReports);
}
