#pragma once

#include "Components/Standard/TUIPanel.h"
#include "Logics/DatebaseVO/VO/BloodRows.h"
#include "Processors/Game/Lobby/Common/Widgets/TStageCards.h"
#include "Processors/Game/Lobby/Trials/BloodSoulPurgatory/BloodSoulPackets.h"

// The circles of the purgatory, each a ladder of stages that ends with a clearing one.
class TBloodSoulLadder : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void CustomBack(quint32 stage); // passed last
    void SetGetStuffBtn(bool waits) { FReward.SetEnabled(waits); }

    std::function<void(qint32 circle)> OnCircle;
    std::function<void()> OnSouls, OnReward, OnChange;

private:
    void ButtonOnSouls() { OnSouls(); }
    void ButtonOnReward() { OnReward(); }
    void ButtonOnChange() { OnChange(); }

    Ref<TUIList> FCircles;
    TUIButton FReward;
};

// The stages of a circle.
class TBloodSoulStages : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void CustomBack(quint32 stage);
    void SetInstance(qint32 circle) { FCircle = circle; } // from 0
    void SetIsWin(std::optional<bool> won);               // of the battle that he comes from
    TStageCards& Cards() { return *FCards; }

    std::function<void()> OnFight, OnBack;

private:
    void ButtonOnBack() { OnBack(); }

    qint32 FCircle = 0;
    Ref<TStageCards> FCards;
};

// Souls grow by practice, for silver or gold.
class TBloodSoulPracticePanel : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update(const TBloodSouls& souls, quint32 stage);
    void SetPractising(bool practising); // nothing else can be begun meanwhile

    std::function<void(const TBloodSoulPractice&)> OnPractice;
    std::function<void(const QString& price)> OnHint;
    std::function<void()> OnHintOut, OnBack;

    static Ptr<TBloodSoul_Attr> NextLevel(const TBloodSoul& soul);

private:
    void ShowSoul(const TUIList::Row& row, const TBloodSoul& soul);
    void ButtonOnOver(const Event& event) { OnHint(FPrices.value(event.CurrentTarget)); }
    void ButtonOnOut() { OnHintOut(); }
    void ButtonOnBack() { OnBack(); }

    TBloodSouls FSouls;
    quint32 FStage = 0;
    bool FPractising = false;
    Ref<TUIList> FList;
    QHash<const EventTarget*, QString> FPrices;
};

// Items against items.
class TWindowBloodSoulChange : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void SetCustomId(quint32 stage);
    TUIList& Offers() { return *FOffers; }

    std::function<void(const TBloodSoulOffer&)> OnChoose;

private:
    void ButtonOnClose() { SetVisible(false); }
    Ref<TUIList> FOffers;
};
