/*
 * Turns the server's lists of stages and chapters into chains linked by Next, and puts them into
 * the game state of their track.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TUnstreamizerGlobalboss.h"

namespace {
// An empty list gives an empty Ref, which clears the track when it is stored.
template <class T> Ref<T> Linked(const QList<Ref<T>>& entries) {
    for (qsizetype i = 1; i < entries.size(); ++i) entries[i - 1]->Next = entries[i];
    return entries.value(0);
}
} // namespace

void TUnstreamizerGlobalboss::ReadStages(qint32 level, const TGlobalbossStages& stages) {
    const auto list = stages.Stages.first(std::min(stages.Stages.size(), STAGE_NUM));
    const Ref<TGlobalboss> first = Linked(list);
    const auto current = std::ranges::find(list, stages.Current, [](const auto& stage) { return stage->stageId; });
    // Only the first stage of the chain carries Current; an unknown stageId falls back to that
    // first stage.
    if (first) first->Current = current != list.end() ? current->Get() : first.Get();
    Stages(level).Set(first);
}

void TUnstreamizerGlobalboss::ReadStage(TGlobalboss& first, const TGlobalboss& fought) {
    for (TGlobalboss* stage = &first; stage; stage = stage->Next.Get()) {
        if (stage->stageId != fought.stageId) continue;
        // Copies the values into the existing entry, so the chain and whoever holds the stage stay
        // as they are.
        stage->starNum = fought.starNum;
        stage->PassIds = fought.PassIds;
        stage->SetStatus(fought.Status());
    }
}

void TUnstreamizerGlobalboss::ReadChapters(const TGlobalbossChapters& chapters) {
    Chapters(LEVEL_Ordinary).Set(Linked(chapters.Chapters));
    Chapters(LEVEL_New).Set(Linked(chapters.NewChapters));
    CurChapterId = chapters.CurChapterId;
    CurNewChapterId = chapters.CurNewChapterId;
}
