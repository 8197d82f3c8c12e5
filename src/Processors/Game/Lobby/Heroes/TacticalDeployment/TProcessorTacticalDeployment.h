/*
 * Declares a lobby window that holds one record for each place in the formation, each skill cell
 * and each stored form. Events from the skin come in through the On handlers, with PlaceOf,
 * SkillOf and FormOf to lead from an event back to its place, skill or form. Answers from the
 * server come in through the PerformPacket handlers, so a change has a request side and a reply
 * side.
 */
#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIHeroList.h"
#include "Logics/BloodSoul/DataStructureForBloodSoul.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TacticalDeploymentPackets.h"

class TSkill;

// The formation: which heroes fight, and where each stands. The player also chooses the skill of his own character
// here, and keeps formations to come back to.
class TProcessorTacticalDeployment : public TProcessorLobbyWindows {
public:
    // These size FSkills and FForms, so code that fills or walks those arrays has to stay below
    // them.
    static constexpr int CAPACITY_Skills = 5, CAPACITY_Forms = 3;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void UserUpdateFightingPower();
    void ProcessorChangeSkillReq(const TSkill& skill);
    void AutoSetDeployment(quint32 hero, quint8 place); // for the guide

    // Keeps a list of its own: a later change to the caller's list doesn't show here until it is
    // set again.
    void SetBloodSouls(const QList<DataStructureForBloodSoul>& souls) { FBloodSouls = souls; } // for a tip

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    // Number starts at 0, which is no place in PLACES_Formation and means off the field in
    // TChangePosition.
    struct TPlace {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name;
        Ref<TUIHero> Figure;
        quint8 Number = 0;
    };
    struct TSkillCell {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name;
        Ptr<DisplayNode> Mounted;
    };
    struct TForm {
        Ptr<TextField> Text;
        TUIButton Use;
    };

    static THeros& Team();
    static Ptr<THero> HeroAt(qint32 place);
    static qint32 MaxPointCount(); // heroes in the field
    void UpdateUI();
    void UpdateForms();
    void UseForm(quint32 form); // under the barrier
    void FormChanged(const TFormChanged& answer);
    const TPlace& PlaceOf(const Event& event) const;
    Ptr<TSkill> SkillOf(const Event& event) const;
    quint32 FormOf(const Event& event) const; // its FormId
    void Goto(quint32 type);

    void PlaceOnClick(const Event& event);
    void PlaceOnOver(const Event& event);
    void SkillOnClick(const Event& event);
    void SkillOnOver(const Event& event);
    void ButtonOnUseForm(const Event& event);
    void ButtonOnSaveForm(const Event& event);
    void ButtonOnMilitary();
    void ButtonOnLaboratory();
    void LaboratoryOnOver();
    void ButtonOnMagic();
    void MagicOnOver();
    void ShowLevels(const QStringList& levels);
    void ButtonOnMystic();
    void ButtonOnAwaken();
    void ButtonOnTaboo();

    void PerformPacket_SC_TD_ChangePositionRet(TPacket& packet);
    void PerformPacket_SC_TD_ChangeSkillRet(TPacket& packet);
    void PerformPacket_SC_TD_AutoChangeFormInfo(TPacket& packet);

    Ref<TUIHeroList> FTeam;
    // The place numbers have gaps, 3 being followed by 6, and run up to 13, so they can't serve as
    // indices into these nine records.
    TPlace FPlaces[PLACES_Formation.Count()];
    TSkillCell FSkills[CAPACITY_Skills];
    TForm FForms[CAPACITY_Forms];
    Ptr<TextField> FPower, FCount;
    QList<DataStructureForBloodSoul> FBloodSouls;
    bool FHasChanged = false;
};
