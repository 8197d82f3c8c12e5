/*
 * Lists the heroes who can still become another hero, shows what the chosen change costs and sends
 * the request for it. FHero, the chosen row's identifier, and the tab index are the state the rest
 * is worked out from. Tab switches, card clicks, purchases and a successful reply lead back to
 * Update, which rebuilds the cards, costs and buttons from the character's current data. The skin
 * must be dispatched before that, since Update uses the controls created there.
 */
#include "Processors/Game/Lobby/Growth/DizozHero/TProcessorDizozHero.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Resources/Constants/CONST_INVENTORY.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_SUPERHERO.h"

using namespace CONST_NETWORK;
using namespace STRING_SUPERHERO;

namespace {
constexpr quint32 RESOURCESID_Swf_DizozHero = 0x07000000 + CONST_MODULES::MODULE_DizozHero;
constexpr quint32 TUTORIAL_Open = 2000, TUTORIAL_Close = 2002;
constexpr quint32 TYPE_Article = 1; // of a reward: an item by its template
constexpr int CAPACITY_Needs = 4;

// Adds up the item over the backpacks whose index is below INVENTORIESINDEX_Temporary, so that one
// and those after it don't count towards a cost.
quint32 OwnedOf(const TFixedAward& need) {
    TCharacter& character = *SLogicsCore->Character();
    quint32 count = 0;
    for (qint32 i = 0; i < qint32(CONST_COMMON::INVENTORIESINDEX_Temporary); ++i)
        count += character.GetBackpackByIndex(i).GetAllCountByTempletID(need.Code);
    return count;
}
bool IsHis(quint32 hero) { return SLogicsCore->NinjaHostelData()->HasHero(hero); }
} // namespace

void TProcessorDizozHero::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_DizozHero);
    SetLooks(RESOURCESID_Swf_DizozHero, u"MC_DizozHero"_s);
}

void TProcessorDizozHero::ChatOptionsSetup(TChatOptions& options) { options.ChatStatus = CONST_CHAT::MODE_Hidden; }

void TProcessorDizozHero::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorDizozHero::HeroSLevel_SC_Enlist>(PACKETID_SC_HeroSLevel_EnlistRet, this);
}

void TProcessorDizozHero::SkinDispatch(const Skin& skin) {
    using T = TProcessorDizozHero;
    FCards = Create<THeroCards>(this, skin.Clip(u"MC_Cards"_s), ModuleID());
    FCards->OnChoose = Bind<&T::CardOnChoose>(this);
    FTab = Create<TUITab>(this);
    FTab->SetTabByIndex(skin.Clip(u"Btn_Tab_0"_s), 0);
    // The second tab is registered only when some row has an original condition. Otherwise the tab
    // count stays at one, and MountPerform ignores a request for tab 2.
    const bool hasOriginals = std::ranges::any_of(
        AllRows<TChangeHero>(), [](const TChangeHero* row) { return !row->OriginalEnlistCondition.isEmpty(); });
    const auto originals = skin.Clip(u"Btn_Tab_1"_s);
    originals->SetVisible(hasOriginals);
    if (hasOriginals) FTab->SetTabByIndex(originals, 1);
    FTab->OnSwitch = Bind<&T::Update>(this);
    FNeeds = Create<TUIShowItem>(this, CAPACITY_Needs, ModuleID());
    FNeeds->OnOverlay = [this](TInventory& item, auto*) { UIComponentsHintOnOver(item); };
    FNeeds->OnOut = [this](auto&, auto*) { UIComponentsHintOnOut(); };
    FNeeds->Perform_UIDispatch(skin.Clip(u"MC_Needs"_s));
    skin.Button<&T::ButtonOnEnlist>(u"Btn_Enlist"_s, FEnlist);
    skin.Button<&T::ButtonOnBuy>(u"Btn_Buy"_s, FBuy);
    skin.Button<&T::ButtonOnClose>(u"Btn_Close"_s);
}

// The bars bring the tab, from 1.
void TProcessorDizozHero::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // The arguments may be empty; 0 then means that no tab was asked for, and the current one
    // stays. A value of 2 selects index 1.
    const quint32 tab = arguments.BytesAvailable() >= qsizetype(sizeof(quint32)) ? arguments.Read<quint32>() : 0;
    if (tab > 0 && tab <= quint32(FTab->Count())) FTab->SetTabIndex(qint32(tab) - 1);
    Update();
    TutorialNextStep(TUTORIAL_Open);
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_DizozHero;
}

