#pragma once

#include "Logics/Characters/THeros.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TCharacter;
class TProcessorWindowHeros;
class TProcessorWindowTitle;
class TProcessorWindowTwoHeros;
struct THeroDismountPacket;
struct THeroMountPacket;

// The player's heroes: what they wear, what they can do, who stays. Whatever any screen has a hero put on or take off
// goes through here, and so does each request for fresh attributes, also while the window is closed.
class TProcessorHeros : public TProcessorLobbyWindows {
public:
    TProcessorHeros();
    ~TProcessorHeros() override;
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

    // Putting on and taking off. An item goes to the slot of its second category.
    void Perform_CS_MountEquipment(quint32 hero, quint32 identifier0, quint32 identifier1);
    void Perform_CS_DismountEquipment(quint32 hero, const QList<quint8>& slots);
    void ProcessorOnMountTalisman(quint32 hero, quint32 identifier0, quint32 identifier1) {
        Perform_CS_MountEquipment(hero, identifier0, identifier1);
    }
    void ProcessorOnDismountTalisman(quint32 hero, quint32 categorySecond) {
        Perform_CS_DismountEquipment(hero, {quint8(categorySecond)});
    }

    // Attributes. The replies come through the account.
    void UpdateHeroBaseAttributeReq(quint32 hero);
    void UpdateHerosBaseAttributeReq();
    void UpdateMagic() { UpdateHerosBaseAttributeReq(); }
    void UpdateCharacterBaseAttribute(); // a reply has come
    void UpdateAllHeroEquipmentMountedSuitCount();

    // What has changed elsewhere.
    void UpdateCharacterInventory(); // the bag
    void UserUpdateCharBaseInfo();
    void UpdateMainHeroSkill();
    void UpdateTitle(quint32 title = 0);
    void UpdateLittlePet(quint32 pet = 0);
    void ResetHeros(); // the hostel has answered a dismissal

    // Shows the item's tab at the next opening.
    void UseInventory(TInventory* item);

    // Of its pages.
    void ProcessorOnDismiss(quint32 hero);
    void ProcessorOnEquipTitle(quint32 title);
    void AKeySwapOnClick();
    void InheritOnClick();
    void ProcessorOnOpenTitleManage();
    void OpenJadeFun();
    void GoWing();
    void GoAccessoryPanel();
    void GoSoulFormation();
    void GoToHerosFightWindow();
    void ProcessorOnBuyPlace();
    void ProcessorOnChangeSkill(quint32 hero, quint32 skill);
    void ProcessorOnUseExperience(quint32 hero, const TInventory& scroll);
    TProcessorWindowHeros* ProcessorWindowHeros() const { return FWindowHeros.Get(); }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static constexpr int CAPACITY_BaseAttributes = 6;
    using TAttributes = std::array<qint32, CAPACITY_BaseAttributes>;
    struct TWornKind;

    void ProcessorWindowHerosOnClose();
    void UpdateTitles();
    void ProcessorOnExchange(quint32 first, quint32 second);
    void ProcessorOnInherit(quint32 from, quint32 to);

    // TProcessorHeros_Packets.cpp
    void Mounted(const THeroMountPacket& mount);
    void Dismounted(const THeroDismountPacket& dismount);
    void PerformPacket_SC_Heros_OneKeySwap(TPacket& packet);
    void PerformPacket_SC_Heros_Pvp(TPacket& packet);
    void PerformPacket_SC_Heros_DeleteHero(TPacket& packet);
    void PerformPacket_SC_Heros_Inherit(TPacket& packet);
    void MountedOnChange();
    void SetBtnLock();

    // TProcessorHeros_Attributes.cpp
    static TAttributes AttributesOf(const THero& hero);
    void ProcessorBaseAttributesCache(quint32 hero);
    void ProcessorBaseAttributesCompare();
    void ProcessorBaseAttributesEffect(const TAttributes& differences);

    TCharacter* FCharacter = nullptr;
    quint32 FHeroID = 0; // whose things were changed last, or who was sent away
    quint32 FTabIndex = 0;
    bool FIsOneKeySwap = false; // what is gained and lost isn't told meanwhile
    Held<TInventory> FUseInventory;
    struct TSnapshot { // before the change
        quint32 Hero = 0;
        TAttributes Attributes{};
    };
    std::optional<TSnapshot> FSnapshot;

    Ref<TProcessorWindowHeros> FWindowHeros;
    Ref<TProcessorWindowTwoHeros> FWindowOneKeySwap, FWindowExpInherit;
    Ref<TProcessorWindowTitle> FWindowTitle;
};
