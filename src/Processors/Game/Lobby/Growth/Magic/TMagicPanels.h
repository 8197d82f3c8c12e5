/*
 * Three panels, each drawn from the TMagicData passed to its Update, that hand the player's
 * choices back through std::function members. They hold no link to one another, so their owner
 * decides which one shows and what a click leads to. The owner must fill the callbacks before a
 * click can arrive.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Logics/Magic/TMagicData.h"
#include "Processors/Game/Lobby/Common/Widgets/TStageCards.h"

struct TMewBattle;

// The energies, with the ways to practise them.
class TProcessorWindowMagic : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update(const TMagicData& data);

    std::function<void(quint32 kind, quint32 index, quint32 count)> OnPracticeClick;
    std::function<void()> OnEnterMoutain;
    std::function<void(const QString& text)> OnEffectText; // why it can't be practised

private:
    void ShowMagic(const TUIList::Row& row, quint32 index, const TMagic& magic, const TMagicData& data) const;
    // Calls the callback without a check, and an empty std::function throws
    // std::bad_function_call.
    void ButtonOnMoutain() { OnEnterMoutain(); }
    Ref<TUIList> FMagics;
};

// The mountain, with the stretches of its path.
class TProcessorWindowMoutainMap : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update(const TMagicData& data);

    std::function<void(qint32 level)> EnterLevelOnClick;
    std::function<void()> OnEnterMagicClick;

private:
    void ButtonOnMagic() { OnEnterMagicClick(); }
    Ref<TUIList> FLevels;
};

// The stages of one stretch.
class TProcessorWindowLevels : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update(const TMagicData& data, qint32 level);
    // Dereferences FCards, so it may be called only once that is set.
    TStageCards& Cards() { return *FCards; }

    std::function<void(const TMewBattle& stage)> ChallengeOnClick;

private:
    void ButtonOnClose() { SetVisible(false); }
    Ref<TStageCards> FCards;
};
