#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUISlot.h"
#include "Components/Standard/TUITab.h"
#include "Logics/Inventories/TInventorySamples.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The old mall. Whatever is bought of its goods, here or elsewhere, is bought through it.
class TProcessorMall : public TProcessorLobbyWindows {
public:
    using TResult = std::function<void(qint32 result)>;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    void ProcessorMallOnBuy(quint32 count, const TInventorySample& sample, TResult callback = nullptr);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    struct TCell {
        Ptr<TimelineClip> Clip, HotOrNew;
        Ref<TUISlot> Slot;
        Ptr<TextField> Name, Price;
    };
    void PacketPerform_SC_Buy(TPacket& packet);
    void TabOnSwitch(qint32 index);
    void PageOnChange(qint32) { ShowPage(); }
    void ShowPage();
    void CellOnClick(Event& event);
    void UpdateMoney();

    struct TPending {
        quint32 Identifier = 0;
        TResult Callback;
    };
    QList<TPending> FOnMallBuy; // whoever waits for a result, in the order of their purchases
    TInventorySamples FInventorySamples, FShown;
    std::vector<TCell> FCells;
    Ref<TUITab> FTab;
    Ref<TUIPage> FPage;
    Ptr<TextField> FGold, FGiftCertificate;
};
