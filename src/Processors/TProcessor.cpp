/*
 * Drives a tree of processors through loading, logic and layout, one pass each per frame. A root
 * flattens its tree into lists ordered parents first, and rebuilds them when the shared generation
 * counter has moved since the last time. Shared lists name the processors that are still loading
 * or have jobs waiting, so that a pass needn't visit the idle ones. These lists hold raw pointers,
 * so a processor takes itself off them when it is discarded, and the passes work on weak copies
 * because a step may end other processors.
 */
#include "Processors/TProcessor.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Platform/Clock.h"
#include "Processors/TProcessorGame.h"

namespace {
constexpr size_t LargeTree = 100;

void Remove(std::vector<TProcessor*>& list, TProcessor* processor) { std::erase(list, processor); }

void AddOnce(std::vector<TProcessor*>& list, TProcessor* processor) {
    if (std::find(list.begin(), list.end(), processor) == list.end()) list.push_back(processor);
}
} // namespace

void TProcessor::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    // A new generation makes each root rebuild its flat list at its next resources or logic pass;
    // until then the new processor isn't stepped.
    ++SProcessors->FGeracao;
    SProcessors->FCarregando.push_back(this);
    ResourcesRegisterRoutines();
}

void TProcessor::OnDiscard() {
    // The roots' flat lists still hold this pointer, and the new generation has them rebuilt
    // before they are read again.
    ++SProcessors->FGeracao;
    Remove(SProcessors->FCarregando, this);
    Remove(SProcessors->FComTarefa, this);
    TUIComponent::OnDiscard();
}

// Only a change into or out of Ready touches the shared list. A processor that goes from one
// loading state to another keeps its place there, while one that was ready and loads again joins
// at the end.
void TProcessor::SetResourcesState(qint32 state) {
    const qint32 before = std::exchange(FEstadoDosRecursos, state);
    if (before == RESOURCESSTATE_Ready && state != RESOURCESSTATE_Ready) AddOnce(SProcessors->FCarregando, this);
    if (before != RESOURCESSTATE_Ready && state == RESOURCESSTATE_Ready) Remove(SProcessors->FCarregando, this);
}

void TProcessor::Load() { SetResourcesState(RESOURCESSTATE_UIRequest); }

// Leaving the state as it is ends the loop in ResourcesPerform, so the question is asked again in
// the next frame.
void TProcessor::ResourcesPerform_UIWait() {
    if (!SResourcesCore->LoadingPrimary()) SetResourcesState(RESOURCESSTATE_UIDispatch);
}

// False means that the state isn't one of the base's, and ResourcesPerform then looks for a
// registered routine.
bool TProcessor::RotinaDaBase(qint32 state) {
    switch (state) {
    case RESOURCESSTATE_UIRequest:
        ResourcesPerform_UIRequest();
        return true;
    case RESOURCESSTATE_UIWait:
        ResourcesPerform_UIWait();
        return true;
    case RESOURCESSTATE_UIDispatch:
        ResourcesPerform_UIDispatch();
        return true;
    case RESOURCESSTATE_UILocations:
        ResourcesPerform_UILocations();
        return true;
    case RESOURCESSTATE_UIFinalize:
        ResourcesPerform_UIFinalize();
        return true;
    case RESOURCESSTATE_Idle:
        ResourcesPerform_Idle();
        return true;
    default:
        return false;
    }
}

// Through as many states as let it go on within this frame.
void TProcessor::ResourcesPerform() {
    // With no primary download running and nothing overridden, the states go 0, 1, 2, 3, 4, -1
    // within one call. A step that leaves the state unchanged ends the loop, which is how Idle
    // parks and UIWait waits.
    while (FEstadoDosRecursos != RESOURCESSTATE_Ready) {
        const qint32 state = FEstadoDosRecursos;
        if (!FRotinasDaBase || !RotinaDaBase(state))
            if (const auto& routine = FResourcesRoutines.GetRoutineByIndentifier(quint32(state))) routine();
        if (FEstadoDosRecursos == state) return;
    }
}

void TProcessor::ResourcesProcess() {
    // Must come before Selecionar, which relies on the root and position that the rebuild writes
    // into each processor.
    if (FGeracaoDaPlana != SProcessors->FGeracao) MontarPlana();
    if (SProcessors->FCarregando.empty()) return;
    // Loading one processor may discard others or change the shared list, so the loop runs over
    // weak copies and looks at each state afresh.
    for (const auto& processor : Selecionar(SProcessors->FCarregando, false)) {
        if (!processor || processor->ResourcesReady()) continue;
        // Keeps the processor in existence through its own steps and for the change of state after
        // a failure.
        const Ref<TProcessor> alive = processor.Get();
        // One that fails is parked: it is built again when it is asked to load again, not on every frame.
        if (!Guarded(ClassName(*alive).toUtf8(), [&] { alive->ResourcesPerform(); }))
            alive->SetResourcesState(RESOURCESSTATE_Idle);
    }
}

// Takes note of the generation, then lists the whole tree and, in the same order, those with logic
// of their own. What follows for trees of more than 100 only fills the summary for the reports.
void TProcessor::MontarPlana() {
    FGeracaoDaPlana = SProcessors->FGeracao;
    FPlana.clear();
    FPlanaPropria.clear();
    JuntarNaPlana(FPlana, this);
    for (TProcessor* processor : FPlana)
        if (processor->FLogica == LOGICA_PROPRIA) FPlanaPropria.push_back(processor);
    if (FPlana.size() <= LargeTree) return;

    QHash<QString, int> counts;
    for (const TProcessor* processor : FPlanaPropria) ++counts[ClassName(*processor)];
    QList<std::pair<int, QString>> common;
    // Counts are negated so that an ascending sort puts the most frequent classes first, with
    // equal counts in order of name.
    for (const auto& [name, count] : counts.asKeyValueRange()) common.emplaceBack(-count, name);
    std::sort(common.begin(), common.end());
    QStringList texts;
    for (const auto& [count, name] : common.first(std::min<qsizetype>(common.size(), 8)))
        texts += name + u'x' + QString::number(-count);
    SProcessors->Resumo = u"plana=%1 propria=%2"_s.arg(FPlana.size()).arg(FPlanaPropria.size());
    SProcessors->Classes = texts.join(u',');
}

