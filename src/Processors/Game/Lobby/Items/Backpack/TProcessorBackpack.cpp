/*
 * Keeps the player's item lists in step with the server and runs the bag window on top of them.
 * Packet routines change the lists of the character in SLogicsCore, then have the bag and sale
 * windows follow. Clicks come up from those windows through callbacks set in Construct, pass a
 * dialog where a quantity, a text or consent is needed, and end in a question to the server.
 * Answers to a use or a sale bring messages and resets; taking the items out of the lists is left
 * to the packets.
 */
#include "Processors/Game/Lobby/Items/Backpack/TProcessorBackpack.h"

#include "Externals/TExternalCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/Inventories/TUtilityInventory.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/Streamization/Inventories/TUnstreamizerInventoryReference.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BACKPACK.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BACKPACK.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TAVERN.h"

using namespace CONST_COMMON;
using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;
using namespace CONST_POPTIPS;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr qint32 FEWPLACES = 10;
constexpr qint64 TIME_Reload = 3000;
constexpr qint32 LENGTH_Name = 12;

// Headline and format stand in one text.
QString Line(quint32 text, int line) { return TUtilityString::GetText(text).section(u"\\n"_s, line, line); }

// QueueGained reckons these by function value times the quantity used, not by the count in the
// answer. The numbers are a closed run of 30 and one that stands apart.
bool IsSoul(quint32 item) { return (item >= 14820001 && item <= 14820030) || item == 14820051; }
// Such an item is used singly, without asking how many, and its use ends in the recruiting
// message. Both conditions are needed: a treasure whose function value is no hero's number is
// handled like other treasures. An unknown item is no contract.
bool IsContract(quint32 item) { // it brings a hero, who comes only once
    const auto article = FindRow<TArticle>(item);
    return article && quint32(article->MinorType) == CATEGORYSECOND_Treasure &&
           FindRow<TBaseHero>(article->FunctionValue);
}
// One such item in the sale list is enough to make selling the list ask first. Selling a single
// item goes through the quantity window instead and does not look at this.
bool IsPrecious(const TInventory& item) {
    return item.Category == CATEGORY_Equipment || item.Category == CATEGORY_Gem || item.Category == CATEGORY_Treasure;
}

// The one that the player has of this number: in the bag, or worn.
Ptr<TInventory> FindOwned(const TInventory& item) {
    TCharacter& character = *SLogicsCore->Character();
    const auto find = [&](auto& list) { return list.GetInventoryByIdentifier(item.Identifier0(), item.Identifier1()); };
    // The temporary bag is passed over, so a change reported for something that lies only there
    // finds no match here.
    for (TInventories& list : character.Lists())
        if (&list != &character.TemporaryInventories())
            if (const auto found = find(list)) return found;
    // Each entry is a getter of THero, so the same search serves all four kinds of worn things.
    // One kind is tried on every hero before the next kind begins.
    for (const auto worn :
         {&THero::EquipmentsMounted, &THero::TalismansMounted, &THero::AccessoryMounted, &THero::MedalsMounted})
        for (THero* hero : character.Heros)
            if (const auto found = find((hero->*worn)())) return found;
    return nullptr;
}
} // namespace

