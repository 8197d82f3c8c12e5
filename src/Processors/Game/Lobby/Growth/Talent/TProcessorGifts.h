#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPage.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Growth/Talent/GiftPackets.h"

// A list of gifts, two in each row. What they are for is the kind of window.
class TProcessorGifts : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    struct TKind {
        quint32 Module;
        Text Looks;
        quint32 Help;
        quint32 CS_Info, CS_Reward, SC_Info, SC_Reward;
        quint32 Bar = 0, Button = 0; // which glows while a gift waits
    };
    struct TGift { // a row of its table
        QString Caption;
        QList<TFixedAward> Gifts, Topupgifts;
    };
    virtual const TKind& Kind() const = 0;
    virtual TGift GiftOf(quint32 identifier) const = 0;
    virtual bool IsShown(const TLevelGifts& /*gift*/) const { return true; }
    virtual bool IsOffered(const TLevelGifts& /*gift*/) const { return true; }
    virtual void InfoRead(TPacket& /*packet*/) {} // what stands behind the list
    virtual void GiftTaken() {}

    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;
    void ConstructScroolBar(); // the list anew
    QList<TLevelGifts> FLevelGifts;

private:
    struct TRow {
        Ref<TimelineClip> Clip;
        Ptr<TextField> Caption;
        Ref<TUIShowItem> Gifts, Topupgifts;
        TUIButton Reward, TopReward;
        qint32 Identifier = 0;
    };
    void CheckIcon();
    void MakeRow();
    void SetDate(TRow& row, const TLevelGifts& gift);
    void Claim(const Event& event, qint32 kind);
    void ButtonOnReward(Event& event) { Claim(event, TGiftClaim::GIFTS_NORMAL); }
    void ButtonOnTopReward(Event& event) { Claim(event, TGiftClaim::GIFTS_TOPUP); }
    void PacketPerform_Info(TPacket& packet);
    void PacketPerform_Reward(TPacket& packet);

    Ref<TScrollBar> FList;
    std::vector<TRow> FRows; // kept for the next list
};

// For drawing talents.
class TProcessorTalentGifts : public TProcessorGifts {
protected:
    const TKind& Kind() const override;
    TGift GiftOf(quint32 identifier) const override;
    void SkinDispatch(const Skin& skin) override;
    void InfoRead(TPacket& packet) override;

private:
    Ptr<TextField> FCount; // how many times he has
};

// For the talents' level.
class TProcessorTalentLevelGifts : public TProcessorGifts {
protected:
    const TKind& Kind() const override;
    TGift GiftOf(quint32 identifier) const override;
};

// For the heroes' levels, while the event lasts.
class TProcessorHeroLevelGifts : public TProcessorGifts {
protected:
    const TKind& Kind() const override;
    TGift GiftOf(quint32 identifier) const override;
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void InfoRead(TPacket& packet) override;

private:
    void PacketPerform_Open(TPacket& packet);
    Ptr<TextField> FDate;
};

// For the main hero's level, in stages: the next one opens with the last gift of the one before.
class TProcessorLeadLevelGifts : public TProcessorGifts {
protected:
    const TKind& Kind() const override;
    TGift GiftOf(quint32 identifier) const override;
    bool IsShown(const TLevelGifts& gift) const override;
    bool IsOffered(const TLevelGifts& gift) const override;
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void InfoRead(TPacket& packet) override;
    void GiftTaken() override { FPage->SetTotalQuantity(TotalPage()); }

private:
    qint32 TotalPage() const;
    void SetActtext();
    void OnPageChange();
    void PacketPerform_Open(TPacket& packet);

    Ref<TUIPage> FPage;
    Ref<TUIHero> FHero;
    Ptr<TextField> FDesc;
    qint32 FTopupnum = 0;
};
