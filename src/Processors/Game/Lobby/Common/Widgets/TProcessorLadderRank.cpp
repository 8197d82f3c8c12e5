/*
 * Shows a ranking that its caller hands over complete. Open stores it and mounts the window,
 * MountPerform writes it into the parts that SkinDispatch has found, and the reward button calls
 * back into the stored copy.
 */
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"

#include "Processors/Game/Lobby/Common/Widgets/LadderLooks.h"
#include "Resources/Strings/STRING_LADDERS.h"

using namespace STRING_LADDERS;

void TProcessorLadderRank::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Ladders, u"MC_LadderRank"_s);
}

void TProcessorLadderRank::SkinDispatch(const Skin& skin) {
    FPlaces = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Text(u"TF_Server"_s, FServer);
    skin.Text(u"TF_Value"_s, FValue);
    skin.Text(u"TF_OwnRank"_s, FOwnRank);
    skin.Text(u"TF_Own"_s, FOwn);
    skin.Button<&TProcessorLadderRank::ButtonOnReward>(u"BTN_Reward"_s, FReward);
    skin.Button<&TProcessorLadderRank::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorLadderRank::Open(const TLadderRanking& ranking) {
    // Stored before Mount, because MountPerform takes no ranking but reads this member.
    FRanking = ranking;
    Mount();
}

void TProcessorLadderRank::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    FTitle->SetText(FRanking.Title);
    // One place without a server is enough to hide the column's heading. An empty list keeps it.
    FServer->SetVisible(std::ranges::none_of(FRanking.Places, &QString::isEmpty,
                                             &TLadderRanking::TPlace::Server)); // some don't tell it
    FValue->SetText(FRanking.Value);
    // Rank 12 is put into the format and 0 gives the sentence for no rank. So does -1, but the
    // next line hides it.
    FOwnRank->SetText(FRanking.OwnRank > 0 ? FORMAT_OwnRank.Arg(FRanking.OwnRank) : QString(STRING_NoRank));
    for (const auto& own : {FOwn, FOwnRank}) own->SetVisible(FRanking.OwnRank >= 0);
    // Whether there is a button depends on the callback, whether it can be pressed on RewardWaits.
    FReward->SetVisible(bool(FRanking.OnFetchReward));
    FReward.SetEnabled(FRanking.RewardWaits);
    FPlaces->Show(FRanking.Places, [](const TUIList::Row& row, qsizetype, const TLadderRanking::TPlace& place) {
        row.Show(u"TF_Rank"_s, place.Rank);
        row.Show(u"TF_Name"_s, place.Name);
        row.Show(u"TF_Server"_s, place.Server);
        row.Show(u"TF_Value"_s, place.Value);
    });
}

void TProcessorLadderRank::ButtonOnReward() {
    if (FRanking.OnFetchReward) FRanking.OnFetchReward();
}
