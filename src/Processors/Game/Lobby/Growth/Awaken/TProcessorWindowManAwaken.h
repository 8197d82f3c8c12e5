#pragma once

#include "Components/Standard/TUITab.h"
#include "Logics/Awaken/AwakenLogicDate.h"
#include "Logics/Awaken/AwakenPackets.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

class TProcessorWindowManAwakenPanel;
class TProcessorWindowManChangePanel;
class TProcessorWindowManCombiningPanel;
class TProcessorWindowManSkillPanel;
class TUIMoney;
struct TAwakenConfig;
struct TAwakenExploration;

// Awakening: searches of three tiers find fragments and skills, fragments are exchanged, skills are made of them, and
// each hero uses one common and one special skill. Each has a page; this asks the server for what they want.
class TProcessorWindowManAwaken : public TProcessorLobbyPlate {
public:
    TProcessorWindowManAwaken();
    ~TProcessorWindowManAwaken() override;
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }
    void BackTownDialog() override { Close(); }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum TPanel : qint32 { PANEL_Search, PANEL_Exchange, PANEL_Synthesis, PANEL_Skills, PANEL_Count };

    static AwakenLogicDate& Data();
    static void Configure();

    void OpenPanelByType(qint32 panel);
    void UpdateView();
    void Close() { Call(&TLobbyParameters::OnReturnMainScene); }

    void AskForSearch(const TAwakenExploration& search);
    void Search(quint32 search);
    void SetSearching(bool searching); // no other one until it is over
    void ExchangeFragments(qint32 kind);
    void Make(const TAwakenConfig& skill);
    void UseSkill(const TAwakenSkillRequest& request);

    void PacketPerform_State(TPacket& packet);
    void PacketPerform_Bag(TPacket& packet);
    void PacketPerform_ChangeBag(TPacket& packet);
    void PacketPerform_HeroSkills(TPacket& packet);
    void PacketPerform_Log(TPacket& packet);
    void PacketPerform_Decomposition(TPacket& packet);

    Ref<TUITab> FTab;
    Ref<TUIMoney> FMoney;
    Ref<TProcessorWindowManAwakenPanel> FSearches;
    Ref<TProcessorWindowManChangePanel> FExchanges;
    Ref<TProcessorWindowManCombiningPanel> FSynthesis;
    Ref<TProcessorWindowManSkillPanel> FSkills;

    bool FFound = false; // the next state says what came of a search
};
