#pragma once

#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"

// What the palace is and what its ranks bring, for those who may not enter it; and its ranking, for all.
class TProcessorExplanation : public TProcessorLobbyWindows {
public:
    static constexpr quint32 MODE_Explanation = 0, MODE_Rankings = 1;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void Update();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override; // a mode

private:
    void ShowTitles(const Skin& skin);
    void ShowRankings();
    void ButtonOnRankings();

    Ref<TProcessorLadderRank> FRankings;
    Ptr<TextField> FOwnRank;
};
