#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/Mentorship/MentorshipPackets.h"
#include "Logics/Mentorship/TMentorship.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Masters and disciples. Who wins against another player has him for a disciple, who brings experience until he is
// released, rescued or wins his freedom back. It has a main view and three that take its place.
class TProcessorMentorship : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Interactions = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void UpdateUI();

protected:
    void PacketRegisterRoutines() override;
    void PacketPerform(TPacket& packet) override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

    // The same between servers has a model, packets and looks of its own.
    struct TKind {
        quint32 BattleType = 0, HelpTips = 0;
        QString PlayerLooks;
        bool GuildHelps = true; // one rescues members of the guild, and is helped by them
    };
    virtual TKind Kind() const;
    virtual TMentorship& Model();
    virtual quint32 Packet(quint32 mentorship) const { return mentorship; }

    TDisciple* DiscipleOf(const Event& event); // whose card the button is on

private:
    enum TView { VIEW_Main, VIEW_Arrest, VIEW_Interaction, VIEW_Rescue, VIEW_Count };
    struct TCard {
        Ptr<DisplayContainer> Clip, Face;
        Ptr<TextField> Name, Level, Exp, Work;
        TUIButton Draw, Interaction;
    };
    struct TList { // players, and what is done with the one who is chosen
        quint32 Command, Asks, Answers;
        Text Caption;
    };

    void ShowView(TView view);
    void BackToMain();
    void UpdateTimes();
    void UpdateLog();
    void OpenPlayers(TView view, const TList& list);
    void Command(quint32 command, quint32 id0 = 0, quint32 id1 = 0, quint32 detail = 0);
    void PayFor(quint32 command, quint32 question, quint32 cost, const TDisciple& disciple = {});
    void OpenRescue(const TList& list);
    void OpenInteraction(quint32 id0, quint32 id1);
    void StartBattle();
    quint32 TakeExp(quint32 total); // what has been gained

    void ButtonOnArrest();
    void ButtonOnRescue();
    void ButtonOnSOS();
    void ButtonOnResist();
    void ButtonOnRedeem();
    void ButtonOnDraw(const Event& event);
    void ButtonOnSqueeze(const Event& event);
    void ButtonOnDrawAll(const Event& event);
    void ButtonOnRelease(const Event& event);
    void ButtonOnInteraction(const Event& event);
    void ButtonOnMaster();
    void ButtonOnTalk();
    void ButtonOnWatch(const Event& event);
    void ButtonOnChoose(const Event& event);

    void PacketPerform_LoadBaseData(TPacket& packet);
    void PacketPerform_InteractionLog(TPacket& packet);
    void PacketPerform_ArrestDisciple(TPacket& packet);
    void PacketPerform_Intercation(TPacket& packet);
    void PacketPerform_Rescue(TPacket& packet);
    void PacketPerform_GetExp(TPacket& packet);
    void PacketPerform_Release(TPacket& packet);
    void PacketPerform_Redeem(TPacket& packet);
    void PacketPerform_Command(TPacket& packet) { Succeeded(packet); }
    void PacketPerform_Resist(TPacket& packet);
    void PacketPerform_SOS(TPacket& packet);

    Ptr<DisplayNode> FViews[VIEW_Count];
    std::vector<TCard> FCards;
    Ptr<TextField> FStanding, FToday, FLogText;
    TUIButton FWatchMaster, FTalk, FArrest, FSOS, FResist, FRedeem;
    Ref<TUIList> FLists[VIEW_Count]; // of the arrest and of the rescue
    TUIButton FChoices[CAPACITY_Interactions];

    quint32 FListCommand = 0;  // what the list that is open is for
    quint32 FShownTime = 0;    // the server's
    TMentorshipPlayer FTarget; // of the interaction
    TInteractionLog FLog;
};
