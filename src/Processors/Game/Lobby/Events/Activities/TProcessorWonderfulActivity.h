#pragma once

#include "Processors/Game/Lobby/Events/Activities/TProcessorActivityPages.h"

// The activities of the server that go by how far the player has come.
class TProcessorWonderfulActivity : public TProcessorActivityPages {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void UpdatePage() override;

private:
    void Request();
    void TakeCounters();
    void ButtonOnGoto();
    void PerformPacket_RechageRankRet(TPacket& packet);

    TUIButton FGoto;
    quint32 FRequested = 0;           // the page whose numbers were asked for
    QHash<quint32, quint32> FCounted; // by CONST_COUNTER::KEY_*
};
