/*
 * Declares the lobby window for the gates and the training, which switches between two panels of
 * one skin. The handlers of clicks send requests, the handlers of packets store the answers in the
 * logic data, and the Update methods draw from there. The window itself keeps just its clips and
 * the view: the chosen gate, its page and the node for which it last turned.
 */
#pragma once

#include "Logics/Jorvane/TJorvaneLogicData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TUIMoney.h"

// The gates of Jorvane. Points open their nodes one after the other; training at the cliffs brings chests, which can be
// doubled for gold.
class TProcessorWindowManJorvane : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }
    void BackTownDialog() override { Close(); }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static constexpr int EIGHT = 8; // gates
    static constexpr int NODES = 12, KINDS = 3, CHESTS = 4;

    static TJorvaneLogicData& Data();
    void OpenPanel(bool training);
    void UpdateMap();
    void UpdateTraining();
    void UpdateIcon();
    void PlayerEffect(); // the chests come

    void ButtonOnMap();
    // The panel has to open first, since AskServer asks for the chests only while the training
    // panel is visible.
    void ButtonOnTraining() {
        OpenPanel(true);
        AskServer();
    }
    void ButtonOnBuy();
    void ButtonOnTrain(const Event& event);
    void ButtonOnClaim(const Event& event);
    void GateOnClick(const Event& event);
    void GateOnOver(const Event& event);
    void NodeOnClick(const Event& event);
    void NodeOnOver(const Event& event);
    void ChestOnOver(const Event& event);
    void Close() { Call(&TLobbyParameters::OnReturnMainScene); }

    void PacketPerform_Mission(TPacket& packet);
    void PacketPerform_OpenGates(TPacket& packet);
    // This and Bought are handed to FQuestions along with their requests, unlike the PacketPerform
    // methods, which are registered for good.
    void Trained(const TJorvaneChestsPacket& chests);
    void Bought();
    void PacketPerform_BlastDouble(TPacket& packet);
    void PacketPerform_BlastAward(TPacket& packet);
    void PacketPerform_HeroTalent(TPacket& packet);

    // Chests leave the identifier at 0, as they are looked up by position.
    struct TPart {
        Ptr<TimelineClip> Clip;
        Ptr<TextField> Name;
        quint32 Identifier = 0; // the row that it shows
    };
    template <size_t N> void BindParts(const Skin& skin, const QString& name, std::array<TPart, N>& parts);
    template <class Parts> static qint32 IndexOf(const Parts& parts, const Event& event);

    Ptr<TimelineClip> FMap, FTraining;
    Ptr<TextField> FPoints, FAttempts;
    std::array<TPart, EIGHT> FGates;
    std::array<TPart, NODES> FNodes;
    std::array<TPart, CHESTS> FChests;
    std::array<Ptr<TimelineClip>, CHESTS> FEffects;
    Ref<TUIMoney> FMoney;
    std::array<TUIButton, KINDS> FTrain, FClaim;
    std::array<Ptr<TextField>, KINDS> FCosts;
    // Both count from 0, while the numbers and labels in the tables count from 1.
    qint32 FGate = 0, FPage = 0;
    std::optional<quint32> FTurnedFor; // the last open node for which the map has turned to the next gate
};
