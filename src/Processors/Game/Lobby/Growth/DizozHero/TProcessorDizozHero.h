#pragma once

#include "Components/Standard/TUIShowItem.h"
#include "Components/Standard/TUITab.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Processors/Game/Lobby/Common/THeroCards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

struct THeroEnlistRequest {
    qint8 Kind = 0;   // of payment, as the tabs have them: 1 goods, 2 what the original hero takes
    quint32 Hero = 0; // a ChangeHero row
    template <class V> void Fields(V& v) { v("Kind", Kind)("Hero", Hero); }
};

// Heroes become their higher selves here, for goods.
class TProcessorDizozHero : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void ChatOptionsSetup(TChatOptions& options) override;

    void UpdateDizozHeroUI(); // something was bought elsewhere

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void Update();
    void CardOnChoose(quint32 hero);
    void ButtonOnEnlist();
    void ButtonOnBuy();
    void ButtonOnClose() { BackTownDialog(); }
    void BuyGoodsRet(qint32 result);
    void HeroSLevel_SC_Enlist(TPacket& packet);
    QList<TFixedAward> Needs() const;
    Ptr<TFixedAward> Lacking(QList<TFixedAward>& needs) const;

    quint32 FHero = 0; // chosen: a ChangeHero row
    Ref<THeroCards> FCards;
    Ref<TUITab> FTab;
    Ref<TUIShowItem> FNeeds;
    TUIButton FEnlist, FBuy;
};
