#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Growth/Wuxing/WuxingPackets.h"
#include "Rendering/Overlayers/TOverlayerHint.h"

// The five elements of the heroes: points activate them, practice raises their levels.
class TProcessorWuxing : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TCard { // of an element, one in each tab
        Ptr<TimelineClip> Practice, Mark;
        Ptr<TextField> Points, Level, Exp;
        TUIButton Add, Activate, LevelUp;
    };
    static quint32 LevelOf(quint32 experience);
    const TWuXingHero* Hero() const; // the one that shows
    void OnTabChange(qint32 index);
    void UpdateInterface();
    void UpdateHero(TPacket& packet);

    void ButtonOnClick(Event& event);
    void LevelOnMove(Event& event);
    void LevelOnOut();
    void PacketPerform_Info(TPacket& packet);

    QList<TWuXingHero> FHeros;
    Ref<TUITab> FTab;
    Ref<TUIPage> FPage;
    Ref<TOverlayerHint> FNow, FNext; // what an element's level does
    Ptr<TimelineClip> FActivation, FPractice;
    Ptr<TextField> FName, FPoints;
    TCard FCards[TWuXingHero::ELEMENTS];
};
