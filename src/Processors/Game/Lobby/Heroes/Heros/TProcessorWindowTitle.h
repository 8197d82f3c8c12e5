#pragma once

#include "Components/Standard/TUIPage.h"
#include "Logics/Title/TTitles.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

// The titles that the player has. One of them is worn.
class TProcessorWindowTitle : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);

    std::function<void(quint32 title)> OnEquipTitle; // 0 takes it off
    void UpdateAllTitles();

    static QString Describe(const TTitle& title); // marked up

private:
    struct TRow {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Source, Values;
        TUIButton Equip;
    };
    void ButtonOnEquip(const Event& event);

    std::vector<TRow> FRows;
    Ref<TUIPage> FPage;
};
