/*
 * Shows the army about to be fought, with its name, model, reward and others' reports, and passes
 * the player's choice of fighter to the OnFight callback. SetHeroFight opens the window, and
 * MountPerform then fills it from the stored army and from the data given to Construct. Both are
 * held by pointer, so they must outlive the window's use of them.
 */
#include "Processors/Game/Lobby/Trials/SevenKing/TProcessorWindowHeroSelect.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Lobby/Trials/SevenKing/KingSouls.h"
#include "Resources/Strings/STRING_SEVENHEROS.h"

void TProcessorWindowHeroSelect::Construct(TUIComponent* owner, TLobbyParameters* parameters,
                                           const TSevenKingData& data) {
    FData = &data;
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(KingSouls::RESOURCESID_SEVENKING, u"MC_SevenKingSelect"_s);
}

void TProcessorWindowHeroSelect::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowHeroSelect;
    FEnemy = Create<TUIHero>(this);
    skin.Clip(u"MC_Enemy"_s)->AddChild(FEnemy);
    FHeros = Create<TUIHeroList>(this, skin.Clip(u"MC_Heros"_s), ModuleID());
    FReward = MakeShowItems(skin.Clip(u"MC_Reward"_s), 1);
    FReports = Create<TUIFightReports>(this, skin.In(u"MC_Report"_s));
    skin.Text(u"TF_Name"_s, FName);
    skin.Button<&T::ButtonOnSingle>(u"BTN_Single"_s);
    skin.Button<&T::ButtonOnTeam>(u"BTN_Team"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

// The army is stored before Mount because MountPerform dereferences it without a check.
void TProcessorWindowHeroSelect::SetHeroFight(const TSevenHeroArmy& army) {
    FArmy = &army;
    Mount();
}

void TProcessorWindowHeroSelect::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    FName->SetText(FArmy->Name);
    FEnemy->SetModel(quint32(FArmy->Model));
    FReward->UpdateUI(KingSouls::RewardOf(*FArmy).Items());
    FHeros->SetHeros(SLogicsCore->Character()->Heros);
    // The main hero is a default: a choice the list still holds is left alone.
    if (const auto main = SLogicsCore->Character()->MainHero(); main && !FHeros->Chosen())
        FHeros->Choose(quint32(main->Identifier()));
    UpdateReport();
}

void TProcessorWindowHeroSelect::UpdateReport() {
    // Without a clip there is no list to fill; MountPerform calls this again on the next opening.
    if (!FClip) return;
    QList<TFightReport> reports;
    // User names are escaped because the report line is markup, and a name could contain its
    // special characters.
    for (const TSevenKingReport& report : FData->Reports)
        reports +=
            {.Text = STRING_SEVENHEROS::FORMAT_Report.Arg(Markup::Escaped(report.UserName)), .ReportID = report.ID};
    FReports->UpdateReportInfo(reports);
}

void TProcessorWindowHeroSelect::ButtonOnSingle() {
    // Without a chosen hero nothing is sent, since 0 would stand for the whole team.
    if (const auto hero = FHeros->Chosen(); hero && OnFight) OnFight(quint32(hero->Identifier()));
}

void TProcessorWindowHeroSelect::ButtonOnTeam() {
    if (OnFight) OnFight(0);
}
