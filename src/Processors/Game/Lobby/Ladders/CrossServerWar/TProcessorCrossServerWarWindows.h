#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowRecruit.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/CrossServerWarPackets.h"

class TProcessorCrossServerWar;

// Beside the war of the servers: what it is, for those who don't take part; its ranking, the cheers, and what one gets
// for tokens and orange souls. Whatever is opened out of the explanation lies above it.
class TProcessorCrossServerWarWindows : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

    bool Shows(quint32 window) const { return Visible() && FWindow == window; }
    void UpdateExplanationUI(); // and whatever else shows the player's record
    void UpdateToastRecord();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override; // a window, TYPE_*
    void AskServer() override;

private:
    Ptr<TProcessorCrossServerWar> War() const;
    bool Explains() const; // the explanation shows: below what is opened out of it, too
    void ShowWindow(quint32 window);
    void CloseWindow(); // the one that is open

    void OpenRankings();
    void OpenTokens();
    void OpenItems(); // for souls
    void UpdateCheers();
    void UpdateSouls();
    void Recruit(const TGSPVP_GemExchange& offer);

    void ButtonOnApply();
    void ButtonOnRank();
    void ButtonOnCheers();
    void ButtonOnSouls() { ShowWindow(CONST_CROSSSERVERWAR::TYPE_SoulExchange); }
    void ButtonOnTokens() { ShowWindow(CONST_CROSSSERVERWAR::TYPE_TokenExchange); }

    quint32 FWindow = 0;
    Ref<TProcessorLadderRank> FRankings;
    Ref<TProcessorPointMall> FTokens, FItems;
    Ref<TProcessorWindowRecruit> FRecruit;
    Ref<TUIList> FAwards, FRecords, FHeros;
    Ptr<TimelineClip> FExplanation, FCheers, FSouls;
    Ptr<TextField> FSeason, FZone, FStatus, FSoulCount;
    TUIButton FApply;
};
