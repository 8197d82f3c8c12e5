#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// Who stands where.
struct TLadderRanking {
    struct TPlace {
        qint32 Rank = 0;
        QString Name, Server, Value;
    };
    QString Title, Value; // "Ranking da liga", and what the last column shows
    QList<TPlace> Places;
    qint32 OwnRank = -1;                 // 0: not in the list; below that it isn't told
    std::function<void()> OnFetchReward; // with it there is a button for the reward of his place
    bool RewardWaits = true;             // else the button rests
};

// The ranking that all ladders and wars have.
//
//     FRank = Create<TProcessorLadderRank>(this, parameters);
//     …
//     FRank->Open({.Title = …, .Value = u"Pontos"_s, .Places = …, .OwnRank = 12});
class TProcessorLadderRank : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void Open(const TLadderRanking& ranking); // also when it is open: it shows the new one

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonOnReward();

    TLadderRanking FRanking;
    Ref<TUIList> FPlaces;
    Ptr<TextField> FTitle, FServer, FValue, FOwn, FOwnRank;
    TUIButton FReward;
};
