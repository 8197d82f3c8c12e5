#pragma once

#include "Components/Standard/TUIShowItem.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

// The base of what the world map and the stages open on themselves. It stands in the middle of the stage and keeps the
// pointer from what lies below.
class TNodalWindow : public TProcessorLobbyWindow {
public:
    std::function<void(const TPurchase& purchase, std::function<void()> paid)> OnPay; // for those that sell something

    void Construct(TProcessorLobbyModule* plate, const QString& className);

protected:
    virtual void SkinDispatch(const Skin& skin) = 0;
    Ref<TUIShowItem> MakeShowItems(const Skin& skin, const QString& part, qint32 count); // with their tooltips
    void ShowPlace(qint32 picture);                                                      // in the part MC_Place
    void ShowStars(qint32 stars);                                                        // in MC_Star_0 to 2
    void Tell(const QString& text) { FPlate->ProcessorsOnEffectText(this, text, nullptr, nullptr); }

    TProcessorLobbyModule* FPlate = nullptr;
    Ref<DisplayContainer> FClip;

private:
    static constexpr int STARS = 3;
    Ref<BitmapNode> FPlace;
    Ptr<TimelineClip> FStars[STARS];
};
