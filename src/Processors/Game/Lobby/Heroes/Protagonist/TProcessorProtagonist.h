#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/Protagonist/MilitaryPackets.h"

// The player's character: who he is, and his military rank with its salary. Also while it is closed, its button glows
// when there is something to get.
class TProcessorProtagonist : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    bool ShortcutOpens(Object* context) override; // not during an automatic mission

    void RequestMilitaryBaseInfor(); // as the player comes in
    void UpdatePrestige();           // his prestige or his rank has changed elsewhere
    void CheckIfCanUpgrade();

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum TPage { PAGE_Hero, PAGE_Military, PAGE_Count };
    void Suggest();
    void Update();
    void ShowPage();
    void ButtonOnUpgrade();
    void ButtonOnSalary();
    void PerformPacket_SC_MilitaryRankInfoRet(TPacket& packet);
    void PerformPacket_SC_UpgradeRet(TPacket& packet);
    void PerformPacket_SC_ReceiveSalaryRet(TPacket& packet);

    TMilitaryRankPacket FMilitary;
    quint32 FSuggested = 0; // the rank at which he has been told that there is a higher one
    QString FOrganizationName;
    Ptr<DisplayContainer> FPages[PAGE_Count];
    Ref<TUITab> FTab;
    Ref<TUIHero> FFigure;
    TUIGaugeHorizontal FExperience, FCredit;
    TUIButton FUpgrade, FSalary;
};
