#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorWindowHeroInfor.h"

struct TOthersBeasts;
struct TOthersRelics;

// Shows the heroes of any player, and what is behind a link in the chat: an item or a hero. It is always there, beside
// the windows. It also keeps the client's clock in step with the server's.
class TProcessorInspector : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    // By the player's number. The answers come one by one; features that know more of him hand it on.
    void RequestShowHero(quint32 identifier0, quint32 identifier1);
    void MakeWay(); // something opens that it would cover
    void UpdataWindowHeroInfor(const TOthersBeasts& beasts);
    void UpdateOtheroPanel(const TOthersRelics& relics);
    // An item that its owner has shown. What the tables know whole shows at once.
    void RequestInventoryInfor(quint32 owner0, quint32 owner1, quint32 identifier0, quint32 identifier1,
                               quint32 identifierTemplate);
    void RequestShowHeroDescription(quint32 hero);

    // When the player comes in.
    void UpdataServerTime();
    void UpdateCharacterCheckAntiAddiction();

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;
    void SkinDispatch(const Skin& skin) override;
    void ResourcesPerform_Idle() override;
    void MountPerform(ByteBuffer& arguments) override; // a player's number

private:
    void PerformPacket_SC_Heros_CharInfoRet(TPacket& packet);
    void PerformPacket_SC_CrossUser_Ret(TPacket& packet);
    void PerformPacket_SC_CharInfoPVPRet(TPacket& packet);
    void PerformPacket_SC_InventoryInforRet(TPacket& packet);
    void PerformPacket_SC_QuertServerTimeRet(TPacket& packet);
    void ShowHeros(TPacket& packet);
    void ShowPlayer();
    void ShowInventoryInfor(quint32 identifierTemplate);
    static bool CheckIfNeedGetDataFromSever(quint32 identifierTemplate);
    void LookForNewDay();
    void HideWindow() { FClip->SetVisible(false); }
    void StageOnUp() { FInfor->Hide(); }

    THeros FHeros;
    std::optional<TInspectedPacket> FPlayer; // whose they are, until he shows
    Ref<TProcessorWindowHeroInfor> FHeroInfor;
    Ref<TOverlayers> FInfor; // what is behind a link, until the next click
    qint64 FDay = 0;         // at the server, since 1970
    quint32 FTickReference = 0;
    qint64 FTimeAsleep = 0; // when the server was last asked for its time
    bool FIsInitialize = false;
};
