/*
 * Shows a list of heroes and passes the player's choice to fight one, or to leave, on through the
 * callbacks OnFight and OutDoor. It keeps only a pointer to the list given to Construct, so that
 * list must outlive the view. Whoever changes it has to call UpdataDoorHeroList to redraw the
 * rows. The view starts hidden.
 */
#include "Processors/Game/Lobby/CityDefend/TProcessorWindowDoorHeroList.h"

#include "Resources/Strings/STRING_CITYDEFEND.h"

void TProcessorWindowDoorHeroList::Construct(TUIComponent* owner, DisplayContainer* clip,
                                             const TCityDefendHeros& heros) {
    TLobbyView::Construct(owner, clip);
    FHeros = &heros;
    FRows = Create<TUIRows>(this);
    FRows->OnShow = [this](const Skin& row, qint32 index) {
        // Used without a test, as UpdateUI is given Count() and rows are meant only for heroes
        // that exist.
        const auto hero = FHeros->At(index);
        row.Text(u"TF_Name"_s)->SetText(hero->UserName);
        row.Text(u"TF_Level"_s)->SetText(STRING_CITYDEFEND::FORMAT_Level.Arg(hero->UserLevel));
    };
    FRows->OnButton = [this](const QString&, qint32 index) {
        if (const auto hero = FHeros->At(index); hero && OnFight) OnFight(*hero);
    };
    FRows->Perform_UIDispatch(clip);
    Parts().Text(u"TF_Empty"_s, FEmpty);
    Parts().Button<&TProcessorWindowDoorHeroList::ButtonOutOnClick>(u"Btn_Out"_s);
    SetVisible(false);
}

void TProcessorWindowDoorHeroList::UpdataDoorHeroList() {
    FRows->UpdateUI(FHeros->Count());
    FEmpty->SetVisible(FHeros->Count() == 0);
}

void TProcessorWindowDoorHeroList::FightFirst() {
    // Takes index 0 as if its button had been pressed. Without a hero there, or without a
    // callback, nothing happens.
    if (const auto hero = FHeros->At(0); hero && OnFight) OnFight(*hero);
}

void TProcessorWindowDoorHeroList::ButtonOutOnClick() {
    SetVisible(false);
    if (OutDoor) OutDoor();
}
