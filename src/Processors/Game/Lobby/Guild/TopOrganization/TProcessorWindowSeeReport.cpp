/*
 * Shows reports in three tabs, a message on how the battles stand, and the guilds with their
 * ranks. UpdateUI draws all of it from the model, while a switch of tabs redraws the reports alone
 * and may ask for others through OnReportReqest. That the battles have ended is kept here in
 * FIsOver, which BattleEnd sets and Reset clears.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowSeeReport.h"

#include "Platform/Display/Markup.h"

using namespace STRING_TOPORGANIZATION;

void TProcessorWindowSeeReport::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowSeeReport;
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FReports = TournamentReports::MakeList(this, skin);
    FOrganizations = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
    skin.Text(u"TF_Message"_s, FMessage);
    FTab = Create<TUITab>(this);
    // The tab's number is part of the clip's name, BTN_Tab_0 to BTN_Tab_2, so the order of the
    // enum is tied to the skin.
    for (const qint32 tab : {TAB_Live, TAB_Guilds, TAB_Players})
        FTab->SetTabByIndex(skin.Clip(u"BTN_Tab_%1"_s.arg(tab)), tab);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    skin.Button<&T::ButtonOnRanking>(u"BTN_Ranking"_s);
    skin.Button<&T::ButtonOnReturn>(u"BTN_Return"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorWindowSeeReport::Reset() {
    FIsOver = false;
    // FTab is made in Perform_UIDispatch, so Reset has to come after it.
    FTab->Reset();
    UpdateUI();
}
void TProcessorWindowSeeReport::BattleEnd() {
    // Kept even if there is no clip yet; UpdateUI then returns without drawing and a later one
    // shows the news.
    FIsOver = true;
    UpdateUI();
}

// What the reports of players and guilds are, the server tells when they are looked at.
void TProcessorWindowSeeReport::TabOnSwitch(qint32 tab) {
    FReports->ToTop();
    // What the model already has is shown at once; the answer to the request below needs another
    // draw to appear.
    ShowReports();
    if (tab != TAB_Live) OnReportReqest(tab == TAB_Guilds ? REPORT_Guilds : REPORT_Players);
}

void TProcessorWindowSeeReport::ShowReports() {
    const auto& data = Data();
    TournamentReports::Show(*FReports, FTab->TabIndex() == TAB_Live     ? data.TopOrganizationReports
                                       : FTab->TabIndex() == TAB_Guilds ? data.OrganizationReports
                                                                        : data.PersonalReports);
}

QString TProcessorWindowSeeReport::News() const {
    const auto& data = Data();
    // IsBattling goes before FIsOver: while it is set the battles are told as going on, even after
    // BattleEnd.
    if (data.IsBattling || !FIsOver) return data.IsBattling ? STRING_Battling : STRING_BattleStart;
    const quint32 rank = data.OrgPreliminaryRanking;
    QString news = rank > 0 ? FORMAT_FirstMatchEnd[0].Arg(rank) : QString(FORMAT_FirstMatchEnd[1]);
    // The names are escaped because the whole text is set as markup, in which the added <br> puts
    // each of the best guilds on a line of its own.
    for (const auto& best : data.OrganizationTop3Rankings)
        news += u"<br>"_s + STRING_Congratulations + u' ' + Markup::Escaped(best.OrganizaitonName) + u' ' +
                STRING_Top3 + QString::number(best.Rank) + u' ' + STRING_Rank;
    return news;
}

void TProcessorWindowSeeReport::UpdateUI() {
    if (!Clip()) return;
    FMessage->SetMarkedUpText(News());
    ShowReports();
    FOrganizations->Show(
        Data().JoinOrganizations, [](const TUIList::Row& row, qsizetype, const TJoinOrganization& guild) {
            // Rank 0 stands for a guild not placed yet: it gets a dash and counts as fighting.
            // From 1 on, IsOut picks one of two texts.
            row.Show(u"TF_Rank"_s, guild.Rank > 0 ? QString::number(guild.Rank) : u"–"_s);
            row.Show(u"TF_Name"_s, guild.OrganizationName);
            row.Show(u"TF_Status"_s, guild.Rank > 0 ? STRING_EnterNextOrOut[guild.IsOut] : STRING_Battling);
        });
}
