#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Guild/Guild/GuildLists.h"

class TBaseOrganization;
class TGuildWindow;
class TProcessorWindowCallPet;
class TProcessorWindowOrgApplyAndPower;
class TProcessorWindowOrgCreate;
class TProcessorWindowOrgDonate;
class TProcessorWindowOrgPower;
class TProcessorWindowOrganizationActivity;
class TProcessorWindowOrganizationMain;
struct TOrgStatusEntry;

// The player's guild. It keeps the guild's record and lists whether it is open or not, tells others what they need of
// them, and leads through its windows, of which one shows at a time.
class TProcessorOrganization : public TProcessorLobbyWindows {
public:
    // Where the sealed beast's button leads: 0 to its panel, anything else to its stage.
    qint32 See_Or_In = 0;

    TProcessorOrganization();
    ~TProcessorOrganization() override;
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

    // For others.
    void OnSetOrgActivity(quint32 activity, quint32 status);
    QString GetOrgNameFromOrgID(quint32 identifier) const; // of any guild in the list
    quint32 GetActivityLevelByType(quint32 type) const;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void OrganizationIconEffectDataReq(); // the player has come to the city: does the guild's button glow?
    void OnCloseMePanel();                // he goes to the beast's stage
    static TBaseOrganization& Guild();
    void ConstructWindows();
    void Dispatch(TGuildWindow& window, const QString& className);
    void Show(TGuildWindow* window); // in place of the one that shows
    void ShowMain();
    void UpdateUI(); // what shows
    void AskPlayer(const QString& question, std::function<void()> yes);
    void OnOrgClose();
    void QuitOnClick();
    void UpdateCounterReq();
    void SetOrgDonateStatus(bool on);
    void UpdateTreeStatus();
    void SwitchPower(const TFriendKey& member, quint8 duty);
    void ShowSeal(const TSealPanel& seal, bool asked);
    void CheckOrganizationIconEffect();

    // TProcessorOrganization_Members.cpp: joining, members and administration.
    void PerformPacket_SC_Organization_LoadGulidListRet(TPacket& packet);
    void PerformPacket_SC_Organization_CreateGulidRet(TPacket& packet);
    void PerformPacket_SC_Organization_ApplyJoinGulidRet(TPacket& packet);
    void PerformPacket_SC_Organization_LoadApplyListRet(TPacket& packet);
    void PerformPacket_SC_Organization_LoadMemberListRet(TPacket& packet);
    void PerformPacket_SC_Organization_GetGulidInfoRet(TPacket& packet);
    void PerformPacket_SC_Organization_ConfirmApplyJoinGuildRet(TPacket& packet);
    void PerformPacket_SC_Organization_QuitGuildRet(TPacket& packet);
    void PerformPacket_SC_Organization_DismissGuildRet(TPacket& packet);
    void PerformPacket_SC_Organization_BoardModifyRet(TPacket& packet);
    void PerformPacket_SC_Organization_GuildLogRet(TPacket& packet);
    void PerformPacket_SC_Organization_KickMemberRet(TPacket& packet);
    void PACKETID_SC_Organization_NewApplyList_Ret(TPacket& packet);
    void TellOrganization();
    void LeaveOrganization(const QString& text);
    void CleanAllData();

    // TProcessorOrganization_Economy.cpp: buildings, technology, depot, donations and activities.
    void PerformPacket_SC_Organization_UpGradeRet(TPacket& packet);
    void PerformPacket_SC_Organization_UpGradeGuildTechRet(TPacket& packet);
    void PerformPacket_SC_Organization_GetCampRet(TPacket& packet);
    void PerformPacket_SC_Organization_BrindelBattleRet(TPacket& packet);
    void PerformPacket_SC_Organization_LoadGulidDepotRet(TPacket& packet);
    void PerformPacket_SC_Organization_AssignGulidDepotRet(TPacket& packet);
    void PerformPacket_SC_Organization_DonateRet(TPacket& packet);
    void PerformPacket_SC_Organization_ActivityStatusRet(TPacket& packet);
    void PerformPacket_SC_Organization_ChangeActivityStatusRet(TPacket& packet);
    void PerformPacket_SC_Organization_CityDefendInfoRet(TPacket& packet);
    void OnOrgActivityOkClick(quint32 activity, quint32 status);
    void SendPackBaseInfomation();
    void SignUpCallBack(quint32 value);
    void TellActivity(const TOrgStatusEntry& activity);

    // TProcessorOrganization_Tree.cpp
    void PerformPacket_SC_Organization_PickUserFruitRet(TPacket& packet);
    void PerformPacket_SC_Organization_WateringUserFruitRet(TPacket& packet);
    void PerformPacket_SC_Organization_RipeningUserFruitRet(TPacket& packet);
    void PerformPacket_SC_Organization_PickGuildFruitRet(TPacket& packet);
    void PerformPacket_SC_Organization_WateringGuildFruitRet(TPacket& packet);
    void PerformPacket_SC_Organization_EvolvingUserFruitRet(TPacket& packet);
    void PerformPacket_SC_Organization_ShowRet(TPacket& packet);
    void PerformPacket_SC_Organization_AddExpRet(TPacket& packet);
    void PerformPacket_SC_Organization_NotifyUserRipeRet(TPacket& packet);
    void PerformPacket_SC_Organization_NotifyUserEvolvRet(TPacket& packet);
    void PerformPacket_SC_Organization_BuyAddExpCntRet(TPacket& packet);
    void PerformPacket_SC_Organization_ReduceAddExpCDRet(TPacket& packet);
    void PerformPacket_SC_Organization_IsNewRet(TPacket& packet);
    void PerformPacket_SC_Organization_NotifyTreeInfoRet(TPacket& packet);
    void PerformPacket_SC_Organization_NotifyGuildFruit_Ret(TPacket& packet);
    void PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret(TPacket& packet);
    void PickFruitOnClick(qint32 index);
    void NotifyFruit(TPacket& packet, Text format);
    void SetTreeExperience(quint32 experience);

    TGuildLists FLists;
    Ref<TProcessorWindowOrganizationMain> FProcessorWindowOrganizationMain;
    Ref<TProcessorWindowOrganizationActivity> FProcessorWindowOrganizationActivity;
    Ref<TProcessorWindowOrgCreate> FProcessorWindowOrgCreate;
    Ref<TProcessorWindowOrgApplyAndPower> FProcessorWindowOrgApplyAndPower;
    Ref<TProcessorWindowOrgDonate> FProcessorWindowOrgDonate;
    Ref<TProcessorWindowOrgPower> FProcessorWindowOrgPower;
    Ref<TProcessorWindowCallPet> FCallPetPanel;
    QList<TGuildWindow*> FWindows; // of which one shows
    Ref<TUIWindowConfirmation> FConfirmation;

    bool FOrgInitWindows = false;                          // it is open
    bool FBAlreadyLoadOrgActivityStatus = false;           // once for each guild
    bool FBOnBtnOrgListClick = false;                      // the other guilds show in place of the player's own
    bool FOrgDonateStatus = false, FOrgTreeStatus = false; // for these the guild's button glows
};
