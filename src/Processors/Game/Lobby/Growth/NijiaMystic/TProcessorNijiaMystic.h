/*
 * Declares the window over the shared TNijiaMysticData; apart from what it inherits, its own
 * members are just the parts of the skin it draws on. SkinDispatch binds those parts, and until
 * then they may not be used. Button handlers send questions, packet handlers store what comes, and
 * both end in UpdateUI.
 */
#pragma once

#include "Logics/NijiaMystic/TNijiaMysticData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Growth/NijiaMystic/NijiaMysticPackets.h"

// The mystics: one view in which they are raised and chosen, and one in which the points for that are collected.
class TProcessorNijiaMystic : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // The values go to the server as they are, hence the start at 1; the matching button in FMakes
    // is one lower.
    enum TMake : qint32 { MAKE_Silver = 1, MAKE_Advanced, MAKE_Highest };
    // The controls of one mystic. Its place in FCards is the mystic's key.
    struct TCard {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Desc, Cost;
        Ptr<DisplayNode> Installed;
        TUIButton Upgrade, Install;
    };

    // The data belongs to SLogicsCore, not to the window, so packets can fill it while no skin is
    // loaded.
    static TNijiaMysticData& Data();
    void UpdateUI();
    void CheckIcon();
    quint32 KeyOf(const Event& event) const; // of the mystic whose button it is
    void Make(TMake kind);
    void PayMake(TMake kind, quint32 question, quint32 price);
    void Raised(const TMysticRaised& raised);

    void ButtonOnUpgrade(const Event& event);
    void ButtonOnInstall(const Event& event);
    void ButtonOnMake();
    void ButtonOnAdvancedMake();
    void ButtonOnHighestMake();
    void ButtonOnReset();
    void ButtonOnCollect();
    void GotoCollect();
    void GotoUpgrage();

    void PacketPerform_Init(TPacket& packet);
    void PacketPerform_EffectRecord(TPacket& packet);
    void PacketPerform_CollectRecord(TPacket& packet);
    void PacketPerform_Flush(TPacket& packet);

    Ptr<DisplayNode> FUpgradeView, FCollectView;
    TCard FCards[TNijiaMysticData::MAX_Mystic_Count];
    Ptr<TimelineClip> FMaterials[TNijiaMysticData::MAX_Refresh_Count];
    Ptr<TextField> FPoints, FTimes, FBoom;
    TUIButton FMakes[3], FReset, FCollect;
};
