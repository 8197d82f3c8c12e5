#pragma once

#include "Components/Standard/TUIButton.h"
#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIShowItem.h"
#include "Logics/Wing/TWing.h"
#include "Processors/Game/Windows/TUIBaseWindow.h"

class BitmapNode;
class Skin;

// The wings themselves, moving, in a part of a clip.
class TWingPicture {
public:
    void SetResource(DisplayContainer* holder);
    void SetTexture(quint32 texture) { FTexture = texture; } // 0: none
    void Update() const;                                     // once a frame

private:
    Ref<BitmapNode> FBitmap;
    quint32 FTexture = 0;
};

// A page of the wings' window.
class TUIWingPanel : public TUIBaseWindow {
protected:
    static TWing& Wing();
};

// Raises the level.
class TUIWingStrengthen : public TUIWingPanel {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void LogicsPerform() override { FPicture.Update(); }

private:
    void ButtonOnStrengthen(const Event& event);

    TWingPicture FPicture;
    TUIExperienceBar FBar;
    std::array<TUIButton, 3> FButtons; // coin, gold, automatic
};

// Pages of cards with a picture, a name, a text, items and up to two buttons.
class TUIWingCards : public TUIWingPanel {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void LogicsPerform() override;

protected:
    struct TCard {
        QString Name, Text;
        quint32 Texture = 0;
        QStringList Actions = {};
        bool Enabled = true;
        TInventories Items = {};
        quint32 Boss = 0;
    };
    virtual QList<TCard> Cards() = 0;
    virtual void CardOnClick(qint32 index, qint32 action) = 0;
    virtual QString Subscript(const TInventory& item) const { return u"%1"_s.arg(item.Quantity); }
    void UpdateTexts(); // alone: the rest stays as it is

private:
    static constexpr qint32 CAPACITY_Items = 4;
    struct TPlace {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Text;
        TWingPicture Picture;
        Ref<TUIHero> Boss; // only stages have one
        std::array<TUIButton, 2> Buttons;
        double Left; // of the first one
        Ref<TUIShowItem> Items;
        Ptr<DisplayContainer> Row; // of the items
        double RowLeft;            // if it is full
        double HalfSlot;           // further right for each that is missing
    };
    void ButtonOnClick(const Event& event);

    std::vector<TPlace> FPlaces;
    Ref<TUIPage> FPage;
};

// Other looks, for a time.
class TUIWingTransform : public TUIWingCards {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void LogicsPerform() override; // the time that is left

protected:
    QList<TCard> Cards() override;
    void CardOnClick(qint32 index, qint32 action) override;
    QString Subscript(const TInventory& item) const override;

private:
    quint32 FSecond = 0;
    void ButtonOnHide();
    TUIButton FHide;
};

// The chapters of the trial.
class TUIWingCampaign : public TUIWingCards {
protected:
    QList<TCard> Cards() override;
    void CardOnClick(qint32 index, qint32 action) override;
};

// The stages of one chapter, which are won in their order.
class TUIWingBattleStage : public TUIWingCards {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void SetData(quint32 chapter) { FChapter = chapter; }

protected:
    QList<TCard> Cards() override;
    void CardOnClick(qint32 index, qint32 action) override;

private:
    void ButtonOnReset();
    void ButtonOnBack();
    quint32 NextStage() const;
    Ptr<TWingChapter> Chapter() const;

    quint32 FChapter = 0;
    TUIButton FReset;
};
