#pragma once

#include "Foundation/Common/TEntityList.h"
#include "Foundation/Registries/TRegistryRoutine.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Session.h"

class TProcessorGame;

// A screen, a window or a controller. To the component it adds
//  - resource states: `ResourcesPerform_*` bring in and build what it shows, one step a frame while it is not ready;
//  - a logic step, `LogicsPerform`, run every frame for a class that overrides it;
//  - its place in the tree of processors that the root object drives.
class TProcessor : public TUIComponent {
public:
    void Construct(TUIComponent* parent);

    bool ResourcesReady() const { return FEstadoDosRecursos == RESOURCESSTATE_Ready; }
    void Load(); // starts, or starts over

    // The frame's passes, on a processor whose parent is none: they reach every processor below it, parents first.
    void ResourcesProcess();
    void LogicsProcess();
    void ProcessorProcess(); // layout, after the stage was resized

    // The processor's logic for one frame. Overrides are public, so that Create sees whether a class has one.
    virtual void LogicsPerform() {}

    // What the reports read. See TProcessors.
    static QString Diagnostico();

    // Called by Create with the processor's own class.
    template <class T> void MadeAs() { FLogica = LogicOf(&T::LogicsPerform); }

protected:
    enum : qint32 {
        RESOURCESSTATE_Ready = -1, // in place; the processor is not stepped
        RESOURCESSTATE_UIRequest = 0,
        RESOURCESSTATE_UIWait = 1,
        RESOURCESSTATE_UIDispatch = 2,
        RESOURCESSTATE_UILocations = 3,
        RESOURCESSTATE_UIFinalize = 4,
        RESOURCESSTATE_Idle = 256, // parked
    };

    void OnDiscard() override;

    // States of a class's own are registered here, after the base's call. A class that leaves the base's call out takes
    // every state over.
    virtual void ResourcesRegisterRoutines() { FRotinasDaBase = true; }
    TRegistryRoutine<void()> FResourcesRoutines;
    qint32 ResourcesState() const { return FEstadoDosRecursos; }
    void SetResourcesState(qint32 state);

    // Each override ends with its base's version, which goes on to the next state, unless it sets the state itself.
    virtual void ResourcesPerform_Idle() {}
    virtual void ResourcesPerform_UIRequest() { SetResourcesState(RESOURCESSTATE_UIWait); }
    virtual void ResourcesPerform_UIWait(); // holds while a primary download runs anywhere
    virtual void ResourcesPerform_UIDispatch() { SetResourcesState(RESOURCESSTATE_UILocations); }
    virtual void ResourcesPerform_UILocations() { SetResourcesState(RESOURCESSTATE_UIFinalize); }
    virtual void ResourcesPerform_UIFinalize() { SetResourcesState(RESOURCESSTATE_Ready); }

    // A class that has a list of jobs is stepped while the list holds something.
    void SetListaDeTarefas(TEntityList* list);

private:
    friend struct TProcessors;
    enum TLogica { LOGICA_NENHUMA, LOGICA_SO_TAREFAS, LOGICA_PROPRIA };
    static TLogica LogicOf(void (TProcessor::*)()) { return LOGICA_NENHUMA; }
    static TLogica LogicOf(void (TProcessorGame::*)()) { return LOGICA_SO_TAREFAS; }
    template <class T> static TLogica LogicOf(void (T::*)()) { return LOGICA_PROPRIA; }

    void ResourcesPerform();
    bool RotinaDaBase(qint32 state);
    void FilaDeTarefasMudou(bool notEmpty);
    void MontarPlana();
    void JuntarNaPlana(std::vector<TProcessor*>& flat, TProcessor* root);
    std::vector<Weak<TProcessor>> Selecionar(const std::vector<TProcessor*>& from, bool tasksOnly);
    void Executar();

    qint32 FEstadoDosRecursos = RESOURCESSTATE_UIRequest;
    bool FRotinasDaBase = false;
    TLogica FLogica = LOGICA_NENHUMA;
    TEntityList* FListaDeTarefas = nullptr;

    // Of a root: the processors below it in the order of the passes, and those of them with logic of their own.
    std::vector<TProcessor*> FPlana, FPlanaPropria;
    qint32 FGeracaoDaPlana = -1;
    // Where it stands in its root's tree.
    TProcessor* FRaizDaPlana = nullptr;
    qint32 FPosicaoNaPlana = 0;
};

// What all processors of a session share.
struct TProcessors {
    qint32 FGeracao = 0;                  // grows with each processor made or ended: roots look at their tree anew
    std::vector<TProcessor*> FCarregando; // those that are not ready, in the order in which they began to load
    std::vector<TProcessor*> FComTarefa;  // those whose list of jobs holds something
    bool PerfilAtivo = false;             // times each logic step
    QHash<QString, double> Perfil;        // milliseconds by class, of steps of 1 ms and more
    QString Resumo, Classes;              // of the last tree of more than 100

    QString Diagnostico() const;

private:
    static QString Descrever(const std::vector<TProcessor*>& list);
};
inline constexpr Single<TProcessors> SProcessors;
