#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalbossAward.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TUnstreamizerGlobalboss.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The chapters of one track: `Open<TProcessorGlobalbossChapter>(level);`. Whichever window asks for the chapters, this
// one takes the answer.
class TProcessorGlobalbossChapter : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void ShowChapters();
    void ButtonOnClose();

    qint32 FGlobalbossLevel = TUnstreamizerGlobalboss::LEVEL_Ordinary;
    Ref<TUIList> FChapters;
    Ref<TProcessorGlobalbossAward> FAward;
};
