#pragma once

#include "Components/Standard/TUIButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/TProcessorGame.h"

class TEffectCoordinateParameters;
class TEffectTextParameters;

// Where a new player chooses a role, whether it is a man or a woman, and a name. Beside it a list of names, all made
// up, tells who else is on the way into the game.
class TProcessorCreateRole : public TProcessorGame {
public:
    std::function<void(TProcessorCreateRole*, const QString& text, const TEffectTextParameters*,
                       const TEffectCoordinateParameters*)>
        OnEffectText; // a floating text for the owner to show

    void Construct(TUIComponent* parent);
    void LogicsPerform() override;
    void ProcessorResize() override;

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIWait() override;
    void ResourcesPerform_UIDispatch() override;
    void ResourcesPerform_UILocations() override;

private:
    static constexpr qint32 Num = 3; // roles to choose from
    using TClips = std::array<Ptr<TimelineClip>, Num>;

    void ConstructSkin();
    void ConstructVirtualNames();
    void PlayVirtualNames();
    QString GenerateName(bool man) const;
    QString AnyName() const;
    void SuggestName();

    void NinjaOver(PointerEvent& event);
    void NinjaOut();
    void NinjaClick(PointerEvent& event);
    void GenderOver(PointerEvent& event);
    void GenderOut(PointerEvent& event);
    void GenderDown(PointerEvent& event);
    void Select(qint32 role, quint32 gender);
    void NameOnKey(KeyEvent& event);
    void ButtonCreateRoleOnClick();

    void PacketPerform_SC_CreateCharRet(TPacket& packet);
    void ReportCreated();
    void EffectGenerateText(const QString& text);

    Ref<DisplayContainer> MC_LandingInterface;
    TUIButton FBtn_CreateRole, FBtn_RandomName;
    Ptr<TextField> FTF_UserName, FTF_VirtualName;
    TClips FNinjaVec, FNinjaSelectVec;                 // the roles, and the light on the one under the pointer
    std::array<TClips, 2> FEffectPlayer;               // by gender: the light on the one that is chosen
    std::array<Ptr<TimelineClip>, 2> FGenderSelectVec; // by gender
    qint32 FCurFrame = 1;
    quint32 FGender = 0;

    QString FSuggested;             // the name that was offered last
    QStringList FVirtualNames;      // the lines to come, the first of which show
    QStringList FTempVirtualNamesA; // the names that were there at first: they are taken
    qint32 FStrDelayReferenceTick = 0, FStrIntervalReferenceTick = 0;
};
