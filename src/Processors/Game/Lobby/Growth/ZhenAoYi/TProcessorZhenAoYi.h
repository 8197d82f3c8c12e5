#pragma once

#include "Components/Standard/TUITab.h"
#include "Logics/ZhenAoYi/TZhenAoYiLogicData.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Windows/TUIConfirmOnce.h"

// Reforms the skills of the player's own character. A tab shows the two lines of one kind, each with seven positions.
class TProcessorZhenAoYi : public TProcessorLobbyWindows {
public:
    static constexpr int THREE = 3, SKILL_COUNT = 2; // kinds, and lines of each

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TCell {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Level;
        Ptr<DisplayNode> Current;
        Ref<BitmapNode> Picture;
        Ptr<TSkillReform> Row; // that a click asks for; none: nothing is left
        QString Tip;
    };
    struct TLine {
        Ptr<TextField> SkillName;
        Ptr<DisplayNode> Lock, Skill;
        Ref<BitmapNode> Picture;
        quint32 SkillId = 0;
        TCell Cells[TZhenAoYiLogicData::SEVEN];
    };

    static TZhenAoYiLogicData& Data();
    void UpdateView();
    void UpdateCell(TCell& cell, qint32 talentType, qint32 position);
    TCell& CellOf(const Event& event);
    void Reform(quint32 reform, quint32 replaced); // a skill of the player's
    void CellOnClick(const Event& event);
    void CellOnOver(const Event& event);
    void SkillOnOver(const Event& event);
    void PacketPerform_Get_Info(TPacket& packet);

    Ref<TUITab> FTab;
    TLine FLines[SKILL_COUNT];
    Ptr<TextField> FPoints;
    Ref<TUIConfirmOnce> FConfirm;
};
