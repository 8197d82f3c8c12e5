#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Foundation/Common/THint.h"
#include "Logics/Pet/TPet.h"

struct TPetImage;
struct TPurchase;

// A page of the pet's window. It draws from the pet, and asks the window for what the player wants.
class TPetStage : public TUIPanel {
public:
    std::function<void(const TPurchase&, std::function<void()> paid)> OnPay; // with gold
    std::function<void(const QString& question, std::function<void()> agreed)> OnAsk;
    std::function<void(const THint&)> HintOnOver;
    std::function<void()> HintOnOut;

protected:
    static TPet& Pet();
    void TellOf(const QString& name, const QString& description) const; // beside the pointer
};

// Its level: training, rest, and the next form once all stars are there.
class TProcessorWindowPetLevel : public TPetStage {
public:
    static constexpr quint16 TIMES[] = {1, 50, 200, 500, 1000};

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update();
    void SetBtDisable(bool enabled); // the buttons, while a request is out

    std::function<void(quint8 kind, quint16 count)> TrainPet;
    std::function<void()> OnRelax, OnUnLuck;

private:
    void ButtonOnTrain(quint8 kind);
    void ButtonOnTimes();
    void FigureOnOver();
    void FigureOnOut() { HintOnOut(); }
    void ButtonOnSilver() { ButtonOnTrain(0); }
    void ButtonOnGold() { ButtonOnTrain(1); }
    void ButtonOnRelax() { OnRelax(); }
    void ButtonOnUnLuck() { OnUnLuck(); }
    size_t FTimes = 0;
    TUIButton FButtons[4];
    Ref<TUIHero> FFigure;
};

// The looks that it can take on. Some come for an item.
class TProcessorWindowChangeBody : public TPetStage {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void UpdateBox();
    std::function<void(quint32 image)> OnChoose, OnSummon;

protected:
    struct TLook {
        TPetImage* Image = nullptr;
        bool Open = false;
    };
    virtual QList<TLook> Looks() const;

private:
    void Button(const TUIList::Row& row, const TLook& look);
    Ref<TUIList> FList;
    std::vector<Ref<TUIHero>> FFigures; // one for each row
};

// Only those that come for an item. No tab leads there.
class TProcessorWindowSummonPet : public TProcessorWindowChangeBody {
protected:
    QList<TLook> Looks() const override;
};

// Its soul, which grows through six series of monsters.
class TProcessorWindowTrainPetSoul : public TPetStage {
public:
    static constexpr quint32 SOULS = 18300000, SERIES = 1000, CAPACITY_Series = 6;
    static constexpr quint16 TIMES[] = {1, 10, 50};

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void SetOpenLevel(qint32 revivals) { FOpenLevel = revivals; }
    void UpdateSoul();
    void SetBtDisable(bool enabled);
    bool LighBoo = false; // the soul has reached a new step: its monster lights up once

    std::function<void(quint16 count)> OnClickTrainSoul;

private:
    void ButtonOnTrain(const Event& event);
    void SeriesOnOver(const Event& event);
    void SeriesOnOut() { HintOnOut(); }
    qint32 FOpenLevel = 0;
    TUIButton FButtons[std::size(TIMES)];
    TEffectBaseGlow FGlow;
};

// The formations in which its soul stands behind the team.
class TProcessorWindowSoulFormation : public TPetStage {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void UpdateUI();

    std::function<void(quint32 command, quint32 formation)> OnGetBox;
    std::function<void()> GotoAddSoul;
    std::function<void(quint32 formation)> OnShowSkills;
    std::function<void()> OnHideSkills;

private:
    void IconOnOver(const Event& event);
    void IconOnOut() { OnHideSkills(); }
    Ref<TUIList> FList;
    std::vector<quint32> FShown; // the formation of each row
};
