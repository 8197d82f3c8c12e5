#pragma once

#include "Logics/GeneralStar/TEsotericPoints.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TCharacter;

// The star maps of the main hero, whose points are lit one after the other. Each strengthens the heroes or teaches a
// skill, and with each map the main hero's quality grows.
class TProcessorGeneralStar : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Points = 15; // of a map

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static TCharacter& Character();
    static Ptr<TEsotericPoint> NextPoint(); // none: all are lit
    static QString Gains(const TEsotericPoint& point);
    Ptr<TEsotericPoint> PointOf(const Event& event) const;

    void CheckPopTip(); // can the next point be lit?
    void ShowMap(qsizetype index);
    void UpdateUI();
    void FlySkill(const TEsotericPoint& point);
    void SetQuality(const TEsotericPoint& lit);

    void PointOnClick(Event& event);
    void PointOnMove(Event& event);
    void ButtonOnLight();
    void ButtonOnLeft() { ShowMap(FMap - 1); }
    void ButtonOnRight() { ShowMap(FMap + 1); }
    void ButtonOnBigDipper();
    void ButtonOnReform();
    void ButtonOnUndertown();

    void PacketPerform_Point(TPacket& packet);
    void PacketPerform_AwakenSoul(TPacket& packet);

    QList<quint32> FMaps; // their numbers
    qsizetype FMap = 0;   // the one that shows
    quint32 FTipped = 0;  // the point that the player was told of
    Ptr<TimelineClip> FSky, FPoints[CAPACITY_Points];
    Ref<TEsotericPoint> FShown[CAPACITY_Points];
    Ptr<TextField> FTitle, FDesc, FNext, FGain, FCost, FSoul, FAwakenSoul;
    TUIButton FLeft, FRight, FLight;
};
