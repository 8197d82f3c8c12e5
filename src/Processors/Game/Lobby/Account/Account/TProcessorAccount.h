#pragma once

#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

// The player's account. It never shows. When the player comes in it takes over what the server says of him, waits until
// the game has loaded, and then has every feature ask for its state. From then on it keeps him up to date, and tells
// what has changed as SLobbyNews.
class TProcessorAccount : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void UserEnterTownRequest(); // back to the main city

protected:
    void AffairRegisterRoutines() override;
    void PacketRegisterRoutines() override;

private:
    enum : quint32 {
        AFFAIRID_TimingWaitLoaded = 1,
        AFFAIRID_TimingWaitRequestData = 2,
        AFFAIRID_TimingWaitRequestFistMovie = 3,
        AFFAIRID_TimingCharBaseInfosUpdate = 4,
    };
    struct TStep;

    // The start.
    void PacketPerform_SC_CharInfoNtf(TPacket& packet);
    void AffairPerform_TimingWaitLoaded(TAffair& affair);
    void AffairPerform_TimingWaitRequestFistMovie(TAffair& affair);
    void AffairPerform_TimingWaitRequestData(TAffair& affair);
    void ProcessorOnInitRequests();
    void AskForState(bool dailyOnly); // on a new day: for what counts by the day
    void LoadLocalStoragelCore();
    void CharacterLimitCopyHeroReq();
    void CharacterLoadMilitaryOrdersLimit();
    void CharacterLoadGeneralStar();
    void ProcessorOnUserTotalFightingPowerReq();
    template <auto Method> void Have(); // a neighbour do it

    // Later on.
    void PacketPerform_SC_CharBaseInfoUpdate(TPacket& packet);
    void CharBaseInfoApply(const TBaseInfoPacket& info);
    using TNews = const News<> TLobbyNews::*;
    static TNews NewsOf(quint32 index);
    void TellMoney() { SLobbyNews->Money.Tell(); }
    void AffairPerform_TimingCharBaseInfosUpdate(TAffair& affair);
    static bool VerificationHeroLevel(THero& hero, quint32 gain);
    void ExperienceForMounted(quint32 gain);
    void ExperienceForHero(quint32 gain, quint32 identifier);
    void PacketPerform_SC_CharUpgradeNtf(TPacket& packet);
    void MainHeroOnUpgrade(quint32 level);
    void CelebrateLevel();
    void PacketPerform_SC_CharBaseAttributeRet(TPacket& packet);
    void PacketPerform_SC_MainHeroSkillInfoNtf(TPacket& packet);
    void PacketPerform_SC_CharForbiddenNtf(TPacket& packet);
    void PacketPerform_SC_UserFightVauleRet(TPacket& packet);
    void PacketPerform_SC_HeroEquipInfoNtf(TPacket& packet);

    qint32 FStartSteps = 0; // taken: the load, then the requests
    qint32 FTickRequestData = 0;
    bool FInitialize = false;
    QList<TNews> FProcessorCharBaseInfosUpdate; // to be told, each once
};