void TProcessorDizozHero::Unmount() {
    TProcessorLobbyPlate::Unmount();
    TutorialNextStep(TUTORIAL_Close);
    // With the choice cleared, the next Update picks the first hero still available.
    FHero = 0;
    if (FTab) FTab->Reset();
}

QList<TFixedAward> TProcessorDizozHero::Needs() const {
    const auto row = FindRow<TChangeHero>(FHero);
    if (!row) return {};
    return FTab->TabIndex() == 0 ? row->EnlistCondition : row->OriginalEnlistCondition;
}

// Finds the first article the character has too few of: with 5 needed and 3 owned, that need is
// returned. Needs of other types are passed over. The pointer leads into the caller's list, so
// that list must outlive it.
Ptr<TFixedAward> TProcessorDizozHero::Lacking(QList<TFixedAward>& needs) const {
    for (TFixedAward& need : needs)
        if (need.Type == TYPE_Article && OwnedOf(need) < need.Amount) return &need;
    return nullptr;
}

void TProcessorDizozHero::Update() {
    // Once the chosen hero's higher form is owned, the choice is dropped. This must come before
    // the loop, which fills FHero only when it is 0; if no card is left it stays 0, and the text
    // below says that all are awake.
    if (const auto chosen = FindRow<TChangeHero>(FHero); chosen && IsHis(quint32(chosen->UpHeroID))) FHero = 0;
    QList<THeroCard> cards;
    for (const TChangeHero* row : AllRows<TChangeHero>()) {
        const auto becomes = FindRow<TBaseHero>(quint32(row->UpHeroID));
        if (!becomes || IsHis(quint32(row->UpHeroID))) continue;
        const quint32 identifier = quint32(row->Identifier());
        if (FHero == 0) FHero = identifier;
        cards += {identifier, quint32(row->UpHeroID), becomes->Name, {}, row->Desc, STRING_Look, identifier != FHero};
    }
    FCards->SetCards(cards);
    QList<TFixedAward> needs = Needs();
    // The row's identifier is also the base hero's id, so FHero serves for both lookups.
    const bool owned = IsHis(FHero), lacks = bool(Lacking(needs));
    FNeeds->UpdateUI(RowItems::Make(needs));
    // An empty list of needs also disables the button, as on the second tab for a hero without an
    // original condition.
    FEnlist.SetEnabled(owned && !lacks && !needs.isEmpty());
    FBuy.SetEnabled(lacks);
    const Skin skin(FClip, this);
    const auto chosen = FindRow<TBaseHero>(FHero);
    skin.Text(u"TF_Name"_s)->SetText(chosen ? chosen->Name : QString());
    skin.Text(u"TF_Missing"_s)->SetText(FHero == 0 ? STRING_AllAwake : owned ? Text() : STRING_Missing);
}

void TProcessorDizozHero::CardOnChoose(quint32 hero) {
    FHero = hero;
    Update();
}

void TProcessorDizozHero::ButtonOnEnlist() {
    // The request counts tabs from 1, so index 0 is sent as 1.
    SNetworkCore->PacketSendOnce(PACKETID_CS_HeroSLevel_EnlistReq,
                                 THeroEnlistRequest{qint8(FTab->TabIndex() + 1), FHero});
}

void TProcessorDizozHero::ButtonOnBuy() {
    QList<TFixedAward> needs = Needs();
    const auto lacking = Lacking(needs);
    if (!lacking) return;
    // Buys only the shortfall of the first lacking article, 2 when 5 are needed and 3 owned.
    // Lacking guarantees that the difference is above zero. A second lacking article takes another
    // click after the refresh.
    if (const auto purchase = Feature<TProcessorGoodsPurchase>())
        purchase->UseMallBuy(lacking->Code, quint32(lacking->Amount - OwnedOf(*lacking)),
                             Bind<&TProcessorDizozHero::BuyGoodsRet>(this));
}
void TProcessorDizozHero::BuyGoodsRet(qint32 result) {
    if (result == 0) UpdateDizozHeroUI();
}
void TProcessorDizozHero::UpdateDizozHeroUI() {
    // The cards don't exist until the skin has been dispatched, so a reply arriving earlier
    // changes nothing here.
    if (FCards) Update();
}

void TProcessorDizozHero::HeroSLevel_SC_Enlist(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_Awakened);
    UpdateDizozHeroUI();
}
