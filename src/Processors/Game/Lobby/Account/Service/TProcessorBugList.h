#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The player reports a problem: of what kind it is, and what has happened.
class TProcessorBugList : public TProcessorLobbyWindows {
public:
    static constexpr int TAB_COUNT = 4;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonSendOnClick();
    void ButtonOnLetter();

    Ref<TUITab> FTab;
    Ptr<TextField> FReport;
    TUIButton FSend;
};
