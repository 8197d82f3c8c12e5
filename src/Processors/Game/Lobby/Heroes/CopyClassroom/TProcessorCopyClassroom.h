#pragma once

#include "Processors/Game/Lobby/Common/THeroCards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/CopyClassroom/CopyClassroomPackets.h"

// The player's character takes on the look of one of his heroes, for a while: a few times a day free, then for gold.
class TProcessorCopyClassroom : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void TakeCounters();
    void Update();
    void UpdateTimeLeft();
    void ShowShape(quint32 card); // in the city; 0: his own
    void CopyingHeroOnClick(quint32 card);
    void CopyingBuyOnClick();

    void Copied(const TCopyHeroRet& copied);

    bool FBInit = false; // the list has come at least once
    QList<TCopyHero> FCopyHeros;
    qint32 FFree = 0, FPaid = 0; // copies
    quint32 FEndTime = 0, FCopyedCardID = 0;
    quint32 FShownCard = 0; // to turn to, once the list is there
    Ref<THeroCards> FCards;
    Ptr<TextField> FFreeText, FPaidText, FTimeLeft;
};
