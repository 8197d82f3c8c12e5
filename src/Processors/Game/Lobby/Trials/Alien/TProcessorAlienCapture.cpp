/*
 * Draws up to three aliens of a level into fixed clips and turns a press on a clip back into the
 * alien's identifier, which goes to ClickFun.
 */
#include "Processors/Game/Lobby/Trials/Alien/TProcessorAlienCapture.h"

void TProcessorAlienCapture::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    for (int i = 0; i < CAPACITY_Aliens; ++i)
        In().Clip(u"MC_Alien_%1"_s.arg(i))->OnPress<&TProcessorAlienCapture::AlienOnClick>(this);
}

void TProcessorAlienCapture::SetCaptureIndex(qint32 map) {
    In().Clip(u"MC_Map"_s)->GoToAndStop(map);
    for (int i = 0; i < CAPACITY_Aliens; ++i) In().Clip(u"MC_Alien_%1/MC_Look"_s.arg(i))->GoToAndStop(map);
}

void TProcessorAlienCapture::setAlienCatureInfo(const QList<const TAlien*>& aliens) {
    // Position i belongs to clip i, which is how AlienOnClick finds the alien again.
    FIdentifiers.clear();
    for (int i = 0; i < CAPACITY_Aliens; ++i) {
        TimelineClip* clip = In().Clip(u"MC_Alien_%1"_s.arg(i));
        // Past the end of the list this gives null, so with two aliens the third clip is hidden.
        const TAlien* alien = aliens.value(i);
        clip->SetVisible(alien);
        if (!alien) continue;
        FIdentifiers += alien->Identifier;
        // Locked aliens stay clickable, so that the window can tell who has to be beaten first.
        clip->SetButtonMode(alien->Status != TAlienState::STATUS_Defeated);
        const Skin part = In().In(u"MC_Alien_"_s, i);
        part.Text(u"TF_Name"_s)->SetText(alien->Row->NamePart);
        part.Clip(u"MC_Defeated"_s)->SetVisible(alien->Status == TAlienState::STATUS_Defeated);
        part.Clip(u"MC_Lock"_s)->SetVisible(alien->Status == TAlienState::STATUS_Locked);
        // Only an alien that can be fought now is shown at full strength.
        part.Clip(u"MC_Look"_s)->SetAlpha(alien->Status == TAlienState::STATUS_Waiting ? 1 : 0.45);
    }
}

void TProcessorAlienCapture::AlienOnClick(const Event& event) {
    for (int i = 0; i < FIdentifiers.size(); ++i)
        if (In().Clip(u"MC_Alien_%1"_s.arg(i)) == event.CurrentTarget) return ClickFun(qint32(FIdentifiers[i]));
}
