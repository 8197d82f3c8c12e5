/*
 * Runs the board of fields: asks for a page, shows it, and sends what the player wants to occupy,
 * give up or buy. None of these changes the board by itself; a successful answer leads back to
 * AskServer, and ShowPage then writes fields, points and reports from what the server says. Pages
 * count from 1 here and in the packets, but from 0 in the pager. The field window and the mall are
 * made in Construct, the items, pager and dialogs only with the skin.
 */
#include "Processors/Game/Lobby/Ladders/SummonBattle/TProcessorSummonBattle.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_ARENA.h"
#include "Resources/Strings/STRING_SUMMONBATTLE.h"
#include "Resources/Strings/STRING_TOPTEAM.h"
#include "Utilities/TGameUtil.h"
#include "Utilities/TypedNumber.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_ARENA;
using namespace STRING_SUMMONBATTLE;

namespace {

TFightReport ReportOf(const TSummonBattleReport& report) {
    // IsWin speaks of the attacker, the text of the player who was attacked, so a win there is a
    // loss here.
    QString text = ARENA_Report_BFight + (report.IsWin ? ARENA_Report_Lost : ARENA_Report_Win);
    // The name is escaped because the report is markup. It goes in last, so a name that contains
    // %when% stays as it is.
    text.replace(u"%when%"_s, FightAge(report.When)).replace(u"%who%"_s, Markup::Escaped(report.PlayerNick));
    return {.Text = text, .ReportID = report.ReportId};
}
} // namespace

void TProcessorSummonBattle::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetLooks(TWindowSummonBattle::RESOURCESID_SummonBattle, u"MC_SummonBattle"_s);
    // The page that comes in isn't shown itself; the one the player is looking at is asked for
    // instead. A hidden board asks for nothing.
    FQuestions.Hear(SummonBattleField, [this](const TSummonBattlePage&) { // another one has taken or left a field
        if (FClip && Visible()) AskServer();
    });
    FField = Create<TWindowSummonBattle>(this, parameters);
    FField->OnClickFun = Bind<&TProcessorSummonBattle::Occupy>(this);
    FField->OnOpenInforWindon = [this] {
        FConfirmation->SetHtml(TUtilityString::GetText(STRING_SummmonBattle_02));
        FConfirmation->SetVisible(true);
    };
    // The window knows only its own field, so the count is made here, over the fields of the page
    // that shows.
    FField->OncalcAgentNumFunc = [this](qint32 agent) { return FField->Gain.Allies(FDatas, agent); };
    FMall = Create<TProcessorPointMall>(this, parameters);
    FQuestions.Hear(SummonBattleFinish, [this](const auto& finished) { // somebody has taken his field meanwhile
        if (FClip && Visible()) ShowFinished(finished);
    });
}

void TProcessorSummonBattle::SkinDispatch(const Skin& skin) {
    using T = TProcessorSummonBattle;
    // The skin must have a button for each place, from MC_Field_1 to MC_Field_9.
    for (qint32 i = 0; i < PAGE_NUM; ++i) {
        const auto item = Create<TSummonBattleItem>(this, skin, u"MC_Field_%1"_s.arg(i + 1));
        item->OnClickOccupy = [this, i](const auto& field) {
            FField->SetDate(field.SummonBattleData(), FCurPageIndex, i + 1);
        };
        FSummonItemList.push_back(item);
    }
    FPager = Create<TUIPage>(this);
    FPager->SetButtons(skin.Button(u"BTN_Prev"_s), skin.Button(u"BTN_Next"_s));
    FPager->SetPageSize(PAGE_NUM);
    // One row of TSummonBattle stands for one page: 12 rows make 9 * 12 = 108 fields, which the
    // pager divides into 12 pages again.
    FPager->SetTotalQuantity(PAGE_NUM * qint32(AllRows<TSummonBattle>().size()));
    FPager->OnChangePage = [this](qint32 index) { GotoPage(index + 1); };
    skin.Input<&T::TextOnPage>(u"TF_Page"_s, FPageText);
    FPageText->SetAllowedCharacters(u"0-9"_s);
    skin.Text(u"TF_Score"_s, FScore);
    skin.Button<&T::ButtonOnPage>(u"Btn_Page"_s);
    skin.Button<&T::ButtonOnMyself>(u"BTN_Myself"_s, FMyself);
    skin.Button<&T::ButtonOnShop>(u"BTN_Shop"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), HELPTIPS_SummmonBattle);
    FReports = Create<TUIFightReports>(this, skin.In(u"MC_Report"_s));
    FMyself->SetVisible(false);
    SetupDialogs();

    // Has to be there before a field is opened, since the window reckons the gain when it mounts.
    FField->Gain = {ConfigValueOrNone(SummonBattle_BaseUnit), ConfigValueOrNone(SummonBattle_AddRate),
                    ConfigValueOrNone(SummonBattle_AgentGroups)};
}

void TProcessorSummonBattle::SetupDialogs() {
    FConfirmation = Create<TUIWindowConfirmation>(FField->Parent());
    FConfirmation->Centre();
    TUtilityUIWindow::SetupWindowConfirmation(FConfirmation);
    FConfirmation->OnOK = [this](auto*) { Finish(); };
    FInformation = Create<TUIWindowInformationNew>(FField->Parent());
    FInformation->Centre();
    TUtilityUIWindow::SetupWindowInformationNew(FInformation);
    // The field window still has the data it was opened with, in which the field is the player's,
    // so it closes along with the news.
    FInformation->OnOK = [this](auto*) { FField->Unmount(); };
}

