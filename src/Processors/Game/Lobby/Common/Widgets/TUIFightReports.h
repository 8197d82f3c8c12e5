#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Utilities/Skin.h"

// A fight that is over, as a list tells of it.
struct TFightReport {
    QString Text;     // marked up: escape the names in it
    QString Time;     // FightAge(report.When), if the looks have a place of its own for that
    QString ReportID; // with it the fight can be watched on the site
};

// "hoje", "ontem", "há mais de 3 dias": how long ago a fight was. `when` is server time.
QString FightAge(quint32 when);
QString PlacesGained(qint32 places); // behind the text, marked up; nothing for none

// The player's last fights: the parts "TF_Report_0", "TF_Time_0" and "btn_Replay_0" and so on of a clip. Time and
// button may be missing.
//
//     FReports = Create<TUIFightReports>(this, skin.In("MC_Report"));
//     …
//     FReports->UpdateReportInfo({{.Text = …, .ReportID = …}});
class TUIFightReports : public TUIComponent {
public:
    void Construct(TUIComponent* owner, const Skin& clip, const QString& text = u"TF_Report_"_s);
    void UpdateReportInfo(const QList<TFightReport>& reports); // those for which there is no line are left out

private:
    struct TLine {
        Ptr<TextField> Text, Time;
        TUIButton Replay;
        QString ReportID;
    };
    void ButtonOnReplay(const Event& event);

    std::vector<TLine> FLines;
    Ptr<DisplayNode> FEmpty;
};
