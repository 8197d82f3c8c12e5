#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/SixFairy/SixFairyPackets.h"
#include "Processors/Game/Lobby/Trials/SixFairy/TProcessorWindowSixFairy.h"

// The six fairies: practice makes the heroes stronger step by step, and battles lead up a ladder of stages whose reward
// is collected once a day.
class TProcessorWindowSixFairyMain : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void BattleEnd(const TBattleResult& result) override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    using TView = TProcessorWindowSixFairy;

    void GoldPracticehFun(qint32 type);
    void BreakThroughFun(qint32 type);
    void Practice(qint32 type);
    void Breakthrough(qint32 type);
    void GetAwardFun();
    void SixFairyManChangeStatue(quint32 statue);
    void Btn_enterFun();

    void Staged(const TSixFairyStages& stages);
    void Practiced(const TSixFairyPracticed& practiced);
    void Collected(const QList<TRewardPacket>& rewards);
    void PacketPerform_ZeroReset(TPacket& packet);
    void CheckIcon();

    QString CostOf(qint32 type) const;
    QString ItemName(qint32 index) const; // of what a practice and a breakthrough take
    // What a breakthrough from the current step costs; none when no more is told of it.
    Value GoldPrice() const { return FGOLDBREAKTHROUGH_PRICE[FData.CurPetPosition - 1]; }
    Value MaterialPrice() const { return FBLOODSOUL_BreakthroughMaterial_PRICE[FData.CurPetPosition - 1]; }

    SixFaryAllDataBase FData;
    Ref<TView> FView;
    qint32 FBatchCount = 0, FUnitPrice = 0;
    Value FGOLDBREAKTHROUGH_PRICE, FBLOODSOUL_BreakthroughMaterial_PRICE;
};
