/*
 * Declares the window for the points of a single star. The owner sets OnClick, opens the window
 * through UpdateSubPoint, and calls UpdateUI when the stars have changed.
 */
#pragma once

#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/TNijiaStarAtom.h"

// The points of one star of a hero.
class TProcessorWindowMainPoint : public TProcessorSubWindow {
public:
    // May stay empty; a click then does nothing.
    std::function<void(const TNijiaStarAtom& point)> OnClick;

    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void UpdateSubPoint(THero& hero, qint32 star); // and opens it
    void UpdateUI();
    Ptr<THero> Hero() const; // none: he has left
    qint32 Star() const { return FStar; }

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // Pointers to the parts of one point in the skin.
    struct TPoint {
        Ptr<TimelineClip> Clip, Look;
        Ptr<TextField> Name, Cost;
    };
    TNijiaStarAtom PointOf(const Event& event) const;
    void PointOnClick(Event& event);
    void PointOnOver(Event& event);

    // An identifier rather than a pointer, so that a hero who leaves meanwhile is noticed by
    // Hero().
    quint32 FHero = 0;
    qint32 FStar = 0;
    QList<TPoint> FPoints;
    Ptr<TextField> FTitle, FDesc;
};
