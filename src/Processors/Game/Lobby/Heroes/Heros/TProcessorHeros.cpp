/*
 * Runs the heroes' window and the three beside it, for the swap between two heroes, passing
 * experience on and titles. Clicks become questions or packets to the server; answers and the news
 * of SLobbyNews come back to methods that redraw what is open. The news is heard from Construct
 * on, but the windows exist only after SkinDispatch, so the handlers here check FWindowHeros
 * before they use it. A title or pet that changes meanwhile is kept in FCharacter.
 */
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowHeros.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTitle.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTwoHeros.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TProcessorTacticalDeployment.h"
#include "Processors/Game/Lobby/Items/SpecialJade/TSpecialJade.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_HEROS.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 RESOURCESID_Swf_Heros = 0x07000000 + CONST_MODULES::MODULE_Heros;
constexpr quint32 TUTORIAL_Open = 500, TUTORIAL_Close = 502;
constexpr quint32 STATUS_Hostel = 1;
constexpr qint32 STAGE_PetFormation = 3; // of the pet's window
} // namespace

TProcessorHeros::TProcessorHeros() = default;
TProcessorHeros::~TProcessorHeros() = default;

void TProcessorHeros::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SLobbyNews->Money.Hear<&TProcessorHeros::UserUpdateCharBaseInfo>(this);
    SLobbyNews->Items.Hear<&TProcessorHeros::UpdateCharacterInventory>(this);
    SLobbyNews->Title.Hear<&TProcessorHeros::UpdateTitle>(this);
    SLobbyNews->LittlePet.Hear<&TProcessorHeros::UpdateLittlePet>(this);
    SLobbyNews->Hero.Hear<&TProcessorHeros::UpdateHeroBaseAttributeReq>(this);
    SLobbyNews->HeroValues.Hear<&TProcessorHeros::UpdateCharacterBaseAttribute>(this);
    SetUIModuleID(CONST_MODULES::MODULE_Heros);
    SetLooks(RESOURCESID_Swf_Heros, u"MC_Heros"_s);
    FCharacter = SLogicsCore->Character().Get();
}

void TProcessorHeros::SkinDispatch(const Skin& skin) {
    using T = TProcessorHeros;
    FWindowHeros = Create<TProcessorWindowHeros>(this, skin.Clip(u"MC_Main"_s), Overlayers());
    skin.Button<&T::ProcessorWindowHerosOnClose>(u"MC_Main/Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"MC_Main/Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Heros);
    // One class serves for the swap and for passing on experience; the callback for the click
    // makes the difference.
    FWindowOneKeySwap = Create<TProcessorWindowTwoHeros>(this, skin.Clip(u"MC_OneKeySwap"_s));
    FWindowOneKeySwap->ExchangeOnClick = Bind<&T::ProcessorOnExchange>(this);
    // ProcessorOnExchange sets the flag, and closing the window ends it.
    FWindowOneKeySwap->OnClose = [this] { FIsOneKeySwap = false; };
    FWindowExpInherit = Create<TProcessorWindowTwoHeros>(this, skin.Clip(u"MC_ExpInherit"_s));
    FWindowExpInherit->ExchangeOnClick = Bind<&T::ProcessorOnInherit>(this);
    FWindowTitle = Create<TProcessorWindowTitle>(this, skin.Clip(u"MC_Title"_s));
    FWindowTitle->OnEquipTitle = Bind<&T::ProcessorOnEquipTitle>(this);
}

void TProcessorHeros::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_Heros);
    // Without an argument it is tab 0, to which Unmount sets it back.
    if (arguments.BytesAvailable()) FTabIndex = arguments.Read<quint32>();
    UpdateAllHeroEquipmentMountedSuitCount();
    FWindowHeros->SetBtnLock();
    FWindowHeros->Update(FTabIndex);
    // After Update, so that the item's tab wins over FTabIndex. The wish holds for one opening and
    // is then cleared.
    if (FUseInventory) FWindowHeros->ShowTabOf(*FUseInventory);
    FUseInventory = nullptr;
    TutorialNextStep(TUTORIAL_Open);
}

