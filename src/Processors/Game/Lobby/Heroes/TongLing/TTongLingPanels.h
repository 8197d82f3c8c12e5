#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Processors/Game/Lobby/Heroes/TongLing/TongLingPackets.h"

struct TPurchase;
struct TBB_Train;

// What the pages of the beasts' window ask of it.
struct TTongLingActions {
    std::function<void(const QString&)> TraceMsg;                                   // a floating text
    std::function<void(const TPurchase&, std::function<void()>)> Pay;               // with gold
    std::function<void(const QString& question, std::function<void()>)> Ask;        // before what can't be undone
    std::function<void(const TBeastKey&)> Release, TakeOut, Hurry, Finish, Collect; // one beast
    std::function<void(const TBeastTrain&)> Train;
    std::function<void(const TBeastWash&)> Wash, KeepWash;
    std::function<void(const TBeastDevour&)> Devour;
    std::function<void(const TBeastEvolve&)> Evolve;
    std::function<void(const TBeastFeed&)> Feed;
    std::function<void(quint32)> BuyBeast, BuyStones, OpenLastCell; // a row of the tables
    std::function<void()> UpgradeContract;
    std::function<void(int view)> ShowPanelByType; // rapid training and back
    std::function<void(int tab)> Goto;
    std::function<void()> OpenShop; // the mall
};

// A page of the beasts' window.
class TTongLingPanel : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    static QList<TTongLingRecord>::iterator Find(const TBeastKey& key);
    // A place for a beast: who is there, a paw where one can be put, or a padlock.
    static void ShowCell(const Skin& cell, const TTongLingRecord* beast, bool open);

protected:
    static QList<TTongLingRecord>& Records();
    static void ShowPicture(const Skin& cell, const TTongLingRecord* beast); // "MC_Pic" and "TF_Level"
    void ShowPrices(quint32 silver, quint32 gold) const; // these settings, on "Btn_Silver" and "Btn_Gold"
    const TTongLingActions* FActions = nullptr;
};

// Who stands in the formation, what that gives, and the contract.
class TPressorTongLingBattle : public TTongLingPanel {
public:
    static constexpr int CAPACITY_Cells = 5;
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    void Refresh(const QList<quint32>& open);
    void UpdateAttUI();
    void UpdateContract();

private:
    void CellOnClick(const Event& event); // takes him out
    void ButtonOnContract() { FActions->UpgradeContract(); }
};

// Everything of one beast.
class TPressorTongLingAnimal : public TTongLingPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    void SetMsg(const TTongLingRecord* beast);

private:
    void ButtonOnRelease();
    TBeastKey FBeast;
};

// Training takes its time.
class TPressorTongLingCultivate : public TTongLingPanel {
public:
    static constexpr int CAPACITY_Cells = 4;
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    void Refresh();
    void UpdateTimes();                                      // each frame
    bool CanTake(int cell) const;                            // open, and nobody trains there
    void ChooseMode(const TTongLingRecord& beast, int cell); // then it begins

private:
    void Button(const Event& event);
    void ModeOnClick(const Event& event);
    void ButtonOnOption();
    void ShowMode();
    void ShowFinish(const Skin& cell, bool shown) const;
    Ptr<TBB_Train> WayOf(int mode) const; // how the chosen beast trains in it
    void ButtonOnNoMode() { In().Clip(u"MC_Mode"_s)->SetVisible(false); }
    void ButtonOnOneKey() { FActions->ShowPanelByType(0); }
    TBeastKey FBeast;
    qint32 FKind = 0;
    quint32 FCell = 0, FOption = 0;
    qint64 FShownAt = 0;
    double FLeft = 0; // of the two buttons of a cell
};

// Becoming another kind, and the shop for the points that this brings.
class TPressorTongLingEvolve : public TTongLingPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    void SetMsg(const TTongLingRecord* beast);
    void SetPoint(quint32 points);

private:
    void ButtonOnShop();
    void ButtonOnMall() { FActions->OpenShop(); }
    void UpdateShop();
    TBeastKey FBeast;
    quint32 FPoints = 0;
    Ref<TUIList> FTargets, FShop;
};

// Washing the attributes.
class TPressorTongLingPractice : public TTongLingPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    void SetMsg(const TTongLingRecord* beast);
    void Updata();

private:
    void Wash(quint32 way);
    void ButtonOnSilver() { Wash(WAY_Silver); }
    void ButtonOnGold() { Wash(WAY_Gold); }
    void ButtonOnKeep() { FActions->KeepWash({FBeast, 1}); }
    void ButtonOnDrop() { FActions->KeepWash({FBeast, 0}); }
    void ButtonOnDevour() { FActions->Goto(5); }
    TBeastKey FBeast;
};

// One beast devours another and grows.
class TPressorTongLingDevour : public TTongLingPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    void SetMsg(const TTongLingRecord& beast, int slot);
    void Reset();

private:
    void Update();
    void Devour(quint32 way);
    void ButtonOnSilver() { Devour(WAY_Silver); }
    void ButtonOnGold() { Devour(WAY_Gold); }
    void ButtonOnPractice() { FActions->Goto(4); }
    TBeastKey FSlots[2];
};

// Experience at once, for stones, which can be bought.
class TProcessorTuFeiPeiYang : public TTongLingPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const TTongLingActions* actions);
    void UpdateView();
    void SetStoneShop(bool open);

private:
    void ButtonOnBack() { FActions->ShowPanelByType(1); }
    void ButtonOnBuy() { FActions->ShowPanelByType(2); }
    void ButtonOnShopClose() { FActions->ShowPanelByType(0); }
    Ref<TUIList> FBeasts, FOffers;
};
