#pragma once

#include "Platform/Clock.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The base of a window for an event that the server opens and closes. Its button in the bar of new activities, or in
// the third one, shows while the event is open. When its time is over it closes by itself.
class TProcessorEventWindow : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 icon); // TYPE_*List*_*
    void Unmount() override;

    // Which bar has an event's button, and whether it shows there.
    static quint32 BarOf(quint32 icon); // POSITION_*
    static void ShowButton(quint32 bar, quint32 icon, bool open);

protected:
    void MountPerform(ByteBuffer& arguments) override;
    bool AsksEachDay() const override; // also while it is closed, once it was opened: its button may glow
    // How long until it asks again (ms): five minutes. 0: it doesn't.
    virtual qint64 NextLoad() const { return 300'000; }
    virtual void LoadAgain() { AskServer(); }

    void PacketPerform_OpenActivity(TPacket& packet);
    bool FIsOpen = false;                     // the event
    void SetOpenUntil(bool open, qint32 end); // server time
    virtual quint32 Bar() const { return BarOf(FIcon); }
    void ProcessorCheckEffect(bool on); // the button's glow
    void SetIcon(quint32 icon) { FIcon = icon; }

private:
    void LoadLater();
    void SetOpen(bool open);
    void WatchEnd();

    quint32 FIcon = 0;
    qint32 FEventEnd = 0; // server time
    Clock::Handle FRefresh = 0, FDelay = 0, FEnd = 0;
};
