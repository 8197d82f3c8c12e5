#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Plot/TProcessorTalkWindow.h"
#include "Processors/Game/Plot/TProcessorViewWindow.h"

// The scenes of the story, movies and conversations. Each plays at most once in a run of the client; one that is asked
// for while another plays comes after it.
class TProcessorPlot : public TProcessorLobbyPlate {
public:
    using TOnEnd = std::function<void()>;

    void Construct(TUIComponent* parent);

    // Plays the scene that an accepted main quest has for this moment (CONST_PLOT). A stage's scene must name the
    // stage, a quest's plays whichever quest it is. `onEnd` runs when it is over; at once when there is none.
    void CheckPlot(quint32 type, quint32 position, quint32 identifier, TOnEnd onEnd = {});
    void SetPlot(qint32 mode, quint32 identifier, TOnEnd onEnd = {});
    bool IsPlaying() const;

protected:
    void ResourcesPerform_UIDispatch() override;

private:
    struct TScene {
        qint32 Mode;
        quint32 Identifier;
        TOnEnd OnEnd;
    };
    void Prepare();
    void PrepareTalk(quint32 identifier);
    void Open();
    void End();

    QList<TScene> FScenes; // the first one plays
    QList<quint32> FPlayedPlot;
    QList<TDialogueLine> FScriptVect;
    Ref<TProcessorTalkWindow> FProcessorTalkWindow;
    Ref<TProcessorViewWindow> FProcessorViewWindow;
};
