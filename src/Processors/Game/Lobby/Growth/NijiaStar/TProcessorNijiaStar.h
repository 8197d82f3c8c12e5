#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorWindowMainPoint.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorWindowNijiaStar.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorWindowNijiaStarExchange.h"

// The stars of the heroes, ten each. The souls of the seven kings light their points, one after the other.
class TProcessorNijiaStar : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void PacketPerform_NijiaStarUpdate(TPacket& packet);
    void PacketPerform_NijiaSoulUpdate(TPacket& packet);
    void SubPointOnClick(const TNijiaStarAtom& point);
    void ExchangeHeros(Ptr<THero> first, Ptr<THero> second);
    void LeveledUp();
    void Exchanged();
    void HerosAreStronger();

    void ButtonOnExchange() { FExchange->Mount(); }
    void ButtonOnGetKingSoul();
    void ButtonOnClose() { Call(&TLobbyParameters::OnReturnMainScene); }

    bool FIsNeedRequest = false; // an update named somebody unknown: the stars must be asked for again
    bool FHasStars = false;      // the heroes have them
    Ref<TProcessorWindowNijiaStar> FMain;
    Ref<TProcessorWindowMainPoint> FMainPoint;
    Ref<TProcessorWindowNijiaStarExchange> FExchange;
};
