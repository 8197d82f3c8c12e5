/*
 * Holds the state of the ranking window: the last answer in FRanks, the page on show, and the
 * parts of the skin they are drawn into. The whole list is kept, so turning a page only goes
 * through SetPage, which redraws from FRanks and asks nothing of the server.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Social/MarryRank/MarryRankPackets.h"

// The couples with the most charm, and what the player's own one gets for its place.
class TProcessorMarryRank : public TProcessorLobbyWindows {
public:
    static constexpr qint32 COUNT_Exhibit = 10, COUNT_Page = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TRow {
        Ptr<TimelineClip> Clip;
        // Server stays null in a row whose skin has no such text, so test it before use.
        Ptr<TextField> Rank, Host, Hostess, HostRing, HostessRing, MarryName, MarryLevel, Server;
    };
    struct TExhibit {
        Ptr<TimelineClip> Clip;
        Ptr<TextField> Host, Hostess;
    };
    TRow MakeRow(const Skin& skin, const QString& name);
    static void Show(const TRow& row, const TMarryRank& couple);
    void ShowRewards();
    void RanksCame(const TMarryRanks& ranks);
    void RewardCame();
    void SetPage(qint32 page);
    void UpdateUI();

    // SetPage brings the page back into range, so neither button checks it here.
    void ButtonOnPageLeft() { SetPage(FPage - 1); }
    void ButtonOnPageRight() { SetPage(FPage + 1); }
    void ButtonOnReceive();
    void ButtonOnRewards() { Stage::Main().Toggle(*FRewards); }

    TMarryRanks FRanks;
    qint32 FPage = -1, FMaxPage = -1; // before the first answer
    TRow FRows[COUNT_Page], FMyRank;
    TExhibit FExhibits[COUNT_Exhibit];
    Ptr<TextField> FPageText;
    Ptr<DisplayNode> FNoRank; // says how to get among them
    Ptr<TimelineClip> FRewards;
    Ref<TUIList> FRewardList;
    TUIButton FPageLeft, FPageRight, FReceive;
};
