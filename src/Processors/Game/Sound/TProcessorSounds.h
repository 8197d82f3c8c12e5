#pragma once

#include "Platform/Clock.h"
#include "Processors/TProcessor.h"

class TSignal;

// What the game sounds like. Screens ask by signals to SIGNALDESTINATION_SOUND (CONST_MUSIC): for the music of a scene,
// which changes once nothing loads any more, or for one effect. Battles say what happens in them, and the sound map of
// the content server tells which effect that is.
class TProcessorSounds : public TProcessor {
public:
    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    // For the battles. Until the game's first resources are there, nothing sounds.
    static void Tocar(qint32 effect); // 0: none
    static qint32 Evento(const QString& name);
    static void TocarEvento(const QString& name) { Tocar(Evento(name)); }
    static void TocarMovimento(const QString& name);
    static void TocarVoz(qint32 voice, const QString& kind); // "h" at the start of a skill, "d" in pain
    // An action begins, and then hits one role after the other (ActiveType_*).
    static void InicioDaAcao(qint32 profession, qint32 voice, qint32 skill, bool isSkill);
    static void Impacto(quint32 result, qint32 voice);

protected:
    void ResourcesPerform_UIDispatch() override;

private:
    void SignalPerform(const TSignal& signal);
    void MusicChange();
    void StageOnKeyDown(KeyEvent& event);

    quint32 FSoundID = 0; // the scene whose music is to play next; 0: none
    bool FIsFighting = false;
    Clock::Handle FTimeID = 0; // of the change of music; 0: none
};