void TProcessorHeros::AskServer() { UpdateHerosBaseAttributeReq(); }

void TProcessorHeros::Unmount() {
    FTabIndex = 0;
    // Otherwise the windows beside it would still be open the next time. Before SkinDispatch there
    // are none.
    if (FWindowHeros) {
        FWindowHeros->Reset();
        FWindowOneKeySwap->Close();
        FWindowExpInherit->Close();
        FWindowTitle->SetVisible(false);
    }
    TProcessorLobbyWindows::Unmount();
}

void TProcessorHeros::ProcessorWindowHerosOnClose() {
    ProcessorClose();
    TutorialNextStep(TUTORIAL_Close);
}

void TProcessorHeros::UseInventory(TInventory* item) {
    // To be called before the window opens, as MountPerform uses it up. Other kinds of items
    // change nothing, so an earlier wish stays.
    if (dynamic_cast<TEquipment*>(item) || dynamic_cast<TAppliance*>(item)) FUseInventory = item;
}

void TProcessorHeros::Perform_CS_MountEquipment(quint32 hero, quint32 identifier0, quint32 identifier1) {
    // Taken before the question, while the hero still has his old values. A refusal drops the
    // snapshot, as he keeps them.
    ProcessorBaseAttributesCache(hero);
    FQuestions
        .Ask(HeroMount, {hero, identifier0, identifier1}, [this](const THeroMountPacket& mount) { Mounted(mount); })
        .Over([this] { SetBtnLock(); })
        .Refused([this](quint32) { FSnapshot.reset(); });
}

void TProcessorHeros::Perform_CS_DismountEquipment(quint32 hero, const QList<quint8>& slots) {
    ProcessorBaseAttributesCache(hero);
    // All the slots go in one question, with Extra as 0. The snapshot is handled as for mounting.
    FQuestions
        .Ask(HeroDismount, {hero, 0, slots}, [this](const THeroDismountPacket& dismount) { Dismounted(dismount); })
        .Over([this] { SetBtnLock(); })
        .Refused([this](quint32) { FSnapshot.reset(); });
}

void TProcessorHeros::UpdateCharacterInventory() {
    // A closed window can skip this: MountPerform updates it when it opens.
    if (FWindowHeros && Visible()) FWindowHeros->UpdateCharacterInventory();
}
void TProcessorHeros::UserUpdateCharBaseInfo() {
    if (!FWindowHeros || !Visible()) return;
    FWindowHeros->Update();
    if (FWindowTitle->Visible()) UpdateTitles();
}
void TProcessorHeros::UpdateMainHeroSkill() { UserUpdateCharBaseInfo(); }

// One in place of the other: below it, he would find the heroes as they were.
void TProcessorHeros::AKeySwapOnClick() {
    FWindowExpInherit->Close();
    FWindowOneKeySwap->Open(FCharacter->Heros);
}
void TProcessorHeros::InheritOnClick() {
    FWindowOneKeySwap->Close();
    FWindowExpInherit->Open(FCharacter->Heros);
}

void TProcessorHeros::ProcessorOnExchange(quint32 first, quint32 second) {
    FIsOneKeySwap = true;
    SNetworkCore->PacketSend(PACKETID_CS_Heros_OneKeySwap, first, second);
    FWindowOneKeySwap->Open(FCharacter->Heros); // a second click would swap them back
}
void TProcessorHeros::ProcessorOnInherit(quint32 from, quint32 to) {
    const auto giver = FCharacter->Heros.GetHeroByIdentifier(from), heir = FCharacter->Heros.GetHeroByIdentifier(to);
    // If either id no longer finds a hero, nothing is asked.
    if (!giver || !heir) return;
    // The main hero can receive experience but not give it.
    if (giver == FCharacter->MainHero()) return EffectGenerateText(STRING_HEROS::STRING_OwnExperience);
    const QString question =
        STRING_HEROS::FORMAT_Inherit.Arg(giver->Name, THero::GetLevelStrByLevel(giver->Level), heir->Name);
    // Keeps the ids and not the heroes, who may be gone by the time the player answers.
    Ask(question, [from, to] {
        SNetworkCore->PacketSendOnce(PACKETID_CS_Heros_Inherit, THeroInheritRequest{0, from, to});
    });
}

