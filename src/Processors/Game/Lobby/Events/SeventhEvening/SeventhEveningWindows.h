#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/Title/TTitles.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

class TExchangeItem;
class TSeventhEvening;

// What the feast of the seventh evening opens beside itself. Each shows the feast as it is when it opens.
class TSeventhEveningWindow : public TProcessorSubWindow {
public:
    static constexpr quint32 RESOURCESID_SWF_SEVENTHEVENING = 0x07004100;

    void UpdateUI() {
        if (FClip && Visible()) Show(Feast());
    }

protected:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters, const QString& looks);
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    virtual void Show(const TSeventhEvening& feast) = 0;

    static TSeventhEvening& Feast();
    Ref<TUIList> MakeList(const Skin& skin, const QString& part, const QString& row);
};

// Who has won the most magpies, and what the best ones get.
class TProcessorSeventhEveningRank : public TSeventhEveningWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void Show(const TSeventhEvening& feast) override;

private:
    void TitleHintOnOver(const Event& event);
    QHash<const EventTarget*, Ref<TTitle>> FTitles; // by where they stand
    Ref<TUIList> FPlayers, FGifts;
};

// The shop: magpies for things.
class TProcessorWindowSeventhEveningExchange : public TSeventhEveningWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    std::function<void(const Ref<TExchangeItem>& goods)> OnExchange;
    std::function<void()> OnShowRecruit; // a look at the hero or the pet of the feast

protected:
    void SkinDispatch(const Skin& skin) override;
    void Show(const TSeventhEvening& feast) override;

private:
    void ButtonOnHero() { OnShowRecruit(); }
    Ref<TUIList> FGoods;
    Ptr<TextField> FMagpie;
    TUIButton FHero;
};

class TProcessorWindowSeventhEveningDesc : public TSeventhEveningWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);

protected:
    void Show(const TSeventhEvening& feast) override;
};

// What the player has found in his balloons.
class TProcessorWindowSeventhEveningLog : public TSeventhEveningWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void Show(const TSeventhEvening& feast) override;

private:
    Ref<TUIList> FLines;
};
