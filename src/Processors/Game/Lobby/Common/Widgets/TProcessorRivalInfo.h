#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Logics/Characters/TRival.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// Who a rival is, before he is challenged: his server, his strength, his pet and his heroes.
//
//     FHeroInfo = Create<TProcessorRivalInfo>(this, parameters);
//     …
//     FHeroInfo->Update(rival);
class TProcessorRivalInfo : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void Update(const TRival& rival); // and opens it

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    TRival FRival;
    Ref<TUIHeroList> FHeros;
    Ptr<TextField> FName, FServer, FRank, FLevel, FPower, FPet;
};