void TProcessorBackpack::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    // They hear of packets, and with them the others, before anything shows.
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Backpack);
    SetLooks(CONST_BACKPACK::RESOURCESID_Swf_Backpack, CONST_BACKPACK::RESOURCE_ClassName_MC_Backpack);
    FProcessorUserAssets = Create<TProcessorWindowUserAssets>(this, ModuleID());
    FProcessorWindowSell = Create<TProcessorWindowSell>(this, ModuleID());
    // The bag and the sale window share these two, so an item gets the same hint in either.
    const auto over = Bind<&TProcessorBackpack::UIComponentsHintOnOver>(this);
    const auto out = [this](TInventory&) { UIComponentsHintOnOut(); };
    TProcessorWindowUserAssets& bag = *FProcessorUserAssets;
    bag.OnItemOver = over;
    bag.OnItemOut = out;
    bag.OnClose = Bind<&TProcessorBackpack::ProcessorClose>(this);
    bag.OnButtonSell = Bind<&TProcessorBackpack::ProcessorButtonSellOnClick>(this);
    bag.OnSellInventoryToList = Bind<&TProcessorBackpack::ProcessorAddInventoryToSellList>(this);
    // The bag learns from the sale window what is picked for sale, so a change to that list has to
    // be followed by UpdateSelectBox.
    bag.OnQueryInSellList = [this](const TInventory& item) { return FProcessorWindowSell->Contains(item); };
    bag.OnSellInventory = Bind<&TProcessorBackpack::ProcessorSellOnClick>(this);
    bag.OnUseInventory = Bind<&TProcessorBackpack::ProcessorUseInventory>(this);
    bag.OnWork = [this](TInventory& item, quint32 feature) {
        GotoShortcut(CONST_SHORTCUTS::POSITION_Additional, feature, 0, &item);
    };
    bag.OnStore = [this](TInventory& item) {
        // Checked before asking, so a full bag gives its message without a request being sent.
        if (FProcessorUserAssets->GetBackpackMiddleCount() == 0)
            return EffectGenerateText(STRING_BACKPACK::STRING_Full);
        // SetBtnLock takes the opposite of waits: false while the answer is outstanding, true once
        // it is there. The packet routines pass true for the same reason.
        FQuestions.Ask(BagStore, item, [] {}).Locks([this](bool waits) { FProcessorUserAssets->SetBtnLock(!waits); });
    };
    bag.OnMerge = [this] {
        FQuestions.Ask(BagMerge, {}, [this] { EffectGenerateText(STRING_BACKPACK::STRING_MergeBagOk); });
    };
    bag.OnExtend = [this] {
        // The callback gets no numbers, so the new capacity and waiting time are asked for once
        // the question is over.
        FQuestions.Once(BagExtend, {}, [this] { EffectGenerateText(STRING_BACKPACK::STRING_ExtendOk); }).Over([this] {
            UpdatePlaces();
        });
    };
    TProcessorWindowSell& sale = *FProcessorWindowSell;
    sale.OnItemOver = over;
    sale.OnItemOut = out;
    sale.OnClose = [this] { ShowSellWindow(false); };
    sale.OnAllSell = Bind<&TProcessorBackpack::ProcessorAllSellOnClick>(this);
    sale.OnInventoryClick = [this] { FProcessorUserAssets->UpdateSelectBox(); };
    // These three are created on the parent and not on this window, so Unmount has to hide them
    // itself.
    FUIWindowConfirmationSell = Create<TUIConfirmOnce>(parent);
    FUIWindowQuantity = Create<TUIWindowPromptFrame>(parent);
    FUIWindowText = Create<TUIWindowEditorString>(parent);
    FUIWindowQuantity->Centre();
    FUIWindowText->Centre();
    FQuestions.Hear(BagPlaces,
                    [this](const TOnlineExtendPacket& places) { FProcessorUserAssets->SetTimeAndBegin(places); });
    // A use heard without being asked for here goes on with an empty request, which means a
    // quantity of 1 and no text.
    FQuestions.Hear(BagUse, [this](const TUseAppliancePacket& use) { Used(use, {}); }); // a battle skips with a card
}

void TProcessorBackpack::UpdatePlaces() {
    FQuestions.Ask(BagPlaces, {},
                   [this](const TOnlineExtendPacket& places) { FProcessorUserAssets->SetTimeAndBegin(places); });
}

