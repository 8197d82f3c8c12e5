#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/Pet/TPetStages.h"

struct TPetMonster;
struct TPetTrained;
struct TSoulTrained;

// The player's pet, in five pages: training, looks, soul, soul formations, and the looks that come for an item.
class TProcessorPet : public TProcessorLobbyWindows {
public:
    static constexpr quint32 RESOURCESID_PET = 0x07000033;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

    TProcessorWindowPetLevel* ProcessorWindowPetLevel() const { return FLevel; } // the guide points at it

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum TStage : qint32 { STAGE_Level, STAGE_ChangeBody, STAGE_Soul, STAGE_Formation, STAGE_Summon, STAGE_Count };

    void InfoCame(const TPetRecord& record);
    void ShowStage();
    void ItemTabOnSwitch(qint32 index);
    void TabOnOver(qint32 index, bool enabled);
    void FormationTabOnOver();

    void TrainPet(quint8 kind, quint16 count);
    void Trained(const TPetTrained& trained);
    QString FloatingWord() const;
    void ProcessorTrainSoul(quint16 count);
    void SoulTrained(const TSoulTrained& trained);
    QString SoulFloatingWord(const TPetMonster& monster) const;
    void ChangePet(quint32 image);
    void Relax();
    void UnLuck();
    void Command(quint32 command, quint32 formation);
    void Summon(quint32 image);

    Ref<TUITab> FTab;
    TProcessorWindowPetLevel* FLevel = nullptr;
    TProcessorWindowChangeBody* FChangeBody = nullptr;
    TProcessorWindowTrainPetSoul* FSoul = nullptr;
    TProcessorWindowSoulFormation* FFormation = nullptr;
    TProcessorWindowSummonPet* FSummon = nullptr;
    TPetStage* FStages[STAGE_Count] = {};
    Ptr<TimelineClip> FOrnaments[2]; // they come in beside the title
    quint32 FTabIndex = 0;
    quint32 FSoulID = 0, FlightTemp = 0; // the last one seen, and the highest one reached
    quint32 FCanSeeLevel = 0, FCanClickLevel = 0;
};
