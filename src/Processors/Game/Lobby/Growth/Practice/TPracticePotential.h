#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIItemGrid.h"
#include "Logics/Characters/THero.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Windows/TUIWindowEditor.h"

class BitmapNode;
class TOverlayers;

// Turns items into the potential of a hero. What is chosen stays in the backpack until the server has taken it; here
// it counts as used.
class TPracticePotential : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips);

    std::function<void(const QString&)> OnEffectText;

    void SetHero(THero* hero); // or none; another one begins with nothing chosen
    void UpdateHero();
    void UpdateItems(); // the backpack has changed
    void Open();        // from the first page on
    void Clear();       // nothing is chosen any more

private:
    struct TChoice {
        Held<TInventory> Item;
        quint32 Count = 0;
    };
    quint32 Chosen(const TInventory& item) const;
    quint32 Left(const TInventory& item) const;
    qint64 ChosenExperience() const;
    quint32 Usable(const TInventory& item) const; // how much of it the hero can still take in
    QString Refusal() const;                      // why that is nothing
    void Choose(TInventory& item, quint32 count);
    void UpdateChoices();

    void ItemOnClick(TInventory& item, TUISlot*);
    void ChoiceOnClick(TInventory& item, TUISlot*);
    void EditorOnOK(TUIWindowEditor* editor);
    void ButtonUseOnClick();

    Held<THero> FHero;
    QList<TChoice> FChoices;
    Ref<TUIItemGrid> FItems, FSelection;
    Ref<TUIWindowEditor> FEditor;
    BitmapNode* FFace = nullptr;
    TUIExperienceBar FExperience, FExperienceToCome;
};