// The hostel takes him in, and answers with ResetHeros.
void TProcessorHeros::ProcessorOnDismiss(quint32 hero) {
    FHeroID = hero;
    // Nothing is changed here: the hero stays in the window until ResetHeros.
    SNetworkCore->PacketSend(PACKETID_CS_NinjaHostel_HeroStatus_Req, hero, STATUS_Hostel);
}
void TProcessorHeros::ResetHeros() {
    if (FWindowHeros) {
        SetBtnLock();
        FWindowHeros->Update();
    }
}

// Whoever looks at his titles knows of the new one: the button in the bar stops glowing.
void TProcessorHeros::UpdateTitles() {
    FWindowTitle->UpdateAllTitles();
    SLogicsCore->Titles()->HasNewTitle = false;
    ProcessorOnCheckIconStatus(POSITION_Function, TYPE_Function_Heros, false);
    FWindowHeros->UpdateTitle();
}
// Opening the titles is enough for a new one to count as seen, through UpdateTitles; news that
// comes while they are open does the same.
void TProcessorHeros::ProcessorOnOpenTitleManage() {
    FWindowTitle->SetVisible(true);
    UpdateTitles();
}
void TProcessorHeros::ProcessorOnEquipTitle(quint32 title) {
    SNetworkCore->PacketSend(PACKETID_CS_Title_EquipTitle_Req, title);
}

void TProcessorHeros::UpdateTitle(quint32 title) {
    if (const auto hero = FCharacter->MainHero()) UpdateHeroBaseAttributeReq(hero->Identifier());
    FCharacter->TitleId = title;
    // The id is stored by now, so a window that is created later still finds it.
    if (!FWindowHeros) return;
    FWindowHeros->UpdateTitle();
    if (FWindowTitle->Visible()) UpdateTitles();
}
// As for the title: id and attributes are brought up to date with or without a window, and the
// window's UpdateTitle serves for the pet as well.
void TProcessorHeros::UpdateLittlePet(quint32 pet) {
    if (const auto hero = FCharacter->MainHero()) UpdateHeroBaseAttributeReq(hero->Identifier());
    FCharacter->LittlePetId = pet;
    if (FWindowHeros) FWindowHeros->UpdateTitle();
}

void TProcessorHeros::OpenJadeFun() { Open<SpecialJade::TSpecialJade>(); }
void TProcessorHeros::GoWing() { GotoShortcut(POSITION_Activity, TYPE_Activity_Wing); }
void TProcessorHeros::GoAccessoryPanel() { GotoShortcut(POSITION_Activity, TYPE_Activity_BloodFete); }
// The third argument takes the player to stage 3 of the pet's window and not just to the window.
void TProcessorHeros::GoSoulFormation() {
    GotoShortcut(POSITION_Function, TYPE_Function_SummonPet, STAGE_PetFormation);
}
void TProcessorHeros::GoToHerosFightWindow() { GotoShortcut(POSITION_Activity, TYPE_Activity_GroupBattle); }

// The others fight with what they have.
void TProcessorHeros::ProcessorOnChangeSkill(quint32 hero, quint32 identifier) {
    const auto main = FCharacter->MainHero();
    // Checked by id, so only the main hero's skills can be changed from here; for the others a
    // text says so.
    if (!main || main->Identifier() != hero) return EffectGenerateText(STRING_HEROS::STRING_OwnSkill);
    const auto formation = Feature<TProcessorTacticalDeployment>();
    // The change itself is left to the tactical deployment. Without that feature or without such a
    // skill nothing happens.
    if (const auto skill = main->SkillActivedByID(identifier); skill && formation)
        formation->ProcessorChangeSkillReq(*skill);
}