void TProcessorBackpack::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorBackpack;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadBagResult>(PACKETID_SC_Backpack_LoadBagResult, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_SendThings>(PACKETID_SC_Backpack_SendThings, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ReduceThings>(PACKETID_SC_Backpack_ReduceThings, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_InventoryExpire>(PACKETID_SC_Backpack_InventoryExpire, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_InventoryNtf>(PACKETID_SC_Backpack_InventoryNtf, this);
}

// ---- The window

void TProcessorBackpack::ResourcesPerform_UIDispatch() {
    FUIWindowConfirmationSell->Perform_UIDispatch();
    TUtilityUIWindow::SetupWindowPromptFrame(FUIWindowQuantity);
    TUtilityUIWindow::SetupWindowEditorString(FUIWindowText);
    TProcessorLobbyWindows::ResourcesPerform_UIDispatch();
}

void TProcessorBackpack::SkinDispatch(const Skin& skin) {
    // The chat is looked up at each reveal and not kept, so it may be absent; then nothing
    // happens.
    FProcessorUserAssets->OnInventoryReveal = [this](TInventory& item) {
        if (const auto chat = Feature<TProcessorChat>()) chat->ProcessorInventoryReveal(item);
    };
    FProcessorUserAssets->Perform_UIDispatch(skin.Clip(u"MC_UserAssets"_s));
    FProcessorWindowSell->Perform_UIDispatch(skin.Clip(u"MC_Sell"_s));
    Overlayers().Tools_Help(skin.Button(u"MC_UserAssets/BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Backpack);
}

void TProcessorBackpack::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    PopTipsNotifyCheck(POPTIP_Goto_Backpack);
    FProcessorWindowSell->SetSaleBtnStatus(true);
    // Besides hiding the sale window this resets it, so nothing picked on an earlier visit is
    // carried over.
    ShowSellWindow(false);
    FProcessorUserAssets->Reset();
}

void TProcessorBackpack::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FUIWindowConfirmationSell->SetVisible(false);
    FUIWindowQuantity->SetVisible(false);
    FUIWindowText->SetVisible(false);
}

void TProcessorBackpack::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    FProcessorUserAssets->LogicsPerform();
    // At most one queued text is shown in each call, so several gains from one use come up one at
    // a time.
    if (const QString text = FEffectTexts.Take(); !text.isEmpty()) EffectGenerateText(text);
}

void TProcessorBackpack::ProcessorButtonSellOnClick() {
    ShowSellWindow(!FProcessorWindowSell->Visible());
    Stage::Main().ClickCounts();
}

// The sale window is reset on opening as well as on closing. The bag's marks are refreshed last,
// because they are answered from the sale list and would otherwise show the old picks.
void TProcessorBackpack::ShowSellWindow(bool shown) {
    FProcessorWindowSell->Reset();
    FProcessorWindowSell->SetVisible(shown);
    FProcessorUserAssets->HiddenCorners(!shown);
    FProcessorUserAssets->UpdateSelectBox();
}

// ---- What the server says of the items

void TProcessorBackpack::PerformPacket_SC_LoadBagResult(TPacket& packet) {
    // A result other than 0 is an error code, and the lists then stay as they were.
    if (const auto result = packet.Data().Read<quint8>()) return EffectGenerateTextByErrorCode(result);
    TCharacter& character = *SLogicsCore->Character();
    // The packet brings the whole bag, so the old lists are emptied before reading. The order of
    // the reads is that of TBagPacket: the inventories, then the temporary ones. The
    // classification between them gets no packet data and works on what was just read.
    for (TInventories& list : character.Lists()) list.Clear();
    character.Inventories().Clear();
    TUnstreamizerCharacter reader;
    reader.UnstreamizeInventories(packet.Data(), character);
    reader.UnstreamizeClassificationInventories(character);
    reader.UnstreamizeTemporaryInventories(packet.Data(), character);
    // What was picked for sale may no longer exist in the new lists, so the sale window drops it
    // before the bag is updated.
    FProcessorWindowSell->RemoveMissing();
    FProcessorUserAssets->UserUpdateInventories();
}

void TProcessorBackpack::PerformPacket_SC_SendThings(TPacket& packet) {
    const auto type = packet.Data().Read<quint8>();
    FProcessorUserAssets->SetBtnLock(true);
    TCharacter& character = *SLogicsCore->Character();
    // Taken before reading, so that a greater count afterwards shows that equipment has come in.
    const qint32 equipments = character.Equipments().Count();
    TUnstreamizerCharacter reader;
    // Emptied so that it holds this delivery alone when it is classified. The category lists are
    // not cleared here, unlike after a full load, since the packet only adds to them.
    character.Inventories().Clear();
    if (type == TYPE_TEMP_BACKPACK) {
        SLobbyNews->Tip.Tell(POPTIP_PacketFull);
        reader.UnstreamizeTemporaryInventories(packet.Data(), character);
    } else {
        reader.UnstreamizeInventories(packet.Data(), character);
        reader.UnstreamizeClassificationInventories(character);
    }
    FProcessorUserAssets->UserUpdateInventories();
    if (character.Equipments().Count() > equipments) SLobbyNews->Tip.Tell(POPTIP_ObtainedForbearance);
    // The free places are counted after the update. With 10 or fewer the tip comes, also when the
    // delivery went to the temporary bag.
    if (FProcessorUserAssets->GetBackpackMiddleCount() <= FEWPLACES) SLobbyNews->Tip.Tell(POPTIP_TBackBagCount);
}

void TProcessorBackpack::PerformPacket_SC_ReduceThings(TPacket& packet) {
    const auto things = ReadRecord<TReduceThingsPacket>(packet.Data());
    // A removal of type TYPE_BACKPACK searches every list, the temporary one included; another
    // type searches the temporary one alone.
    for (const TInventoryKey& item : things.Items) Delete(item, things.Type != TYPE_BACKPACK);
    SLobbyNews->Items.Tell();
    ItemsRemoved();
}

void TProcessorBackpack::PerformPacket_SC_InventoryExpire(TPacket& packet) {
    for (const auto& item : ReadRecord<TExpiredThingsPacket>(packet.Data()).Items) Delete(item);
    ItemsRemoved();
}

// Stops at the first list that had the item. An identifier found in no list is passed over without
// a message.
void TProcessorBackpack::Delete(const TInventoryKey& item, bool onlyTemporary) {
    TCharacter& character = *SLogicsCore->Character();
    for (TInventories& list : character.Lists())
        if (!onlyTemporary || &list == &character.TemporaryInventories())
            if (list.Delete(item.Identifier0, item.Identifier1)) return;
}

void TProcessorBackpack::ItemsRemoved() {
    FProcessorUserAssets->SetBtnLock(true);
    FProcessorWindowSell->RemoveMissing();
    FProcessorUserAssets->UserUpdateInventories();
}

// What is shown of an item elsewhere shows its new state from now on.
void TProcessorBackpack::PerformPacket_SC_InventoryNtf(TPacket& packet) {
    // The new states are read into a list of their own and then copied onto the objects that the
    // player already has, so those objects stay the same ones. Items that he does not have are
    // ignored.
    TInventories changed;
    TUnstreamizerInventories().Unstreamize(packet.Data(), changed);
    for (const TInventory* item : changed)
        if (const auto owned = FindOwned(*item)) TUtilityInventory::Assign(*item, *owned);
    FProcessorUserAssets->SetBtnLock(true);
    if (changed.Count() > 0) SLobbyNews->Items.Tell();
}

// ---- Using an item

void TProcessorBackpack::ProcessorUseInventory(TInventory& item) {
    // Outside an automatic battle the card is refused here, before a request is made up.
    if (item.CategorySecond == CATEGORYSECOND_BattleSkipCard &&
        SLogicsCore->Character()->RoleSencePosition != CONST_COMMON::SCENEPOSITION_BATTLESENCE_AUTO)
        return EffectGenerateText(STRING_BACKPACK::STRING_OnlyInBattle);
    TUseApplianceRequest use;
    // The callbacks below copy this request, so they do not need the item any more once a dialog
    // is open.
    use.IDTemplate = item.IDTemplate;
    const bool name = item.CategorySecond == CATEGORYSECOND_ChangeName;
    if (name || item.CategorySecond == CATEGORYSECOND_ChangeFamily) {
        const auto& families = STRING_COMMON::FamilyNames;
        FUIWindowText->SetLabel(name ? QString(STRING_BACKPACK::STRING_NewName)
                                     : TUtilityString::Format(STRING_BACKPACK::STRING_NewFamily, QString(families[1]),
                                                              QString(families[2]), QString(families[3])));
        // A family is entered as a single digit from 1 to 3, which Used later reads as a number. A
        // name may have up to 12 characters.
        FUIWindowText->SetRestrict(name ? QString() : u"1-3"_s);
        FUIWindowText->SetMaxChars(name ? LENGTH_Name : 1);
        FUIWindowText->SetValue({});
        FUIWindowText->OnOK = [this, use](TUIWindowEditorString* window) mutable {
            use.Text = window->Value();
            // Confirming with an empty text sends nothing.
            if (!use.Text.isEmpty()) RequestUse(use);
        };
        return FUIWindowText->SetVisible(true);
    }
    // A single item and a contract go out at once with the default quantity of 1; for the others
    // the player is asked how many.
    if (item.Quantity <= 1 || IsContract(item.IDTemplate)) return RequestUse(use);
    FUIWindowQuantity->Callback = [this, use](qint32 count) mutable {
        use.Quantity = qint16(count);
        RequestUse(use);
    };
    FUIWindowQuantity->SetText(TUtilityString::Format(STRING_BACKPACK::STRING_UseHowMany, item.Name));
    // The request holds the quantity in a qint16, so the window stops at 32767; the cast in the
    // callback would turn a larger count into another number.
    FUIWindowQuantity->SetMaxCount(qint32(std::min<quint32>(item.Quantity, SHRT_MAX)));
    FUIWindowQuantity->SetCount(1);
    FUIWindowQuantity->SetVisible(true);
}

void TProcessorBackpack::RequestUse(const TUseApplianceRequest& request) {
    // The request goes along to Used because the answer holds neither the quantity nor the text.
    FQuestions.Ask(BagUse, request, [this, request](const TUseAppliancePacket& use) { Used(use, request); })
        .Locks([this](bool waits) { FProcessorUserAssets->SetBtnLock(!waits); });
}

void TProcessorBackpack::Used(TUseAppliancePacket use, const TUseApplianceRequest& request) {
    const quint32 quantity = quint32(request.Quantity);
    // Contracts are settled before the switch, because their second category is Treasure and they
    // would otherwise be listed as gains.
    if (IsContract(use.IDTemplate)) return EffectGenerateText(STRING_TAVERN::RecruitOk);
    // With nothing listed, the used item stands in as its own gain: using 3 of a material queues
    // one line with its name and a count of 3.
    if (use.Gained.isEmpty()) use.Gained += TRewardPacket{0, use.IDTemplate, quantity};
    const auto article = FindRow<TArticle>(use.IDTemplate);
    switch (article ? quint32(article->MinorType) : 0) {
    case CATEGORYSECOND_ChangeFamily:
        // The digit typed in the family dialog becomes the country. A text that is no number, such
        // as the empty one of a use not asked for here, gives 0.
        SLogicsCore->Character()->Country = request.Text.toUInt();
        return Reloads();
    case CATEGORYSECOND_ChangeName:
        return Reloads();
    case CATEGORYSECOND_BagExtend:
        EffectGenerateText(TUtilityString::GetText(BACKPACK_STRING_06));
        return UpdatePlaces();
    case CATEGORYSECOND_ExperienceReel:
    case CATEGORYSECOND_MainHeroExperienceReel:
        return FEffectTexts.Add(AmountLine(*article, STRING_COMMON::ITEMNAME_Exp, quantity));
    case CATEGORYSECOND_SilverCard:
        return FEffectTexts.Add(AmountLine(*article, STRING_COMMON::ITEMNAME_Coin, quantity));
    case CATEGORYSECOND_BattleSkipCard:
        // Both the parameters and the callback may be unset, and then no battle is ended.
        if (FParameters && FParameters->EndBattle) FParameters->EndBattle();
        return;
    case CATEGORYSECOND_AddActionCount:
        return EffectGenerateText(
            TUtilityString::Format(BACKPACK_FORMAT_10, qint64(article->FunctionValue) * quantity));
    case CATEGORYSECOND_Treasure:
    case CATEGORYSECOND_SpecialMaterial:
    case CATEGORYSECOND_CommenMaterial:
    case CATEGORYSECOND_GemTreasure:
    case CATEGORYSECOND_FiveGhostTreasure:
        return QueueGained(use, quantity);
    default:
        EffectGenerateText(STRING_COMMON::COMMON_BACKPACK_USESUCCESS);
    }
}

void TProcessorBackpack::Reloads() {
    EffectGenerateText(ConsumeFrameCopy(STRING_COMMON::CHANGE_USESUCCESS).DescribeString());
    // The game loads again after 3 seconds, which leaves time to read the message. The timer is
    // given this object as its owner.
    Clock::After(TIME_Reload, this, [] { SExternalCore->ReloadGame(); });
}

QString TProcessorBackpack::AmountLine(const TArticle& article, const QString& name, quint32 quantity) const {
    const bool experience = article.MinorType == CATEGORYSECOND_ExperienceReel ||
                            article.MinorType == CATEGORYSECOND_MainHeroExperienceReel;
    // For experience, an amount set through SetExperience comes before the reckoning. Otherwise a
    // function value of 500 used 3 times gives 1500, multiplied in 64 bits so that large stacks do
    // not overflow 32.
    const qint64 amount =
        experience && FExperience > 0 ? qint64(FExperience) : qint64(article.FunctionValue) * quantity;
    return TUtilityString::Format(Line(BACKPACK_FORMAT_02, 1), name, amount);
}

void TProcessorBackpack::QueueGained(const TUseAppliancePacket& use, quint32 quantity) {
    for (const TRewardPacket& gained : use.Gained) {
        const auto article = FindRow<TArticle>(gained.ID);
        QString name = STRING_COMMON::GetItemNameByType(gained.Type, qint32(gained.ID));
        // Here the amount comes from the article and the quantity used, and gained.Count is not
        // looked at.
        if (!name.isEmpty() && article && IsSoul(gained.ID)) {
            FEffectTexts.Add(AmountLine(*article, name, quantity));
            continue;
        }
        // The name that belongs to the reward's type is preferred, and the article's own fills in
        // when there is none.
        if (name.isEmpty() && article) name = article->Name;
        FEffectTexts.Add(TUtilityString::Format(Line(BACKPACK_FORMAT_02, 1), name, gained.Count));
    }
}

// ---- Selling

bool TProcessorBackpack::ProcessorAddInventoryToSellList(TInventory& item) {
    // False tells the bag that the item was not taken for the sale list, because the sale window
    // is closed.
    if (!FProcessorWindowSell->Visible()) return false;
    FProcessorWindowSell->AddInventory(item);
    return true;
}

void TProcessorBackpack::ProcessorSellOnClick(TInventory& item) {
    TInventories items;
    items.Add(&item);
    FUIWindowQuantity->Callback = [this, items](qint32 count) { Sell(items, count); };
    FUIWindowQuantity->SetText(TUtilityString::Format(STRING_BACKPACK::STRING_SellHowMany, item.Name,
                                                      qint64(TProcessorWindowSell::Price(item, 1))));
    // The lower bound of 1 keeps the window usable for an item whose quantity is 0; the upper one
    // is what a qint16 can hold.
    FUIWindowQuantity->SetMaxCount(qint32(std::clamp<quint32>(item.Quantity, 1, SHRT_MAX)));
    FUIWindowQuantity->SetCount(1);
    FUIWindowQuantity->SetVisible(true);
}

void TProcessorBackpack::ProcessorAllSellOnClick(const TInventories& items) {
    // A list with nothing precious in it is sold without asking. Otherwise the callback keeps its
    // own copy of the list until the player agrees.
    if (!items.First(IsPrecious)) return Sell(items);
    FUIWindowConfirmationSell->Ask(0, STRING_BACKPACK::STRING_Tips, [this, items] { Sell(items); });
}

// Of each as many as there are, unless a quantity is given.
void TProcessorBackpack::Sell(const TInventories& items, qint32 quantity) {
    TSellItemRequest request;
    double price = 0;
    for (const TInventory* item : items) {
        // A quantity of 0 stands for the whole stack. Either way at most 32767 go out: of a stack
        // of 40000 that many are sold, and the price covers just those.
        const quint32 count = std::min<quint32>(quantity > 0 ? quint32(quantity) : item->Quantity, SHRT_MAX);
        price += TProcessorWindowSell::Price(*item, count);
        request.Items.append({{item->Identifier0(), item->Identifier1()}, qint16(count)});
    }
    FQuestions
        .Ask(BagSell, request,
             [this, price] {
                 // The price was added up before sending and is kept for this message, since the
                 // callback gets no sum from the server.
                 FProcessorWindowSell->Reset();
                 FProcessorUserAssets->Reset();
                 EffectGenerateText(Line(BACKPACK_FORMAT_01, 0) + u'\n' +
                                    TUtilityString::Format(Line(BACKPACK_FORMAT_01, 1), qint64(price)));
             })
        .Locks([this](bool waits) {
            // Both windows are held while the sale is pending, so the same items cannot be offered
            // twice by a second click.
            FProcessorUserAssets->SetBtnLock(!waits);
            FProcessorWindowSell->SetSaleBtnStatus(!waits);
        });
}
