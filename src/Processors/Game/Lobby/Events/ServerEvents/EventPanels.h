/*
 * Declares the panels of the server events, one class for each kind of part, all built on
 * TEventPanel. Each finds its controls in SkinDispatch and fills them from the part in Update.
 * Buttons turn into deeds through Do, with a price worked out by Of where the deed costs
 * something. Gifts, shop and tickets also override ShowTimes, and the fish pond overrides Perform
 * and SetVisible.
 */
#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Logics/Exercise/Pool/TPoolUINews.h"
#include "Processors/Game/Lobby/Events/Exercise/FishGame/TFishGameFish.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TEventPanel.h"

class TUIHero;

// A panel for each kind of part.

class TEventGifts : public TEventPanel {
public:
    void ShowTimes() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    void Take(const TBaseBox& box);

    Ref<TUIList> FBoxes;
    Ptr<TextField> FTotal, FCode;
    Ptr<TimelineClip> FCodeField;
};

class TEventShop : public TEventPanel {
public:
    void ShowTimes() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    void Buy(const TBaseBox& box);
    // The refresh goes the same way as other deeds, with BOX_Fresh in the place where a deed's
    // target is given.
    void ButtonOnFresh() { Do(TEventDeed::BOX_Fresh, Of(FPart->FreshPrice)); }

    Ref<TUIList> FBoxes;
    Ptr<TextField> FTotal, FNext;
    TUIButton FFresh;
};

class TEventHeroes : public TEventPanel {
protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    Ref<TUIList> FBoxes;
    // The key is the address of the place, so a place that is filled again can find the figure it
    // already has.
    std::map<const DisplayNode*, Ref<TUIHero>> FFigures; // by their places
    Ptr<TextField> FTotal;
};

class TEventBoard : public TEventPanel {
protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    void Open(qint32 cell);
    // Opens everything in one deed: COUNT_All stands in for a number, and the price is the part's
    // More.
    void ButtonOnAll() { Do(0, Of(FPart->More), TEventDeed::COUNT_All); }

    Ref<TUIList> FCells, FPrizes;
    Ptr<TextField> FPrice, FGains;
    TUIButton FAll;
};

class TEventSigns : public TEventPanel {
protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    qint32 Missed() const; // the first day that can be made up for; -1: none
    // Reads through Day without a check, so the button may be on only while the part has a day to
    // sign.
    void ButtonOnSign() { Do(*FPart->Day); }
    // Looks for the day again at the click, and relies on the button being off while Missed
    // returns -1.
    void ButtonOnLate() { Do(Missed(), Of(FPart->Price)); }

    Ref<TUIList> FDays;
    TUIButton FSign, FLate;
};

class TEventTasks : public TEventPanel {
protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    Ref<TUIList> FTasks;
    Ptr<TextField> FTotal;
};

// A game that gives one of its prizes.
class TEventDraw : public TEventPanel {
protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    void Play(qint32 gold, qint32 count);
    // One play costs GoPrice and many cost the part's More, but both go through Play, so what
    // holds for a play belongs there.
    void ButtonOnOne() { Play(GoPrice(), 1); }
    void ButtonOnMore() { Play(Of(FPart->More), TEventDeed::COUNT_All); }
    void ShowProgress();

    Ref<TUIList> FPrizes;
    Ptr<TimelineClip> FGauge;
    Ptr<TextField> FPrice, FGains, FProgress;
    TUIGaugeHorizontal FBar;
    TUIButton FOne, FMore;
    // Starts as null and 0, so it matches no part before a prize is won. The part is kept along
    // with the prize so that another part's draw does not show it as its own.
    std::pair<const TEventPart*, qint32> FWon; // the last prize, and of which part
};

// Fish that swim through a pond, to be caught with a click.
class TEventFish : public TEventPanel {
public:
    void SetVisible(bool visible) override;
    void Perform() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    // The fish and its picture are kept in one record, so that they come and go together.
    struct TSwimming {
        Ref<TFish> Fish;
        Held<TFishGameFish> Sprite;
    };
    void AddFish();
    void WaterOnClick(const Event& event);

    Ptr<TimelineClip> FWater;
    Ptr<TextField> FPrice, FGains;
    // The order has to follow the drawing order, as a click should meet the uppermost fish first.
    std::vector<TSwimming> FFish; // the last one lies on top
    qint64 FNextFish = 0;
};

// A draw of numbers from a pool of gold.
class TEventTickets : public TEventPanel {
public:
    void ShowTimes() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    Ref<TUIList> FNumbers;
    Ptr<TextField> FPool, FNext, FBought, FPrice;
};

class TEventLadder : public TEventPanel {
protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    Ref<TUIList> FPlaces;
    Ptr<TextField> FOwn;
    Ptr<DisplayNode> FEmpty;
};

class TEventNews : public TEventPanel {
protected:
    void SkinDispatch(const Skin& skin) override;
    void Update() override;

private:
    void ShowLines();

    Ref<TUIPage> FPage;
    Ptr<TimelineClip> FPlace;
    Ptr<DisplayNode> FEmpty;
    std::vector<Held<TUIBaseNews>> FLines;
};