// Numbers the tree depth first: a root with children A and C, where A has a child B, gives root 0,
// A 1, B 2, C 3. The search goes down through processors only, so one that sits under a plain
// component isn't reached.
void TProcessor::JuntarNaPlana(std::vector<TProcessor*>& flat, TProcessor* root) {
    FRaizDaPlana = root;
    FPosicaoNaPlana = qint32(flat.size());
    flat.push_back(this);
    for (const auto& component : Components())
        if (auto* processor = dynamic_cast<TProcessor*>(component.Get())) processor->JuntarNaPlana(flat, root);
}

// Those of a shared list that belong to this root's tree, in its order.
std::vector<Weak<TProcessor>> TProcessor::Selecionar(const std::vector<TProcessor*>& from, bool tasksOnly) {
    // With tasksOnly, processors with logic of their own are left out: they are in FPlanaPropria
    // already and would otherwise run twice in a frame.
    std::vector<TProcessor*> chosen;
    for (TProcessor* processor : from)
        if (processor->FRaizDaPlana == this && !(tasksOnly && processor->FLogica == LOGICA_PROPRIA))
            chosen.push_back(processor);
    std::sort(chosen.begin(), chosen.end(),
              [](const auto* a, const auto* b) { return a->FPosicaoNaPlana < b->FPosicaoNaPlana; });
    return {chosen.begin(), chosen.end()};
}

// Merges two lists sorted by position, so that processors with their own logic and those with
// waiting jobs run in tree order. With own logic at 0 and 4 and jobs at 2, the order is 0, 2, 4.
void TProcessor::LogicsProcess() {
    if (FGeracaoDaPlana != SProcessors->FGeracao) MontarPlana();
    const std::vector<Weak<TProcessor>> own(FPlanaPropria.begin(), FPlanaPropria.end());
    std::vector<Weak<TProcessor>> tasks;
    if (!SProcessors->FComTarefa.empty()) tasks = Selecionar(SProcessors->FComTarefa, true);

    size_t nextOwn = 0, nextTask = 0;
    while (nextOwn < own.size() || nextTask < tasks.size()) {
        // An exhausted list answers INT_MAX, so the other one goes first. An entry discarded
        // meanwhile answers -1, so it is taken at once and skipped.
        const auto place = [](const std::vector<Weak<TProcessor>>& list, size_t at) {
            return at >= list.size() ? INT_MAX : list[at] ? list[at]->FPosicaoNaPlana : -1;
        };
        if (place(own, nextOwn) < place(tasks, nextTask)) {
            if (TProcessor* processor = own[nextOwn++].Get()) processor->Executar();
        } else {
            TProcessor* processor = nextTask < tasks.size() ? tasks[nextTask++].Get() : own[nextOwn++].Get();
            const auto* list = processor ? processor->FListaDeTarefas : nullptr;
            // An earlier step in this frame may have emptied the list since it was selected.
            if (list && list->Tamanho() != 0) processor->Executar();
        }
    }
}

void TProcessor::Executar() {
    // The step may discard this very processor, whose class name is still read afterwards.
    const Ref<TProcessor> alive = this;
    const bool timed = SProcessors->PerfilAtivo;
    const qint64 start = timed ? Clock::Now() : 0;
    Guarded("Logic step", [&] { LogicsPerform(); });
    // Nothing is recorded when the session no longer runs after the step.
    if (!timed || !Session::Running()) return;
    if (const qint64 took = Clock::Now() - start; took > 0) SProcessors->Perfil[ClassName(*this)] += double(took);
}

// Keeps the pointer without owning the list. From here on the list's reports of being empty or not
// put the processor on FComTarefa or take it off.
void TProcessor::SetListaDeTarefas(TEntityList* list) {
    FListaDeTarefas = list;
    list->Dono = Bind<&TProcessor::FilaDeTarefasMudou>(this);
}

void TProcessor::FilaDeTarefasMudou(bool notEmpty) {
    if (notEmpty) AddOnce(SProcessors->FComTarefa, this);
    else Remove(SProcessors->FComTarefa, this);
}

// Lays out this processor before those below it. A child processor finishes its whole subtree
// before its own ComponentsProcess is called.
void TProcessor::ProcessorProcess() {
    ProcessorResize();
    const auto components = Components();
    for (const auto& component : components) {
        if (!component) continue;
        if (auto* processor = dynamic_cast<TProcessor*>(component.Get())) processor->ProcessorProcess();
        component->ComponentsProcess();
    }
}

QString TProcessor::Diagnostico() { return SProcessors->Diagnostico(); }

QString TProcessors::Diagnostico() const {
    return u"carregando="_s + Descrever(FCarregando) + u" tarefas="_s + Descrever(FComTarefa);
}

QString TProcessors::Descrever(const std::vector<TProcessor*>& list) {
    if (list.empty()) return u"0"_s;
    QStringList first;
    // Names the first three only, each with its state: five loading processors might read
    // "5(A/1,B/1,C/256)".
    for (size_t i = 0; i < std::min<size_t>(list.size(), 3); ++i)
        first += ClassName(*list[i]) + u'/' + QString::number(list[i]->FEstadoDosRecursos);
    return u"%1(%2)"_s.arg(list.size()).arg(first.join(u','));
}
