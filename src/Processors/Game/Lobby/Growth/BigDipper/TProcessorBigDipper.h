#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Growth/BigDipper/BigDipperPackets.h"

// The seven stars of the big dipper, which the player trains: some upgrades a day are free.
class TProcessorBigDipper : public TProcessorLobbyWindows {
public:
    static constexpr int STAR_NUM = 7;
    static constexpr quint8 UPGRADE_REQ_ONE_TIME = 1, UPGRADE_REQ_FIFTY_TIME = 50;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void PerformPacket_CS_BigDipperStartsInfoReq();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TStar {
        Ptr<TextField> Name, Level, Exp, Gain, Value;
        Ptr<TimelineClip> Effect;
    };
    static qint32 LevelCeiling(); // as far as his star map goes
    bool IsFull() const;          // every star
    bool CanGrow() const;         // any of them, before the star map goes further
    void UpdateUI();
    void Upgrade(quint8 count);
    void ButtonOnOneTime() { Upgrade(UPGRADE_REQ_ONE_TIME); }
    void ButtonOnAnyTime() { Upgrade(UPGRADE_REQ_FIFTY_TIME); }

    void StarsCame(const TStarsInfor& infor);
    void Upgraded(const TStarUpgradeInfor& infor);

    TStarsInfor FStarsInfor;
    qint32 FFreeTime = 0;
    TStar FStars[STAR_NUM];
    Ptr<TextField> FFree, FPrice, FBatchPrice;
};
