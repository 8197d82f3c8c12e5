#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIHero.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

struct TSpecialStone;
class BitmapNode;

namespace SpecialJade {
// The one jade that grows with the player and is seen on him in the city.
class TSpecialJade : public TProcessorLobbyWindows {
public:
    static constexpr qint32 BTN_TYPE_COST_COUNT = 4, ATTR_COUNT = 7;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void UpdateView();
    void UpdateCostItem();
    void UpdateButtons(const TSpecialStone* next);
    void ShowLook(); // as he wears it
    qint32 Stage() const { return FLevel / 100'000 % 10; }

    qint32 CostIndexOf(const Event& event) const;
    void CostOnClick(const Event& event);
    void CostOnOver(const Event& event);
    void ActivityOnOver();
    void ButtonOnActivity();
    void ButtonOnPreview();

    void PerformPacket_SC_Load_User_Ret(TPacket& packet);
    void PerformPacket_SC_Level_Up_Ret(TPacket& packet);
    void PerformPacket_SC_Active_Ret(TPacket& packet);

    qint32 FExp = 0, FLevel = 0, FUseCount = 0; // the level is a row; coin level-ups of today
    Ptr<TSpecialStone> FRow;                    // of the level; none until the server has said it
    bool FIsClickPre = false;
    quint32 FJadeEffectPicID = 0;

    Ptr<TextField> FExpText, FItemNum, FLevelName;
    Ptr<TimelineClip> FStage, FEnd;
    std::array<Ptr<TextField>, ATTR_COUNT> FCurrent, FNext;
    std::array<TUIButton, BTN_TYPE_COST_COUNT> FCosts;
    TUIButton FActivity, FPreview;
    TUIExperienceBar FBar;
    TUISlot* FItemBox = nullptr;
    Ref<TUIHero> FHero;
    Ref<BitmapNode> FPicture;
};
} // namespace SpecialJade
