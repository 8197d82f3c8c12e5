/*
 * Declares the window with its four panels and what it remembers between a click and the reply.
 * The game data itself isn't kept here but in the AwakenLogicDate behind Data(), so the view can
 * be redrawn from it after a packet. The parts of the skin are empty until SkinDispatch has filled
 * them.
 */
#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Logics/Awaken/AwakenLogicDate.h"
#include "Logics/Awaken/AwakenPackets.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"

// Awakening: searches of three tiers find fragments and skills, fragments are exchanged, skills are made of them, and
// each hero uses one common and one special skill.
class TProcessorWindowManAwaken : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }
    void BackTownDialog() override { Close(); }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // The values also number the tab buttons and the MC_Panel clips in the skin, so the order
    // can't change without it.
    enum TPanel : qint32 { PANEL_Search, PANEL_Exchange, PANEL_Synthesis, PANEL_Skills, PANEL_Count };
    // SkinDispatch looks for as many cell clips, MC_Cell0 to MC_Cell11.
    static constexpr int THREE = AwakenLogicDate::THREE, CELLS = 12;

    static AwakenLogicDate& Data();
    static void Configure();
    static Ptr<struct TAwakenExploration> SearchOf(qint32 tier, bool batch); // the one that comes next
    static QString SearchHint(qint32 tier, bool batch);
    static QString ItemHint(quint32 identifier);

    void OpenPanelByType(qint32 panel);
    void UpdateView();
    void UpdateCells();
    void UpdateLog();
    QList<quint32> ItemsOfPanel() const;

    void SearchOnClick(const Event& event);
    void SearchOnOver(const Event& event);
    void Search(quint32 identifier);
    void ConfirmationOnCancel();
    void ExchangeOnClick(const Event& event);
    void CellOnClick(const Event& event);
    void CellOnOver(const Event& event);
    void ShowHint(const QString& text);
    void Close() { Ask(&TLobbyParameters::OnReturnMainScene); }

    void PacketPerform_State(TPacket& packet);
    void PacketPerform_Bag(TPacket& packet);
    void PacketPerform_ChangeBag(TPacket& packet);
    void PacketPerform_HeroSkills(TPacket& packet);
    void PacketPerform_Search(TPacket& packet);
    void PacketPerform_Exchange(TPacket& packet);
    void PacketPerform_OnOffSkill(TPacket& packet);
    void PacketPerform_Synthesis(TPacket& packet);
    void PacketPerform_Log(TPacket& packet);
    void PacketPerform_Decomposition(TPacket& packet);
    void Gained(const QString& name, TPacket& packet);

    struct TCell {
        Ptr<TimelineClip> Clip;
        Ptr<TextField> Name, Count;
        // 0 for a cell past the end of the list.
        quint32 Identifier = 0;
    };
    qint32 CellOf(const Event& event) const;

    Ref<TUITab> FTab;
    Ref<TUIHeroList> FHeros;
    Ref<TUIPage> FPage;
    std::array<Ptr<TimelineClip>, PANEL_Count> FPanels;
    Ptr<TimelineClip> FCellList;
    std::array<TUIButton, THREE * 2> FSearches; // single and batch of each tier
    std::array<TUIButton, THREE> FExchanges;
    std::array<TCell, CELLS> FCells;
    Ptr<TextField> FLog;

    Ref<TUIWindowConfirmation> FConfirmation;
    // Indexed like FSearches: true sends a gold search of that kind without a question. Unmounting
    // doesn't clear it.
    std::array<bool, THREE * 2> FWithoutAsking{};
    qint32 FAsked = -1; // which of them the confirmation is about
    quint32 FSearch = 0;
    // Kinds 0 to 2 in the order sent; each reply takes the first.
    QList<qint32> FExchangesSent;
    // The last request; its reply is applied from here.
    TAwakenSkillRequest FSkillRequest;
    // Name of the skill last asked for, shown when the reply comes.
    QString FSynthesis;
};
