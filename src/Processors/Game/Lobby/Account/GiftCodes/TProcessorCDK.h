#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Redeems a gift code: five groups of four letters or digits, with a hyphen between them.
class TProcessorCDK : public TProcessorLobbyWindows {
public:
    static constexpr qsizetype CDK_LENGTH = 24;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void Init();
    void OnTextInput();
    void ButtonOnGetReward();
    bool CheckCDK() const;
    void PerformPacket_SC_CDKAwardRet(TPacket& packet);

    Ptr<TextField> FCode;
    Ptr<TimelineClip> FMismatch;
    TUIButton FReward;
};
