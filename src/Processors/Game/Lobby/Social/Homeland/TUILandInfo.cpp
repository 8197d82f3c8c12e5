/*
 * Shows the plots of the viewed home as roses that grow with server time, and turns clicks into
 * requests to pick. UpdateUI decides which plots show, and LogicsPerform redraws each from the age
 * of its rose. A click and pickAllRose both pass through CanPick before OnPick gets the indices.
 * Plots and lands are matched by position, and no land is changed here.
 */
#include "Processors/Game/Lobby/Social/Homeland/TUILandInfo.h"

#include "Processors/Game/Lobby/Social/Homeland/THomelandModel.h"
#include "Processors/Game/Lobby/Social/Married/TMarriedModel.h"
#include "Resources/Strings/STRING_HOMELAND.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_HOMELAND;

void TUILandInfo::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TLobbyView::Construct(owner, clip);
    const Skin parts = Parts();
    // The skin decides how many plots there can be: names count up from 0 and the first gap ends
    // the loop.
    for (int i = 0; parts.Has(u"MC_Land_%1"_s.arg(i)); ++i) {
        const Skin plot = parts.In(u"MC_Land_"_s, i);
        TPlot& made =
            FPlots.emplace_back(parts.Clip(u"MC_Land_%1"_s.arg(i)), plot.Clip(u"MC_Rose"_s), plot.Text(u"TF_Time"_s));
        made.Clip->SetButtonMode(true);
        made.Clip->OnPress<&TUILandInfo::LandOnClick>(this);
    }
}

// A guest takes one of each rose, and only if no other guest has.
bool TUILandInfo::CanPick(const TLand& land) {
    return THomelandModel::IsRipe(land) &&
           (SHomelandModel->Status() == THomelandModel::STATUS_Own || land.Guest == TFriendKey());
}

void TUILandInfo::UpdateUI() {
    const auto lands = qsizetype(SHomelandModel->CurrentHome().Lands.size());
    for (size_t i = 0; i < FPlots.size(); ++i) FPlots[i].Clip->SetVisible(qsizetype(i) < lands);
    LogicsPerform();
}

void TUILandInfo::LogicsPerform() {
    const QList<TLand>& lands = SHomelandModel->CurrentHome().Lands;
    for (size_t i = 0; i < FPlots.size() && qsizetype(i) < lands.size(); ++i) {
        const TLand& land = lands[qsizetype(i)];
        const qint32 age = SMarriedModel->CurrentServerTime() - land.Time;
        // Counts the stages whose time the age has reached, from 0 to ROSE_Ripe + 1. Frames start
        // at 1, so a rose that has reached none stands on frame 1.
        int step = 0;
        while (step <= THomelandModel::ROSE_Ripe && age >= THomelandModel::RoseTime(step)) ++step;
        const bool ripe = step > THomelandModel::ROSE_Ripe;
        FPlots[i].Rose->GoToAndStop(step + 1);
        FPlots[i].Time->SetText(!ripe ? TGameUtil::fomatTime(THomelandModel::RoseTime(THomelandModel::ROSE_Ripe) - age)
                                : CanPick(land) ? QString(STRING_Ripe)
                                                : QString(STRING_Taken));
    }
}

void TUILandInfo::Pick(const QList<qint32>& plots) {
    if (OnPick) OnPick({SHomelandModel->Viewed, plots});
}

bool TUILandInfo::pickAllRose() {
    QList<qint32> plots;
    for (const TLand& land : SHomelandModel->CurrentHome().Lands)
        if (CanPick(land)) plots += land.Index;
    if (!plots.isEmpty()) Pick(plots);
    return !plots.isEmpty();
}

void TUILandInfo::LandOnClick(const Event& event) {
    const auto plot = std::ranges::find(FPlots, event.CurrentTarget,
                                        [](const TPlot& each) -> const EventTarget* { return each.Clip.Get(); });
    // The plot's position finds the land, but what is sent is the land's own Index.
    const TLand land = SHomelandModel->CurrentHome().Lands.value(plot - FPlots.begin());
    if (CanPick(land)) Pick({land.Index});
}
