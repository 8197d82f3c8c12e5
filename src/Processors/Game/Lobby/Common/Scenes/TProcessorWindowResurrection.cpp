/*
 * Keeps a fallen or resting player waiting until his time is up or his payment is confirmed; both
 * ways end in Finish, while ResurrectionClick only asks for the payment and leaves the window
 * open.
 */
#include "Processors/Game/Lobby/Common/Scenes/TProcessorWindowResurrection.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_WALKABLESCENES.h"

using namespace STRING_WALKABLESCENES;

void TProcessorWindowResurrection::Construct(TUIComponent* owner, DisplayContainer* clip, qint32 cooldown) {
    TLobbyView::Construct(owner, clip);
    Parts().Text(u"TF_Caption"_s, FCaption);
    Parts().Text(u"TF_Time"_s, FTime);
    Parts().Text(u"TF_Cost"_s, FCost);
    Parts().Button<&TProcessorWindowResurrection::ResurrectionClick>(u"Btn_Resurrection"_s);
    FCoolDown = Create<TTimeCoolDown>(quint32(cooldown));
    SLogicsCore->Character()->TimeCoolDowns.Add(FCoolDown);
    SetVisible(false);
}

void TProcessorWindowResurrection::StartCountdown(quint32 seconds, quint32 cost, bool dead) {
    FCoolDown->SetTimingTime(seconds);
    FPrice = cost;
    FCaption->SetText(dead ? STRING_Dead : STRING_Resting);
    FTime->SetText(QString::number(seconds));
    FCost->SetText(QString::number(cost));
    SetVisible(true);
    SetDead(dead);
    // Last, because ResurrectionClick does nothing while the window is hidden and compares his
    // gold with FPrice.
    if (FIsAutoGoldResurgence) ResurrectionClick();
}

void TProcessorWindowResurrection::SetDead(bool dead) {
    FDead = dead;
    if (ShowBack) ShowBack(dead);
}

void TProcessorWindowResurrection::Stop() {
    SetVisible(false);
    SetDead(false);
}

void TProcessorWindowResurrection::Finish() {
    // Time running out and the server's answer may both come; whichever is second finds the window
    // hidden, so OnTimeOver is called once for a wait.
    if (!getBoo()) return;
    Stop();
    if (OnTimeOver) OnTimeOver();
}

void TProcessorWindowResurrection::ResurrectionClick() {
    if (!getBoo()) return;
    // Gold equal to the price is enough: at a price of 100, 100 pays and 99 goes to Goldlack.
    const auto& pay = SLogicsCore->Character()->CreditGold() >= FPrice ? OnResurrection : Goldlack;
    if (pay) pay();
}

void TProcessorWindowResurrection::Update() {
    if (!getBoo()) return;
    FTime->SetText(QString::number(FCoolDown->TimingTime()));
    if (FCoolDown->TimingTime() == 0) Finish();
}