void TProcessorSummonBattle::Unmount() {
    TProcessorLobbyPlate::Unmount();
    FField->Unmount();
    FMall->Unmount();
    // The dialogs come with the skin, and there may be none yet.
    if (FConfirmation) FConfirmation->SetVisible(false);
    if (FInformation) FInformation->SetVisible(false);
}

void TProcessorSummonBattle::LogicsPerform() {
    FField->UpdateTime();
    TProcessorLobbyPlate::LogicsPerform();
}

// --- Pages

void TProcessorSummonBattle::GotoPage(qint32 page) {
    FPager->SetPageIndex(page - 1);
    // Read back from the pager instead of taken from the parameter, so that the two can't differ.
    // Page 3 sets index 2 and comes back as 3.
    FCurPageIndex = FPager->PageIndex() + 1;
    AskServer();
}

void TProcessorSummonBattle::TextOnPage() {
    // Text that is no number becomes 0 and is raised to 1; with 12 pages, 40 is lowered to 12. The
    // clamp needs at least one page. Typing asks the server for nothing, ButtonOnPage does.
    FCurPageIndex = std::clamp(FPageText->Text().toInt(), 1, FPager->TotalPage());
    ShowTypedNumber(*FPageText, FCurPageIndex);
}

void TProcessorSummonBattle::AskServer() {
    FPageText->SetText(QString::number(FCurPageIndex));
    FQuestions.Ask(SummonBattleField, FCurPageIndex, [this](const TSummonBattlePage& page) { ShowPage(page); });
}

void TProcessorSummonBattle::ShowPage(const TSummonBattlePage& page) {
    // There are only PAGE_NUM items, and more data than that would run past the end of
    // FSummonItemList.
    FDatas = page.SummonBattleDatas.first(std::min<qsizetype>(page.SummonBattleDatas.size(), PAGE_NUM));
    for (qsizetype i = 0; i < FDatas.size(); ++i) FSummonItemList[size_t(i)]->UpData(FDatas[i]);
    // The mall reckons without a sign, so a negative balance counts as 0 there, while TF_Score
    // shows it as it came: -5 reads -5 but buys like 0.
    FPoints = quint32(std::max(0, page.Points));
    FScore->SetText(QString::number(page.Points));
    MyFieldId = page.MyField;
    FMyself->SetVisible(MyFieldId > 0);
    // The mall's points come from OnQueryPoints, which returns FPoints, so FPoints has to be new
    // by now.
    FMall->UpdateNinjaPointUI();
    QList<TFightReport> reports;
    for (const TSummonBattleReport& report : page.SummonBattleReports) reports += ReportOf(report);
    FReports->UpdateReportInfo(reports);
}

// --- Fields

void TProcessorSummonBattle::Occupy(qint32 page, qint32 field, qint32 holder) {
    const auto fight = [this](const TSummonBattleOccupied& occupied) {
        AskServer();
        FField->Unmount();
        // Without a fight the field is already his, and the refreshed board is all there is to
        // show. Any other outcome leads into the battle.
        if (occupied.Outcome != TSummonBattleOccupied::OUTCOME_Free)
            BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_SummonBattle)});
    };
    // The packet begins with the holder, unlike the parameters of this method. All three are
    // qint32, so the compiler wouldn't notice a mix-up.
    FQuestions.Once(SummonBattleOccupy, {holder, page, field}, fight).Refused([this](quint32) {
        FField->Unmount(); // the board has who was faster
    });
}

void TProcessorSummonBattle::Finish() {
    FQuestions.Ask(SummonBattleFinish, {}, [this](const auto& finished) { ShowFinished(finished); });
}

// Serves both ways in which a field ends: the player's own Finish() and the server's word that
// somebody has taken it.
void TProcessorSummonBattle::ShowFinished(const TSummonBattleFinished& finished) {
    // The text has its line breaks as a backslash and an n, two characters, which become a real
    // break before the time and the points go in.
    QString text = TUtilityString::GetText(STRING_SummmonBattle_01).replace(u"\\n"_s, u"\n"_s);
    text = TUtilityString::Format(text, TGameUtil::fomatTime_NoDay(finished.Duration), finished.Points);
    FInformation->SetText(text);
    FInformation->SetVisible(true);
    AskServer();
}

void TProcessorSummonBattle::ButtonOnShop() {
    FMall->Open({.Title = TITLE_Mall,
                 .Points = STRING_Points,
                 .Offers = TPointMallGoods::Rows<TSummonBattleMall>(),
                 .OnQueryPoints = [this] { return FPoints; },
                 .OnMallBuy =
                     [this](quint32 offer, quint32 count) {
                         // The mall gives the offer first and the packet takes the count first, so
                         // the two change places here.
                         FQuestions.Once(SummonBattleBuy, {count, offer}, [this] {
                             AskServer(); // it has the points
                             EffectGenerateText(STRING_TOPTEAM::STRING_ChargeSuccess);
                         });
                     }});
}

void TProcessorSummonBattle::ButtonOnClose() { Call(&TLobbyParameters::OnReturnMainScene); }
