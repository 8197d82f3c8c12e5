#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTwoHeros.h"

// The formation, beside a boss who doesn't fight everybody: heroes take their places, swap what they wear, and come
// back from the hostel. It only asks for that; the plate says when something has changed.
class TUIFormation : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void UpdateWindow();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void UpdatePlaces();
    void ResetSkill();
    void UpdateHostel();
    void PlaceOnClick(qint32 place);
    void ButtonOnSwap();
    void OneKeySwap(quint32 first, quint32 second);
    void TakeBackHero(quint32 hero); // from the hostel

    Ref<TUIHeroList> FTeam;
    Ref<TUIList> FPlaces, FSkills, FHostel;
    Ref<TProcessorWindowTwoHeros> FSwap;
    Ptr<TextField> FPower;
};
