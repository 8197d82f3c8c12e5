#pragma once

#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

class BitmapNode;

// The last look before the fight: who stands where, against whom. The captain may still let two members change places.
class TProcessorWindowBattleReady : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);

    std::function<void()> StartBattleOnClick;
    std::function<void(qint32 operation, quint32 seat, quint32 target)> ExchangePosition;

    void Update(); // also while it is open

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    struct TFace {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name;
        BitmapNode* Picture;
    };
    void BindFace(const Skin& skin, const QString& part, TFace& face);
    void Show(TFace& face, const QString& name, quint32 head);
    void ButtonOnStart() { StartBattleOnClick(); }
    void ButtonOnSwap(const Event& event);

    static constexpr int CAPACITY_Armies = 6;
    TFace FMembers[TRoomPlayers::CAPACITY], FArmies[CAPACITY_Armies];
    TUIButton FSwaps[TRoomPlayers::CAPACITY - 1], FStart;
    Ptr<TextField> FNote;
};
